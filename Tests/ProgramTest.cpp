// The program as a person starts it, from a copy of its text files that a test may break.

#include <fcntl.h>
#include <gmock/gmock.h>
#include <sys/file.h>
#include <sys/wait.h>

#include <filesystem>
#include <fstream>
#include <sstream>

#include "Host/System/Device.h"

namespace fs = std::filesystem;
using testing::HasSubstr;

// Gives a test a folder of its own with the program and copies of its assets, so that a broken
// file or a saved player touches neither the repository nor the next test. Start runs the program
// there with its streams turned into files, which Content reads afterwards.
class ProgramTest : public testing::Test {
 protected:
  ProgramTest() {
    // mkdtemp writes the real name over the six X, so it needs a writable string. The folder lies
    // beside the program, and thus on the same file system, as a hard link requires.
    std::string name = PROGRAM "-test-XXXXXX";
    folder = mkdtemp(name.data());
    fs::create_hard_link(PROGRAM, folder / "rillane");
    for (const char* assets : {"App", "OrvoEngine"}) {
      fs::copy(fs::path(REPOSITORY) / assets, folder / assets, fs::copy_options::recursive);
    }
  }
  ~ProgramTest() override { fs::remove_all(folder); }

  // The exit status.
  int Start(const std::string& options, const std::string& commands = "") {
    // The temporary stream closes at the end of this statement, so the commands are in the file
    // before the shell opens it.
    std::ofstream(folder / "in") << commands;
    // The shell empties both output files at each start, so they tell of the latest one alone.
    const std::string line = "cd '" + folder.string() + "' && ./rillane --data data " + options + " <in >out 2>errors";
    return WEXITSTATUS(std::system(line.c_str()));
  }

  std::string Content(const char* file) const {
    std::ostringstream content;
    // A file that is missing or empty gives an empty string.
    content << std::ifstream(folder / file).rdbuf();
    return content.str();
  }

  fs::path folder;
};

TEST_F(ProgramTest, TheConsoleGoesOnAfterAnErrorAndTheExitStatusTellsOfIt) {
  EXPECT_EQ(Start("--headless --language xx", "get Language\n"), 0) << Content("errors");
  EXPECT_EQ(Content("out"), "\"en\"\n");
  EXPECT_THAT(Content("errors"), HasSubstr("no language \"xx\""));
  // The second command still runs and prints 3, but the failed first one makes the status 1.
  EXPECT_EQ(Start("--headless", "wait -5\ncall Round 2.5\n"), 1);
  EXPECT_EQ(Content("out"), "error: time can't move by -5 ms\n3\n");
}

TEST_F(ProgramTest, ABrokenSettingsFileStopsTheStartWithItsPathAndLine) {
  std::ofstream(folder / "App/Scripts/site.cfg") << "fine = 1\nbroken\n";
  EXPECT_EQ(Start("--headless", "help\n"), 1);
  EXPECT_THAT(Content("errors"), HasSubstr("App/Scripts/site.cfg(2)"));
  EXPECT_EQ(Content("out"), "");
}

TEST_F(ProgramTest, ABrokenStringTableStopsTheStartWithItsPathAndLine) {
  // The blank line counts too, so the broken one is the third.
  std::ofstream(folder / "App/Scripts/Texts/AppStrings_FR.strings") << "Play = Jouer\n\nbroken\n";
  EXPECT_EQ(Start("--headless", "help\n"), 1);
  EXPECT_THAT(Content("errors"), HasSubstr("Compiling the script file failed: AppStrings_FR"));
  EXPECT_THAT(Content("errors"), HasSubstr("App/Scripts/Texts/AppStrings_FR.strings(3)"));
  EXPECT_EQ(Content("out"), "");
}

// Makes a game go the same way whenever the tests run.
const std::string kSetDate = "call SetDeviceTime 4000000000\n";

TEST_F(ProgramTest, ANewPlayerWalksThroughSevenGatesWithoutAFault) {
  EXPECT_EQ(Start("--headless", kSetDate + "walk 100\n"), 0);
  EXPECT_THAT(Content("out"), HasSubstr("reached level 100"));
  EXPECT_EQ(Content("errors"), "");
}

TEST_F(ProgramTest, AMonkeyFindsNoFaultAndAlwaysTheWayBack) {
  const std::string commands = kSetDate + "call Debug_ReachLevel 70\nmonkey 1500\n";
  EXPECT_EQ(Start("--headless", commands), 0) << Content("out");
  EXPECT_EQ(Content("errors"), "");
}

