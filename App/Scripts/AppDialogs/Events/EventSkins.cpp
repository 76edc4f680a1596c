/*
 * Defines the look of three ranked events as constant skins and builds the template parts that
 * their dialogs are put together from. Most functions return a Value that describes a child; a
 * caller sets it under a name or merges it with With. ChooseFlagAgain, ShowPrize and SwishIn work
 * on actors instead, filling in or moving what those templates made. Skins are told apart by
 * address, so a copy of one would lose its special cases. Several lambdas keep a reference to the
 * skin after their builder has returned, which relies on the skin living as long as the program.
 */
#include "App/Scripts/AppDialogs/Events/EventSkins.h"

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/TimeLeft.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/Look/GameKinds.h"
#include "Host/Core/Format.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Scaler.h"

// The empty scenery leaves its name null, which EventDialog takes as a sign to add no such child.
// IsLab compares with the address of this object.
const EventSkin kLabSkin = {
    .manager = &levelLab,
    .frame = "Dialog_LabLevelLong.png",
    .xmasFlag = "Dialog_LabLevel_Flag_xmas.png", .campaignFlag = "Dialog_BreastCancer_Flag.png",
    .title = {"TitleText", "LEVEL LAB!"},
    .scenery = {},
    .mascot = {"Dedizo", "DedizoLabcoat.png"},
    .ribbon = "Banner_Objectives.png",
    .textColor = "White", .titleColor = "White", .ribbonTextColor = "White", .rowColor = "Rillane_GreyBlue",
    .rowHeight = 20,
    .highlight = "Dialog_Highlight.png",
    .award = "PrizeBadgeLarge_%s.png",
};

// The %s in award is filled with a metal, so tier 2 gives Medal_Silver.png. EventRibbon compares
// with this object's address to decide on the poles.
const EventSkin kBurstSkin = {
    .manager = &burstTournament,
    .frame = "DialogGeneric_Large.png",
    .xmasFlag = "Burst_Flag_xmas.png", .campaignFlag = "Dialog_BreastCancer_Flag.png",
    .title = {"DialogTitle", "BurstTournamentWelcomeTitle"},
    .scenery = {"Savannah", "BurstDialog_Savannah.png"},
    .mascot = {"Cheetah", "Cheetah.png"},
    .ribbon = "BurstTournament_CheckeredRibbon.png",
    .textColor = "Rillane_DarkBrown", .titleColor = "Rillane_DarkBrown", .ribbonTextColor = "Black",
    .rowColor = "Black",
    .rowHeight = 20,
    .highlight = "Burst_Highlight.png",
    .award = "Medal_%s.png",
};

// Uses the same frame and highlight pictures as the tournament, so replacing either file changes
// both events.
const EventSkin kMountainSkin = {
    .manager = &kingOfTheMountain,
    .frame = "DialogGeneric_Large.png",
    .xmasFlag = "Mountain_Flag_xmas.png", .campaignFlag = "",
    .title = {"DialogTitle", "VadIWelcomeTitle"},
    .scenery = {"Mountain", "MountainDialog.png"},
    .mascot = {"Leopard", "Snowleopard.png"},
    .ribbon = "Mountain_RedRibbon.png",
    .textColor = "Rillane_DarkBrown", .titleColor = "Rillane_DarkBrown", .ribbonTextColor = "White",
    .rowColor = "Rillane_DarkBrown",
    .rowHeight = 17,
    .highlight = "Burst_Highlight.png",
    .award = "Mountain_Crown_%s.png",
};

namespace {

struct Tier {
  const char* metal;
  const char* sound;
};
// Indexed by tier - 1, so the best tier comes first. The length has to agree with the upper bound
// in IsTier, which is what keeps the look-ups inside the array.
constexpr Tier kTiers[] = {
    {"Gold", "carnival_game_win_ding_09.ogg"},
    {"Silver", "carnival_game_win_ding_07.ogg"},
    {"Bronze", "carnival_game_win_ding_05.ogg"},
};

// Asks Seasonal anew at each call and keeps nothing, which is what lets ChooseFlagAgain replace a
// flag picked when the template was built.
std::string FlagOf(const EventSkin& skin) {
  return Seasonal(skin.manager->kind.icon, skin.xmasFlag, skin.campaignFlag);
}

}  // namespace

