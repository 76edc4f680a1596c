/*
 * Builds level definitions as nested records. Registering a level stores its head and hands
 * AddDefinition a lambda; when that lambda runs, it constructs a Level from the head, lets the
 * body fill it in and returns the finished record. Setup gathers board properties, and Level adds
 * goals, own patterns, totems and the like around them. The handles for mixes, entries and goals
 * wrap records that already sit inside the level, so chained calls on them change the level
 * directly, whereas EventData copies itself on each step. A second Setup collects the properties
 * of the end game, which Definition attaches last.
 */
#include "App/Scripts/Levels/Levels.h"

#include <algorithm>
#include <cctype>
#include <map>
#include <sstream>

#include "App/Scripts/Cutscenes/Cutscenes.h"
#include "App/Scripts/Levels/Definitions.h"
#include "App/Scripts/Levels/Patterns/LevelPatterns.h"
#include "App/Scripts/Levels/Patterns/SharedPatterns.h"
#include "Host/Board/Tricks.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(Levels)

// Tricks and boosts

namespace {

constexpr const char* kTricks[] = {"Hammer", "SuperMatch", "Shifter"};
constexpr const char* kBoosts[] = {"StartBurst", "MultiplierBonus", "SpinSaver"};

// An entry of a list of tricks, whose trick a setting may choose.
Value TrickEntry(const std::string& key, const char* otherwise) {
  const Value setting = Config().Get(key);
  // A setting that is there but isn't the name of a trick is logged and the fallback is used,
  // while an absent setting falls back silently.
  const bool isTrick = setting.IsText() && board::TrickNamed(setting.String());
  if (!isTrick && !setting.IsNone()) LogFault("The setting " + key + " names no trick: " + Literal(setting));
  return Table{{"name", isTrick ? setting : Value(otherwise)}};
}

Value TricksOfLand(int land) {
  const Value tricks = new Record;
  for (int i = 0; i < int(std::size(kTricks)); ++i) {
    // Settings count tricks from 1: the first trick of land 3 is read from "World3Tricks_Trick1"
    // and falls back to "Hammer".
    const std::string key = "World" + std::to_string(land) + "Tricks_Trick" + std::to_string(i + 1);
    tricks.AsRecord().Append(TrickEntry(key, kTricks[i]));
  }
  return tricks;
}

// The fourth trick of short levels. Their bodies run later, but the setting counts as it was at the start.
Value& OneMoreSpin() {
  // Allocated on first use and never freed, so the entry doesn't depend on the order in which
  // static objects are made or destroyed.
  static Value& entry = *new Value;
  return entry;
}

}  // namespace

// Publishes the globals that the constructor of Level later looks up by land, such as
// "World2Tricks" and "World2Boosts". OneMoreSpin is filled here too, so a Level constructed
// earlier would append an empty entry.
ON_LOAD {
  GlobalRecord("LevelDefs_Original");
  OneMoreSpin() = TrickEntry("TricksDefault_Trick2_OneMoreSpin", "SpinNow");
  const Value boosts = new Record;
  for (const char* boost : kBoosts) boosts.AsRecord().Append(Table{{"name", boost}});
  for (int land = 1; land <= kPlannedLands; ++land) {
    const std::string world = "World" + std::to_string(land);
    SetGlobal(world + "Tricks", TricksOfLand(land));
    // One boosts record serves all lands, while the tricks are built for each land because their
    // settings differ.
    SetGlobal(world + "Boosts", boosts);
  }
  SetGlobal("TricksDefault", TricksOfLand(1));
}

// The parts of a definition

namespace {

// Works on a copy, so the given record keeps its old fields. The chained calls of EventData rely
// on this.
Value CopyWith(const Value& record, const char* key, const Value& value) {
  const Value copy = record.AsRecord().Copy().get();
  copy.Set(key, value);
  return copy;
}

std::string Capitalized(std::string text) {
  text[0] = static_cast<char>(std::toupper(text[0]));
  return text;
}

// A pattern entry gives a field only beside its switch.
void GiveFields(const Value& entry, const Value& fields) {
  // Read before the loop because it decides how spawnTypes is treated, whichever order the fields
  // are visited in.
  const bool isSpawner{fields["isGemSpawner"]};
  fields.AsRecord().VisitKeyed([&](const Value& key, const Value& value) {
    entry.Set(key, value);
    const std::string name = key.String();
    // These fields are stored without a switch: anyOneMatchFlag in all cases, spawnTypes only for
    // a gem spawner.
    if (name == "anyOneMatchFlag" || (name == "spawnTypes" && isSpawner)) return;
    // A field "icon" brings the switch "applyIcon". The switch for specials has an irregular name,
    // "applyPieceSpecials".
    entry.Set("apply" + (name == "specials" ? "PieceSpecials" : Capitalized(name)), true);
  });
}

}  // namespace

