// The engine's buttons, of which the game defines some anew, and the decorators: sets of methods by
// which an actor, often a button, follows a setting or the player's sign-in. A template names one
// among its bases and calls its Init method from its own OnPostSpawn.

#include "OrvoEngine/Scripts/Button.h"

#include "Host/Actor/Events.h"
#include "Host/Actor/Template.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Authentication.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Services/Network.h"
#include "Host/Services/SignIn.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "Host/Widgets/ButtonObject.h"
#include "Host/Widgets/Keys.h"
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
  return Table{
      {"resource", "Actor"},
      {"class", "Button"},
      {"clickSound", ""},
      {"font", "ButtonFont"},
  };
}

ON_LOAD {
  SetGlobal("DefaultButtonFrame_Active", DefaultButtonFrame_Active);
  SetGlobal("DefaultButtonFrame_Disabled", DefaultButtonFrame_Disabled);
  SetGlobal("DefaultButtonFrame_Highlighted", DefaultButtonFrame_Highlighted);
  SetGlobal("DefaultButtonFrame_Pressed", DefaultButtonFrame_Pressed);
}

// Shows a button's shortcut while the pointer rests on it.
TEMPLATE(KeyTip) {
  return Table{
      {"resource", "Actor"},
      {"image", "objKeyTip.png"},
      {"KeyTipLabel", Table{
          {"resource", "Label"},
          {"font", FontOfSize("ButtonFont", 16)},
          {"alignment", Center},
      }},
  };
}

TEMPLATE(RadioButton) { return Table{{"resource", "Button"}, {"class", "RadioButton"}, {"radioButtonGroup", ""}}; }

TEMPLATE(RadioButtonGroup) { return Table{{"resource", "ActorGroup"}, {"class", "RadioButtonGroup"}}; }

TEMPLATE(Grid) { return Table{{"resource", "Actor"}, {"class", "Grid"}, {"cellsize", {40, 20}}, {"margins", {0, 0}}}; }

TEMPLATE(RadioButtonGrid) {
  return Table{{"resource", "Grid"}, {"class", "RadioButtonGrid"}, {"radioButtons", List{}}};
}

// The stock buttons.
ON_LOAD {
  const struct {
    const char* resource;
    const char* image;
    const char* text;
    const char* name;  // of its actors
    int shortcutKey;
    bool enterKey = false;
  } rows[] = {
      {"NextArrowButton",    "btnBlankSmall.png",    ">",       "NextArrowButton",   ORVOKEY_RIGHT},
      {"PrevArrowButton",    "btnBlankSmall.png",    "<",       "PrevArrowButton",   ORVOKEY_LEFT},
      {"CancelButton",       "Button.png",           "cancel",  "CancelButton",      ORVOKEY_c},
      {"YesButton",          "Button.png",           "yes",     "YesButton",         ORVOKEY_y, true},
      {"NoButton",           "Button.png",           "no",      "NoButton",          ORVOKEY_n},
      {"ChangeNameButton",   "Button.small.png",     "rename",  "ChangeNameButton",  ORVOKEY_r},
      {"ClearPlayerButton",  "Button.small.png",     "clear",   "ClearPlayerButton", ORVOKEY_c},
      {"ChangeButton",       "Button.small.png",     "change",  "ChangeButton",      ORVOKEY_c},
      {"UpdateButton",       "Button.small.png",     "update",  "UpdateButton",      ORVOKEY_u},
      {"OkayButton",         "Button.png",           "okay",    "OkayButton",        ORVOKEY_o, true},
      {"OptionsButton",      "Button.png",           "options", "OptionsButton",     ORVOKEY_o},
      {"QuitButton",         "Button.png",           "quit",    "QuitButton",        ORVOKEY_q},
      {"SmallOptionsButton", "Button.small.png",     "options", "OptionsButton",     ORVOKEY_o},
      {"SmallQuitButton",    "Button.small.red.png", "quit",    "QuitButton",        ORVOKEY_q},
      {"NextButton",         "Button.small.red.png", "next",    nullptr,             ORVOKEY_n, true},
      {"PrevButton",         "Button.small.red.png", "prev",    nullptr,             ORVOKEY_BACKSPACE},
  };
  for (const auto& row : rows) {
    const Value properties = Table{
        {"resource", "Button"},
        {"image", row.image},
        {"text", row.text},
        {"shortcutKey", row.shortcutKey},
        {"enterKey", row.enterKey},
    };
    if (row.name) properties.Set("name", row.name);
    if (std::string_view(row.image).starts_with("Button.small")) properties.Set("textWidthLimit", 66);
    DefineTemplate(row.resource, properties);
  }
}

// Shows frame 0 for unchecked and 1 for checked. Its users keep the state and define OnButtonClick.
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
      {"resource", "Button"},
      {"alpha", 0},
      {"text", ""},
      {"image", ""},
      {"clickSound", ""},
      {"clickUpSound", ""},
      {"highlightSound", ""},
      {"isURIHandler", true},
      {"sendButtonClickEventImmediately", true},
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
    const Value urls = FindGlobal("NetworkShellGetURLs").Call({});
    for (const Value& url : urls.AsRecord().List()) text += "\n- " + ToText(url);
  }
  self["background"].visible = listens;
  self["networkStatusLabel"].text = text;
}

void FollowNetwork(Actor self) {
  AddObserver(EventHub(), "ORVO_NETWORK_STATUS_CHANGE", self.object());
  AddObserver(EventHub(), "ORVO_NETWORK_SHELL_STATUS_CHANGE", self.object());
  UpdateNetworkText(self);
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
      {"background", Table{
          {"resource", "Actor"},
          {"color", "Black"},
          {"autoFillParent", true},
          {"visible", false},
          {"alpha", 160},
      }},
      {"networkStatusLabel", Table{
          {"resource", "Label"},
          {"zorder", 2},
          {"text", ""},
          {"alignment", TopLeft},
          {"alignmentOffset", {0, 0}},
          {"fgColor", "White"},
          {"shadowColor", "Black"},
          {"textAlignment", "Left"},
          {"font", Table{
              {"resource", "Font"},
              {"fontName", "fult____.ttf"},
              {"fontSize", 10},
              {"fontStyle", FontStyle("bold")},
          }},
      }},
      {"OnPostSpawn", FollowNetwork},
      {"UpdateText", UpdateNetworkText},
      {"OnNetworkStatusChange", UpdateNetworkText},
      {"OnNetworkShellStatusChange", UpdateNetworkText},
      {"OnButtonClick", OwnClick(ToggleNetworkShell)},
  };
}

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
      {"OnScreenTransition", CatchUpWithStatus},
      {"OnBaseAuthenticationStatusChange", OnStatusChange},
      {"OnMainAuthenticationStatusChange", OnStatusChange},
      {"OnRaveFacebookAccountLinkageStatusChange", OnLinkageStatusChange},
  };
}

namespace {

void Connect(Actor self) {
  using Text = std::optional<std::string>;
  if (RAVE) RaveConnect(As<Text>(self["raveLoginType"]), As<Text>(self["analyticsTag"]));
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
