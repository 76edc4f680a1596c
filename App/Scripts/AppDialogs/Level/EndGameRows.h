// What the dialogs after a game have in common below their stars: score, best scores and the row of buttons.
#pragma once

#include "Host/Actor/Actor.h"

// A holder with the label `score`, which its method `SetScore` fills through the text of that key.
Value ScoreLine(const char* format, double y, double fontSize, const Value& onLabel);
Value BoldScoreLine(const char* format, double y, double fontSize, const char* color, double width);

// Lines in which a caption ends and a number begins at one gap, so far from the dialog's middle.
struct FigureColumns {
  double gap, captionWidth, fontSize;

  Value Caption(const char* key, double y) const;
  Value Number(double y, const Value& bestStamp = {}) const;
};
Value HiddenStamp(const char* image);
Value HiddenDailyStamp();

// The row at the main panel's foot. Its big button answers Enter.
Value BigEndButton(const char* key);
Value LeftEndButton(const char* key);
Value RightEndButton();  // only size and place, for the share button

// The method of end dialogs that gives the share button its text, and shows it.
void InitScoreSharing(Actor dialog, Value text);
