#include "Host/Board/Definition.h"

#include <algorithm>
#include <string>

#include "Host/Core/Log.h"

namespace board {
namespace {

constexpr const char* kColorNames[] = {"Blue", "Green", "Purple", "Red", "Yellow", "Orange"};
constexpr double kColorWeight = 11;
constexpr double kWildWeight = 2;

// Tells of names that nothing in the level bears.
class NameCheck {
 public:
  NameCheck(const Definition& definition, std::string_view levelName) : levelName_(levelName) {
    mixes_.push_back(Definition::kReelDefaultMix);
    for (const Mix& mix : definition.mixes) mixes_.push_back(mix.name);
    for (const PatternEntry& entry : definition.namedPatterns) entries_.push_back(entry.entryName);
  }

  void CheckMixes(Names names) const { Check(names, mixes_, "mix"); }
  void CheckPiece(const Piece& piece) const {
    CheckMixes(piece.spawnTypes);
    CheckMixes(piece.spawnBelowTypes);
    Check(piece.matchPatterns, entries_, "named pattern");
  }
  void CheckEntry(const PatternEntry& entry) const {
    Piece changed;
    SetFields(changed, entry.piece);
    CheckPiece(changed);
    CheckMixes(entry.replacePieces);
  }
  void CheckMix(const Mix& mix) const {
    for (const MixElement& element : mix.elements) CheckPiece(element.piece);
    for (const MixEvent& event : mix.events) {
      Check(event.patterns, entries_, "named pattern");
      CheckMixes({event.targetMix});
    }
  }

 private:
  void Check(Names names, const std::vector<Name>& known, const char* kind) const {
    for (Name name : names) {
      if (!name || std::ranges::find(known, name) != known.end()) continue;
      LogLineOnce("Level " + std::string(levelName_) + " has no " + kind + " \"" + name.Text() + "\".");
    }
  }

  std::string_view levelName_;
  std::vector<Name> mixes_;
  std::vector<Name> entries_;
};

}  // namespace

Mix DefaultBoardMix(int gemTypes) {
  Mix mix;
  for (int color = 0; color < std::clamp(gemTypes, 1, 6); ++color) {
    mix.elements.push_back(
        {.name = kColorNames[color], .weight = kColorWeight, .piece = {.matchFlags = Colors{1} << color}});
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
  Definition level;
  level.largeBoard = largeBoard;
  level.gemTypes = gemTypes;
  level.boardMix = DefaultBoardMix(gemTypes);
  level.reelMix = DefaultReelMix(gemTypes);
  return level;
}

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

void LogUnknownNames(const Definition& definition, std::string_view levelName) {
  const NameCheck check(definition, levelName);
  check.CheckMixes(definition.boardMixes);
  check.CheckMixes(definition.reelMixes);
  for (const Mix* mix : {&definition.boardMix, &definition.reelMix, &definition.breakMix}) {
    check.CheckMix(*mix);
  }
  for (const Mix& mix : definition.mixes) check.CheckMix(mix);
  for (const PatternEntry& entry : definition.initialPatterns) check.CheckEntry(entry);
  for (const PatternEntry& entry : definition.namedPatterns) check.CheckEntry(entry);
  for (const Placement& placement : definition.placements) {
    check.CheckPiece(placement.element.piece);
  }
}

}  // namespace board
