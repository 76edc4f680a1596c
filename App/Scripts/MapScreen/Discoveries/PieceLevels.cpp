/*
 * Holds the fixed table that ties levels to the pieces of each land's discovery, and one function
 * that hands out a land's row as strings. MakeBuilding in Buildings.cpp calls it for a land and
 * numbers the names in the order they come. From there each name goes into a piece's entry and
 * becomes a key in the lookups by level and star. The order within a row therefore decides which
 * picture and which place a level's piece gets, and swapping two names swaps their pieces.
 */
#include "App/Scripts/MapScreen/Discoveries/PieceLevels.h"

namespace {

// A row for each land from 2 on. All are side paths of that land, but for land 21's second, which is level 299.
constexpr const char* kPieceLevels[][3] = {
    {"BigCrateBoard4_side", "VerticalBursts_side"},  // 2
    {"DrillDown_side", "Drop_Empty_Large1_side", "GemCollect4_side"},
    {"JailCoverage1_side", "GemJailScore4_side", "GemJail1_side"},
    {"VinesPattern4_side", "VinesRemove5_Updated_side", "VinesPattern1_side"},
    {"BarrelsDrop3_side", "BarrelsDrop4_side", "GoWild_side"},
    {"BombDungeon3_side", "BombDrop1_side", "BombDungeon1_side"},
    {"Land8_Level13_side", "Land8Side4_side"},
    {"GottaCatchEmAll_side", "EdgeVines_side", "Land9Side4_side"},
    {"BottomVines_side", "GemTreasures_side", "Land10Side4_side"},  // 10
    {"DoubleBoulderBombs_side", "LavaChests_side", "Land11Side4_side"},
    {"LavaSeeds_side", "BarrelsOfBombs_side", "PottedPlants_side"},
    {"SplitLevel_side", "HalfReels_side", "Land13Side4_side"},
    {"VineGrowerTest_side", "Land14Side4_side"},
    {"CoconutTest_side", "SkyTop_side", "Land15Side4_side"},
    {"AmberTest_side", "Checkers_side", "AmberPool_side"},
    {"ColoredBarrelTreasure_side", "FenceTest_side", "Land17Side4_side"},
    {"MakerIntro_side", "OrangeChute_side", "Land18Side4_side"},
    {"LockTest_side", "LockedGarden_side", "LockChests_side"},
    {"ItTakesTwo_side", "DoNotOpen2_side", "JailhouseRocks5_side"},  // 20
    {"Battlement1_side", "PictureFrame_side", "VerticalHits_side"},
    {"BurstHoarding", "HalfAndHalf_side"},
    {"BasicBoxes_side_Updated", "TowerToTheClouds_side", "UpAndDownAgain_side"},
    {"RockFall_side", "OverAndOver_side"},
    {"LaserWelcome_side", "LengthyLaser_side"},
    {"GlacialPace_side", "NoTwoAlike_side", "IceChest_side"},
    {"Fountain_side", "BalloonWall", "ClearTheAir_side"},
    {"Conservatory", "PictureFrame2", "ColorImbalance"},
    {"BarrelEscape", "PayDirt", "Tripmining"},
    {"Crabgrass", "Binary_Updated", "DefusingSwitch_side"},  // 30
    {"RecoveringPattern", "SayWhen", "GarbagePile_side_Updated"},
    {"DucksinaRow", "ColorSwap", "PandorasSwitches"},
    {"Hustle", "SafePlacer", "RemoteSafe2"},
    {"Turnover", "CannonBall", "LavaPiper"},
    {"BreakThrough", "ConnectTheDots", "CosmicExpansion"},
    {"ColorPath", "CannonballLocks", "WhackAMole"},
    {"Switcharang", "BalloonTowers", "OrangePicking"},
    {"ButterflyThief", "JumpTheShark", "Airlift"},
    {"TooMuchService", "Bootstrapping", "SafetyGlass"},
    {"ReelStorm", "WindowofOpportunity", "TheTwistedSpin"},  // 40
    {"BurningWall", "TorchTurning", "Turnstile2"},
    {"ButterflyPath", "LanternRetrievers", "AmplifyingLamps"},
    {"Overcharge", "CometCon", "AsteroidSandwich"},
    {"EvenStickier", "CobwebShooter_Updated", "CobwebShooter2_Updated"},
    {"Flooded", "Waterlogged", "PuddleParting"},
    {"FireInTheHole", "InvasiveSpecies", "DrillingAndRefilling2"},
    {"WayMoreDangerous", "ThrowingBarrels", "ThrowingBarrels3"},
    {"SilverLining", "Relentless", "RainbowBlast"},
    {"Scaffolding", "BucketsOfBombs", "JustAddEverything"},
    {"BalloonLaunch", "Bubbly", "WhiteElephant"},  // 50
    {"OrganicWaffle", "Juicer", "UltimateVines"},
    {"ShootTheBarrels2", "BarrelsOfSpreaders", "CrowdedBarrels"},
    {"Sleet", "HeatRises", "Overgrowth"},
    {"WaterBridges", "Backlog", "FallingChaos"},
    {"DormantEruption", "BedrockTower", "BarrelHunt"},
    {"Overlay", "SkyGlitter", "BinaryStars"},
    {"BurstsOfTreasure", "SwitchBurster", "BaitAndSwitch"},
    {"JailedElevators", "ElevatorsInJails1", "ElevatorsInJails3"},
    {"LavaLantern", "OpposingLanes", "Lanternification"},
    {"GlassBalloons", "LockedBombs", "ExplosiveTube"},  // 60
    {"ThrowingRings", "OneBigRing", "DiggingForRings"},
    {"AmberCrunch", "HoneyJar", "PillarsOfGreen"},
    {"DropsAndSteel", "BreakArmor", "Erosion"},
    {"Firepower", "SurprisePresents2", "BurstDefuser"},
    {"ContainedBurst", "Zap", "SortingRubble"},
    {"RockyAim", "SomethingFishy", "BalloonSlide"},
    {"RedGreen", "DefusalParty", "ThreeOfSeven"},
    {"PowerSwapper", "BreezyPattern", "Whirl"},
    {"TemperatureControl", "CornerCases", "Sublimation"},
    {"MoltenSwitch", "TotemicBombs", "StruckFlint"},  // 70
    {"HelpingWings", "QuickRescue", "FlyingWithPurpose"},
    {"WhatsInside", "CuriousContraption", "FromBelow"},
    {"NowYouSeeMe", "VaultedVines", "PlayingSlots"},
    {"BurstingLight", "Flare", "RingGather"},
    {"ArmorBreaker", "StuckInTheTeeth", "UpwardGold"},
    {"OutOfTheMines", "HeresMyStop", "ChaoticColors"},
    {"LilyPads", "OddOneOut", "CoconutSnap"},
    {"SmallBeacon", "RisingExplosions", "Rise"},
    {"CheckersCheater", "RiftSurprise", "HedgeMaze"},
    {"LoftyGold", "LaserSweeper", "BuildALevel"},  // 80
    {"IceBlock", "SpreadTheIce", "ChaosTerrain"},
    {"BarrelThrowing", "ExplosiveSnack", "BalloonBombBurst"},
    {"LostInTheElevators", "JaggedLasers", "BrokenLevel"},
    {"SafeSlinging", "WildSwitch", "LookingGlass"},
    {"TurbulentGifts", "TorchCoverup", "BossBattle"},
    {"SteelTransport", "BarrelToss", "WhichComesFirst"},
    {"MoltenLift", "BottomsUp", "LightAndDark"},
    {"ThirdTimesACharm", "RainbowNebula", "GuidedByTheStars"},
    {"PlacingRainbows", "BlastFurnace", "OneBarrelTwoBarrel"},
    {"GoldenRings", "AuroraRings", "IceCloud"},  // 90
    {"StoneFilter", "MakerFaker", "FireAndVines"},
    {"GardenFountain", "RisingOrange", "HydraPlant"},
    {"FoggyConstructions", "LeakyLavaLifts", "HalfAndRaise"},
    {"BurstVortex", "ChaoticClouds", "BarrelBarrage"},
    {"FlippinFences", "SoaringMakers", "ChaosRises"},
    {"CrissCross", "MoltenSafes", "Brackets"},
    {"PyramidOfPeril", "PickaxePanic", "DeepDig"},
    {"ImprisonedIncendiaries", "MoltenMakers", "CinderSwitch"},
    {"GrassAndGold", "ChestChasms", "ManyMakers"},
    {"RingOfSafety", "ElectricSlide", "TripleThreat"},  // 100
    {"MoltenEaters", "InGlassHouses", "BalloonBox"},
    {"BeamsOfLight", "LaserEvasion", "VacantWarehouse"},
    {"BurningTrap", "Strikethrough", "WallOfClouds"},
    {"StarstoneCycling", "CosmicBridge", "BlockingBars"},
    {"LiftingUp", "BlockingFlames", "InRange"},
    {"PathOfBoxes", "FlutteringBarrels", "BlockedButterflies"},
    {"PatioHeater", "RainbowPillars", "UrgentDig"},
    {"DangerousPuzzle", "HotGold", "PhilosophersStone"},
    {"CobwebClover", "TrickleChests", "AmberAngle"},
    {"BarrelBlast", "ShavedIce", "SerpentineSnap"},  // 110
    {"FireSteps", "ThroughTheFire", "PrismaticNebula"},
    {"Ignition", "FrozenFlame", "ColdLift"},
    {"WildSafes", "BarredButterflies", "SoaringSpreaders"},
    {"VineBarrier", "ElevatedEmbers", "RainbowReels"},
    {"FenceTroubles", "CannonballCrunch", "GreenMakers"},
    {"PlasmaPop", "DangerousCorner", "LayeredPops"},
    {"DangerousGlass", "TreasureSlide", "StraightShot"},
    {"AmberWall", "TotemGallery", "PuzzlingBridges"},
    {"PortableLasers", "ClearingVines", "DoubleSlash"},
    {"RockyFloor", "BlockBuster", "ShootingStones"},  // 120
    {"StackOfBarrels", "LavaPillar", "CagedColors"},
    {"FallingBursts", "SwitchingTargets", "TwoTypes"},
    {"SecuredGifts", "RainbowBreak", "RockyCorners"},
    {"ButterflyBarrels", "MetalTopper", "DoubleDrop"},
    {"IcyBorder", "MakingConnections", "OuterAndInner"},
    {"CheckeredGlass", "LavaReach", "SafeColumn"},
    {"RainbowToss", "SmashingCrates", "GreenSwitch"},
    {"CloudBlockade", "RisingBursts", "BlockedCorners"},
    {"TotemWrapUp", "TallTotem", "StoneTargets"},
    {"OverFilled", "FlyingUp", "DustyGifts"},  // 130
    {"AmberChomp", "CharredChests", "LavaCrossing"},
    {"LockSwap", "NuttyTower", "WildAcorns"},
    {"MetalBars", "SteelWall", "ChaosColumn"},
    {"ShimmeringGlass", "LockedUpLasers", "BeamingChaos"},
    {"ShiningRain", "MoltenBubbles", "LeafySwitch"},
    {"CavePortals", "DeepDrop", "CavernFloor"},
    {"FrozenReels", "DenseClouds", "MoltenColumn"},
    {"SurpriseWithin", "SpookySpreaders", "MeltingWebs"},
    {"TempleWings", "PuzzlingCross", "RunicTowers"},
    {"GlassBarrier", "GlassDiamond", "SafetySwitch"},  // 140
    {"LockedGenerators", "LeafyLocks", "ColorfulWalls"},
    {"ExplosiveGaps", "Skysplosion", "StarGrowth"},
    {"Saturated", "CoconutSling", "WaterTrap"},
    {"MistyCliff", "ElementalVortex", "ElementalBarriers"},
    {"StonePyramid", "AncientVines", "EntangledTargets"},
};

}  // namespace

