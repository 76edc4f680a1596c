// The dialog before a level: what it asks for and what it brings, the boosts to take along, and the Play button.

#include "App/Scripts/AppDialogs/Level/Boosts.h"
#include "App/Scripts/AppDialogs/Level/GoalPanel.h"
#include "App/Scripts/AppDialogs/Level/Panels.h"
#include "App/Scripts/AppDialogs/Powerups/FreePowerup.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Board/Levels.h"
#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/Play/Hud.h"
#include "Host/Play/Outing.h"
#include "Host/Screen/DialogClass.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

// Opens the dialog before a level and acts on its buttons. `Fill` turns the arguments into a
// `LevelSpot`, stores its two numbers on the dialog and fills the panels from the level's
// definition and the player's result. The button handlers get the spot back from those numbers
// through `SpotOf`. The preshow scripts take the same arguments in their own order and meet in
// `ShowGains`, which adds the special gems, the stars already held and the quest cup.
MODULE(AppDialogs)

namespace {

// Holds good once `Fill` has stored both numbers.
LevelSpot SpotOf(const Actor& dialog) { return {dialog["number"].Integer(), dialog["sideLand"].Integer()}; }

// A socket for each kind on the flag, and how much one gem yields.
Value SpecialGemPanel() {
  const Value panel = Placed("Actor", Center, {0, 6}, Table{
      {"visible", false},
      {"Well", PlacedImage("Dialog_GemWell.png", Center, {}, Table{{"zorder", -1}})},
      {"specialGemMultiplier", NumberBadge(Center, {-9, 22})},
  });
  double x = -32;
  // `x` grows before it is used, so the sockets stand at -16, 0, 16 and so on. Each is stored
  // under its gem's name, by which `ShowSpecialGems` finds it, and keeps its 17 by 17 when the
  // full picture replaces the empty one.
  for (const std::string gem : kSpecialGems) {
    panel.Set(gem, PlacedImage("Gem" + gem + "_Small_Empty.png", Center, {x += 16, 0},
                               Table{{"size", {17, 17}}, {"resizeOnSetImage", false}}));
  }
  return panel;
}

void ShowSpecialGems(const Actor& badge, const std::vector<Goods>& gems) {
  // Leaves the flag as it is, and guards the `gems[0]` below.
  if (gems.empty()) return;
  const Actor panel = badge["SpecialGemPanel"];
  // The flag may be hidden for a spot without a number, so it is switched on along with the panel.
  badge.visible = panel.visible = true;
  // A smaller number, moved up, makes room for the sockets.
  badge["LevelNumber"].fontSize = 20;
  badge["LevelNumber"].alignmentOffset = {0, -16};
  for (const Goods& gem : gems) {
    panel[gem.thing].image = "Gem" + gem.thing + "_Small.png";
    panel[gem.thing].AddScript("SparkleLoop", "SpecialGem");
  }
  // One multiplier stands for the whole panel and is taken from the first gem. An amount of 1 is
  // not worth a badge.
  panel["specialGemMultiplier"].visible = gems[0].amount > 1;
  panel["specialGemMultiplier"].text = Int2Comma(gems[0].amount) + STRINGS("X");
}

void ShowGoals(const Actor& dialog, const GoalText& goal, const board::Definition& level, LevelSpot spot, int held) {
  const Actor panel = GoalPanelOf(dialog);
  panel["LevelObjective"].text = goal.Task();
  panel["LevelObjective2"].text = goal.Limit();
  // Stored on the star itself, where `TellScore` reads it when the star is clicked.
  for (int star = 1; star <= 3; ++star) StarGoalOf(dialog, star)["Star"]["goalScore"] = level.stars[star - 1];
  // The requirement names the next star, so it is left out before the first star and after the
  // last. With 1 star held, `stars[1]` is the score for the second.
  if (held == 0 || held == 3) return;
  const char* format = spot.Kind() == GameKind::Level ? "NextStarFormat" : "NextGoalFormat";  // a chest, flask or crown
  panel["Requirement"]["Text"].text = Format(STRINGS(format), {Int2Comma(level.stars[held])});
}

// Without a spot, as from the console, it is the level that he has reached.
LevelSpot SpotFor(const Actor& dialog, std::optional<int> levelOrLand, int numberInLand) {
  // The side level dialog passes the land first and the number second, while a spot takes the
  // number first: arguments 4 and 2 mean level 2 of land 4. There the land is required, and
  // value() throws without it.
  if (dialog.name == Value("StartSideLevelDialog")) return {numberInLand, levelOrLand.value()};
  return {levelOrLand.value_or(ThePlayer().ReachedLevel())};
}

void Fill(Actor dialog, std::optional<int> levelOrLand, std::optional<int> numberInLand) {
  const LevelSpot spot = SpotFor(dialog, levelOrLand, numberInLand.value_or(1));
  dialog["number"] = spot.number;
  dialog["sideLand"] = spot.sideLand;
  // Checked before the entry is read for its definition name.
  if (!spot.Entry()) throw Error(Format("there is no level %d in the side land %d", {spot.number, spot.sideLand}));
  const std::string name = spot.Entry()["definitionName"].String();
  const Value definition = GlobalRecord("LevelDefs").Get(name);
  const auto level = board::FindLevel(name);
  const int held = ThePlayer().ResultOf(spot).stars;

  ShowLevelTitle(dialog, spot, ToText(definition["levelName"]));
  ShowGoals(dialog, GoalText(definition, *level), *level, spot, held);
  // The piece is shown just while the level has no star yet.
  if (held == 0) ShowDiscoveryPiece(dialog, spot);
  FillBoosts(dialog, definition, spot);
  ShowLeaderboard(dialog, LeaderboardOf(spot, level->stars[2]));
  OfferFreeBoost(dialog, spot);
}

void ShowGains(const Actor& dialog, LevelSpot spot, int stars, bool isOfQuest) {
  ShowSpecialGems(dialog["MainPanel"]["LevelNumberPanel"], SpecialGemsAt(spot));
  ShowHeldStars(dialog, spot.Kind(), stars);
  if (!isOfQuest) return;
  ShowQuickQuestCup(dialog, stars, false);
  // Added as a script of its own because it begins with a wait, which would otherwise hold up the
  // preshow.
  dialog.AddScript("ExplainQuickQuestCup");
}

// Without a life the dialog stays, under the offer of some.
bool Play(Actor dialog) { return !SetOut(SpotOf(dialog), TickedBoosts(dialog)); }

void GoBack(Actor dialog) {
  const LevelSpot spot = SpotOf(dialog);
  // A cave level was chosen in the cave's dialog, so cancelling leads back there, to the same
  // land. Other levels need nothing more here.
  if (!spot.IsCaveLevel()) return;
  dialog.Call("Close");
  ShowDialog("TreasureCaveDialog", {spot.sideLand});
}

void TellScore(Actor, Actor star) { RunScriptWithParams(star, "FloatStarText", Int2Comma(star["goalScore"].Number())); }
void TellOfPiece(Actor, Actor piece) { ShowBubble("StartGameDialog", "GetDiscoveryPiece", piece); }

const DialogClass startDialog("StartQuestGameDialog", {
    .open = Fill,
    .buttons = {{"OkayButton", Play}, {"CancelButton", GoBack}, {"Star", TellScore}, {"Worker", TellOfPiece}},
});

}  // namespace

