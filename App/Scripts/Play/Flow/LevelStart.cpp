// How the play screen comes on for a level, with the word "Let's go!" and the goal, and how it leaves again.

#include <algorithm>

#include "App/Scripts/Look/GameKinds.h"
#include "App/Scripts/Play/Flow/Flow.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Core/Globals.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Brings the play screen on for a level and takes it off again. `Preshow_StartingNewGame` stores
// the level's fields on the screen, sets back the jackpot flags and hides the parts;
// `StartingNewGame` relies on that, reads the stored "Stats" and slides in the board and panels
// before it reveals cells, dark gems and reels. The intro then flashes its word and shows the
// goal. On leaving, the board goes out to the left, having come from the right, and the parts are
// hidden only after the slide.
MODULE(AppGameAnimations)

FUNCTION(bool, SortFromTopToBottom, Actor a, Actor b) { return a.position.y < b.position.y; }

namespace {

constexpr double kSlideTime = 250;

// The part of the heads-up display and of the board that comes and goes with a level.
constexpr const char* kComingAndGoing[] = {
    "MenuButton", "SpinButton", "ScoreContainer", "MultiplierPanel", "TopScoresContainer", "LabGoalButton",
    "TrickPanel", "RemainingSpinsContainer", "TimeLimitLabels", "AllBoardCells", "AllSlotsCells", "AllGamePieces"};

// All parts of the board go the same way, so that the pieces stay on their cells.
Point BoardsWay() { return {ScreenSize().x, 0}; }

std::vector<Actor> Squares(const Actor& views) {
  return ViewsOnCells(views["AllUnmatchedSpaces"], "BoardSpaceMatchedView_");
}
std::vector<Actor> GemEaters(const Actor& views) { return ViewsOnCells(views["AllGemEaters"], "GemEaterView_"); }

// Squares and gem eaters lie in layers of their own, but a glass is a child of its cell, so the
// cells have to be searched. Cells without one are passed over.
std::vector<Actor> SteelGlasses(const Actor& views) {
  std::vector<Actor> glasses;
  for (const Actor& cell : views["AllBoardCells"].children()) {
    if (const Actor glass = cell.FindChild("SteelGlassDecoration", false)) glasses.push_back(glass);
  }
  return glasses;
}

void Hide(const std::vector<Actor>& actors) {
  for (const Actor& actor : actors) actor.visible = false;
}

// Only hides and moves nothing. It serves before a level, so that the parts can come on one by
// one, and after the slide off. The panel of special gems and the gem eaters aren't included; the
// preshow hides those itself.
void ClearGameScreen(const Actor& gameScreen) {
  const Actor views = ViewsOf(gameScreen);
  for (const char* name : kComingAndGoing) views[name].visible = false;
  gameScreen.FindChild("ReelBackground").visible = false;
  Hide(Squares(views));
}

// These panels have different places by device and setting.
struct Edges {
  const char *tricks, *score, *gems, *time;
};
Edges EdgesOf(const Actor& views) {
  // Judged by where the panel stands now: a y of 320 means the bottom edge, and 300 still the top.
  // Ask before the first slide starts, as both slide functions do, since a panel on its way would
  // give a wrong answer.
  const auto nearest = [&](const char* panel) { return views[panel].position.y > 300 ? "bottom" : "top"; };
  return {nearest("TrickPanel"), nearest("ScoreContainer"), nearest("SpecialGemPanel"), nearest("TimeLimitLabels")};
}

void StoreLevelFields(const Actor& gameScreen, const Value& stats, const Value& goal1, const Value& goal2) {
  gameScreen["LevelGoalText1"] = goal1;
  gameScreen["LevelGoalText2"] = goal2;
  gameScreen["LevelName"] = stats["levelName"];
  gameScreen["LevelNumber"] = stats["levelNumber"];
  gameScreen["IsLevelGame"] = stats["isLevelGame"];
  gameScreen["HiddenLevel"] = stats["hiddenLevel"];
  gameScreen["Stats"] = stats;
  gameScreen["EventScore"] = 0;
  // A challenge has no land of its own here and leaves the field as it was.
  if (stats["isLevelGame"]) gameScreen["LandNumber"] = stats["landNumber"];
}

void PlaceStars(const Actor& views, const Value& stats) {
  // A score above zero in this label marks a challenge, so the label must be filled in before the
  // stars are placed.
  const bool isChallenge = views["TopScoresContainer"]["GoalContainer"]["InnerScoreLabel"].score > 0;
  const GameKind kind = KindOf(stats, !isChallenge);
  const Actor meter = views.FindChild("StarMeter");
  for (int number = 1; number <= 3; ++number) {
    const Actor star = meter["Star" + std::to_string(number)];
    star.image = UnlitMeterStar(kind);
    if (const Value piece = WorkerImage(stats, number)) star["workerImage"].image = piece;
    star.visible = HasStarGoals(stats);
    // Without star goals the star is hidden and there is no score to place it by. Otherwise only
    // its x follows the score, and its y stays.
    if (!HasStarGoals(stats)) continue;
    star.alignmentOffset = {PlaceOnMeter(meter, stats, GoalScore(stats, number).Number()), star.alignmentOffset.y};
    star["quickQuestCup"].visible = kind == GameKind::Level && stats["starForQuickQuest"] == number;
  }
}

void SlidePanelsOff(const Actor& views) {
  const Edges edges = EdgesOf(views);
  const std::pair<const char*, const char*> ways[] = {
      {"TopScoresContainer", "top"},   {"RemainingSpinsContainer", "bottom"}, {"MenuButton", "bottom"},
      {"TrickPanel", edges.tricks},    {"ScoreContainer", edges.score},       {"MultiplierPanel", "top"},
      {"SpecialGemPanel", edges.gems}, {"LabGoalButton", "bottom"},           {"TimeLimitLabels", edges.time}};
  // Panels that `SlidePanelsOn` left out are still hidden, and sliding them would be pointless.
  // The slides are only started here; the caller waits for them.
  for (const auto& [name, edge] : ways) {
    if (views[name].visible) SlideOff(views[name], kSlideTime, edge);
  }
}

// One sound for each kind, however many cells have it. A gem eater counts only if its front has an
// image, so a missing or empty one stays silent.
void PlayCellSounds(const Actor& views) {
  const auto hasFront = [](const Actor& eater) {
    const Value image = eater["Front"].image;
    return image && image != "";
  };
  if (!Squares(views).empty()) PlaySound("slot_machine_win_21_short3.ogg");
  if (std::ranges::any_of(GemEaters(views), hasFront)) PlaySound("Hit_MetalRobotPunch1.ogg");
  if (!SteelGlasses(views).empty()) PlaySound("Hit_MetalSpikes_Disengage.ogg");
}

// Dark gems come on as plain ones, and darken in front of the player.
std::vector<Actor> LightenDarkGems(const Actor& views) {
  // Returns the gems it has changed, so that `DarkenRowByRow` later darkens just these.
  std::vector<Actor> gems = views["AllGamePieces"].children();
  std::erase_if(gems, [](const Actor& view) { return !view["isSappedGem"]; });
  for (const Actor& gem : gems) {
    gem["RegularGem"].extraScale = {1, 1};
    gem["Overlay"].visible = false;
  }
  return gems;
}

// Takes its own copy of the list, because it sorts it.
void DarkenRowByRow(std::vector<Actor> gems) {
  if (gems.empty()) return;
  std::ranges::stable_sort(gems, SortFromTopToBottom);
  PlaySound("dark_whoosh_impact_06.ogg");
  double lowest = 0;
  for (const Actor& gem : gems) {
    FadeIn(gem["Overlay"], 300);
    ScaleTo(gem["RegularGem"], Point{0.6, 0.6}, 300);
    // The script waits 30 ms only when a gem lies lower than all before it. Heights of 40, 40 and
    // 80 make two waits, so seven different heights take about 210 ms, however many gems share
    // them. This needs the list sorted from top to bottom.
    if (gem.position.y <= lowest) continue;
    lowest = gem.position.y;
    ScriptDelay(30);
  }
}

}  // namespace

