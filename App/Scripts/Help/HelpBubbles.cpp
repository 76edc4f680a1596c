// The catalogue of the help bubbles, `HelpScripts`: what each says, what it points at, and which buttons it has. A
// category holds single bubbles by their keys, or is a tour. Host/Guide/Help.h shows them.

#include "App/Scripts/Look/Placed.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Screen/NoteManager.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(Help)

TEMPLATE(LargeNoteBubbleNoClose) {
  return Table{
      {"resource", "AppNoteBubble"},
      {"BubbleCloseButton", Table{{"class", "override"}, {"image", ""}, {"active", false}}},
      {"MainTextContainer", Table{{"class", "override"}, {"active", false}}},
  };
}

namespace {

// What a bubble points at, and how.

Value Nowhere() { return Table{{"resourceName", "AppNoteBubble"}, {"direction", BUBBLE_POINT_NONE}}; }

Value At(const Value& target, int direction = BUBBLE_POINT_VERTICAL, const char* point = Center, Point offset = {}) {
  return Table{{"resourceName", "AppNoteBubble"}, {"direction", direction}, {"alignmentTarget", target},
               {"alignmentPoint", point}, {"offset", offset}};
}

Value AtTag(const char* tag) { return At(Table{{"tag", tag}}); }

Value WithOkay(const Value& aim) { return With(aim, Table{{"button_states", BUBBLE_OKAY_BUTTON_ON}}); }
Value Buttonless(const Value& aim) { return With(aim, Table{{"button_states", BUBBLE_ALL_BUTTONS_OFF}}); }
Value Drawn(const char* bubble, const Value& aim) { return With(aim, Table{{"resourceName", bubble}}); }
Value Alone(const Value& aim) { return Drawn("AppNoteBubble_noCharacter", aim); }

void Add(const char* category, const std::string& key, const Value& aim, const std::string& text) {
  Record& catalogue = GlobalRecord("HelpScripts");
  if (!catalogue.Get(category)) catalogue.Set(category, new Record);
  catalogue.Get(category).Set(key, With(Table{{"text", text}}, aim));
}

struct Row {
  std::vector<const char*> keys;
  const char* text;  // a key of the string tables
  Value aim = {};    // else that of the category
};

void Category(const char* category, const Value& aim, std::initializer_list<Row> rows) {
  for (const Row& row : rows) {
    for (const char* key : row.keys) Add(category, key, row.aim ? row.aim : aim, STRINGS(row.text));
  }
}

void Tour(const char* category, std::initializer_list<std::pair<const char*, Value>> stops) {
  const Value tour = new Record;
  for (const auto& [text, aim] : stops) tour.AsRecord().Append(With(aim, Table{{"text", STRINGS(text)}}));
  GlobalRecord("HelpScripts").Set(category, tour);
}

// The level that frees a thing is filled in when the bubble is shown.
void Locked(const char* category, const Value& aim, const char* heading, std::initializer_list<const char*> things) {
  for (const std::string thing : things) {
    Add(category, thing, aim, STRINGS(heading) + "\n\n" + STRINGS(thing) + "\n" +
                                  STRINGS("Help.FreeAtLevel") + "\n\n" + STRINGS("Help.KeepPlaying"));
  }
}

void AddTours() {
  Tour("menuHelp", {
      {"Help.Menu.Welcome", At("backgroundImage", BUBBLE_POINT_NONE)},
      {"Help.Menu.Play", At("playQuestButton", BUBBLE_POINT_DOWN, MidTop, {0, 8})},
      {"Help.Menu.Player", At("PlayerButton")},
      {"Help.Menu.Awards", At("awardsButton")},
      {"Help.Menu.Share", At("shareButton")},
      {"Help.Menu.TopTen", At("toptenButton")},
      {"Help.Menu.Challenge", At("StartChallengeButton")},
      {"Help.Menu.Todo", At("TodoButton")},
      {"Help.Menu.Options", At("OptionsButton", BUBBLE_POINT_VERTICAL, MidTop, {8, 0})},
      {"Help.Menu.Farewell", WithOkay(Nowhere())},
  });
  Tour("gameHelp", {
      {"Help.Game.Goal", At("LevelGoalContainer", BUBBLE_POINT_UP, MidBottom)},
      {"Help.Game.Score", At("ScoreContainer", BUBBLE_POINT_VERTICAL, MidBottom)},
      {"Help.Game.Spins", At("RemainingSpinsContainer", BUBBLE_POINT_DOWN, MidTop)},
      {"Tip.Spin", At("SpinButton", BUBBLE_POINT_DOWN, MidTop, {0, 30})},
      {"Help.Game.Slots", At("AllSlotsCells", BUBBLE_POINT_DOWN, MidTop)},
      {"Help.Game.Match", At("AllBoardCells", BUBBLE_POINT_DOWN, Center, {0, 50})},
      {"Tip.FreeSpin", Nowhere()},
      {"Help.Game.Multiplier", Nowhere()},
      {"Tip.Bursts", Nowhere()},
      {"Tip.SuperWilds", Nowhere()},
      {"Help.Game.Menu", WithOkay(At("MenuButton", BUBBLE_POINT_DOWN, MidTop, {10, 0}))},
  });
}

void AddBoardBubbles() {
  const Value spinButton = At("SpinButton", BUBBLE_POINT_DOWN, MidTop, {0, 10});
  Category("gameIntroduceFeature", {}, {
      {{"spinButton"}, "Tip.Spin", spinButton},
      {{"firstCell"}, "Help.FirstMatch", AtTag("FIRST_MATCH")},
      {{"wildPiece"}, "Help.FirstWild", AtTag("WILD_MATCH")},
      {{"superWild"}, "CellSuperwildHelp", AtTag("SUPERWILD")},
      {{"spinButtonAgain"}, "Help.SpinAgain", spinButton},
  });
  Category("reelBubbles", WithOkay(AtTag("ClickedReel")), {
      {{"SLOT_GEM"}, "FindColumnAboveReelHelp"},
      {{"SLOT_WILD"}, "FindColumnAboveReelHelp_WILD"},
      {{"SLOT_EMPTY"}, "FindColumnAboveReelHelp_EMPTY"},
      {{"SLOT_BOOMERANG"}, "Help.Boomerang"},
      {{"dontHaveToTap"}, "Help.DontTapSlots"},
  });
  Category("cellBubbles", WithOkay(AtTag("ClickedCell")), {
      {{"CELL_SPLASH"}, "CellSplashHelp"},
      {{"CELL_LASER"}, "CellLaserHelp"},
      {{"CELL_SUPERWILD"}, "CellSuperwildHelp"},
      {{"SLOT_EMPTY"}, "CellEmptyHelp"},
      {{"SLOT_MISSING"}, "CellMissingHelp"},
  });
  Category("ContinueToken", Drawn("SmallNoteBubble", With(Nowhere(), Table{{"offset", {0, -190}}})), {
      {{"HasTokens"}, "Help.HasTokens"},
  });
}

// What a trick does, how it is first used, and what is wrong with a pick while it is armed.
void AddTrickBubbles() {
  for (const std::string trick : {"SuperMatch", "MakeWild", "MegaMatch", "WildSpin", "GemSwipe", "Shifter", "Hammer",
                                  "SpinNow"}) {
    Add("trickDefinitions", trick, AtTag("ClickedTrick"), STRINGS("PostBuy_" + trick + "_Description"));
  }
  Category("IntroduceTrick", {}, {
      {{"Hammer"}, "Help.Hammer.Pick", WithOkay(Nowhere())},
      {{"SuperMatch"}, "Help.SuperMatch.Try", WithOkay(AtTag("MostCommonColor"))},
      {{"Shifter"}, "Help.Shifter.From", WithOkay(AtTag("ShifterStart"))},
      {{"ShifterEnd"}, "Help.Shifter.To", WithOkay(AtTag("ShifterEnd"))},
      {{"MakeWild_Reels", "MakeWild_Board"}, "Help.MakeWild.Pick", WithOkay(AtTag("MakeWild"))},
      {{"GemSwipe"}, "Help.GemSwipe.Draw", Buttonless(AtTag("GemSwipe"))},
      {{"GemSwipeMissed"}, "Help.GemSwipe.Draw", WithOkay(Nowhere())},
  });
  const Value board = At("AllBoardCells", BUBBLE_POINT_NONE), slots = At("AllSlotsCells", BUBBLE_POINT_DOWN, MidTop);
  Category("Hammer", board, {{{"SlotCell", "Unbreakable"}, "Help.Hammer.Pick"}, {{"TrickButton"}, "Help.OneTrick"}});
  Category("GemSwipe", board, {{{"SlotCell"}, "Help.GemSwipe.Draw"}, {{"TrickButton"}, "Help.OneTrick"}});
  Category("SuperMatch", board, {
      {{"SlotCell"}, "Help.PickOnBoard"},
      {{"SingleColorGem"}, "Help.PickOneColor"},
      {{"UncoveredGem"}, "Help.PickFreeGem"},
      {{"TrickButton"}, "Help.OneTrick"},
  });
  Category("MakeWild", board, {
      {{"SingleColorGem"}, "Help.PickOneColor"},
      {{"GemYouCanPlayOn"}, "Help.PickFreeGem"},
      {{"TrickButton"}, "Help.OneTrick"},
  });
  Category("Shifter", slots, {
      {{"BoardButton"}, "Help.Shifter.SlotsOnly"},
      {{"EmptySlot"}, "Help.Shifter.From"},
      {{"TrickButton"}, "Help.OneTrick"},
  });
}

void AddPowerupBubbles() {
  Locked("trickBubbles", Alone(AtTag("ClickedTrick")), "Help.TrickLocked",
         {"SuperMatch", "MakeWild", "MegaMatch", "WildSpin", "GemSwipe", "Shifter", "Hammer", "SpinNow"});
  Category("trickBubbles", Alone(AtTag("ClickedTrick")), {{{"OfNoUse"}, "Help.TrickOfNoUse"}});
  Locked("boostBubbles", Alone(AtTag("ClickedBoost")), "Help.BoostLocked",
         {"LuckyWilds", "SpinSaver", "MultiplierBonus", "BetterBurst", "StartBurst", "WildBoard"});
  const std::vector<const char*> taught = {"SpinSaver", "MultiplierBonus", "StartBurst"};
  Category("boostBubbles_NoTutorial", Alone(AtTag("ClickedBoost")), {{taught, "Help.FreeInLesson"}});
  Category("tapFreeBoost", Drawn("LargeNoteBubbleNoClose", AtTag("FreeBoost")), {{taught, "Help.TapFreeBoost"}});
}

// The icons that tell what a level holds.
void AddFeatureBubbles() {
  const Value icon = AtTag("ClickedPowerup");
  Category("powerupBubbles", icon, {
      {{"crates", "hasCrates"}, "Help.Crates"},
      {{"treasureChest", "hasChests"}, "Help.Chests"},
      {{"jailedSquares", "hasJailedSquares"}, "Help.Jails"},
      {{"missingSquares", "hasMissingSquares"}, "Help.MissingSquares"},
      {{"coverage", "hasCoverage"}, "Help.Coverage"},
      {{"LuckyWilds"}, "Help.LuckyWilds"},
      {{"gemTypes6"}, "Help.SixColors"},
      {{"largeBoard"}, "Help.LargeBoard"},
      {{"hasVines"}, "Help.Vines"},
      {{"hasBarrels"}, "Help.Barrels"},
      {{"hasStones"}, "Help.Stones"},
      {{"hasBombs"}, "Help.Bombs"},
      {{"hasSteel"}, "Help.Steel"},
  });
  for (int spins = 1; spins <= 20; ++spins) {
    Add("powerupBubbles", "modeSpins" + std::to_string(spins), icon, Format(STRINGS("Help.SpinCount"), {spins}));
  }
}

void AddMapBubbles() {
  Category("LevelBubble", WithOkay(AtTag("LockedLevel")), {
      {{"LevelLocked"}, "Help.LevelLocked"},
      {{"GateLocked"}, "Help.GateLocked"},
      {{"GetDiscoveryPiece"}, "Help.GetPiece"},
  });
  Category("SecretTunnels", WithOkay(AtTag("LockedTunnel")), {
      {{"FirstUnlocked"}, "Help.FirstTunnel", WithOkay(AtTag("FirstSideLevel"))},
      {{"LevelLocked"}, "Help.TunnelNeedsLevel"},
      {{"TunnelLocked"}, "Help.TunnelNeedsTunnel"},
  });
  Category("TreasureCaveBubble", WithOkay(AtTag("LockedCave")), {{{"CaveLocked"}, "Help.CaveLocked"}});
  Category("StartGameDialog", WithOkay(AtTag("DiscoveryPiece")), {{{"GetDiscoveryPiece"}, "Help.GetPieceHere"}});
  Category("MoreLevelsDialog", WithOkay(Nowhere()), {{{"NotEnoughGems"}, "Help.NotEnoughGems"}});
  Category("QuickQuest", {}, {
      {{"FirstUnlocked"}, "Help.FirstQuest", WithOkay(AtTag("FirstQuickQuest"))},
      {{"FirstIcon"}, "Help.FirstQuestIcon", WithOkay(AtTag("FirstQuickQuestIcon"))},
  });
  Category("Discoveries", {}, {
      {{"FirstWorker"}, "Help.FirstPiece", WithOkay(AtTag("FirstWorker"))},
      {{"FirstSpecialGem"}, "Help.FirstSpecialGem", WithOkay(AtTag("FirstSpecialGem"))},
      {{"DiscoveryReady"}, "Help.DiscoveryReady", WithOkay(AtTag("DiscoveryReady"))},
      {{"DiscoveryDialog"}, "Help.DiscoveryDialog", WithOkay(Nowhere())},
      {{"DiscoveryBuilt"}, "Help.DiscoveryBuilt", WithOkay(AtTag("DiscoveryBuilt"))},
  });
  Category("DigSpotBubbles", {}, {
      {{"DigSpotIntro"}, "Help.DigHere",
       Drawn("LargeNoteBubbleNoClose", Buttonless(At(Table{{"tag", "DigSpot"}}, BUBBLE_POINT_UP, MidBottom)))},
      {{"DigSpotOuttro"}, "Help.DugUp", WithOkay(AtTag("DigSpot"))},
  });
  Category("TopBarGem", WithOkay(AtTag("TappedSpecialGem")), {
      {{"SpecialGreen"}, "Help.SpecialGreen"},
      {{"SpecialBlue"}, "Help.SpecialBlue"},
      {{"SpecialRed"}, "Help.SpecialRed"},
  });
}

}  // namespace

ON_LOAD {
  AddTours();
  AddBoardBubbles();
  AddTrickBubbles();
  AddPowerupBubbles();
  AddFeatureBubbles();
  AddMapBubbles();
}
