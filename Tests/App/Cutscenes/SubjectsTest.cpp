// What the scenes say they are about, against the boards of their levels.
#include <gmock/gmock.h>

#include "App/Scripts/Cutscenes/Cutscenes.h"
#include "App/Scripts/Levels/FeatureSet.h"
#include "Host/Board/Commands.h"
#include "Host/Board/Levels.h"
#include "Host/Board/SimplePlayer.h"
#include "Host/Board/Start.h"
#include "Host/Board/Survey.h"
#include "Host/Core/Globals.h"
#include "Host/Core/KeyValueFile.h"
#include "Tests/GameTest.h"

namespace {

using board::Game;
using board::Piece;

// What it can do, or will when its coat is off.
board::Specials Under(const Piece& piece) { return (piece.specials & ~piece.cancelSpecials) | piece.augmentSpecials; }
// Asks for all the bits of the mask at once: chests need both MatchAtBottom and Valuable, and one
// of the two isn't enough. Other bits may be there as well, unlike in the tests with ==.
bool Can(const Piece& piece, board::Specials all) { return (Under(piece) & all) == all; }
// Finds the part anywhere in the skin's name, so a short word also catches longer names that hold
// it. Predicates for such words have to rule out the longer ones themselves.
bool Looks(const Piece& piece, std::string_view part) {
  return piece.skinVariant.Text().find(part) != std::string::npos;
}

bool IsTorch(const Piece& piece) { return Looks(piece, "TotemTorch"); }
// "TotemTorch" contains "Totem", so without the second test a torch would count as a totem too.
bool IsTotem(const Piece& piece) { return Looks(piece, "Totem") && !IsTorch(piece); }
bool IsSwitch(const Piece& piece) { return Looks(piece, "Switch"); }
// The equality lets no further special through. What spawns pieces below it goes to "makers" and
// what looks like a vault to "vaults", though their specials may be the same.
bool IsSteel(const Piece& piece) {
  return Under(piece) == Specials::Steel && piece.spawnBelowTypes.IsEmpty() && !Looks(piece, "Vault");
}

bool IsFilled(const Piece& piece) { return piece.isGemSpawner || !piece.spawnTypes.IsEmpty(); }
// The common ground of gift boxes and stones. Totems and switches can have the same specials and
// are told apart by their skins alone.
bool BreaksLikeStone(const Piece& piece) {
  return Under(piece) == Specials::Stone && !Looks(piece, "Totem") && !IsSwitch(piece);
}
// A filled piece whose skin says "Stone" is still a stone to the player's eye, so it is left to
// IsStone.
bool IsGiftBox(const Piece& piece) { return BreaksLikeStone(piece) && IsFilled(piece) && !Looks(piece, "Stone"); }
// Defined as the rest, so that no piece is both, and none that breaks like stone is neither.
bool IsStone(const Piece& piece) { return BreaksLikeStone(piece) && !IsGiftBox(piece); }
bool IsBoulder(const Piece& piece) {
  return Under(piece) == Specials::Barrels && !IsFilled(piece) && !Looks(piece, "Barrel");
}

// The color is a template argument because Subject keeps plain function pointers, which can't
// carry a captured value.
template <int color>
bool AsksForColor(const Game& game) {
  // One filter of the goal is enough. Its flags must equal those of the color, so a filter that
  // takes several colors asks for none of them here.
  return std::ranges::any_of(game.definition->goal.filter, [](const board::Filter& filter) {
    return filter.fields.matchFlags == MatchFlags(color);
  });
}

// The words of the scenes' `About:` lines: a kind of piece, or something else that a board can have.
struct Subject {
  const char* word;
  // Null in the rows that judge the whole board; those must set isOn.
  bool (*isIt)(const Piece&);
  // Decides alone when it is set; isIt isn't asked then.
  bool (*isOn)(const Game&) = nullptr;

