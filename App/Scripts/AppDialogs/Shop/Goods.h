// How the things look and read that a player buys and wins, by the names that `Trade` knows them under.
#pragma once

#include <string>

#include "Host/Actor/Actor.h"
#include "Host/Managers/Player/Trade.h"

// An error for a thing that nobody has drawn.
const char* ImageOf(std::string_view thing);
const char* PrizeImageOf(std::string_view thing);

std::string NameOf(const std::string& thing);
std::string DescriptionOf(const std::string& thing);

// "x3", "2,500" of gold, "30 min" of infinite lives.
std::string AmountText(const Goods& goods);

// A child for any of these pictures, which are square but differ in size.
Value GoodsPicture(double side, const Value& alignment, Point offset, const Value& more = {});
