#include "Host/Managers/Player/Players.h"

#include "Host/Core/Globals.h"
#include "Host/Managers/Player/CardFiles.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/System/Device.h"
#include "Host/System/Saving.h"

namespace {

bool SaveCards() {
  bool areAllSaved = true;
  for (int index = 1; index <= kPlayers; ++index) {
    areAllSaved = SaveCard(index, GlobalRecord("Players").Get(index)) && areAllSaved;
  }
  return areAllSaved;
}
Saving saving(areCardsChanged, SaveCards);

}  // namespace

// The engine makes the players out of their cards.
void LoadPlayers() {
  ForgetCards();
  FindGlobal("PlayerManager_LoadGameData").Call({{}, kSite});
}

void SavePlayers() { saving.Now(); }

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