TEST_F(ProgramTest, OptionsAreExplained) {
  EXPECT_EQ(Start("--help"), 0);
  const std::string told = Content("out");
  EXPECT_THAT(told, HasSubstr("--headless"));
  // So does a copy that isn't built yet.
  for (const char* file : {"play", "build.sh"}) fs::copy(fs::path(REPOSITORY) / file, folder);
  // Has to exist before the copy, which would otherwise create a file named Host.
  fs::create_directory(folder / "Host");
  fs::copy(fs::path(REPOSITORY) / "Host/Main.cpp", folder / "Host");
  std::system(("'" + folder.string() + "/play' --help > '" + folder.string() + "/out'").c_str());
  EXPECT_EQ(Content("out"), told);
  EXPECT_EQ(Start("--headless --device toaster"), 1);
  EXPECT_THAT(Content("errors"), HasSubstr("toaster"));
}

TEST_F(ProgramTest, AFirstStartPrintsNothingAndSavesInTheFolderThatWasNamed) {
  for (const std::string& language : SupportedLanguages()) {
    EXPECT_EQ(Start("--headless --language " + language, "wait 2000\n"), 0);
    EXPECT_EQ(Content("out") + Content("errors"), "") << language;
  }
  EXPECT_TRUE(fs::exists(folder / "data/player1.card"));
}

TEST_F(ProgramTest, TheNextStartFindsThePlayersSettingsAndSpeaksHisLanguage) {
  // The started programs inherit this variable. It is removed again so that later tests don't
  // start in German.
  setenv("LC_ALL", "de_DE.UTF-8", 1);
  Start("--headless", "set Config.music_volume 20\nset Config.showHint false\ncall WriteConfig\n");
  Start("--headless", "get Config.music_volume\nget Config.showHint\nget Language\n");
  unsetenv("LC_ALL");
  EXPECT_EQ(Content("out"), "20\nfalse\n\"de\"\n");
}

TEST_F(ProgramTest, ASecondStartOnOneFolderEnds) {
  fs::create_directory(folder / "data");
  // The test plays the first program by holding the lock on the folder. O_CLOEXEC keeps the
  // descriptor out of the programs it starts.
  const int first = open((folder / "data").c_str(), O_RDONLY | O_CLOEXEC);
  ASSERT_EQ(flock(first, LOCK_EX), 0);
  EXPECT_EQ(Start("--headless"), 1);
  EXPECT_THAT(Content("errors"), HasSubstr("running already"));
  EXPECT_TRUE(fs::is_empty(folder / "data"));
  close(first);
}

TEST_F(ProgramTest, AKeyThatStandsTwiceInAStringTableStopsTheStart) {
  std::ofstream(folder / "App/Scripts/Texts/AppStrings_FR.strings") << "Play = Jouer\nPlay = Joue\n";
  EXPECT_EQ(Start("--headless"), 1);
  EXPECT_THAT(Content("errors"), HasSubstr("AppStrings_FR.strings(2)"));
}

TEST_F(ProgramTest, ADisplayThatDoesNotAnswerEndsIt) {
  // The empty environment leaves no other display to fall back on. If the time ran out, timeout
  // would give 124, so a status of 1 shows that the program ended by itself.
  const std::string line =
      "cd '" + folder.string() + "' && env -i DISPLAY=:4711 timeout 60 ./rillane --data data 2>errors";
  EXPECT_EQ(WEXITSTATUS(std::system(line.c_str())), 1);
  EXPECT_THAT(Content("errors"), HasSubstr("no window can be opened"));
}

TEST_F(ProgramTest, AClosedPipeDoesNotCostTheLastSave) {
  // true ends without reading, so the output of the program soon meets a closed pipe, while yes
  // keeps sending it commands until then.
  const std::string line =
      "cd '" + folder.string() +
      "' && (echo 'call SetSeen Test Pipe true'; yes help) | ./rillane --headless --data data | true";
  std::system(line.c_str());
  EXPECT_THAT(Content("data/player1.card"), HasSubstr("Test.Pipe.shown"));
}

TEST_F(ProgramTest, AProjectUnderANewNameStillBuilds) {
  const fs::path before = folder / "before", after = folder / "My Games";
  fs::create_directory(before);
  fs::copy(fs::path(REPOSITORY) / "build.sh", before);
  // NONE asks for no language, so that configuring needs no compiler.
  std::ofstream(before / "CMakeLists.txt")
      << "cmake_minimum_required(VERSION 3.25)\n"
         "project(Small NONE)\n"
         "add_custom_target(nothing)\n";
  const auto build = [](const fs::path& project) {
    const std::string script = project / "build.sh";
    return std::system(("bash -c '. \"" + script + "\" && build build nothing' > /dev/null").c_str());
  };
  EXPECT_EQ(build(before), 0);
  // CMake keeps the path of the source folder in its cache and refuses a cache from another place,
  // so the second build has to cope with an outdated one. The new name also has a space, which
  // tests the quoting.
  fs::rename(before, after);
  EXPECT_EQ(build(after), 0);
}