// Brings on only what the game needs, so the `isNeeded` fields and the gem counters must be set
// beforehand. The spin button and the multiplier panel, which `ClearGameScreen` hides as well,
// aren't brought back here.
void SlidePanelsOn(const Actor& views, const Value& stats, bool isLevelGame) {
  const auto slide = [&](const char* name, const char* edge) { SlideOn(views[name], kSlideTime, edge); };
  const auto isShown = [](const Actor& counter) -> bool { return counter.visible; };
  const Edges edges = EdgesOf(views);
  // A challenge gets the tricks only if this setting is on.
  if (isLevelGame || Config().Get("PayToWinChallenge") == true) slide("TrickPanel", edges.tricks);
  slide("ScoreContainer", edges.score);
  if (views["RemainingSpinsContainer"]["isNeeded"]) slide("RemainingSpinsContainer", "bottom");
  if (views["TimeLimitLabels"]["isNeeded"]) slide("TimeLimitLabels", edges.time);
  if (stats["isLabEventGame"]) slide("LabGoalButton", "bottom");
  // The panel stays away unless at least one of its counters is visible.
  if (std::ranges::any_of(views["SpecialGemPanel"].children(), isShown)) slide("SpecialGemPanel", edges.gems);
  slide("MenuButton", "bottom");
  slide("TopScoresContainer", "top");
}

