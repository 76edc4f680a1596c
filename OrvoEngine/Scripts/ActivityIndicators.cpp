// A sign that something is going on: its picture's frames follow each other as long as it lives.

#include "Host/Actor/Actor.h"
#include "Host/Core/Error.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(ActivityIndicators)

namespace {

void CycleImageFrames(const Actor& actor, double delay, const Value& timerGroup) {
  for (;;) {
    ScriptDelay(delay, timerGroup);
    const int frames = actor["imageFrameCount"].Integer();
    if (frames <= 0) throw Error("imageFrameCount was a non-positive number: " + std::to_string(frames));
    actor.frame = (actor.frame + 1) % frames;
  }
}

}  // namespace

// In a dialog that pauses play, the actor names another `timerGroup` than "default".
SCRIPT(CycleImageFrames_Delay60ms, Actor self) { CycleImageFrames(self, 60, self["timerGroup"]); }

TEMPLATE(ActivityIndicator_Circles_20x20) {
  return Table{
      {"resource", "Actor"},
      {"image", "ActivityIndicator_Circles_20x20.png"},
      {"frame", 0},
      {"addScriptsDeprecated", {"CycleImageFrames_Delay60ms"}},
  };
}
