// How the rows of the news are filled.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Guide/NewsFeed.h"

// For the `OnPostSpawn` of a template that derives from `NewsItem`.
void FillNewsRow(const Actor& row, const News& news);
