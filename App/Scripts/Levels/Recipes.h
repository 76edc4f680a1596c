// Set-ups that the levels of several lands share, each a few steps of the builder under one name.
#pragma once

#include "App/Scripts/Levels/Levels.h"

// Mixes

// Adds the piece in the colours 1 to `colors`. A "*" in the name stands for the colour's: "* Barrel".
MixData AddInColors(MixData mix, int colors, const std::string& name, const PieceData& piece = {});

// Gives the level the mix "BlueKey" or its like, with the key to the vaults of that colour, and returns its name.
std::string KeyMix(Level& level, int color);

// Coloured barrels fall among the gems, and each leaves a piece of the mix.
void FallingBarrels(Level& level, int colors, const std::string& mix);

// Pieces with their mixes

// A switch that comes back out of `mix`, whose only piece it is. Returns it, to be put on the board.
PieceData ReturningSwitch(Level& level, const std::string& mix, const std::string& name, const std::string& skin,
                          Node entries);

// The first group, of torches that may share their mixes, of which there are "Torch1" to "Torch<mixes>".
struct SharedTorch {
  Place place;
  int mix;
  int start;
};
void SharedTorches(Level& level, int mixes, std::initializer_list<SharedTorch> torches);

PieceData DiscoBall(const std::string& spawnMix);
PieceData MarsStone(int extraHits = 0);
// The piece, with these specials, in a tornado that takes it away after so many moves.
PieceData InTornado(const PieceData& piece, board::Specials specials, int turns);
