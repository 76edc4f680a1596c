// Particle effects: bursts, sparkles, tosses, trails. Their names are covered by the rules of
// Host/Particles/ParticleStyle.cpp.
//
//   FireParticle(label, "StarBurst2");
//   spot["currentEmitter"] = FireParticle(spot, "ObjectSparkle1", "Center", layer);
//   Emitter(spot["currentEmitter"]).Stop(true);
#pragma once

#include "Host/Actor/Actor.h"

// Holds a running effect. An empty one, of an effect that could not be started, does nothing.
class Emitter {
 public:
  Emitter() = default;
  Emitter(const Value& value) : self_(value) {}
  Emitter(HostObject* emitter) : self_(emitter) {}
  operator const Value&() const { return self_; }
  explicit operator bool() const { return self_.IsObject(); }

  void Fire() const;            // begins again
  void Stop(bool clear) const;  // `clear` also takes away the particles that fly
  // Changes a parameter: "nEmission", "image", "fSizeStart", "colorStart" and the others of
  // Host/Particles/ParticleEmitter.cpp. The field `info` of a particle system's actor is an emitter
  // too.
  void Set(const char* parameter, const Value& value) const;

 private:
  Value self_;
};

// Plays an effect, named without its ending, at a point of an actor: on the given particle layer,
// or on the one of the current screen.
Emitter FireParticle(Actor actor, Value particleName, Value location = {}, Value particleLayer = {},
                     Value alignmentOffset = {});

// Plays an effect that moves with the parent, from its centre. The actor that carries it goes when it has ended.
Actor AddParticles(const Actor& parent, const std::string& effect, Point offset = {});

// The same as FireParticle, at a place of the layer.
struct EmitterStart {
  std::string file;
  Point position;
  Value targetParticleLayer = {};
};
Emitter StartParticleEmitterFromFile(EmitterStart start);

// On the current screen's layer.
void KillParticleEmitter(Value emitter);
void KillAllParticleEmitters();

template <>
struct Converter<EmitterStart> {
  static EmitterStart From(const Value& value);
};
