// What the scripts that lead through a level share. `views` is the tree `AllGameViews` of the play screen, `stats` the
// record `PlayStats` that the controller keeps for the game.
#pragma once

#include <string>

#include "App/Scripts/Look/GameKinds.h"
#include "App/Scripts/Look/Treasure.h"
#include "App/Scripts/Play/Verbs.h"

inline constexpr const char* kReelLoop = "slot_machine_spin_loop_02.ogg";
inline constexpr const char* kEnergyLoop = "Magical_EnergyLoop01.ogg";
inline constexpr const char* kJackpotLoop = "slot_machine_jackpot_win_loop.ogg";

// Whether this level has had its jackpot cue, and whether its spins were turned into a multiplier.
inline bool didJackpot_Jackpot = false;
inline bool didJackpot_Rillane = false;

inline Value GoalScore(const Value& stats, int star) { return stats["goalScore" + std::to_string(star)]; }
inline bool HasStarGoals(const Value& stats) { return GoalScore(stats, 1) && GoalScore(stats, 3).Number() > 0; }

// Where a score lies along the star meter. Stars whose scores are close together stand side by side.
double PlaceOnMeter(const Actor& meter, const Value& stats, double score);

// The piece of a discovery that this star wins, if any.
inline Value WorkerImage(const Value& stats, int star) { return stats["workerImage" + std::to_string(star)]; }

inline GameKind KindOf(const Value& stats, bool isLevelGame) {
  return KindOfGame(isLevelGame, As<bool>(stats["isLabEventGame"]), As<bool>(stats["isTreasureCaveLevel"]),
                    As<bool>(stats["isKingOfTheMountainGame"]));
}

inline Actor SpinSaverToken(const Actor& views, int number) {
  return views.FindChild("FairyToken" + std::to_string(number));
}

// Scripts that others run as a part of themselves.
void ShowGoalDialog(const Actor& parent, const Actor& cover, const Value& goal1, const Value& goal2, const Value& stats,
                    bool isLevelGame);
void SlidePanelsOn(const Actor& views, const Value& stats, bool isLevelGame);  // only a level has the tricks
void RevealCellViews(const Actor& views);                                      // squares, gem eaters and glass
void Spin_Present(const Actor& views, bool isAutomatic, int multiplier);
void AnnounceMultiplier(const Actor& views, const std::string& text);
void MultiplierOn(const Actor& views, int multiplier);
void CellShine_cleanup(const Actor& cell);
void LightCell(const Actor& cell, const std::string& colorName);
void UnlightCell(const Actor& cell);
void HopAndReturn(const Actor& actor, double points);
void DipAndReturn(const Actor& actor, double points);
