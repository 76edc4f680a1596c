// The old names of what the kit now has in Dialogs.h, Buttons.h, Lists.h and SignIn.h, for the dialogs that still use
// them. No new dialog does.
#pragma once

#include "App/Scripts/AppDialogs/Kit/Buttons.h"
#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "App/Scripts/AppDialogs/Kit/SignIn.h"
#include "App/Scripts/Look/EnglishArt.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Look/TopBar.h"

// Keeps old constants and signatures working by passing them on to the kit's newer functions. Each
// wrapper lays the old arguments over the new part with `With`, where the later table wins.
constexpr double LargeLonger_Dialog_Button_Y = -23;
constexpr double LargeLong_Dialog_Button_Y = -10;
constexpr double Dialog_Button_Y = -22.5;
constexpr double Dialog_Button_Right = 100, Dialog_Button_Left = -100;

// The class is laid under `more`, so a caller may still replace it there.
inline Value TitledDialog(const char* className, const char* titleKey, const Value& more) {
  return TitledDialog(titleKey, With(Table{{"class", className}}, more));
}
inline Value ClosingButton(const std::string& key, Point offset, const Value& keys) {
  return With(PlacedText("DialogButton", key, MidBottom, offset, keys), Table{{"buttonClosesDialog", true}});
}
// Differs from the kit's own only in taking a `Point`: the whole offset is replaced, height
// included.
inline Value OkayButton(Point offset) { return With(OkayButton(), Table{{"alignmentOffset", offset}}); }
inline Value ButtonBevel() { return ButtonFrame(); }
inline Value BevelledButton(const std::string& key, const Value& more = {}) { return FramedButton(key, more); }
// The caller's `more` comes last and may even override y.
inline Value SignInButton(double y, bool withFacebook, const Value& more = {}) {
  return With(SignInButton(withFacebook, Table{{"alignmentOffset", {0, y}}}), more);
}
// Takes the buttons alone; the foot's size, `kLargeFoot`, is dropped.
inline Value YesAndNoButtons() { return YesNoFoot().buttons; }