// A number that is no tier falls back to the first entry, so 0 gives Gold. Callers that must tell
// "no tier" apart have to test for it first.
const char* MetalOf(int tier) { return kTiers[IsTier(tier) ? tier - 1 : 0].metal; }

// With the tournament's skin, tier 1 gives Medal_Gold.png. Without a tier the picture is the same
// for all three events.
std::string AwardOf(const EventSkin& skin, int tier) {
  return IsTier(tier) ? Format(skin.award, {MetalOf(tier)}) : "Badge_TryAgain.png";
}

// Without a tier it stays silent.
void PlayTierSound(int tier) {
  if (IsTier(tier)) PlaySound(kTiers[tier - 1].sound);
}

Value EventDialog(const EventSkin& skin, const Value& more) {
  const Value dialog = Table{
      {"resource", "LargeLongerDialog"},
      {"image", skin.frame},
      {"introScriptName", "DropDialog_TopBar"},
      {"dialogExitScriptName", "RaiseDialog_TopBar"},
  };
  // The Lab has no scenery, so the null name must not reach Set.
  if (skin.scenery.name) dialog.Set(skin.scenery.name, PlacedImage(skin.scenery.shows, MidTop, {0, 48}));
  dialog.Set("Banner", PlacedImage(FlagOf(skin), TopLeft, {14, -4}, Table{{"zorder", 5}}));
  // The Lab's dialogs pick their flag again as soon as they are spawned. The tournament's main
  // dialog does so from its Present script instead.
  if (IsLab(skin)) dialog.Set("OnPostSpawn", MakeFunction([](Actor self) { ChooseFlagAgain(self, kLabSkin); }));
  return With(dialog, more);
}

// Relies on the Banner child that EventDialog adds, so it suits just the dialogs built there.
void ChooseFlagAgain(const Actor& dialog, const EventSkin& skin) { dialog["Banner"].image = FlagOf(skin); }

Value WithTitle(const EventSkin& skin, const Value& dialog) {
  dialog.Set(skin.title.name, EventHeading(skin.title.shows, skin.titleColor));
  return dialog;
}

Value WithMascot(const EventSkin& skin, const Value& dialog) {
  dialog.Set(skin.mascot.name, EventMascot(skin.mascot.shows));
  return dialog;
}

Value EventMascot(const char* image) {
  return PlacedImage(image, BottomLeft, {0, -8}, Table{{"maxDimensions", {86, 100}}, {"zorder", 4}});
}

// The width of 190 takes the place of the 260 that EventText would give.
Value EventHeading(const char* key, const char* color) {
  return EventText(key, 24, 26, color, Table{{"widthLimit", 190}});
}

// The defaults go in first and more is merged over them, so a caller can replace one, as the
// ribbon's description does with a widthLimit of 246.
Value EventText(const char* key, double y, double size, const Value& color, const Value& more) {
  const Value look = Table{{"fontSize", size}, {"fgColor", color}, {"widthLimit", 260}};
  return TextAt("AppDialogLabel", key, y, With(look, more));
}

// Center picks the picture's own middle and alignTo the middle of the parent's upper edge, so with
// y = 100 the picture's middle lies 100 below that edge.
Value EventPicture(const Value& image, double y, const Value& more) {
  return With(PlacedImage(image, Center, {0, y}, Table{{"alignTo", MidTop}}), more);
}

Value EventRibbon(const EventSkin& skin, double y) {
  const Value ribbon = EventPicture(skin.ribbon, y);
  // Only the tournament's ribbon hangs between poles. They are children of the ribbon, 7 beyond
  // its left and right edges, and so move along with it.
  if (&skin != &kBurstSkin) return ribbon;
  return With(ribbon, Table{
      {"LeftPole", PlacedImage("BurstDialog_Pole.png", TopLeft, {-7, -10})},
      {"RightPole", PlacedImage("BurstDialog_Pole.png", TopRight, {7, -10})},
  });
}

