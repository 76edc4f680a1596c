/*
 * Tests how settings get to the file and back, what a faulty line does, and who hears of a change.
 * Most go through Config() in memory and settings.cfg on the disk: WriteConfig takes the one to
 * the other, LoadSavedConfig brings it back.
 */
#include "Host/System/Settings.h"

#include "Host/System/Files.h"
#include "Host/System/Saving.h"
#include "Tests/Disk.h"
#include "Tests/GameTest.h"

class SettingsTest : public GameTest {
 protected:
  // Takes the keys out of the memory and then out of the file, so that no later test reads them.
  ~SettingsTest() override {
    for (const char* key : {"volume", "name", "on"}) Config().Set(key, {});
    WriteConfig();
  }
};

TEST_F(SettingsTest, SavesWhatChangedAndReadsItBack) {
  // The text holds a quote, a line break, = and #, which mean something in the file itself.
  const std::pair<Value, Value> rows[] = {{"volume", 0.1}, {"name", "12 \"x\"\n= # y"}, {"on", true}};
  for (const auto& [key, value] : rows) Config().Set(key, value);
  WriteConfig();
  // Without this the values would still be in memory, and the comparison would prove nothing about
  // the file.
  for (const auto& [key, value] : rows) Config().Set(key, {});
  LoadSavedConfig();
  for (const auto& [key, value] : rows) EXPECT_EQ(Config().Get(key), value);
}

TEST_F(SettingsTest, ThatTheDiskRefusedAreSavedAtTheEnd) {
  Wait(32);  // for the new player's card
  Disk disk;
  disk.isFull = true;
  Config().Set("volume", 7);
  WriteConfig();
  // Finish tries again what WriteConfig could not save, and returns false as long as the disk is
  // full.
  EXPECT_FALSE(Saving::Finish());
  ExpectFault("Saving the settings failed");
  disk.isFull = false;
  EXPECT_TRUE(Saving::Finish());
  EXPECT_NE(ReadDataFile("settings.cfg")->find("volume = 7\n"), std::string::npos);
}

TEST_F(SettingsTest, TakesOnlyFiniteNumbersForNumbers) {
  for (const std::string word : {"nan", "-inf", "infinity", "1e999"}) {
    WriteDataFile("settings.cfg", "volume = " + word);
    LoadSavedConfig();
    // Each word stays a text, also 1e999, which is too large for a double.
    EXPECT_EQ(Config().Get("volume"), Value(word));
  }
}

TEST_F(SettingsTest, ABrokenLineCostsOnlyItself) {
  WriteDataFile("settings.cfg", "volume = 5\n\"broken\non = true");
  LoadSavedConfig();
  EXPECT_EQ(Config().Get("volume"), Value(5));
  EXPECT_EQ(Config().Get("on"), Value(true));
  ExpectFault("settings.cfg\"]:2");
}

TEST_F(SettingsTest, AMisspeltOneOfTheGameIsNamed) {
  const char* const name = "site.cfg";
  AddSettings(name, ReadKeyValues("StarRank7_requirement = 230\nStarRank7_requirment = 230", name));
  ExpectFault("site.cfg\"]:2: the setting StarRank7_requirment ");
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
  // Storing "on" goes unheard, and so does the second 3, as it changes nothing.
  EXPECT_EQ(heard, "volume");
}
