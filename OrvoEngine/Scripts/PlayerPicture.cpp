// Pictures of players. Friends' photos arrive from the network when they like.

#include "Host/Actor/Actor.h"
#include "Host/Actor/Events.h"
#include "Host/System/Module.h"
#include "Host/System/ModuleFiles.h"

MODULE(PlayerPicture)

namespace {

void UpdatePhoto(Actor self) {
  const Value name = self["photoName"];
  // A photo may be named before it has arrived. Until then the default image stands in, and
  // OnFriendPhotosUpdated tries again.
  const bool isThere = name.IsText() && HasResourceInfo(name.String());
  self.image = isThere ? name : self["defaultImage"].AsValue();
}

void SetPhotoName(Actor self, Value name) {
  self["photoName"] = name;
  // Called by name on the actor, so a template that brings its own `UpdatePhoto` has that one
  // used.
  self.Call("UpdatePhoto");
}

void OnFriendPhotosUpdated(Actor self) {
  // Without a photo's name the default image is right already, whatever has arrived.
  if (self["photoName"].AsValue().IsText()) self.Call("UpdatePhoto");
}

}  // namespace

TEMPLATE(PlayerPicture) { return Table{{"resource", "Actor"}, {"class", "PlayerPicture"}, {"goalSize", {100, 100}}}; }

TEMPLATE(RemotePlayerPicture) {
  return Table{
      {"resource", "Actor"},
      {"OnPostSpawn", [](Actor self) { EventHub().AddObserver("ORVO_FRIEND_PHOTOS_UPDATED", self.object()); }},
      {"SetPhotoName", SetPhotoName},
      {"UpdatePhoto", UpdatePhoto},
      {"OnFriendPhotosUpdated", OnFriendPhotosUpdated},
  };
}
