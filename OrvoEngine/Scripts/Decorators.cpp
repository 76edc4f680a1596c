// Sets of methods by which an actor, often a button, follows a setting or the player's sign-in. A template names one
// among its bases and calls its Init method from its own OnPostSpawn.

#include "Host/Actor/Events.h"
#include "Host/Actor/Template.h"
#include "Host/Managers/Account/Authentication.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Services/SignIn.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(Button)

// Following a setting.

namespace {

bool IsOfNewScreen(const Actor& self, const Value& event) {
  return self.screen() && self.screen() == event["newScreen"];
}

// The set for the key's value now, else the one for every other value.
Value GetPropertiesToApply(Actor self) {
  const Value key = self["configKey"], sets = self["configKeyAwareProperties"];
  if (!sets.IsRecord()) return {};
  const Value value = key.IsText() ? CONFIG::RetrieveConst(key) : Value();
  const Value properties = value.IsNone() ? Value() : sets[value];
  return properties.IsNone() ? sets["_default"] : properties;
}

void UpdateConfigKeyAwareView(Actor self) {
  const Value properties = self.Call("GetPropertiesToApply");
  if (properties.IsRecord()) self.ApplyProperties(properties);
}

void UpdateForOwnKey(Actor self, Value event) {
  if (event["configData"]["key"] == self["configKey"]) self.Call("UpdateConfigKeyAwareView");
}

void UpdateForOwnScreen(Actor self, Value event) {
  if (self["updateOnScreenTransitions"] != Value(true)) return;
  if (IsOfNewScreen(self, event)) self.Call("UpdateConfigKeyAwareView");
}

void InitConfigKeyAwareView(Actor self) {
  EventHub().AddObserver("ORVO_SCREENTRANSITION", self.object());
  if (const Value key = self["configKey"]; key.IsText()) CONFIG::AttachObserver(self.object(), key);
  self.Call("UpdateConfigKeyAwareView");
}

}  // namespace

// Gets one of several sets of properties, by the value of the setting `configKey`.
TEMPLATE(ConfigKeyAwareView) {
  return Table{
      {"resource", "Base"},
      {"configKeyAwareProperties", Table{}},
      {"updateOnScreenTransitions", true},
      {"InitConfigKeyAwareView", InitConfigKeyAwareView},
      {"GetPropertiesToApply", GetPropertiesToApply},
      {"UpdateConfigKeyAwareView", UpdateConfigKeyAwareView},
      {"OnConfigUpdate", UpdateForOwnKey},
      {"OnScreenTransition", UpdateForOwnScreen},
  };
}

// Following the sign-in.

namespace {

bool IsHiddenConnectUI(const Actor& self) { return self["isConnectUI"] && !ShouldShowConnectUI(); }

// That of the account, or of its link to the network that the actor is about.
Value GetAuthenticationStatus(Actor self) {
  const std::string status = Authentication_GetAuthenticationStatus();
  if (self["raveLoginType"] != Value("Facebook")) return status;
  return status == "Ready" ? signInService.GetFacebookAccountLinkageStatus() : status;
}

void UpdateAppearance(Actor self) {
  const Value status = self.Call("GetAuthenticationStatus");
  self["lastAuthStatus"] = status;
  if (IsHiddenConnectUI(self)) {
    self.visible = false;
    return;
  }
  const bool isConnecting = status == "Authenticating", isConnected = status == "Ready";
  const Value text = self[isConnecting ? "connectingText" : isConnected ? "logoutText" : "connectText"];
  if (text.IsText() && self["decoratorCanChangeText"] != Value(false)) self.text = text;
  const bool isShown = self[isConnected ? "visibleWhenConnected" : "visibleWhenDisconnected"] == Value(true);
  self.active = !isConnecting && isShown;
  if (!isConnecting) self.visible = isShown;
}

void TryUpdatingAppearance(Actor self) {
  if (IsHiddenConnectUI(self)) self.visible = false;
  else if (self["enableAppearanceUpdates"] != Value(false)) self.Call("UpdateAppearance");
}

// What happens while another screen is shown is caught up with when this one comes back.
void OnStatusChange(Actor self, Value event) {
  const bool isShown = self.screen() && self.screen() == Actor(CurrentScreenObject());
  if (event["receiver"] == self && isShown) self.Call("TryUpdatingAppearance");
}

void OnLinkageStatusChange(Actor self, Value event) {
  if (self["raveLoginType"] == Value("Facebook")) OnStatusChange(self, event);
}

void CatchUpWithStatus(Actor self, Value event) {
  if (IsOfNewScreen(self, event)) self.Call("TryUpdatingAppearance");
}

void InitAuthenticationAwareDecorator(Actor self) {
  for (const char* event : {"ORVO_BASE_AUTHENTICATION_STATUS_CHANGE", "ORVO_MAIN_AUTHENTICATION_STATUS_CHANGE",
                            "ORVO_SCREENTRANSITION", "ORVO_RAVE_FACEBOOK_ACCOUNT_LINKAGE_STATUS_CHANGE"}) {
    EventHub().AddObserver(event, self.object());
  }
  self.Call("TryUpdatingAppearance");
}

}  // namespace

// Shows, hides and names an actor by whether the player is signed in.
TEMPLATE(AuthenticationAwareDecorator) {
  return Table{
      {"resource", "Base"},
      {"enableAppearanceUpdates", true},
      {"visibleWhenConnected", true},
      {"visibleWhenDisconnected", true},
      {"decoratorCanChangeText", false},
      {"isConnectUI", false},
      {"InitAuthenticationAwareDecorator", InitAuthenticationAwareDecorator},
      {"GetAuthenticationStatus", GetAuthenticationStatus},
      {"UpdateAppearance", UpdateAppearance},
      {"TryUpdatingAppearance", TryUpdatingAppearance},
      {"OnScreenTransition", CatchUpWithStatus},
      {"OnBaseAuthenticationStatusChange", OnStatusChange},
      {"OnMainAuthenticationStatusChange", OnStatusChange},
      {"OnRaveFacebookAccountLinkageStatusChange", OnLinkageStatusChange},
  };
}

namespace {

void Connect(Actor self) {
  RaveConnect(As<std::optional<std::string>>(self["raveLoginType"]));
}

}  // namespace

// Makes a button one that signs the player in.
TEMPLATE(FacebookConnectDecorator) {
  return Table{
      {"resource", "AuthenticationAwareDecorator"},
      {"connectingText", STRINGS("Connecting")},
      {"logoutText", STRINGS("Log out")},
      {"connectText", STRINGS("Connect")},
      {"visibleWhenConnected", false},
      {"visibleWhenDisconnected", true},
      {"decoratorCanChangeText", true},
      {"InitFacebookConnectDecorator", [](Actor self) { self.Call("InitAuthenticationAwareDecorator"); }},
      {"InitFacebookConnect", [](Actor self) { self.Call("InitFacebookConnectDecorator"); }},  // its older name
      {"Connect", Connect},
      {"OnButtonClick", OwnClick([](Actor self) { self.Call("Connect"); })},
  };
}
