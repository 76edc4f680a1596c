// The dialogs that show a land's art being downloaded: before a level that needs it, at the start, and when the land is
// new. They are opened with the land, and with a function if something is to follow. Closing one gives the download up.

#include <algorithm>

#include "App/Scripts/AppDialogs/Account/Parts.h"
#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/Services/Downloads.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"

// Fetches a land's art while a dialog shows a bar. Start runs ShowProgress as a tagged script and
// gives DownloadArtOf a test for whether the dialog is still open; the answer ends the script,
// then shows the failure or closes the dialog. Two templates vary the plain dialog, and the one
// for new content hides its bar until ShowProgress applies the AfterQueue properties.
MODULE(AppDialogs)

namespace {

constexpr const char* kProgress = "DownloadProgress";
constexpr double kBarWidth = 200;

// The stand-in tells no progress, so the bar goes by the usual time, and stops short of the end.
void ShowProgress(Actor dialog) {
  constexpr double kUsualTime = 3000, kTimeInQueue = 1000;
  const Actor bar = dialog["ProgressBar"];
  // The loop has no exit of its own; Start's callback ends it by the tag. At a time of 1500 a bar
  // of 200 is filled to 100, and it never passes 194.
  for (double time = 0;; time += TICK_INTERVAL, ScriptBreak()) {
    bar["barFilling"].width = bar["maximumWidth"].Number() * std::min(time / kUsualTime, 0.97);
    // Only a dialog whose bar began hidden gets past this line. The properties applied below make
    // the bar visible, after which later rounds stop here.
    if (time < kTimeInQueue || bar.visible) continue;
    RunScriptWithParams(dialog, "DelayedApplyResource", "DownloadProgressDialog_AfterQueue");
  }
}

// A template's alternateErrorText goes before the general text. The buttons are tested for, since
// the plain template sets no OkayButton.
void ShowFailure(const Actor& dialog) {
  const Value ownText = dialog["alternateErrorText"];
  dialog["StatusLabel"].text = ownText ? ownText : STRINGS("Download.Failed");
  dialog["ProgressBar"].visible = false;
  for (const char* name : {"StatusLabel", "SupportButton", "OkayButton"}) {
    if (dialog[name]) dialog[name].visible = true;
  }
}

void Start(Actor dialog, int land, Value then) {
  dialog.RunScript(MakeFunction(ShowProgress), kProgress);
  // The dialog may be gone or merely closing, so both are tested.
  const auto isOpen = [dialog] { return dialog && !dialog.Call("IsStopped"); };
  // The script must stop before ShowFailure hides the bar, or it would take the hidden bar for one
  // still in the queue and bring it back. The function to follow runs on Yes alone; an answer that
  // is neither Yes nor Fail just closes the dialog.
  DownloadArtOf(land, isOpen, [dialog, then](Answer answer) {
    dialog.KillTaggedScripts(kProgress);
    if (answer == Answer::Fail) return ShowFailure(dialog);
    dialog.Call("Close");
    if (answer == Answer::Yes && then) then.Call({});
  });
}

const DialogClass downloadDialog("DownloadProgressDialog", {.open = Start});

// The bars are 200 by 12 within a frame of 204 by 16, which leaves a rim of 2 all round. The
// filling has the higher zorder and lies over the backing.
Value Bar(const char* color, int zorder) {
  return Placed("Actor", MidLeft, {2, 0}, Table{{"color", color}, {"size", {kBarWidth, 12}}, {"zorder", zorder}});
}

Value Subtitle(const char* key, bool isVisible = true) {
  return PlacedText("AppDialogDataLabel", key, Center, {0, -72}, Wrapped(270, 70, Table{{"visible", isVisible}}));
}

}  // namespace

SCRIPT(DelayedApplyResource, Actor dialog, std::string name) { dialog.ApplyProperties(Resource(name)); }

TEMPLATE(DownloadProgressDialog) {
  return AsSmall(TitledDialog("Download Progress", Table{
      {"introScriptName", "DropDialog_TopBar"},
      {"dialogExitScriptName", "RaiseDialog_TopBar"},
      {"StatusLabel", PlacedText("AppDialogBoldLabel_small", "Downloading...", Center, {0, 26}, Wrapped(270, 110))},
      {"SupportButton", SupportButton(/*closesDialog=*/true, Table{{"visible", false}})},
      {"ProgressBar", Placed("Actor", MidBottom, {0, -50}, Table{
          {"color", "Rillane_DarkBrown"},
          {"size", {kBarWidth + 4, 16}},
          {"maximumWidth", kBarWidth},
          {"barBacking", Bar("Rillane_White", 1)},
          {"barFilling", Bar("Rillane_UI_Green", 2)},
      })},
  }));
}

// The Okay button begins hidden like the support button, and ShowFailure uncovers both.
TEMPLATE(DownloadProgressDialog_Spontaneous) {
  return Table{
      {"resource", "DownloadProgressDialog"},
      {"alternateErrorText", STRINGS("SpontaneousDownload_AlternateErrorText")},
      {"subtitleText", Subtitle("We've got some fun new content for you.")},
      {"SupportButton", Table{{"alignmentOffset", {-55, kFootY}}}},
      {"OkayButton", Hidden(OkayButton(72))},
  };
}

// Status and bar begin hidden under the first subtitle. A download that ends before kTimeInQueue
// never shows them, unless it fails, when the status tells so.
TEMPLATE(DownloadProgressDialog_NewContent) {
  return Table{
      {"resource", "DownloadProgressDialog"},
      {"alternateErrorText", STRINGS("SpontaneousDownload_AlternateErrorText")},
      {"subtitleText", Subtitle("Download.NewLand")},
      {"subtitleText2", Subtitle("Download.NewLandComes", false)},
      {"StatusLabel", Table{{"visible", false}}},
      {"ProgressBar", Table{{"visible", false}}},
  };
}

TEMPLATE(DownloadProgressDialog_AfterQueue) {
  const auto shown = [](bool isVisible) -> Value { return Table{{"visible", isVisible}}; };
  return Table{
      {"class", "DownloadProgressDialog"},
      {"subtitleText", shown(false)},
      {"subtitleText2", shown(true)},
      {"StatusLabel", shown(true)},
      {"ProgressBar", shown(true)},
  };
}
