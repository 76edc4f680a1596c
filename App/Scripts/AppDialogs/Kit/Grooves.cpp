// The idle motion of dialogs' buttons and figures.

#include "App/Scripts/Look/Groove.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppDialogs)

SCRIPT(DialogButtonGrooveHelper, Actor actor, Point rest, Point swell) { Groove(actor, {rest, swell}); }

// The guard keeps a second start on the same actor from adding another groove to the one that
// runs.
SCRIPT(DialogButtonGroove, Actor actor) {
  if (!RunsTwice(actor, "DialogButtonGroove")) Groove(actor, {});
}

// The swell is relative to the actor's own scale and only in height: from {0.5, 0.5} it goes to
// {0.5, 0.5125}. Actors that are not drawn at full size thus keep their proportions.
SCRIPT(DialogButtonGrooveRelative, Actor actor) {
  const Point rest = actor.extraScale;
  if (!RunsTwice(actor, "DialogButtonGrooveRelative")) Groove(actor, {rest, rest * Point{1, 1.025}});
}

SCRIPT(WelcomePackButtonGroove, Actor actor) {
  Groove(actor, {.beats = 3});
  actor.rotationAngle = Degrees(0);
}
