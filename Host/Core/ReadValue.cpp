/*
 * Parses text by recursive descent. Reader takes characters off the front of rest_, and Read
 * chooses by the first one: a quote, a brace or a word. ReadRecord calls Read again for keys and
 * values, and ReadValues repeats Read until only space is left.
 */
#include "Host/Core/ReadValue.h"

#include <cctype>

#include "Host/Core/Error.h"
#include "Host/Core/Record.h"

namespace {

// Deeper than anything that is written down; a text from outside must not use up the stack.
constexpr int kMostLevels = 200;

class Reader {
 public:
  Reader(std::string_view text, Value (*named)(std::string_view)) : rest_(text), named_(named) {}

  bool AtEnd() {
    SkipSpace();
    return rest_.empty();
  }

  Value Read() {
    SkipSpace();
    if (rest_.empty()) throw Error("a value is missing");
    if (Take('"')) return ReadQuoted();
    if (Take('{')) return ReadRecord();
    const std::string_view word = TakeWord();
    // A stop character such as } or = stands here. Nothing was taken, so going on would never
    // reach the end.
    if (word.empty()) throw Error("unexpected '" + std::string(1, rest_[0]) + "'");
    if (word[0] == '@' && named_) return named_(word.substr(1));
    if (word == "true") return true;
    if (word == "false") return false;
    if (word == "nothing") return {};
    if (const std::optional<double> number = ReadNumber(word)) return *number;
    return word;  // a plain word is a text
  }

 private:
  void SkipSpace() {
    // Commas count as space: "1, 2" and "1 2" read alike.
    while (!rest_.empty() && (std::isspace(static_cast<unsigned char>(rest_[0])) || rest_[0] == ',')) {
      rest_.remove_prefix(1);
    }
  }

  bool Take(char c) {
    if (rest_.empty() || rest_[0] != c) return false;
    rest_.remove_prefix(1);
    return true;
  }

  std::string_view TakeWord() {
    const std::string_view word = rest_.substr(0, rest_.find_first_of(" \t\n,{}]=\""));
    rest_.remove_prefix(word.size());
    return word;
  }

  Value ReadQuoted() {
    std::string text;
    while (!Take('"')) {
      // Only \n is translated. Any other backslash is dropped and the next character is taken as
      // it is, so \" adds a quote instead of ending the text.
      if (Take('\\') && Take('n')) {
        text += '\n';
        continue;
      }
      if (rest_.empty()) throw Error("a quote is not closed");
      text += rest_[0];
      rest_.remove_prefix(1);
    }
    return text;
  }

  Value ReadRecord() {
    if (++level_ > kMostLevels) throw Error("braces stand in too many others");
    // Held as a Value from the start, so that the record is freed when a later error is thrown.
    const Value record = new Record;
    for (SkipSpace(); !Take('}'); SkipSpace()) {
      if (rest_.empty()) throw Error("a brace is not closed");
      Value value = Take('[') ? ReadBracketedKey() : Read();
      SkipSpace();
      // Whether an item was a key shows only afterwards: {a = 1, 5} stores 1 under a, then appends
      // 5 as entry 1. Appending nothing changes nothing, so {1, nothing, 2} is a list of two.
      if (Take('=')) record.Set(value, Read());
      else record.AsRecord().Append(value);
    }
    --level_;
    return record;
  }

  Value ReadBracketedKey() {
    Value key = Read();
    SkipSpace();
    if (!Take(']')) throw Error("a bracket is not closed");
    return key;
  }

  std::string_view rest_;
  Value (*const named_)(std::string_view);
  int level_ = 0;
};

}  // namespace

std::vector<Value> ReadValues(std::string_view text, Value (*named)(std::string_view name)) {
  std::vector<Value> values;
  Reader reader(text, named);
  while (!reader.AtEnd()) values.push_back(reader.Read());
  return values;
}
