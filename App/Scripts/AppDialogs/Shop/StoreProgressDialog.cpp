// What the player sees while the store is asked. It goes by itself.

#include "App/Scripts/AppDialogs/Account/Parts.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

TEMPLATE(StoreProgressDialog) {
  return Table{
      {"resource", "StandInDialog"},
      {"class", "Dialog"},
      {"text", Table{{"text", STRINGS("Contacting the store...")}}},
      {"ActivityIndicator", ActivityIndicator(44)},
      {"OkayButton", kNoChild},
      {"GoOnButton", kNoChild},
      {"CancelButton", kNoChild},
  };
}
