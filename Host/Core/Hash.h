// A number for a text, the same on every machine (FNV-1a). No single change of a byte leaves it as it was.
#pragma once

#include <cstdint>
#include <string_view>

constexpr uint64_t HashOf(std::string_view text) {
  uint64_t hash = 0xCBF29CE484222325;
  for (const char c : text) hash = (hash ^ static_cast<uint8_t>(c)) * 0x100000001B3;
  return hash;
}
