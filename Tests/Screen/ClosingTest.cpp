// Whatever dialog stands before the player, each of its ways out leads out of it.

#include "Host/Game.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Widgets/ButtonObject.h"
#include "Tests/App/AppDialogs/ClickingTest.h"

namespace {

// Frames of others, and those that go by themselves when what they wait for has come.
const std::set<std::string> kWithoutWays = {
    "Dialog",
    "DialogCommon",
    "LargeLongerDialog",
    "MidSizedDialog",
    "CommonLoginProgressDialogParts",
    "AprilFoolsFixDialog",
    "UpgradeRequiredPrompt",
    "DownloadProgressDialog_AfterQueue",
    "StoreProgressDialog",
    "NoMoreLivesDialog",
    "ClaimDialog"};

// They want a clear answer.
const std::set<std::string> kWithoutEscape = {"AreYouSureQuitDialog", "GoPEventClaimDialog"};

// These lead on first, where that is possible.
const std::set<std::string> kLeadingOn = {"PriceButton", "JumpGateButton"};

class ClosingTest : public ClickingTest {
 protected:
  static std::vector<std::string> Dialogs() {
    std::vector<std::string> names;
    for (const Record::Entry& entry : Resources().Entries()) {
      const std::string name = ToText(entry.key);
      const bool isNamedSo = name.find("Dialog") != name.npos || name.ends_with("Panel") || name.ends_with("Prompt");
      if (!isNamedSo || !TemplateClass(entry.value).IsA(DialogObject::kClass)) continue;
      if (!kWithoutWays.contains(name)) names.push_back(name);
    }
    return names;
  }

  static Actor OpenAlone(const std::string& name) {
    SwitchToScreen("EmptyScreen");
    const Actor dialog = CurrentScreenObject()->StartDialog(name, name, false, {});
    Wait(4000);
    return dialog;
  }

  // The buttons that say of themselves that they close it.
  static std::vector<Actor> WaysOutOf(const Actor& actor) {
    std::vector<Actor> ways;
    if (!actor || !actor.visible) return ways;
    const auto* const button = dynamic_cast<ButtonObject*>(&actor.object());
    const bool closes = button && button->buttonClosesDialog && button->TakesClicks();
    if (closes && !kLeadingOn.contains(ToText(actor.name))) ways.push_back(actor);
    for (const Actor& child : actor.children()) {
      for (const Actor& way : WaysOutOf(child)) ways.push_back(way);
    }
    return ways;
  }
};

}  // namespace

TEST_F(ClosingTest, EveryDialogClosesByEachWayThatItOffers) {
  Debug_ReachLevel(70);
  for (const std::string& name : Dialogs()) {
    const size_t ways = WaysOutOf(OpenAlone(name)).size();
    EXPECT_GT(ways, 0) << name;
    for (size_t way = 0; way < ways + !kWithoutEscape.contains(name); ++way) {
      const Actor dialog = OpenAlone(name);
      const std::vector<Actor> buttons = WaysOutOf(dialog);
      const std::string taken = way < buttons.size() ? ToText(buttons[way].name) : "the escape key";
      if (way < buttons.size()) Tap(buttons[way]);
      else SendKey(KeyNamed("Escape"));
      Wait(1500);
      EXPECT_FALSE(dialog && !dialog.Call("IsStopped")) << name << " by " << taken;
    }
  }
  StayInGame();  // one asked whether to quit
  Log();         // and some miss their data
}
