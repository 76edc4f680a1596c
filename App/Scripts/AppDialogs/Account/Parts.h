// What the dialogs about the account and the player's friends are made of.
#pragma once

#include "Host/Actor/Actor.h"

// The mascot with the headset of support, below the dialog's head.
Value SupportMascot();

// Of a dialog with the method ShowPage, which shows one of them.
Value DialogPage(const char* titleKey, const Value& children, bool isFirst = false);

// It also turns while gameplay is paused.
Value ActivityIndicator(double y);

// At the dialog's foot; it closes its dialog, or not, and opens that of support.
Value SupportButton(bool closesDialog, const Value& more = {});
