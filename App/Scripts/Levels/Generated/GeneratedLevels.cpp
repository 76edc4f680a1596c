#include "App/Scripts/Levels/Generated/GeneratedLevels.h"

#include <algorithm>

#include "App/Scripts/Levels/Generated/EventScreens.h"
#include "App/Scripts/Levels/Generated/Themes.h"
#include "App/Scripts/Levels/Generated/Titles.h"
#include "App/Scripts/Levels/Generated/Words.h"
#include "App/Scripts/Levels/Patterns/BoardPattern.h"
#include "Host/Core/Hash.h"
#include "Host/Core/Log.h"

namespace {

// For a spot that is newer than the table.
constexpr Blueprint kStandIn = {"", Board::Large, 5, 8, Aim::Collect, 40, "Colors", {50, 150, 300}};

LevelHead HeadOf(const Spot& spot, const Blueprint& blueprint) {
  LevelHead head{.land = spot.land, .board = blueprint.board, .spins = blueprint.spins, .gems = blueprint.gems};
  if (spot.kind == SpotKind::Event) head.hiddenScreen = EventScreenOf(spot.definitionName);
  if (spot.kind == SpotKind::Mountain) head.hiddenScreen = "GameScreen_KOM";
  std::ranges::transform(blueprint.thousands, head.stars, [](int thousands) { return 1000 * thousands; });
  return head;
}

void Lay(Draft& draft, const Theme& theme, int count) {
  if (theme.feature) draft.level.Feature(theme.feature);
  if (count == 0) return;
  if (theme.lay) return theme.lay(draft, count);
  const std::string pattern = "_" + std::string(theme.name);
  draft.level.Put(pattern, theme.piece(count));
  draft.level.About(pattern, count);
}

void AskToClear(Draft& draft, const Theme& theme, int amount) {
  Lay(draft, theme, amount);
  const std::string what = theme.counted;
  if (what == "Pattern") return draft.level.ClearPatterns();
  if (what == "Puzzle") return draft.level.TriggerEvents(amount);
  GoalData goal = what == "Safe" ? draft.level.GetGem(amount, what) : draft.level.GemsRemain(what);
  // Switches and torches are made of stone too.
  if (what == "Stone") goal.Filter(PieceData().SkinVariant("Stone"));
}

// A coat that is laid on the board takes the gem that is there. One that comes later must bring its own.
PieceData OnAGem(const PieceData& piece, int gems) {
  return piece.AsValue()["matchFlags"] ? piece : piece.MatchFlags((1 << gems) - 1).AnyOneMatchFlag();
}

// The one that the level's name speaks of, if any.
int GoalColor(Draft& draft, const Blueprint& blueprint) {
  const int drawn = draft.From(1, blueprint.gems);
  const std::vector<std::string_view> words = WordsOf(blueprint.level);
  for (int color = 1; color <= blueprint.gems; ++color) {
    if (std::ranges::count(words, ColorName(color)) > 0) return color;
  }
  return drawn;
}

void AskToCollect(Draft& draft, const Theme& theme, const Blueprint& blueprint) {
  // Those of the first board are drawn, too: what comes by chance has no shape, and may lie where it is won at once.
  Lay(draft, theme, theme.few + theme.supply);
  if (theme.supply) draft.level.Placement(OnAGem(theme.piece(theme.supply), blueprint.gems), {theme.supply}, true);
  std::string what = theme.counted;
  if (what == "Color") {
    const int color = GoalColor(draft, blueprint);
    draft.level.GoalTargets(color);
    what = ColorName(color);
  }
  draft.level.GetGem(blueprint.amount, what);
}

void LayBoard(Level& level, const Spot& spot, const Blueprint& blueprint) {
  Draft draft{level, Random(HashOf(spot.definitionName)), SizeOf(blueprint.board == Board::Large)};
  const std::vector<const Theme*> themes = ThemesNamed(blueprint.themes);
  draft.hasGates = themes[0]->room != Room::Needs;
  // What else there is comes first, so that the goal keeps clear of it.
  for (const Theme* other : std::span(themes).subspan(1)) {
    Lay(draft, *other, other->few > 0 ? other->few : other->clear.least);
  }
  draft.hasGates = false;
  if (blueprint.aim == Aim::Clear) AskToClear(draft, *themes[0], blueprint.amount);
  else AskToCollect(draft, *themes[0], blueprint);
}

}  // namespace

void GenerateLevel(const Spot& spot) {
  const Blueprint* found = FindBlueprint(spot.definitionName);
  const Blueprint* blueprint = found ? found : &kStandIn;
  AddLevel(spot.definitionName, HeadOf(spot, *blueprint), [spot, blueprint](Level& level) {
    if (blueprint == &kStandIn) LogFault("the level " + spot.definitionName + " has no blueprint");
    level.Set("levelName", TitleOf(spot));
    LayBoard(level, spot, *blueprint);
  });
}

Value BuildLevel(const Spot& spot, const Blueprint& blueprint) {
  Level level(spot.definitionName, HeadOf(spot, blueprint));
  LayBoard(level, spot, blueprint);
  return level.Definition();
}
