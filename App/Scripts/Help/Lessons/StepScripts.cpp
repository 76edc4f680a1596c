// What the steps of lessons do to the play screen: bring it on in stages, point at its panels, present a boost, hand a
// trick over, and put everything back at the end.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Look/Treasure.h"
#include "App/Scripts/Play/Flow/Flow.h"
#include "Host/Core/Error.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(Help)

namespace {

constexpr double kTime = 250;

// Runs it as a part of the running script.
void Do(const char* script, std::initializer_list<Value> arguments) { FindScript(script).Call(arguments); }

Actor Find(const Actor& views, const char* name) { return views.parent().FindChild(name); }

constexpr const char* kBoardParts[] = {"AllBoardCells", "AllSlotsCells", "ReelBackground", "AllGamePieces",
                                       "AllUnmatchedSpaces"};

void FadeBoardIn(const Actor& views) {
  for (const char* name : kBoardParts) FadeIn(Find(views, name), kTime);
}

void BrightenLand(const Actor& views) {
  if (const Actor dim = Find(views, "backgroundDim")) FadeOutAndDestroy(dim, 200);
}

void SendSkipButtonAway(const Actor& views) {
  if (views["TutorialSkipButton"].visible) SlideOff(views["TutorialSkipButton"], kTime, "bottom");
}

void ShowPanelsButTricks(const Actor& views) { SlidePanelsOn(views, views.screen()["Stats"], false); }

}  // namespace

// The level's start

SCRIPT(Intro_SimulateNormal, Actor views) { Do("StartingNewGame", {views, views.screen(), true}); }

// The same without the panel of special gems, which comes on for the counters that it shows.
SCRIPT(Intro_SpinToBegin, Actor views) {
  struct HiddenCounters {
    ~HiddenCounters() {
      for (const Actor& counter : counters) counter.visible = true;
    }
    std::vector<Actor> counters;
  } hidden;
  for (const Actor& counter : views["SpecialGemPanel"].children()) {
    if (!counter.visible) continue;
    counter.visible = false;
    hidden.counters.push_back(counter);
  }
  Script_Intro_SimulateNormal(views);
}

SCRIPT(Intro_SimulateNormal_Continued, Actor views) {
  const Actor screen = views.screen();
  const Value level = Table{{"levelName", screen["LevelName"]}, {"levelNumber", screen["LevelNumber"]}};
  Do("Present_FinishGameIntroIntro",
     {views, screen, screen["LevelGoalText1"], screen["LevelGoalText2"], screen["IsLevelGame"], level});
}

// Behind a scene.
SCRIPT(Intro_HideNothing, Actor views) {
  FadeBoardIn(views);
  ScriptDelay(kTime);
  SlidePanelsOn(views, views.screen()["Stats"], true);
  ScriptDelay(350);
  RevealCellViews(views);
}

SCRIPT(Intro_HideTricks, Actor views) {
  FadeBoardIn(views);
  ShowPanelsButTricks(views);
  ScriptDelay(350);
  RevealCellViews(views);
}

// The first level comes on in stages. The level's start has hidden its parts.

SCRIPT(Intro_HideAllElements, Actor views) {
  SendSkipButtonAway(views);
  Find(views, "backgroundImage")["backgroundDim"] =
      Table{{"resource", "Actor"}, {"color", "Black"}, {"alpha", 128}, {"autoFillParent", true}};
}

SCRIPT(Intro_ShowReels, Actor views) {
  for (const char* name : {"AllSlotsCells", "AllGamePieces", "ReelBackground"}) {
    SlideOn(Find(views, name), kTime, "left");
  }
}

SCRIPT(Intro_ShowReadySetGo, Actor views) {
  SlideOn(views["AllBoardCells"], kTime, "right", "wait");
  BrightenLand(views);
}

SCRIPT(Intro_ShowMainBoard, Actor views) {
  ShowPanelsButTricks(views);
  ScriptDelay(kTime);
}

