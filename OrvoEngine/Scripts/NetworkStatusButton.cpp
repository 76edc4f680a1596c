// For developers: the state of the network, and of the shell through which some hosts can be controlled over it.

#include "Host/Actor/Events.h"
#include "Host/Core/Globals.h"
#include "Host/Services/Network.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"
#include "Host/Widgets/ButtonObject.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"

MODULE(Button)

namespace {

std::string NetworkStatusWord() {
  const std::string status = NetworkStatus_GetStatus();
  if (status == "AvailableViaWiFiOrLAN") return "Wi-Fi";
  if (status == "AvailableViaCellular") return "Cellular";
  // A status that is not known here shows as question marks instead of being taken for offline.
  return status == "NotAvailable" ? "Offline" : "???";
}

// Rebuilds the whole text each time, in one of three forms: the state of the network alone where
// the host has no shell, with a line that the shell is inactive, or with the list of its URLs.
void UpdateNetworkText(Actor self) {
  std::string text = "Network: " + NetworkStatusWord();
  const Value isListening = FindGlobal("NetworkShellIsListening");
  // The function is called only when the host defines it; otherwise the shell is not mentioned at
  // all.
  const bool listens = isListening && isListening.Call({});
  if (isListening && !listens) text += "\nNetwork shell inactive";
  if (listens) {
    text += "\nNetwork shell URLs:";
    // Called without a check, so a host that defines NetworkShellIsListening must define
    // NetworkShellGetURLs too. The same holds for the functions that start and stop the shell.
    const Value urls = FindGlobal("NetworkShellGetURLs").Call({});
    for (const Value& url : urls.AsRecord().List()) text += "\n- " + ToText(url);
  }
  // The dark backing is there for the longer text with the URLs; a plain status stands on its
  // shadow alone.
  self["background"].visible = listens;
  self["networkStatusLabel"].text = text;
}

void FollowNetwork(Actor self) {
  self.visible = IsDebugUIAllowed();  // the saved settings, which have a say in it, are read by now
  EventHub().AddObserver("ORVO_NETWORK_STATUS_CHANGE", self.object());
  EventHub().AddObserver("ORVO_NETWORK_SHELL_STATUS_CHANGE", self.object());
  // The observers report changes only, so the first text has to be written here.
  UpdateNetworkText(self);
}

// Leaves the text as it is: updating it is left to the observer of the shell's status.
void ToggleNetworkShell(Actor) {
  const Value isListening = FindGlobal("NetworkShellIsListening");
  if (isListening) FindGlobal(isListening.Call({}) ? "NetworkShellStop" : "NetworkShellStart").Call({});
}

}  // namespace

// The button has no image of its own, so what shows is the label, with the background below it at
// times. The label's zorder of 2 keeps it above the black fill. Both kinds of status change lead
// to the same handler, because the text always covers both.
TEMPLATE(NetworkStatusButton) {
  return Table{
      {"resource", "Button"},
      {"image", ""},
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
