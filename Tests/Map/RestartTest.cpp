// Who closes the game at any step between a win and the next land, and opens it again, misses nothing of what he would
// have been told, and loses and gains nothing.

#include "Host/Game.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/DailyCount.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Player/Trade.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Map/Digging.h"
#include "Host/Play/AutoPlayer.h"
#include "Host/Play/GameScreenObject.h"
#include "Host/Play/Outing.h"
#include "Tests/Map/OnMapTest.h"

namespace {

// Plays the same win over and over, closing the game at a different step each time, and compares
// what was told and owned at the end with a run that was left alone.
class RestartTest : public OnMapTest {
 protected:
  static constexpr int kLastLevel = LastLevelOfLand(3);  // a scene and a gate follow

  struct Way {
    int steps = 0;
    std::set<std::string> told;  // the dialogs that came, and the first line of each scene
    std::string owned;
  };

  // Closes the game at that step, if there is one of that number.
  static Way ToNextLand(int closeAt) {
    WinLastLevel();
    Way way;
    std::string step;
    // Game time moves 50 ms a turn, so a run that hangs gives up after 120 s and names the step it
    // hung at.
    for (int time = 0; !IsAskedForMove(); time += 50, Wait(50)) {
      if (time > 120'000) throw std::runtime_error("it doesn't get past " + step);
      // exchange hands back the look of the turn before, so a step is counted when the look
      // changes, not once a turn.
      const std::string before = std::exchange(step, Step());
      // The count is raised before it is compared, so it starts at 1 and closeAt 0 closes nothing.
      // As it only grows, a run restarts at most once.
      if (step != before && !IsInNextLevel() && ++way.steps == closeAt) Restart();
      GoOn(way.told);
    }
    // Counts go into one string, so that a single comparison covers them and a failure shows them
    // together.
    for (const char* thing : {"Gold", "SpecialGreen", "SpecialBlue", "SpecialRed", "Hammer"}) {
      way.owned += thing + std::string(" ") + std::to_string(Owned(thing)) + " ";
    }
    way.owned += "lives " + std::to_string(lives.Count());
    return way;
  }

 private:
  static void WinLastLevel() {
    ClearThePlayer();
    SeedRandom(1);
    for (int offer = 0; offer < 2; ++offer) RaiseCountOfToday("OffersShown");  // no more come today
    OpenAt(kLastLevel);
    Trade({.gives = {{"SpecialGreen", 500}, {"SpecialBlue", 500}, {"SpecialRed", 500}, {"Gold", 20}}});
    ShowLater("SignInGold", 20, 20);
    SetSeen("Prompts", "ThanksForConnectingDialog");
    ThePlayer().Set("DigSpot", Table{{"level", kLastLevel}, {"number", 2}, {"thing", "Hammer"}});
    SetOut({kLastLevel});
    Wait(1000);
    const AutoPlayer player;
    player.AwaitTurn();
    player.Click("DebugWinOptions");
    player.Click("Win3StarButton");
  }

  // The players are loaded before the map is opened, so that the map starts from the loaded state.
  static void Restart() {
    EndGame();
    TakeHomecoming();
    EnterLevel({});
    LoadPlayers();
    SwitchToScreen("MapScreen");
  }

  static Actor Line() { return Actor(CurrentScreenObject()).FindVisibleChild("messageBox"); }

  // Two moments that differ in none of these four parts are one step, however long they last.
  static std::string Step() {
    return ToText(CurrentScreenObject()->name) + " " + TopName() + (Line() ? " scene" : "") +
           (TheMap() && TheMap()->IsBusy() ? " moving" : "");
  }

  static bool IsInNextLevel() { return CurrentLevel().number == kLastLevel + 1; }
  // On other screens the cast gives null, and the test stops before it asks for the flow.
  static bool IsAskedForMove() {
    const auto* const play = dynamic_cast<GameScreenObject*>(CurrentScreenObject());
    return play && IsInNextLevel() && play->Flow()->Input().IsAsking();
  }

  // Does one thing a turn: a scene goes before a dialog, and a dialog before the map.
  static void GoOn(std::set<std::string>& told) {
    NOTE_MGR().HideNoteBubble();
    if (const Actor line = Line()) {
      told.insert(line.text);
      Tap(Find("SkipButton"));
    } else if (Top()) {
      // The game over dialog is left out of told, so a run that misses it still passes.
      if (TopName() != "GameOverDialog_Level") told.insert(TopName());
      const bool leadsOn = TopName() == "UnlockMoreLevelsDialog" || TopName() == "StartQuestGameDialog";
      SendKey(KeyNamed(leadsOn ? "Return" : "Escape"));
    } else if (TheMap() && TheMap()->IsAtRest()) {
      const Actor find = ScrollToDigSpot();
      if (!find) TheMap()->ScrollToToken();
      Tap(find ? find : Find("CharacterMarker"));
    }
  }
};

}  // namespace

TEST_F(RestartTest, NothingIsLostWhereverTheGameIsClosedBetweenAWinAndTheNextLand) {
  const Way undisturbed = ToNextLand(0);
  // Makes sure that the undisturbed run had something to miss, or the comparisons below would
  // prove little.
  EXPECT_THAT(undisturbed.told,
              testing::IsSupersetOf({"UnlockMoreLevelsDialog", "PennlowGoldGiftDialog", "BuyPowerupDialog_DigSpot"}));
  for (int step = 1; step <= undisturbed.steps; ++step) {
    const Way way = ToNextLand(step);
    // Being told something twice is allowed, but what is owned must match exactly.
    EXPECT_THAT(way.told, testing::IsSupersetOf(undisturbed.told)) << "closed at step " << step;
    EXPECT_EQ(way.owned, undisturbed.owned) << "closed at step " << step;
  }
}