// The lambda is called for the text later than this function runs and holds the skin by reference,
// so a temporary skin must not be passed.
Value CountdownBox(const EventSkin& skin, double y, double size) {
  return EventPicture("", y, Table{
      {"size", {88, 30}},
      {"zorder", 4},
      {"timeRemainingLabel", TimeLeft(EventText("", 15, size, skin.ribbonTextColor, Table{{"widthLimit", 180}}),
                                      [&skin] { return skin.manager->GetTimeRemainingText(false); })},
  });
}

Value EventCloseButton() { return Table{{"resource", "CancelButton"}, {"image", "Dialog_LabLevel_CloseButton.png"}}; }

Value EventActionButton(const char* key, const Value& more) {
  return With(PlacedText("EndGameDialogBigButton", key, MidBottom, {0, kFootY}, Table{
      {"image", "Button_LabLevelPlay.png"},
      {"font", FontOfSize("AppButtonFont", 32)},
      {"textWidthLimit", 120},
      {"textAlignmentOffset", {0, -2}},
      {"buttonClosesDialog", true},
      {"enterKey", true},
  }), more);
}

// As in EventPicture, the offset leads from the parent's upper middle to the button's middle. The
// main dialogs use x = -73 and x = 73 to set two of them side by side.
Value EventBlueButton(const char* key, const char* image, Point offset) {
  return PlacedText("EndGameDialogBigButton", key, Center, offset, Table{
      {"alignTo", MidTop},
      {"image", image},
      {"font", FontOfSize("AppButtonFont", 23)},
      {"textWidthLimit", 116},
      {"textAlignmentOffset", {0, -2}},
      {"textColor", "White"},
      {"textHighlightColor", "Rillane_DarkBlue"},
      {"textShadowColor", "Rillane_DarkBlue"},
  });
}

// The gold picture stands in until ShowPrize sets the real one. ShowPrize finds this actor by the
// name PrizeIcon, so templates have to add it under that name.
Value PrizeIcon(double size, const Value& alignment, Point offset) {
  return PlacedImage("Prize_Gold.png", alignment, offset, Table{{"maxDimensions", {size, size}}});
}

// The label starts without an amount and ShowPrize writes it. The names of circle and label must
// match those looked up there.
Value PrizeQuantityCircle(const Value& alignment, Point offset) {
  return PlacedImage("LabLevel_Circle.png", alignment, offset, Table{
      {"zorder", 2},
      {"PrizeQuantityLabel", EventText("", 13, 16, "Black", Table{{"widthLimit", 20}})},
  });
}

// Starts with the first tier's picture, which the prize dialog replaces by the row's own. The icon
// is bounded to 0.62 of the badge: 31 for a badge of 50.
Value PrizeBadge(double size, const Value& alignment, Point offset) {
  return PlacedImage(AwardOf(kLabSkin, 1), alignment, offset, Table{
      {"maxDimensions", {size, size}},
      {"PrizeIcon", PrizeIcon(size * 0.62, Center, {})},
      {"PrizeQuantityCircle", PrizeQuantityCircle(BottomRight, {10, 0})},
  });
}

// Looks both children up with FindChild, so the circle may be nested in the icon, as in the
// tournament's prize rows. The holder must contain both.
void ShowPrize(const Actor& holder, const std::string& thing, int amount) {
  const Actor icon = holder.FindChild("PrizeIcon"), circle = holder.FindChild("PrizeQuantityCircle");
  // An amount of zero or less hides both and leaves the old picture and number in place; a later
  // positive amount shows them again with new ones.
  icon.visible = circle.visible = amount > 0;
  if (amount <= 0) return;
  icon.image = PrizeImageOf(thing);
  circle["PrizeQuantityLabel"].text = Int2Comma(amount);
}

// Both effects get the same duration, so that the fading and the shrinking end together.
void SwishIn(const Actor& actor, double milliseconds) {
  FadeIn(actor, milliseconds);
  ScaleIn(actor, Point{1.5, 1.5}, milliseconds);
}