void RevealCellViews(const Actor& views) {
  for (const std::vector<Actor>& layer : {Squares(views), GemEaters(views)}) {
    for (const Actor& view : layer) {
      ScaleIn(view, Point{1.25, 1.25}, 250);
      FadeIn(view, 250);
    }
  }
  for (const Actor& glass : SteelGlasses(views)) {
    // Square windows stay as they are; other glasses come in with a quarter turn.
    if (!glass["isSquareWindow"]) RotateIn(glass, Revolutions(-0.25), 250);
  }
  PlayCellSounds(views);
}

SCRIPT(Preshow_StartingNewGame, Actor, Actor gameScreen, Value stats, Value goal1, Value goal2) {
  StoreLevelFields(gameScreen, stats, goal1, goal2);
  // Otherwise a jackpot in one level would still choose the winning word of the next.
  didJackpot_Jackpot = didJackpot_Rillane = false;
  for (const char* list : {"Connectors", "Points"}) GlobalRecord("EndGameConstellationActors").Set(list, new Record);

  const Actor views = ViewsOf(gameScreen);
  ClearGameScreen(gameScreen);
  views["SpecialGemPanel"].visible = false;
  Hide(GemEaters(views));
  // Shows nothing yet, because the glasses belong to cells whose layer has just been hidden. They
  // come on with the board.
  for (const Actor& glass : SteelGlasses(views)) glass.visible = true;
  PlaceStars(views, stats);
}

SCRIPT(StartingNewGame, Actor, Actor gameScreen, bool isLevelGame) {
  const Actor views = ViewsOf(gameScreen);
  // Has to happen while the pieces are still hidden, or the player would see the gems dark first.
  const std::vector<Actor> darkGems = LightenDarkGems(views);
  ScriptDelay(250);
  for (const char* name : {"AllBoardCells", "AllGamePieces"}) {
    views[name].visible = true;
    // The layers start one screen width to the right of their places: on a screen 320 wide, a
    // layer that belongs at 0 starts at 320.
    SlideFrom(views[name], Point(views[name].position) + BoardsWay(), kSlideTime);
  }
  PlaySound("Win11_60.ogg");
  SlidePanelsOn(views, gameScreen["Stats"], isLevelGame);
  // Longer than the slide of 250 ms, so that the board stands still before anything on its cells
  // is revealed.
  ScriptDelay(350);
  RevealCellViews(views);
  DarkenRowByRow(darkGems);
  gameScreen.Call("StartGameMusic");
  SlideOn(gameScreen.FindChild("ReelBackground"), 500, "bottom");
  views["AllSlotsCells"].visible = true;
  StopSound(kReelLoop);
}

