// Small badges such as "Sale!" that offers, the map and the top bar put on their buttons and show when there is a
// reason. Some of them blink.

#include "Host/Core/Error.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppButtons)

TEMPLATE(TagLabel) {
  return Table{{"resource", "Label"}, {"fgColor", "Rillane_DarkBrown"}, {"shadowAlpha", 0}, {"showHighlight", false}};
}

// Hidden until a user of the tag shows it. SaleTag_Lights is attached from the start but changes
// the picture only while the tag is visible, so showing the tag is enough to make it blink.
TEMPLATE(SaleTag) {
  return Table{
      {"resource", "Actor"},
      {"image", "SaleTag_BLANK_02.png"},
      {"zorder", 1},
      {"visible", false},
      {"alignment", Center},
      {"alignTo", MidBottom},
      {"alignmentOffset", {-60, 5}},
      {"addScriptsDeprecated", {"SaleTag_Lights"}},
      {"localizedLabel", Table{
          {"resource", "TagLabel"},
          {"alignment", Center},
          {"alignTo", Center},
          {"alignmentOffset", {-5, -1}},
          {"font", FontOfSize("DialogBoldFont", 20)},
          {"text", STRINGS("Sale!")},
          {"rotationAngle", Degrees(-10)},
          {"widthLimit", 50},
          {"heightLimit", 30},
      }},
  };
}
// The label tilts by 10 degrees instead of -10 to follow the flipped picture. The picture's name
// ends in a number too, so the lights make "SaleTag_BLANK_VFlip_04.png" from it and stay with the
// flipped frames.
TEMPLATE(SaleTagVFlip) {
  return Table{
      {"resource", "SaleTag"},
      {"image", "SaleTag_BLANK_VFlip_02.png"},
      {"localizedLabel", Table{{"class", "override"}, {"rotationAngle", Degrees(10)}, {"alignmentOffset", {-5, 2}}}},
  };
}

// Unlike SaleTag it has no script, and its picture has no number that WithNumber could change.
TEMPLATE(SunTag) {
  return Table{
      {"resource", "Actor"},
      {"image", "Sun_GiftPack_Blank.png"},
      {"zorder", 1},
      {"visible", false},
      {"alignment", Center},
      {"alignTo", Center},
      {"alignmentOffset", {0, 0}},
      {"localizedLabel", Table{
          {"resource", "TagLabel"},
          {"alignment", Center},
          {"alignTo", Center},
          {"alignmentOffset", {-5, -1}},
          {"font", FontOfSize("DialogBoldFont", 50)},
          {"text", STRINGS("Sale!")},
          {"rotationAngle", Degrees(-30)},
          {"widthLimit", 75},
          {"heightLimit", 75},
      }},
  };
}
TEMPLATE(MoonTag) {
  return Table{
      {"resource", "SunTag"},
      {"image", "Dialog_GiftPack_Moon.png"},
      {"localizedLabel", Table{{"class", "override"}, {"fgColor", "Rillane_DarkBlue"}}},
  };
}

namespace {

// The tag's icons stand 10 apart, at x 25, 35 and 45, with zorder 5, 4 and 3, so an earlier icon
// lies over the next.
Value BonusIcon(double x, int zorder) {
  return Table{
      {"resource", "Actor"},
      {"image", "Trick_Hammer.png"},
      {"extraScale", 0.30},
      {"alignment", Center},
      {"alignTo", TopLeft},
      {"alignmentOffset", {x, 33}},
      {"zorder", zorder},
      {"rotationAngle", Degrees(0)},
  };
}

// The 10 degrees cancel the -10 of the content that holds the label, so the number stands level
// while its neighbours tilt.
Value BonusQuantity(Point offset, int widthLimit) {
  return Table{
      {"resource", "AppDialogSmallLabel"},
      {"alignment", Center},
      {"alignTo", TopLeft},
      {"alignmentOffset", offset},
      {"rotationAngle", Degrees(10)},
      {"zorder", 3},
      {"visible", false},
      {"widthLimit", widthLimit},
  };
}

// A tag holds two of these at different places, and only the first starts visible. Whoever shows
// the second must hide the first, or two plus signs appear.
Value BonusPlus(Point offset, bool visible) {
  return Table{
      {"resource", "TagLabel"},
      {"alignment", "Left"},
      {"alignTo", "Left"},
      {"alignmentOffset", offset},
      {"font", FontOfSize("DialogBoldFont", 30)},
      {"text", "+"},
      {"widthLimit", 15},
      {"heightLimit", 100},
      {"visible", visible},
  };
}

}  // namespace

