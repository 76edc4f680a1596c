// Records and lists written down as data:
//
//   Table{{"resource", "Label"}, {"alignmentOffset", {6, 20}}, {"Tick", ShowLives}}
//
// `Table` makes a record, `List` a list, and braces alone are a list. What stands between the braces
// owns nothing and is read at once, so the compiler stays fast over thousands of them. Therefore a table
// that is kept is kept as a value: `Value row = Table{...};`. A list that holds one list alone is `{{1, 2}}`: Clang 16
// takes `List{List{1, 2}}` for the inner one.
#pragma once

#include <initializer_list>

#include "Host/Core/Function.h"
#include "Host/Core/Value.h"

struct Field;
class List;
class Table;

class Node {
 public:
  Node() : kind_(kNone) {}
  Node(std::nullptr_t) : kind_(kNone) {}
  template <std::same_as<bool> T>
  Node(T boolean) : kind_(kBoolean), boolean_(boolean) {}
  template <class T>
  requires(std::integral<T> || std::floating_point<T>) && (!std::same_as<T, bool>)Node(T number)
      : kind_(kNumber),
  number_(static_cast<double>(number)) {}
  Node(const char* text);
  Node(std::string_view text);
  Node(const std::string& text);
  Node(const Value& value);
  Node(Point point);
  Node(Table table);
  Node(List list);
  Node(std::initializer_list<Node> list);
  template <class Result, class... Parameters>
  Node(Result (*function)(Parameters...))
      : kind_(kMade), pointer_(reinterpret_cast<const void*>(function)), make_([](const void* pointer) {
          return MakeFunction(reinterpret_cast<Result (*)(Parameters...)>(const_cast<void*>(pointer)));
        }) {}
  // A lambda or anything else that a value can be made of.
  template <class T>
  requires requires(const T& t) { MakeFunction(t); }
  Node(const T& callable)
      : kind_(kMade),
        pointer_(&callable),
        make_([](const void* pointer) { return MakeFunction(*static_cast<const T*>(pointer)); }) {}
  template <class T>
  requires requires(const T& t) { t.AsValue(); }
  Node(const T& convertible)
      : kind_(kMade),
        pointer_(&convertible),
        make_([](const void* pointer) { return Value(static_cast<const T*>(pointer)->AsValue()); }) {}

  // Only of what was just written: what a node points to ends with its statement.
  operator Value() &&;
  Value Make() const;
  // Like a value: nothing and false count as false.
  explicit operator bool() const {
    if (kind_ == kValue) return static_cast<bool>(*static_cast<const Value*>(pointer_));
    return kind_ != kNone && !(kind_ == kBoolean && !boolean_);
  }
  bool IsNone() const { return kind_ == kNone || (kind_ == kValue && static_cast<const Value*>(pointer_)->IsNone()); }

 private:
  enum { kNone, kBoolean, kNumber, kText, kValue, kPoint, kList, kTable, kMade } kind_;
  union {
    bool boolean_;
    double number_;
    const void* pointer_;
  };
  union {
    size_t length_;
    double y_;
    Value (*make_)(const void*);
  };
};

struct Field {
  Field(const char* key, Node value) : key(key), value(value) {}
  Field(const std::string& key, Node value) : key(key), value(value) {}
  Field(int key, Node value) : key(key), value(value) {}
  template <std::same_as<bool> T>
  Field(T key, Node value) : key(key), value(value) {}
  Node key;
  Node value;
};

class Table {
 public:
  Table(std::initializer_list<Field> fields) : fields_(fields) {}
  operator Value() &&;

 private:
  friend class Node;
  std::initializer_list<Field> fields_;
};

class List {
 public:
  List(std::initializer_list<Node> nodes) : nodes_(nodes) {}
  operator Value() &&;

 private:
  friend class Node;
  std::initializer_list<Node> nodes_;
};
