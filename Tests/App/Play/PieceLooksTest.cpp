/*
 * Builds the views of pieces with the script function BuildPieceView and checks the flags, images
 * and decorations that come out. Most tests dress a few pieces made by hand, which differ in just
 * the field that should change the look. The last one goes through the mixes of all levels in the
 * record and searches the log for faults instead.
 */
#include <algorithm>
#include <numbers>

#include "App/Scripts/Levels/PieceSpecials.h"
#include "Host/Board/Levels.h"
#include "Host/Core/Globals.h"
#include "Host/Graphics/Images.h"
#include "Host/Play/Scripts.h"
#include "Tests/GameTest.h"

using board::Piece;

class PieceLooksTest : public GameTest {
 protected:
  static Actor Dress(const Piece& piece) { return FindGlobal("BuildPieceView").Call({Carried(piece), false, 1}); }
};

TEST_F(PieceLooksTest, TellApartWhatDiffersOnlyInASkinACounterOrACoat) {
  using namespace Specials;
  // isNot names the look that a neighbouring rule would give. A Stone with one extra hit is
  // isStoneHit2, for instance, but the same Stone with something to spawn is isGiftBox2, and a
  // skin such as WoodSwitch_Toggle overrules the gift box in turn.
  const struct {
    Piece piece;
    const char *is, *isNot;
  } cases[] = {
      {{.matchFlags = 1, .specials = Tornado, .turnsToLoss = 3}, "isBomb", "isTornado"},
      {{.matchFlags = 1, .specials = Tornado, .turnsToVanish = 3}, "isTornado", "isBomb"},
      {{.specials = Stone, .extraHits = 1}, "isStoneHit2", "isGiftBox2"},
      {{.specials = Stone, .spawnTypes = {"Mix"}, .extraHits = 1}, "isGiftBox2", "isStoneHit2"},
      {{.specials = Stone, .spawnTypes = {"Mix"}, .skinVariant = "WoodSwitch_Toggle"}, "isToggle", "isGiftBox"},
      {{.specials = Stone, .spawnTypes = {"Mix"}, .skinVariant = "TotemTorch2"}, "isTorch", "isTotem"},
      {{.matchFlags = 1, .specials = Jailed, .skinVariant = "Link1_Jailed"}, "isJailedLink", "isJailed"},
      {{.matchFlags = 1, .specials = Jailed, .cancelSpecials = Jailed, .extraHits = 1}, "isJailed2", "isJailed"},
      {{.matchFlags = 1, .specials = Jailed, .cancelSpecials = Jailed, .spreadSpecials = Ice, .iced = true},
       "isIce",
       "isJailed"},
      {{.matchFlags = 1, .specials = Vines}, "isVines", "isJailed"},  // a hit takes them with their gem
      {{.matchFlags = 1, .specials = Safe | Valuable}, "isLastSafe", "isGem"},
      {{.matchFlags = 1, .specials = Laser | VerticalSplash}, "isLaser", "isVerticalSplash"},
  };
  for (const auto& [piece, is, isNot] : cases) {
    const Actor view = Dress(piece);
    EXPECT_TRUE(view[is]) << is;
    EXPECT_FALSE(view[isNot]) << isNot;
    view.Destroy();
  }
}

// The mean colour of what isn't transparent, as an angle on the colour wheel.
double HueOf(const Value& image) {
  const Surface picture = RasterizeImage(FindImage(ToText(image)), 0, 40, 40);
  double red = 0, green = 0, blue = 0;
  for (int i = 0; i < 40 * 40; ++i) {
    // This takes the 1,600 pixels as one unbroken run, with alpha in the top byte and then red,
    // green and blue. Another size or pixel format for the surface would need another way of
    // reading.
    const Uint32 pixel = static_cast<const Uint32*>(picture->pixels)[i];
    // Faint pixels, such as those of soft edges and shadows, would pull the mean away from the
    // gem's own colour.
    if (pixel >> 24 < 200) continue;
    red += pixel >> 16 & 255, green += pixel >> 8 & 255, blue += pixel & 255;
  }
  // The sums needn't be divided by the number of pixels, as atan2 depends only on their ratio.
  // Pure red gives 0, green 120 and blue -120, so results run from -180 to 180.
  return std::atan2(std::sqrt(3) * (green - blue), 2 * red - green - blue) * 180 / std::numbers::pi;
}

