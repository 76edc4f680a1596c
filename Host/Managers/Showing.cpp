/*
 * Reaches texts and levels through the scripts' globals and dialogs through the current screen,
 * and shows NotYetDialog for whatever can't be opened.
 */
#include "Host/Managers/Showing.h"

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Screen/ScreenObject.h"

std::string Translated(std::string_view key) { return FindGlobal("STRINGS").Call({key}).String(); }

void ShowDialog(std::string_view name, const std::vector<Value>& data) {
  if (ScreenObject* const screen = CurrentScreenObject()) screen->StartDialog(name, name, false, data);
}

void PlayLevel(const std::string& level) {
  // The player is entered into the level before the script gets to run. He is entered as well when
  // there is no StartLevel and only the dialog comes.
  PLAYER_MGR->GetCurrentPlayer(1)->EnterLevel(LevelSpot::Of(level));
  if (const Value start = FindGlobal("StartLevel")) start.Call({level});
  else ShowDialog("NotYetDialog");
}

void ShowOutsidePage(std::string_view what) {
  LogLine("This build can't open an outside page: " + std::string(what));
  ShowDialog("NotYetDialog");
}

void OpenWebPage(std::string address) { ShowOutsidePage(address); }

static const Publish publishing{{"OpenWebPage", OpenWebPage}};
