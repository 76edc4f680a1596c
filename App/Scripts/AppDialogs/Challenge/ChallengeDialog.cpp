// The dialog before the daily challenge: the score to reach, what it is played with, and how long it still runs.

#include "App/Scripts/AppDialogs/Challenge/ChallengeDialog.h"

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Level/Boosts.h"
#include "App/Scripts/AppDialogs/Level/FeatureIcons.h"
#include "App/Scripts/AppDialogs/Level/Panels.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Guide/Help.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Play/Outing.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

// Fill looks up today's game, writes its score, tick, feature icons, boosts and leaderboard, and
// notes the day in the dialog. FollowTheDay, run as the dialog's Tick, compares that day with the
// current one and fills again after a change, while the countdown is kept going by a script on its
// own label. Play sets out with the ticked boosts. The feature icons and boosts both depend on the
// level definition that the game's rules name.
MODULE(AppDialogs)

namespace {

// The icon for the spins counts as one, which leaves room for four features.
constexpr size_t kMostIcons = 5;

Value DefinitionOf(const DailyChallenge::Game& game) { return GlobalRecord("LevelDefs").Get(game.rules->name); }

Actor AddIcon(const Actor& panel, const std::string& feature, const std::string& image) {
  const Actor icon = CreateInstance(Table{{"resource", "ChallengeFeatureIcon"}, {"image", image}});
  // Kept on the icon because TellFeature has only the icon to go by when it is clicked.
  icon["feature"] = feature;
  panel.AddChild(icon);
  return icon;
}

void TellFeature(Actor icon) {
  const std::string feature = icon["feature"].String();
  RunScriptWithParams(icon, "ShowFeatureIconTitle", feature);
  const bool isSpins = feature == "Spins";
  // The bubble for the spins depends on their number: a badge that reads 20 asks for
  // "modeSpins20". The badge must therefore hold the bare number. Other features use their own
  // name.
  ShowBubble("powerupBubbles", isSpins ? "modeSpins" + std::string(icon["QuantityLabel"].text) : feature, icon);
}

void Fill(Actor dialog) {
  const Actor panel = dialog["MainPanel"];
  const DailyChallenge::Game game = DailyChallenge::GameOf(Today());
  dialog["day"] = Today();
  panel["ChallengeDialog_ScoreText"].text = Int2Comma(static_cast<double>(game.rules->stars[0]));
  // A single star today is enough for the tick.
  panel["ChallengeDialog_CheckMark"].visible = DailyChallenge::ResultOf(Today()).stars > 0;
  ShowChallengeFeatures(panel["ChallengeDialog_FeaturesPanel"]);
  // The panel's visibility, set by the template, stands for whether boosts are on offer. Play asks
  // the same, and passes an empty list when the panel is hidden.
  if (panel["BoostPanel"].visible) FillBoosts(dialog, DefinitionOf(game));
  ShowLeaderboard(dialog, LeaderboardOfChallenge(Today()));
}

// What it shows is what Play starts, also after midnight.
void FollowTheDay(Actor dialog) {
  // Fill stores the new day, so it runs once for each change and not on every tick.
  if (dialog["day"] != Value(Today())) Fill(dialog);
}

void Play(Actor dialog) {
  SetOutForChallenge(dialog["MainPanel"]["BoostPanel"].visible ? TickedBoosts(dialog) : std::vector<std::string>());
}

const DialogClass challengeDialog("ChallengeDialog", {.open = Fill, .buttons = {{"OkayButton", Play}}});

Value Line(const char* key, double y, double fontSize, const Value& more = {}) {
  return PlacedText("AppDialogBoldLabel", key, Center, {0, y},
                    With(Table{{"alignTo", MidTop}, {"fontSize", fontSize}, {"widthLimit", 190}}, more));
}

}  // namespace

// Each day has a board of its own, as the day is part of the name: day 19000 gives
// "Challenge19000". The top score is the third star's, whereas the dialog shows the first star's
// as the goal.
Leaderboard LeaderboardOfChallenge(int64_t day) {
  return {.name = "Challenge" + std::to_string(day),
          .topScore = static_cast<int>(DailyChallenge::GameOf(day).rules->stars[2]),
          .ownBest = DailyChallenge::ResultOf(day).score};
}

