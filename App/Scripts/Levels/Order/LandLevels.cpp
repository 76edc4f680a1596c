// The levels of every land: its main path, its side paths and its treasure cave.

#include "App/Scripts/Levels/Order/OrderRows.h"

// Hands out one constant table with a row for each land from 1 to 145, in rising order, that says
// by name which levels stand on its main path, its side paths and in its cave. The rows hold only
// text: names parted by white space, with ranges for numbered ones and marks behind the side
// paths. Callers get a read-only view of the same rows on each call. Caves reuse levels that stand
// on paths elsewhere, as Dropping1 is on land 3's path and in land 5's cave, so a renamed level
// must be changed in every row that names it.
std::span<const LandRow> LandRows() {
  // FTUE1..5 SimpleCoverage1..4 BigBoard2 makes 5 + 4 + 1 = 10 levels. In land 8 the range
  // Land8_Level6..9 fills places 6 to 9, and EmptyColumns takes the 12th, so the next range starts
  // at 13. The number after @ counts along the land's path: land 69 has 25 levels and a mark @25.
  // Side paths needn't be sorted by it, and several may share one, as three do in land 2. Names
  // may hold signs or be bare digits (Re:Fuse, Fences!!!, 1355), so only white space parts them.
  // Fields left out, like land 1's cave, keep their defaults; those given must follow the order of
  // declaration.
  static constexpr LandRow kRows[] = {
      {.land = 1,
       .path = "FTUE1..5 SimpleCoverage1..4 BigBoard2"},
      {.land = 2,
       .path = R"(SimpleCrateCoverage1..3 CoverageEmpty1..3 BigCrateBoard1 HorizontalBursts VerticalBursts
                  BigCrateBoard4)",
       .sidePaths = R"(CoverageEmpty2_side@2 BigCrateBoard1_side@2 BigCrateBoard4_side@2+1
                       VerticalBursts_side@7+2)"},
      {.land = 3,
       .path = R"(Dropping1 Dropping3 CrossBoardCoverage1 CrateBlockDrop1 StairClear CoverageCrate_RightSide
                  Inaccessible CoverageCrate_Frame CrateBlockDrop2 Chest_Floor_Updated HardPattern
                  CoverageCrate_Blocks1 Drop_Empty1 DrillDown Drop_Empty_Large1)",
       .sidePaths = "StairClear_side@1 DrillDown_side@6+1 Drop_Empty_Large1_side@9+2 GemCollect4_side@13+3"},
      {.land = 4,
       .path = R"(JailCoverage1 JailCoverage2_Updated GemJail1 GemJail2 CaveColumns GemJailScore1 JailCoverage3
                  EchoChamber_Updated GemJailScore2 GemJail3 HangingBats GemJailScore3_Updated JailCoverage4
                  GemJailScore4 BigJailBoard1)",
       .sidePaths = "JailCoverage1_side@2+1 GemJail3_side@4 GemJailScore4_side@8+2 GemJail1_side@14+3"},
      {.land = 5,
       .path = R"(VinesPattern1 VinesPattern2 VinesRemove1 VinesRemove2_Updated VinesPattern3 LianaSwing VinesRemove3
                  CanopyDrop VinesPattern4 VinesRemove4 VinesRemove5_Updated VineChests1 RootsAndRings_Updated
                  VineChests2 BigVineBoard1)",
       .sidePaths = R"(VinesPattern4_side@2+1 LianaSwing_side@11 VinesRemove5_Updated_side@11+2
                       VinesPattern1_side@13+3)",
       .cave = "SimpleCrateCoverage1 SimpleCrateCoverage2 Dropping1 Dropping3 JailCoverage1"},
      {.land = 6,
       .path = R"(BarrelsDrop1 BarrelsDrop2 BarrelsRemove1 BarrelsDrop3 TempleSteps_Updated BarrelsRemove2 BarrelsDrop4
                  WildBarrels BarrelsPattern1 BarrelsRemove3 IdolsEye BarrelsPattern2 BarrelsDrop5
                  BarrelsPattern3_Updated BigBarrelBoard1)",
       .sidePaths = "BarrelsDrop3_side@3+1 BarrelsRemove2_side@5 BarrelsDrop4_side@11+2 GoWild_side@11+3",
       .cave = "SimpleCrateCoverage3 CoverageEmpty1 CrossBoardCoverage1 JailCoverage2_Updated VinesPattern1"},
      {.land = 7,
       .path = R"(BombDrop1 BombDrop2 BombDungeon1 BombPattern1 CanyonFuse_Updated BombDungeon2 BombDrop3 BombPattern2
                  SteamVents BombDungeon3 BombDrop4_Updated BombPattern3 ShortFuse BombDungeon4 BigBombBoard1)",
       .sidePaths = "BombDungeon3_side@3+1 BombPattern1_side@6 BombDrop1_side@9+2 BombDungeon1_side@13+3",
       .cave = "BarrelsDrop1 CoverageEmpty2 VinesPattern2 CrateBlockDrop1 GemJail1"},
      {.land = 8,
       .path = R"(Land8_Level1 Land8_Level2 Land8_Level3_Updated Land8_Level4 Land8_Level5_Updated2 Land8_Level6..9
                  Land8_Level10_Updated Land8_Level11 EmptyColumns Land8_Level13..15)",
       .sidePaths = "Land8_Level2_side@4 Land8_Level8_side@4 Land8_Level13_side@4+1 Land8Side4_side@10+2",
       .cave = "BarrelsDrop2 StairClear BombDrop1 VinesRemove1 GemJail2"},
      {.land = 9,
       .path = R"(GottaCatchEmAll TidePools EdgeVines SandCastle_Updated BarrelRaft ShellGame DriftwoodDrop
                  CoverageWaves_Updated BeachBombs Sandbar CrabWalk TwoTides PalmColumns HighTide BuriedChest)",
       .sidePaths = "GottaCatchEmAll_side@4+1 TidePools_side@12 EdgeVines_side@12+2 Land9Side4_side@15+3",
       .cave = "Land8_Level1 CaveColumns VinesRemove2_Updated BarrelsRemove1 BombDrop2"},
      {.land = 10,
       .path = R"(BottomVines TombDoor GemTreasures StoneLids CoverageTomb1 JailedTreasures CoverageTomb2
                  6ColorClear_Updated HiddenStairs_Updated TrapDoor GemTreasures2 SandTimer SealedChamber
                  CoverageTomb3_Updated SunGate)",
       .sidePaths = "BottomVines_side@3+1 StoneLids_side@10 GemTreasures_side@12+2 Land10Side4_side@14+3",
       .cave = "Land8_Level2 BombDungeon1 BarrelsDrop3 VinesPattern3 GottaCatchEmAll"},
      {.land = 11,
       .path = R"(LavaFirst LavaChests BambooBombs DoubleBoulderBombs LavaRing_Updated PandaPaths LavaLeft BoulderRun
                  LavaCorners BambooGrove LavaColumns BoulderBombs2 LavaLake_Updated BambooBridge
                  AvoidLava_Replacement)",
       .sidePaths = "DoubleBoulderBombs_side@3+1 BoulderRun_side@6 LavaChests_side@10+2 Land11Side4_side@14+3",
       .cave = "Land8_Level3_Updated TempleSteps_Updated BombPattern1 BottomVines TidePools"},
      {.land = 12,
       .path = R"(LavaSeeds BarrelsOfBombs WildJungle_Updated2 AlpineVines SnowLine_Updated BarrelAvalanche RopeBridge
                  LavaSeeds2 HighPastures BoulderPass PottedSeeds WindyLedge BarrelsOfVines SummitBell_Updated
                  CloudyPeak)",
       .sidePaths = "LavaSeeds_side@2+1 BarrelsOfBombs_side@7+2 PottedPlants_side@9+3 Land12Side4_side@15",
       .cave = R"(TombDoor LavaFirst Land8_Level4 GemJailScore1 CoverageEmpty3 LianaSwing CoverageCrate_RightSide
                  CanyonFuse_Updated BarrelsRemove2 EdgeVines)"},
      {.land = 13,
       .path = R"(SplitLevel HalfReels MoleHills ToppledColumns FallenIdol_Updated HalfReels2 TunnelVision SplitJails
                  DugUp MarbleSteps_Updated SplitLevel2 WornMosaic RuinedHalls BrokenArches OraclesDoor)",
       .sidePaths = "SplitLevel_side@3+1 ToppledColumns_side@7 HalfReels_side@11+2 Land13Side4_side@14+3",
       .cave = R"(BarrelsDrop4 Inaccessible GemTreasures LavaChests SandCastle_Updated JailCoverage3
                  Land8_Level5_Updated2 VinesRemove3 LavaSeeds BombDungeon2)"},
      {.land = 14,
       .path = R"(VineGrowerTest TwistyPath GrowerMaze_Updated DeadEnd BullsEye TurnLeft GrowersAndBarrels TurnRight
                  HedgeRows WrongWay ThreadOfVines GrowerChests_Updated DoubleBack MazeCorners TheWayThrough)",
       .sidePaths = "VineGrowerTest_side@3+1 TwistyPath_side@3 DeadEnd_side@3 Land14Side4_side@14+2",
       .cave = R"(SplitLevel EchoChamber_Updated BambooBombs Land8_Level6 StoneLids BarrelRaft WildBarrels BombDrop3
                  BarrelsOfBombs CanopyDrop)"},
      {.land = 15,
       .path = R"(CoconutTest CoconutPalms SkyTop DesertRain_Updated CoconutShake DuneColumns Mirage WaterHole
                  CoconutTower ScorpionStones CaravanStop SandDrift PalmShade 4StoneTest OasisGate)",
       .sidePaths = "CoconutTest_side@2+1 DuneColumns_side@8 SkyTop_side@10+2 Land15Side4_side@13+3",
       .cave = R"(CoverageTomb1 VineGrowerTest BombPattern2 ShellGame WildJungle_Updated2 DoubleBoulderBombs
                  BarrelsPattern1 HalfReels VinesPattern4 Land8_Level7)"},
      {.land = 16,
       .path = R"(AmberTest Checkers AmberPool LeafPile_Updated AmberDrops HareTrail GoldenBoughs AmberFrame
                  WindfallApples AmberLeaves ScatteredLeaves AmberCross HollowLog AmberRings LastLeaf)",
       .sidePaths = "AmberTest_side@3+1 Checkers_side@7+2 AmberPool_side@11+3 Land16Side4_side@14",
       .cave = R"(AlpineVines JailedTreasures BarrelsRemove3 CoconutTest SteamVents DriftwoodDrop Land8_Level8
                  TwistyPath MoleHills LavaRing_Updated)"},
      {.land = 17,
       .path = R"(ColoredBarrels ColoredBarrelTreasure FenceTest GrasslandGates_Updated FencesAndBarrels WaterBuffalo
                  BaobabTree FenceLine ColoredBarrelDrop CaracalLeap TreasureCave FencedBombs DryRiver StampedeGates
                  Sundown)",
       .sidePaths = "ColoredBarrelTreasure_side@2+1 FenceLine_side@6 FenceTest_side@6+2 Land17Side4_side@14+3",
       .cave = R"(GrowerMaze_Updated Land8_Level9 BigCrateBoard1 SnowLine_Updated GemJailScore2 AmberTest IdolsEye
                  CoverageTomb2 ToppledColumns CoconutPalms)"},
      {.land = 18,
       .path = R"(MakerIntro OrangeChute MakerChests LionsShare MakersInARow_Updated GoldenGrass MakerBombs CrownColumns
                  MakerMaze RoyalChute MakerStones HotSavanna MakerCorners ThroneSteps TheRoar)",
       .sidePaths = "MakerIntro_side@4+1 MakerChests_side@8 OrangeChute_side@13+2 Land18Side4_side@13+3",
       .cave = R"(CoverageCrate_Frame PandaPaths DeadEnd CoverageWaves_Updated FallenIdol_Updated Checkers
                  ColoredBarrels SkyTop VinesRemove4 BombDungeon3)"},
      {.land = 19,
       .path = R"(LockTest LockedGarden LockChests GondolaRide_Updated LocksAndKeys BridgeColumns LockedBarrels
                  CanalJunction CatsCradle LockedCorners FloodGate LockLadder QuietCourtyard LockedBridge GrandCanal)",
       .sidePaths = "LockTest_side@3+1 LockedGarden_side@10+2 LockChests_side@13+3",
       .cave = R"(MakerIntro BullsEye DesertRain_Updated Land8_Level10_Updated 6ColorClear_Updated AmberPool
                  BarrelAvalanche BarrelsPattern2 ColoredBarrelTreasure GemJail3)"},
      {.land = 20,
       .path = R"(JailhouseRocks Barrel2Test DoNotOpen JailBroken ItTakesTwo JailhouseRocks2 BarrelhouseRocks
                  WantedPoster_Updated BailJarrel JailhouseRocks3 HighNoon JailhouseRocks5 WaterTower MultiJailrelBlitz
                  Showdown)",
       .sidePaths = "ItTakesTwo_side@5+1 DoNotOpen2_side@7+2 JailhouseRocks5_side@12+3",
       .cave = R"(HalfReels2 BeachBombs CrateBlockDrop2 FenceTest OrangeChute LockTest CoconutShake VinesRemove5_Updated
                  LavaLeft BombDrop4_Updated)"},
      {.land = 21,
       .path = R"(Battlement1 PictureFrame Watchtower_Updated Battlement2 VerticalRoad BurningBush StoneLantern
                  Battlement3 PictureFrame_side+2 Refuse WallWalk Sand Spider BambooScaffold Re:Fuse)",
       .sidePaths = "Battlement1_side@4+1 StoneLantern_side@9 VerticalHits_side@13+3",
       .cave = R"(MakerChests HangingBats RopeBridge BarrelsDrop5 HiddenStairs_Updated JailhouseRocks TurnLeft
                  LockedGarden LeafPile_Updated Land8_Level11)"},
      {.land = 22,
       .path = R"(PatternEater PatternEater_side HalfAndHalf HungryPatterns WolfTrail_Updated BurstThicket DeepWoods
                  HalfMoon EatersAndVines BurstClearing NightWatch TwoHungryHoles Moonpath BurstPack OldOak)",
       .sidePaths = "BurstHoarding@4+1 DeepWoods_side@13 HalfAndHalf_side@13+2",
       .cave = R"(HorizontalBursts GrasslandGates_Updated LockChests Battlement1 Sandbar Barrel2Test DuneColumns
                  BombPattern3 TunnelVision BoulderRun)"},
      {.land = 23,
       .path = R"(BasicBoxes TowerToTheClouds UpAndDownAgain GardenGate_Updated BoxedSeeds CheeseCorner Trellis
                  BasicBoxes2 FlowerBeds BoxHedge UpAndDown SeedPackets MouseHole BoxesAndBarrels ScarecrowsWatch)",
       .sidePaths = "BasicBoxes_side_Updated@2+1 TowerToTheClouds_side@5+2 UpAndDownAgain_side@11+3",
       .cave = R"(DoNotOpen PictureFrame AmberDrops LionsShare LavaSeeds2 TrapDoor PatternEater BarrelsPattern3_Updated
                  EmptyColumns GrowersAndBarrels)"},
      {.land = 24,
       .path = R"(RockFall PolarNight IceFloes_Updated OverTheIce NarwhalSong FrozenRocks StarlitSnow RockSlope
                  ColdFront IceHole NorthernGlow IceBlocks RollingRocks SnowBlind StarlitSea)",
       .sidePaths = "RockFall_side@2+1 IceHole_side@10 OverAndOver_side@10+2",
       .cave = R"(Mirage Watchtower_Updated PatternEater_side ShortFuse FencesAndBarrels BasicBoxes CrabWalk SplitJails
                  LavaCorners GondolaRide_Updated)"},
      {.land = 25,
       .path = R"(LaserWelcome ThreeTwoOne_Updated SlowFill LengthyLaser ZeroGravity LaserCross WildLasers MoonDust
                  LaserBarrels AsteroidField ScatterShot SpaceWalk LaserBoulders CountdownBombs SplashDown)",
       .sidePaths = "LaserWelcome_side@3+1 LaserCross_side@11 LengthyLaser_side@11+2",
       .cave = R"(MakersInARow_Updated HareTrail GemTreasures2 TowerToTheClouds HalfAndHalf HighPastures RockFall
                  TurnRight Land8_Level13 JailBroken)"},
      {.land = 26,
       .path = R"(GlacialPace IceChest TarPits_Updated FossilHunt TwinTrails AmberFossil LongWinter EggNest FrozenFerns
                  MammothSteps CaveDrawing IcyTar BoneYard ThawingOut LastGlacier)",
       .sidePaths = "GlacialPace_side@2+1 NoTwoAlike_side@4+2 IceChest_side@11+3",
       .cave = R"(DugUp LocksAndKeys PolarNight BambooGrove TwoTides UpAndDownAgain WaterBuffalo Battlement2
                  LaserWelcome WaterHole)"},
      {.land = 27,
       .path = R"(Fountain CloudSteps BalloonRide_Updated GriffinsNest SkyBridge BalloonBombs SilverClouds ThinAir
                  BalloonChests FeatherFall HighGarden BalloonColumns WindChimes CastleInTheAir DiamondSky)",
       .sidePaths = "Fountain_side@4+1 BalloonWall@9+2 ClearTheAir_side@13+3",
       .cave = R"(VerticalBursts GoldenGrass HungryPatterns ItTakesTwo GlacialPace BoulderPass HedgeRows GoldenBoughs
                  MakerBombs IceFloes_Updated)"},
      {.land = 28,
       .path = R"(WindowRows NoTouchTreasure Antigravity Oven GlassSafe HiddenCloud GlassHouses BalloonStand
                  ColorBalance Cornerstone_Updated MixAndMatch GlassCheckerboard BlockedBombs GlassHalfEmpty GetWild
                  StuckBalloons DelayedGratification UnstableBalloons BalloonTube SteelPlacer Passersby
                  InCaseOfEmergency BlockedBounce RoomForRed LockedCabinet_Updated)",
       .sidePaths = "Conservatory@2+1 SuperSafe@5 PictureFrame2@10+2 DelayedGratification2@19 ColorImbalance@21+3",
       .cave = R"(VerticalRoad ThreeTwoOne_Updated LavaColumns BridgeColumns BaobabTree GardenGate_Updated Fountain
                  IceChest CoconutTower MarbleSteps_Updated)"},
      {.land = 29,
       .path = R"(KeyGemTest KeyGemColors MineCart GoldVein KeyGemBarrels PickaxeTest GoatPath PanningForGold KeyAndLock
                  ShaftOne FoolsGold KeyGemRows GoldRush PickaxeRow BlockedTunnel SteelSupports NuggetDrop CanaryCage
                  KeyGemStones DeepVein LanternOut CaveInAhead SluiceBox KeyGemChests MotherLode)",
       .sidePaths = "BarrelEscape@5+1 MineTrack@8 PayDirt@11+2 ShakyBeams@19 Tripmining@22+3",
       .cave = R"(CrownColumns Antigravity TarPits_Updated PottedSeeds AmberFrame OverTheIce JailhouseRocks2
                  WolfTrail_Updated WrongWay CloudSteps)"},
      {.land = 30,
       .path = R"(SwitchTest SwitchRow IronDoor RaceTheClock OnAndOff TickTock SwitchedVines MagicChests DungeonStairs
                  SwitchAndStone LeverRoom MidasTouch SwitchCorners GoldSwitch TrapSwitch HiddenLatch DoubleSwitch
                  RainbowBridge DefusingSwitch SwitchBarrels MossyCell DimPassage RustyChains DragonsDoor
                  TheLastSwitch)",
       .sidePaths = "Crabgrass@3+1 OnAndOff_side@6 Binary_Updated@16+2 LeverRoom_side@19 DefusingSwitch_side@21+3",
       .cave = R"(BombDungeon4 FenceLine ScorpionStones VineChests1 SplitLevel2 NuggetDrop BoxedSeeds Oven PalmColumns
                  SlowFill Chest_Floor_Updated BurningBush BoulderBombs2 BalloonRide_Updated LockedBarrels)"},
      {.land = 31,
       .path = R"(RingIntro FirstRing RingsAndReels DesertRings GarbagePile PatternRings RingedBarrels SandySpiral
                  StoneRings RingLeader RingOut LostAndFound RingsInAmber CircleOfStones RecoveredRings RingChute
                  JackalsDen RingsAndVines BuriedRings RingPairs MoonRings DoubleRings RingsUnderLock RingWreath
                  FullCircle)",
       .sidePaths = R"(RecoveringPattern@3+1 StoneRings_side@7 SayWhen@14+2 RingChute2@17
                       GarbagePile_side_Updated@20+3)",
       .cave = R"(SandTimer BurstThicket BarrelhouseRocks FossilHunt ThreadOfVines KeyGemRows WindyLedge GlassSafe
                  NarwhalSong LeverRoom Land8_Level14 WindfallApples BigBarrelBoard1 MakerMaze HardPattern)"},
      {.land = 32,
       .path = R"(TreasureDispenser_Updated CurtainCutter_Updated CallforBackup BadSwitches_Updated ThingsThatYouSee
                  DoubleAct FillTheVoid OffRamp Grinch RainbowSwitch SnoozeButton PowerUp TwoDays WabbitSeason 12RedBlue
                  LightsOut RingForService PickaxeFactory_Updated SkyScraper TargetLocked TheCreature FilterMachine
                  ReverseReverse_Updated MatchForMore DangerousChoice)",
       .sidePaths = "DucksinaRow@3+1 ColorSwap@11+2 RainbowCycle@19 RailroadTracks@22 PandorasSwitches@22+3",
       .cave = R"(LengthyLaser RingsInAmber ColoredBarrelDrop CaravanStop GriffinsNest DeepVein CheeseCorner
                  StoneLantern BigCrateBoard4 CanalJunction SwitchBarrels WornMosaic HighTide LavaLake_Updated
                  BigBombBoard1)"},
      {.land = 33,
       .path = R"(CodenameRainbow SafeInside SafeTreasure Trespasser BigHeist SurpriseParole LaserProof
                  HatchingAPlan GreenOrBlue_Updated CombiLock GatheringSupplies StepByStepByStep AtBay
                  SideShooter SafeBelt_Updated StrongArm TripWire LaserField HiddenSafe RemoteSafe CutToTheChase
                  DangerSafes GreatEscape SafeBombs BigStruggle)",
       .sidePaths = "JungleSafes@3 Hustle@3+1 SafePlacer@9+2 ShrinkingSafes@19 RemoteSafe2@23+3",
       .cave = R"(CoverageCrate_Blocks1 Land8_Level15 GlassHouses TreasureDispenser_Updated RoyalChute IronDoor
                  AmberLeaves DesertRings DeepWoods WantedPoster_Updated GrowerChests_Updated BarrelsOfVines TwinTrails
                  SealedChamber FrozenRocks)"},
      {.land = 34,
       .path = R"(AllAboard DropTheAnchor RisingTide PearlDivers SteelFlood Goldfishing CrowsNest SaveTheBooty
                  ShipInABottle SideSlide GrapesOfWrath PlunderingRings SpyglassView DavyJones ParrotTalk XMarksTheSpot
                  RumBarrels SharkFins JammingMachine LeakyHull FireInTheHole_Updated CannonRow StormyCrossing
                  PirateBattle BuriedBounty)",
       .sidePaths = "Castaway@3 Turnover@3+1 CannonBall@10+2 PalmTreeHop@19 LavaPiper@24+3",
       .cave = R"(SandDrift DoubleRings BuriedChest Battlement3 KeyGemChests CurtainCutter_Updated BambooBridge
                  CatsCradle SkyBridge RuinedHalls GemJailScore3_Updated ZeroGravity SafeInside CaracalLeap Trellis)"},
      {.land = 35,
       .path = R"(DwarfStars StarGazing NightOwl MayanPyramid SpiralArms Observatory Telescope RainbowConnection
                  ReachForTheStars LensFlare StarCrossedLovers Skyrocket TwinStars TheComet SittingDuck EclipseRing
                  StarBeast MeteorShower LightYears ReactionChamber ConstellationChooser MoltenGeyser DarkSide
                  SolarFlares AdAstra)",
       .sidePaths = "BreakThrough@4+1 Planetarium@8 ConnectTheDots@11+2 BlueMoon@16 CosmicExpansion@20+3",
       .cave = R"(CallforBackup CoverageTomb3_Updated ScatteredLeaves Drop_Empty1 BailJarrel DoubleBack HalfMoon
                  BlockedBombs AmberFossil SwitchAndStone SummitBell_Updated SafeBelt_Updated MakerStones SafeTreasure
                  StarlitSnow)"},
      {.land = 36,
       .path = R"(TicketBooth EveryonesAWinner GameBooth RingToss CottonCandy Multilock CarouselRide TestYourStrength
                  BigWheel DuckPond SkeeBall PopcornStand BumperBoats TargetBlocks DunkTank SackRace MysteryBox
                  FunhouseMirrors TallSlide PrizeCounter HighStriker ConveyorGifts LostTickets CandyApples LastRide)",
       .sidePaths = "ColorPath@6+1 SeaLionShow@10 CannonballLocks@13+2 TiltedTable@20 WhackAMole@24+3",
       .cave = R"(LaserCross BrokenArches TreasureCave PalmShade BasicBoxes2 BalloonBombs RumBarrels GoatPath RingChute
                  AvoidLava_Replacement LockedCorners DropTheAnchor Trespasser JailCoverage4 Re:Fuse)"},
      {.land = 37,
       .path = R"(BasicBoomerangs2 OpalBarrel OutbackSiege OpalInABarrel Station DustTrail StandingColumns
                  BoomerangRow TheWildOutback RedRock Billabong Kaboomerang TermiteMounds OpalVein BoomerangBarrels
                  LongRoad EucalyptusShade SafetyFirst OpalLocks ThornyBush BoomerangBombs BushFire OpalsEverywhere
                  SunsetRock HomeAgain)",
       .sidePaths = "Switcharang@2+1 BoomerangBay@5 BalloonTowers@8+2 OpalChute@11 OrangePicking@23+3",
       .cave = R"(RockSlope DavyJones MazeCorners EatersAndVines BadSwitches_Updated HotSavanna AmberCross
                  JailhouseRocks3 RootsAndRings_Updated LongWinter SkeeBall TheComet CloudyPeak BalloonStand
                  RustyChains)"},
      {.land = 38,
       .path = R"(OutoftheJar ButterfliesAreTrouble Convergence NectarRun ButterfliesHop MossyRocks FlowerChain
                  DontBlink ToTheWaterfall PetalDrop HummingAlong ButterflyNet WetStones ButterflyThatCould RainbowMist
                  JarOfHoney WingBeat SlipperyLedge ButterfliesHelp HangingNest Cascade PollenStorm ReliefPackage
                  FernCurtain RiverMouth)",
       .sidePaths = "ButterflyThief@2+1 CaughtInTheSpray@6 JumpTheShark@14+2 FlutterBy@14 Airlift@18+3",
       .cave = R"(SilverClouds FencedBombs SolarFlares GoldRush FloodGate DrillDown 4StoneTest LaserProof WildLasers
                  Refuse BoomerangRow OraclesDoor DuckPond FlowerBeds GarbagePile)"},
      {.land = 39,
       .path = R"(GoingUp Skyline RoofAccess WindowWashers GlassCeiling CornerOffice PackageDrop RushHour Shuttles
                  SubwayStop Fireworks FireEscape ExpressElevator RevolvingDoor BuildingFoundation WaterMain MailChute
                  HighSecurity TrafficLights TreasureCeiling PigeonRoost NeonSigns HoldTheDoor SquirrelOnTheLedge
                  TopFloor)",
       .sidePaths = "TooMuchService@2+1 OpenPlan@10 Bootstrapping@14+2 BrokenElevator@18 SafetyGlass@21+3",
       .cave = R"(EggNest TheWayThrough MagicChests HollowLog AllAboard HiddenCloud Kaboomerang BurstClearing
                  FunhouseMirrors DoubleAct NectarRun GemJailScore4 ColdFront HighNoon MakerCorners)"},
      {.land = 40,
       .path = R"(TornadoCountry StudyTornadoes WeatherVane CatchATornado StormCellar TornadoesTakeStones TornadoChests
                  DustDevils TornadoSwitches FunnelCloud TornadoesHelp WindGauge Equipment FlyingBarn HayBales
                  WildestTornadoes EyeOfTheStorm TornadoReels StormFront OutofStock TwistedFence TornadoAlley
                  LooseShingles TwistEnding StormChasers_Replacement)",
       .sidePaths = "ReelStorm@5+1 BarnDoors@5 WindowofOpportunity@15+2 UpendedBarrels@19 TheTwistedSpin@24+3",
       .cave = R"(VineChests2 OasisGate DryRiver LockLadder WallWalk BoxHedge MoonDust ThinAir CanaryCage RingIntro
                  HatchingAPlan TwinStars BoomerangBombs ButterflyThatCould FireEscape)"},
      {.land = 41,
       .path = R"(Torched TorchlitPath Entryway TotemPuzzle CrossAndEnds WallOfTotems BiggestOneYet Colonnade
                  StonePorch LightTheDarkness FollowTheLight WatchYourStep OpenTheDoor PuzzleChamber TorchLock
                  LockedRing LockedSconces JustAddGems OutOfThePast BlockedSecrets HiddenLever DangerChamber
                  TotemBoulders1 TotemBoulders2 FinalTorch)",
       .sidePaths = "BurstingWall@7 BurningWall@7+1 TorchTurning@13+2 Turnstile1@18 Turnstile2@20+3",
       .cave = R"(LastLeaf TicketBooth SideSlide AmberRings SwitchedVines SquirrelOnTheLedge JarOfHoney NoTouchTreasure
                  FillTheVoid NightWatch StormCellar ThroneSteps JailhouseRocks5 IceHole FrozenFerns)"},
      {.land = 42,
       .path = R"(LanternPyramid RiceLanterns HitLanternsWithBursts ToriiGate FoldedCranes GoodFortune DecoratedStones
                  LanternStairs LightUptheSky WallofLight InkAndBrush MountainChill Icicles TeaHouse BurstofWealth
                  KoiPond ChestBurster LanternBoat SplitSwitches BellRope Land42_Seed6a Land42_Seed6b GongColumns
                  SnowyShrine TheTallestPeak)",
       .sidePaths = "WishingWell@2 ButterflyPath@6+1 LanternRetrievers@13+2 StringOfLights@18 AmplifyingLamps@21+3",
       .cave = R"(MineCart BalloonChests GreatEscape QuietCourtyard Skyrocket TwistedFence LaserBarrels ExpressElevator
                  RingsAndReels Sand UpAndDown StampedeGates LightTheDarkness Sundown RedRock)"},
      {.land = 43,
       .path = R"(PewPewAgain BackInOrbit LasersMakeItPossible MoonRocks LaserBank SolarPanels LaserClutter AirLock
                  TransporterPad LowOrbit StoneMining RoverTracks DrillBit CraterRim IceOLated TailOfIce CometsTale
                  RingedPlanet ShootTheStars DockingBay FuelBarrels SignalLost HeatShield LaunchSequence Touchdown)",
       .sidePaths = "LaserFence@2 Overcharge@5+1 CometCon@8+2 StoneOrbit@12 AsteroidSandwich@21+3",
       .cave = R"(CannonRow TestYourStrength RainbowMist FoldedCranes DungeonStairs LooseShingles NorthernGlow
                  WaterTower ColorBalance OffRamp TwoHungryHoles MammothSteps MakerIntro_side OpenTheDoor TheRoar)"},
      {.land = 44,
       .path = R"(Cobwebs Ghost ItMoves SpookyArcade HiddenWebs CreepyCrawlies AfraidOfTheDark ShadowySecret
                  WellLit CobwebCave_Updated SpideryIsles TheWallsHaveEyes ReachingOut SpidersNest TidyingUp
                  SpookyLights SpookierLights HauntedHouse ScatteredWindows ShadowInTheWindow WindowColumns
                  SeeingGhostsAgain LetThemIn EnterTheHouse YouMustGetOut)",
       .sidePaths = R"(SomethingSticky@8 EvenStickier@8+1 CobwebBlast@14 CobwebShooter_Updated@15+2
                       CobwebShooter2_Updated@20+3)",
       .cave = R"(PickaxeRow FeatherFall DrillBit LockedBridge AdAstra Shuttles AsteroidField LockedSconces SeedPackets
                  StoneLantern_side CodenameRainbow GrandCanal GongColumns ThornyBush LostAndFound)"},
      {.land = 45,
       .path = R"(WaterDropExample RainBarrels Tour Canopy HammockTime ThickForest MossyLog HikingBuddies DrippingLeaves
                  Rainstorm SlothPace Droplets MuddyBoots Raindrops RopeSwing OfftheTrail FernHollow WetFirewood
                  LilyPond TentPegs Campsite FirefliesOut FoggyMorning TreeHouse RainbowsEnd)",
       .sidePaths = "PuddleJump@4 Drizzle@4 Waterlogged@4+2 Flooded@16+1 PuddleParting@20+3",
       .cave = R"(CottonCandy ToriiGate TornadoCountry CaveDrawing SwitchTest MultiJailrelBlitz IceBlocks SpookyLights
                  ReliefPackage Showdown TransporterPad JammingMachine Grinch Cornerstone_Updated BurstHoarding)"},
      {.land = 46,
       .path = R"(SparklingLava DiamondNooks PillowLava DrillingAndRefilling TemperatureDrop MountainTop GettingIce
                  SnowCat IceOnFire SongOfIceOrFire SpreaderChaos GitMyPickaxe ScatterSpreaders GetOffMyLawn
                  MiningMyOwnDiamonds BurstDelivery DiamondShaft Hotspot MakeSpace MakeMoreSpace TownSquare
                  TheTwinsPrank TrapTheTwins TheHighGround SurroundTheTwins)",
       .sidePaths = R"(FireInTheHole@3+1 DiamondMining@13 InvasiveSpecies@20+2 SuperSpreaders@21
                       DrillingAndRefilling2@22+3)",
       .cave = R"(DarkSide OfftheTrail OpalBarrel CaveInAhead NeonSigns RoverTracks HighGarden MouseHole ScatterShot
                  BiggestOneYet Spider SandySpiral ItMoves GreenOrBlue_Updated BambooScaffold)"},
      {.land = 47,
       .path = R"(CaseTheJoint WayDangerous HotGoods RingBlockage LookoutPost CrackTheSafes TightSqueeze FakeMustache
                  PracticeHeist NightShift ValuableBarrels LooseChange DangerousSearch AirDucts GoldenVault SilentAlarm
                  ThroughTheGlass LaserWires MarkedBills OpeningTheVault SecretPanel WheresThatKey GetawayCart
                  DoubleCross CleanGetaway)",
       .sidePaths = R"(WayMoreDangerous@4+1 SlippingAway@10 ThrowingBarrels@18+2 ThrowingBarrels2@21
                       ThrowingBarrels3@21+3)",
       .cave = R"(RollingRocks Land42_Seed6a Campsite ShadowySecret Moonpath StormFront IcyTar ButterfliesHop
                  MixAndMatch PillowLava PlunderingRings LostTickets RainbowSwitch BurstPack SwitchCorners)"},
      {.land = 48,
       .path = R"(Nightfall DarkTide DimStables BlackClouds DarkRain RainbowReins LongShadows Claustrophobic DarkCorners
                  SmokeScreen GloomyPipes HoofBeats SilverShoes LightVsDark MidnightRide DuskAndDawn IronCurtain
                  UnlitPath FoggyField TurnOffDark GreyPastures StormLanterns FirstLight BrightMane LightTheWay)",
       .sidePaths = "GatheringGloom@3 SilverLining@7+1 Relentless@10+2 SparksInTheDark@15 RainbowBlast@18+3",
       .cave = R"(DrillingAndRefilling DrippingLeaves BoxesAndBarrels BalloonColumns ScarecrowsWatch EucalyptusShade
                  StarCrossedLovers KeyGemColors BackInOrbit BigHeist Torched LaserWires SpaceWalk FullCircle
                  HoldTheDoor)"},
      {.land = 49,
       .path = R"(DontLetThemFall HardHats SteelBeams ExplodingDistractions CementMixer Dumptruck DangerousConstruction
                  WetPaint CraneHook MovingGirders PotHoles LooseBolts BriefSafety Jackhammer BrickLayers MisplacedBombs
                  RoadWork Blueprints WreckingBall BuildingBarriers OrangeCones LunchBreak RivetRow SteelSkeleton
                  GrandOpening)",
       .sidePaths = "PlankBridge@2 Scaffolding@5+1 BucketsOfBombs@16+2 ToolBoxes@19 JustAddEverything@22+3",
       .cave = R"(WindowRows SnoozeButton TemperatureDrop MossyCell HitLanternsWithBursts BoneYard Cascade TornadoChests
                  SnowBlind SeeingGhostsAgain ThroughTheGlass SmokeScreen PopcornStand Goldfishing StarlitSea)"},
      {.land = 50,
       .path = R"(Invitations DropTheBeat GlitteringDance ConfettiRain PartyBalloons PunchBowl BurstCelebration
                  DropTheGifts PartyFoul DiscoRain MirrorBall PartyBlast CakeTiers Jacuzzi ReleaseTheBalloons GiftTower
                  RecordSpinner Spotlights StreamerStorm BoxCutter VelvetRope ConfettiCannon JustMissedHer LastDance
                  WindingDown)",
       .sidePaths = "PartyHats@3 BalloonLaunch@6+1 Bubbly@14+2 MusicalChairs@19 WhiteElephant@24+3",
       .cave = R"(FoggyMorning Station MoonRocks CrossAndEnds CountdownBombs SurpriseParole WindChimes Claustrophobic
                  LaserBoulders CaseTheJoint BuildingBarriers PanningForGold Observatory FirstRing RushHour)"},
      {.land = 51,
       .path = R"(OvergrownCamp ReclaimedEquipment RootTangle TangledTreasure MachetePath DoubleJungle JungleDrums
                  VineEscalation CreepersCreep SnipeHunt PantherPrints PatternRace WaitAVine VineCheckerboard
                  GreenTunnel SlowBurn SmokeSignals ThornGate TearsOfJoy StranglerFig BloomingHearts HeartOfTheJungle
                  OrchidTrail TwoCanopies BringItBack)",
       .sidePaths = "SeedBombs@8 OrganicWaffle@11+1 Juicer@15+2 LeafyLabyrinth@18 UltimateVines@21+3",
       .cave = R"(ThawingOut LastGlacier SpyglassView ButterfliesAreTrouble MountainChill LetThemIn PowerUp LastRide
                  LightVsDark GlitteringDance GlassCheckerboard RoadWork EyeOfTheStorm SwitchRow SurroundTheTwins)"},
      {.land = 52,
       .path = R"(Barrels_Arc1_1 Barrels_Arc1_2 HelpfulObstacles IcySlope UnderTheSun Icebound AbodeofSnow
                  CheckTheBarrels SnowyFootprints FrozenFloes OrangeYouGlad Barrels_Arc4_1..4 SignPost AnotherSignPost
                  TotemStones FreeTheBarrels ReleaseTheBarrels Compression Land52Arc6_1 NarrowChasm TotemTreasure
                  Summit)",
       .sidePaths = R"(ShootTheBarrels@5 ShootTheBarrels2@5+1 BarrelsOfSpreaders@12+2 BarrelsOfBursts@16
                       CrowdedBarrels@19+3)",
       .cave = R"(SluiceBox HeartOfTheJungle ValuableBarrels MoonRings ExplodingDistractions DiamondSky StepByStepByStep
                  GiftTower Entryway GlassCeiling SunsetRock FuelBarrels RopeSwing CastleInTheAir MeteorShower)"},
      {.land = 53,
       .path = R"(Nonsense FeatherLight ThroughTheFences CloudHopping PaperPlanes ButterflyColumns Fences!!! MiniBlimps
                  KiteStrings AlwaysRising SkyHooks SuperSteel WindSocks LaserPop Parachutes LaserTargeting
                  SkippingStones HighFences CleaningCrew ThermalLift ExplosiveNonsense FlockTogether UtterChaos
                  TopsyTurvy ButterflyMadness)",
       .sidePaths = "AirPockets@4 Sleet@8+1 HeatRises@12+2 CloudBarrels@15 Overgrowth@21+3",
       .cave = R"(GetWild DefusingSwitch GlassHalfEmpty DustDevils VineEscalation SparklingLava TwoDays CarouselRide
                  PetalDrop GloomyPipes Cobwebs Compression LanternBoat PirateBattle StreamerStorm)"},
      {.land = 54,
       .path = R"(TeeTime ExplodingCoconuts SandTrap WaterHazard ImpossibleCoconuts MiniWindmill BeachUmbrella
                  CoconutCaddy TikiTorches Cowabunga BigSurf CoconutCups CrushingOranges BeachTowels FlagOnTheGreen
                  CrunchTime DropParty CoconutDrop LongPutt Descend ParForTheCourse SunScreen DeepSeaDive SnackShack
                  TreasureTrap)",
       .sidePaths = "CoconutRelay@4 WaterBridges@9+1 Backlog@15+2 Boardwalk@20 FallingChaos@23+3",
       .cave = R"(Colonnade KeyGemTest TripWire ThroughTheFences SteelBeams PackageDrop ShaftOne PewPewAgain
                  ReachForTheStars FreeTheBarrels PatternRace OpalInABarrel OpeningTheVault HammockTime
                  RingsUnderLock)"},
      {.land = 55,
       .path = R"(BaseOfTheMountain BedrockBeat BoulderDiversity TreasureMining PumiceStone BombHoles AshCloud
                  RockingTreasure CrowdSurge BoulderFactory RotatingBedrock BackstagePass RockBoard PowerChord FireOnRed
                  Earthfall EruptionTour StonePickaxe BedrockSteps Clogged ShakingGround SetInStone TumblingDownAgain
                  EncoreStones RillaningChaos)",
       .sidePaths = "TourBus@5 DormantEruption@8+1 BedrockTower@12+2 LavaLounge@18 BarrelHunt@23+3",
       .cave = R"(HangingNest MountainTop BrightMane Parachutes StormChasers_Replacement DoubleSwitch LanternPyramid
                  Ghost PartyFoul CoconutCups BigWheel WabbitSeason RisingTide FrozenFloes RainbowBridge)"},
      {.land = 56,
       .path = R"(56_Arc1_1 56_Arc1_2 FarAwayStars 56_Arc2_1 TreasureInTheStars StarsAndClouds LaserChain
                  LaserPride LightBridges LaserMine FireTogether LavaValley BoilingStars SuperHot Steam
                  RedShift LaserPlate Quasar DistantStar JumpCannon StellarRotation MajorLasers 56_Arc6_2
                  JustKeepShooting JustKeepShooting2)",
       .sidePaths = "Overlay@2+1 TreasureStars2@7 WireTogether@8 SkyGlitter@14+2 BinaryStars@24+3",
       .cave = R"(LaserPop ThornGate OutbackSiege LensFlare FlagOnTheGreen BuriedRings TailOfIce StonePorch RainBarrels
                  CombiLock HighSecurity SetInStone PracticeHeist RingOut OrangeCones)"},
      {.land = 57,
       .path = R"(Dungeon ReachSwitch ReverseMidas StoneLock CircleOfRings RingTaker RedOrangeGold TreasureTrove
                  OrangeStone FortressBreaker RedLightGreenLight LockBlock LockBlocking LocketHideout LockBoxes
                  BrightCorridor TorchFishing WellHiddenTreasure WallSconces FourLights RingsOfPower Precious
                  AcrossTheGap LootSpot TheStash)",
       .sidePaths = "BurstsOfTreasure@3+1 Decoy@6 BaitAndSwitch@16+3 SwitchBurster@19+2 Mechanism@21",
       .cave = R"(PartyBlast GettingIce WellLit SteelFlood ImpossibleCoconuts CheckTheBarrels SilverShoes GameBooth
                  WildestTornadoes FireTogether Convergence Earthfall BurstofWealth 12RedBlue ThingsThatYouSee)"},
      {.land = 58,
       .path = R"(GoingUpAgain CagedLift BarsGoUp FreightElevators_Intro FreightElevators_2 FreightElevators_3 LockedIn
                  SafetyLift HereToThere PrisonPulley BrokenChain BarredEntry RopesAndPulleys JailShaft BlownFree
                  DeputysRounds TallTower Land58SafeTutorial LockedLifts NightDuty JailedSafes RustyWinch KeysAtTheTop
                  BadgeOfHonor RillaningGold)",
       .sidePaths = R"(JailedElevators@2+1 ServiceElevator@9 ElevatorsInJails1@12+2 ElevatorsInJails2@16
                       ElevatorsInJails3@21+3)",
       .cave = R"(OutOfThePast HotGoods MysteryBox Tour LaunchSequence HardHats StarGazing AtBay AcrossTheGap WaitAVine
                  GatheringSupplies BoulderDiversity LaserMine WaterMain FlockTogether)"},
      {.land = 59,
       .path = R"(ReleaseTheLights FloatingLanterns OrangeFlame OilAndWick FreeFalling MountainsideTraffic MiniDarkness
                  LanternLocks DarkLight LowFlame DarkHold LanternChest DarkOrLight MeltingTreasure TwoBanks LavaRivers
                  SnuffedOut GlassWaffle LanternTotem LanternMuseum BurstOfLight BridgeOfLanterns FireAndDarkness
                  MasterOfLight BurstingThroughDark)",
       .sidePaths = "LavaLantern@4+1 WaxAndWane@7 OpposingLanes@13+2 FireflyJar@16 Lanternification@23+3",
       .cave = R"(BarredEntry WindGauge TeaHouse FernCurtain OrangeYouGlad PunchBowl ShipInABottle SnackShack
                  ReachingOut StellarRotation WellHiddenTreasure TheHighGround DarkTide SaveTheBooty SackRace)"},
      {.land = 60,
       .path = R"(GondolaSong GlassBlowers WateryStreets BalloonsOverWater Rift MurkyCanal GlassBeads PickAHand
                  MaskedBall SmallWebs GlassFish SunkenSteps TwoOars StoppedMakers BlockedBombs MarketSquare GlassVases
                  HighWater BombsAndBridges WindowDrop FloatingGlass MooringPosts EveningTide CrackedGlass
                  FinalChallenge)",
       .sidePaths = "GlassBalloons@4+1 LeakyGondola@7 LockedBombs@14+2 GlassTubes@24 ExplosiveTube@24+3",
       .cave = R"(MoltenGeyser SmokeSignals SpiralArms ReachSwitch TreeHouse CraneHook LooseChange Fences!!! GoingUp
                  BadgeOfHonor BushFire EncoreStones TwoBanks LockedRing LaserBank)"},
      {.land = 61,
       .path = R"(CollectingRings FallingRings RingBouldersAndChests RingsAndStones1 RingsAndStones2 ValuableStones
                  TombExcavation CobbledPath GoldLever RainbowRotation GoldenStones LeftieRightie RebuildingSwitch
                  ItsRainingGold WheresTheGold LightingTheWay Entombed TorchlitTreasure MiniTotems HiddenGold
                  TreasureAltar PyramidOfTheRing JeweledSwitch Mastaba Pharos)",
       .sidePaths = "ThrowingRings@4+1 DangerousRings@7 OneBigRing@10+2 61_Side4@13 DiggingForRings@20+3",
       .cave = R"(SnowyShrine HighWater UnderTheSun EveryonesAWinner CagedLift HauntedHouse Multilock IronCurtain
                  TreasureInTheStars ReleaseTheLights SnowCat HayBales ParForTheCourse WetStones VelvetRope)"},
      {.land = 62,
       .path = R"(HipHop FallingLeaves Envelope MapleDrops HoneyTrap VinePockets CrispMorning TreasureBlossoms BeesNest
                  SapBuckets HoneyPipes WindfallAmber StickySituation HoneyDrip Inclusion PumpkinRows AcornCap
                  Switchboard TreeRings AmberSea HarvestMoon SyrupBarrels TrappedInAmber HoneyCombs
                  UnreasonablyDangerous)",
       .sidePaths = "AmberCrunch@4+1 LeafPress@10 HoneyJar@14+2 CiderBarrels@17 PillarsOfGreen@22+3",
       .cave = R"(GondolaSong BackstagePass RingsOfPower RingBouldersAndChests GoldenVault CreepersCreep FreeFalling
                  SlothPace IceOLated PotHoles Fireworks BoomerangBarrels Billabong FollowTheLight Nonsense)"},
      {.land = 63,
       .path = R"(DustyMap SteelTrunks RiverStones FallingBooty LuckyStrike Canteen AnchorsAweigh SteelCurtain DryGulch
                  CoinToss TropicalDrop RockyFord ArmorPlates SiltAndSteel Land63Arc3_Boss ShavedCoconut SteelRain
                  CrackedCanyon LostMap IronWaves FortuneFavors RustySafe WeatheredStone ArmoredColumns HiddenFortune)",
       .sidePaths = "DropsAndSteel@3+1 SandBlasted@9 BreakArmor@13+2 MetalFatigue@20 Erosion@24+3",
       .cave = R"(MossyRocks FunnelCloud FreightElevators_2 LightBridges LastDance Barrels_Arc1_1 TheTallestPeak
                  ButterflyNet StormLanterns RingsAndStones1 SmallWebs IceOnFire TrappedInAmber SunScreen
                  YouMustGetOut)"},
      {.land = 64,
       .path = R"(SurprisePresents BurstMagic RuneStones RainbowRelay Sorcery PresentsOfMind VantorlyGifted SevenStripes
                  RibbonRow BombsAway GiftedKnights TwistingGems Defusers ColorWheel BlownAway BurstParade BurstingEdges
                  PaintedStones RoundTable OpeningGifts BrightBanner WrappedBombs RainbowMoat Land64Arc5_4
                  TheGrandMachine)",
       .sidePaths = "Firepower@1+1 RibbonCutting@5 SurprisePresents2@9+2 MixedSignals@15 BurstDefuser@20+3",
       .cave = R"(MarkedBills LaserClutter TropicalDrop Rainstorm RingsAndStones2 TopFloor TreeRings Precious
                  ExplosiveNonsense WetPaint PowerChord BurstOfLight RoofAccess BringItBack DangerChamber)"},
      {.land = 65,
       .path = R"(PassingInTheNight CraterHop PillarTopple LowGravity AstronautDrinkI Spacesuit CraterChests
                  ChestCompression EarthRise GreenGrassTide RubbleSorter LaserCutter SilverDust HeatLevelRising
                  LaserCrater EliteLavaWrangling SampleBoxes Slicer BurstContainer MoonQuake HullBreach OrbitalDrop
                  WeedWhacker LunarEclipse OvergrownVolcano)",
       .sidePaths = "ContainedBurst@2+1 MoonPuddles@6 Zap@15+2 CraterLocks@18 SortingRubble@22+3",
       .cave = R"(StudyTornadoes TornadoSwitches LightUptheSky RecordSpinner HoneyCombs RainbowMoat LockedLifts
                  SongOfIceOrFire HelpfulObstacles WindowDrop AnchorsAweigh ShadowInTheWindow LightTheWay CoconutDrop
                  StarsAndClouds)"},
      {.land = 66,
       .path = R"(ArcadeLights StripesandSparkles TokenSlot BumperRow MagicBridge ClawMachine SeaLionSplash
                  GreenBalloons JoystickJam 1355 HighScore 1359 1358 1357 1360 1361 PrizeBalloons 1363 ExtraLife
                  BonusRound 1366 DuckDuckClouds PlushPrizes LastToken ArcadeChamp)",
       .sidePaths = "RockyAim@5+1 CoinPusher@12 SomethingFishy@17+2 LuckyDuck@20 BalloonSlide@24+3",
       .cave = R"(Land63Arc3_Boss CraterHop SkippingStones ValuableStones SolarPanels TorchLock GlassWaffle NightShift
                  WrappedBombs ReverseMidas GrandOpening ShakingGround HiddenLever SlowBurn MuddyBoots)"},
      {.land = 67,
       .path = R"(SoloSafe TwinSafecrack Undercover Secure WallSafes Pier FloatingSafes SunkenSafes AlwaysBlue
                  WaterWard RingSurprise PieceByPiece SpareChange CornerRings ComboLock VaultRescue CornerVaults
                  VaultDoor UndergroundSafes LayeredProtection ProtectedRings TheSurprise FalseWall WaterRingCan
                  SmashIt)",
       .sidePaths = "RedGreen@3+1 RiskyBusiness@7 DefusalParty@11+2 ThatDiscoRing@16 ThreeOfSeven@20+3",
       .cave = R"(LanternStairs DropTheGifts BrightBanner SpookyArcade BlockedBombs Barrels_Arc4_1 WaterHazard
                  JumpCannon SpreaderChaos WindfallAmber 1360 LongShadows LockedIn ChestCompression RiceLanterns)"},
      {.land = 68,
       .path = R"(Whirligig PinWheels FlyingLeaves TwistingTreasure 1400 WindTunnel LostKite 1403 LostLevers
                  HereTheyCome GustyLocks 1407 StiffBreeze TimesUp TreasureRush 1411 TumbleWeeds DriftingSeeds
                  VineMachine WindInTheLeaves WindBreaker 1417 HowlingHills SpinningVanes CagedTrouble)",
       .sidePaths = "PowerSwapper@9+1 TailWind@12 BreezyPattern@15+2 FallenFences@18 Whirl@24+3",
       .cave = R"(PyramidOfTheRing RingTaker AirDucts CornerVaults HeatLevelRising Blueprints LowOrbit LanternMuseum
                  OrchidTrail RainbowsEnd HeatShield BoulderFactory 1357 LaserTargeting ShavedCoconut)"},
      {.land = 69,
       .path = R"(Iceberg ColdCurrents PolarLights Shatter OrangeIce FrozenRopes Breakthrough SnowDrifts RainingStones
                  ToTheRescue SealedHatch ThinIce FrostedLenses WeHaveTheTech IceMaze Icebreaker GlowingIce DeepFreeze
                  CarefulDescent EarthyCuisine HotSoup MeltWater BrittleBridge ColdHands DiceyDecisions)",
       .sidePaths = "TemperatureControl@5+1 SnowBanks@11 CornerCases@14+2 IceTongs@22 Sublimation@25+3",
       .cave = R"(Rift TwistingGems EnterTheHouse WindingDown RustyWinch VinePockets UndergroundSafes CrunchTime 1355
                  UnlitPath ReleaseTheBarrels GitMyPickaxe WetFirewood 1403 RedShift)"},
      {.land = 70,
       .path = R"(TorchTriad ThreeOfAKind WallTorches BlockedTorch TotemBlockade LayeredPuzzles CitrineBarrels
                  LateralTotems CoveredBarrels LithicShelves LavaPlay FloodedRoom LavaChamber TorchContainers
                  LavaFlow CreepyCobwebs HiddenAlcove TheArtifact Dusting DecayingPuzzle BurnedWebbing Potsherds
                  Caldera EruptingExcavation TheWayOut)",
       .sidePaths = "MoltenSwitch@5+1 TotemicBombs@9+2 WebClearing@13 StruckFlint@18+3 LaserRange@21",
       .cave = R"(DoubleJungle Raindrops CrowdSurge DarkLight GustyLocks ThinIce FourLights FalseWall LooseBolts
                  WaterDropExample WeatheredStone MiniBlimps OvergrownVolcano DangerousSearch FallingRings)"},
      {.land = 71,
       .path = R"(FlyAway BambooShoots ButterflyGrove BringThoseBack AcornDrop NettleNests FungusAmongUs HiddenAcorns
                  QuickCatch Foliage LeafLitter TakeTheBluesAway TallStalks SwiftBriars FlashFlood MossyBanks BriarPatch
                  PandaNap WhereAreTheyGoing FallingAcorns RisingCreek OverTheLog SnappedStalks TheClearing InTheWay)",
       .sidePaths = "HelpingWings@4+1 FlutterGuard@8 QuickRescue@12+2 MuddyTracks@19 FlyingWithPurpose@22+3",
       .cave = R"(MeltWater 1400 ConfettiCannon LaserPride LastToken MarketSquare GetOffMyLawn JailedSafes DarkRain
                  TwoCanopies ScatterSpreaders Defusers TreasureBlossoms LateralTotems Cowabunga)"},
      {.land = 72,
       .path = R"(Roadblock DropDown ToggleBoulders BlastingOffAgain InAWay BlazingBoard SteamyVents LavaBillabong
                  ToggleTrouble BoulderRush StuckCart CrackedClay SpringTrap ExplosiveStone MagmaCovering EmberRain
                  ShakenLevers HotRocks MagmaContainer GemDeficiency CoolingPools ThirstyLand GemDrought StageLights
                  BeyondTheCurtain)",
       .sidePaths = "WhatsInside@5+1 LidOff@8 CuriousContraption@13+2 HissingStones@16 FromBelow@23+3",
       .cave = R"(FortressBreaker DontLetThemFall RockBoard WhereAreTheyGoing CornerRings BurnedWebbing TearsOfJoy
                  BurstingThroughDark GreenGrassTide WeHaveTheTech TombExcavation UtterChaos SecretPanel ArmoredColumns
                  TightSqueeze)"},
      {.land = 73,
       .path = R"(MultiVault StartingBlocks RelayRings ExpandingSpace CellEscape HurdleBars BarrierSwitch CellKeys
                  SealedOff FlashyMakers LongSentence SteelLanes GuardDuty PassTheBaton HotStreak WarmingUp FlashBulbs
                  HiddenSprint HiddenCompartments DoublingDown BailMoney TripleVault LastLap FinishTape HomeStretch)",
       .sidePaths = "NowYouSeeMe@3+1 SpareKey@6 VaultedVines@10+2 VaultingPole@10 PlayingSlots@22+3",
       .cave = R"(HoneyPipes PickAHand PolarLights RainbowReins BoulderRush WindInTheLeaves BigSurf Spotlights
                  RuneStones JustKeepShooting2 GreenBalloons DimStables TotemStones ThreeOfAKind Land58SafeTutorial)"},
      {.land = 74,
       .path = R"(ColorfulStairway RingLight SealedFliers RiseThemUp SignalTheFestival LetThemFly InStorage
                  UncageIllumination LanternsAndLights BurstDown ColumnsOfFire BeamingLanterns CupOfFire
                  RingRetrieval Sparkle LanternLight RisenAndFallen Soar DancingLanterns CollisionCourse PartyBlockers
                  TurnOnTheLights DroppingTheBall DodgingLanterns BrocadeCrown)",
       .sidePaths = "BurstingLight@2+1 FloatingRings@5 Flare@12+2 TheLastDiscoBall@21 RingGather@23+3",
       .cave = R"(ButterflyColumns CobbledPath BlazingBoard Jackhammer BloomingHearts LavaRivers PandaNap AshCloud
                  SnowDrifts TreasureTrove SteelSkeleton SteelTrunks LaserCrater Secure ExpandingSpace)"},
      {.land = 75,
       .path = R"(SillyCitrine TeapotTower CandyStripes SettingThePace WhimsicalWhirl UpsideDown RiseAbove PolkaDots
                  BewilderingBoulders PathOfPresents GiggleGate WobblyStairs SugarRush JustOutOfReach DizzyingDrop
                  CurlyStraws TopHatTrick JugglingBarrels FreeToEat GiftOfGold MarchOfGifts NonsenseRhyme TickledPink
                  SpinningTops TreasureInside)",
       .sidePaths = "ArmorBreaker@5+1 HopSkipJump@14 StuckInTheTeeth@17+2 TangledRibbons@17 UpwardGold@22+3",
       .cave = R"(CrackedClay MirrorBall StripesandSparkles DropTheBeat AbodeofSnow CoconutCaddy BlownFree FloodedRoom
                  GlassVases DodgingLanterns GuardDuty SuperHot Inclusion WindTunnel OpeningGifts)"},
      {.land = 76,
       .path = R"(FrozenGround IceShaft CoalBarrels SpookyIce BouncingBarrels FrozenSolid SlipperyRails FrostyDrop
                  ContainersOfCitrus RaiseMeUp CitrusCrates ColdStorage IceLift RockyRide BetweenTheGlaciers SnowPlow
                  RidgeLine BuriedCart BuryTheBombs CarryingGoods MeltingPoint PowderKegs SteepShaft RailsOfIce
                  Highrise)",
       .sidePaths = "OutOfTheMines@5+1 FrozenBrakes@8 HeresMyStop@12+2 ThawedOut@18 ChaoticColors@21+3",
       .cave = R"(CoinToss SealedHatch UpsideDown BurstContainer PantherPrints LetThemFly DoublingDown BringThoseBack
                  MiniTotems HighFences GreenTunnel LockBlock FireAndDarkness SunkenSafes PumiceStone)"},
      {.land = 77,
       .path = R"(TropicFall SandDigger PalmLocks ExplosiveShell MoltenStream CoralCove StickyTar HotSand MagmaFlow
                  Shoreline ShellRow WaveBreaker DriftingBarrels MixedPriorities IntoTheHedge HedgeClippers ThornyGold
                  RootedChests GnarledVines DangerousDig CrackedCoconuts ShallowDig GemPiles LowTide BuryTheTreasure)",
       .sidePaths = "LilyPads@6+1 ClamShells@9 OddOneOut@14+2 HermitCrab@19 CoconutSnap@22+3",
       .cave = R"(SignPost AnotherSignPost BeachTowels BoilingStars SafetyLift MaskedBall SapBuckets PaintedStones
                  ArcadeChamp HowlingHills CreepyCobwebs ThirstyLand RingLight CurlyStraws BuriedCart)"},
      {.land = 78,
       .path = R"(SnapItUp TwigSnap NestEggs Sieve AcornPop BirdSong HollowTree AcornRoll QuickEat ForestDepths
                  MossCarpet NoisyOwls FernMaze PerilousPath InTheShade TickingLogs DuskyGlade CanopyLocks HiddenTicking
                  SpreadingShadows CreepingDark WhisperingPines LastRays SongOfTheWoods ThroughTheGate)",
       .sidePaths = "SmallBeacon@3+1 FallingTwigs@8 RisingExplosions@14+2 WoodenWhistle@17 Rise@20+3",
       .cave = R"(WindSocks ButterflyMadness BombHoles TorchFishing DarkOrLight GoldLever LuckyStrike LunarEclipse
                  SpareChange Shatter SnappedStalks BarrierSwitch GiftOfGold MeltingPoint ThornyGold)"},
      {.land = 79,
       .path = R"(BreakTheTargets PotteryShards Suspension AncientPassage IntoTheCrevice BrushStrokes SecretTreasure
                  SunkenFloor Crossword InSitu CrackedUrns StoneScript MossyTiles VineGuards PlacedUnderGlass GlassCases
                  TaggedBones RollingMarbles MarbleFactory TheDigSite DustedOff ClayTablets RopedOff LastLayer
                  LostPassage)",
       .sidePaths = "CheckersCheater@3+1 CuratorsChoice@7 RiftSurprise@15+2 AncientAbacus@19 HedgeMaze@23+3",
       .cave = R"(56_Arc1_1 HotRocks AcornCap BeachUmbrella DuckDuckClouds ShallowDig FrostyDrop CrushingOranges
                  BombsAndBridges TotemBlockade TwigSnap SealedFliers VantorlyGifted DriftingSeeds TallTower)"},
      {.land = 80,
       .path = R"(VerdantVortex LeafSpin GreenGusts SilverWind ButterflyConga SilkWings CrossWinds Fencing
                  BothersomeGusts Palisade WoodenPosts SplinteredWall SharpStakes ExplosivePalisade LightInTheLeaves
                  BreezyBlast GentleDraft SunbeamPath Updraft FlyAwayGold SoaringHigh DandelionClocks PetalStorm
                  MazeOfTrees OutOfTheWoods)",
       .sidePaths = "LoftyGold@3+1 WindfallRings@8 LaserSweeper@12+2 FlutterFence@16 BuildALevel@24+3",
       .cave = R"(FireOnRed RillaningChaos LockBlocking MiniDarkness TorchlitTreasure CrackedCanyon EliteLavaWrangling
                  PieceByPiece DiceyDecisions OverTheLog HomeStretch TeapotTower HotSand FernMaze GlassCases)"},
      {.land = 81,
       .path = R"(Wormholes RedDunes Meteorites SpaceDistortion RedMystery GravityWell RustyRover MarsChase
                  PortalExcavation MorningFrost DryCanals PolarCaps PortalPair IsolatedIce BoulderSlide ThinAtmosphere
                  ColdPortal SlidingStones Opportunity MartianMakers SecondChance AlienMachines RedStorm LongWayHome
                  Refrigerated)",
       .sidePaths = "IceBlock@6+1 PortalLoop@12 SpreadTheIce@17+2 RustCloud@20 ChaosTerrain@24+3",
       .cave = R"(LaserChain LocketHideout KeysAtTheTop TwoOars HarvestMoon RainbowRelay 1366 1407 LavaChamber Roadblock
                  BeamingLanterns RaiseMeUp InTheShade MossyTiles PetalStorm)"},
      {.land = 82,
       .path = R"(LookOutBelow TimberFrames SpiderShaft HaulRoad GrowingWebs OreCarts StickyTunnel BlackPowder
                  UpFromUnder FallingCitrine DrillTeam UnderPressure OrangeSeam ExplosiveBarrels UnlockAndUnravel
                  KegStack FuseBox LooseRubble FiveStars LostMyPickaxe SilkChains PickAndShovel AlarmBells DaylightAhead
                  WebchainBarrels)",
       .sidePaths = "BarrelThrowing@2+1 SpiderCart@6 ExplosiveSnack@11+2 QuickExit@15 BalloonBombBurst@19+3",
       .cave = R"(Dungeon LootSpot LowFlame HiddenGold ArmorPlates RubbleSorter AlwaysBlue GlowingIce Foliage RelayRings
                  SettingThePace LowTide DustedOff Updraft Refrigerated)"},
      {.land = 83,
       .path = R"(TriangleOfTorches TriTorch TorchGate SealedBeneath DetachedWall PuzzleBox AncientFrame
                  TwistsAndTurns BlindAlley AncientLift TorchlitColumn BlockedAccess TotemsTyingTorches
                  RushToTheTop SproutingHall OvergrownTemple CutAway PottedProblem CrackingThrough DangerousLift
                  HighLights TrappedInTotems PuzzlePieces TotemTowers BuriedTotems)",
       .sidePaths = R"(LostInTheElevators@3+1 RaiseAimFire@8 JaggedLasers@14+2 TotemObstruction@17
                       BrokenLevel@20+3)",
       .cave = R"(PrisonPulley RopesAndPulleys GlassFish HoneyTrap RibbonRow BumperRow VineMachine CoveredBarrels
                  ToggleBoulders RiseThemUp RidgeLine WhisperingPines FlyAwayGold RedMystery TimberFrames)"},
      {.land = 84,
       .path = R"(Safecracking StoneKeep JoustingBarrels SafePinwheel DungeonTower Portcullis SpinningLocks TowerStairs
                  GetTheCodeDontExplode CastleWindow BombsInTheHall StainedGlass RoyalSeal HiddenDoor Cornelian
                  SecretStair CrownJewels CourtDance Rondo OutTheWindow FallingTapestry MoatMonster LoweredBridge
                  RisingWater FloodTheGates)",
       .sidePaths = "SafeSlinging@4+1 ShieldWall@8 WildSwitch@15+2 JestersBoxes@18 LookingGlass@23+3",
       .cave = R"(OrangeFlame LanternLocks RainbowRotation IronWaves CraterChests SoloSafe EarthyCuisine FlyAway
                  HurdleBars NonsenseRhyme MagmaFlow BrushStrokes AlienMachines LostMyPickaxe BlindAlley)"},
      {.land = 85,
       .path = R"(Unwrapping TreasureDrop GiftTopple OpenPromptly GroundCleaning DiamondDust Webpresent DustyCorners
                  FiveInARow RainbowAlley IntoTheAir AscendAndDescend BalloonPresent UnleashedBalloons Illuminate
                  NestledGifts AroundTheCorner BlockedDescent MysteryGift HotAirWeballoons PopTheWeb
                  DiggingThrough WrapCracklePop BlockedAscent BallOne)",
       .sidePaths = "TurbulentGifts@7+1 NarrowCorridor@9 TorchCoverup@13+2 HiddenMaze@15 BossBattle@23+3",
       .cave = R"(CitrineBarrels FinalChallenge BuryTheBombs ExtraLife StageLights Envelope CupOfFire SharpStakes
                  Safecracking 1411 GlassBlowers AcornRoll KegStack BlockedAccess SurprisePresents)"},
      {.land = 86,
       .path = R"(Leafy DewyGrass RainDance OverflowingWaters TwoTrees TwinTrunks CloudyDewDrops WetBark Condensation
                  BarrelsOfTreasure FogBank BarrelBoat LeakyRoof DiffuseTheWater ButterflyRescue UmbrellaRow
                  ButterflyShelter SoakedWings DangerousSkies AcornGrab StormClouds AcornFlood RapidsAhead RainbowArch
                  FlyTheWave)",
       .sidePaths = "SteelTransport@1+1 PuddleLocks@2 BarrelToss@3+2 DownPour@4 WhichComesFirst@5+3",
       .cave = R"(DizzyingDrop HiddenSprint VaultRescue MartianMakers MoonQuake DryGulch ColdCurrents PopTheWeb
                  IntoTheCrevice LeftieRightie SproutingHall MoatMonster TallStalks ExplosiveShell GoldenStones)"},
      {.land = 87,
       .path = R"(MouthOfTheCave DripDrop Bottleneck SappedCrystals WildHiddenTrail CrystalSap HiddenFork LongReach
                  BreakDown CavernClimb RopeLadder EchoingDrops StoneTeeth RaiseRestoreRelease MoltenFlow BatRoost
                  MoltenSteps RiverOfFlame MagmaReservoir SedimentImpediment BubblingPool LayeredRock SiltySwitch
                  GlowingDepths LavaBeam)",
       .sidePaths = "MoltenLift@4+1 CrystalCart@8 BottomsUp@12+2 HeadLamps@16 LightAndDark@19+3",
       .cave = R"(HipHop Switchboard BurstParade 1361 TwistingTreasure LavaPlay GemDeficiency InStorage ColdStorage
                  AcornPop OutOfTheWoods FallingCitrine RisingWater Webpresent FlyTheWave)"},
      {.land = 88,
       .path = R"(Constlation StarryField TangledStars AcrossTheSky LookAtTheSky TheAmberTemple TowersOfGold
                  StarryReflection WhenTheStarsAlign TheGlassTemple CrystalStars GlassySky AFarStretch
                  StarsAndSteel LocksAndTargets Stargets BridgeOfStars Barricade TempleTargets CrystalAndAmber
                  NestOfStars WindowToTheStars Interlinks BrightDiamond AstralAmber)",
       .sidePaths = R"(ThirdTimesACharm@5+1 RainbowNebula@15+2 CrossingConstellations@17 BombBridge@21
                       GuidedByTheStars@24+3)",
       .cave = R"(RiverStones HiddenFortune SampleBoxes TwinSafecrack Breakthrough RisingCreek FlashBulbs MarchOfGifts
                  WaveBreaker SecretTreasure Opportunity PuzzleBox IntoTheAir RainDance LongReach)"},
      {.land = 89,
       .path = R"(BurningReach EmberPath TheLavaCave FlowingFlame MidMunch HungryFlames Solidification HotCoals
                  MoltenPath BarrelBunches ScorchedBarrels LavaCurrents SparkPlug EvasiveLava Pebbles FireWalk
                  TumblingPebbles AshenEaters RainingDebris Falling FallingCinders SlowMelt BurningFuse CharcoalRows
                  SlowButDeadly)",
       .sidePaths = "PlacingRainbows@2+1 CandleWax@5 BlastFurnace@10+2 FlareUp@13 OneBarrelTwoBarrel@20+3",
       .cave = R"(UncageIllumination GetTheCodeDontExplode VerdantVortex BetweenTheGlaciers FogBank PrizeBalloons
                  ForestDepths EchoingDrops InAWay GiftedKnights TorchTriad StarryField SpinningVanes AlarmBells
                  ColorWheel)"},
      {.land = 90,
       .path = R"(AncientFrost AncientClock IceSundial FastFloes GoldenFrame FrozenGears TornadoCheckers PocketWatch
                  FrozenWall PopUps RewindTheRings GoldInIce SnowGlobe CloudyCollapse BlockedPipes FastForward ColdPipes
                  PastAndFuture ArcticBlizzard PopGoesTheRing ClockTower FrostyPendulum WarpedRings StoppedClocks
                  IcedOver)",
       .sidePaths = "GoldenRings@2+1 HourGlass@5 AuroraRings@11+2 TimeCapsule@14 IceCloud@21+3",
       .cave = R"(OrbitalDrop SecondChance BatRoost ShellRow TempleTargets BurningFuse TwistsAndTurns FrozenRopes
                  AroundTheCorner TreasureInside Pier SealedOff TheDigSite LowGravity HiddenAcorns)"},
      {.land = 91,
       .path = R"(SpotTheSwitch CogsAndWheels WhichSwitch DefuseOrRefuse GatherSupplies HardAsSteel RedOrBlueWire
                  ConveyorBelt BuriedSwitch SteelFence BuriedLever SteelWorks PressureValve SteelStones FallingBoulders
                  HammerAndAnvil GrindingGears PistonRow SwitchingBoulders MetallicDrop StoneCrusher ForgedLocks
                  MoltenMetal OilDrums StoneExplodermatic)",
       .sidePaths = "StoneFilter@2+1 SpareParts@5 MakerFaker@9+2 SteamPress@18 FireAndVines@22+3",
       .cave = R"(ColorfulStairway LayeredPuzzles FireWalk GoldenFrame BeyondTheCurtain TimesUp IceShaft OreCarts
                  ExplosivePalisade NoisyOwls Leafy JoystickJam StarryReflection SpinningLocks TokenSlot)"},
      {.land = 92,
       .path = R"(HillOfGreen RoseArbor TeaKettle PumpkinPatch CountryCottage CarrotRows ScarecrowSteps CobbledLane
                  TrappedVines PillarsOfGlass GreenhousePanes TrellisTrap GlassRoof GoldInTheGarden LaserAway
                  GoldenTulips HedgeLasers BuriedBulbs TreasureInTheGrove StoneZap GroveOfGifts SundialStones
                  RainBarrelRow GardenParty DropThemFast)",
       .sidePaths = "GardenFountain@3+1 WateringCans@10 RisingOrange@13+2 GardenGnomes@20 HydraPlant@24+3",
       .cave = R"(BambooShoots FinishTape MagmaReservoir SugarRush RainingStones ComboLock PotteryShards
                  AscendAndDescend BuriedSwitch IntoTheHedge StoppedClocks VaultDoor AshenEaters TorchGate
                  ThinAtmosphere)"},
      {.land = 93,
       .path = R"(ToTheTop TwoBuildings CeilingJoist QuickRise WatchOut FallingFuses DangerousBlocks BurstsAndBombs
                  TimedRise ChestChomp RisingHunger CargoEaters CrosshatchChomp SteelCargo TorchlitTower BlockedLift
                  ExplosiveReach LiftAndLight RiskyRise RicketyRafters TorchBlockade TenseTorches RaceToTheDrop
                  TorchTroubles Backfilling)",
       .sidePaths = "FoggyConstructions@3+1 SwiftFlies@5 LeakyLavaLifts@12+2 Firefall@15 HalfAndRaise@21+3",
       .cave = R"(RainBarrelRow TorchContainers TheAmberTemple EmberRain IceLift TumbleWeeds RingRetrieval MazeOfTrees
                  CastleWindow ClockTower SwitchingBoulders TreasureRush CreepingDark Condensation ExplosiveBarrels)"},
      {.land = 94,
       .path = R"(Barrelcade SparringBarrels TallSteps BoulderTower BellTower AtopTheSpires RungBell StormBells
                  RockyRoad CloudyVortex RockyRamparts LooseCobbles GreyFunnel HurryAlong CreeperCloud CreepingClouds
                  RaceUpTheTower CaskCorner CasksOfCreepers WeedyWhirlwind WeedsAndWinds TitleBout VictoryLap
                  LaurelWreath StoneTower)",
       .sidePaths = "BurstVortex@10+1 TwisterTower@13 ChaoticClouds@16+2 ThunderTower@19 BarrelBarrage@24+3",
       .cave = R"(BuryTheTreasure RedDunes MoltenPath DefuseOrRefuse ClayTablets ToTheRescue WarmingUp BlockedLift
                  GreenhousePanes JugglingBarrels Illuminate IceMaze AcornDrop CavernClimb CrackingThrough)"},
      {.land = 95,
       .path = R"(FlutterAlong SuitcaseStack JumpingHurdles Hopping PicketFences EscapingAway WhitePickets HopOverIt
                  ChainlinkSides BalloonPrizes ChainLinks StoneBreaker BalloonPayment FloatingFuses Oaken DriftingBombs
                  OakBarrels AirMail WingedWonders BalloonDarts WingedLuggage DartBoard SunLounger FlightDelay
                  AirRaid)",
       .sidePaths = "FlippinFences@2+1 PackedBags@6 SoaringMakers@9+2 SkyPost@12 ChaosRises@17+3",
       .cave = R"(SplinteredWall RoyalSeal LeakyRoof WallTorches WebchainBarrels Sparkle GlassySky SteamyVents
                  ThroughTheGate LithicShelves SlipperyRails RisingHunger PillarsOfGlass WeedsAndWinds
                  RewindTheRings)"},
      {.land = 96,
       .path = R"(LightsAtTheGates CurvedWall HiddenRoom RiddleChamber SafeStack LithicSafes FireSafety
                  PillarsOfSafety BurningFloor AncientLasers LonelyTorch OutOfPhase StoneShield BombShelf
                  Sapphires BarredFlames SerpentGlyph TrappedLight CacheOfGold SuspendedTreasure FireAtFire
                  TorchZapping ColumnOfCarvings ReachForTheFlames GlyphicChamber)",
       .sidePaths = "CrissCross@3+1 FireCircle@6 MoltenSafes@9+2 StairSteps@14 Brackets@23+3",
       .cave = R"(SteelFence Suspension FungusAmongUs PuzzlePieces RainingDebris HotStreak JumpingHurdles
                  TakeTheBluesAway Meteorites MysteryGift MoltenStream RiverOfFlame AtopTheSpires FallingFuses
                  BewilderingBoulders)"},
      {.land = 97,
       .path = R"(DiamondMine DustOfDiamonds BedrockBlitz BedrockLetter WinterCabin FrozenLetters CozyCabin SnowedIn
                  PileOfSnow LockedOnTarget SnowShovels FrostTargets IceDrill TwistedTargets CherryBomb TwistedPicks
                  CherryOnTop ColdSteel SingleDanger TowerOfIce LoneBomb FrozenShaft StackedIce RimeRoad RowsOfRime)",
       .sidePaths = "PyramidOfPeril@6+1 SnowSifter@9 PickaxePanic@18+2 DiggingDeeper@22 DeepDig@25+3",
       .cave = R"(StuckCart FlutterAlong BellTower QuickEat BlastingOffAgain LocksAndTargets GoldenTulips LithicSafes
                  StainedGlass UmbrellaRow PocketWatch SignalTheFestival Palisade UpFromUnder SpookyIce)"},
      {.land = 98,
       .path = R"(StoneStairs SteamingSteps CoconutGrotto DroppingStones MoltenGem BouldersAndBalloons GlowingGem
                  HotShells FieryCoconuts UDewU WarmDew StalagmiteRow HollowEcho TheStalactiteSituation RingOfRings
                  SpinningRings RodeoRocks MineralBath RingRodeo HotSpring BubblingSpring LavaMilk SplitCoconuts
                  CoconutAvalanche ChaosCoconuts)",
       .sidePaths = R"(ImprisonedIncendiaries@6+1 BoiledCoconuts@9 MoltenMakers@14+2 SulfurSteps@17
                       CinderSwitch@21+3)",
       .cave = R"(CellKeys FlowingFlame Crossword HighLights TopHatTrick MouthOfTheCave CeilingJoist PistonRow
                  OutOfPhase MixedPriorities LoneBomb FlashyMakers BalloonDarts DryCanals OpenPromptly)"},
      {.land = 99,
       .path = R"(GardenOfStones OldSwing PavingStones StonePath Gravity HangingVine FallingApples MemoryTree
                  RichesAndRubble CrossFire RubbleAndRoses CrossedPaths FadedPhotos HastyDescent CreepingVines
                  QuickDescent GardenWall BurstingBuds Ivy MakingGold IvyGates AtticTrunk WishingStones OverTheHill
                  HillCrossing)",
       .sidePaths = "GrassAndGold@2+1 StepStones@6 ChestChasms@10+2 KeepsakeBox@20 ManyMakers@24+3",
       .cave = R"(SilverWind GrowingWebs DangerousSkies WindowToTheStars PopGoesTheRing BurstDown FrozenLetters
                  LanternLight LaurelWreath RiddleChamber RailsOfIce TreasureInTheGrove Sieve DroppingStones
                  BombsInTheHall)"},
      {.land = 100,
       .path = R"(LineDance ConfettiPop BouncingFloor BurstCastle FunkyRings PunchAndPie CastleCake DiscoRings
                  ExplodingArrow GiftBoxes ArrowGames WrappedTight PinTheTail TrickyCake IceAndFireAndFoliage
                  FrostingFight HotPotato PaintParty PrimaryColors HotAndCold RedYellowBlue SnowAndSun PartyCrashers
                  TotalUproar Pandemonium)",
       .sidePaths = "RingOfSafety@6+1 LimboBars@9 ElectricSlide@16+2 PinataDrop@19 TripleThreat@22+3",
       .cave = R"(WhimsicalWhirl ColdPortal SnowedIn OvergrownTemple SpinningTops ToTheTop TaggedBones BalloonPayment
                  CrystalSap HungryFlames RainbowAlley CrossFire TheStalactiteSituation GatherSupplies PalmLocks)"},
      {.land = 101,
       .path = R"(BouncyCastle BouncePad CategoryFive FreeTheBalloons ArchOfClouds LooseStrings CloudArch BalloonBouquet
                  FloatingChests Chomp TreasureBlimp HungryClouds CannonClouds CannonballDrop WindyQuarry DustyQuarry
                  WindBlock LidPopper BlowTheTopOff WhirlwindDrop SpinCycle CloudCastle FeatheredBursts WingAndPrayer
                  FlightyBursts)",
       .sidePaths = "MoltenEaters@2+1 AirTrampoline@10 InGlassHouses@16+2 PuffOfWind@19 BalloonBox@23+3",
       .cave = R"(HotSpring CrystalStars PerilousPath HastyDescent AcornGrab RockyRide BlackPowder ExplodingArrow
                  SteepShaft BlockedPipes CrownJewels RoseArbor SunbeamPath BarredFlames RockyRamparts)"},
      {.land = 102,
       .path = R"(BarrelBanner BarrelBrigade LasersAndLace RingOfBombs Gossamer BombBanner SilkyWebs CellarStairs
                  CreepyCellar DarkJewel GemInTheDark LeakingFaucet RustyPipes ColorFaucet LongShot FarCorner
                  FramedOranges CrateGallery OrangeGallery ShadowySilk SpiderLace RoundTrip BarrelBasement DoubleBarrel
                  RoundaboutDrop)",
       .sidePaths = "BeamsOfLight@2+1 CobwebCloset@7 LaserEvasion@11+2 LooseHoops@18 VacantWarehouse@24+3",
       .cave = R"(Shoreline TriTorch SuitcaseStack IsolatedIce GemPiles RedOrBlueWire TowerOfIce BubblingPool CloudArch
                  QuickRise SlowMelt DiamondDust RichesAndRubble FunkyRings BreakTheTargets)"},
      {.land = 103,
       .path = R"(LockingOn LockedDoors JailLock TowerOfTrouble GoldUnderGlass Angles GoldenCage HiddenCheckers
                  ElusiveCheckers Crunch CrunchyFloor PicksAndPins LaserTripwire LockPicking ScatteredLasers
                  SprayOfLight RollingCannon ShakyTower PlummetingGold CrossZap CrossedBeams IronBalls DaringLeap
                  ThePlunge CannonBallBlast)",
       .sidePaths = "BurningTrap@4+1 TrapFloor@7 Strikethrough@16+2 SlidingBlades@19 WallOfClouds@24+3",
       .cave = R"(BoulderTower DewyGrass SecretStair ColorFaucet TickingLogs BothersomeGusts ColumnOfCarvings
                  BridgeOfStars PrimaryColors FastForward HollowEcho HollowTree SilkChains TeaKettle DustyQuarry)"},
      {.land = 104,
       .path = R"(TrappedGems BarredDrop BreakingBlocks LimestoneLockup CornerStars SemestralStars JailsInTheSky
                  CageMatch CosmicTreasure IceCrossing TrappedInIce Snowdrift IcyChalice IcyTreasure BarrelBusting
                  HangingBarrels CoveredChest WoodAndIron DiggingDown InterstellarArrow TrappedStars SplitSpace
                  Amalgamountain CloudyGate StarPillar)",
       .sidePaths = "StarstoneCycling@5+1 IceDrilling@8 CosmicBridge@12+2 BarsAndBombs@16 BlockingBars@20+3",
       .cave = R"(MidMunch CrosshatchChomp TorchlitColumn SlidingStones Chomp FallingApples LastLayer CherryOnTop
                  CrossedBeams FiveInARow ForgedLocks WingedWonders CrateGallery HiddenFork LostPassage)"},
      {.land = 105,
       .path = R"(LootingTheLoot PocketedGems SafetyBlocks CheckeredLockbox QuickTrip LockboxRow ShortCut CitySkyline
                  ThroughTheRoof DistantOranges SkylightDrop OrangeAwnings FarAwayFruit SafeTower BombBoulevard
                  StreetBombs AlleyCats VaultingAhead IntoTheVault LowRise GroundFloor SplitLoot RooftopChase ParkingLot
                  SeparateDrop)",
       .sidePaths = "LiftingUp@3+1 FireHydrant@7 BlockingFlames@13+2 TrafficJam@19 InRange@24+3",
       .cave = R"(Cornelian StormBells WarmDew HedgeLasers RustyPipes BarrelBoat FireAtFire FuseBox SoaringHigh
                  CrossWinds TowerOfTrouble ArcticBlizzard Snowdrift BrightDiamond ConfettiPop)"},
      {.land = 106,
       .path = R"(SwayingVines JungleWall WhirlOfGreen Understory Rations LostPackages MistyTree MossyStone
                  BuriedCache TroublesomeTorches EntangledTorches ClearTheDebris ChestHolders VerdantTower
                  FlutteringGems Butterflies GoldHop PitsAndVines TrappedWings Illumination TerribleThicket
                  SecretGrotto GenerousGifts SpriteSanctuary ThroughTheGreen)",
       .sidePaths = "PathOfBoxes@4+1 GivenWings@8 FlutteringBarrels@12+2 RisingDanger@16 BlockedButterflies@21+3",
       .cave = R"(Wormholes BedrockBlitz TheLavaCave TreasureDrop BlowTheTopOff BalloonPrizes HardAsSteel MarsChase
                  SafetyBlocks LimestoneLockup SedimentImpediment PottedProblem HangingVine TorchBlockade Angles)"},
      {.land = 107,
       .path = R"(TaxiStand MeterRunning RedLight CostumeContest HeroPose GreenCabs BrilliantPawn CapesAndMasks LongLine
                  ComicRack WrongTurn SignedCopies HornHonkers SecretIdentity ActionFigures CornerCab ConventionFloor
                  BadgeCheck TrunkSpace SidekickSteps RoundTheBlock PanelDiscussion VillainsLair FinalFare
                  HeroesParade)",
       .sidePaths = "PatioHeater@4+1 YellowCabs@8 RainbowPillars@12+2 PosterWall@15 UrgentDig@22+3",
       .cave = R"(TheGlassTemple TrappedLight ColdPipes PickAndShovel CosmicTreasure SundialStones FarAwayFruit
                  ClearTheDebris HaulRoad Portcullis IceAndFireAndFoliage RodeoRocks StoneTower SilkyWebs
                  ButterflyShelter)"},
      {.land = 108,
       .path = R"(QuickFlip SwitchingCorners BlueAndRed StoneBlocker PathOfFire HeatAndCool CarefulClear HotBoulders
                  StoneDoors Engravings AncientTreasury Antechamber MissingShelf Intersection PolishedGold
                  MetalBoulders EnclosingMetal ExpandingStone ExplosiveChange MoltenChamber EncasedTotem
                  SwappingMetal MoltenSteel DangerousBoulders Mehen)",
       .sidePaths = "DangerousPuzzle@5+1 BlastRing@8 HotGold@11+2 BurningDrop@14 PhilosophersStone@21+3",
       .cave = R"(FallingBoulders Solidification Bottleneck TrappedInTotems CheckeredLockbox PavingStones StoneBreaker
                  JailLock BrilliantPawn BallOne LockedOnTarget LiftAndLight TerribleThicket TotemsTyingTorches
                  CannonballDrop)"},
      {.land = 109,
       .path = R"(SoggySteps SwampWebs CattailRow AmberMarsh MarshyMetal FrogHop DripTrickle WillowWebs MuddyChests
                  PeatAndAmber SilkReeds BogBarrels GnatNets StickyBanks MossyMetal CloverPatch SunkenCart HeronsWatch
                  FoggyWebs AmberAnts ReedWhistle QuickMud WebbedFeet MarshLights GemHarvest)",
       .sidePaths = "CobwebClover@2+1 StiltWalk@5 TrickleChests@8+2 LilyLocks@11 AmberAngle@20+3",
       .cave = R"(ButterflyRescue StoneKeep CoconutGrotto Barrelcade HiddenDoor RoundTheBlock BarrelBasement TotalUproar
                  TorchZapping IceSundial FlutteringGems CageMatch Interlinks PumpkinPatch Mehen)"},
      {.land = 110,
       .path = R"(FogMachine BalloonFuse NeonMaze TagTeam LaserVests GlowPaint HidingSpot BarrelCover MirrorWalls
                  QuickDraw RicochetRow SnakingLasers BasePoint SlushCup NeonBarrels DarkArena BlastShield TimeOut
                  BeamDodger IceCooler SneakAttack DoubleTag PowerCells LastOneStanding ChampionsCup)",
       .sidePaths = "BarrelBlast@2+1 CrossHairs@6 ShavedIce@11+2 SnackMachine@16 SerpentineSnap@24+3",
       .cave = R"(ShakyTower BalloonPresent HotCoals DustOfDiamonds DripDrop HammerAndAnvil CreepingVines StreetBombs
                  WrapCracklePop FrogHop ChestChomp BlueAndRed WingedLuggage ConventionFloor WindyQuarry)"},
      {.land = 111,
       .path = R"(StarsAndStones Astrometry SkyWatch StaffOfStars GoldAndGlass Lucent CrystalNebula Astronomy
                  StellarExplosion DarkNebula SkyGold AzureAsterism MolecularCloud DarkMatter MoltenStar
                  CharredEdges Sunset BlazingChests Conflagrate Shadowflame FallingShadows Sunspot SkyBlaze
                  CelestialFlare SpiralGalaxy)",
       .sidePaths = "FireSteps@2+1 Alignment@7 ThroughTheFire@8+2 BurningExpanse@14 PrismaticNebula@24+3",
       .cave = R"(StoneZap LasersAndLace BouldersAndBalloons JungleWall TrickyCake TwoTrees WoodAndIron
                  ReachForTheFlames AncientTreasury WhenTheStarsAlign CreeperCloud CloudyDewDrops TornadoCheckers
                  MarshyMetal BalloonFuse)"},
      {.land = 112,
       .path = R"(DriftingSnow IceSled SnowAngel BlocksOfIce StoneWave IceSlash PetrifiedTree FrozenMound IceRink
                  GatheringMaterials BuriedInIce ScatteredMaterials FreezingBarrels IcyDig LightTheArea SplitEntrance
                  FullBorder MeltingIce Signage Ramparts CollectionTroubles FrostedWindow TowerDrop
                  ToweringTorches FortAvalanche)",
       .sidePaths = "Ignition@4+1 SnowCone@6 FrozenFlame@14+2 SuddenFreeze@18 ColdLift@22+3",
       .cave = R"(MemoryTree LockedDoors WildHiddenTrail EvasiveLava StoneTeeth ColdSteel MoltenMetal DangerousBlocks
                  SlushCup FloatingFuses DarkNebula CloverPatch LootingTheLoot PanelDiscussion WingAndPrayer)"},
      {.land = 113,
       .path = R"(NetsAndCages CocoonCorner SafeRelease SpreadingWings MonarchMeadow BarredWindows LockedJars
                  GentleHands CaterpillarCrawl NectarSafes WingedEscape GlassJars SilkThreads FlowerSafes FreedomFlight
                  CagedFlutter TinyHinges MilkweedMaze OpenTheLids DustyWings SpreadingPollen RescueRing HingedGates
                  CloudOfWings FreeAtLast)",
       .sidePaths = "WildSafes@2+1 Chrysalis@6 BarredButterflies@10+2 PetalPath@13 SoaringSpreaders@19+3",
       .cave = R"(SplitCoconuts BurstCastle BuriedBulbs Lucent Understory Constlation PetrifiedTree HiddenRoom
                  HangingBarrels ExplosiveChange BeamDodger CreepingClouds DoubleBarrel SnowGlobe StarsAndSteel)"},
      {.land = 114,
       .path = R"(StepThrough TwinPortals EmberGate VinesThroughSpace FallingForever DoorToDoor PortalBarrels
                  LiftAndWarp ReelSwap BlueDoorRedDoor HotPortal WrongExit LoopTheLoop PortalVines ElevatorShift
                  GlowingRift TwistedSpace HereAndThere MirrorPortal VineJump BurningPortal ThroughAndThrough
                  RainbowRift SecondDoor MasterOfDoors)",
       .sidePaths = "VineBarrier@1+1 WarpedVines@8 ElevatedEmbers@12+2 SmokingPortal@16 RainbowReels@23+3",
       .cave = R"(BouncePad Crunch WhichSwitch Sunset ReedWhistle SlowButDeadly StackedIce LockboxRow BuriedInIce
                  SteelCargo NetsAndCages WishingStones ScorchedBarrels CornerCab AirRaid)"},
      {.land = 115,
       .path = R"(TornMap PalisadeGate CannonLane BuriedIron GoldScent TreasureGates FencedGold SpadeWork IronShells
                  JungleMakers HiddenCove OldCannons FortWalls LockedTrunks SkeletonKey CrackShot GreenLagoon
                  SunkenGalleon TwoPalms FenceHopper CrabClaws PowderRoom SandSifter HeapsOfGold TreasureHunted)",
       .sidePaths = "FenceTroubles@2+1 IronPickets@11 CannonballCrunch@15+2 CannonSmoke@20 GreenMakers@23+3",
       .cave = R"(DiscoRings NeonMaze MistyTree GentleHands Intersection OrangeGallery FrostedWindow PillarsOfSafety
                  TrappedVines CloudyCollapse IceCrossing ReelSwap FrozenWall CloudyVortex HotShells)"},
      {.land = 116,
       .path = R"(PartyPlanner RisingBalloons PoppingStreamers FizzyPunch LayerCake PlasmaLamp BalloonArch GiftTable
                  DanceLights CornerBooth PartyPops GlowSticks BlowOutTheCandles SecondHelping LoudSpeakers
                  BalloonAnimals ChocolateFountain PhotoBooth BurstingBags CandyBuffet DoorPrize ConfettiSweep
                  SurpriseGuest MidnightToast BestPartyEver)",
       .sidePaths = "PlasmaPop@3+1 BubbleBlower@6 DangerousCorner@14+2 SparklerRow@19 LayeredPops@23+3",
       .cave = R"(StarsAndStones DriftingBombs GoldUnderGlass SpreadingPollen BuriedIron TwistedTargets QuickTrip
                  WhirlwindDrop SteelStones MetallicDrop HillCrossing SidekickSteps MarshLights LiftAndWarp
                  Backfilling)"},
      {.land = 117,
       .path = R"(PreflightCheck FuelLines GlassCockpit CountingDown BoosterStage HeatTiles NoseCone SteelLaunchpad
                  TenSeconds GlassHelmet ThrustVector CargoHold MainEngine TreasureInOrbit WindowSeat StraightUp
                  Separation SlideToTheStars SteelHull LeakyTanks BrokenVisor DockingRing ExhaustTrail StarWindow
                  LiftOff)",
       .sidePaths = "DangerousGlass@2+1 RocketSled@7 TreasureSlide@11+2 SparkingWires@15 StraightShot@22+3",
       .cave = R"(PinTheTail DropThemFast PitsAndVines TwinPortals StarPillar BombBanner NeonBarrels PhotoBooth
                  GoldInTheGarden StoneDoors TreasureHunted CaskCorner SplitEntrance StoneStairs BombShelf)"},
      {.land = 118,
       .path = R"(DiagonalPuzzle CornerConundrum TroublesomeCeiling WaveSplit OutbackBarrels TotemicCorners
                  TumblingBarrels AncientPattern RockyBarrels GoldenCluster RingPuzzle MetalRemoval GoldRetrieval
                  BurstTroubles AmberArch RockArt AmberRows BuriedPictographs AmberCarvings BreakingBarrels
                  ToweringTotem WalledOffMaker BlockingTotems RowsOfRings DiagonalSlice)",
       .sidePaths = "AmberWall@4+1 LargePuzzle@10 TotemGallery@14+2 AmberBlockade@20 PuzzlingBridges@23+3",
       .cave = R"(LidPopper SafeRelease MuddyChests DartBoard ActionFigures MoltenStar TornMap BurstsAndBombs
                  OrangeAwnings TwistedPicks WatchOut LaserTripwire AtticTrunk BalloonArch SlideToTheStars)"},
      {.land = 119,
       .path = R"(UntouchedVines LaserLianas ToucanTracks MorningCanopy CutAndClear GreenLasers HiddenPool LeafCutters
                  VineSlicer QuietCreek SlashAndGrow PortableBridge RainOnLeaves DoubleCanopy LaserFerns WildOrchids
                  DeepRoots TangledBeams GlowingMoss FrogChorus CleanWater LaserMachete ParrotsPerch SunThroughLeaves
                  PristineValley)",
       .sidePaths = "PortableLasers@4+1 JungleDew@11 ClearingVines@15+2 RootBridge@20 DoubleSlash@23+3",
       .cave = R"(CornerStars WeedyWhirlwind MeltingIce BalloonAnimals RungBell WrappedTight LonelyTorch SecondDoor
                  TreasureInOrbit MirrorWalls PolishedGold MossyStone AncientPattern SteamingSteps BarrelBanner)"},
      {.land = 120,
       .path = R"(GadgetBag SpringLoaded BlockAndTackle RockTumbler WindUpToys GrapplingHook StoneSlingshot MagnetRow
                  RemoteControl ExtendableArm BoulderBelt TrapDoorSwitch GearedUp StoneSorter SecretCompartment
                  RocketBoots TickingGadget SmokePellets CoiledSprings SafetyCatch TripHammer RubberBands DisguiseKit
                  PocketLaser AllGearsTurning)",
       .sidePaths = "RockyFloor@2+1 SpringStones@5 BlockBuster@12+2 PebbleLauncher@17 ShootingStones@23+3",
       .cave = R"(FlightDelay BalloonBouquet TwoPalms ShortCut RollingCannon AmberArch MolecularCloud LaserMachete
                  FrozenShaft EscapingAway WrongTurn MilkweedMaze StarWindow MakingGold SunkenCart)"},
      {.land = 121,
       .path = R"(GemSignal CagedGems HeroLanding LavaLair BarrelShield ColorPrison MaskedHelper StackedOdds MoltenPit
                  RescueRope StrongGrip BarredLava SideKick FallingDebris MightyLeap GemsInPeril VillainousVats
                  HotOnTheTrail RollingBarrels UnmaskedGem SecretHideout LastCage ColorsUnited CapeInTheWind
                  HeroesWelcome)",
       .sidePaths = "StackOfBarrels@3+1 BentBars@7 LavaPillar@11+2 LavaBucket@14 CagedColors@20+3",
       .cave = R"(Rations CornerBooth FreezingBarrels FireSafety ChaosCoconuts FramedOranges RainOnLeaves FogMachine
                  SwappingMetal MasterOfDoors AncientLasers StoneSorter BarredDrop TroublesomeCeiling PaintParty)"},
      {.land = 122,
       .path = R"(StartButton PixelPath CoinDrop LevelUp TargetPractice SwitchPlayers TwoPlayerMode BonusBursts
                  SavePoint PixelBursts BossDoor WarpTunnel SecretCode HiddenStage PowerGems TurboButton LowBattery
                  FallingBlocks ComboCounter TargetLocks ExtraCredits PauseMenu HealthBar FinalBoss HighScores)",
       .sidePaths = "FallingBursts@6+1 PlayerTwo@9 SwitchingTargets@15+2 PixelPuzzle@18 TwoTypes@21+3",
       .cave = R"(OldSwing HeroPose CozyCabin DeepRoots StaffOfStars NoseCone ColorsUnited SilkReeds GearedUp
                  SeparateDrop DiamondMine CannonBallBlast FenceHopper HungryClouds FreeAtLast)"},
      {.land = 123,
       .path = R"(HelmetLamp VeinOfGold BlastingCaps ShaftCollapse RockHammer CrystalSeam LunchPail TunnelBorer
                  GemPocket SteelRails OreBuckets DampWalls RichSeam PitProps GiftOfTheMine RainbowOre CornerSupports
                  DeepestShaft HoistAway QuartzRow RubbleCart CaveInCorner SparklingSeam LastNugget MasterPick)",
       .sidePaths = "SecuredGifts@3+1 GraniteGate@7 RainbowBreak@12+2 BlindShaft@15 RockyCorners@23+3",
       .cave = R"(UnmaskedGem BoulderBelt HeatAndCool MirrorPortal BlocksOfIce TargetLocks HotAndCold CoveredChest
                  RingPuzzle SpiderLace TroublesomeTorches LayerCake RingOfRings QuickDraw FieryCoconuts)"},
      {.land = 124,
       .path = R"(MazeEntrance HedgeWalls ButterflyGuide MetalHedge DeadEndDrop LeftOrRight LostInTheMaze TopiaryBirds
                  SteelGates FollowTheWings TwoWays MirrorMaze BarrelAtTheBend IronHinges WingedBarrels HiddenBench
                  TurnAround DropThrough OuterRing InnerRing GreenCorridors MetalLeaves NearlyThere CenterStone
                  HeartOfTheMaze)",
       .sidePaths = "ButterflyBarrels@3+1 CrossRoads@6 MetalTopper@11+2 ClippedHedges@15 DoubleDrop@22+3",
       .cave = R"(ElusiveCheckers OverTheHill NectarSafes TaxiStand CountingDown LeafCutters WarpTunnel ShaftCollapse
                  AmberMarsh HeroesWelcome FreeTheBalloons BurstingBuds PowderRoom CitySkyline StellarExplosion)"},
      {.land = 125,
       .path = R"(FunkyStars SpaceDoughnut DeepSpace StarryDiamond FloatingIce BlockedFrost FrozenGold IceSlope
                  IcyPlunge WarpingBoulders FlashingTower ArcticWall SkyFlash CelestialGates ShiningPool
                  ReflectiveWater SealedDew CornerPools AstralBarrier FrozenWater IcyStars SnowPillar AstralIce
                  FreezingAngles ArcticAsterism)",
       .sidePaths = R"(IcyBorder@3+1 UniversalCold@7 MakingConnections@17+2 StarryBlockers@19
                       OuterAndInner@24+3)",
       .cave = R"(CaveInCorner GrapplingHook FrostingFight FarCorner PunchAndPie SecondHelping JailsInTheSky
                  ComboCounter HotPortal BurstTroubles DriftingSnow SwitchingCorners MirrorMaze BlastShield
                  BuriedCache)"},
      {.land = 126,
       .path = R"(GlassTower MoatOfLava RoyalSafes DrawbridgeUp CheckeredHall SiegeLadder ThroneRoom StainedWindows
                  DragonsBreath SafeInTheTower BoilingOil KnightsKey CastleKitchen GlassCrown LavaCatapult SecretPassage
                  WallBreach TreasuryGuard BannerHall ShatteredWindows IronSafes BurningGate TowerRescue RoyalThanks
                  CastleSaved)",
       .sidePaths = "CheckeredGlass@3+1 CastleCellar@6 LavaReach@9+2 LavaLadder@16 SafeColumn@22+3",
       .cave = R"(ScatteredLasers CrystalNebula JungleMakers ParkingLot LastNugget SwampWebs QuietCreek ArchOfClouds
                  CaterpillarCrawl VillainsLair BrokenVisor LostInTheMaze SpinCycle ArcticWall StrongGrip)"},
      {.land = 127,
       .path = R"(MischievousMakers FlipAndFlutter CrateFactory MakerMayhem SwitchedLabels GreenGoo ColorMixer
                  BrokenMakers AssemblyLine CrateSmashers WrongColors SpilledPaint TossedTools ConveyorCrates
                  GreenSparks OverDrive MakersAtNight RainbowSpill UpsideDownMakers FactoryWhistle LooseScrews
                  BoxedMischief ShiftChange TripleMakers CleanUpTime)",
       .sidePaths = "RainbowToss@3+1 PrankSwitch@6 SmashingCrates@10+2 GearGrinder@13 GreenSwitch@17+3",
       .cave = R"(TrappedGems BurstingBags TrapDoorSwitch DeepSpace VineJump DropThrough IceSlash IceCooler Antechamber
                  BonusBursts BreakingBarrels RoyalSafes GemInTheDark CellarStairs VerdantTower)"},
      {.land = 128,
       .path = R"(OuterTorches BlockedStones TorchDonut SurroundingFlames WellLitSteps BlockingTorches
                  RisingRainbow LotsOfLanterns FireAndGold LiftedTreasure ClearAPath TorchTopper TargetTomb
                  SteelCorridor JailedPathway ToriiTorches BarredPillars JailedTorches SteelColumns LanternLift
                  LightTheFlame ColumnOfLight FieryCorners GleamingWall ShiningDiamond)",
       .sidePaths = "CloudBlockade@5+1 BuriedDeep@6 RisingBursts@8+2 FrostAndFire@12 BlockedCorners@18+3",
       .cave = R"(StainedWindows SecretHideout TripleMakers PeatAndAmber OreBuckets SprayOfLight SkyGold FrozenGold
                  PlummetingGold LeakyTanks IntoTheVault CocoonCorner MorningCanopy HiddenCove SignedCopies)"},
      {.land = 129,
       .path = R"(LaserStack NaturalBlock RevolvingClear SplitReach DeepForest VineClearing LeafyTreasure
                  DenseFoliage BuriedLasers TotemTroubles PreciseShot TotemStages PuzzlingPrecision
                  LaserConundrum FencedIn ForestFences WoodlandMist StoneDrill TreetopTreasure EnclosedIvy
                  TrappedTotems BarrierTotem OvergrownChests FencesAndFoliage MurkyForest)",
       .sidePaths = "TotemWrapUp@1+1 TightShot@2 TallTotem@3+2 DodgingLasers@4 StoneTargets@5+3",
       .cave = R"(Ramparts BreakingBlocks CandyBuffet ShatteredWindows UpsideDownMakers Illumination WrongExit
                  StoneSlingshot EncasedTotem WaveSplit GreenCorridors BasePoint HealthBar FireAndGold IcyTreasure)"},
      {.land = 130,
       .path = R"(WrappingPaper GiftTags DustyAttic GiftWings OpenMeFirst RibbonsAndBows FillTheBoxes FlyingGifts
                  PaperCuts TopShelfGifts GiftAvalanche CoveredInDust BowsAndBarrels HandMade OverstuffedBoxes
                  LightAsAGift GiftLadder ThankYouNotes HiddenPresents DustTheShelves PresentTense BigBow BoxInABox
                  FloatingBoxes GratefulGems)",
       .sidePaths = "OverFilled@2+1 StickyTape@12 FlyingUp@16+2 RibbonRace@21 DustyGifts@24+3",
       .cave = R"(Shadowflame VeinOfGold SafeTower MakerMayhem CostumeContest GroundFloor FoggyWebs SandSifter
                  BarredPillars FrogChorus FunkyStars ForestFences GlassJars ThrustVector ColorPrison)"},
      {.land = 131,
       .path = R"(TrailMarkers AmberTrail ChompingGround CharredForest BlazedTrail LavaFord HikingStones BurntBridge
                  AmberEaters CampfireRing SwitchBacks HotFootsteps FallenTrunk MoltenFork CharcoalChests HungryAmber
                  SmokyRidge TrailMix LavaStones WalkingStick AmberSunset ForkInTheRoad CinderPath LastMarker
                  JourneysEnd)",
       .sidePaths = "AmberChomp@3+1 MuddyBend@6 CharredChests@9+2 RopeCrossing@20 LavaCrossing@23+3",
       .cave = R"(MoatOfLava WrappingPaper TotemicCorners LostPackages FallingForever TickingGadget FullBorder DoubleTag
                  LevelUp LaserConundrum QuickFlip Butterflies TorchDonut MidnightToast LeftOrRight)"},
      {.land = 132,
       .path = R"(AcornArmy NutShells LockedNuts CrackingAcorns ToySoldiers SquirrelGuard AcornTower NutAndBolt
                  WildWalnuts HazelLocks WoodenKing AcornChute ShellShock MouseMarch SugarPlums ChestnutRow RattlingNuts
                  NestedNuts LockedLarder AcornCannon SnowyBranches HoardedAcorns NutButter FallingWalnuts
                  CurtainCall)",
       .sidePaths = "LockSwap@3+1 AcornAlley@8 NuttyTower@15+2 PecanPile@18 WildAcorns@21+3",
       .cave = R"(LiftOff LongLine CagedFlutter IronShells MischievousMakers HeroLanding SnowPillar BlastingCaps
                  OverstuffedBoxes TrunkSpace TrailMarkers VineClearing CharredEdges AmberAnts GlowingMoss)"},
      {.land = 133,
       .path = R"(Bulldozer SteelScoop LayersOfEarth NatureAndSteel BackHoe ChainDrive RustyShovels MetalDetector
                  DirtMound SteelTracks BuriedGirder DrillHead CaveInSteel ExcavationSite GravelPit SteelMesh ClayBank
                  ChaosInThePit HydraulicArm RootsAndRebar BentGirders RubbleRow TopSoil PipeDream SolidGround)",
       .sidePaths = "MetalBars@7+1 SteelTeeth@10 SteelWall@13+2 GroundWork@16 ChaosColumn@24+3",
       .cave = R"(TwistedSpace MagnetRow FallenTrunk EnclosingMetal SteelCorridor SneakAttack SiegeLadder TargetPractice
                  ConfettiSweep IceRink CrackingAcorns MazeEntrance MoltenSteel GiftLadder RockyBarrels)"},
      {.land = 134,
       .path = R"(BubblingBeakers GlassLabware LensAndLaser FocusedBeam TestTubes LockedLab LaserRefraction GlassPrisms
                  MixingColors SafetyGoggles BrokenBeaker ChainReaction SplitBeams MicroscopeSlide LockedFormula
                  LabNotes GlassTunnel OverheatedLaser SecondAttempt ColorReaction SmokingFlask BeamSplitter
                  PatienceTest AlmostThere Eureka)",
       .sidePaths = "ShimmeringGlass@4+1 CrackedLens@8 LockedUpLasers@14+2 GlassFunnel@15 BeamingChaos@13+3",
       .cave = R"(GoldAndGlass DrillHead ReflectiveWater MainEngine GemHarvest VillainousVats HotFootsteps CutAndClear
                  WebbedFeet TinyHinges CurtainCall CannonLane PreciseShot FlipAndFlutter HelmetLamp)"},
      {.land = 135,
       .path = R"(CompassNeedle RainyTrail BubblingMud LeafCanoe UnmappedRiver MoltenShore TropicalRain SwitchbackTrail
                  ExplorersHat MangroveRoots BubblesRising JungleLantern LeafBridge WetMatches HotMud FoldingMap
                  BinocularView RaftBuilder GeyserField VineLadder StormShelter NewShores PlantedFlag UnknownLeaves
                  HomewardBound)",
       .sidePaths = "ShiningRain@4+1 RainGauge@7 MoltenBubbles@14+2 LeakyCanoe@18 LeafySwitch@23+3",
       .cave = R"(ButterflyGuide HandMade HidingSpot SurpriseGuest TagTeam LaserRefraction BlueDoorRedDoor
                  TumblingBarrels LavaCatapult IcyDig CoiledSprings SquirrelGuard SwitchPlayers ChaosInThePit
                  SurroundingFlames)"},
      {.land = 136,
       .path = R"(CaveMouth DrippingCeiling PortalCavern NarrowCrawl UndergroundLake RopeDescent LimestoneTeeth
                  EchoPortal HiddenGallery DeepPools BlindFish CavePearls PitchBlack CrystalForest PortalPit FlowStone
                  SqueezeThrough DomedChamber BottomlessPit HangingRopes GlowWorms CavernWinds SunkenCavern
                  LightAtTheEnd DeepestPoint)",
       .sidePaths = "CavePortals@4+1 TightTunnel@9 DeepDrop@12+2 CaveCrickets@15 CavernFloor@20+3",
       .cave = R"(MaskedHelper ChompingGround Sunspot ExhaustTrail MasterPick SpadeWork ExplorersHat GreenLasers
                  RescueRing RootsAndRebar FloatingIce AssemblyLine TrappedTotems TestTubes DarkMatter)"},
      {.land = 137,
       .path = R"(IceCracking FrostTiers FrozenGap CloudyIce StonesAndBarrels TumblingSnow GlacialKegs IceWalls
                  RemoteIce FlickeringFlames FrostAndFlame TorchLocks SnowySteps TrickyTorches WindStorm
                  TwistingBlue FreezingWind FleetingBursts IceChannel RemoteFlames TorchTrio WindyBarrels
                  TroublesomeWinds BlockedTorches GroundFrost)",
       .sidePaths = "FrozenReels@2+1 StormSlinger@8 DenseClouds@11+2 IceSlide@18 MoltenColumn@23+3",
       .cave = R"(TwoWays AmberRows ToySoldiers GlowingRift GeyserField PixelBursts OverheatedLaser TowerDrop
                  LightAtTheEnd TreasuryGuard BigBow PocketLaser BlowOutTheCandles TorchTopper Signage)"},
      {.land = 138,
       .path = R"(CreakyStairs CobwebHallway SurpriseBoxes FlickeringLamp GhostlyWebs ThingsInTheAttic ColdSpots
                  SpookyPortraits MeltingCandles RattlingChains BlackCat TrickMirror WebsOnTheDoor SpiderSurprise
                  CellarNoises HiddenFace PhantomGems SpreadingFear GiggleInTheDark WaxMuseum LockedCrypt
                  MidnightStrikes EmptyArmor BraveFace FearNothing)",
       .sidePaths = "SurpriseWithin@3+1 WhisperingWalls@7 SpookySpreaders@11+2 FadingGhosts@14 MeltingWebs@23+3",
       .cave = R"(SideKick SteelMesh MonarchMeadow PlantedFlag FlowerSafes IceCracking FlashingTower SunkenGalleon
                  CampfireRing FlowStone LaserStack DoubleCanopy ConveyorCrates PitProps HeatTiles)"},
      {.land = 139,
       .path = R"(StoneArtifacts AncientTreasure RunicBridge AlternatingPuzzles TieredJails BarredBlock
                  HangingJails CurvesAndCorners MetalGrate WingedJewels FloorBlockade CarriedBursts FlipOver
                  FillTheGap WoodenBox CratesOfArtifacts WoodPyramid AncientLayers ArchWay FlyingCrates
                  BuriedMist BlockedDrop CagedBursts ToweringFog JumpingDragonflies)",
       .sidePaths = "TempleWings@5+1 BurstingBarrels@9 PuzzlingCross@13+2 AncientCrates@18 RunicTowers@21+3",
       .cave = R"(VinesThroughSpace PresentTense WindUpToys MetalRemoval BurningGate HedgeWalls FizzyPunch
                  SqueezeThrough FrostAndFlame WebsOnTheDoor CoinDrop BlockingTorches HoardedAcorns LabNotes
                  DoorToDoor)"},
      {.land = 140,
       .path = R"(MightyMuscles GlassShield SafeHands HeroesUnite DiamondFist GlassSkyscraper SwitchingSides
                  SavedByTheSwitch TeamTraining UnbreakableGlass StrongBox MightySwing RescueSwitch CapeTangle
                  SuperStones GlassDome HiddenStrength PowerPair SafeLanding SkyPatrol BrokenDome TugOfWar MightyRoar
                  ShieldsUp HeroesAtRest)",
       .sidePaths = "GlassBarrier@2+1 GlassGauntlet@5 GlassDiamond@12+2 SafeDistance@15 SafetySwitch@18+3",
       .cave = R"(JungleLantern CleanWater PreflightCheck SmokyRidge EmptyArmor ColorMixer GemPocket IcyStars RubbleRow
                  CloudyIce RollingBarrels FloorBlockade FencedGold FortWalls MurkyForest)"},
      {.land = 141,
       .path = R"(TeaLeaves SugarCubes LockedTeapot LeafyGreens ChinaCups RockyBarrels BiscuitBarrels SteamingSpout
                  VineCups MilkAndHoney LockedPantry TeaTowels CornerCakes StirringSpoons GeneratorGarden PouredOver
                  ColorfulSaucers MintLeaves LacyDoilies StackedCups LockedSugar LemonSlices SpilledTea HerbalVines
                  OneMoreCup)",
       .sidePaths = "LockedGenerators@3+1 TeaTrolley@7 LeafyLocks@12+2 PorcelainWall@17 ColorfulWalls@24+3",
       .cave = R"(HeroesUnite CoveredInDust PartyPlanner RattlingChains TwoPlayerMode CastleSaved GoldenCluster
                  IronHinges TripHammer HazelLocks WoodenBox BottomlessPit GiftTable BlockedStones SmokingFlask)"},
      {.land = 142,
       .path = R"(GlitteringStars StarCross VioletBarrier StarsAndTreasure WilyLasers RedRocks CanyonDig
                  BouncingLasers RemoteRed FoggyFences StarBeams ArchOfStars BringThemTogether CorneredStars
                  ContainedBombs AstralExplosion StarWall StarFragment CrossedConstellations BombBlast
                  BuriedStars RainbowLasers PowerBurst DropAndDefuse FlashingStars)",
       .sidePaths = "ExplosiveGaps@4+1 BeamingPillars@6 Skysplosion@16+2 BrokenColumns@18 StarGrowth@23+3",
       .cave = R"(DeepForest SteelLaunchpad SpaceDoughnut FallingDebris StraightUp RichSeam BuriedMist ShiftChange
                  AmberSunset StormShelter ColorfulSaucers ParrotsPerch BuriedGirder MightyMuscles RemoteIce)"},
      {.land = 143,
       .path = R"(CoconutCraze DewyCoconuts WaterSlings SaturatedSand CoconutWater SlingAndSplash PalmFronds WetCoconuts
                  TrappedTide CoconutCrush SoakedShells HuskPile RainOnPalms SpinningCoconuts DropletTrap TropicalTangle
                  CoconutStack FloatingHusks SplashZone SplitShells WaterWheel CoconutClimb DrenchedChests CrazyCoconuts
                  LastCoconut)",
       .sidePaths = "Saturated@7+1 DampSand@12 CoconutSling@16+2 PalmCanopy@19 WaterTrap@24+3",
       .cave = R"(MintLeaves PaperCuts MouseMarch DrippingCeiling ColdSpots OutbackBarrels BubblingBeakers BuriedStars
                  PowerGems SecretPassage TeaLeaves DisguiseKit LotsOfLanterns HeartOfTheMaze DiagonalSlice)"},
      {.land = 144,
       .path = R"(OozingLava MoltenChest LavaDome GlitteringFlow WindyRoad Fumarole BuriedInFlame LavaLanes
                  VolcanicNooks FreezingPool FrozenCore VolcanicMist TrappedChest SpreadingOut CozyTorches
                  BurningFlames MoltenTorches CloudyCorners FourFlames InTheStorm BuriedFrost WinterVortex
                  TorchBlast HeatedRoad StormAndFlame)",
       .sidePaths = "MistyCliff@3+1 MagmaMound@13 ElementalVortex@15+2 SpreadingRows@16 ElementalBarriers@25+3",
       .cave = R"(TotemTroubles BlockedFrost RescueRope FactoryWhistle MetalGrate SwitchBacks MoltenChest SolidGround
                  TangledBeams CrossedConstellations StackedCups CornerSupports TorchLocks ToucanTracks NewShores)"},
      {.land = 145,
       .path = R"(DigPermit StoneSarcophagus VineCoveredWall AncientTargets SandedStones BuriedPyramid TangledRuins
                  BrushAndTrowel PyramidSteps LostInscription AncientPottery VineTrapped RollingStoneDoor HieroglyphRow
                  SealedTomb EntangledIdol TargetedTomb GoldenMask RuinedPillars SandyCorridor CrackedTablet
                  OvergrownSteps StoneGuardians MuseumPiece GreatDiscovery)",
       .sidePaths = "StonePyramid@2+1 DustyScrolls@5 AncientVines@10+2 SacredVines@13 EntangledTargets@22+3",
       .cave = R"(BannerHall BlockAndTackle HeroesAtRest SlingAndSplash SteelGates LowBattery FlyingGifts CellarNoises
                  GlassTunnel StarsAndTreasure OuterTorches SecretCompartment FrozenCore CrystalForest NutShells)"},
  };
  // The view is valid for as long as the program runs, since the table is static; without that
  // word it would point into a dead stack frame. Its length comes from the array, so a land is
  // added by adding a row. An index into it starts at 0 while lands start at 1: land 5 is at index
  // 4, which holds only while the rows stay in order and without gaps. The row's own land number
  // doesn't depend on that.
  return kRows;
}
