#include "Host/Actor/Template.h"

#include <algorithm>
#include <array>
#include <memory>
#include <span>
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

// What an actor is given: all that a template, its bases and patches come to. For a live actor these are changes.
struct Blueprint {
  struct Setting {
    const Property* property;
    Value value;
  };
  struct Child {
    Value name;
    std::shared_ptr<const Blueprint> blueprint;
  };

  const ActorClass* actorClass;
  int nesting = 0;                        // how many templates it stands in
  Ref<ActorObject> live;                  // the actor that it changes; null for one that is to be built
  std::vector<Setting> settings;          // in the order of the class's properties
  Ref<Record> fields = new Record;        // what the class has no property for, methods included
  std::vector<Child> children;            // of a live actor, those that change or come
  std::vector<Ref<ActorObject>> leaving;  // children of a live actor

  // Bases first, in their order, then the template's own fields: what comes later wins.
  void Merge(const Value& properties, bool keepsSize = false);
  void DropSizeFor(const Record& properties);
  void DropOtherWordsFor(const Record& properties);
  void Drop(std::span<const char* const> names);
  void MergeField(const Value& key, const Value& value);
  void MergeProperty(const Property& property, const Value& value);
  void MergeChildren(const Record& entries);
  void MergeChild(const Value& name, const Value& properties);
  Child* FindChild(const Value& name);
  void ApplyTo(ActorObject& actor) const;
};

// Templates of the registry are worked out once, and again after something was defined anew.
std::shared_ptr<const Blueprint> BlueprintOf(const Value& properties, int nesting = 0) {
  static auto& known = *new std::unordered_map<const Record*, std::shared_ptr<const Blueprint>>;
  static uint64_t knownVersion = 0;
  if (nesting > kMostLevels) throw Error("a child with the bases " + BasesText(properties) + " contains itself");
  if (knownVersion != registryVersion) known.clear();
  knownVersion = registryVersion;
  const Record& record = properties.AsRecord();
  const bool isRegistered = FindTemplate(record.GetOwn(K().name)) == properties;
  if (isRegistered && known.contains(&record)) return known[&record];
  const auto blueprint = std::make_shared<Blueprint>(&TemplateClass(properties), nesting);
  blueprint->Merge(properties);
  if (isRegistered) known[&record] = blueprint;
  return blueprint;
}

void Blueprint::Merge(const Value& properties, bool keepsSize) {
  for (const Lineage::Member& member : TemplatesToApply(properties)) {
    const Record& record = member.properties.AsRecord();
    if (!keepsSize) DropSizeFor(record);
    DropOtherWordsFor(record);
    for (const Record::Entry& entry : record.Entries()) MergeField(entry.key, entry.value);
  }
}

// A new picture brings its size, in place of the one that the bases give.
void Blueprint::DropSizeFor(const Record& properties) {
  static const Value image = "image", resize = "resizeOnSetImage";
  const Value& picture = properties.GetOwn(image);
  if (!picture.IsText() || picture.View().empty() || properties.GetOwn(resize) == false) return;
  const auto inherited = std::ranges::find(settings, actorClass->FindProperty(resize), &Setting::property);
  const bool resizes = inherited == settings.end() ? !live || live->resizeOnSetImage : bool(inherited->value);
  if (resizes) Drop(std::array{"size", "width", "height"});
}

// What a template gives takes the place of what its bases say in other words: a position that of their layout.
void Blueprint::DropOtherWordsFor(const Record& properties) {
  static const std::pair<Value, std::vector<const char*>> otherWords[] = {
      {"size", {"width", "height"}},
      {"image", {"desiredImage"}},
      {"rotationAngle", {"rotation"}},
      {"position", {"x", "y", "center", "alignment", "alignTo", "alignmentOffset"}},
      {"center", {"alignment", "alignTo", "alignmentOffset"}},
      {"x", {"alignment", "alignTo", "alignmentOffset"}},
      {"y", {"alignment", "alignTo", "alignmentOffset"}},
  };
  for (const auto& [given, others] : otherWords) {
    if (!properties.GetOwn(given).IsNone()) Drop(others);
  }
}

void Blueprint::Drop(std::span<const char* const> names) {
  for (const char* name : names) {
    const Property* const property = actorClass->FindProperty(name);
    std::erase_if(settings, [property](const Setting& setting) { return setting.property == property; });
  }
}

void Blueprint::MergeField(const Value& key, const Value& value) {
  if (IsAboutTemplate(key)) return;
  if (key == K().children) return MergeChildren(value.AsRecord());
  if (const Property* property = actorClass->FindSettable(key)) return MergeProperty(*property, value);
  const bool isChild = value.IsRecord() && (FindChild(key) || IsTemplate(value));
  if (isChild || value == kNoChild) MergeChild(key, value);
  else fields->Set(key, value);
}

// A record marked as a patch changes what the bases say: of a font only the size, for instance.
Value Patched(const Value& inherited, const Value& value) {
  if (!value.IsRecord() || value[K().actorClass] != K().patch) return value;
  const Value patched = inherited.IsRecord() ? Value(inherited.AsRecord().Copy().get()) : Value(new Record);
  if (inherited.IsText()) patched.Set(K().resource, inherited);
  for (const Record::Entry& entry : value.AsRecord().Entries()) {
    if (entry.key != K().actorClass) patched.Set(entry.key, Patched(patched[entry.key], entry.value));
  }
  return patched;
}

