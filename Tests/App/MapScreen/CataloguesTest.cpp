// The tables of the discoveries and the dig spots, against the level order and the map's layout.

#include <set>

#include "Host/Core/Globals.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Map/DigSpotView.h"
#include "Host/System/ModuleFiles.h"
#include "Host/System/Settings.h"
#include "Tests/GameTest.h"

class CataloguesTest : public GameTest {};

// Goes through the pieces of each land from 2 on and holds the tables against each other:
// SpotOfPiece and PieceAt must be each other's reverse, and the worker's entry must be the same
// one that the level's name leads to.
TEST_F(CataloguesTest, EveryPieceIsWonInALevelOfItsOwnLand) {
  std::vector<std::string> onMainPath;
  for (int land = 2; land <= TotalLands(); ++land) {
    const Discovery discovery = Discovery::OfLand(land).value();
    EXPECT_TRUE(HasResourceInfo(discovery.entry()["unfinishedProperties"]["desiredImage"].String())) << land;
    for (int piece = 1; piece <= discovery.PieceCount(); ++piece) {
      const LevelSpot spot = discovery.SpotOfPiece(piece);
      const Value entry = discovery.entry()["workers"][piece];
      SCOPED_TRACE(entry[1].String());
      ASSERT_EQ(spot.Land(), land);
      EXPECT_EQ(PieceAt(spot), piece);
      EXPECT_EQ(GlobalRecord("WorkerPropertiesByLevelAndStar").Get(entry[1])[1], entry[3]);
      EXPECT_TRUE(HasResourceInfo(entry[3]["image"].String()));
      if (!spot.IsTunnel()) onMainPath.push_back(entry[1].String());
    }
  }
  // Pieces are won in tunnels but for this one, so a piece that is moved to the main path by
  // mistake shows up here by name.
  EXPECT_EQ(onMainPath, std::vector<std::string>{"PictureFrame_side"});
  EXPECT_EQ(GlobalRecord("BuildingNameByLevelAndStar").Count(), 420);
  EXPECT_EQ(FindGlobal("BuildingNameByLevelAndStar.PictureFrame_side.1"), "Land21_Discovery_1");
  // Where there is no piece or discovery the answer is empty: for a level without a piece, for
  // land 1, and for the number after the last land.
  EXPECT_FALSE(PieceAt(LevelSpot::Of("MakerIntro_side_TreasureCave")));
  EXPECT_FALSE(Discovery::OfLand(1));
  EXPECT_FALSE(Discovery::OfLand(TotalLands() + 1));
}

TEST_F(CataloguesTest, EveryLandHasEnoughFreeDigSpotsThatKeepApart) {
  for (int land = 3; land <= TotalLands(); ++land) {
    SCOPED_TRACE(land);
    EXPECT_GE(FreeDigSpots(LandLayout::Of(land)).size(), 8);
    const std::vector<Value>& spots = FindGlobal("DigSpots.Land" + std::to_string(land)).AsRecord().List();
    for (size_t i = 0; i < spots.size(); ++i) {
      // Each pair is compared once, since j stays below i. Spots 15 across and 20 down from each
      // other are exactly 25 apart and pass. The failure does not end the test, so all pairs that
      // are too close get reported, with numbers that count from one as in the tables.
      for (size_t j = 0; j < i; ++j) {
        const Point way = As<Point>(spots[i]["position"]) - As<Point>(spots[j]["position"]);
        if (std::hypot(way.x, way.y) < 25) ADD_FAILURE() << "spots " << i + 1 << " and " << j + 1;
      }
    }
  }
}

TEST_F(CataloguesTest, DigSpotsShowTheArtOfTheirLand) {
  const std::pair<const char*, const char*> arts[] = {
      {"Land3.25", "3"},     {"Land26.1", "26"},  {"Land26.2", "26b"}, {"Land51.1", "5"},   {"Land64.7", "48b"},
      {"Land90.2", "26"},    {"Land95.1", "3"},   {"Land99.1", "14"},  {"Land104.1", "12"}, {"Land128.24", "42a"},
      {"Land128.25", "42b"}, {"Land145.40", "6"}, {"LandX.25", "-1"}};
  for (const auto& [spot, art] : arts) {
    const std::string picture = std::string("Land") + art + "_DigSpot_Open.png";
    EXPECT_EQ(FindGlobal(std::string("DigSpots.") + spot)["emptyImage"], Value(picture)) << spot;
    EXPECT_TRUE(HasResourceInfo(picture));
  }
  size_t spots = 0;
  GlobalRecord("DigSpots").VisitKeyed([&](const Value&, const Value& list) { spots += list.AsRecord().Length(); });
  // The total over all lists catches a spot that is lost or doubled in a land that the examples
  // above do not touch.
  EXPECT_EQ(spots, 5370);
  EXPECT_EQ(FindGlobal("DigSpots.Land48.40.colorLevel"), 898);
}

TEST_F(CataloguesTest, ParametersReplaceADigSpotsFieldsButForTheDevelopersForm) {
  // The spot is made anew at each call, so that a change of the setting between two calls takes
  // effect.
  const auto make = [] { return FindGlobal("DigSpot").Call({26, Table{{"class", "Actor"}, {"zorder", 3}}}); };
  EXPECT_EQ(make()["class"], "Actor");
  Config().Set("Debug_ShowAllDigSpots", true);
  // With the setting on, the class passed in gives way to the developers' one, while other
  // parameters such as zorder still hold.
  EXPECT_EQ(make()["class"], "Draggable");
  EXPECT_EQ(make()["zorder"], 3);
}
