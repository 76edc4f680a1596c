// Joining, copying, comparing and emptying records.

#include <algorithm>
#include <map>
#include <set>

#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Random.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Utility.h"

// Works on whole records: it joins, copies, compares, searches and empties them. The functions
// that go into nested records keep track of those they are inside of or have met, because records
// can contain themselves. CustomizeObject builds on CopyTable and DeepCopy, so its result can be
// changed without touching the nested records of either input. insertall, shuffle and
// InvalidateTable change the record they are given, while the joining and copying functions return
// a new one.
MODULE(Utility)

FUNCTION(Value, GetParam, Value record, Value key, Value otherwise) {
  // The choice goes by truth, so a stored false gives `otherwise` too. A missing record is allowed
  // and counts as one without the key.
  const Value value = record.IsNone() ? Value() : record[key];
  return value ? value : otherwise;
}

FUNCTION(int, GetTableCount, Value record) { return static_cast<int>(record.AsRecord().Count()); }

FUNCTION(Value, JoinTables, Rest records) {
  const Value joined = new Record;
  for (const Value& record : records.values) {
    if (!record.IsRecord()) continue;
    for (const Record::Entry& entry : record.AsRecord().Entries()) joined.Set(entry.key, entry.value);
  }
  return joined;
}

// Only list parts are taken, and keyed entries are left out. A value that isn't a record is
// appended as one element, and nothing is skipped: {1, 2}, 3 and {4, a = 5} give {1, 2, 3, 4}.
FUNCTION(Value, MergeTables, Rest values) {
  const Value merged = new Record;
  for (const Value& value : values.values) {
    if (!value.IsRecord()) {
      if (!value.IsNone()) merged.AsRecord().Append(value);
      continue;
    }
    for (const Value& element : value.AsRecord().List()) merged.AsRecord().Append(element);
  }
  return merged;
}

namespace {

// Copies records. One that is met again within itself stands for its copy there, which ends circles.
class Copier {
 public:
  bool deep = true;
  bool copiesKeys = true;
  Value objectCopier;

  Value Copy(const Record& record) {
    if (const auto open = open_.find(&record); open != open_.end()) return open->second;
    // The copy is entered before its contents are filled in, so that a reference back to the
    // record finds it. The entry goes when the record is done; a record that stands in two
    // separate fields is therefore copied twice.
    const Value copy = open_[&record] = new Record;
    for (const auto& [key, value] : record.Entries()) copy.Set(copiesKeys ? CopyOf(key) : key, CopyOf(value));
    open_.erase(&record);
    return copy;
  }

 private:
  Value CopyOf(const Value& value) {
    // In a shallow copy nested records are handed on as they are. Objects are shared as well,
    // unless an objectCopier is given to make the replacement.
    if (value.IsRecord() && deep) return Copy(value.AsRecord());
    return value.IsObject() && objectCopier ? objectCopier.Call({value}) : value;
  }

  std::map<const Record*, Value> open_;
};

}  // namespace

FUNCTION(Value, CopyTable, Value record, bool deep, Value objectCopier) {
  Copier copier;
  copier.deep = deep;
  copier.objectCopier = objectCopier;
  return copier.Copy(record.AsRecord());
}

FUNCTION(Value, DeepCopy, Value value) {
  Copier copier;
  // Records used as keys stay the same ones, so that a lookup by such a key also works in the
  // copy.
  copier.copiesKeys = false;
  return value.IsRecord() ? copier.Copy(value.AsRecord()) : value;
}

namespace {

// Where both sides hold a record under a key, the two are merged; otherwise the customization
// replaces the value. {a = {x = 1, y = 2}} with {a = {y = 3}} becomes {a = {x = 1, y = 3}}. Values
// are copied on the way in, so the result shares no nested record with the customizations, and
// `open` ends circles in them.
void Customize(Record& record, const Record& customizations, std::set<const Record*>& open) {
  if (!open.insert(&customizations).second) return;
  for (const auto& [key, value] : customizations.Entries()) {
    Record* const own = record.GetOwn(key).RecordOrNull();
    if (own && value.IsRecord()) Customize(*own, value.AsRecord(), open);
    else record.Set(key, DeepCopy(value));
  }
  open.erase(&customizations);
}

}  // namespace

FUNCTION(Value, CustomizeObject, Value record, Value customizations) {
  const Value result = CopyTable(record, true);
  std::set<const Record*> open;
  Customize(result.AsRecord(), customizations.AsRecord(), open);
  return result;
}

