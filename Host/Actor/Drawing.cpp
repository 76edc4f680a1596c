/*
 * Flattens a tree of actors into one list from back to front. Drawing walks that list forwards and
 * the search for what lies under a point walks it backwards, so what is drawn last is found first.
 * A dialog gathers its subtree into layers of its own before these join the layers around it. The
 * items point at clip rectangles that the lister owns, so they are good only while it lives.
 */
#include "Host/Actor/Drawing.h"

#include <algorithm>
#include <deque>
#include <map>

#include "Host/Core/Guarded.h"
#include "Host/Graphics/Canvas.h"

namespace {

struct Item {
  ActorObject* actor;
  Transform toScreen;
  double fade;
  const Rect* clip;
};

// Dialogs lie in the order in which they were opened.
int ZOrder(const ActorObject& actor) { return actor.IsDialog() ? 0 : actor.zorder; }

bool IsTopmostDialog(const ActorObject& dialog) {
  if (!dialog.parent) return true;
  const auto& siblings = dialog.parent->Children();
  return std::find_if(siblings.rbegin(), siblings.rend(), [](auto& actor) { return actor->IsDialog(); })->get() ==
         &dialog;
}

// Lists a tree's visible actors from back to front.
class Lister {
 public:
  explicit Lister(ActorObject& root) { List(root); }

  std::vector<Item> items;

 private:
  void List(ActorObject& root) {
    Layers layers;
    Visit(root, Transform(), 1, 0, nullptr, layers);
    for (auto& [layer, of] : layers) items.insert(items.end(), of.begin(), of.end());
  }

  using Layers = std::map<int, std::vector<Item>>;

  void Visit(ActorObject& actor, const Transform& parentToScreen, double fade, int layer, const Rect* clip,
             Layers& layers) {
    if (!actor.Visible()) return;
    const Transform toScreen = parentToScreen * Transform::Move(actor.drawnOffset) * actor.ToParent();
    // The actor's own factor is multiplied in when it is listed. With a fade of 0.5 and a factor
    // of 0.5 the actor gets 0.25, and its children get 0.25 if the fade covers them, else 0.5.
    const double childrenFade = actor.FadeCoversChildren() ? fade * actor.FadeFactor() : fade;
    if (actor.layer == kWindowLayer) clip = nullptr;
    // The rectangle clips the actor itself as well. A deque keeps its elements in place as it
    // grows at the end, so the pointers in earlier items stay valid.
    if (actor.clipsChildren) clip = &clips_.emplace_back(clip ? clip->Common(actor.GlobalRect()) : actor.GlobalRect());
    if (!actor.IsDialog()) {
      return VisitInLayer(actor, toScreen, fade, childrenFade, actor.layer.value_or(layer), clip, layers);
    }
    Layers own;
    VisitInLayer(actor, toScreen, fade, childrenFade, 0, clip, own);
    const bool isTopmost = IsTopmostDialog(actor);
    for (auto& [ownLayer, of] : own) {
      // Several layers may fall together here. They are appended from the lowest up, so the
      // dialog's inner order survives.
      std::vector<Item>& place = layers[isTopmost ? std::max(ownLayer, LayerOfTopmostDialog(actor)) : kDialogLayer];
      place.insert(place.end(), of.begin(), of.end());
    }
  }

  void VisitInLayer(ActorObject& actor, const Transform& toScreen, double fade, double childrenFade, int layer,
                    const Rect* clip, Layers& layers) {
    std::vector<ActorObject*> children;
    children.reserve(actor.Children().size());
    for (const Ref<ActorObject>& child : actor.Children()) children.push_back(child.get());
    // Stable, so that siblings of equal z-order keep their order in the parent's list.
    std::stable_sort(children.begin(), children.end(), [](auto* a, auto* b) { return ZOrder(*a) < ZOrder(*b); });
    const auto front = std::find_if(children.begin(), children.end(), [](auto* child) { return ZOrder(*child) >= 0; });
    for (auto child = children.begin(); child != front; ++child) {
      Visit(**child, toScreen, childrenFade, layer, clip, layers);
    }
    layers[layer].push_back({&actor, toScreen, fade * actor.FadeFactor(), clip});
    for (auto child = front; child != children.end(); ++child) {
      Visit(**child, toScreen, childrenFade, layer, clip, layers);
    }
  }

  std::deque<Rect> clips_;
};

}  // namespace

int LayerOfTopmostDialog(const ActorObject& dialog) { return std::max(dialog.layer.value_or(0), kDialogLayer); }

void DrawTree(ActorObject& root, Canvas& canvas) {
  const Lister lister(root);
  for (const Item& item : lister.items) {
    const double alpha = item.actor->Alpha() / 255 * item.fade;
    // Transparent actors are skipped only here; FrontToBack still lists them.
    if (alpha <= 0) continue;
    if (item.clip) canvas.PushClip(*item.clip);
    Guarded("The picture of", item.actor, [&] {
      item.actor->DrawSelf(
          canvas, item.toScreen, {item.actor->Tint(), alpha, item.actor->additive, item.actor->smoothImage});
    });
    if (item.clip) canvas.PopClip();
  }
}

std::vector<Ref<ActorObject>> FrontToBack(ActorObject& root, Point at) {
  const Lister lister(root);
  std::vector<Ref<ActorObject>> actors;
  for (auto item = lister.items.rbegin(); item != lister.items.rend(); ++item) {
    // Only the clip is tested, not whether the actor itself covers the point.
    if (!item->clip || item->clip->Contains(at)) actors.push_back(item->actor);
  }
  return actors;
}
