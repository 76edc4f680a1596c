/*
 * Keeps SVG texts by plain name until the program ends; the first text added for a name stays, and
 * later ones are dropped.
 */
#include "Host/Graphics/MadeDrawings.h"

#include <unordered_map>

#include "Host/Core/Assets.h"

namespace {

std::unordered_map<std::string, std::string> drawings;

}  // namespace

void AddMadeDrawing(std::string_view name, std::string svg) { drawings.emplace(PlainName(name), std::move(svg)); }

const std::string* FindMadeDrawing(std::string_view name) {
  const auto found = drawings.find(PlainName(name));
  return found == drawings.end() ? nullptr : &found->second;
}
