// Works out which special gems the levels of a land place, and what the gate into the next land
// costs. Developers call it and put the printed lines into the settings. What it works from are
// globals, so that the console can set those of another land.
#include <algorithm>
#include <array>
#include <cmath>
#include <string>
#include <string_view>
#include <vector>

#include "Host/Core/Globals.h"
#include "Host/Core/KeyValueFile.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"

MODULE(SpecialGemGenerator)

ON_LOAD {
  Record& globals = Globals();
  globals.Set("landNum", 126);
  globals.Set("colorDifferential", 1000);  // a color this far behind another must come next
  globals.Set("highestMultiplier", 6);
  // Each level with its blue, green and red gems when nothing multiplies them, its difficulty, and
  // perhaps the colors that it must place, such as "ForceBlueGreen".
  globals.Set("baseData", List{
      {2846, {357, 350, 427}, "r"},
      {2847, {253, 343, 310}, "s"},
      {2848, {480, 383, 570}, "s"},
      {2849, {313, 367, 343}, "p"},
      {2850, {263, 323, 303}, "r"},
      {2851, {523, 507, 443}, "s"},
      {2852, {407, 493, 537}, "s"},
      {2853, {380, 327, 403}, "s"},
      {2854, {300, 247, 343}, "p"},
      {2855, {837, 680, 807}, "r"},
      {2856, {863, 913, 847}, "s"},
      {2857, {1190, 1060, 1317}, "s"},
      {2858, {657, 673, 667}, "s"},
      {2859, {813, 927, 937}, "p"},
      {2860, {747, 670, 727}, "r"},
      {2861, {373, 490, 360}, "s"},
      {2862, {517, 553, 710}, "s"},
      {2863, {427, 587, 440}, "s"},
      {2864, {393, 370, 430}, "p"},
      {2865, {980, 1070, 777}, "r"},
      {2866, {1020, 1060, 1193}, "s"},
      {2867, {590, 497, 540}, "s"},
      {2868, {847, 947, 827}, "s"},
      {2869, {747, 707, 590}, "s"},
      {2870, {747, 703, 693}, "p"},
  });
  // The same for the side paths, by their index.
  globals.Set("sideData", List{
      {1, {443, 480, 437}, "s"},
      {2, {933, 1045, 1115}, "s"},
      {3, {527, 560, 547}, "s"},
      {4, {303, 323, 357}, "s"},
      {5, {530, 563, 510}, "s"},
  });
}

