/*
 * Starts and stops particle effects on a layer of the screen, or on an actor of their own. The
 * start functions find a layer through LayerToStartOn and let it create the emitter; the kill
 * functions always go to the current screen's layer. A missing screen or default layer is logged
 * and gives an empty Emitter, whereas wrong arguments throw. Emitter's methods look up the object
 * behind the handle at each call and do nothing if it is no emitter.
 */
#include "OrvoEngine/Scripts/hgeparticle.h"

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Host/Particles/ParticleLayer.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"

MODULE(hgeparticle)

namespace {

// Gives null for an empty value as well as for an object of another kind; the methods of Emitter
// rely on this.
ParticleEmitter* EmitterOf(const Value& value) { return dynamic_cast<ParticleEmitter*>(value.ObjectOrNull()); }

// The current screen's layer. Null, and logged with what was wanted, when there is none.
ParticleLayer* DefaultLayer(const std::string& wanted, const char* whose) {
  ScreenObject* const screen = CurrentScreenObject();
  if (!screen) {
    LogFault(wanted + " as a screen " + whose + " couldn't be found.");
    return nullptr;
  }
  auto* const layer = dynamic_cast<ParticleLayer*>(screen->FindChild("hgeParticleLayer", true));
  if (!layer) LogFault(wanted + " as the current screen doesn't have an hgeParticleLayer attached to it.");
  return layer;
}

ParticleLayer* LayerToStartOn(const Value& given) {
  // A given layer counts only while there is a current screen. Without one the call falls through
  // to DefaultLayer, which logs the fault and returns null, so callers have to test for that.
  if (given && CurrentScreenObject()) {
    auto* const layer = dynamic_cast<ParticleLayer*>(given.ObjectOrNull());
    if (!layer) throw Error("StartParticleEmitterFromFile(): " + Literal(given) + " is no particle layer");
    return layer;
  }
  return DefaultLayer("StartParticleEmitterFromFile(): Couldn't start an emitter", "to display one on");
}

// A pair, or a record whose x and y win over it.
Point ReadOffset(const Value& offset) {
  if (!offset) return {};
  // Each part is read by name first, then by place, and is 0 if neither is there: {10, 20, x = 3}
  // gives (3, 20).
  const auto part = [&](const char* name, int place) {
    const Value named = offset[name];
    const Value value = named.IsNone() ? offset[place] : named;
    return value.IsNone() ? 0 : value.Number();
  };
  return {part("x", 1), part("y", 2)};
}

}  // namespace

void Emitter::Fire() const {
  if (ParticleEmitter* emitter = EmitterOf(self_)) emitter->Fire();
}

void Emitter::Stop(bool clear) const {
  if (ParticleEmitter* emitter = EmitterOf(self_)) emitter->Stop(clear);
}

void Emitter::Set(const char* parameter, const Value& value) const {
  if (ParticleEmitter* emitter = EmitterOf(self_)) emitter->Set(parameter, value);
}

EmitterStart Converter<EmitterStart>::From(const Value& value) {
  return {value["file"].String(), As<Point>(value["position"]), value["targetParticleLayer"]};
}

FUNCTION(Emitter, StartParticleEmitterFromFile, EmitterStart start) {
  ParticleLayer* const layer = LayerToStartOn(start.targetParticleLayer);
  if (!layer) return {};
  return layer->StartEmitter(start.file, start.position);
}

FUNCTION(Emitter, FireParticle, Actor actor, Value particleName, Value location, Value particleLayer,
         Value alignmentOffset) {
  if (actor.AsValue().IsNone()) throw Error("FireParticle() was passed a nil `actor`.");
  if (particleName.IsNone()) throw Error("FireParticle() was passed a nil `particleName`.");
  // The point is taken in global coordinates, because the actor and the layer can lie in different
  // places of the tree. Without a location it is the actor's centre.
  const Point there = actor.GetGlobalPoint(location ? location : Value(Center));
  ParticleLayer* const layer = LayerToStartOn(particleLayer);
  if (!layer) return {};
  // The offset is added after the conversion, so it counts in the layer's own coordinates and not
  // in the actor's.
  const Point position = layer->ToLocal(there) + ReadOffset(alignmentOffset);
  return layer->StartEmitter(particleName.String() + ".orvo_particle", position);
}

// Needs no particle layer: the effect is carried by an actor that becomes a child of the parent.
// `destroyWhenDone` is what lets callers ignore the returned actor.
Actor AddParticles(const Actor& parent, const std::string& effect, Point offset) {
  const Actor particles = CreateInstance(Table{
      {"class", "hgeParticleSystemActor"},
      {"name", effect},
      {"file", effect + ".orvo_particle"},
      {"alignment", Center},
      {"alignmentOffset", offset},
      {"destroyWhenDone", true},
  });
  parent.AddChild(particles);
  return particles;
}

FUNCTION(void, KillParticleEmitter, Value emitter) {
  // The current screen's layer is asked, whichever layer the emitter was started on.
  ParticleLayer* const layer =
      DefaultLayer("KillParticleEmitter(): Couldn't kill an emitter", "that it might be displayed on");
  if (layer) layer->KillEmitter(emitter);
}

FUNCTION(void, KillAllParticleEmitters) {
  ParticleLayer* const layer =
      DefaultLayer("KillAllParticleEmitters(): Couldn't kill all emitters", "that they might be displayed on");
  if (layer) layer->KillAllEmitters();
}
