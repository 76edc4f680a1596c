// The engine's buttons, of which the game defines some anew, and the decorators: sets of methods by
// which an actor, often a button, follows a setting or the player's sign-in. A template names one
// among its bases and calls its Init method from its own OnPostSpawn.

#include "OrvoEngine/Scripts/Button.h"

#include "Host/Actor/Events.h"
#include "Host/Actor/Template.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Module.h"
#include "Host/Managers/Network.h"
#include "Host/Managers/SignIn.h"
#include "Host/Screen/Keys.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Device.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(Button)

Value OwnClick(void (*handle)(Actor button)) {
  return MakeFunction([handle](Actor self, Value event) {
    if (self != event["button"]) return false;
    handle(self);
    return true;
  });
}

TEMPLATE(Button) {
  return Table{{"resource", "Actor"}, {"class", "Button"}, {"clickSound", ""}, {"font", "ButtonFont"}};
}

TEMPLATE(KeyTip) {
  return Table{
      {"resource", "Actor"},
      {"image", "objKeyTip.png"},
      {"KeyTipLabel", Table{{"resource", "Label"}, {"font", FontOfSize("ButtonFont", 16)}, {"alignment", Center}}},
  };
}

TEMPLATE(RadioButton) { return Table{{"resource", "Button"}, {"class", "RadioButton"}, {"radioButtonGroup", ""}}; }

TEMPLATE(RadioButtonGroup) { return Table{{"resource", "ActorGroup"}, {"class", "RadioButtonGroup"}}; }

TEMPLATE(Grid) { return Table{{"resource", "Actor"}, {"class", "Grid"}, {"cellsize", {40, 20}}, {"margins", {0, 0}}}; }

TEMPLATE(RadioButtonGrid) {
  return Table{{"resource", "Grid"}, {"class", "RadioButtonGrid"}, {"radioButtons", List{}}};
}

ON_LOAD {
  const struct {
    const char* name;
    const char* image;
    const char* text;
    int shortcut;
    bool enterKey = false;
    const char* instanceName = nullptr;  // else the template's own
  } rows[] = {
      {"NextArrowButton", "btnBlankSmall.png", ">", ORVOKEY_RIGHT},
      {"PrevArrowButton", "btnBlankSmall.png", "<", ORVOKEY_LEFT},
      {"CancelButton", "Button.png", "cancel", ORVOKEY_c},
      {"YesButton", "Button.png", "yes", ORVOKEY_y, true},
      {"NoButton", "Button.png", "no", ORVOKEY_n},
      {"ChangeNameButton", "Button.small.png", "rename", ORVOKEY_r},
      {"ClearPlayerButton", "Button.small.png", "clear", ORVOKEY_c},
      {"ChangeButton", "Button.small.png", "change", ORVOKEY_c},
      {"UpdateButton", "Button.small.png", "update", ORVOKEY_u},
      {"OkayButton", "Button.png", "okay", ORVOKEY_o, true},
      {"OptionsButton", "Button.png", "options", ORVOKEY_o},
      {"QuitButton", "Button.png", "quit", ORVOKEY_q},
      {"SmallOptionsButton", "Button.small.png", "options", ORVOKEY_o, false, "OptionsButton"},
      {"SmallQuitButton", "Button.small.red.png", "quit", ORVOKEY_q, false, "QuitButton"},
      {"NextButton", "Button.small.red.png", "next", ORVOKEY_n, true, ""},
      {"PrevButton", "Button.small.red.png", "prev", ORVOKEY_BACKSPACE, false, ""},
  };
  for (const auto& row : rows) {
    const Value properties = Table{
        {"resource", "Button"},
        {"image", row.image},
        {"text", row.text},
        {"shortcutKey", row.shortcut},
        {"enterKey", row.enterKey}};
    const std::string name = row.instanceName ? row.instanceName : row.name;
    if (!name.empty()) properties.Set("name", name);
    DefineTemplate(row.name, properties);
  }
}

// Shows frame 0 for unchecked and 1 for checked. Its users keep the state and handle the click.
TEMPLATE(CheckBox) {
  return Table{
      {"resource", "Button"},
      {"text", ""},
      {"image", "boxCheck.check.png"},
      {"useFrames", false},
      {"font", Table{{"resource", "ButtonFont"}}},
      {"clickSound", FindGlobal("buttonClickSound")},
  };
}

// Through such a button the host opens links, by simulated clicks.
TEMPLATE(URIResponseButton) {
  return Table{
      {"resource", "Button"}, {"alpha", 0},           {"text", ""},
      {"image", ""},          {"clickSound", ""},     {"clickUpSound", ""},
      {"highlightSound", ""}, {"isURIHandler", true}, {"sendButtonClickEventImmediately", true},
  };
}

// For developers: the state of the network, and of the shell through which some hosts can be
// controlled over it.

