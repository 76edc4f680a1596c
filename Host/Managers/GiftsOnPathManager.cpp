/*
 * Puts one crate on the player's path in each round of four days and pays its prizes once. The
 * round and the crate's level are kept in the player's record, and Stored renews both when a
 * method first asks in a new round, so no timer is needed.
 */
#include "Host/Managers/GiftsOnPathManager.h"

#include "Host/Core/PublishMethods.h"
#include "Host/Managers/PlayerManager.h"
#include "Host/Managers/TimeText.h"
#include "Host/Managers/Trade.h"
#include "Host/Screen/Showing.h"

namespace {

constexpr Seconds kRoundLength = 4 * kDay;
constexpr int kLevelsAhead = 3;

const std::vector<CratePrize> kPrizes = {{"Gold", 10}, {"Hammer", 1}, {"SpinSaver", 1}};

GiftsOnPathManager giftsOnPathManager;

int64_t Round() { return PlayerTime() / kRoundLength; }

}  // namespace

GiftsOnPathManager* GOP_EVENT_MGR = &giftsOnPathManager;

Record& GiftsOnPathManager::Stored() const {
  Player& player = *PLAYER_MGR->GetCurrentPlayer(1);
  Record& stored = player.Section("GiftsOnPath");
  // A new round overwrites the old crate, opened or not. A player who has reached level 20 finds
  // the new one at 23, and it stays there for the round.
  if (WholeNumber(stored, "round") != Round()) {
    stored.Set("round", Round());
    stored.Set("level", player.ReachedLevel() + kLevelsAhead);
    SavePlayersSoon();
  }
  return stored;
}

std::string GiftsOnPathManager::GetNFDescriptionText() const { return Translated("GoPDlgWelcomeHeader"); }

std::string GiftsOnPathManager::GetTimeRemainingText() const {
  return LongCountdown((Round() + 1) * kRoundLength - PlayerTime());
}

int GiftsOnPathManager::CrateLevel() const { return static_cast<int>(WholeNumber(Stored(), "level")); }

bool GiftsOnPathManager::CanOpenCrate() const {
  // Reaching the crate's level is not enough: a crate at 23 opens from level 24 on. Level 0 marks
  // an opened one.
  return CrateLevel() > 0 && PLAYER_MGR->GetCurrentPlayer(1)->ReachedLevel() > CrateLevel();
}

const std::vector<CratePrize>& GiftsOnPathManager::Prizes() const { return kPrizes; }

bool GiftsOnPathManager::OpenCrate() {
  if (!CanOpenCrate()) return false;
  const OneWrite write;
  // Zeroing the level makes a second call fail until the next round. It shares one write with the
  // prizes.
  Stored().Set("level", 0);
  for (const CratePrize& prize : kPrizes) Trade({.gives = {{prize.thing, prize.amount}}});
  return true;
}

static const PublishMethods<GiftsOnPathManager> publishing(
    "GOP_EVENT_MGR", GOP_EVENT_MGR,
    {
        {"GetNFIconAssetName", &GiftsOnPathManager::GetNFIconAssetName},
        {"GetNFDescriptionText", &GiftsOnPathManager::GetNFDescriptionText},
        {"GetTimeRemainingText", &GiftsOnPathManager::GetTimeRemainingText},
        {"CrateLevel", &GiftsOnPathManager::CrateLevel},
        {"CanOpenCrate", &GiftsOnPathManager::CanOpenCrate},
        {"OpenCrate", &GiftsOnPathManager::OpenCrate},
    });
