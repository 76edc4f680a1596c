// After a game for a ranked event: what it earned and where the player stands now, or why nothing was posted.

#include "App/Scripts/AppDialogs/Events/EventSkins.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

// Tells the player after an event game what was earned and where that leaves them. The dialogs
// open on a loading text, with the boxes hidden, and a Present script is given the result of the
// post. Begin sorts out the results that end there with a line of text; for the others the
// progress comes first and ShowStanding follows with either the standing or the error. The
// tournament and the mountain share PlainClaimDialog and PresentPlain, while the lab has its own
// layout and counters.
MODULE(AppDialogs)

namespace {

// A post result that ends the dialog early, and the key of the text that then replaces the loading
// line.
struct Refusal {
  std::string_view postResult;
  const char* text;
};
constexpr Refusal kRefusals[] = {
    {"eventOver", "Sorry! We couldn't post your score because the event has ended."},
    {"noProgress", "You didn't score any points towards the event. Give it another shot!"},
    {"lost", "Complete level to enter score on leaderboard."},
};

// The shell around each event's boxes. Begin and ShowStanding find their parts by name, so `boxes`
// has to bring a ProgressBox and a LeaderboardBox, both hidden at first. The error text stands at
// the height of the leaderboard box, since one appears in place of the other.
Value ClaimDialog(const EventSkin& skin, const Value& boxes) {
  constexpr const char* kError = "Oops! We couldn't post your score. Don't worry, we'll try again later!";
  return WithTitle(skin, With(EventDialog(skin, boxes), Table{
      {"LoadingLabel", EventText("Loading", 205, 24, skin.textColor, Wrapped(240, 170))},
      {"ErrorLabel", Hidden(EventText(kError, 250, 22, skin.textColor, Wrapped(240, 120)))},
      {"OKButton", EventActionButton("Okay!", Table{{"escapeKey", true}})},
  }));
}

// Measured from the top right corner of the box, with the same margin of 16 that AtSide keeps, so
// counters and texts line up on the right.
Value CounterAt(double y, double size) {
  const Value label = Table{{"font", FontOfSize("DialogBoldFont", size)}, {"fgColor", "White"}, {"widthLimit", 124}};
  return PlacedCounter(MidRight, {-16, y}, label, Table{{"alignTo", TopRight}});
}

// The offset is mirrored with the side: 16 from the left edge or -16 from the right one.
Value AtSide(const char* key, double y, bool isLeft) {
  return EventText(key, y, 24, "White", Table{
      {"alignment", isLeft ? MidLeft : MidRight},
      {"alignTo", isLeft ? TopLeft : TopRight},
      {"alignmentOffset", {isLeft ? 16 : -16, y}},
      {"widthLimit", 76},
  });
}

// The tournament's and the mountain's: a line of text, and the medal or crown.
Value PlainClaimDialog(const EventSkin& skin, const char* headerKey, const char* scoreColor, const Value& underAward) {
  // The award starts out as the picture for tier 1; ShowStanding puts in the one for the tier
  // reached.
  return ClaimDialog(skin, Table{
      {"ProgressBox", Hidden(EventPicture("", 80, Table{
          {"ScoreHeader", EventText(headerKey, 10, 26, skin.textColor)},
          {"ScoreLabel", EventText("", 48, 32, scoreColor)},
      }))},
      {"LeaderboardBox", Hidden(EventPicture("", 225, With(Table{
          {"PrizeActor", EventPicture(AwardOf(skin, 1), 0, Table{{"extraScale", 2.2}})},
      }, underAward)))},
  });
}

// False when there is nothing more to tell.
bool Begin(const Actor& dialog, const Value& postResult) {
  PlaySound("carnival_game_win_ding_06.ogg");
  ScriptDelay(500, "DialogTimers");
  for (const Refusal& refusal : kRefusals) {
    if (postResult == refusal.postResult) dialog["LoadingLabel"].text = STRINGS(refusal.text);
  }
  // An error goes on as well, because the progress in the game can still be told; ShowStanding
  // reports the failure afterwards. In the other cases the loading label stays, as it now carries
  // the explanation.
  if (postResult != "success" && postResult != "error") return false;
  dialog["LoadingLabel"].visible = false;
  return true;
}

// Holds the script for the given time and 250 ms more, so Land(200) takes 450 ms in all.
void Land(double milliseconds) {
  ScriptDelay(milliseconds, "DialogTimers");
  PlaySound("card_deal01_fast.ogg");
  ScriptDelay(250, "DialogTimers");
}

// Waits half a second between setting the number and the pop that marks its arrival.
void CountUp(const Actor& counter, double to) {
  counter.Call("SetScore", {to, false});
  PlaySound("carnival_game_win_ding_01.ogg");
  ScriptDelay(500, "DialogTimers");
  PlaySound("carnival_game_win_ding_02.ogg");
  CorrectedPop(counter);
  ScriptDelay(250, "DialogTimers");
}

// False when the post has failed, which is shown in its place.
bool ShowStanding(const Actor& dialog, const EventSkin& skin, const Value& postResult, int tier) {
  if (postResult == "error") {
    dialog["ErrorLabel"].visible = true;
    return false;
  }
  const Actor box = dialog["LeaderboardBox"];
  box["PrizeActor"].image = AwardOf(skin, tier);
  // The lab shows its badge even without a tier, while the other events hide the award then.
  box["PrizeActor"].visible = IsTier(tier) || IsLab(skin);
  PlayTierSound(tier);
  PlaySound("swish10.ogg");
  // The box comes in last, when its award is already in place.
  SwishIn(box, 250);
  Land(200);
  return true;
}

void CelebrateGold(const Actor& dialog, int tier) {
  if (tier != 1) return;
  PlaySound("air_cannon_pressure_release_02.ogg");
  FireConfetti(dialog);
}

// Fills the progress box before it fades in. Gold is celebrated only if the standing could be
// shown, so a failed post brings no confetti.
void PresentPlain(const Actor& dialog, const EventSkin& skin, const Value& postResult, int progress, int tier) {
  dialog["ProgressBox"]["ScoreLabel"].text = skin.manager->GetProgressDescriptionText(progress);
  PlaySound("swish10.ogg");
  FadeIn(dialog["ProgressBox"], 250);
  Land(100);
  if (ShowStanding(dialog, skin, postResult, tier)) CelebrateGold(dialog, tier);
}

}  // namespace

