// The free power-up flies from its dialog to where it belongs: to a boost of the dialog that starts a level, if that is
// open, else to a trick beside the board.

#include "App/Scripts/Look/Treasure.h"
#include "Host/Actor/Actor.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Interpolate.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(AppDialogs)

namespace {

constexpr double kFlightTime = 500;

// Shrinks the image onto the slot, which is hidden meanwhile.
void LandPowerup(const Actor& image, const Actor& slot, const Value& particleLayer) {
  const double scale = slot.GlobalRect().size.x / image.width;
  image.KillAllScripts();
  image.scalingPoint = image.rotationPoint = Value(Center);
  ScaleTo(image, Point{scale, scale}, kFlightTime);
  slot.visible = false;
  PlaySound("slot_machine_jackpot_win_loop.ogg");
  InterpolateGlobalPoint(image, Center, slot.GetGlobalCenterPoint(), kFlightTime);
  image.Destroy();
  slot.visible = true;
  StopSound("slot_machine_jackpot_win_loop.ogg");
  PlaySound("slot_machine_jackpot_win_hit1.ogg");
  for (const char* effect : {"StarToss1.smaller", "SparkleBurst1", "Shine2"}) {
    FireParticle(slot, effect, Center, particleLayer);
  }
  Pop(slot);
}

// From where it is on the screen.
void SendPowerup(const Actor& image, const Actor& to, const char* flight) {
  const Point start = image.globalPosition;
  to.AddChild(image);
  image.globalPosition = start;
  image.layer = kFlightLayer;
  to.AddScript(flight);
}

}  // namespace

SCRIPT(BoostAcquired, Actor startDialog) {
  const Actor image = startDialog["PowerupImage"];
  const Actor panel = startDialog["MainPanel"]["BoostPanel"];
  Actor slot;
  for (const char* name : {"Boost1", "Boost2", "Boost3"}) {
    if (Value(panel[name].image) == Value(image.image)) slot = panel[name];
  }
  if (!slot) return image.Destroy();
  LandPowerup(image, slot, startDialog["hgeParticles"]);
}

SCRIPT(TrickAcquired, Actor holder) {
  const Actor image = holder["PowerupImage"];
  const Actor panel = holder.FindChild("TrickPanel");
  Actor slot;
  for (const char* name : {"Trick1Container", "Trick2Container", "Trick3Container"}) {
    if (panel && panel[name]["Trick"]["trickName"] == image["powerupName"]) slot = panel[name]["Trick"];
  }
  if (!slot) return image.Destroy();
  LandPowerup(image, slot, {});
}

SCRIPT(SlideDownDialogFreePowerup, Actor dialog) {
  const Actor image = dialog["PowerupImage"], screen = dialog.parent();
  if (const Actor startDialog = screen.FindChild("StartQuestGameDialog", false)) {
    SendPowerup(image, startDialog, "BoostAcquired");
  } else {
    image["powerupName"] = dialog["powerupName"];
    SendPowerup(image, screen, "TrickAcquired");
  }
  FindScript("SlideDownDialog").Call({dialog});
}
