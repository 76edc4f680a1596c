/*
 * Draws by chance what a generated level is about: its board, its number of gem colors, its themes
 * with the goal first, and whether the goal is cleared or collected. DrawPlan gathers the themes
 * open to a spot once, then draws whole plans from them until one is unlike those of its land and
 * keeps to the name. The chance is seeded by name and attempt, and all helpers take their numbers
 * from the same Random in turn. So one more draw, or another order of draws, changes what follows
 * in the plans.
 */
#include "Tools/Levels/Plans.h"

#include <algorithm>
#include <functional>

#include "App/Scripts/Levels/Generated/Words.h"
#include "Host/Core/Hash.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Tools/Levels/Curve.h"
#include "Tools/Levels/LandThemes.h"

namespace {

using ThemeList = std::vector<const Theme*>;

constexpr int kFirstWithSixColors = 133;
constexpr int kAttemptsByName = 10;
constexpr int kMostDraws = 60;  // before a plan like others will do
constexpr size_t kMostThemes = 4;

template <class Items>
auto OneOf(const Items& items, Random& random) {
  return items[random.Below(std::size(items))];
}

template <class Test>
ThemeList ThemesWhere(Test test) {
  ThemeList themes;
  for (const Theme& theme : Themes()) {
    if (test(theme)) themes.push_back(&theme);
  }
  return themes;
}

bool IsOfLands(const Spot& spot) { return spot.kind == SpotKind::MainPath || spot.kind == SpotKind::SidePath; }

bool SpeaksOf(const Spot& spot, const Theme& theme) {
  const auto words = WordsOf(spot.definitionName);
  return std::ranges::find_first_of(words, SplitAtBlanks(theme.words)) != words.end();
}

// What may be in the level at a spot.
struct Choices {
  ThemeList introduced;  // by this very level
  ThemeList recent;      // introduced in this land
  ThemeList named;
  ThemeList ofLand;
  ThemeList known;
  ThemeList askedBeside;  // by the levels before and after it
};

// An event's level that is named after something is there to show it, however far its player has come.
Choices ChoicesAt(const Spot& spot) {
  const int reached = LevelReachedAt(spot);
  const auto isKnown = [&](const Theme& theme) { return theme.firstLevel <= reached; };
  const auto isNew = [&](const Theme& theme) { return spot.kind == SpotKind::MainPath && theme.firstLevel == reached; };
  const auto isNamed = [&](const Theme& theme) {
    return SpeaksOf(spot, theme) && (isKnown(theme) || !IsOfLands(spot));
  };
  Choices choices = {.introduced = ThemesWhere(isNew), .named = ThemesWhere(isNamed), .known = ThemesWhere(isKnown)};
  choices.recent = ThemesWhere([&](const Theme& theme) {
    return isKnown(theme) && LandOfLevel(theme.firstLevel) == spot.land && spot.land > 1;
  });
  choices.ofLand = IsOfLands(spot) ? ThemesOfLand(spot.land) : choices.known;
  std::erase_if(choices.ofLand, [&](const Theme* theme) { return !isKnown(*theme); });
  return choices;
}

// Tries what is new, then the name, then in three of four cases the land, and falls back on
// anything known. Only a new theme may repeat a neighbour's goal. The last loop ends only when it
// meets a known theme that can be counted and isn't asked beside, so every spot needs one.
const Theme* DrawGoal(const Choices& choices, bool byName, Random& random) {
  const ThemeList none;
  const bool isOfLand = random.Below(4) > 0;
  const auto canBeGoal = [&](const Theme* theme) {
    const bool isNew = std::ranges::count(choices.introduced, theme) > 0;
    return theme->counted && (isNew || std::ranges::count(choices.askedBeside, theme) == 0);
  };
  // The lists are copies, so striking themes out here leaves the choices whole for the next draw.
  for (ThemeList themes : {choices.introduced, byName ? choices.named : none, isOfLand ? choices.ofLand : none}) {
    std::erase_if(themes, std::not_fn(canBeGoal));
    if (!themes.empty()) return OneOf(themes, random);
  }
  while (true) {
    if (const Theme* theme = OneOf(choices.known, random); canBeGoal(theme)) return theme;
  }
}

// Some are laid beside another goal only where the level's name speaks of them, and coverage never: it looks like a
// goal.
bool CanBeAside(const Theme& theme, bool isNamed) {
  return theme.few > 0 || (isNamed && theme.counted != std::string_view("Pattern"));
}

// Themes of one feature look different, but count for each other's goals.
void AddIfItFits(ThemeList& themes, const Theme* theme, bool isNamed = false) {
  const auto clashes = [&](const Theme* other) {
    const bool isAlike = other->feature && std::string_view(other->feature) == theme->feature;
    // Two themes that take room never share a level. A goal that needs room keeps them out too,
    // all but Gaps.
    const bool needsRoom = other == themes[0] && other->room == Room::Needs && theme->name != "Gaps";
    return isAlike || (theme->room == Room::Takes && (other->room == Room::Takes || needsRoom));
  };
  // The limit of four counts the goal. What doesn't fit is dropped silently, so callers count
  // tries, not themes.
  if (!CanBeAside(*theme, isNamed) || themes.size() == kMostThemes) return;
  if (std::ranges::none_of(themes, clashes)) themes.push_back(theme);
}

// What is new gets the board to itself.
std::string DrawThemes(const Choices& choices, bool byName, double progress, Random& random) {
  ThemeList themes = {DrawGoal(choices, byName, random)};
  for (const Theme* theme : choices.introduced) AddIfItFits(themes, theme);
  if (choices.introduced.empty()) {
    for (const Theme* theme : choices.recent) {
      if (byName && random.Below(4) > 0) AddIfItFits(themes, theme);
    }
    for (const Theme* theme : choices.named) AddIfItFits(themes, theme, true);
    const bool isGoalForeign = std::ranges::count(choices.ofLand, themes[0]) == 0;
    // A goal from outside the land brings one try more: early on 1 or 2 instead of 0 or 1, later 1
    // to 3 instead of 0 to 2.
    for (int more = isGoalForeign + random.Below(progress < 0.1 ? 2 : 3); more > 0; --more) {
      AddIfItFits(themes, OneOf(choices.ofLand, random));
    }
    if (random.Below(5) < 2) AddIfItFits(themes, ThemesNamed("Gaps")[0]);
  }
  // The goal stays first, where GoalOf looks for it. The rest are sorted so that the same themes
  // spell the same string, which isTwin compares.
  std::sort(themes.begin() + 1, themes.end());
  std::string names;
  for (const Theme* theme : themes) names.append(names.empty() ? "" : " ").append(theme->name);
  return names;
}

Board DrawBoard(const Spot& spot, Random& random) {
  const std::string& name = spot.definitionName;
  if (name.starts_with("Big") || name.find("Large") != name.npos) return Board::Large;
  return random.Fraction() < 0.4 + 0.35 * ProgressAt(spot) ? Board::Large : Board::Regular;
}

// The main path's level 133 always has six colors. Before it a drawn 6 becomes 5, so five of seven
// draws give 5; after it one in seven gives 6.
int DrawGems(const Spot& spot, Random& random) {
  const int reached = LevelReachedAt(spot);
  if (spot.kind == SpotKind::MainPath && reached == kFirstWithSixColors) return 6;
  const int gems = OneOf(std::array{4, 4, 5, 5, 5, 5, 6}, random);
  return reached < kFirstWithSixColors ? std::min(gems, 5) : gems;
}

const Theme& GoalOf(const Plan& plan) { return *ThemesNamed(plan.themes)[0]; }

Aim DrawAim(const Theme& goal, Random& random) {
  return goal.clear && (!goal.collect || random.Below(2) == 0) ? Aim::Clear : Aim::Collect;
}

// Whether the land has a level that is nearly the same, or more than enough with this goal.
bool IsUsual(const Plan& plan, const std::vector<Plan>& ofLand) {
  const auto asksTheSame = [&](const Plan& other) { return &GoalOf(plan) == &GoalOf(other); };
  const auto isTwin = [&](const Plan& other) {
    return plan.themes == other.themes && plan.aim == other.aim && plan.board == other.board;
  };
  // About a quarter of the land may share a goal: among 9 other plans 3 with this goal are fine,
  // as 12 is not above 12, but 4 are too many.
  return std::ranges::any_of(ofLand, isTwin) || 4 * std::ranges::count_if(ofLand, asksTheSame) > std::ssize(ofLand) + 3;
}

// Every theme that the name speaks of must be there, so a name that speaks of none belies nothing.
bool Belies(const Plan& plan, const ThemeList& named) {
  const ThemeList themes = ThemesNamed(plan.themes);
  return std::ranges::any_of(named, [&](const Theme* theme) { return std::ranges::count(themes, theme) == 0; });
}

}  // namespace

