/*
 * Turns numbers given per device into heights from the screen's top. The android ones follow the
 * screen: on one 750 high, centered is (750 - 350) / 2 = 200, and the board stands at 170.
 */
#include "App/Scripts/Play/Views/Views.h"

#include "Host/Screen/ScreenObject.h"
#include "OrvoEngine/Scripts/Utility.h"

Node PlayLayout(PerDevice values) {
  for (Node* value : {&values.iphone6, &values.iphone6Plus, &values.pc}) {
    // A value that the caller did set is kept.
    if (value->IsNone()) *value = values.iphone5;
  }
  return Layout(values);
}

double BoardTop() {
  const double centered = (ScreenSize().y - kBoardSize.y) / 2;
  return Value(PlayLayout({.iphone5 = 87, .iphoneX = 140, .ipad = 47, .android = centered - 30,
                           .androidShort = centered - 36, .otherwise = 36})).Number();
}

double SlotsTop() {
  const double centered = (ScreenSize().y - kSlotRowHeight) / 2;
  return Value(PlayLayout({.iphone4 = 386, .iphone5 = 457, .iphoneX = 520, .ipad = 405, .android = centered + 182,
                           .androidShort = centered + 177, .otherwise = 388})).Number();
}
