// How a dig spot calls for a tap, and how it is dug up. It stands on a land of the map.

#include "App/Scripts/Look/Placed.h"
#include "App/Scripts/Look/Treasure.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Sounds.h"
#include "OrvoEngine/Scripts/Utility.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(DigSpots)

TEMPLATE(DigSpot_TapHerePointer) {
  return PlacedImage("TapHere.png", Center, {10, -42},
                     Table{{"rotationPoint", MidBottom}, {"layer", 100}, {"scripts", {"TapHereAction"}}});
}

SCRIPT(AddDigSpotTapHere, Actor spot) {
  if (!spot["tapHereIndicator"]) spot["tapHereIndicator"] = Resource("DigSpot_TapHerePointer");
}

SCRIPT(DigSpot_StopSparkling, Actor spot) {
  Emitter(spot["currentEmitter"].AsValue()).Stop(true);
  spot["currentEmitter"] = nullptr;
}

SCRIPT(DigSpot_sparkle, Actor spot) {
  Script_DigSpot_StopSparkling(spot);  // else nothing would hold the earlier one
  spot["currentEmitter"] = FireParticle(spot, "ObjectSparkle1", Center, spot.parent().parent()["hgeParticleLayer"]);
}

// The find is "Gold", a kind of special gem, anything else that has a toss, or "" for nothing to be seen.
SCRIPT(DigSpotFoundAnimation, Actor spot, std::string find) {
  if (const Actor pointer = spot["tapHereIndicator"]) FadeOutAndDestroy(pointer, 500);
  spot.KillTaggedScripts("DigSpot_sparkle");
  Script_DigSpot_StopSparkling(spot);
  const Value gravel = RandomArrayElement(List{"01", "02", "05", "08", "09", "10"});
  PlaySound("gravel_impact_" + gravel.String() + ".ogg");
  if (find == "Gold") PlaySounds({"slot_machine_win_09.ogg", "coin_magic_05.ogg"});
  if (!find.empty()) TossTreasure(spot, find);

  spot.image = spot["emptyImage"];
  FadeOutNoChildren(spot, 2000);
  ScriptDelay(2000);
  spot.image = spot["fullImage"];
}

SCRIPT(Preshow_BuyDialog, Actor dialog) {}
SCRIPT(Present_BuyDialog, Actor dialog) { PlaySound("slot_machine_win_01.ogg"); }
