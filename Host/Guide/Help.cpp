/*
 * Looks up an entry of the help catalogue and starts a reader script on the current screen to show
 * it. All showing goes through Read, which first stops the earlier help script and hides its
 * bubble. For an entry about a target, ReadAbout lends the target the tag or name that the entry
 * looks for, may change the entry's place, and undoes both when Read returns. A reader must
 * therefore have found its target by then.
 */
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

// Dialogs may take a while to go, so this waits tick by tick. It has to run as a script for that,
// which is how Read starts it.
void RunTourOfScreen(const Value& noteManager, const Value& category) {
  while (CurrentScreenObject()->TopDialog()) NextTick();
  FindScript("ShowHelpBubbleSequence").Call({noteManager, category});
}

// The side of the target where the bubble has more room.
const char* SideFacingMiddle(const Actor& target) {
  // On a screen 800 high, a target whose top is at 500 gets MidTop, one whose bottom is at 300
  // gets MidBottom, and one that reaches from 350 to 450 gets Center.
  const double middle = ScreenSize().y / 2;
  if (target.GetGlobalPoint(MidTop).y > middle) return MidTop;
  return target.GetGlobalPoint(MidBottom).y <= middle ? MidBottom : Center;
}

// An entry finds its target by a tag or a name, which this lends while it exists.
class LentMark {
 public:
  LentMark(const Actor& target, const Value& aim)
      : target_(&target.object()),
        mark_(aim.IsRecord() ? target_->tag : target_->name),
        own_(std::exchange(mark_, aim.IsRecord() ? aim["tag"] : aim)) {}
  LentMark(const LentMark&) = delete;
  ~LentMark() { mark_ = own_; }

 private:
  // The order of the members matters: the Ref keeps the target alive, the mark refers into it, and
  // own_ takes the old value in the same step that puts the new one in.
  const Ref<ActorObject> target_;
  Value& mark_;
  const Value own_;
};

// Reads an entry that is about the target.
void ReadAbout(const Actor& target, const Value& entry, const Value& reader, std::vector<Value> arguments) {
  const Value aim = entry["alignmentTarget"], point = entry["alignmentPoint"], offset = entry["offset"];
  if (!target || !aim) return Read(reader, std::move(arguments));
  const LentMark mark(target, aim);
  if (entry["direction"] == BUBBLE_POINT_VERTICAL) {
    entry.Set("alignmentPoint", SideFacingMiddle(target));
    entry.Set("offset", {});  // it counts from the target's middle
  }
  Read(reader, std::move(arguments));
  // The entry belongs to the catalogue and serves later bubbles too, so its place is put back.
  entry.Set("alignmentPoint", point);
  entry.Set("offset", offset);
}

Value FindHelp(std::string_view category, const Value& key) {
  const Value entries = GlobalRecord("HelpScripts").Get(category), entry = entries ? entries[key] : Value();
  if (!entry) LogFault("There is no help " + Literal(key) + " among " + Literal(category) + ".");
  return entry;
}

}  // namespace

void ShowBubble(std::string_view category, std::string_view key, const Actor& target, const Value& argument) {
  const Value entry = FindHelp(category, key);
  if (!entry) return;
  if (argument.IsNone()) ReadAbout(target, entry, "ShowOneHelpBubble", {category, key});
  else ReadAbout(target, entry, "PointOutFormatted", {category, key, -1, -1, ToText(argument)});
}

bool ShowBubbleOnce(std::string_view category, std::string_view key, const Actor& target, const Value& argument) {
  if (HasSeen(category, key)) return false;
  ShowBubble(category, key, target, argument);
  if (!NOTE_MGR().IsNoteBubbleVisible()) return false;
  // Category and key are copied, since the views may be gone by the time the bubble closes. Only
  // then does it count as seen.
  NOTE_MGR().whenGone = [category = std::string(category), key = std::string(key)] { SetSeen(category, key); };
  return true;
}

void ShowTour(std::string_view category, const Actor& target) {
  if (const Value first = FindHelp(category, 1)) ReadAbout(target, first, "ShowHelpBubbleSequence", {category});
}

void ShowTourOfScreen(std::string_view category) {
  if (ScreenObject* const screen = CurrentScreenObject()) {
    for (DialogObject* const dialog : screen->Dialogs()) screen->StopDialog(dialog);
  }
  Read(MakeFunction(RunTourOfScreen), {category});
}

void WaitForBubble() {
  while (NOTE_MGR().IsNoteBubbleVisible()) NextTick();
}
