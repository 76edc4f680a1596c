#include "Host/Actor/Template.h"

#include <algorithm>
#include <memory>
#include <unordered_map>

#include "Host/Actor/ActorObject.h"
#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"

namespace {

struct Keys {
  Value resource = "resource", resources = "resources", actorClass = "class", children = "children", name = "name",
        patch = "override", onPostSpawn = "OnPostSpawn", tick = "Tick";
};

const Keys& K() {
  static const Keys& keys = *new Keys;
  return keys;
}

uint64_t registryVersion = 0;  // grows with every definition

// So many bases of bases, or children of children, can only be a circle.
constexpr int kMostLevels = 50;

void CheckDepth(const Value& properties, int depth) {
  if (depth > kMostLevels) throw Error("the bases of the template " + ToText(properties) + " lead back to itself");
}

void AddToLineage(const Value& properties, int depth, Lineage& lineage) {
  CheckDepth(properties, depth);
  for (const Value& name : BaseNames(properties.AsRecord())) {
    const Value base = FindTemplate(name);
    if (base.IsNone()) lineage.missing.push_back(name);
    else AddToLineage(base, depth + 1, lineage);
  }
  lineage.members.push_back({properties, depth});
}

// What applies to an actor, in order. It does without a base that is missing.
std::vector<Lineage::Member> TemplatesToApply(const Value& properties) {
  Lineage lineage = LineageOf(properties);
  for (const Value& name : lineage.missing) {
    LogFault("The template " + ToText(properties) + " names the base " + Literal(name) + ", which does not exist.");
  }
  return std::move(lineage.members);
}

// These tell of the template itself, and nothing of them is stored in an actor.
bool IsAboutTemplate(const Value& key) {
  return key == K().resource || key == K().resources || key == K().name || key == K().actorClass;
}

// An entry of `children` is named by its key, or in the list part by its own `name`.
Value ChildName(const Record::Entry& child) { return child.key.IsText() ? child.key : child.value[K().name]; }

void CheckWritable(const Property& property, const ActorClass& actorClass) {
  if (!property.set) throw Error(std::string(property.name) + " of " + actorClass.name + " can't be set");
}

// The template's own class, its prototype's, or that of the first base that has one.
Value ClassOf(const Value& properties, int depth = 0) {
  const Record* record = properties.RecordOrNull();
  if (!record) return {};
  CheckDepth(properties, depth);
  Value className = record->Get(K().actorClass);
  for (const Value& base : BaseNames(*record)) {
    if (!className.IsNone()) break;
    className = ClassOf(FindTemplate(base), depth + 1);
  }
  return className;
}

std::string BasesText(const Value& properties) {
  std::string text;
  for (const Value& name : BaseNames(properties.AsRecord())) text += (text.empty() ? "" : ", ") + Literal(name);
  return text;
}

// A template worked out: everything that its bases and patches come to.
struct Blueprint {
  struct Setting {
    const Property* property;
    Value value;
  };
  struct Child {
    Value name;
    std::shared_ptr<Blueprint> blueprint;
  };

  explicit Blueprint(const Value& properties, int nesting = 0) : Blueprint(properties, ClassOf(properties), nesting) {}
  Blueprint(const Value& properties, const Value& className, int nesting)
      : className(className), actorClass(&ActorClass::Find(className)), nesting(nesting), fields(new Record) {
    if (nesting > kMostLevels) throw Error("a child with the bases " + BasesText(properties) + " contains itself");
    Merge(properties);
  }

  // Bases first, in their order, then the template's own fields: what comes later wins.
  void Merge(const Value& properties, bool isPatch = false);
  void MergeField(const Value& key, const Value& value);
  void Drop(std::initializer_list<const char*> names);
  void DropSizeFor(const Record& properties);
  void DropLayoutFor(const Record& properties);
  void MergeChildren(const Record& entries);
  void MergeChild(const Value& name, const Value& properties);
  std::vector<Child>::iterator FindChild(const Value& name) {
    return std::find_if(
        children.begin(), children.end(), [&](const Child& child) { return !name.IsNone() && child.name == name; });
  }

