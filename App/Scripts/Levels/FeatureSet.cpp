/*
 * Builds the records that level data is made of: sets of piece specials, match flags for colours,
 * and the mixes, events and pattern entries of safes, totems and starstones. Sets share one
 * prototype, the marker, which carries their operators and is filled at load together with the
 * globals. The colour tables and the cached sets feed the builders below them. The records that
 * the builders return refer to one another by name alone, so small helpers spell most of these
 * names both where a thing is defined and where it is referred to.
 */
#include "App/Scripts/Levels/FeatureSet.h"

#include <algorithm>
#include <functional>
#include <map>

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(FeatureSet)

// Piece specials

namespace {

// Stands behind every set that the operations make, and so tells it from a copy.
const Value& Marker() {
  // Made on the first call and never freed, so a set made early in the load can already point to
  // it, and none outlives it at exit.
  static const Value& marker = *new Value(new Record);
  return marker;
}

// Compares the prototype by identity: a record with the very same members but another prototype,
// or none, is not marked.
bool IsMarked(const Value& set) { return set.IsRecord() && set.AsRecord().Prototype().get() == &Marker().AsRecord(); }

// A copy of a set is reported and serves all the same. What is no record at all can't.
void CheckMarked(std::initializer_list<Value> operands, const std::string& operation, const char* fault) {
  if (std::ranges::all_of(operands, IsMarked)) return;
  LogFault("Error: PieceSpecials." + operation + ": attempt to " + fault);
  // The log line comes first, so an operand that is no record leaves both a fault and an error.
  // Past this check the operations may call AsRecord without asking again.
  for (const Value& operand : operands) {
    if (!operand.IsRecord()) throw Error("PieceSpecials." + operation + " needs a set, not " + Literal(operand));
  }
}

// The members are the keys whose value is true; a set also carries two of its operations.
std::vector<Value> Members(const Value& set) {
  std::vector<Value> names;
  set.AsRecord().VisitKeyed([&](const Value& name, const Value& isIn) {
    // Only true itself counts, so the functions stored under "IsEmpty" and "Intersect" are never
    // taken for members.
    if (isIn == Value(true)) names.push_back(name);
  });
  return names;
}

bool Holds(const Value& set, const Value& name) { return set.AsRecord().GetOwn(name) == Value(true); }

// A new set of those of the sets' names that are to be kept.
Value SetOf(std::initializer_list<Value> sets, const std::function<bool(const Value& name)>& keep) {
  // The operands stay untouched, since the result is a new marked set. A name found in two sets is
  // merely set to true twice.
  const Value result = PieceSpecials::New({});
  for (const Value& set : sets) {
    for (const Value& name : Members(set)) {
      if (keep(name)) result.Set(name, true);
    }
  }
  return result;
}

}  // namespace

FUNCTION_OF(PieceSpecials, Value, New, Value names) {
  const Value set = new Record;
  set.AsRecord().SetPrototype(&Marker().AsRecord());
  for (const Value& name : As<std::vector<Value>>(names)) set.Set(name, true);
  // Set after the names, so a member called "IsEmpty" or "Intersect" would give way to the
  // function.
  set.Set("IsEmpty", MakeFunction(PieceSpecials::IsEmpty));
  set.Set("Intersect", MakeFunction(PieceSpecials::Intersect));
  return set;
}

// {One, Two, Three} and {Three, Four} give the four names, with Three held once.
FUNCTION_OF(PieceSpecials, Value, Union, Value a, Value b) {
  CheckMarked({a, b}, "Union", "`union' a PieceSpecials with a non-PieceSpecials value");
  return SetOf({a, b}, [](const Value&) { return true; });
}

// Walks the members of `a` only and asks `b` about each: {One, Two, Three} and {Three, Four} give
// {Three}.
FUNCTION_OF(PieceSpecials, Value, Intersect, Value a, Value b) {
  CheckMarked({a, b}, "Intersect", "`intersect' a PieceSpecials with a non-PieceSpecials value");
  return SetOf({a}, [&](const Value& name) { return Holds(b, name); });
}

// Not symmetric: {One, Two, Three} less {Three, Four} is {One, Two}, and Four plays no part.
FUNCTION_OF(PieceSpecials, Value, Subtraction, Value a, Value b) {
  CheckMarked({a, b}, "Subtraction", "`subtract' a PieceSpecials with a non-PieceSpecials value");
  return SetOf({a}, [&](const Value& name) { return !Holds(b, name); });
}

