// What the host shows to the player: texts in his language, dialogs above the current screen, and the sheet, a plain
// dialog with one text.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "Host/Core/Value.h"

std::string Translated(std::string_view key);
std::string Translated(std::string_view key, const std::string& otherwise);

// The name itself, unless the platform has a form of its own.
std::string TemplateOfDialog(std::string_view name);

// Opens the dialog of that name, which is also its template's. Nothing happens before the first screen.
void ShowDialog(std::string_view name, const std::vector<Value>& data = {}, bool pausesGame = false);

// For what comes once: it counts as seen when the player has closed it. One that can't be shown counts at once.
void ShowUntilClosed(std::string_view name, const std::vector<Value>& data, const std::function<void()>& whenClosed);

// For a running script. The first waits for the dialog and for whatever that opens.
void AwaitDialog(std::string_view name, const std::vector<Value>& data = {});
void AwaitNoDialog();

// With "Okay".
void TellOnSheet(const std::string& text);

// With "Cancel" and a button that agrees. It answers once, with false also when its screen goes or there is none, or
// when another question takes its place.
void AskOnSheet(const std::string& text, std::function<void(bool goesOn)> answer, const char* agreeKey = "Go on");

// From now on the notices of Host/System/Notices.h come on the sheet.
void ShowNotices();
