// The scenes of all lands, as they are written.

#include <gmock/gmock.h>

#include <algorithm>
#include <regex>

#include "App/Scripts/Cutscenes/LinePlayer.h"
#include "App/Scripts/Levels/Order/LevelOrder.h"
#include "App/Scripts/Texts/Translations.h"
#include "Host/Core/Assets.h"
#include "Host/Core/Globals.h"
#include "Host/System/Device.h"
#include "Host/System/ModuleFiles.h"
#include "Host/Widgets/LabelObject.h"
#include "Tests/App/Cutscenes/StageTest.h"
#include "Tests/App/InLanguage.h"
#include "Tests/Pictures.h"

namespace {

const char* FieldFor(SceneTime time) { return time == SceneTime::Intro ? "introScript" : "outtroScript"; }
// "Land12_Intro" gives "Land12", and a name without an underscore is given back whole.
std::string LandOf(const std::string& scene) { return scene.substr(0, scene.find('_')); }
int LinesOf(const Scene& scene) { return std::ranges::count(scene.steps, SceneStep::Say, &SceneStep::action); }

bool Holds(Rect outer, Rect inner) {
  // The inner rectangle is held if the part they share is as large as itself, give or take 0.01
  // for rounding.
  const Rect shared = outer.Common(inner);
  return shared.size.x > inner.size.x - 0.01 && shared.size.y > inner.size.y - 0.01;
}

using ScenesTest = GameTest;

TEST_F(ScenesTest, EverySceneIsPlayedByItsLevel) {
  // The land belongs to the key because a definition may serve in more than one land, and the
  // scene must be found in its own.
  std::set<std::pair<int, std::string>> levels;  // with their lands
  const int lands = FindGlobal("TotalLands").Integer();
  MakeLevelOrder(lands).Visit([&](const Spot& spot) { levels.emplace(spot.land, spot.definitionName); });
  std::set<std::string> names;
  for (const Scene& scene : AllScenes()) {
    EXPECT_TRUE(names.insert(scene.name).second) << scene.name << " stands twice";
    EXPECT_EQ(LandOf(scene.name), "Land" + std::to_string(scene.land)) << scene.name;  // for its translations
    // Scenes of lands beyond the last one in play have no level to be checked against.
    if (scene.land > lands) continue;
    EXPECT_TRUE(levels.contains({scene.land, scene.level})) << scene.name;
    // The link is checked from the other side too: the level's definition must name this scene in
    // the field for its time.
    EXPECT_EQ(FindGlobal("LevelDefs_Original")[scene.level][FieldFor(scene.time)], Value(scene.name));
  }
}

TEST_F(ScenesTest, AnIntroComesBeforeItsLevelAndAnOuttroAfterIt) {
  // Both spellings count, _Outro and _Outtro.
  const std::regex intro("_Intro"), outtro("_Outt?ro");
  for (const Scene& scene : AllScenes()) {
    const bool isIntro = std::regex_search(scene.name, intro), isOuttro = std::regex_search(scene.name, outtro);
    // A name is held to its time just if it speaks of one. Land1_Tip4 has neither word and passes
    // at either time.
    EXPECT_FALSE(scene.time == SceneTime::Intro ? isOuttro : isIntro) << scene.name;
  }
}

TEST_F(ScenesTest, NoLandLacksItsScenes) {
  for (int land = 1; land <= 106; ++land) EXPECT_TRUE(HasFile("Land" + std::to_string(land) + ".scenes")) << land;
}

// The base has set the stage for the usual device, so the constructor changes the device and then
// builds a new screen and root for it.
class ScenesOnDeviceTest : public StageTest, public testing::WithParamInterface<const char*> {
 protected:
  ScenesOnDeviceTest() {
    Use(GetParam());
    SwitchToScreen("EmptyScreen");
    root = CurrentScreenObject()->Root();
    AddBackground();
  }
  // The device outlives the test, so the next one would otherwise run on this one's.
  ~ScenesOnDeviceTest() override { Use(usualDevice_); }

  static void Use(const char* device) {
    // The screen's size is read from the chosen device, and the scenes are loaded last because
    // their places and bubbles can differ by device.
    ChooseDevice(device);
    SetScreenSize(Device().screenSize);
    Load("Cutscenes");
  }

