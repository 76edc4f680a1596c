// The teaching mode: which levels have a lesson, and the frame around each, with its buttons to go on and to skip.
// Host/Play/Lesson leads through the steps, which are those of Tutorials.cpp.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

// Builds the level-to-lesson table once at load, and puts up, toggles and removes the two buttons
// that stay through a lesson. Steps are fetched by name from the globals, so they must be defined
// before the load block runs. `Preshow_Tutorial` has to come first, as it stores both buttons in
// `views`, where the later scripts and `Tutorial_ShowStep` look them up. Showing and hiding then
// act on the Next button until `Cleanup_Tutorial` destroys both.
MODULE(Help)

namespace {

// In milliseconds. The fades of the Next button take as long.
constexpr double kSlideTime = 250;

Value Step(const std::string& name) {
  const Value step = FindGlobal(name);
  // A misspelt or undefined name thus stops the load, not the lesson.
  if (!step) throw Error("the teaching mode lacks the step " + name);
  return step;
}

// The level's numbered steps, behind those that have other names.
Value Bubbles(int level, int last, std::initializer_list<const char*> before = {}) {
  const Value slots = new Record;
  for (const char* name : before) slots.AsRecord().Append(Step(name));
  // Numbering goes on after the named steps: Level1 passes six names and a last of 14, so this
  // adds level1_bubble7_showgems to level1_bubble14_showgems.
  for (int number = std::ssize(before) + 1; number <= last; ++number) {
    slots.AsRecord().Append(Step(Format("level%d_bubble%d_showgems", {level, number})));
  }
  return slots;
}

Value Level2() {
  const Value slots = Bubbles(2, 3), match = Step("tutorial_generic_match");
  // Behind the three bubbles, slot 4 is the plain string "Skipped", not a step; slots 5 to 8 hold
  // the generic match, and level2_bubble4_match comes ninth.
  for (const Value& slot : {Value("Skipped"), match, match, match, match, Step("level2_bubble4_match")}) {
    slots.AsRecord().Append(slot);
  }
  return slots;
}

Value FrameButton(const char* text, const char* key, const char* corner, double x) {
  // Only the height depends on the screen; `x` is the same in each layout.
  const Value offset = Layout({.iphone4 = {x, 2}, .iphoneX = {x, -30}, .otherwise = {x, -4}});
  return PlacedText("DialogButton", text, corner, {},
                    Table{{"alignmentOffset", offset}, {"shortcutKey", key}, {"tag", "Clickable"}});
}

}  // namespace

// An entry is either a record of several steps or, as for Level6, the bare step itself, so a
// reader must cope with both.
ON_LOAD {
  SetGlobal("FirstTimeUser_GameSeed", 4);
  SetGlobal("TeachingModeTable", Table{
      {"Level1", Bubbles(1, 14, {"level1_bubble1_skipped_tapspin", "level1_bubble2_tapspin", "level1_bubble3_skipped",
                                 "level1_bubble4_skipped", "level1_bubble5_skipped",
                                 "level1_bubble6_skipped_spintobegin"})},
      {"Level2", Level2()},
      {"Level3", Bubbles(3, 2)},
      {"Level4", Bubbles(4, 3)},
      {"Level6", Step("level6_tutorial_coverage")},
      {"Level7", Step("level7_tutorial_hammer")},
      {"Level9", Step("level9_tutorial_spinsaver")},
      {"Level12", Step("level12_tutorial_hammerobstacles")},
      {"Level13", Step("level13_tutorial_hammerburst1")},
      {"Level14", Step("level14_tutorial_shifter")},
      {"Level17", Step("level17_tutorial_startburst")},
      {"Level22", Step("level22_tutorial_supermatch")},
      {"Level24", Step("level24_tutorial_hammerburst2")},
      {"Level31", Step("level31_tutorial_multiplierbonus")},
      {"Level571", Step("level571_tutorial_starstones")},
      {"Level621", Bubbles(621, 5)},
      {"Level622", Bubbles(622, 1)},
      {"Level623", Bubbles(623, 2)},
      {"Level638", Bubbles(638, 2)},
      {"Level646", Bubbles(646, 4)},
      {"Level648", Step("level648_tutorial_butterfly2")},
      {"Level696", Bubbles(696, 2)},
      {"Level920", Bubbles(920, 3)},
      {"Level921", Bubbles(921, 1)},
  });
}

