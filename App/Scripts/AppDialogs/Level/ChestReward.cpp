// At the end of a cave's level, what a chest holds jumps out of it and flies to its counter.

#include "App/Scripts/AppDialogs/Kit/Festive.h"
#include "App/Scripts/Look/Treasure.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Interpolate.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/ScoreFlash.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(AppDialogs)

TEMPLATE(MiniChestScoreFlashResource) {
  return Table{{"resource", "AppScoreFlash"}, {"layer", 1100}, {"scripts", {"ScoreFlashScript"}}};
}

// The colour is "Yellow" for gold, else that of the special gem. The chest's number, 1 to 3, picks the sound.
SCRIPT(MiniChestScoreFlash, Actor reward, Actor chest, Actor dialog, std::string text, std::string color,
       double newTotal, Actor bar, Actor counter, int number) {
  const bool isGold = color == "Yellow";
  TossTreasure(chest, isGold ? "Gold" : "Special" + color, dialog["hgeParticles"]);
  reward.layer = kFlightLayer;
  const Point home = reward.position;
  reward.position = home + Point{20, -20};
  reward.SlideTo(home, 100);
  ScaleIn(reward, Point{0, 0}, 100, "wait");
  if (number >= 1 && number <= 3) PlaySound("slot_machine_spin_stop_09_" + std::to_string(number) + ".ogg");
  if (isGold) PlaySound("coin_magic_03.ogg");
  ScriptDelay(250);

  StartBitmapScoreFlash(Table{{"alignmentTarget", reward}, {"resource", "MiniChestScoreFlashResource"},
                              {"text", text}, {"color", color}});
  AddTrail_dialog(reward, "GoldSparkleTrail1");
  ScaleTo(reward, Point{0.25, 0.25}, 250);
  InterpolateGlobalPoint(reward, Center, counter.GetGlobalPoint(Center), 250);
  reward.alpha = 0;
  LandOnCounter(reward, counter, newTotal, bar, dialog["hgeParticles"]);
  WaitForTaggedScriptCompletion(bar, "Animate_UpAndDown");
}