SCRIPT(Present_FinishGameIntroIntro, Actor, Actor gameScreen, std::string goal1, Value goal2, bool isLevelGame,
       Value stats) {
  const Actor views = ViewsOf(gameScreen);
  ScriptDelay(500);
  views["AllBoardCells"].AddScript("BoardShine");
  gameScreen["showGoal"] = true;  // whoever clears it within the next second spares the player the goal
  // Runs beside this script, so the word's 1000 ms and the delay below pass together, and the goal
  // follows when the word's time is up.
  views.AddScript("FinishGameIntroIntro_LetsGo");
  ScriptDelay(1000);
  // An empty first goal means that there is nothing to show. The dialog runs as a part of this
  // script, which goes on only after the panel's visit.
  if (!goal1.empty() && gameScreen["showGoal"]) ShowGoalDialog(views, gameScreen, goal1, goal2, stats, isLevelGame);
  // Set again, so that clearing it spares the player this one goal only.
  gameScreen["showGoal"] = true;
}

SCRIPT(FinishGameIntroIntro_LetsGo, Actor views) {
  AddParticles(views, "StarBurst3", {0, -30});
  FlashWord(views, {"letsgo.png", "Let's go!"}, 1000);
  PlaySound("Rillane_LetsGo.ogg");
}

SCRIPT(RestartGame, Actor screen) { AddParticles(screen["RootActor"], "Sparks1"); }

SCRIPT(SlideAndClearGameScreen, Actor, Actor gameScreen) {
  const Actor views = ViewsOf(gameScreen);
  // These don't slide but vanish at once, so that nothing hangs in the air while the board leaves.
  for (const char* name : {"SpinButton", "FlashWord", "TrickLauncherPanel", "AllMatchAnimations", "AllScoreFlashes"}) {
    views[name].visible = false;
  }
  // The goal may still be on show if the level is left early.
  if (const Actor goal = views["GoalFlash"]) goal.Destroy();
  // The layer of the squares isn't among the sliding parts below, so they would stay behind on the
  // screen.
  Hide(Squares(views));
  SlidePanelsOff(views);
  for (const char* name : {"ReelBackground", "AllSlotsCells", "AllGemEaters", "AllBoardCells", "AllGamePieces"}) {
    const Actor part = gameScreen.FindChild(name);
    part.SlideTo(Point(part.position) - BoardsWay(), kSlideTime);
  }
  // As long as the slides last: hiding the parts any sooner would cut their way off short.
  ScriptDelay(kSlideTime, "DialogTimers");
  ClearGameScreen(gameScreen);
  ScriptDelay(50);
}

// At the end of a level and of a challenge, and when a level is left.
SCRIPT(SlideAndClearGameScreen_level, Actor views, Actor gameScreen) {
  // Called as a part of this script and not beside it, so the waits add up: 250, 50 and another 50
  // ms.
  Script_SlideAndClearGameScreen(views, gameScreen);
  ScriptDelay(50);
}
SCRIPT(SlideAndClearGameScreen_challenge, Actor views, Actor gameScreen) {
  Script_SlideAndClearGameScreen_level(views, gameScreen);
}
SCRIPT(SlideAndClearGameScreen_LeaveLevel, Actor views, Actor gameScreen) {
  Script_SlideAndClearGameScreen_level(views, gameScreen);
}
