/*
 * Checks where levels stand on the map and what is known of them there. The first tests call
 * MakeLevelOrder for a count of lands and go through its vectors, which count from 0. The tests of
 * PublishedOrderTest read such an order as global records, which count from 1 and are reached by
 * dotted paths such as SideLevels.2.1, and follow settings made through Config into what
 * board::FindLevel returns. Exact numbers tie both halves together: 3295 levels and 6525 names are
 * expected of 143 lands in either.
 */
#include "App/Scripts/Levels/Order/LevelOrder.h"

#include <gmock/gmock.h>

#include <map>
#include <set>

#include "App/Scripts/Levels/Order/LandMap.h"
#include "Host/Board/LevelSettings.h"
#include "Host/Board/Levels.h"
#include "Host/Console/Console.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Lands/LevelSpot.h"
#include "Host/System/Settings.h"
#include "Tests/GameTest.h"

namespace {

// The spots as their readers find them by definition name: of several the last.
std::map<std::string, const Spot*> ByName(const LevelOrder& order) {
  // The pointers lead into the order, so it must outlive this map.
  std::map<std::string, const Spot*> spots;
  order.Visit([&](const Spot& spot) { spots[spot.definitionName] = &spot; });
  return spots;
}

int Count(const LevelOrder& order, SpotKind kind) {
  int count = 0;
  order.Visit([&](const Spot& spot) { count += spot.kind == kind; });
  return count;
}

}  // namespace

TEST(LevelOrder, HasItsSizeForEveryLandCount) {
  struct Case {
    int lands, levels, sidePaths, caveLevels, names;
  };
  // One more land adds 25 levels, 5 side paths and 15 cave levels, and so 45 names: from 144 lands
  // to 145 they grow from 6570 to 6615.
  for (const Case& c :
       {Case{143, 3295, 675, 1925, 6525}, Case{144, 3320, 680, 1940, 6570}, Case{145, 3345, 685, 1955, 6615}}) {
    SCOPED_TRACE(c.lands);
    const LevelOrder order = MakeLevelOrder(c.lands);
    EXPECT_EQ(order.levels.size(), c.levels);
    EXPECT_EQ(order.sideLevels.size(), c.lands);
    // Index 0 is land 1, whose list keeps its 636 spots however many lands there are.
    EXPECT_EQ(order.sideLevels[0].size(), 636);
    EXPECT_EQ(Count(order, SpotKind::SidePath), c.sidePaths);
    EXPECT_EQ(Count(order, SpotKind::TreasureCave), c.caveLevels);
    EXPECT_EQ(Count(order, SpotKind::StaffPick), 75);
    EXPECT_EQ(Count(order, SpotKind::Rerun), 61);
    EXPECT_EQ(ByName(order).size(), c.names);
  }
}

// What the map, settings and saved progress rely on.
TEST(LevelOrder, NumbersItsSpotsAsTheLandsSay) {
  const LevelOrder order = MakeLevelOrder(145);
  for (size_t i = 0; i < order.levels.size(); ++i) {
    const Spot& spot = order.levels[i];
    ASSERT_EQ(spot.number, i + 1) << spot.definitionName;
    ASSERT_EQ(spot.land, LandOfLevel(spot.number)) << spot.definitionName;
  }
  // Land 1 is left out, since its side list holds other kinds, such as staff picks, reruns and
  // events.
  for (int land = 2; land <= 145; ++land) {
    SCOPED_TRACE(land);
    const std::vector<Spot>& side = order.sideLevels[land - 1];
    ASSERT_EQ(side.size(), SidePathsInLand(land) + CaveLevelsInLand(land));
    const int first = FirstLevelOfLand(land);
    const int last = first + LevelsInLand(land) - 1;
    for (size_t i = 0; i < side.size(); ++i) {
      // Side paths come first and cave levels after them, with one numbering running through both.
      const bool cave = i >= size_t(SidePathsInLand(land));
      ASSERT_EQ(side[i].number, i + 1);
      ASSERT_EQ(side[i].land, land);
      ASSERT_EQ(side[i].kind, cave ? SpotKind::TreasureCave : SpotKind::SidePath);
      if (cave) {
        // Cave levels hang on the last level of their land, while a side path may leave from any
        // of its levels. In land 2 that is level 20 for caves and 11 to 20 for side paths.
        ASSERT_EQ(side[i].branchOrigin, last);
      } else {
        ASSERT_GE(side[i].branchOrigin, first);
        ASSERT_LE(side[i].branchOrigin, last);
      }
    }
  }
}

