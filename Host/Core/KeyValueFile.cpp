/*
 * Reads and writes lines of keys and values. ReadKeyValues cuts the content into lines and passes
 * each one that says something to ReadLine, which calls TakeText for the key and again for the
 * value. TakeText shortens the view it is given, so each call goes on where the last one stopped.
 * Escaped writes the same three escapes that TakeText understands.
 */
#include "Host/Core/KeyValueFile.h"

#include "Host/Core/Error.h"

namespace {

// Lines are cut at \n, so the \r here is what removes the rest of a Windows line end.
constexpr std::string_view kSpace = " \t\r";

std::string_view Trim(std::string_view text) {
  const size_t first = text.find_first_not_of(kSpace);
  if (first == text.npos) return {};
  return text.substr(first, text.find_last_not_of(kSpace) - first + 1);
}

// Takes a quoted text off the front, or everything before `end`.
std::string TakeText(std::string_view& rest, char end, bool* wasQuoted) {
  rest = Trim(rest);
  *wasQuoted = !rest.empty() && rest[0] == '"';
  std::string text;
  size_t i = *wasQuoted ? 1 : 0;
  for (; i < rest.size(); ++i) {
    const char c = rest[i];
    if (*wasQuoted ? c == '"' : c == end) break;
    if (c != '\\') {
      text += c;
      continue;
    }
    // Stepping to the escaped character here keeps \" from being taken for the closing quote.
    if (++i == rest.size()) throw Error("a backslash ends the line");
    if (rest[i] != 'n' && rest[i] != '"' && rest[i] != '\\') {
      throw Error(std::string("\\") + rest[i] + " means nothing");
    }
    text += rest[i] == 'n' ? '\n' : rest[i];
  }
  if (*wasQuoted) {
    if (i == rest.size()) throw Error("a quote is not closed");
    ++i;
  }
  // An `end` that was met stays at the front of `rest`, where ReadLine checks for it.
  rest = Trim(rest.substr(i));
  // Quoted text keeps its outer spaces; without quotes, "Key " from `Key = value` still has to
  // lose the one before the equals sign.
  return *wasQuoted ? text : std::string(Trim(text));
}

KeyValueLine ReadLine(std::string_view line) {
  KeyValueLine read;
  bool keyIsQuoted = false;
  read.key = TakeText(line, '=', &keyIsQuoted);
  // An empty key is allowed only when written as "".
  if (read.key.empty() && !keyIsQuoted) throw Error("a key is missing");
  if (line.empty() || line[0] != '=') throw Error("an equals sign is missing behind \"" + read.key + "\"");
  line.remove_prefix(1);
  // The value does not stop at an equals sign: `a = b = c` gives "b = c".
  read.value = TakeText(line, '\0', &read.isQuoted);
  if (!line.empty() && line != ",") throw Error("something stands behind the closing quote: " + std::string(line));
  return read;
}

std::string Escaped(std::string_view text) {
  std::string escaped;
  for (char c : text) {
    if (c == '\\' || c == '"') escaped += '\\';
    if (c == '\n') escaped += "\\n";
    else escaped += c;
  }
  return escaped;
}

bool NeedsQuotes(std::string_view key) {
  // A key that starts with # would read back as a comment. One that starts with a quote needs no
  // others around it, since Escaped puts a backslash before it.
  return key.empty() || key.find('=') != key.npos || key[0] == '#' || Trim(key) != key;
}

}  // namespace

std::string LineProblem(std::string_view name, int line, const std::string& problem) {
  return "[\"" + std::string(name) + "\"]:" + std::to_string(line) + ": " + problem;
}

std::vector<KeyValueLine> ReadKeyValues(std::string_view content, std::string_view name,
                                        std::vector<std::string>* problems) {
  std::vector<KeyValueLine> lines;
  for (int number = 1; !content.empty(); ++number) {
    const std::string_view line = Trim(content.substr(0, content.find('\n')));
    // Without a last line break, npos + 1 would be 0, nothing would be removed and the loop would
    // not end.
    content.remove_prefix(
        std::min(content.size(), content.find('\n') == content.npos ? content.size() : content.find('\n') + 1));
    if (line.empty() || line[0] == '#') continue;
    try {
      lines.push_back(ReadLine(line));
      // Skipped lines are counted too, so this is the line's place in the file.
      lines.back().number = number;
    } catch (const Error& error) {
      if (!problems) throw Error(LineProblem(name, number, error.what()));
      problems->push_back(LineProblem(name, number, error.what()));
    }
  }
  return lines;
}

std::string Quoted(std::string_view text) { return '"' + Escaped(text) + '"'; }

std::string KeyValueText(std::string_view key, std::string_view value, bool quoteValue) {
  return (NeedsQuotes(key) ? Quoted(key) : Escaped(key)) + " = " + (quoteValue ? Quoted(value) : Escaped(value)) + "\n";
}