// Its users fill in the icons and the quantity and show what they need. The parts "RUFRTime" have room for longer
// words.
TEMPLATE(BundleItemsTag) {
  // The parts sit in `content`, which fills the tag and tilts them together by -10 degrees. Its
  // own red stays unseen through alpha 0.
  return Table{
      {"resource", "Actor"},
      {"image", "BundleItemsTagBlank_02.png"},
      {"visible", false},
      {"addScriptsDeprecated", {"BundleItemsTag_Lights"}},
      {"content", Table{
          {"class", "Actor"},
          {"alignment", TopLeft},
          {"alignTo", TopLeft},
          {"alignmentOffset", {50, 5}},
          {"autoFillParent", true},
          {"color", "Red"},
          {"alpha", 0},
          {"rotationAngle", Degrees(-10)},
          {"localizedLabel", Table{
              {"resource", "TagLabel"},
              {"alignment", TopLeft},
              {"alignTo", TopLeft},
              {"alignmentOffset", {5, 0}},
              {"font", FontOfSize("DialogBoldFont", 20)},
              {"text", STRINGS("Bonus!")},
              {"widthLimit", 58},
              {"heightLimit", 100},
          }},
          {"plusLabel", BonusPlus({-5, -12}, true)},
          {"plusLabelRUFRTime", BonusPlus({34, -9}, false)},
          {"BonusPowerupImage1", BonusIcon(25, 5)},
          {"BonusPowerupImage2", BonusIcon(35, 4)},
          {"BonusPowerupImage3", BonusIcon(45, 3)},
          {"BonusQuantityLabel", BonusQuantity({50, 34}, 30)},
          {"BonusQuantityLabelRUFRTime", BonusQuantity({55, 36}, 20)},
      }},
  };
}
// The flag imageFlipX mirrors the picture alone, so the content follows by hand: its tilt goes
// from -10 to 10, its offset moves, and BonusQuantityLabel goes from 10 to -10 to stay level.
TEMPLATE(BundleItemsTagFlipX) {
  return Table{
      {"resource", "BundleItemsTag"},
      {"imageFlipX", true},
      {"content", Table{
          {"class", "override"},
          {"rotationAngle", Degrees(10)},
          {"alignment", TopLeft},
          {"alignTo", TopLeft},
          {"alignmentOffset", {30, 19}},  // where the mirrored picture has its middle
          {"BonusQuantityLabel", Table{{"class", "override"}, {"rotationAngle", Degrees(-10)}}},
      }},
  };
}

// The middle of its right edge lies 30 points inside its parent's left edge, so the tag hangs out
// to the left.
TEMPLATE(PlainTag) {
  return Table{
      {"resource", "Actor"},
      {"image", "PlainTag.png"},
      {"visible", false},
      {"alignment", MidRight},
      {"alignTo", MidLeft},
      {"alignmentOffset", {30, 0}},
      {"zorder", 20},
      {"text", Table{
          {"resource", "AppTitleDialogLabel_smaller"},
          {"alignment", Center},
          {"alignmentOffset", {-4, -1}},
          {"text", "Better!"},
          {"widthLimit", 50},
          {"rotationAngle", Degrees(-12)},
      }},
  };
}
TEMPLATE(PlainTag_green) { return Table{{"resource", "PlainTag"}, {"image", "PlainTag_green.png"}}; }
TEMPLATE(PlainTag_blue) { return Table{{"resource", "PlainTag"}, {"image", "PlainTag_blue.png"}}; }

// Blinking

namespace {

// "SaleTag_BLANK_02.png" and "04" make "SaleTag_BLANK_04.png"; an image without a number stays as it is.
std::string WithNumber(const std::string& image, const std::string& number) {
  const size_t end = image.rfind('.');
  if (end == std::string::npos) return image;
  // Steps back over the digits before the dot. In "SaleTag_BLANK_02.png" the dot is at 16 and
  // start ends at 14, so the first 14 characters, the new number and ".png" are joined. The cast
  // is there because std::isdigit must not get a negative char.
  size_t start = end;
  while (start > 0 && std::isdigit(static_cast<unsigned char>(image[start - 1]))) --start;
  return start == end ? image : image.substr(0, start) + number + image.substr(end);
}

}  // namespace

// Shows the frames of the sequence in turn while the tag is visible, and rests on the last.
SCRIPT(Tag_Lights, Actor tag, Value sequence) {
  constexpr double kFrameTime = 250;
  if (!sequence.IsRecord()) {
    throw Error("script must be passed a \"sequence\" array, which should contain stringified sequence numbers "
                "to-be-displayed");
  }
  // The picture is read once, before the loop. The frames are made from that name, so a picture
  // set on the tag later is overwritten by the next pass.
  const std::string image = Value(tag.image).String();
  std::vector<Value> frames;
  for (const Value& number : sequence.AsRecord().List()) frames.push_back(WithNumber(image, number.String()));
  for (;;) {
    // This wait gives the last frame its time, and it keeps a hidden tag or an empty sequence from
    // looping without a pause.
    ScriptDelay(kFrameTime, "DialogTimers");
    // Visibility is asked before each frame: a tag hidden midway stops there, and begins with the
    // first frame when it is shown again.
    for (size_t i = 0; i < frames.size() && tag.visible; ++i) {
      tag.image = frames[i];
      // The last frame needs no wait here, as the one at the top of the loop follows. Three frames
      // thus take 750 ms a round.
      if (i + 1 < frames.size()) ScriptDelay(kFrameTime, "DialogTimers");
    }
  }
}

SCRIPT(SaleTag_Lights, Actor tag) { Script_Tag_Lights(tag, List{"04", "03", "02"}); }

// Thirteen frames of 250 ms make a round of 3.25 seconds: 04, 03, 02 twice, then 01 and 05 by
// turns.
SCRIPT(BundleItemsTag_Lights, Actor tag) {
  Script_Tag_Lights(tag, List{"04", "03", "02", "04", "03", "02", "01", "05", "01", "05", "01", "05", "01"});
}
