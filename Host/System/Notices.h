// What the player must be told although he didn't ask: that his progress is not being saved, above all. A notice
// waits until there is a screen to show it on.
#pragma once

#include <string>
#include <vector>

// By the key of its text. Each is told once in a run.
void NotifyPlayer(const std::string& key);

std::vector<std::string> TakeNotices();
void ForgetNotices();  // each may be told again
