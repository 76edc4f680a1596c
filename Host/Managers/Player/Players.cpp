/*
 * Loads the four players from their cards, saves them, and keeps in the settings which one is in
 * play. `saving` ties the flag `areCardsChanged` to SaveCards, so a change of a player has to set
 * that flag, as ClearThePlayer does.
 */
#include "Host/Managers/Player/Players.h"

#include "Host/Core/Globals.h"
#include "Host/Managers/Player/CardFiles.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/System/Device.h"
#include "Host/System/Saving.h"
#include "Host/System/Settings.h"

namespace {

bool SaveCards() {
  bool areAllSaved = true;
  for (int index = 1; index <= kPlayers; ++index) {
    // SaveCard stands to the left of the &&, so the other cards are still tried after one has
    // failed.
    areAllSaved = SaveCard(index, GlobalRecord("Players").Get(index)) && areAllSaved;
  }
  return areAllSaved;
}
Saving saving(areCardsChanged, SaveCards);

// 0 for one who is no longer among the four.
int IndexOfThePlayer() {
  int index = kPlayers;
  while (index > 0 && GlobalRecord("Players").Get(index) != ThePlayer().AsValue()) --index;
  return index;
}

}  // namespace

// The engine makes the players out of their cards.
void LoadPlayers() {
  ForgetCards();
  FindGlobal("PlayerManager_LoadGameData").Call({{}, kSite});
  TellOfCard(IndexOfThePlayer());
}

void SavePlayers() { saving.Now(); }

void KeepChoiceOfPlayer() {
  Config().Set("current_player_1_guid", ThePlayer().Get("guid"));
  WriteConfig();
}

void ClearThePlayer() {
  const int index = IndexOfThePlayer();
  // A player from outside the four has no index to clear, so he stays as he is.
  if (index == 0) return;
  FindGlobal("PlayerManager_ClearPlayerByIndex").Call({{}, kSite, index});
  areCardsChanged = true;
  KeepChoiceOfPlayer();  // the new one has another id
}

static const Publish publishing{
    {"GetBuildNumber", BuildNumber},
    {"Debug_ClearLocalPlayerAndIAPs", ClearThePlayer},
};
