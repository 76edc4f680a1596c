/*
 * Works out the state of each land's cave from the results of its levels, and pays the super
 * chest. Nothing of a cave is stored here except that its prize was traded, under a name such as
 * "Cave7".
 */
#include "Host/Managers/Road/Caves.h"

#include <algorithm>

#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Road/Paths.h"
#include "Host/Managers/Road/SpecialGems.h"

namespace {

Once PrizeOf(int land) { return {"Cave" + std::to_string(land)}; }

}  // namespace

bool Caves::IsOpen(int land) { return CaveLevelsInLand(land) > 0 && IsWon({LastLevelOfLand(land)}); }

int Caves::LevelsToWin(int land) {
  return CaveLevelsInLand(land) - static_cast<int>(std::ranges::count_if(CaveLevelsOf(land), IsWon));
}

// Asks for three stars in every level, where LevelsToWin() asks only for a win. It is also true of
// a land without cave levels, so ToVisit() tests IsOpen() first.
bool Caves::IsCompleted(int land) {
  return std::ranges::all_of(CaveLevelsOf(land), [](LevelSpot spot) { return ThePlayer().ResultOf(spot).stars == 3; });
}

// Chest 1 pays 2 gold and chest 3 pays 5. The gems of chest 2 change with the level's number,
// which the remainder keeps within the list.
Goods Caves::InChest(LevelSpot spot, int chest) {
  if (chest == 2) return {kSpecialGems[spot.number % kSpecialGems.size()], 20};
  return {"Gold", chest == 1 ? 2 : 5};
}

// A cave of 10 levels pays 20 gold, besides the two tools.
std::vector<Goods> Caves::InSuperChest(int land) {
  return {{"Gold", 2 * CaveLevelsInLand(land)}, {"Hammer", 1}, {"SpinSaver", 1}};
}

bool Caves::IsPrizeClaimed(int land) { return WasTraded(PrizeOf(land)); }
bool Caves::IsPrizeWaiting(int land) { return IsOpen(land) && LevelsToWin(land) == 0 && !IsPrizeClaimed(land); }

// Walks down from the highest open land and skips caves that are closed or have nothing left to
// give.
int Caves::ToVisit() {
  int land = ThePlayer().OpenLand();
  while (land > 0 && (!IsOpen(land) || (IsCompleted(land) && IsPrizeClaimed(land)))) --land;
  return land;
}

bool Caves::ClaimPrize(int land) {
  return IsPrizeWaiting(land) && Trade({.gives = InSuperChest(land), .once = PrizeOf(land)}) == Traded::Done;
}
