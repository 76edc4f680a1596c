/*
 * Turns the loosely typed record of a level into a Definition. Small readers convert single values
 * and put a fallback in place of what is missing or of the wrong kind. Reader starts from
 * PlainLevel and lays the level's mixes, shape, patterns, pace, end game and goals over it. The
 * order counts: the end game builds on the finished board mix, and the search for chests needs the
 * mixes, patterns and placements. Unknown choices, specials and patterns are logged, and reading
 * goes on.
 */
#include "Host/Board/ReadDefinition.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <optional>
#include <string>

#include "Host/Board/Faults.h"
#include "Host/Core/Log.h"
#include "Host/Core/Record.h"

namespace board {
namespace {

// Large enough for every level, and small enough to count with.
constexpr double kLargest = 1e6;

// A mix that levels may name without having it: plain gems of their colours.
constexpr const char* kBasicGems = "BasicGems";

// Anything that is no record gives an empty Value, so lookups can be nested without a check at
// each level, as in Get(Get(record, "movements"), 1).
Value Get(const Value& record, const Value& key) {
  const Record* known = record.RecordOrNull();
  return known ? known->Get(key) : Value();
}

// Returns a reference, so the case without a record needs a list that outlives the call; the
// static one serves for that.
const std::vector<Value>& ListOf(const Value& value) {
  static const std::vector<Value> none;
  const Record* record = value.RecordOrNull();
  return record ? record->List() : none;
}

// NaN has to be caught before the clamp, which would let it through to the integer cast in
// IntegerOr. The fallback itself isn't clamped.
double NumberOr(const Value& value, double otherwise) {
  if (!value.IsNumber() || std::isnan(value.Number())) return otherwise;
  return std::clamp(value.Number(), -kLargest, kLargest);
}

// Rounds down, also below zero: 2.7 gives 2 and -0.5 gives -1. The limit in NumberOr keeps the
// cast within the range of int.
int IntegerOr(const Value& value, int otherwise) { return static_cast<int>(std::floor(NumberOr(value, otherwise))); }

// The least value is also the fallback: AtLeast(0, value) gives 0 for a text as well as for -3.
int AtLeast(int least, const Value& value) { return std::max(least, IntegerOr(value, least)); }

// An entry that is no number becomes 0 instead of being dropped, so the later ones keep their
// positions.
std::vector<int> ReadIntegers(const Value& list) {
  std::vector<int> numbers;
  for (const Value& number : ListOf(list)) numbers.push_back(IntegerOr(number, 0));
  return numbers;
}

Name ReadName(const Value& value) { return value.IsText() ? Name(value.View()) : Name(); }

// The name "Default" and a missing skin both end up as the empty Name, so later code has one case
// to handle.
Name ReadSkin(const Value& value) {
  const Name skin = ReadName(value);
  return skin == Name("Default") ? Name() : skin;
}

// A list of names, or a single one.
Names ReadNames(const Value& value) {
  if (value.IsText()) return {ReadName(value)};
  std::vector<Name> names;
  for (const Value& name : ListOf(value)) names.push_back(ReadName(name));
  return Names(names);
}

// The range is checked on the double, before the cast, because Colors may not hold a larger
// number. Zero, negative numbers, NaN and anything above kWild give 0, which is no color.
Colors ReadColors(const Value& value) {
  const double number = value.IsNumber() ? value.Number() : 0;
  return number > 0 && number <= kWild ? static_cast<Colors>(number) : 0;
}

// A set holds the names whose entries are true. Everything else, 0 above all, is the empty set.
Specials ReadSpecials(const Value& value) {
  Specials specials = 0;
  const Record* record = value.RecordOrNull();
  if (!record) return specials;
  record->VisitKeyed([&](const Value& key, const Value& isIn) {
    if (!key.IsText() || isIn != Value(true)) return;
    if (const auto special = SpecialNamed(key.View())) {
      specials |= *special;
    } else {
      LogFault("There is no piece special \"" + key.String() + "\".");
    }
  });
  return specials;
}

// The piece fields of a record, of those that are given.
PieceFields ReadFields(const Value& record, const std::function<bool(const char* key)>& isGiven) {
  PieceFields fields;
  // The caller decides what counts as given: ReadPresentFields looks at the value itself,
  // ReadEntry at a separate switch. A field that isn't given keeps the state it has in a new
  // PieceFields.
  const auto read = [&](auto& field, const char* key, auto convert) {
    if (isGiven(key)) field = convert(Get(record, key));
  };
  const auto count = [](const Value& value) { return AtLeast(0, value); };
  // The fallback is -1 because 0 is a valid count of turns: a countdown at 0 still counts as one,
  // as SimplePlayer's test for turnsToLoss >= 0 shows.
  const auto turns = [](const Value& value) { return IntegerOr(value, -1); };
  const auto isTrue = [](const Value& value) { return bool{value}; };
  read(fields.matchFlags, "matchFlags", ReadColors);
  read(fields.specials, "specials", ReadSpecials);
  read(fields.cancelSpecials, "cancelSpecials", ReadSpecials);
  read(fields.augmentSpecials, "augmentSpecials", ReadSpecials);
  read(fields.spreadSpecials, "spreadSpecials", ReadSpecials);
  read(fields.spawnTypes, "spawnTypes", ReadNames);
  read(fields.spawnBelowTypes, "spawnBelowTypes", ReadNames);
  read(fields.matchPatterns, "matchPatterns", ReadNames);
  read(fields.icon, "icon", ReadName);
  read(fields.skinVariant, "skinVariant", ReadSkin);
  read(fields.cancelsSkinVariant, "cancelsSkinVariant", ReadSkin);
  read(fields.extraHits, "extraHits", count);
  read(fields.turnsToLoss, "turnsToLoss", turns);
  read(fields.turnsToVanish, "turnsToVanish", turns);
  read(fields.initialTurnsToVanish, "initialTurnsToVanish", turns);
  read(fields.extraSpawns, "extraSpawns", count);
  read(fields.totalSpawns, "totalSpawns", count);
  read(fields.movementGroup, "movementGroup", count);
  read(fields.isGemSpawner, "isGemSpawner", isTrue);
  return fields;
}

PieceFields ReadPresentFields(const Value& record) {
  return ReadFields(record, [&](const char* key) { return bool{Get(record, key)}; });
}

Filter ReadFilter(const Value& record) {
  Filter filter{.fields = ReadPresentFields(record)};
  // The sets in the list are merged into one mask, so it no longer shows which set a special came
  // from.
  for (const Value& set : ListOf(Get(record, "hasSpecials"))) {
    filter.hasSpecials |= ReadSpecials(set);
  }
  // Here true asks for a countdown of whatever length. ReadPresentFields has already turned that
  // true into -1, since it is no number, so the field is reset; otherwise the filter would also
  // ask for exactly -1.
  filter.hasCountdown = Get(record, "turnsToLoss") == Value(true);
  if (filter.hasCountdown) filter.fields.turnsToLoss.reset();
  return filter;
}

// One partial piece, or a list of which one must fit. None fits everything.
Filters ReadFilters(const Value& value) {
  Filters filters;
  for (const Value& record : ListOf(value)) filters.push_back(ReadFilter(record));
  // A single filter has only keyed entries, so its list is empty and the record itself is read. If
  // there are list entries, they win.
  if (filters.empty() && value.IsRecord()) filters.push_back(ReadFilter(value));
  return filters;
}

// Takes the first two numbers as x and y and ignores further ones. The cell may lie off the board,
// so a caller that needs one on it has to check, as ReadShape does.
std::optional<Cell> ReadCell(const Value& value) {
  const std::vector<int> place = ReadIntegers(value);
  if (place.size() < 2) return {};
  return Cell{place[0], place[1]};
}

MixElement ReadElement(const Value& record) {
  MixElement element;
  element.name = ReadName(Get(record, "name"));
  // An element without a weight gets 1, and a negative weight is raised to 0.
  element.weight = std::max(0.0, NumberOr(Get(record, "weight"), 1));
  element.anyOneMatchFlag = bool{Get(record, "anyOneMatchFlag")};
  SetFields(element.piece, ReadPresentFields(record));
  element.piece.wingVariant = ReadName(Get(record, "wingVariant"));
  // Only the first of the movements is used; keys of list entries count from 1. Without two
  // coordinates the piece keeps its default movement.
  if (const auto step = ReadCell(Get(Get(record, "movements"), 1))) element.piece.movement = *step;
  return element;
}

std::vector<MixElement> ReadElements(const Value& mix) {
  std::vector<MixElement> elements;
  for (const Value& element : ListOf(mix)) elements.push_back(ReadElement(element));
  return elements;
}

// The texts stand in the order of the choices.
template <typename Choice>
std::optional<Choice> ReadChoice(const Value& value, std::span<const std::string_view> texts, const char* what) {
  const auto found = std::ranges::find(texts, value.IsText() ? value.View() : std::string_view());
  // The index found becomes the enum value: "greater" stands at index 2 and gives the Comparator
  // with the value 2. A new text therefore needs its place in both the array and the enum.
  if (found != texts.end()) return static_cast<Choice>(found - texts.begin());
  LogFault("There is no " + std::string(what) + " " + Literal(value) + ".");
  return {};
}

MixEvent ReadEvent(const Value& record) {
  constexpr std::string_view kTypes[] = {"emitCount", "population", "getGem", "spin"};
  constexpr std::string_view kComparators[] = {"equals", "less", "greater"};
  // Keeps a missing number apart from 0, which the fallback of IntegerOr alone could not do.
  const auto integer = [&](const char* key) -> std::optional<int> {
    const Value value = Get(record, key);
    return value.IsNumber() ? std::optional(IntegerOr(value, 0)) : std::nullopt;
  };
  const auto type = ReadChoice<EventType>(Get(record, "eventType"), kTypes, "mix event type");
  const Value comparison = Get(record, "comparator");
  // A missing comparator means Equals, but one that is given and unknown yields nothing and voids
  // the whole event below.
  const auto comparator =
      comparison ? ReadChoice<Comparator>(comparison, kComparators, "comparator") : Comparator::Equals;
  if (!type || !comparator) return {};  // it never fires, but keeps its place among the cooldowns
  MixEvent event{.eventType = *type, .count = integer("count"), .comparator = *comparator};
  event.gemType = ReadFilters(Get(record, "gemType"));
  event.newDelay = integer("newDelay");
  event.targetMix = ReadName(Get(record, "targetMix"));
  event.reset = bool{Get(record, "reset")};
  event.patterns = ReadNames(Get(record, "patterns"));
  event.incrementGoal = bool{Get(record, "incrementGoal")};
  event.cooldown = integer("cooldown");
  // This key has a capital D and differs from "cooldown" above. Only the presence of a number
  // counts here, its size is not used.
  event.rearms = integer("coolDown").has_value();
  event.setCooldowns = ReadIntegers(Get(record, "setCooldowns"));
  // The key may hold a list or a single number. A number leaves the list above empty and replaces
  // the event's own cooldown instead.
  if (const auto own = integer("setCooldowns")) event.cooldown = own;
  return event;
}

// The elements are the list entries of the same record whose keyed entries hold the name, delay
// and events. A value that is no record gives a mix without elements.
Mix ReadMix(const Value& record) {
  Mix mix{.name = ReadName(Get(record, "name")), .elements = ReadElements(record)};
  mix.delay = IntegerOr(Get(record, "delay"), 0);
  for (const Value& event : ListOf(Get(record, "events"))) mix.events.push_back(ReadEvent(event));
  mix.cooldowns = ReadIntegers(Get(record, "cooldowns"));
  // Compared with false, so that a mix that doesn't mention it is shuffled.
  mix.shuffle = Get(record, "shuffle") != Value(false);
  return mix;
}

// The properties that change a default mix. Overriding comes before adding, or it would wipe out
// what was added under the name of a colour.
struct MixKeys {
  const char* replace;
  const char* override;
  const char* add;
  const char* multiply;
};
constexpr MixKeys kBoardMixKeys = {
    "boardPieceMix", "overrideBoardPieceMix", "addToBoardPieceMix", "multiplyBoardPieceMix"};
constexpr MixKeys kReelMixKeys = {"reelPieceMix", "overrideReelPieceMix", "addToReelPieceMix", "multiplyReelPieceMix"};

// Works on its own copy, so the mix passed in stays as it was. Multiplying comes last so that the
// added elements are there for it too.
Mix ChangeMix(Mix mix, const Value& properties, const MixKeys& keys) {
  if (const Value own = Get(properties, keys.replace); own.IsRecord()) {
    // The replacement may bear another name or none, but the mix must still be found under the one
    // it had.
    const Name name = mix.name;
    mix = ReadMix(own);
    mix.name = name;
  }
  OverrideElements(mix, ReadElements(Get(properties, keys.override)));
  const std::vector<MixElement> added = ReadElements(Get(properties, keys.add));
  mix.elements.insert(mix.elements.end(), added.begin(), added.end());
  MultiplyWeights(mix, ReadElements(Get(properties, keys.multiply)));
  return mix;
}

// Tells whether ChangeMix would have anything to work with, so that the end game can leave its
// board mix unset otherwise.
bool ChangesMix(const Value& properties, const MixKeys& keys) {
  return Get(properties, keys.replace) || Get(properties, keys.override) || Get(properties, keys.add) ||
         Get(properties, keys.multiply);
}

// The number in a flag such as "modeSpins5".
std::optional<int> ReadFlagNumber(const Value& features, std::string_view prefix) {
  std::optional<int> number;
  const Record* record = features.RecordOrNull();
  if (!record) return number;
  record->VisitKeyed([&](const Value& key, const Value& isOn) {
    if (!key.IsText() || !isOn || !key.View().starts_with(prefix)) return;
    const std::string_view digits = key.View().substr(prefix.size());
    int read = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), read);
    // The whole rest of the key must be a number: "modeSpins5" gives 5, while "modeSpins" and
    // "modeSpins5x" give nothing. A minus sign is accepted, so callers clamp the result. If
    // several keys fit, the last one visited wins.
    if (error == std::errc() && end == digits.data() + digits.size()) number = read;
  });
  return number;
}

