// What a lesson lays over the play screen: dim panes, and captions with the ways in which they come and go.

#include "App/Scripts/Look/Placed.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"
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
TEMPLATE(CaptionNoCharacter) {
  return Caption(Table{{"font", FontOfSize("DialogBoldFont", 21)}, {"textColor", "Yellow"}, {"heightLimit", 80},
                       {"shadowColor", "Rillane_SignTextBrown"}, {"shadowOffset", {1, 1}}});
}

// The mascot stays hidden until there is something to celebrate.
TEMPLATE(CaptionDefaults) {
  return Table{
      {"resource", "CaptionNoCharacter"},
      {"MoleGuy", PlacedImage("Character_Explorer.png", MidBottom, {0, -2}, Table{
          {"alignTo", MidTop}, {"visible", false}, {"scripts", {"DialogButtonGroove"}}})},
  };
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

// At the first gate that the player comes to. The buttons at the map's edges stay in sight.
TEMPLATE(CaptionFirstGate) {
  return Caption(Wrapped(200, 66, Table{
      {"font", "NoteBubbleFont"},
      {"textColor", "Black"},
      {"text", STRINGS("Tap the gate to move on to the next land!")},
      {"backgroundLayer", PlacedImage("TutorialBox.png", Center, {0, 4}, Table{{"size", {226, 88}}, {"zorder", -1}})},
  }));
}

namespace {

constexpr double kCaptionTime = 150;

void AwaitDelay(const Actor& caption) { ScriptDelay(caption["delayTime"].Number()); }

// A caption comes on, at once or when its `delayTime` has passed, and goes. An update takes it off, and brings it back
// with another text or in another place.
void DefineSlides(const std::string& side, const char* edge) {
  const auto come = [edge](const Actor& caption) { SlideOn(caption, kCaptionTime, edge, "wait"); };
  const auto go = [edge](const Actor& caption) { SlideOff(caption, kCaptionTime, edge, "wait"); };
  const std::string now = "SlideSelf_From" + side, later = "Delayed" + now;
  DefineScript(now, MakeFunction([=](Actor caption) { come(caption); }));
  DefineScript(later, MakeFunction([=](Actor caption) {
    AwaitDelay(caption);
    come(caption);
  }));
  DefineScript(now + "_Update", MakeFunction([=](Actor caption, std::string text) {
    go(caption);
    caption.text = text;
    come(caption);
  }));
  DefineScript(later + "_Update", MakeFunction([=](Actor caption, std::string text) {
    go(caption);
    caption.text = text;
    AwaitDelay(caption);
    come(caption);
  }));
  DefineScript(later + "_ChangeCenter_Update", MakeFunction([=](Actor caption, Point center) {
    go(caption);
    caption.center = center;
    AwaitDelay(caption);
    come(caption);
  }));
  DefineScript("SlideSelf_To" + side, MakeFunction([=](Actor caption) {
    go(caption);
    caption.Destroy();
  }));
}

}  // namespace

ON_LOAD {
  DefineSlides("Top", "top");
  DefineSlides("Bottom", "bottom");
}

SCRIPT(DelayedShowSelf, Actor caption) {
  AwaitDelay(caption);
  caption.visible = true;
}

// The mascot rises when the caption has come, and leaves before it.

SCRIPT(DelayedSlideSelf_FromTop_Celebrate, Actor caption) {
  const Actor mascot = caption["MoleGuy"];
  mascot.visible = false;
  AwaitDelay(caption);
  SlideOn(caption, kCaptionTime, "top", "wait");
  SlideOn(mascot, 250, "bottom", "wait");
  caption.visible = true;
}

SCRIPT(DelayedSlideSelf_FromTop_Celebrate_Update, Actor caption, std::string text) {
  SlideOff(caption, kCaptionTime, "top", "wait");
  caption.text = text;
  Script_DelayedSlideSelf_FromTop_Celebrate(caption);
}

SCRIPT(SlideSelf_ToTopAndBottom, Actor caption) {
  if (caption["MoleGuy"].visible) SlideOff(caption["MoleGuy"], kCaptionTime, "bottom", "wait");
  SlideOff(caption, kCaptionTime, "top", "wait");
  caption.Destroy();
}