// A place without a pattern is a single spot: column 3 and row 5 give "Spot_3_5", or
// "Spot_3_5_Large" on a large board. A name with a leading underscore belongs to the level, so
// "_Left" in the level "Cave" becomes "Cave_Left". Other names are taken as they are, which is how
// shared patterns are reached.
std::string Place::PatternName(const std::string& levelName, bool isLargeBoard) const {
  if (!pattern_) {
    return "Spot_" + std::to_string(column_) + "_" + std::to_string(row_) + (isLargeBoard ? "_Large" : "");
  }
  return pattern_[0] == '_' ? levelName + pattern_ : pattern_;
}

// Exactly one kind of change is written. Changed fields come first, then replacement mixes, and a
// change with neither clears the pieces.
void Change::ApplyTo(const Value& entry) const {
  if (changes_) return GiveFields(entry, changes_->AsValue());
  if (mixes_) entry.Set("replacePieces", NameList(mixes_));
  else entry.Set("clearPieces", true);
}

EventData::EventData(const char* eventType) : record_(Table{{"eventType", eventType}}) {}
EventData::EventData(const Value& record) : record_(record) {}
EventData::EventData(const EventData& other) = default;
EventData::~EventData() = default;
// Returns a new event and leaves this one alone, so a common event can be the start of several
// variants. A call whose result is dropped has no effect.
EventData EventData::With(const char* key, const Value& value) const {
  return EventData(CopyWith(record_, key, value));
}
EventData EventData::NewDelay(int delay) const { return With("newDelay", delay); }
EventData EventData::TargetMix(const std::string& mix) const { return With("targetMix", mix); }
EventData EventData::Reset(bool reset) const { return With("reset", reset); }
EventData EventData::Patterns(Node entries) const { return With("patterns", NameList(entries)); }
EventData EventData::IncrementGoal() const { return With("incrementGoal", true); }
EventData EventData::Cooldown(int cooldown) const { return With("cooldown", cooldown); }
EventData EventData::SetCooldowns(Node cooldowns) const { return With("setCooldowns", std::move(cooldowns)); }

EventData EmitCount(int count) { return EventData("emitCount").With("count", count); }
EventData Population(const char* comparator, int count, Node filter) {
  return EventData("population").With("comparator", comparator).With("count", count).With("gemType", std::move(filter));
}
EventData GetGem(Node filter) { return EventData("getGem").With("gemType", std::move(filter)); }
EventData Spin() { return EventData("spin"); }

MixData::MixData(const Value& record) : record_(record) {}
MixData::~MixData() = default;
MixData& MixData::Add(const PieceData& piece) {
  // A piece without a weight of its own enters the mix with weight 1.
  record_.AsRecord().Append((piece.AsValue()["weight"] ? piece : piece.Weight(1)).AsValue());
  return *this;
}
// Adds one piece for each color and names it by that color. A name without a star gets the number
// at its end, so "Laser" with colors 2 and 5 yields "Laser2" and "Laser5". A name with a star, or
// no name at all, goes through WithColor.
MixData& MixData::Each(std::initializer_list<int> colors, const PieceData& piece) {
  const Value name = piece.AsValue()["name"];
  for (const int color : colors) {
    const std::string named = name ? name.String() : "*";
    const bool isNumbered = named.find('*') == named.npos;
    Add(piece.Color(color).Name(isNumbered ? named + std::to_string(color) : WithColor(named, color)));
  }
  return *this;
}
MixData& MixData::Colors(std::initializer_list<int> colors, const PieceData& piece) {
  AddColorsToPieceMix(record_, {colors.begin(), colors.end()}, piece.AsValue());
  return *this;
}
// Options become keyed fields of the same record to which Add appends the pieces, so the order of
// pieces and options in a chain doesn't matter.
MixData& MixData::Set(const char* key, const Value& value) {
  record_.Set(key, value);
  return *this;
}
MixData& MixData::Delay(int delay) { return Set("delay", delay); }
MixData& MixData::Event(const EventData& event) {
  // The list is made with the first event, and further events are appended to it in the order of
  // the calls.
  if (!record_["events"]) record_.Set("events", new Record);
  record_["events"].AsRecord().Append(event.AsValue());
  return *this;
}
MixData& MixData::Cooldowns(Node cooldowns) { return Set("cooldowns", std::move(cooldowns)); }
MixData& MixData::InOrder() { return Set("shuffle", false); }

