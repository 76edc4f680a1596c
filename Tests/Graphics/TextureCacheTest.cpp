/*
 * Shows a new texture in each of 1000 frames beside one that stays, and counts how many are alive,
 * to check that the cache bounds them by the screen's size and keeps what is recent or in use.
 */
#include "Host/Graphics/TextureCache.h"

#include <gtest/gtest.h>

#include "Host/Graphics/ProcessorPainter.h"

namespace {

class CountingPainter : public ProcessorPainter {
 public:
  CountingPainter() : ProcessorPainter(1, 1) {}

  std::unique_ptr<Texture> MakeTexture(Surface picture) override {
    struct Counted : Texture {
      Counted(const SDL_Surface& picture, int& count) : Texture(picture.w, picture.h), count(++count) {}
      ~Counted() override { --count; }
      int& count;
    };
    return std::make_unique<Counted>(*picture, textures);
  }

  int textures = 0;
};

}  // namespace

TEST(TextureCache, KeepsSomeScreensFullAndWhatIsShown) {
  for (const int side : {500, 1000}) {
    // Must outlive the cache, whose textures count themselves down in the painter.
    CountingPainter painter;
    TextureCache cache(painter);
    cache.FitScreen(side * side);
    int made = 0;
    const auto show = [&](const std::string& name) {
      cache.Find(name, {100, 100}, false, [&] { return ++made, NewSurface(side / 4, side / 4); });
    };
    for (int frame = 0; frame < 1000; ++frame, cache.EndFrame()) {
      show("always");
      show(std::to_string(frame));
      EXPECT_LT(painter.textures, 200);  // a sixteenth of the screen each
    }
    EXPECT_EQ(made, 1001);
    // 1000 names and the lasting one make 1001. A texture shown 20 frames ago must still be there.
    show("980");
    EXPECT_EQ(made, 1001);
  }
}
