/*
 * Builds the pieces that the account dialogs have in common, as tables of properties. What a
 * caller passes as children or more is laid over the defaults by With, which is how the download
 * dialog begins with its support button hidden.
 */
#include "App/Scripts/AppDialogs/Account/Parts.h"

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"

Value SupportMascot() {
  return PlacedImage("Dedizo_Customer_Support.png", MidTop, {0, 58}, Table{{"maxDimensions", {120, 96}}});
}

// A page fills its parent, so pages lie over one another and only one should be visible at a time.
Value DialogPage(const char* titleKey, const Value& children, bool isFirst) {
  return With(Table{
      {"resource", "Actor"},
      {"autoFillParent", true},
      {"visible", isFirst},
      {"titleText", DialogHeading(titleKey)},
  }, children);
}

Value ActivityIndicator(double y) {
  return PlacedImage("ActivityIndicator_Circles_64x64.png", Center, {0, y}, Table{
      {"color", "Rillane_MediumBrown"},
      {"timerGroup", "NonDefault"},
      {"scripts", {"CycleImageFrames_Delay60ms"}},
  });
}

Value SupportButton(bool closesDialog, const Value& more) {
  return FootButton("AppButtonMediumSmall", "Support", 0, With(Table{
      {"OnButtonClick", OpensDialog("TechSupportDialog")},
      {"buttonClosesDialog", closesDialog},
  }, more));
}
