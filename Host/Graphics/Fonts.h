// The fonts behind the names that templates use, and the fonts that step in for characters which
// those lack.
#pragma once

#include <SDL_ttf.h>

#include <memory>
#include <string>
#include <vector>

// One font file in one style.
class Face {
 public:
  // The content is that of a bundled file; an installed font is read from its path.
  Face(const std::string& path, std::string content, int style);

  bool Has(char32_t character) const;
  double Width(const std::string& text) const;  // all as parts of the em square
  double Ascent() const;
  double Height() const;
  TTF_Font* AtSize(double pixels) const;  // for drawing; valid until it is asked for another size

 private:
  struct Closer {
    void operator()(TTF_Font* font) const { TTF_CloseFont(font); }
  };

  std::string content_;  // read as long as the fonts are open
  std::unique_ptr<TTF_Font, Closer> measuring_;
  std::unique_ptr<TTF_Font, Closer> drawing_;
};

struct FontFile {
  std::string name;
  int style;  // of SDL_ttf
};

// A font and those that step in for it, each loaded when it is first needed.
class FontChain {
 public:
  explicit FontChain(std::vector<FontFile> files);

  const Face& Main() const { return *faces_.front(); }
  const Face& FaceFor(char32_t character);  // the main one where no font has the character

 private:
  bool LoadNext();  // false when there is none left

  std::vector<FontFile> files_;
  size_t next_ = 0;
  std::vector<const Face*> faces_;
};

FontChain& FindFont(const std::string& font, bool bold, bool italic);
