// How the display answers a move that scored: the counter pops, the meter fills and lights its stars, the audience
// calls.

#include "App/Scripts/Look/GameKinds.h"
#include "App/Scripts/Play/Flow/Flow.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Turns one scoring move into sounds, pops and sparkles, and moves the star meter on. Scored
// leads: coins first, then the counter, then the meter if there are star goals, and after these
// the audience. The meter's length comes from PlaceOnMeter, which maps a score to a place between
// two stars. The cooldowns in the audience table last from move to move, while a star's own image
// tells whether it is already lit.
MODULE(AppGameAnimations)

namespace {

// The first row that applies.
constexpr std::pair<int, const char*> kSoundsByMatches[] = {
    {18, kJackpotLoop},
    {14, "slot_machine_bet_16.ogg"},
    {12, "slot_machine_bet_15.ogg"},
    {10, "slot_machine_bet_14.ogg"},
    {8, "slot_machine_bet_13.ogg"},
};

// A call rests for some moves after it was heard, also from one level to the next; a lesser one takes its place.
struct AudienceCall {
  double score;
  const char* sound;
  int cooldown = 0;
};
// Must run from the highest score to the lowest, because CallAudience takes the first call that
// fits.
AudienceCall audienceCalls[] = {
    {100000, "Rillane_Outrageous.ogg"},
    {45000, "Rillane_Fantastic.ogg"},
    {30000, "Rillane_Wow2.ogg"},
    {15000, "Rillane_RightOn.ogg"},
};
constexpr int kCooldownMoves = 16;

void PlayCoins(int matches) {
  StopSound("swish05.ogg");
  PlaySounds({"Pickup_Coins06.ogg", "slot_machine_wheel_stop_01.ogg"});
  for (const auto& [least, sound] : kSoundsByMatches) {
    // 13 matches play the row of 12; fewer than 8 add nothing to the coins.
    if (matches >= least) return PlaySound(sound);
  }
}

void CallAudience(double score) {
  // Every call cools on every move, before the choice is made. One heard now is set to 16, reaches
  // 0 on the 16th move after it, and may sound again on that move.
  for (AudienceCall& call : audienceCalls) call.cooldown = std::max(call.cooldown - 1, 0);
  for (AudienceCall& call : audienceCalls) {
    // A move of 50000 gets the 45000 call; while that rests, the 30000 one answers, then the 15000
    // one. Below 15000 there is no call.
    if (score < call.score || call.cooldown > 0) continue;
    call.cooldown = kCooldownMoves;
    return PlaySound(call.sound);
  }
}

void AdvanceMeter(const Actor& meter, double score, const Value& stats, GameKind kind) {
  const double height = Value(Layout({.iphone4 = 4, .otherwise = 5})).Number();
  meter["meterFrame"]["meterBar"].size = {PlaceOnMeter(meter, stats, score), height};
  for (int number = 1; number <= 3; ++number) {
    const Actor star = meter["Star" + std::to_string(number)];
    const Value lit = LitMeterStar(kind, number);
    // The goal stays met on later moves, so the image is compared too, and a lit star does not
    // burst again. One move may light several stars.
    if (score < GoalScore(stats, number).Number() || Value(star.image) == lit) continue;
    PlaySound("pop_sparkle_01.ogg");
    star.image = lit;
    AddParticles(star, "SparkleBurst1");
    CorrectedPop(star, PopTo({1.15, 1.15}, Slowed(50), Slowed(250)));
  }
}

}  // namespace

double PlaceOnMeter(const Actor& meter, const Value& stats, double score) {
  constexpr double kStar = 18;
  // Index 0 is the empty start of the meter, score 0 at place 0, so the stretch before the first
  // star needs no case of its own.
  double goals[4] = {}, places[4] = {};
  for (int star = 3; star > 0; --star) {
    goals[star] = GoalScore(stats, star).Number();
    places[star] = meter.width * goals[star] / goals[3];
    // Goes from the last star back, as each place depends on the one to its right. With a width of
    // 200 and goals of 1000, 1900 and 2000, the second star would be at 190 but is pushed to 182;
    // the first stays at 100.
    if (star < 3) places[star] = std::min(places[star], places[star + 1] - kStar);
  }
  for (int star = 1; star <= 3; ++star) {
    if (score > goals[star]) continue;
    // With those numbers a score of 1450 is halfway from 1000 to 1900, so it lands halfway from
    // 100 to 182, at 141.
    return std::lerp(places[star - 1], places[star], (score - goals[star - 1]) / (goals[star] - goals[star - 1]));
  }
  return meter.width;
}

SCRIPT(Scored, Actor views, double scoreOfMove, int matchesOfMove, bool /*isDiamondMatch*/,
       bool /*isSuperWildGemMatch*/, bool isKeyGemMatch, Actor gameScreen, double score, Value stats, bool isLevelGame,
       bool isLabEventGame, bool isTreasureCaveLevel, bool isVadIGame) {
  const Value pop = PopTo({1.15, 1.25}, Slowed(150), Slowed(250));
  gameScreen["EventScore"] = stats["eventScore"];
  views["MultiplierPanel"]["MultiplierLabel"].AddScript("MultiplierWork");
  PlayCoins(matchesOfMove);

  const Actor counter = views["ScoreContainer"]["ScoreLabel"];
  AddParticles(counter, "SparkleBurst1");
  CorrectedPop(counter, pop);
  if (HasStarGoals(stats)) {
    const GameKind kind = KindOfGame(isLevelGame, isLabEventGame, isTreasureCaveLevel, isVadIGame);
    AdvanceMeter(views["ScoreContainer"]["StarMeter"], score, stats, kind);
  }
  if (isKeyGemMatch) {
    const Actor spins = views.FindChild("RemainingSpinsLabel");
    AddParticles(spins, "SparkleBurst1");
    PopKeepScale(spins, pop);
  }
  CallAudience(scoreOfMove);
  // Kept for the end because of its delay, which would otherwise hold up the pops and the call.
  if (isKeyGemMatch) {
    ScriptDelay(Slowed(1500));
    gameScreen.Call("StartGameMusic");
  }
}

SCRIPT(BeatChallenge, Actor check) {
  if (check["showedScript"]) return;
  check["showedScript"] = true;
  PlaySound("slot_machine_win_19.ogg");
  FireParticle(check, "StarBurst_Blue_Small");
  PopKeepScale(check);
}
