/*
 * Stores entries in two places: list_ holds the keys 1 to n without a gap, keyed_ holds the rest
 * in order of arrival, with index_ as a hash table over it once it is large enough. Set and GetOwn
 * choose the place through ListIndex. PullIntoList and CutList move entries across when a gap
 * closes or opens. Readers and writers call Make first, so that a record made later is filled
 * before its parts are touched.
 */
#include "Host/Core/Record.h"

#include <cmath>

#include "Host/Core/Error.h"

namespace {

constexpr size_t kIndexedFrom = 9;  // smaller records are searched faster than hashed
const Value kNothing;

// The place in the list part that a key names, or 0.
size_t ListIndex(const Value& key) {
  // Keys such as 0, -1, 2.5 or texts give 0 and so belong to the keyed part.
  if (!key.IsNumber()) return 0;
  const double number = key.Number();
  return number >= 1 && number < 1e9 && number == std::floor(number) ? static_cast<size_t>(number) : 0;
}

std::string PathStep(const Value& key) { return "[" + Literal(key) + "]"; }

}  // namespace

Ref<Record> Record::MadeLater(std::function<Value()> make) {
  Ref<Record> record = new Record;
  record->make_ = std::make_unique<std::function<Value()>>(std::move(make));
  return record;
}

// When it can't be made, the next reader gets the same error.
void Record::Make() const {
  Record& self = const_cast<Record&>(*this);
  // Runs before anything is changed: if it throws, make_ is still set. `made` also keeps the
  // source alive while its parts are copied.
  const Value made = (*make_)();
  Record& source = made.AsRecord();
  source.List();  // may itself be made later
  self.make_.reset();
  self.list_ = source.list_;
  self.keyed_ = source.keyed_;
  self.index_ = source.index_;
  self.removed_ = source.removed_;
  self.hasNumberKeys_ = source.hasNumberKeys_;
  self.prototype_ = source.prototype_;
}

Value Record::Get(const Value& key) const {
  // GetOwn has already run Make when the loop step reads prototype_. On an invalidated record a
  // missing key throws there, before the prototype is asked.
  for (const Record* record = this; record; record = record->prototype_.get()) {
    const Value& own = record->GetOwn(key);
    if (!own.IsNone()) return own;
  }
  return {};
}

const Value& Record::GetOwn(const Value& key) const {
  if (make_) Make();
  const size_t index = ListIndex(key);
  if (index && index <= list_.size()) return list_[index - 1];
  const int place = Find(key);
  if (place >= 0 && !keyed_[place].value.IsNone()) return keyed_[place].value;
  if (invalidPath_) throw Error("a value was read from an invalidated table: " + *invalidPath_ + PathStep(key));
  return kNothing;
}

void Record::Set(const Value& key, Value value) {
  if (make_) Make();
  if (key.IsNone()) throw Error("a record was given a value without a key: " + Literal(value));
  const size_t index = ListIndex(key);
  if (index && index <= list_.size()) {
    if (value.IsNone()) {
      // Only the entries before the removed one can stay in the list.
      CutList(index - 1);
    } else {
      list_[index - 1] = std::move(value);
    }
  } else if (index == list_.size() + 1 && !value.IsNone() && !invalidPath_) {
    list_.push_back(std::move(value));
    // The new entry may have closed a gap: with 1 in the list and 3 among the keyed, storing 2
    // brings 3 over as well.
    if (hasNumberKeys_) PullIntoList();
  } else {
    // Also reached by a new list entry of an invalidated record, so that StoreKeyed raises the
    // error.
    StoreKeyed(key, std::move(value));
  }
}

size_t Record::Count() const {
  if (make_) Make();
  return list_.size() + keyed_.size() - removed_;
}

Ref<Record> Record::Copy() const {
  Ref<Record> copy = new Record;
  // List() makes the record if need be. The keys are already sorted into the two parts, so the
  // keyed ones go straight to StoreKeyed.
  copy->list_ = List();
  VisitKeyed([&](const Value& key, const Value& value) { copy->StoreKeyed(key, value); });
  return copy;
}

std::vector<Record::Entry> Record::KeyedEntries() const {
  std::vector<Entry> entries;
  entries.reserve(Count() - Length());
  VisitKeyed([&](const Value& key, const Value& value) { entries.push_back({key, value}); });
  return entries;
}

std::vector<Record::Entry> Record::Entries() const {
  std::vector<Entry> entries;
  // Count() also runs Make, which the direct use of list_ below relies on.
  entries.reserve(Count());
  for (size_t i = 0; i < list_.size(); ++i) entries.push_back({i + 1, list_[i]});
  VisitKeyed([&](const Value& key, const Value& value) { entries.push_back({key, value}); });
  return entries;
}