TEST(LevelOrder, CopiesOnlyWhatItPlaces) {
  const LevelOrder order = MakeLevelOrder(145);
  const auto spots = ByName(order);
  std::set<std::string> inCaves;
  for (const auto& land : order.sideLevels) {
    for (const Spot& spot : land) {
      if (!spot.IsCopy()) continue;
      // A copy whose source had no spot would name a level that the map doesn't have.
      ASSERT_TRUE(spots.contains(spot.source)) << spot.source;
      if (spot.kind != SpotKind::TreasureCave) continue;
      const Spot& source = *spots.at(spot.source);
      EXPECT_NE(source.land, 1) << spot.source;
      // The set tells whether an earlier cave level already copied this source, as insert reports
      // false for what it holds.
      const bool again = !inCaves.insert(spot.source).second;
      // The comparison works both ways: a second cave copy is an error for other sources, and the
      // copy of BlockedBombs in land 67 has to be a second one.
      EXPECT_EQ(again, spot.source == "BlockedBombs" && spot.land == 67) << spot.source;
    }
  }
}

TEST(LevelOrder, FindsTheSpotOfAName) {
  const LevelOrder order = MakeLevelOrder(145);
  const auto spots = ByName(order);
  struct Case {
    const char* name;
    int land, number;
    SpotKind kind;
  };
  // On the main path numbers count through all lands, elsewhere within the land: DwarfStars is
  // 571, BreakThrough 1. Some names are easily mixed up. Breakthrough and BreakThrough differ in a
  // capital, and the levels named 1357 and 1359 stand at each other's number.
  for (const Case& c :
       {Case{"DwarfStars", 35, 571, SpotKind::MainPath}, Case{"BlockedBombs", 60, 1210, SpotKind::MainPath},
        Case{"RockyBarrels", 141, 3226, SpotKind::MainPath}, Case{"1357", 66, 1359, SpotKind::MainPath},
        Case{"1359", 66, 1357, SpotKind::MainPath}, Case{"Breakthrough", 69, 1427, SpotKind::MainPath},
        Case{"BreakThrough", 35, 1, SpotKind::SidePath}, Case{"VerticalBursts_side", 2, 4, SpotKind::SidePath},
        Case{"VerticalBursts_side_Copy", 1, 142, SpotKind::StaffPick}, Case{"SpreaderLab1", 1, 104, SpotKind::Event},
        Case{"FallOfAcorns5", 1, 329, SpotKind::Mountain}, Case{"BarrelLab2", 1, 62, SpotKind::Event},
        Case{"BarrelLab2_Copy1", 1, 122, SpotKind::Rerun}, Case{"BarrelLab2_Copy2", 1, 257, SpotKind::Rerun},
        Case{"DefusingSwitch_TreasureCave", 53, 7, SpotKind::TreasureCave},
        Case{"MakerIntro_side_TreasureCave", 43, 18, SpotKind::TreasureCave},
        Case{"MoltenChest_TreasureCave", 144, 12, SpotKind::TreasureCave},
        Case{"BlockedBombs_TreasureCave", 67, 10, SpotKind::TreasureCave}}) {
    SCOPED_TRACE(c.name);
    ASSERT_TRUE(spots.contains(c.name));
    const Spot& spot = *spots.at(c.name);
    EXPECT_EQ(spot.land, c.land);
    EXPECT_EQ(spot.number, c.number);
    EXPECT_EQ(spot.kind, c.kind);
  }
}

TEST(LevelOrder, TheOlderLand2DiffersAtTwoLevels) {
  const LevelOrder order = MakeLevelOrder(143);
  const LevelOrder older = MakeLevelOrder(143, true);
  ASSERT_EQ(order.levels.size(), older.levels.size());
  std::vector<std::string> changes;
  for (size_t i = 0; i < order.levels.size(); ++i) {
    if (order.levels[i].definitionName != older.levels[i].definitionName) {
      // The number counts from 1, so index 17 gives "18BigCrateBoard2".
      changes.push_back(std::to_string(i + 1) + older.levels[i].definitionName);
    }
  }
  EXPECT_EQ(changes, (std::vector<std::string>{"18BigCrateBoard2", "19BigCrateBoard3"}));
  // Indexes 21 and 3 mean the fourth side spot of land 22; the next line looks at the fourth of
  // land 27.
  EXPECT_EQ(older.sideLevels[21][3].source, "HorizontalBursts");
  EXPECT_EQ(older.sideLevels[26][3].source, "VerticalBursts");
}

