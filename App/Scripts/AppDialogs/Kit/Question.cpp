/*
 * Gives a dialog one reply to its opener: true from the agreeing button, false when it closes
 * without that.
 */
#include "App/Scripts/AppDialogs/Kit/Question.h"

namespace {

// The function is taken out before it is called. When the dialog closes after a click on the
// agreeing button, `answer` is already null and no false follows the true. A dialog without a
// function stays silent.
void Tell(const Actor& dialog, bool isAgreed) {
  const Value answer = dialog["answer"];
  dialog["answer"] = nullptr;
  if (answer) answer.Call({isAgreed});
}

}  // namespace

DialogClass::Behaviour Question(const char* button, DialogClass::Handler open) {
  return {
      .open = std::move(open),
      .buttons = {{button, [](Actor dialog) { Tell(dialog, true); }}},
      .close = [](Actor dialog) { Tell(dialog, false); },
  };
}
