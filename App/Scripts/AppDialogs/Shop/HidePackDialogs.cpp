// The question before a pack's button leaves the map. The pack itself stays on offer.

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Managers/Shop/OfferManager.h"
#include "Host/System/Module.h"

MODULE(AppDialogs)

namespace {

constexpr const char* kQuestion =
    "Are you sure you want to hide this deal? (You can still access it from the Today dialog)";

Value HideQuestion(OfferManager*& pack) {
  const Value dialog = TitledDialog("Dialog", "Woah!", With(Table{
      {"introScriptName", "SlideDownIntroDialog_TopBar"},
      {"dialogExitScriptName", "SlideOffIntroDialog_TopBar"},
      {"DialogInsert", DialogInsert(66)},
      {"picture", PlacedImage("Dedizo_Customer_Support.png", MidTop, {0, 76}, Table{{"size", {97, 100}}})},
      {"descriptionLabel", TextAt("AppDialogBoldLabel", kQuestion, 244, Wrapped(260, 120, Table{{"fontSize", 22}}))},
  }, YesAndNoButtons()));
  dialog["YesButton"].Set("OnButtonClick", MakeFunction([&pack] {
    pack->Hide();
    return true;
  }));
  return dialog;
}

}  // namespace

TEMPLATE(WelcomePackAreYouSureYouWantToHideDialog) { return HideQuestion(WP_MGR); }
TEMPLATE(GiftPackAreYouSureYouWantToHideDialog) { return HideQuestion(GP_MGR); }
TEMPLATE(OfferPackAreYouSureYouWantToHideDialog) { return HideQuestion(OP_MGR); }
