// The wooden panels that tell what a level asks for: its goal, the scores of its stars, what the lab event counts. Each
// slides in from the top and leaves after some seconds, or at a tap.

#include "App/Scripts/Look/GameKinds.h"
#include "App/Scripts/Play/Flow/Flow.h"
#include "App/Scripts/Texts/Translations.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

// Builds a hidden button as large as the screen, hangs a wooden panel with a title, a character
// and some lines on it, and plays its whole visit. The order matters: the panel must be filled
// before it is moved clear of the spin button, since that step measures the last line and the
// character, and it must be moved before it slides on. Taps and the waiting script share one
// field, `wasClicked`. The dialogs return only after the visit, when the flash is already fading
// towards its end.
MODULE(AppGameAnimations)

namespace {

// Who stands for each land, by their names in the cast of the scenes.
constexpr const char* CharactersByLand[] = {
    "Dedizo", "Otter", "Bear", "Bat", "Lemur",                     // 1
    "Jaguar", "Marmot", "Fox", "Monkey", "Jaguar",
    "RedPanda", "StBernard", "Polecat", "Bull", "Monkey",          // 11
    "Jackrabbit", "Caracal", "Lion", "Cat", "Sheriff",
    "GiantPanda", "Wolf", "Mouse", "Narwhal", "SpacePup",          // 21
    "LeftTwin", "Griffin", "Penguin", "Goat", "RedFox",
    "Jackal", "Jackalope", "Raccoon", "Parrot", "Owl",             // 31
    "SeaLion", "Platypus", "Hummingbird", "Squirrel", "Retriever",
    "Leopard", "Crane", "SpacePup", "Bat", "Sloth",                // 41
    "Goat", "Raccoon", "Horse", "Marmot", "Dedizo",
    "Caracal", "StBernard", "Hummingbird", "Penguin", "Bear",      // 51
    "Owl", "RedFox", "Squirrel", "Crane", "Cat",
    "Leopard", "Jackrabbit", "Parrot", "Unicorn", "SpacePup",      // 61
    "SeaLion", "Raccoon", "Retriever", "Narwhal", "Jaguar",
    "RedPanda", "Platypus", "Raccoon", "GiantPanda", "Jackalope",  // 71
    "Fox", "Monkey", "Wolf", "Leopard", "Lemur",
    "SpacePup", "Goat", "Bear", "Lion", "Bat",                     // 81
    "Hummingbird", "RedFox", "Owl", "Marmot", "LeftTwin",
    "Sheriff", "Mouse", "Squirrel", "Caracal", "Bear",             // 91
    "Leopard", "Goat", "RedPanda", "Dedizo", "DiscoDedizo",
    "Griffin", "Marmot", "RedFox", "StBernard", "Raccoon",         // 101
    "Lemur", "Squirrel", "Jackal", "Jackrabbit", "Penguin",
    "SpacePup", "Fox", "Cat", "Unicorn", "Parrot",                 // 111
    "Retriever", "ZaderOvov", "Platypus", "Otter", "Jackalope",
    "RedPanda", "SeaLion", "Bison", "Bull", "Narwhal",             // 121
    "Lion", "Sheriff", "Crane", "Bear", "Hummingbird",
    "RedPanda", "Tanuki", "Leopard", "SpacePup", "Sloth",          // 131
    "Bat", "LeftTwin", "Marmot", "Bear", "Squirrel",
    "Mouse", "Sheriff", "Monkey", "Goat", "Jaguar",                // 141
    "Leopard", "Lemur", "Otter", "Dedizo", "DiscoDedizo",
};

// Lands count from 1 and the table from 0, so land 11 takes entry 10, "RedPanda". Games that are
// no levels, a missing land and a land beyond the table all get "Dedizo". A new name needs a
// matching "Cutscene" resource, because `PutOnSign` builds the figure from it.
std::string CharacterOf(const Value& stats, bool isLevelGame) {
  const int land = isLevelGame && stats["land"] ? stats["land"].Integer() : 0;
  return land >= 1 && land <= std::ssize(CharactersByLand) ? CharactersByLand[land - 1] : "Dedizo";
}

std::string TitleOf(const Value& stats, bool isLevelGame) {
  const std::string name = LevelTitle(ToText(stats["levelName"]));
  // Only a level that isn't hidden shows its number. French sets a space before the colon, as in
  // "12 : " against "12: ".
  if (!isLevelGame || stats["hiddenLevel"]) return name;
  return ToText(stats["levelNumber"]) + (Language() == "fr" ? " : " : ": ") + name;
}

// It is as large as `cover`, so that a tap anywhere reaches it.
Actor AddFlash(const Actor& parent, const Actor& cover, const char* name, double y) {
  // Starts invisible, so that nothing shows while the panel is being filled and moved; `Present`
  // brings it on. The click handler ignores clicks sent by other buttons, and for its own only
  // sets `wasClicked`, which `HoldUnlessTapped` looks at on each tick.
  const Actor flash = CreateInstance(Table{
      {"resource", "Button"},
      {"name", name},
      {"layer", 5},
      {"alignment", Center},
      {"alignmentOffset", {0, y}},
      {"useFrames", false},
      {"size", Point(cover.size)},
      {"visible", false},
      {"wasClicked", false},
      {"ORVO_BUTTONCLICK", +[](Value event) {
        if (event["sender"] != event["receiver"]) return false;
        event["receiver"].Set("wasClicked", true);
        return true;
      }},
  });
  flash.AddObserver("ORVO_BUTTONCLICK");
  parent.AddChild(flash);
  return flash;
}

// On the upper edge of the sign.
void PutOnSign(const Actor& sign, const std::string& character) {
  constexpr double kTallest = 140, kEdge = 154;
  const Actor figure = CreateInstance("Cutscene" + character);
  figure.name = "characterImg";
  figure.ClearLayer();
  figure.alignTo = MidTop;
  figure.alignmentOffset = {0, kEdge};
  // Scaling from the feet keeps them on the edge of the sign, here and when
  // `KeepClearOfSpinButton` shrinks the figure again.
  figure.scalingPoint = MidBottom;
  // Figures up to 140 high keep their size, and one of 175 is scaled by 0.8 to 140. From 200 on
  // the factor stays at 0.7, so one of 300 still stands 210 high.
  const double scale = std::clamp(kTallest / figure.height, 0.7, 1.0);  // the sloth hangs from beyond the screen
  figure.extraScale = {scale, scale};
  figure.visible = true;
  sign.AddChild(figure);
}

// `holder` is the flash itself or an actor inside it. The character hangs below the background,
// two levels down, and is found again by its name "characterImg". The orders -1 and 1 keep the
// wood behind the lines and the title before it.
void AddPanel(const Actor& holder, const std::string& title, const std::string& character) {
  holder["backgroundLayer"] = Table{
      {"resource", "Actor"},
      {"image", "WoodPanel_Big_Characters.png"},
      {"alignment", Center},
      {"alignmentOffset", {0, -90}},
      {"zorder", -1},
  };
  PutOnSign(holder["backgroundLayer"], character);
  holder["levelName"] = Table{
      {"resource", "AppTitleDialogLabel"},
      {"font", FontOfSize("DialogBoldFont", 28)},
      {"alignment", Center},
      {"alignmentOffset", {0, -62}},
      {"zorder", 1},
      {"widthLimit", 226},
      {"text", title},
  };
}

Value TextLine(const Value& text, double fontSize, double y, double heightLimit) {
  return Table{
      {"resource", "GameLabelBold"},
      {"font", FontOfSize("DialogFont", fontSize)},
      {"alignment", Center},
      {"alignmentOffset", {0, y}},
      {"wrapLimit", 200},
      {"heightLimit", heightLimit},
      {"text", text},
  };
}

// The icon's right edge lies `gap` to the left of the star. Icons are 20 wide, so one with a gap
// of 10 fills the space from 10 to 30, and one with a gap of 30 starts just where that ends. A row
// can thus hold both.
Value IconLeftOfStar(const Value& image, double gap) {
  return Table{
      {"resource", "Actor"},
      {"image", image},
      {"size", {20, 20}},
      {"alignment", MidRight},
      {"alignTo", MidLeft},
      {"alignmentOffset", {-gap, 0}},
  };
}

void AddStarRow(const Actor& holder, int number, const Value& stats, GameKind kind) {
  const std::string name = "Star" + std::to_string(number);
  // Rows lie 25 apart around the middle one: stars 1, 2 and 3 get the offsets -25, 0 and 25.
  // Without star goals the row keeps its star but has an empty text.
  holder[name] = Table{
      {"resource", "Actor"},
      {"image", StarBesideItsScore(kind, number)},
      {"size", {20, 20}},
      {"alignment", Center},
      {"alignmentOffset", {-40, 25 * (number - 2)}},
      {"Star_text", Table{
        {"resource", "GameLabel"},
        {"font", FontOfSize("DialogFont", 24)},
        {"alignment", MidLeft},
        {"alignTo", MidRight},
        {"alignmentOffset", {20, 0}},
        {"widthLimit", 80},
        {"text", HasStarGoals(stats) ? Int2Comma(GoalScore(stats, number).Number()) : ""},
      }},
  };
  if (const Value piece = WorkerImage(stats, number)) holder[name][name + "_Worker"] = IconLeftOfStar(piece, 10);
  // At most one row gets this icon, the one whose star the quest asks for.
  if (QuickQuest::StarToWin(CurrentLevel()) == number) {
    holder[name]["quickQuestIcon"] = IconLeftOfStar(QuickQuest::GetImagePath(false, 0.34), 30);
  }
}

// On a short screen the spin button would cover the last lines.
void KeepClearOfSpinButton(const Actor& flash, const Actor& lastLine) {
  const Actor button = ViewsOf(flash)["SpinButton"], figure = flash.FindChild("characterImg");
  // Measured on the screen, as the two hang in different parents. With y growing downwards, a last
  // line that ends at 420 over a button that begins at 400 is covered by 20, and the whole flash
  // moves up by 20. A hidden button covers nothing.
  const double covered = lastLine.GetGlobalPoint(MidBottom).y - button.GetGlobalPoint(MidTop).y;
  if (!button.visible || covered <= 0) return;
  flash.alignmentOffset = Point(flash.alignmentOffset) - Point{0, covered};
  // Measured after the move, since the move itself can push the head off the screen. With the head
  // at -30 and the feet at 120, the figure is scaled by 120 / 150 = 0.8, and its head comes to lie
  // at 0.
  const double top = figure.GetGlobalPoint(MidTop).y, foot = figure.GetGlobalPoint(MidBottom).y;
  if (top < 0) figure.extraScale = Point(figure.extraScale) * (foot / (foot - top));
}

// Counts script ticks, not milliseconds. Nothing sets `wasClicked` back, so after a tap any later
// hold on the same flash ends at once too.
void HoldUnlessTapped(const Actor& flash, int ticks) {
  for (; ticks > 0 && !flash["wasClicked"]; --ticks) ScriptBreak();
}

void Present(const Actor& flash) {
  PlaySound("slot_machine_win_23.ogg");
  SlideOn(flash, 250, "top", "wait");
  // Untouched, the flash stays for 125 ticks, and the leaving sound starts 18 ticks ahead of the
  // motion. A tap in the first hold skips the second as well, so that sound and motion start
  // together.
  HoldUnlessTapped(flash, 125);
  PlaySound("slot_machine_win_23_reverse.ogg");
  HoldUnlessTapped(flash, 18);
  // A short dip of 10 before it goes up. The slide and the fade then take the same 250 ms, and the
  // fade destroys the flash, so callers must not use it after `Present`.
  SlideAndWait(flash, Point(flash.position) + Point{0, 10}, 150);
  SlideOff(flash, 250, "top");
  FadeOutAndDestroy(flash, 250);
}

}  // namespace

