// In which order a screen's actors are drawn: by layer first, over the whole screen; within a layer by
// z-order among siblings, then in the order in which they were made. Children with a negative z-order lie
// behind their parent's own picture. A dialog holds layers of its own; those of the topmost dialog that are above the
// dialogs' own count among the screen's.
#pragma once

#include <vector>

#include "Host/Actor/ActorObject.h"

// Of what belongs to the window and not to its screen: it lies above everything, and is also seen beside the screen.
constexpr int kWindowLayer = kDialogLayer + 100;

int LayerOfTopmostDialog(const ActorObject& dialog);

void DrawTree(ActorObject& root, Canvas& canvas);

// What is visible and not clipped away at that point, the foremost first: so a click finds its target.
std::vector<Ref<ActorObject>> FrontToBack(ActorObject& root, Point at);
