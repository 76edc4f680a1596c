// Help bubbles in scripts. A bubble is described by a record with `text`, and optionally `resourceName` (its
// template), `direction` and `button_states` (constants of Host/Screen/NoteManager.h), and the place that it points
// at, as GetGlobalAlignmentPoint takes it.
#pragma once

#include "Host/Actor/Actor.h"
#include "Host/Screen/NoteManager.h"

// True once the bubble was shown and has closed; false, and logged, when its place is not there.
bool PointOutAndWait(NoteManager* noteManager, Value params);
bool CanPointOut(Value params);

// Whether no bubble that could be shown stands at this place of the list or before it, or behind it.
bool IsFirstHelp(Value helpSource, int helpIndex);
bool IsLastHelp(Value helpSource, int helpIndex);

// For games that define the templates anew: an invisible row of buttons, each a pair of its name and its template,
// and a bubble's template with the four arrows and their blockers added.
Value BubbleButtonRow(double dy, std::initializer_list<std::pair<const char*, const char*>> buttons);
Value WithStockArrows(const Value& bubble);

// The arrows' bob: there and back for ever.
constexpr double arrowPointSpan = 10;
constexpr double arrowPointTime = 500;  // milliseconds of one way
void BobForever(Actor arrow, Point by);
