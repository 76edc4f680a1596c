// What the files of the main menu share.
#pragma once

#include "Host/Actor/Actor.h"
#include "OrvoEngine/Scripts/Font.h"

namespace menu {

Value Sign();   // the signpost
Value Scene();  // all that stands in front of the sky, the signpost too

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