FUNCTION_OF(PieceSpecials, bool, IsEmpty, Value set) {
  CheckMarked({set}, "IsEmpty", "`IsEmpty' a non-PieceSpecials value");
  // The record itself is never empty, as it holds its two functions; hence the members are
  // counted.
  return Members(set).empty();
}

// Copies without the marker are compared by their members too, and no fault is logged. Names are
// unique keys, so equal counts and every name of `a` in `b` are enough; there is no need to look
// the other way round.
FUNCTION_OF(PieceSpecials, bool, Equals, Value a, Value b) {
  if (!a.IsRecord() || !b.IsRecord()) return a == b;
  const std::vector<Value> names = Members(a);
  return names.size() == Members(b).size() &&
         std::ranges::all_of(names, [&](const Value& name) { return Holds(b, name); });
}

FUNCTION_OF(PieceSpecials, std::string, ToString, Value set) {
  std::string text;
  for (const Value& name : Members(set)) text += (text.empty() ? "" : ", ") + name.String();
  return "{" + text + "}";
}

// Reaches the operators through the marker's entries, so it can run only after the load block
// below has set them. It logs a, b, their union, their difference and the union once more under
// its other sign.
FUNCTION(void, TestPieceSpecials) {
  const Value a = PieceSpecials::New(List{"One", "Two", "Three"});
  const Value b = PieceSpecials::New(List{"Three", "Four"});
  for (const Value& set : {a, b, Marker()["+"].Call({a, b}), Marker()["-"].Call({a, b}), Marker()["|"].Call({a, b})}) {
    LogLine(PieceSpecials::ToString(set));
  }
}

// No specials give the number 0, not an empty set. Any other value gets one set, made on first use
// and then handed out again, so a change to a returned set would show in every piece with the same
// specials.
Value SpecialsValue(board::Specials specials) {
  if (specials == 0) return 0;
  static auto& sets = *new std::map<board::Specials, Value>;
  Value& set = sets[specials];
  // Looking up an unknown key has just put an empty value into the map; it is filled here through
  // the reference.
  if (set.IsNone()) {
    set = PieceSpecials::New({});
    for (size_t bit = 0; bit < board::SpecialNames().size(); ++bit) {
      // The place of a name in the list is the number of its bit: 5, binary 101, gives the first
      // and the third name. Bits beyond the list add nothing.
      if (specials >> bit & 1) set.Set(board::SpecialNames()[bit], true);
    }
  }
  return set;
}

// Sets hold a pointer to the marker, so those made before this block runs get the operators as
// well. The global for None is made by New, because SpecialsValue would give the number 0 for it.
ON_LOAD {
  const Value& marker = Marker();
  marker.Set("+", MakeFunction(PieceSpecials::Union));
  marker.Set("|", MakeFunction(PieceSpecials::Union));
  marker.Set("-", MakeFunction(PieceSpecials::Subtraction));
  marker.Set("==", MakeFunction(PieceSpecials::Equals));
  marker.Set("toText", MakeFunction(PieceSpecials::ToString));
  SetGlobal("PieceSpecials.mt", marker);

  SetGlobal("RillanePieceSpecial_None", PieceSpecials::New({}));
  for (const std::string_view name : board::SpecialNames()) {
    SetGlobal("RillanePieceSpecial_" + std::string(name), SpecialsValue(*board::SpecialNamed(name)));
  }
#define PUBLISH_SET(name, members) SetGlobal("RillanePieceSpecials_" #name, SpecialsValue(Specials::name));
  PIECE_SPECIAL_SETS(PUBLISH_SET)
#undef PUBLISH_SET
}

// Colours and movements

namespace {

// Both tables are indexed by the colour's number less Blue and must keep the order of the colour
// constants. A new colour needs an entry in each.
constexpr const char* id2Colors[] = {"Blue", "Green", "Purple", "Red", "Yellow", "Orange", "Wild"};
// Each colour has a bit of its own; Wild has all 32 and so shares one with every other.
constexpr board::Colors id2Flags[] = {0x1, 0x2, 0x4, 0x8, 0x10, 0x20, 0xFFFFFFFF};

// Keeps the two tables from being read out of bounds: 3 gives index 2, while 0 and 8 throw.
int IndexOf(int color) {
  if (color < Blue || color > Wild) throw Error("level data has no color " + std::to_string(color));
  return color - Blue;
}

}  // namespace

const char* ColorName(int color) { return id2Colors[IndexOf(color)]; }
board::Colors MatchFlags(int color) { return id2Flags[IndexOf(color)]; }

