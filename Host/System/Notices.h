// What the player must be told although he didn't ask: that his progress is not being saved, above all. A notice
// waits until there is a screen to show it on.
#pragma once

#include <string>
#include <vector>

// By the key of its text. Each is told once, until it is forgotten.
void NotifyPlayer(const std::string& key);
void ForgetNotice(const std::string& key);  // it isn't true any more

std::vector<std::string> TakeNotices();
void ForgetNotices();
