/*
 * Reads the scenes of all lands, makes each a named script, and runs one around a level through
 * PlayScene. ReadLands fills the shared list, from which the scripts, the Dialogue table, the
 * search for missing texts and the lookups all draw. PlayScene calls the Preshow_, Present_ and
 * Leave_ scripts of the intro or outtro in turn. The scene runs under its own tag, so a skip can
 * end it without ending PlayScene.
 */
#include "App/Scripts/Cutscenes/Cutscenes.h"

#include <algorithm>
#include <map>
#include <memory>

#include "App/Scripts/Cutscenes/LinePlayer.h"
#include "App/Scripts/Cutscenes/Performance.h"
#include "Host/Core/Assets.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Script/ScriptObject.h"
#include "Host/System/Module.h"
#include "Host/System/ModuleFiles.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(Cutscenes)

namespace {

constexpr const char* kSceneTag = "cutscene";

// A scene that is running keeps its own when the files are read again.
std::shared_ptr<const std::vector<Scene>> scenes = std::make_shared<std::vector<Scene>>();

void ReadLands() {
  // The new list is completed before it replaces the old one, so an Error in a scene file leaves
  // the former scenes in place.
  std::vector<Scene> all;
  for (int land = 1; land <= kPlannedLands; ++land) {
    const std::string name = "Land" + std::to_string(land) + ".scenes";
    if (!HasFile(name)) continue;
    for (Scene& scene : ReadSceneFile(ReadAsset(PathOfFile(name)), name)) {
      scene.land = land;
      all.push_back(std::move(scene));
    }
  }
  scenes = std::make_shared<const std::vector<Scene>>(std::move(all));
}

const bool readsLands = ReadWithModule("Cutscenes", ReadLands);

Value DialogueOf(const std::vector<Scene>& all) {
  const Value dialogue = new Record;
  for (const Scene& scene : all) {
    // Lines are numbered per speaker and scene, from 1. If Dedizo, Fox and Dedizo speak in turn,
    // their cues get 1, 1 and 2.
    std::map<std::string_view, int> spoken;
    for (const SceneStep& step : scene.steps) {
      if (step.action == SceneStep::Say) dialogue.Set(Cue(scene.name, step.who, ++spoken[step.who]), step.text);
    }
  }
  return dialogue;
}

std::vector<std::string> LinesLackingIn(const std::string& language) {
  std::vector<std::string> lacking;
  for (const Scene& scene : *scenes) {
    for (const SceneStep& step : scene.steps) {
      if (step.action == SceneStep::Say && !HasSceneLine(scene.name, step.text, language)) lacking.push_back(step.text);
    }
  }
  return lacking;
}

const bool tellsOfMissingLines = AddToMissingTexts(LinesLackingIn);

// A few levels stand in two lands, and share a definition that names the scene.
bool IsOfAnotherLand(const std::string& name, int levelNumber) {
  // A level number of 0 or less, or a name not in the list, counts as no other land.
  const auto scene = std::ranges::find(*scenes, name, &Scene::name);
  return levelNumber > 0 && scene != scenes->end() && scene->land != LandOfLevel(levelNumber);
}

}  // namespace

ON_LOAD {
  for (const Scene& scene : *scenes) {
    // Points at one scene but shares ownership of the whole list, so the scene outlives a new
    // reading.
    const std::shared_ptr<const Scene> kept(scenes, &scene);
    DefineScript(scene.name, MakeFunction([kept](Actor screen) { Perform(*kept, screen); }));
  }
  SetGlobal("Dialogue", Record::MadeLater([all = scenes] { return DialogueOf(*all); }).get());
}

const std::vector<Scene>& AllScenes() { return *scenes; }

const Scene* FindSceneOf(std::string_view level, SceneTime time) {
  // The first match wins. The pointer leads into the current list and should not be kept beyond
  // the next reading.
  const auto found =
      std::ranges::find_if(*scenes, [&](const Scene& scene) { return scene.level == level && scene.time == time; });
  return found == scenes->end() ? nullptr : &*found;
}

// Puts up the stage, plays the scene to its end or until the player skips it, and takes the stage down.
SCRIPT(PlayScene, Actor screen, bool isIntro, std::string name, int levelNumber) {
  if (name.empty() || IsOfAnotherLand(name, levelNumber)) return;
  // Checked before Preshow_, so no stage is put up for a missing scene.
  if (!HasScript(name)) return LogLine("The level goes on without its scene: there is no " + name + ".");
  const std::string state = isIntro ? "ShowIntroScript" : "ShowOuttroScript";
  FindScript("Preshow_" + state).Call({screen, levelNumber});

  const Actor root = screen["RootActor"];
  root["SkipButton"]["ORVO_BUTTONCLICK"] = MakeFunction([](Value event) {
    // Ends only the tagged script. The wait below then returns, and the stage is taken down as
    // after a full scene.
    Actor(event["receiver"]).screen().KillTaggedScripts(kSceneTag);
    return true;
  });
  screen.RunScript(MakeFunction([state, name](Actor screen) {
    FindScript("Present_" + state).Call({screen});
    FindScript(name).Call({screen});
  }), kSceneTag);
  WaitForTaggedScriptCompletion(screen, kSceneTag);

  const Value leftOver = new Record;
  // Whoever is still on the stage, after a skip or at the end, is handed on to the Leave_ script.
  for (const Actor& member : root["dimmer"].children()) leftOver.AsRecord().Append(member);
  FindScript("Leave_" + state).Call({screen, leftOver});
}
