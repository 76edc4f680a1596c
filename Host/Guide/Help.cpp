#include "Host/Guide/Help.h"

#include <optional>
#include <utility>

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/NoteManager.h"
#include "Host/Screen/ScreenObject.h"

namespace {

constexpr const char* kHelpTag = "Help";

// The script of the bubble before would take the new one's buttons for its own.
void Read(const Value& reader, std::vector<Value> arguments) {
  const Actor screen = CurrentScreenObject();
  if (!screen) return LogFault("There is no screen for the help " + Literal(arguments[0]) + ".");
  screen.KillTaggedScripts(kHelpTag);
  NOTE_MGR().HideNoteBubble();
  arguments.insert(arguments.begin(), &NOTE_MGR());
  ScriptObject::Start(screen.object(), {.script = reader, .parameters = std::move(arguments), .tags = {kHelpTag}});
}

void RunTour(const Value& noteManager, const Value& category) {
  while (CurrentScreenObject()->TopDialog()) NextTick();
  FindScript("ShowHelpBubbleSequence").Call({noteManager, category});
}

// The side of the target where the bubble has more room.
const char* SideFacingMiddle(const Actor& target) {
  const double middle = ScreenSize().y / 2;
  if (target.GetGlobalPoint(MidTop).y > middle) return MidTop;
  return target.GetGlobalPoint(MidBottom).y <= middle ? MidBottom : Center;
}

// An entry finds its target by a tag, which this lends while it exists.
class LentTag {
 public:
  LentTag(const Actor& target, const Value& tag)
      : target_(&target.object()), ownTag_(std::exchange(target_->tag, tag)) {}
  LentTag(const LentTag&) = delete;
  ~LentTag() { target_->tag = ownTag_; }

 private:
  const Ref<ActorObject> target_;
  const Value ownTag_;
};

}  // namespace

void ShowBubble(std::string_view category, std::string_view key, const Actor& target, const Value& argument) {
  const Value entries = GlobalRecord("HelpScripts").Get(category), entry = entries ? entries[key] : Value();
  if (!entry) return LogFault("There is no help " + Literal(key) + " among " + Literal(category) + ".");
  const Value aim = entry["alignmentTarget"];
  std::optional<LentTag> lentTag;
  if (target && aim.IsRecord()) {
    lentTag.emplace(target, aim["tag"]);
    if (entry["direction"] == BUBBLE_POINT_VERTICAL) entry.Set("alignmentPoint", SideFacingMiddle(target));
  }
  if (argument.IsNone()) Read("ShowOneHelpBubble", {category, key});
  else Read("PointOutFormatted", {category, key, -1, -1, ToText(argument)});
}

bool ShowBubbleOnce(std::string_view category, std::string_view key, const Actor& target, const Value& argument) {
  if (HasSeen(category, key)) return false;
  ShowBubble(category, key, target, argument);
  if (!NOTE_MGR().IsNoteBubbleVisible()) return false;
  SetSeen(category, key);
  return true;
}

void ShowTour(std::string_view category) {
  if (ScreenObject* const screen = CurrentScreenObject()) {
    for (DialogObject* const dialog : screen->Dialogs()) screen->StopDialog(dialog);
  }
  Read(MakeFunction(RunTour), {category});
}

void WaitForBubble() {
  while (NOTE_MGR().IsNoteBubbleVisible()) NextTick();
}
