/*
 * Gives an actor a text as a child, made when first asked for. The child keeps the text's
 * properties but asks its owner for the final words, colour and opacity whenever it needs them, so
 * a change in the owner's state needn't be passed on.
 */
#include "Host/Widgets/CaptionedObject.h"

#include "Host/Actor/Template.h"

namespace {

constexpr double kLinesPart = 0.8;  // of the owner's height, for a text of several lines

class Caption : public LabelObject {
 public:
  explicit Caption(const CaptionedObject& owner) : owner_(&owner) {
    actorClass = &LabelObject::kClass;
    name = "label";
    SetAlignment("Center");
  }

  void DrawSelf(Canvas& canvas, const Transform& toScreen, const Paint& paint) override {
    Paint own = paint;
    if (IsOwned()) own.alpha *= owner_->LabelOpacity();
    LabelObject::DrawSelf(canvas, toScreen, own);
  }

 protected:
  std::string ShownText() const override {
    return IsOwned() ? owner_->LabelText(LabelObject::ShownText()) : LabelObject::ShownText();
  }
  Value ShownColor() const override { return IsOwned() ? owner_->LabelColor(textColor) : textColor; }
  // Asks for the owner's size without its text: CaptionedObject::Size may ask the label, whose
  // layout would come back here without end. An owner 50 high leaves 40.
  double RoomForLines() const override { return IsOwned() ? owner_->ActorObject::Size().y * kLinesPart : 0; }

 private:
  bool IsOwned() const { return parent == owner_; }  // else it may be gone

  const CaptionedObject* owner_;
};

}  // namespace

LabelObject& CaptionedObject::Label() {
  // A label that was destroyed is replaced by a fresh one, without the old one's properties.
  if (!label_ || !label_->IsAlive()) {
    label_ = new Caption(*this);
    AddChild(label_.get());
  }
  return *label_;
}

Point CaptionedObject::Size() const {
  const Point own = ActorObject::Size();
  return own == Point{} && label_ ? label_->Size() : own;
}

double CaptionedObject::LabelOpacity() const { return Alpha() / 255 * (FadeCoversChildren() ? 1 : FadeFactor()); }

Property LabelPropertiesRow(const char* name) {
  return {name, [](ActorObject& actor) { return Value(&static_cast<CaptionedObject&>(actor).Label()); },
          [](ActorObject& actor, const Value& properties) {
            ApplyProperties(static_cast<CaptionedObject&>(actor).Label(),
                            properties.IsText() ? FindTemplate(properties) : properties);
          }};
}
