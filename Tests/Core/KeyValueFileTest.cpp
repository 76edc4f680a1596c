/*
 * Checks that ReadKeyValues restores what KeyValueText wrote, and that it reports a line it cannot
 * read with its place.
 */
#include "Host/Core/KeyValueFile.h"

#include <gtest/gtest.h>

#include "Host/Core/Error.h"

TEST(KeyValueFile, ReadsBackWhatItWrites) {
  const std::pair<std::string, std::string> rows[] = {
      {"Play", "Spielen"},
      {"a = b", "c = d"},
      {"# no comment", "say \"hi\""},
      {"", ""},
      {"two\nlines", "back\\slash\n"}};
  for (const auto& [key, value] : rows) {
    // Both forms must bring back keys and values that look like syntax or are empty.
    for (bool quoted : {true, false}) {
      const auto lines = ReadKeyValues(KeyValueText(key, value, quoted), "test");
      ASSERT_EQ(lines.size(), 1u) << key;
      EXPECT_EQ(lines[0].key, key);
      EXPECT_EQ(lines[0].value, value);
    }
  }
}

TEST(KeyValueFile, ABrokenLineIsNamedWithFileAndNumber) {
  for (const char* broken :
       {"no equals sign", "= no key", "key = \"open", "key = \"closed\" more", "key = bad\\escape"}) {
    try {
      // The comment counts as a line too, so the broken one is the third.
      ReadKeyValues(std::string("# first\nfine = 1\n") + broken, "site.cfg");
      ADD_FAILURE() << broken;
    } catch (const Error& error) {
      EXPECT_TRUE(std::string(error.what()).starts_with("[\"site.cfg\"]:3: ")) << error.what();
    }
  }
}
