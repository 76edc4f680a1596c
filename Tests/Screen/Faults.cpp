#include "Tests/Screen/Faults.h"

#include <algorithm>
#include <cmath>

#include "Host/Actor/Drawing.h"
#include "Host/Core/Format.h"
#include "Host/Graphics/Images.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/Widgets/ButtonObject.h"
#include "Host/Widgets/ScrollableAreaObject.h"

namespace {

// A text or a button, where the player sees it.
struct Piece {
  Actor actor;
  Rect place;

  bool IsText() const { return actor.object().actorClass->IsA(LabelObject::kClass); }
};

std::string Describe(const Actor& actor) {
  const std::string text = actor["text"] ? " \"" + ToText(actor["text"]) + "\"" : "";
  return actor.parent().object().Text() + "/" + ToText(actor.name) + text;
}

// Without the empty lines before and after it.
Rect PlaceOfText(const Actor& label) {
  const std::string text = label.text;
  const size_t above = text.find_first_not_of('\n'), below = text.size() - 1 - text.find_last_not_of('\n');
  const Rect all = label.GlobalRect();
  if (above + below == 0) return all;
  label.text = "x";
  const double line = label.height;
  label.text = text;
  const double room = all.size.y - line * static_cast<double>(above + below);
  return {all.position + Point{0, line * static_cast<double>(above)}, {all.size.x, std::max(room, 0.0)}};
}

bool IsWithin(Rect part, Rect whole) {
  const Point seen = part.Common(whole).size;
  return seen.x > part.size.x - 1 && seen.y > part.size.y - 1;
}

// Lines of text have some air above and below.
Rect WithoutAir(Rect text) { return {text.position + Point{0, text.size.y * 0.2}, text.size * Point{1, 0.6}}; }

// The air may be shared.
bool Overlap(Rect a, Rect b) {
  const Point common = a.Common(b).size;
  return common.x > 3 && common.y > 3;
}

// Of a list, the rows that are whole in view.
void Collect(const Actor& actor, std::vector<Piece>& pieces) {
  if (!actor.visible || actor.extraScale == Point{}) return;
  const bool isRow = actor.parent() && actor.parent().name == Value("scrollableBackground");
  if (isRow && !IsWithin(actor.GlobalRect(), actor.parent().parent().GlobalRect())) return;
  const ActorClass& kind = *actor.object().actorClass;
  if (kind.IsA(LabelObject::kClass) && !std::string(actor.text).empty()) pieces.push_back({actor, PlaceOfText(actor)});
  if (kind.IsA(ButtonObject::kClass) && actor.object().ImageFrameCount() > 0) {
    pieces.push_back({actor, actor.GlobalRect()});
  }
  for (const Actor& child : actor.children()) Collect(child, pieces);
}

// A button's own text, or that of a badge on it.
bool LiesOn(const Piece& piece, const Piece& holder) {
  if (holder.IsText()) return false;
  const Actor parent = piece.actor.parent();
  return parent == holder.actor || (parent.parent() == holder.actor && IsWithin(piece.place, holder.place));
}

// What a template holds until it is filled, a format that was never filled, or a key such as "Shop.Confirm".
bool IsPlaceholder(const std::string& text) {
  for (const char* whole : {"???", "-1", "000", "Title", "test text"}) {
    if (text == whole) return true;
  }
  for (const char* part : {"%s", "%d", "%1%", "${"}) {
    if (text.find(part) != text.npos) return true;
  }
  const size_t dot = text.find('.');
  return dot != text.npos && text.find(' ') == text.npos && text[dot + 1] >= 'A' && text[dot + 1] <= 'Z';
}

bool IsBelow(const Actor& actor, const Actor& root) {
  for (Actor above = actor; above; above = above.parent()) {
    if (above == root) return true;
  }
  return false;
}

// A list tells by a row that is cut off at its lower edge that there are more.
bool HidesThatItGoesOn(const Actor& area) {
  constexpr double kCut = 8;
  auto& list = static_cast<ScrollableAreaObject&>(area.object());
  const double bottom = list.Height() - list.ScrollPosition().y;
  if (list.verticalScrollLocked || list.ContentSize().y < bottom + kCut) return false;
  return std::ranges::none_of(Actor(list.Content()).children(), [&](const Actor& row) {
    return row.visible && row.position.y + kCut <= bottom && row.position.y + row.height >= bottom + kCut;
  });
}

// Glows and sparkles turn, or only add light.
bool IsLight(const ActorObject& actor) { return actor.additive || actor.Rotation().degrees != 0; }

// Whether its own picture lies there, though it may be clear at that point.
bool LiesAt(const ActorObject& actor, Point at) {
  constexpr double kFaint = 0.3;
  const bool hasPicture = actor.ImageFrameCount() > 0 || (actor.Image().IsNone() && !actor.ColorValue().IsNone());
  const double alpha = actor.Alpha() / 255 * actor.FadeFactor();
  return hasPicture && !IsLight(actor) && alpha >= kFaint && actor.CollidesWithGlobalPoint(at);
}

bool ShowsAt(const ActorObject& actor, Point at) {
  if (!LiesAt(actor, at)) return false;
  if (actor.ImageFrameCount() == 0) return true;
  const Point size = actor.Size();
  return IsOpaqueAt(FindImage(actor.Image().String()), 0, actor.ToLocal(at) * Point{1 / size.x, 1 / size.y});
}

class Inspection {
 public:
  explicit Inspection(const Actor& front) : front_(front) {
    Collect(front_, pieces_);
    LookAtLists(front_);
    if (pieces_.empty()) Blame("There is nothing to see.");
    for (auto piece = pieces_.begin(); piece != pieces_.end(); ++piece) {
      LookAt(*piece);
      for (auto before = pieces_.begin(); before != piece; ++before) Compare(*piece, *before);
    }
  }

