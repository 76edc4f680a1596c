// The last word over the board, and the life or ticket that breaks when the level is lost.

#include "App/Scripts/Play/Flow/Flow.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Ends a level on the board in one of two ways, and holds the calling script until it is over. It
// first stops the particles of the board's frame and waits for a praise word to finish, then
// flashes its own word. A win ends the jackpot loop; a loss slides in a picture of what was at
// stake and breaks it. The flag `didJackpot_Rillane`, set back at the start of a level, chooses
// between the two winning words.
MODULE(AppGameAnimations)

namespace {

struct Stake {
  const char *whole, *left, *right;
};
constexpr Stake kLife = {"Icon_Lives.png", "Icon_Lives_crackLeft.png", "Icon_Lives_crackRight.png"};
constexpr Stake kTicket = {"Ticket.png", "Ticket_Left.png", "Ticket_Right.png"};

constexpr double kSize = 2.8;  // of the pictures' own

// `side` is -1 for the left half and 1 for the right one.
Value Half(const char* image, int side) {
  // The sign mirrors the halves: the left one lies at -12 and -10 degrees, the right one at 12 and
  // 10. Both stay hidden until `Break` swaps them for the whole picture.
  return Table{
      {"resource", "Actor"},
      {"image", image},
      {"extraScale", kSize},
      {"alignment", Center},
      {"alignmentOffset", {12 * side, 0}},
      {"rotationAngle", Degrees(10 * side).AsValue()},
      {"visible", false},
  };
}

Actor AddHeart(const Actor& root, const Stake& stake) {
  root["Heart"] = Table{
      {"resource", "Actor"},
      {"size", {100, 100}},  // so that it slides in from beyond the edge
      {"layer", 5},
      {"alignment", Center},
      {"alignmentOffset", {0, -100}},
      {"Full", Table{
        {"resource", "Actor"}, {"image", stake.whole}, {"extraScale", kSize}, {"alignment", Center}}},
      {"BrokeLeft", Half(stake.left, -1)},
      {"BrokeRight", Half(stake.right, 1)},
  };
  return root["Heart"];
}

void Break(const Actor& heart) {
  SlideOn(heart, Slowed(150), "top", "wait");
  ScriptDelay(Slowed(250));
  PlaySound("Baseball_Bat_Crack13.ogg");
  ParticlesAt(heart, {"StarBurst1.smaller.white.fall", "Heart_boom1"});
  heart["Full"].visible = false;
  // Both halves turn for as long as the next delay lasts, so that they stand at 60 degrees to
  // either side before the scripts that carry them off begin.
  for (const auto& [half, degrees] : {std::pair{"BrokeLeft", -60}, {"BrokeRight", 60}}) {
    heart[half].visible = true;
    RotateTo(heart[half], Degrees(degrees), Slowed(1000));
  }
  ScriptDelay(Slowed(1000));
  heart["BrokeLeft"].AddScript("SpinAndSlideOff_left", "SpinAndSlideOff");
  heart["BrokeRight"].AddScript("SpinAndSlideOff_right", "SpinAndSlideOff");
  PlaySound("slot_machine_jackpot_lose.ogg");
  ScriptDelay(Slowed(500));
}

// Pass the time as it is at normal speed, for `Slowed` is applied here. The word has to be flashed
// before it can be moved.
void Announce(const Actor& views, Word word, double milliseconds, const char* motion, const char* voice) {
  FlashWord(views, word, Slowed(milliseconds), "bottom");
  AddParticles(views.parent(), "StarBurst3", {0, -30});
  MoveFlashWord(views, motion);
  PlaySound(voice);
}

void PresentWin(const Actor& views) {
  if (didJackpot_Rillane) {
    Announce(views, {"fantastic.png", "GoodJobWord.Fantastic!"}, 750, "Jello", "Rillane_Fantastic.ogg");
    ScriptDelay(Slowed(500));
    PlaySound("crowd_indoor_cheer_02.ogg");
  } else {
    Announce(views, {"goalcomplete.png", "Goal Complete!"}, 750, "Jello", "Rillane_Awesome.ogg");
  }
  // Stands after both branches, so that the loop ends with either word.
  StopSound(kJackpotLoop);
  ScriptDelay(Slowed(1000));
}

void PresentLoss(const Actor& views, const Stake& stake) {
  Announce(views, {"gameover.png", "Game Over"}, 2000, "Shake", "Rillane_GameOver.ogg");
  ScriptDelay(Slowed(250));
  const Actor heart = AddHeart(views.parent(), stake);
  Break(heart);
  CorrectedPop(views["FlashWord"], PopTo({1.5, 1}, Slowed(200), Slowed(50)));
  // The halves are children of the heart, so it has to live until they have had their time to
  // leave.
  heart.Destroy();
}

}  // namespace

SCRIPT(Present_GameOver, Actor gameScreen, bool victorious, Value /*goalKey*/, Actor views, bool useTicket) {
  // Both the frame and its particle layer may be absent, and then there is nothing to stop.
  if (const Actor frame = gameScreen.FindChild("BoardFrame"); frame && frame["hgeParticleLayer"]) {
    frame["hgeParticleLayer"].Call("KillAllEmitters");
  }
  WaitForTaggedScriptCompletion(views, "GoodJobWord");
  if (victorious) PresentWin(views);
  else PresentLoss(views, useTicket ? kTicket : kLife);
}