// Serves for one call of Read, which moves the definition out at its end. It keeps only a
// reference to findPatterns, so that must outlive the reader.
class Reader {
 public:
  Reader(std::string_view name, const Value& level, const FindPatterns& findPatterns)
      : name_(name), level_(level), findPatterns_(findPatterns) {}

  Definition Read() {
    const Value features = Get(level_, "Features");
    const Value properties = Get(level_, "Properties");
    // Must come first, as it replaces the whole definition; the steps after it change only what
    // the level gives. Without a usable "gemTypes" flag there are 5 types.
    definition_ = PlainLevel(
        std::clamp(ReadFlagNumber(features, "gemTypes").value_or(5), 1, kGemColors), bool{Get(features, "largeBoard")});
    definition_.name = name_;
    const bool isTimed = NumberOr(Get(level_, "timeLimitInSeconds"), 0) > 0;
    const std::optional<int> spins = ReadFlagNumber(features, "modeSpins");
    // A flag beats the time limit: a timed level with "modeSpins20" has 20 spins, and without the
    // flag kEndlessSpins. An untimed level without the flag has 5, and "modeSpins150" is cut to
    // 99.
    definition_.spins = spins || !isTimed ? std::clamp(spins.value_or(5), 1, 99) : kEndlessSpins;
    ReadMixes(properties);
    ReadShape(properties);
    ReadPatterns(properties);
    ReadPace(properties);
    // Has to follow ReadMixes, because changes to the end game's board mix start from the level's
    // finished one.
    ReadEndGame(Get(properties, "endGameProperties"));
    ReadGoals(Get(level_, "goals"));
    // Has to follow ReadMixes and ReadPatterns, since HasChests searches what they stored. A level
    // that places its own chests doesn't get further ones through the feature.
    definition_.bringsChests = Get(features, "treasureChest") && !HasChests();
    LogUnknownNames(definition_);
    return std::move(definition_);
  }

