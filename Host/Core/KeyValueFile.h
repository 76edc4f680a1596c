// Text files that people edit: settings and the string tables of the languages. A line is `Key = value`;
// an empty line or one that starts with # says nothing. A key or value that needs its outer spaces, or a key
// with an equals sign, stands in double quotes; a comma behind a quoted value means nothing. \n is a line
// break, \" a quote, \\ a backslash.
#pragma once

#include <string>
#include <string_view>
#include <vector>

struct KeyValueLine {
  std::string key;
  std::string value;
  bool isQuoted = false;  // the value was
  int number = 0;
};

// ["<name>"]:<line>: <problem>
std::string LineProblem(std::string_view name, int line, const std::string& problem);

// A broken line is an Error with such a message; with `problems` it is noted there and passed over.
std::vector<KeyValueLine> ReadKeyValues(std::string_view content, std::string_view name,
                                        std::vector<std::string>* problems = nullptr);

// The text between double quotes, from which it reads back the same. So does the line.
std::string Quoted(std::string_view text);
std::string KeyValueText(std::string_view key, std::string_view value, bool quoteValue);
