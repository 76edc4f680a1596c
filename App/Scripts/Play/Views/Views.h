// What the templates of the play screen share: where the board stands, and how the names of their rows are made.
#pragma once

#include <string>

#include "App/Scripts/Look/Placed.h"
#include "OrvoEngine/Scripts/Utility.h"

// Like Layout. The later phones and the desktop's window are as high as an iphone5, and take its values.
Node PlayLayout(PerDevice values);

// From the screen's top.
double BoardTop();
double SlotsTop();
inline constexpr Point kBoardSize = {300, 350};
inline constexpr double kSlotRowHeight = 58;

// For templates that are rows of a table.
void DefineRow(const std::string& name, const Value& properties);

Value Filling(const Value& image, const Value& more = {});  // a picture as large as its parent
Value TurnsFromSpawn(double revolutionsPerSecond);          // an OnPostSpawn
Value Counter(const Value& alignment, const Value& offset, const Value& label, const Value& more = {});

// The larger panels of the view tree.
Value ScorePanels();
Value SpinAndTrickPanels();
Value ScreenExtras();
