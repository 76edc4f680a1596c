// What the dialogs that list lands, caves and a cave's levels share.
#pragma once

#include "Host/Actor/Actor.h"

// The small picture of a land's open gate.
std::string GatePicture(int land);

// The child `ScrollableArea` of a large dialog, right below its head.
Value RowList(double height);

// Appends an instance of the template to the dialog's list, and runs its `Preshow_` script with the data.
Actor AddListRow(const Actor& dialog, const std::string& rowTemplate, std::vector<Value> data);
constexpr double kRowGap = 10;

// The small green button at a row's right end.
Value ListRowButton(const std::string& key, const Value& more = {});

// A dialog with a land's gate and number in its head, which NameCave fills.
Value CaveDialog(const std::string& titleKey, const Value& more);
void NameCave(const Actor& dialog, int land);
