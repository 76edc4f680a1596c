/*
 * Keeps a crate of prizes some levels ahead of the player and publishes it under a global name.
 * Its state lies in a section of the player's card: Renew writes round and level, winning the
 * level turns the crate from waiting to openable, and OpenCrate clears the level but leaves the
 * round.
 */
#include "Host/Managers/Events/GiftsOnPathManager.h"

#include <algorithm>

#include "Host/Core/PublishMethods.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Screen/Showing.h"

namespace {

constexpr const char* kName = "GiftsOnPath";
constexpr int kDaysOfRound = 4;
constexpr int kFromLevel = 12;
constexpr int kLevelsAhead = 3;

const std::vector<Goods> kPrizes = {{"Gold", 10}, {"Hammer", 1}, {"SpinSaver", 1}};

GiftsOnPathManager giftsOnPathManager;

int64_t Round() { return Today() / kDaysOfRound; }
int LastLevel() { return LastLevelOfLand(TotalLands()); }

Record& Stored() { return ThePlayer().Section(kName); }
int64_t RoundOfCrate() { return WholeNumber(Stored(), "round"); }

}  // namespace

GiftsOnPathManager* GOP_EVENT_MGR = &giftsOnPathManager;

void GiftsOnPathManager::Renew() {
  // Also returns when the crate's round is later than the present one, so setting the clock back
  // brings no new crate. A won crate stays until it is opened.
  if (RoundOfCrate() >= Round() || CanOpenCrate()) return;
  // A player who has reached level 20 finds the crate at 23; near the end of the path it stands at
  // the last level.
  const int reached = ThePlayer().ReachedLevel(), level = std::min(reached + kLevelsAhead, LastLevel());
  // The round stays as it was, so the next call tries again once the player is further on.
  if (reached < kFromLevel || ThePlayer().StarsOfLevel(level) > 0) return Stored().Set("level", {});
  Stored().Set("round", Round());
  Stored().Set("level", level);
  SavePlayersSoon();
}

bool GiftsOnPathManager::IsOn() const { return CrateLevel() > 0 && RoundOfCrate() == Round() && !CanOpenCrate(); }

std::string GiftsOnPathManager::GetNFDescriptionText() const { return Translated("GoPDlgWelcomeHeader"); }

std::string GiftsOnPathManager::GetTimeRemainingText() const {
  // On day 22, 22 % 4 = 2, so one whole day follows the present one before the round ends.
  const int64_t wholeDays = kDaysOfRound - 1 - Today() % kDaysOfRound;
  return LongCountdown(RoundOfCrate() == Round() ? wholeDays * kDay + TimeToTomorrow() : 0);
}

int GiftsOnPathManager::CrateLevel() const {
  // Kept within the path, so a damaged card can't name a level beyond the last.
  return static_cast<int>(std::clamp<int64_t>(WholeNumber(Stored(), "level"), 0, LastLevel()));
}

bool GiftsOnPathManager::CanOpenCrate() const { return CrateLevel() > 0 && ThePlayer().StarsOfLevel(CrateLevel()) > 0; }

const std::vector<Goods>& GiftsOnPathManager::Prizes() const { return kPrizes; }

bool GiftsOnPathManager::OpenCrate() {
  if (!CanOpenCrate()) return false;
  const OneWrite write;
  Stored().Set("level", {});
  // The round is still on the card after the level is cleared, and it ties the prizes to this
  // crate, so they are given once.
  return Trade({.gives = kPrizes, .once = Once{kName, RoundOfCrate()}}) == Traded::Done;
}

// Less than, not unequal: a clock set back doesn't bring an earlier round's welcome again.
bool GiftsOnPathManager::IsWelcomeDue() const { return IsOn() && WholeNumber(Stored(), "welcomed") < Round(); }

void GiftsOnPathManager::ShowWelcomeDialog() {
  Stored().Set("welcomed", RoundOfCrate());
  SavePlayersSoon();
  ShowDialog("GoPEventWelcomeDialog");
}

static const PublishMethods<GiftsOnPathManager> publishing(
    "GOP_EVENT_MGR", GOP_EVENT_MGR,
    {
        {"Renew", &GiftsOnPathManager::Renew},
        {"IsOn", &GiftsOnPathManager::IsOn},
        {"GetNFIconAssetName", &GiftsOnPathManager::GetNFIconAssetName},
        {"GetNFDescriptionText", &GiftsOnPathManager::GetNFDescriptionText},
        {"GetTimeRemainingText", &GiftsOnPathManager::GetTimeRemainingText},
        {"CrateLevel", &GiftsOnPathManager::CrateLevel},
        {"CanOpenCrate", &GiftsOnPathManager::CanOpenCrate},
        {"OpenCrate", &GiftsOnPathManager::OpenCrate},
    });
