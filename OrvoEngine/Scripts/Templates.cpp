// Stock templates that need no module of their own.

#include "Host/Core/Module.h"

MODULE(Templates)

TEMPLATE(ScoreCounter) {
  return Table{{"resource", "Actor"}, {"class", "ScoreCounter"}, {"labelProperties", Table{{"resource", "Label"}}}, {"score", 0}};
}

TEMPLATE(Scrollbar) {
  return Table{{"resource", "Actor"}, {"class", "Scrollbar"}, {"size", {180, 30}}, {"minValue", 0}, {"maxValue", 100}, {"value", 0}};
}

TEMPLATE(ScrollableArea) { return Table{{"resource", "Actor"}, {"class", "ScrollableArea"}}; }
