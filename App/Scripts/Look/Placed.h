// Short forms for the children of templates, which mostly say a base, a place and a text or picture:
//
//   {"Title", PlacedText("AppDialogLabel", "Credits", MidTop, {0, 12}, Table{{"widthLimit", 200}})}
#pragma once

#include <string>

#include "Host/Actor/Actor.h"

// Its point `alignment` lies on the same point of its parent, moved by the offset. `more` holds further properties.
Value Placed(const char* base, const Value& alignment, const Value& offset, const Value& more = {});
Value PlacedText(const char* base, const std::string& key, const Value& alignment, Point offset,
    const Value& more = {});
Value PlacedImage(const Value& image, const Value& alignment, Point offset = {}, const Value& more = {});
inline Value Placed(const char* base, const Value& alignment, Point offset = {}, const Value& more = {}) {
  return Placed(base, alignment, Value(offset), more);
}
Value PlacedCounter(const Value& alignment, Point offset, const Value& label, const Value& more = {});

// A picture as large as its parent.
Value Filling(const Value& image, const Value& more = {});

// The same record, with these properties in place of its own.
Value With(const Value& properties, const Value& more);
Value Hidden(const Value& properties);

// For a label: centred lines that shrink to stay within so much room.
Value Wrapped(double width, double height, const Value& more = {});

// What TEMPLATE does, for templates that are rows of a table.
void DefineRow(const std::string& name, const Value& properties);