ON_LOAD {
  for (int color = Blue; color <= Orange; ++color) {
    // The names run from CommonPiece1 with 0x1 to CommonPiece6 with 0x20; Wild is left out of the
    // loop, as it has a name of its own.
    SetGlobal("RillaneMatchFlags_CommonPiece" + std::to_string(color), MatchFlags(color));
  }
  SetGlobal("RillaneMatchFlags_Wildcard", MatchFlags(Wild));
  SetGlobal("RillaneMatchFlags_Diamond", board::kDiamond);
  SetGlobal("RillaneMatchFlags_KeyGem", board::kKeyGem);
  for (const std::string name : {"None", "Stone", "0"}) SetGlobal("RillaneMatchFlags_" + name, 0);
  SetGlobal("RillaneMovement_Replace", RillaneMovement_Replace);
  SetGlobal("RillaneMovements_Winged", RillaneMovements_Winged);
}

// Safes

namespace {

// What fixed and random safes have in common. `count` is the number of matches needed, and
// `finalDrop` must already be a list, as it goes into `spawnTypes` unchanged.
struct SafeSteps {
  std::string mixName;
  size_t count;
  Value finalDrop;  // a list of mixes
  Value skinVariant;

  std::string MixOf(size_t step) const { return mixName + "_Step" + std::to_string(step); }

  // The safe of a step, counted from 0, which the next one follows.
  Value Piece(size_t step, int color, const std::string& nextMix) const {
    // Only the last step is Valuable and leaves the final drop; `nextMix` is ignored there, so
    // callers may pass the name of a step that doesn't exist. With 3 steps, step 0 has
    // `extraSpawns` 1 and leads on, and step 2 has 3 and drops.
    const bool isLast = step + 1 == count;
    return Table{
        {"specials", SpecialsValue(isLast ? Specials::Safe | Specials::Valuable : Specials::Safe)},
        {"matchFlags", MatchFlags(color)},
        {"spawnTypes", isLast ? finalDrop : Value(List{nextMix})},
        {"weight", 1},
        {"extraSpawns", step + 1},
        {"totalSpawns", count},
        {"skinVariant", skinVariant},
    };
  }
};

// The length of the combination sets the number of steps. A final drop that isn't a record is
// taken as one mix and wrapped in a list.
SafeSteps MakeSteps(const std::string& mixName, const Value& combination, const Value& finalDrop,
                    const Value& skinVariant) {
  return {mixName, combination.AsRecord().Length(), finalDrop.IsRecord() ? finalDrop : Value(List{finalDrop}),
          skinVariant ? skinVariant : Value("Default")};
}

}  // namespace

FUNCTION(Value, MakeFixedSafe, Value safeCombination, std::string mixName, Value finalDrop, Value skinVariantOptional) {
  const SafeSteps steps = MakeSteps(mixName, safeCombination, finalDrop, skinVariantOptional);
  const Value mixes = new Record;
  for (size_t step = 0; step < steps.count; ++step) {
    // Steps count from 0 but the entries of a record from 1. For the combination 2, 4 and the name
    // S, S_Step0 is green and leads to S_Step1, which is red and leaves the final drop.
    const int color = safeCombination.AsRecord().At(step + 1).Integer();
    mixes.AsRecord().Append(Table{{"name", steps.MixOf(step)}, {1, steps.Piece(step, color, steps.MixOf(step + 1))}});
  }
  return mixes;
}

FUNCTION(Value, MakeRandomSafe, Value safeCombinationOptions, std::string mixName, Value finalDrop,
         Value skinVariantOptional) {
  // A piece can't know what was matched before it, so that is written into the name of its mix.
  // With the options {1, 2} and then {2, 3}, the mixes are S_Step0, S_Step1, S_Step1_1 and
  // S_Step1_2; a piece of colour 2 in the first leads to S_Step1_2, which offers only 3.
  const SafeSteps steps = MakeSteps(mixName, safeCombinationOptions, finalDrop, skinVariantOptional);
  const Value mixes = new Record;
  const auto options = [&](size_t step) { return safeCombinationOptions.AsRecord().At(step + 1).AsRecord().List(); };
  const auto addMix = [&](const std::string& name, size_t step, const Value& exceptColor) {
    const Value mix = Table{{"name", name}};
    for (const Value& color : options(step)) {
      // The plain mix of a step passes no colour here and keeps all options. A step needs some
      // colour besides the one just matched, or the mix for that colour has no pieces.
      if (color == exceptColor) continue;
      // This suffix must be spelled as in the loop below that adds the mixes, or the piece would
      // lead to a name that no mix has.
      const std::string next = steps.MixOf(step + 1) + "_" + ToText(color);
      const Value piece = steps.Piece(step, color.Integer(), next);
      piece.Set("name", ColorName(color.Integer()));
      mix.AsRecord().Append(piece);
    }
    mixes.AsRecord().Append(mix);
  };
  for (size_t step = 0; step < steps.count; ++step) {
    addMix(steps.MixOf(step), step, {});
    // Nothing comes before the first step, and `step - 1` would wrap round, being unsigned.
    if (step == 0) continue;
    for (const Value& color : options(step - 1)) {
      addMix(steps.MixOf(step) + "_" + ToText(color), step, color);
    }
  }
  return mixes;
}

