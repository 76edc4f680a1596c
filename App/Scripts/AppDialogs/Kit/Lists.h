// Lists that scroll up and down, and what their rows share.
#pragma once

#include <string>
#include <vector>

#include "App/Scripts/AppDialogs/Kit/Buttons.h"
#include "Host/Actor/Actor.h"

class ScrollableAreaObject;

// The child `ScrollableArea` of a dialog, so far below its upper edge; and that of a dialog which is to be filled.
Value ScrollList(double y, Point size, const Value& more = {});
ScrollableAreaObject& ListOf(const Actor& dialog);

// Adds a row in the middle of the list, below the last one and apart from it by their `MarginBottom` and `MarginTop`.
Actor AddRow(const Actor& dialog, const Value& row);
std::vector<Actor> ListedRows(const Actor& dialog);

void ScrollToRow(const Actor& dialog, const Actor& row);  // to the top

// The usual row, and the small green button at a row's right end.
constexpr double kBannerWidth = 290;
Value BannerRow(const Value& children);
Value RowButton(const std::string& key, const Value& more = {});

// For a list whose rows the player ticks: `CheckAllButton`, and an `AcceptButton` with that text.
Foot FootOfTickedList(const char* acceptKey);
int CountTicked(const Actor& dialog);

// One of a row of tabs that is centred in its parent. Its owner selects it when it is tapped.
Value TabButton(const char* base, const std::string& key, int index, int count, double width = 74);
void SelectTab(const Actor& tab);
