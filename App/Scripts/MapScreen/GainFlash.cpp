// What the map shows for each gain of gold or special gems: a burst, the amount, and a gem or bar that flies to its
// counter.

#include "App/Scripts/Look/Trail.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Interpolate.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/ScoreFlash.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

MODULE(MapScreen)

namespace {

constexpr double kFlightTime = 250;

// Flashes that come together start apart.
Point OffsetOf(int colorNumber) {
  return colorNumber == 1 ? Point{40, -20} : colorNumber == 2 ? Point{-40, -20} : Point{};
}

const char* BurstOf(const std::string& color) {
  if (color == "Green") return "Explosion1_green";
  if (color == "Blue") return "Explosion1_blue";
  return color == "Red" ? "Explosion1_red" : nullptr;
}

void FlyToCounter(const std::string& color, Point start, const Actor& counter, double newTotal) {
  static int flights = 0;
  const std::string name = "flyingGem_" + std::to_string(flights++);
  const std::string image = color == "Yellow" ? "Gold_1bar.png" : "GemSpecial" + color + ".png";
  counter[name] = Table{{"class", "Actor"}, {"image", image}, {"zorder", 10}};
  const Actor gem = counter[name];
  AddTrail(gem, "GoldSparkleTrail1");
  gem.SetGlobalPoint(Center, start);
  ScaleOut(gem, Point{0, 0}, kFlightTime);
  InterpolateGlobalPoint(gem, Center, counter.GetGlobalPoint(Center), kFlightTime);
  gem["particleTrail"].Call("Pause");
  counter.Call("SetScore", {newTotal, false});
  ScriptDelay(1000);  // for the trail to fade
  gem.Destroy();
}

}  // namespace

TEMPLATE(BuildingScoreFlashResource) {
  return Table{{"resource", "AppScoreFlash"}, {"extraScale", 0.8}, {"scripts", {"ScoreFlashScript"}}};
}

// The bar is optional. Attach it to the counter: the building may be scrolled away and gone before it ends.
SCRIPT(BuildingScoreFlash, Actor building, std::string text, std::string color, double newTotal, Actor counter,
       Actor specialGemBar, std::optional<int> colorNumber) {
  const Point offset = OffsetOf(colorNumber.value_or(0)), start = building.GetGlobalPoint(Center) + offset;
  PlaySound("coin_magic_06.ogg");
  if (specialGemBar) FindScript("ShowSpecialGemsTopBar").Call({specialGemBar});
  while (specialGemBar && specialGemBar.IsSliding()) ScriptBreak();  // another gain has brought it on
  if (building) {
    const char* const burst = BurstOf(color);
    if (burst) FireParticle(building, burst, Center, {}, offset);
    const std::string letters = burst ? "ScoreFlash_" + color : color;  // lighter than the pure colours
    StartBitmapScoreFlash(Table{{"alignmentTarget", building}, {"offset", offset}, {"text", text},
                                {"resource", "BuildingScoreFlashResource"}, {"color", letters}});
  }
  FlyToCounter(color, start, counter, newTotal);
  if (specialGemBar) FindScript("HideSpecialGemsTopBar").Call({specialGemBar});
}
