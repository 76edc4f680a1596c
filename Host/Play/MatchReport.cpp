/*
 * Turns a match, as the model decided it, into records that carry views in place of pieces. `find`
 * is asked for the pieces that are hit or removed, `build` for those that come in. The order of
 * these calls counts: the created piece is built first, then the hit pieces are reported with
 * their successors, and the patterns come last. Patterns can also be reported without a match.
 */
#include "Host/Play/MatchReport.h"

namespace {

// Goes by the piece's id, so a pattern without a piece behind it is left out here.
std::vector<board::Name> PatternsOf(const board::Match& match, const board::Piece& piece) {
  std::vector<board::Name> names;
  for (const board::AppliedPattern& pattern : match.patterns) {
    if (pattern.appliedBy.id == piece.id) names.push_back(pattern.name);
  }
  return names;
}

MatchedPieceRecord ReportPiece(const board::Match& match, const board::HitPiece& hit, const PieceViews& views) {
  MatchedPieceRecord record{.pieceView = views.find(hit.piece),
                            .boardCoordinate = hit.cell,
                            .numberOfHits = static_cast<int>(hit.hits.size())};
  MatchedPieceRecord::ExtraData& data = record.extraData;
  for (const board::Hit& each : hit.hits) {
    // A hammer hit gives a reason only when it comes first. Three of them make numberOfHits 3, but
    // leave one entry in matchReasons.
    const bool isHammerAgain = each.reason == board::Reason::Hammer && !data.matchReasons.empty();
    if (!isHammerAgain) data.matchReasons.push_back({each.reason, each.source});
  }
  // Two splashes at most are passed on; further ones are dropped.
  if (!hit.splashes.empty()) data.splashType = hit.splashes[0];
  if (hit.splashes.size() > 1) data.secondSplashType = hit.splashes[1];
  data.hitsRequired = hit.hitsNeeded;
  data.score = hit.score;
  data.specialGemAmount = hit.specialGems;
  // Marks the piece in the cell where the match began, except in matches that a core or a piece
  // drop set off.
  data.gemswipeStart =
      hit.cell == match.start && match.kind != board::Reason::Core && match.kind != board::Reason::PieceDrop;
  // A piece that stays keeps its view, so none is built for its successor.
  if (hit.successor && !hit.Stays()) data.spawnedPieceView = views.build(hit.successor, hit.cell);
  data.patterns = PatternsOf(match, hit.piece);
  // Left at its default when the match didn't move the coverage. From 2 made to 3, the last two
  // numbers are 2 and 3.
  if (hit.coverage != hit.coverageBefore) {
    data.matchProgress = {hit.coverage.needed, hit.coverage.Left(), hit.coverageBefore.made, hit.coverage.made};
  }
  data.bursts = hit.waves;
  return record;
}

AppliedPatternRecord ReportPattern(const board::AppliedPattern& pattern, const PieceViews& views) {
  const auto find = [&](const board::Piece& piece) {
    return PatternPiece{piece ? views.find(piece) : Actor(), piece.id};
  };
  AppliedPatternRecord record{
      .name = pattern.name, .isReplacePieces = pattern.replaces, .isSelfApplying = !pattern.appliedBy};
  if (pattern.appliedBy) record.applyingPieces.push_back(find(pattern.appliedBy));
  // Each change adds one entry to both lists, blank where there is no piece, so the same index
  // means the same cell in both.
  for (const auto& [cell, removed, added] : pattern.changes) {
    record.removedPieces.push_back(find(removed));
    record.addedPieces.push_back({added ? views.build(added, cell) : Actor(), added.id});
  }
  return record;
}

}  // namespace

MatchReport ReportMatch(const board::Match& match, const PieceViews& views) {
  MatchReport report{.matchStart = match.start,
                     .numSlotsProcessed = match.slotsPlayed,
                     .currentMultiplier = match.multiplier,
                     .patternScore = match.coverageScore,
                     .matchScore = match.score};
  // Built once, before the loop: every piece that went into it gets this same view.
  const Actor created = match.made ? views.build(match.made, match.madeCell) : Actor();
  for (const board::HitPiece& hit : match.pieces) {
    MatchedPieceRecord& record = report.matchedPieces.emplace_back(ReportPiece(match, hit, views));
    if (match.madeBy.Has(hit.cell)) record.extraData.createdPieceView = created;
    // One key gem among the pieces is enough. Its flags must equal kKeyGem exactly.
    report.isKeyGemMatch |= hit.piece.matchFlags == board::kKeyGem;
  }
  // Last, since a pattern may take away what the match has just left behind.
  report.matchPatterns = ReportPatterns(match.patterns, views);
  return report;
}

std::vector<AppliedPatternRecord> ReportPatterns(const std::vector<board::AppliedPattern>& patterns,
                                                 const PieceViews& views) {
  std::vector<AppliedPatternRecord> records;
  for (const board::AppliedPattern& pattern : patterns) records.push_back(ReportPattern(pattern, views));
  return records;
}