// Wraps the very record that AddEntry put into the list, so a filter set after Put or Entry still
// reaches the board's set-up.
EntryData::EntryData(const Value& record) : record_(record) {}
EntryData::~EntryData() = default;
EntryData& EntryData::Filter(Node filter) {
  record_.Set("filter", std::move(filter));
  return *this;
}
EntryData& EntryData::AddPieces() {
  record_.Set("addPieces", true);
  return *this;
}
EntryData& EntryData::ReplacePieces(Node mixes) {
  record_.Set("replacePieces", NameList(mixes));
  return *this;
}
EntryData& EntryData::RandomAdditionalPositions(int count) {
  record_.Set("randomAdditionalPositions", count);
  return *this;
}

GoalData::GoalData(const Value& record) : record_(record) {}
GoalData::~GoalData() = default;
GoalData& GoalData::Filter(Node filter) {
  // Positions count from 1 in the list that SetGoal builds: 5 is the filter and 6 the verb.
  // Changing the order there means changing these numbers too.
  record_.Set(5, std::move(filter));
  return *this;
}
GoalData& GoalData::Verb(const std::string& verb) {
  // An empty string removes the verb that came from the goal's words.
  record_.Set(6, verb.empty() ? Value() : Value(verb));
  return *this;
}

// The board's set-up

Setup::Setup(const std::string& levelName, bool isLargeBoard)
    : levelName_(levelName), isLargeBoard_(isLargeBoard), properties_(new Record) {}
Setup::~Setup() = default;

// Merely asking for a list creates it, so a call such as BoardPieceMix() with nothing added still
// leaves an empty record in the properties.
Record& Setup::ListAt(const char* key) {
  if (!properties_[key]) properties_.Set(key, new Record);
  return properties_[key].AsRecord();
}

Value Setup::MakePlace(Place place) const {
  const std::string pattern = place.PatternName(levelName_, isLargeBoard_);
  return Table{{"patternName", pattern}, {"isPatternSet", IsPatternSet(pattern)}};
}

// Shared path of Put and Entry. The returned handle and the list hold the same record, which is
// why Entry can add the name afterwards.
EntryData Setup::AddEntry(const char* list, Place place, const Change& change) {
  const Value entry = MakePlace(place);
  change.ApplyTo(entry);
  ListAt(list).Append(entry);
  return EntryData(entry);
}

EntryData Setup::Put(Place place, const Change& change) { return AddEntry("additionalInitialPatterns", place, change); }
// Unlike Put, this gives the entry a name, by which the patterns of an event can ask for it.
// Supply shows the pairing.
EntryData Setup::Entry(const std::string& name, Place place, const Change& change) {
  const EntryData entry = AddEntry("additionalNamedPatterns", place, change);
  entry.AsValue().Set("entryName", name);
  return entry;
}
void Setup::Entries(const Value& made) { table::insertall(&ListAt("additionalNamedPatterns"), made); }

// Appends a new mix on each call and doesn't look for one of the same name. To extend a mix, keep
// the returned handle.
MixData Setup::Mix(const std::string& name) {
  const Value mix = Table{{"name", name}};
  ListAt("additionalNamedMixes").Append(mix);
  return MixData(mix);
}
void Setup::Mixes(const Value& made) { table::insertall(&ListAt("additionalNamedMixes"), made); }

// The handle wraps the list itself, so repeated calls with one key keep adding to the same mix,
// unlike Mix.
MixData Setup::MixAt(const char* key) { return MixData(&ListAt(key)); }
MixData Setup::BoardPieceMix() { return MixAt("boardPieceMix"); }
MixData Setup::ReelPieceMix() { return MixAt("reelPieceMix"); }
MixData Setup::AddToBoardPieceMix() { return MixAt("addToBoardPieceMix"); }
MixData Setup::AddToReelPieceMix() { return MixAt("addToReelPieceMix"); }
MixData Setup::OverrideBoardPieceMix() { return MixAt("overrideBoardPieceMix"); }
MixData Setup::OverrideReelPieceMix() { return MixAt("overrideReelPieceMix"); }
MixData Setup::MultiplyBoardPieceMix() { return MixAt("multiplyBoardPieceMix"); }
MixData Setup::MultiplyReelPieceMix() { return MixAt("multiplyReelPieceMix"); }
MixData Setup::SpawnGemOnBreak() { return MixAt("spawnGemOnBreak"); }
// Replaces both override mixes as a whole. Pieces added earlier through OverrideBoardPieceMix or
// OverrideReelPieceMix are lost, so this has to come before them.
void Setup::GoalTargets(int color, int boardWeight, int reelWeight) {
  Property("overrideBoardPieceMix", OverrideWithGoalTarget(color, boardWeight));
  Property("overrideReelPieceMix", OverrideWithGoalTarget(color, reelWeight));
}
void Setup::BoardMixes(Node mixes) { Property("boardMixes", NameList(mixes)); }
void Setup::ReelMixes(Node mixes) { Property("reelMixes", NameList(mixes)); }

