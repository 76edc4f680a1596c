// What the dialogs about lands and their treasure caves have in their heads.
#pragma once

#include <string>

#include "Host/Actor/Actor.h"

// The small picture of a land's open gate.
std::string GatePicture(int land);

// A dialog with a land's gate and number in its head, which NameCave fills.
Value CaveDialog(const std::string& titleKey, const Value& more);
void NameCave(const Actor& dialog, int land);
