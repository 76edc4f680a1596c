// The records that the match animation and the pattern animation play, and how the board's events become them.
#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "Host/Actor/Actor.h"
#include "Host/Board/Events.h"

struct MatchReason {
  board::Reason reason = board::Reason::Core;
  board::Cell sourcePiece;  // of a splash
};

// The coverage under a piece, where the match changes it.
struct MatchProgress {
  int requiredMatches = 0;
  int remainingMatches = 0;
  int oldMatchesMade = 0;
  int matchesMade = 0;
};

struct MatchedPieceRecord {
  struct ExtraData {
    std::vector<MatchReason> matchReasons;  // each plays as one hit, but a hammer's as `numberOfHits`
    std::optional<board::Reason> splashType;
    std::optional<board::Reason> secondSplashType;
    int hitsRequired = 1;
    int64_t score = 0;
    int specialGemAmount = 0;
    bool gemswipeStart = false;         // a swipe, a hammer or a steal begins here
    Actor createdPieceView;             // the gem that its group makes
    Actor spawnedPieceView;             // what takes its cell
    std::vector<board::Name> patterns;  // each is among the match's `matchPatterns`
    std::optional<MatchProgress> matchProgress;
    board::WaveFronts bursts;
  };

  Actor pieceView;
  board::Cell boardCoordinate;
  int numberOfHits = 0;
  ExtraData extraData;
};

struct PatternPiece {
  Actor pieceView;
  uint32_t id = 0;  // 0 = no piece
};

struct AppliedPatternRecord {
  board::Name name;
  std::vector<PatternPiece> removedPieces;  // cell by cell
  std::vector<PatternPiece> addedPieces;    // in the same cells
  std::vector<PatternPiece> applyingPieces;
  bool isReplacePieces = false;
  bool isSelfApplying = false;
};

// What `MasterMatchAnimation` is run with.
struct MatchReport {
  std::vector<MatchedPieceRecord> matchedPieces;
  std::vector<AppliedPatternRecord> matchPatterns;
  board::Cell matchStart;
  int numSlotsProcessed = 0;
  bool isKeyGemMatch = false;
  int currentMultiplier = 1;
  int64_t patternScore = 0;
  int64_t matchScore = 0;
};

// Whoever shows the board. A piece that was changed by a pattern keeps its id but gets a new view, since the
// animation destroys the old one.
struct PieceViews {
  std::function<Actor(const board::Piece& piece)> find;                     // the view that was built for it last
  std::function<Actor(const board::Piece& piece, board::Cell cell)> build;  // hidden, until the animation shows it
};

MatchReport ReportMatch(const board::Match& match, const PieceViews& views);

// What `ApplyPatternsAnimation` is run with.
std::vector<AppliedPatternRecord> ReportPatterns(const std::vector<board::AppliedPattern>& patterns,
                                                 const PieceViews& views);
