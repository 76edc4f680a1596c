// What a full-screen window has in place of its frame: buttons above every screen that minimize it, make it a
// window again and close it.
#pragma once

#include <functional>

enum class WindowAction { Minimize, Restore, Close };

void ShowWindowButtons(std::function<void(WindowAction)> act);
void HideWindowButtons();
