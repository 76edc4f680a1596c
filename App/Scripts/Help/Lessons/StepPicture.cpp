// The picture of a lesson's step: all is dimmed but what it is about, the pointer is on what is to be tapped, and the
// caption stands clear of both.

#include <algorithm>

#include "App/Scripts/Play/Verbs.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(Help)

namespace {

constexpr double kGap = 4;
constexpr double kPointerHeight = 56;
constexpr double kReadingTime = 3000;
constexpr int kRaisedLayer = 500;

// From a height on the screen down to another.
struct Band {
  double top, bottom;

  void Include(const Band& other) { *this = {std::min(top, other.top), std::max(bottom, other.bottom)}; }
};
Band BandOf(const Actor& actor) { return {actor.GetGlobalPoint(MidTop).y, actor.GetGlobalPoint(MidBottom).y}; }

bool IsAmong(const std::vector<Actor>& actors, const Actor& actor) {
  return actor && std::ranges::count(actors, actor) > 0;
}

Actor AddChild(const Actor& parent, const Value& properties) {
  const Actor child = CreateInstance(properties);
  parent.AddChild(child);
  return child;
}

// Neighbours share a pane, and panes end on whole points, so that no seam shows.
void DimCells(const Actor& frame, const Actor& grid, const std::vector<Actor>& bright) {
  const int columns = grid["boardWidth"].Integer(), rows = grid["boardHeight"].Integer();
  const Rect area = grid.GlobalRect();
  const auto corner = [&](int x, int y) {
    return area.position + Point{std::round(area.size.x * x / columns), std::round(area.size.y * y / rows)};
  };
  for (int y = 0; y < rows; ++y) {
    for (int first = 0, end = 0; first < columns; first = ++end) {
      while (end < columns && !IsAmong(bright, CellAt(grid, end, y))) ++end;
      if (end == first) continue;
      const Point size = corner(end, y + 1) - corner(first, y);
      AddChild(frame, Table{{"resource", "DimOverlay"}, {"visible", true}, {"size", size}}).globalPosition =
          corner(first, y);
    }
  }
}

Actor AddDim(const Actor& views, const std::vector<Actor>& bright, bool leavesBoard) {
  const Rect board = views["AllBoardCells"].GlobalRect();
  const Actor window = AddChild(views, Table{
      {"resource", "Actor"}, {"name", "Dim"}, {"position", board.position}, {"size", board.size}});
  const Actor frame = AddChild(window, "FullScreenDim");
  RunScriptWithParams(frame, "ResizeFullScreenDim", views);
  if (!leavesBoard) DimCells(frame, views["AllBoardCells"], bright);
  DimCells(frame, views["AllSlotsCells"], bright);
  frame.RunScript("ShowDimOverlay");
  return window;
}

// Above what is to stay free, else below it, else as high as it can. The goal stays free too.
double CaptionMiddle(const Actor& views, Band free, double height) {
  const Band board = BandOf(views["AllBoardCells"]);
  const double highest = BandOf(views.FindChild("LevelGoalContainer")).bottom + height / 2;
  const double above = free.top - kGap - height / 2, below = free.bottom + kGap + height / 2;
  if (above >= highest) return std::min(above, board.bottom - 110);
  return below + height / 2 <= board.bottom ? below : highest;
}

Actor AddCaption(const Actor& views, const Value& text, Band free, bool isOnDim, bool celebrates) {
  const char* const look = isOnDim ? "CaptionDefaults" : "CaptionInBox";
  const Actor caption =
      AddChild(views, Table{{"resource", look}, {"name", "Caption"}, {"text", text}, {"delayTime", 150}});
  const double height = isOnDim ? double(caption.height) : double(caption["backgroundLayer"].height);
  caption.center = {ScreenSize().x / 2, CaptionMiddle(views, free, height)};
  caption["side"] = celebrates ? "TopAndBottom" : caption.center.y < ScreenSize().y / 2 ? "Top" : "Bottom";
  caption.RunScript(celebrates ? "DelayedSlideSelf_FromTop_Celebrate"
                               : "DelayedSlideSelf_From" + caption["side"].String());
  return caption;
}

// The label stands on the slots while the board is to be seen. Next makes way for the tricks.
void PlaceNextButton(const Actor& views, const Actor& caption, bool showsCells, bool showsTricks) {
  const Actor label = views["TutorialNextButton"]["TapAnywhereLabel"];
  const double y = showsCells ? views["AllSlotsCells"].GetGlobalCenterPoint().y : BandOf(caption).bottom + 30;
  label.alignmentOffset = {0, y - ScreenSize().y / 2};
  const Actor next = views["TutorialNextButton"]["TutorialNextButton"];
  const char* const corner = showsTricks ? BottomLeft : BottomRight;
  next.alignment = corner;
  next.alignTo = corner;
  next.alignmentOffset = {showsTricks ? 4.0 : -4.0, next.alignmentOffset.y};
}

// Beside the spins. On a narrow screen it covers a trick there, unless the step is about that one. The middle belongs
// to an armed trick.
void PlaceSkipButton(const Actor& views, const Actor& shownTrick = {}) {
  const Actor skip = views["TutorialSkipButton"];
  if (skip.IsSliding()) return;
  const Actor spins = views[HasSmallSpinButton() ? "SpinButton" : "RemainingSpinsContainer"];
  double x = std::max((ScreenSize().x - skip.width) / 2, spins.GetGlobalPoint(MidRight).x);
  if (shownTrick) x = std::min(x, shownTrick.GetGlobalPoint(MidLeft).x - skip.width);
  if (views["TrickLauncherPanel"].visible) x = 4;
  skip.position = {x, skip.position.y};
}

// What the caption must not cover.
Band FreeBand(const Actor& views, const std::vector<Actor>& cells, const Actor& pointed) {
  Band free = BandOf(cells.empty() ? Actor(views["AllSlotsCells"]) : cells[0]);
  for (const Actor& cell : cells) free.Include(BandOf(cell));
  if (pointed) free.Include({BandOf(pointed).top - kPointerHeight, BandOf(pointed).bottom});
  return free;
}

}  // namespace

