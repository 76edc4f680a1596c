// Shows the help bubbles of the catalogue `HelpScripts`, each by its category and key. A bubble takes the place of the
// one that is up, and goes with the player's next tap.
#pragma once

#include <string_view>

#include "Host/Actor/Actor.h"

// It points at the target, unless its entry names a place of its own. The argument fills the "%s" of its text.
void ShowBubble(std::string_view category, std::string_view key, const Actor& target = {}, const Value& argument = {});

// Only to a player who hasn't closed it before. True when it is shown now.
bool ShowBubbleOnce(std::string_view category, std::string_view key, const Actor& target = {},
                    const Value& argument = {});

// The bubbles of a category that is a list, one after the other. The target is what the first one is about.
void ShowTour(std::string_view category, const Actor& target = {});

// The same with the dialogs out of the way.
void ShowTourOfScreen(std::string_view category);

// For a running script.
void WaitForBubble();
