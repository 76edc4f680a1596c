/*
 * Points a bubble at a thing on the map the first time the player has one. A target function
 * scrolls the map to the thing and returns its actor. Invite puts the bubble up there, and Explain
 * adds the wait and the way back. An empty actor means that there is nothing to point at yet.
 */
#include "Host/Map/FirstBubbles.h"

#include <algorithm>

#include "Host/Guide/Help.h"
#include "Host/Managers/Events/QuickQuest.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Map/MapView.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Widgets/Input.h"

namespace {

Actor ScrollTo(LevelSpot spot) {
  TheMap()->ScrollTo(spot);
  return TheMap()->Land(spot.Land()).ActorOf(spot);
}

Actor ScrollToNewTunnel() {
  const std::vector<LevelSpot> tunnels = TunnelsOf(ThePlayer().OpenLand());
  const auto found = std::ranges::find_if(tunnels, [](LevelSpot spot) { return IsOpen(spot) && !IsWon(spot); });
  return found == tunnels.end() ? Actor() : ScrollTo(*found);
}

// The one nearest to the token.
Actor ScrollToQuestLevel() {
  if (!QuickQuest::IsOn()) return {};
  // Counts down from the token's level, so the first hit is the nearest one behind it. At level 0
  // the loop does not run, and there is no target.
  for (int level = TokenAt().level; level > 0; --level) {
    if (QuickQuest::StarToWin({level}) > 0) return ScrollTo({level})["MainButton"]["QuestCup"];
  }
  return {};
}

}  // namespace

bool Invite(const char* category, const char* key, const Target& target) {
  if (HasSeen(category, key)) return false;
  const Actor actor = target();
  return actor && ShowBubbleOnce(category, key, actor);
}

// Unless his tap has opened what the bubble tells of.
bool Explain(const char* category, const char* key, const Target& target) {
  // Read before Invite, whose target scrolls the map.
  const double before = TheMap()->HeightInView();
  if (!Invite(category, key, target)) return false;
  while (NOTE_MGR().IsNoteBubbleVisible() || IsPressing()) NextTick();
  if (!TheMap()->TopDialog()) TheMap()->ReturnTo(before);
  return true;
}

bool ExplainTunnels() { return Explain("SecretTunnels", "FirstUnlocked", ScrollToNewTunnel); }

// Who has won a cup needs it no more.
bool ExplainQuickQuests() {
  if (std::ranges::any_of(QuickQuest::Levels(), &QuickQuest::Level::isWon)) SetSeen("QuickQuest", "FirstUnlocked");
  return Explain("QuickQuest", "FirstUnlocked", ScrollToQuestLevel);
}
