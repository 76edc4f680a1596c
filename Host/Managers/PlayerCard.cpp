/*
 * Turns a player's records into the text of a card and back. Writing first copies the records
 * without what a card can't hold, then prints the copy below a title line with the format number.
 * Reading checks that title, parses the rest and accepts just one record whose entries are records
 * themselves. Each failure is an Error whose text completes a sentence of the caller's log.
 */
#include "Host/Managers/PlayerCard.h"

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"
#include "Host/Core/ReadValue.h"
#include "Host/Core/Record.h"

namespace {

constexpr std::string_view kTitle = "Rillane player card, format ";
constexpr int kFormat = 1;
constexpr int kMostLevels = 100;  // a record that holds itself would never end

bool CanBeKept(const Value& value, int levels) {
  // Records pass while levels are left; functions and objects never do.
  return value.IsRecord() ? levels > 0 : !value.IsFunction() && !value.IsObject();
}

// The value with everything in it that can be kept.
Value Kept(const Value& value, const std::string& path, int levels) {
  if (!value.IsRecord()) return value;
  const Value kept = new Record;
  for (const Record::Entry& entry : value.AsRecord().Entries()) {
    const std::string entryPath = path + "." + ToText(entry.key);
    // A key is tested with 0 levels, which rules out records as keys. An entry that can't be kept
    // is left out and logged, and the others go on.
    if (CanBeKept(entry.key, 0) && CanBeKept(entry.value, levels)) kept.Set(entry.key, Kept(entry.value, entryPath, levels - 1));
    else LogLineOnce("A player's card can't keep " + entryPath + ": " + Literal(entry.value, 1));
  }
  return kept;
}

// Takes the first line off, and fails unless it is ours.
void TakeTitle(std::string_view& content) {
  if (content.empty()) throw Error("it is empty");
  const std::string_view line = content.substr(0, content.find('\n'));
  const std::optional<double> format = line.starts_with(kTitle) ? ReadNumber(line.substr(kTitle.size())) : std::nullopt;
  if (!format) throw Error("it is no player card");
  if (*format != kFormat) throw Error("its format " + NumberText(*format) + " is unknown to this version of the game");
  // The line break stays at the front of the content; only the title goes.
  content.remove_prefix(line.size());
}

}  // namespace

std::string CardText(const Value& records) {
  // The outermost record is not counted among the 100 levels that Kept() lets through, so printing
  // needs one more.
  return std::string(kTitle) + std::to_string(kFormat) + "\n" + Literal(Kept(records, "card", kMostLevels), kMostLevels + 1) + "\n";
}

Value ReadCard(std::string_view content) {
  TakeTitle(content);
  const std::vector<Value> values = ReadValues(content);
  if (values.size() != 1 || !values[0].IsRecord()) throw Error("it holds " + std::to_string(values.size()) + " values in place of one record");
  for (const Record::Entry& site : values[0].AsRecord().Entries()) {
    if (!site.value.IsRecord()) throw Error("its record of the site " + Literal(site.key) + " is " + Literal(site.value));
  }
  return values[0];
}
