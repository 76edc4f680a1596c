// The developers' console: commands that show screens, click, wait, call functions and print what they give.
// `help` lists them. Arguments are numbers, true, false, nothing, "text", {lists and key = value records}, and
// @Name for the first actor of that name on the current screen. Values print in the same form.
#pragma once

#include <iosfwd>
#include <string>

class Canvas;

// Reads lines until the end; an error prints "error: " and its message, and the console goes on. True when there
// was none. `canvas` is what `shot` takes pictures of; without one it makes its own.
bool RunConsole(std::istream& input, std::ostream& output, Canvas* canvas);

// Runs one line and returns what it prints. Throws an Error when it fails.
std::string RunConsoleLine(const std::string& line);

// Runs several lines for their effect.
void RunConsoleLines(const std::string& lines);
