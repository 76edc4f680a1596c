// The levels of the events, on land 1's slots.

#include "App/Scripts/Levels/Order/OrderRows.h"

// Hands out one fixed list of level names, grouped in runs that each carry a kind: Event,
// StaffPick, Rerun or Mountain. Nothing is computed here: each call returns a view of the same
// constant rows, so callers share them and can't change them. The order of the runs, and of the
// names within a run, is kept as written, so a level's place in the list follows from how many
// names stand before it. A level may stand in several runs, as FourElementsLab1..3 does under
// Event and later under Rerun, so its name alone gives neither its place nor its kind.
std::span<const SlotRun> SlotRuns() {
  using enum SpotKind;
  // A range such as WindowLab1..3 stands for three names, and LaserLab is written apart from
  // LaserLab2..4 because it has no number. The first run thus holds 5 + 14 * 3 = 47 names, and
  // GemJailScore1 is the 48th; a name put in or taken out early moves all that follow. Repeats
  // count too: SpreaderLab1 three times is three entries. Each Mountain run has six names with
  // 1..5, so 30 levels, and two such runs may follow each other. Raw strings keep their line
  // breaks and indentation, so names are parted by any stretch of white space, not by one blank.
  static constexpr SlotRun kRuns[] = {
      {Event, R"(PompeiiFive LaserLab LaserLab2..4 WindowLab1..3 CrowdedLab1..3 BalloonLab1..3 LockLab1..3
                 TreasureLab1..3 IceLab1..3 AmberLab1..3 BurstReelLab1..3 BombLab1..3 LavaLab1..3 GemEaterLab1..3
                 CoconutLab1..3 FourElementsLab1..3 HoleLab1..3)"},
      {StaffPick, "GemJailScore1 GemJailScore4_side EmptyColumns CrateBlockDrop1 DrillDown TidePools_side SplitJails"},
      {Event, R"(Minilab1..3 VineLab1..3 BarrelLab1..3 YellowLab1..3 SafeLab1..3 BonusLab1..3 VineEatersLab1..3
                 GrowerLab1..3)"},
      {StaffPick, R"(BarrelsRemove2 LavaChests TombDoor BombDungeon2 HighPastures CrownColumns SunGate SideShooter
                     BarrelhouseRocks LockTest)"},
      {Event, "WoodLab1..3 RevisedBlockerLab1..3 SpreaderLab1..3"},
      {StaffPick, "GrowerChests_Updated IceBlocks Checkers Land15Side4_side"},
      {Event, "SpreaderLab1 SpreaderLab1 SpreaderLab1"},
      {StaffPick, "Sand AsteroidField FenceLine_side OverTheIce HalfAndHalf MineTrack GlacialPace DefusingSwitch"},
      {Rerun, "FourElementsLab1..3 HoleLab1..3 AmberLab1..3 BarrelLab2"},
      {StaffPick, "Trellis LaserBarrels BalloonChests LensFlare"},
      {Rerun, "LaserLab LaserLab2 LaserLab3 CrowdedLab1..3 BonusLab1..3 WindowLab2 BalloonLab1..3"},
      {StaffPick, "PalmTreeHop RingsAndReels VerticalBursts_side ColorSwap SafeInside JammingMachine WhackAMole"},
      {Event, R"(GemJail1_lab1..3 DietRillane GravelSmasher HighSeas AdvancedLeverPulling Stonecutting HiddenClouds
                 HighestChests BurstSandwich JailedHelpers)"},
      {StaffPick, "OpalInABarrel TheTwistedSpin"},
      {Event, R"(ElevatorSwitch_lab1..3 TurbolaserField StayOnTarget ExhaustPort Clover Donut IHeartRillane
                 BarrelsOfRings RingBelt RingCollector ColorLab1..3 BurstingChains IceSurvival ABriefWindow
                 HardRockLab1..3 RockSlide FeedMe Strikeout Chesties TrickleUp AimSwitch BoulderBarrier ChasmCatch
                 HomeGarden)"},
      {StaffPick, "LightUptheSky StrongArm SunsetRock GreenOrBlue_Updated ButterfliesHelp FirefliesOut"},
      {Event, "JackOLantern Cornucopia UnderTheTree DazzlingDanceParty"},
      {StaffPick, "IceOLated Skyline MachetePath SilverShoes MovingGirders WallOfTotems"},
      {Event, "SpringTide"},
      {StaffPick, "ThroughTheGlass SpookyLights GitMyPickaxe PowerChord"},
      {Event, R"(CaveIn OpenItUp MineShaft RingFactory ShorteningFuse EntanglingPath ShortFall CarefulEating
                 DoublePlummet)"},
      {StaffPick, "StreamerStorm ImpossibleCoconuts NarrowChasm"},
      {Event, R"(TroubleBrewing AcrossTheWay ChainChomp TreasureBreeze WindEater TornadoWarning LavaIsland
                 VolcanicCorridors MagmaChamber DiggingThePast BeneathTheCrust InTheFrost SafetyLine SafeLayers
                 NotSoSafe IcyContainer BugCatcher LockedAway NearbyStars ChestInTheStars StarTrouble
                 DisasterLayers IceMaker ContainerConstruction RingsGalore PatrioticFlight)"},
      {StaffPick, "ThroughTheFences ValuableStones"},
      {Event, "PlayingFetch ScratchingPost MakingFaces"},
      {Rerun, "VineLab3 BarrelLab1..3 YellowLab1..3 SafeLab1..3 BonusLab1..3 VineEatersLab1..3 VineLab2"},
      {StaffPick, "BurstingWall FloatingGlass 56_Arc1_2"},
      {Event, "ScrapingTheSky SetSail ButterflyHunt StarChart"},
      {StaffPick, "GoingUpAgain WaterHazard BurstingThroughDark"},
      {Event, "Masquerade ReuseAndRecycle BringingTheFeast SnowDays"},
      {StaffPick, "TreasureTrove PaintedStones AcornCap"},
      {Event, "Nunchucks GingerbreadHouse Menorah 12DaysOfChristmas RedPlanet BallDrop"},
      {StaffPick, "LaserCutter WeedWhacker FallingBooty"},
      {Rerun, R"(GemJail1_lab1..3 DietRillane GravelSmasher HighSeas AdvancedLeverPulling Stonecutting HiddenClouds
                 HighestChests BurstSandwich JailedHelpers ElevatorSwitch_lab1..3 TurbolaserField StayOnTarget
                 ExhaustPort Clover Donut IHeartRillane)"},
      {Event, "DragonDance SingleTasking UnderTheRocks WarmHeart OldArtifacts Pistachio"},
      {Mountain, R"(FallOfAcorns1..5 PilesOfGifts1..5 HillsOfAmber1..5 TargetLockedOn1..5 BunchOfBarrels1..5
                    LotsOfLasers1..5)"},
      {Event, "PotOfGold EggSunday"},
      {Mountain, R"(RoadsOfRime1..5 WindyVortex1..5 EverUpward1..5 RiseOfRainbows1..5 CrushingCravings1..5
                    FlutteringWings1..5)"},
      {Event, "CleanYourRoom TheTalesOfRillane"},
      {Mountain, R"(DropDownDanger1..5 VolcanicActivity1..5 Safekeeping1..5 BreakingBoulder1..5 LightingYourWay1..5
                    SpiderSilk1..5)"},
      {Event, "BurstsOfLight SummerDay"},
      {Mountain, R"(CreepingGreenery1..5 PortalHop1..5 ShadowedPath1..5 BreakingBedrock1..5 SwitchMayhem1..5
                    TwinklingStars1..5)"},
      {Mountain, R"(RingAroundTheGems1..5 MountainCarvings1..5 WindowWumbo1..5 BoomerangBoom1..5 MoreMakers1..5
                    DiscoDance1..5)"},
      {Event, "ExploreTheStars LightingTheLighthouse SwappingIdeas FloatingAndFlying"},
      {Mountain, R"(GoldenAmber1..5 LightLasers1..5 SnappingAtStones1..5 Unboxing1..5 TargetingLocks1..5
                    BriskBarrels1..5)"},
      {Mountain, "TimelyTornadoes1..5 IcyDicey1..5 DangerFloor1..5 BalloonBop1..5 StickyString1..5 LethalLava1..5"},
      {Event, "CreepyCarousel ChaosChaos"},
      {Mountain, "DarkForces1..5 Starstruck1..5 SwingingVines1..5 Elevating1..5 BouldMoves1..5 SummitSafety1..5"},
      {Mountain, R"(FromHereToThere1..5 SwitchingPaths1..5 LightThePath1..5 RockyMountain1..5 MountainMakers1..5
                    ReturnTrip1..5)"},
      {Event, R"(TurkeyDinner RoastingChestnuts LightsInTheSky OpenHearted ParadeOfGems LeapAhead ChocolateBunny
                 ThreePointOneFour Asterism ElevatorYoyo Pyrotechnics SunnyDay Lighthouse RocketShip Minerals
                 SoaringBalloons TrickOrTreat PumpkinPie DownTheChimney NewYearsEve PenguinSlide MardiGras DentalVisit
                 EndOfTheRainbow EasterBasket PlantingTrees AsteroidBelt RepeatingYourself Rainforest
                 AstralChaos)"},
  };
  // The span only points at the rows and takes its length from the array, so a new run needs no
  // count to be kept in step. This works because the array is static: it outlives the call,
  // whereas a plain local array would be gone on return and leave the caller with a dangling view.
  // Being constexpr, the rows are also ready before any code runs, so this may be called even
  // while other static objects are being set up.
  return kRuns;
}
