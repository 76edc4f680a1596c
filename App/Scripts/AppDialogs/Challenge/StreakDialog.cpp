// The way to the daily challenge leads past its streak: a row for each of seven days, and what a day's medal paid.

#include <optional>

#include "App/Scripts/AppDialogs/Challenge/ChallengeDialog.h"
#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "App/Scripts/AppDialogs/Kit/TimeLeft.h"
#include "App/Scripts/Look/GameKinds.h"
#include "App/Scripts/MapScreen/Winnings.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Map/MapView.h"
#include "Host/Screen/Showing.h"
#include "Host/System/TimeOfDay.h"
#include "Host/Widgets/ScrollableAreaObject.h"
#include "OrvoEngine/Scripts/Localization.h"

// Leads the player to the daily challenge by way of the streak dialog, and pays out the reward of
// a streak. ShowDailyChallenge shows a welcome the first time and then the StreakDialog, whose
// Play button opens the ChallengeDialog. The list is built by ListDays from the stored results and
// built again each time a new day begins. The reward dialog stands apart: it is opened with a day,
// and Claim sends off the amount that TellReward has put into the dialog.
MODULE(AppDialogs)

// On the map nothing else comes between the two.
SCRIPT(ShowDailyChallenge, Actor) {
  // Held until the script returns, so it spans the wait for the welcome dialog. Away from the map
  // there is nothing to hold and it stays empty.
  std::optional<MapView::Busy> busy;
  if (TheMap()) busy.emplace(*TheMap());
  if (!HasSeen("DailyChallenge", "Welcome")) AwaitDialog("WelcomeToDailyChallengeDialog");
  SetSeen("DailyChallenge", "Welcome", true);
  ShowDialog("StreakDialog");
}

namespace {

// The medal, check and lock share one centre, 38 from the row's right edge, whatever their size.
// The size stays fixed when the image is set, which FillDay relies on when it swaps the medal's
// picture.
Value Mark(const char* image, double side) {
  return PlacedImage(image, Center, {-38, 0},
                     Table{{"alignTo", MidRight}, {"size", {side, side}}, {"resizeOnSetImage", false}});
}

// Medal 1 is gold, 3 is bronze, 0 is none.
void FillDay(const Actor& row, int day, int currentDay, int medal) {
  row["DayNumber"].text = STRINGS("Day") + " " + std::to_string(day);
  row["JumpImage"]["Amount"].text = std::to_string(DailyChallenge::GoldForStreak(day));
  row["Medal"].visible = medal > 0;
  // A day without a medal shows the check and the time left if it is today, and the lock
  // otherwise, be it past or still to come.
  row["Check"].visible = row["TimeToPlay"].visible = medal == 0 && day == currentDay;
  row["Lock"].visible = medal == 0 && day != currentDay;
  // GoalImage counts the other way, by stars: silver, medal 2, asks for 2 and bronze, medal 3, for
  // 1. Gold keeps the picture from the template, so the row has to be a fresh one.
  if (medal == 2 || medal == 3) row["Medal"].image = GoalImage(GameKind::Challenge, 4 - medal, true);
}

// The day before the current one stays in view.
void ListDays(const Actor& dialog) {
  const int currentDay = DailyChallenge::DayOfStreak(Today());
  ListOf(dialog).RemoveRows();
  for (int day = 1; day <= DailyChallenge::kDaysOfStreak; ++day) {
    // Counts back from today: on day 3 of the streak, day 1 is two days ago and day 3 is today.
    // Days to come are not looked up and count as 0 stars.
    const int stars = day <= currentDay ? DailyChallenge::ResultOf(Today() - currentDay + day).stars : 0;
    // Turns stars into medals: 3 stars give 1, gold, and 1 star gives 3, bronze. No stars stay 0
    // and do not become 4.
    FillDay(AddRow(dialog, "StreakView"), day, currentDay, stars > 0 ? 4 - stars : 0);
  }
  // Rows count from 0, so on day 5 index 3 is day 4. On day 1 the result would be -1, which is
  // raised to 0.
  ScrollToRow(dialog, ListedRows(dialog)[std::max(0, currentDay - 2)]);
}

// Never returns by itself, so the dialog starts it as a script of its own instead of calling it on
// opening.
void FollowDays(Actor dialog) {
  for (;; AwaitTomorrow()) ListDays(dialog);
}

const DialogClass streakDialog("StreakDialog", {
    .open = [](Actor dialog) { dialog.RunScript(MakeFunction(FollowDays)); },
    .buttons = {{"okayButton", [] { ShowDialog("ChallengeDialog"); }}},
});

}  // namespace

