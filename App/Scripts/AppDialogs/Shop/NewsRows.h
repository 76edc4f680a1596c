#pragma once

#include <string>

// What the present quick quest asks for.
std::string QuickQuestDescription();
