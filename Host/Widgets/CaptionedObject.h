// An actor with a text of its own: a button, a counter, a text box. The text is a child named
// `label`, which is there when there is something to say. It is drawn as part of its owner: as
// opaque as that, and in the words and colour that the owner gives it.
#pragma once

#include "Host/Widgets/LabelObject.h"

class CaptionedObject : public ActorObject {
 public:
  LabelObject& Label();

  Point Size() const override;  // that of its text as long as it has no other

  virtual std::string LabelText(const std::string& own) const { return own; }
  virtual Value LabelColor(const Value& own) const { return own; }
  virtual double LabelOpacity() const;

 private:
  Ref<LabelObject> label_;
};

// A row that reads as the label and applies to it what is written: its whole look, exchangeable at
// any time.
Property LabelPropertiesRow(const char* name);

// A row for a property of the label, under a name of the owner's own.
template <auto field>
Property LabelRow(const char* name) {
  using Field = typename property_details::MemberOf<decltype(field)>::Field;
  return {name, [](ActorObject& actor) { return Value(static_cast<CaptionedObject&>(actor).Label().*field); },
          [](ActorObject& actor, const Value& value) {
            LabelObject& label = static_cast<CaptionedObject&>(actor).Label();
            label.*field = As<Field>(value);
            label.OnPropertySet();
          }};
}
