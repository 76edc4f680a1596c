// The eyes and mouths of characters. Each loop runs until somebody ends it, or with its actor.

#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(AppGameAnimations)

SCRIPT(Blink, Actor eyeLids) {
  eyeLids.visible = false;
  for (;;) {
    ScriptDelay(RandomInteger(1000, 2500), "dialogTimers");
    eyeLids.visible = true;
    ScriptDelay(150);
    eyeLids.visible = false;
  }
}

SCRIPT(HideAndSeek, Actor actor) {
  actor.visible = false;
  for (;;) {
    const int delay = RandomInteger(1000, 2500);
    ScriptDelay(delay, "dialogTimers");
    actor.visible = true;
    ScriptDelay(delay);
    actor.visible = false;
  }
}

SCRIPT(OpenAndClosed, Actor actor) { Script_HideAndSeek(actor); }

// A mouth that shows only while it is open, in one of its `images`.
SCRIPT(Talkie, Actor mouth, std::optional<double> talkDelay) {
  const double delay = talkDelay.value_or(150);
  mouth.visible = false;
  for (;;) {
    mouth.image = RandomArrayElement(mouth["images"]);
    mouth.visible = true;
    ScriptDelay(delay);
    mouth.visible = false;
    ScriptDelay(delay, "dialogTimers");
  }
}

// A mouth that is always there and closes to its `defaultImage`.
SCRIPT(Talkie2, Actor mouth, std::optional<double> talkDelay) {
  const double delay = talkDelay.value_or(150);
  for (;;) {
    mouth.image = RandomArrayElement(mouth["images"]);
    ScriptDelay(delay);
    mouth.image = mouth["defaultImage"];
    ScriptDelay(delay, "dialogTimers");
  }
}
