// For tests that look for slips of the pen in names.
#pragma once

#include <algorithm>
#include <string_view>

// Equal names pass too. The shorter one goes first, because mismatch reads b as far as a reaches.
inline bool IsOneLetterAway(std::string_view a, std::string_view b) {
  if (a.size() > b.size()) std::swap(a, b);
  if (b.size() - a.size() > 1) return false;
  const size_t same = static_cast<size_t>(std::mismatch(a.begin(), a.end(), b.begin()).first - a.begin());
  const bool areSwapped =
      a.size() == b.size() && same + 1 < a.size() && a[same] == b[same + 1] && a[same + 1] == b[same];
  if (areSwapped) return a.substr(same + 2) == b.substr(same + 2);
  // Of "requirment" and "requirement" the first 6 letters agree, and "ment" is left of both.
  return a.substr(a.size() == b.size() ? std::min(same + 1, a.size()) : same) == b.substr(std::min(same + 1, b.size()));
}
