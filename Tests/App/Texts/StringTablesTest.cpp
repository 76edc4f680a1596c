#include <regex>

#include "Host/Core/Globals.h"
#include "Tests/GameTest.h"

class StringTablesTest : public GameTest {
 protected:
  static std::string Placeholders(const std::string& text) {
    static const std::regex kPlaceholder("%[0-9]%|%[sd]");
    std::string found;
    for (std::sregex_iterator match(text.begin(), text.end(), kPlaceholder), end; match != end; ++match) {
      found += match->str();
    }
    return found;
  }
};

TEST_F(StringTablesTest, TranslationsKeepThePlaceholdersOfTheEnglishText) {
  const Value tables = FindGlobal("LocStringTable");
  for (const char* language : {"de", "es", "fr", "it", "ja", "ru"}) {
    for (const Record::Entry& row : tables[language].AsRecord().Entries()) {
      const Value english = tables["en"][row.key];
      EXPECT_EQ(Placeholders(row.value.String()), Placeholders((english ? english : row.key).String()))
          << language << ": " << row.key.String();
    }
  }
}
