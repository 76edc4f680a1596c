/*
 * Puts a crate at a level ahead of the player and hands over its prizes once that level is won.
 * Everything is kept in one section of the player's card: the crate's round, its level and the
 * last round welcomed. Renew sets these, the other functions read them, and OpenCrate clears the
 * level.
 */
#include "Host/Managers/Events/GiftsOnPath.h"

#include <algorithm>

#include "Host/Core/Globals.h"
#include "Host/Managers/Lands/LandSizes.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Managers/Player/TimeText.h"
#include "Host/Screen/Showing.h"

namespace {

constexpr const char* kName = "GiftsOnPath";
constexpr int kDaysOfRound = 4;
constexpr int kFromLevel = 12;
constexpr int kLevelsAhead = 3;

int64_t Round() { return Today() / kDaysOfRound; }
int LastLevel() { return LastLevelOfLand(TotalLands()); }

CardRecord Stored() { return ThePlayer().Section(kName); }
int64_t RoundOfCrate() { return Stored().Number("round"); }

}  // namespace

void GiftsOnPath::Renew() {
  // A crate that is won but unopened blocks the next one, so it can't be lost to a new round.
  if (RoundOfCrate() == Round() || CanOpenCrate()) return;
  const int reached = ThePlayer().ReachedLevel(), level = std::min(reached + kLevelsAhead, LastLevel());
  // The round isn't stored here, so a later call in the same round tries again.
  if (reached < kFromLevel || ThePlayer().StarsOfLevel(level) > 0) return Stored().Set("level", {});
  Stored().Set("round", Round());
  Stored().Set("level", level);
}

bool GiftsOnPath::IsOn() { return CrateLevel() > 0 && RoundOfCrate() == Round() && !CanOpenCrate(); }

std::string GiftsOnPath::GetTimeRemainingText() {
  // Round 5 covers days 20 to 23 and so ends when day 24 begins.
  return LongCountdown(TimeToDay((RoundOfCrate() + 1) * kDaysOfRound));
}

int GiftsOnPath::CrateLevel() { return Stored().Count("level", LastLevel()); }

bool GiftsOnPath::CanOpenCrate() { return CrateLevel() > 0 && ThePlayer().StarsOfLevel(CrateLevel()) > 0; }

const std::vector<Goods>& GiftsOnPath::Prizes() {
  static const std::vector<Goods> prizes = {{"Gold", 10}, {"Hammer", 1}, {"SpinSaver", 1}};
  return prizes;
}

bool GiftsOnPath::OpenCrate() {
  if (!CanOpenCrate()) return false;
  const OneWrite write;
  // Without a level there is no crate, so a second call gives nothing.
  Stored().Set("level", {});
  return Trade({.gives = Prizes()}) == Traded::Done;
}

bool GiftsOnPath::IsWelcomeDue() { return IsOn() && Stored().Number("welcomed") != Round(); }

void GiftsOnPath::ShowWelcomeDialog() {
  ShowUntilClosed("GoPEventWelcomeDialog", {}, [] { Stored().Set("welcomed", RoundOfCrate()); });
}

static const Publish publishing("GOP_EVENT_MGR",
                                {
                                    {"GetNFIconAssetName", [] { return "Path_Crate.png"; }},
                                    {"GetNFDescriptionText", [] { return Translated("GoPDlgWelcomeHeader"); }},
                                    {"GetTimeRemainingText", GiftsOnPath::GetTimeRemainingText},
                                });
