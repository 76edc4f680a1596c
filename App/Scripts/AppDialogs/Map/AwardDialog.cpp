// An award's stamp comes down with a thud. Who opens the dialog passes the award's key in `AwardList`.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/MapScreen/Winnings.h"
#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Managers/Player/Statistics.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Sounds.h"
#include "OrvoEngine/Scripts/Utility.h"

// Shows an award that was won, brings its stamp down with sound and sparks, and sends it home on
// Claim. Fill takes the texts and the look from the award's record and dresses two stamps alike.
// The first is hidden by Preshow_AwardDialog and then animated by Present_AwardDialog; the second
// stays invisible and only marks the spot for the effects.
MODULE(AppDialogs)

namespace {

void Fill(Actor dialog, Value key) {
  const Record& awards = GlobalRecord("AwardList");
  const Value award = awards.Get(key);
  // An unknown key ends in an error here, before any label is filled.
  if (!award) throw Error("there is no award " + Literal(key));
  const double held = StatisticOf("awards");
  dialog["awardName"].text = award["fullName"];
  dialog["myText"].text = trim(award["completedDescription"].String());
  // The number held comes from the statistics and the total from the length of AwardList, so an
  // award added to the list raises the total by itself.
  dialog["Status"].text = Format(STRINGS("AwardStatusFormat"), {held, awards.Count()});
  // The hidden stamp gets the same properties as the visible one, so that the sparks start where
  // the player sees the stamp.
  for (const char* stamp : {"awardImage", "awardImage2"}) {
    dialog[stamp].ApplyProperties(award["dialogProperties"]);
    dialog[stamp]["StampLabel"] = award["visualProperties"]["StampLabel"];
  }
}

// Claim sends off awardImage, the stamp that he saw land, and not its hidden double.
const DialogClass awardDialog("AwardDialog", {
    .open = Fill,
    .buttons = {{"OkayButton", [](Actor dialog) { SendHome(dialog["awardImage"], {"Award", 1}); }}},
});

Value Stamp(bool isVisible) {
  return Placed("Actor", Center, {0, -52},
                Table{{"zorder", 5}, {"visible", isVisible}, {"nameLabel", Table{{"resource", "AwardNameLabel"}}}});
}

}  // namespace

TEMPLATE(AwardDialog) {
  return TitledDialog("Right On!", Table{
      {"DialogInsert", PlacedImage("Dialog_Filler_A.png", Center, {0, -20})},
      {"hgeParticles", Table{{"position", {-111, 15}}, {"zorder", 10}, {"tag", ""}}},
      {"awardName", Placed("AppDialogBoldLabel", MidTop, {0, 76}, Table{{"widthLimit", 265}})},
      {"awardImage", Stamp(true)},
      {"awardImage2", Stamp(false)},  // it stands still, so the sparks start from it
      {"myText", Placed("AppDialogBoldLabel", Center, {0, 34},
                        Wrapped(250, 70, Table{{"fontSize", 22}, {"zorder", 1}}))},
      {"Status", Placed("AppDialogSmallLabel", Center, {0, 86}, Wrapped(250, 26))},
  }, ClaimFoot("OkayButton", "Claim", Table{{"shortcutKey", "o"}, {"scripts", {"SparkleLoop"}}}));
}

// Otherwise the finished stamp could be seen before it comes down.
SCRIPT(Preshow_AwardDialog, Actor dialog) { dialog["awardImage"].visible = false; }

SCRIPT(Present_AwardDialog, Actor dialog) {
  const Actor stamp = dialog["awardImage"];
  PlaySound("Magic_SpeedPickup.ogg");
  // The fade, the scaling and the turn run side by side. Only the turn is told to wait, so the
  // script goes on after 1200, when the stamp has reached its size and angle and the fade has 150
  // left. The rushing sound stops at that moment and the blows follow, so a change to one duration
  // must be matched in the others.
  FadeIn(stamp, 1350);
  ScaleIn(stamp, Point{2, 2}, 1200);
  RotateIn(stamp, Revolutions(-0.25), 1200, "wait");
  StopSound("Magic_SpeedPickup.ogg");
  PlaySounds({"Hit_KickPad2.ogg", "Hit_MetalRobotPunch1.ogg"});
  Pop(stamp, PopTo({1.1, 1.1}, 100, 50));
  ScriptDelay(100);
  PlaySound("slot_machine_win_19.ogg");
  FireEffects(dialog, dialog["awardImage2"], {"StarToss1.smaller", "SparkleBurst1", "Shine2"});
  ScriptDelay(500);
  PlaySounds({"slot_machine_win_24.ogg", "crowd_indoor_cheer_02.ogg"});
}