  Value className;
  const ActorClass* actorClass;
  int nesting;                    // how many templates it stands in
  std::vector<Setting> settings;  // in the order of the class's properties
  Ref<Record> fields;             // what the class has no property for, methods included
  std::vector<Child> children;
};

void Blueprint::Merge(const Value& properties, bool isPatch) {
  for (const Lineage::Member& member : TemplatesToApply(properties)) {
    const Record& record = member.properties.AsRecord();
    if (!isPatch) DropSizeFor(record);
    DropLayoutFor(record);
    for (const Record::Entry& entry : record.Entries()) MergeField(entry.key, entry.value);
  }
}

// A new picture brings its size, in place of the one that the bases give.
void Blueprint::DropSizeFor(const Record& properties) {
  static const Value image = "image", resize = "resizeOnSetImage";
  const Value& picture = properties.GetOwn(image);
  if (!picture.IsText() || picture.View().empty() || properties.GetOwn(resize) == false) return;
  const auto inheritedResize = std::ranges::find(settings, actorClass->FindProperty(resize), &Setting::property);
  if (inheritedResize == settings.end() || inheritedResize->value) Drop({"size", "width", "height"});
}

// A position takes the place of the layout that the bases give.
void Blueprint::DropLayoutFor(const Record& properties) {
  static const Value position = "position", center = "center";
  if (properties.GetOwn(position) || properties.GetOwn(center)) Drop({"alignment", "alignTo", "alignmentOffset"});
}

void Blueprint::Drop(std::initializer_list<const char*> names) {
  for (const char* name : names) {
    const Property* const property = actorClass->FindProperty(name);
    std::erase_if(settings, [property](const Setting& setting) { return setting.property == property; });
  }
}

bool IsPatch(const Value& value) { return value.IsRecord() && value[K().actorClass] == K().patch; }

// A record marked as a patch changes what the bases say: of a font only the size, for instance.
Value Patched(const Value& inherited, const Value& value) {
  if (!IsPatch(value)) return value;
  const Value patched = inherited.IsRecord() ? Value(inherited.AsRecord().Copy().get()) : Value(new Record);
  if (inherited.IsText()) patched.Set(K().resource, inherited);
  for (const Record::Entry& entry : value.AsRecord().Entries()) {
    if (entry.key != K().actorClass) patched.Set(entry.key, Patched(patched[entry.key], entry.value));
  }
  return patched;
}

void Blueprint::MergeField(const Value& key, const Value& value) {
  if (IsAboutTemplate(key)) return;
  if (key == K().children) {
    MergeChildren(value.AsRecord());
  } else if (const Property* property = actorClass->FindProperty(key)) {
    CheckWritable(*property, *actorClass);
    const int order = actorClass->OrderOf(property);
    auto place = std::find_if(settings.begin(), settings.end(), [&](const Setting& setting) {
      return actorClass->OrderOf(setting.property) >= order;
    });
    if (place != settings.end() && place->property == property) place->value = Patched(place->value, value);
    else settings.insert(place, {property, Patched({}, value)});
  } else if (value == kNoChild || (value.IsRecord() && (FindChild(key) != children.end() || IsTemplate(value)))) {
    MergeChild(key, value);
  } else {
    fields->Set(key, value);
  }
}

// Of two entries with one name, the second is a child of its own.
void Blueprint::MergeChildren(const Record& entries) {
  std::vector<Value> names;
  for (const Record::Entry& entry : entries.Entries()) {
    const Value name = ChildName(entry);
    if (std::ranges::count(names, name))
      children.push_back({name, std::make_shared<Blueprint>(entry.value, nesting + 1)});
    else MergeChild(name, entry.value);
    names.push_back(name);
  }
}

// A record patches the child that the bases give when it is marked so, names no class, or names the same.
void Blueprint::MergeChild(const Value& name, const Value& properties) {
  const auto inherited = FindChild(name);
  if (properties == kNoChild) {
    if (inherited != children.end()) children.erase(inherited);
    return;
  }
  if (inherited == children.end()) {
    children.push_back({name, std::make_shared<Blueprint>(properties, nesting + 1)});
    return;
  }
  const Value className = ClassOf(properties);
  if (className.IsNone() || className == K().patch || className == inherited->blueprint->className) {
    auto patched = std::make_shared<Blueprint>(*inherited->blueprint);
    patched->fields = patched->fields->Copy();
    patched->Merge(properties, /*isPatch=*/true);
    inherited->blueprint = patched;
  } else {
    inherited->blueprint = std::make_shared<Blueprint>(properties, nesting + 1);
  }
}

// Templates of the registry are worked out once, and again after something was defined anew.
std::shared_ptr<const Blueprint> BlueprintOf(const Value& properties) {
  static auto& known = *new std::unordered_map<const Record*, std::shared_ptr<const Blueprint>>;
  static uint64_t knownVersion = 0;
  const Record& record = properties.AsRecord();
  const Value name = record.GetOwn(K().name);
  if (name.IsNone() || FindTemplate(name) != properties) return std::make_shared<Blueprint>(properties);
  if (knownVersion != registryVersion) known.clear();
  knownVersion = registryVersion;
  std::shared_ptr<const Blueprint>& blueprint = known[&record];
  if (!blueprint) blueprint = std::make_shared<Blueprint>(properties);
  return blueprint;
}

Ref<ActorObject> Build(const Blueprint& blueprint, const Value& name) {
  Ref<ActorObject> actor = blueprint.actorClass->Create();
  actor->actorClass = blueprint.actorClass;
  actor->name = name;
  actor->templateFields = blueprint.fields;
  for (const Blueprint::Setting& setting : blueprint.settings) setting.property->set(*actor, setting.value);
  for (const Blueprint::Child& child : blueprint.children) actor->AddChild(Build(*child.blueprint, child.name).get());
  return actor;
}

// The hooks of a new tree run when all of it exists, children before their parents.
void Spawned(ActorObject& actor) {
  const std::vector<Ref<ActorObject>> children = actor.Children();
  for (const Ref<ActorObject>& child : children) Spawned(*child);
  if (!actor.IsAlive()) return;  // the hook of another one destroyed it
  actor.OnBuilt();
  if (actor.FreeField(K().tick).IsFunction()) actor.NeedTicks();
  if (actor.HasMethod(K().onPostSpawn)) actor.Call(K().onPostSpawn, {});
}

void SpawnChild(ActorObject& actor, const Value& name, const Value& properties) {
  if (!actor.IsAlive()) return;
  const Ref<ActorObject> child = Build(*BlueprintOf(properties), name);
  actor.AddChild(child.get());
  Spawned(*child);
}

// As when building: the properties in the order of their class, then everything else.
void ApplyOwnFields(ActorObject& actor, const Record& properties) {
  std::vector<Record::Entry> entries = properties.Entries();
  const auto order = [&](const Record::Entry& entry) {
    const Property* property = actor.actorClass->FindProperty(entry.key);
    return property ? actor.actorClass->OrderOf(property) : INT32_MAX;
  };
  std::stable_sort(entries.begin(), entries.end(), [&](const auto& a, const auto& b) { return order(a) < order(b); });
  for (const auto& [key, value] : entries) {
    if (key == K().children) {
      for (const Record::Entry& child : value.AsRecord().Entries()) {
        if (const Value name = ChildName(child); name.IsNone()) SpawnChild(actor, name, child.value);
        else actor.Set(name, child.value);
      }
    } else if (!IsAboutTemplate(key)) {
      actor.Set(key, value);
    }
  }
}

}  // namespace

