// When the spins have run out, or a bomb's time: the word that tells why, and the panel that offers to go on. The panel
// is up exactly while the views have a child `dimmer`.

#include <algorithm>

#include "App/Scripts/Play/Flow/Flow.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Managers/Player/ThePlayer.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

// Tells the player why play has stopped, then slides a banner and a set of buttons in from
// opposite edges over a darkened screen, and later takes them off again. The scripts keep no
// variables of their own; they meet through the `dimmer` child of the views and the active flag of
// the end button. Showing waits for HideOutOfSpinsPanel and hiding waits for the show, so that
// their slides do not fight over the same actors. The reel loop starts when the show has settled
// and is stopped on the way out.
MODULE(AppGameAnimations)

namespace {

constexpr double kSlideTime = 200;
constexpr const char* kNoMatches = "No more matches possible";

struct Panel {
  explicit Panel(const Actor& views)
      : root(views["NoMoreSpinsPanel"]), banner(root["MainPanel"]), buttons(root["TopTenPanel"]) {}

  void Activate(bool active) const {
    for (const char* name : {"PlayMoreButton", "EndGameButton"}) buttons["ButtonPanel"][name].active = active;
  }
  // The part keeps its own x, so the slide is purely vertical. With a root 480 high the banner
  // goes to y = -480 and the buttons go to y = 960.
  Point AboveTheScreen() const { return {banner.position.x, -root.height}; }
  Point BelowTheScreen() const { return {buttons.position.x, 2 * root.height}; }

  Actor root, banner, buttons;
};

// Of those that would help, the first that he owns, else one that he could buy.
Actor TrickToUse(const Actor& tricks) {
  // Stays empty when no trick would help, and Fill then hides the sign. An owned trick ends the
  // search even if one to buy came before it: with A to buy, then B and C owned, the answer is B.
  Actor toBuy;
  for (const Actor& slot : tricks.children()) {
    const Actor trick = slot["Trick"];
    if (!trick.visible || trick["Lock"].visible || !trick["isOfUse"]) continue;
    if (ThePlayer().Owned(trick["trickName"].String()) > 0) return trick;
    if (!toBuy) toBuy = trick;
  }
  return toBuy;
}

// The sign's tail is at its left, or flipped at its right for a trick at the screen's edge.
void PointAt(const Actor& trick, const Actor& sign) {
  constexpr double kBesideTrick = 39;
  const double place = trick.GetGlobalCenterPoint().x, farthest = ScreenSize().x - sign.width / 2;
  // On a screen 320 wide with a sign 200 wide, `farthest` is 220. A trick at 100 puts the sign's
  // middle at 139, unflipped; a trick at 250 is held to 220, which lies left of the trick, so the
  // sign flips.
  const double middle = std::min(place + kBesideTrick, farthest);
  sign.imageFlipX = place > middle;
  // The offset counts from the middle of the screen: 220 on a screen 320 wide becomes 60.
  sign.alignmentOffset = {middle - ScreenSize().x / 2, sign.alignmentOffset.y};
}

void Fill(const Panel& panel, const Actor& views, const Value& stats) {
  const Actor title = panel.banner.FindChild("titlePanel"), tricks = views["TrickPanel"];
  const bool isNearMiss = As<bool>(stats["isNearMiss"]), isContinueOfUse = As<bool>(stats["isContinueOfUse"]);
  // When going on is of no use, the title still names the bomb or the spins and the smaller line
  // says that no match is left. With vain spins the title says so itself, which leaves the smaller
  // line to a near miss.
  const bool hasVainSpins = As<bool>(stats["hasVainSpins"]), isHopeless = !isContinueOfUse && !hasVainSpins;
  title.text = STRINGS(hasVainSpins                ? kNoMatches
                       : stats["soonestBomb"] == 0 ? "BombGoingOff"
                                                   : "Out Of Spins");
  title["nearMissText"].text = isHopeless ? STRINGS(kNoMatches) : isNearMiss ? stats["nearMissText"] : "";
  title["nearMissPanel"].visible = isNearMiss || isHopeless;
  panel.buttons["ButtonPanel"]["PlayMoreButton"].visible = isContinueOfUse;
  if (isNearMiss) {
    for (const Actor& counter : views["SpecialGemPanel"].children()) counter.AddScript("Shake");
  }
  const Actor sign = panel.buttons.FindChild("UseTrickSign"), trick = TrickToUse(tricks);
  sign.visible = tricks.visible && trick;
  if (sign.visible) PointAt(trick, sign);
}

// False when there is no panel to take off.
bool BeginToHide(const Actor& views) {
  WaitForTaggedScriptCompletion(views, "ShowOutOfSpinsPanel");
  // The end button's flag shows whether another hide has already begun. It is cleared right after
  // this test, so a second caller gets false and the panel slides off once.
  if (!views["dimmer"] || !Panel(views).buttons["ButtonPanel"]["EndGameButton"].active) return false;
  Panel(views).Activate(false);
  return true;
}

// Needs a true result from BeginToHide, since it reads `dimmer` and destroys it.
void SlideAway(const Actor& views) {
  const Panel panel(views);
  // Noted before the slides and put back once the root is hidden. The next show gives SlideFrom
  // just a starting point, so it relies on both parts standing at home.
  const Point bannerHome = panel.banner.position, buttonsHome = panel.buttons.position;
  const Actor dimmer = views["dimmer"];
  panel.banner.SlideTo(panel.AboveTheScreen(), kSlideTime);
  panel.buttons.SlideTo(panel.BelowTheScreen(), kSlideTime);
  FadeOut(dimmer, kSlideTime);
  ScriptDelay(kSlideTime);
  // Waits until the fade is over, and then lets the next ShowOutOfSpinsPanel past its test.
  dimmer.Destroy();
  panel.root.visible = false;
  panel.banner.position = bannerHome;
  panel.buttons.position = buttonsHome;
  StopSound(kReelLoop);
}

void TellWhy(const Actor& views, Word word) {
  WaitForTaggedScriptCompletion(views, "GoodJobWord");
  PlaySound("Magic_Absorb4.ogg");
  RunScriptWithParams(views, "GoodJobWord_withSqueeze", word.image, STRINGS(word.text), 750, "bottom");
  ScriptDelay(1000);
  PlaySound("sci_fi_lose_04.ogg");
}

}  // namespace

