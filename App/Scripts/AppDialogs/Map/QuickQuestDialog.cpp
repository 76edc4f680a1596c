// The quick quest: a cup for each of its levels, the time that is left, and the prizes. A cup that was just won turns
// to gold before the player's eyes.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/AppDialogs/Kit/TimeLeft.h"
#include "App/Scripts/MapScreen/Winnings.h"
#include "Host/Core/Format.h"
#include "Host/Guide/NewsFeed.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Map/MapView.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Sounds.h"

// Shows the quest's levels as a row of cup buttons and celebrates what was just won. setUp builds
// the cups afresh, on opening and when Renew returns true on a Tick, and then starts one of two
// celebrations as a script on iconsNode. LevelToShow ties the steps together: Cup leaves that
// level ungilded, and CelebrateNewCup turns it to gold after setting the value to -1. The cup
// buttons and NextButton lead to a level on the map, and closing the dialog sends a completed
// quest's prizes home.
MODULE(AppDialogs)

namespace {

constexpr const char* kCupSounds[] = {"coin_magic_03.ogg", "coin_magic_03_2.ogg", "coin_magic_03_7.ogg"};

// The index counts from 0 in Levels(), while the map gets the level's own number. Without a map
// nothing happens.
void GoToLevel(int index) {
  if (TheMap()) TheMap()->Call("GoToLevel", {QuickQuest::Levels()[index].number});
}

void GoToFirstLevelNotWon() {
  for (int index = 0; index < std::ssize(QuickQuest::Levels()); ++index) {
    if (!QuickQuest::Levels()[index].isWon) return GoToLevel(index);
  }
}

Value Cup(int index) {
  // A cup that was just won is drawn as if it were not, so that TurnToGold has something to
  // change. With LevelToShow at -1, a won cup is golden from the start.
  const bool isGolden = QuickQuest::Levels()[index].isWon && index != QuickQuest::LevelToShow();
  const Value picture = Table{{"size", {76, 76}}, {"resizeOnSetImage", false}};
  return Table{
      {"resource", "Button"},
      {"name", Format("LevelButton%d", {index + 1})},
      {"image", ""},
      {"size", {84, 98}},
      {"cup", PlacedImage(QuickQuest::GetImagePath(isGolden, 1), MidTop, {}, picture)},
      {"buttonClosesDialog", true},
      {"OnButtonClick", [index](Actor) { GoToLevel(index); }},
      {"levelLabel", Placed("AppDialogBoldLabel", MidBottom, Point{}, Table{
          {"text", Format(STRINGS("Level %s"), {QuickQuest::Levels()[index].number})},
          {"fontSize", 17},
          {"widthLimit", 82},
      })},
  };
}

// Waits before it acts, so it has to run inside a script, and several calls in a row turn the cups
// one after another.
void TurnToGold(const Actor& cup, const Actor& dialog, double delay, const char* sound) {
  ScriptDelay(delay, "DialogTimers");
  cup.image = QuickQuest::GetImagePath(true, 1);
  ScaleIn(cup, Point{2, 2}, 500);
  PlaySound(sound);
  FireEffects(dialog, cup, {"StarToss1.bigger.yellow.less"});
}

void CelebrateQuest(const Actor& dialog) {
  const std::vector<Actor> cups = dialog["iconsNode"].children();
  PlaySound("slot_machine_win_21.ogg");
  for (size_t i = 0; i < cups.size(); ++i) {
    // The first cup waits 1000, the later ones 250 each. The three sounds go round: the fourth
    // cup, i = 3, gets the first sound again.
    TurnToGold(cups[i]["cup"], dialog, i == 0 ? 1000 : 250, kCupSounds[i % std::size(kCupSounds)]);
  }
  ScriptDelay(500, "DialogTimers");
  PlaySounds({"pop3.ogg", "slot_machine_win_05.ogg"});
  FireEffects(dialog, dialog["rewardsNode"], {"StarBurst_Blue_Small"});
  PopKeepScale(dialog["rewardsNode"]);
  ScriptDelay(250, "DialogTimers");
  PlaySound("magicwand.ogg");
  CheerWithConfetti(dialog);
}

void CelebrateNewCup(const Actor& dialog) {
  // Cup names count from 1, so index 2 is LevelButton3. At -1 the name is LevelButton0, which Cup
  // does not make, and the test below skips the celebration.
  const Actor cup = dialog["iconsNode"][Format("LevelButton%d", {QuickQuest::LevelToShow() + 1})];
  // Reset before TurnToGold waits, so that a rebuild in the meantime draws the cup golden and does
  // not celebrate it again.
  QuickQuest::SetLevelToShow(-1);
  if (cup) TurnToGold(cup["cup"], dialog, 500, kCupSounds[0]);
}

void setUp(Actor dialog) {
  const bool isComplete = QuickQuest::IsComplete();
  const Actor cups = dialog["iconsNode"];
  // A celebration may still be running on this node with cups that are about to be destroyed, so
  // it is stopped first.
  cups.KillAllScripts();
  cups.DestroyAllChildren();
  for (int index = 0; index < std::ssize(QuickQuest::Levels()); ++index) cups.AddChild(CreateInstance(Cup(index)));
  dialog["descriptionLabel"].text = isComplete ? STRINGS("QuickQuestWinFMT2") : QuickQuestDescription();
  dialog["timeRemainingLabel"].visible = !isComplete;
  dialog["NextButton"].text = STRINGS(isComplete ? "Next" : "Play!");
  // The celebrations wait between their steps, so they run as a script. It belongs to iconsNode,
  // where the KillAllScripts above can stop it.
  cups.RunScript(MakeFunction([dialog, isComplete] { (isComplete ? CelebrateQuest : CelebrateNewCup)(dialog); }));
}

void FollowTheClock(Actor dialog) {
  if (QuickQuest::Renew()) setUp(dialog);
}

// However he leaves.
void SendPrizesHome(Actor dialog) {
  if (!QuickQuest::IsComplete() || !NextToShow("QuickQuest")) return;
  const std::vector<Actor> prizes = dialog["rewardsNode"]["layout"].children();
  // Pictures and Prizes() go by the same index, so rewardsNode has to lay them out in the same
  // order.
  for (size_t i = 0; i < prizes.size(); ++i) SendHome(prizes[i], QuickQuest::Prizes()[i]);
}

const DialogClass quickQuestDialog("QuickQuestDialog", {
    .open = setUp,
    .buttons = {{"NextButton", GoToFirstLevelNotWon}},
    .close = SendPrizesHome,
});

}  // namespace

