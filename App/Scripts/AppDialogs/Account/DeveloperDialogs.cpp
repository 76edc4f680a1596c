// Two questions that only developers are asked, in English: the language of the next start, and what they think of a
// level.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/Core/Format.h"
#include "Host/Core/Log.h"
#include "Host/System/Device.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Localization.h"

// Builds two dialogs from the same parts: Question makes the heading and the line below it, Answer
// a button that closes the dialog. One keeps the language picked, the other writes a rating to the
// log.
MODULE(AppDialogs)

namespace {

// DialogHeading takes a key, but these titles are plain English, so the text is laid over an empty
// heading.
Value Question(const char* title, const char* labelName, const std::string& text) {
  return TitledDialog("", Table{
      {"titleText", With(DialogHeading(""), Table{{"text", title}})},
      {labelName, Placed("AppDialogDataLabel", MidTop, {0, 70}, Wrapped(270, 60, Table{{"text", text}}))},
  });
}

Value Answer(const char* base, const std::string& text, Point offset, const Value& more) {
  return With(Placed(base, Center, offset, Table{{"text", text}, {"buttonClosesDialog", true}}), more);
}

// The button must be a direct child of the dialog, because the level is read from its parent,
// where the open handler put it.
void LogRating(Actor button) {
  LogLine("The level " + ToText(button.parent()["level"]) + " is tagged " + button["rating"].String() + ".");
}

const DialogClass rateLevelDialog("RateLevelDialog", {
    .open = [](Actor dialog, Value level) { dialog["level"] = level; },
});

}  // namespace

TEMPLATE(DebugLanguageDialog) {
  const Value dialog = With(
      Question("Choose Language", "CurrentLanguageLabel", "Now: " + Language() + "\nFrom the next start on:"),
      Table{{"introScriptName", "DropDialog"}, {"dialogExitScriptName", "RaiseDialog"}});
  // The button's text is the language code itself, so one handler serves every button.
  const Value choose = OwnClick([](Actor button) { KeepLanguage(button.text); });
  int place = 0;
  for (const std::string& code : SupportedLanguages()) {
    // Three to a row, with integer division for the row: place 4 is column 1 of row 1, so its
    // offset is {0, 20}. The place is raised only afterwards.
    const Point offset = {(place % 3 - 1) * 92.0, (place / 3) * 50.0 - 30};
    dialog.Set(Format("Language%d", {++place}),
               Answer("AppButtonSmall", code, offset, Table{{"OnButtonClick", choose}}));
  }
  return dialog;
}

// It is opened with the level's name.
TEMPLATE(RateLevelDialog) {
  constexpr std::pair<const char*, const char*> kRatings[] = {
      {"Love", "Love!"}, {"Like", "Like!"}, {"TooEasy", "Too Easy!"}, {"TooHard", "Too Hard!"}, {"NotFun", "Not Fun!"}};
  const Value dialog = Question("Tag Level", "TextLabel", "Tag this level...");
  // Raised before use, so the buttons lie at -68, -16, 36, 88 and 140.
  double y = -120;
  for (const auto& [rating, text] : kRatings) {
    dialog.Set(rating, Answer("AppMenuButton", text, {0, y += 52},
                              Table{{"rating", rating}, {"OnButtonClick", OwnClick(LogRating)}}));
  }
  return dialog;
}
