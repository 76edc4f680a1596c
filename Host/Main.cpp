// Starts the game in a window, or without one for tests and pictures.

#include <SDL.h>
#include <fcntl.h>
#include <unistd.h>

#include <csignal>
#include <cstdlib>
#include <filesystem>
#include <iostream>
#include <random>

#include "Host/Console/Console.h"
#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Host/Core/Random.h"
#include "Host/Game.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Device.h"
#include "Host/Window/Window.h"

namespace {

// ./play prints these lines from here, since it may be asked before the game is built.
constexpr const char* kUsage =
    "rillane [OPTION]...\n"
    "  --language CODE    a language by its code, such as de or ja; else the system's\n"
    "  --data FOLDER      the folder of the player's settings and progress\n";
constexpr const char* kDevelopersUsage =
    "  --device FAMILY    the device whose layout is shown: pc, ipad, iphone5, iphoneX, android, ...\n"
    "  --screen NAME      the first screen\n"
    "  --headless         no window: reads console commands from standard input; `help` lists them\n"
    "  --debug-ui         shows the controls of developers, which players never see\n";

std::string Usage() { return std::string(kUsage) + (IsAppDistributionPublicRelease() ? "" : kDevelopersUsage); }

struct Options : StartOptions {
  bool headless = false;
  bool help = false;
};

// The folder that holds App and OrvoEngine: the repository above the program's own folder, or where it is installed.
std::string AssetsFolder() {
  const std::filesystem::path program = std::filesystem::read_symlink("/proc/self/exe");
  for (std::filesystem::path above = program.parent_path(); above.has_relative_path(); above = above.parent_path()) {
    for (const std::filesystem::path& folder : {above, above / "share/games/rillane"}) {
      if (std::filesystem::exists(folder / "App" / "Scripts")) return folder;
    }
  }
  throw Error("the game's folder App was not found near " + program.string());
}

void ReadOptions(int count, char** arguments, Options& options) {
  options.assets = AssetsFolder();
  for (int i = 1; i < count; ++i) {
    const std::string name = arguments[i];
    const auto value = [&]() -> std::string {
      if (i + 1 == count) throw Error(name + " needs a value\n" + Usage());
      return arguments[++i];
    };
    const auto isDevelopers = [&](const char* option) { return name == option && !IsAppDistributionPublicRelease(); };
    if (name == "--help") options.help = true;
    else if (name == "--language") options.language = value();
    else if (name == "--data") options.data = value();
    else if (isDevelopers("--device")) options.device = value();
    else if (isDevelopers("--screen")) options.firstScreen = value();
    else if (isDevelopers("--headless")) options.headless = true;
    else if (isDevelopers("--debug-ui")) options.debugUI = true;
    else throw Error("unknown option " + name + "\n" + Usage());
  }
}

// A closed pipe or terminal ends the game in good order, so that it is saved, unless it was started with `nohup`.
void HandleSignals() {
  struct sigaction quit = {}, before = {};
  quit.sa_handler = [](int) { QuitGame(); };
  for (const int signal : {SIGHUP, SIGPIPE}) {
    sigaction(signal, &quit, &before);
    if (before.sa_handler == SIG_IGN) sigaction(signal, &before, nullptr);
  }
}

// Who starts the game by its icon sees no terminal.
void ShowError(const char* text) {
  if (open("/dev/tty", O_RDONLY) < 0) SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, "Rillane", text, nullptr);
}

}  // namespace

int main(int count, char** arguments) {
  Options options;
  try {
    ReadOptions(count, arguments, options);
    if (options.help) {
      std::cout << Usage();
      return 0;
    }
    HandleSignals();
    SetFaultEcho(true);
    // Without a window every run is the same, unless the console names a seed.
    if (!options.headless) SeedRandom(std::random_device()());
    StartGame(options);
    if (!options.language.empty() && options.language != GetUserPreferredSupportedLanguageCode()) {
      std::cerr << "There is no language \"" << options.language << "\"; the game speaks English." << std::endl;
    }
    bool allWell = true, isSaved = false;
    if (options.headless) {
      const std::unique_ptr<Canvas> canvas = Canvas::InMemory(ScreenSize(), 2);
      allWell = RunConsole(std::cin, std::cout, canvas.get());
      isSaved = EndGame();
    } else {
      isSaved = RunWindow();
    }
    if (!isSaved) std::cerr << "The last progress was not saved." << std::endl;
    return allWell && isSaved ? 0 : 1;
  } catch (const std::exception& error) {
    std::cerr << error.what() << std::endl;
    if (!options.headless) ShowError(error.what());
    return 1;
  }
}
