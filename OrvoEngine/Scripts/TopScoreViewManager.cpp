// An invisible child that fills the rows of its parent with a list of scores. The rows are found by `rowNameFormat`,
// and take their entries with `SetValues`.
//
// `ShowScores` takes a function that lists the entries. They appear once the parent is seen and the score service has
// answered; then the manager's `OnRefreshScores` hears of it, with their number in `currentList.count`. Meanwhile, and
// after a failure, the parent's `RefreshButton` and `LoadingLabel` tell how it stands.

#include "Host/Actor/Actor.h"
#include "Host/Services/StandIn.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(TopScoreViewManager)

namespace {

enum class State { Loading, Failed, Shown };

void FillRows(const Actor& self, const std::vector<Value>& entries) {
  const auto rows = As<std::vector<Value>>(BuildChildList(self.parent(), self["rowNameFormat"].String()));
  for (size_t i = 0; i < rows.size(); ++i) {
    const Actor row = rows[i];
    row.Call("ClearValues");
    row.visible = false;
    if (i < entries.size()) row.Call("SetValues", {entries[i]});
  }
  self["currentList"] = Table{{"count", entries.size()}};
}

void Show(const Actor& self, State state) {
  FillRows(self, state == State::Shown ? As<std::vector<Value>>(self["fetchEntries"].AsValue().Call({}))
                                       : std::vector<Value>());
  const char* const appearance = state == State::Loading ? "loading" : state == State::Failed ? "ready" : "hidden";
  if (const Actor button = self.parent()["RefreshButton"]) button.Call("SetAppearance", {appearance});
  if (const Actor label = self.parent()["LoadingLabel"]) label.visible = state == State::Failed;
  if (self.HasMethod("OnRefreshScores")) self.Call("OnRefreshScores");
}

void Refresh(Actor self) {
  Show(self, State::Loading);
  self.KillTaggedScripts("RequestScoresWhenSeen");
  self.RunScript("RequestScoresWhenSeen");
}

void ShowScores(Actor self, Value fetchEntries) {
  self["fetchEntries"] = fetchEntries;
  Refresh(self);
}

}  // namespace

SCRIPT(RequestScoresWhenSeen, Actor manager) {
  while (!manager.parent().IsGloballyVisible()) ScriptBreak();
  Request(Service::Scores, [manager](Answer answer) {
    if (manager) Show(manager, answer == Answer::Yes ? State::Shown : State::Failed);
  });
}

TEMPLATE(TopScoreViewManager) {
  return Table{
      {"resource", "Actor"},
      {"visible", false},
      {"rowNameFormat", "Player%d"},
      {"ShowScores", ShowScores},
      {"Refresh", Refresh},
  };
}
