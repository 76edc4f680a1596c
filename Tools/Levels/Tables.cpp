/*
 * Rewrites a table of the source tree only when its rows differ, so that an unchanged one keeps
 * its time. A table newer than the running program, as one just written is, stops a rewrite with
 * an Error.
 */
#include "Tools/Levels/Tables.h"

#include <filesystem>

#include "Host/Core/Error.h"
#include "Host/System/Files.h"

namespace fs = std::filesystem;

namespace {

fs::path PathOf(const std::string& table) { return fs::path(REPOSITORY "/App/Scripts/Levels") / table; }

}  // namespace

void ExpectAsBuilt(const std::string& table) {
  const fs::path path = PathOf(table);
  if (!fs::exists(path) || fs::last_write_time(path) <= fs::last_write_time("/proc/self/exe")) return;
  throw Error(path.string() + " has changed since this program was built: build it anew");
}

void WriteTable(const std::string& table, const std::string& rows) {
  if (ReadDataFile(PathOf(table)) == rows) return;
  ExpectAsBuilt(table);
  WriteDataFile(PathOf(table), rows);
}
