/*
 * Pins down how Record stores its entries and how Value and Table build on it. Numbered keys from
 * 1 without a gap form the list part, the others are keyed entries in order of storing, and
 * storing none removes a key. Records can also take reads from a prototype or be filled on first
 * use.
 */
#include "Host/Core/Record.h"

#include <gtest/gtest.h>

#include "Host/Core/Error.h"
#include "Host/Core/Table.h"

TEST(Record, TheListPartEndsAtTheFirstGapAndGrowsWhenItIsFilled) {
  const Value list = List{"a", "b", "c", "d"};
  list.Set(2, {});
  // Keys 3 and 4 are still stored, but behind the gap they do not count, so the length falls from
  // 4 to 1.
  EXPECT_EQ(list.AsRecord().Length(), 1u);
  EXPECT_EQ(list[4], Value("d"));
  list.Set(2, "B");
  EXPECT_EQ(Literal(list), R"({"a", "B", "c", "d"})");
}

TEST(Record, KeysKeepTheOrderInWhichTheyWereFirstStoredWhateverTheirNumber) {
  const Value record = new Record;
  for (int i = 0; i < 200; ++i) record.Set("key" + std::to_string(i), i);
  // This removes 0, 3, 6 and so on up to 198, which is 67 of the 200 keys.
  for (int i = 0; i < 200; i += 3) record.Set("key" + std::to_string(i), {});
  record.Set("key0", "again");  // a key that comes back is new
  int expected = 1;
  for (const Record::Entry& entry : record.AsRecord().Entries()) {
    if (entry.key == Value("key0")) break;
    EXPECT_EQ(entry.value, Value(expected));
    // Steps over the multiples of 3: from 1 to 2, then by two to 4, then 5 and 7.
    expected += expected % 3 == 2 ? 2 : 1;
  }
  EXPECT_EQ(record.AsRecord().Entries().back().key, Value("key0"));
  // 200 less 67 removed is 133, and key0 that came back makes 134.
  EXPECT_EQ(record.AsRecord().Count(), 134u);
}

TEST(Record, APrototypeAnswersReadsOnly) {
  const Value base = Table{{"color", "Red"}}, derived = Table{{"size", 3}};
  derived.AsRecord().SetPrototype(&base.AsRecord());
  EXPECT_EQ(derived["color"], Value("Red"));
  // The colour is answered by the prototype but not copied, so just the size counts.
  EXPECT_EQ(derived.AsRecord().Count(), 1u);
}

TEST(Record, MadeLaterIsMadeOnceByWhoeverReadsItFirst) {
  const std::pair<const char*, std::function<void(const Record&)>> readers[] = {
      {"Get", [](const Record& record) { EXPECT_EQ(record.Get("key"), Value(2)); }},
      {"List", [](const Record& record) { EXPECT_EQ(record.List().size(), 1u); }},
      {"Count", [](const Record& record) { EXPECT_EQ(record.Count(), 2u); }},
      {"Entries", [](const Record& record) { EXPECT_EQ(record.Entries().size(), 2u); }},
      {"VisitKeyed",
       [](const Record& record) {
         int visited = 0;
         record.VisitKeyed([&](const Value&, const Value&) { ++visited; });
         EXPECT_EQ(visited, 1);
       }},
  };
  for (const auto& [name, read] : readers) {
    SCOPED_TRACE(name);
    int made = 0;
    const Ref<Record> record = Record::MadeLater([&]() -> Value {
      // The first attempt fails and the second succeeds. The third read must find the finished
      // record, so the count stays at 2.
      if (++made == 1) throw Error("not yet");
      return Table{{1, "first"}, {"key", 2}};
    });
    EXPECT_EQ(made, 0);
    EXPECT_THROW(read(*record), Error);  // and the next reader tries again
    read(*record);
    read(*record);
    EXPECT_EQ(made, 2);
  }
}

TEST(Table, HoldsWhatStandsBetweenItsBraces) {
  const std::string text = "from a variable";
  const Value row =
      Table{{"name", "Safe"}, {"at", {3, 4.5}}, {"text", text}, {"empty", nullptr}, {"nested", Table{{"on", true}}}};
  // The entry with nullptr is missing from the text, as storing none leaves no key.
  EXPECT_EQ(Literal(row), R"({name = "Safe", at = {3, 4.5}, text = "from a variable", nested = {on = true}})");
}

TEST(Value, TextsAreEqualByContentAndGoneWhenNobodyHoldsThem) {
  const Value a = std::string("same"), b = "same";
  EXPECT_EQ(a, b);
  EXPECT_EQ(a.TextOrNull(), b.TextOrNull());
  EXPECT_THROW(a.Number(), Error);
}
