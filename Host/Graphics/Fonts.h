// The fonts behind the names that templates use, and the fonts that step in for characters which
// those lack.
#pragma once

#include <SDL_ttf.h>

#include <string>
#include <vector>

// One font file in one style.
class Face {
 public:
  Face(const std::string& path, int style);
  ~Face();
  Face(const Face&) = delete;
  Face& operator=(const Face&) = delete;

  bool Has(char32_t character) const;
  double Width(const std::string& text) const;  // all as parts of the em square
  double Ascent() const;
  double Height() const;
  TTF_Font* AtSize(double pixels) const;  // for drawing; valid until it is asked for another size

 private:
  std::string file_;  // the fonts read from it as long as they are open
  TTF_Font* measuring_ = nullptr;
  TTF_Font* drawing_ = nullptr;
};

// The font itself, then those that step in, each in that style. Never empty.
const std::vector<const Face*>& FindFaces(const std::string& font, bool bold, bool italic);
