// The tables that this tool writes, by their paths in App/Scripts/Levels. They are built into it, too.
#pragma once

#include <string>

constexpr const char* kDrawingTable = "Patterns/LevelDrawings.inc";
constexpr const char* kBlueprintTable = "Generated/Blueprints.inc";
constexpr const char* kGradeTable = "Grades.inc";

// An Error when the table has changed since the program was built, whose rows would undo that.
void ExpectAsBuilt(const std::string& table);

// Expects the same, unless the rows stand there already.
void WriteTable(const std::string& table, const std::string& rows);
