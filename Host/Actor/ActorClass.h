// What the host class named by a template's `class` can do: the properties that templates and the console
// set by name, and the methods that can be called by name. Each class is one table of rows.
#pragma once

#include <string_view>
#include <tuple>
#include <unordered_map>
#include <vector>

#include "Host/Core/Function.h"

class ActorObject;

struct Property {
  const char* name;
  Value (*get)(ActorObject& actor);
  void (*set)(ActorObject& actor, const Value& value);  // null when it can only be read
};

struct Method {
  const char* name;
  Results (*call)(ActorObject& actor, Arguments arguments);
};

class ActorClass {
 public:
  // The order of the properties is that in which a template's are applied.
  ActorClass(const char* name, const ActorClass* base, ActorObject* (*create)(), std::vector<Property> properties,
             std::vector<Method> methods = {});

  const Property* FindProperty(const Value& name) const;
  const Property* FindSettable(const Value& name) const;  // the same, but an error when it can only be read
  const Method* FindMethod(const Value& name) const;
  int OrderOf(const Property* property) const;
  bool IsA(const ActorClass& other) const;
  ActorObject* Create() const { return create_(); }

  // A class that nobody wrote is logged once and stands for "Actor".
  static const ActorClass& Find(const Value& name);
  static std::vector<const ActorClass*> All();

  const char* const name;
  const ActorClass* const base;
  const std::vector<Property> properties;
  const std::vector<Method> methods;

 private:
  void IndexRows() const;

  ActorObject* (*create_)();
  // Filled with the first question, when the bases of all classes exist.
  mutable std::unordered_map<const TextBody*, const Property*> propertiesByName_;
  mutable std::unordered_map<const TextBody*, const Method*> methodsByName_;
};

// How a class makes its actors.
template <class Object>
ActorObject* NewActor() {
  return new Object;
}

namespace property_details {

template <class T>
struct MemberOf;
template <class Class, class Type>
struct MemberOf<Type Class::*> {
  using Owner = Class;
  using Field = std::remove_cvref_t<Type>;
};
template <class Class, class Pointer, class Result, class... Parameters>
struct MethodOf {
  using Owner = Class;
  using First = std::tuple_element_t<0, std::tuple<Parameters..., void>>;
  static constexpr auto kPositions = std::index_sequence_for<Parameters...>();

  template <size_t... positions>
  static Results Call(Class& object, Pointer method, Arguments arguments, std::index_sequence<positions...>) {
    if constexpr (std::is_void_v<Result>) {
      (object.*method)(function_details::Read<Parameters>(arguments, positions)...);
      return {};
    } else {
      return {Value((object.*method)(function_details::Read<Parameters>(arguments, positions)...)), {}};
    }
  }
};
template <class Class, class Result, class... Parameters>
struct MemberOf<Result (Class::*)(Parameters...)>
    : MethodOf<Class, Result (Class::*)(Parameters...), Result, Parameters...> {};
template <class Class, class Result, class... Parameters>
struct MemberOf<Result (Class::*)(Parameters...) const>
    : MethodOf<Class, Result (Class::*)(Parameters...) const, Result, Parameters...> {};

}  // namespace property_details

// A row for a plain field. The object hears of the change through OnPropertySet.
template <auto field>
Property FieldRow(const char* name) {
  using Member = property_details::MemberOf<decltype(field)>;
  return {name, [](ActorObject& actor) { return Value(static_cast<typename Member::Owner&>(actor).*field); },
          [](ActorObject& actor, const Value& value) {
            auto& owner = static_cast<typename Member::Owner&>(actor);
            owner.*field = As<typename Member::Field>(value);
            owner.OnPropertySet();
          }};
}

// A row for a getter and a setter; without a setter it can only be read.
template <auto getter, auto setter = nullptr>
Property AccessRow(const char* name) {
  using Getter = property_details::MemberOf<decltype(getter)>;
  Property row{
      name, [](ActorObject& actor) { return Value((static_cast<typename Getter::Owner&>(actor).*getter)()); }, nullptr};
  if constexpr (!std::is_null_pointer_v<decltype(setter)>) {
    using Setter = property_details::MemberOf<decltype(setter)>;
    row.set = [](ActorObject& actor, const Value& value) {
      (static_cast<typename Setter::Owner&>(actor).*setter)(As<std::remove_cvref_t<typename Setter::First>>(value));
    };
  }
  return row;
}

template <auto method>
Method MethodRow(const char* name) {
  using Member = property_details::MemberOf<decltype(method)>;
  return {name, [](ActorObject& actor, Arguments arguments) {
            return Member::Call(static_cast<typename Member::Owner&>(actor), method, arguments, Member::kPositions);
          }};
}
