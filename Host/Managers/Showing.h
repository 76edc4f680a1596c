// What managers show to the player: texts in his language, dialogs above the current screen, levels.
#pragma once

#include <string>
#include <vector>

#include "Host/Core/Value.h"

std::string Translated(std::string_view key);

// Opens the dialog of that name, which is also its template's. Nothing happens before the first screen.
void ShowDialog(std::string_view name, const std::vector<Value>& data = {});

// Leads the player into the level with that definition.
void PlayLevel(const std::string& level);

// Stands for a page of an outside service that this build can't open.
void ShowOutsidePage(std::string_view what);
void OpenWebPage(std::string address);
