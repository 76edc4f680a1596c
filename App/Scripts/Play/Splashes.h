// The seven kinds of burst, with what shows them on a gem.
#pragma once

#include "Host/Board/Events.h"

// Pairs each burst's reason with the specials that make it up and the names of what is drawn for
// it. SplashOf finds the row for a reason, and the row then answers questions about its own mask:
// for WideVerticalSplash, Is holds for the vertical and for the area special, and IsMixed holds
// too.
struct Splash {
  board::Reason reason;
  board::Specials specials;
  const char *decoration, *aura, *icon;

  bool Is(board::Special special) const { return (specials & special) != 0; }
  bool IsMixed() const { return !std::has_single_bit(specials); }
};

inline constexpr Splash kSplashKinds[] = {
    {board::Reason::VerticalSplash, board::VerticalSplash,
     "VerticalSplashDecoration", "VerticalSplashAura", "Vertical.png"},
    {board::Reason::HorizontalSplash, board::HorizontalSplash,
     "HorizontalSplashDecoration", "HorizontalSplashAura", "Horizontal.png"},
    {board::Reason::AreaSplash, board::AreaSplash,
     "AreaSplashDecoration", "AreaSplashAura", "Boom.png"},
    {board::Reason::WideVerticalSplash, board::VerticalSplash | board::AreaSplash,
     "WideVerticalSplashDecoration", "AreaSplashAura", "WideVertical.png"},
    {board::Reason::WideHorizontalSplash, board::HorizontalSplash | board::AreaSplash,
     "WideHorizontalSplashDecoration", "AreaSplashAura", "WideHorizontal.png"},
    {board::Reason::WidePlusSplash, board::kBursts,
     "WidePlusSplashDecoration", "AreaSplashAura", "WidePlus.png"},
    {board::Reason::PlusSplash, board::VerticalSplash | board::HorizontalSplash,
     "PlusSplashDecoration", "AreaSplashAura", "Plus.png"},
};

// The three auras that the rows above share, then a fourth name that no row has.
inline constexpr const char* kAuras[] = {"HorizontalSplashAura", "VerticalSplashAura", "AreaSplashAura",
                                         "SuperMatchGemDecoration"};

// Null for a super wild's, and for the kinds of match.
inline const Splash* SplashOf(board::Reason reason) {
  // The result points into the constant table, so it stays valid and nobody has to free it, but
  // callers must check for null.
  for (const Splash& splash : kSplashKinds) {
    if (splash.reason == reason) return &splash;
  }
  return nullptr;
}