void Blueprint::MergeProperty(const Property& property, const Value& value) {
  const int order = actorClass->OrderOf(&property);
  auto place = std::ranges::find_if(
      settings, [&](const Setting& setting) { return actorClass->OrderOf(setting.property) >= order; });
  if (place == settings.end() || place->property != &property) {
    place = settings.insert(place, {&property, live ? property.get(*live) : Value()});
  }
  place->value = Patched(place->value, value);
}

// Of two entries with one name, the second is a child of its own.
void Blueprint::MergeChildren(const Record& entries) {
  std::vector<Value> names;
  for (const Record::Entry& entry : entries.Entries()) {
    const Value name = ChildName(entry);
    if (std::ranges::count(names, name)) children.push_back({name, BlueprintOf(entry.value, nesting + 1)});
    else MergeChild(name, entry.value);
    names.push_back(name);
  }
}

// What it has under that name; of a live actor also what is there already, which from then on is among the changes.
Blueprint::Child* Blueprint::FindChild(const Value& name) {
  if (name.IsNone()) return nullptr;
  const auto found = std::ranges::find(children, name, &Child::name);
  if (found != children.end()) return &*found;
  const Ref<ActorObject> there = live ? live->FindDirectChild(name) : nullptr;
  if (!there || std::ranges::count(leaving, there)) return nullptr;
  return &children.emplace_back(name, std::make_shared<Blueprint>(there->actorClass, nesting + 1, there));
}

// A record patches the child that is there when it is marked so, names no class, or names the same. Else it takes
// the place of the child.
void Blueprint::MergeChild(const Value& name, const Value& properties) {
  Child* const there = FindChild(name);
  const Value className = ClassOf(properties);
  const bool fits =
      there && properties != kNoChild &&
      (className.IsNone() || className == K().patch || &ActorClass::Find(className) == there->blueprint->actorClass);
  if (fits) {
    const auto patched = std::make_shared<Blueprint>(*there->blueprint);
    patched->fields = patched->fields->Copy();
    patched->Merge(properties, /*keepsSize=*/!patched->live);
    there->blueprint = patched;
    return;
  }
  if (there && there->blueprint->live) leaving.push_back(there->blueprint->live);
  if (there && properties == kNoChild) children.erase(children.begin() + (there - children.data()));
  else if (there) there->blueprint = BlueprintOf(properties, nesting + 1);
  else if (properties != kNoChild) children.push_back({name, BlueprintOf(properties, nesting + 1)});
}

// An actor that can't be finished must not live on in its scripts.
template <class Step>
void FinishOrDestroy(ActorObject& actor, const Step& step) {
  try {
    step();
  } catch (...) {
    actor.Destroy();
    throw;
  }
}

Ref<ActorObject> Build(const Blueprint& blueprint, const Value& name) {
  Ref<ActorObject> actor = blueprint.actorClass->Create();
  actor->actorClass = blueprint.actorClass;
  actor->name = name;
  actor->templateFields = blueprint.fields;
  FinishOrDestroy(*actor, [&] { blueprint.ApplyTo(*actor); });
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

void Blueprint::ApplyTo(ActorObject& actor) const {
  for (const Setting& setting : settings) setting.property->set(actor, setting.value);
  for (const Ref<ActorObject>& child : leaving) child->Destroy();
  if (live) {
    for (const Record::Entry& field : fields->Entries()) actor.SetFreeField(field.key, field.value);
  }
  for (const auto& [name, blueprint] : children) {
    if (!actor.IsAlive()) return;  // the hook of a new child destroyed it
    if (blueprint->live) {
      blueprint->ApplyTo(*blueprint->live);
      continue;
    }
    const Ref<ActorObject> child = Build(*blueprint, name);
    actor.AddChild(child.get());
    if (live) Spawned(*child);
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
  FinishOrDestroy(*actor, [&] { Spawned(*actor); });
  return actor;
}

const ActorClass& TemplateClass(const Value& properties) { return ActorClass::Find(ClassOf(properties)); }

void AddRootActor(ActorObject& screen, const Value& properties) {
  constexpr Point kDesignSize{800, 600};  // that the engine's own screens name; they fill every other as well
  Blueprint blueprint{&ActorObject::kClass};
  blueprint.Merge(properties);
  const Ref<ActorObject> root = Build(blueprint, "RootActor");
  if (root->Size() == Point{} || root->Size() == kDesignSize) root->autoFillParent = true;
  screen.AddChild(root.get());
  Spawned(*root);
}

void ApplyProperties(ActorObject& actor, const Value& properties) {
  Blueprint changes{actor.actorClass, 0, &actor};
  changes.Merge(properties);
  changes.ApplyTo(actor);
}

void ApplyProperty(ActorObject& actor, const Value& key, const Value& value) {
  Blueprint change{actor.actorClass, 0, &actor};
  change.MergeField(key, value);
  change.ApplyTo(actor);
}
