/*
 * Makes a texture when a thing is first asked for in a size and hands out the same one while it
 * stays in use. Find stamps each texture with the current frame, and EndFrame goes by these stamps
 * to drop old ones once their bytes exceed the budget that FitScreen sets. So EndFrame must close
 * each frame, and a pointer from Find is not to be kept beyond it.
 */
#include "Host/Graphics/TextureCache.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr long kMostScreens = 9;     // that the textures would cover, side by side
constexpr int kOverhead = 16 << 10;  // of a texture, so that many small ones are bounded as well

}  // namespace

bool TextureCache::IsChanging(const std::string& key, Point size) {
  Thing& thing = things_[key];
  // A rotation leaves rounding errors in the size.
  auto isSame = [&](Point other) { return std::abs(other.x - size.x) < 0.01 && std::abs(other.y - size.y) < 0.01; };
  const auto& lastSizes = thing.lastSizes;
  if (frame_ <= settlesAt_) return true;
  if (std::any_of(lastSizes.begin(), lastSizes.end(), isSame)) return false;
  // A ring of the last four sizes, where the fifth overwrites the first. The very first size is no
  // change, hence the test for more than one.
  thing.lastSizes[thing.sizes++ % lastSizes.size()] = size;
  return thing.sizes > 1;
}

void TextureCache::FitScreen(long pixels) {
  const long most = kMostScreens * pixels * 4;
  if (mostBytes_ > 0 && mostBytes_ != most) settlesAt_ = frame_ + kFramesToSettle;
  mostBytes_ = most;
}

const Texture* TextureCache::Find(const std::string& key, Point size, bool stretches, const Rasterize& rasterize) {
  std::vector<Made>& made = things_[key].made;
  auto found = std::find_if(made.begin(), made.end(), [&](const Made& known) { return known.size == size; });
  if (found == made.end() && !made.empty() && stretches && frame_ <= settlesAt_) found = made.begin();
  if (found == made.end()) {
    std::unique_ptr<Texture> texture = painter_.MakeTexture(rasterize());
    const int bytes = texture->width * texture->height * 4 + kOverhead;
    found = made.insert(found, {size, std::move(texture), bytes, frame_});
    bytes_ += bytes;
  }
  found->lastFrame = frame_;
  return found->texture.get();
}

void TextureCache::EndFrame() {
  // Those of this frame go too, so that the next one makes them in the right size.
  if (frame_ == settlesAt_) Clear();
  if (bytes_ > mostBytes_) {
    std::vector<int> lastFrames;
    for (const auto& [key, thing] : things_) {
      for (const Made& made : thing.made) lastFrames.push_back(made.lastFrame);
    }
    // The older half goes, but nothing that this frame shows.
    const auto middle = lastFrames.begin() + lastFrames.size() / 2;
    std::nth_element(lastFrames.begin(), middle, lastFrames.end());
    // Of textures last shown in frames 3, 5, 7 and 9 the middle is 7, so all up to 7 go and 9
    // stays.
    DropOlderThan(std::min(*middle + 1, frame_));
  }
  ++frame_;
}

void TextureCache::DropOlderThan(int frame) {
  for (auto thing = things_.begin(); thing != things_.end();) {
    std::erase_if(thing->second.made, [&](const Made& made) {
      if (made.lastFrame >= frame) return false;
      bytes_ -= made.bytes;
      return true;
    });
    thing = thing->second.made.empty() ? things_.erase(thing) : std::next(thing);
  }
}

void TextureCache::Clear() { DropOlderThan(frame_ + 1); }
