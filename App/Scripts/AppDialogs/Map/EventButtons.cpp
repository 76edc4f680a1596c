// The map's buttons for offers and timed events. They keep nothing: each tick they ask their offer or event.

#include "App/Scripts/AppDialogs/Kit/TimeLeft.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Actor/Actor.h"
#include "Host/Guide/NewsFeed.h"
#include "Host/Managers/Events/TimedEvent.h"
#include "Host/Managers/Shop/Packs.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"

// Builds map buttons that start hidden and whose Tick shows or hides them by what their pack or
// news item answers. Two of the offers share PackButton, the timed events share EventButton, and
// the third offer has a layout of its own. The handlers hold references to the packs, events and
// news items, so those have to outlive the buttons.
MODULE(AppDialogs)

namespace {

// Hiding an offer asks first.
Value HideButton(const char* question, bool pausesGame, const char* alignment, Point offset) {
  // The question is the name of the dialog to open and is held as a bare pointer, so it has to
  // point to text that outlives the button, as the string literals below do.
  return Placed("DialogButton", Center, offset, Table{
      {"alignTo", alignment},
      {"image", "GiftBox_CloseButton.png"},
      {"zorder", 10},
      {"OnButtonClick", [question, pausesGame](Actor) {
         ShowDialog(question, {}, pausesGame);
         return true;
       }},
  });
}

// The label is given a function instead of a finished text, so the remaining time can be asked
// again while the button stands.
Value OfferTime(const Pack& pack, const Value& look) {
  return TimeLeft(Placed("AppDialogLabel", Center, Point{}, look), [&pack] { return pack.GetTimeRemainingText(); });
}

Value PackButton(const Pack& pack, const char* image, const Value& hideButton) {
  const Value look = Table{{"font", FontOfSize("DialogBoldFont", 19)}, {"fgColor", "Black"}, {"widthLimit", 70}};
  return Table{
      {"resource", "AppWhiteButton_small"},
      {"image", image},
      {"visible", false},
      {"HideButton", hideButton},
      {"timeRemainingPanel",
       PlacedImage("WhiteButton_small.png", MidBottom, {0, 30},
           Table{{"timeRemainingLabel", OfferTime(pack, look)}})},
      {"Tick", [&pack](Actor self) { self.visible = pack.DoShow(); }},
      {"OnButtonClick", [&pack](Actor) {
         pack.ShowDialog();
         return true;
       }},
  };
}

// It is there as long as the event's news. Until the player has a rank, the time stands alone in the middle.
Value EventButton(const TimedEvent& event, const char* uid) {
  // The item's action is read once, when the template is built, whereas its state, the rank and
  // the time are asked in the Tick.
  const FeedItem& news = NewsFeed::FindItem(uid);
  return Table{
      {"resource", "AppWhiteButton_small"},
      {"image", event.kind.name + std::string("_MapButton.png")},
      {"visible", false},
      {"action", news.tell().action},
      {"Tick", [&event, &news](Actor self) {
         self.visible = news.isOn();
         // A hidden button skips its texts; they are filled in the same tick that shows it again,
         // so no stale time appears.
         if (!self.visible) return;
         const std::string rank = event.GetRankText();
         self["rankLabel"].text = rank;
         self["timeRemainingLabel"].text = event.GetTimeRemainingText(true);
         // With a rank the time moves down to 11 while the rank stands at -9, which leaves 20
         // between them; the 22 to the right matches the rank label.
         self["timeRemainingLabel"].alignmentOffset = {22, rank.empty() ? 0.0 : 11.0};
       }},
      {"rankLabel", Placed("AppDialogLabel", Center, {22, -9}, Table{
          {"font", FontOfSize("DialogBoldFont", 20)},
          {"fgColor", "White"},
          {"highlightColor", "Rillane_DarkBlue"},
          {"shadowColor", "Rillane_DarkBlue"},
          {"widthLimit", 48},
      })},
      {"timeRemainingLabel", Placed("AppDialogLabel", Center, Point{}, Table{
          {"font", FontOfSize("AppGameFont", 16)},
          {"fgColor", "White"},
          {"widthLimit", 48},
      })},
  };
}

}  // namespace

TEMPLATE(WelcomePackButton) {
  return PackButton(welcomePack, "Welcome_Pack.png",
                    HideButton("WelcomePackAreYouSureYouWantToHideDialog", true, Center, {22, -24}));
}

TEMPLATE(GiftPackButton) {
  return PackButton(giftPack, "Gift_Pack_Yellow.png",
                    HideButton("GiftPackAreYouSureYouWantToHideDialog", true, MidRight, {}));
}

// Unlike the other two offers it opens through an action instead of a click handler, and its hide
// question is asked without pausing the game.
TEMPLATE(OfferPackButton) {
  return Table{
      {"resource", "DialogButton"},
      {"alpha", 0},
      {"size", {125, 52}},
      {"visible", false},
      {"action", "OfferPack"},
      {"Tick", [](Actor self) { self.visible = offerPack.DoShow(); }},
      {"Icon", PlacedImage(offerPack.kind.image, Center, {-2, 0})},
      {"timeRemainingPanel", PlacedImage("WhiteButton_small.png", Center, {0, 10}, Table{
          {"alignTo", MidBottom},
          {"alpha", 0},
          {"HideButton", HideButton("OfferPackAreYouSureYouWantToHideDialog", false, MidRight, {-16, -58})},
          {"timeRemainingLabel", OfferTime(offerPack, Table{
              {"font", FontOfSize("DialogBoldFont", 15)},
              {"fgColor", "White"},
              {"shadowColor", "Rillane_SignTextBrown"},
              {"shadowOffset", {1, 1}},
              {"widthLimit", 60},
          })},
      })},
  };
}

// The second argument has to name an item of the news feed, since that item decides whether the
// button shows and what it does.
TEMPLATE(LabEventButton) { return EventButton(levelLab, "NewsItem_LabEvent"); }
TEMPLATE(BurstTournamentButton) { return EventButton(burstTournament, "NewsItem_BurstTournamentEvent"); }
TEMPLATE(VadIButton) { return EventButton(kingOfTheMountain, "NewsItem_VadIEvent"); }
