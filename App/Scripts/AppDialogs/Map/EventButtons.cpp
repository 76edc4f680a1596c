// The map's buttons for offers and timed events. They keep nothing: each tick they ask their manager.

#include "App/Scripts/AppDialogs/Kit/TimeLeft.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Actor/Actor.h"
#include "Host/Managers/Events/EventManager.h"
#include "Host/Managers/Shop/OfferManager.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"

MODULE(AppDialogs)

namespace {

// Hiding an offer asks first.
Value HideButton(OfferManager*& manager, const char* question, bool pausesGame, const char* alignment, Point offset) {
  return Placed("DialogButton", Center, offset, Table{
      {"alignTo", alignment},
      {"image", "GiftBox_CloseButton.png"},
      {"zorder", 10},
      {"OnPostSpawn", [&manager](Actor self) { self.visible = manager->CanHide(); }},
      {"OnButtonClick", [question, pausesGame](Actor) {
         ShowDialog(question, {}, pausesGame);
         return true;
       }},
  });
}

Value OfferTime(OfferManager*& manager, const Value& look) {
  return TimeLeft(Placed("AppDialogLabel", Center, Point{}, look),
                  [&manager] { return manager->GetTimeRemainingText(); });
}

// A pack's button shows itself, and opens the pack's dialog the first time.
Value PackButton(OfferManager*& manager, const char* image, const Value& hideButton) {
  const Value look = Table{{"font", FontOfSize("DialogBoldFont", 19)}, {"fgColor", "Black"}, {"widthLimit", 70}};
  return Table{
      {"resource", "AppWhiteButton_small"},
      {"image", image},
      {"visible", false},
      {"HideButton", hideButton},
      {"timeRemainingPanel",
       PlacedImage("WhiteButton_small.png", MidBottom, {0, 30},
           Table{{"timeRemainingLabel", OfferTime(manager, look)}})},
      {"Tick", [&manager](Actor self) {
         self.visible = manager->DoShow();
         if (manager->ShouldShowDialog()) manager->ShowDialog();
       }},
      {"OnButtonClick", [&manager](Actor) {
         manager->ShowDialog();
         return true;
       }},
  };
}

// It shows itself on its event's days. Until the player has a rank, the time stands alone in the middle.
Value EventButton(EventManager*& manager, const char* action) {
  return Table{
      {"resource", "AppWhiteButton_small"},
      {"image", manager->kind.name + std::string("_MapButton.png")},
      {"visible", false},
      {"action", action},
      {"Tick", [&manager](Actor self) {
         self.visible = manager->IsOn();
         if (!self.visible) return;
         const std::string rank = manager->GetRankText();
         self["rankLabel"].text = rank;
         self["timeRemainingLabel"].text = manager->GetTimeRemainingText(true);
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
  return PackButton(WP_MGR, "Welcome_Pack.png",
                    HideButton(WP_MGR, "WelcomePackAreYouSureYouWantToHideDialog", true, Center, {22, -24}));
}

TEMPLATE(GiftPackButton) {
  return PackButton(GP_MGR, "Gift_Pack_Yellow.png",
                    HideButton(GP_MGR, "GiftPackAreYouSureYouWantToHideDialog", true, MidRight, {}));
}

TEMPLATE(OfferPackButton) {
  return Table{
      {"resource", "DialogButton"},
      {"alpha", 0},
      {"size", {125, 52}},
      {"visible", false},
      {"action", "OfferPack"},
      {"Tick", [](Actor self) { self.visible = OP_MGR->DoShow(); }},
      {"Icon", PlacedImage("Welcome_Pack.png", Center, {-2, 0})},
      {"timeRemainingPanel", PlacedImage("WhiteButton_small.png", Center, {0, 10}, Table{
          {"alignTo", MidBottom},
          {"alpha", 0},
          {"HideButton", HideButton(OP_MGR, "OfferPackAreYouSureYouWantToHideDialog", false, MidRight, {-16, -58})},
          {"timeRemainingLabel", OfferTime(OP_MGR, Table{
              {"font", FontOfSize("DialogBoldFont", 15)},
              {"fgColor", "White"},
              {"shadowColor", "Rillane_SignTextBrown"},
              {"shadowOffset", {1, 1}},
              {"widthLimit", 60},
          })},
      })},
  };
}

TEMPLATE(LabEventButton) { return EventButton(LAB_EVENT_MGR, "PlayLabEvent"); }
TEMPLATE(BurstTournamentButton) { return EventButton(BURST_TOURNAMENT_EVENT_MGR, "PlayBTEvent"); }
TEMPLATE(VadIButton) { return EventButton(VADI_EVENT_MGR, "PlayVadIEvent"); }
