/*
 * Turns a player's records into the text of a card and back. CardText copies what can be kept,
 * writes it as one literal and puts a first line with a checksum before it. ReadCard checks that
 * line against the rest before it parses anything, then makes sure that there is one record and
 * that the sites in it are records too.
 */
#include "Host/Managers/Player/PlayerCard.h"

#include <algorithm>
#include <charconv>
#include <cinttypes>
#include <cstdio>

#include "Host/Core/Error.h"
#include "Host/Core/Hash.h"
#include "Host/Core/Log.h"
#include "Host/Core/ReadValue.h"
#include "Host/Core/Record.h"

namespace {

constexpr std::string_view kTitle = "Rillane player card, format ";
constexpr int kFormat = 2, kFirstWithChecksum = 2;
constexpr int kFirstWithNumberInChecksum = 3;  // so that no card with a damaged number passes for a newer one
constexpr size_t kMostLevels = 100;

bool IsPlain(const Value& value) { return !value.IsRecord() && !value.IsFunction() && !value.IsObject(); }

// A copy of the record with everything in it that can be kept. `holders` are the records that it stands in: one that
// holds itself would never end.
Value Kept(const Value& record, std::vector<Value>& holders) {
  const Value kept = new Record;
  holders.push_back(record);
  for (const Record::Entry& entry : record.AsRecord().Entries()) {
    // Just the way down to here counts: a record that stands in two places side by side is written
    // twice, while one that stands in itself is dropped.
    const bool isInside = std::find(holders.begin(), holders.end(), entry.value) != holders.end();
    if (IsPlain(entry.key) && IsPlain(entry.value)) {
      kept.Set(entry.key, entry.value);
    } else if (IsPlain(entry.key) && entry.value.IsRecord() && !isInside && holders.size() < kMostLevels) {
      kept.Set(entry.key, Kept(entry.value, holders));
    } else {
      LogFault("A player's card can't keep " + Literal(entry.key, 1) + " = " + Literal(entry.value, 1));
    }
  }
  holders.pop_back();
  return kept;
}

std::string ChecksumOf(std::string_view text) {
  char digits[17];
  std::snprintf(digits, sizeof digits, "%016" PRIx64, HashOf(text));
  return digits;
}

std::string TitleOf(int format, std::string_view content) {
  const std::string number = std::to_string(format);
  std::string title = std::string(kTitle) + number;
  if (format >= kFirstWithNumberInChecksum) title += ", checksum " + ChecksumOf(number + std::string(content));
  else if (format >= kFirstWithChecksum) title += ", checksum " + ChecksumOf(content);
  return title + "\n";
}

// Takes the first line off, and fails unless it is ours and fits the rest.
void TakeTitle(std::string_view& content) {
  if (content.empty()) throw Error("it is empty");
  // Without a line break `find` gives npos, and npos + 1 is 0, so the line is empty and fails the
  // test for the title.
  const std::string_view line = content.substr(0, content.find('\n') + 1);
  int format = 0;
  // No number, or one too large for an int, leaves `format` at 0.
  if (line.starts_with(kTitle)) std::from_chars(line.data() + kTitle.size(), line.data() + line.size(), format);
  if (format < 1) throw Error("it is no player card");
  content.remove_prefix(line.size());
  // The line is built anew and compared as a whole, so a 2 damaged into a 1 fails too: the line of
  // format 1 has no checksum. This comes before the test for a newer format, because the caller
  // leaves a newer card in place but sets a damaged one aside.
  if (line != TitleOf(format, content)) throw Error("its first line doesn't fit the rest");
  if (format > kFormat) {
    throw NewerCard("its format " + std::to_string(format) + " is unknown to this version of the game");
  }
}

}  // namespace

std::string CardText(const Value& records) {
  std::vector<Value> holders;
  const std::string content = Literal(Kept(records, holders), kMostLevels + 1) + "\n";
  return TitleOf(kFormat, content) + content;
}

Value ReadCard(std::string_view content) {
  TakeTitle(content);
  const std::vector<Value> values = ReadValues(content);
  if (values.size() != 1 || !values[0].IsRecord()) {
    throw Error("it holds " + std::to_string(values.size()) + " values in place of one record");
  }
  for (const Record::Entry& site : values[0].AsRecord().Entries()) {
    if (!site.value.IsRecord()) {
      throw Error("its record of the site " + Literal(site.key) + " is " + Literal(site.value));
    }
  }
  return values[0];
}
