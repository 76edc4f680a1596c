/*
 * Fades an actor by giving it a child `fader` with a target alpha and a duration, and can sleep
 * for that same time.
 */
#include "OrvoEngine/Scripts/LinearFader.h"

#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(LinearFader)

TEMPLATE(LinearFader) {
  return Table{
      {"resource", "Actor"},
      {"class", "LinearFader"},
      {"tagTarget", true},
      {"duration", 1000},
      {"destAlpha", 0},
  };
}

FUNCTION(void, Fade, Actor target, double alpha, double milliseconds) {
  target["fader"] = nullptr;  // a new one, instead of changing the old one
  target["fader"] = Table{{"resource", "LinearFader"}, {"destAlpha", alpha}, {"duration", milliseconds}};
}

FUNCTION(void, FadeAndWait, Actor target, double alpha, double milliseconds, Value timerGroup) {
  Fade(target, alpha, milliseconds);
  // The sleep runs on its own timer and does not ask the fader whether it has finished.
  ScriptDelay(milliseconds, timerGroup);
}
