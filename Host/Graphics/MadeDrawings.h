// Drawings that the program works out while it runs. From then on they are pictures like those with a file.
#pragma once

#include <string>
#include <string_view>

// Before its name is first asked for. The same name must always stand for the same drawing.
void AddMadeDrawing(std::string_view name, std::string svg);

// Null when there is none of that name.
const std::string* FindMadeDrawing(std::string_view name);