// Totems

namespace {

constexpr int kStages = 4;

// A Cross is right at every stage. For the others a correct state outside 1 to 4 means never
// right. A Line is also right two stages on: with the correct state 1, at stages 1 and 3.
bool IsCorrect(std::string_view type, int stage, int correctState) {
  if (type == "Cross") return true;
  if (correctState < 1 || correctState > kStages) return false;
  return stage == correctState || (type == "Line" && (stage - correctState) % 2 == 0);
}

// Torch and Cross keep the plain skin even when right. The rotate patterns find pieces by this
// very text, such as TotemLine3_Correct, so they need the same correct state as the totem.
std::string TotemSkin(const std::string& type, int stage, int correctState) {
  const bool isMarked = type != "Torch" && type != "Cross" && IsCorrect(type, stage, correctState);
  return "Totem" + type + std::to_string(stage) + (isMarked ? "_Correct" : "");
}

// This icon ties a group together: right pieces wear it, the driver counts it, and the remove
// pattern filters by it.
std::string RightIcon(int group) { return "Icon_TotemRight" + std::to_string(group); }
std::string RemoveEntry(int group) { return "Remove_Totem" + std::to_string(group); }
std::string StageMix(const std::string& mix, int stage) { return mix + "_stage" + std::to_string(stage); }
std::string RotateEntry(const std::string& mix, int stage) { return "RotateTo_" + StageMix(mix, stage); }
std::string MarkEntry(const std::string& mix) { return "RotateTo_" + mix + "_TEMP"; }

// Pieces that are wrong share one icon whatever their group, so only the right ones can be told
// apart by group.
Value TotemMix(const std::string& mixName, int group, const std::string& skin, const std::string& nextMix,
               bool isCorrect) {
  return Table{
      {"name", mixName},
      {1, Table{
          {"name", "group" + std::to_string(group)},
          {"specials", SpecialsValue(Specials::Stone)},
          {"matchFlags", 0},
          {"weight", 1},
          {"skinVariant", skin},
          {"spawnTypes", {nextMix}},
          {"icon", isCorrect ? RightIcon(group) : "Icon_TotemWrong"},
      }},
  };
}

}  // namespace

FUNCTION(Value, MakeTotem, std::string totemType, int correctState, std::string mixName, int groupNumber,
         Value shouldRotate) {
  const Value mixes = new Record;
  // Only an explicit false makes a totem that stays put; a value left out means that it turns. Its
  // single mix follows itself and counts as right from the start.
  if (shouldRotate == Value(false)) {
    const std::string mix = StageMix(mixName, correctState);
    const std::string skin = "Totem" + totemType + std::to_string(correctState) + "_Immobile";
    mixes.AsRecord().Append(TotemMix(mix, groupNumber, skin, mix, true));
    return mixes;
  }
  constexpr std::string_view kTypes[] = {"End", "Curve", "T", "Line", "Torch", "Cross"};
  if (std::ranges::find(kTypes, totemType) == std::end(kTypes)) {
    LogFault("Invalid totem type");
    return mixes;
  }
  for (int stage = 1; stage <= kStages; ++stage) {
    // After the last stage comes the first again: 3 % 4 + 1 is 4, and 4 % 4 + 1 is 1.
    const std::string mix = StageMix(mixName, stage), next = StageMix(mixName, stage % kStages + 1);
    const std::string skin = TotemSkin(totemType, stage, correctState);
    mixes.AsRecord().Append(TotemMix(mix, groupNumber, skin, next, IsCorrect(totemType, stage, correctState)));
  }
  return mixes;
}