 private:
  void Log(const std::string& text) const { LogFault("Level " + name_ + ": " + text); }

  // The entries under the first key come before the additional ones, and the result is a copy that
  // can be extended without touching the level.
  static std::vector<Value> BothLists(const Value& properties, const char* key, const char* other) {
    std::vector<Value> entries = ListOf(Get(properties, key));
    const std::vector<Value>& more = ListOf(Get(properties, other));
    entries.insert(entries.end(), more.begin(), more.end());
    return entries;
  }

  void ReadMixes(const Value& properties) {
    definition_.boardMix = ChangeMix(definition_.boardMix, properties, kBoardMixKeys);
    definition_.reelMix = ChangeMix(definition_.reelMix, properties, kReelMixKeys);
    definition_.breakMix = ReadMix(Get(properties, "spawnGemOnBreak"));
    for (const Value& mix : ListOf(Get(properties, "additionalNamedMixes"))) {
      definition_.mixes.push_back(ReadMix(mix));
    }
    // Added only if the level has no mix of that name, so a level's own version is kept.
    if (!definition_.FindMix(kBasicGems)) {
      definition_.mixes.push_back({.name = kBasicGems, .elements = DefaultBoardMix(definition_.gemTypes).elements});
    }
    definition_.boardMixes = ReadNames(Get(properties, "boardMixes"));
    const Names reelMixes = ReadNames(Get(properties, "reelMixes"));
    // An empty list leaves the reel mixes of PlainLevel in place, unlike the board mixes above,
    // which are replaced in either case.
    if (!reelMixes.IsEmpty()) definition_.reelMixes = reelMixes;
  }

