// How levels are written. Each stands in the module of its land:
//
//   LEVEL(RingPuzzle, .spins = 3, .gems = 5, .features = "hasTotems hasMakers hasPatternGems",
//         .stars = {50000, 800000, 1600000}) {
//     level.Totems({{{0, 1}, "End", 4, 2}, {{0, 2}, "End", 2, 3}});
//     level.Mix("MakerMix").Add(Barrel().Ringed());
//     level.Put({0, 0}, Maker("MakerMix", "RustyMaker"));
//     level.Put("_Stones", Stone(1));
//     level.GetGem(10, "Ring");
//   }
//
// The head is known at once. The body runs when somebody first reads the definition, which is a
// plain record of `LevelDefs_Original`. The pieces that bodies name are in LevelPieces.h.
#pragma once

#include <functional>
#include <initializer_list>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "App/Scripts/Levels/LevelPieces.h"
#include "Host/Board/Cells.h"
#include "Host/Board/Names.h"
#include "Host/System/Module.h"

enum class Board { Large, Regular, Normal, Unsaid };  // all but the large one are the same board

struct LevelHead {
  const char* title = nullptr;         // else the words of the name: "Ring Puzzle", "Safekeeping 1"
  int land = 0;                        // whose play screen, tricks and boosts it has; in a land's module that land
  const char* hiddenScreen = nullptr;  // of a level that only events start; else the lab's or the mountain's
  Board board = Board::Large;
  int spins = 0;
  int seconds = 0;              // that the player has; without spins beside them, these never end
  int gems = -1;                // colours in play; 0 says nothing
  const char* features = "";    // what else the start dialog shows, separated by blanks
  int stars[3] = {};
  int expectedScore = 0;
  int tricks = 0;                                  // of another land
  int boosts = 0;                                  // of another land
  std::optional<bool> oneMoreSpin = std::nullopt;  // a fourth trick; else below four spins

  constexpr bool IsComplete() const {
    return (spins > 0 || seconds > 0) && gems >= 0 && 0 < stars[0] && stars[0] < stars[1] && stars[1] < stars[2];
  }
};

// Where a pattern entry works: a pattern or set of the library, or one cell of the board. A name
// that begins with an underscore is a pattern of the level's own: "_Stones" in RingPuzzle is
// "RingPuzzle_Stones". Unless the level gives its cells, they are drawn for it.
class Place {
 public:
  Place(const char* pattern) : pattern_(pattern) {}
  Place(const std::string& pattern) : pattern_(board::Name(pattern).Text().c_str()) {}  // which is kept for good
  Place(int column, int row) : column_(column), row_(row) {}

  std::string PatternName(const std::string& levelName, bool isLargeBoard) const;

 private:
  const char* pattern_ = nullptr;
  int column_ = 0;
  int row_ = 0;
};

// What a mix watches, and what happens then: `Population("less", 3, Lava).NewDelay(0)`.
class EventData {
 public:
  explicit EventData(const char* eventType);
  explicit EventData(const Value& record);
  EventData(const EventData& other);
  ~EventData();

  EventData NewDelay(int delay) const;                // 0 = on, -1 = off, else on after so many moves
  EventData TargetMix(const std::string& mix) const;  // whose delay it is; else the event's own
  EventData Reset(bool reset = true) const;           // the mix counts its pieces from 0 again
  EventData Patterns(Node entries) const;  // named entries, applied in order
  EventData IncrementGoal() const;
  EventData Cooldown(int cooldown) const;        // -1 = never again
  EventData SetCooldowns(Node cooldowns) const;  // of all the mix's events
  EventData With(const char* key, const Value& value) const;

  const Value& AsValue() const { return record_; }

 private:
  Value record_;
};
EventData EmitCount(int count);  // the mix gave so many pieces since the last reset
EventData Population(const char* comparator, int count, Node filter);  // equals, less, greater
EventData GetGem(Node filter);
EventData Spin();

// A mix that a level just got.
class MixData {
 public:
  explicit MixData(const Value& record);
  ~MixData();

  MixData& Add(const PieceData& piece);  // with weight 1 unless it has one
  // The piece in each of the colours, named after them. A name of its own takes the colour's in place of a "*", or else
  // the colour's number at its end.
  MixData& Each(std::initializer_list<int> colors, const PieceData& piece = {});
  // The same with the macro's names: <mix>_<piece>_<Colour>.
  MixData& Colors(std::initializer_list<int> colors, const PieceData& piece);
  MixData& Delay(int delay);
  MixData& Event(const EventData& event);
  MixData& Cooldowns(Node cooldowns);
  MixData& Set(const char* key, const Value& value);  // any other field
  MixData& InOrder();                                 // into the slots from the left, not shuffled

 private:
  Value record_;
};

// A pattern entry that a level just got.
class EntryData {
 public:
  explicit EntryData(const Value& record);
  ~EntryData();

