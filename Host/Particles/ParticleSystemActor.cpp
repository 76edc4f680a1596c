// An actor that gives off particles wherever it goes. They stay behind on the screen, or on the
// particle layer whose tag it names, where they outlive it.

#include "Host/Particles/ParticleLayer.h"
#include "Host/Screen/DialogObject.h"

namespace {

class ParticleSystemActor : public ActorObject {
 public:
  std::string File() const { return file_; }
  void SetFile(const std::string& file);

  bool IsPaused() const { return paused_; }
  void SetPaused(bool paused);
  void Pause() { SetPaused(true); }
  void Unpause() { SetPaused(false); }

  // The parameters of what it plays. They are there from the start, so there is nothing to force.
  ParticleEmitter* Info() const { return emitter_.get(); }
  void ForceInstantiation() {}

  void OnBuilt() override { NeedTicks(); }
  void OnTick() override;
  void DrawSelf(Canvas& canvas, const Transform& toScreen, const Paint& paint) override;

  Value targetTag;
  bool destroyWhenDone = false;  // once its effect has ended by itself, and those of its children

 private:
  ParticleLayer* FindLayer();

  std::string file_;
  Ref<ParticleEmitter> emitter_;
  bool paused_ = false;
  bool started_ = false;
  bool playsOnLayer_ = false;
};

using S = ParticleSystemActor;

const ActorClass systemClass(
    "hgeParticleSystemActor", &ActorObject::kClass, NewActor<ParticleSystemActor>,
    {
        AccessRow<&S::File, &S::SetFile>("file"),
        AccessRow<&S::IsPaused, &S::SetPaused>("paused"),
        AccessRow<&S::Info>("info"),
        FieldRow<&S::targetTag>("targetTag"),
        FieldRow<&S::destroyWhenDone>("destroyWhenDone"),
    },
    {
        MethodRow<&S::Pause>("Pause"),
        MethodRow<&S::Unpause>("Unpause"),
        MethodRow<&S::ForceInstantiation>("ForceInstantiation"),
    });

void ParticleSystemActor::SetFile(const std::string& file) {
  if (emitter_) emitter_->Stop(false);
  file_ = file;
  emitter_ = ParticleEmitter::Make(file);
  started_ = false;
}

void ParticleSystemActor::SetPaused(bool paused) {
  if (paused == paused_) return;
  paused_ = paused;
  if (!emitter_) return;
  if (paused) {
    emitter_->Stop(false);
  } else {
    emitter_->Fire();
  }
}

void ParticleSystemActor::OnTick() {
  if (!IsGloballyVisible()) return;
  if (!emitter_) {
    if (destroyWhenDone) Destroy();  // there is no such effect
    return;
  }
  if (!started_ && !paused_) {
    started_ = true;
    emitter_->Fire();
    ParticleLayer* const layer = FindLayer();
    playsOnLayer_ = layer;
    if (layer) layer->Play(emitter_, this);
  }
  if (!playsOnLayer_) emitter_->EmitFrom(*this, Transform());
  if (destroyWhenDone && !paused_ && emitter_->IsDone() && Children().empty()) Destroy();
}

void ParticleSystemActor::DrawSelf(Canvas& canvas, const Transform&, const Paint& paint) {
  if (emitter_ && !playsOnLayer_) emitter_->Draw(canvas, Transform(), paint);
}

// The nearest one: in its own dialog before the screen's.
ParticleLayer* ParticleSystemActor::FindLayer() {
  for (ActorObject* above = parent; above && !targetTag.IsNone(); above = above->parent) {
    if (!above->actorClass->IsA(DialogObject::kClass) && above != Screen()) continue;
    ActorObject* const tagged = above->FindTagged(targetTag, false);
    if (tagged && tagged->actorClass->IsA(ParticleLayer::kClass)) return static_cast<ParticleLayer*>(tagged);
  }
  return nullptr;
}

}  // namespace
