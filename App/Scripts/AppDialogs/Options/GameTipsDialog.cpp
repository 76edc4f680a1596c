// The pages that tell how to play, and the question whether the player wants to see them. Who opens the pages passes
// the name of a set of `GameTipScripts`, and may pass the first page.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Screen/Showing.h"
#include "OrvoEngine/Scripts/Utility.h"

// Leads through a set of tips page by page, and asks in a second dialog whether the player wants
// them. The paging dialog moves between named states: Open passes through the first and then
// waits; a page button ends the wait, passes through its own state and waits again. The work is
// done in hooks named after the states, such as Preshow_NextGameTip, which calls ShowTip. They
// share what is stored on the dialog: the set's name in gameTips, the copied pages in tips and the
// current page in index.
MODULE(AppDialogs)

namespace {

int LastPage(const Actor& dialog) { return static_cast<int>(dialog["tips"].AsValue().AsRecord().Length()); }

void AddExtraImages(const Actor& holder, const Value& extras) {
  holder.DestroyAllChildren();
  int number = 0;
  for (const Value& extra : As<std::vector<Value>>(extras)) {
    // The children are named image1, image2 and so on. What the page says is merged over the
    // ExtraImage resource, so it can set the picture and its place.
    holder["image" + std::to_string(++number)] = With(Table{{"resource", "ExtraImage"}}, extra);
  }
}

// Of the set's pages, the one nearest to that number.
void ShowTip(const Actor& dialog, int wanted) {
  // Pages count from 1. With 5 of them, 0 becomes 1 and 6 becomes 5. With none, max keeps the
  // upper bound at 1, since std::clamp must not get one below the lower, and an empty page is
  // used.
  const int last = LastPage(dialog), index = std::clamp(wanted, 1, std::max(last, 1));
  const Value page = last > 0 ? dialog["tips"].AsValue()[index] : Value(new Record);
  // A field that the page lacks gets a default, so that nothing of the page before stays on show.
  const auto field = [&](const char* name, const Value& otherwise) { return GetParam(page, name, otherwise); };
  // The number is stored after clamping, because the previous and next hooks count on from it.
  dialog["index"] = index;
  const Actor picture = dialog["TipImage"];
  picture.image = field("image", "");
  // Set after the image, since a new image can bring a size of its own.
  picture.size = As<Point>(field("size", Point{}));
  picture.alignmentOffset = As<Point>(field("alignmentOffset", Point{}));
  picture.DestroyAllChildren();
  picture["localizedLabel"] = page["localizedLabel"];
  for (const auto& [label, text] : {std::pair{"titleText", "title"}, {"DescLabel", "text"},
                                    {"DescLabelLeft", "textLeft"}, {"DescLabelRight", "textRight"}}) {
    dialog[label].text = field(text, "");
  }
  dialog["equalText"].visible = page["equals"] == true;
  dialog["titlePanel"].image = field("titleImage", "");
  AddExtraImages(dialog["ImageHolder"], page["extraImages"]);
  dialog["PreviousButton"].visible = index > 1;
  // The character comes and goes with NextButton: on the last page both are hidden.
  dialog["NextButton"].visible = dialog["DialogCharacter"].visible = index < last;
}

// The dialog is always in one of its states, and waits for the player in between. Each has hooks: two run when it
// begins, the last when it ends.
constexpr const char* kWaiting = "WaitForUserResponseRillaneGameTips";

// Preshow_ runs before Present_, so a state can fill the dialog before it starts to present it.
void Begin(const Actor& dialog, const char* state) {
  for (const char* hook : {"Preshow_", "Present_"}) RunHook(hook, state, dialog.object(), {});
}

void End(const Actor& dialog, const char* state) { RunHook("Leave_", state, dialog.object(), {}); }

void PassThrough(const Actor& dialog, const char* state) {
  Begin(dialog, state);
  End(dialog, state);
}

// The wait ends before the new state begins and starts again after it. Each Begin thus gets its
// End, the last one from CleanUp.
void TurnPage(const Actor& dialog, const char* state) {
  End(dialog, kWaiting);
  PassThrough(dialog, state);
  Begin(dialog, kWaiting);
}

void CleanUp(Actor dialog) {
  End(dialog, kWaiting);
  PassThrough(dialog, "CleanupDialogRillaneGameTips");
}

// Without a set it takes the one named gameTips, and without an index page 1. That is the case for
// the YesButton of TipsDialog, which passes neither.
void Open(Actor dialog, Value set, std::optional<int> index) {
  dialog["gameTips"] = set ? set : "gameTips";
  dialog["index"] = index.value_or(1);
  PassThrough(dialog, "PresentRillaneGameTips");
  Begin(dialog, kWaiting);
}

const DialogClass gameTipsDialog("RillaneGameTipsDialog", {
    .open = Open,
    .buttons = {
        {"PreviousButton", [](Actor dialog) { TurnPage(dialog, "PreviousGameTip"); }},
        {"NextButton", [](Actor dialog) { TurnPage(dialog, "NextGameTip"); }},
    },
    .close = CleanUp,
});

const DialogClass tipsDialog("TipsDialog", {.buttons = {{"YesButton", [] { ShowDialog("RillaneGameTipsDialog"); }}}});

// The captions share one height: a single one 280 wide, or a pair 136 wide at -72 and 72. The pair
// spans -140 to -4 and 4 to 140, which leaves a gap of 8.
Value Caption(double x, double width) {
  return Placed("AppDialogSmallLabel", Center, {x, 114}, Wrapped(width, 66));
}

}  // namespace