TEMPLATE(StreakView) {
  return BannerRow(Table{
      {"JumpImage", PlacedImage("Gold_3bars.png", MidLeft, {14, -2}, Table{
          {"size", {46, 46}},
          {"Amount", Placed("AppTitleDialogLabel", BottomRight, {8, 4}, Table{{"fontSize", 22}})},
      })},
      {"DayNumber", Placed("AppTitleDialogLabel_smaller", Center, {0, -13},
                           Table{{"fontSize", 22}, {"widthLimit", 125}})},
      {"TimeToPlay", TimeLeft(Placed("AppDialogSmallLabel", Center, {0, 12}, Table{
          {"fontSize", 18},
          {"widthLimit", 125},
      }), TimeLeftOfChallenge)},
      {"Medal", Mark("Medal_big_gold.png", 54)},
      {"Check", Mark("Check.png", 40)},
      {"Lock", Mark("FeatureLock.png", 36)},
  });
}

// For a row that is opened with its values; `medal` counts as in FillDay, with 1 for gold.
SCRIPT(Preshow_StreakView, Actor row, Value gateName, int day, int currentDay, int medal) {
  FillDay(row, day, currentDay, medal);
}

TEMPLATE(StreakDialog) {
  return TitledDialog("Daily Challenge", Table{
      {"introScriptName", "SlideFromRightDialog"},
      {"dialogExitScriptName", "SlideOffRightDialog"},
      {"TextLabel", PlacedText("AppDialogBoldLabel", "Come back every day for\nincreasingly better rewards!", MidTop,
                               {0, 54}, Wrapped(280, 44, Table{{"fontSize", 18}}))},
      {"ScrollableArea", ScrollList(102, {kBannerWidth, 236})},
  }, FramedFoot("okayButton", "Play", Table{{"enterKey", true}, {"shortcutKey", "o"}}));
}

namespace {

void TellReward(Actor dialog, int day) {
  const int gold = DailyChallenge::GoldForStreak(day);
  // `gold` is the amount and `Gold` the picture; the two differ only in case, and Claim needs
  // both.
  dialog["gold"] = gold;
  dialog["explanationText"].text = Format(STRINGS("StreakRewardFormat"), {day, gold});
  FireConfetti(dialog);
}

void Claim(Actor dialog) { SendHome(dialog["Gold"], {"Gold", dialog["gold"].Integer()}); }

const DialogClass rewardDialog("DailyChallengeStreakRewardDialog", {
    .open = TellReward,
    .buttons = {{"claimButton", Claim}},
});

}  // namespace

// The glows and the gold share the point {0, -60}, so they have to move together.
TEMPLATE(DailyChallengeStreakRewardDialog) {
  return TitledDialog("Daily Challenge", With(Glows({0, -60}), Table{
      {"Gold", PlacedImage("Gold_3bars.png", Center, {0, -60}, Table{{"size", {110, 110}}, {"zorder", 2}})},
      {"explanationText", Placed("AppDialogBoldLabel", Center, {0, 65}, Wrapped(260, 90, Table{{"fontSize", 22}}))},
  }), ClaimFoot("claimButton", "Claim", Table{{"clickSound", "coin_magic_05.ogg"}}));
}
