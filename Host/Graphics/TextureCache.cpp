#include "Host/Graphics/TextureCache.h"

#include <algorithm>
#include <cmath>

#include "Host/Core/Log.h"

namespace {

constexpr long kMostBytes = 192 << 20;
constexpr int kOverhead = 16 << 10;  // of a texture, so that many small ones are bounded as well

// The next of four steps from one power of two to the next.
double StepUp(double size) { return std::exp2(std::ceil(std::log2(size) * 4) / 4); }

}  // namespace

TextureCache::Fit TextureCache::FitFor(const std::string& key, Point size) {
  Thing& thing = things_[key];
  const bool stays = thing.made.empty() || thing.lastSize == size;
  thing.lastSize = size;
  return stays ? Fit::Exact : Fit::Stepwise;
}

const TextureCache::Made& TextureCache::Find(const std::string& key, Point size, Fit fit,
                                             const Rasterize& rasterize) {
  if (fit == Fit::Stepwise) size = {StepUp(size.x), StepUp(size.y)};
  std::vector<Made>& made = things_[key].made;
  auto found =
      std::find_if(made.begin(), made.end(), [&](const Made& known) { return known.size == size; });
  if (found == made.end()) {
    const Surface surface = rasterize(size);
    SDL_Texture* texture = SDL_CreateTextureFromSurface(renderer_, surface.get());
    if (!texture) LogLineOnce(std::string("A texture can't be made: ") + SDL_GetError());
    const int bytes = surface->w * surface->h * 4 + kOverhead;
    found = made.insert(found, {size, texture, bytes, frame_});
    bytes_ += bytes;
  }
  found->lastFrame = frame_;
  return *found;
}

void TextureCache::EndFrame() {
  if (bytes_ > kMostBytes) {
    std::vector<int> lastFrames;
    for (const auto& [key, thing] : things_) {
      for (const Made& made : thing.made) lastFrames.push_back(made.lastFrame);
    }
    // The older half goes, but nothing that this frame shows.
    const auto middle = lastFrames.begin() + lastFrames.size() / 2;
    std::nth_element(lastFrames.begin(), middle, lastFrames.end());
    DropOlderThan(std::min(*middle + 1, frame_));
  }
  ++frame_;
}

void TextureCache::DropOlderThan(int frame) {
  for (auto thing = things_.begin(); thing != things_.end();) {
    std::erase_if(thing->second.made, [&](const Made& made) {
      if (made.lastFrame >= frame) return false;
      SDL_DestroyTexture(made.texture);
      bytes_ -= made.bytes;
      return true;
    });
    thing = thing->second.made.empty() ? things_.erase(thing) : std::next(thing);
  }
}

void TextureCache::Clear() { DropOlderThan(frame_ + 1); }
