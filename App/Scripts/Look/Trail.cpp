/*
 * Gives an actor a centred particle system as its child, built from a table.
 */
#include "App/Scripts/Look/Trail.h"

#include "Host/System/Module.h"

MODULE(AppMatchAnimations)

FUNCTION(void, AddTrail, Actor actor, std::string effect) {
  actor["particleTrail"] =
      Table{{"class", "hgeParticleSystemActor"}, {"file", effect + ".orvo_particle"}, {"alignment", Center}};
}
