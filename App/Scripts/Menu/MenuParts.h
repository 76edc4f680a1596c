// What the files of the main menu share.
#pragma once

#include "Host/Actor/Actor.h"
#include "OrvoEngine/Scripts/Font.h"

// Gives an item the badge `NewMarker`, or takes it away.
void MarkAsNew(Value item);
void MarkAsOld(Value item);

namespace menu {

Value Sign();   // the signpost
Value Scene();  // all that stands in front of the sky, the signpost too

// Its further children: the round buttons at its edge, and the board that one of them brings.
Value Shortcuts();
Value Leaderboard();
void UpdateShortcuts(const Actor& screen);
void OpenChallenge(const Actor& screen);  // when its bar is full
void ToggleLeaderboard(Actor button);

void ShowSky(const Actor& sky, const Value& image);
Value DefaultSky();
void StopWiggling(const Actor& actor);

inline bool IsWindowRestored(const Value& event) { return event["eventName"] == "SDL_WINDOWEVENT_RESTORED"; }

inline Value Picture(const char* image, const char* alignment, Point offset, int zorder) {
  return Table{
      {"resource", "Actor"},
      {"image", image},
      {"alignment", alignment},
      {"alignmentOffset", offset},
      {"zorder", zorder},
  };
}

}  // namespace menu
