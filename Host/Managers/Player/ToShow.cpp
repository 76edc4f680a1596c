/*
 * Keeps one list on the player's card, oldest first, of things already booked that he has not seen
 * yet. ShowLater appends to it, the readers pick entries by their kind, and an entry leaves once
 * it was shown. The counters subtract what still waits from what he owns, so a number on screen
 * rises only with its show.
 */
#include "Host/Managers/Player/ToShow.h"

#include <algorithm>

#include "Host/Core/Log.h"
#include "Host/Core/Table.h"
#include "Host/Managers/Player/ThePlayer.h"

namespace {

constexpr const char* kToShow = "ToShow";

std::vector<Value> Entries() { return ThePlayer().Section(kToShow).List(); }

void Store(const std::vector<Value>& entries) {
  // The old list goes first and the entries are appended again in their order, on which finding
  // the oldest depends.
  ThePlayer().Set(kToShow, {});
  for (const Value& entry : entries) ThePlayer().Section(kToShow).Append(entry);
}

auto IsOfKind(std::string_view kind) {
  return [kind](const Value& entry) { return entry.IsRecord() && entry["kind"] == Value(kind); };
}

Value OldestEntry(std::string_view kind, const Value& what = {}) {
  const std::vector<Value> entries = Entries();
  const auto oldest = std::ranges::find_if(
      entries, [&](const Value& entry) { return IsOfKind(kind)(entry) && (!what || entry["what"] == what); });
  return oldest == entries.end() ? Value() : *oldest;
}

void TakeOut(const Value& entry) {
  std::vector<Value> entries = Entries();
  // Nothing is written when the entry is gone already, as after a show that marked it itself.
  if (std::erase(entries, entry) > 0) Store(entries);
}

}  // namespace

void ShowLater(std::string_view kind, const Value& what, int gold) {
  const Value entry = Table{{"kind", kind}, {"what", what}};
  if (gold > 0) entry.Set("gold", gold);
  ThePlayer().Section(kToShow).Append(entry);
}

int GoldOnCounters() {
  int64_t gold = ThePlayer().Owned("Gold");
  // With 120 gold and two waiting entries of 30, counters read 60. He may already have spent gold
  // that still waits, so the result stops at 0.
  for (const Value& entry : Entries()) gold -= CountIn(entry, "gold");
  return static_cast<int>(std::max<int64_t>(gold, 0));
}

int GemsOnCounters(const char* kind) {
  int64_t gems = ThePlayer().Owned(kind);
  for (const Value& claim : AllToShow("Claim")) {
    // Gems stand inside the claim's `what`, not beside it as gold does.
    if (claim.IsRecord()) gems -= CountIn(claim["gems"], kind);
  }
  return static_cast<int>(std::max<int64_t>(gems, 0));
}

std::vector<Value> AllToShow(std::string_view kind) {
  std::vector<Value> all;
  for (const Value& entry : Entries()) {
    if (IsOfKind(kind)(entry)) all.push_back(entry["what"]);
  }
  return all;
}

Value NextToShow(std::string_view kind) {
  const Value entry = OldestEntry(kind);
  return entry ? entry["what"] : Value();
}

void MarkShown(std::string_view kind, const Value& what) { TakeOut(OldestEntry(kind, what)); }

bool ShowNext(std::string_view kind, const std::function<void(const Value& what)>& show) {
  const Value entry = OldestEntry(kind);
  if (!entry) return false;
  show(entry["what"]);
  // Taken out only after the show, and as the entry found before it, so entries that the show
  // appends stay in the list.
  TakeOut(entry);
  return true;
}

void KeepToShow(std::string_view kind, bool (*isKnown)(const Value& what)) {
  std::vector<Value> entries = Entries();
  const size_t unknown = std::erase_if(entries, [&](const Value& entry) {
    // Entries of other kinds stay without being tested.
    if (!IsOfKind(kind)(entry) || isKnown(entry["what"])) return false;
    LogLine("The card has a " + std::string(kind) + " to show that nobody knows: " + Literal(entry["what"]));
    return true;
  });
  if (unknown > 0) Store(entries);
}