  void ReadShape(const Value& properties) {
    // A shape needs both its switch and its entry: "steelGlass" without "useSteelGlass" gives an
    // empty pattern.
    const auto shape = [&](const char* use, const char* key) {
      const Value entry = Get(properties, key);
      return Get(properties, use) && entry ? ReadPattern(entry) : Pattern();
    };
    definition_.missingSquares = shape("useMissingSquares", "missingSquares");
    definition_.missingReels = shape("useMissingReels", "missingReels");
    definition_.steelGlass = shape("useSteelGlass", "steelGlass");
    for (const Value& portal : ListOf(Get(properties, "portals"))) {
      const auto entrance = ReadCell(Get(portal, 1));
      const auto exit = ReadCell(Get(portal, 2));
      // Both ends must be on the board, or the portal is logged and left out; the other portals
      // are still read.
      if (entrance && exit && entrance->IsOnBoard() && exit->IsOnBoard()) {
        definition_.portals.push_back({*entrance, *exit});
      } else {
        Log("a portal has no entrance or exit on the board: " + Literal(portal));
      }
    }
  }

  void ReadPatterns(const Value& properties) {
    for (const Value& entry : BothLists(properties, "initialPatterns", "additionalInitialPatterns")) {
      definition_.initialPatterns.push_back(ReadEntry(entry));
    }
    for (const Value& entry : BothLists(properties, "namedPatterns", "additionalNamedPatterns")) {
      definition_.namedPatterns.push_back(ReadEntry(entry));
    }
    for (const Value& record : BothLists(properties, "regularPlacements", "additionalRegularPlacements")) {
      definition_.placements.push_back(
          {.element = ReadElement(record),
           .frequencies = ReadIntegers(Get(record, "frequencies")),
           .inactiveForInitialPlacement = bool{Get(record, "inactiveForInitialPlacement")}});
    }
  }

