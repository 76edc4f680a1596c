// What the engine's stock dialogs are made of. The game defines some of those dialogs anew.
#pragma once

#include <string>

#include "Host/Core/Value.h"

namespace stock {

Value PlacedLabel(const std::string& text, const char* color, const Value& font, const char* anchor, Point offset);
Value Within(Point room, const Value& label);
Value Heading(const std::string& text, double y);
Value CloseButton(const char* image = "btnClose.Circle.png", Point offset = {-10, 8});

}  // namespace stock
