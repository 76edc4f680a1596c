// Small general functions that modules use while they load and scripts while they run.
#pragma once

#include <vector>

#include "Host/Actor/Actor.h"
#include "Host/Core/Function.h"
#include "Host/Core/Table.h"

// A value per device family; what is left out has none. `Layout` picks the one for the running device, by a
// fixed order of fallbacks, else `otherwise`:
//
//   {"alignmentOffset", Layout({.iphone5 = {6, 25}, .pc = {20, 12}, .otherwise = {6, 20}})}
struct PerDevice {
  Node iphone, iphone4, iphone5, iphone6, iphone6Plus, iphoneX;
  Node ipad, ipad_half;
  Node android, androidShort, androidNotch;
  Node pc, scale2x;
  Node otherwise;
};
Node Layout(const PerDevice& values);
Value Layout(Value values);  // a record with the same names and the default first

// The same by two settings that change the play screen's layout.
struct PerSetting {
  Node EnableSmallSpinButton, EnableCCLayout;
  Node otherwise;
};
Node ConfigPick(const PerSetting& values);
Value ConfigPick(Value values);

// Makes an actor, as a rule a background, as high as the screen.
void MatchHeightToScreen(Actor actor);

// Records
Value GetParam(Value record, Value key, Value otherwise);
int GetTableCount(Value record);
Value JoinTables(Rest records);  // later ones win
Value MergeTables(Rest values);
Value CopyTable(Value record, bool deep, Value objectCopier = {});
Value DeepCopy(Value value);
Value CustomizeObject(Value record, Value customizations);
bool DeepEquals(Value a, Value b);
Value FindTableValue(Value record, Value value);
void InvalidateTable(Value record);
Value BuildChildList(Actor actor, std::string format);
namespace table {
// Appends the list part and stores the keyed part, so that a later definition of a name replaces an earlier one.
void insertall(Value target, Value source);
Value shuffle(Value list);
}  // namespace table

// Chance
Value RandomArrayElement(Value list);
Value Range(int from, int to);      // a function that draws anew with each call, like the next two
Value RangeF(double a, double b);
Value RandSelect(Value list);
double Do_RangeF(double a, double b);
Value Do_RandSelect(Value list);
int Dice(Value faces);

// Numbers, bits and texts
double Round(double number);  // halves go up
double Modulus(double number, double divisor);
bool NearlyEquals(double a, double b);
double Bit(double place);  // counted from 1
bool HasBit(double number, double bit);
double SetBit(double number, double bit);
double ClearBit(double number, double bit);
std::string trim(std::string text);
bool StringEndsWith(std::string text, std::string suffix);

// Runs a function in place, where a table needs something computed.
Value ExecuteInline(Value function);

// Runs a function or console lines, protected. Returns the error's text, or nothing.
Value DoScriptText(Value code);
