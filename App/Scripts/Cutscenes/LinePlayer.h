// Puts a scene's cast on the stage and lets them speak, one bubble at a time. One scene runs at a time.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "Host/Actor/Actor.h"

// The key of a line in `Dialogue`: Land1_Outtro_Fox3 is the fox's third line in that scene.
std::string Cue(const std::string& scene, const std::string& castName, int number);

// What the player reads of a line of `Dialogue`, and whether that language has it.
std::string SceneLine(const std::string& cue, const std::string& line);
bool HasSceneLine(const std::string& cue, const std::string& line, const std::string& language);

// Creates the members, hidden, the later in front of the earlier.
void SetupCutscene(const Actor& screen, const std::string& scene, const std::vector<std::string>& cast);
void DestroyCutsceneActors();

Actor CastMember(const std::string& castName);

// Returns when the member's next line is over. Without a `lineDelay` that depends on its length.
void Speak(const std::string& castName, std::optional<double> lineDelay = {}, double afterLineDelay = 0);