// Present_LabEventClaimDialog fills the labels that are empty here, and the names have to match.
// Each text at the left shares its height with the value at the right: 54 for the rank and 86 for
// the score.
TEMPLATE(LabEventClaimDialog) {
  return ClaimDialog(kLabSkin, Table{
      {"DescriptionLabel", EventText(levelLab.kind.metricDescription, 78, 20, "White")},
      {"ProgressBox", Hidden(EventPicture("LabLevelClaim_SmallLine.png", 126, Table{
          {"ProgressIcon", PlacedImage("Goal_Score.png", MidLeft, {10, 0})},
          {"ProgressCounter", CounterAt(27, 30)},
      }))},
      {"LeaderboardBox", Hidden(EventPicture("LabLevelClaim_LargeLine.png", 270, Table{
          {"PrizeActor", PrizeBadge(80, MidTop, {0, -46})},
          {"RankTextLabel", AtSide("Rank", 54, true)},
          {"RankLabel", AtSide("", 54, false)},
          {"ScoreTextLabel", AtSide("Score", 86, true)},
          {"ScoreCounter", CounterAt(86, 24)},
      }))},
  });
}

TEMPLATE(BurstTournamentClaimDialog) {
  return PlainClaimDialog(kBurstSkin, "BurstTournamentProgressPrefix", "#008c00", {});
}

// The rank line under the award is this event's own, and its script fills it in.
TEMPLATE(VadIClaimDialog) {
  const char* const color = kMountainSkin.textColor;
  return WithMascot(kMountainSkin, PlainClaimDialog(kMountainSkin, "VadIProgressPrefix", color,
                                                    Table{{"RankLabel", EventText("", 72, 26, color)}}));
}

// Where nothing was posted, the arguments behind the result may be left off.

SCRIPT(Present_LabEventClaimDialog, Actor dialog, Value postResult, Value metric, Value progress, Value tier,
       Value consumable, Value amount, Value rank, Value score, Value oldScore) {
  // Has to come before any other argument is read, since a refused post may leave them off.
  if (!Begin(dialog, postResult)) return;
  const Actor strip = dialog["ProgressBox"], box = dialog["LeaderboardBox"];
  // The metric's name is part of the file name: "Score" gives Goal_Score.png, the picture the
  // template starts with.
  strip["ProgressIcon"].image = "Goal_" + metric.String() + ".png";
  PlaySound("swish10.ogg");
  SwishIn(strip, 150);
  Land(100);
  CountUp(strip["ProgressCounter"], progress.Number());

  // Without a tier the amount is 0, whatever was passed. All of this is filled in while the box is
  // still hidden, and after an error it stays so.
  ShowPrize(box, ToText(consumable), IsTier(tier.Integer()) ? amount.Integer() : 0);
  box["RankLabel"].text = RankText(rank.Integer());
  box["ScoreCounter"].Call("SetScore", {oldScore, true});
  if (!ShowStanding(dialog, kLabSkin, postResult, tier.Integer())) return;
  // The counter starts from the old score and moves only for a better one: with 300 before, a game
  // of 250 leaves it at 300, and one of 400 counts up.
  if (score.Number() > oldScore.Number()) CountUp(box["ScoreCounter"], score.Number());
  CelebrateGold(dialog, tier.Integer());
}

// The progress passed in is not used; -1 goes on in its place, as in BurstTournamentContinueDialog
// when it is given no number of bursts.
SCRIPT(Present_BurstTournamentClaimDialog, Actor dialog, Value postResult, Value /*progress*/, Value tier) {
  if (Begin(dialog, postResult)) PresentPlain(dialog, kBurstSkin, postResult, -1, tier.Integer());
}

SCRIPT(Present_VadIClaimDialog, Actor dialog, Value postResult, Value progress, Value tier, Value rank) {
  if (!Begin(dialog, postResult)) return;
  // Set before PresentPlain, which brings the box into view.
  dialog["LeaderboardBox"]["RankLabel"].text = STRINGS("Rank") + ": " + RankText(rank.Integer());
  PresentPlain(dialog, kMountainSkin, postResult, progress.Integer(), tier.Integer());
}
