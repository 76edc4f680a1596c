#include "App/Scripts/Levels/Definitions.h"

#include <deque>
#include <memory>

#include "Host/Core/Globals.h"
#include "Host/Core/Record.h"

namespace {

struct Entry {
  const char* table;
  Value name;
  std::function<Value()> make;
  const Record* record = nullptr;  // as it stands in the table, to be compared only
};

void Keep(const std::shared_ptr<Entry>& entry);

void Enter(const std::shared_ptr<Entry>& entry) {
  const Ref<Record> record = Record::MadeLater([entry] {
    const Value definition = entry->make();
    Keep(entry);  // not before: one that can't be made stays as it is
    return definition;
  });
  entry->record = record.get();
  GlobalRecord(entry->table).Set(entry->name, record.get());
}

// What somebody has put in the place of a definition stays there.
void Keep(const std::shared_ptr<Entry>& entry) {
  constexpr size_t kMostKept = 60;
  static auto& kept = *new std::deque<std::shared_ptr<Entry>>;
  kept.push_back(entry);
  if (kept.size() <= kMostKept) return;
  const std::shared_ptr<Entry> oldest = kept.front();
  kept.pop_front();
  if (GlobalRecord(oldest->table).GetOwn(oldest->name).RecordOrNull() == oldest->record) Enter(oldest);
}

}  // namespace

void AddDefinition(const char* table, const Value& name, std::function<Value()> make) {
  Enter(std::make_shared<Entry>(table, name, std::move(make)));
}
