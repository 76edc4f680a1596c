// The help bubbles that are shown one at a time, by their category and key.

#include "App/Scripts/Help/Bubbles.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(Help)

namespace {

// One thing that is still locked: the key by which its bubble is found, and the name that the
// bubble shows.
struct LockedThing {
  // Not explicit, so that a bare string in a list will do. The key then serves as the name too, as
  // for "SuperMatch"; rings give both, as in {"bonusSpin", "Bonus Spin"}.
  LockedThing(const char* key, const char* name = nullptr) : key(key), name(name ? name : key) {}
  std::string key, name;  // the name's key in the string tables
};

// The level that frees a thing is filled in when the bubble is shown.
void AddLocked(const char* category, const Value& aim, const char* heading, std::initializer_list<LockedThing> things) {
  for (const LockedThing& thing : things) {
    // The text is a heading, the thing's name with the line about its level below it, and an
    // encouragement, with blank lines between the three parts. It is put together here, since
    // AddBubbles can only look up a single key.
    AddBubble(category, thing.key, aim, STRINGS(heading) + "\n\n" + STRINGS(thing.name) + "\n" +
                                            STRINGS("Help.FreeAtLevel") + "\n\n" + STRINGS("Help.KeepPlaying"));
  }
}

void AddBoardBubbles() {
  // The category has no aim of its own, so each row must bring one.
  AddBubbles("gameIntroduceFeature", {}, {
      {{"spinButton"}, "Tip.Spin", At("SpinButton", BUBBLE_POINT_DOWN, MidTop, {0, -30})},
      {{"firstCell"}, "Help.FirstMatch", AtTag("FIRST_MATCH")},
      {{"wildPiece"}, "Help.FirstWild", AtTag("WILD_MATCH")},
      {{"diamond"}, "Help.Diamond", AtTag("DIAMOND")},
      {{"superWild"}, "CellSuperwildHelp", AtTag("SUPERWILD")},
      {{"key"}, "Help.Key", AtTag("KEY")},
      {{"spinButtonAgain"}, "Help.SpinAgain", At("SpinButton", BUBBLE_POINT_DOWN, MidTop, {0, 40})},
  });
  // These point at whatever carries the tag "ClickedReel" and differ only in their text, so one
  // aim serves them all.
  AddBubbles("reelBubbles", WithOkay(AtTag("ClickedReel")), {
      {{"SLOT_GEM"}, "FindColumnAboveReelHelp"},
      {{"SLOT_DIAMOND"}, "FindColumnAboveReelHelp_DIAMOND"},
      {{"SLOT_WILD"}, "FindColumnAboveReelHelp_WILD"},
      {{"SLOT_KEY"}, "FindColumnAboveReelHelp_KEY"},
      {{"SLOT_EMPTY"}, "FindColumnAboveReelHelp_EMPTY"},
      {{"SLOT_BOOMERANG"}, "Help.Boomerang"},
      {{"dontHaveToTap"}, "Help.DontTapSlots"},
  });
  // "SLOT_EMPTY" is a key here and in "reelBubbles" as well. The category keeps the two apart, and
  // each has its own text.
  AddBubbles("cellBubbles", WithOkay(AtTag("ClickedCell")), {
      {{"CELL_SPLASH"}, "CellSplashHelp"},
      {{"CELL_LASER"}, "CellLaserHelp"},
      {{"CELL_SUPERWILD"}, "CellSuperwildHelp"},
      {{"SLOT_EMPTY"}, "CellEmptyHelp"},
      {{"SLOT_MISSING"}, "CellMissingHelp"},
  });
  // Points at nothing and is only moved by the offset. Both calls below start from it.
  const Value overBoard = With(Nowhere(), Table{{"offset", {0, -100}}});
  AddBubbles("ContinueToken", Drawn("SmallNoteBubble", overBoard), {
      {{"HasTokens"}, "Help.HasTokens"},
      {{"NoTokens"}, "Help.NoTokens"},
  });
  // The same category again, in a second call because this bubble is drawn with another template.
  // The rows above stay, as AddBubble makes a category only if it isn't there.
  AddBubbles("ContinueToken", Drawn("SmallNoteBubbleWithOkay", overBoard), {
      {{"ThreeMoreTokens"}, "Help.ThreeMoreTokens"},
  });
}

// What a trick does, how it is first used, and what is wrong with a tap while it is armed.
void AddTrickBubbles() {
  // The same tricks are listed in AddPowerupBubbles for their locked bubbles, so a new trick
  // belongs in both lists.
  for (const std::string trick : {"SuperMatch", "MakeWild", "MegaMatch", "WildSpin", "GemSwipe", "Shifter", "Hammer",
                                  "SpinNow"}) {
    // The key of the text is made from the trick's name, such as "PostBuy_Hammer_Description", so
    // each trick listed needs a string of that form.
    AddBubble("trickDefinitions", trick, AtTag("ClickedTrick"), STRINGS("PostBuy_" + trick + "_Description"));
  }
  // Tricks that need a choice or a stroke from the player have rows here. MegaMatch, WildSpin and
  // SpinNow have none. The four keys for MakeWild share one text and one aim.
  AddBubbles("IntroduceTrick", {}, {
      {{"SuperMatch"}, "Help.SuperMatch.Try", WithOkay(AtTag("MostCommonColor"))},
      {{"Shifter"}, "Help.Shifter.From", WithOkay(AtTag("ShifterStart"))},
      {{"ShifterEnd"}, "Help.Shifter.To", WithOkay(AtTag("ShifterEnd"))},
      {{"MakeWild_Reels", "MakeWild_Reels_Flipped", "MakeWild_Board", "MakeWild_Board_Flipped"}, "Help.MakeWild.Pick",
       WithOkay(AtTag("MakeWild"))},
      {{"GemSwipe"}, "Help.GemSwipe.Draw", Buttonless(AtTag("GemSwipe"))},
      {{"GemSwipeEnd"}, "Help.GemSwipe.Done", Buttonless(AtTag("GemSwipe"))},
      {{"GemSwipeMissed"}, "Help.GemSwipe.Draw", WithOkay(Nowhere())},
      {{"Hammer"}, "Help.Hammer.Pick", WithOkay(Nowhere())},
  });
  // The category is the trick's own name. Two rows are the same for each trick, for a tap on the
  // spin button or on a trick's button, and the trick's own rows are added to them.
  const auto wrongTaps = [](const char* trick, const Value& aim, std::initializer_list<Bubbles> rows) {
    AddBubbles(trick, aim, {{{"SpinButton"}, "Help.TrickBeforeSpin"}, {{"TrickButton"}, "Help.OneTrick"}});
    AddBubbles(trick, aim, rows);
  };
  // Unlike the other tricks' bubbles, this one has no pointer, though it is still placed by the
  // board's cells.
  wrongTaps("SuperMatch", At("AllBoardCells", BUBBLE_POINT_NONE), {
      {{"SlotCell"}, "Help.PickOnBoard"},
      {{"SingleColorGem"}, "Help.PickOneColor"},
      {{"UncoveredGem"}, "Help.PickFreeGem"},
  });
  // Both wrong taps get the text that introduced the trick, which simply tells again what to pick.
  wrongTaps("Hammer", At("AllBoardCells"), {{{"SlotCell", "Unbreakable"}, "Help.Hammer.Pick"}});
  wrongTaps("GemSwipe", At("AllBoardCells"), {{{"SlotCell"}, "Help.GemSwipe.Draw"}});
  wrongTaps("MakeWild", At("AllBoardCells"), {
      {{"SingleColorGem"}, "Help.PickOneColor"},
      {{"GemYouCanPlayOn"}, "Help.PickFreeGem"},
  });
  // The shifter works on the slots, so its bubble is placed by them, and the wrong tap to explain
  // is the one on the board.
  wrongTaps("Shifter", At("AllSlotsCells"), {
      {{"BoardButton"}, "Help.Shifter.SlotsOnly"},
      {{"EmptySlot"}, "Help.Shifter.From"},
  });
}

void AddPowerupBubbles() {
  // The bubble stands at the trick that was tapped and leaves out the mascot, as do those for
  // boosts below. The rings keep it.
  AddLocked("trickBubbles", Alone(AtTag("ClickedTrick")), "Help.TrickLocked",
            {"SuperMatch", "MakeWild", "MegaMatch", "WildSpin", "GemSwipe", "Shifter", "Hammer", "SpinNow"});
  // Joins the category that the call above has filled, under a key that is no trick's name.
  AddBubbles("trickBubbles", Alone(AtTag("ClickedTrick")), {{{"OfNoUse"}, "Help.TrickOfNoUse"}});
  AddLocked("boostBubbles", Alone(AtTag("ClickedBoost")), "Help.BoostLocked",
            {"LuckyWilds", "SpinSaver", "MultiplierBonus", "BetterBurst", "StartBurst", "WildBoard"});
  // Here the keys differ from the names in the string tables, so each ring gives both.
  AddLocked("ringBubbles", AtTag("ClickedRing"), "Help.RingLocked",
            {{"bonusSpin", "Bonus Spin"}, {"extraLife", "LifeRing"}, {"rillaneVision", "HintRing"}});
  // The same boosts are needed twice, once to say that they come free in a lesson and once to
  // point at the free one. A single list keeps the two in step.
  const std::vector<std::string> taught = {"SpinSaver", "MultiplierBonus", "StartBurst"};
  AddBubbles("boostBubbles_NoTutorial", Alone(AtTag("ClickedBoost")), {{taught, "Help.FreeInLesson"}});
  // Uses the template from Bubbles.cpp that switches the close button off.
  AddBubbles("tapFreeBoost", Drawn("LargeNoteBubbleNoClose", AtTag("FreeBoost")), {{taught, "Help.TapFreeBoost"}});
}

// What the icons mean that tell how a level is played.
void AddIconBubbles() {
  // Built with At rather than AtTag, because AtTag fixes the direction as vertical and these
  // bubbles must point up.
  const Value icon = At(Table{{"tag", "ClickedPowerup"}}, BUBBLE_POINT_UP);
  // Several icons go by two names, such as "crates" and "hasCrates". Both keys are filed, so
  // either finds the same text.
  AddBubbles("powerupBubbles", icon, {
      {{"crates", "hasCrates"}, "Help.Crates"},
      {{"treasureChest", "hasChests"}, "Help.Chests"},
      {{"hasDiamondMode"}, "Help.Diamonds"},
      {{"easyDiamonds"}, "Help.EasyDiamonds"},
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
  // Keys "modeSpins1" to "modeSpins20". The number is put into the text now, so there is a
  // finished bubble for each.
  for (int spins = 1; spins <= 20; ++spins) {
    AddBubble("powerupBubbles", "modeSpins" + std::to_string(spins), icon, Format(STRINGS("Help.SpinCount"), {spins}));
  }
  // These get an empty record: the key is there, but with no text and no aim. The category must
  // exist already, which the calls above see to.
  for (const char* unexplained : {"Tweak_Difficulty_Easiest", "Tweak_Difficulty_Easy", "Tweak_Difficulty_Easier",
                                  "Tweak_Difficulty_Default", "Tweak_Difficulty_Harder", "Tweak_Difficulty_Hard",
                                  "Tweak_Difficulty_Hardest", "Boost_Lucky", "Boost_Pro"}) {
    GlobalRecord("HelpScripts").Get("powerupBubbles").Set(unexplained, new Record);
  }
}

// The names of what a level is played with.
void AddFeatureBubbles() {
  const Value feature = Alone(AtTag("ClickedFeature"));
  // These bubbles mostly just name a feature, so many rows borrow the string that is the feature's
  // own name, such as "hasVines" for "fewVines". Variants like "recurringBurst4" to
  // "recurringBurst6" share one name.
  AddBubbles("featureBubbles", feature, {
      {{"regularBoard"}, "Feature.RegularBoard"},
      {{"largeBoard"}, "largeBoard"},
      {{"LuckyWilds"}, "LuckyWilds"},
      {{"WildBoard"}, "WildBoard"},
      {{"StartBurst"}, "StartBurst"},
      {{"startSuperwild"}, "Feature.SuperWild"},
      {{"recurringBurst4", "recurringBurst5", "recurringBurst6"}, "Feature.MoreBursts"},
      {{"recurringSuperwild"}, "Feature.MoreSuperWilds"},
      {{"recurringChests"}, "Feature.MoreChests"},
      {{"pattern"}, "hasCoverage"},
      {{"fewMissingSquares"}, "hasMissingSquares"},
      {{"fewVines"}, "hasVines"},
      {{"fewSteel"}, "hasSteel"},
      {{"someCrates"}, "hasCrates"},
      {{"someJails"}, "hasJailedSquares"},
      {{"someStones"}, "hasStones"},
      {{"someTripleStones"}, "Feature.HardStones"},
      {{"lotsBombs"}, "hasBombs"},
      {{"lotsBarrels"}, "hasBarrels"},
      {{"recurringBombs4", "recurringBombs5"}, "Feature.MoreBombs"},
      {{"recurringBarrels"}, "Feature.MoreBarrels"},
      {{"recurringBombBarrels"}, "Feature.BombBarrels"},
      {{"recurringBombChests"}, "Feature.BombChests"},
      {{"always10Barrels"}, "Feature.TenBarrels"},
      {{"fewLava"}, "Feature.Lava"},
      {{"someAmber"}, "Feature.Amber"},
      {{"someIce"}, "Feature.Ice"},
  });
  // Files one bubble for each number, both ends included, with the number at the end of the key as
  // well as in the text.
  const auto count = [&](const char* key, const char* text, int from, int to) {
    for (int n = from; n <= to; ++n) {
      AddBubble("featureBubbles", key + std::to_string(n), feature, Format(STRINGS(text), {n}));
    }
  };
  // Gives "modeSpins4" to "modeSpins7", with the text that the icons use too. The category
  // differs, so the keys don't clash.
  count("modeSpins", "Help.SpinCount", 4, 7);
  // Gives "gemTypes4" to "gemTypes6".
  count("gemTypes", "Feature.Colors", 4, 6);
}

void AddMapBubbles() {
  // Most rows point at the top of the locked level. The last brings its own aim, which replaces
  // the category's entirely, and so needs its own WithOkay; it points at the centre.
  AddBubbles("LevelBubble", WithOkay(AtTag("LockedLevel", MidTop)), {
      {{"LevelLocked"}, "Help.LevelLocked"},
      {{"GateLocked"}, "Help.GateLocked"},
      {{"GetDiscoveryPiece"}, "Help.GetPiece", WithOkay(AtTag("LockedLevel"))},
  });
  // The first row is about the side level that has opened, not about the locked tunnel, and so has
  // its own target.
  AddBubbles("SecretTunnels", WithOkay(AtTag("LockedTunnel", MidTop)), {
      {{"FirstUnlocked"}, "Help.FirstTunnel", WithOkay(AtTag("FirstSideLevel", MidTop))},
      {{"LevelLocked"}, "Help.TunnelNeedsLevel"},
      {{"TunnelLocked"}, "Help.TunnelNeedsTunnel"},
  });
  AddBubbles("TreasureCaveBubble", WithOkay(AtTag("LockedCave", MidTop)), {{{"CaveLocked"}, "Help.CaveLocked"}});
  AddBubbles("StartGameDialog", WithOkay(AtTag("DiscoveryPiece")), {{{"GetDiscoveryPiece"}, "Help.GetPieceHere"}});
  AddBubbles("MoreLevelsDialog", WithOkay(Nowhere()), {{{"NotEnoughGems"}, "Help.NotEnoughGems"}});
  AddBubbles("QuickQuest", {}, {
      {{"FirstUnlocked"}, "Help.FirstQuest", WithOkay(AtTag("FirstQuickQuest"))},
      {{"FirstIcon"}, "Help.FirstQuestIcon", WithOkay(AtTag("FirstQuickQuestIcon"))},
  });
  // Each row has a target of its own except the dialog's, which points at nothing.
  AddBubbles("Discoveries", {}, {
      {{"FirstWorker"}, "Help.FirstPiece", WithOkay(AtTag("FirstWorker", Center, {27, 48}))},
      {{"FirstSpecialGem"}, "Help.FirstSpecialGem", WithOkay(AtTag("FirstSpecialGem"))},
      {{"DiscoveryReady"}, "Help.DiscoveryReady", WithOkay(AtTag("DiscoveryReady"))},
      {{"DiscoveryDialog"}, "Help.DiscoveryDialog", WithOkay(Nowhere())},
      {{"DiscoveryBuilt"}, "Help.DiscoveryBuilt", WithOkay(AtTag("DiscoveryBuilt"))},
  });
  // The first has no buttons, while the second, shown when the digging is done, is closed with
  // Okay.
  AddBubbles("DigSpotBubbles", {}, {
      {{"DigSpotIntro"}, "Help.DigHere", Buttonless(AtTag("DigSpot"))},
      {{"DigSpotOuttro"}, "Help.DugUp", WithOkay(AtTag("DigSpot"))},
  });
  AddBubbles("TopBarGem", WithOkay(AtTag("TappedSpecialGem")), {
      {{"SpecialGreen"}, "Help.SpecialGreen"},
      {{"SpecialBlue"}, "Help.SpecialBlue"},
      {{"SpecialRed"}, "Help.SpecialRed"},
  });
}

}  // namespace

// The calls may stand in any order, since no two of these functions write to the same category.
// Within each function the order can matter, as in AddIconBubbles.
ON_LOAD {
  AddBoardBubbles();
  AddTrickBubbles();
  AddPowerupBubbles();
  AddIconBubbles();
  AddFeatureBubbles();
  AddMapBubbles();
}