// It covers the screen. Each step puts the label where it hides nothing.
TEMPLATE(HelpNextButton) {
  return Table{
      {"resource", "Button"},
      {"image", ""},
      {"text", ""},
      {"useFrames", false},
      {"clickOffset", {0, 0}},
      {"layer", 900},
      {"tag", "Clickable"},
      {"TapAnywhereLabel", PlacedText("Label", "Tap Anywhere to Continue", Center, {0, 20}, Table{
          {"widthLimit", 250},
          {"font", FontOfSize("NoteBubbleFont", 20)},
          {"textColor", "Rillane_White"},
          {"shadowColor", "Rillane_Black"},
          {"scripts", {"WiggleLoop"}},
      })},
      {"TutorialNextButton", With(FrameButton("Next", "N", BottomRight, -4), Table{{"enterKey", true}})},
  };
}

namespace {

// Gives only the label's offset; its text, font and wiggle have to come from `HelpNextButton`.
Value NextButtonWithLabelAt(const Value& offset) {
  return Table{{"resource", "HelpNextButton"}, {"TapAnywhereLabel", Table{{"alignmentOffset", offset}}}};
}

}  // namespace

TEMPLATE(HelpNextButtonLow) {
  // Counted from the middle, with positive values further down.
  return NextButtonWithLabelAt(Layout({.iphone5 = {0, 145}, .otherwise = {0, 135}}));
}
TEMPLATE(HelpNextButtonHigh) { return NextButtonWithLabelAt(Point{0, -75}); }

SCRIPT(Preshow_Tutorial, Actor views) {
  // The full size matters to `PlaceNextButton`, which reckons the label's offset from the middle
  // of the screen.
  views["TutorialNextButton"] = Table{{"resource", "HelpNextButton"}, {"size", Point(views.size)}, {"visible", false}};
  // Offset from the middle. A width of 320 gives 185 - 160 = 25; from 362 on, the minimum of 4
  // holds.
  const double besideSpins = HasSmallSpinButton() ? 75 : std::max(4.0, 185 - ScreenSize().x / 2);
  // Layer 901 keeps Skip above the Next button, which fills the screen on layer 900.
  views["TutorialSkipButton"] =
      With(FrameButton("Skip", "S", MidBottom, besideSpins), Table{{"layer", 901}, {"visible", false}});
  // With the setting on, the button still exists but stays hidden, so that lookups by name find
  // it.
  if (Config().Get("AlwaysShowTutorial") != true) SlideOn(views["TutorialSkipButton"], kSlideTime, "bottom");
}

// After a second, so that the caption is read.
SCRIPT(Tutorial_ShowNextButton, Actor views) {
  const Actor button = views["TutorialNextButton"];
  // Already up from an earlier step. A button that is still fading out is visible but inactive,
  // and goes on to be shown again.
  if (button.visible && button.active) return;
  ScriptDelay(1000);
  // Both are switched, the large button and the small one inside it, since hiding turns both off.
  button.active = button["TutorialNextButton"].active = true;
  FadeIn(button, kSlideTime);
}

// A second tap on the fading button would end the next step unread.
SCRIPT(Tutorial_HideNextButton, Actor views) {
  const Actor button = views["TutorialNextButton"];
  button.active = button["TutorialNextButton"].active = false;
  if (button.visible) FadeOut(button, kSlideTime);
}

SCRIPT(Cleanup_Tutorial, Actor views) {
  const Actor skip = views["TutorialSkipButton"];
  // Goes first, so that it does not cover the screen while the script waits for Skip to slide off.
  views["TutorialNextButton"].Destroy();
  if (skip.visible) SlideOff(skip, kSlideTime, "bottom", "wait");
  skip.Destroy();
}
