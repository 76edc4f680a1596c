// An actor that draws running effects: those started on it at a place of its own, and those that
// other actors carry over it. What an actor gave off stays behind on the layer, also when the actor
// has gone.
#pragma once

#include "Host/Actor/ActorObject.h"
#include "Host/Particles/ParticleEmitter.h"

class ParticleLayer : public ActorObject {
 public:
  static const ActorClass kClass;

  // Null when there is no such effect.
  ParticleEmitter* StartEmitter(const std::string& effect, Point position);
  void KillEmitter(const Value& emitter);  // one that is not on this layer stays as it is
  void KillAllEmitters() { playing_.clear(); }
  // Plays wherever the carrier goes, for as long as that lives.
  void Play(const Ref<ParticleEmitter>& emitter, ActorObject* carrier) { playing_.push_back({emitter, {}, carrier}); }

  size_t CountParticles() const;

  // The one that was started last, or null.
  ParticleEmitter* LastEmitter() const { return last_.get(); }
  void TellLastEmitter() const;  // its parameters, in the log

  void OnBuilt() override { NeedTicks(); }
  void OnTick() override;
  void DrawSelf(Canvas& canvas, const Transform& toScreen, const Paint& paint) override;

 private:
  struct Playing {
    Ref<ParticleEmitter> emitter;
    Point place;
    Ref<ActorObject> carrier;
  };

  void Emit(Playing& playing) const;

  std::vector<Playing> playing_;
  Ref<ParticleEmitter> last_;
};