void Setup::Placement(const PieceData& piece, Node frequencies, bool isInactiveAtStart) {
  Value placement = piece.With("frequencies", std::move(frequencies)).AsValue();
  // The flag is written only when it is set, and is otherwise absent rather than false.
  if (isInactiveAtStart) placement.Set("inactiveForInitialPlacement", true);
  ListAt("additionalRegularPlacements").Append(placement);
}

void Setup::Shape(const char* key, Place place) {
  Property(key, MakePlace(place));
  // A shape needs its switch beside it: "missingReels" is stored together with "useMissingReels".
  Property(("use" + Capitalized(key)).c_str(), true);
}
void Setup::MissingSquares(Place place) { Shape("missingSquares", place); }
void Setup::MissingReels(Place place) { Shape("missingReels", place); }
void Setup::SteelGlass(Place place, const std::string& variant) {
  Shape("steelGlass", place);
  if (!variant.empty()) Property("steelGlassVariant", variant);
}
// The list holds entrance cell, exit cell, entrance name and exit name in that order. The color
// "Blue" gives "PortalEntrance_Blue" and "PortalExit_Blue".
void Setup::Portal(Point entrance, Point exit, const std::string& color) {
  ListAt("portals").Append(
      List{{entrance.x, entrance.y}, {exit.x, exit.y}, "PortalEntrance_" + color, "PortalExit_" + color});
}
void Setup::SpreadSpeed(const std::string& kind, Node cells) { Property(("spreadSpeed_" + kind).c_str(), cells); }
void Setup::Cobwebs() {
  Property("patternsAreSpreaders", true);
  Property("patternSkin", "Cobweb");
}

// Overwrites what the key held before, so for a property set twice the last call counts.
void Setup::Property(const char* key, Node value) { properties_.Set(key, std::move(value)); }

// The level

namespace {

// How things are counted as a rule.
const std::vector<GoalWords>& AllGoalWords() {
  // A filter may be a list of pieces instead of a single one: a burst is a horizontal, vertical or
  // area splash.
  static const Value& bursts =
      *new Value(List{With(Specials::HorizontalSplash), With(Specials::VerticalSplash), With(Specials::AreaSplash)});
  static const Value& redsAndGreens = *new Value(List{Gem(Red), Gem(Green)});
  // Each row gives singular, plural, verb and filter. An empty verb means that the goal has none.
  // The table is built once and kept, so references to its rows stay valid.
  static const auto& rows = *new std::vector<GoalWords>{
      {"Acorn", "Acorns", "Drop", With(Specials::Coconut)},
      {"Amber", "Ambers", "", With(Specials::Amber)},
      {"Balloon", "Balloons", "Pop", With(Specials::Balloon)},
      {"Barrel", "Barrels", "Break", With(Specials::Barrels)},
      {"Bedrock.singular", "Bedrock.plural", "Break", With(Specials::Steel).SkinVariant("BedRock")},
      {"Blue", "Blues", "Collect", Gem(Blue)},
      {"Bomb", "Bombs", "Defuse", PieceData().HasCountdown()},
      {"Boulder", "Boulders", "", With(Specials::Barrels)},
      {"Burst", "Bursts", "", PieceData(bursts)},
      {"Butterfly", "Butterflies", "Free", WithCoat(Specials::Winged)},
      {"Cannonball", "Cannonballs", "", With(Specials::SteelBoulder)},
      {"Chest", "Chests", "Drop", With(Specials::Treasure)},
      {"Crate", "Crates", "Break", With(Specials::Crates)},
      {"Dark Gem", "Dark Gems", "Restore", WithCoat(Specials::SappedGem)},
      {"Dewdrop", "Dewdrops", "", With(Specials::Amber)},
      {"Dragonfly", "Dragonflies", "Rescue", With(Specials::Winged)},
      {"Elevator", "Elevators", "Raise", With(Specials::FancyElevator)},
      {"Floor Bomb", "Floor Bombs", "", With(Specials::FloorBomb)},
      {"Gift", "Gifts", "Open", With(Specials::Stone)},
      {"Green", "Greens", "Collect", Gem(Green)},
      {"Ice", "Ice.plural", "", Ice()},
      {"Ice.singular", "Ice.plural", "", Ice()},
      {"Jail", "Jails", "Break", WithCoat(Specials::Jailed)},
      {"Lantern", "Lanterns", "Light.verb", WithCoat(Specials::Balloon)},
      {"Laser", "Lasers", "Fire", With(Specials::Laser | Specials::VerticalSplash)},
      {"Lava.singular", "Lava.plural", "", With(Specials::Lava)},
      {"Lock", "Locks", "Open", With(Specials::Lock)},
      {"Orange", "Oranges", "Collect", Gem(Orange)},
      {"Package", "Packages", "Open", With(Specials::Stone)},
      {"Purple", "Purples", "Collect", Gem(Purple)},
      {"Red", "Reds", "Collect", Gem(Red)},
      {"Red or Green", "Reds and Greens", "Collect", PieceData(redsAndGreens)},
      {"Ring", "Rings", "Collect", Ring()},
      {"Row Burst", "Row Bursts", "Fire", With(Specials::HorizontalSplash)},
      {"Safe", "Safes", "Open", With(Specials::Safe | Specials::Valuable)},
      {"Starstone", "Starstones", "Connect.goal", With(Specials::Link)},
      {"Stone", "Stones", "Break", With(Specials::Stone)},
      {"Switch", "Switches", "Flip", PieceData().SkinVariant("Switch1_Toggle")},
      {"Target", "Targets", "Open.Targets", With(Specials::Locked_Gift)},
      {"Torch", "Torches", "Ignite", PieceData().Icon("Icon_TotemWrong")},
      {"Vault", "Vaults", "", With(Specials::Steel)},
      {"Vine", "Vines", "", WithCoat(Specials::Vines)},
      {"Wild", "Wilds", "Collect", Gem(Wild)},
      {"Yellow", "Yellows", "Collect", Gem(Yellow)},
  };
  return rows;
}

// Only the exact singular is matched: "Lock" is found, while "Locks" throws an error that names
// the level.
const GoalWords& GoalWordsFor(const std::string& singular, const std::string& levelName) {
  const auto found = std::ranges::find(AllGoalWords(), singular, &GoalWords::singular);
  if (found == AllGoalWords().end()) throw Error("the level " + levelName + " can't count \"" + singular + "\"");
  return *found;
}

Value Features(const LevelHead& head) {
  // Indexed by the value of head.board, so the order here must follow that of the Board enum. The
  // last kind of board adds no flag.
  constexpr const char* kBoards[] = {"largeBoard", "regularBoard", "normalBoard", ""};
  const std::string gems = head.gems ? "gemTypes" + std::to_string(head.gems) : "";
  const std::string spins = head.spins ? "modeSpins" + std::to_string(head.spins) : "";
  // All flags are joined into one text and split at whitespace, so parts left empty vanish and
  // head.features may name several. A regular board with 3 spins and 5 gems gives regularBoard,
  // splashMode, modeSpins3 and gemTypes5.
  std::istringstream flags(kBoards[int(head.board)] + std::string(" splashMode ") + spins + " " + gems + " " +
                           head.features);
  const Value features = new Record;
  for (std::string flag; flags >> flag;) features.Set(flag, true);
  return features;
}

}  // namespace

