#include "App/Scripts/Play/Views/Views.h"

#include "App/Scripts/Look/Placed.h"
#include "Host/Actor/Actor.h"
#include "Host/Screen/ScreenObject.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Utility.h"

Node PlayLayout(PerDevice values) {
  for (Node* value : {&values.iphone6, &values.iphone6Plus, &values.pc}) {
    if (value->IsNone()) *value = values.iphone5;
  }
  return Layout(values);
}

double BoardTop() {
  const double centered = (ScreenSize().y - kBoardSize.y) / 2;
  return Value(PlayLayout({.iphone5 = 87, .iphoneX = 140, .ipad = 47, .android = centered - 30,
                           .androidShort = centered - 36, .otherwise = 36})).Number();
}

double SlotsTop() {
  const double centered = (ScreenSize().y - kSlotRowHeight) / 2;
  return Value(PlayLayout({.iphone4 = 386, .iphone5 = 457, .iphoneX = 520, .ipad = 405, .android = centered + 182,
                           .androidShort = centered + 177, .otherwise = 388})).Number();
}

void DefineRow(const std::string& name, const Value& properties) {
  if (!properties.AsRecord().GetOwn("name")) properties.Set("name", name);
  DefineTemplate(name, properties);
}

Value Filling(const Value& image, const Value& more) {
  return With(Table{{"resource", "Actor"}, {"image", image}, {"autoFillParent", true}}, more);
}

Value TurnsFromSpawn(double revolutionsPerSecond) {
  return MakeFunction([=](Actor self) { RotateAtSpeed(self, Revolutions(revolutionsPerSecond)); });
}

Value Counter(const Value& alignment, const Value& offset, const Value& label, const Value& more) {
  const Value counter = Table{{"useCurrency", false}, {"useComma", true}, {"score", 0}, {"zorder", 2},
                              {"labelProperties", label}};
  return Placed("ScoreCounter", alignment, offset, With(counter, more));
}