void ShowGoalDialog(const Actor& parent, const Actor& cover, const Value& goal1, const Value& goal2, const Value& stats,
                    bool isLevelGame) {
  // Half of what the cover has beyond 512 moves the panel up: a height of 612 gives -50. Covers
  // below 512 get the usual -25.
  const double onAndroid = cover.height < 512 ? -25 : -(cover.height - 512) / 2;
  const Value y = Layout({.iphoneX = -110, .android = onAndroid, .otherwise = -25});
  const Actor flash = AddFlash(parent, cover, "GoalFlash", y.Number());
  AddPanel(flash, TitleOf(stats, isLevelGame), CharacterOf(stats, isLevelGame));
  flash["goalText1"] = TextLine(goal1, 28, -12, 28);
  flash["goalText2"] = TextLine(goal2, 22, 12, 30);
  KeepClearOfSpinButton(flash, flash["goalText2"]);
  Present(flash);
}

SCRIPT(ShowGoalDialog, Actor parent, Actor cover, Value goal1, Value goal2, Actor, Value stats, bool isLevelGame) {
  ShowGoalDialog(parent, cover, goal1, goal2, stats, isLevelGame);
}

SCRIPT(ShowLabEventGoalDialog, Actor parent, Actor cover, Actor, std::string levelName, double eventScore) {
  const Value y = Layout({.iphoneX = -110, .otherwise = -25});
  const Actor flash = AddFlash(parent, cover, "LabGoalFlash", y.Number());
  // Without an event the lab's own is used. It has to stay a reference, because the next line
  // compares addresses to tell the lab, which shows a high score, from other events, which show a
  // total. A copy would never match.
  const TimedEvent& event = EventOfGame() ? *EventOfGame() : levelLab;  // the tournament plays here too
  const char* const soFar = &event == &levelLab ? "HighScoreFMT" : "TotalScoreFMT";
  AddPanel(flash, LevelTitle(levelName), "Dedizo");
  flash["metricText"] = TextLine(STRINGS(event.kind.metricDescription), 22, -24, 25);
  flash["currentScoreText"] = TextLine(Format(STRINGS("CurrentScoreFMT"), {Int2Comma(eventScore)}), 22, 0, 25);
  flash["highScoreText"] = TextLine(Format(STRINGS(soFar), {Int2Comma(event.Score())}), 22, 24, 25);
  KeepClearOfSpinButton(flash, flash["highScoreText"]);
  Present(flash);
}

SCRIPT(ShowStarsDialog, Actor parent, Actor cover, Actor, Value stats, bool isLevelGame) {
  const Value y = Layout({.iphoneX = -130, .otherwise = -40});
  const Actor flash = AddFlash(parent, cover, "GoalFlash", y.Number());
  // One holder for the panel and the rows puts them all 20 lower together. The flash bears the
  // same name as that of the goal dialog, the name by which `SlideAndClearGameScreen` looks for a
  // flash to destroy.
  flash["goalText"] = Table{{"resource", "Actor"}, {"alignment", Center}, {"alignmentOffset", {0, 20}}};
  AddPanel(flash["goalText"], TitleOf(stats, isLevelGame), CharacterOf(stats, isLevelGame));
  for (int number = 1; number <= 3; ++number) AddStarRow(flash["goalText"], number, stats, KindOf(stats, isLevelGame));
  KeepClearOfSpinButton(flash, flash["goalText"]["Star3"]);
  Present(flash);
}
