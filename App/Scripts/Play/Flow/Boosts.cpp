// The boosts that the player chose for a level show themselves when the board has come on.

#include "App/Scripts/Play/Flow/Flow.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Each script first calls Announce for the word, the sounds and a toss of stars, and then shows
// the boost on the things it affects: the multiplier panel, the chosen pieces or the spin saver
// tokens. The latter two hide their icons or tokens before the announcement, so that these can
// appear one at a time with rising tones.
MODULE(AppGameAnimations)

namespace {

void Announce(const Actor& views, Word word, double milliseconds, const char* sound) {
  PlaySounds({"sparkle_little_reverse.ogg", sound});
  AddParticles(views, "StarToss1.bigger.blue", {0, -30});
  FlashWord(views, word, milliseconds);
  // The pause is 750 for each boost, however long its word is to stay.
  ScriptDelay(750);
}

// Three rising tones; the later ones stay on the highest.
void PlayTone(int number) { PlaySound("slot_machine_bet_0" + std::to_string(std::min(number, 3)) + ".ogg"); }

void ShowSplashIcons(const Actor& pieceView, bool shown) {
  for (const char* name : {"VerticalSplashDecoration", "HorizontalSplashDecoration", "AreaSplashDecoration"}) {
    if (pieceView[name]) pieceView[name].visible = shown;
  }
}

}  // namespace

SCRIPT(Present_MultiplierBonus, Actor views) {
  Announce(views, {"goodjobmultiplierbonus.png", "MultiplierBonus"}, Slowed(750), "slot_machine_bet_18.ogg");
  PlayTone(1);
  AnnounceMultiplier(views, "2X");
  FireParticle(views["MultiplierPanel"], "StarBurst_Blue_Small");
  PlayTone(3);
  ScriptDelay(Slowed(250));
}

SCRIPT(Present_StartBurst, Actor views, std::vector<Value> affectedPieceViews) {
  for (const Actor view : affectedPieceViews) ShowSplashIcons(view, false);
  Announce(views, {"goodjobstartburst.png", "StartBurst"}, 750, "slot_machine_bet_17.ogg");
  int number = 0;
  for (const Actor view : affectedPieceViews) {
    ShowSplashIcons(view, true);
    // The count goes on rising but PlayTone caps it, so a fifth piece sounds like the third.
    PlayTone(++number);
    PlaySound("Hit_MetalRobotPunch1.ogg");
    FireParticle(view, "StarBurst_Blue_Small");
    // The list is built before the first ScaleTo, so its second entry still holds the piece's
    // scale from before the pop. A piece at 1 goes to 1.3 and back to 1, in 150 each way.
    for (const Point scale : {Point{1.3, 1.3}, Point(view.extraScale)}) {
      ScaleTo(view, scale, 150);
      ScriptDelay(150);
    }
  }
  ScriptDelay(250);
}

SCRIPT(Present_SpinSaver, Actor views) {
  for (int number = 1; number <= 3; ++number) SpinSaverToken(views, number).visible = false;
  Announce(views, {"goodjobspinsaver.png", "SpinSaver"}, 2000, "slot_machine_bet_18.ogg");
  for (int number = 1; number <= 3; ++number) {
    const Actor token = SpinSaverToken(views, number);
    // Must be read before the position is overwritten below, as the token flies back to it.
    const Point home = token.position;
    PlayTone(number);
    FireParticle(token, "StarBurst_Blue_Small");
    token.position = PlaceFor(token, views.GetGlobalPoint(Center) + Point{-25, 20});
    token.visible = true;
    ScaleTo(token, Point{2, 2}, 100);
    ScriptDelay(250);
    // Shrinks during the same 150 in which the token moves home.
    ScaleTo(token, Point{1, 1}, 150);
    MoveAndWait(token, home, 150);
  }
  ScriptDelay(250);
}
