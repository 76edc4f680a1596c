// The colours of level data, and the macros that build what recurs in levels: safes, totems,
// starstones, mixes with a piece for each colour. They return lists in the format of level data.
#pragma once

#include <string>
#include <vector>

#include "App/Scripts/Levels/PieceSpecials.h"
#include "Host/Core/Function.h"

// Colours as level data names them.
constexpr int Blue = 1, Green = 2, Purple = 3, Red = 4, Yellow = 5, Orange = 6, Wild = 7;

const char* ColorName(int color);
// The colours that a piece of this colour matches, as bits.
board::Colors MatchFlags(int color);

constexpr int RillaneMovement_Replace = 0x1;
constexpr int RillaneMovements_Winged = 0x2;

// A safe is matched once for each step of its combination; then it leaves a piece of `finalDrop`, a
// mix or a list of mixes. Its mixes are called <mixName>_Step0, _Step1 and so on.
Value MakeFixedSafe(Value safeCombination, std::string mixName, Value finalDrop, Value skinVariantOptional = {});
// Each step takes one of several colours, and never the one that was just matched.
Value MakeRandomSafe(Value safeCombinationOptions, std::string mixName, Value finalDrop,
                     Value skinVariantOptional = {});

// A totem turns through four stages, <mixName>_stage1 to _stage4; when all pieces of its group are
// right, the group's driver removes them. Types: End, Curve, T, Line, Cross, Torch.
Value MakeTotem(std::string totemType, int correctState, std::string mixName, int groupNumber, Value shouldRotate = {});
Value MakeTotemMatchDriver(int groupNumber, Value numPieces, Value appliedPatterns = {}, Value triggerEvent = {});
Value MakeTotemRemovePatterns(std::vector<Value> groupNumsUsed);
// Named patterns by which a switch turns a totem by one stage, and their names in order.
Value MakeTotemRotatePatterns(std::string totemType, std::string mixName, Value myPattern, Value numStages = {},
                              Value correctState = {});
Value GetTotemRotatePatterns(std::vector<Value> mixNames);

// Appends the piece in each of the colours. MakeColors returns a list of one mix, which may be
// given to the next call.
void AddColorsToPieceMix(Value mix, std::vector<Value> colors, Value gem);
Value MakeColors(std::string name, std::vector<Value> colors, Value gemData, Value optionalMixToAddTo = {});

// Starstones of a colour come back until all of them are hit at once.
Value MakeStarstone(std::string mixName, int color, Value optionalIsJailed = {});

// For an override of the board's or the reels' mix: marks the gems of the colour as goal.
Value OverrideWithGoalTarget(int colorID, Value desiredWeight = {});
