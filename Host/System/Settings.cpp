/*
 * Fills the global records Config and Constants from settings files, and saves what the player
 * changed. AddSettings puts the game's values into both Config and Defaults, and LoadSavedConfig
 * then lays the player's file over Config alone, so it has to run second. PlayersChoices writes
 * the difference between the two.
 */
#include "Host/System/Settings.h"

#include <fnmatch.h>

#include <algorithm>

#include "Host/Actor/ActorObject.h"
#include "Host/Actor/Events.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Guarded.h"
#include "Host/Core/Log.h"
#include "Host/Core/Table.h"
#include "Host/System/Files.h"
#include "Host/System/Notices.h"
#include "Host/System/Saving.h"

namespace {

constexpr const char* kFileName = "settings.cfg";

bool isFileUnread = false;  // then it is not written either

Record& Constants() {
  static Record& constants = GlobalRecord("Constants");
  return constants;
}

// What came with the game, so that only the player's own choices are saved.
Record& Defaults() {
  // Never deleted, so it outlasts the destructors of all static objects.
  static const Value& defaults = *new Value(new Record);
  return defaults.AsRecord();
}

struct Watch {
  Value key;
  Ref<ActorObject> observer;
};
std::vector<Watch> watches;

void ForgetDeadWatches() {
  std::erase_if(watches, [](const Watch& watch) { return !watch.observer->IsAlive(); });
}

bool CanBeSaved(const Value& value) { return value.IsText() || value.IsNumber() || value.kind() == Kind::Boolean; }

std::string PlayersChoices() {
  std::string content;
  for (const Record::Entry& entry : Config().Entries()) {
    // What equals the default is left out, so a default that changes later reaches the player too.
    if (Defaults().Get(entry.key) == entry.value) continue;
    if (!entry.key.IsText() || !CanBeSaved(entry.value)) {
      LogFault("The setting " + Literal(entry.key) + " can't be saved: " + Literal(entry.value));
      continue;
    }
    // Texts are marked as such, since SettingValue would read a bare 5 or true back as a number or
    // a boolean.
    const bool isText = entry.value.IsText();
    content += KeyValueText(entry.key.View(), isText ? entry.value.String() : Literal(entry.value), isText);
  }
  return content;
}

// By the names that the game gives in `SettingNames`.
bool IsSetting(const std::string& key) {
  return std::ranges::any_of(GlobalRecord("SettingNames").List(), [&](const Value& name) {
    // The names are patterns, and the key is matched against them: @(sfx|music)_volume would cover
    // both volumes.
    return fnmatch(name.String().c_str(), key.c_str(), FNM_EXTMATCH) == 0;
  });
}

// Only a failed write sets this, through the reference that Saving holds; Continue then tries
// again.
bool areChoicesUnsaved = false;
Saving saving(areChoicesUnsaved, [] {
  // An unread file counts as written, so nothing is retried and the file keeps its content.
  return isFileUnread || Guarded("Saving the settings", [] { WriteDataFile(kFileName, PlayersChoices()); });
});

}  // namespace

Value SettingValue(const KeyValueLine& line) {
  if (line.isQuoted) return line.value;
  std::string_view text = line.value;
  // With the comma gone, 0.5, is read as the number 0.5.
  if (text.ends_with(',')) text.remove_suffix(1);  // so the levels' tools print them
  if (text == "true" || text == "false") return text == "true";
  const std::optional<double> number = ReadNumber(text);
  return number ? Value(*number) : Value(line.value);
}

Record& Config() {
  static Record& config = GlobalRecord("Config");
  return config;
}

void WriteConfig() { saving.Now(); }

void LoadSavedConfig() {
  isFileUnread = !Guarded("Reading the saved settings", [] {
    std::vector<std::string> problems;
    // A file that isn't there counts as empty, so a later save can create it.
    for (const KeyValueLine& line : ReadKeyValues(ReadDataFile(kFileName).value_or(""), kFileName, &problems)) {
      Config().Set(line.key, SettingValue(line));
    }
    for (const std::string& problem : problems) LogFault("A saved setting is passed over: " + problem);
  });
  if (isFileUnread) NotifyPlayer("Notice.SettingsUnread");
}

void AddSettings(std::string_view fileName, const std::vector<KeyValueLine>& lines) {
  const bool isConstants = fileName.find("Const") != fileName.npos;
  for (const KeyValueLine& line : lines) {
    const Value value = SettingValue(line);
    if (isConstants) {
      Constants().Set(line.key, value);
    } else {
      if (!IsSetting(line.key)) {
        // Logged only; the setting is stored all the same.
        LogFault(LineProblem(fileName, line.number, "the setting " + line.key + " is none of SettingNames"));
      }
      Config().Set(line.key, value);
      Defaults().Set(line.key, value);
    }
  }
}

Value CONFIG::RetrieveConst(const Value& key) {
  const Value stored = Config().Get(key);
  // Only a setting that is missing gives way to the constant; a stored false or 0 wins.
  return stored.IsNone() ? Constants().Get(key) : stored;
}

void CONFIG::Store(const Value& key, const Value& value) {
  // Storing the same value again tells nobody, so an observer that stores it in reply starts no
  // endless round.
  if (Config().Get(key) == value) return;
  Config().Set(key, value);
  ForgetDeadWatches();
  // Goes through a copy, because an observer may attach another or store a setting while it is
  // told, which changes the list.
  for (const Watch& watch : std::vector(watches)) {
    if (watch.key == key) {
      watch.observer->DeliverEvent(EventHub(), "ORVO_CONFIG_UPDATE", Table{{"configData", Table{{"key", key}}}});
    }
  }
}

void CONFIG::AttachObserver(ActorObject& observer, const Value& key) {
  ForgetDeadWatches();
  watches.push_back({key, &observer});
}

static const Publish publishing{
    {"WriteConfig", WriteConfig}, {"CONFIG.RetrieveConst", CONFIG::RetrieveConst}, {"CONFIG.Store", CONFIG::Store}};
