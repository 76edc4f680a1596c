// A level for a season or a day is played on the screen of its occasion, any other event's in the lab.
#pragma once

#include <string_view>

const char* EventScreenOf(std::string_view level);
