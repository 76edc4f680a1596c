// The templates from which the game's dialogs derive, their places, and the parts that many of them have.

#include "App/Scripts/AppDialogs/Kit/AppDialogs.h"

#include "App/Scripts/Look/Placed.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Authentication.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "Host/System/ModuleFiles.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Utility.h"

// Holds the base templates for dialogs, with places that depend on the device, and the makers of
// headings, buttons and sign-in parts. `LargeLongerDialog` and `MidSizedDialog` derive from
// `DialogCommon`, whose tagged particle layer is also the target of the trails made here. When the
// module loads, the places of the "to go" text are put into the globals by language. Pictures with
// lettering serve the English game; elsewhere blank ones are used with text on top.
MODULE(AppDialogs)

double DialogDropDownY() {
  // A negative value moves a dialog up from where its anchor puts it. Both sized dialogs below
  // start from it, so a change here moves them together.
  return Value(Layout({.iphone = -27, .iphone5 = 20, .ipad = 5, .pc = -75, .otherwise = 0})).Number();
}

TEMPLATE(DialogCommon) {
  // The layer lies in front of the dialog's parts, and `AddTrail_dialog` finds it by its tag. A
  // change to the tag has to be made in both places.
  return Table{
      {"resource", "Dialog"},
      {"title", ""},
      {"titleAlignmentOffset", {0, 85}},
      {"hgeParticles", Table{{"class", "hgeParticleLayer"}, {"zorder", 100}, {"tag", "hgeParticles_tag"}}},
  };
}

// On the short screens it stands as low as the top bar needs, which would cover its head.
TEMPLATE(LargeLongerDialog) {
  const double y = DialogDropDownY();
  const Value anchor = Layout({.android = Center, .pc = Center, .otherwise = MidTop});  // a desktop's would be cut off
  // The size is given in pixels of the picture and divided by the scale: at a factor of 2 it is
  // 325 by 485, less `headerOffset`. What the header takes from the height is partly made up by
  // moving the dialog down by half of it, except where the layout names an offset of its own.
  return Table{
      {"resource", "DialogCommon"},
      {"image", "DialogGeneric_Large.png"},
      {"size", {650 / ScreenScaleFactor, 970 / ScreenScaleFactor - headerOffset}},
      {"enableVisibleUnderlay", true},
      {"alignment", anchor},
      {"alignmentOffset", Layout({.iphone4 = {0, 52}, .iphoneX = {0, y + 130}, .ipad = {0, 56}, .android = {0, 0},
                                  .pc = {0, 0}, .otherwise = {0, y + headerOffset / 2}})},
  };
}

TEMPLATE(MidSizedDialog) {
  return Table{
      {"resource", "DialogCommon"},
      {"size", {313, 380}},
      {"color", "Rillane_Cyan"},
      {"enableVisibleUnderlay", true},
      {"alignment", Layout({.android = Center, .otherwise = MidTop})},
      {"alignmentOffset", Layout({.iphoneX = {0, DialogDropDownY() + 125}, .otherwise = {0, DialogDropDownY()}})},
  };
}

// The place of "TO GO" beside the amount on a star card, which French says the other way round.
ON_LOAD {
  const bool isAbove = Language() == "fr";
  Globals().Set("toGoAlignment", isAbove ? MidTop : MidBottom);
  Globals().Set("toGoOffset", Point{0, isAbove ? -5.0 : -1.0});
  Globals().Set("amountToGoOffset", Point{0, isAbove ? 6.0 : -1.0});
}

// True when pictures with English lettering can be used. Whoever asks must show either the art or
// a text, not both.
FUNCTION(bool, ShouldUseArt) { return IsGameInEnglish(); }

// In English the lettering is in the picture, so the text is cleared. Otherwise the text stays and
// the picture changes to its blank twin: `Button_Play.png` becomes `Button_Play_Blank.png`. A name
// without `.png` is kept whole and just gets the ending.
FUNCTION(void, LocalizedButtonOnAwake, Actor button) {
  if (ShouldUseArt()) {
    button.text = "";
    return;
  }
  const std::string image = Value(button.image).String(), blank = image.substr(0, image.rfind(".png")) + "_Blank.png";
  if (!HasResourceInfo(blank)) {
    logprintf("WARNING in Scripts.LocalizedButtonOnAwake: Unable to find image: \"%s\", using placeholder instead\n",
              {blank});
  }
  // A missing twin is logged, and a general blank button takes its place, so the text never lies
  // over English lettering.
  button.image = HasResourceInfo(blank) ? blank : "Button_Play_More_big_Blank.png";
}

// The particles go to the layer with this tag, so the actor should stand in a dialog that derives
// from `DialogCommon`. The trail is a child of the actor and is returned for the caller to steer.
FUNCTION(Actor, AddTrail_dialog, Actor actor, std::string file) {
  const Actor trail = CreateInstance(Table{
      {"class", "hgeParticleSystemActor"},
      {"name", "particleTrail"},
      {"file", file},
      {"alignment", Center},
      {"targetTag", "hgeParticles_tag"},
  });
  actor.AddChild(trail);
  return trail;
}