TEST_F(PieceLooksTest, AGemHasTheColorOfItsName) {
  const std::pair<std::string, double> colors[] = {
      {"Blue", 205}, {"Green", 130}, {"Purple", 272}, {"Red", 352}, {"Yellow", 46}, {"Orange", 28}};
  for (int color = 0; color < board::kGemColors; ++color) {
    const double hue = HueOf(Dress({.matchFlags = 1u << color}).image);
    // The remainder measures the short way round the wheel and so reconciles the negative hues
    // with the table: -88 is 0 away from Purple's 272, and a hue of 5 is 13 away from Red's 352,
    // not 347.
    const auto nearest = std::ranges::min_element(
        colors, {}, [&](const auto& row) { return std::abs(std::remainder(row.second - hue, 360)); });
    EXPECT_EQ(nearest->first, board::kGemColorNames[color]) << hue;
  }
}

TEST_F(PieceLooksTest, AnEmptyBarrelIsABoulderUnlessItsSkinSaysOtherwise) {
  // A barrel with contents sets the standard. Without contents the image must differ, and the skin
  // "Barrel" must bring the same image back.
  const Value full = Dress({.specials = Specials::Barrels, .spawnTypes = {"Mix"}}).image;
  EXPECT_NE(Value(Dress({.specials = Specials::Barrels}).image), full);
  EXPECT_EQ(Value(Dress({.specials = Specials::Barrels, .skinVariant = "Barrel"}).image), full);
}

TEST_F(PieceLooksTest, AnObstacleOnAGoalsGemHidesItsSparkle) {
  // Both pieces carry the same icon, so the piece alone decides whether the decoration appears.
  EXPECT_TRUE(Dress({.matchFlags = 1, .icon = "Icon_GoalTarget"})["IconDecoration"]);
  EXPECT_FALSE(Dress({.specials = Specials::Stone, .icon = "Icon_GoalTarget"})["IconDecoration"]);
}

TEST_F(PieceLooksTest, DragonfliesHaveWingsOfTheirOwn) {
  for (const auto& [variant, image] : {std::pair{"", "Wings.png"}, {"Dragonfly", "Wings_Dragonfly.png"}}) {
    const Actor view = Dress(
        {.matchFlags = 1, .specials = Specials::Winged, .cancelSpecials = Specials::Winged, .wingVariant = variant});
    EXPECT_EQ(view["WingedGemDecoration"]["actualWings"].image, image);
  }
}

TEST_F(PieceLooksTest, ATotemsGrooveHasItsShapeAndLightsUpWhenItLiesRight) {
  const struct {
    // The skin gives the shape, without its final digit, and the icon decides on the light:
    // TotemCurve3 with Icon_TotemRight becomes TotemCurve_Correct.png.
    const char *skin, *icon, *groove;
  } cases[] = {{"TotemCurve2", "Icon_TotemWrong", "TotemCurve.png"},
               {"TotemCurve3", "Icon_TotemRight", "TotemCurve_Correct.png"},
               {"TotemLine1", "", "TotemLine.png"}};
  for (const auto& [skin, icon, groove] : cases) {
    const Actor view = Dress({.specials = Specials::Stone, .icon = icon, .skinVariant = skin});
    EXPECT_EQ(Value(view["Groove"].image), Value(groove));
    view.Destroy();
  }
}

// A piece without a look, a picture or an icon is a fault.
TEST_F(PieceLooksTest, EveryPieceThatALevelsMixesGiveHasOne) {
  std::vector<Piece> dressed;
  for (const Record::Entry& entry : GlobalRecord("LevelDefs_Original").Entries()) {
    const auto level = board::FindLevel(ToText(entry.key));
    std::vector<board::Mix> mixes = level->mixes;
    mixes.insert(mixes.end(), {level->boardMix, level->reelMix});
    for (const board::Mix& mix : mixes) {
      for (const board::MixElement& element : mix.elements) {
        Piece piece = element.piece;
        // Pieces that differ only in their patterns or in what exactly they spawn are treated as
        // one, which keeps the number of views down. Any list of things to spawn becomes "Some",
        // and an empty one stays empty, because having contents at all can change the look.
        piece.matchPatterns = {};
        piece.spawnTypes = piece.spawnTypes.IsEmpty() ? board::Names() : board::Names{"Some"};
        if (element.weight == 0 || std::ranges::find(dressed, piece) != dressed.end()) continue;
        dressed.push_back(piece);
        Dress(piece).Destroy();
        const std::string log = Log();
        EXPECT_EQ(log.find("fault: "), log.npos) << level->name << ", " << mix.name.Text() << ": " << log;
      }
    }
  }
  // If the record held no levels, the loops would check nothing and pass.
  EXPECT_GT(dressed.size(), 100);
}
