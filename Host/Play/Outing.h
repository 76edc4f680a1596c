// The way into a level and back: its start dialog, what it costs, the play screen, the end dialog, and the screen
// where the player set out.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "Host/Managers/Journey/EndGameStats.h"
#include "Host/Play/PlayRequest.h"

board::Boost BoostNamed(const std::string& name);  // an error for any other name

// Its hooks get a level's number, or a side level's land and its number there; then its stars, whether the quick quest
// asks for one more, and for a side level whether it is the Lab's, a cave's or the mountain's.
void ShowStartDialog(LevelSpot spot);
bool IsStartDialogShown();

// Pays for the game and leaves the current screen for it, or tells that its event is over. Without a life it offers
// some, and answers false.
bool SetOut(LevelSpot spot, const std::vector<std::string>& boosts = {});
void SetOutForChallenge(const std::vector<std::string>& boosts = {});

// For the screens that leave with an animation: their method `StartGame`, when that has ended.
void PlayBegunGame();

// The rest of the play screen's script: the end dialog, and then what he chose in it.
void EndOuting(const PlayRequest& request, const EndGameStats& stats);

// How the last game ended, for the screen that he comes back to. It is told once.
struct Homecoming {
  LevelSpot spot;
  bool isWon = false;
  bool goesOn = false;  // to the next level, or into the cave
};
void ComeBack(const PlayRequest& request, const Homecoming& homecoming);
std::optional<Homecoming> TakeHomecoming();

// From now on the player of the signed-in account plays, also after the next start. What the one before had begun is
// called off, so another screen must follow. False where no place is left among the players: the account is signed out.
bool SwitchPlayers();
