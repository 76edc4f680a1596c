/*
 * Merges templates with their bases, lists the fields along the way, and gives the console
 * commands for bundles of assets. Merging and listing both follow the lineage, in which bases come
 * before what derives from them, so the last value of a key is the one that counts. The iterators
 * walk over entries gathered beforehand. The commands that mount and unmount answer with a success
 * flag and an error's text.
 */
#include "OrvoEngine/Scripts/Resource.h"

#include <algorithm>
#include <memory>

#include "Host/Actor/Actor.h"
#include "Host/Core/Assets.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"

MODULE(Resource)

namespace {

// Switched on from the console: set TraceFlattenResource true
bool IsTracing() { return static_cast<bool>(Globals().Get("TraceFlattenResource")); }

void Trace(int depth, const std::string& text) {
  std::string indent = " ";
  // A depth of 2 puts eight dashes after the blank.
  for (int level = 0; level < depth; ++level) indent += "----";
  LogLine(indent + text);
}

// Both keys only name bases. Merging leaves them out, since the fields of those bases are already
// in the result.
bool IsBaseKey(const Value& key) { return key == "resource" || key == "resources"; }

// The bases, each behind its own, and the template itself last. A name that is not registered is an error.
void ListWithBases(const Value& properties, Record& list) {
  const Lineage lineage = LineageOf(properties);
  // Only the first missing base is named, even if there are several.
  if (!lineage.missing.empty()) {
    throw Error("the base " + Literal(lineage.missing[0]) + " of " + ToText(properties) + " is not registered");
  }
  for (const Lineage::Member& member : lineage.members) list.Append(member.properties);
}

}  // namespace

FUNCTION(void, DoFlattenResource, Value input, Value output) {
  if (!input.IsRecord()) throw Error("The 1st argument, 'inputTable', was not a table");
  if (!output.IsRecord()) throw Error("The 2nd argument, 'outputTable', was not a table");
  // Later members overwrite earlier ones: with a width of 10 in the base and 20 in the template,
  // 20 remains. Fields that `output` had before are overwritten too, if a member has the same key.
  // Unlike ListWithBases, this doesn't ask for missing bases and merges those that are there.
  for (const auto& [properties, depth] : LineageOf(input).members) {
    if (IsTracing() && depth > 0) Trace(depth - 1, ToText(properties));
    for (const auto& [key, value] : properties.AsRecord().Entries()) {
      if (IsBaseKey(key)) continue;
      if (IsTracing()) Trace(depth, ToText(key) + ":" + ToText(value));
      output.Set(key, value);
    }
  }
}

FUNCTION(Value, FlattenResource, Value properties) {
  const Value merged = new Record;
  if (IsTracing()) LogLine("FlattenResource START:" + ToText(properties));
  DoFlattenResource(properties, merged);
  if (IsTracing()) LogLine("FlattenResource END:" + ToText(properties));
  return merged;
}

FUNCTION(Value, GetFlattenedResourceList, Value properties) {
  const Value list = new Record;
  // The template of the class comes first, and without its bases. The given properties themselves
  // are not put in the list.
  if (const Value ofClass = FindTemplate(properties["class"]); ofClass.IsRecord()) list.AsRecord().Append(ofClass);
  const Value bases = properties["resources"];
  // A single name is treated as a list of one, and no name at all adds nothing. Each name's
  // lineage is added separately, so a base that two of them share appears twice.
  for (const Value& name : bases.IsRecord() ? bases.AsRecord().List() : std::vector<Value>{bases}) {
    if (!name.IsNone()) ListWithBases(Resource(name.View()), list.AsRecord());
  }
  return list;
}

namespace {

// Keys are not made unique: one that is set in a base and again in the template gives two entries,
// the base's first.
std::vector<Record::Entry> FieldsOf(const Value& templates) {
  std::vector<Record::Entry> fields;
  for (const Value& properties : templates.AsRecord().List()) {
    for (Record::Entry& entry : properties.AsRecord().Entries()) fields.push_back(std::move(entry));
  }
  return fields;
}

// A function that gives the next key and value with each call, and nothing at the end.
Value Walk(std::vector<Record::Entry> entries) {
  // The position is behind a shared pointer because a lambda that isn't mutable can't change what
  // it captured by value. Copies of the function therefore move on together.
  return MakeFunction([entries = std::move(entries), next = std::make_shared<size_t>(0)]() -> Results {
    if (*next == entries.size()) return {};
    const Record::Entry& entry = entries[(*next)++];
    return {entry.key, entry.value};
  });
}

}  // namespace

FUNCTION(Value, resourceContentIter, Value properties, Value templates) {
  // When the caller brings a list of templates, only that is walked and `properties` is not looked
  // at.
  if (templates.IsNone()) {
    templates = new Record;
    ListWithBases(properties, templates.AsRecord());
  }
  return Walk(FieldsOf(templates));
}

// The values come in the order of the lineage, so the last is the one that FlattenResource would
// keep. A key that nobody has gives an empty list.
FUNCTION(Value, findKeysInResourceTree, Value key, Value properties) {
  const Value templates = new Record, values = new Record;
  ListWithBases(properties, templates.AsRecord());
  for (const Record::Entry& entry : FieldsOf(templates)) {
    if (entry.key == key) values.AsRecord().Append(entry.value);
  }
  return values;
}

FUNCTION(Value, propertyIter, Value properties) {
  std::vector<Record::Entry> entries = properties.AsRecord().Entries();
  // The bases come first, so that a reader knows them before the fields. A stable partition leaves
  // the order within both groups as it was.
  std::stable_partition(entries.begin(), entries.end(), [](const auto& entry) { return IsBaseKey(entry.key); });
  return Walk(std::move(entries));
}

// Bundles of resources, from the developer's console

FUNCTION(Results, mount, std::optional<std::string> bundle) {
  // Without a name it lists what is mounted, and returns no results at all rather than a success.
  if (!bundle) {
    for (const std::string& place : MountedAssets()) LogLine(place);
    return {};
  }
  try {
    MountAssets(*bundle);
    return {true, {}};
  } catch (const Error& error) {
    return {false, error.what()};
  }
}

FUNCTION(Results, unmount, std::string bundle) {
  return UnmountAssets(bundle) ? Results{true, {}} : Results{false, bundle + " is not mounted"};
}

// Mounting takes effect at once, so nothing is ever left to mount again.
FUNCTION(bool, needsremount, std::string) { return false; }

FUNCTION(Results, remount, std::string bundle) {
  const Results unmounted = unmount(bundle);
  // A bundle that wasn't mounted is not mounted now either; the message of `unmount` is passed on.
  // If the second step fails, the bundle stays unmounted.
  return unmounted.first ? mount(bundle) : unmounted;
}

FUNCTION(void, logres, std::string name) {
  const std::string path = PathOfFile(name);
  LogLine(name + (path.empty() ? " is not there" : " is " + path));
}
