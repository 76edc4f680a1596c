/*
 * Looks keys up in small tables of app and engine strings under several languages, and checks
 * which source wins. The tables replace the global ones, so the fixture puts the real strings and
 * English back after the test.
 */
#include "OrvoEngine/Scripts/Localization.h"

#include "Host/Core/Globals.h"
#include "Host/System/Device.h"
#include "Host/System/ModuleFiles.h"
#include "Tests/GameTest.h"

class LocalizationTest : public GameTest {
 protected:
  ~LocalizationTest() override {
    ChooseLanguage("en");
    EngineStrings(engineStrings_);
    Load("AppStrings");
  }

 private:
  // Taken when the fixture is made, before a test replaces the global.
  const Value engineStrings_ = FindGlobal("Strings");
};

// For both in German, the app's Spiel beats the engine's Motor. An empty text counts as found, so
// blank ignores its default. The unknown language xx gets the English text even where a default is
// given, unlike German.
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
