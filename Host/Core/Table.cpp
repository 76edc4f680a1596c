/*
 * Turns the nodes written between braces into values. The constructors only note a kind and a
 * pointer or number; Make does the work by kind, and MakeList and MakeTable call it for each part,
 * so nested braces are built recursively.
 */
#include "Host/Core/Table.h"

#include "Host/Core/Record.h"

namespace {

Value MakeList(const Node* nodes, size_t count) {
  Record* record = new Record;
  // Takes the first reference, so the record is freed if making an entry throws.
  Value list = record;
  // Keys count on over a nothing: {1, nothing, 3} has a list part of length 1, and 3 stands under
  // key 3 among the keyed entries.
  for (size_t i = 0; i < count; ++i) record->Set(i + 1, nodes[i].Make());
  return list;
}

Value MakeTable(const Field* fields, size_t count) {
  Record* record = new Record;
  Value table = record;
  // Of two fields with the same key the later one wins, and a later nothing removes the earlier.
  for (size_t i = 0; i < count; ++i) record->Set(fields[i].key.Make(), fields[i].value.Make());
  return table;
}

}  // namespace

Node::Node(const char* text) : Node(std::string_view(text)) {}
Node::Node(std::string_view text) : kind_(kText), pointer_(text.data()), length_(text.size()) {}
Node::Node(const std::string& text) : Node(std::string_view(text)) {}
Node::Node(const Value& value) : kind_(kValue), pointer_(&value) {}
Node::Node(Point point) : kind_(kPoint), number_(point.x), y_(point.y) {}
Node::Node(Table table) : kind_(kTable), pointer_(table.fields_.begin()), length_(table.fields_.size()) {}
Node::Node(List list) : kind_(kList), pointer_(list.nodes_.begin()), length_(list.nodes_.size()) {}
Node::Node(std::initializer_list<Node> list) : kind_(kList), pointer_(list.begin()), length_(list.size()) {}

Node::operator Value() && { return Make(); }

Value Node::Make() const {
  switch (kind_) {
    case kNone:
      return {};
    case kBoolean:
      return boolean_;
    case kNumber:
      return number_;
    case kText:
      return std::string_view(static_cast<const char*>(pointer_), length_);
    case kValue:
      // Copies the handle only: a record written into two tables is shared by both.
      return *static_cast<const Value*>(pointer_);
    case kPoint:
      return Point{number_, y_};
    case kList:
      return MakeList(static_cast<const Node*>(pointer_), length_);
    case kTable:
      return MakeTable(static_cast<const Field*>(pointer_), length_);
    case kMade:
      // make_ was chosen where the type was known, and casts the bare pointer back to it.
      return make_(pointer_);
  }
  return {};
}

Table::operator Value() && { return MakeTable(fields_.begin(), fields_.size()); }
List::operator Value() && { return MakeList(nodes_.begin(), nodes_.size()); }
