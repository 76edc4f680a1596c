// The ground of tests that play scenes: a screen with as much of the play screen as they need.
#pragma once

#include "App/Scripts/Cutscenes/Cutscenes.h"
#include "Tests/Widgets/ScreenTest.h"

class StageTest : public ScreenTest {
 protected:
  StageTest() { AddBackground(); }

  void AddBackground() const {
    Add("backgroundImage", Table{{"resource", "Actor"},
                                 {"image", "Bkg_sky.jpg"},
                                 {"size", ScreenSize()},
                                 {"ReelBackground", Table{{"resource", "Actor"}}}});
  }

  // It has ended when the stage is taken down.
  Ref<ScriptObject> Play(const std::string& scene, SceneTime time = SceneTime::Intro, int level = 2) const {
    const Actor screen = root.screen();
    return Run([=] { FindScript("PlayScene").Call({screen, time == SceneTime::Intro, scene, level}); });
  }

  Actor Bubble() const { return root.FindChild("message"); }
  std::string Said() const { return Bubble() ? std::string(Bubble()["messageBox"].text) : ""; }
};
