// A match as a chain reaction. The pieces of the move itself are hit first; each burst that they set off hits its own
// in the next stage, and so on. All of it is scheduled at once, so that the drops know how long to wait.

#include <algorithm>

#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Splashes.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Random.h"
#include "Host/Play/Scripts.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Turns the report of a match into timed scripts and then waits for them. MasterMatchAnimation
// clears the old drop delay, plays the level-up if there is one, and hands the report to Staging.
// Schedule walks the stages without waiting: it counts hits, moves `clock_` on and starts one
// delayed script for each hit. Play then publishes the drop delay, sleeps until the clock is
// reached and closes with links and patterns. The scores are added last.
MODULE(AppMatchAnimations)

namespace {

using board::Cell;
using board::Reason;

// Relies on the order of the enumeration: the splash reasons must stay at VerticalSplash and after
// it.
bool IsSplash(Reason reason) { return reason >= Reason::VerticalSplash; }

// What hits pieces in a stage: the match, or the splash of a piece.
struct Cause {
  Reason reason;
  // Null for the match itself; otherwise the piece that bursts.
  StagedRef source;
};

struct ScheduledHit {
  double delay;  // from the stage's start
  int sequence;  // its place in the wave
  StagedRef piece;
  Reason reason;
};

// Holds the report by reference, so the report must outlive Play. The scripts it starts hold
// copies of the views and shared pointers to the pieces, and none refers to this object, so they
// may still run when it is gone.
class Staging {
 public:
  Staging(const Actor& views, const MatchReport& report) : views_(views), report_(report) {
    for (const MatchedPieceRecord& record : report.matchedPieces) {
      pieces_.push_back(std::make_shared<Staged>(Staged{record, record.pieceView.GetGlobalCenterPoint()}));
    }
    // The order by board index also settles ties later, where the targets go through a stable sort
    // by distance.
    std::ranges::sort(pieces_, {}, [](const StagedRef& piece) { return piece->boardCoordinate.Index(); });
  }

  void Play() {
    // Asked before anything is played, because the hits may have changed or removed the views by
    // the time the sounds are due.
    const bool hasDiamond = Has({"isDiamond"}), hasKey = Has({"isKey"});
    Schedule();
    // The delay has to be known before the wait below, since the drops are timed from it while the
    // match still plays.
    SetDropDelay(views_, DropDelay());
    ScriptDelay(Slowed(clock_));
    ConnectLinks(views_, links_);
    if (hasDiamond) PlaySound("Rillane_Ooo.ogg");
    if (hasKey) PlaySound("Rillane_Money.ogg");
    PlaySound("swish05.ogg");
    ApplyMatchPatterns(views_, pieces_, report_.matchPatterns);
    ShowCreatedPiece();
    ScriptDelay(Slowed(150));
  }

 private:
  bool Has(Words flags) const {
    return std::ranges::any_of(pieces_, [&](const StagedRef& piece) { return HasAny(piece->pieceView, flags); });
  }

  void Schedule() {
    views_["SpecialGemPanel"].Call("ResetPopping");
    views_["hasEaterSounded"] = views_["hasSharkSounded"] = false;
    std::vector<Cause> causes = {{BaseReason(), nullptr}};
    // The loop ends with the first stage that arms no burst.
    for (int stage = 1; !causes.empty(); ++stage) {
      // Only the bursts set off by the match itself can mix, so the check belongs to the second
      // stage alone.
      if (stage == 2) MixBursts(causes);
      causes = ScheduleStage(causes);
    }
    // Each stage leaves 250 after its last hit, and this trims the final one to 200. A plain match
    // of three pieces ends at 64 + 250 - 50 = 264.
    clock_ -= 50;
    if (Has({"isLastSafe"})) clock_ += safeDialTime + safeOpenTime - 250;
    if (Has({"isElevator"})) clock_ += elevatorDoorTime + elevatorWaitTime - 250;
  }

  Reason BaseReason() const {
    // Expects at least one reason on each piece, and looks at the first one only.
    for (const StagedRef& piece : pieces_) {
      if (const Reason first = piece->extraData.matchReasons[0].reason; !IsSplash(first)) return first;
    }
    return Reason::Core;
  }

  void MixBursts(const std::vector<Cause>& causes) {
    std::vector<std::pair<StagedRef, Reason>> mixing;
    for (const auto& [reason, source] : causes) {
      if (SplashOf(reason) && SplashOf(reason)->IsMixed()) mixing.emplace_back(source, reason);
    }
    if (mixing.empty()) return;
    // Queued before the clock moves, so the mix starts where the first stage ended and the bursts
    // follow 500 later.
    At(0, "QueueCandyMixAnimation", [views = views_, mixing] { QueueCandyMixAnimation(views, mixing); });
    clock_ += 500;
  }

