#include "OrvoEngine/Scripts/Localization.h"

#include <regex>
#include <set>

#include "Host/Core/Globals.h"
#include "Host/System/Device.h"
#include "Host/System/ModuleFiles.h"
#include "Tests/GameTest.h"

namespace {

// Such as "%s%d", in the order in which they stand; numbered ones may stand anywhere.
std::string Placeholders(const std::string& text) {
  static const std::regex placeholder("%[0-9]%|%[0-9.]*[sdf]");
  std::string inOrder;
  std::set<std::string> numbered;
  for (std::sregex_iterator found(text.begin(), text.end(), placeholder), end; found != end; ++found) {
    if (found->str().back() == '%') numbered.insert(found->str());
    else inOrder += found->str();
  }
  for (const std::string& one : numbered) inOrder += one;
  return inOrder;
}

}  // namespace

class LocalizationTest : public GameTest {
 protected:
  ~LocalizationTest() override {
    ChooseLanguage("en");
    EngineStrings(engineStrings_);
    Load("AppStrings");
  }

 private:
  const Value engineStrings_ = FindGlobal("Strings");
};

TEST_F(LocalizationTest, ATextFallsBackToTheDefaultThenToEnglishThenToItsKey) {
  struct {
    const char *language, *key, *otherwise, *text;
  } const rows[] = {
      {"de", "both", nullptr, "Spiel"},    {"de", "engine", nullptr, "Motor"},  {"de", "blank", "default", ""},
      {"de", "new", "default", "default"}, {"de", "new", nullptr, "English"},   {"en", "new", "default", "English"},
      {"fr", "engine", nullptr, "Engine"}, {"xx", "new", "default", "English"}, {"de", "nowhere", nullptr, "nowhere"},
  };
  EngineStrings(Table{{"en", Table{{"engine", "Engine"}}}, {"de", Table{{"engine", "Motor"}, {"both", "Motor"}}}});
  for (const auto& row : rows) {
    ChooseLanguage(row.language);
    AppStrings(Table{{"en", Table{{"new", "English"}}}, {"de", Table{{"both", "Spiel"}, {"blank", ""}}}});
    EXPECT_EQ(row.otherwise ? STRINGS(row.key, row.otherwise) : STRINGS(row.key), row.text) << row.language << row.key;
  }
  ExpectFault("lacks the text");
}

TEST_F(LocalizationTest, EveryTranslationKeepsThePlaceholdersOfItsEnglishText) {
  for (const auto& [language, table] : GlobalRecord("LocStringTable").Entries()) {
    for (const auto& [key, text] : table.AsRecord().Entries()) {
      EXPECT_EQ(Placeholders(text.String()), Placeholders(STRINGS(key.String())))
          << ToText(language) << ": " << ToText(key);
    }
  }
}
