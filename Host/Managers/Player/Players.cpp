#include "Host/Managers/Player/Players.h"

#include "Host/Core/Globals.h"
#include "Host/Managers/Player/CardFiles.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Script/Clock.h"
#include "Host/System/Device.h"
#include "Host/System/TimeOfDay.h"

namespace {

constexpr Microseconds kTimeToRetry = 2'000'000;

Microseconds nextTry = 0;  // after a save that failed

void SaveChanges() {
  if (areCardsChanged && Clock::Now() >= nextTry) SavePlayers();
}

}  // namespace

// The engine makes the players out of their cards.
void LoadPlayers() {
  [[maybe_unused]] static const bool savesWithTicks = (Clock::OnTick(SaveChanges), true);
  ForgetCards();
  FindGlobal("PlayerManager_LoadGameData").Call({{}, kSite});
  if (const Value time = ThePlayer().Get("Time"); time.IsRecord()) ResumePlayerTime(time.AsRecord());
}

void SavePlayers() {
  ThePlayer().Set("Time", SavedPlayerTime());
  areCardsChanged = false;
  for (int index = 1; index <= kPlayers; ++index) {
    if (SaveCard(index, GlobalRecord("Players").Get(index))) continue;
    areCardsChanged = true;
    nextTry = Clock::Now() + kTimeToRetry;
  }
}

void ClearThePlayer() {
  for (int index = 1; index <= kPlayers; ++index) {
    if (GlobalRecord("Players").Get(index) != ThePlayer().AsValue()) continue;
    FindGlobal("PlayerManager_ClearPlayerByIndex").Call({{}, kSite, index});
    areCardsChanged = true;
    return;
  }
}

static const Publish publishing{
    {"GetBuildNumber", BuildNumber},
    {"Debug_ClearLocalPlayerAndIAPs", ClearThePlayer},
};
