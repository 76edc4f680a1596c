// The children of the template MapScreen that have files of their own.
#pragma once

#include "Host/Actor/Actor.h"

Value EdgeButtons();
Value DeveloperControls();
