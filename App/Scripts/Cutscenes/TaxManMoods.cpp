// Five moods that move the whole head, for a rig like CutsceneTaxMan that also has `Eyelids`, and the pictures
// `mouthMad` and `headDefault` for its head.

#include "Host/Core/Error.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(Cutscenes)

namespace {

constexpr const char* kThinkingSound = "TAXMAN_think.ogg";
constexpr const char* kMadSound = "TAXMAN_mad.ogg";
constexpr const char* kGladSound = "TAXMAN_glad.ogg";

constexpr double kQuick = 50;  // milliseconds for a move of the head
constexpr double kSlow = 100;

// Takes over a rig's head for one mood. Building it stops the eyelids' scripts and centres the
// head; Rest gives them back, so a mood has to end with it or the blinking stays off.
class Face {
 public:
  Face(const Actor& rig, bool areEyesShut)
      : rig_(rig), head(Part("Head")), mouth(Part("Mouth")), eyelids(Part("Eyelids")) {
    eyelids.KillAllScripts();
    eyelids.visible = areEyesShut;
    head.position = {0, 0};
  }

  // Each glance is the number of a picture of the eyelids, and how long it stays.
  void LookUp(std::initializer_list<std::pair<int, double>> glances) const {
    mouth.image = rig_["mouthSad"];
    SlideAndWait(head, Point{0, -5}, kQuick);
    eyelids.visible = true;
    for (const auto& [picture, milliseconds] : glances) {
      eyelids.image = "Cutscene_TaxMan_Eyes_think" + std::to_string(picture) + ".png";
      ScriptDelay(milliseconds);
    }
    // MakeGlad shows the eyelids without choosing a picture, so no glance may be left on them.
    eyelids.image = "Cutscene_TaxMan_Eyes_blink.png";
    eyelids.visible = false;
  }

  void ShakeTo(const char* sound, Point swing, double milliseconds) const {
    // A swing of {0, -3} moves the head to -3, then 3, and so on while the sound plays. That is
    // checked between moves, so the last one may outlast the sound and end off the centre.
    for (PlaySound(sound); IsPlaying(sound); swing = swing * -1) SlideAndWait(head, swing, milliseconds);
  }

  void Rest(double milliseconds) const {
    SlideAndWait(head, Point{0, 0}, milliseconds);
    eyelids.visible = false;
    eyelids.AddScript("TaxManBlink", "blink");
    mouth.image = rig_["mouthDefault"];
  }

 private:
  Actor Part(const char* name) const {
    const Actor part = rig_.FindChild(name);
    // Thrown before the constructor's body runs, so a rig that lacks a part is left unchanged.
    if (!part) throw Error(ToText(rig_.name) + " can't show this mood: it has no " + name);
    return part;
  }

  // Must be declared before the parts: members are initialized in this order, and Part reads it.
  const Actor rig_;

 public:
  const Actor head, mouth, eyelids;
};

}  // namespace

SCRIPT(MakePlay_TaxMan, Actor rig) {
  const Face face(rig, false);
  face.LookUp({{1, 1500}});
  face.Rest(kQuick);
}

SCRIPT(MakeThink_TaxMan, Actor rig) {
  const Face face(rig, false);
  face.LookUp({{1, 200}, {2, 200}, {1, 200}, {2, 500}});
  face.Rest(kQuick);
}

SCRIPT(MakeMad_TaxMan, Actor rig) {
  const Face face(rig, false);
  // Rest doesn't touch the head's picture, so this mood puts it back itself.
  face.head.image = rig["mouthMad"];
  face.ShakeTo(kMadSound, {1, 1}, kQuick);
  face.Rest(kQuick);
  face.head.image = rig["headDefault"];
}

SCRIPT(MakeSad_TaxMan, Actor rig) {
  const Face face(rig, false);
  PlaySound(kThinkingSound);
  face.mouth.image = rig["mouthSad"];
  SlideAndWait(face.head, Point{0, 10}, kQuick);
  // The sound isn't waited for; the mood takes about 50 + 750 + 50 ms.
  ScriptDelay(750);
  face.Rest(kQuick);
}

SCRIPT(MakeGlad_TaxMan, Actor rig) {
  // The eyes stay shut until Rest hides the eyelids.
  const Face face(rig, true);
  face.mouth.image = rig["mouthSmile"];
  face.ShakeTo(kGladSound, {0, -3}, kSlow);
  face.Rest(kSlow);
}
