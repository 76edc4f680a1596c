// The dialogs that tell when the next life comes, and lead to the packs: when none is left, and from the top bar.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/Guide/AccountPrompts.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// Builds two countdown dialogs from one layout and one set of buttons. NoMoreLivesDialog closes
// itself when the supply has something again, while GetMoreLivesDialog stays and switches between
// waiting, full and infinite lives. The first can also be about tickets: DressForTickets changes
// its looks and sets isForTickets, which the buttons and the tick read to choose their supply and
// the dialog that follows.
MODULE(AppDialogs)

// No sale runs.
FUNCTION(bool, ShouldShowTagSaleDialog) { return false; }

// A base that other dialogs name as their resource, to get its frame, its slides and its
// CancelButton. A change here reaches those too.
TEMPLATE(LivesDialog) {
  return Table{
      {"resource", "LargeLongerDialog"},
      {"introScriptName", "SlideDownIntroDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffIntroDialog_TopBar"},
      {"CancelButton", Table{{"resource", "CancelButton"}}},
  };
}

namespace {

void ShowPacks(Actor dialog) {
  // Tickets are asked about first, because lives.CanBuy() only decides between the two kinds of
  // life packs.
  if (dialog["isForTickets"]) ShowDialog("BuyPowerupDialog_ForTickets");
  else if (lives.CanBuy()) ShowDialog("BuyPowerupDialog_MultiplePricePointsForLives");
  else ShowDialog("BuyPowerupDialog_MultiplePricePointsForInfiniteLives");
}

void Decline(Actor dialog) {
  // A flag that was not set counts as lives, so the prompt follows unless DressForTickets has run.
  if (!dialog["isForTickets"]) ShowAskFriendsPrompt();
}

void CountDownToAny(Actor dialog) {
  // The flag is read anew with each tick, so the countdown follows the tickets as soon as the
  // dialog has been dressed for them.
  const Refill& supply = dialog["isForTickets"] ? tickets : lives;
  if (supply.HasAny()) dialog.Call("Close");
  dialog["TimeToNextLife"].text = supply.CountdownToAny();
}

void CountDownToNext(Actor dialog) {
  // Infinite is ruled out before full: with infinite lives and none pending, isFull is false, and
  // the time to the end of the infinite lives stays visible.
  const bool isInfinite = lives.IsInfinite(), isFull = !isInfinite && !lives.IsPending();
  dialog["TextLabel"].visible = dialog["TimeToNextLife"].visible = !isFull;
  dialog["FullLabel"].visible = isFull;
  dialog["TextLabel"].text = STRINGS(isInfinite ? "InfiniteLives" : "Time To Next Life");
  dialog["TimeToNextLife"].text = Countdown(isInfinite ? lives.TimeToInfiniteEnd() : lives.TimeToNext());
}

void DressForTickets(const Actor& dialog) {
  // What follows sets fixed values, so it does no harm if both ChooseForm and the Preshow script
  // run it on one dialog.
  dialog["isForTickets"] = true;
  dialog["titleText"].text = STRINGS("No More Tickets");
  dialog["HeartIcon"].image = "Ticket_purchase.png";
  dialog["TextLabel"].text = STRINGS("Time To Next Ticket:");
  dialog["MoreLivesNowButton"].text = STRINGS("Get More Tickets");
  dialog["MoreLivesNowButton"]["Heart"].image = "Ticket_Small.png";
  // SaleTag hangs inside MoreLivesNowButton and not directly in the dialog, hence FindChild
  // instead of the plain index.
  for (const char* name : {"GetNotificationSwitch", "GetNotificationLabel", "SaleTag"}) {
    dialog.FindChild(name).visible = false;
  }
}

void ChooseForm(Actor dialog, Value wanted) {
  const bool isOnMountain = isTicketMode || CurrentLevel().Kind() == GameKind::Mountain;
  // Without "Tickets" as the argument, the ticket mode or the kind of the current level decides.
  if (wanted == "Tickets" || isOnMountain) DressForTickets(dialog);
}

const std::vector<DialogClass::Button> kButtons = {{"MoreLivesNowButton", ShowPacks}, {"CancelButton", Decline}};
const DialogClass noMoreLivesDialog("NoMoreLivesDialog", {.open = ChooseForm, .buttons = kButtons});
// CountDownToNext is the open handler as well as the tick, so the labels needn't wait for the
// first tick to be right.
const DialogClass getMoreLivesDialog("GetMoreLivesDialog", {.open = CountDownToNext, .buttons = kButtons});

// The size is fixed and resizeOnSetImage is off, so DressForTickets can put a ticket in the
// heart's place without changing the size.
Value Heart(const char* image, const char* motion) {
  return PlacedImage(image, MidTop, {0, 72},
                     Table{{"resizeOnSetImage", false}, {"size", {110, 110}}, {"scripts", {motion}}});
}

Value MoreLivesNowButton() {
  return PlacedText("AppMenuBigButton_arrow_heart", "More Lives Now", MidBottom, {0, kFootY}, Table{
      {"size", {250, 58}},
      {"font", FontOfSize("AppButtonFont", 27)},
      {"textWidthLimit", 186},
      {"shortcutKey", "m"},
      {"SaleTag", Placed("SaleTag", Center, {-10, -6}, Table{
          {"alignTo", BottomRight},
          {"OnPostSpawn", [](Actor self) {
             // ShouldShowTagSaleDialog answers false, so the tag shows only while the constant
             // DebugSaleTags is true.
             self.visible = ShouldShowTagSaleDialog() || CONFIG::RetrieveConst("DebugSaleTags") == true;
           }},
      })},
  });
}

// `more` brings what differs: the tick, the heart and the extra labels. The names TextLabel and
// TimeToNextLife must stay, since both tick handlers or DressForTickets look them up.
Value Countdown(const char* titleKey, const char* captionKey, const Value& more) {
  return With(TitledDialog(titleKey, Table{
      {"resource", "LivesDialog"},
      {"DialogInsert", DialogInsert(58, 272)},
      {"TextLabel", PlacedText("AppDialogBoldLabel", captionKey, MidTop, {0, 200}, Table{{"widthLimit", 260}})},
      {"TimeToNextLife", Placed("AppDialogSmallLabel", Center, {0, 48}, Table{
          {"font", FontOfSize("DialogFont", 24)},
          {"pointPanel", PlacedImage("GamePanel_ScoreMeter_Banner.png", Center, {}, Table{{"zorder", -1}})},
          {"zorder", 1},
      })},
      {"MoreLivesNowButton", MoreLivesNowButton()},
  }), more);
}

}  // namespace

