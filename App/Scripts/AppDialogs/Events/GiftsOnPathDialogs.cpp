// Gifts on Path: the news of a crate, a look into it while it is locked, and its opening.

#include "App/Scripts/AppDialogs/Events/EventSkins.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/AppDialogs/Kit/TimeLeft.h"
#include "App/Scripts/AppDialogs/Shop/Goods.h"
#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/MapScreen/Winnings.h"
#include "Host/Core/Format.h"
#include "Host/Guide/Actions.h"
#include "Host/Managers/Events/GiftsOnPath.h"
#include "Host/Screen/DialogClass.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Sounds.h"

MODULE(AppDialogs)

namespace {

constexpr const char* kBrown = "Rillane_DarkBrown";
constexpr double kTimeToSeePrizes = 1200;

// Adds one icon for each prize, in the order of the list, which OpenCrate later counts on to pair
// icons with prizes. It doesn't clear the area first, so call it once for each area.
void AddPrizes(const Actor& area) {
  constexpr double kPitch = 80;
  const std::vector<Goods>& prizes = GiftsOnPath::Prizes();
  // Centres the row on the area: three prizes lie at -80, 0 and 80, two at -40 and 40. With no
  // prizes the loop doesn't run and x goes unused.
  double x = -kPitch * static_cast<double>(prizes.size() - 1) / 2;
  for (const Goods& prize : prizes) {
    const Actor icon = CreateInstance(Placed("GoPEventClaimPrize", Center, Point{x, 0}));
    icon.image = PrizeImageOf(prize.thing);
    icon["amountBadge"]["amountLabel"].text = Int2Comma(prize.amount);
    area.AddChild(icon);
    x += kPitch;
  }
}

// The way to the crate is his next level.
void PlayOn() { PerformAction("PlayNextLevel"); }

// The template leaves the text and the prize area blank, as the crate's level and prizes are known
// only when the dialog opens.
void FillLocked(Actor dialog) {
  dialog.FindChild("InstructionText").text = Format(STRINGS("GoPDlgLockedFormat"), {GiftsOnPath::CrateLevel()});
  AddPrizes(dialog.FindChild("PrizeArea"));
}

void CelebrateAndClose(Actor dialog) {
  // Starts the celebration as a script of the dialog, then gives up its turn until no script with
  // that tag is left. Closing at once would cut the celebration short. Waiting like this needs a
  // running script, which is why OpenCrate passes this function to RunScript and doesn't call it.
  RunScriptWithParams(dialog, "GoP_ClaimReward");
  while (dialog.HasTaggedScript("GoP_ClaimReward")) ScriptBreak();
  dialog.Call("Close");
}

// The dialog stays until the prizes have been seen.
bool OpenCrate(Actor dialog, Actor button) {
  // Comes before any change to the dialog, so a refusal leaves the crate shown as closed. The
  // prizes are read after this call, so the manager's list has to outlast the opening.
  if (!GiftsOnPath::OpenCrate()) return false;
  // A second press would otherwise run the opening again while the prizes are still on show.
  button.active = false;
  dialog.FindChild("CrateClosed").visible = false;
  dialog.FindChild("CrateOpen").visible = true;
  const Actor prizes = dialog.FindChild("PrizeArea");
  AddPrizes(prizes);
  SwishIn(prizes, 150);
  double delay = kTimeToSeePrizes;
  // The prizes leave one after another, at 1200, 1350, 1500 and so on. Child i belongs to prize i
  // because the area was empty before AddPrizes filled it in the same order.
  for (size_t i = 0; i < GiftsOnPath::Prizes().size(); ++i, delay += 150) {
    SendHome(prizes.children()[i], GiftsOnPath::Prizes()[i], delay);
  }
  dialog.RunScript(MakeFunction(CelebrateAndClose));
  return true;
}

// Needs no open handler, since its texts are all in the template.
const DialogClass welcome("GoPEventWelcomeDialog", {.buttons = {{"OKButton", PlayOn}}});
const DialogClass locked("GoPEventLockedDialog", {.open = FillLocked, .buttons = {{"OKButton", PlayOn}}});
// Here the button opens the crate instead of starting a level, and the prizes are added on that
// press, not when the dialog opens.
const DialogClass claim("GoPEventClaimDialog", {.buttons = {{"OKButton", OpenCrate}}});

Value Crate(double y, double scale) {
  return Placed("GoPEventCrateAndBallons", Center, Point{0, y}, Table{{"alignTo", MidTop}, {"extraScale", scale}});
}

// The panel's children lie inside the background, whose upper edge is 48 below the dialog's. A
// header at 36 in the panel is therefore 84 below the dialog's edge. What is passed as more goes
// on the dialog itself.
Value CrateDialog(const char* titleKey, const char* buttonKey, const Value& panel, const Value& more) {
  return With(Table{
      {"resource", "LargeLongerDialog"},
      {"BackgroundOverlay", PlacedImage("Dialog_CrateBackground.png", MidTop, {0, 48}, panel)},
      {"GoPIcon", Table{{"resource", "GoPEventDialogIcon"}}},
      {"TitleText", EventHeading(titleKey, kBrown)},
      {"OKButton", EventActionButton(buttonKey)},
  }, more);
}

}  // namespace

