/*
 * Builds the property tables from which dialogs and their children are put together. The builders
 * create no actors: a template nests their tables in its own, and where a builder takes `more`,
 * that is laid over the defaults last and wins on equal names. ListOf and SelectTab work later, on
 * actors that already exist.
 */
#include "App/Scripts/AppDialogs/Kit/Parts.h"

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Widgets/ScrollableAreaObject.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// Since `more` comes last, it can replace the title, the cross or the frame's properties as well
// as add children.
Value TitledDialog(const char* className, const char* titleKey, const Value& more) {
  return With(Table{
      {"resource", "LargeLongerDialog"},
      {"class", className},
      {"titleText", DialogHeading(titleKey)},
      {"CancelButton", Table{{"resource", "CancelButton"}}},
  }, more);
}

Value AsSmall(const Value& dialog) {
  return With(dialog, Table{{"image", "DialogGeneric_Small.png"}, {"size", {325, 335}}});
}

Value DialogInsert(double y, double height) {
  return PlacedImage("Dialog_Filler_A.png", MidTop, {0, y}, Table{{"size", {286, height}}});
}

Value TextAt(const char* base, const std::string& key, double y, const Value& more) {
  return With(PlacedText(base, key, Center, {0, y}, Table{{"alignTo", MidTop}}), more);
}

// The empty image is shown at first and is also the default. Fixing the size keeps the photo
// square and inside its frame, whatever the dimensions of the picture that is set later.
Value FramedPhoto(const char* emptyImage, double side, const Value& alignment, Point offset, const Value& more) {
  return With(Placed("RemotePlayerPicture", alignment, offset, Table{
      {"resizeOnSetImage", false},
      {"image", emptyImage},
      {"defaultImage", emptyImage},
      {"size", {side, side}},
      {"PlayerFrame", PlacedImage("PlayerFrame.png", Center, {}, Table{{"size", {side, side}}})},
  }), more);
}

// With 132 in width and centres at -72 and 72, the buttons reach from -138 to -6 and from 6 to
// 138. That leaves a gap of 12 and fits the frame of 325.
Value YesAndNoButtons() {
  const auto answer = [](const char* key, double x) {
    return PlacedText("EndGameDialogBigButton", key, MidBottom, {x, -28}, Table{
        {"size", {132, 52}},
        {"font", FontOfSize("AppButtonFont", 32)},
        {"textWidthLimit", 100},
        {"buttonClosesDialog", true},
    });
  };
  return Table{{"YesButton", answer("Yes", -72)}, {"NoButton", answer("No", 72)}};
}

// It starts hidden, and the decorator's setup in `OnPostSpawn` takes over from there. The setup is
// called on the spawned actor, so it belongs there and not in the table's making; a `more` with
// its own `OnPostSpawn` replaces it and must make the call itself.
Value FriendsButton(const char* base, const std::string& key, const Value& more) {
  return With(Table{
      {"resources", {base, "AuthenticationAwareDecorator"}},
      {"text", STRINGS(key)},
      {"alignment", MidBottom},
      {"alignmentOffset", {0, -30}},
      {"enterKey", true},
      {"shortcutKey", "a"},
      {"raveLoginType", "Facebook"},
      {"isConnectUI", true},
      {"visible", false},
      {"visibleWhenDisconnected", false},
      {"OnPostSpawn", [](Actor self) { self.Call("InitAuthenticationAwareDecorator"); }},
  }, more);
}

Value ScrollList(double y, Point size, const Value& more) {
  return With(Placed("ScrollableArea", MidTop, {0, y},
                     Table{{"DisplayDimensions", size}, {"horizontalScrollLocked", true}}), more);
}

// To be called on a dialog that has the child from ScrollList; a child of another type makes the
// cast throw std::bad_cast.
ScrollableAreaObject& ListOf(const Actor& dialog) {
  return dynamic_cast<ScrollableAreaObject&>(dialog.FindChild("ScrollableArea").object());
}

// All children of the parent get one of the two tables, so the tab selected before is reset
// without being remembered.
void SelectTab(const Actor& tab) {
  for (const Actor& other : tab.parent().children()) {
    other.ApplyProperties(other[other == tab ? "selectedProperties" : "deselectedProperties"]);
  }
}
