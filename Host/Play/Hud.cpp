/*
 * Turns the game's state and the player's card into the texts, pictures and scripts of the level's
 * display. GoalText picks the goal's words once and fills them into translated sentences. Hud
 * remembers the goal, spins and multiplier it showed last, so that it can tell a change from a
 * repeat and animate only where that matters. Trick buttons are found by a trick's place in one
 * list of at most three names.
 */
#include "Host/Play/Hud.h"

#include <algorithm>

#include "Host/Board/Goals.h"
#include "Host/Board/Tricks.h"
#include "Host/Core/Format.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Managers/Road/Powerups.h"
#include "Host/Managers/Shop/Products.h"
#include "Host/Play/BoardView.h"
#include "Host/Play/TimeLimit.h"
#include "Host/Screen/Showing.h"

namespace {

// There are three buttons. A short level's fourth trick has the second.
std::vector<std::string> TricksOf(const Value& definition) {
  std::vector<std::string> names;
  for (const Value& trick : As<std::vector<Value>>(definition["tricks"])) names.push_back(trick["name"].String());
  // Of four names a, b, c, d this makes a, d, c, d, and the cut below leaves a, d, c.
  if (names.size() > 3) names[1] = names[3];
  names.resize(std::min<size_t>(names.size(), 3));
  return names;
}

// The index counts from 0 but the views from 1: index 0 is Trick1Container.
Actor TrickButtonAt(const Actor& views, size_t index) {
  return views["TrickPanel"][Format("Trick%dContainer", {index + 1})]["Trick"];
}

}  // namespace

// Replaces the first {name} only, and returns a text without one unchanged, so callers can offer
// values that a sentence doesn't use.
std::string Filled(std::string text, const char* name, const std::string& value) {
  const std::string place = "{" + std::string(name) + "}";
  if (const size_t at = text.find(place); at != text.npos) text.replace(at, place.size(), value);
  return text;
}

// The words stand behind the goal's kind and count: singular, plural, and after the filter, if any, the verb.
GoalText::GoalText(const Value& definition, const board::Definition& level)
    : goal_(level.goal), spins_(level.spins), seconds_(SecondsOf(definition)), score_(level.stars[0]) {
  // The skin only changes the default words; words in the goal's own definition still replace
  // these below.
  if (definition["Properties"]["patternSkin"] == "Cobweb") singular_ = "Cobweb", plural_ = "Cobwebs";
  const Value main = definition["goals"]["main"];
  if (!main || !main[3].IsText()) return;
  singular_ = main[3].String();
  plural_ = main[4].String();
  const Value verb = main[5].IsText() ? main[5] : main[6];
  const bool isEaten = goal_.kind == board::GoalKind::EatGem;
  // A missing or empty verb falls back on the kind of goal, with feeding tested before clearing.
  verb_ = verb.IsText() && verb != "" ? verb.String() : isEaten ? "Feed" : goal_.IsToClear() ? "Clear" : "Collect";
}

// Only a count of exactly 1 takes the singular, so 0 has the plural.
std::string GoalText::Fill(const char* key, int count) const {
  return Fill(key, count, Translated(count == 1 ? singular_ : plural_));
}

// The closing brace is part of what Filled looks for, so {thing} doesn't match within {things} and
// the two can be filled in either order.
std::string GoalText::Fill(const char* key, int count, const std::string& things) const {
  std::string text = Filled(Translated(key), "count", std::to_string(count));
  text = Filled(text, "thing", Translated(singular_));  // some languages say "each" for all
  text = Filled(text, "things", things);
  return Filled(Filled(text, "verb", Translated(verb_)), "score", Int2Comma(static_cast<double>(score_)));
}

std::string GoalText::Task() const {
  if (goal_.kind == board::GoalKind::Finish) return Fill("Goal.Score", 0);
  if (!goal_.IsToClear()) return Fill("Goal.Count", goal_.count);
  // In German it is "4 gelbe", but "alle gelben".
  return Fill("Goal.All", 0, Translated(plural_ + ".all", Translated(plural_)));
}

// Zero seconds mean no time limit. With endless spins only the time is left, which is empty if
// there is none either; with both limits the spins come first.
std::string GoalText::Limit() const {
  const std::string time = seconds_ ? Filled(Translated("Goal.Time"), "time", Countdown(seconds_)) : "";
  if (spins_ == board::kEndlessSpins) return time;
  const std::string spins =
      spins_ == 1 ? Translated("Goal.OneSpin") : Filled(Translated("Goal.Spins"), "spins", std::to_string(spins_));
  return time.empty() ? spins : spins + " · " + time;
}

