/*
 * Defines a sign that starts invisible and the call that makes it visible. ShowLoading looks for
 * the sign under the screen's RootActor and must run in a script, since it waits by ScriptBreak.
 */
#include "App/Scripts/Look/LoadingLayer.h"

#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppLabels)

// A picture of the word in English, a text in other languages.
TEMPLATE(LoadingLayer) {
  // Both children exist in all languages; the language decides, when this table is built, which of
  // them has something to show.
  return Table{
      {"resource", "Actor"},
      {"size", {200, 120}},
      {"alignment", MidBottom},
      {"alignTo", MidBottom},
      {"color", "Black"},
      {"alpha", 0},
      {"visible", false},
      {"rolloverable", true},
      {"layer", 500},
      {"loadingLabel", Table{
          {"resource", "Actor"},
          {"alignment", Center},
          {"image", IsGameInEnglish() ? "Loading_small.png" : ""},
      }},
      {"localizedLabel", Table{
          {"resource", "Label"},
          {"alignment", Center},
          {"alignTo", Center},
          {"fgColor", "#ffe960"},
          {"highlightColor", "White"},
          {"showHighlight", true},
          {"shadowColor", "Rillane_DarkBrown"},
          {"font", FontOfSize("DialogBoldFont", 30)},
          {"text", IsGameInEnglish() ? "" : STRINGS("Loading")},
      }},
  };
}

// The loop waits only while the top dialog answers true to IsStopped. With no dialog it goes
// straight on.
void ShowLoading(const Actor& screen) {
  while (screen.GetTopDialog() && screen.GetTopDialog().Call("IsStopped")) ScriptBreak();
  screen["RootActor"]["loadingLayer"].visible = true;
  ScriptBreak();  // so that it is seen
}
