/*
 * Finds the thousands of points at which a level gives its three stars, from the scores of won
 * games. StarsFor sorts the wins and reads the scores that given shares of them reach; StarsBeside
 * keeps a level's own scores where enough wins reach them and fits the others. Both need at least
 * one win.
 */
#include "Tools/Levels/Stars.h"

#include <algorithm>

namespace {

// By the thousands of points of won games, the lowest first.
int PassedBy(double share, const std::vector<int>& thousands) {
  // Of 50 wins a share of 0.2 reads index 40, which the last 10 reach. The share must be above 0
  // to stay within the list.
  return thousands[static_cast<size_t>((1 - share) * static_cast<double>(thousands.size()))];
}

}  // namespace

double ShareThatPasses(int64_t score, const std::vector<int>& thousands) {
  const auto wins = std::ranges::count_if(thousands, [&](int win) { return 1000 * int64_t{win} >= score; });
  return static_cast<double>(wins) / static_cast<double>(thousands.size());
}

int InTwoDigits(int number) { return number < 100 ? number : 10 * InTwoDigits((number + 5) / 10); }

std::array<int, 3> StarsFor(std::vector<int> thousands) {
  std::ranges::sort(thousands);
  const int first = InTwoDigits(std::max(1, PassedBy(0.9, thousands) * 2 / 3));
  const int second = InTwoDigits(std::max(PassedBy(0.8, thousands), first * 9 / 8 + 1));
  return {first, second, InTwoDigits(std::max(PassedBy(0.2, thousands), second * 9 / 8 + 1))};
}

std::array<int, 3> StarsBeside(const std::array<int64_t, 3>& own, std::vector<int> thousands) {
  constexpr double kFewestWins[] = {0.6, 0.1, 0.02};
  std::ranges::sort(thousands);
  std::array<int, 3> stars = StarsFor(thousands);
  int64_t before = 0;
  for (size_t star = 0; star < 3; ++star) {
    if (own[star] > before && ShareThatPasses(own[star], thousands) >= kFewestWins[star]) {
      stars[star] = 0;
      before = own[star];
      continue;
    }
    // Among those that pass the star before, of which there may be few.
    const auto isReached = [&](int score) { return 1000 * int64_t{score} > before && score <= thousands.back(); };
    // A star no higher than the one before, or above the best win, moves to the score that half of
    // the wins past the star before reach.
    if (!isReached(stars[star])) {
      const int score = PassedBy(ShareThatPasses(before, thousands) / 2, thousands);
      stars[star] = isReached(InTwoDigits(score)) ? InTwoDigits(score) : score;
    }
    before = 1000 * int64_t{stars[star]};
  }
  return stars;
}