// TickOffBeatenScores takes 0 as nothing to beat, so a goal of another kind never gets its check
// mark from the score.
int64_t GoalText::ScoreToReach() const { return goal_.kind == board::GoalKind::Finish ? score_ : 0; }

std::string GoalText::Left(int count) const {
  return goal_.kind == board::GoalKind::Finish ? Task() : Fill("Goal.Left", count);
}

std::string GoalText::NearMiss(int count) const {
  return Fill(goal_.kind == board::GoalKind::Finish ? "Goal.NearMissScore" : "Goal.NearMiss", count);
}

// spins_ is set straight from the game, so a later ShowSpins with the same number does nothing.
// goalLeft_ is still -1 here, which makes the first ShowGoal write its text without animating it.
Hud::Hud(const Actor& views, const board::Game& game, const Value& definition)
    : views_(views), goal_(definition, *game.definition), tricks_(TricksOf(definition)), spins_(game.spinsLeft) {
  views["TopScoresContainer"]["LevelGoalContainer"].visible = true;
  SpinsLabel().text = std::to_string(spins_);
  ScoreLabel().Call("SetScore", {game.score, true});  // a chest may have fallen while the board was laid
  ShowGoal(board::GoalLeft(game));
  ShowGemCounters(game.gemYield);
  ShowTricks();
}

void Hud::ShowChallenge(int64_t target, int bestToday) const {
  const Actor banners = views_["TopScoresContainer"];
  // TickOffBeatenScores reads this visibility, so hiding the banner also stops the level's own
  // goal from being ticked off.
  banners["LevelGoalContainer"].visible = false;
  banners["GoalContainer"].visible = true;
  banners["GoalContainer"]["InnerScoreLabel"].Call("SetScore", {target, true});
  banners["TodayContainer"]["InnerScoreLabel"].Call("SetScore", {bestToday, true});
  // Without a score from today there is nothing to flip to, and the panel stays as it is.
  if (bestToday > 0) StartScript(banners, "PanelFlip");
}

void Hud::TickOffBeatenScores(int64_t score) const {
  const Actor banners = views_["TopScoresContainer"], goal = banners["LevelGoalContainer"];
  const auto tickOff = [score](const Actor& banner, double toBeat) {
    // A score equal to the one to beat counts as beaten; zero or less means that the banner has no
    // target.
    if (toBeat <= 0 || static_cast<double>(score) < toBeat) return;
    banner["InnerCheckMark"].visible = true;
    StartScript(banner["InnerCheckMark"], "BeatChallenge");
  };
  if (goal.visible) tickOff(goal, static_cast<double>(goal_.ScoreToReach()));
  for (const char* name : {"GoalContainer", "TodayContainer"}) {
    // The targets aren't kept in the Hud but read back from the labels that ShowChallenge filled.
    tickOff(banners[name], banners[name]["InnerScoreLabel"].score);
  }
}

void Hud::ShowGoal(int left) {
  const int before = std::exchange(goalLeft_, left);
  if (before == left) return;
  const Actor banner = views_["TopScoresContainer"]["LevelGoalContainer"];
  banner["InnerScoreLabel"].text = goal_.Left(left);
  // The largest number seen so far is the 100 percent of the pulse. It grows if the goal does, so
  // the share done can't fall below 0.
  mostToGo_ = std::max(mostToGo_, left);
  // The first call has nothing to compare with, so it ends before the scripts.
  if (before < 0) return;
  const Actor label = banner["InnerScoreLabel"];
  // The label needs room for 1.3 times its width: one of 100 fits a banner of more than 130. It
  // then gets the share done, so 5 left of 20 gives 100 - 25 = 75; a label without room gets a
  // flat 100.
  const bool hasRoomToBeat = label.width * 1.3 < banner.width;
  StartScript(label, "PulsateViaPercent", {hasRoomToBeat ? 100 - 100.0 * left / mostToGo_ : 100});
  banner["InnerCheckMark"].visible = left == 0;
  StartScript(views_, "AnimateGoalUpdated", {banner});
}

// An unchanged number starts no script. A null callout changes the number silently.
void Hud::ShowSpins(int left, const char* callout) {
  if (std::exchange(spins_, left) == left) return;
  SpinsLabel().text = std::to_string(left);
  if (callout) StartScript(views_, callout, {left});
}

