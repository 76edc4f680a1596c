// The program as a person starts it, from a copy of its text files that a test may break.

#include <gmock/gmock.h>
#include <sys/wait.h>

#include <filesystem>
#include <fstream>
#include <sstream>

namespace fs = std::filesystem;
using testing::HasSubstr;

class ProgramTest : public testing::Test {
 protected:
  ProgramTest() {
    std::string name = PROGRAM "-test-XXXXXX";
    folder = mkdtemp(name.data());
    fs::create_hard_link(PROGRAM, folder / "rillane");
    for (const char* scripts : {"App/Scripts", "OrvoEngine/Scripts"}) {
      fs::create_directories(folder / scripts);
      fs::copy(fs::path(REPOSITORY) / scripts, folder / scripts, fs::copy_options::recursive);
    }
  }
  ~ProgramTest() override { fs::remove_all(folder); }

  // The exit status.
  int Start(const std::string& options, const std::string& commands = "") {
    std::ofstream(folder / "in") << commands;
    const std::string line = "cd '" + folder.string() + "' && ./rillane --data data " + options + " <in >out 2>errors";
    return WEXITSTATUS(std::system(line.c_str()));
  }

  std::string Content(const char* file) const {
    std::ostringstream content;
    content << std::ifstream(folder / file).rdbuf();
    return content.str();
  }

  fs::path folder;
};

TEST_F(ProgramTest, TheConsoleGoesOnAfterAnErrorAndTheExitStatusTellsOfIt) {
  EXPECT_EQ(Start("--headless --language xx", "get Language\n"), 0) << Content("errors");
  EXPECT_EQ(Content("out"), "\"en\"\n");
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
  std::ofstream(folder / "App/Scripts/Texts/AppStrings_FR.strings") << "Play = Jouer\n\nbroken\n";
  EXPECT_EQ(Start("--headless", "help\n"), 1);
  EXPECT_THAT(Content("errors"), HasSubstr("Compiling the script file failed: AppStrings_FR"));
  EXPECT_THAT(Content("errors"), HasSubstr("App/Scripts/Texts/AppStrings_FR.strings(3)"));
  EXPECT_EQ(Content("out"), "");
}

TEST_F(ProgramTest, OptionsAreExplained) {
  EXPECT_EQ(Start("--help"), 0);
  EXPECT_THAT(Content("out"), HasSubstr("--headless"));
  EXPECT_EQ(Start("--device toaster"), 1);
  EXPECT_THAT(Content("errors"), HasSubstr("toaster"));
}
