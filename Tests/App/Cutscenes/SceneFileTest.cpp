/*
 * Gives written scenes to ReadSceneFile and holds the result against a short outline of its steps.
 * Nearly every text begins with the same usual part, whose steps stand around a scene's own lines.
 * From there the tests check what a setting and a scene may replace, that a mistake is told with
 * its file and line, and that a failed load leaves the known scenes alone. The expected line
 * numbers count from the top of the usual part, so a line more or less in it shifts them.
 */
#include "App/Scripts/Cutscenes/SceneFile.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

#include "App/Scripts/Cutscenes/Cutscenes.h"
#include "Host/Core/Assets.h"
#include "Host/Core/Error.h"
#include "OrvoEngine/Scripts/ResourceLoader.h"
#include "Tests/DataFolder.h"
#include "Tests/GameTest.h"

namespace {

using SceneFileTest = GameTest;

const std::string kUsual = R"(Cast: Dedizo, Otter
Place of Dedizo: -75,stageBottom; iphoneX stageLeft
Bubble of Dedizo: 50,-50; iphone 1,2; iphone4 3,4
[Dedizo enters left; Otter enters right (300 ms)]
...
[Dedizo and Otter leave left]
)";

// Who does what, with a w where the scene waits for a slide.
std::string Outline(const Scene& scene) {
  // "Otter enters right (300 ms)" becomes "Otter+right300w", and a spoken line becomes its
  // speaker, a colon and the text without a time.
  std::string outline;
  for (const SceneStep& step : scene.steps) {
    const bool slides = step.action == SceneStep::Enter || step.action == SceneStep::Leave;
    outline += step.who + (step.action == SceneStep::Say ? ":" + step.text : "");
    if (slides) outline += (step.action == SceneStep::Enter ? "+" : "-") + std::string(step.edge);
    if (step.action != SceneStep::Say) outline += std::to_string(step.milliseconds) + (slides && step.waits ? "w" : "");
    outline += " ";
  }
  return outline;
}

TEST_F(SceneFileTest, AScenesOwnWordsHoldOverItsSetting) {
  const std::vector<Scene> scenes = ReadSceneFile(kUsual + R"(
== setting with Fox
Cast: Fox, Dedizo
Mirrored: Fox
[Fox enters above; no waiting]
...
[pause (500 ms)]

== Land2_Usual, before Lake
Otter: Look: a boat.
# A remark is no ending.

== Land2_OwnEnding, after Lake
About: portals, dark gems
Setting: with Fox
Bubble of Dedizo: 7,8
Fox: Bye.
[Fox leaves below]
)",
                                                  "Land2.scenes");
  ASSERT_EQ(scenes.size(), 2u);
  // A slide without a time takes 250 ms, and of two slides in one bracket the scene waits for the
  // last. Just the first colon parts the speaker from the text. The remark after the line does not
  // count as an ending, so the usual one is kept.
  EXPECT_EQ(Outline(scenes[0]), "Dedizo+left250 Otter+right300w Otter:Look: a boat. Dedizo-left250 Otter-left250w ");
  EXPECT_EQ(scenes[0].cast[0].place, Point(-75, -12));
  // The value for iphone4 wins over the plain one and over that for iphone. The place above stays
  // at -75 since its second value is for iphoneX.
  EXPECT_EQ(scenes[0].cast[0].bubble, Point(3, 4));
  EXPECT_FALSE(scenes[0].cast[1].place);
  EXPECT_THAT(scenes[0].about, testing::IsEmpty());

  // The scene's own ending replaces the setting's pause, and "no waiting" takes the w from the
  // Fox's entry.
  EXPECT_EQ(Outline(scenes[1]), "Fox+top250 Fox:Bye. Fox-bottom250w ");
  EXPECT_THAT(scenes[1].about, testing::ElementsAre("portals", "dark gems"));
  EXPECT_EQ(scenes[1].aboutLine, 20);
  EXPECT_EQ(scenes[1].time, SceneTime::Outtro);
  EXPECT_TRUE(scenes[1].cast[0].isMirrored);
  // Dedizo's place comes down from the usual part, while the scene's own bubble replaces the usual
  // one.
  EXPECT_EQ(scenes[1].cast[1].place, Point(-75, -12));
  EXPECT_EQ(scenes[1].cast[1].bubble, Point(7, 8));
}

TEST_F(SceneFileTest, AMistakeIsToldWithItsLine) {
  const std::string heading = "== A, before Lake\n";  // line 7
  const std::pair<std::string, const char*> cases[] = {
      {"== A\nOtter: Hi.", ":7: A needs its level"},
      {heading + "Otter: Hi.\n" + heading, ":9: the scene A stands twice"},
      {heading + "Setting: at night", ":8: no setting \"at night\""},
      {heading + "Cast: Dedizo, Oter", ":8: \"Oter\" is no name of the cast"},
      {heading + "Place of Otter: stageMiddle", ":8: \"stageMiddle\" is no place"},
      {heading + "Place of Otter: 1,2; phone 3,4", ":8: \"phone\" is no family"},
      {heading + "Otter: Hi.\nHello.", ":9: this is neither"},
      {heading + "Otter: Hi.\nFox: Hi.", ":9: Fox is not in this scene's cast"},
      {heading + "Otter: Hi.\n[Otter dances]", ":9: \"Otter dances\" is no direction"},
      {heading + "Otter: Hi.\n[pause (soon)]", ":9: \"(soon)\" is no time"},
      {heading + "Otter: Hi.\n[pause", ":9: a bracket is not closed"},
      {heading + "Otter: Hi.\n[Otter enters left]", ":9: Otter comes, but is on the stage already"},
      {heading + "[Dedizo enters left]\nOtter: Hi.\nDedizo: Who?", ":9: Otter speaks, but is not on the stage"},
      {"== setting bare\n[pause]\nOtter: Hi.", ":9: a setting needs \"...\""},
  };
  for (const auto& [text, message] : cases) {
    EXPECT_THAT([&] { ReadSceneFile(kUsual + text, "Land2.scenes"); },
                testing::ThrowsMessage<Error>(testing::HasSubstr("[\"Land2.scenes\"]" + std::string(message))));
  }
}

TEST_F(SceneFileTest, TheLoaderNamesABrokenFileAndKeepsTheScenesItHas) {
  const DataFolder folder;
  std::filesystem::create_directories(folder.path + "/App");
  std::ofstream(folder.path + "/App/Land2.scenes") << kUsual << "== Land2_Intro\n";
  const size_t scenes = AllScenes().size();
  MountAssets(folder.path);
  const Results loaded = LoadAll({{List{"Cutscenes"}}});
  UnmountAssets(folder.path);
  EXPECT_FALSE(loaded.first);
  EXPECT_THAT(loaded.second.String(), testing::HasSubstr("App/Land2.scenes(7)"));
  // The count from before the load must still hold, so the broken file has neither added nor
  // removed a scene.
  EXPECT_EQ(AllScenes().size(), scenes);
}

}  // namespace
