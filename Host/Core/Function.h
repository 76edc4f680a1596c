// Functions as values: templates hold them as methods, the console calls them by name, scripts are made
// from them. A plain C++ function becomes one by itself; its parameters are read from the given values.
#pragma once

#include <functional>
#include <optional>
#include <span>
#include <vector>

#include "Host/Core/Record.h"
#include "Host/Core/Value.h"

using Arguments = std::span<const Value>;

// What a call gives back. A second value is rare: a message beside a missing first one, for instance.
struct Results {
  Value first;
  Value second;
};

class Function : public Counted {
 public:
  virtual ~Function() = default;
  virtual Results Call(Arguments arguments) const = 0;

  std::string name;    // empty for a function without one
  std::string source;  // the module that defines it
  int line = 0;
};

// All that a call was given beyond the named parameters.
struct Rest {
  std::vector<Value> values;
};

// How a parameter is read from a value, and a result made into one. Types of the host add their own.
template <class T>
struct Converter;

template <>
struct Converter<Value> {
  static const Value& From(const Value& value) { return value; }
};
template <>
struct Converter<bool> {
  static bool From(const Value& value) { return static_cast<bool>(value); }
};
template <>
struct Converter<double> {
  static double From(const Value& value) { return value.Number(); }
};
template <>
struct Converter<int> {
  static int From(const Value& value) { return value.Integer(); }
};
template <>
struct Converter<std::string> {
  static std::string From(const Value& value) { return value.String(); }
};
template <>
struct Converter<Point> {
  static Point From(const Value& value);  // a pair or a record with x and y
};
template <>
struct Converter<std::vector<Value>> {
  static std::vector<Value> From(const Value& value);  // a list; nothing is an empty one
};
template <class T>
struct Converter<std::optional<T>> {
  static std::optional<T> From(const Value& value) {
    return value.IsNone() ? std::optional<T>() : std::optional<T>(Converter<T>::From(value));
  }
};

template <class T>
T As(const Value& value) {
  return Converter<T>::From(value);
}

namespace function_details {

template <class Parameter>
std::remove_cvref_t<Parameter> Read(Arguments arguments, size_t position) {
  using T = std::remove_cvref_t<Parameter>;
  if constexpr (std::same_as<T, Rest>) {
    if (position >= arguments.size()) return {};
    return {{arguments.begin() + position, arguments.end()}};
  } else {
    return Converter<T>::From(position < arguments.size() ? arguments[position] : Value());
  }
}

template <class Callable, class Result, class... Parameters, size_t... positions>
Results CallWith(const Callable& callable, Arguments arguments, std::index_sequence<positions...>) {
  if constexpr (std::is_void_v<Result>) {
    callable(Read<Parameters>(arguments, positions)...);
    return {};
  } else if constexpr (std::same_as<Result, Results>) {
    return callable(Read<Parameters>(arguments, positions)...);
  } else {
    return {Value(callable(Read<Parameters>(arguments, positions)...)), {}};
  }
}

template <class Callable, class Result, class... Parameters>
class Bound final : public Function {
 public:
  explicit Bound(Callable callable) : callable_(std::move(callable)) {}
  Results Call(Arguments arguments) const override {
    return CallWith<Callable, Result, Parameters...>(callable_, arguments, std::index_sequence_for<Parameters...>());
  }

 private:
  Callable callable_;
};

template <class Callable, class Result, class Class, class... Parameters>
Function* Bind(Callable callable, Result (Class::*)(Parameters...) const) {
  return new Bound<Callable, Result, Parameters...>(std::move(callable));
}

// The same C++ function is the same value, wherever it is named.
Function* OfPointer(void (*pointer)(), Function* (*make)(void (*)()));

}  // namespace function_details

template <class Result, class... Parameters>
Value MakeFunction(Result (*function)(Parameters...)) {
  return function_details::OfPointer(reinterpret_cast<void (*)()>(function), [](void (*pointer)()) -> Function* {
    using Pointer = Result (*)(Parameters...);
    return new function_details::Bound<Pointer, Result, Parameters...>(reinterpret_cast<Pointer>(pointer));
  });
}

// For lambdas.
template <class Callable>
requires requires { &Callable::operator(); }
Value MakeFunction(Callable callable) { return function_details::Bind(std::move(callable), &Callable::operator()); }