std::string TimeLeftOfChallenge() {
  const std::string left = LongCountdown(TimeToTomorrow() - 1);
  // One leading zero at most is dropped: "03:59:59" becomes "3:59:59", "10:00:00" stays as it is,
  // and "00:00:00" keeps a zero for the hours.
  return left.starts_with('0') ? left.substr(1) : left;
}

// The space at the end belongs to the key that is looked up, and parts the words from the time.
std::string TellEndOfChallenge() { return STRINGS("Ends in ") + TimeLeftOfChallenge(); }

void ShowChallengeFeatures(const Actor& panel) {
  const DailyChallenge::Game game = DailyChallenge::GameOf(Today());
  // Fill comes here again when the day changes. Icons left from before would stand beside the new
  // ones and use up places under kMostIcons.
  panel.DestroyAllChildren();
  const Actor spins = AddIcon(panel, "Spins", "FeatureIcon_Spins.png")["QuantityLabel"];
  spins.text = std::to_string(game.rules->spins);
  spins.visible = true;
  for (const auto& [key, isSet] : DefinitionOf(game)["Features"].AsRecord().KeyedEntries()) {
    const std::string feature = key.String(), image = GetPowerupImage(feature);
    // A feature needs to be set, to have a picture, and to be called "has..." or "largeBoard";
    // other keys of the record are passed over. Those that find no place left are dropped, in the
    // record's order.
    const bool isShown = isSet && !image.empty() && (feature.starts_with("has") || feature == "largeBoard");
    if (isShown && panel.children().size() < kMostIcons) AddIcon(panel, feature, image);
  }
}

SCRIPT(ChallengeDialog_TimeLeft_Update, Actor label) {
  // The loop has no end of its own. Waiting a little less than a second keeps the countdown from
  // skipping one when the script wakes slightly late.
  for (;;) {
    label.text = TellEndOfChallenge();
    ScriptDelay(950, "dialogTimers");
  }
}

TEMPLATE(ChallengeFeatureIcon) {
  return Table{
      {"resource", "DialogButton"},
      {"image", "FeatureIcon_Spins.png"},
      {"useFrames", false},
      {"size", {44, 44}},
      {"OnButtonClick", OwnClick(TellFeature)},
      {"QuantityLabel", NumberBadge(BottomRight, {-8, -8})},
  };
}

// Without boosts the rest has more air.
TEMPLATE(ChallengeDialog) {
  // Any value but true means no boosts.
  const bool hasBoosts = Config().Get("PayToWinChallenge") == true;
  // With boosts the score's label stands at 62, the icons at 150 and the time left at 206; without
  // them these move down to 80, 186 and 268.
  const double scoreY = hasBoosts ? 98 : 116, withY = hasBoosts ? 136 : 172;
  return TwoPanelDialog(Table{
      {"titleText", DialogHeading("Today's Challenge")},
      {"scoreLabel", Line("Score:", scoreY - 36, 18)},
      {"ObjectiveBanner", PlacedImage("Dialog_LevelLaunchAndEnd_Banner.png", Center, {0, scoreY + 4},
                                      Table{{"alignTo", MidTop}, {"size", {286, 54}}})},
      {"ChallengeDialog_ScoreText", Line("", scoreY, 30, Table{{"fgColor", "White"}, {"zorder", 1}})},
      {"ChallengeDialog_CheckMark", PlacedImage("Check.png", Center, {110, scoreY},
                                                Table{{"alignTo", MidTop}, {"zorder", 2}})},
      {"withLabel", Line("With:", withY, 18)},
      {"ChallengeDialog_FeaturesPanel", Placed("LayoutBox", MidTop, {0, withY + 14},
                                               Table{{"isVertical", false}, {"margin", 8}})},
      {"ChallengeDialog_TimeLeft", Line("", hasBoosts ? 206 : 268, 19,
                                        Table{{"scripts", {"ChallengeDialog_TimeLeft_Update"}}})},
      {"BoostPanel", With(BoostPanel(), Table{{"visible", hasBoosts}})},
      {"ButtonBevel", PlayButtonBevel()},
      {"OkayButton", PlayButton()},
  }, "TopTenPanel_Challenge", Table{{"class", "ChallengeDialog"}, {"Tick", FollowTheDay}});
}
