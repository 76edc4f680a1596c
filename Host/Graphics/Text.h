// Laying out text in points, independent of the window's scale: a text breaks into the same lines
// whatever the size of the window.
#pragma once

#include <string>
#include <string_view>

#include "Host/Core/Geometry.h"
#include "Host/Graphics/Surface.h"

struct TextStyle {
  enum Align { Left, Middle, Right };

  std::string font;  // a file name like templates use, or a name of the table in Fonts.cpp
  double size = 16;  // of the em square
  bool bold = false;
  bool italic = false;
  double wrapWidth = 0;         // 0 = no wrapping
  double lineSpacing = 0;       // added between lines
  Align align = Left;           // of the lines among each other
  double characterSpacing = 0;  // added after each character
};

Point MeasureText(std::string_view text, const TextStyle& style);

void DropLastCharacter(std::string& text);  // all of its bytes

// The text in white, for the canvas. Since letters may reach out of the text's place, the picture
// is larger than that by a margin on every side.
Surface RasterizeText(std::string_view text, const TextStyle& style, double pixelsPerPoint);

// Differs for texts that look different.
std::string TextCacheKey(std::string_view text, const TextStyle& style);
