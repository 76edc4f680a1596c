// The switch for being told when the lives are full, and its dialog. It only keeps the choice: nothing is sent.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Button.h"

MODULE(AppDialogs)

namespace {

constexpr const char* kSetting = "LocalNotifications_PlayerEnabledForFullLives";

// The knob stands in the place of the word that doesn't hold.
void SetSwitchedOn(Actor self, bool isOn) {
  self["switchedOn"] = isOn;
  self["On"].visible = isOn;
  self["Off"].visible = !isOn;
  self["Switch"].alignmentOffset = {isOn ? -21.0 : 21.0, 0};
}

void Flip(Actor self) {
  SetSwitchedOn(self, !self["switchedOn"]);
  self.object().PostEvent("ORVO_VALUECHANGE", {});
}

Value Word(const char* key, double x) {
  return PlacedText("AppDialogLabel", key, Center, {x, -1}, Table{{"fontSize", 17}, {"widthLimit", 30}});
}

void ShowIfAllowed(Actor self) {
  self.visible = CONFIG::RetrieveConst("LocalNotifications_AllowedForFullLives") == true;
}

void ShowSetting(Actor self) { SetSwitchedOn(self, Config().Get(kSetting) != false); }

void FollowSetting(Actor self) {
  ShowIfAllowed(self);
  ShowSetting(self);
  CONFIG::AttachObserver(self.object(), kSetting);
  self.AddObserver("ORVO_VALUECHANGE");
}

void KeepSetting(Actor self) {
  CONFIG::Store(kSetting, self["switchedOn"]);
  WriteConfig();
}

}  // namespace

// A tap flips `switchedOn` and tells the observers of ORVO_VALUECHANGE.
TEMPLATE(OnOffSwitch) {
  return Table{
      {"resource", "AppButton"},
      {"image", "OnOffSwitchBackground.png"},
      {"size", {84, 32}},
      {"OnButtonClick", OwnClick(Flip)},
      {"Off", Word("Off", -21)},
      {"On", Word("On", 21)},
      {"Switch", PlacedImage("OnOffSwitchForeground.png", Center, {21, 0}, Table{{"zorder", 1}})},
  };
}

TEMPLATE(NotificationSwitch) {
  return Table{
      {"resource", "OnOffSwitch"},
      {"OnPostSpawn", FollowSetting},
      {"OnValueChange", KeepSetting},
      {"OnConfigUpdate", ShowSetting},
  };
}

TEMPLATE(NotificationLabel) { return Table{{"resource", "AppDialogSmallLabel"}, {"OnPostSpawn", ShowIfAllowed}}; }

TEMPLATE(NotificationsDialog) {
  return AsSmall(TitledDialog("Notifications", Table{
      {"resource", "LivesDialog"},
      {"GetNotificationSwitch", Placed("NotificationSwitch", Center, {0, -40})},
      {"GetNotificationLabel",
       PlacedText("NotificationLabel", "Get Lives Notification", Center, {0, 40}, Wrapped(260, 110))},
  }));
}
