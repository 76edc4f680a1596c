// Dialogs bring the top bars with them and leave them as they found them; a counter celebrates what the player gets.

#include "App/Scripts/Look/TopBar.h"
#include "Host/Core/Log.h"
#include "Host/Managers/Events/EventGame.h"
#include "Host/Managers/Player/Lives.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Utility.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(TopBar)

using namespace topbar;

namespace {

void DressForTickets(const Actor& topBar) {
  if (!isTicketMode) return;
  const Actor button = topBar["LivesButton"];
  button.image = "HUD_Tickets.png";
  button["LivesButtonIcon"].image = "HUD_Tickets.png";
  button["livesAmountLabel"].alignmentOffset = {30, -3};
  button["AddButton"].alignmentOffset = {35, -2};
}

// In the mountain event the stars give way to the crowns won.
void DressForMountain(const Actor& topBar) {
  if (!isTicketMode) return;
  const Actor button = topBar["StarCardRankButton"];
  button.image = "HUD_MountainLeaders.png";
  button["NewMarker"].alignmentOffset = {20, 1};
  button["NewMarker"].score = kingOfTheMountain.ScoreIn(RoundToShow(kingOfTheMountain));
}

void ApplyLook(const Actor& topBar, const std::string& look) {
  topBar.ApplyProperties(Resource(look));
  DressForTickets(topBar);
  topBar.Call("LayOut");
}

// The first show dresses the bar, and the last hide undoes that, whichever of the two dresses it belongs to.
void Dress(const Actor& topBar, const std::string& dress) {
  topBar["dress"] = dress;
  ApplyLook(topBar, dress + "_HideButtons");
}

// The scripts of the special gems' bar show any bar as it is.
void Undress(const Actor& topBar) {
  if (topBar["dress"]) ApplyLook(topBar, topBar["dress"].String() + "_ShowButtons");
}

// Showing and hiding. A bar keeps whether it was visible at each show; the hide that belongs to the show leaves it so.

// Marks a bar while it slides off, also when the script is ended half-way.
struct Leaving {
  explicit Leaving(const Actor& bar) : bar(bar) { bar["isLeaving"] = true; }
  ~Leaving() {
    if (bar) bar["isLeaving"] = nullptr;
  }
  Actor bar;
};

// Else the bar would be found visible and then leave.
void WaitUntilGone(const Actor& bar) {
  while (bar["isLeaving"]) ScriptBreak();
}

// Notes for the hide whether the bar is visible. True when no other show is open.
bool BeginShow(const Actor& bar) {
  WaitUntilGone(bar);
  if (!bar["visibilityQueue"]) bar["visibilityQueue"] = new Record;
  Record& earlier = bar["visibilityQueue"].AsValue().AsRecord();
  earlier.Append(static_cast<bool>(bar.visible));
  return earlier.Length() == 1;
}

void SlideOnIfHidden(const Actor& bar, const Value& offset, const char* wait) {
  if (bar.visible) return;
  if (offset) bar.alignmentOffset = As<Point>(offset);
  SlideOn(bar, DIALOG_SLIDE_SPEED, "top", wait);
}

// Undoes the latest show. True when no other one is open.
bool Hide(const Actor& bar) {
  WaitUntilGone(bar);  // as its show may have done
  const Value shows = bar["visibilityQueue"];  // held, since the bar may go while it slides
  if (!shows) {
    LogLine("Warning: HideTopBarFromDialog was called when show was never called. If this happens via normal gameplay "
            "rather than debug actions, it is a bug.");
    return false;
  }
  Record& earlier = shows.AsRecord();
  if (earlier.Length() == 0) return true;
  const bool wasHidden = earlier.At(earlier.Length()) == false;
  earlier.Set(earlier.Length(), {});  // at once, so that the next hide finds the show before
  if (wasHidden && bar.visible) {
    const Leaving leaving(bar);
    SlideOff(bar, DIALOG_SLIDE_SPEED / 2, "top", "wait");
  }
  return earlier.Length() == 0;
}

Actor FindTopBar(const Actor& dialog) { return dialog.screen().FindChild("TopBar"); }
Actor FindSpecialGemsBar(const Actor& dialog) { return dialog.screen().FindChild("TopBar_SpecialGems"); }

}  // namespace

SCRIPT(DressTopBarForTickets, Actor topBar) { DressForTickets(topBar); }

SCRIPT(ShowTopBarFromDialog, Actor dialog) {
  LogLine("*** ShowTopBarFromDialog ***");
  const Actor bar = FindTopBar(dialog);
  if (!bar) return;
  if (BeginShow(bar)) Dress(bar, "TopBar");
  SlideOnIfHidden(bar, TopBarOffset(), "wait");
}

SCRIPT(HideTopBarFromDialog, Actor dialog) {
  LogLine("*** HideTopBarFromDialog ***");
  const Actor bar = FindTopBar(dialog);
  if (bar && Hide(bar)) Undress(bar);
}

SCRIPT(ShowTopBarWithStarsFromDialog, Actor dialog) {
  LogLine("ShowTopBarWithStarsFromDialog");
  const Actor bar = FindTopBar(dialog);
  if (!bar) return;
  if (BeginShow(bar)) {
    DressForMountain(bar);
    Dress(bar, "TopBarWithStars");
  }
  SlideOnIfHidden(bar, {}, "wait");
}

