// What the rows of the news say.
#pragma once

#include <functional>
#include <string>

#include "Host/Actor/Actor.h"

struct News {
  std::string icon, title, description;
  const char* caption = nullptr;  // a key; none: no button
  const char* action = nullptr;
  std::function<std::string()> countdown;
};

// For the `OnPostSpawn` of a template that derives from `NewsItem`.
void FillNewsRow(const Actor& row, const News& news);

// What the present quick quest asks for.
std::string QuickQuestDescription();
