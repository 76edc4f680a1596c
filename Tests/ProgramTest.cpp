// The program as a person starts it, from a copy of its text files that a test may break.

#include <fcntl.h>
#include <gmock/gmock.h>
#include <sys/file.h>
#include <sys/wait.h>

#include <filesystem>
#include <fstream>
#include <functional>
#include <map>
#include <regex>
#include <set>
#include <sstream>

#include "Host/System/Device.h"

namespace fs = std::filesystem;
using testing::HasSubstr;

class ProgramTest : public testing::Test {
 protected:
  ProgramTest() {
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
  EXPECT_THAT(Content("errors"), HasSubstr("no language \"xx\""));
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
  setenv("LC_ALL", "de_DE.UTF-8", 1);
  Start("--headless", "set Config.music_volume 20\nset Config.showHint false\ncall WriteConfig\n");
  Start("--headless", "get Config.music_volume\nget Config.showHint\nget Language\n");
  unsetenv("LC_ALL");
  EXPECT_EQ(Content("out"), "20\nfalse\n\"de\"\n");
}

TEST_F(ProgramTest, ASecondStartOnOneFolderEnds) {
  fs::create_directory(folder / "data");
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
  const std::string line =
      "cd '" + folder.string() + "' && env -i DISPLAY=:4711 timeout 60 ./rillane --data data 2>errors";
  EXPECT_EQ(WEXITSTATUS(std::system(line.c_str())), 1);
  EXPECT_THAT(Content("errors"), HasSubstr("no window can be opened"));
}

TEST_F(ProgramTest, AClosedPipeDoesNotCostTheLastSave) {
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
  std::ofstream(before / "CMakeLists.txt")
      << "cmake_minimum_required(VERSION 3.25)\n"
         "project(Small NONE)\n"
         "add_custom_target(nothing)\n";
  const auto build = [](const fs::path& project) {
    const std::string script = project / "build.sh";
    return std::system(("bash -c '. \"" + script + "\" && build build nothing' > /dev/null").c_str());
  };
  EXPECT_EQ(build(before), 0);
  fs::rename(before, after);
  EXPECT_EQ(build(after), 0);
}

// Calls it with the path and each line of every source and header.
static void VisitSources(const std::function<void(const fs::path& path, const std::string& line)>& visit) {
  for (const char* top : {"Host", "OrvoEngine/Scripts", "App/Scripts"}) {
    for (const auto& entry : fs::recursive_directory_iterator(fs::path(REPOSITORY) / top)) {
      const std::string extension = entry.path().extension();
      if (extension != ".h" && extension != ".cpp") continue;
      std::ifstream file(entry.path());
      const fs::path path = fs::relative(entry.path(), REPOSITORY);
      for (std::string line; std::getline(file, line);) visit(path, line);
    }
  }
}

// A setting that is in SettingNames passes at each start, also when nobody asks for it any more. Those of single levels
// are checked there. "StarRank1_reward" may be put together of "StarRank" and "_reward".
TEST(Settings, AreAllOnesThatTheSourceAsksFor) {
  std::map<std::string, std::string> settingsByWord;
  std::ifstream settings(fs::path(REPOSITORY) / "App/Scripts/site.cfg");
  const std::regex word("[A-Za-z]+");
  for (std::string line; std::getline(settings, line);) {
    const std::string name = line.substr(0, line.find_first_of(" #"));
    if (name.starts_with("LevelDefs_")) continue;
    for (std::sregex_iterator found(name.begin(), name.end(), word), end; found != end; ++found) {
      settingsByWord[found->str()] = name;
    }
  }
  EXPECT_GT(settingsByWord.size(), 20);
  VisitSources([&](const fs::path& path, const std::string& line) {
    if (path.stem() == "SettingNames" || line.find('"') == line.npos) return;
    std::erase_if(settingsByWord, [&](const auto& setting) { return line.find(setting.first) != line.npos; });
  });
  for (const auto& [unknown, setting] : settingsByWord) ADD_FAILURE() << setting << ": nobody asks for " << unknown;
}

// The game goes on without them, in English for instance.
TEST(Package, HasEveryFileThatTheGameReads) {
  std::ifstream file(fs::path(REPOSITORY) / "CMakeLists.txt");
  const std::string rules(std::istreambuf_iterator<char>(file), {});
  const auto hasRuleFor = [&](const std::string& text) { return rules.find(text) != rules.npos; };
  const std::set<std::string> notRead = {".cpp", ".h", ".inc", ".md"};
  for (const auto& entry : fs::recursive_directory_iterator(fs::path(REPOSITORY) / "App/Scripts")) {
    const fs::path path = fs::relative(entry.path(), REPOSITORY);
    const std::string kind = path.extension();
    if (entry.is_directory() || notRead.contains(kind)) continue;
    EXPECT_TRUE(hasRuleFor(path.string()) || (hasRuleFor(path.parent_path().string()) && hasRuleFor("*" + kind)))
        << path.string();
  }
}

// A source and its header are one module, named by their path.
using Modules = std::map<std::string, std::set<std::string>>;  // and what each includes

static Modules ReadIncludes() {
  Modules modules;
  VisitSources([&](fs::path path, const std::string& line) {
    const std::string module = path.replace_extension(), start = "#include \"";
    if (!line.starts_with(start)) return;
    const std::string included = line.substr(start.size(), line.find('.') - start.size());
    if (included != module) modules[module].insert(included);
  });
  return modules;
}

// Each folder of the host may include those before it, and the engine and the game those before them.
TEST(Includes, PointOneWay) {
  const std::vector<std::string> order = {
      "Host/Core/",
      "Host/Script/",
      "Host/Graphics/",
      "Host/Actor/",
      "Host/System/",
      "Host/Screen/",
      "Host/Widgets/",
      "Host/Particles/",
      "Host/Board/",
      "Host/Services/",
      "Host/Managers/Lands/",
      "Host/Managers/Player/",
      "Host/Managers/Account/",
      "Host/Managers/Shop/",
      "Host/Managers/Road/",
      "Host/Managers/Events/",
      "Host/Managers/Journey/",
      "Host/Guide/",
      "Host/Play/",
      "Host/Map/",
      "Host/Game",
      "Host/Console/",
      "Host/Window/",
      "Host/Main",
      "OrvoEngine/",
      "App/"};
  const auto rank = [&](const std::string& path) {
    return std::ranges::find_if(order, [&](const std::string& part) { return path.starts_with(part); }) - order.begin();
  };
  for (const auto& [module, includes] : ReadIncludes()) {
    for (const std::string& included : includes) EXPECT_LE(rank(included), rank(module)) << module << ": " << included;
  }
}

TEST(Includes, FormNoCircle) {
  Modules modules = ReadIncludes();
  // A value may be any of these, and they consist of values.
  for (const char* kind : {"Record", "Function", "HostObject"}) {
    modules["Host/Core/Value"].erase("Host/Core/" + std::string(kind));
  }
  // Templates build actors, and an actor builds those that a record describes.
  modules["Host/Actor/ActorObject"].erase("Host/Actor/Template");

  // Take away what includes nothing that is left, then what nothing that is left includes, until only circles remain.
  const auto endsHere = [&](const auto& module) {
    return std::ranges::none_of(module.second, [&](const std::string& other) { return modules.contains(other); });
  };
  const auto beginsHere = [&](const auto& module) {
    return std::ranges::none_of(modules, [&](const auto& other) { return other.second.contains(module.first); });
  };
  while (std::erase_if(modules, endsHere) > 0) continue;
  while (std::erase_if(modules, beginsHere) > 0) continue;
  for (auto& [module, includes] : modules) {
    std::erase_if(includes, [&](const std::string& other) { return !modules.contains(other); });
    ADD_FAILURE() << module << " includes " << testing::PrintToString(includes);
  }
}

// Else what that module includes would hide a circle.
TEST(Includes, LeaveNoFunctionOfTheHostsHeadersToAnotherModule) {
  const std::regex type(R"((?:struct|class) (\w+).*\{.*)");
  // A function, or the type that it is a member of.
  const std::regex function(R"((?=\w)[^(=]*?\b(\w+)(?:::(?:operator )?\w+)?\(.+)");
  std::map<std::string, std::set<fs::path>> headers;  // by what they declare
  std::smatch found;
  VisitSources([&](const fs::path& path, const std::string& line) {
    if (*path.begin() != "Host" || path.extension() != ".h") return;
    if (std::regex_match(line, found, type) || std::regex_match(line, found, function)) headers[found[1]].insert(path);
  });
  EXPECT_GT(headers.size(), 500);
  bool isLocal = false;
  VisitSources([&](const fs::path& path, const std::string& line) {
    if (*path.begin() != "Host" || path.extension() != ".cpp") return;
    if (line == "namespace {" || line == "}  // namespace") isLocal = line == "namespace {";
    if (isLocal || line.starts_with("static") || !std::regex_match(line, found, function)) return;
    const std::set<fs::path>& declaring = headers[found[1]];
    if (declaring.empty() || declaring.contains(fs::path(path).replace_extension(".h"))) return;
    ADD_FAILURE() << path << " defines what " << testing::PrintToString(declaring) << " declares: " << line;
  });
}
