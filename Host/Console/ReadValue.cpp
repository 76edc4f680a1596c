/*
 * Turns a line of text into Values by recursive descent. ReadValues makes a Reader over the text
 * and calls Read until AtEnd; Read picks the kind of value from how it begins, and for a record
 * calls itself for what is inside. The Reader's state is the unread rest, which its methods
 * shorten from the front.
 */
#include "Host/Console/ReadValue.h"

#include <cctype>
#include <charconv>

#include "Host/Core/Error.h"
#include "Host/Core/Record.h"
#include "Host/Screen/ScreenObject.h"

namespace {

Value FindActorNamed(std::string_view name) {
  ScreenObject* const screen = CurrentScreenObject();
  ActorObject* found = screen ? screen->name == Value(name) ? screen : screen->FindChild(name, true) : nullptr;
  if (!found) throw Error("there is no actor " + std::string(name) + " on the current screen");
  return found;
}

class Reader {
 public:
  explicit Reader(std::string_view text) : rest_(text) {}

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
    if (word.empty()) throw Error("unexpected '" + std::string(1, rest_[0]) + "'");
    if (word[0] == '@') return FindActorNamed(word.substr(1));
    if (word == "true") return true;
    if (word == "false") return false;
    if (word == "nothing") return {};
    double number = 0;
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
    // The whole word must be a number: 12 is one, while 12a stops at the a and stays a text, as
    // does 1e999, which is out of range.
    if (error == std::errc() && end == word.data() + word.size()) return number;
    return word;  // a plain word is a text
  }

 private:
  void SkipSpace() {
    while (!rest_.empty() && (std::isspace(static_cast<unsigned char>(rest_[0])) || rest_[0] == ',')) rest_.remove_prefix(1);
  }

  bool Take(char c) {
    if (rest_.empty() || rest_[0] != c) return false;
    rest_.remove_prefix(1);
    return true;
  }

  std::string_view TakeWord() {
    const std::string_view word = rest_.substr(0, rest_.find_first_of(" \t\n,{}=\""));
    rest_.remove_prefix(word.size());
    return word;
  }

  Value ReadQuoted() {
    std::string text;
    while (!Take('"')) {
      if (rest_.empty()) throw Error("a quote is not closed");
      if (Take('\\') && Take('n')) {
        text += '\n';
        continue;
      }
      // A character after a backslash lands here unexamined, so an escaped quote becomes part of
      // the text instead of ending it.
      text += rest_[0];
      rest_.remove_prefix(1);
    }
    return text;
  }

  Value ReadRecord() {
    const Value record = new Record;
    for (SkipSpace(); !Take('}'); SkipSpace()) {
      if (rest_.empty()) throw Error("a brace is not closed");
      Value value = Take('[') ? ReadBracketedKey() : Read();
      SkipSpace();
      // In {5, x = 2} the 5 finds no = and is appended, while x becomes the key of 2.
      if (Take('=')) record.Set(value, Read());
      else record.AsRecord().Append(value);
    }
    return record;
  }

  Value ReadBracketedKey() {
    const size_t end = rest_.find(']');
    if (end == rest_.npos) throw Error("a bracket is not closed");
    // TakeWord doesn't stop at ], so the key gets a Reader that sees only the part before it;
    // otherwise [1] would give the text 1].
    Value key = Reader(rest_.substr(0, end)).Read();
    rest_.remove_prefix(end + 1);
    return key;
  }

  // Points into the caller's text, which must outlive the Reader.
  std::string_view rest_;
};

}  // namespace

std::vector<Value> ReadValues(std::string_view text) {
  std::vector<Value> values;
  Reader reader(text);
  while (!reader.AtEnd()) values.push_back(reader.Read());
  return values;
}
