// What a player tells apart by its picture alone.

#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "Host/Graphics/Images.h"
#include "Tests/GameTest.h"

class PicturesTest : public GameTest {
 protected:
  // Gives the raw pixels of the image at 40 by 40 as a string, so that pictures can be compared
  // and used as keys. The length is passed along because pixels may hold zero bytes, and the
  // string has its own copy when the surface goes.
  static std::string Drawn(const std::string& image) {
    constexpr int kSide = 40;
    const Surface picture = RasterizeImage(FindImage(image), 0, kSide, kSide);
    return {static_cast<const char*>(picture->pixels), static_cast<size_t>(picture->pitch) * kSide};
  }

  static void ExpectAllDiffer(const std::vector<std::string>& images) {
    std::map<std::string, std::string> seen;
    for (const std::string& image : images) {
      // The pixels are the key, so emplace fails for a picture that was seen before and returns
      // the entry of the earlier image, which the message then names.
      const auto [twin, isNew] = seen.emplace(Drawn(image), image);
      EXPECT_TRUE(isNew) << image << " looks like " << twin->second;
    }
  }
};

TEST_F(PicturesTest, WhatIsBoughtAndWonDiffers) {
  std::vector<std::string> images;
  for (const char* thing :
       {"Gold",      "Lives",      "InfiniteLives", "Tickets",    "GatePass",        "ContinueToken",
        "Hammer",    "Shifter",    "SuperMatch",    "GemSwipe",   "MakeWild",        "MegaMatch",
        "SpinNow",   "WildSpin",   "SpinSaver",     "StartBurst", "MultiplierBonus", "LuckyWilds",
        "WildBoard", "SpecialRed", "SpecialGreen",  "SpecialBlue"}) {
    images.emplace_back(ImageOf(thing));
  }
  ExpectAllDiffer(images);
}

// Pieces are compared only within their own row of stages. "GiftBox3" is looked up as
// "Gems_GiftBox3GamePieceView", whose image is then drawn.
TEST_F(PicturesTest, APieceDiffersFromWhatAHitMakesOfIt) {
  const std::vector<std::string> stages[] = {
      {"SwitchOn", "SwitchOff"},
      {"WoodSwitchOn", "WoodSwitchOff"},
      {"GiftBox3", "GiftBox2", "GiftBox"},
      {"LockedGift2", "LockedGift1"}};
  for (const std::vector<std::string>& pieces : stages) {
    std::vector<std::string> images;
    for (const std::string& piece : pieces) {
      images.push_back(Resources().Get("Gems_" + piece + "GamePieceView")["image"].String());
    }
    ExpectAllDiffer(images);
  }
}