SCRIPT(HideTopBarWithStarsFromDialog, Actor dialog) {
  LogLine("HideTopBarWithStarsFromDialog");
  const Actor bar = FindTopBar(dialog);
  if (bar && Hide(bar)) Undress(bar);
}

SCRIPT(ShowSpecialGemsTopBar, Actor bar) {
  BeginShow(bar);
  SlideOnIfHidden(bar, SpecialGemsOffset(), "wait");
}

SCRIPT(HideSpecialGemsTopBar, Actor bar) { Hide(bar); }

SCRIPT(ShowSpecialGemsTopBarFromDialog, Actor dialog) {
  const Actor bar = FindSpecialGemsBar(dialog);
  if (!bar) return;
  BeginShow(bar);
  const Actor topBar = FindTopBar(dialog);  // it stands below that, or in its place
  SlideOnIfHidden(bar, topBar && topBar.visible ? SpecialGemsOffset() : TopBarOffset(), "nowait");
}

SCRIPT(HideSpecialGemsTopBarFromDialog, Actor dialog) {
  if (const Actor bar = FindSpecialGemsBar(dialog)) Hide(bar);
}

// Puts both bars side by side, a little smaller, with the outer gems raised beside the middle one.
SCRIPT(CombineResourcesTopBar, Actor dialog) {
  const Actor bar = FindTopBar(dialog), gems = FindSpecialGemsBar(dialog);
  bar.alignmentOffset = {105, As<double>(Layout({.iphone4 = 15, .iphone5 = 0, .androidShort = 20, .otherwise = 25}))};
  gems.alignmentOffset = {-35, As<double>(Layout({.iphone4 = 15, .androidShort = 20, .otherwise = 25}))};
  gems["SpecialGemButton1"].ApplyProperties(Table{{"alignment", Center}, {"alignmentOffset", {-87, -20}}});
  gems["SpecialGemButton3"].ApplyProperties(Table{{"alignment", Center}, {"alignmentOffset", {80, -20}}});
  for (const Actor& each : {bar, gems}) each.extraScale = {0.8, 0.8};
  SlideOn(bar, DIALOG_SLIDE_SPEED, "top");
  SlideOn(gems, DIALOG_SLIDE_SPEED, "top", "wait");
}

// The offsets are put back too, since no later show would bring the outer gems into their row again.
SCRIPT(RevertCombinedTopBar, Actor dialog) {
  const Actor bar = FindTopBar(dialog), gems = FindSpecialGemsBar(dialog);
  const auto leave = [](Actor bar) { SlideOff(bar, DIALOG_SLIDE_SPEED / 2, "top", "wait"); };
  bar.RunScript(MakeFunction(leave), "LeaveTogether");
  leave(gems);
  WaitForTaggedScriptCompletion(bar, "LeaveTogether");
  for (const char* button : {"LivesButton", "StarCardRankButton"}) bar[button].visible = true;
  for (const char* button : {"SpecialGemButton1", "SpecialGemButton3"}) gems[button].alignmentOffset = {0, 0};
  bar.alignmentOffset = As<Point>(TopBarOffset());
  gems.alignmentOffset = As<Point>(SpecialGemsOffset());
  for (const Actor& each : {bar, gems}) {
    each.extraScale = {1, 1};
    each.Call("LayOut");
  }
}

// What happens when the player gets something

SCRIPT(AddLife, Actor livesButton) {
  if (!livesButton.IsGloballyVisible()) return;
  PlaySound("coin_magic_06.ogg");
  for (const char* effect : {"Shine1", "StarBurst1.smaller"}) FireParticle(livesButton, effect, Center);
  CorrectedPop(livesButton, Table{{"expandTo", {1.25, 1.25}}, {"expandTime", 250}, {"shrinkTime", 100}});
}

namespace {

// The counter jumps, with a shower of stars on the given layer.
void Celebrate(const Actor& counter, const Actor& particleLayer, const char* timerGroup, void (*pop)(Actor, Value)) {
  PlaySound("coin_magic_07.ogg");
  for (const char* effect : {"Shine2", "StarToss1.smaller"}) FireParticle(counter, effect, Center, particleLayer);
  ScriptDelay(500, timerGroup);
  PlaySound("Boxing_Bell2.ogg");
  pop(counter, {});
  ScriptDelay(250, timerGroup);
  PlaySound("Rillane_Yeah.ogg");
}

Actor BarOf(const Actor& counter) { return counter.parent().parent(); }

}  // namespace

SCRIPT(Animate_GettingGold, Actor counter) {
  LogLine("Animate_GettingGold_MapScreen: " + ToText(counter.name));
  Celebrate(counter, BarOf(counter)["hgeParticles"], "default", CorrectedPop);
}

SCRIPT(Animate_GettingGold_dialog, Actor dialog) {
  LogLine("Animate_GettingGold_dialog: " + ToText(dialog.name));
  Celebrate(FindTopBar(dialog)["GoldButton"]["NewMarker"], dialog["hgeParticles"], "DialogTimers", PopKeepScale);
}

SCRIPT(Animate_GettingSpecialGems, Actor counter) {
  LogLine("Animate_GettingSpecialGems_MapScreen: " + ToText(counter.name));
  const Actor bar = BarOf(counter);
  Script_ShowSpecialGemsTopBar(bar);
  Celebrate(counter, bar["hgeParticles"], "default", CorrectedPop);
  Hide(bar);
}