TEMPLATE(GoPEventDialogIcon) {
  return PlacedImage("Path_Crate.png", TopLeft, {8, -4}, Table{
      {"size", {56, 52}},
      {"TimeRemainingLabel", TimeLeft(EventText("", 32, 14, "White", Table{
          {"widthLimit", 48},
          {"showBackground", true},
          {"color", kBrown},
      }), [] { return GiftsOnPath::GetTimeRemainingText(); })},
  });
}

// The fixed size keeps prize pictures of any shape within 70 by 70 when AddPrizes sets them; with
// its pitch of 80 that leaves 10 between neighbours.
TEMPLATE(GoPEventClaimPrize) {
  return Table{
      {"resource", "Actor"},
      {"size", {70, 70}},
      {"resizeOnSetImage", false},
      {"amountBadge", PlacedImage("NumberMarker.png", BottomRight, {}, Table{
          {"size", {30, 30}},
          {"amountLabel", EventText("", 14, 18, "White", Table{{"widthLimit", 20}})},
      })},
  };
}

TEMPLATE(GoPEventCrateAndBallons) {
  return Table{
      {"resource", "Actor"},
      {"image", "Dialog_Crate_Claim_Closed.png"},
      {"Balloons", PlacedImage("Dialog_Crate_Claim_Balloons.png", Center, {0, -100})},
      {"Rope", PlacedImage("Dialog_Crate_Claim_Rope.png", Center)},
  };
}

TEMPLATE(GoPEventWelcomeDialog) {
  const Value panel = Table{
      {"HeaderText", EventText("GoPDlgWelcomeHeader", 36, 24, kBrown, Wrapped(260, 58))},
      {"CrateAndBallons", Crate(196, 0.75)},
      {"FooterText", EventText("GoPDlgWelcomeFooter", 264, 20, kBrown, Wrapped(190, 50))},
  };
  return CrateDialog("GoPDlgWelcomeTitle", "GoPDlgPlayButton", panel,
                     Table{{"CloseButton", EventCloseButton()}, {"Character", EventMascot("SugarGlider.png")}});
}

// PrizeArea and InstructionText are looked up by these names in FillLocked.
TEMPLATE(GoPEventLockedDialog) {
  const Value panel = Table{
      {"CrateAndBallons", Crate(130, 0.75)},
      {"PrizeArea", EventPicture("", 206, Table{{"size", {250, 35}}})},
      {"InstructionText", EventText("", 270, 22, kBrown, Wrapped(270, 50))},
  };
  return CrateDialog("GoPDlgLockedTitle", "GoPDlgPlayButton", panel,
                     Table{{"CloseButton", EventCloseButton()}});
}

// The closed and the open crate share a container, and OpenCrate swaps which one is visible.
// PrizeArea lies inside the open crate, so it stays hidden with it until then. Unlike the other
// two dialogs, this one is given no CloseButton.
TEMPLATE(GoPEventClaimDialog) {
  const Value crates = EventPicture("", 220, Table{
      {"CrateClosed", Crate(0, 1)},
      {"CrateOpen", Hidden(EventPicture("Dialog_Crate_Claim_Open.png", -5, Table{
          {"Light", EventPicture("Dialog_Light.png", -50)},
          {"PrizeArea", EventPicture("", -56, Table{{"size", {260, 110}}})},
      }))},
  });
  return CrateDialog("GoPDlgClaimTitle", "GoPDlgOpenButton", Table{{"CrateContainer", crates}},
                     Table{{"Character", EventMascot("SugarGlider.png")}});
}

// The delays add up to 1600, and CelebrateAndClose closes the dialog once this script is over.
// Shortening them also shortens the time the prizes have for leaving.
SCRIPT(GoP_ClaimReward, Actor dialog) {
  PlaySounds({"Boxing_Bell2.ogg", "slot_machine_win_03.ogg"});
  CheerWithConfetti(dialog);
  ScriptDelay(800, "DialogTimers");
  PlaySound("slot_machine_win_08.ogg");
  ScriptDelay(800, "DialogTimers");
}
