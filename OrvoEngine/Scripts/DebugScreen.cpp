// A developer's page of settings and actions, reached with `screen DebugScreen` on the console. The game fills it by
// defining DebugScreenScrollableContent anew, out of the rows, buttons and check boxes here.

#include "Host/Actor/Actor.h"
#include "Host/Actor/Events.h"
#include "Host/Core/Log.h"
#include "Host/Guide/Prompts.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"

// Builds the page from nested tables, with free functions supplying the behaviour. Check boxes
// read and flip settings through the config; rows are stacked once their container has spawned.
// The page's transition handler keeps the name of the screen it came from on the screen object,
// where the back button finds it. Separately, a hub listener set at load finds two buttons by name
// and connects them each time this page is current.
MODULE(DebugScreen)

TEMPLATE(DebugScreenFont) { return Table{{"resource", "Font"}, {"fontName", "fult____.ttf"}, {"fontSize", 14}}; }

TEMPLATE(DebugScreenLabel) {
  return Table{{"resource", "Label"}, {"fgColor", "White"}, {"font", FontOfSize("DebugScreenFont", 28)}};
}

TEMPLATE(DebugScreenTitle) {
  return Table{
      {"resource", "DebugScreenLabel"},
      {"font", FontOfSize("DebugScreenFont", 20)},
      {"alignment", MidLeft},
      {"alignmentOffset", {0, 0}},
      {"widthLimit", 260},
  };
}

// The text limit of 250 leaves 30 of the button's 280 units free. The height equals that of a
// DebugOption row, so a button fills its row from top to bottom.
TEMPLATE(DebugButton) {
  return Table{
      {"resource", "Button"},
      {"image", "button_big_white.png"},
      {"color", "#5a48b8"},  // or the white text would be lost on the white picture
      {"size", {280, 40}},
      {"fgColor", "White"},
      {"font", FontOfSize("DebugScreenFont", 24)},
      {"textWidthLimit", 250},
      {"alignment", MidLeft},
      {"alignmentOffset", {0, 0}},
  };
}

namespace {

// Frame 1 means that the setting counts as true; frame 0 covers everything else, including a
// `configKey` that is not text. The config is read anew on each call, so this also brings a box up
// to date after a change made elsewhere.
void ShowSetting(Actor box) {
  const Value key = box["configKey"];
  box.frame = key.IsText() && Config().Get(key) ? 1 : 0;
}

void FlipSetting(Actor box) {
  if (const Value key = box["configKey"]; key.IsText()) {
    // The negation is stored, so the setting becomes a plain boolean whatever kind of value it
    // held before.
    CONFIG::Store(key, !Config().Get(key));
    LogLine(key.String() + " == " + ToText(Config().Get(key)));
    // This must follow the store, or the flipped value would not be in what is written.
    WriteConfig();
  }
  // The frame is derived from the config again rather than toggled, so box and setting cannot
  // drift apart.
  ShowSetting(box);
}

}  // namespace

// Shows and flips the setting that its `configKey` names.
TEMPLATE(DebugCheckBox) {
  return Table{
      {"resource", "CheckBox"},
      {"alignment", MidRight},
      {"alignmentOffset", {0, 0}},
      {"UpdateVisibility", ShowSetting},
      {"OnPostSpawn", ShowSetting},
      {"OnButtonClick", OwnClick(FlipSetting)},
      {"OnScreenTransition", [](Actor self, Value event) {
         // Another screen may have changed the setting in the meantime, so the box looks again
         // when its own screen is the one coming in.
         if (self.screen() == event["newScreen"]) ShowSetting(self);
       }},
      {"OnWindowEvent", [](Actor self, Value event) {
         if (event["eventName"] == "SDL_WINDOWEVENT_RESTORED") ShowSetting(self);
       }},
  };
}

// An invisible row: alpha 0 hides its black. Centred at the top, it leaves 10 units free at either
// side of the screen. DebugScreenTitle aligns to its left end and DebugCheckBox to its right.
TEMPLATE(DebugOption) {
  return Table{
      {"resource", "Actor"},
      {"color", "Black"},
      {"alpha", 0},
      {"size", {ScreenSize().x - 20, 40}},
      {"alignment", MidTop},
  };
}

