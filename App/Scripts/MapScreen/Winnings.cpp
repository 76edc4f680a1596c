/*
 * Flies a copy of a picture to the button or counter where the goods are kept. SendHome finds the
 * target, makes a hidden copy and starts a script on the target. In that script Fly waits out the
 * delay, moves the copy and calls Land for the effect at the end, then destroys the copy. Because
 * the copy is made before the wait and belongs to the screen, the flight can go on after the
 * picture's dialog has closed.
 */
#include "App/Scripts/MapScreen/Winnings.h"

#include <algorithm>

#include "App/Scripts/Look/Trail.h"
#include "App/Scripts/Look/Treasure.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Interpolate.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/Sounds.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(MapScreen)

namespace {

constexpr double kFlightTime = 500, kSideAtHome = 24;

struct Home {
  std::string_view thing;
  const char* button;
};
constexpr Home kHomes[] = {{"Gold", "GoldButton"}, {"StarCard", "PlayerButton"}, {"Award", "PlayerButton"}};

// On the screen's bars. What isn't listed is used from the shop.
Actor HomeOf(const Actor& bars, std::string_view thing) {
  const auto row = std::ranges::find(kHomes, thing, &Home::thing);
  return bars.FindChild(row == std::end(kHomes) ? "ShopButton" : row->button);
}

// It belongs to the screen and lies above the dialogs.
Actor CopyOf(const Actor& picture) {
  const Rect place = picture.GlobalRect();
  const Actor copy = CreateInstance(Table{
      {"resource", "Actor"},
      {"image", Value(picture.image)},
      {"size", place.size},
      {"scalingPoint", Center},
      {"layer", kFlightLayer},
      {"visible", false},
  });
  picture.screen()["RootActor"].AddChild(copy);
  copy.SetGlobalPoint(Center, picture.GetGlobalCenterPoint());
  return copy;
}

void Land(const Actor& flier, const Actor& home, const Goods& goods) {
  const Actor counter = home["NewMarker"], bar = home.parent();  // of the gold
  if (goods.thing == "Gold") {
    // The sum is made on landing, not at the start: if the counter then shows 120 and 30 were won,
    // it goes to 150.
    LandOnCounter(flier, counter, counter.score + goods.amount, bar, bar["hgeParticles"]);
  } else {
    flier["particleTrail"].Call("Pause");
    AwaitScript(home, "Animate_GettingShopItem");
  }
}

void Fly(const Actor& picture, const Actor& flier, const Actor& home, const Goods& goods, double delay) {
  ScriptDelay(delay, "DialogTimers");
  // The picture may have gone during the delay, and then the copy starts from where CopyOf put it.
  // If it is still there it may have moved, so its place is read again, and it is hidden lest both
  // be seen.
  if (picture) {
    flier.SetGlobalPoint(Center, picture.GetGlobalCenterPoint());
    picture.visible = false;
  }
  flier.visible = true;
  AddTrail(flier, "GoldSparkleTrail1");
  PlaySounds({"coin_magic_03.ogg", "swish05.ogg"});
  // One factor for both axes keeps the proportions: a copy 96 wide shrinks to 0.25, one 12 wide
  // grows to 2.
  const double scale = kSideAtHome / flier.width;
  ScaleTo(flier, Point{scale, scale}, kFlightTime);
  QuadraticInterpolateGlobalPoint(flier, Center, home.GetGlobalPoint(Center), kFlightTime);
  flier.alpha = 0;  // its trail stays for a while
  Land(flier, home, goods);
  ScriptDelay(500, "DialogTimers");
  flier.Destroy();
}

}  // namespace

void SendHome(const Actor& picture, const Goods& goods, double delay) {
  const Actor home = picture ? HomeOf(picture.screen()["RootActor"], goods.thing) : Actor();
  if (!home) return;
  const Actor holder = goods.thing == "Gold" ? Actor(home["NewMarker"]) : home;  // a counter waits for its scripts
  const Actor flier = CopyOf(picture);
  // Everything is captured by value, since the script outlives this call and the caller's goods.
  StartScript(holder, MakeFunction([=] { Fly(picture, flier, home, goods, delay); }));
}

SCRIPT(Animate_GettingShopItem, Actor button) {
  LogLine("Animate_GettingShopItem_MapScreen: " + ToText(button.name));
  PlaySound("coin_magic_06.ogg");
  for (const char* effect : {"Shine2", "StarToss1.smaller"}) {
    FireParticle(button, effect, Center, button["hgeParticles"]);
  }
  CorrectedPop(button["Icon"]);
  ScriptDelay(250);
  PlaySound("Rillane_Yeah.ogg");
}
