// What a lesson lays over the play screen: dim panes, and captions with the ways in which they come and go.

#include "App/Scripts/Look/Placed.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(Help)

// Above the board and the tricks, below the spin button.
TEMPLATE(DimOverlay) {
  return Table{{"resource", "Actor"}, {"color", "NewOverlay"}, {"alpha", 210}, {"layer", 7}, {"visible", false}};
}

// Five panes around the board and the slots. Its parent has the board's place.
TEMPLATE(FullScreenDim) {
  const auto pane = [](const char* point, const char* edge, Point size = {}) {
    return Placed("DimOverlay", point, Point{}, Table{{"alignTo", edge}, {"size", size}, {"visible", true}});
  };
  return Table{
      {"resource", "Actor"},
      {"alpha", 0},
      {"visible", false},
      {"dimAbove", pane(MidBottom, MidTop)},
      {"dimLeftSide", pane(MidRight, MidLeft, {500, 1500})},
      {"dimRightSide", pane(MidLeft, MidRight, {500, 1500})},
      {"dimBetweenReelsAndBoard", pane(MidTop, MidBottom)},
      {"dimBelowReels", Table{{"resource", "DimOverlay"}, {"visible", true}}},
  };
}

SCRIPT(ResizeFullScreenDim, Actor frame, Actor views) {
  frame.size = Point(frame.parent().size);
  const Rect window = frame.GlobalRect(), reels = views["AllSlotsCells"].GlobalRect();
  frame["dimAbove"].size = {window.size.x, window.position.y};
  frame["dimBetweenReelsAndBoard"].size = {window.size.x, reels.position.y - window.position.y - window.size.y};
  frame["dimBelowReels"].size = {window.size.x, 1000};
  frame["dimBelowReels"].globalPosition = {window.position.x, reels.position.y + reels.size.y};
}

SCRIPT(ShowDimOverlay, Actor overlay) { FadeIn(overlay, 300); }
SCRIPT(HideDimOverlay, Actor overlay) { FadeOutAndDestroy(overlay, 300); }

namespace {

Value Caption(const Value& own) {
  return With(Table{{"resource", "Label"}, {"layer", 899}, {"visible", false}},
              Wrapped(280, 62, own));
}

}  // namespace

// On the dim.
TEMPLATE(CaptionDefaults) {
  return Caption(Table{{"font", FontOfSize("DialogBoldFont", 21)}, {"textColor", "Yellow"}, {"heightLimit", 80},
                       {"shadowColor", "Rillane_SignTextBrown"}, {"shadowOffset", {1, 1}}});
}

// Where nothing is dimmed.
TEMPLATE(CaptionInBox) {
  return Caption(Table{
      {"font", FontOfSize("NoteBubbleFont", 16)},
      {"textColor", "Black"},
      {"heightLimit", 32},
      {"backgroundLayer", PlacedImage("TutorialBox.png", Center, {0, 1}, Table{{"size", {316, 42}}, {"zorder", -1}})},
  });
}

namespace {

constexpr double kCaptionTime = 150;

// A caption comes on when its `delayTime` has passed.
void DefineSlides(const std::string& side, const char* edge) {
  DefineScript("DelayedSlideSelf_From" + side, MakeFunction([edge](Actor caption) {
    ScriptDelay(caption["delayTime"].Number());
    SlideOn(caption, kCaptionTime, edge, "wait");
  }));
  DefineScript("SlideSelf_To" + side, MakeFunction([edge](Actor caption) {
    SlideOff(caption, kCaptionTime, edge, "wait");
    caption.Destroy();
  }));
}

}  // namespace

ON_LOAD {
  DefineSlides("Top", "top");
  DefineSlides("Bottom", "bottom");
}
