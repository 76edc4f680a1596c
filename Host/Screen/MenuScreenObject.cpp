// The main menu's part of the host: what its signs and buttons lead to.

#include <ctime>

#include "Host/Actor/Template.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/TimeOfDay.h"

namespace {

class MenuScreenObject : public ScreenObject {
 public:
  std::vector<Value> HookData() override {
    const std::time_t now = DeviceTime();
    return {std::localtime(&now)->tm_hour, FindGlobal("GetCurrentLand").Call({})};
  }
  void OnShown() override { Refresh(HookData()); }

  void ShowOptionsDialog() { Open("OptionsDialog"); }
  void ShowShareSequence() { Open("ShareDialog"); }
  void GoAwards() { Open("AwardsDialog"); }
  void ShowPlayerDialog() { Open("PlayerDialog"); }
  void StartCustomGame() { Open("CustomGameDialog"); }
  void ShowHelp() {
    if (FindGlobal("HelpScripts.menuHelp")) ::ShowHelp("ShowHelpBubbleSequence", {{"menuHelp", this}});
    else Open("HelpDialog");
  }
  void OnSimulatorFinish() {}  // the menu has no daily challenge to go on with

  void GoMap() {
    if (SwitchToScreen("MapScreen")) return;
    RunHook("Preshow_", name, *this, HookData());  // the menu goes on as before
    Open("MapScreen");
  }

  // What the template leaves to the host.
  bool OnClickWithin(ActorObject& button) override {
    if (button.name == "playQuestButton") Leave("GoMap");
    else if (button.name == "DebugLanguageButton") Open("DebugLanguageDialog");
    else return false;
    return true;
  }

 private:
  // A part of the game that isn't there yet says so.
  void Open(const char* dialog) {
    const bool exists = FindTemplate(dialog).IsRecord();
    if (!exists) LogLine(std::string("The menu leads to ") + dialog + ", which does not exist yet.");
    StartDialog(exists ? dialog : "NotYetDialog", dialog, false);
  }
};

using M = MenuScreenObject;

const ActorClass menuClass(
    "MenuScreen", &ScreenObject::kClass, NewActor<M>, {},
    {MethodRow<&M::ShowOptionsDialog>("ShowOptionsDialog"), MethodRow<&M::ShowShareSequence>("ShowShareSequence"),
     MethodRow<&M::GoAwards>("GoAwards"), MethodRow<&M::ShowPlayerDialog>("ShowPlayerDialog"),
     MethodRow<&M::StartCustomGame>("StartCustomGame"), MethodRow<&M::ShowHelp>("ShowHelp"),
     MethodRow<&M::GoMap>("GoMap"), MethodRow<&M::OnSimulatorFinish>("OnSimulatorFinish")});

}  // namespace
