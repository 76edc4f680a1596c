// A screen on which a developer looks at one dialog or widget by itself. Each call builds it anew, so it shows the
// templates as they are now. These are commands for the console.
#pragma once

#include "Host/Actor/Actor.h"

// Shows what is built from a template's name or by a function, after `functionToCustomizeActor` changed it.
void Edit(Value actorResource = {}, Value functionToCustomizeActor = {});
void EditStop();  // back to the screen before
void EditSetBackground(std::optional<std::string> backgroundName = {});  // a picture, or none
Actor Editing();  // what is shown, while the editor's screen is
