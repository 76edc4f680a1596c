// The program's log: what went wrong without stopping anything, and what developers ask to see.
#pragma once

#include <string>
#include <string_view>
#include <vector>

// Adds to the log as given; a line ends where the text says so.
void logprint(std::string_view text);

// Adds a line.
void LogLine(std::string_view line);

// Tells of what should never happen, though the game can go on, in a line that begins "fault: ". The same fault is
// told once, since it may repeat with every tick.
void LogFault(std::string_view what);

// The whole lines since the last call.
std::vector<std::string> TakeLogLines();

// Drops those lines, and tells again what was told once.
void ForgetLog();

// Whether faults also go to standard error. At first they do not.
void SetFaultEcho(bool echo);
