// What the board's animations share. `views` is the tree `AllGameViews`, whose frame is the screen's; `view` is a
// piece's. A piece's view may be destroyed while a script waits: what waits runs on it, or asks afterwards.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "App/Scripts/Play/Verbs.h"
#include "Host/Play/MatchReport.h"

inline constexpr double patternFlightDuration = 200;
inline constexpr double patternApplicationTime = 300;
inline constexpr double linkAnimationTime = 1200;
inline constexpr double safeDialTime = 300;
inline constexpr double safeOpenTime = 1000;
inline constexpr double switchToggleTime = 200;
inline constexpr double elevatorDoorTime = 300;
inline constexpr double elevatorWaitTime = 100;

// A hammer smashes a stone at whatever stage it is.
inline constexpr Words kStones = {"isStoneHit1",     "isStoneHit2",     "isStoneHit3",     "isStoneHit4",
                                  "isMarsStoneHit1", "isMarsStoneHit2", "isMarsStoneHit3", "isMarsStoneHit4"};

inline constexpr const char* kChargeLoop = "paddleChargeUpLoop.ogg";
inline constexpr const char* kReturnWhoosh = "twirl_whoosh_04_single_03_trimmed_reverse.ogg";
inline constexpr const char* kLinkLoop = "laser_sword_movements_loop.ogg";

// Views.cpp
bool HasAny(const Actor& view, Words flags);
bool TakeFlag(const Actor& view, const char* flag);  // whether it had it
Point RestScale(const Actor& view);
void GrowRestScale(const Actor& view, double factor, double milliseconds);
void PopToRest(const Actor& view, Point factors, double out, double back);
void ApplyLook(const Actor& view, const std::string& kind);  // the template Gems_<kind>GamePieceView
void ShowChildren(const Actor& view, Words names, bool shown);
void ShowAuras(const Actor& view, bool shown);
void DestroyChild(const Actor& view, const char* name);
void MoveToParent(const Actor& actor, const Actor& parent);  // where it stands on the screen
void SlideCenterTo(const Actor& view, Point global, double milliseconds);
void CopySplashIcons(const Actor& from, const Actor& to);
void AddScore(const Actor& views, double points);
void DoRillaneScoreFlash(const Actor& views, const Actor& view, double score, int specialCount = 0);
void PayBonus(const Actor& views, const Actor& view, double points);  // beside what its hit scores

// How long the drops that start with a match, a bite or a tornado wait for it. Nothing: it is not known yet.
void SetDropDelay(const Actor& views, std::optional<double> milliseconds);

// Flights.cpp
Actor SendSparkle(const Actor& views, const std::string& effect, Point from, Point to, double milliseconds);
void AddBurstFor(const Actor& sparkle, const Actor& view);  // a vault's, bedrock's or the plain one
void GiftBoxToss(const Actor& box);
void TossCorners(const Actor& view, const std::string& effect, const std::string& ending, double spread);

// A piece of a match, while the match plays.
struct Staged : MatchedPieceRecord {
  Point globalCenter;
  int hits = 0;  // of the whole match
  bool isFinished = false;
};
using StagedRef = std::shared_ptr<Staged>;

// Hits.cpp
void PlayHit(const Actor& views, const Staged& piece, int hit, bool withScoreFlash);
void FinishArmedPiece(const Actor& views, Staged& piece);
void QueuePieceAnimation(const Actor& views, const Staged& piece, int hit, int sequence, int maxSequence,
                         board::Reason reason);

// HitEffects.cpp, Farewells.cpp, Spawns.cpp, Removals.cpp
void PieceMatchAnimationStart(const Actor& views, const Actor& view, bool destroys, int hitsLeft);
void PlayFarewell(const Actor& view);
void FlipSwitch(const Actor& view, const std::string& skin, double milliseconds);
void PopBalloonAt(const Actor& balloon);
void ReleaseLantern(const Actor& view, const Actor& lantern, double size);
void ReleaseWings(const Actor& view, const char* script);
void SpawnedPieceAnimation(const Actor& view, const Actor& spawned);
void RemoveMatchedPieceAnimation(const Actor& view);

// Powerups.cpp
void QueuePowerupStartAnimation(const Actor& views, const Staged& piece);
void QueuePowerupEndAnimation(const Actor& views, Staged& piece, board::Reason reason,
                              const std::vector<StagedRef>& targets);
void QueueCandyMixAnimation(const Actor& views, const std::vector<std::pair<StagedRef, board::Reason>>& mixing);

// Starstones.cpp, Patterns.cpp
void ConnectLinks(const Actor& views, const std::vector<StagedRef>& links);
void ApplyMatchPatterns(const Actor& views, const std::vector<StagedRef>& pieces,
                        const std::vector<AppliedPatternRecord>& patterns);

// Countdowns.cpp: a new view whose count is already running.
void ShowBombAtRest(const Actor& view, int turns, bool isJustArmed);
void ShowTornadoAtRest(const Actor& view, int startingTurns, int turns);

// Drops.cpp
void PassSteelGlass(const Actor& views, const Actor& view, Point fromCell, Point toCell);
