// The bonus of a won level: the jackpot's cue, the spins and spin savers that are left and turn into multiplier steps
// and special gems, and the bonus of the player's star card.

#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Flow/Flow.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Plays the end of a won level in stages: the constellation blinks, the jackpot is cued, and then
// spins and savers are used up one by one, each adding a step to the multiplier. Either of the two
// Begin_EndGame scripts can open the show. The global flag didJackpot_Jackpot and the emptied
// constellation lists keep the second from repeating what the first has done. The jackpot's loop
// goes on until Leave_GameOverAnimation stops it.
MODULE(AppGameAnimations)

namespace {

void Cheer(const Actor& views, Word word, double milliseconds, const char* edge, const char* voice) {
  FireParticle(views, "Sparks1");
  AddParticles(views, "StarBurst3", {0, -30});
  FlashWord(views, word, milliseconds, edge);
  MoveFlashWord(views, "Jello2");
  PlaySound(voice);
}

void CueJackpot(const Actor& views) {
  // Present_Begin_EndGame_ExtraSpins looks at this flag, so that the jackpot isn't cued twice.
  didJackpot_Jackpot = true;
  LoopSound(kJackpotLoop);
  PlaySound("slot_machine_win_23.ogg");
  Cheer(views, {"jackpot.png", "Jackpot!"}, Slowed(750), "bottom", "Rillane_Jackpot.ogg");
}

// Empties the list, and gives those of its actors that are still there.
std::vector<Actor> TakeConstellation(const char* list) {
  Record& constellation = GlobalRecord("EndGameConstellationActors");
  std::vector<Actor> actors;
  for (const Actor actor : As<std::vector<Value>>(constellation.Get(list))) {
    // Actors may have gone since they were listed, and those are passed over.
    if (actor) actors.push_back(actor);
  }
  // A fresh list makes a second call come back empty, so AnimateStarConstellation can be called
  // from both opening scripts.
  constellation.Set(list, new Record);
  return actors;
}

void SendTrail(const Actor& views, const Actor& from, const Actor& to) {
  SendSparkle(views, "SuperWildTrail2", from.GetGlobalCenterPoint(), to.GetGlobalCenterPoint(), Slowed(50))
      .AddScript("BoomAtDestination");
}

void GiveSpecial(const Actor& view, const std::string& special) {
  if (special == "ClearKeyColorOnMatch") {
    ApplyLook(view, "WildcardSuperGem");
    view["SuperMatchGemDecoration"] = Resource("SuperMatchGemDecoration");
  } else {
    // The names are put together from the special: "VerticalSplash" would give
    // "VerticalSplashDecoration" and "VerticalSplashAura". ClearKeyColorOnMatch has no such pair
    // and changes the piece's look instead.
    for (const std::string& part : {special + "Decoration", special + "Aura"}) view[part] = Resource(part);
  }
}

// One spin or saver becomes a step of the multiplier, and makes the entry's piece a special one.
void Convert(const Actor& views, const Actor& from, const Value& entry, int multiplier) {
  const Actor badge = views["MultiplierPanel"], label = badge["MultiplierLabel"];
  // A step may have no entry or no piece; then only the multiplier goes up.
  const Actor piece = entry ? entry["pieceView"] : Value();
  PlaySound("laserShot1.ogg");
  SendTrail(views, from, label);
  if (piece) SendTrail(views, from, piece);
  ScriptDelay(50);

  label.text = Int2Comma(multiplier) + "x";
  if (piece) GiveSpecial(piece, entry["specials"].String());
  MultiplierOn(views, multiplier);
  PlaySound("pop_sparkle_01.ogg");
  badge.visible = true;
  CorrectedPop(label, PopTo({1.15, 1.15}, Slowed(50), Slowed(50)));
}

Actor SpendSpin(const Actor& views, int spinsLeft) {
  const Actor box = views["RemainingSpinsContainer"], label = box["RemainingSpinsLabel"];
  label.text = Int2Comma(spinsLeft);
  PlaySound("slot_machine_win_04.ogg");
  FireParticle(label, "SparkleBurst1");
  PopKeepScale(box);
  // The label is handed back as the place from which Convert sends its trails.
  return label;
}

Actor SpendSaver(const Actor& views, int number) {
  const Actor token = SpinSaverToken(views, number);
  PlaySounds({"slot_machine_bet_18.ogg", "Win10.ogg"});
  Pop(token);
  token.visible = false;
  PlaySound("slot_machine_win_04.ogg");
  // Though hidden by now, the token still tells where the trail begins.
  return token;
}

}  // namespace

