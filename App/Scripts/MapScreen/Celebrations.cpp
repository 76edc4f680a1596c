// A spot is reached, a tunnel opens, a gate bursts.

#include "App/Scripts/MapScreen/Celebrations.h"

#include "Host/Screen/DialogObject.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Sounds.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(MapScreen)

namespace {

// On the layer of its dialog, else on the one that scrolls with the lands, where there is one.
void Fire(const Actor& actor, std::initializer_list<std::string> effects) {
  const Actor dialog = DialogOf(actor.object());
  const Value layer = dialog ? dialog["hgeParticles"].AsValue()
                             : Value(actor.screen().object().FindTagged("MapParticleLayer", false));
  for (const std::string& effect : effects) FireParticle(actor, effect, Center, layer);
}

// A socket that isn't visible is passed over, without particles. Otherwise its two filled pictures
// vanish as the explosion starts, which leaves the socket empty behind it.
void Burst(const Actor& socket, const std::string& color) {
  if (!socket.visible) return;
  Fire(socket, {"Explosion4_" + color, "Explosion1_" + color, "SparkBoom1", "StoneBreak4_dark", "BoulderBreak3"});
  for (const char* part : {"filled", "filled_glow"}) socket[part].visible = false;
}

}  // namespace

// Also ends the sound of the moving token, so that whoever calls this or Celebrate on arrival
// needn't stop it.
void PlayPathCompleteSounds() {
  PlaySounds({"slot_machine_wheel_stop_01.ogg", "slot_machine_win_07.ogg", "pop_sparkle_01.ogg"});
  StopSound(kMoveSound);
}

void Celebrate(const Actor& actor) {
  Fire(actor, {"StarBurst2", "Shine1", "StarSpinOut1", "StarToss1.bigger.green"});
  PlayPathCompleteSounds();
}

// The second name is the tag under which the script runs, beside the caller.
void Wobble(const Actor& button) { button.RunScript("JelloLanding_flag", "JelloSquare"); }

void WelcomeAt(const Actor& button) {
  Wobble(button);
  Fire(button, {"StarBurst2", "Shine1"});
}

SCRIPT(SecretTunnelUnlockAnimation, Actor, Actor tunnel) {
  PlaySound("pop_sparkle_01.ogg");
  Wobble(tunnel);
  // The wobble gets a head start of 100 ms before the stars and the sounds of arrival.
  ScriptDelay(100);
  Celebrate(tunnel);
  ScriptDelay(500);  // it is seen before whatever comes next
}

SCRIPT(Present_ShowLandUnlockedAnimation, Actor screen, Value, Actor gate) {
  PlaySound("Magic_CrystalBlast7.ogg");
  // The sockets are parts of the gate, so they have to burst before it fades.
  Burst(gate["Sockets"]["Socket_Green"], "green");
  Burst(gate["Sockets"]["Socket_Red"], "red");
  Burst(gate["Sockets"]["Socket_Blue"], "blue");
  ScriptDelay(500);
  FadeOut(gate, 250);
  // The sign is a sibling of the gate, not its child, so it can appear while the gate goes. The
  // 500 ms after this leave room for both fades of 250 ms.
  FadeIn(gate.parent()["Sign"], 250);
  ScriptDelay(500);
  screen.RunScript("Confetti_short");
  ScriptDelay(500);
}