  std::vector<std::string> faults;

 private:
  void Blame(const char* format, std::vector<Value> what = {}) { faults.push_back(Format(format, what)); }

  void LookAtLists(const Actor& actor) {
    if (!actor.visible) return;
    const bool isList = actor.object().actorClass->IsA(ScrollableAreaObject::kClass);
    if (isList && HidesThatItGoesOn(actor)) Blame("%s doesn't show that it goes on.", {Describe(actor)});
    for (const Actor& child : actor.children()) LookAtLists(child);
  }

  void LookAt(const Piece& piece) {
    const std::string name = Describe(piece.actor);
    if (!IsWithin(piece.place, {{}, ScreenSize()})) Blame("%s is cut off by the screen's edge.", {name});
    if (piece.IsText()) Read(piece, name);
    else Reach(piece, name);
  }

  void Read(const Piece& text, const std::string& name) {
    const auto& label = static_cast<const LabelObject&>(text.actor.object());
    if (IsPlaceholder(ToText(text.actor["text"]))) Blame("%s is a placeholder.", {name});
    if (label.TextScale() < kSmallestText)
      Blame("%s is shrunk to %s.", {name, std::round(label.TextScale() * 100) / 100});
    LookInFront(text, name);
    LookBehind(text, name);
  }

  // What covers only one of two points above each other may be a stroke through it, when it is the dialog's own.
  void LookInFront(const Piece& text, const std::string& name) {
    const Rect letters = WithoutAir(text.place);
    for (const double part : {0.05, 0.5, 0.95}) {
      const Point upper = letters.position + letters.size * Point{part, 0}, lower = upper + Point{0, letters.size.y};
      for (const Ref<ActorObject>& actor : FrontToBack(*CurrentScreenObject(), upper)) {
        if (Actor(actor) == text.actor) break;
        if (IsBelow(actor, text.actor)) continue;
        const int covered = ShowsAt(*actor, upper) + ShowsAt(*actor, lower);
        if (covered == 2 || (covered == 1 && !IsBelow(actor, front_))) {
          return Blame("%s is covered by %s.", {name, Describe(actor)});
        }
      }
    }
  }

  // Where there is a panel between it and the dialog, one holds all of it.
  void LookBehind(const Piece& text, const std::string& name) {
    const Rect letters = WithoutAir(text.place);
    const Point middle = letters.position + letters.size * 0.5;
    const std::vector<Ref<ActorObject>> actors = FrontToBack(*CurrentScreenObject(), middle);
    Actor tooSmall;
    for (auto behind = std::ranges::find(actors, &text.actor.object(), &Ref<ActorObject>::get); behind != actors.end();
         ++behind) {
      const Actor actor = *behind;
      if (actor == front_ || !IsBelow(actor, front_)) break;
      if (actor == text.actor || !LiesAt(actor.object(), middle)) continue;
      if (IsWithin(letters, actor.GlobalRect())) return;
      if (!tooSmall && ShowsAt(actor.object(), middle)) tooSmall = actor;
    }
    if (tooSmall) Blame("%s stands out over %s.", {name, Describe(tooSmall)});
  }

  // Who takes a tap on its middle?
  void Reach(const Piece& button, const std::string& name) {
    const auto& object = static_cast<const ButtonObject&>(button.actor.object());
    if (!object.rolloverable || !object.TakesClicks()) return;  // a part of the button below it, or a dead one
    const Point middle = button.actor.GetGlobalPoint("Center");
    for (const Ref<ActorObject>& actor : FrontToBack(*CurrentScreenObject(), middle)) {
      if (!IsWithinReach(*actor) || !actor->OnPointer({PointerEvent::Down, middle, {}})) continue;
      actor->OnPointer({PointerEvent::Cancel, middle, {}});
      if (!IsBelow(actor, button.actor)) Blame("A tap on %s reaches %s.", {name, Describe(actor)});
      return;
    }
    Blame("A tap on %s reaches nothing.", {name});
  }

  void Compare(const Piece& piece, const Piece& before) {
    if (LiesOn(piece, before) ? IsWithin(piece.place, before.place) : !Overlap(piece.place, before.place)) return;
    Blame("%s and %s overlap.", {Describe(piece.actor), Describe(before.actor)});
  }

  Actor front_;
  std::vector<Piece> pieces_;
};

}  // namespace

std::vector<std::string> FaultsOf(const Actor& dialog) { return Inspection(dialog).faults; }
