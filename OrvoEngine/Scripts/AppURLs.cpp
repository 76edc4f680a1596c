/*
 * The name must match a row exactly, case included, so a new game needs a row here before its link
 * can be found.
 */
#include "OrvoEngine/Scripts/AppURLs.h"

#include "Host/Core/Format.h"
#include "Host/System/Module.h"

MODULE(AppURLs)

FUNCTION(Value, GetAppURL, std::string name) {
  const std::pair<const char*, const char*> rows[] = {{"Rillane", "https://rillane.example/"}};
  for (const auto& [app, url] : rows) {
    if (name == app) return url;
  }
  logprintf("GetAppURL, WARNING: Unable to find a URL associated with the name, '%s'\n", {name});
  return {};
}
