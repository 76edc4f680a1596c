// The host's part of a fader: once it is there, its parent's alpha goes to the fader's `destAlpha`.

#include "Host/Actor/ActorObject.h"

namespace {

class LinearFaderObject : public ActorObject {
 public:
  void OnBuilt() override {
    if (parent) parent->RampAlpha(FreeField("destAlpha").Number(), FreeField("duration").Number());
  }
};

const ActorClass faderClass("LinearFader", &ActorObject::kClass, NewActor<LinearFaderObject>, {});

}  // namespace
