// The pieces from which the end dialogs' presentations are put together. All of them run inside a script of the dialog
// and wait for their own end. They only show: everything is booked already.
#pragma once

#include <span>
#include <string>

#include "App/Scripts/Look/Treasure.h"
#include "Host/Actor/Actor.h"

void PopWithBurst(const Actor& dialog, const Actor& actor, const char* effect = "StarBurst_Blue_Small");

// A star goal's `Star`, which has its new picture already, bursts, pops and goes on sparkling.
void LightStar(const Actor& dialog, int star, bool wobbles);

// Its gold badge, or a copy of the star, flies into the counter.
void FlyGold(const Actor& dialog, int star, HeldCounter& gold, int amount);
void FlyStar(const Actor& dialog, int star, HeldCounter& stars);

// The large check mark of a goal that was reached.
void PopCheck(const Actor& dialog, const Actor& check);
void BringCheckSlowly(const Actor& dialog, const Actor& check);

// Plays the first line that the ratio of score to goal reaches; a goal of 0 counts as beaten by far.
struct VoiceLine {
  double ratio;
  const char* sound;
};
void Exclaim(int score, int goal, std::span<const VoiceLine> lines);
