/*
 * Lets CardPainter follow 40 windows of growing size, notes the size of the texture it paints
 * into, and checks that a single white pixel in the far corner arrives in the window.
 */
#include "Host/Graphics/CardPainter.h"

#include <gtest/gtest.h>

#include <set>

// With the library's own renderer, which needs no card.
TEST(CardPainter, HasPicturesOfFewSizesAndShowsWhatTheWindowUses) {
  std::set<std::pair<int, int>> sizes;
  for (int width = 600; width < 1800; width += 30) {
    const int height = width * 2 / 3;
    const Surface window = NewSurface(width, height);
    SDL_Renderer* const renderer = SDL_CreateSoftwareRenderer(window.get());
    CardPainter painter(renderer);
    const SDL_Point size = painter.FollowWindow();
    EXPECT_EQ(std::pair(size.x, size.y), std::pair(width, height));
    std::pair<int, int> target;
    // FollowWindow tells the window's size, so the size of the texture that is painted into has to
    // be asked of SDL.
    SDL_QueryTexture(SDL_GetRenderTarget(renderer), nullptr, nullptr, &target.first, &target.second);
    sizes.insert(target);

    Surface white = NewSurface(1, 1);
    SDL_FillRect(white.get(), nullptr, 0xFFFFFFFF);
    const std::unique_ptr<Texture> texture = painter.MakeTexture(std::move(white));
    // The last pixel is the first to be lost if what is shown is shifted or cut by one.
    const SDL_Rect last{width - 1, height - 1, 1, 1};
    const SpritePlace place{{double(last.x), double(last.y)}, {1, 0}, {0, 1}};
    painter.Draw({.texture = texture.get(), .place = place, .color = {255, 255, 255}, .alpha = 255}, last);
    painter.Show({});
    const auto* const shown = static_cast<const char*>(window->pixels) + last.y * window->pitch;
    EXPECT_EQ(reinterpret_cast<const uint32_t*>(shown)[last.x] & 0xFFFFFF, 0xFFFFFFu) << "at " << width;
  }
  // With 40 windows and at most 7 sizes, neighbouring windows have to share one.
  EXPECT_LT(sizes.size(), 8u);
}