namespace {

std::string NetworkStatusWord() {
  const std::string status = NetworkStatus_GetStatus();
  if (status == "AvailableViaWiFiOrLAN") return "Wi-Fi";
  if (status == "AvailableViaCellular") return "Cellular";
  return status == "NotAvailable" ? "Offline" : "???";
}

void UpdateNetworkText(Actor self) {
  std::string text = "Network: " + NetworkStatusWord();
  const Value isListening = FindGlobal("NetworkShellIsListening");
  const bool listens = isListening && isListening.Call({});
  if (isListening && !listens) text += "\nNetwork shell inactive";
  if (listens) {
    text += "\nNetwork shell URLs:";
    for (const Value& url : FindGlobal("NetworkShellGetURLs").Call({}).AsRecord().List()) text += "\n- " + ToText(url);
  }
  self["background"].visible = listens;
  self["networkStatusLabel"].text = text;
}

void ToggleNetworkShell(Actor) {
  const Value isListening = FindGlobal("NetworkShellIsListening");
  if (isListening) FindGlobal(isListening.Call({}) ? "NetworkShellStop" : "NetworkShellStart").Call({});
}

}  // namespace

TEMPLATE(NetworkStatusButton) {
  return Table{
      {"resource", "Button"},
      {"image", ""},
      {"visible", IsDebugUIAllowed()},
      {"size", {140, 60}},
      {"background",
       Table{{"resource", "Actor"}, {"color", "Black"}, {"autoFillParent", true}, {"visible", false}, {"alpha", 160}}},
      {"networkStatusLabel",
       Table{{"resource", "Label"},
             {"zorder", 2},
             {"text", ""},
             {"alignment", TopLeft},
             {"alignmentOffset", {0, 0}},
             {"fgColor", "White"},
             {"shadowColor", "Black"},
             {"textAlignment", "Left"},
             {"font", Table{{"resource", "Font"},
                            {"fontName", "fult____.ttf"},
                            {"fontSize", 10},
                            {"fontStyle", FontStyle("bold")}}}}},
      {"UpdateText", UpdateNetworkText},
      {"OnNetworkStatusChange", UpdateNetworkText},
      {"OnNetworkShellStatusChange", UpdateNetworkText},
      {"OnButtonClick", OwnClick(ToggleNetworkShell)},
      {"OnPostSpawn",
       [](Actor self) {
         for (const char* event : {"ORVO_NETWORK_STATUS_CHANGE", "ORVO_NETWORK_SHELL_STATUS_CHANGE"})
           AddObserver(EventHub(), event, self.object());
         UpdateNetworkText(self);
       }},
  };
}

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
  if (const Value properties = self.Call("GetPropertiesToApply"); properties.IsRecord())
    self.ApplyProperties(properties);
}

void InitConfigKeyAwareView(Actor self) {
  AddObserver(EventHub(), "ORVO_SCREENTRANSITION", self.object());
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
      {"OnConfigUpdate",
       [](Actor self, Value event) {
         if (event["configData"]["key"] == self["configKey"]) self.Call("UpdateConfigKeyAwareView");
       }},
      {"OnScreenTransition",
       [](Actor self, Value event) {
         if (IsOfNewScreen(self, event) && self["updateOnScreenTransitions"] == Value(true))
           self.Call("UpdateConfigKeyAwareView");
       }},
  };
}

namespace {

bool IsHiddenConnectUI(const Actor& self) { return self["isConnectUI"] && !ShouldShowConnectUI(); }

// That of the account, or of its link to the network that the actor is about.
Value GetAuthenticationStatus(Actor self) {
  const std::string status = Authentication_GetAuthenticationStatus();
  if (self["raveLoginType"] != Value("Facebook")) return status;
  if (!RAVE) return "Error";
  return status == "Ready" ? RAVE->GetFacebookAccountLinkageStatus() : status;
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
  if (event["receiver"] == self && self.screen() && self.screen() == Actor(CurrentScreenObject()))
    self.Call("TryUpdatingAppearance");
}

void InitAuthenticationAwareDecorator(Actor self) {
  for (const char* event : {"ORVO_BASE_AUTHENTICATION_STATUS_CHANGE", "ORVO_MAIN_AUTHENTICATION_STATUS_CHANGE",
                            "ORVO_SCREENTRANSITION", "ORVO_RAVE_FACEBOOK_ACCOUNT_LINKAGE_STATUS_CHANGE"}) {
    AddObserver(EventHub(), event, self.object());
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
      {"OnScreenTransition",
       [](Actor self, Value event) {
         if (IsOfNewScreen(self, event)) self.Call("TryUpdatingAppearance");
       }},
      {"OnBaseAuthenticationStatusChange", OnStatusChange},
      {"OnMainAuthenticationStatusChange", OnStatusChange},
      {"OnRaveFacebookAccountLinkageStatusChange",
       [](Actor self, Value event) {
         if (self["raveLoginType"] == Value("Facebook")) OnStatusChange(self, event);
       }},
  };
}

namespace {

void InitFacebookConnect(Actor self) { self.Call("InitAuthenticationAwareDecorator"); }

void Connect(Actor self) {
  if (RAVE)
    RaveConnect(
        As<std::optional<std::string>>(self["raveLoginType"]), As<std::optional<std::string>>(self["analyticsTag"]));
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
      {"InitFacebookConnectDecorator", InitFacebookConnect},
      {"InitFacebookConnect", InitFacebookConnect},  // its older name
      {"Connect", Connect},
      {"OnButtonClick", OwnClick([](Actor self) { self.Call("Connect"); })},
  };
}
