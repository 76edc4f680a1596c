/*
 * Gathers sprites into batches of triangles and paints them on a texture that keeps the picture
 * from frame to frame. Draw appends to the batch and flushes it first when the texture, blending,
 * smoothing or clip changes; Show and Picture flush what is left. Between calls that texture stays
 * the render target, so Show must switch to the window and back. FollowWindow has to run before
 * anything is drawn.
 */
#include "Host/Graphics/CardPainter.h"

#include <SDL_opengl.h>

#include <string_view>

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"

namespace {

constexpr int kStep = 512;  // pixels

struct CardTexture : Texture {
  CardTexture(SDL_Renderer* renderer, SDL_Surface& picture)
      : Texture(picture.w, picture.h), texture(SDL_CreateTextureFromSurface(renderer, &picture)) {
    // The object lives on without a texture, and Draw skips its sprites.
    if (!texture) LogFault(std::string("A texture can't be made: ") + SDL_GetError());
  }
  ~CardTexture() override { SDL_DestroyTexture(texture); }

  SDL_Texture* const texture;
};

// Without a graphics card, OpenGL may be there all the same: the processor plays its part, more slowly than ours.
bool IsPlayedByProcessor() {
  // The driver can be asked only while a context is current, as it is when the renderer has just
  // been made with OpenGL. Other drivers count as real cards.
  if (!SDL_GL_GetCurrentContext()) return false;
  const auto getString = reinterpret_cast<decltype(&glGetString)>(SDL_GL_GetProcAddress("glGetString"));
  const char* const device = getString ? reinterpret_cast<const char*>(getString(GL_RENDERER)) : nullptr;
  return device && std::string_view(device).starts_with("llvmpipe");
}

}  // namespace

CardPainter::CardPainter(SDL_Renderer* renderer) : renderer_(renderer), isProcessor_(IsPlayedByProcessor()) {}

CardPainter::~CardPainter() { SDL_DestroyRenderer(renderer_); }

// The library keeps something for each size that a target ever had, and with it the card's memory of the last target of
// that size. So there are few sizes.
SDL_Point CardPainter::FollowWindow() {
  if (picture_) SDL_DestroyTexture(picture_);
  SDL_GetRendererOutputSize(renderer_, &used_.w, &used_.h);
  // Rounds up to full steps: 1000 gives 1024, and 1025 gives 1536.
  const auto roomFor = [](int size) { return (size + kStep - 1) / kStep * kStep; };
  picture_ = SDL_CreateTexture(renderer_, kPixelFormat, SDL_TEXTUREACCESS_TARGET, roomFor(used_.w), roomFor(used_.h));
  if (!picture_) throw Error(std::string("The graphics card has no room for the picture: ") + SDL_GetError());
  SDL_SetTextureBlendMode(picture_, SDL_BLENDMODE_NONE);
  SDL_SetRenderTarget(renderer_, picture_);
  return {used_.w, used_.h};
}

std::unique_ptr<Texture> CardPainter::MakeTexture(Surface picture) {
  return std::make_unique<CardTexture>(renderer_, *picture);
}

void CardPainter::Draw(const Sprite& sprite, const SDL_Rect& clip) {
  if (!static_cast<const CardTexture*>(sprite.texture)->texture) return;
  if (sprite.texture != last_.texture || sprite.additive != last_.additive || sprite.smooth != last_.smooth ||
      !SDL_RectEquals(&clip, &clip_)) {
    // Before last_ and clip_ are replaced, since the waiting triangles are painted with them.
    Flush();
  }
  last_ = sprite;
  clip_ = clip;
  const SDL_Color color{sprite.color.red, sprite.color.green, sprite.color.blue, sprite.alpha};
  const int first = int(vertices_.size());
  // The same numbers place the corner and pick the point of the texture.
  for (const SDL_FPoint part : {SDL_FPoint{0, 0}, {1, 0}, {1, 1}, {0, 1}}) {
    const Point corner = sprite.place.corner + sprite.place.across * part.x + sprite.place.down * part.y;
    vertices_.push_back({{float(corner.x), float(corner.y)}, color, part});
  }
  // Two triangles that share a diagonal; the second sprite of a batch uses 4, 5, 6 and 4, 6, 7.
  for (const int corner : {0, 1, 2, 0, 2, 3}) indices_.push_back(first + corner);
}

void CardPainter::Flush() {
  // Also keeps last_.texture from being used while it is null or after its texture is gone.
  if (indices_.empty()) return;
  SDL_Texture* const texture = static_cast<const CardTexture*>(last_.texture)->texture;
  SDL_SetTextureBlendMode(texture, last_.additive ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_BLEND);
  SDL_SetTextureScaleMode(texture, last_.smooth ? SDL_ScaleModeLinear : SDL_ScaleModeNearest);
  SDL_RenderSetClipRect(renderer_, &clip_);
  SDL_RenderGeometry(
      renderer_, texture, vertices_.data(), int(vertices_.size()), indices_.data(), int(indices_.size()));
  vertices_.clear();
  indices_.clear();
}

// The changed areas don't matter here: after a present the window's buffer can't be relied on, so
// the whole picture is copied.
void CardPainter::Show(std::span<const SDL_Rect>) {
  Flush();
  SDL_SetRenderTarget(renderer_, nullptr);
  SDL_RenderCopy(renderer_, picture_, &used_, nullptr);
  SDL_RenderPresent(renderer_);
  SDL_SetRenderTarget(renderer_, picture_);
}

Surface CardPainter::Picture() {
  Flush();
  SDL_RenderSetClipRect(renderer_, nullptr);
  Surface picture = NewSurface(used_.w, used_.h);
  SDL_RenderReadPixels(renderer_, &used_, kPixelFormat, picture->pixels, picture->pitch);
  return picture;
}
