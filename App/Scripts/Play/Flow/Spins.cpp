// The spin button, which comes on before a spin and gives way under the finger, the cheer for a free spin, and the
// counter of spins, which beats like a heart when few are left.

#include <algorithm>

#include "App/Scripts/Play/Flow/Flow.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Core/Globals.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Leads the spin button from its entrance through press and release, cheers free spins, and sets
// the pace of the counter's beat. SpinButtonIntroduction brings the button on and notes where it
// rests, and SpinButton_Present puts it back there. Where the small button is used, it is dimmed
// in place and does not sink or slide away. Two variables last between scripts: the resting place,
// and whether the last spin was free. The beats share one tag whatever their speed, so a single
// cleanup ends whichever runs.
MODULE(AppGameAnimations)

namespace {

constexpr double kPressDepth = 10;
constexpr double kPressTime = 100;
constexpr const char* kHeartBeat = "HeartBeatLoop";

Point SpinButtonPos;         // where the button rests
bool Spin_Say_Yeah = false;  // the last spin was a free one

void ResetSpinButton(const Actor& button) { FindGlobal("Script.SpinButton_Reset").Call({button}); }

// The counterpart of SpinButton_Present, which makes the small button opaque and active again.
void Dim(const Actor& smallButton) {
  smallButton["ImageActor"].alpha = 100;
  smallButton.active = false;
  ResetSpinButton(smallButton);
}

void BringOn(const Actor& button, const Actor& views, int spinsLeft, int spinsTaken) {
  // The release may still be sliding this button off; waiting keeps the two from moving it at
  // once.
  WaitForTaggedScriptCompletion(GameScreenOf(views), "SlideSpinButtonUpThenSlideDownAndAway");
  button.visible = false;
  if (HasSmallSpinButton()) {
    ResetSpinButton(button);
    button.Call("AnimateIn");
  }
  ScriptDelay(Slowed(500));
  PlaySound("slot_machine_win_03.ogg");
  if (spinsLeft == 1) PlaySound("horn_lose_05_sine.ogg");
  ScriptDelay(Slowed(200));
  button.Call("AnimateIn");
  // The horn sounds whenever one spin is left, but the words need a spin already taken, so a game
  // that starts with a single spin does not announce it as the last.
  if (spinsLeft == 1 && spinsTaken > 0) {
    PlaySound("Rillane_LastSpin2.ogg");
    FlashWord(views, {"lastspin.png", "Last Spin!"}, Slowed(750));
  }
}

}  // namespace

// A starting value, in case SpinButton_Present runs before SpinButtonIntroduction has noted the
// real place.
ON_LOAD { SpinButtonPos = As<Point>(Layout({.iphone5 = {86, 381}, .ipad = {117, 322}, .otherwise = {86, 291}})); }

SCRIPT(SpinButtonIntroduction, Actor button, int numRemainingSpins, Actor views, int spinsTaken) {
  if (button.HasMethod("AnimateIn")) BringOn(button, views, numRemainingSpins, spinsTaken);
  SpinButtonPos = button.position;
}

SCRIPT(SpinButton_Present, Actor button, Actor, Actor views) {
  button.position = SpinButtonPos;
  button.rotationAngle = Degrees(0);
  if (HasSmallSpinButton()) {
    button["ImageActor"].alpha = 255;
    button.active = true;
    ResetSpinButton(button);
    AddParticles(AddParticles(button, "SparkleBurst1"), "Shine2");
    Pop(button, PopTo({1.15, 1.25}, Slowed(150), Slowed(250)));
  }
  const Actor tricks = views["TrickPanel"];
  // The panel's place is noted on the first run alone. Later runs put it back there, wherever it
  // has been moved since.
  if (!tricks["default_position"]) tricks["default_position"] = Point(tricks.globalPosition);
  tricks.globalPosition = As<Point>(tricks["default_position"]);
  button.rotationPoint = MidBottom;
}

// Its three loops sound until the button comes up again.
SCRIPT(SlideSpinButtonDown, Actor screen) {
  PlaySound("Magic_Absorb1.ogg");
  if (HasSmallSpinButton()) return;
  for (const char* loop : {kEnergyLoop, "Mystical_EnergyGlowLoop.ogg"}) LoopSound(loop);
  const Actor button = screen.FindChild("SpinButton"), image = button["ImageActor"];
  image.position = {0, 0};
  button.scalingPoint = MidBottom;
  // The image sinks inside the button, whose own position stays untouched; the release reads from
  // the image how deep it went.
  image.SlideTo({0, kPressDepth}, Slowed(kPressTime));
  ScaleTo(image, Point{0.9, 0.9}, Slowed(kPressTime));
  ScriptDelay(kPressTime);
  LoopSound(kReelLoop);
}

// The small button stays, dimmed.
SCRIPT(SlideSpinButtonUpThenSlideDownAndAway, Actor screen) {
  ScriptBreak();  // whoever ends this script at once ends it in silence
  for (const char* sound : {"Magic_Absorb1.ogg", kEnergyLoop, "Mystical_EnergyGlowLoop.ogg", kReelLoop}) {
    StopSound(sound);
  }
  const Actor button = screen.FindChild("SpinButton"), image = button["ImageActor"];
  // Comes after the sounds are stopped, so that the loops end even when the button is hidden.
  if (!button.visible) return;
  PlaySounds({"Magic_CollectorStopSpinning.ogg", "slot_machine_spin_stop_06.ogg"});
  // The time follows the depth reached, which keeps the speed the same: an image at 4 of 10 takes
  // 40 where a full press takes 100, before Slowed.
  const double time = Slowed(kPressTime * image.position.y / kPressDepth);
  image.scalingPoint = MidBottom;
  image.SlideTo({0, 0}, time);
  ScaleTo(image, Point{1, 1}, time);
  ScriptDelay(kPressTime);
  if (HasSmallSpinButton()) Dim(button);
  else SlideOff(button, Slowed(150), "bottom", "wait");
}

