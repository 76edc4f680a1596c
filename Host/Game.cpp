/*
 * Brings the engine up, draws its frames and shuts it down, in a fixed order of calls. StartGame
 * comes first: it mounts the assets and loads the scripts, which the other functions build on.
 * QuitGame just sets a flag that IsQuitting reads; the ending itself is a separate call to
 * EndGame.
 */
#include "Host/Game.h"

#include <csignal>

#include "Host/Actor/Drawing.h"
#include "Host/Core/Assets.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Journey/Journey.h"
#include "Host/Managers/Player/Players.h"
#include "Host/Play/GameScreenObject.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "Host/Script/Clock.h"
#include "Host/System/Device.h"
#include "Host/System/Files.h"
#include "Host/System/Heap.h"
#include "Host/System/ModuleFiles.h"
#include "Host/System/Saving.h"
#include "Host/System/Settings.h"

namespace {

void LoadList(const char* list) {
  const Value arguments[] = {FindGlobal(list)};
  const Results loaded = FindGlobal("LoadAll").AsFunction().Call(arguments);
  // LoadAll reports a failure by a false first result, with the reason as the second.
  if (!loaded.first) throw Error(loaded.second.String());
}

}  // namespace

void StartGame(const StartOptions& options) {
  PrepareHeap();
  MountAssets(options.assets);
  if (!options.data.empty()) SetDataFolder(options.data);
  const bool isAlone = LockDataFolder();  // before anything there is read
  if (!options.device.empty() && !ChooseDevice(options.device)) throw Error("unknown device: " + options.device);
  if (!options.language.empty()) ChooseLanguage(options.language);
  else ChooseKeptLanguage();
  AllowDebugUI(options.debugUI);
  SetScreenSize(Device().screenSize);

  Load("ResourceLoader");
  Load("AppSpecificResourceLoader");
  LoadList("EngineScriptFiles");
  LoadSavedConfig();
  LoadList("AppScriptFiles");
  // Thrown this late because the text is translated: by now the language is chosen and both script
  // lists are loaded.
  if (!isAlone) throw Error(Translated("RunningAlready") + "\n" + DataFolder());
  FindGlobal("InitAppSpecificResourceGroups").Call({});
  ShowNotices();
  Clock::OnTick(Saving::Continue);
  LoadPlayers();
  if (!options.firstScreen.empty() && !SwitchToScreen(options.firstScreen)) {
    throw Error("unknown screen: " + options.firstScreen);
  }
}

bool SaveGame() {
  SavePlayers();
  return Saving::Finish();
}

// He has paid for a level that he hasn't got to yet.
static void CallOffLevel() {
  // Without a current screen the cast turns null into null, which counts as not playing.
  const bool isPlaying = dynamic_cast<GameScreenObject*>(CurrentScreenObject());
  if (Journey::BegunGame() && !isPlaying) Journey::CallOff();
}

bool EndGame() {
  // Looks at the current screen, so it must run before the screens are left.
  CallOffLevel();
  LeaveAllScreens();
  KillAllScripts();
  return SaveGame();
}

// The type that a signal handler may write to.
static volatile std::sig_atomic_t isQuitting = false;
void QuitGame() { isQuitting = true; }
void StayInGame() { isQuitting = false; }
bool IsQuitting() { return isQuitting; }

bool DrawGame(Canvas& canvas) {
  canvas.Begin({0, 0, 0});
  if (ScreenObject* screen = CurrentScreenObject()) DrawTree(*screen, canvas);
  return canvas.End();
}
