// Settings and constants. `Config` is a plain record that scripts read and write directly; WriteConfig saves
// what differs from what came with the game. A setting of the same name stands in for a constant.
#pragma once

#include <string_view>
#include <vector>

#include "Host/Core/KeyValueFile.h"
#include "Host/Core/Record.h"

class ActorObject;

// `true`, `false` and numbers mean themselves; everything else, and what stands in quotes, is a text.
Value SettingValue(const KeyValueLine& line);

Record& Config();
void WriteConfig();  // tries again until it works

// Reads the player's own settings over those of the game. A broken line is passed over; a file that can't be read
// is left as it is.
void LoadSavedConfig();

// From a settings file that came with the game: a file of constants or of defaults.
void AddSettings(std::string_view fileName, const std::vector<KeyValueLine>& lines);

namespace CONFIG {

Value RetrieveConst(const Value& key);             // nothing when there is neither
void Store(const Value& key, const Value& value);  // changes a setting and tells its observers

// Tells the actor of each change through its method OnConfigUpdate, with `configData.key` in the event.
void AttachObserver(ActorObject& observer, const Value& key);

}  // namespace CONFIG
