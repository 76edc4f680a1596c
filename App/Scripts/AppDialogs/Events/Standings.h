// How the ranked events' standings are loaded and shown, a row for each player.
#pragma once

#include <functional>

#include "App/Scripts/AppDialogs/Events/EventSkins.h"

constexpr double kStandingsWidth = 237;

// Asks for the scores. The answer hides the holder's `LoadingLabel` and calls `show`, or puts the failure there.
void LoadStandings(const Actor& holder, const EventSkin& skin, const std::function<void()>& show);
Value StandingsLoadingLabel(const EventSkin& skin, double y);

void FillStandingsRow(const Actor& row, const Standing& standing);

// The list of prizes or of standings, which scrolls, with its upper edge at y.
Value EventList(double y, double height);

// The two lines between which the Lab's lists scroll.
Value ScrollLines(double y, double height);