// Without a given title, a space goes before each later capital and before a digit that follows a
// small letter: "River12Rush" becomes "River 12 Rush". Capitals in a row are split as well, so
// "ABTest" becomes "A B Test".
std::string WrittenTitle(const std::string& name, const LevelHead& head) {
  if (head.title) return head.title;
  std::string title;
  for (const char c : name) {
    if (!title.empty() && (std::isupper(c) || (std::isdigit(c) && std::islower(title.back())))) title += ' ';
    title += c;
  }
  return title;
}

// Writes the defaults that follow from the head. The body runs afterwards and can replace them
// through Set, Feature or a goal. An incomplete head throws before anything is written.
Level::Level(const std::string& name, const LevelHead& head)
    : Setup(name, head.board == Board::Large), record_(new Record), endGame_(name, head.board == Board::Large) {
  if (!head.IsComplete()) throw Error("the level " + name + " needs spins or seconds, gems and rising stars");
  const auto listOf = [&](int otherLand, const char* kind) {
    // A level can borrow the tricks or boosts of another land by its number; 0 means its own land.
    return FindGlobal("World" + std::to_string(otherLand ? otherLand : head.land) + kind);
  };
  Set("levelName", WrittenTitle(name, head));
  Set("resource", head.hiddenScreen ? head.hiddenScreen : "GameScreen_Land" + std::to_string(head.land));
  if (head.hiddenScreen) Set("hidden", true);
  if (const Scene* scene = FindSceneOf(name, SceneTime::Intro)) Set("introScript", scene->name);
  if (const Scene* scene = FindSceneOf(name, SceneTime::Outtro)) Set("outtroScript", scene->name);
  Set("Features", Features(head));
  if (head.seconds) Set("timeLimitInSeconds", head.seconds);
  Value tricks = listOf(head.tricks, "Tricks");
  // Unless the head decides, levels of 1 to 3 spins get the extra trick. Timed levels with 0 spins
  // and those of 4 or more don't.
  if (head.oneMoreSpin.value_or(0 < head.spins && head.spins < 4)) {
    // The list belongs to the whole land. Appending without a copy would give the extra trick to
    // other levels that use it.
    tricks = tricks.AsRecord().Copy().get();
    tricks.AsRecord().Append(OneMoreSpin());
  }
  Set("tricks", tricks);
  Set("boosts", listOf(head.boosts, "Boosts"));
  // Stored while still empty. It is the record that Setup goes on filling, so later properties
  // show up here without another call.
  Set("Properties", properties_);
  const Value stars = new Record;
  for (const int score : head.stars) stars.AsRecord().Append(List{"score", score});
  // "finish" stands as the main goal until the body sets another.
  Set("goals", Table{{"main", {"finish"}}, {"stars", stars}});
  if (head.expectedScore) Set("expectedScore", head.expectedScore);
}
Level::~Level() = default;