  EntryData& Filter(Node filter);
  EntryData& AddPieces();                // on empty cells too
  EntryData& ReplacePieces(Node mixes);  // true = by fresh gems
  EntryData& RandomAdditionalPositions(int count);
  const Value& AsValue() const { return record_; }

 private:
  Value record_;
};

// A goal that a level just got.
class GoalData {
 public:
  explicit GoalData(const Value& record);
  ~GoalData();

  GoalData& Filter(Node filter);
  GoalData& Verb(const std::string& verb);  // "" = none

 private:
  Value record_;
};

enum NothingType { Nothing };

// What a pattern entry does to its cells: it changes the pieces that stand there, replaces them by
// pieces of a mix, or takes them away.
class Change {
 public:
  Change(NothingType) {}
  Change(const PieceData& changes) : changes_(&changes) {}
  Change(const char* mix) : mixes_(mix) {}
  Change(const std::string& mix) : mixes_(mix) {}
  Change(std::initializer_list<Node> mixes) : mixes_(mixes) {}  // the first that is on

  void ApplyTo(const Value& entry) const;

 private:
  const PieceData* changes_ = nullptr;
  Node mixes_;  // without either the pieces are taken away
};

// The set-up of a board, or what of it changes in the end game.
class Setup {
 public:
  Setup(const std::string& levelName, bool isLargeBoard);
  ~Setup();

  // Entries work at the start, in order; those with a name later, when an event or a piece names
  // them.
  EntryData Put(Place place, const Change& change);
  EntryData Entry(const std::string& name, Place place, const Change& change);
  void Entries(const Value& made);  // named ones, by a macro

  MixData Mix(const std::string& name);
  void Mixes(const Value& made);  // by a macro

  // The mixes of the board and the slots: another one, more pieces, other weights.
  MixData BoardPieceMix();
  MixData ReelPieceMix();
  MixData AddToBoardPieceMix();
  MixData AddToReelPieceMix();
  MixData OverrideBoardPieceMix();
  MixData OverrideReelPieceMix();
  MixData MultiplyBoardPieceMix();  // a weight here is a factor for the piece of that name
  MixData MultiplyReelPieceMix();
  MixData SpawnGemOnBreak();
  void GoalTargets(int color, int boardWeight = 11, int reelWeight = 11);  // marks the goal's gems
  void BoardMixes(Node mixes);
  void ReelMixes(Node mixes);  // "ReelDefaultMix" among them

  // Pieces that come while the level goes on, so many with each spin.
  void Placement(const PieceData& piece, Node frequencies, bool isInactiveAtStart = false);

  void MissingSquares(Place place);
  void MissingReels(Place place);
  void SteelGlass(Place place, const std::string& variant = "");
  void Portal(Point entrance, Point exit, const std::string& color);
  void SpreadSpeed(const std::string& kind, Node cells);  // Ice, Vines, Lava; move by move
  void Cobwebs();                                         // the coverage spreads

  void Property(const char* key, Node value);  // any other

  const char* WholeBoard() const { return isLargeBoard_ ? "FullBoardLarge" : "FullBoardSmall"; }

  const Value& Properties() const { return properties_; }

 protected:
  EntryData AddEntry(const char* list, Place place, const Change& change);
  Value MakePlace(Place place) const;
  Record& ListAt(const char* key);
  MixData MixAt(const char* key);
  void Shape(const char* key, Place place);

  std::string levelName_;
  bool isLargeBoard_;
  Value properties_;
};

// One piece of a totem. Its stages are mixes, <mix>_stage1 to _stage4.
struct Totem {
  Place place;
  const char* type;           // End, Curve, T, Line, Cross
  int right;                  // the stage in which it is right
  int start = 0;              // its first stage; without one it is right and never turns
  const char* mix = nullptr;  // which its like in the group may share; else as TotemNames say
};
enum TotemNames {
  ByGroup,   // "Totem2a" is the first of group 2
  ByPlace,   // "Totem1b" is the first of group 2
  ByNumber,  // "Totem5" is the fifth of the level
  ByType,    // "Totem2_End1" is the first end of group 2
};

struct Torch {  // its mix is "Torch1", "Torch2" and so on
  Place place;
  int start = 1;  // it burns at 4
};

// What a goal counts, where no word of the usual ones fits.
struct GoalWords {
  const char* singular;
  const char* plural;
  const char* verb;  // "" = none
  PieceData filter;
};

// The cells of a picture that belong to a pattern: those with one of the marks.
struct Legend {
  std::string_view marks;
  Place pattern;
  std::optional<Change> put = std::nullopt;  // is put there
};

class Level : public Setup {
 public:
  Level(const std::string& name, const LevelHead& head);
  ~Level();

  Setup& EndGame() { return endGame_; }