  bool IsSeen(const Game& game) const {
    if (isOn) return isOn(game);
    // Empty cells and slots are sorted out first, so the predicates can read fields without asking
    // whether there is a piece.
    const auto fits = [this](const Piece& piece) { return piece && isIt(piece); };
    // Looks at the slots too, as a piece may wait there without lying on the board.
    return !board::PiecesWhere(game, fits).IsEmpty() || std::ranges::any_of(game.slots, fits);
  }
};

// Each row needs one of the two functions: a row with neither would call a null pointer at the
// first piece. A piece may fit several rows, and the order matters only to the search by word,
// which takes the first hit.
constexpr Subject kSubjects[] = {
    {"acorns", [](const Piece& piece) { return Looks(piece, "Acorn"); }},
    {"amber", [](const Piece& piece) { return piece.cancelSpecials == Specials::Amber && !piece.cancelsSkinVariant; }},
    {"balloons",
     [](const Piece& piece) { return piece.cancelSpecials & Specials::FallUp && !Looks(piece, "Lantern"); }},
    {"barrels",
     [](const Piece& piece) { return Can(piece, Specials::ColorBarrels) && !Can(piece, Specials::DontMoveDown); }},
    {"bedrock", [](const Piece& piece) { return Looks(piece, "BedRock"); }},
    {"bombs", [](const Piece& piece) { return piece.turnsToLoss >= 0; }},
    {"boomerangs", [](const Piece& piece) { return Can(piece, Specials::StealOnCover); }},
    {"boulders", IsBoulder},
    {"butterflies", [](const Piece& piece) { return piece.cancelSpecials & Specials::Mobile && !piece.wingVariant; }},
    {"chests", [](const Piece& piece) { return Can(piece, Specials::MatchAtBottom | Specials::Valuable); }},
    {"crates", [](const Piece& piece) { return Under(piece) == Specials::Crates; }},
    {"dark gems", [](const Piece& piece) { return piece.cancelSpecials == Specials::SappedGem; }},
    {"dewdrops", [](const Piece& piece) { return piece.cancelsSkinVariant == "WaterAmber"; }},
    {"dragonflies", [](const Piece& piece) { return piece.wingVariant == "Dragonfly"; }},
    {"elevators", [](const Piece& piece) { return Can(piece, Specials::MatchAtTop); }},
    {"fences", [](const Piece& piece) { return Under(piece) == Specials::Fence; }},
    {"floor bombs", [](const Piece& piece) { return Can(piece, Specials::ExplodeAtBottom); }},
    {"gift boxes", IsGiftBox},
    {"ice", [](const Piece& piece) { return piece.iced; }},
    {"jails", [](const Piece& piece) { return piece.cancelSpecials == Specials::Jailed; }},
    {"keys", [](const Piece& piece) { return piece.icon == "Icon_VaultKey"; }},
    {"lanterns", [](const Piece& piece) { return Looks(piece, "Lantern"); }},
    {"lasers", [](const Piece& piece) { return Under(piece) & board::kBursts && Can(piece, Specials::DontMoveDown); }},
    {"lava", [](const Piece& piece) { return Can(piece, Specials::SpreadAndConsume); }},
    {"locks", [](const Piece& piece) { return Under(piece) == Specials::Lock; }},
    {"makers", [](const Piece& piece) { return !piece.spawnBelowTypes.IsEmpty(); }},
    {"rings", [](const Piece& piece) { return piece.icon == "Icon_Marked"; }},
    {"safes", [](const Piece& piece) { return Can(piece, Specials::Safe) && piece.matchFlags; }},
    {"starstones", [](const Piece& piece) { return Looks(piece, "Link"); }},
    {"steel", IsSteel},
    {"stones", IsStone},
    {"switches", IsSwitch},
    {"targets", [](const Piece& piece) { return Can(piece, Specials::Locked_Gift); }},
    {"tornadoes", [](const Piece& piece) { return piece.turnsToVanish >= 0; }},
    {"torches", IsTorch},
    {"totems", IsTotem},
    {"vaults", [](const Piece& piece) { return Looks(piece, "Vault"); }},
    {"vines", [](const Piece& piece) { return piece.cancelSpecials == Specials::Vines; }},

    {"cobwebs", {}, [](const Game& game) { return game.definition->coverageSpreads; }},
    {"gaps",
     {},
     [](const Game& game) {
       // Compares the cells that exist with the full rectangle of the definition's size, so a
       // single missing cell makes a gap.
       return game.present != board::Cells::Rectangle(game.definition->Columns(), game.definition->Rows());
     }},
    {"gem eaters", {}, [](const Game& game) { return !game.gemEaters.IsEmpty(); }},
    {"glass", {}, [](const Game& game) { return !game.steelGlass.IsEmpty(); }},
    {"portals", {}, [](const Game& game) { return !game.definition->portals.empty(); }},
    {"squares",
     {},
     [](const Game& game) { return !CoverageLeft(game).IsEmpty() && !game.definition->coverageSpreads; }},

    {"blue gems", {}, AsksForColor<Blue>},
    {"green gems", {}, AsksForColor<Green>},
    {"orange gems", {}, AsksForColor<Orange>},
    {"purple gems", {}, AsksForColor<Purple>},
    {"red gems", {}, AsksForColor<Red>},
    {"yellow gems", {}, AsksForColor<Yellow>},
};

// Takes one turn. Where no move is found it spins, so that the loop in IsEverSeen still gets on.
void PlayOn(Game& game) {
  if (const auto cell = board::BestMove(game)) board::TryPlay(game, *cell);
  else board::Spin(game);
}

// Some things come down later, or out of others, and not in every game.
bool IsEverSeen(const Subject& subject, const std::string& level) {
  // Fixed seeds make the answer the same on each run. A subject that shows up in one of the five
  // games is enough.
  for (const uint64_t seed : {1, 2, 3, 4, 5}) {
    Game game = board::NewGame(board::FindLevel(level), {.seed = seed});
    // The board is looked at before each turn, the opening included. What appears with the turn
    // that ends the game isn't seen, since the phase has changed by then.
    for (; game.phase == board::Phase::Playing; PlayOn(game)) {
      if (subject.IsSeen(game)) return true;
    }
  }
  // Reached after five full games without a sight of it, so a wrong word costs the most time.
  return false;
}

using SubjectsTest = GameTest;

TEST_F(SubjectsTest, WhatASceneIsAboutIsOnItsLevelsBoard) {
  for (const Scene& scene : AllScenes()) {
    // A scene may be written before its level has a spot on the map; its board isn't asked for
    // then.
    if (!FindGlobal("Level_Names_To_Spots")[scene.level]) continue;  // of a land to come
    const auto problem = [&](const std::string& what) {
      // The part of the scene's name before the first underscore names its file: "Cave_Start"
      // gives "Cave.scenes". Without an underscore, find returns npos and the whole name is taken.
      return LineProblem(scene.name.substr(0, scene.name.find('_')) + ".scenes", scene.aboutLine, what);
    };
    for (const std::string& word : scene.about) {
      // Compares the word with the member `word` of each row, letter for letter, so a singular or
      // a capital finds nothing.
      const auto subject = std::ranges::find(kSubjects, word, &Subject::word);
      // An unknown word is reported and the loop goes on, so that one run lists all the problems.
      // The end iterator must not reach IsEverSeen.
      if (subject == std::end(kSubjects)) ADD_FAILURE() << problem("\"" + word + "\" is no subject");
      else EXPECT_TRUE(IsEverSeen(*subject, scene.level)) << problem(scene.level + " has no " + word);
    }
  }
}

// So that each of them says something.
TEST_F(SubjectsTest, APlainBoardHasNoneOfThem) {
  // The counterpart of the test above: a predicate that is true of common gems would pass there on
  // any level, and fails here.
  const auto level = std::make_shared<const board::Definition>(board::PlainLevel(6, false));
  const Game game = board::NewGame(level, {.seed = 1});
  // Looks at the opening board alone. Subjects with isOn are tested as well, so this level must
  // have no gaps, portals or goal of a color.
  for (const Subject& subject : kSubjects) EXPECT_FALSE(subject.IsSeen(game)) << subject.word;
}

}  // namespace
