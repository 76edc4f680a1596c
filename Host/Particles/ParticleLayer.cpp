/*
 * Keeps a list of running emitters, gives each its tick and draws them all in the layer's own
 * coordinates. An entry has either a fixed place or a carrier to follow. It leaves the list once
 * its effect is done and nobody else holds the emitter.
 */
#include "Host/Particles/ParticleLayer.h"

#include "Host/Core/Log.h"

using L = ParticleLayer;

const ActorClass ParticleLayer::kClass(
    "hgeParticleLayer", &ActorObject::kClass, NewActor<ParticleLayer>, {AccessRow<&L::LastEmitter>("lastPS")},
    {
        MethodRow<&L::StartEmitter>("StartEmitter"),
        MethodRow<&L::KillEmitter>("KillEmitter"),
        MethodRow<&L::KillAllEmitters>("KillAllEmitters"),
        MethodRow<&L::KillAllEmitters>("ClearLayer"),
        MethodRow<&L::TellLastEmitter>("SendLastPSToOrvoParticleEditor"),
    });

ParticleEmitter* ParticleLayer::StartEmitter(const std::string& effect, Point position) {
  const Ref<ParticleEmitter> emitter = ParticleEmitter::Make(effect);
  if (!emitter) return nullptr;
  // Both this and the list hold a reference, so the plain pointer returned stays valid after this
  // function.
  last_ = emitter;
  playing_.push_back({emitter, position, {}});
  return emitter.get();
}

void ParticleLayer::KillEmitter(const Value& emitter) {
  std::erase_if(playing_, [&](const Playing& playing) { return Value(playing.emitter.get()) == emitter; });
}

void ParticleLayer::TellLastEmitter() const {
  if (last_) LogLine(last_->Text() + " " + Literal(last_->Parameters()));
}

size_t ParticleLayer::CountParticles() const {
  size_t count = 0;
  for (const Playing& playing : playing_) count += playing.emitter->CountParticles();
  return count;
}

void ParticleLayer::OnTick() {
  // Emitting comes first because it also clears out dead particles, on which IsDone depends.
  for (Playing& playing : playing_) Emit(playing);
  // Somebody who still holds an emitter may fire it again.
  std::erase_if(playing_, [&](const Playing& playing) {
    // The references that the layer itself holds: one in the list, and one more if it was started
    // last. A higher count means someone outside has it.
    const uint32_t own = playing.emitter == last_ ? 2 : 1;
    return playing.emitter->IsDone() && playing.emitter->references == own;
  });
}

void ParticleLayer::Emit(Playing& playing) const {
  if (!playing.carrier) return playing.emitter->Emit(playing.place);
  if (!playing.carrier->IsAlive()) {
    // Without a carrier, the next ticks take the branch above. The emitter is stopped, so they add
    // nothing at the empty place and only clear out what dies.
    playing.emitter->Stop(false);
    playing.carrier = {};
  } else if (playing.carrier->IsGloballyVisible()) {
    // The inverse brings screen coordinates into the layer's own, so particles stay with the layer
    // when it moves.
    playing.emitter->EmitFrom(*playing.carrier, ToScreen().Inverse());
  }
}

void ParticleLayer::DrawSelf(Canvas& canvas, const Transform& toScreen, const Paint& paint) {
  for (const Playing& playing : playing_) playing.emitter->Draw(canvas, toScreen, paint);
}
