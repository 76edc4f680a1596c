// Text files that people edit: settings and the string tables of the languages. A line is `Key = value`;
// an empty line or one that starts with # says nothing. A key or value that needs its outer spaces, or a key
// with an equals sign, stands in double quotes. \n is a line break, \" a quote, \\ a backslash.
#pragma once

#include <string>
#include <string_view>
#include <vector>

struct KeyValueLine {
  std::string key;
  std::string value;
  bool isQuoted = false;  // the value was
};

// Throws an Error whose message starts with ["<name>"]:<line>: when a line is broken.
std::vector<KeyValueLine> ReadKeyValues(std::string_view content, std::string_view name);

// The line that reads back the same.
std::string KeyValueText(std::string_view key, std::string_view value, bool quoteValue);