  // Cells for the level's own patterns. A picture has the board's width and begins with its top row; it may end early.
  // "." and " " mark nothing.
  //
  //   level.Picture({"..ooo..",
  //                  "###.###"}, {{"#", "_Steel", Steel()}, {"o", "_Stones", Stone()}, {"#o", "_Clear"}});
  using Rows = std::initializer_list<std::string_view>;
  void Picture(Rows rows, std::initializer_list<Legend> legend);
  void Picture(Place pattern, Rows rows);  // of one pattern, marked "X"
  void Pattern(Place pattern, board::Cells cells);
  board::Cells CellsOf(Place place) const;  // of the library, or given above
  // The pattern is still drawn, but with so many cells, or one more where its halves are alike.
  void About(Place pattern, int cells);

  // Each call makes a group of its own, the first that has no driver yet: once all are right they go, and one
  // event counts. With them go the named entries.
  void Totems(TotemNames names, std::initializer_list<Totem> totems, Node entries = {}, bool counts = true);
  void Totems(std::initializer_list<Totem> totems, Node entries = {}, bool counts = true) {
    Totems(ByGroup, totems, std::move(entries), counts);
  }
  void Torches(std::initializer_list<Torch> torches, Node entries = {}, bool counts = true);
  // The same for pieces that named entries lay later: only their mixes, then the group's driver.
  void TotemMixes(const std::string& type, int right, const std::string& mix, int group, bool turns = true);
  void TotemDriver(int group, int pieces, Node entries = {}, bool counts = true);

  // Lasers of the given colours that come back when they were fired; in the end game they fire
  // nothing and have one colour, the last unless another is named. Returns one of them, to be put on the board.
  PieceData LaserMix(const std::string& mix, board::Specials splash, std::initializer_list<int> colors,
                     const std::string& skin, int endGameColor = 0);
  void IceMaker(Place place);  // freezes its neighbours for ever
  // Walls that a key of their colour takes away.
  void Vaults(int color, Place place);

  // After a move that collected something, the named entry brings one piece of the mix to one of the places, and
  // then none for so many moves.
  void Supply(const std::string& entry, Place places, const std::string& mix, int rest, bool alsoInEndGame = false);

  void Starstones(const std::string& mix, int color, Place place);
  void JailedStarstones(const std::string& mix, int color, Place place);

  // Safes open into a piece of `prize`. Their first step is the mix <mix>_Step0.
  void FixedSafe(const std::string& mix, Node colors, const std::string& prize, const std::string& skin = "");
  void RandomSafe(const std::string& mix, Node colorsOfSteps, const std::string& prize, const std::string& skin = "");

  // Goals. `what` is the singular word; a table says how that is counted as a rule.
  GoalData GemsRemain(const std::string& what);
  GoalData GetGem(int count, const std::string& what);
  GoalData EatGem(int count, const std::string& what);
  GoalData GemsRemain(const GoalWords& words);
  GoalData GetGem(int count, const GoalWords& words);
  GoalData EatGem(int count, const GoalWords& words);
  void TriggerEvents(int count, const std::string& singular = "Puzzle", const std::string& plural = "Puzzles",
                     const std::string& verb = "Solve");
  void ClearPatterns();  // all coverage
  void Finish();         // plays the spins out, as a level does that names no goal

  void Feature(const char* flag);         // one more that the start dialog shows
  void Set(const char* key, Node value);  // any other field of the definition

  Value Definition();

 private:
  GoalData SetGoal(const char* kind, int count, const GoalWords& words);
  void SetCells(Place pattern, const char* key, const Value& value);
  int FreeGroup() const;

  Value record_;
  Setup endGame_;
  std::set<int> drivenGroups_;
  int totems_ = 0, torches_ = 0;
};

using LevelBody = std::function<void(Level&)>;

// Adds a definition to `LevelDefs_Original`, in place of an older one of its name.
void AddLevel(const std::string& name, const LevelHead& head, LevelBody body);

// What is known of a level without making it. Null when there is none.
const LevelHead* FindLevelHead(std::string_view name);

// Without a title of its own, a level is called what its name says.
std::string WrittenTitle(const std::string& name, const LevelHead& head);

// The levels that modules define, in the order in which they were first defined.
const std::vector<std::string>& WrittenLevels();

void AddLevelOfModule(const Definition& definition, LevelHead head, void (*body)(Level&));

#define LEVEL(Name, ...)                                                                                      \
  static void Level_##Name(Level& level);                                                                     \
  static constexpr LevelHead Level_##Name##_Head{__VA_ARGS__};                                                \
  static_assert(Level_##Name##_Head.IsComplete(), #Name " needs spins or seconds, gems and rising stars");    \
  static const Definition Level_##Name##_Definition(                                                          \
      thisModule, "Level", #Name, __LINE__,                                                                   \
      [](const Definition& definition) { AddLevelOfModule(definition, Level_##Name##_Head, Level_##Name); }); \
  static void Level_##Name([[maybe_unused]] Level& level)
