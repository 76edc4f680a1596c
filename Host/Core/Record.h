// A map from values to values with a list part: the entries 1, 2, 3 ... up to the first gap. Entries are
// visited in the order in which they were first stored, the list part first.
#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "Host/Core/Value.h"

class Record : public Counted {
 public:
  struct Entry {
    Value key;
    Value value;
  };

  // A record that is made when it is first read or changed, and costs next to nothing until then.
  static Ref<Record> MadeLater(std::function<Value()> make);

  // Reads through the prototype.
  Value Get(const Value& key) const;
  const Value& GetOwn(const Value& key) const;
  // Storing nothing takes the entry away.
  void Set(const Value& key, Value value);

  size_t Length() const { return List().size(); }
  const Value& At(size_t indexFromOne) const { return List()[indexFromOne - 1]; }
  const std::vector<Value>& List() const {
    if (make_) Make();
    return list_;
  }
  void Append(Value value) { Set(static_cast<double>(Length() + 1), std::move(value)); }
  size_t Count() const;  // of all entries

  Ref<Record> Copy() const;  // of its own entries, without the prototype

  // A copy, so that the record may change meanwhile. KeyedEntries leaves the list part out.
  std::vector<Entry> Entries() const;
  std::vector<Entry> KeyedEntries() const;

  // Visits the entries in place: what `visit` does must not change this record.
  template <class Visit>
  void VisitKeyed(Visit visit) const {
    if (make_) Make();
    for (const Entry& entry : keyed_) {
      if (!entry.value.IsNone()) visit(entry.key, entry.value);
    }
  }

  const Ref<Record>& Prototype() const {
    if (make_) Make();
    return prototype_;
  }
  void SetPrototype(Ref<Record> prototype) { prototype_ = std::move(prototype); }

  // From now on reading a missing key and storing a new one are errors that name the path to here.
  void Invalidate(std::string path);

 private:
  void Make() const;
  int Find(const Value& key) const;  // position in keyed_, or -1
  void StoreKeyed(const Value& key, Value value);
  void Reindex();
  void PullIntoList();
  void CutList(size_t newLength);

  std::vector<Value> list_;
  std::vector<Entry> keyed_;    // a removed entry keeps its place with no value until the next Reindex
  std::vector<int32_t> index_;  // open addressing over keyed_, only for larger records
  size_t removed_ = 0;
  bool hasNumberKeys_ = false;
  Ref<Record> prototype_;
  std::unique_ptr<std::string> invalidPath_;
  std::unique_ptr<std::function<Value()>> make_;  // until it is made
};

// For records out of files, where anything may stand under a key: its whole number, 0 when it isn't one.
int64_t WholeNumber(const Record& record, const Value& key);
