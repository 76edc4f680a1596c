/*
 * Keeps the registry of host classes and answers questions about their rows. Each ActorClass
 * enters itself when constructed; its name maps are filled only at the first lookup, because a
 * base may be constructed after the class that refers to it. Lookups cover a class and its bases,
 * and a derived row hides a base row of the same name.
 */
#include "Host/Actor/ActorClass.h"

#include <climits>

#include "Host/Core/Error.h"
#include "Host/Core/Log.h"

namespace {

std::vector<const ActorClass*>& Classes() {
  // Made on first use, since global tables in different source files may be constructed in any
  // order.
  static auto& classes = *new std::vector<const ActorClass*>;
  return classes;
}

}  // namespace

ActorClass::ActorClass(const char* name, const ActorClass* base, ActorObject* (*create)(),
                       std::vector<Property> properties, std::vector<Method> methods)
    : name(name), base(base), properties(std::move(properties)), methods(std::move(methods)), create_(create) {
  Classes().push_back(this);
}

void ActorClass::IndexRows() const {
  for (const ActorClass* actorClass = this; actorClass; actorClass = actorClass->base) {
    // emplace keeps an entry that is already there, which is what lets the derived class win.
    for (const Property& property : actorClass->properties) propertiesByName_.emplace(Intern(property.name), &property);
    for (const Method& method : actorClass->methods) methodsByName_.emplace(Intern(method.name), &method);
  }
  // The names stay interned for as long as the index needs them.
  for (const auto& [name, property] : propertiesByName_) ++const_cast<TextBody*>(name)->references;
  for (const auto& [name, method] : methodsByName_) ++const_cast<TextBody*>(name)->references;
}

const Property* ActorClass::FindProperty(const Value& name) const {
  if (propertiesByName_.empty()) IndexRows();
  // Finds by the address of the interned text, not by its characters.
  const auto found = propertiesByName_.find(name.TextOrNull());
  return found == propertiesByName_.end() ? nullptr : found->second;
}

const Property* ActorClass::FindSettable(const Value& name) const {
  const Property* const property = FindProperty(name);
  if (property && !property->set) throw Error(std::string(property->name) + " of " + this->name + " can't be set");
  return property;
}

const Method* ActorClass::FindMethod(const Value& name) const {
  // One test does for both maps, since IndexRows fills them together.
  if (propertiesByName_.empty()) IndexRows();
  const auto found = methodsByName_.find(name.TextOrNull());
  return found == methodsByName_.end() ? nullptr : found->second;
}

// Own rows count first, then those of the bases: behind 3 own rows, the base's second row has
// order 3 + 1 = 4. A row from outside the chain gets INT_MAX and so sorts last.
int ActorClass::OrderOf(const Property* property) const {
  int order = 0;
  for (const ActorClass* actorClass = this; actorClass; actorClass = actorClass->base) {
    const Property* const first = actorClass->properties.data();
    if (property >= first && property < first + actorClass->properties.size()) {
      return order + static_cast<int>(property - first);
    }
    order += static_cast<int>(actorClass->properties.size());
  }
  return INT_MAX;
}

bool ActorClass::IsA(const ActorClass& other) const {
  for (const ActorClass* actorClass = this; actorClass; actorClass = actorClass->base) {
    if (actorClass == &other) return true;
  }
  return false;
}

const ActorClass& ActorClass::Find(const Value& name) {
  // A snapshot taken at the first call, so all classes must be constructed by then.
  static const auto& byName = *new std::unordered_map<std::string_view, const ActorClass*>([] {
    std::unordered_map<std::string_view, const ActorClass*> byName;
    for (const ActorClass* actorClass : Classes()) byName.emplace(actorClass->name, actorClass);
    return byName;
  }());
  if (name.IsText()) {
    if (const auto found = byName.find(name.View()); found != byName.end()) return *found->second;
    LogFault("There is no host class " + Literal(name) + "; its templates build plain actors.");
  }
  return *byName.at("Actor");
}

std::vector<const ActorClass*> ActorClass::All() { return Classes(); }