  // Returns the splashes that it sets off.
  std::vector<Cause> ScheduleStage(const std::vector<Cause>& causes) {
    std::vector<ScheduledHit> hits;
    for (const Cause& cause : causes) {
      const std::vector<StagedRef> targets = TargetsOf(cause);
      for (size_t i = 0; i < targets.size(); ++i) hits.push_back(Timed(cause, targets, i));
      // The match itself has no piece whose burst would need an ending.
      if (!cause.source) continue;
      At(0, "QueuePowerupEndAnimation", [views = views_, cause, targets] {
        QueuePowerupEndAnimation(views, *cause.source, cause.reason, targets);
      });
    }
    // Hits are counted in the order in which they will be seen. A piece struck by two bursts must
    // take the earlier as its lower number, whichever cause was listed first.
    std::ranges::stable_sort(hits, {}, &ScheduledHit::delay);
    std::vector<Cause> next;
    const int longest = hits.empty() ? 0 : std::ranges::max(hits, {}, &ScheduledHit::sequence).sequence;
    for (const ScheduledHit& hit : hits) ScheduleHit(hit, longest, next);
    // The clock moves only after the hits are scheduled, as At adds it to their delays.
    clock_ += (hits.empty() ? 0 : hits.back().delay) + 250;
    return next;
  }

  // Those of the match itself come nearest first.
  std::vector<StagedRef> TargetsOf(const Cause& cause) const {
    // Two bursts of the same kind are told apart by the square they come from. A piece with
    // several reasons can be a target of several causes and is then hit by each.
    const auto isCause = [&](const MatchReason& given) {
      return given.reason == cause.reason && (!cause.source || given.sourcePiece == cause.source->boardCoordinate);
    };
    std::vector<StagedRef> targets = pieces_;
    std::erase_if(targets, [&](const StagedRef& piece) {
      return std::ranges::none_of(piece->extraData.matchReasons, isCause);
    });
    std::ranges::stable_sort(targets, {}, [start = report_.matchStart](const StagedRef& piece) {
      return std::abs(piece->boardCoordinate.x - start.x) + std::abs(piece->boardCoordinate.y - start.y);
    });
    return targets;
  }

  // A line's pieces break as its front passes them.
  static ScheduledHit Timed(const Cause& cause, const std::vector<StagedRef>& targets, size_t place) {
    const StagedRef& piece = targets[place];
    const auto at = [&](double delay, int sequence) { return ScheduledHit{delay, sequence, piece, cause.reason}; };
    if (cause.reason == Reason::PieceDrop) return at(0, 1);
    if (!cause.source) return at(32.0 * place, place + 1);
    if (cause.reason == Reason::SuperWild) return at(200, 1);
    if (cause.reason == Reason::AreaSplash) return at(100, 1);
    const Splash& splash = *SplashOf(cause.reason);
    const Cell from = cause.source->boardCoordinate, to = piece->boardCoordinate;
    const int cells = std::max(splash.Is(board::HorizontalSplash) ? std::abs(to.x - from.x) : 0,
                               splash.Is(board::VerticalSplash) ? std::abs(to.y - from.y) : 0);
    return at(50 + 51 * cells, cells + 1);
  }

  // Bursts, pick-axes and starstones are only armed by their last hit, and finished later.
  void ScheduleHit(const ScheduledHit& hit, int longest, std::vector<Cause>& next) {
    const StagedRef piece = hit.piece;
    const auto& data = piece->extraData;
    // A hammer brings all its hits at once; other causes add one.
    piece->hits = hit.reason == Reason::Hammer ? piece->numberOfHits : piece->hits + 1;
    const bool isLast = piece->hits == data.hitsRequired;
    const bool isPickAxe = piece->pieceView["isPickAxe"] && !data.patterns.empty();
    if (isLast && (data.splashType || isPickAxe || Connects(*piece))) {
      for (const auto& splash : {data.splashType, data.secondSplashType}) {
        if (splash) next.push_back({*splash, piece});
      }
      if (Connects(*piece)) links_.push_back(piece);
      // An armed piece gets no ordinary hit here. FinishArmedPiece plays its last one when the
      // burst, pattern or link is through.
      return At(hit.delay, "QueuePowerupStartAnimation",
                [views = views_, piece] { QueuePowerupStartAnimation(views, *piece); });
    }
    // The number is copied now, because later stages may raise `piece->hits` before this script
    // runs.
    At(hit.delay, "QueuePieceAnimation", [views = views_, hit, number = piece->hits, longest] {
      QueuePieceAnimation(views, *hit.piece, number, hit.sequence, longest, hit.reason);
    });
  }

  // A starstone that fails comes back as it was.
  static bool Connects(const Staged& piece) {
    const Actor& successor = piece.extraData.spawnedPieceView;
    if (piece.pieceView["isLink"]) return !successor;
    return piece.pieceView["isJailedLink"] && successor && successor["isLink"];
  }

