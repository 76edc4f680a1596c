// Screens whose whole content is one template of the same name, for work on that template. When its module is
// loaded again, the screen is built anew.
#pragma once

#include "Host/Actor/Actor.h"

// A handler of ORVO_SCREENTRANSITION for the root template of such a screen. It calls the root's methods
// OnScreenShow with the screen before, and OnScreenHide with the next one.
Value CreateBuilderScreenTransitionHelper(std::string nameOfBuilderScreen);
