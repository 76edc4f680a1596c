#include "Host/System/Settings.h"

#include "Host/System/Files.h"
#include "Tests/GameTest.h"

class SettingsTest : public GameTest {
 protected:
  ~SettingsTest() override {
    for (const char* key : {"volume", "name", "on"}) Config().Set(key, {});
    WriteConfig();
  }
};

TEST_F(SettingsTest, SavesWhatChangedAndReadsItBack) {
  const std::pair<Value, Value> rows[] = {{"volume", 0.1}, {"name", "12 \"x\"\n= # y"}, {"on", true}};
  for (const auto& [key, value] : rows) Config().Set(key, value);
  WriteConfig();
  for (const auto& [key, value] : rows) Config().Set(key, {});
  LoadSavedConfig();
  for (const auto& [key, value] : rows) EXPECT_EQ(Config().Get(key), value);
}

TEST_F(SettingsTest, TakesOnlyFiniteNumbersForNumbers) {
  for (const std::string word : {"nan", "-inf", "infinity", "1e999"}) {
    WriteDataFile("settings.cfg", "volume = " + word);
    LoadSavedConfig();
    EXPECT_EQ(Config().Get("volume"), Value(word));
  }
}

TEST_F(SettingsTest, ADamagedFileIsSetAsideAndTold) {
  WriteDataFile("settings.cfg", "volume = 5\n\"broken");
  LoadSavedConfig();
  EXPECT_TRUE(Config().Get("volume").IsNone());
  EXPECT_EQ(ReadDataFile("settings.cfg.damaged1").value_or(""), "volume = 5\n\"broken");
  EXPECT_FALSE(ReadDataFile("settings.cfg"));
  EXPECT_NE(Log().find("settings.cfg.damaged1"), std::string::npos);
}

TEST_F(SettingsTest, ObserversHearOfTheirKeyAlone) {
  std::string heard;
  const Actor actor = CreateInstance(Table{
      {"class", "Actor"},
      {"OnConfigUpdate", [&](Actor, Value event) { heard += event["configData"]["key"].String(); }}});
  CONFIG::AttachObserver(actor.object(), "volume");
  CONFIG::Store("on", true);
  CONFIG::Store("volume", 3);
  CONFIG::Store("volume", 3);
  EXPECT_EQ(heard, "volume");
}