// A floor bomb outranks the other reasons, then a `soonestBomb` of 0; any other value counts as
// spins run out.
SCRIPT(Present_OutOfSpins, Actor views, Value soonestBomb, bool floorBomb) {
  TellWhy(views, floorBomb          ? Word{"floorbombgoing.png", "Floor Bomb Exploding"}
                 : soonestBomb == 0 ? Word{"outofticks.png", "Out Of Ticks"}
                                    : Word{"nospinsleft.png", "Out Of Spins"});
}

// None of those that are left would bring a match.
SCRIPT(Present_VainSpins, Actor views) { TellWhy(views, {"", kNoMatches}); }

SCRIPT(ShowOutOfSpinsPanel, Actor views, Value stats) {
  WaitForTaggedScriptCompletion(views, "HideOutOfSpinsPanel");
  if (views["dimmer"]) return;
  const Panel panel(views);
  Fill(panel, views, stats);
  // Sets the flag that BeginToHide tests; without it the panel could not be taken off.
  panel.Activate(true);
  panel.root.visible = true;
  SlideFrom(panel.banner, panel.AboveTheScreen(), kSlideTime);
  SlideFrom(panel.buttons, panel.BelowTheScreen(), kSlideTime);
  views["dimmer"] =
      Table{{"resource", "Actor"}, {"color", "Black"}, {"alpha", 64}, {"layer", 4}, {"size", ScreenSize()}};
  FadeIn(views["dimmer"], kSlideTime);
  ScriptDelay(kSlideTime, "DialogTimers");
  // BeginToHide waits for this script to end, so the StopSound in SlideAway comes after this start
  // and the loop cannot outlive the panel.
  LoopSound(kReelLoop);
}

SCRIPT(HideOutOfSpinsPanel, Actor views) {
  if (BeginToHide(views)) SlideAway(views);
}

SCRIPT(HideOutOfSpinsPanel_ContinueToken, Actor views, int tokensLeft) {
  if (!BeginToHide(views)) return;
  const Actor token = Panel(views).buttons.FindChild("ContinueToken");
  token["QuantityLabel"].Call("SetScore", {tokensLeft, true});
  PlaySound("slot_machine_win_19.ogg");
  FireParticle(token, "StarBurst_White_Small");
  Pop(token["QuantityLabel"]);
  // The last token shrinks away completely before the panel begins to move.
  if (tokensLeft == 0) ScaleOut(token, Point{0, 0}, 150, "wait");
  SlideAway(views);
}

SCRIPT(ShowNoMoreSpinsDialog_SpinsAdded, Actor screen) {
  AddParticles(screen["RootActor"], "Sparks1");
  StopSound(kReelLoop);
  PlaySounds({"slot_machine_win_02.ogg", "sci_fi_lose_04_reverse.ogg"});
  ScriptDelay(1000);
  screen.Call("StartGameMusic");
}

SCRIPT(ShowNoMoreSpinsDialog_GameOver, Actor) { StopSound(kReelLoop); }
