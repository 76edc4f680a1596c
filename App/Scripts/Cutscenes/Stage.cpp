/*
 * Holds the stage's named heights, distances and places in two tables and offers them in two ways.
 * Code asks by name and gets nothing for an unknown one; on loading, the same rows are also set as
 * globals. Both ways build their rows from the same functions, so a new row shows up in both.
 */
#include "App/Scripts/Cutscenes/Stage.h"

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(Cutscenes)

namespace {

constexpr double kTinySpread = 40;
constexpr double kLittleSpread = 75;
constexpr double kSpread = 100;
constexpr double kFarSpread = 150;
// The same on every device, unlike Bottom(). As y runs downwards, a figure there has its lowest 28
// units beneath the screen's edge.
constexpr double kBottom7 = 28;

template <class T>
using Named = std::pair<std::string_view, T>;

double Bottom() { return Value(Layout({.iphone5 = -55, .iphoneX = -89, .ipad = -28, .otherwise = -12})).Number(); }
double Top() { return Value(Layout({.iphone5 = -255, .iphoneX = -385, .ipad = -228, .otherwise = -212})).Number(); }
// On an iPhone X this is -89 + 28 = -61, still above the edge; in the last layout it is -12 + 28 =
// 16, beneath it.
double BottomMore() { return Bottom() + 28; }

std::vector<Named<double>> Measures() {
  return {
      {"stageBottom", Bottom()},
      {"stageBottomMore", BottomMore()},
      {"stageBottom7", kBottom7},
      {"stageTop", Top()},
      {"stageTinySpread", kTinySpread},
      {"stageLittleSpread", kLittleSpread},
      {"stageSpread", kSpread},
      {"stageFarSpread", kFarSpread},
  };
}

std::vector<Named<Point>> Places() {
  const double bottom = Bottom();
  return {
      {"stageLeft", {-kFarSpread, bottom}},
      {"stageCenterLeft", {-kSpread, bottom}},
      {"stageCenterCenterLeft", {-kLittleSpread, bottom}},
      {"stageCenter", {0, bottom}},
      {"stageCenterLow", {0, bottom + 30}},
      {"stageCenterCenterCenterRight", {kTinySpread, bottom}},
      {"stageCenterCenterRight", {kLittleSpread, bottom}},
      {"stageCenterCenterRightBottomMore", {kLittleSpread, BottomMore()}},
      {"stageCenterRight", {kSpread, bottom}},
      {"stageRight", {kFarSpread, bottom}},
      {"stageLeft7", {-kFarSpread, kBottom7}},
      {"stageCenterLeft7", {-kSpread, kBottom7}},
      {"stageCenterRight7", {kSpread, kBottom7}},
      {"stageRight7", {kFarSpread, kBottom7}},
  };
}

template <class T>
std::optional<T> Find(const std::vector<Named<T>>& rows, std::string_view name) {
  const auto row = std::ranges::find(rows, name, &Named<T>::first);
  // The value is copied out, because the rows are a temporary that ends with the caller's
  // expression.
  return row == rows.end() ? std::nullopt : std::optional(row->second);
}

}  // namespace

std::optional<double> StageMeasure(std::string_view name) { return Find(Measures(), name); }
// ReferenceRigs.cpp asks for a place while it loads. Since this reads the table and not the
// globals, it doesn't matter which file loads first.
std::optional<Point> StagePlace(std::string_view name) { return Find(Places(), name); }

ON_LOAD {
  for (const auto& [name, measure] : Measures()) SetGlobal(name, measure);
  for (const auto& [name, place] : Places()) SetGlobal(name, place);
}
