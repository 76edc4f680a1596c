// One hit of a match on one piece: its tone, its score, its effect, the square under it, and what it leaves behind.

#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Assets.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Play/Scripts.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

namespace {

// Sounds for the first piece and then for each eleventh. The number falls as the wave goes on: in
// a wave of 20 the first piece plays Win11 and the eleventh Win10. Short waves stop at Win3.
void PlayWinTone(int sequence, int maxSequence) {
  if (sequence != 1 && sequence % 11 != 0) return;
  PlaySound(Format("Win%d.ogg", {std::clamp(maxSequence - sequence + 1, 3, 11)}));
}

// The sparkle meets a burst gem along the line in which that will fire.
void ShowPieceCreation(const Actor& views, const Staged& piece, int sequence) {
  const Actor created = piece.extraData.createdPieceView;
  const Point from = piece.globalCenter, to = created.GetGlobalCenterPoint();
  const Value color = piece.pieceView["matchColor"];
  const std::string effect = "SuperWildTrail2" + (color ? "_" + PlainName(color.View()) : "");
  const Actor sparkle = SendSparkle(views, effect, from, to, Slowed(200));
  // The waypoint can still be set here because the sparkle has not set out. From (10, 50) to (90,
  // 200) a vertical burst gives (90, 50): across first, then down its column.
  if (created["VerticalSplashAura"]) sparkle["waypoint"] = Point{to.x, from.y};
  else if (created["HorizontalSplashAura"]) sparkle["waypoint"] = Point{from.x, to.y};
  RunAs(created, "ShowPieceCreation", [created, sequence] {
    ScriptDelay(Slowed(100));
    if (sequence == 1) PlaySound("slot_machine_win_09.ogg");
    ScriptDelay(Slowed(50));
    // Several pieces may send their sparkle to the same created piece, and the first to get here
    // shows it. The later ones must not make it pop again.
    if (created.visible) return;
    created.visible = true;
    PopToRest(created, {1.15, 1.25}, Slowed(150), Slowed(250));
  });
}

// The matches that the move adds to the square are credited to the piece's last hits.
void UpdateMatchProgress(const Actor& views, const Staged& piece, int hit) {
  const MatchProgress& progress = *piece.extraData.matchProgress;
  // `piece.hits` is already the total of the whole match when this runs. With 2 old matches, 5 now
  // and 3 hits, the hits add 1, 2 and 3. With more hits than new matches, the early ones add 0.
  const int added = std::max(0, progress.matchesMade - progress.oldMatchesMade - (piece.hits - hit));
  const int remaining = std::max(progress.remainingMatches, progress.requiredMatches - progress.oldMatchesMade - added);
  const auto [x, y] = piece.boardCoordinate;
  const Actor square = views["AllUnmatchedSpaces"].FindChild(Format("BoardSpaceMatchedView_%d_%d", {x, y}));
  if (!square) return;
  // A former hit may have left the square turned or swollen halfway, so its scripts are stopped
  // and its pose reset before the next begins.
  square.KillAllScripts();
  square.rotationAngle = Degrees(0);
  square.extraScale = {1, 1};
  if (remaining > 0) {
    PlaySound("slot_machine_win_21_short2.ogg");
    square.AddScript("Shake");
    ScaleIn(square, Point{1.4, 1.4}, Slowed(270));
    FindGlobal("ShadePatternSquare").Call({square, progress.requiredMatches, remaining});
    return;
  }
  RunAs(square, "UpdateMatchProgress", [square, required = progress.requiredMatches] {
    PlaySound("slot_machine_win_21_short3.ogg");
    ScaleTo(square, Point{2, 2}, Slowed(300));
    square.layer = 10;
    square.object().RampAlpha(0, Slowed(300));
    ScriptDelay(Slowed(300));
    // The square is at alpha 0 by now, so its size and layer can jump back unseen, ready for the
    // closing blink.
    square.extraScale = {1, 1};
    square.ClearLayer();
    FindGlobal("ShadePatternSquare").Call({square, required, required});  // as it blinks when all are done
  });
}

}  // namespace

void PlayHit(const Actor& views, const Staged& piece, int hit, bool withScoreFlash) {
  const Actor view = piece.pieceView;
  const auto& data = piece.extraData;
  const int hitsLeft = data.hitsRequired - hit;
  // The square and the spawned piece come before the test of the view, so they are served even
  // when the view is gone.
  if (data.matchProgress) UpdateMatchProgress(views, piece, hit);
  if (const Actor spawned = data.spawnedPieceView; spawned && hitsLeft == 0) {
    RunAs(views, "SpawnedPieceAnimation", [=] { SpawnedPieceAnimation(view, spawned); }, matchAnimationTag);
  }
  if (!view) return;  // a pattern of the same match has taken it
  if (withScoreFlash && !view["isBoomerang"]) {
    // The special gems are shown with the last hit alone.
    DoRillaneScoreFlash(views, view, data.score, hitsLeft == 0 ? data.specialGemAmount : 0);
  }
  RunAs(views, "PieceMatchAnimationStart", [=] {
    // The script belongs to the board and not to the view, so the effect is tied to the view's
    // life here.
    WhileItLives(view, [=] { PieceMatchAnimationStart(views, view, hitsLeft == 0, hitsLeft); });
  }, matchAnimationTag);
  if (hitsLeft == 0) RunAs(view, "RemoveMatchedPieceAnimation", [view] { RemoveMatchedPieceAnimation(view); });
}

// Only once, though a piece may fire two splashes and apply a pattern, too.
void FinishArmedPiece(const Actor& views, Staged& piece) {
  if (std::exchange(piece.isFinished, true)) return;
  StopSound(kChargeLoop);
  if (const Actor charge = piece.pieceView ? piece.pieceView.FindChild("pieceCharge") : Actor()) {
    // The pulse runs on the parent of the charge, so it is stopped there; the charge itself is
    // paused and not destroyed.
    charge.parent().KillTaggedScripts("PulseContinuously");
    charge.Call("Pause");
  }
  // Passing the required number as the hit makes hitsLeft 0, so this always plays as the final
  // hit.
  PlayHit(views, piece, piece.extraData.hitsRequired, false);
}

void QueuePieceAnimation(const Actor& views, const Staged& piece, int hit, int sequence, int maxSequence,
                         board::Reason reason) {
  // A boomerang gets no tone here and no score flash in PlayHit.
  if (!piece.pieceView["isBoomerang"]) PlayWinTone(sequence, maxSequence);
  if (piece.extraData.createdPieceView && reason == board::Reason::Core) ShowPieceCreation(views, piece, sequence);
  PlayHit(views, piece, hit, true);
}
