// What a full-screen window has in place of its frame: buttons above every screen that minimize it, make it a
// window again and close it.
#pragma once

#include <functional>

#include "Host/Core/Geometry.h"

enum class WindowAction { Minimize, Restore, Close };

// The window's corner is given in points of the screen. It lies beside the screen where that doesn't fill the window.
void ShowWindowButtons(Point topRight, std::function<void(WindowAction)> act);
void HideWindowButtons();
