// The dialog after the daily challenge counts the score up, lights the medals and stamps the day's best. It is opened
// with the game's `EndGameStats`.

#include "App/Scripts/AppDialogs/Challenge/ChallengeDialog.h"
#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Level/EndGameRows.h"
#include "App/Scripts/AppDialogs/Level/GoalPanel.h"
#include "App/Scripts/AppDialogs/Level/Panels.h"
#include "App/Scripts/AppDialogs/Level/Presentation.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Events/DailyChallenge.h"
#include "Host/Managers/Journey/EndGameStats.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Play/Scripts.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

// Builds the end dialog of the daily challenge and plays its result as one timed sequence. The
// template lays out the fields, Preshow_GameOverDialog sets them to the state before the game, and
// Present_GameOverDialog moves them on to the state after it. Both read the same `EndGameStats`,
// whose old values give the start and whose new ones give the end. Preshow has to come first,
// since Present leaves the day's best and the number of challenges beaten alone when the game has
// not changed them.
MODULE(AppDialogs)

TEMPLATE(RillaneEndGameDialog_Challenge) {
  constexpr FigureColumns kFigures{.gap = 17, .captionWidth = 150, .fontSize = 18};
  return TwoPanelDialog(Table{
      {"TitleLabel", DialogHeading("Challenge Over")},
      {"GoalPanel", Table{{"resource", "GoalPanel"}}},
      {"goalScoreContainer", With(BoldScoreLine("EndGameDialog_GoalScoreFormat", 156, 22, "White", 180), Table{
          {"zorder", 1},
          {"check", PlacedImage("Check.png", Center, {112, 0}, Table{{"visible", false}})},
      })},
      {"scoreContainer", BoldScoreLine("EndGameDialog_ScoreFormat", 208, 35, "Rillane_DarkBrown", 250)},
      {"ChallengeDialog_TopScoreToday", kFigures.Caption("Today's Best:", 248)},
      {"dailyBest", kFigures.Number(248, HiddenDailyStamp())},
      {"challengeBeatLabel", kFigures.Caption("Challenges Beat:", 274)},
      {"challengeBeat", kFigures.Number(274)},
      {"ButtonCollection", Placed("EndGameDialogButtons_Challenge", MidBottom)},
      {"okayButton", LeftEndButton("Map")},
  }, "TopTenPanel_Challenge", Table{{"class", "RillaneEndGameDialog"}, {"InitScoreSharing", InitScoreSharing}});
}

namespace {

using Stats = Carried<EndGameStats>;

// A replay that adds a second or third medal is not another challenge beaten, so a medal held
// before the game rules it out.
bool IsFirstMedalOfItsDay(const EndGameStats& stats) { return stats.oldStars == 0 && stats.stars > 0; }
double ChallengesBeaten() { return StatisticOf("challenges"); }

// Takes 50 steps of 32 ms, about 1.6 seconds whatever the score. Each number is worked out anew
// from the full score, so rounding errors do not add up and step 50 lands exactly on it: 120 shows
// 2, 4, 7 and so on up to 120.
void CountUp(const Actor& line, int score) {
  constexpr int kSteps = 50;
  for (int64_t step = 1, before = 0; step <= kSteps; ++step) {
    const int64_t shown = score * step / kSteps;
    line.Call("SetScore", {shown});
    // Silent on a step that repeats the number before it, as happens with scores below 50; a score
    // of 0 makes no sound at all. The step picks the sound, from 1 to 4 in turn.
    if (std::exchange(before, shown) != shown) PlaySound(Format("Rillane_Doop_%d.ogg", {(step - 1) % 4 + 1}));
    ScriptDelay(32);
  }
}

void LightMedals(const Actor& dialog, const EndGameStats& stats, HeldCounter& gold) {
  for (int medal = 1; medal <= stats.stars; ++medal) {
    // Medals held before the game light up but pay nothing. With oldStars 1 and stars 3, medal 1
    // comes without gold, while 2 and 3 are paid.
    const int award = medal > stats.oldStars ? DailyChallenge::GoldForMedal(medal) : 0;
    ShowStar(dialog, GameKind::Challenge, medal, true);
    LightStar(dialog, medal, true);
    if (award > 0) FlyGold(dialog, medal, gold, award);
    ScriptDelay(500);
  }
}

void Comment(const EndGameStats& stats) {
  constexpr VoiceLine kLines[] = {{3, "Rillane_Outrageous.ogg"}, {2.5, "Rillane_Amazing.ogg"},
                                  {2, "Rillane_Fantastic.ogg"}, {1.5, "Rillane_Awesome.ogg"},
                                  {1, "Rillane_RightOn.ogg"}};
  // A new personal best counts as a success even without a medal.
  const bool isBeaten = stats.stars > 0 || stats.score > stats.oldPersonalBest;
  PlaySound(isBeaten ? "slot_machine_win_24.ogg" : "soft_lose_02.ogg");
  ScriptDelay(1000);
  if (isBeaten) Exclaim(stats.score, stats.starScores[0], kLines);
  else PlaySound("Rillane_Aw.ogg");
}

}  // namespace

SCRIPT(Preshow_GameOverDialog, Actor dialog, Stats stats) {
  const Actor panel = dialog["MainPanel"];
  ShowHeldStars(dialog, GameKind::Challenge, stats->oldStars);
  for (int medal = 1; medal <= 3; ++medal) ShowStar(dialog, GameKind::Challenge, medal, false);
  panel["goalScoreContainer"].Call("SetScore", {stats->starScores[0]});
  panel["scoreContainer"].Call("SetScore", {0});
  panel["dailyBest"].text = Int2Comma(stats->oldPersonalBest);
  // The statistic already includes this win, so a first medal is taken off again: with 12 on
  // record the dialog opens at 11, and Present puts in the 12.
  panel["challengeBeat"].text = Int2Comma(ChallengesBeaten() - IsFirstMedalOfItsDay(*stats));
  InitScoreSharing(dialog, Format(STRINGS("ChallengeShareFormat"), {Int2Comma(stats->score)}));
  ShowLeaderboard(dialog, LeaderboardOfChallenge(stats->challengeDay));
}

SCRIPT(Present_GameOverDialog, Actor dialog, Stats stats) {
  const Actor panel = dialog["MainPanel"];
  // Starts from the gold held before the game, and LightMedals hands it to FlyGold with each new
  // award.
  HeldCounter gold(dialog, "TopBar", "GoldButton", stats->oldGold);
  const HeldCounter stars(dialog, "TopBar", "StarCardRankButton", stats->currentStars);
  ScriptDelay(500, "DialogTimers");
  CountUp(panel["scoreContainer"], stats->score);
  ScriptDelay(150);
  LightMedals(dialog, *stats, gold);
  if (stats->stars > 0) {
    BringCheckSlowly(dialog, panel["goalScoreContainer"]["check"]);
    ScriptDelay(300);
    PlaySound("Rillane_Boom.ogg");
  }
  // Equalling the old best is not enough for the stamp.
  if (stats->score > stats->oldPersonalBest) {
    panel["dailyBest"].text = Int2Comma(stats->score);
    PopWithBurst(dialog, panel["dailyBest"]["bestStamp"]);
  }
  if (IsFirstMedalOfItsDay(*stats)) {
    panel["challengeBeat"].text = Int2Comma(ChallengesBeaten());
    PopWithBurst(dialog, panel["challengeBeat"]);
  }
  Comment(*stats);
  ScriptDelay(500);
  LoopSoundAsMusic("Rillane_GameOverMusic.mp3");
}