// A trick has brought another match.
SCRIPT(SpinButton_Withdraw, Actor button) {
  if (HasSmallSpinButton()) Dim(button);
}

void Spin_Present(const Actor& views, bool isAutomatic, int multiplier) {
  PlaySound("Magic_Absorb3.ogg");
  if (multiplier > 1) AddScriptWithParams(views, "AnnounceMultiplier", std::to_string(multiplier) + "X");
  // Stores this spin and returns the one before. A free spin after a free one gets the "Yeah", a
  // free one after an ordinary one gets the other call. It stands before the return so that an
  // ordinary spin clears the flag.
  const bool followsFreeSpin = std::exchange(Spin_Say_Yeah, isAutomatic);
  if (!isAutomatic) return;
  PlaySound(followsFreeSpin ? "Rillane_Yeah.ogg" : "Rillane_FreeSpin2.ogg");
  FlashWord(views, {"freespin.png", "Free Spin!"}, Slowed(750), "bottom");
  AddParticles(views, "Sparks1");
  views["AllBoardCells"].AddScript("BoardShine");
  ScriptDelay(Slowed(500));
}

SCRIPT(Spin_Present, Actor views, bool isAutomaticSpin, Value stateName, int multiplierCount) {
  // An automatic spin in the state EndGame_ExtraSpins counts as ordinary: no cheer, and the flag
  // is cleared.
  Spin_Present(views, isAutomaticSpin && stateName != "EndGame_ExtraSpins", multiplierCount);
}

// A spin saver gives its free spin: its token flies to the saver's view, and both drop away.
SCRIPT(Spin_Fairy, Actor views, int tokensLeft, Actor saverView, int multiplierCount) {
  constexpr Point kDrop = {0, 400};
  // `tokensLeft` no longer includes the token in use: with 2 left, number 3 flies.
  const Actor token = SpinSaverToken(views, tokensLeft + 1);
  const Point home = token.position;
  token.visible = true;
  FlashWord(views, {"goodjobspinsaver.png", "SpinSaver"}, 750);
  PlaySound("slot_machine_bet_18.ogg");
  token.layer = 10;
  MoveAndWait(token, PlaceFor(token, saverView.globalPosition), 500);
  PlaySound("Win10.ogg");
  Pop(token);
  saverView.SlideTo(Point(saverView.position) + kDrop, 500);
  MoveAndWait(token, Point(token.position) + kDrop, 500);
  token.visible = false;
  // Put back after it is hidden, so the jump is not seen and the next flight starts from the right
  // place.
  token.position = home;
  Spin_Present(views, true, multiplierCount);
}

SCRIPT(RemainingSpins_Cleanup, Actor label) {
  if (!label.HasTaggedScript(kHeartBeat)) return;
  label.KillTaggedScripts(kHeartBeat);
  label.extraScale = {1, 1};  // it may have been in mid-beat
}

SCRIPT(RemainingSpins_Pulsate, Actor label, int remainingSpins) {
  constexpr const char* kBeats[] = {"HeartBeatLoopFastest", "HeartBeatLoopFast", "HeartBeatLoop"};
  Script_RemainingSpins_Cleanup(label);
  // The count is the index: 0 beats fastest, 1 fast, 2 at the plain pace. From 3 up, or below 0,
  // the label stays still, as the cleanup has just ended any earlier beat.
  if (remainingSpins >= 0 && remainingSpins < std::ssize(kBeats)) label.AddScript(kBeats[remainingSpins], kHeartBeat);
}

// For a counter of something else: how much of it is done.
SCRIPT(PulsateViaPercent, Actor label, double percent) {
  constexpr std::pair<int, const char*> kBeats[] = {
      {90, "HeartBeatLoopFastest"}, {80, "HeartBeatLoopFast"}, {70, "HeartBeatLoop"}};
  Script_RemainingSpins_Cleanup(label);
  // The rows run from high to low and the test is strict: 85 gives the fast beat, and so does
  // exactly 90, while 70 gives none. At 100 the work is done and the beat stops.
  const auto* const beat = std::ranges::find_if(kBeats, [&](const auto& each) { return percent > each.first; });
  if (beat != std::end(kBeats) && percent != 100) label.AddScript(beat->second, kHeartBeat);
}

namespace {

void CallOut(const Actor& label, int remainingSpins) {
  // The beat and the pop both change the label's scale, so the beat is taken off first and chosen
  // anew for the new count afterwards.
  Script_RemainingSpins_Cleanup(label);
  PopKeepScale(label, PopTo({1.25, 1.25}, 200, 150));
  Script_RemainingSpins_Pulsate(label, remainingSpins);
}

}  // namespace

SCRIPT(CalloutSpinsChanging, Actor views, int remainingSpins) {
  ScriptDelay(100);
  CallOut(views.FindChild("RemainingSpinsLabel"), remainingSpins);
}

SCRIPT(CalloutSpinsChanging_bought, Actor views, int remainingSpins) {
  const Actor label = views.FindChild("RemainingSpinsLabel");
  PlaySound("sparkle_little.ogg");
  ScriptDelay(100);
  PlaySound("slot_machine_win_22.ogg");
  AddParticles(label, "SparkleBurst1");
  CallOut(label, remainingSpins);
}