class PublishedOrderTest : public GameTest {
 protected:
  // Both arguments count from 1: Side(1, 144) is what LevelOrder holds at sideLevels[0][143].
  static Value Side(int land, int index) { return FindGlobal("SideLevels")[land][index]; }
};

TEST_F(PublishedOrderTest, PublishesTheOrderOfTheLandsInPlay) {
  EXPECT_EQ(GlobalRecord("Levels").Length(), 3295);
  EXPECT_EQ(GlobalRecord("SideLevels").Length(), 143);
  EXPECT_EQ(GlobalRecord("Level_Names_To_Spots").Count(), 6525);
  EXPECT_EQ(Literal(GlobalRecord("Level_Names_To_Spots").Get("BlockedBombs")), "{1210, 60, false}");
  // The digits are a level's name here and no position, so the answer is spot 1359.
  EXPECT_EQ(Literal(FindGlobal("Level_Names_To_Spots.1357")), "{1359, 66, false}");
  EXPECT_EQ(Literal(FindGlobal("Levels")[571]),
            R"({definitionName = "DwarfStars", landNumber = 35, slotImage = "", )"
            R"(cellImage = "slot_6.png", gameScreenResource = "GameScreen_Land35_large", levelNumber = 571})");
}

TEST_F(PublishedOrderTest, CopiesPlayOnScreensOfTheirOwnWithoutScenes) {
  const Value pick = Side(1, 144);
  EXPECT_EQ(pick["definitionName"], Value("SafeInside_Copy"));
  EXPECT_EQ(pick["alias"], Value("SafeInside"));
  EXPECT_EQ(pick["isStaffPick"], Value(true));
  const Value definitions = FindGlobal("LevelDefs");
  const Value source = definitions["SafeInside"], copy = definitions["SafeInside_Copy"];
  EXPECT_EQ(copy["hidden"], Value(true));
  EXPECT_EQ(copy["introScript"], Value(""));
  EXPECT_EQ(copy["resource"], Value("GameScreen_LabLevel"));
  EXPECT_EQ(Literal(copy["Properties"], 9), Literal(source["Properties"], 9));
  // What is changed for the copy must not reach its source.
  EXPECT_FALSE(source["hidden"]);
}

TEST_F(PublishedOrderTest, SpotsPlayOnTheScreenOfTheirLandOrTheirKind) {
  // Level 2656 lies in land 118, which runs from 2646 to 2670. Land and cave screens both occur
  // with and without "_large", so the kind of a spot alone doesn't settle its screen.
  const std::pair<const char*, const char*> cases[] = {
      {"Levels.1", "GameScreen_Land1"},
      {"Levels.2656", "GameScreen_Land118_large"},
      {"SideLevels.2.1", "GameScreen_Land2"},
      {"SideLevels.5.5", "GameScreen_TreasureCaveLevel"},
      {"SideLevels.123.14", "GameScreen_TreasureCaveLevel_large"},
      {"SideLevels.1.127", "GameScreen_LabLevel_large"},
      {"SideLevels.1.327", "GameScreen_KOM"},
  };
  for (const auto& [spot, screen] : cases) EXPECT_EQ(FindGlobal(spot)["gameScreenResource"].String(), screen) << spot;
}