// Keeps a level's own patterns under their full names, each of which may be given once. Pattern,
// Picture and About all pass through here, so a pattern can't have both cells and a rough count.
void Level::SetCells(Place pattern, const char* key, const Value& value) {
  if (!record_[kOwnPatterns]) record_.Set(kOwnPatterns, new Record);
  const Value own = record_[kOwnPatterns];
  const std::string name = pattern.PatternName(levelName_, isLargeBoard_);
  if (own.AsRecord().Get(name)) throw Error("the level " + levelName_ + " gives the cells of " + name + " twice");
  own.Set(name, Table{{key, value}});
}

void Level::Pattern(Place pattern, board::Cells cells) {
  // The mask drops cells that lie outside this level's board size.
  SetCells(pattern, "filledCells", BoardPattern{cells & SizeOf(isLargeBoard_).All(), isLargeBoard_}.FilledCells());
}

void Level::Picture(Rows rows, std::initializer_list<Legend> legend) {
  // A dot or a space marks a square that belongs to no pattern, so neither needs a legend.
  std::string known = ". ";
  for (const Legend& entry : legend) known += entry.marks;
  const BoardSize size = SizeOf(isLargeBoard_);
  if (std::ssize(rows) > size.rows) throw Error("a picture of the level " + levelName_ + " has too many rows");
  for (const std::string_view row : rows) {
    // Each row must span the full width and use known marks only, though there may be fewer rows
    // than the board has. All rows are checked before the first pattern is stored, so a bad
    // picture adds nothing.
    if (std::ssize(row) == size.columns && row.find_first_not_of(known) == row.npos) continue;
    throw Error("the row \"" + std::string(row) + "\" of the level " + levelName_ + " needs " +
                std::to_string(size.columns) + " marks out of \"" + known + "\"");
  }
  for (const Legend& entry : legend) {
    // One entry can gather several marks, and a mark listed in two entries belongs to both
    // patterns.
    Pattern(entry.pattern, MarkedCells(rows, entry.marks));
    if (entry.put) Put(entry.pattern, *entry.put);
  }
}

void Level::Picture(Place pattern, Rows rows) { Picture(rows, {{"X", pattern}}); }

board::Cells Level::CellsOf(Place place) const {
  const std::string name = place.PatternName(levelName_, isLargeBoard_);
  // The level's own pattern wins over a shared one of the same name. It has to be given before
  // this call, since only what is stored so far is searched.
  if (const auto given = GivenPattern(record_, name)) return given->cells;
  if (const auto shared = FindSharedPattern(name)) return shared->cells;
  throw Error("the level " + levelName_ + " asks for the cells of " + name + ", which are not given");
}

void Level::About(Place pattern, int cells) { SetCells(pattern, "about", cells); }

// Finds the lowest group without a driver: with 1 and 3 taken it returns 2. It reserves nothing;
// the number is taken only when TotemDriver runs.
int Level::FreeGroup() const {
  int group = 1;
  while (drivenGroups_.contains(group)) ++group;
  return group;
}

void Level::TotemMixes(const std::string& type, int right, const std::string& mix, int group, bool turns) {
  Mixes(MakeTotem(type, right, mix, group, turns));
}

// Marks the group as taken and adds its driver together with the entries that remove its totems.
// Bodies that call TotemMixes themselves need this call with the same group number.
void Level::TotemDriver(int group, int pieces, Node entries, bool counts) {
  drivenGroups_.insert(group);
  Mixes(MakeTotemMatchDriver(group, pieces, NameList(entries), counts));
  Entries(MakeTotemRemovePatterns({group}));
}

namespace {

std::string WithLetter(int number, int letter) { return "Totem" + std::to_string(number) + char('a' + letter - 1); }

// All numbers count from 1, and stand behind the type, too.
std::string MixOfTotem(TotemNames names, int group, int place, int number, const std::string& type) {
  // For group 2, place 3, number 7 and type "Sun1" the names are "Totem2c", "Totem3b", "Totem7"
  // and "Totem2_Sun1".
  switch (names) {
    case ByGroup: return WithLetter(group, place);
    case ByPlace: return WithLetter(place, group);
    case ByNumber: return "Totem" + std::to_string(number);
    case ByType: return "Totem" + std::to_string(group) + "_" + type;
  }
  return {};
}

}  // namespace