// The land must lie between 2 and 145, as the subscript is not checked: land 1 has no discovery
// and would give row -1. Buildings.cpp asks for the lands from 2 up to the global TotalLands, so
// that number may not exceed the last row's land, and a new land needs its row at the end of the
// table before the total is raised. A row put in or taken out further up would shift the
// discoveries of all lands after it.
std::vector<std::string> PieceLevelsOfLand(int land) {
  // The names are copied into strings that belong to the caller, who may keep or change them
  // without touching the table.
  std::vector<std::string> names;
  // Row 0 is land 2, so land 2 gives BigCrateBoard4_side and VerticalBursts_side, land 10 reads
  // row 8, which starts with BottomVines_side, and land 145 reads row 143, the last. The loop
  // visits three cells whatever the row lists. Three is also the number of places that
  // Buildings.cpp has for pieces, so a fourth column would need a fourth place there.
  for (const char* name : kPieceLevels[land - 2]) {
    // A row that lists two names has a null pointer in its third cell, because C++ fills the rest
    // of an array with null. Making a string from null is undefined, so such a cell is skipped.
    // Lands 2, 8, 14, 22, 24 and 25 are of this kind and get two pieces. Gaps belong at the end of
    // a row: a null in the first cell would be skipped as well, and the second name would then
    // become piece 1.
    if (name) names.emplace_back(name);
  }
  // Two or three names in column order. The caller takes the index plus one as the piece's number,
  // so for land 3 DrillDown_side is piece 1 and GemCollect4_side is piece 3.
  return names;
}
