// A level's patterns at work: sparkles fly from the piece that applies one to the cells that it changes, and the old
// pieces give way to the new ones. Totems and torches that are solved glow and sink.

#include <algorithm>

#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Play/Scripts.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

// Swaps old piece views for new ones, one AppliedPatternRecord at a time. In a record,
// removedPieces and addedPieces run in parallel: the same index is the same cell, and either side
// may hold an empty view. ApplyMatchPatterns works inside its caller's script, sends the sparkles
// and shows all new views together, while ApplyPatternsAnimation goes through the records in turn
// with ChangePieces. Both choose the sound for the whole batch before any view is destroyed, since
// the choice reads the old views. Both then let patternFlightDuration pass before they touch the
// pieces.
MODULE(AppMatchAnimations)

namespace {

using Patterns = std::vector<AppliedPatternRecord>;

constexpr int kTotemBonus = 1000;

// `list` picks which of a record's two piece lists is searched. Cells with an empty view are
// skipped before `test` sees them, so a test may read flags without a check of its own. An empty
// list gives false.
bool AnyOf(const Patterns& patterns, std::vector<PatternPiece> AppliedPatternRecord::*list,
           const std::function<bool(const Actor&)>& test) {
  return std::ranges::any_of(patterns, [&](const AppliedPatternRecord& pattern) {
    return std::ranges::any_of(pattern.*list,
        [&](const auto& piece) { return piece.pieceView && test(piece.pieceView); });
  });
}

bool Removes(const Patterns& patterns, Words flags) {
  return AnyOf(patterns, &AppliedPatternRecord::removedPieces,
               [&](const Actor& view) { return HasAny(view, flags); });
}

// One sound for the whole batch, and the order of the branches decides: bedrock wins over the
// icons, and the reversed sound needs an Off icon with no On icon anywhere. A batch that adds both
// falls through to the last branch. Removed totems and torches stay silent there, because
// RumbleAndSinkTotem has sounds of its own.
void PlayPatternSound(const Patterns& patterns) {
  const auto addsIcon = [&](const char* image) {
    return AnyOf(patterns, &AppliedPatternRecord::addedPieces, [&](const Actor& view) {
      return view["IconDecoration"] && Value(view["IconDecoration"].image) == image;
    });
  };
  if (Removes(patterns, {"isBedRock"})) PlaySound("fdn_convolution_pulse_07.ogg");
  else if (addsIcon("Icon_Off.png") && !addsIcon("Icon_On.png")) PlaySound("Rillane_Open_SFX_10_reversed.ogg");
  else if (!Removes(patterns, {"isTotem", "isTorch"})) PlaySound("Rillane_Open_SFX_10.ogg");
}

// Sends one sparkle per cell from `source`. The index runs over removedPieces and is used for
// addedPieces too, so both lists must have the same length.
void SendSparkles(const Actor& views, Point source, const AppliedPatternRecord& pattern) {
  for (size_t cell = 0; cell < pattern.removedPieces.size(); ++cell) {
    const Actor removed = pattern.removedPieces[cell].pieceView, added = pattern.addedPieces[cell].pieceView;
    if (!removed && !added) continue;
    // The old piece gives the target where there is one. A cell that was empty is found through
    // its new view, which already stands there.
    const Point target = (removed ? removed : added).GetGlobalCenterPoint();
    const Actor sparkle = SendSparkle(views, "SuperWildTrail3", source, target, Slowed(patternFlightDuration));
    // AddBurstFor takes the old piece, so a cell that had none gets the general burst script
    // instead.
    if (removed) AddBurstFor(sparkle, removed);
    else sparkle.AddScript("BoomAtDestination_pattern");
  }
}

void RumbleAndSinkTotem(const Actor& views, const std::vector<Actor>& totems) {
  constexpr const char* kDrone = "bwv_drone_power_source_02_shortened.ogg";
  // A single torch changes the sounds for the whole group, not just for itself.
  const bool hasTorch = std::ranges::any_of(totems, [](const Actor& view) { return HasAny(view, {"isTorch"}); });
  for (const Actor& view : totems) {
    if (view["isTorch"]) ParticlesAt(view, {"ColorBurst1_yellow", "TorchFlare"}, {0, -15});
    view["Glow"].visible = true;
    view["Glow"].AddScript("PulseUpAndDown");
    view.AddScript("ShiverFast");
  }
  if (hasTorch) PlaySound("welding_torch_light_02.ogg");
  PlaySound("beam_me_up.ogg");
  // The drone loops until the StopSound after the delay, so the two have to stay together.
  LoopSound(kDrone);
  ScriptDelay(Slowed(1000));
  for (const char* sound : {kDrone, "beam_me_up.ogg"}) StopSound(sound);
  PlaySounds({"particle_canon_01a.ogg", hasTorch ? "magical_sweep_06.ogg" : "magic_crystal_interface_02.ogg",
              "tinkle_click_03.ogg", "boulder_impact_smash_06.ogg"});
  // The second pass comes after the rumble, so all of them go at the same moment. PayBonus is
  // called once for each view: three totems make three calls with 1000.
  for (const Actor& view : totems) {
    ParticlesAt(view, {"StoneBreak4", "StarToss1.bigger.yellow.less"});
    PayBonus(views, view, kTotemBonus);
    view.Destroy();
  }
}

// True just for a new piece that replaces others and is winged, an elevator or balloons. The check
// of `added` comes first because a cell may gain nothing.
bool FliesIn(const AppliedPatternRecord& pattern, const Actor& added) {
  return added && pattern.isReplacePieces && HasAny(added, {"isWinged", "isElevator", "isBalloons"});
}

// It rises into its cell from the one below, and pushes the old piece out that way.
void RiseInPlaceOf(const Actor& views, const Actor& added, const Actor& removed) {
  // The centre is read before the view is moved, as it is also where the slide ends. With a height
  // of 60 and a centre at y 300, the piece starts at y 360 and slides up to 300.
  const Point center = added.GetGlobalCenterPoint(), below = center + Point{0, added.height};
  added.SetGlobalPoint(Center, below);
  FadeIn(added, Slowed(250));
  RunScriptWithParams(views, "MoverSlide", added, center, 0);
  if (removed) RunScriptWithParams(views, "MoverSlideOffBoard", removed, below, 1);
}

// Each cell takes one of three ways: the new piece flies in, the old one is destroyed at once, or
// the old one is kept for the rumble. The kept ones are handled after the loop, so the rumble's
// delay is spent once per pattern and not once per totem.
void ChangePieces(const Actor& views, const AppliedPatternRecord& pattern) {
  std::vector<Actor> totems;
  for (size_t cell = 0; cell < pattern.removedPieces.size(); ++cell) {
    const Actor removed = pattern.removedPieces[cell].pieceView, added = pattern.addedPieces[cell].pieceView;
    if (FliesIn(pattern, added)) {
      RiseInPlaceOf(views, added, removed);
      continue;
    }
    if (added) added.visible = true;
    if (added && added["isLink"]) ScaleIn(added, Point{0, 0}, Slowed(80));
    // A totem or torch sinks just where nothing takes its place. One that is replaced is destroyed
    // like other pieces.
    if (removed && !added && HasAny(removed, {"isTotem", "isTorch"})) totems.push_back(removed);
    else if (removed) removed.Destroy();
  }
  if (!totems.empty()) RumbleAndSinkTotem(views, totems);
}

}  // namespace