// It stands to the right of the label that holds it.
TEMPLATE(BestStamp) {
  // The label is made in every language but shown only where the art is not used, so that the word
  // does not appear twice.
  return PlacedImage(bestImage(), MidLeft, {0, -2}, Table{
      {"alignTo", MidRight},
      {"bestLabel", PlacedText("Label", "Best", Center, {}, Table{
          {"fgColor", "White"},
          {"shadowColor", "Rillane_SignTextBrown"},
          {"shadowOffset", {1, 1}},
          {"font", FontOfSize("DialogBoldFont", 12)},
          {"widthLimit", 25},
          {"rotationAngle", Degrees(-30)},
          {"visible", !ShouldUseArt()},
      })},
  });
}

// The mascot as an explorer, who stands at the corner of a dialog and shows its mood. He is hidden until it does.
TEMPLATE(DialogCharacter) {
  // The radio is drawn behind him. It is scaled about the same corner by which it is aligned, so
  // halving its size does not shift it.
  return Table{
      {"resource", "Actor"},
      {"image", "Character_Explorer.png"},
      {"alignment", Center},
      {"alignTo", TopLeft},
      {"alignmentOffset", {40, 40}},
      {"zorder", 1},
      {"visible", false},
      {"Radio", Table{
          {"resource", "Actor"},
          {"image", "Boombox.png"},
          {"alignment", TopRight},
          {"alignmentOffset", {16, 16}},
          {"zorder", -1},
          {"extraScale", 0.5},
          {"scalingPoint", TopRight},
      }},
  };
}

TEMPLATE(ExtraImage) { return PlacedImage("", Center, {}, Table{{"zorder", 2}}); }

Value DialogHeading(const std::string& key) {
  return PlacedText("AppTitleDialogLabel", key, Center, {0, 27},
                    Table{{"alignTo", MidTop}, {"font", FontOfSize("DialogTitleFont", 28)}, {"widthLimit", 210}});
}

// The closing property is laid on last, so `keys` cannot switch it off.
Value ClosingButton(const std::string& key, Point offset, const Value& keys) {
  return With(PlacedText("DialogButton", key, MidBottom, offset, keys), Table{{"buttonClosesDialog", true}});
}

Value OkayButton(Point offset) {
  return ClosingButton("Okay", offset, Table{{"enterKey", true}, {"escapeKey", true}, {"shortcutKey", "o"}});
}

Value ButtonBevel() {
  return PlacedImage("ButtonPlastic_Long_WoodOutline.png", MidBottom, {0, -14}, Table{{"zorder", 1}});
}

// Stands in front of the bevel, which has zorder 1, and `more` may replace anything set here.
Value BevelledButton(const std::string& key, const Value& more) {
  return With(PlacedText("EndGameDialogBigButton", key, MidBottom, {0, -20}, Table{
      {"image", "ButtonPlastic_Long_Green.png"},
      {"font", FontOfSize("MapButtonFont", 40)},
      {"textWidthLimit", 150},
      {"buttonClosesDialog", true},
      {"zorder", 2},
  }), more);
}

// The decorator is started after spawning, when the actor exists to be called. Without Facebook
// `raveLoginType` is left empty, and `Connect` passes the same choice on to `SignIn`.
Value SignInButton(double y, bool withFacebook, const Value& more) {
  return With(Table{
      {"resources", {"AppButtonSmall", "FacebookConnectDecorator"}},
      {"image", "ConnectButtonOptions.png"},
      {"textWidthLimit", 120},
      {"alignment", MidBottom},
      {"alignmentOffset", {0, y}},
      {"zorder", 1},
      {"isConnectUI", true},
      {"raveLoginType", withFacebook ? Value("Facebook") : Value()},
      {"OnPostSpawn", [](Actor self) { self.Call("InitFacebookConnect"); }},
      {"Connect", [withFacebook] { SignIn(withFacebook); }},
  }, more);
}

// Shows what signing in would earn, next to the button it hangs on and behind it, and only to
// players who are not signed in yet.
Value GoldArea() {
  return Table{
      {"resources", {"Actor", "AuthenticationAwareDecorator"}},
      {"image", "Jump_Map_Button_flipped.png"},
      {"size", {50, 40}},
      {"alignment", MidLeft},
      {"alignTo", MidRight},
      {"alignmentOffset", {-6, 0}},
      {"zorder", -1},
      {"visibleWhenConnected", false},
      {"GoldIcon", PlacedImage("Gold_1bar.png", MidTop, {3, 1}, Table{{"size", {24, 24}}})},
      {"GoldAmount", Placed("AppTitleDialogLabel_small", MidBottom, {3, -2},
                            Table{{"font", FontOfSize("DialogTitleFont_smaller", 14)}})},
      {"OnPostSpawn", [](Actor self) {
         // The amount is known only at run time. If there is none, the area hides itself and the
         // decorator is not started.
         self["GoldAmount"].text = Int2Comma(GoldForSigningIn());
         if (GoldForSigningIn() > 0) self.Call("InitAuthenticationAwareDecorator");
         else self.visible = false;
       }},
  };
}

Value OpensDialog(const char* name) {
  // Clicks of other buttons may arrive here too; false leaves them to be handled elsewhere.
  return MakeFunction([name](Actor self, Value event) {
    if (event["button"] != self) return false;
    ShowDialog(name, {}, /*pausesGame=*/true);
    return true;
  });
}