// The links between the level's starstones blink three times, and are gone.
FUNCTION(void, AnimateStarConstellation) {
  std::vector<Actor> actors = TakeConstellation("Connectors");
  if (actors.empty()) return;
  // ExplodeLinkLine has faded the connectors to 0, so making them visible wouldn't be enough. The
  // points were only hidden and need no such reset.
  for (const Actor& connector : actors) connector.alpha = 255;
  for (const Actor& point : TakeConstellation("Points")) actors.push_back(point);
  // Three rounds of 150 shown and 100 hidden make 750 before slowing. The actors are destroyed
  // afterwards, as the lists no longer hold them.
  for (int blink = 0; blink < 3; ++blink) {
    PlaySound("slot_machine_win_21_short.ogg");
    for (const auto& [isShown, time] : {std::pair{true, 150}, {false, 100}}) {
      for (const Actor& actor : actors) actor.visible = isShown;
      ScriptDelay(Slowed(time));
    }
  }
  for (const Actor& actor : actors) actor.Destroy();
}

SCRIPT(Present_Begin_EndGame_BurstGems_Initial, Actor views) {
  AnimateStarConstellation();
  CueJackpot(views);
  ScriptDelay(Slowed(150));
}

// `updatedPieces` has an entry for each spin and then each saver: a `pieceView`, if any, and the name of its
// `specials`.
SCRIPT(Present_Begin_EndGame_ExtraSpins, Actor views, int spins, int savers, int oldMultiplier, Value updatedPieces) {
  didJackpot_Rillane = true;
  AnimateStarConstellation();
  if (!didJackpot_Jackpot) CueJackpot(views);

  // A single spin would be over quickly, so it gets a pause before and after.
  if (spins == 1) ScriptDelay(Slowed(500));
  for (int step = 1; step <= spins + savers; ++step) {
    // Spins come first, then savers, and entries count from 1. With 2 spins, 1 saver and an old
    // multiplier of 3, the spins left show 1 and 0, then saver 1 goes, and the multiplier becomes
    // 4, 5 and 6. With none of either, the loop is skipped and the cheer still follows.
    const Actor from = step <= spins ? SpendSpin(views, spins - step) : SpendSaver(views, step - spins);
    Convert(views, from, updatedPieces[step], oldMultiplier + step);
  }
  if (spins == 1) ScriptDelay(Slowed(300));

  PlaySound("slot_machine_win_23.ogg");
  Cheer(views, {"rillane.png", "Rillane!"}, Slowed(750), "top", "Rillane_Rillane.ogg");
  ScriptDelay(150);
}

SCRIPT(Present_StarCardRankBonus, Actor views, Value score, Value rankBonus, Value bonusScore) {
  LogLine(Format("Star card bonus: score %s, rank bonus %s, bonus score %s", {score, rankBonus, bonusScore}));
  Cheer(views, {"vipbonus.png", "VIP Bonus!"}, 750, "top", "Rillane_Bonus.ogg");
  ScriptDelay(1000);
  PlaySound("slot_machine_win_13.ogg");
  ScriptDelay(150);

  const Point place = views["AllUnmatchedSpaces"].GetGlobalPoint(Center) - Point{0, 30};
  PlaySounds({"slot_machine_win_22.ogg", "Rillane_Boom.ogg"});
  FireParticle(views["AllScoreFlashes"], "SparkleBurst1");
  // Only shows the rank bonus; this script doesn't add to the score.
  RunScriptWithParams(views["AllScoreFlashes"], "RillaneScoreFlash", place, rankBonus, "White", "AppScoreFlash42");
  ScriptDelay(500);
  PlaySound("slot_machine_win_07.ogg");
  ScriptDelay(200);
}

SCRIPT(Leave_GameOverAnimation, Actor gameScreen) {
  // Ends the loop that CueJackpot began.
  StopSound(kJackpotLoop);
  PlaySound("slot_machine_win_19.ogg");
  FireParticle(gameScreen, "Sparks1");
}
