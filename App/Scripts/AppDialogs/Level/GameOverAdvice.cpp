// Hints for the end dialog, which has no room for them. They are there for callers, in English.

#include "Host/Core/Globals.h"
#include "Host/Core/Table.h"
#include "Host/System/Module.h"

// Stores one fixed list of hints under a global name while the module loads. Nothing here chooses
// or shows a hint; a caller fetches the list by that name and picks from it. The texts are plain
// literals and don't go through STRINGS, so they read the same in each language.
MODULE(AppDialogs)

ON_LOAD {
  // The name is the sole link to the callers, so changing it here means changing it there. The
  // hints carry no keys, and a caller can tell them apart just by position or text; adding new
  // ones at the end leaves the positions of the others as they are. Keep the comma after each
  // hint: C++ joins neighbouring literals, so a lost comma would silently make one long hint out
  // of two.
  SetGlobal("GameOverAdvice", List{
      "Join eight or more gems of a color, and you get a burst gem.",
      "A tall match makes a burst gem that clears a row.",
      "A wide match makes a burst gem that clears a column.",
      "A square match makes a burst gem that clears everything around it.",
      "Match a burst gem to set it off.",
      "One burst can set off another.",
      "Each piece that a move hits scores more than the one before, so long chains pay most.",
      "Play every gem of a spin, and the next spin is free.",
      "Each free spin raises the multiplier.",
      "A spin that isn't free sets the multiplier back.",
      "Spins that you have left at the end bring extra points.",
      "A wild gem matches every color.",
      "Join three colors with a wild gem, and you get a super wild.",
      "A super wild clears all gems of one color.",
      "Keep a super wild until it helps you most.",
      "Break a crate with a match beside it.",
      "A stone may need more than one match beside it.",
      "Free a jailed gem by matching it.",
      "A chest is yours when it reaches the bottom.",
      "Clear the way below a chest, not the gems above it.",
      "Vines grow after each move that takes none of them away.",
      "Ice spreads after each move that breaks none of it.",
      "Lava flows on after each move that takes none of it away.",
      "Match a bomb before it counts down to zero.",
      "Defuse the bomb with the smallest number first.",
      "Nothing breaks steel, so play around it.",
      "Bursts stop at stones and at steel.",
      "Clear a clouded square by matching the gem on it.",
      "Some squares must be cleared more than once.",
      "Squares at the edge are hard to reach, so begin with them.",
      "Before you match, look which pieces will drop.",
      "A match far down moves more gems than one at the top.",
      "Play first the gem that has only one match.",
      "Balloons rise. Match them to pop them.",
      "An elevator leaves the board at the top.",
      "Choose your boosts before the level starts.",
      "A Spin Saver takes away a last gem that has no match.",
      "A trick is no move, so no bomb counts down.",
      "Save your tricks for the last spins.",
      "Tap the goal to read again what the level asks for.",
  });
}