SCRIPT(ExplainQuickQuestCup, Actor dialog) {
  ScriptDelay(1000, "DialogTimers");  // until the dialog has come to rest
  // The dialog may have gone out of reach during the wait, and the bubble would then have nothing
  // to point at.
  if (!IsWithinReach(dialog.object())) return;
  ShowBubbleOnce("QuickQuest", "FirstIcon", dialog.FindVisibleChild("QuickQuestPiece"));
}

SCRIPT(Preshow_StartQuestGameDialog, Actor dialog, std::optional<int> currentLevel, std::optional<int> numStars,
       bool doShowQuickQuest) {
  // Goes through `SpotFor` like `Fill`, so that a missing level means the reached one in both.
  ShowGains(dialog, SpotFor(dialog, currentLevel, 1), numStars.value_or(0), doShowQuickQuest);
}

SCRIPT(Preshow_StartSideLevelDialog, Actor dialog, int landNumber, int levelIndex, int numStars,
       bool doShowQuickQuest) {
  ShowGains(dialog, {levelIndex, landNumber}, numStars, doShowQuickQuest);
}

TEMPLATE(StartQuestGameDialog) {
  return TwoPanelDialog(Table{
      {"LevelNumberPanel", LevelNumberPanel(Table{{"SpecialGemPanel", SpecialGemPanel()}})},
      {"LevelNamePanel", Table{{"resource", "LevelNamePanel"}}},
      {"GoalPanel", Table{{"resource", "GoalPanel"}}},
      {"BoostPanel", BoostPanel()},
      {"ButtonBevel", PlayButtonBevel()},
      {"OkayButton", PlayButton()},
  }, "TopTenPanel", Table{{"class", "StartQuestGameDialog"}});
}

TEMPLATE(StartQuestGameDialog_TreasureCave) {
  // Inherits the whole start dialog, its class included, and changes just the main panel.
  return Table{{"resource", "StartQuestGameDialog"}, {"MainPanel", ChestsInARow()}};
}
