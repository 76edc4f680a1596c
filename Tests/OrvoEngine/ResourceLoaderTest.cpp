/*
 * Loads small made-up modules and reads the order in which they ran from one string. The parts and
 * their definitions are registered as globals, and running a definition appends its name to that
 * string. A test calls LoadAll with lists of modules and compares the string, which stays empty
 * when loading is refused.
 */
#include "OrvoEngine/Scripts/ResourceLoader.h"

#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

#include "Host/Core/Assets.h"
#include "Host/Core/Error.h"
#include "Tests/GameTest.h"

namespace {

std::string modulesRun;
ModulePart first("LoaderTest_First", "First.cpp"), second("LoaderTest_Second", "Second.cpp");
// Late is declared before Early on purpose: the order of declaration must not decide the order of
// running.
ModulePart late("LoaderTest_Folder", "Folder/Late.cpp"), early("LoaderTest_Folder", "Folder/Early.cpp");
ModulePart one("LoaderTest_Twice", "Twice/One.cpp"), other("LoaderTest_Twice", "Twice/Other.cpp");

void NoteName(const Definition& definition) { modulesRun += definition.name; }

// Names are single characters where the order matters, so that modulesRun spells it out.
const Definition definitions[] = {
    {first, "Script", "1", 1, NoteName},   {second, "Script", "2", 1, NoteName},   {late, "Script", "c", 1, NoteName},
    {early, "Script", "a", 1, NoteName},   {early, "Script", "b", 2, NoteName},    {late, "Template", "a", 2, NoteName},
    {one, "Script", "Blink", 3, NoteName}, {other, "Script", "Blink", 7, NoteName}};

class ResourceLoaderTest : public GameTest {
 protected:
  // The string is global and would otherwise carry over from the test before.
  ResourceLoaderTest() { modulesRun.clear(); }
};

}  // namespace

TEST_F(ResourceLoaderTest, RunsAllModulesInOrderAndPassesOverMissingOptionalOnes) {
  const Value list =
      List{"LoaderTest_Second", Table{{1, "NoSuchModule"}, {"optional", true}}, Table{{1, "LoaderTest_First"}}};
  EXPECT_TRUE(LoadAll({{list, List{"LoaderTest_First"}}}).first);
  // 2 and 1 come from the first list, the last 1 from the second: a module named twice runs twice.
  EXPECT_EQ(modulesRun, "211");
  EXPECT_TRUE(LoadAll({}).first);
}

TEST_F(ResourceLoaderTest, RunsNothingWhenOneModuleIsMissing) {
  // The module that exists comes first in the list and still doesn't run, so the names are checked
  // before anything starts.
  const Results loaded = LoadAll({{List{"LoaderTest_First"}, List{"NoSuchModule"}}});
  EXPECT_FALSE(loaded.first);
  EXPECT_EQ(modulesRun, "");
  EXPECT_NE(loaded.second.String().find("NoSuchModule"), std::string::npos);
  EXPECT_EQ(Log(), loaded.second.String() + "\n");
}

TEST_F(ResourceLoaderTest, ABrokenSettingsFileIsNamedWithItsPathAndLine) {
  // mkdtemp writes the real name over the six X, so it needs a string that can be changed.
  std::string folder = testing::TempDir() + "loader-XXXXXX";
  ASSERT_TRUE(mkdtemp(folder.data()));
  std::filesystem::create_directories(folder + "/App");
  std::ofstream(folder + "/App/loader_broken.cfg") << "fine = 1\nbroken\n";
  MountAssets(folder);
  const std::string text = LoadAll({{List{"LoaderTest_First", "loader_broken.cfg"}}}).second.String();
  // Unmounted before the folder is deleted and before the checks, so that a failure leaves no
  // mount behind.
  UnmountAssets(folder);
  std::filesystem::remove_all(folder);
  EXPECT_NE(text.find("App/loader_broken.cfg(2)"), std::string::npos) << text;
  EXPECT_EQ(modulesRun, "");
}

TEST_F(ResourceLoaderTest, RunsTheFilesOfAModuleInTheOrderOfTheirPaths) {
  EXPECT_TRUE(LoadAll({{List{"LoaderTest_Folder"}}}).first);
  // Early gives a and b, then Late gives c and a. The second a is a Template, so it doesn't clash
  // with the Script of that name.
  EXPECT_EQ(modulesRun, "abca");
}

// A missing module is reported in the result, but a double definition is thrown, and before either
// of the two has run.
TEST_F(ResourceLoaderTest, NamesBothPlacesOfWhatAModuleDefinesTwice) {
  EXPECT_THAT(
      [] { LoadAll({{List{"LoaderTest_Twice"}}}); },
      testing::ThrowsMessage<Error>(testing::HasSubstr("Blink is defined twice, at One.cpp:3 and at Other.cpp:7")));
  EXPECT_EQ(modulesRun, "");
}