TEST_F(PublishedOrderTest, SettingsHoldOverALevelsFiguresAndThoseOfItsCopies) {
  // A setting may name its level by number or by definition name; level 1 is FTUE1.
  Config().Set("LevelDefs_1_numSpins", 12);
  // Stars count from 1 in settings and from 0 in the definition, so stars2 is stars[1].
  Config().Set("LevelDefs_FTUE1_stars2", 154321);
  EXPECT_EQ(board::FindLevel("FTUE1")->spins, 12);
  EXPECT_EQ(board::FindLevel("FTUE1")->stars[1], 154321);
  // Raising the first star to 200000 lifts the second too, which had been set to 154321.
  Config().Set("LevelDefs_FTUE1_stars1", 200000);
  EXPECT_EQ(board::FindLevel("FTUE1")->stars[1], 200000) << "no star may lie below the one before";
  // Relies on the wilds being the last element of the reel mix.
  const auto wilds = [](const char* level) { return board::FindLevel(level)->reelMix.elements.back().weight; };
  const double before = wilds("GemJail1");
  // This setting is a factor on the weight, unlike numSpins, which replaces the figure. The weight
  // before it must therefore be read first.
  Config().Set("LevelDefs_GemJail1_wilds", 3);
  EXPECT_EQ(wilds("GemJail1"), 3 * before);
  Config().Set("LevelDefs_VerticalBursts_numSpins", 21);
  EXPECT_EQ(board::FindLevel("VerticalBursts_TreasureCave")->spins, 21);
}

TEST_F(PublishedOrderTest, AChangeWithinADefinitionOutlivesTheReadingOfManyOthers) {
  const Record& definitions = GlobalRecord("LevelDefs");
  // The probe would be lost if reading other definitions caused this one to be built anew.
  definitions.Get("FTUE1")["Properties"].Set("probe", 5);
  for (int level = 1; level <= 100; ++level) {
    // Counting the entries makes sure that the properties are really read, not just looked up.
    definitions.Get(LevelSpot{level}.Entry()["definitionName"])["Properties"].AsRecord().Count();
  }
  EXPECT_EQ(definitions.Get("FTUE1")["Properties"]["probe"], 5);
  // Puts an empty value in place of the probe, so that it doesn't stay behind in the global
  // record.
  definitions.Get("FTUE1")["Properties"].Set("probe", {});
}

TEST_F(PublishedOrderTest, NamesSettingsOfLevelsThatChangeNothing) {
  Config().Set("LevelDefs_100_tweak", "Tweak_Difficulty_Default");
  EXPECT_THAT(board::IdleLevelSettings(), testing::IsEmpty());
  // Each of these four settings fails in another way: an unknown level, an unknown field (the word
  // is numSpins), a value that is no number, and no field at all. The check before them shows that
  // a good setting isn't listed.
  Config().Set("LevelDefs_HidenWebs_numSpins", 9);
  Config().Set("LevelDefs_800_spins", 9);
  Config().Set("LevelDefs_HiddenWebs_stars1", "many");
  Config().Set("LevelDefs_HiddenWebs", 9);
  EXPECT_THAT(
      board::IdleLevelSettings(),
      testing::UnorderedElementsAre(
          testing::HasSubstr("there is no level \"HidenWebs\""), testing::HasSubstr("levels have no \"spins\""),
          testing::HasSubstr("\"many\" is no number"), testing::HasSubstr("LevelDefs_HiddenWebs changes nothing")));
}

TEST_F(PublishedOrderTest, TheFirstTwentyLevelsAskForTenThingsAndNeverForOneTwiceRunning) {
  std::set<std::string> asked;
  std::string before;
  for (int level = 1; level <= 20; ++level) {
    const Value goal = GlobalRecord("LevelDefs").Get(LevelSpot{level}.Entry()["definitionName"])["goals"]["main"];
    // goal[2] is left out, so goals that differ only there count as the same thing.
    const std::string what = Literal(goal[1]) + Literal(goal[3]);
    EXPECT_NE(what, before) << "level " << level;
    asked.insert(before = what);
  }
  EXPECT_GE(asked.size(), 10u);
}

TEST_F(PublishedOrderTest, OnlyTheFifthSidePathOfLand134BranchesOutOfOrder) {
  // The fifth leaves the main path at 3058, before the third and fourth, though it comes after
  // them in the list.
  const std::pair<const char*, int> origins[] = {{"3", 3059}, {"4", 3060}, {"5", 3058}};
  for (const auto& [index, origin] : origins) {
    EXPECT_EQ(FindGlobal(std::string("SideLevels.134.") + index + ".branchOrigin"), Value(origin));
  }
}

TEST_F(PublishedOrderTest, TheConsoleFindsALevelWhoseNameIsDigits) {
  // LevelDefs is keyed by name, so the console has to try the digits as text and not only as a
  // position.
  EXPECT_NE(RunConsoleLine("get LevelDefs.1361"), "nothing");
}
