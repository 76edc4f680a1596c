/*
 * Builds the default mixes and the plain level, finds entries and mixes by name, and changes mixes
 * in place. The reel mix is the board mix plus an element named Wild, and MultiplyWilds finds it
 * by that name.
 */
#include "Host/Board/Definition.h"

#include <algorithm>

namespace board {
namespace {

constexpr double kColorWeight = 11;
constexpr double kWildWeight = 2;

}  // namespace

// The name itself is tested too, since an empty one could otherwise find an unnamed entry. The
// result points into the vector and holds only until that is changed.
const PatternEntry* FindEntry(const std::vector<PatternEntry>& entries, Name name) {
  const auto found = std::ranges::find(entries, name, &PatternEntry::entryName);
  return name && found != entries.end() ? &*found : nullptr;
}

const Mix* Definition::FindMix(Name mixName) const {
  const auto found = std::ranges::find(mixes, mixName, &Mix::name);
  return mixName && found != mixes.end() ? &*found : nullptr;
}

Mix DefaultBoardMix(int gemTypes) {
  Mix mix;
  for (int color = 0; color < std::clamp(gemTypes, 1, kGemColors); ++color) {
    mix.elements.push_back(
        {.name = kGemColorNames[color], .weight = kColorWeight, .piece = {.matchFlags = Colors{1} << color}});
  }
  return mix;
}

Mix DefaultReelMix(int gemTypes) {
  Mix mix = DefaultBoardMix(gemTypes);
  mix.name = Definition::kReelDefaultMix;
  mix.elements.push_back({.name = "Wild", .weight = kWildWeight, .piece = {.matchFlags = kWild}});
  return mix;
}

Definition PlainLevel(int gemTypes, bool largeBoard) {
  Definition level{.name = "Plain"};
  level.largeBoard = largeBoard;
  level.gemTypes = gemTypes;
  level.boardMix = DefaultBoardMix(gemTypes);
  level.reelMix = DefaultReelMix(gemTypes);
  return level;
}

// The search also sees elements just added, so of two others with the same name the last one
// stays. Nameless ones are always appended.
void OverrideElements(Mix& mix, const std::vector<MixElement>& others) {
  for (const MixElement& other : others) {
    const auto same = std::ranges::find(mix.elements, other.name, &MixElement::name);
    if (other.name && same != mix.elements.end()) {
      *same = other;
    } else {
      mix.elements.push_back(other);
    }
  }
}

void MultiplyWeights(Mix& mix, const std::vector<MixElement>& factors) {
  for (const MixElement& factor : factors) {
    for (MixElement& element : mix.elements) {
      if (element.name == factor.name) element.weight *= factor.weight;
    }
  }
}

void MultiplyWilds(Definition& level, double factor) {
  const std::vector<MixElement> wild = {{.name = "Wild", .weight = factor}};
  MultiplyWeights(level.reelMix, wild);
  for (Name name : level.reelMixes) {
    const auto mix = std::ranges::find(level.mixes, name, &Mix::name);
    if (mix != level.mixes.end()) MultiplyWeights(*mix, wild);
  }
}

}  // namespace board