// It leaves as soon as there is one again. On the mountain, or when it is opened with "Tickets", it is about those.
TEMPLATE(NoMoreLivesDialog) {
  return Countdown("No More Lives", "Time To Next Life:", Table{
      {"Tick", CountDownToAny},
      {"HeartIcon", Heart("Heart_noMore.png", "SqueezeSquareLoop")},
      {"GetNotificationLabel", PlacedText("NotificationLabel", "Notifications", MidRight, {-10, 93},
                                          Table{{"alignTo", Center}, {"widthLimit", 120}})},
      {"GetNotificationSwitch", Placed("NotificationSwitch", Center, {50, 93})},
  });
}

// Gives the ticket form whatever the level is, without the argument that ChooseForm looks for.
SCRIPT(Preshow_NoMoreLivesDialog_Tickets, Actor dialog) { DressForTickets(dialog); }

TEMPLATE(GetMoreLivesDialog) {
  // FullLabel stands nearly where the time does, at 40 against 48 below the centre. They don't
  // collide because CountDownToNext shows one and hides the other.
  return Countdown("Get More Lives", "Time To Next Life", Table{
      {"Tick", CountDownToNext},
      {"Heart", Heart("Heart_add.png", "HeartBeatLoop_dialog")},
      {"FullLabel", PlacedText("AppDialogDataLabel", "Lives.Full", Center, {0, 40}, Wrapped(250, 110))},
  });
}