// The mascots that point at the spin button

namespace {

Value Mascot(const char* name, const Value& figure) {
  return Placed("Actor", BottomLeft, Point{0, -10}, Table{
      {"size", {100, 168}}, {"layer", 501}, {"visible", false}, {name, figure}});
}

// The pictures look to the left.
Value Turned(const char* image, const Value& more = {}) {
  return PlacedImage(image, Center, {}, With(Table{{"imageFlipX", true}}, more));
}

void Introduce(const Actor& views, const char* mascot) {
  views["ReelCircle"] = Table{{"resource", mascot}};
  SlideOn(views["ReelCircle"], kTime, "bottom");
}

}  // namespace

TEMPLATE(ReelTapHereOnLeft) {
  return Mascot("MoleGuy", Turned("FLIP_Dedizo_Animate_Menu_BODY_with-Eyes-Mouth.png", Table{
      {"nonPointingArm", Turned("FLIP_Dedizo_Animate_Menu_Right_Arm_Low.png")},
      {"pointingArm", Turned("FLIP_Dedizo_Animate_Menu_Left_Arm_Point.png", Table{{"zorder", -1}})},
  }));
}

TEMPLATE(ReelTapHereOnLeft_Unicorn) {
  return Mascot("Unicorn", PlacedImage("Unicorn_Body.png", MidBottom, {0, -10}, Table{
      {"mouth", PlacedImage("Unicorn_MouthClosed.png", Center)}}));
}

SCRIPT(IntroduceMoleGuy, Actor views) { Introduce(views, "ReelTapHereOnLeft"); }

SCRIPT(IntroduceUnicorn, Actor views) {
  Script_Intro_HideTricks(views);
  Introduce(views, "ReelTapHereOnLeft_Unicorn");
}

// The first three gems land with a star

namespace {

void Light(const Actor& views, int x, int y, const char* sound) {
  ScriptBreak();  // the gem sets off in this tick
  WaitForTaggedScriptCompletion(views, "Piece_Flyup");
  PlaySound(sound);
  FireParticle(CellAt(views["AllBoardCells"], x, y), "StarBurst2");
}

}  // namespace

SCRIPT(Intro_Light1, Actor views) { Light(views, 3, 4, "score1.ogg"); }
SCRIPT(Intro_Light2, Actor views) { Light(views, 1, 5, "score2.ogg"); }
SCRIPT(Intro_Light3, Actor views) { Light(views, 4, 1, "score3.ogg"); }

// The arrows at the goal and the spins

namespace {

constexpr double kUntilRead = 1000;  // of the caption, which speaks of the panel

// `side` is 1 for an arrow below the panel, and -1 for one above it.
void Circle(const Actor& panel, int side, const char* bob) {
  panel.layer = 1000;
  panel["ArrowPointer"] = PlacedImage("objBubble.Soft.Arrow.png", Center, {0, 40.0 * side}, Table{
      {"rotationAngle", Degrees(90 * side)}, {"zorder", 1}, {"visible", false}, {"scripts", {bob}}});
  panel["ArrowPointer"].RunScript("ShowArrowPointer");
}

void Uncircle(const Actor& panel) {
  if (const Actor arrow = panel["ArrowPointer"]) {
    arrow.KillTaggedScripts("ShowArrowPointer");  // it would come back for good
    FadeOutAndDestroy(arrow, kTime);
  }
  panel.ClearLayer();
}

}  // namespace

// The step goes on meanwhile.
SCRIPT(ShowArrowPointer, Actor arrow) {
  ScriptDelay(kUntilRead);
  FadeIn(arrow, 100);
}

SCRIPT(Intro_CircleGoal, Actor views) { Circle(Find(views, "LevelGoalContainer"), 1, "AppPointUp"); }

SCRIPT(Intro_CircleSpins, Actor views) {
  Uncircle(Find(views, "LevelGoalContainer"));
  Circle(views["RemainingSpinsContainer"], -1, "AppPointDown");
}

