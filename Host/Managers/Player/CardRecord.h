// A record on a player's card. It changes through this class alone, which has the card saved with the next tick.
#pragma once

#include <vector>

#include "Host/Core/Record.h"

// Cards can be damaged, and people edit them: a number is read within the bounds of what it counts.
inline constexpr int kMostOwned = 2'000'000'000;

class CardRecord {
 public:
  explicit CardRecord(const Value& record) : record_(&record.AsRecord()) {}

  Value Get(const Value& key) const { return record_->Get(key); }
  int64_t Number(const Value& key) const { return WholeNumber(*record_, key); }  // 0 for anything else
  int Count(const Value& key, int most = kMostOwned) const;                      // from 0 to that
  std::vector<Value> List() const { return record_->List(); }
  std::vector<Record::Entry> Entries() const { return record_->Entries(); }
  Value AsValue() const { return record_.get(); }

  // The record under that key, made empty when it isn't there yet.
  CardRecord Section(const Value& key) const;

  void Set(const Value& key, const Value& value) const;
  void Append(const Value& value) const;

 private:
  Ref<Record> record_;
};

// The same of a record that may be missing.
int CountIn(const Value& record, const Value& key, int most = kMostOwned);

// Whether something was set since the last save.
extern bool areCardsChanged;
