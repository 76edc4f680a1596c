/*
 * Reads what the player has of each land's discovery and changes it. Pieces are never stored: they
 * follow from the stars of the levels named in `Buildings`. Level, stock and the start of the bar
 * are kept by land in the "Discoveries" section, and written only by Keep(). Harvest() and Buy()
 * both pay through PayOut(), which takes the gems from the stock and restarts the bar.
 */
#include "Host/Managers/Road/Discoveries.h"

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Core/Table.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Paths.h"

namespace {

// The index is the level, so the first entry stands for a discovery that is not built.
constexpr struct { int price, yield; } kLevels[Discovery::kTopLevel + 1] = {{0, 0}, {15, 10}, {30, 20}, {45, 30}};
constexpr int kDaysOfStock = 5;  // that each level adds

CardRecord OnCard() { return ThePlayer().Section("Discoveries"); }

}  // namespace

std::optional<Discovery> Discovery::OfLand(int land) {
  // Land 2 has the first entry, so land 1 finds none.
  const Value entry = GlobalRecord("Buildings").Get(land - 1);
  return entry ? std::optional(Discovery(land, entry)) : std::nullopt;
}

// Every open land from 2 on must have an entry in `Buildings`; value() throws for one that has
// none.
std::vector<Discovery> Discovery::Reached() {
  std::vector<Discovery> reached;
  for (int land = 2, last = ThePlayer().OpenLand(); land <= last; ++land) reached.push_back(OfLand(land).value());
  return reached;
}

std::optional<Discovery> Discovery::First(const std::function<bool(const Discovery&)>& isSo) {
  for (const Discovery& discovery : Reached()) {
    if (isSo(discovery)) return discovery;
  }
  return std::nullopt;
}

int Discovery::YieldOfLevel(int level) { return kLevels[level].yield; }
int Discovery::PriceOfLevel(int level) { return kLevels[level].price; }

int Discovery::PieceCount() const { return static_cast<int>(entry_["workers"].AsRecord().Length()); }

LevelSpot Discovery::SpotOfPiece(int piece) const { return LevelSpot::Of(entry_["workers"][piece][1].View()); }

// The second value of a worker is its level, the third the number of stars that wins the piece.
bool Discovery::HasPiece(int piece) const {
  return ThePlayer().ResultOf(SpotOfPiece(piece)).stars >= entry_["workers"][piece][2].Integer();
}

// True when fewer are lacking than there are, so a discovery without pieces answers false.
bool Discovery::HasAnyPiece() const { return std::ssize(LevelsWithPieces()) < PieceCount(); }

std::vector<LevelSpot> Discovery::LevelsWithPieces() const {
  std::vector<LevelSpot> levels;
  for (int piece = 1; piece <= PieceCount(); ++piece) {
    if (!HasPiece(piece)) levels.push_back(SpotOfPiece(piece));
  }
  return levels;
}

// The bar begins anew.
void Discovery::Keep(int level, int stock) const {
  OnCard().Set(land_, Table{{"level", level}, {"stock", stock}, {"since", DeviceTime()}});
}

int Discovery::Level() const { return CountIn(OnCard().Get(land_), "level", kTopLevel); }
int Discovery::Stock() const { return CountIn(OnCard().Get(land_), "stock", FullStock()); }

// At level 2 this is 5 * 10 + 5 * 20 = 150. Stock() uses it as its limit, so it must not call
// Stock() itself.
int Discovery::FullStock() const {
  int stock = 0;
  for (int level = 1; level <= Level(); ++level) stock += kDaysOfStock * YieldOfLevel(level);
  return stock;
}

// The share of a day since the last Keep(): 0.5 after twelve hours, and no more than 1 however
// long he stays away. An empty stock shows no progress.
double Discovery::Fill() const {
  if (Stock() == 0) return 0;
  const Seconds since = Past(OnCard().Section(land_).Number("since"));
  return std::clamp(static_cast<double>(DeviceTime() - since) / kDay, 0.0, 1.0);
}

bool Discovery::CanHarvest() const { return Fill() >= 1.0 / 3; }

// At level 2 a half full bar gives 10 of each colour, unless less than that is left in the stock.
int Discovery::Gathered() const {
  return std::min(Stock(), static_cast<int>(std::lround(Fill() * YieldOfLevel(Level()))));
}

int Discovery::PayOut() const {
  // Worked out before Keep(), which restarts the bar and would leave nothing gathered.
  const int amount = Gathered();
  Keep(Level(), Stock() - amount);
  if (amount > 0) Trade({.gives = {{"SpecialRed", amount}, {"SpecialBlue", amount}, {"SpecialGreen", amount}}});
  return amount;
}

int Discovery::Harvest() const { return CanHarvest() ? PayOut() : 0; }

// The test of the level also keeps `level` within the table, since CanUpgrade() ends at the top.
Traded Discovery::Buy(int level) const {
  if (level != Level() + 1 || !(CanBuild() || CanUpgrade())) return Traded::AlreadyDone;
  // Payment, payout and the new level are held together as one write.
  const OneWrite write;
  if (const Traded paid = Trade({.takes = {{"Gold", PriceOfLevel(level)}}}); paid != Traded::Done) return paid;
  // Paid at the old level's yield, and without the third that Harvest() asks for, because Keep()
  // is about to restart the bar. From level 1 with 50 in stock and half a day gone, he gets 5 of
  // each, and level 2 starts with 45 + 100 = 145.
  PayOut();
  Keep(level, Stock() + kDaysOfStock * YieldOfLevel(level));
  return Traded::Done;
}

std::optional<Point> DiscoveryPlace(int land) {
  const std::optional<Discovery> discovery = Discovery::OfLand(land);
  return discovery ? std::optional(As<Point>(discovery->entry()["basicProperties"]["position"])) : std::nullopt;
}

// Finds the land through the level's own entry, then looks for the level's name among that land's
// workers. A spot without an entry, or in a land without a discovery, has no piece.
std::optional<int> PieceAt(LevelSpot spot) {
  const Value level = spot.Entry();
  const std::optional<Discovery> discovery = level ? Discovery::OfLand(level["landNumber"].Integer()) : std::nullopt;
  for (int piece = 1; discovery && piece <= discovery->PieceCount(); ++piece) {
    if (discovery->entry()["workers"][piece][1] == level["definitionName"]) return piece;
  }
  return std::nullopt;
}

bool HoldsPiece(LevelSpot spot) { return PieceAt(spot) && ThePlayer().ResultOf(spot).stars == 0; }

Value PieceImageAt(LevelSpot spot) {
  return GlobalRecord("WorkerPropertiesByLevelAndStar").Get(spot.Entry()["definitionName"])[1]["image"];
}

// Goes by land from the lowest, then by the order of the pieces, and passes over tunnels that he
// cannot enter yet.
std::optional<LevelSpot> TunnelWithPiece() {
  for (const Discovery& discovery : Discovery::Reached()) {
    for (const LevelSpot spot : discovery.LevelsWithPieces()) {
      if (spot.IsTunnel() && IsOpen(spot)) return spot;
    }
  }
  return std::nullopt;
}
