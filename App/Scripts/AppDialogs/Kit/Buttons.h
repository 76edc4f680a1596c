// The buttons at a dialog's foot. They stand at one height in all dialogs, and close theirs.
#pragma once

#include <string>

#include "Host/Actor/Actor.h"

constexpr double kFootY = -23;  // from a dialog's lower edge to that of its buttons

Value FootButton(const char* base, const std::string& key, double x = 0, const Value& more = {});

// The small orange one. It answers Enter, Escape and "o".
Value OkayButton(double x = 0);

// The large green button at an edge or in the middle of what it stands in, without and with its wooden frame.
Value FramedButton(const std::string& key, const Value& more = {});
Value ButtonFrame();

// What stands at a dialog's foot, and the room that it takes there.
struct Foot {
  Value buttons = {};
  double height = 69;
};
constexpr double kLargeFoot = 92, kFootOfTwoRows = 119;

Foot PagesFoot(const char* back = "PrevButton");  // that and `NextButton` turn a dialog's pages
Foot OkayFoot(const char* name = "OkayButton");
Foot YesNoFoot();  // `YesButton` and `NoButton`
Foot FramedFoot(const char* name, const std::string& key, const Value& more = {});

// The same for a gift. It is the only way out: it answers Enter and Escape, and there is no cross.
Foot ClaimFoot(const char* name, const std::string& key = "Claim", const Value& more = {});

// A click handler for a button that opens that dialog over a paused game.
Value OpensDialog(const char* name);
