/*
 * Describes a game to the play screen's scripts, and adds up what its commands did. `PlayStats`
 * builds its record from the spot's entry, or from the definition where there is no spot. `Tally`
 * only adds to the report or raises its maxima, so it must see each command's events once.
 */
#include "Host/Play/PlayStats.h"

#include "Host/Board/Bursts.h"
#include "Host/Core/Table.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Play/Steps.h"

using board::Events;

Value PlayStats(const PlayRequest& request, const board::Definition& level) {
  const Value definition = request.Definition(), spot = request.spot.Entry();
  // The flags for the Lab, the cave and the mountain below are read off the beginning of this
  // name, so renaming a screen resource changes them.
  const std::string screen = ToText(spot ? spot["gameScreenResource"] : definition["resource"]);
  const Value land = spot ? spot["landNumber"] : Value(1);
  return Table{
      {"levelName", definition["levelName"]},
      {"levelNumber", request.spot.number},
      {"landNumber", land},
      {"land", land},
      {"isLevelGame", !request.challengeDay},
      {"hiddenLevel", !spot || request.spot.sideLand != 0},
      {"goalScore1", level.stars[0]},
      {"goalScore2", level.stars[1]},
      {"goalScore3", level.stars[2]},
      {"isLabEventGame", screen.starts_with("GameScreen_LabLevel")},
      {"isTreasureCaveLevel", screen.starts_with("GameScreen_TreasureCave")},
      {"isKingOfTheMountainGame", screen.starts_with("GameScreen_KOM")},
      {"starForQuickQuest", QuickQuest::StarToWin(CurrentLevel())},
      {"workerImage1", spot && HoldsPiece(request.spot) ? PieceImageAt(request.spot) : Value()},
      {"eventScore", 0},
  };
}

void Tally(GameReport& report, const Events& events) {
  for (const board::Covered& played : EventsOf<board::Covered>(events)) {
    // The comparisons in these loops count as 0 or 1, so a covering steal adds no match.
    report.matches += !played.slotPiece.Is(board::StealOnCover);
    report.superWilds += played.covered.IsSuperWild();
  }
  int64_t points = 0;
  for (const board::Match& match : EventsOf<board::Match>(events)) {
    points += match.score;
    for (const board::HitPiece& hit : match.pieces) {
      if (hit.Stays()) continue;
      report.gems += hit.piece.matchFlags != 0;
      // The cell where the match starts is left out, so that a covered super wild, counted in the
      // loop above, doesn't count twice.
      report.superWilds += hit.piece.IsSuperWild() && hit.cell != match.start;
      // Flags are compared whole: a piece that carries another flag beside the diamond's counts as
      // a gem but not as a diamond.
      report.diamonds += hit.piece.matchFlags == board::kDiamond;
      report.keys += hit.piece.matchFlags == board::kKeyGem;
    }
  }
  const board::Bursts bursts = board::CountBursts(events);
  report.burstsMade += bursts.byMatches;
  report.endGameBursts += bursts.inEndGame;
  // A play is all the matches of one call together: two matches of 300 and 500 points compete as
  // 800.
  report.bestPlay = std::max(report.bestPlay, ClampedScore(points));
  for (const board::Spun& spun : EventsOf<board::Spun>(events)) {
    report.extraTurns += spun.kind == board::SpinKind::Free;
    report.bestMultiplier = std::max(report.bestMultiplier, spun.multiplier);
  }
  for (const board::MultiplierChanged& raised : EventsOf<board::MultiplierChanged>(events)) {
    report.bestMultiplier = std::max(report.bestMultiplier, raised.multiplier);
  }
}
