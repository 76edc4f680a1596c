// The steps of all lessons, and the pieces that they count on. A step runs its scripts (StepScripts.cpp) one after the
// other, shows its caption, and `ends` with what it asks for. One that needs gems in the slots first asks for a spin.
// The captions are keys of the string tables. Cells are {column, row}; row -1 is the slots'.

#include "App/Scripts/Levels/PieceSpecials.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Board/Piece.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"

// Builds the lessons as plain data while the module loads; it runs no step itself. Small helpers
// each make a table with a few keys, `With` joins such tables into a full step, and `SetGlobal`
// stores a step or a list of steps under a name that, except for the shared
// `tutorial_generic_match`, starts with the level. `Deal` stores the board of a level apart from
// its steps, and `DefinePieces` stores what the marks in those boards mean. Board and steps meet
// only through their numbers: the cells that a step names must fit the rows dealt for the same
// level.
MODULE(Tutorials)

namespace {

// The result works in two ways: as a step of its own, without caption or `ends`, or as a part that
// `With` adds to another step.
Value Run(Node scripts) { return Table{{"scripts", scripts}}; }

// Everything that asks the player for something, apart from the tricks, is built here, so the keys
// `ends` and `texts` have one source. `texts` is a list even for a single caption, because `Trick`
// stores several under the same key.
Value Asks(const char* ends, const char* text, const Value& more) {
  return With(Table{{"ends", ends}, {"texts", {text}}}, more);
}

// It `shows` "Board" or a part of the heads-up display, or speaks of some `cells`.
Value Tell(const char* text, const Value& more = {}) { return Asks("tap", text, more); }
Value Spin(const char* text, const Value& more = {}) { return Asks("spin", text, more); }
Value AnyMatch(const char* text) { return Asks("match", text, {}); }
// One cell still becomes a list, since `cells` may hold more elsewhere: {2, 6} is stored as a list
// with that one point.
Value Match(const char* text, Point cell, const Value& more = {}) {
  return Asks("match", text, With(Table{{"cells", List{cell}}}, more));
}

// Gives only a part of a step, to be passed as `more` or joined by `With`. It writes a `scripts`
// entry even when none are given.
Value Shows(const char* what, Node scripts = {}) { return Table{{"shows", what}, {"scripts", scripts}}; }

// The trick is free. There is a caption for its button, and one for each of its targets.
Value Trick(const std::string& trick, Node texts, Node targets, Node scripts) {
  // `texts` is therefore one longer than `cells`: two captions and one cell for the Hammer, three
  // captions and two cells for the Shifter. Whoever adds a target has to add its caption in the
  // same place.
  return Table{{"ends", "trick"}, {"trick", trick}, {"texts", texts}, {"cells", targets}, {"scripts", scripts}};
}

// A trick's own lesson: it is handed over, used, and given three times. `use` holds the steps between.
Value TrickLesson(const std::string& trick, const char* give3, const Value& use) {
  // Script names are put together from the trick: "Hammer" gives "Intro_SimulateNormal_HideHammer"
  // and "Intro_GiveHammer", so a new trick needs scripts of those names. `give3` is passed whole
  // because the plural differs, as in "Intro_Give3SuperMatches". `use` may be one step, as for the
  // Hammer, or a list of steps, as for the Shifter.
  return List{
      Table{{"ends", "spin"}, {"scripts", {"Intro_SimulateNormal_Hide" + trick, "Intro_SimulateNormal_Continued"}}},
      Run({"Intro_Give" + trick}),
      use,
      Tell("Lesson.Gift", With(Shows("TrickPanel", {give3}), Table{{"gift", trick}})),
  };
}

Value BoostLesson(const std::string& boost, const char* text, const Value& about) {
  // These are the scripts of `Opens` with one more between the halves; for "SpinSaver" it is
  // "Intro_SimulateSpinSaver".
  const Value opening = Run({"Intro_SimulateNormal", "Intro_Simulate" + boost, "Intro_SimulateNormal_Continued"});
  // The opening is joined second because a part made by `Shows` already has a `scripts` entry,
  // empty here.
  return Tell(text, With(about, opening));
}

// The rows begin at the top; "." is any piece.
void Deal(int level, Node rows, const char* slots, const Value& boost = {}) {
  // Rows may be short or left out, and what they don't reach is not prescribed. The rows {"", "",
  // "", "-"} of level 24 fix a single piece, at column 0 of row 3.
  const Value deal = Table{{"rows", rows}, {"slots", slots}, {"boost", boost}};
  GlobalRecord("TutorialDeals").Set("Level" + std::to_string(level), deal);
}

void DefinePieces() {
  // One bit for each colour, so that a set of colours fits into one number.
  constexpr board::Colors kBlue = 1, kGreen = 2, kPurple = 4, kRed = 8, kYellow = 16;
  constexpr struct {
    const char* mark;
    board::Colors colors;
    board::Specials specials = 0;
  } kPieces[] = {
      {"B", kBlue}, {"G", kGreen}, {"P", kPurple}, {"R", kRed}, {"Y", kYellow}, {"W", board::kWild},
      {"-", kRed, board::HorizontalSplash}, {"|", kBlue, board::VerticalSplash}, {"*", kGreen, board::AreaSplash},
      {"<", 0, Specials::Boomerang},
  };
  // Marks are one character long since a character in a row stands for one column. "P" is stored
  // with matchFlags 4 and specials 0, while "<" has no colour at all, just its special.
  for (const auto& [mark, colors, specials] : kPieces) {
    GlobalRecord("TutorialPieces").Set(mark, Table{{"matchFlags", double(colors)}, {"specials", double(specials)}});
  }
}

// A level opens as usual, or more briefly behind a scene.
Value Opens() { return Run({"Intro_SimulateNormal", "Intro_SimulateNormal_Continued"}); }
Value OpensBehindScene() { return Run({"Intro_HideNothing"}); }

void FirstGame() {
  // All six slot gems complete three in their own column. Column 4 reads P, R, Y, Y, B, Y, G from
  // the top and its slot holds Y: at row 1, where the yellow step points, it joins the yellows of
  // rows 2 and 3. Whoever changes a letter must check the cells in the steps below.
  Deal(1, {"BYRGPR",
           "YGBPRG",
           "PBRGYR",
           "GYPBYB",
           "PGYGBP",
           "RBBRYG",
           "PGYRGP"}, "PGYRYP");
  const auto lit = [](const char* light) -> Value { return Table{{"answer", light}, {"introduces", {"firstCell"}}}; };
  SetGlobal("level1_bubble1_skipped_tapspin", Run({"Intro_HideAllElements"}));
  SetGlobal("level1_bubble2_tapspin", Spin("Lesson.1.Spin", Table{
      {"scripts", {"Intro_ShowReels", "Intro_ShowReadySetGo", "IntroduceMoleGuy"}}, {"introduces", {"spinButton"}}}));
  // These names get a string instead of a table, so what reads the lessons has to tell the two
  // apart.
  for (const char* name : {"level1_bubble3_skipped", "level1_bubble4_skipped", "level1_bubble5_skipped",
                           "level1_bubble6_skipped_spintobegin"}) {
    SetGlobal(name, "Skipped");
  }
  SetGlobal("level1_bubble7_showgems", Match("Lesson.1.Red", {3, 4}, lit("Intro_Light1")));
  SetGlobal("level1_bubble8_showgems", Match("Lesson.1.Green", {1, 5}, lit("Intro_Light2")));
  SetGlobal("level1_bubble9_showgems", Match("Lesson.1.Yellow", {4, 1}, lit("Intro_Light3")));
  SetGlobal("level1_bubble10_showgems", Tell("Lesson.1.Goal", Run({"Intro_ShowMainBoard", "Intro_CircleGoal"})));
  SetGlobal("level1_bubble11_showgems", Tell("Lesson.1.Spins", Run({"Intro_CircleSpins"})));
  SetGlobal("level1_bubble12_showgems", Match("Lesson.1.UseAll", {0, 5}, Run({"Intro_RemoveCircles"})));
  // Two steps under one name: a lesson may be a list as well as a single table.
  SetGlobal("level1_bubble13_showgems", List{Match("Lesson.1.TwoLeft", {2, 5}), Match("Lesson.1.Last", {5, 5})});
  SetGlobal("level1_bubble14_showgems", Tell("Lesson.1.FreeSpin", Shows("MultiplierPanel", {"Intro_AwaitMultiplier"})));
}

void BurstsAndWilds() {
  // Row 6 reads G, R, B, R, R, B. The red of slot 2 put at {2, 6} closes the gap and makes a run
  // of four, columns 1 to 4. Row 5 has reds in the same four columns, ready for the second match
  // at {3, 6}.
  Deal(2, {".YRGY.",
           "RGBPGB",
           "GYRGYP",
           "YRGRPR",
           "PGPBYB",
           "BRRRRY",
           "GRBRRB"}, "..RR..");
  SetGlobal("level2_bubble1_showgems", Spin("Lesson.Spin", OpensBehindScene()));
  SetGlobal("level2_bubble2_showgems", Match("Lesson.2.Make", {2, 6}));
  SetGlobal("level2_bubble3_showgems", Match("Lesson.2.Fire", {3, 6}));
  SetGlobal("tutorial_generic_match", AnyMatch("Lesson.Match"));
  SetGlobal("level2_bubble4_match", AnyMatch("Lesson.2.Alone"));

  // Row 5 reads G, G, B, R, R, Y. The wild at {2, 5} joins the two greens on its left, the two
  // reds on its right and the two yellows above it.
  Deal(3, {"..RG..",
           ".GBPG.",
           "GYRGYP",
           "YRYPRG",
           "PBYBYB",
           "GGBRRY",
           "YBPBGR"}, "..WP..");
  SetGlobal("level3_bubble1_showgems",
            Match("Lesson.3.Wild", {2, 5}, With(OpensBehindScene(), Table{{"introduces", {"wildPiece"}}})));
  SetGlobal("level3_bubble2_showgems", Match("Lesson.3.SuperWild", {3, 6}, Table{{"introduces", {"superWild"}}}));

  // Three blocks lie ready: greens two wide and four tall (columns 0 and 1, rows 3 to 6), purples
  // four wide and two tall (columns 2 to 5, rows 0 and 1), and reds three by three (columns 3 to
  // 5, rows 4 to 6). The cell of each step lies inside its block and already has the colour of the
  // slot above it.
  Deal(4, {"..PPPP",
           ".GPPPP",
           "RBGBRG",
           "GGBPGP",
           "GGPRRR",
           "GGBRRR",
           "GGPRRR"}, "G.P.R.");
  SetGlobal("level4_bubble1_showgems", Match("Lesson.4.Tall", {0, 6}, OpensBehindScene()));
  SetGlobal("level4_bubble2_showgems", Match("Lesson.4.Wide", {2, 1}));
  SetGlobal("level4_bubble3_showgems", Match("Lesson.4.Square", {4, 6}));
}

void CoverageAndTricks() {
  // The blue of slot 3 goes to {3, 4}, beside the blues in columns 1 and 2 of that row.
  Deal(6, {"", "", "", ".RGPY.", ".BBRG.", ".YGBP.", "..RY.."}, "...B..");
  SetGlobal("level6_tutorial_coverage", List{
      Tell("Lesson.6.Squares", With(OpensBehindScene(), Table{{"shows", "Board"}})),
      Match("Lesson.6.Match", {3, 4}),
  });

  SetGlobal("level7_tutorial_hammer", TrickLesson("Hammer", "Intro_Give3Hammers",
      Trick("Hammer", {"Lesson.7.Take", "Lesson.7.Corner"}, List{Point{0, 6}}, {"Intro_UseHammer"})));

  // Unlike `TrickLesson`, this neither hands over the trick nor gives three at the end; it is the
  // opening and one free use.
  const auto hammer = [](const Value& opening, const char* take, const char* aim, Point target) -> Value {
    return List{opening, Trick("Hammer", {take, aim}, List{target}, {"Intro_UseHammer"})};
  };
  SetGlobal("level12_tutorial_hammerobstacles", hammer(Opens(), "Lesson.12.Take", "Lesson.12.Crate", {0, 6}));
  // The target of the step below must be the cell of the mark: "-" stands first in row 5, hence
  // {0, 5}.
  Deal(13, {"", "", "", "", "", "-"}, "");
  SetGlobal("level13_tutorial_hammerburst1", hammer(OpensBehindScene(), "Lesson.13.Take", "Lesson.13.Burst", {0, 5}));
  Deal(24, {"", "", "", "-"}, "");
  SetGlobal("level24_tutorial_hammerburst2", hammer(OpensBehindScene(), "Lesson.24.Take", "Lesson.13.Burst", {0, 3}));

  // Moving the red from slot 0 to slot 4 lets it drop to {4, 5}, where it closes a square of four
  // with the reds at {4, 4}, {5, 4} and {5, 5}.
  Deal(14, {"BG..PY",
            "PY..GB",
            "GB..YP",
            "YP..BG",
            "BPYGRR",
            "GYPBYR",
            "PBGYPB"}, "R..YGB");
  SetGlobal("level14_tutorial_shifter", TrickLesson("Shifter", "Intro_Give3Shifters", List{
      Trick("Shifter", {"Lesson.14.Take", "Lesson.14.From", "Lesson.14.To"}, {{0, -1}, {4, -1}}, {"Intro_UseShifter"}),
      Match("Lesson.14.Match", {4, 5}),
  }));

  Deal(22, {"", "", "", "", "", "", "..R"}, "");
  SetGlobal("level22_tutorial_supermatch", TrickLesson("SuperMatch", "Intro_Give3SuperMatches",
      Trick("SuperMatch", {"Lesson.22.Take", "Lesson.22.Red"}, List{Point{2, 6}}, {"Intro_UseSuperMatch"})));
}

void Boosts() {
  // No rows and no slots: this deal is stored just for its boost, as is that of level 31.
  Deal(9, {}, "", "SpinSaver");
  SetGlobal("level9_tutorial_spinsaver", BoostLesson("SpinSaver", "Lesson.9", Shows("RemainingSpinsContainer")));
  // The three marks lie at {3, 1}, {5, 3} and {0, 4}, the same cells that the step points at; the
  // two lists have to change together.
  Deal(17, {"", "...*", "", ".....|", "-"}, "", "StartBurst");
  SetGlobal("level17_tutorial_startburst",
            BoostLesson("StartBurst", "Lesson.17", Table{{"cells", {{3, 1}, {5, 3}, {0, 4}}}}));
  Deal(31, {}, "", "MultiplierBonus");
  SetGlobal("level31_tutorial_multiplierbonus", BoostLesson("MultiplierBonus", "Lesson.31", Shows("MultiplierPanel")));
}

// In each, the boomerang fetches the red gem that then matches in its own column.
void Boomerangs() {
  for (const int level : {621, 622, 623, 638}) {
    // One deal serves four levels, which is why the steps below can share their cells, and three
    // of them the caption "Lesson.622".
    Deal(level, {"", "", "", "..GRB", "..PYG", ".RRBP", "..YGB"}, "...<");
  }
  // Row 5 has reds in columns 1 and 2, so the red from {3, 3}, played at {3, 5}, makes three in
  // that row.
  constexpr Point kRedGem = {3, 3}, kGap = {3, 5};
  SetGlobal("level621_bubble1_showgems", Spin("Lesson.621.Spin", Run({"IntroduceUnicorn"})));
  SetGlobal("level621_bubble2_showgems", Tell("Lesson.621.Boomerang", Table{{"cells", List{Point{3, -1}}}}));
  SetGlobal("level621_bubble3_showgems", Match("Lesson.621.Throw", kRedGem));
  SetGlobal("level621_bubble4_showgems", Match("Lesson.621.Play", kGap));
  SetGlobal("level621_bubble5_showgems", Tell("Lesson.621.Done", Shows("Board")));
  SetGlobal("level622_bubble1_showgems", Match("Lesson.622", kRedGem, Opens()));
  SetGlobal("level623_bubble1_showgems", Match("Lesson.622", kRedGem, OpensBehindScene()));
  SetGlobal("level623_bubble2_showgems", Tell("Lesson.623", Shows("Board")));
  SetGlobal("level638_bubble1_showgems", Match("Lesson.622", kRedGem, Opens()));
  SetGlobal("level638_bubble2_showgems", Tell("Lesson.638", Shows("Board")));
}

void LaterLands() {
  // The opening belongs to the first step of a level; later steps leave it empty, or the level
  // would open again. None of these levels has a deal here, so no step names a cell.
  const auto atBoard = [](const char* text, const Value& opening = {}) {
    return Tell(text, With(Shows("Board"), opening));
  };
  SetGlobal("level571_tutorial_starstones", atBoard("Lesson.571", OpensBehindScene()));
  SetGlobal("level646_bubble1_showgems", atBoard("Lesson.646.Wings", OpensBehindScene()));
  SetGlobal("level646_bubble2_showgems", AnyMatch("Lesson.646.Watch"));
  SetGlobal("level646_bubble3_showgems", atBoard("Lesson.646.Up"));
  SetGlobal("level646_bubble4_showgems", atBoard("Lesson.646.Free"));
  SetGlobal("level648_tutorial_butterfly2", atBoard("Lesson.648", Opens()));
  SetGlobal("level696_bubble1_showgems", atBoard("Lesson.696.Count", OpensBehindScene()));
  SetGlobal("level696_bubble2_showgems", atBoard("Lesson.696.Match"));
  SetGlobal("level920_bubble1_showgems", atBoard("Lesson.920.Hill", OpensBehindScene()));
  SetGlobal("level920_bubble2_showgems", atBoard("Lesson.920.Dew"));
  SetGlobal("level920_bubble3_showgems", atBoard("Lesson.920.Sun"));
  SetGlobal("level921_bubble1_showgems", atBoard("Lesson.921", OpensBehindScene()));
}

}  // namespace

// The calls may stand in any order, since none of them reads what another has stored.
ON_LOAD {
  DefinePieces();
  FirstGame();
  BurstsAndWilds();
  CoverageAndTricks();
  Boosts();
  Boomerangs();
  LaterLands();
}
