// The events that actors can observe, each with the method that handles it.

#include "Host/Core/Globals.h"
#include "Host/System/Module.h"

// At load, fills the global EventMap record, with event names as keys and method names as values.
// An actor handles an event by having the method named here, as templates do with
// OnScreenTransition.
MODULE(EventMap)

ON_LOAD {
  // Both columns are plain strings that must match their users to the letter. The method is
  // spelled out because it does not follow from the event by rule: ORVO_KEYDOWN gives OnKeyDown.
  constexpr const char* rows[][2] = {
      {"ORVO_BUTTONCLICK", "OnButtonClick"},
      {"ORVO_SCREENTRANSITION", "OnScreenTransition"},
      {"ORVO_VALUECHANGE", "OnValueChange"},
      {"ORVO_ACTOR_RESIZED", "OnActorResized"},
      {"ORVO_ACTOR_PARENT_WILL_CHANGE", "OnActorParentWillChange"},
      {"ORVO_CONFIG_UPDATE", "OnConfigUpdate"},
      {"ORVO_PLAYERCHANGE", "OnPlayerChange"},
      {"ORVO_KEYDOWN", "OnKeyDown"},
      {"ORVO_WINDOWEVENT", "OnWindowEvent"},
      {"ORVO_NETWORK_STATUS_CHANGE", "OnNetworkStatusChange"},
      {"ORVO_NETWORK_SHELL_STATUS_CHANGE", "OnNetworkShellStatusChange"},
      {"ORVO_FRIEND_PHOTOS_UPDATED", "OnFriendPhotosUpdated"},
      {"ORVO_BASE_AUTHENTICATION_STATUS_CHANGE", "OnBaseAuthenticationStatusChange"},
      {"ORVO_MAIN_AUTHENTICATION_STATUS_CHANGE", "OnMainAuthenticationStatusChange"},
      {"ORVO_RAVE_FACEBOOK_ACCOUNT_LINKAGE_STATUS_CHANGE", "OnRaveFacebookAccountLinkageStatusChange"},
      {"ORVO_PLW_EVENT", "OnPLWEvent"},
  };
  for (const auto& [event, handler] : rows) GlobalRecord("EventMap").Set(event, handler);
}