  void ReadPace(const Value& properties) {
    const auto speed = [&](std::vector<int>& gains, const char* key) {
      // A missing or empty list keeps the speed that PlainLevel set.
      if (const std::vector<int> given = ReadIntegers(Get(properties, key)); !given.empty()) {
        gains = given;
      }
    };
    speed(definition_.iceSpeed, "spreadSpeed_Ice");
    speed(definition_.vineSpeed, "spreadSpeed_Vines");
    speed(definition_.lavaSpeed, "spreadSpeed_Lava");
    definition_.coverageSpreads = bool{Get(properties, "patternsAreSpreaders")};
    // On unless the level says false, whereas the spreading above is off unless the level asks for
    // it.
    definition_.gemsMoveDiagonally = Get(properties, "gemsMoveDiagonally") != Value(false);
  }

  // A mix among the entries, or an entry among the mixes, switches off what bears its name.
  void ReadEndGame(const Value& properties) {
    EndGameChanges& endGame = definition_.endGame;
    // The name may belong to a mix or to an entry, so it is put into both lists: as a mix with a
    // delay of -1 and as an entry without a pattern.
    const auto switchOff = [&](Name name) {
      endGame.mixes.push_back({.name = name, .delay = -1});
      endGame.entries.push_back({.entryName = name});
    };
    for (const Value& record : ListOf(Get(properties, "additionalNamedMixes"))) {
      // An "entryName" marks the record as a stray entry; its other fields are not read, only the
      // name is switched off.
      if (const Name name = ReadName(Get(record, "entryName"))) {
        switchOff(name);
      } else {
        endGame.mixes.push_back(ReadMix(record));
      }
    }
    for (const Value& record : BothLists(properties, "namedPatterns", "additionalNamedPatterns")) {
      if (Get(record, "entryName")) {
        // Entries are told from mixes by "entryName". A record that has only a "name" is taken for
        // a mix and switched off, and one with neither is skipped.
        endGame.entries.push_back(ReadEntry(record));
      } else if (const Name name = ReadName(Get(record, "name"))) {
        switchOff(name);
      }
    }
    if (ChangesMix(properties, kBoardMixKeys)) {
      endGame.boardMix = ChangeMix(definition_.boardMix, properties, kBoardMixKeys);
    }
  }