void Hud::ShowMultiplier(int multiplier) {
  const int before = std::exchange(multiplier_, multiplier);
  // MultiplierOn starts at each call with more than 1, even if the number is the same;
  // MultiplierOff starts only on the way down from more than 1.
  if (multiplier > 1) StartScript(views_.screen(), "MultiplierOn", {multiplier});
  else if (before > 1) StartScript(views_.screen(), "MultiplierOff");
}

// The number is what remains after the use, while the tokens count from 1: with 2 left,
// FairyToken3 goes.
void Hud::HideSaver(int left) const { views_.FindChild(Format("FairyToken%d", {left + 1})).visible = false; }

void Hud::ShowTricks(const std::string& armed) const {
  for (size_t i = 0; i < 3; ++i) TrickButtonAt(views_, i).visible = i < tricks_.size();
  for (const std::string& trick : tricks_) {
    const Actor button = TrickButton(trick);
    const bool isLocked = IsLocked(trick);
    // The lent trick counts as one more, so a player who owns none sees 1 instead of the plus
    // sign.
    const int owned = ThePlayer().Owned(trick) + (trick == lentTrick);
    button["trickName"] = trick;
    button.image = "Trick_" + trick + ".png";
    button.alpha = isLocked ? 110 : 255;
    button["Lock"].visible = isLocked;
    button["CheckMark"].visible = trick == armed;
    button["QuantityLabel"].visible = !isLocked;
    button["QuantityLabel"].text = owned > 0 ? std::to_string(owned) : "+";
  }
}

// The trick must be one of this level's, as its place in the list is the button's index.
Actor Hud::TrickButton(const std::string& trick) const {
  return TrickButtonAt(views_, std::ranges::find(tricks_, trick) - tricks_.begin());
}

// Developers also play levels that the card hasn't reached.
bool Hud::IsLocked(const std::string& trick) const {
  const LevelSpot level = CurrentLevel();
  // Side lands are left out because their level numbers aren't compared with the unlock level;
  // there the card alone decides.
  const bool isPlayingBeyond = !level.sideLand && level.number >= UnlockLevelOf(trick);
  return !isPlayingBeyond && !IsUnlocked(trick);
}

void Hud::JudgeTricks(const board::Game& game) const {
  for (const std::string& name : tricks_) {
    const std::optional<board::Trick> trick = board::TrickNamed(name);
    // A name that the board doesn't know counts as of no use.
    TrickButton(name)["isOfUse"] = trick && board::IsOfUse(game, *trick);
  }
}

// A token where he has one, else its price.
void Hud::ShowContinuePrice() const {
  const int tokens = ThePlayer().Owned("ContinueToken");
  const Actor token = views_["NoMoreSpinsPanel"].FindChild("ContinueToken");
  token.visible = true;
  token.image = tokens > 0 ? "ContinueToken_small.png" : "Gold_1bar_small.png";
  // The label shows the tokens he owns, or else the gold price of the first product listed for a
  // token.
  token["QuantityLabel"].Call("SetScore", {tokens > 0 ? tokens : ProductsOf("ContinueToken")[0].gold, true});
}

void Hud::WelcomeContinueToken() const {
  // Picture and number are brought up to date first, since the script is handed this very token
  // and its label.
  ShowContinuePrice();
  const Actor token = views_["NoMoreSpinsPanel"].FindChild("ContinueToken");
  AwaitScript(views_, "RefreshContinueToken", {token, token["QuantityLabel"], 0});
}

void Hud::ShowGemCounters(const board::SpecialGems& yield) const {
  // The kinds are counted ahead because the total is part of the view's name: with three kinds,
  // the first counter is SpecialGem3_1.
  const auto kinds = std::ranges::count_if(yield, [](int gems) { return gems > 0; });
  for (int color = 0, number = 0; color < board::kGemColors; ++color) {
    if (yield[color] <= 0) continue;
    // The colour's index becomes a single flag bit, so colour 2 is looked up as 4.
    const std::string kind = "Special" + ColorNameOf({.matchFlags = 1u << color});
    const Actor counter = views_["SpecialGemPanel"][Format("SpecialGem%d_%d", {kinds, ++number})];
    counter.visible = true;
    counter["specialGemType"] = kind;
    counter.FindChild("SpecialGem_image").image = "Gem" + kind + ".png";
  }
}
