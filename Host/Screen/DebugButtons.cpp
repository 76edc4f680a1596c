/*
 * Listens for screen transitions and, when the debug screen has come up, ties its two buttons to
 * their actions, active only as far as IsDebugUIAllowed permits at that moment.
 */
#include "Host/Screen/DebugButtons.h"

#include <cstdlib>

#include "Host/Actor/Actor.h"
#include "Host/Actor/Events.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Prompts.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Device.h"

namespace {

void RegisterForNotifications() {
  if (USER_NOTIFICATIONS) USER_NOTIFICATIONS->PromptForUserNotificationRegistration("DebugScreen");
}

void Crash() {
  LogLine("The debug screen asked for a crash.");
  std::abort();
}

void Connect(const Actor& button, void (*action)()) {
  if (!button) return;
  button.active = IsDebugUIAllowed();
  button["OnButtonClick"] = MakeFunction(action);
}

// The buttons are looked up anew at each transition, and Connect passes over one that the screen
// lacks.
void OnScreenTransition() {
  const Actor screen = CurrentScreenObject();
  if (!screen || screen.name != Value("DebugScreen")) return;
  Connect(screen.FindChild("RegisterForNotifications"), RegisterForNotifications);
  Connect(screen.FindChild("CrashTestButton"), Crash);
}

}  // namespace

void AnswerDebugButtons() { ListenToHub("ORVO_SCREENTRANSITION", OnScreenTransition); }
