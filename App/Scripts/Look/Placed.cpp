/*
 * Builds property records in layers: a helper sets its defaults and then lays the caller's `more`
 * over them by With, so the caller has the last word. Placed is the base of the text, image and
 * counter forms.
 */
#include "App/Scripts/Look/Placed.h"

#include "OrvoEngine/Scripts/Localization.h"

// Writes into the record it is given and returns that one, so a record that is also used elsewhere
// changes there as well. A `more` that tests false is skipped.
Value With(const Value& properties, const Value& more) {
  if (!more) return properties;
  for (const auto& [key, value] : more.AsRecord().Entries()) properties.Set(key, value);
  return properties;
}

Value Hidden(const Value& properties) { return With(properties, Table{{"visible", false}}); }

// One alignment serves both the child and its parent; an "alignTo" in `more` sets the parent's
// point apart.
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

Value PlacedCounter(const Value& alignment, Point offset, const Value& label, const Value& more) {
  const Value counter = Table{{"useCurrency", false}, {"useComma", true}, {"score", 0}, {"zorder", 2},
                              {"labelProperties", label}};
  return Placed("ScoreCounter", alignment, offset, With(counter, more));
}

Value Filling(const Value& image, const Value& more) {
  return With(Table{{"resource", "Actor"}, {"image", image}, {"autoFillParent", true}}, more);
}

Value Wrapped(double width, double height, const Value& more) {
  return With(Table{{"wrapLimit", width}, {"widthLimit", width}, {"heightLimit", height}, {"centerWrap", true}}, more);
}

void DefineRow(const std::string& name, const Value& properties) {
  // A name that the row already has stays.
  if (!properties.AsRecord().GetOwn("name")) properties.Set("name", name);
  DefineTemplate(name, properties);
}
