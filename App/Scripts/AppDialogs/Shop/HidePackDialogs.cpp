// The question before a pack's button leaves the map. The pack itself stays on offer.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/Managers/Shop/Packs.h"

MODULE(AppDialogs)

namespace {

constexpr const char* kQuestion =
    "Are you sure you want to hide this deal? (You can still access it from the Today dialog)";

Value HideQuestion(const Pack& pack) {
  // The handler holds a reference and runs when the player answers, so the pack must outlive the
  // dialog. The templates below pass packs that don't belong to the dialog.
  const Value hide = MakeFunction([&pack] {
    pack.Hide();
    return true;
  });
  const Foot foot = YesNoFoot();
  // Hiding hangs on YesButton alone, and the other button keeps what YesNoFoot gave it. The
  // handler has to be in place before the foot goes into MessageDialog.
  foot.buttons["YesButton"].Set("OnButtonClick", hide);
  return MessageDialog({.head = "Woah!",
                        .picture = {"picture", "Dedizo_Customer_Support.png"},
                        .text = {"descriptionLabel", kQuestion, Bold(22)},
                        .foot = foot}, Table{
      {"introScriptName", "SlideDownIntroDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffIntroDialog_TopBar"},
  });
}

}  // namespace

TEMPLATE(WelcomePackAreYouSureYouWantToHideDialog) { return HideQuestion(welcomePack); }
TEMPLATE(GiftPackAreYouSureYouWantToHideDialog) { return HideQuestion(giftPack); }
TEMPLATE(OfferPackAreYouSureYouWantToHideDialog) { return HideQuestion(offerPack); }
