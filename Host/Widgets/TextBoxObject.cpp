/*
 * Edits the text of the label, always at its end. Typed text and Backspace both go through
 * Change(), which sets the label's text and posts the event. InFocus() tells which box is being
 * written in, and the caret follows it with each tick.
 */
#include "Host/Widgets/TextBoxObject.h"

#include "Host/Actor/Template.h"
#include "Host/Core/Table.h"
#include "Host/Screen/ScreenObject.h"

namespace {

using T = TextBoxObject;

constexpr double kBlink = 500;  // milliseconds that the caret stays, and stays away

Ref<TextBoxObject> clicked;  // the last one

size_t CountCharacters(const std::string& text) {
  size_t count = 0;
  // Counts the bytes that begin a character in UTF-8: an accented letter of two bytes counts once.
  for (const char c : text) count += (c & 0xC0) != 0x80;
  return count;
}

}  // namespace

const ActorClass TextBoxObject::kClass(
    "TextBox", &ButtonObject::kClass, NewActor<TextBoxObject>,
    {
        LabelPropertiesRow("labelProperties"),
        FieldRow<&T::limit>("limit"),
        AccessRow<&T::BoxSize, &T::SetBoxSize>("boxSize"),
        FieldRow<&T::iBeamColor>("iBeamColor"),
    });

void TextBoxObject::SetBoxSize(Point size) {
  boxSize_ = size;
  Label().widthLimit = size.x;
  // The limit was written straight into the field, so the label has to be told to lay itself out
  // again.
  Label().OnPropertySet();
}

void TextBoxObject::OnBuilt() {
  const double height = Label().FontSize();
  caret_ = BuildActor(Table{
      {"class", "Actor"},
      {"color", iBeamColor},
      {"size", {2, height}},
      {"alignment", "MidLeft"},
      {"alignTo", "MidRight"}});
  // As the label's child at its right end, the caret moves along with the text.
  Label().AddChild(caret_.get());
  NeedTicks();
}

void TextBoxObject::OnTick() {
  caret_->SetVisible(InFocus() == this && std::fmod(Clock::Milliseconds(), 2 * kBlink) < kBlink);
}

void TextBoxObject::OnClicked() { clicked = this; }

TextBoxObject* TextBoxObject::InFocus() {
  if (!CurrentScreenObject()) return nullptr;
  // A clicked box that is gone or takes no clicks loses the focus to one that is found in front.
  if (clicked && clicked->IsAlive() && clicked->TakesClicks()) return clicked.get();
  const auto isTextBox = [](ButtonObject& button) { return button.actorClass->IsA(kClass); };
  return static_cast<TextBoxObject*>(FindButton(CurrentScreenObject()->Front(), isTextBox));
}

void TextBoxObject::Change(std::string text) {
  Label().text = text;
  PostEvent("ORVO_VALUECHANGE", {});
}

void TextBoxObject::Type(const std::string& typed) {
  const std::string before = ToText(Label().text);
  std::string text = before + typed;
  while (limit > 0 && CountCharacters(text) > static_cast<size_t>(limit)) DropLastCharacter(text);
  // With a limit of 5, "abcd" and "efg" become "abcde". More typing leaves that as it is, and no
  // event is posted.
  if (text != before) Change(text);
}

// Return, Escape and their like go on to the buttons; a printable key comes once more as text.
bool TextBoxObject::OnKey(const KeyEvent& event) {
  if (event.key != ORVOKEY_BACKSPACE) return event.IsPrintable() && !event.alt;
  if (std::string text = ToText(Label().text); !text.empty()) {
    DropLastCharacter(text);
    Change(text);
  }
  // Backspace is used up even when there is nothing to delete.
  return true;
}