SCRIPT(Intro_RemoveCircles, Actor views) { Uncircle(views["RemainingSpinsContainer"]); }

// The badge's own animations would take it back under the dim.
SCRIPT(Intro_AwaitMultiplier, Actor views) {
  WaitForTaggedScriptCompletion(views, "AnnounceMultiplier");
  WaitForTaggedScriptCompletion(views["MultiplierPanel"], "MultiplierPop");
}

// Boosts

SCRIPT(Intro_SimulateSpinSaver, Actor views) { Do("Present_SpinSaver", {views}); }
SCRIPT(Intro_SimulateMultiplierBonus, Actor views) { Do("Present_MultiplierBonus", {views}); }

SCRIPT(Intro_SimulateStartBurst, Actor views, Value controller) {
  const auto at = [&](Point cell) { return controller["FindGamePieceViewAt"].Call({cell}); };
  Do("Present_StartBurst", {views, List{at({3, 1}), at({5, 3}), at({0, 4})}});
}

// Tricks

namespace {

// The container of the trick's button.
Actor SlotOf(const Actor& views, const std::string& trick) {
  for (const Actor& slot : views["TrickPanel"].children()) {
    if (slot["Trick"]["trickName"] == Value(trick)) return slot;
  }
  throw Error("the level has no trick " + trick);
}

// A stack of big pictures flies to the trick's button.
void HandOver(const Actor& views, const std::string& trick, int count) {
  const std::string image = "Trick_" + trick + "_big.png";
  views["PowerupImage"] = PlacedImage(image, Center, {}, Table{{"layer", kFlightLayer}, {"powerupName", trick}});
  for (int behind = 1; behind < count; ++behind) {
    views["PowerupImage"]["copy" + std::to_string(behind)] =
        PlacedImage(image, Center, Point{5, 5} * behind, Table{{"zorder", -behind}});
  }
  SlotOf(views, trick).visible = true;
  Do("TrickAcquired", {views});
}

void DefineTrickScripts(const std::string& trick, const std::string& plural) {
  DefineScript("Intro_SimulateNormal_Hide" + trick, MakeFunction([trick](Actor views) {
    SlotOf(views, trick).visible = false;
    Script_Intro_SimulateNormal(views);
  }));
  DefineScript("Intro_Give" + trick, MakeFunction([trick](Actor views) {
    if (trick == "Shifter") ScriptDelay(500);  // he sees the slots first, which this one is about
    HandOver(views, trick, 1);
  }));
  DefineScript("Intro_Give3" + plural, MakeFunction([trick](Actor views) { HandOver(views, trick, 3); }));
  DefineScript("Intro_Use" + trick, MakeFunction([](Actor views) {
    views["TrickLauncherPanel"].layer = 500;
    views["TrickLauncherPanel"]["FlyingTrick"].layer = 501;
  }));
}

}  // namespace

ON_LOAD {
  DefineTrickScripts("Hammer", "Hammers");
  DefineTrickScripts("Shifter", "Shifters");
  DefineTrickScripts("SuperMatch", "SuperMatches");
}

// The end, after whichever step

SCRIPT(Intro_RestoreAllElements, Actor views) {
  for (const char* name : {"LevelGoalContainer", "RemainingSpinsContainer"}) Uncircle(Find(views, name));
  if (const Actor mascot = views["ReelCircle"]) mascot.RunScript("SlideSelf_ToBottom");
  if (!views["AllBoardCells"].visible) FadeBoardIn(views);
  if (!views["ScoreContainer"].visible) ShowPanelsButTricks(views);
  for (const Actor& slot : views["TrickPanel"].children()) slot.visible = true;
  if (!views["TrickPanel"].visible) FadeIn(views["TrickPanel"], kTime);
  BrightenLand(views);
}

SCRIPT(Intro_LetsGo, Actor views) { Script_Intro_RestoreAllElements(views); }