FUNCTION(Value, MakeTotemMatchDriver, int groupNumber, Value numPieces, Value appliedPatterns, Value triggerEvent) {
  // Copied into a new list, so that the removal added below doesn't end up in the caller's own.
  const Value patterns = new Record;
  table::insertall(patterns, appliedPatterns);
  const Value remove = RemoveEntry(groupNumber);
  // Added only if the caller hasn't named it already, so that the removal is listed once.
  if (std::ranges::find(patterns.AsRecord().List(), remove) == patterns.AsRecord().List().end()) {
    patterns.AsRecord().Append(remove);
  }
  // With `coolDown` it may fire again once pieces of its group were laid anew.
  const Value event = Table{
      {"eventType", "population"},
      {"count", numPieces},
      {"comparator", "equals"},
      {"gemType", Table{{"icon", RightIcon(groupNumber)}}},
      {"newDelay", -1},
      {"cooldown", -1},
      {"coolDown", -1},
      {"patterns", patterns},
      {"incrementGoal", triggerEvent != Value(false)},
  };
  return List{Table{{"name", "Totem" + std::to_string(groupNumber) + "MatchDriver"}, {"events", {event}}}};
}

// Takes the same group numbers as the totems and their drivers: for group 2 the entry is
// Remove_Totem2, which the driver applies, and it clears what wears Icon_TotemRight2.
FUNCTION(Value, MakeTotemRemovePatterns, std::vector<Value> groupNumsUsed) {
  const Value entries = new Record;
  for (const Value& group : groupNumsUsed) {
    entries.AsRecord().Append(Table{
        {"entryName", RemoveEntry(group.Integer())},
        {"patternName", "FullPatterns"},
        {"isPatternSet", true},
        {"filter", Table{{"icon", RightIcon(group.Integer())}}},
        {"clearPieces", true},
    });
  }
  return entries;
}

FUNCTION(Value, MakeTotemRotatePatterns, std::string totemType, std::string mixName, Value myPattern, Value numStages,
         Value correctState) {
  const int stages = numStages ? numStages.Integer() : kStages;
  // One past the last stage is never right, so without a correct state the filters look for skins
  // without "_Correct".
  const int correct = correctState ? correctState.Integer() : kStages + 1;
  const auto skinFilter = [&](int stage) -> Value {
    return Table{{"skinVariant", TotemSkin(totemType, stage, correct)}};
  };
  const auto replace = [&](int stage, const Value& filter) -> Value {
    return Table{
        {"entryName", RotateEntry(mixName, stage)},
        {"patternName", myPattern},
        {"isPatternSet", false},
        {"replacePieces", {StageMix(mixName, stage)}},
        {"filter", filter},
    };
  };
  const Value entries = new Record;
  for (int stage = 2; stage <= stages; ++stage) {
    // The entry named after a stage turns pieces into it, so it looks for the skin of the stage
    // before.
    entries.AsRecord().Append(replace(stage, skinFilter(stage - 1)));
  }
  // The way from the last stage back to the first takes two entries: this one only marks the
  // pieces with an icon, and the one below replaces whatever bears it. The mark keeps them apart
  // from pieces that reach the last stage in the same turn.
  entries.AsRecord().Append(Table{
      {"entryName", MarkEntry(mixName)},
      {"patternName", myPattern},
      {"isPatternSet", false},
      {"applyIcon", true},
      {"icon", "Icon_Blank1"},
      {"filter", skinFilter(stages)},
  });
  entries.AsRecord().Append(replace(1, Table{{"icon", "Icon_Blank1"}}));
  return entries;
}

FUNCTION(Value, GetTotemRotatePatterns, std::vector<Value> mixNames) {
  const Value names = new Record;
  for (const Value& mix : mixNames) {
    // The mark must come first. Then 3 becomes 4, 2 becomes 3, 1 becomes 2, and at last the marked
    // ones become 1. Unmarked, the old pieces of stage 4 would be mixed up with the new ones.
    names.AsRecord().Append(MarkEntry(mix.String()));
    // From the highest stage down, so that no entry turns what another has just turned.
    for (int stage = kStages; stage >= 1; --stage) {
      names.AsRecord().Append(RotateEntry(mix.String(), stage));
    }
  }
  return names;
}

// Colours, starstones and goal targets

FUNCTION(void, AddColorsToPieceMix, Value mix, std::vector<Value> colors, Value gem) {
  for (const Value& color : colors) {
    const std::string colorName = ColorName(color.Integer());
    // A copy for each colour, so that name and flags set here touch neither the gem nor the other
    // pieces. The mix must have its name by now: "Board" and "Gem" give "Board_Gem_Blue".
    const Value piece = DeepCopy(gem);
    piece.Set("name", mix["name"].String() + "_" + gem["name"].String() + "_" + colorName);
    piece.Set("matchFlags", MatchFlags(color.Integer()));
    if (!gem["weight"]) piece.Set("weight", 1);
    mix.AsRecord().Append(piece);
  }
}

