// What the dialogs about the account and the player's friends are made of.
#pragma once

#include "Host/Actor/Actor.h"

// The mascot, so far below the dialog's top: swaying with his gem, or with the headset of support.
Value SwayingMascot(double y, double size = 120);
Value SupportMascot();

// Of a dialog with the method ShowPage, which shows one of them.
Value DialogPage(const char* titleKey, const Value& children, bool isFirst = false);

// It also turns while gameplay is paused.
Value ActivityIndicator(double y);

// A button that closes its dialog, or not, and opens that of support.
Value SupportButton(double y, bool closesDialog, const Value& more = {});
