// The gift button of a leaderboard's row holds an invisible controller. It shows the button for friends, greys it
// while no gift can be sent, and passes its clicks on to the `OnGiftClick` that the row gives the controller.
//
// The row calls InitGiftButtonController from the controller's OnPostSpawn. The button may have a child
// `hasGiftedRecently`, the mark of a recent gift.

#include "Host/Actor/Actor.h"
#include "Host/Managers/Account/Gifts.h"
#include "Host/System/Device.h"
#include "Host/System/Module.h"

MODULE(Gifting)

namespace {

bool IsOnFacebook(const Actor& self) { return self["facebookUserID"].AsValue().IsText(); }

bool WasGiftedRecently(const Actor& self) {
  const Value gift = self["checkForRecentGifting"];
  const Value userId = self["raveUserId"];
  return gift.IsText() && userId.IsText() &&
         Gifting_HasUserIDBeenGiftedRecently(gift.String(), userId.String());
}

void InnerUpdate(Actor self) {
  const Actor button = self.parent();
  if (IsWindows() || !button) return;
  button.visible = IsOnFacebook(self) && self["isCurrentPlayer"] == Value(false);
  const Actor mark = button["hasGiftedRecently"];
  if (!mark) return;
  const bool wasGifted = WasGiftedRecently(self);
  button.active = !wasGifted && !Gifting_IsSendGiftDialogActive();
  mark.visible = wasGifted;
}

// A controller that a template puts into its button is already there when it spawns.
void InitGiftButtonController(Actor self) {
  self.AddObserver("ORVO_ACTOR_PARENT_WILL_CHANGE");
  if (const Actor button = self.parent()) button.AddObserver("ORVO_BUTTONCLICK", self);
  InnerUpdate(self);
}

void OnActorParentWillChange(Actor self, Value event) {
  if (const Actor old = event["oldParent"]) old.object().RemoveObserver("ORVO_BUTTONCLICK", self.object());
  if (const Actor button = event["newParent"]) button.AddObserver("ORVO_BUTTONCLICK", self);
  InnerUpdate(self);
}

void UpdateWithLeaderboardData(Actor self, Value values) {
  for (const char* field : {"isCurrentPlayer", "facebookUserID", "raveUserId"}) self[field] = values[field];
  InnerUpdate(self);
}

void ClearLeaderboardData(Actor self) {
  self["facebookUserID"] = nullptr;
  InnerUpdate(self);
}

void OnButtonClick(Actor self, Value event) {
  if (self.parent() != event["button"]) return;
  if (self.HasMethod("OnGiftClick")) self.Call("OnGiftClick");
  InnerUpdate(self);
}

}  // namespace

TEMPLATE(GiftButtonController) {
  return Table{
      {"resource", "Actor"},
      {"visible", false},
      {"checkForRecentGifting", "Gift_FreeLife"},
      {"InitGiftButtonController", InitGiftButtonController},
      {"OnActorParentWillChange", OnActorParentWillChange},
      {"UpdateWithLeaderboardData", UpdateWithLeaderboardData},
      {"ClearLeaderboardData", ClearLeaderboardData},
      {"InnerUpdate", InnerUpdate},
      {"Tick", InnerUpdate},
      {"OnButtonClick", OnButtonClick},
  };
}