// Makes one group of totems: mixes first, then a Put for each totem, then the driver. Place and
// the numbers behind types restart with each call, while totems_ runs on through the level.
void Level::Totems(TotemNames names, std::initializer_list<Totem> totems, Node entries, bool counts) {
  const int group = FreeGroup();
  int place = 0;
  std::map<std::string, int> ofType;
  std::map<std::string, const Totem*> made;
  for (const Totem& totem : totems) {
    const std::string type = totem.type + std::to_string(++ofType[totem.type]);
    const std::string name = MixOfTotem(names, group, ++place, ++totems_, type), mix = totem.mix ? totem.mix : name;
    // A totem without a start stands at its right stage from the beginning, and its mixes are made
    // as not turning.
    const int start = totem.start ? totem.start : totem.right;
    // Totems may share a mix by naming it. Only the first one makes it; the others are just
    // placed, and must agree in type and right stage because they use what the first one made.
    const auto [first, isNew] = made.emplace(mix, &totem);
    if (isNew) {
      TotemMixes(totem.type, totem.right, mix, group, totem.start != 0);
    } else if (totem.right != first->second->right || std::string_view(totem.type) != first->second->type) {
      throw Error("the level " + levelName_ + " has unlike totems of the mix " + mix);
    }
    Put(totem.place, mix + "_stage" + std::to_string(start));
  }
  // The driver counts totems, not mixes: three totems sharing one mix still count as 3.
  TotemDriver(group, int(totems.size()), entries, counts);
}

// Torches are totems of the type "Torch" with right stage 4. Their numbers run on through the
// level, so after a call with three torches the next one begins at "Torch4".
void Level::Torches(std::initializer_list<Torch> torches, Node entries, bool counts) {
  const int group = FreeGroup();
  for (const Torch& torch : torches) {
    const std::string mix = "Torch" + std::to_string(++torches_);
    TotemMixes("Torch", 4, mix, group);
    Put(torch.place, mix + "_stage" + std::to_string(torch.start));
  }
  TotemDriver(group, int(torches.size()), entries, counts);
}

// Defines the laser under one name for both the level and its end game, and returns the spawner
// piece for the body to place.
PieceData Level::LaserMix(const std::string& mix, board::Specials splash, std::initializer_list<int> colors,
                          const std::string& skin, int endGameColor) {
  const PieceData laser = Laser(splash, mix, skin);
  Mix(mix).Delay(0).Each(colors, laser.Name("Laser"));
  // The end game uses a single color, the last of the list unless one is given. The list must
  // therefore not be empty when endGameColor is 0.
  const int color = endGameColor ? endGameColor : *(colors.end() - 1);
  endGame_.Mix(mix).Delay(0).Add(laser.Name("Laser").Specials(Specials::Laser).Color(color));
  return laser.IsGemSpawner();
}

void Level::IceMaker(Place place) {
  Put(place, Steel("IceMaker").SpreadSpecials(Specials::Ice));
  // Once more, which takes the coat off and leaves what spreads.
  Put(place, With(Specials::Steel));
}

// The icon ties the two parts together: the named entry covers the whole board but filters by this
// color's icon. Events remove the vaults by asking for "Remove " and the color's name.
void Level::Vaults(int color, Place place) {
  const std::string name = ColorName(color), icon = "Icon_Gem" + name + "_Vault";
  Put(place, Steel("BedRock_Vault").Icon(icon));
  Entry("Remove " + name, WholeBoard(), Nothing).Filter(PieceData().Icon(icon));
}

void Level::Supply(const std::string& entry, Place places, const std::string& mix, int rest, bool alsoInEndGame) {
  // The event finds the entry added below by its name, so both must use the same text. The leading
  // colons pick the free function GetGem, since Level's own GetGem sets a goal.
  Mix("EventDriver").Delay(-1).Cooldowns({0}).Event(::GetGem(PieceData()).Patterns(entry).Cooldown(rest));
  Entry(entry, places, mix).Filter(::With(0).Retry());
  // Gives the end game a mix of the same name that has no events.
  if (!alsoInEndGame) endGame_.Mix("EventDriver").Delay(-1);
}

// Defines the starstone's mixes and places them at once. For a second place use Put with the same
// mix, as another call here would add the mixes again.
void Level::Starstones(const std::string& mix, int color, Place place) {
  Mixes(MakeStarstone(mix, color));
  Put(place, mix);
}
void Level::JailedStarstones(const std::string& mix, int color, Place place) {
  Mixes(MakeStarstone(mix, color, true));
  Put(place, mix);
}

