// What scripts, templates and tables are made of: nothing, a boolean, a number, a text, a record, a
// function or an object of the host. Only nothing and false count as false.
//
// One thread runs the game, so values are counted without atomics.
#pragma once

#include <concepts>
#include <cstdint>
#include <cstdlib>
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

#include "Host/Core/Geometry.h"

class Function;
class HostObject;
class Record;

struct Counted {
  virtual ~Counted() = default;
  uint32_t references = 0;
};

// Equal texts share one body, so that comparing them compares pointers.
struct TextBody : Counted {
  ~TextBody() override;
  void operator delete(void* memory) { std::free(memory); }

  uint32_t length = 0;
  size_t hash = 0;
  char characters[1];

  std::string_view View() const { return {characters, length}; }
};

TextBody* Intern(std::string_view text);

enum class Kind : uint8_t { None, Boolean, Number, Text, Record, Function, Object };

class Value {
 public:
  Value() = default;
  Value(std::nullptr_t) {}
  template <std::same_as<bool> T>  // and no pointer that would turn into one
  Value(T boolean) : kind_(Kind::Boolean) {
    payload_.boolean = boolean;
  }
  template <class T>
  requires(std::integral<T> || std::floating_point<T>) && (!std::same_as<T, bool>)Value(T number)
      : kind_(Kind::Number) {
    payload_.number = static_cast<double>(number);
  }
  Value(const char* text) : Value(std::string_view(text)) {}
  Value(std::string_view text) : Value(Intern(text)) {}
  Value(const std::string& text) : Value(std::string_view(text)) {}
  Value(TextBody* text) : Value(Kind::Text, text) {}
  Value(Record* record) : Value(Kind::Record, reinterpret_cast<Counted*>(record)) {}
  Value(Function* function) : Value(Kind::Function, reinterpret_cast<Counted*>(function)) {}
  Value(HostObject* object) : Value(Kind::Object, reinterpret_cast<Counted*>(object)) {}
  Value(Point point);  // a record with x and y

  Value(const Value& other) : kind_(other.kind_), payload_(other.payload_) {
    if (IsCounted()) ++payload_.counted->references;
  }
  Value(Value&& other) noexcept : kind_(other.kind_), payload_(other.payload_) { other.kind_ = Kind::None; }
  Value& operator=(Value other) noexcept {
    std::swap(kind_, other.kind_);
    std::swap(payload_, other.payload_);
    return *this;
  }
  ~Value() {
    if (IsCounted() && --payload_.counted->references == 0) delete payload_.counted;
  }

  Kind kind() const { return kind_; }
  bool IsNone() const { return kind_ == Kind::None; }
  bool IsNumber() const { return kind_ == Kind::Number; }
  bool IsText() const { return kind_ == Kind::Text; }
  bool IsRecord() const { return kind_ == Kind::Record; }
  bool IsFunction() const { return kind_ == Kind::Function; }
  bool IsObject() const { return kind_ == Kind::Object; }
  explicit operator bool() const { return kind_ != Kind::None && !(kind_ == Kind::Boolean && !payload_.boolean); }

  // Each fails with an error that shows the value when it is of another kind.
  double Number() const {
    if (kind_ != Kind::Number) FailAs("a number");
    return payload_.number;
  }
  int Integer() const;
  std::string_view View() const;  // of a text; valid while the value lives
  std::string String() const { return std::string(View()); }
  Record& AsRecord() const;
  Function& AsFunction() const;

  // Nothing instead of a failure.
  Record* RecordOrNull() const { return kind_ == Kind::Record ? reinterpret_cast<Record*>(payload_.counted) : nullptr; }
  Function* FunctionOrNull() const {
    return kind_ == Kind::Function ? reinterpret_cast<Function*>(payload_.counted) : nullptr;
  }
  HostObject* ObjectOrNull() const {
    return kind_ == Kind::Object ? reinterpret_cast<HostObject*>(payload_.counted) : nullptr;
  }
  const TextBody* TextOrNull() const {
    return kind_ == Kind::Text ? static_cast<const TextBody*>(payload_.counted) : nullptr;
  }

  // Reads an entry of a record (or of its prototype) or a field of a host object.
  Value operator[](const Value& key) const;
  void Set(const Value& key, const Value& value) const;

  Value Call(std::initializer_list<Value> arguments) const;

  // Numbers and texts by content, everything else by identity.
  friend bool operator==(const Value& a, const Value& b) {
    if (a.kind_ != b.kind_) return false;
    switch (a.kind_) {
      case Kind::None:
        return true;
      case Kind::Boolean:
        return a.payload_.boolean == b.payload_.boolean;
      case Kind::Number:
        return a.payload_.number == b.payload_.number;
      default:
        return a.payload_.counted == b.payload_.counted;
    }
  }
  size_t Hash() const;

 private:
  Value(Kind kind, Counted* counted) : kind_(counted ? kind : Kind::None) {
    payload_.counted = counted;
    if (counted) ++counted->references;
  }
  bool IsCounted() const { return kind_ >= Kind::Text; }
  [[noreturn]] void FailAs(const char* expected) const;

  Kind kind_ = Kind::None;
  union {
    bool boolean;
    double number;
    Counted* counted;
  } payload_{};
};

// A counted pointer, for what the host keeps of its own.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(T* pointer) : pointer_(pointer) {
    if (pointer_) ++pointer_->references;
  }
  Ref(const Ref& other) : Ref(other.pointer_) {}
  Ref(Ref&& other) noexcept : pointer_(std::exchange(other.pointer_, nullptr)) {}
  Ref& operator=(Ref other) noexcept {
    std::swap(pointer_, other.pointer_);
    return *this;
  }
  ~Ref() {
    if (pointer_ && --pointer_->references == 0) delete pointer_;
  }
  T* get() const { return pointer_; }
  T* operator->() const { return pointer_; }
  T& operator*() const { return *pointer_; }
  explicit operator bool() const { return pointer_; }
  friend bool operator==(const Ref& a, const Ref& b) { return a.pointer_ == b.pointer_; }

 private:
  T* pointer_ = nullptr;
};

// "nil", "boolean", "number", "string", "table", "function" or "userdata", as messages name kinds.
const char* KindName(const Value& value);

// The value as one line of text: numbers without needless digits, a record by its name if it has one.
std::string ToText(const Value& value);

// As the console writes and reads it: texts in quotes, records in braces, cut below `depth` levels.
std::string Literal(const Value& value, int depth = 4);

// The fewest digits that read back the same number.
std::string NumberText(double number);

// Nothing unless the whole text is a number.
std::optional<double> ReadNumber(std::string_view text);