namespace {

class Comparison {
 public:
  bool Equal(const Value& a, const Value& b) {
    if (!a.IsRecord() || !b.IsRecord()) return a == b;
    // A record met before equals only its partner from then, which ends cycles and keeps shared parts shared.
    if (const auto met = partners_.find(&a.AsRecord()); met != partners_.end()) return met->second == &b.AsRecord();
    partners_[&a.AsRecord()] = &b.AsRecord();
    // With equal counts, and each matched entry of `b` struck off below, finding a partner for
    // every entry of `a` is enough; nothing in `b` can be left over.
    if (a.AsRecord().Count() != b.AsRecord().Count()) return false;
    std::vector<Record::Entry> open = b.AsRecord().Entries();
    for (const Record::Entry& entry : a.AsRecord().Entries()) {
      const auto partner = std::ranges::find_if(open, [&](const auto& other) { return Matches(entry, other); });
      if (partner == open.end()) return false;
      open.erase(partner);
    }
    return true;
  }

 private:
  bool Matches(const Record::Entry& a, const Record::Entry& b) {
    if (!a.key.IsRecord()) return a.key == b.key && Equal(a.value, b.value);
    // A key that is a record may resemble several keys of the other side, so each match is a
    // trial, and the partners noted during a failed one have to be forgotten. A plain key occurs
    // only once in a record, so there a failure settles the comparison and needs no restoring.
    const auto before = partners_;
    if (Equal(a.key, b.key) && Equal(a.value, b.value)) return true;
    partners_ = before;  // only a guess
    return false;
  }

  std::map<const Record*, const Record*> partners_;
};

}  // namespace

FUNCTION(bool, DeepEquals, Value a, Value b) { return Comparison().Equal(a, b); }

// Compares with ==, not by contents as DeepEquals does. The first match in the order of the
// entries wins, and no match gives nothing.
FUNCTION(Value, FindTableValue, Value record, Value value) {
  for (const Record::Entry& entry : record.AsRecord().Entries()) {
    if (entry.value == value) return entry.key;
  }
  return {};
}

namespace {

// Goes depth first: nested records are emptied and invalidated before the one that holds them. The
// path grows by one bracketed key per level and is empty for the outermost record.
void Invalidate(Record& record, const std::string& path, std::set<const Record*>& open) {
  if (!open.insert(&record).second) return;
  for (const Record::Entry& entry : record.Entries()) {
    if (entry.value.IsRecord()) Invalidate(entry.value.AsRecord(), path + "[" + Literal(entry.key) + "]", open);
    record.Set(entry.key, {});
  }
  record.Invalidate(path);
  open.erase(&record);
}

}  // namespace

FUNCTION(void, InvalidateTable, Value record) {
  std::set<const Record*> open;
  Invalidate(record.AsRecord(), "", open);
}

FUNCTION(Value, BuildChildList, Actor actor, std::string format) {
  // A format that ignores the number would ask for the same child each time, and the loop below
  // would never end once that child exists.
  if (Format(format, {1}) == Format(format, {2})) throw Error("BuildChildList: \"" + format + "\" has no %d");
  const Value list = new Record;
  for (int number = 1;; ++number) {
    const Actor child = actor.FindChild(Format(format, {number}));
    // The first gap ends the list: with children 1, 2 and 4, only 1 and 2 are returned.
    if (!child) return list;
    list.AsRecord().Append(child);
  }
}

FUNCTION(Value, GetNames, Value record) {
  const Value names = new Record;
  for (const Record::Entry& entry : record.AsRecord().Entries()) names.Set(entry.key, 1);
  return names;
}

FUNCTION(Value, GetGlobalNames) { return GetNames(&Globals()); }

FUNCTION_OF(table, void, insertall, Value target, Value source) {
  Record& into = target.AsRecord();
  const Record* record = source.RecordOrNull();
  if (!record) {
    if (!source.IsNone()) into.Append(source);
    return;
  }
  // Walks over a copy of the list, so that appending can't disturb the walk when source and target
  // are the same record.
  for (const Value& element : std::vector(record->List())) into.Append(element);
  for (const Record::Entry& entry : record->KeyedEntries()) into.Set(entry.key, entry.value);
}

// Shuffles in place and returns the same list. Each place from the last down to the second swaps
// with a random one at or before it; `k` may equal `i`, which is needed for all orders to be
// equally likely.
FUNCTION_OF(table, Value, shuffle, Value list) {
  Record& record = list.AsRecord();
  for (int i = static_cast<int>(record.Length()); i >= 2; --i) {
    const int k = RandomInteger(1, i);
    const Value moved = record.At(i);
    record.Set(i, record.At(k));
    record.Set(k, moved);
  }
  return list;
}
