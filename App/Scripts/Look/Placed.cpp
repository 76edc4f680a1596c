#include "App/Scripts/Look/Placed.h"

#include "OrvoEngine/Scripts/Localization.h"

Value With(const Value& properties, const Value& more) {
  if (!more) return properties;
  for (const auto& [key, value] : more.AsRecord().Entries()) properties.Set(key, value);
  return properties;
}

Value Hidden(const Value& properties) { return With(properties, Table{{"visible", false}}); }

Value Placed(const char* base, const Value& alignment, const Value& offset, const Value& more) {
  return With(Table{{"resource", base}, {"alignment", alignment}, {"alignTo", alignment}, {"alignmentOffset", offset}},
      more);
}

Value PlacedText(const char* base, const std::string& key, const Value& alignment, Point offset, const Value& more) {
  return With(Placed(base, alignment, offset, Table{{"text", STRINGS(key)}}), more);
}

Value PlacedImage(const Value& image, const Value& alignment, Point offset, const Value& more) {
  return With(Placed("Actor", alignment, offset, Table{{"image", image}}), more);
}

Value Wrapped(double width, double height, const Value& more) {
  return With(Table{{"wrapLimit", width}, {"widthLimit", width}, {"heightLimit", height}, {"centerWrap", true}}, more);
}
