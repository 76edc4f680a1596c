// The tall dialog of the shop and of the news, and what the rows of its list share.
#pragma once

#include "Host/Actor/Actor.h"

// It has its tabs in `FilterPanel`, and the list `ScrollableArea`.
Value TabbedDialog(const char* titleKey);

// The blue bar above the rows of a section. Its label is `HeaderName`.
Value HeaderRow();

// A row's box; its name at the upper left and its description below leave room for a picture and a button.
Value BoxRow(double height);
Value RowTitle();
Value RowDescription(double height);
constexpr double kRowRightColumn = -58;  // where picture and button have their middle, from the right edge

// The children of a row that has a small green button, of that name, in a wooden frame.
Value FramedRowButton(const char* name, const Value& alignment, Point offset, const Value& more = {});

// Lets the row's picture of that name sparkle, and waits for a moment.
void SparkleRow(const Actor& row, const char* picture);
