#include "App/Scripts/Levels/Definitions.h"

#include <deque>
#include <memory>

#include "Host/Core/Globals.h"
#include "Host/Core/Hash.h"
#include "Host/Core/Record.h"

namespace {

struct Entry {
  const char* table;
  Value name;
  std::function<Value()> make;
  const Record* record = nullptr;  // as it stands in the table, to be compared only
  uint64_t number = 0;             // of its content when it was made
};

// Another one after any change within.
uint64_t NumberOf(const Value& value) {
  if (!value.IsRecord()) return HashOf(Literal(value));
  uint64_t number = 1;
  for (const auto& [key, inner] : value.AsRecord().Entries()) {
    number = (number * 31 + NumberOf(key)) * 31 + NumberOf(inner);
  }
  return number;
}

void Keep(const std::shared_ptr<Entry>& entry);

void Enter(const std::shared_ptr<Entry>& entry) {
  const Ref<Record> record = Record::MadeLater([entry] {
    const Value definition = entry->make();
    entry->number = NumberOf(definition);
    Keep(entry);  // not before: one that can't be made stays as it is
    return definition;
  });
  entry->record = record.get();
  GlobalRecord(entry->table).Set(entry->name, record.get());
}

// What somebody has changed, or put in the place of a definition, stays there.
void Keep(const std::shared_ptr<Entry>& entry) {
  constexpr size_t kMostKept = 60;
  static auto& kept = *new std::deque<std::shared_ptr<Entry>>;
  kept.push_back(entry);
  if (kept.size() <= kMostKept) return;
  const std::shared_ptr<Entry> oldest = kept.front();
  kept.pop_front();
  const Value now = GlobalRecord(oldest->table).GetOwn(oldest->name);
  if (now.RecordOrNull() == oldest->record && NumberOf(now) == oldest->number) Enter(oldest);
}

}  // namespace

void AddDefinition(const char* table, const Value& name, std::function<Value()> make) {
  Enter(std::make_shared<Entry>(table, name, std::move(make)));
}
