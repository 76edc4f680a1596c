// The tours among the help bubbles. Each names all that such a screen may have, and passes over what it lacks.

#include "App/Scripts/Help/Bubbles.h"
#include "Host/System/Module.h"

// Registers the help tours by name while the module loads. A tour is a list of steps, each a text
// key with the place of its bubble, and the order in the list is the order of telling, so a
// welcome stands first and a farewell last. `At` ties a bubble to a named element with its arrow,
// anchor and offset, `AtTag` ties it to a tag, and `Nowhere` ties it to nothing; `Drawn` and
// `Buttonless` wrap a place made by the others.
MODULE(Help)

namespace {

void AddToursOfScreens() {
  // Play and TopTen each stand twice, under two element names. As missing elements are passed
  // over, a screen with one of the two tells it once; a screen with both would tell it twice.
  AddTour("menuHelp", {
      {"Help.Menu.Welcome", At("backgroundImage", BUBBLE_POINT_NONE)},
      {"Help.Menu.Play", At("playGameButton", BUBBLE_POINT_DOWN)},
      {"Help.Menu.Play", At("playQuestButton", BUBBLE_POINT_DOWN, MidTop, {0, 8})},
      {"Help.Menu.BoardSize", At("buttonSet1", BUBBLE_POINT_DOWN)},
      {"Help.Menu.Mode", At("buttonSet2", BUBBLE_POINT_DOWN)},
      {"Help.Menu.Player", At("PlayerButton")},
      {"Help.Menu.Awards", At("awardsButton")},
      {"Help.Menu.Connect", At("facebookConnectButton")},
      {"Help.Menu.Challenge", At("StartChallengeButton")},
      {"Help.Menu.TopTen", At("toptenButton")},
      {"Help.Menu.TopTen", At("leaderboard")},
      {"Help.Menu.NextScores", At("nextButton")},
      {"Help.Menu.Todo", At("TodoButton")},
      {"Help.Menu.MoreGames", At("moreFunButton")},
      {"Help.Menu.Share", At("shareButton")},
      {"Help.Menu.Options", At("OptionsButton", BUBBLE_POINT_VERTICAL, Center, {8, 0})},
      {"Help.Menu.Quit", At("QuitButton")},
      {"Help.Menu.Farewell", Nowhere()},
  });
  // Slots and Match point at the same element and differ in anchor and offset alone. Steps placed
  // `Nowhere` depend on no element, so they are not passed over for lack of one.
  AddTour("gameHelp", {
      {"Help.Game.Goal", At("TopScoresContainer", BUBBLE_POINT_UP, MidBottom)},
      {"Help.Game.Score", At("ScoreContainer", BUBBLE_POINT_UP, MidBottom)},
      {"Help.Game.Spins", At("RemainingSpinsContainer", BUBBLE_POINT_DOWN, Center, {-30, 0})},
      {"Help.Game.Time", At("TimeLimitLabels", BUBBLE_POINT_DOWN, Center, {-30, 0})},
      {"Tip.Spin", At("SpinButton", BUBBLE_POINT_DOWN, MidTop, {0, 30})},
      {"Help.Game.Slots", At("AllBoardCells", BUBBLE_POINT_DOWN, BottomLeft, {0, 40})},
      {"Help.Game.Match", At("AllBoardCells", BUBBLE_POINT_DOWN, MidLeft, {0, 50})},
      {"Tip.FreeSpin", Nowhere()},
      {"Help.Game.Multiplier", Nowhere()},
      {"Help.Diamond", AtTag("DIAMOND")},
      {"Tip.Bursts", Nowhere()},
      {"Tip.SuperWilds", Nowhere()},
      {"Help.Key", AtTag("KEY")},
      {"Help.Game.Menu", At("MenuButton", BUBBLE_POINT_DOWN, Center, {10, 0})},
  });
  // Two steps share the element "Text"; their offsets of -20 and 20 set the bubbles 40 apart.
  AddTour("awardHelp", {
      {"Help.Awards.Welcome", Nowhere()},
      {"NeedToWinAwardHelp", At("BigScore")},
      {"EarningAwardHelp", At("Text", BUBBLE_POINT_UP, Center, {-10, -20})},
      {"HowManyAwardsHelp", At("Text", BUBBLE_POINT_UP, Center, {-10, 20})},
      {"Help.Awards.Farewell", Nowhere()},
  });
}

// Special powers, of which a player turns on as many as he has slots.
void AddToursOfPowers() {
  // The wrappers are read from the inside: `At` finds the pattern, `Buttonless` changes that
  // place, and `Drawn` names the bubble for the result.
  AddTour("chooseFeatureIntro", {
      {"Help.Power.Choose", Drawn("LargeNoteBubbleNoClose", Nowhere())},
      {"Help.Power.TurnOn", Drawn("LargeNoteBubbleNoClose",
                                  Buttonless(At("pattern", BUBBLE_POINT_DOWN, MidTop, {0, 40})))},
  });
  AddTour("packageSelected", {
      {"Help.Power.Play", Drawn("LargeNoteBubbleNoClose", Buttonless(At("playGameButton")))},
  });
  AddTour("secondSlot", {
      {"Help.Power.SecondSlot", At("featureHolder2", BUBBLE_POINT_DOWN, MidTop)},
      {"Help.Power.Two", At("featureHolder2", BUBBLE_POINT_DOWN, MidTop)},
      {"Help.Power.NextSlot", At("featureHolder3", BUBBLE_POINT_DOWN, MidTop)},
      {"Help.Power.Stars", At("starCount", BUBBLE_POINT_RIGHT, MidLeft)},
  });
  // This tour and the next two are variants for one occasion, a new power, told apart by whether
  // there is room for it. They are separate names because a tour has no conditions beyond missing
  // elements.
  AddTour("newFeatureWithRoom", {
      {"Help.Power.New", At("extraTurns")},
      {"Help.Power.UseNew", At("extraTurns")},
  });
  AddTour("newFeatureNoRoom", {
      {"Help.Power.NoRoom", At("extraTurns")},
      {"Help.Power.TurnOff", At("checkMark")},
  });
  AddTour("newFeatureRoomCreated", {{"Help.Power.HasRoom", At("extraTurns")}});
  AddTour("outOfSpace", {
      {"Help.Power.Full", Nowhere()},
      {"Help.Power.EmptySlot", At("featureHolder1")},
  });
}

}  // namespace

// Both functions just add tours under names of their own, so their order is free. A new tour needs
// a name not used in either.
ON_LOAD {
  AddToursOfScreens();
  AddToursOfPowers();
}