namespace {

// Colours as bits, and in this order in every list.
enum : int { kNone = 0, kBlue = 1, kGreen = 2, kRed = 4, kAll = 7 };

struct GemColor {
  const char* name;
  int bit;       // also the number of its kind in the settings
  int gateSlot;  // where the gate asks for it
};
constexpr GemColor kColors[] = {{"SpecialBlue", kBlue, 2}, {"SpecialGreen", kGreen, 1}, {"SpecialRed", kRed, 3}};

using Amounts = std::array<double, 3>;

// The combinations that a level may place, by the colors that it must. Of equally good ones the first is taken.
struct Requirement {
  std::string_view name;
  int colors;
  std::vector<int> yesNoChoices;
};
const Requirement kRequirements[] = {
    {"", kNone, {kAll, kRed, kGreen, kBlue, kGreen | kRed, kBlue | kGreen, kBlue | kRed}},
    {"ForceBlue", kBlue, {kAll, kBlue | kGreen, kBlue | kRed, kBlue}},
    {"ForceGreen", kGreen, {kAll, kGreen | kRed, kGreen, kBlue | kGreen}},
    {"ForceRed", kRed, {kAll, kGreen | kRed, kRed, kBlue | kRed}},
    {"ForceBlueGreen", kBlue | kGreen, {kAll, kBlue | kGreen}},
    {"ForceBlueRed", kBlue | kRed, {kBlue | kRed, kAll}},
    {"ForceGreenRed", kGreen | kRed, {kAll, kGreen | kRed}},
    {"ForceAll", kAll, {kAll}},
};

struct Choice {
  int colors = kNone;
  int multiplier = 0;
};

// The choice whose yield comes nearest to the target.
Choice Choose(const Amounts& base, int required, double target) {
  const int highest = FindGlobal("highestMultiplier").Integer();
  Choice best;
  double nearest = target;
  for (const int colors : std::ranges::find(kRequirements, required, &Requirement::colors)->yesNoChoices) {
    double sum = 0;
    for (size_t i = 0; i < base.size(); ++i) sum += colors & kColors[i].bit ? base[i] : 0;
    for (int multiplier = 1; multiplier <= highest; ++multiplier) {
      const double distance = std::abs(sum * multiplier - target);
      if (distance >= nearest) continue;
      nearest = distance;
      best = {colors, multiplier};
    }
  }
  return best;
}

// The colors that a level must place: those it asks for, and those that have fallen behind.
int Required(const Value& requirement, const Amounts& totals) {
  int colors = kNone;
  for (const Requirement& known : kRequirements) {
    if (requirement == Value(known.name)) colors = known.colors;
  }
  const double behind = FindGlobal("colorDifferential").Number();
  for (size_t i = 0; i < totals.size(); ++i) {
    for (const double other : totals) {
      if (totals[i] < other - behind) colors |= kColors[i].bit;
    }
  }
  return colors;
}

std::string Line(const std::string& key, const std::string& value) { return key + " = " + value + ",\n"; }

struct Pass {
  size_t levels;  // how many records there should be
  const char* badCount;
  const char* badRecord;
  std::string spot;  // what stands before a level's number in the keys
  double (*target)(const Value& difficulty);
};

// Appends the settings of all levels and returns what they yield of each color.
Amounts Allot(const Value& levels, const Pass& pass, std::string& text) {
  const std::vector<Value>& records = levels.AsRecord().List();
  if (records.size() != pass.levels) LogLine(pass.badCount);
  Amounts totals{};
  for (const Value& record : records) {
    const size_t length = record.AsRecord().Length();
    if (length < 3 || length > 4) LogLine(pass.badRecord);
    Amounts base{};
    for (size_t i = 0; i < base.size(); ++i) {
      const Value amount = record[2].IsRecord() ? record[2][i + 1] : Value();
      base[i] = amount.IsNumber() ? amount.Number() : 0;
    }
    const Choice choice = Choose(base, Required(record[4], totals), pass.target(record[3]));
    const std::string spot = pass.spot + ToText(record[1]);
    for (size_t i = 0; i < base.size(); ++i) {
      if (!(choice.colors & kColors[i].bit)) continue;
      totals[i] += base[i] * choice.multiplier;
      if (base[i] <= 0) continue;
      text += Line("PlaceSpecialGem_" + spot + "_" + std::to_string(kColors[i].bit), Quoted(kColors[i].name));
    }
    text += Line("MultiplySpecialGem_" + spot, std::to_string(choice.multiplier));
  }
  return totals;
}

double MainPathTarget(const Value& difficulty) {
  if (difficulty == Value("r")) return 1666;
  if (difficulty == Value("s")) return 2500;
  if (difficulty == Value("p")) return 5000;
  LogLine("Bad Data: invalid difficulty should be r, s or p");
  return 0;
}

double SidePathTarget(const Value&) { return 2500; }

}  // namespace

FUNCTION(void, GenerateMainPathSpecialGemData) {
  const Pass pass = {
      .levels = 25,
      .badCount = "Bad Data: should have 25 levels",
      .badRecord = "Bad Data: at least one level has the wrong number of entries",
      .spot = "Level",
      .target = MainPathTarget,
  };
  std::string text;
  const Amounts totals = Allot(FindGlobal("baseData"), pass, text);
  const std::string land = std::to_string(FindGlobal("landNum").Integer() + 1);
  text += "\n\n";
  for (const int i : {2, 1, 0}) {
    const std::string cost = "BaseCost_Gate" + land + "_" + std::to_string(kColors[i].gateSlot) + "_";
    text += Line(cost + "Type", Quoted(kColors[i].name));
    text += Line(cost + "Amount", NumberText(totals[i]));
  }
  logprint(text + Line("Gate_" + land + "_Replays", "10"));
}

FUNCTION(void, GenerateSideSpecialGemData) {
  const Pass pass = {
      .levels = 5,
      .badCount = "Bad Data: Should be 5 side levels",
      .badRecord = "Bad Data: at least one side level has the wrong number of entries",
      .spot = "SideLevel" + std::to_string(FindGlobal("landNum").Integer()) + "_",
      .target = SidePathTarget,
  };
  std::string text;
  Allot(FindGlobal("sideData"), pass, text);
  logprint(text);
}

FUNCTION(void, GenerateSpecialGems) {
  GenerateMainPathSpecialGemData();
  GenerateSideSpecialGemData();
}
