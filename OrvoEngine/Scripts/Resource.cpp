#include "OrvoEngine/Scripts/Resource.h"

#include "Host/Actor/Template.h"
#include "Host/Core/Assets.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Module.h"

MODULE(Resource)

namespace {

bool tracesMerge = false;

void Trace(int depth, const std::string& text) {
  if (!tracesMerge) return;
  std::string dashes = " ";
  for (int i = 0; i < depth; ++i) dashes += "----";
  LogLine(dashes + text);
}

bool IsBaseKey(const Value& key) { return key == "resource" || key == "resources"; }

void Merge(const Value& input, Record& output, int depth) {
  // Decorators first: the base that `resource` names wins over them.
  for (const char* key : {"resources", "resource"}) {
    const Value bases = input.AsRecord().GetOwn(key);
    for (const Value& name : bases.IsRecord() ? bases.AsRecord().List() : std::vector<Value>{bases}) {
      const Value base = FindTemplate(name);
      if (!base.IsRecord()) continue;
      Trace(depth, ToText(name));
      Merge(base, output, depth + 1);
    }
  }
  for (const Record::Entry& entry : input.AsRecord().Entries()) {
    if (IsBaseKey(entry.key)) continue;
    Trace(depth, ToText(entry.key) + ":" + ToText(entry.value));
    output.Set(entry.key, entry.value);
  }
}

// The bases, each behind its own, and the template itself last. A name that is not registered is an error.
void ListWithBases(const Value& properties, Record& list) {
  for (const Value& name : BaseNames(properties.AsRecord())) {
    const Value base = FindTemplate(name);
    if (!base.IsRecord()) throw Error("the template " + ToText(properties) + " names " + Literal(name) + ", which is not registered");
    ListWithBases(base, list);
  }
  list.Append(properties);
}

}  // namespace

FUNCTION(void, DoFlattenResource, Value input, Value output) {
  if (!input.IsRecord()) throw Error("The 1st argument, 'inputTable', was not a table");
  if (!output.IsRecord()) throw Error("The 2nd argument, 'outputTable', was not a table");
  Merge(input, output.AsRecord(), 0);
}

FUNCTION(Value, FlattenResource, Value properties) {
  const Value merged = new Record;
  Trace(0, "FlattenResource START:" + ToText(properties));
  DoFlattenResource(properties, merged);
  Trace(0, "FlattenResource END:" + ToText(properties));
  return merged;
}

FUNCTION(Value, GetFlattenedResourceList, Value properties) {
  const Value list = new Record;
  if (const Value ofClass = FindTemplate(properties["class"]); ofClass.IsRecord()) list.AsRecord().Append(ofClass);
  const Value bases = properties["resources"];
  for (const Value& name : bases.IsRecord() ? bases.AsRecord().List() : std::vector<Value>{bases}) {
    if (name.IsNone()) continue;
    const Value base = FindTemplate(name);
    if (!base.IsRecord()) throw Error("the template " + Literal(name) + " is not registered");
    ListWithBases(base, list.AsRecord());
  }
  return list;
}

namespace {

std::vector<Record::Entry> FieldsOf(const Value& templates) {
  std::vector<Record::Entry> fields;
  for (const Value& properties : templates.AsRecord().List()) {
    for (Record::Entry& entry : properties.AsRecord().Entries()) fields.push_back(std::move(entry));
  }
  return fields;
}

// A function that gives the next key and value with each call, and nothing at the end.
Value Walk(std::vector<Record::Entry> entries) {
  return MakeFunction([entries = std::move(entries), next = std::make_shared<size_t>(0)]() -> Results {
    if (*next == entries.size()) return {};
    const Record::Entry& entry = entries[(*next)++];
    return {entry.key, entry.value};
  });
}

}  // namespace

FUNCTION(Value, resourceContentIter, Value properties, Value templates) {
  if (templates.IsNone()) {
    templates = new Record;
    ListWithBases(properties, templates.AsRecord());
  }
  return Walk(FieldsOf(templates));
}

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
  std::stable_partition(entries.begin(), entries.end(), [](const Record::Entry& entry) { return IsBaseKey(entry.key); });
  return Walk(std::move(entries));
}

// Bundles of resources, from the developer's console

FUNCTION(Results, mount, std::optional<std::string> bundle) {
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
  return unmounted.first ? mount(bundle) : unmounted;
}

FUNCTION(void, logres, std::string name) {
  const std::string path = PathOfFile(name);
  LogLine(name + (path.empty() ? " is not there" : " is " + path));
}
