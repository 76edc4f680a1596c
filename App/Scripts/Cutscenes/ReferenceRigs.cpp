// Four rigs that no scene casts, kept as patterns for figures that babble with a voice of their own.

#include "App/Scripts/Cutscenes/Acting.h"
#include "App/Scripts/Cutscenes/Stage.h"
#include "Host/Core/Random.h"
#include "Host/Script/ScriptObject.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(Cutscenes)

namespace {

// What differs between the rigs. Pictures, template and scripts get their names from `name`, so
// changing it calls for renamed pictures too.
struct Rig {
  std::string name;
  // `Bunny` with `Eye` and `MouthClosed` shows BunnyEye.png, BunnyEyeBlink.png and
  // BunnyMouthClosed.png.
  std::string eyes, restingMouth;  // pictures, behind the name
  int shortestGaze, longestGaze;   // between two blinks
  Value voices;
};

// Refers to the blink and babble scripts by name only; the loading block below must define them
// with the same spelling.
Value TemplateOf(const Rig& rig) {
  // The zero is fixed, so numbers go up to 9. Pictures 2, 3 and 4 also serve as the sad, scared
  // and smiling mouths.
  const auto talk = [&](int number) { return rig.name + "MouthTalk0" + std::to_string(number) + ".png"; };
  const std::string resting = rig.name + rig.restingMouth + ".png";
  // The place relies on a row `stageLeft` in Stage.cpp; whoever renames that row must change it
  // here as well.
  return Table{
      {"resource", "CutsceneCharacter"},
      {"name", "Cutscene" + rig.name},
      {"image", rig.name + "Base.png"},
      {"alignmentOffset", *StagePlace("stageLeft")},
      {"Head", Table{
          {"resource", "Actor"},
          {"Eyes", Table{
              {"resource", "Actor"},
              {"image", rig.name + rig.eyes + ".png"},
              {"addScriptsDeprecated", {rig.name + "Blink"}},
          }},
          {"Mouth", Table{{"resource", "Actor"}, {"image", resting}}},
      }},
      {"mouthImages", {talk(1), talk(2), talk(3), talk(4)}},
      {"mouthDelayMin", 50},
      {"mouthDelayMax", 75},
      {"mouthDefault", resting},
      {"mouthSad", talk(2)},
      {"mouthSmile", talk(4)},
      {"mouthScared", talk(3)},
      {"babbleSounds", rig.voices},
      {"babbleScript", rig.name + "Babble"},
      {"endBabbleScript", "End" + rig.name + "Babble"},
      {"sadScript", "MakeSad_Default"},
      {"gladScript", "MakeSmile_Default"},
      {"smileScript", "MakeSmile_Default"},
      {"scaredScript", "MakeScared_Default"},
  };
}

// The loop has no exit, so the script lasts until something outside stops it. Each blink lasts 150
// ms, and the gaze before it is drawn anew.
void Blink(const Rig& rig, const Actor& eyes) {
  for (;;) {
    ScriptDelay(RandomInteger(rig.shortestGaze, rig.longestGaze));
    eyes.image = rig.name + rig.eyes + "Blink.png";
    ScriptDelay(150);
    eyes.image = rig.name + rig.eyes + ".png";
  }
}

// FallSilent in the line player runs this by way of `endBabbleScript` when a line is over.
void EndBabble(Actor character) {
  character.KillTaggedScripts(character["babbleScript"]);
  character.FindChild("Mouth").image = character["mouthDefault"];
  // Without a `currentBabble` there is no sound to name, so the stop is skipped.
  if (character["currentBabble"]) StopSound(character["currentBabble"].String());
}

}  // namespace

ON_LOAD {
  const Rig rigs[] = {
      {"TaxMan",     "Eyes", "MouthClosed", 1000, 2500, List{"TAXMAN1.ogg", "TAXMAN2.ogg", "TAXMAN3.ogg"}},
      {"Lucky",      "Eyes", "MouthClosed", 2000, 4000, List{"LUCKY1.ogg", "LUCKY2.ogg"}},
      {"Bunny",      "Eye",  "MouthClosed", 2000, 4000, List{"BUNNY_sad1.ogg", "BUNNY_sad2.ogg"}},
      {"BunnyHappy", "Eyes", "MouthTalk04", 2000, 4000, List{"BUNNY1.ogg", "BUNNY2.ogg"}},
  };
  for (const Rig& rig : rigs) {
    DefineTemplate("Cutscene" + rig.name, TemplateOf(rig));
    // The lambda holds its own copy of the rig, since `rigs` is gone after loading while the
    // script runs later.
    DefineScript(rig.name + "Blink", MakeFunction([rig](Actor eyes) { Blink(rig, eyes); }));
    DefineScript(rig.name + "Babble", MakeFunction(GenericBabble));
    // One function does for all rigs, because it reads what differs from the character itself.
    DefineScript("End" + rig.name + "Babble", MakeFunction(EndBabble));
  }
}
