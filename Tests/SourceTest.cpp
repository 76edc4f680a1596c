// What the sources themselves keep to: how they include each other, and what they ask for.

#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>
#include <functional>
#include <map>
#include <regex>
#include <set>

namespace fs = std::filesystem;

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