  void ReadGoals(const Value& goals) {
    constexpr std::string_view kKinds[] = {"finish", "gemsRemain", "getGem", "eatGem", "triggerEvents", "patterns"};
    const Value main = Get(goals, "main");
    Goal& goal = definition_.goal;
    // A goal of an unknown kind is logged and becomes Finish; without a main goal the default kind
    // stays.
    if (main) goal.kind = ReadChoice<GoalKind>(Get(main, 1), kKinds, "goal").value_or(GoalKind::Finish);
    goal.count = AtLeast(0, Get(main, 2));
    if (goal.kind != GoalKind::TriggerEvents) goal.filter = ReadFilters(Get(main, 5));
    for (int star = 0; star < 3; ++star) {
      const Value threshold = Get(Get(Get(goals, "stars"), star + 1), 2);
      if (threshold.IsNumber() && threshold.Number() > 0) {
        // Capped before the cast, as a double beyond the range of int64_t has no defined result.
        // NumberOr would cut thresholds at 1e6, so it isn't used here. NaN, zero and negative
        // thresholds fail the test above and leave the default.
        definition_.stars[star] = static_cast<int64_t>(std::min(threshold.Number(), 1e12));
      }
    }
  }

  PatternEntry ReadEntry(const Value& record) {
    PatternEntry entry;
    entry.entryName = ReadName(Get(record, "entryName"));
    // An entry with a delay of -1 keeps its name but gets no pattern, the same form that switchOff
    // in ReadEndGame produces.
    if (IntegerOr(Get(record, "delay"), 0) >= 0 && Get(record, "patternName")) {
      entry.pattern = ReadPattern(record);
    }
    const Value filter = Get(record, "filter");
    entry.filter = ReadFilters(filter);
    const auto retries = [](const Value& fields) { return bool{Get(fields, "retry")}; };
    // The switch stands inside the filter, which may be one record or a list; one record of the
    // list that has it is enough for the entry.
    entry.retry = retries(filter) || std::ranges::any_of(ListOf(filter), retries);
    entry.randomAdditionalPositions = AtLeast(0, Get(record, "randomAdditionalPositions"));
    entry.replacePieces = ReadNames(Get(record, "replacePieces"));
    // The key holds either names or true. For true the list of names above stays empty and this
    // flag takes its place.
    entry.replaceByGems = Get(record, "replacePieces") == Value(true);
    entry.addPieces = bool{Get(record, "addPieces")};
    entry.clearPieces = bool{Get(record, "clearPieces")};
    entry.anyOneMatchFlag = bool{Get(record, "anyOneMatchFlag")};
    // Goes by the switches instead of the values, so an entry can also set a field back:
    // "applyExtraHits" without a value for "extraHits" sets it to 0.
    entry.piece = ReadFields(record, [&](const char* key) { return Applies(record, key); });
    const auto cellField = [&](auto& field, const char* key, auto convert) {
      if (Applies(record, key)) field = convert(Get(record, key));
    };
    const auto isTrue = [](const Value& value) { return bool{value}; };
    const auto count = [](const Value& value) { return AtLeast(0, value); };
    cellField(entry.matchRequirement, "matchRequirement", count);
    cellField(entry.gemEater, "gemEater", isTrue);
    cellField(entry.gemEaterCooldown, "gemEaterCooldown", count);
    cellField(entry.gemEaterDelay, "gemEaterDelay", count);
    cellField(entry.spreadingPatternsDeadzones, "spreadingPatternsDeadzones", isTrue);
    return entry;
  }

