// The class of a particular dialog: what fills it and answers its buttons. It stands beside the dialog's template,
// which has the same name, or else names it as its `class`:
//
//   const DialogClass quitDialog("AreYouSureQuitDialog", {
//       .open = [](Actor dialog, bool saves) { dialog["saveLabel"].visible = saves; },
//       .buttons = {{"YesButton", QuitGame}},
//   });
//
// Each function gets the dialog first, and may leave off what it doesn't need. What it must remember stands in the
// dialog's fields.
#pragma once

#include <vector>

#include "Host/Actor/Actor.h"

class DialogClass : public ActorClass {
 public:
  struct Handler {
    Handler() = default;
    template <class Callable>
    Handler(Callable callable) : function(MakeFunction(callable)) {}
    Value function;
  };
  struct Button {
    const char* name;
    Handler click;  // also gets the button; with true it keeps a button from closing the dialog
  };
  struct Behaviour {
    Handler open;  // also gets the data, before the dialog's hooks run
    std::vector<Button> buttons;
    Handler close;  // once, when the dialog is closed or its screen goes
  };

  DialogClass(const char* name, Behaviour behaviour);

  const Behaviour behaviour;
};