TEMPLATE(QuickQuestDialog) {
  const Value time = Placed("AppDialogLabel", MidTop, {0, 54}, Table{{"fontSize", 19}, {"widthLimit", 270}});
  const auto timeLeft = [] { return STRINGS("Ends in ") + LongCountdown(QuickQuest::TimeLeft()); };
  return TitledDialog("Quick Quest!", Table{
      {"introScriptName", "DropDialog_TopBar"},
      {"dialogExitScriptName", "RaiseDialog_TopBar"},
      {"Tick", FollowTheClock},
      {"timeRemainingLabel", TimeLeft(time, timeLeft)},
      {"iconsNode", Placed("LayoutBox", MidTop, {0, 82}, Table{{"isVertical", false}, {"margin", 6}})},
      {"descriptionLabel", Placed("AppDialogSmallLabel", Center, {0, 2}, Wrapped(270, 58))},
      {"rewardsNode", Placed("QuickQuestRewardsNode", Center, {0, 84}, Table{{"extraScale", 0.75}})},
      {"character", PlacedImage("Lemur.png", BottomRight, {-4, -76}, Table{{"size", {78, 90}}})},
  }, FramedFoot("NextButton", "Play!", Table{{"enterKey", true}, {"scripts", {"SparkleLoop"}}}));
}
