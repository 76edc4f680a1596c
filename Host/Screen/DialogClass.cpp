/*
 * Routes a dialog's opening, closing and clicks to the functions in the Behaviour of its
 * DialogClass. The dialog keeps no copy: it reaches them through its actorClass, so that object
 * must outlive the dialogs made from it.
 */
#include "Host/Screen/DialogClass.h"

#include "Host/Core/Guarded.h"
#include "Host/Screen/DialogObject.h"

namespace {

class ParticularDialog final : public DialogObject {
  void OnOpen(const std::vector<Value>& data) override { Run(Behaviour().open, data); }
  void OnClosing() override { Run(Behaviour().close, {}); }

  // The first row with the button's name decides, so a row for NextButton replaces turning the
  // page. A missing function leaves an empty answer, which doesn't count as true.
  bool OnClickWithin(ActorObject& button) override {
    for (const DialogClass::Button& row : Behaviour().buttons) {
      if (button.name == row.name) return Run(row.click, {&button}) == true;
    }
    return DialogObject::OnClickWithin(button);
  }

  const DialogClass::Behaviour& Behaviour() const { return static_cast<const DialogClass*>(actorClass)->behaviour; }

  // A dialog whose class fails must still be closable.
  Value Run(const DialogClass::Handler& handler, std::vector<Value> arguments) {
    if (!handler.function) return {};
    arguments.insert(arguments.begin(), this);
    Value answer;
    Guarded("The dialog", name, [&] { answer = handler.function.AsFunction().Call(arguments).first; });
    return answer;
  }
};

}  // namespace

DialogClass::DialogClass(const char* name, Behaviour behaviour)
    : ActorClass(name, &DialogObject::kClass, NewActor<ParticularDialog>, {}), behaviour(std::move(behaviour)) {}