  // A value counts only with its switch: "apply" and the value's name.
  static bool Applies(const Value& record, std::string key) {
    // False means that the colors are left alone, even with the switch on; ReadColors would turn
    // it into 0 and wipe them out.
    if (key == "matchFlags" && Get(record, key) == Value(false)) return false;
    // Spawn types have a second switch, which counts only if the types themselves are given.
    if (key == "spawnTypes" && Get(record, "applyIsGemSpawner") && Get(record, key)) return true;
    if (key == "specials") key = "pieceSpecials";
    // Builds the name of the switch: "extraHits" gives "applyExtraHits", and "specials", renamed
    // above, gives "applyPieceSpecials". The key is a copy, so it can be changed here.
    key[0] = static_cast<char>(std::toupper(key[0]));
    return bool{Get(record, "apply" + key)};
  }

  // Of a set that has members of this board's size, only those.
  Pattern ReadPattern(const Value& entry) const {
    const Value name = Get(entry, "patternName");
    const bool isSet = bool{Get(entry, "isPatternSet")};
    if (!name.IsText()) return {};
    std::vector<Value> members = findPatterns_(name.View(), isSet);
    // The level may say wrongly whether the name is a set, so the other kind is tried before the
    // pattern counts as missing.
    if (members.empty()) members = findPatterns_(name.View(), !isSet);
    if (members.empty()) Log("there is no pattern \"" + name.String() + "\".");
    Pattern own;
    Pattern other;
    for (const Value& rows : members) {
      // More than 7 rows make a pattern large: one with 7 goes with the small board, one with 8
      // with the large.
      const bool isLarge = ListOf(rows).size() > 7;
      (isLarge == definition_.largeBoard ? own : other).push_back(ReadCells(rows));
    }
    // If no member has the board's size, those of the other size are used rather than none.
    return own.empty() ? other : own;
  }

  static Cells ReadCells(const Value& rows) {
    Cells cells;
    int y = 0;
    for (const Value& row : ListOf(rows)) {
      const std::string_view marks = row.IsText() ? row.View() : std::string_view();
      // Marks beyond the largest board are ignored. The column and row give the cell: an "X" as
      // third mark of the second row is {2, 1}.
      for (size_t x = 0; x < marks.size() && x < kMostColumns && y < kMostRows; ++x) {
        if (marks[x] == 'X') cells.Add({static_cast<int>(x), y});
      }
      // Counts a row that is no text too, so the rows below it keep their place.
      ++y;
    }
    return cells;
  }

  bool HasChests() const {
    // Compares the whole mask, so a piece with further specials beside those of kChest isn't taken
    // for a chest.
    const auto isChest = [](const Piece& piece) { return piece.specials == kChest; };
    const auto inMix = [&](const Mix& mix) {
      return std::ranges::any_of(mix.elements, [&](const MixElement& element) { return isChest(element.piece); });
    };
    // An entry holds PieceFields, not a Piece, so it needs its own test; specials that were not
    // given don't equal kChest.
    const auto inEntry = [](const PatternEntry& entry) { return entry.piece.specials == kChest; };
    return std::ranges::any_of(definition_.mixes, inMix) || inMix(definition_.boardMix) ||
           std::ranges::any_of(definition_.initialPatterns, inEntry) ||
           std::ranges::any_of(definition_.namedPatterns, inEntry) ||
           std::ranges::any_of(
               definition_.placements, [&](const Placement& placement) { return isChest(placement.element.piece); });
  }

  std::string name_;
  Value level_;
  const FindPatterns& findPatterns_;
  Definition definition_;
};

}  // namespace

Definition ReadDefinition(std::string_view name, const Value& level, const FindPatterns& findPatterns) {
  // The temporary Reader lives until the end of this statement, and so does its use of
  // findPatterns.
  return Reader(name, level, findPatterns).Read();
}

}  // namespace board
