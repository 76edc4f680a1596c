// Stock templates that need no module of their own.

#include "Host/Actor/Alignment.h"
#include "Host/System/Module.h"

MODULE(Templates)

TEMPLATE(ScoreCounter) {
  return Table{
      {"resource", "Actor"},
      {"class", "ScoreCounter"},
      {"labelProperties", Table{{"resource", "Label"}}},
      {"score", 0},
  };
}

// The value starts at minValue, and the knob accordingly at the left end of the track. A template
// that changes one of these defaults should keep them in step, with the value between minValue and
// maxValue.
TEMPLATE(Scrollbar) {
  return Table{
      {"resource", "Actor"},
      {"class", "Scrollbar"},
      {"size", {180, 30}},
      {"minValue", 0},
      {"maxValue", 100},
      {"value", 0},
      {"track", Table{{"resource", "Actor"}, {"image", "ScrollbarTrack.png"}, {"alignment", Center}}},
      {"knob", Table{{"resource", "Actor"}, {"image", "ScrollbarKnob.png"}, {"alignment", MidLeft}}},
  };
}