const Value& kNoChild = *new Value(new Record);

Record& Resources() {
  static Record& resources = GlobalRecord("Resources");
  return resources;
}

void DefineTemplate(const std::string& name, const Value& properties) {
  Resources().Set(name, properties);
  ++registryVersion;
}

Value FindTemplate(const Value& name) { return name.IsNone() ? Value() : Resources().GetOwn(name); }

bool IsTemplate(const Value& value) { return !ClassOf(value).IsNone(); }

std::vector<Value> BaseNames(const Record& properties) {
  std::vector<Value> names;
  for (const Value& key : {K().resource, K().resources}) {
    const Value& bases = properties.GetOwn(key);
    if (const Record* list = bases.RecordOrNull()) names.insert(names.end(), list->List().begin(), list->List().end());
    else if (!bases.IsNone()) names.push_back(bases);
  }
  return names;
}

Lineage LineageOf(const Value& properties) {
  Lineage lineage;
  AddToLineage(properties, 0, lineage);
  return lineage;
}

Value TemplateValue(const Value& properties, const Value& key) {
  Value value;
  if (!properties.IsRecord()) return value;
  for (const Lineage::Member& member : LineageOf(properties).members) {
    if (const Value& own = member.properties.AsRecord().GetOwn(key); !own.IsNone()) value = own;
  }
  return value;
}

Ref<ActorObject> BuildActor(const Value& properties) {
  const Value found = properties.IsText() ? FindTemplate(properties) : properties;
  if (!found.IsRecord()) throw Error("there is no template " + Literal(properties));
  Ref<ActorObject> actor = Build(*BlueprintOf(found), found[K().name]);
  Spawned(*actor);
  return actor;
}

const ActorClass& TemplateClass(const Value& properties) { return ActorClass::Find(ClassOf(properties)); }

void AddRootActor(ActorObject& screen, const Value& properties) {
  constexpr Point kDesignSize{800, 600};  // that the engine's own screens name; they fill every other as well
  const Ref<ActorObject> root = Build(Blueprint(properties, "Actor", 0), "RootActor");
  if (root->Size() == Point{} || root->Size() == kDesignSize) root->autoFillParent = true;
  screen.AddChild(root.get());
  Spawned(*root);
}

void ApplyProperties(ActorObject& actor, const Value& properties) {
  for (const Lineage::Member& member : TemplatesToApply(properties)) {
    ApplyOwnFields(actor, member.properties.AsRecord());
  }
}

void ActorObject::Set(const Value& key, const Value& value) {
  if (const Property* property = actorClass->FindProperty(key)) {
    CheckWritable(*property, *actorClass);
    return property->set(*this, IsPatch(value) ? Patched(property->get(*this), value) : value);
  }
  const Ref<ActorObject> child = FindDirectChild(key);
  if (child && (value.IsNone() || value == kNoChild)) child->Destroy();
  else if (child && value.IsRecord()) ApplyProperties(*child, value);
  else if (IsTemplate(value)) SpawnChild(*this, key, value);
  else if (value != kNoChild) SetFreeField(key, value);
}