// Only defines the mixes, so the body still has to place the safe. An empty skin is passed on as
// no value. The same holds for RandomSafe.
void Level::FixedSafe(const std::string& mix, Node colors, const std::string& prize, const std::string& skin) {
  Mixes(MakeFixedSafe(std::move(colors), mix, prize, skin.empty() ? Value() : Value(skin)));
}
void Level::RandomSafe(const std::string& mix, Node colorsOfSteps, const std::string& prize, const std::string& skin) {
  Mixes(MakeRandomSafe(std::move(colorsOfSteps), mix, prize, skin.empty() ? Value() : Value(skin)));
}

// Fixes the list order that GoalData relies on and replaces the main goal set before, so the last
// goal call of a body counts.
GoalData Level::SetGoal(const char* kind, int count, const GoalWords& words) {
  const Value verb = *words.verb ? Value(words.verb) : Value();
  const Value goal = List{kind, count, words.singular, words.plural, words.filter, verb};
  record_["goals"].Set("main", goal);
  return GoalData(goal);
}
GoalData Level::GemsRemain(const GoalWords& words) { return SetGoal("gemsRemain", 0, words); }
GoalData Level::GetGem(int count, const GoalWords& words) { return SetGoal("getGem", count, words); }
GoalData Level::EatGem(int count, const GoalWords& words) { return SetGoal("eatGem", count, words); }
GoalData Level::GemsRemain(const std::string& what) { return GemsRemain(GoalWordsFor(what, levelName_)); }
GoalData Level::GetGem(int count, const std::string& what) { return GetGem(count, GoalWordsFor(what, levelName_)); }
GoalData Level::EatGem(int count, const std::string& what) { return EatGem(count, GoalWordsFor(what, levelName_)); }
// This list has no filter, and the verb stands at position 5. That is why no GoalData is returned,
// whose setters would write to the wrong positions.
void Level::TriggerEvents(int count, const std::string& singular, const std::string& plural, const std::string& verb) {
  record_["goals"].Set("main", List{"triggerEvents", count, singular, plural, verb});
}
void Level::Finish() { record_["goals"].Set("main", List{"finish", true}); }
void Level::ClearPatterns() { record_["goals"].Set("main", List{"patterns", 0}); }

void Level::Feature(const char* flag) { record_["Features"].Set(flag, true); }
void Level::Set(const char* key, Node value) { record_.Set(key, std::move(value)); }

// Comes last, after the body, because only then is it known whether the end game has properties.
// Without them the key is left out.
Value Level::Definition() {
  if (endGame_.Properties().AsRecord().Count()) {
    Property("endGameProperties", endGame_.Properties());
  }
  return record_;
}

// All levels

namespace {

// The transparent comparison lets FindLevelHead search with a string_view without building a
// string.
std::map<std::string, LevelHead, std::less<>>& Heads() {
  static auto& heads = *new std::map<std::string, LevelHead, std::less<>>;
  return heads;
}

std::vector<std::string>& Written() {
  static auto& levels = *new std::vector<std::string>;
  return levels;
}

}  // namespace

// Adding a name again replaces its head.
void AddLevel(const std::string& name, const LevelHead& head, LevelBody body) {
  Heads()[name] = head;
  // The lambda holds its own copies, since it may run after AddLevel has returned. Each run builds
  // a fresh Level, so nothing carries over from one run to the next.
  auto make = [name, head, body = std::move(body)] {
    Level level(name, head);
    body(level);
    return level.Definition();
  };
  AddDefinition("LevelDefs_Original", name, std::move(make));
}

// Returns null for an unknown name. The pointer stays valid as levels are added, because map nodes
// don't move, but its contents change if the level is added again.
const LevelHead* FindLevelHead(std::string_view name) {
  const auto found = Heads().find(name);
  return found == Heads().end() ? nullptr : &found->second;
}

const std::vector<std::string>& WrittenLevels() { return Written(); }

void AddLevelOfModule(const Definition& definition, LevelHead head, void (*body)(Level&)) {
  const std::string_view module = definition.module.name, prefix = "Levels_Land";
  // A level without a land takes it from its module's name: "Levels_Land12" gives 12. A land in
  // the head wins, and a name without digits after the prefix makes stoi throw.
  if (!head.land && module.starts_with(prefix)) {
    head.land = std::stoi(std::string(module.substr(prefix.size())));
  }
  // These modules set land 1 even when the head names another, while a hidden screen given in the
  // head is kept.
  if (module == "Levels_Events" || module == "Levels_KOM") {
    head.land = 1;
    if (!head.hiddenScreen) head.hiddenScreen = module == "Levels_KOM" ? "GameScreen_KOM" : "GameScreen_LabLevel";
  }
  // Must come before AddLevel, which stores the head: afterwards the name would always be found
  // and never listed. It also keeps a name from being listed twice.
  if (!FindLevelHead(definition.name)) Written().push_back(definition.name);
  AddLevel(definition.name, head, body);
}
