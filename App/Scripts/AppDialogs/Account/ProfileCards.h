// The cards of the player's profile: one for each star rank, and one for each award.
#pragma once

#include "Host/Actor/Actor.h"

// Of the template `StarRankCard`. It lies face up once he has the stars that it takes. Cards count from 1.
void ShowStarCard(const Actor& card, int number, double stars);

// Of the template `StampCardView`, for that entry of `AwardList`.
void ShowAward(const Actor& card, const Value& award, bool isWon, double progress);
