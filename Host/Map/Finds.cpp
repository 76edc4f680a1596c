/*
 * Shows what waits in the player's list of things to show: gems that were won and pieces of
 * discoveries. Gems alone fly from the level where they were won, while a piece brings the claim
 * dialog and then its own presentation on the map. The functions wait for dialogs and animations,
 * so they need a running script. Each answers whether it showed something, so that a caller can
 * stop after the first that did.
 */
#include "Host/Map/Finds.h"

#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/ToShow.h"
#include "Host/Managers/Road/Caves.h"
#include "Host/Managers/Road/DigSpots.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Managers/Road/SpecialGems.h"
#include "Host/Map/Digging.h"
#include "Host/Map/DiscoveryMoments.h"
#include "Host/Map/FirstBubbles.h"
#include "Host/Map/Gains.h"
#include "Host/Map/MapView.h"
#include "Host/Screen/Showing.h"

namespace {

// Starts from what the counters show, not from what is owned. With 4 on a counter and 2 found,
// `before` holds 4, and `after` and `all` hold 6. A kind of which none was found appears in `all`
// only.
Value ClaimStats(const Value& gems) {
  const Value all = new Record, before = new Record, after = new Record;
  for (const char* kind : kSpecialGems) {
    const int shown = GemsOnCounters(kind), found = CountIn(gems, kind);
    all.Set(kind, shown + found);
    if (found == 0) continue;
    before.Set(kind, shown);
    after.Set(kind, shown + found);
  }
  return Table{{"newSpecialGems", after},
               {"oldSpecialGems", before},
               {"allSpecialGems", all},
               {"workers", Value(new Record)},
               {"workerPlacement", Value(new Record)}};
}

// From the level that they were won at.
void FlyWonGems(const Value& claim) {
  const LevelSpot spot = {claim["wonAt"]["number"].Integer(), claim["wonAt"]["sideLand"].Integer()};
  std::vector<Goods> gems;
  for (const char* kind : kSpecialGems) {
    // Kinds with none won are left out of the flight.
    if (const int amount = CountIn(claim["gems"], kind)) gems.push_back({kind, amount});
  }
  const bool isOnMap = spot.sideLand != 1;  // an event's level isn't
  FlyToBars(isOnMap ? TheMap()->Land(spot.Land()).ActorOf(spot) : Actor(TheMap()).FindChild("PlayerToken"), gems);
}

Actor ScrollToFirst(const std::function<bool(const Discovery&)>& isSo) {
  const std::optional<Discovery> first = Discovery::First(isSo);
  return first ? ScrollToDiscovery(*first) : Actor();
}

}  // namespace

bool ShowFinds() {
  const Value claim = NextToShow("Claim"), won = NextToShow("Piece");
  if (!claim && !won) return false;
  // The short way is for gems alone that know their level. If a piece waits too, both go into one
  // dialog.
  if (!won && claim.IsRecord() && claim["wonAt"]) {
    MarkShown("Claim");
    FlyWonGems(claim);
    return true;
  }
  const Value stats = ClaimStats(claim.IsRecord() ? claim["gems"] : Value());
  // A piece's record has its land at 1 and its number at 2. Without a piece, the dialog shows gems
  // alone.
  const std::optional<Discovery> discovery = won ? Discovery::OfLand(won[1].Integer()) : std::nullopt;
  if (discovery) {
    const Value piece = discovery->entry()["workers"][won[2]];
    stats["workers"].AsRecord().Append(piece[3]);
    stats["workerPlacement"].AsRecord().Append(piece[4]);
  }
  AwaitDialog("ClaimDialog", {stats});
  // Marked only after the dialog, so a claim whose dialog was cut short still waits and comes
  // again.
  MarkShown("Claim");
  if (discovery) PresentPiece(*discovery, won[2].Integer());
  // The piece stays in the list throughout its presentation, because ShowsPiece hides its marker
  // on the building for as long as it is next in line.
  MarkShown("Piece");
  return true;
}

bool ShowBubbleOnFinds() {
  // Some pieces but not all: no longer untouched, and not yet ready to build.
  const auto isBegun = [](const Discovery& discovery) {
    return discovery.Level() == 0 && discovery.HasAnyPiece() && !discovery.CanBuild();
  };
  // The chain stops at the first bubble that is shown, so one call shows one at most, and the
  // order is that of importance. A ready discovery is pointed out only while more gates are to
  // come.
  return Explain(
             "Discoveries", "FirstSpecialGem", [] { return Actor(TheMap()).FindVisibleChild("SpecialGemsButton"); }) ||
         Explain("Discoveries", "FirstWorker", [&] { return ScrollToFirst(isBegun); }) ||
         (Gates::AreMoreToCome() &&
          Invite("Discoveries", "DiscoveryReady", [] { return ScrollToFirst(&Discovery::CanBuild); })) ||
         Invite("DigSpotBubbles", "DigSpotIntro", ScrollToDigSpot);
}

bool WelcomeToCaves() {
  if (!Caves::IsOpen(kFirstLandWithCave) || HasSeen("Welcome", "TreasureCave")) return false;
  AwaitDialog("WelcomeToTreasureCaveDialog");
  // Noted after the dialog, so a welcome that was interrupted is given again.
  SetSeen("Welcome", "TreasureCave");
  return true;
}
