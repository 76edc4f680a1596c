// What the dialogs that list lands, caves, a cave's levels and the days of a streak share.
#pragma once

#include "App/Scripts/AppDialogs/Kit/Lists.h"

// The small picture of a land's open gate.
std::string GatePicture(int land);

// The child `ScrollableArea` of a large dialog, by default right below its head.
Value RowList(double height, double top = 54);

// Appends an instance of the template to the dialog's list, and runs its `Preshow_` script with the data.
Actor AddListRow(const Actor& dialog, const std::string& rowTemplate, std::vector<Value> data);

// Scrolls a list of banner rows to have that one at its top. Rows count from 0.
void ScrollToRow(const Actor& dialog, int row);

// The small green button at a row's right end.
Value ListRowButton(const std::string& key, const Value& more = {});

// A dialog with a land's gate and number in its head, which NameCave fills.
Value CaveDialog(const std::string& titleKey, const Value& more);
void NameCave(const Actor& dialog, int land);
