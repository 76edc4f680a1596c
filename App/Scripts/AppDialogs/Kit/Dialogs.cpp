// The templates from which the game's dialogs derive, and what most of them are put together from.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"

#include "App/Scripts/Look/EnglishArt.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Utility.h"

// Templates and builders here only return tables. A caller's table is laid over a ready one with
// With, and where both set the same name the later one wins, so the order of nested With calls
// decides who may override whom.
MODULE(AppDialogs)

namespace {

// Taken off the large frame's height, which gives 970 / 2 - 60 = 425. Half of it, 30, comes back
// in the default offset of LargeLongerDialog, so changing it both resizes that dialog and moves
// it.
constexpr double headerOffset = 60;
constexpr Point kLarge = {325, 970 / 2 - headerOffset}, kSmall = {325, 335};

// MidSizedDialog uses this offset as it is, or 125 further down on iphoneX. LargeLongerDialog adds
// to it, but ignores it on the screens for which it names a fixed offset, such as ipad.
double DialogDropDownY() {
  return As<double>(Layout({.iphone = -27, .iphone5 = 20, .ipad = 5, .pc = -75, .otherwise = 0}));
}

}  // namespace

// The particle layer is found in two ways: FireEffects and FireConfetti take the child by its
// name, `hgeParticles`, while AddTrail_dialog gives its tag. Both must stay as they are for
// confetti and trails to reach it.
TEMPLATE(DialogCommon) {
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
  return Table{
      {"resource", "DialogCommon"},
      {"image", "DialogGeneric_Large.png"},
      {"size", kLarge},
      {"enableVisibleUnderlay", true},
      {"alignment", anchor},
      {"alignmentOffset", Layout({.iphone4 = {0, 52}, .iphone6 = {0, 64}, .iphone6Plus = {0, 64},
                                  .iphoneX = {0, y + 130}, .ipad = {0, 56}, .android = {0, 0}, .pc = {0, 0},
                                  .otherwise = {0, y + headerOffset / 2}})},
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

// The mascot as an explorer, who stands at the corner of a dialog and shows its mood. He is hidden until it does.
TEMPLATE(DialogCharacter) {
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

// Only the buttons of the foot are used here, not its height, so a caller who places his own
// children must keep that room free himself.
Value TitledDialog(const Head& head, const Value& more, const Foot& foot) {
  const Value dialog = Table{
      {"resource", "LargeLongerDialog"},
      {head.label, DialogHeading(head.title)},
      {head.cross, Table{{"resource", "CancelButton"}}},
  };
  // The foot goes on last, so its entries win over those of the same name in `more` and in the
  // frame, the cross among them.
  return With(With(dialog, more), foot.buttons);
}

// It shrinks towards its upper edge, so the room is gained at the bottom, where the bar is. At
// 0.85 a frame 425 high becomes about 361 and frees about 64.
Value AboveNavigationBar(const Value& dialog) {
  return With(dialog, Table{
      {"extraScale", Layout({.iphone4 = 0.85, .ipad = 0.91, .androidShort = 0.94, .otherwise = 1})},
      {"scalingPoint", MidTop},
  });
}

// The frame gets 90 lower, from 425 to 335, while the alignment stays. Children placed from the
// upper edge keep their place and may now reach into the foot.
Value AsSmall(const Value& dialog) {
  return With(dialog, Table{{"image", "DialogGeneric_Small.png"}, {"size", kSmall}});
}

// The layout runs from the top down, and the text gets what is left above the foot. In a large
// dialog with caption, picture and a foot of 69, `bottom` is 425 - 69 = 356, the picture starts at
// 56 + 8 + 46 = 110 and the text at 210. Without a caption both move up by 46.
Value MessageDialog(const MessageParts& says, const Value& more) {
  constexpr double kPanelTop = 56, kGap = 8, kCaption = 46, kPicture = 100, kWidth = 256;
  const double bottom = (says.isSmall ? kSmall : kLarge).y - says.foot.height;
  const double pictureTop = kPanelTop + kGap + (says.caption.name ? kCaption : 0);
  const double textTop = pictureTop + (says.picture.name ? kPicture : 0);
  // The foot is left out here and added at the end, so that `more` can override its buttons. In
  // TitledDialog itself it is the foot that wins.
  const Value dialog = TitledDialog(says.head, {});
  // A part without a name adds no child. The part's own `more` lies over the child built here, so
  // a caller can change its font or position.
  const auto add = [&](const MessageParts::Part& part, const Value& child) {
    if (part.name) dialog.Set(part.name, With(child, part.more));
  };
  if (says.hasPanel) dialog.Set("DialogInsert", DialogInsert(kPanelTop, bottom - kPanelTop));
  add(says.caption, TextAt("AppTitleDialogLabel_smaller", says.caption.shows, kPanelTop + kGap + kCaption / 2,
                           Table{{"widthLimit", kWidth}}));
  // One that is known keeps its shape, and is never larger than it was drawn.
  add(says.picture, PlacedImage(says.picture.shows, Center, {0, pictureTop + kPicture / 2}, With(
      says.picture.shows.empty() ? Table{{"size", {kPicture, kPicture}}, {"resizeOnSetImage", false}}
                                 : Table{{"maxDimensions", {kWidth, kPicture}}}, Table{{"alignTo", MidTop}})));
  // Centred between the picture and the foot: from 210 to 356 the middle is 283, and the text may
  // be 356 - 210 - 8 = 138 high.
  add(says.text, TextAt("AppDialogDataLabel", says.text.shows, (textTop + bottom) / 2,
                        Wrapped(kWidth, bottom - textTop - kGap)));
  return With(With(says.isSmall ? AsSmall(dialog) : dialog, says.foot.buttons), more);
}

Value Swaying() { return Table{{"scripts", {"DialogButtonGroove"}}}; }
Value Bold(double size) { return Table{{"font", FontOfSize("DialogBoldFont", size)}}; }

Value DialogHeading(const std::string& key) {
  return PlacedText("AppTitleDialogLabel", key, Center, {0, 27},
                    Table{{"alignTo", MidTop}, {"font", FontOfSize("DialogTitleFont", 28)}, {"widthLimit", 210},
                          {"zorder", 1}});
}

// The key is needed even where there is a picture, because the heading is written from it whenever
// art is not used.
Value TitleArt(const char* image, const char* key) {
  return ShouldUseArt() ? PlacedImage(image, MidTop, {0, 7}, Table{{"maxDimensions", {220, 40}}}) : DialogHeading(key);
}

// At 286 wide in a frame of 325, the panel leaves 19.5 free on either side.
Value DialogInsert(double y, double height) {
  return PlacedImage("Dialog_Filler_A.png", MidTop, {0, y}, Table{{"size", {286, height}}});
}

// The label's own centre is tied to the parent's upper edge, so a text that takes more lines grows
// equally up and down from `y`.
Value TextAt(const char* base, const std::string& key, double y, const Value& more) {
  return With(PlacedText(base, key, Center, {0, y}, Table{{"alignTo", MidTop}}), more);
}