namespace {

// Gives each child an offset equal to the heights and gaps of those before it: three rows of 40
// land at 0, 50 and 100. This expects children that align to the top, as DebugOption does. It runs
// when the container has spawned, so a child added or resized later needs another call.
void StackChildren(Actor self) {
  constexpr double kGap = 10;
  double y = 0;
  for (const Actor& child : self.children()) {
    child.alignmentOffset = {0, y};
    y += child.height + kGap;
  }
}

bool RememberPreviousScreen(Actor root, Value event) {
  const Value old = event["oldScreen"];
  // The name is kept, not the screen itself, because SwitchToScreen goes by name. With no old
  // screen the field is cleared, and GoBack then falls back to MapScreen.
  root.screen()["previousScreen"] = old ? old["name"] : Value();
  return true;
}

void GoBack(Actor button) {
  const Value previous = button.screen()["previousScreen"];
  SwitchToScreen(previous ? previous : "MapScreen");
}

}  // namespace

// A new definition of DebugScreenScrollableContent should keep this as its resource and list its
// rows in `children`; the stacking then comes with it.
TEMPLATE(DebugScreenScrollableContentBase) {
  return Table{{"resource", "Actor"}, {"autoFillParent", true}, {"children", List{}}, {"OnPostSpawn", StackChildren}};
}

TEMPLATE(DebugScreenScrollableContent) { return Table{{"resource", "DebugScreenScrollableContentBase"}}; }

TEMPLATE(DebugScreen) {
  return Table{
      {"class", "Actor"},
      {"color", "Black"},
      {"deviceOrientation", "Portrait"},
      {"autoFillParent", true},
      {"navigationBarBackground", Table{
          {"resource", "Actor"},
          {"color", "#1A046D"},
          {"size", {ScreenSize().x, 40}},
          {"alignment", TopLeft},
          {"layer", 1},
          {"backButton", Table{
              {"resource", "DebugButton"},
              {"image", "button_mediumsmall_white.png"},
              {"text", "Back..."},
              {"alignment", MidLeft},
              {"alignmentOffset", {10, 0}},
              {"OnButtonClick", OwnClick(GoBack)},
          }},
          {"NetworkStatusButton", Table{
              {"resource", "NetworkStatusButton"},
              {"alignment", TopRight},
              {"alignmentOffset", {0, 0}},
          }},
      }},
      {"ScrollContent", Table{
          {"resource", "Actor"},
          {"class", "ScrollableArea"},
          {"color", "Black"},
          {"autoFillParent", true},
          {"scrollableBackground", Table{{"resource", "DebugScreenScrollableContent"}}},
      }},
      {"OnScreenTransition", RememberPreviousScreen},
  };
}

// Two buttons work only where the controls of developers are allowed.

namespace {

void RegisterForNotifications() {
  PromptForUserNotificationRegistration("DebugScreen");
}

// The log line has to come first: abort ends the process at once, without unwinding the stack or
// running destructors.
void Crash() {
  LogLine("The debug screen asked for a crash.");
  std::abort();
}

// A missing button is no error, since the page's content decides whether it exists. The handler is
// assigned, not added, so repeated visits leave just one.
void Connect(const Actor& button, void (*action)()) {
  if (!button) return;
  button.active = IsDebugUIAllowed();
  button["OnButtonClick"] = MakeFunction(action);
}

// The listener takes no event and runs on transitions to other screens too, so it asks for the
// current screen and leaves early unless it is this page.
void OnScreenTransition() {
  const Actor screen = CurrentScreenObject();
  if (!screen || screen.name != Value("DebugScreen")) return;
  Connect(screen.FindChild("RegisterForNotifications"), RegisterForNotifications);
  Connect(screen.FindChild("CrashTestButton"), Crash);
}

}  // namespace

ON_LOAD { ListenToHub("ORVO_SCREENTRANSITION", OnScreenTransition); }