// A short screen has no room between the goal and the board. A player who chooses a match must see both.
SCRIPT(Tutorial_FadeWhenRead, Actor caption) {
  ScriptDelay(kReadingTime);
  FadeOut(caption, 250);
}

// The step has its `text`, and may have the views of the `cells` that it is about, a `slot` that plays a part, the
// actor that is `pointed` at, and what else it `shows`: "Board", "Everything", or a part of the heads-up display. The
// mascot joins in where it `celebrates`.
SCRIPT(Tutorial_ShowStep, Actor views, Value step) {
  const Actor pointed = step["pointed"];
  const Value shows = step["shows"];
  const bool isDimmed = shows != "Everything", showsBoard = shows == "Board" || !isDimmed;
  std::vector<Actor> cells;
  for (const Value& cell : As<std::vector<Value>>(step["cells"])) cells.push_back(cell);

  const Band free = showsBoard ? BandOf(views["AllBoardCells"]) : FreeBand(views, cells, pointed);
  const bool showsCells = showsBoard || free.top < BandOf(views["AllBoardCells"]).bottom;
  const bool celebrates = step["celebrates"] == true;
  const Actor caption = AddCaption(views, step["text"], free, !showsBoard, celebrates);  // above a board it must be low
  if (pointed && !views["ReelCircle"]) RunScriptWithParams(views.screen(), "PointOutTap", pointed);
  if (!isDimmed) {
    const Band box = BandOf(caption["backgroundLayer"]), hand = BandOf(views.screen().FindChild("TapHerePointer"));
    const double covered = std::max(0.0, box.bottom + kGap - hand.top);
    // Rather the goal, for that moment, than the hand, but for its wrist. At the board's top there is no room.
    const bool fitsAbove = covered <= box.top + 3 * kGap;
    const double move = fitsAbove ? -std::min(covered, box.top) : BandOf(pointed).bottom + kGap - box.top;
    caption.center = Point(caption.center) + Point{0, move};
    if (covered > 0 || box.bottom > free.top) caption.RunScript("Tutorial_FadeWhenRead");
  }
  views["FlashWord"].visible = false;  // it would cover the caption
  PlaceNextButton(views, caption, showsCells, shows == "TrickPanel");
  PlaceSkipButton(views, shows == "TrickPanel"              ? Actor(views["TrickPanel"])
                         : pointed && pointed["trickName"] ? pointed
                                                           : Actor());
  cells.insert(cells.end(), {pointed, Actor(step["slot"])});
  const Value shown = Table{{"caption", caption}, {"dim", isDimmed ? AddDim(views, cells, showsBoard) : Actor()}};
  if (const Actor raised = shows && !showsBoard ? views.FindChild(shows) : pointed; raised && !raised["cellPosition"]) {
    const std::optional<int> layer = raised.layer;
    shown.Set("raised", raised);
    shown.Set("layer", layer ? Value(*layer) : Value());
    raised.layer = kRaisedLayer;
  }
  step.Set("shown", shown);
}

SCRIPT(Tutorial_ClearStep, Actor views, Value step) {
  const Value shown = step["shown"];
  views.screen().RunScript("PointOutTap_stop");
  if (const Actor raised = shown["raised"]) raised.layer = As<std::optional<int>>(shown["layer"]);
  if (const Actor mascot = views["ReelCircle"]) mascot.RunScript("SlideSelf_ToBottom");
  const Actor caption = shown["caption"];
  caption.KillAllScripts();
  if (caption.visible) caption.RunScript("SlideSelf_To" + caption["side"].String());
  else caption.Destroy();
  if (const Actor dim = shown["dim"]) dim.RunScript("HideDimOverlay");
  PlaceSkipButton(views);
}