  // Reads every line as soon as its speaker stands, and returns how many there were.
  int Watch(const Scene& scene, const std::string& picture) {
    int lines = 0;
    const Ref<ScriptObject> playing = Run([&] { FindScript(scene.name).Call({root.screen()}); });
    for (; !playing->HasEnded(); Wait(TICK_INTERVAL)) {
      const Actor bubble = Bubble();
      // A bubble that still slides with its speaker could be partly out of view, so it is not
      // measured yet.
      if (!bubble || bubble.parent().IsSliding()) continue;
      EXPECT_TRUE(Holds(root.screen().GlobalRect(), bubble.GlobalRect())) << Said();
      EXPECT_TRUE(Holds(bubble.GlobalRect(), bubble["messageBox"].GlobalRect())) << Said();
      // The picture is taken at the middle line: the third of five, the second of four. An empty
      // name means no picture.
      if (++lines == (LinesOf(scene) + 1) / 2 && !picture.empty()) {
        Wait(500);  // for those who still fade or slide
        SavePicture(picture);
      }
      // Ends the line without waiting out its time. If it still stood at the next tick, it would
      // be counted again and the sum would not match.
      root.screen()["doNextLine"] = true;
    }
    return lines;
  }

  // Set before the constructor's body runs, so it still holds the device from before the change.
  const char* const usualDevice_ = Device().name;
};

TEST_P(ScenesOnDeviceTest, EverySceneIsPlayedToItsEndInViewAndLeavesNothing) {
  // The stage is put up once for all the scenes, so what one of them left behind would meet the
  // next.
  FindScript("Preshow_ShowIntroScript").Call({root.screen(), 2});
  Run([&] { FindScript("Present_ShowIntroScript").Call({root.screen()}); });
  std::map<std::string, const Scene*> fullest;  // of each land
  for (const Scene& scene : AllScenes()) {
    // A reference into the map, so choosing a scene stores it. A land's first scene is taken as it
    // comes, and a later one needs a larger cast to replace it.
    const Scene*& chosen = fullest[LandOf(scene.name)];
    if (!chosen || scene.cast.size() > chosen->cast.size()) chosen = &scene;
  }
  for (const Scene& scene : AllScenes()) {
    SCOPED_TRACE(scene.name);
    const std::string picture = fullest[LandOf(scene.name)] == &scene ? GetParam() + ("_" + scene.name) : "";
    EXPECT_EQ(Watch(scene, picture), LinesOf(scene));
    EXPECT_THAT(root["dimmer"].children(), testing::IsEmpty());
  }
}

class BubbleTest : public StageTest, public testing::WithParamInterface<std::string> {};

TEST_P(BubbleTest, HoldsEveryLineAtOneSize) {
  // A real scene is played to get the label with the size and font it has in the game. The texts
  // are then put into it one after another.
  Play("Land1_Tip4");
  Wait(2000);
  const Actor label = Bubble()["messageBox"];
  EXPECT_EQ(
      Said(), "Every free spin raises your multiplier, and your points grow with it!");  // without its key's ending
  const InLanguage spoken(GetParam());
  for (const auto& [cue, line] : GlobalRecord("Dialogue").Entries()) {
    const std::string said = SceneLine(cue.String(), line.String());
    label.text = said;
    // The label makes a text smaller when it does not fit, so a scale below one means the line is
    // too long in this language.
    EXPECT_GT(dynamic_cast<LabelObject&>(label.object()).TextScale(), 0.99) << said;
  }
}

INSTANTIATE_TEST_SUITE_P(InEveryLanguage, BubbleTest, testing::ValuesIn(SupportedLanguages()));

// A line that was changed in the scene leaves its old translations behind.
TEST_F(ScenesTest, NobodyTranslatesWhatNobodySays) {
  std::map<std::string, std::set<std::string>> said;
  for (const auto& [cue, line] : GlobalRecord("Dialogue").Entries())
    said[LandOf(cue.String())].insert(SceneLine(cue.String(), line.String()));
  // Looks one way: a text with a translation must still be said in its land. A line that has no
  // translation yet is not reported here.
  for (const auto& [land, lines] : said) {
    for (const std::string& line : EnglishTexts(land)) EXPECT_TRUE(lines.contains(line)) << land << ": " << line;
  }
}

INSTANTIATE_TEST_SUITE_P(SmallestAndTallest, ScenesOnDeviceTest, testing::Values("iphone4", "iphoneX"));

}  // namespace