// Those that the pieces of a match apply, at its end.
void ApplyMatchPatterns(const Actor& views, const std::vector<StagedRef>& pieces, const Patterns& patterns) {
  // Leaves before the two delays, so a match without patterns costs no time.
  if (patterns.empty()) return;
  for (const AppliedPatternRecord& pattern : patterns) {
    for (const StagedRef& piece : pieces) {
      // A pattern is sent from its first applying piece alone, even if several apply it. That list
      // must therefore hold at least one piece.
      if (piece->pieceView == pattern.applyingPieces[0].pieceView) SendSparkles(views, piece->globalCenter, pattern);
    }
  }
  PlayPatternSound(patterns);
  ScriptDelay(Slowed(patternFlightDuration));
  for (const StagedRef& piece : pieces) {
    // A pick-axe that applied patterns is finished after the flight, not before, so it is still
    // there while its sparkles are under way.
    if (piece->pieceView["isPickAxe"] && !piece->extraData.patterns.empty()) FinishArmedPiece(views, *piece);
  }
  for (const AppliedPatternRecord& pattern : patterns) {
    for (const auto& [view, id] : pattern.removedPieces) {
      // The view of a vault stays, even when it is listed as removed.
      if (view && !view["isVault"]) view.Destroy();
    }
    for (const auto& [view, id] : pattern.addedPieces) {
      if (view) view.visible = true;
    }
  }
  // The two waits add up to patternApplicationTime. If the flight took 300 and the whole 500, this
  // one would last 200.
  ScriptDelay(Slowed(patternApplicationTime - patternFlightDuration));
}

// Those that the level applies by itself. What flies in is heard by its flight alone.
SCRIPT(ApplyPatternsAnimation, Actor views, Carried<Patterns> patterns) {
  // One piece that flies in silences the pattern sound for the whole batch.
  const bool isFlight = std::ranges::any_of(*patterns, [](const AppliedPatternRecord& pattern) {
    return std::ranges::any_of(pattern.addedPieces,
                               [&](const auto& piece) { return FliesIn(pattern, piece.pieceView); });
  });
  if (!isFlight) PlayPatternSound(*patterns);
  ScriptDelay(Slowed(patternFlightDuration));
  for (const AppliedPatternRecord& pattern : *patterns) {
    ChangePieces(views, pattern);
    ScriptDelay(Slowed(150));
    WaitForTaggedScriptCompletion(views, "MoverSlide");  // the next may take what still rises
  }
}

SCRIPT(SpreadPatternsAnimation, Actor, Actor square) {
  ParticlesAt(square, {"PatternShine"});
  RunAs(square, "SpreadPatternsAnimation", [square] {
    PopToRest(square, {1.15, 1.15}, Slowed(100), Slowed(100));
    PlaySound("AHOOG_B.ogg");
  });
}
