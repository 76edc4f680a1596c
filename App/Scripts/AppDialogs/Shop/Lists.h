// The lists of the shop, the gold dialog and the news, and what their rows share.
#pragma once

#include "Host/Actor/Actor.h"

// A list that scrolls up and down.
Value ScrollList(Point size, Point offset, const Value& more = {});

// Builds a row in the middle of the list, below the last one and apart from it by their `MarginBottom` and `MarginTop`.
Actor AddListRow(const Actor& list, const Value& row);

// The children of a row that has a small green button, of that name, in a wooden frame.
Value RowButton(const char* name, const Value& alignment, Point offset, const Value& more = {});

// Lets the row's picture of that name sparkle, and waits for a moment.
void SparkleRow(const Actor& row, const char* picture);
