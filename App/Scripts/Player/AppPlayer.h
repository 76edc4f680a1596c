// What the tables of the player's progress share.
#pragma once

constexpr int kMostLands = 145;
constexpr int kFirstLandWithCave = 5;