Plan Plan::Of(const Blueprint& row) {
  return {row.board, row.gems, row.spins, row.aim, row.amount, std::string(row.themes), std::to_array(row.thousands)};
}

Blueprint Plan::For(const Spot& spot) const {
  return {spot.definitionName, board, gems, spins, aim, amount, themes, {thousands[0], thousands[1], thousands[2]}};
}

// Only clearing depends on the board: a most of 30 on a large one is 22 on a regular one, rounded
// down, while the least stays.
Amounts Plan::PossibleAmounts() const {
  if (aim == Aim::Collect) return GoalOf(*this).collect;
  const Amounts onLarge = GoalOf(*this).clear;
  return board == Board::Large ? onLarge : Amounts{onLarge.least, onLarge.most * 3 / 4};
}

Plan DrawPlan(const Spot& spot, int attempt, const Surroundings& around) {
  Choices choices = ChoicesAt(spot);
  for (const Plan& plan : around.beside) choices.askedBeside.push_back(&GoalOf(plan));
  Random random(HashOf(spot.definitionName + " " + std::to_string(attempt)));
  // Draws 0 to 59 may be turned down. Draw 60 drops the name's hold and is taken whatever it is,
  // so a name whose themes clash with each other can't keep the loop going.
  for (int draw = 0;; ++draw) {
    const bool byName = attempt < kAttemptsByName && draw < kMostDraws;
    Plan plan = {.board = DrawBoard(spot, random), .gems = DrawGems(spot, random)};
    plan.themes = DrawThemes(choices, byName, ProgressAt(spot), random);
    plan.aim = DrawAim(GoalOf(plan), random);
    const bool isWanted = !IsUsual(plan, around.ofLand) && !(byName && Belies(plan, choices.named));
    if (isWanted || draw >= kMostDraws) return plan;
  }
}
