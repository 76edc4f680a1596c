// Trying out particle effects while the game runs. The functions are called by name, from the
// console or by an editor; their results are told in the log. They do nothing on a screen without a
// particle layer.
#pragma once

#include <string>

#include "Host/Core/Value.h"

void ParticleEditor_StartEmitterFromFile(std::string effectName);
void ParticleEditor_StartEmitterFromParams(Value params);
void ParticleEditor_UpdateEmitter(Value params);  // the one that was started last
void ParticleEditor_HandleEditorAppLaunch();
void ParticleEditor_LaunchEditorApp();
void ReloadParticleResources();
