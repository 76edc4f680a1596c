// Building actors from templates. A template is a record in the registry `Resources`: it names its bases in
// `resource` or `resources`, its host class in `class`, and holds properties, children and methods. Bases
// are looked up by name when an actor is built, so a later module can re-skin what earlier ones use.
#pragma once

#include "Host/Core/Record.h"

class ActorClass;
class ActorObject;

Record& Resources();
void DefineTemplate(const std::string& name, const Value& properties);
Value FindTemplate(const Value& name);  // nothing when there is none of that name

// Under the key of a child that the bases give: the actor gets no such child.
extern const Value& kNoChild;

// A record with a class of its own, through its prototype or through a named base.
bool IsTemplate(const Value& value);

// The templates that it names in `resource` and `resources`, in the order in which they apply.
std::vector<Value> BaseNames(const Record& properties);

// A template and all that it derives from.
struct Lineage {
  struct Member {
    Value properties;
    int depth;  // 0 for the template itself, 1 for the bases that it names, and so on
  };
  std::vector<Member> members;  // in the order in which they apply: each behind its own bases
  std::vector<Value> missing;   // the names of bases that are not registered
};
Lineage LineageOf(const Value& properties);  // an error when the bases lead back to themselves

// What an actor of the template gets under that key: the template's own value, or the last base's.
Value TemplateValue(const Value& properties, const Value& key);

// A new actor without a parent. The template is a record or the name of one.
Ref<ActorObject> BuildActor(const Value& properties);

// The host class that its actors get.
const ActorClass& TemplateClass(const Value& properties);

// Gives a screen its child `RootActor`: a plain actor with everything else that the template says.
void AddRootActor(ActorObject& screen, const Value& properties);

// Applies a template or a plain set of properties to a live actor: its fields, and its children by key.
void ApplyProperties(ActorObject& actor, const Value& properties);
void ApplyProperty(ActorObject& actor, const Value& key, const Value& value);  // one of them