TEMPLATE(ExtraImage) { return PlacedImage("", Center, {}, Table{{"zorder", 2}}); }

TEMPLATE(RillaneGameTipsDialog) {
  return With(Table{
      {"resource", "LargeLongerDialog"},
      {"introScriptName", "DropDialog_TopBar"},
      {"dialogExitScriptName", "RaiseDialog_TopBar"},
      {"DialogCharacter", Placed("DialogCharacter", Center, {0, 40}, Table{{"alignTo", MidTop}, {"extraScale", 0.6}})},
      {"titleText", Placed("AppTitleDialogLabel", MidTop, {0, 84}, Wrapped(290, 40, Table{{"fontSize", 32}}))},
      {"titlePanel", Placed("Actor", MidTop, {0, 8})},
      {"equalText", Placed("AppTitleDialogLabel", Center, {45, 5}, Table{{"text", "="}})},
      {"TipImage", Placed("Actor", Center, Point{}, Table{{"zorder", 1}, {"extraScale", 0.75}})},
      {"ImageHolder", Table{{"resource", "Actor"}, {"zorder", 2}}},
      {"DescLabel", Caption(0, 280)},
      {"DescLabelLeft", Caption(-72, 136)},
      {"DescLabelRight", Caption(72, 136)},
      {"SkipButton", FootButton("DialogButton", "Done", 0, Table{{"escapeKey", true}, {"shortcutKey", "O"}})},
  }, PagesFoot("PreviousButton").buttons);
}

SCRIPT(Preshow_PresentRillaneGameTips, Actor dialog) {
  const Value set = GlobalRecord("GameTipScripts").Get(dialog["gameTips"]);
  if (!set) LogFault("There is no set of tips " + Literal(dialog["gameTips"]) + ".");
  // The copy keeps changes made through the dialog out of the global record. An unknown set is
  // logged and becomes an empty record, which ShowTip turns into an empty page.
  dialog["tips"] = set ? DeepCopy(set) : Value(new Record);
  ShowTip(dialog, dialog["index"].Integer());
}

// Neither step checks its bounds, as ShowTip clamps the number.
SCRIPT(Preshow_PreviousGameTip, Actor dialog) { ShowTip(dialog, dialog["index"].Integer() - 1); }
SCRIPT(Preshow_NextGameTip, Actor dialog) { ShowTip(dialog, dialog["index"].Integer() + 1); }

TEMPLATE(TipsDialog) {
  return MessageDialog({.head = "Game Tips",
                        .picture = {"DialogCharacter", "Character_Explorer.png",
                                    Table{{"resource", "DialogCharacter"}, {"visible", true}}},
                        .text = {"MainLabel", "Want me to teach you\nhow to play Rillane?", Bold(28)},
                        .foot = YesNoFoot(),
                        .hasPanel = false}, Table{{"CancelButton", kNoChild}});
}
