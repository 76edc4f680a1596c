// The pages that tell how to play, for the dialog `RillaneGameTipsDialog`.

#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(Help)

namespace {

// Copies of a picture, by their centres from the dialog's top left corner.
struct Extras {
  // One picture may stand in many places, and all of a group share its layer.
  const char* image;
  std::vector<Point> places;
  // Gems keep this layer; the marks that lie on them are given 3 or 5 to come out on top.
  int zorder = 2;
};

// Flattens the groups into one list with an entry for each place, in the order given. The size
// holds for all of them and may be left empty.
Value ExtraImages(std::initializer_list<Extras> groups, const Value& size = {}) {
  const Value list = new Record;
  for (const Extras& group : groups) {
    for (const Point place : group.places) {
      list.AsRecord().Append(
          Table{{"image", group.image}, {"alignmentOffset", place}, {"zorder", group.zorder}, {"size", size}});
    }
  }
  return list;
}

// What only some pages have, such as an offset, a label or extra pictures, comes in `more` and is
// joined to the common fields.
Value Page(const char* title, const char* text, const char* image, Point size, const Value& more = {}) {
  return With(Table{{"title", STRINGS(title)}, {"text", STRINGS(text)}, {"image", image}, {"size", size}}, more);
}

// A match on the left, an equals sign, and what the match makes.
Value Equation(std::initializer_list<Extras> groups) {
  // Gives only the extra fields, to be passed to Page as `more`. All the pictures are drawn at 35
  // by 35, so that a match of eight or nine gems fits.
  return Table{{"equals", true}, {"extraImages", ExtraImages(groups, Point{35, 35})}};
}

// The match is taken by value, so the result can be added to it without touching the caller's
// list. The gem made thus appears as one more of the same color at (251, 220), and its mark lies
// on the same point in layer 5, above the gem's 2.
Value BurstPage(const char* text, const char* gem, const char* mark, std::vector<Point> match) {
  constexpr Point kResult = {251, 220};
  match.push_back(kResult);
  return Page("Burst Gems", text, "", {50, 50}, Equation({{gem, match}, {mark, {kResult}, 5}}));
}

// The words on the picture of a button.
Value Labelled(const char* key, Point offset, double height, double fontSize) {
  // Also meant for Page's `more`. The text is a key of the string tables and is placed from the
  // picture's centre.
  return Table{{"localizedLabel", PlacedText("Label", key, Center, offset, Wrapped(100, height, Table{
      {"fgColor", "#ffe960"},
      {"shadowColor", "Rillane_DarkBrown"},
      {"font", FontOfSize("DialogBoldFont", fontSize)},
  }))}};
}

// English has a picture of its own for the button. Other languages get the blank one, with the
// word "Spin" laid over it as a label.
Value WelcomePage() {
  if (IsGameInEnglish()) return Page("Welcome!", "Tip.Spin", "RillaneSpinButton.png", {143, 143});
  return Page("Welcome!", "Tip.Spin", "Button_SPIN_BLANK_.png", {143, 143}, Labelled("Spin", {}, 40, 30));
}

}  // namespace

// The texts are looked up while this list is built, so the string tables must be ready by then.
ON_LOAD {
  GlobalRecord("GameTipScripts").Set("gameTips", List{
      WelcomePage(),
      Page("Tap to Match Gems", "Tip.Tap", "Help_Match3.png", {256, 209}, Table{{"alignmentOffset", {0, -6}}}),
      Page("Tap to Match Gems", "Tip.Three", "Help_Match3.png", {256, 209}, Table{{"alignmentOffset", {0, -6}}}),
      Page("Matching Gems", "Tip.Shapes", "", {256, 209}, Table{{"extraImages", ExtraImages({
          {"GemGreen.png", {{80, 190}, {80, 240}, {125, 190}}},
          {"GemYellow.png", {{250, 190}, {250, 240}, {200, 240}}},
      })}}),
      Page("Match All Gems!", "Tip.FreeSpin", "Help_FreeSpin.png", {159, 214},
           With(Labelled("Tip.FreeSpin.Button", {0, -37}, 76, 19), Table{{"alignmentOffset", {0, -6}}})),
      Page("Earn Stars", "Tip.Stars", "StarBig.png", {130, 130}),
      Page("Wilds!", "Tip.Wilds", "Wildgem.png", {56, 60}),
      Page("Super Wilds!", "Tip.SuperWilds", "SuperWildGem.png", {50, 50}, With(Equation({
          {"Wildgem.png", {{120, 215}}},
          {"GemBlue.png", {{80, 175}, {120, 175}}},
          {"GemPurple.png", {{80, 215}, {40, 215}}},
          {"GemYellow.png", {{160, 215}, {160, 255}, {120, 255}}},
      }), Table{{"alignmentOffset", {90, 5}}})),
      Page("Burst Gems", "Tip.Bursts", "", {50, 50}, Table{{"extraImages", ExtraImages({
          {"GemGreen.png", {{101, 220}}}, {"Boom.png", {{101, 220}}, 3},
          {"GemBlue.png", {{161, 220}}}, {"Vertical.png", {{161, 220}}, 5},
          {"GemYellow.png", {{221, 220}}}, {"Horizontal.png", {{221, 220}}, 3},
      })}}),
      BurstPage("Tip.Tall", "GemRed.png", "Horizontal.png",
                {{120, 270}, {160, 270}, {120, 230}, {120, 190}, {120, 150}, {80, 270}, {80, 230}, {160, 150}}),
      BurstPage("Tip.Wide", "GemGreen.png", "Vertical.png",
                {{50, 180}, {130, 180}, {50, 220}, {90, 220}, {130, 220}, {170, 220}, {50, 260}, {90, 260}}),
      BurstPage("Tip.Square", "GemPurple.png", "Boom.png",
                {{80, 180}, {120, 180}, {80, 220}, {120, 220}, {160, 220}, {160, 260}, {120, 260}, {80, 260}}),
      Page("Have Fun!", "Tip.Farewell", "Character_GemHold.png", {200, 200}),
  });
}
