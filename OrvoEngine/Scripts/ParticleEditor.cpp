/*
 * Plays one particle effect at a time at a fixed place and lets its parameters be changed while it
 * runs. Both ways of starting first kill the emitters that there are, and at the end ask the
 * screen's layer to send its last particle system on. Changes are written to the record that the
 * layer keeps in `lastPS`. Without a layer, nothing is sent or changed.
 */
#include "OrvoEngine/Scripts/ParticleEditor.h"

#include "Host/Core/Assets.h"
#include "Host/Core/Log.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(ParticleEditor)

namespace {

constexpr Point kPlace{200, 300};

// Only one that the screen's own template holds.
Actor Layer() {
  const ScreenObject* const screen = CurrentScreenObject();
  return screen ? screen->Root()->FindDirectChild("hgeParticleLayer") : nullptr;
}

void SendToEditor() {
  if (const Actor layer = Layer()) layer.Call("SendLastPSToOrvoParticleEditor");
}

}  // namespace

FUNCTION(void, ParticleEditor_HandleEditorAppLaunch) { SendToEditor(); }

FUNCTION(void, ParticleEditor_UpdateEmitter, Value params) {
  const Actor layer = Layer();
  const Value info = layer ? layer["lastPS"].AsValue() : Value();
  if (info.IsNone()) return;
  // Only the fields named in `params` are overwritten; the others keep what they had.
  for (const Record::Entry& entry : params.AsRecord().Entries()) info.Set(entry.key, entry.value);
}

FUNCTION(void, ParticleEditor_StartEmitterFromFile, std::string effectName) {
  KillAllParticleEmitters();
  StartParticleEmitterFromFile({.file = effectName, .position = kPlace});
  SendToEditor();
}

FUNCTION(void, ParticleEditor_StartEmitterFromParams, Value params) {
  KillAllParticleEmitters();
  const Emitter emitter = StartParticleEmitterFromFile({.file = "Default.orvo_particle", .position = kPlace});
  if (!emitter) return;
  // Stopped before its parameters change and fired after, so that it starts afresh with them. What
  // `params` leaves out stays as the default file gave it.
  emitter.Stop(true);
  ParticleEditor_UpdateEmitter(params);
  emitter.Fire();
  SendToEditor();
}

// The console is the only editor that there is.
FUNCTION(void, ParticleEditor_LaunchEditorApp) {
  LogLine("Change the last effect here: call ParticleEditor_UpdateEmitter {nEmission = 50}");
}

FUNCTION(void, ReloadParticleResources) { RefreshAssets(); }
