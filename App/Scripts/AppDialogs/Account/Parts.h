// What the dialogs about the account and the player's friends are made of.
#pragma once

#include "Host/Actor/Actor.h"

class ScrollableAreaObject;

// A dialog of the usual size and class of that name, with a title, a cross, and these children.
Value TitledDialog(const char* className, const char* titleKey, const Value& children);

// The mascot, so far below the dialog's top: swaying with his gem, or with the headset of support.
Value SwayingMascot(double y, double size = 120);
Value SupportMascot();

// Of a dialog with the method ShowPage, which shows one of them.
Value DialogPage(const char* titleKey, const Value& children, bool isFirst = false);

// It also turns while gameplay is paused.
Value ActivityIndicator(double y);

// The child `ScrollableArea` of a dialog, so far below its top, and the same for filling it.
Value RowList(double y, Point size);
ScrollableAreaObject& RowsOf(const Actor& dialog);

// A button that closes its dialog, or not, and opens that of support.
Value SupportButton(double y, bool closesDialog, const Value& more = {});
