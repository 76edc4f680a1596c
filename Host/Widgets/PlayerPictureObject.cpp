// A player's picture. One that is larger than its `goalSize` is shown smaller, in its proportions.

#include "Host/Actor/ActorObject.h"

static const ActorClass playerPictureClass(
    "PlayerPicture", &ActorObject::kClass, NewActor<ActorObject>,
    {AccessRow<&ActorObject::MaxDimensions, &ActorObject::SetMaxDimensions>("goalSize")});
