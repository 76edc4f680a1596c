// Loads the game's texts in all languages, from AppStrings_EN.strings and its siblings.

#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "Host/System/ModuleFiles.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(AppStrings)

ON_LOAD {
  Rest tables;
  for (const std::string& name : StringTableNames()) {
    Load(name);
    tables.values.push_back(Globals().Get("LocStrings" + name.substr(name.find('_'))));
  }
  const Value joined = JoinTables(tables);
  Globals().Set("LocStringTable", joined);
  AppStrings(joined);
}