FUNCTION(Value, MakeColors, std::string name, std::vector<Value> colors, Value gemData, Value optionalMixToAddTo) {
  Value mix = optionalMixToAddTo;
  if (!mix) {
    mix = new Record;
  } else if (!mix["name"]) {
    // A record without a name is taken for the list that an earlier call returned, and its first
    // mix is used.
    mix = mix[1];
  }
  // The given mix itself is renamed and extended. Pieces added by earlier calls keep the names
  // they got then.
  mix.Set("name", name);
  // This writes into the caller's gem, not into a copy.
  if (!gemData["weight"]) gemData.Set("weight", 1);
  AddColorsToPieceMix(mix, colors, gemData);
  return List{mix};
}

namespace {

// Switches a mix as soon as the number of its pieces on the board compares with 0 in this way.
Value SwitchAtPopulation(const char* comparator, int newDelay, const Value& spawnTypes) {
  // The pieces are recognised by their `spawnTypes`, so the list passed here must be the one that
  // the pieces to be counted carry.
  return Table{
      {"eventType", "population"},
      {"count", 0},
      {"comparator", comparator},
      {"newDelay", newDelay},
      {"gemType", Table{{"spawnTypes", spawnTypes}}},
  };
}

// The same `spawnTypes` go to the piece and, through the caller, to its events. Colour 4 gives
// "Link 4" with the skin Link4, or "Jailed Link 4" with Link4_Jailed.
Value StarstoneMix(const std::string& mixName, int color, bool isJailed, const Value& spawnTypes, Node events) {
  const std::string number = std::to_string(color);
  return Table{
      {"name", mixName},
      {"delay", 0},
      {"events", events},
      {1, Table{
          {"name", (isJailed ? "Jailed Link " : "Link ") + number},
          {"matchFlags", MatchFlags(color)},
          {"specials", SpecialsValue(isJailed ? Specials::Jailed : Specials::Link)},
          {"spawnTypes", spawnTypes},
          {"skinVariant", "Link" + number + (isJailed ? "_Jailed" : "")},
          {"weight", 1},
      }},
  };
}

}  // namespace

// A starstone is followed by one of its own mix, which goes off once none is left. When that of jailed ones is off,
// the second mix of their list follows them with free ones.
FUNCTION(Value, MakeStarstone, std::string mixName, int color, Value optionalIsJailed) {
  const auto offWithTheLast = [](const Value& spawnTypes) { return SwitchAtPopulation("equals", -1, spawnTypes); };
  if (!optionalIsJailed) {
    const Value own = List{mixName};
    return List{StarstoneMix(mixName, color, false, own, {offWithTheLast(own)})};
  }
  // The names of the two free mixes depend on the colour alone, not on `mixName`. The forced one
  // has no events, so none of its own switches it off. Its pieces carry the same `spawnTypes` as
  // those of the third mix, so they count there as well and switch that mix on.
  const std::string link = "Link " + std::to_string(color), force = "Force " + link;
  const Value jailed = List{mixName, force}, freed = List{link};
  return List{
      StarstoneMix(mixName, color, true, jailed, {offWithTheLast(jailed)}),
      StarstoneMix(force, color, false, freed, nullptr),
      StarstoneMix(link, color, false, freed, {offWithTheLast(freed), SwitchAtPopulation("greater", 0, freed)}),
  };
}

FUNCTION(Value, OverrideWithGoalTarget, int colorID, Value desiredWeight) {
  // Unlike the other builders, this one answers a colour out of range with an empty list instead
  // of an error.
  if (colorID < Blue || colorID > Wild) return new Record;
  const std::string color = ColorName(colorID);
  // The plain piece gets weight 0 and the marked one takes its place: colour 4 gives "Red" with 0
  // and "RedGoalTargets" with the desired weight, or 11 if none is given.
  return List{
      Table{{"name", color}, {"matchFlags", MatchFlags(colorID)}, {"weight", 0}},
      Table{
          {"name", color + "GoalTargets"},
          {"matchFlags", MatchFlags(colorID)},
          {"icon", "Icon_GoalTarget"},
          {"weight", desiredWeight ? desiredWeight : Value(11)},
      },
  };
}