  void At(double delay, const char* name, std::function<void()> script) const {
    // The clock is read while scheduling, not when the script wakes. Each wait thus counts from
    // the same moment, and the sum is slowed as a whole.
    RunAs(views_, name, [wait = Slowed(clock_ + delay), script] {
      ScriptDelay(wait);
      script();
    }, matchAnimationTag);
  }

  double DropDelay() const {
    const bool hasPatterns = !report_.matchPatterns.empty();
    // Patterns and links play after the clock has run out, so the drops must wait for them as
    // well. The 600 for a vault key is added unslowed.
    const double closing = (hasPatterns ? patternApplicationTime : 0) + (links_.empty() ? 0 : linkAnimationTime);
    return Slowed(clock_ + closing) + (hasPatterns && Has({"isVaultKey"}) ? 600 : 0);
  }

  // No sparkle has shown it where all pieces of its group were armed.
  void ShowCreatedPiece() const {
    for (const StagedRef& piece : pieces_) {
      if (const Actor& created = piece->extraData.createdPieceView) created.visible = true;
    }
  }

  Actor views_;
  const MatchReport& report_;
  std::vector<StagedRef> pieces_, links_;
  double clock_ = 0;
};

// All keys turn together and share one wait, which passes even if there is no key.
void TurnKeys(const MatchReport& report, double degrees, double milliseconds) {
  for (const MatchedPieceRecord& piece : report.matchedPieces) {
    if (piece.pieceView["isKey"]) RotateTo(piece.pieceView, Degrees(degrees), milliseconds);
  }
  ScriptDelay(milliseconds);
}

void LevelUp(const Actor& views, const MatchReport& report) {
  SetGlobal("DelayOfDropPiece", Slowed(1500));  // from now on, for callers that ask for the board's timing
  ScriptDelay(Slowed(50));
  FireParticle(views, Format("Disco%d.oneHit", {RandomInteger(1, 5)}));
  PlaySound("Pickup_Key12_short.ogg");
  TurnKeys(report, 60, Slowed(165));
  // The way back takes half the time of the way out.
  TurnKeys(report, 0, Slowed(82.5));
  PlaySounds({"slot_machine_bet_03_alt.ogg", "Rillane_LevelUp.ogg"});
  FlashWord(views, {"levelup.png", "Level Up!"}, Slowed(2000));
  views["AllBoardCells"].AddScript("BoardShine");
}

// The last of the squares is done: all of them blink once more.
void DoPatternCompletedAnimation(const Actor& views, double patternScore) {
  const Actor squares = views["AllUnmatchedSpaces"], flashes = views["AllScoreFlashes"];
  ParticlesAt(views, {"SparkleBurst1", "Sparks1"});
  RunScriptWithParams(flashes, "RillaneScoreFlash", squares, patternScore, "White", "AppScoreFlash42");
  PlaySound("slot_machine_win_07.ogg");
  for (const Actor& square : squares.children()) square.alpha = 150;
  // The blink switches the parent on and off, so the squares need their alpha of 150 set
  // beforehand.
  for (const bool isShown : {true, false, true, false}) {
    if (isShown) PlaySound("slot_machine_win_21_short.ogg");
    squares.visible = isShown;
    ScriptDelay(Slowed(100));
  }
  for (const Actor& square : squares.children()) square.alpha = 0;
  // The squares are back at alpha 0 by now, so showing the parent again does not flash them once
  // more.
  squares.visible = true;
  AddScore(views, patternScore);
  ScriptDelay(Slowed(250));
}

}  // namespace

SCRIPT(MasterMatchAnimation, Actor views, Carried<MatchReport> report) {
  // Until Play has worked out the new delay, nothing may go by that of the match before.
  SetDropDelay(views, std::nullopt);
  if (report->isKeyGemMatch) LevelUp(views, *report);
  StopSound("Move2_up.ogg");
  const auto isBoomerang = [](const auto& piece) { return static_cast<bool>(piece.pieceView["isBoomerang"]); };
  // A match with a boomerang skips both the short wait and the score sound.
  if (std::ranges::none_of(report->matchedPieces, isBoomerang)) {
    ScriptDelay(Slowed(50));
    // Held between 1 and 10: a match of 14 slots plays score10.
    PlaySound(Format("score%d.ogg", {std::clamp(report->numSlotsProcessed, 1, 10)}));
  }
  Staging(views, *report).Play();
  if (const double score = report->patternScore; score > 0) {
    // Runs beside this script under a tag of its own and adds the pattern score itself, so the
    // match score below does not wait for the blinking.
    RunAs(views, "DoPatternCompletedAnimation", [=] { DoPatternCompletedAnimation(views, score); },
          "AnimationShouldBlockGameEnd");
  }
  AddScore(views, report->matchScore);
}