void Record::Invalidate(std::string path) { invalidPath_ = std::make_unique<std::string>(std::move(path)); }

// May return the place of a removed entry, so callers must check its value too.
int Record::Find(const Value& key) const {
  if (index_.empty()) {
    for (size_t i = 0; i < keyed_.size(); ++i) {
      if (keyed_[i].key == key) return static_cast<int>(i);
    }
    return -1;
  }
  // The number of slots is a power of two, so the mask replaces a division. At most half of the
  // slots are filled, so the probing always meets a -1 and ends.
  const size_t mask = index_.size() - 1;
  for (size_t slot = key.Hash() & mask; index_[slot] >= 0; slot = (slot + 1) & mask) {
    if (keyed_[index_[slot]].key == key) return index_[slot];
  }
  return -1;
}

void Record::StoreKeyed(const Value& key, Value value) {
  const int place = Find(key);
  if (place >= 0 && !keyed_[place].value.IsNone()) {
    if (value.IsNone()) ++removed_;
    // A removed entry keeps its key and its slot. Emptying the slot would cut off entries that
    // were probed past it.
    keyed_[place].value = std::move(value);
    // Cleans up once more than 8 entries and over half of all are gone, which spreads the cost
    // over many removals.
    if (removed_ > 8 && removed_ > keyed_.size() / 2) Reindex();
    return;
  }
  if (value.IsNone()) return;
  if (invalidPath_) {
    throw Error(
        "a value was written to an invalidated table: " + *invalidPath_ + PathStep(key) + " = " + Literal(value));
  }
  // A key that comes back is a new entry: it goes to the end.
  if (place >= 0) Reindex();
  if (key.IsNumber()) hasNumberKeys_ = true;
  keyed_.push_back({key, std::move(value)});
  if (keyed_.size() < kIndexedFrom) return;
  // The ninth entry finds no index yet (18 > 0) and gets one of 64 slots. The 33rd outgrows it (66
  // > 64) and Reindex makes 256.
  if (keyed_.size() * 2 > index_.size()) return Reindex();
  const size_t mask = index_.size() - 1;
  size_t slot = key.Hash() & mask;
  while (index_[slot] >= 0) slot = (slot + 1) & mask;
  index_[slot] = static_cast<int32_t>(keyed_.size() - 1);
}

void Record::Reindex() {
  // Erasing shifts the positions that index_ stores, so the index is always rebuilt from scratch
  // afterwards.
  std::erase_if(keyed_, [](const Entry& entry) { return entry.value.IsNone(); });
  removed_ = 0;
  index_.clear();
  if (keyed_.size() < kIndexedFrom) return;
  size_t slots = 32;
  while (slots < keyed_.size() * 4) slots *= 2;
  index_.assign(slots, -1);
  for (size_t i = 0; i < keyed_.size(); ++i) {
    size_t slot = keyed_[i].key.Hash() & (slots - 1);
    while (index_[slot] >= 0) slot = (slot + 1) & (slots - 1);
    index_[slot] = static_cast<int32_t>(i);
  }
}

void Record::PullIntoList() {
  for (;;) {
    const Value next = list_.size() + 1;
    // Looked up anew each round, since StoreKeyed below may reindex and move the entries.
    const int place = Find(next);
    if (place < 0 || keyed_[place].value.IsNone()) return;
    list_.push_back(keyed_[place].value);
    StoreKeyed(next, {});
  }
}

// The entries behind a new gap are no list any more, but they stay under their keys.
void Record::CutList(size_t newLength) {
  // Taking entry 2 out of a, b, c, d passes newLength 1: the list keeps a, while c and d are
  // stored under 3 and 4. They are copied first because resize destroys them.
  std::vector<Value> behind(list_.begin() + newLength + 1, list_.end());
  list_.resize(newLength);
  for (size_t i = 0; i < behind.size(); ++i) StoreKeyed(newLength + 2 + i, std::move(behind[i]));
}

int64_t WholeNumber(const Record& record, const Value& key) {
  const Value value = record.Get(key);
  constexpr double kMost = 1e15;  // beyond it, not every whole number has a double of its own
  // The comparison is false for NaN, which therefore gives 0. Fractions are rounded: 2.6 gives 3.
  return value.IsNumber() && std::abs(value.Number()) <= kMost ? std::llround(value.Number()) : 0;
}
