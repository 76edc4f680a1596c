/*
 * Reads and changes records on the player's card, and raises a flag on each Set or Append so that
 * the card gets saved.
 */
#include "Host/Managers/Player/CardRecord.h"

#include <algorithm>

bool areCardsChanged = false;

// Clamped while still 64 bits wide, so nothing overflows: by default -3 reads as 0 and
// 5,000,000,000 as 2,000,000,000.
int CountIn(const Value& record, const Value& key, int most) {
  return record.IsRecord() ? static_cast<int>(std::clamp<int64_t>(WholeNumber(record.AsRecord(), key), 0, most)) : 0;
}

int CardRecord::Count(const Value& key, int most) const { return CountIn(AsValue(), key, most); }

CardRecord CardRecord::Section(const Value& key) const {
  // Anything there that isn't a record is replaced. This doesn't raise the flag, so an empty
  // section alone causes no save.
  if (!record_->Get(key).IsRecord()) record_->Set(key, new Record);
  return CardRecord(record_->Get(key));
}

void CardRecord::Set(const Value& key, const Value& value) const {
  record_->Set(key, value);
  areCardsChanged = true;
}

void CardRecord::Append(const Value& value) const {
  record_->Append(value);
  areCardsChanged = true;
}
