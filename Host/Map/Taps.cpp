/*
 * Answers taps on the map's spots and gates. What is open leads on to its dialog, and what is
 * closed gets a bubble beside it that names what has to come first.
 */
#include "Host/Map/Taps.h"

#include "Host/Guide/Help.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Discoveries.h"
#include "Host/Managers/Road/Gates.h"
#include "Host/Map/MapView.h"
#include "Host/Play/Outing.h"
#include "Host/Screen/Showing.h"

namespace {

// For closed spots only. The first case that fits wins, so a locked gate is named before a piece
// or level. A tunnel behind tunnel 1 of side land 12 names "12-1".
void TellWhyClosed(LevelSpot spot, const Actor& actor) {
  const LevelSpot before = HangsOn(spot);
  if (spot.IsCaveLevel()) {
    ShowBubble("TreasureCaveBubble", "CaveLocked", actor, before.number);
  } else if (spot.IsTunnel() && before.IsTunnel()) {
    ShowBubble("SecretTunnels", "TunnelLocked", actor, ToText(before.sideLand) + "-" + ToText(before.number));
  } else if (spot.IsTunnel()) {
    ShowBubble("SecretTunnels", "LevelLocked", actor, before.number);
  } else if (spot.Land() > ThePlayer().OpenLand()) {
    ShowBubble("LevelBubble", "GateLocked", actor, spot.Land());
  } else if (HoldsPiece(spot)) {
    ShowBubble("LevelBubble", "GetDiscoveryPiece", actor, spot.number);
  } else {
    ShowBubble("LevelBubble", "LevelLocked", actor, before.number);
  }
}

}  // namespace

void TapSpot(LevelSpot spot) {
  if (!IsOpen(spot)) TellWhyClosed(spot, TheMap()->Land(spot.Land()).ActorOf(spot));
  else if (spot.IsCaveLevel()) ShowDialog("TreasureCaveDialog", {spot.sideLand});
  else ShowStartDialog(spot);
}

// His friends may have answered while he stood there.
void TapGate(int land) {
  // With land 5 open, gate 7 names gate 6 as the one to open first, gate 5 only wakes the queue,
  // and gate 6 opens if it is free or else shows the dialog.
  const int open = ThePlayer().OpenLand();
  if (land > open + 1) ShowBubble("LevelBubble", "GateLocked", TheMap()->Land(land).Gate(), land - 1);
  else if (land <= open || Gates::OpenIfFree()) TheMap()->isQueueAwake = true;
  else ShowDialog("UnlockMoreLevelsDialog");
}
