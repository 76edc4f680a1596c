#include "Tools/Levels/Stars.h"

#include <algorithm>

int InTwoDigits(int number) { return number < 100 ? number : 10 * InTwoDigits((number + 5) / 10); }

std::array<int, 3> StarsFor(std::vector<int> thousands) {
  std::ranges::sort(thousands);
  const auto passedBy = [&](double share) {
    return thousands[static_cast<size_t>((1 - share) * static_cast<double>(thousands.size()))];
  };
  const int first = InTwoDigits(std::max(1, passedBy(0.9) * 2 / 3));
  const int second = InTwoDigits(std::max(passedBy(0.8), first * 9 / 8 + 1));
  return {first, second, InTwoDigits(std::max(passedBy(0.2), second * 9 / 8 + 1))};
}
