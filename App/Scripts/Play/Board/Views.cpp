// Small things that the board's animations do to views.

#include <algorithm>

#include "App/Scripts/Play/Board/Board.h"
#include "App/Scripts/Play/Splashes.h"
#include "App/Scripts/Play/Verbs.h"
#include "Host/Actor/Actor.h"
#include "Host/Core/Globals.h"
#include "OrvoEngine/Scripts/Scaler.h"
#include "OrvoEngine/Scripts/Script.h"

// Helpers for flags, scales, children, places and scores, which the animations call on views. The
// scale helpers share `restScale`: GrowRestScale changes it, and PopToRest leaves from it and
// comes back to it. Most of them start a change and return, but PopToRest holds the calling script
// until the pop is over.
bool HasAny(const Actor& view, Words flags) {
  return std::ranges::any_of(flags, [&](const char* flag) { return static_cast<bool>(view[flag]); });
}

// Reads and clears in one go, so a second call gives false until somebody sets the flag again.
bool TakeFlag(const Actor& view, const char* flag) {
  if (!view[flag]) return false;
  view[flag] = false;
  return true;
}

// Pops and pulses overlap, so the scale to which a piece returns is kept apart from the one that it has.
Point RestScale(const Actor& view) {
  const double scale = view["restScale"] ? view["restScale"].Number() : 1;
  return {scale, scale};
}

void GrowRestScale(const Actor& view, double factor, double milliseconds) {
  // Growth builds on the stored scale and not on the one in view, so it is right even in the
  // middle of a pop: growing twice by 1.2 gives 1.44.
  view["restScale"] = RestScale(view).x * factor;
  ScaleTo(view, RestScale(view), milliseconds);
}

void PopToRest(const Actor& view, Point factors, double out, double back) {
  ScaleTo(view, RestScale(view) * factors, out);
  ScriptDelay(out);
  // RestScale is read anew for the way back, so a growth during the wait is kept. With a rest of
  // 1.2 and factors of {1, 1.8}, the view goes to {1.2, 2.16} and back to {1.2, 1.2}.
  ScaleTo(view, RestScale(view), back);
  ScriptDelay(back);
}

void ApplyLook(const Actor& view, const std::string& kind) {
  view.ApplyProperties(Resource("Gems_" + kind + "GamePieceView"));
}

void ShowChildren(const Actor& view, Words names, bool shown) {
  for (const char* name : names) {
    if (view[name]) view[name].visible = shown;
  }
}

void ShowAuras(const Actor& view, bool shown) {
  for (const char* aura : kAuras) ShowChildren(view, {aura}, shown);
}

void DestroyChild(const Actor& view, const char* name) {
  if (const Actor child = view.FindChild(name, false)) child.Destroy();
}

void MoveToParent(const Actor& actor, const Actor& parent) {
  // Taken before the actor leaves its parent, and set again under the new one, so that it doesn't
  // jump on the screen.
  const Point center = actor.GetGlobalCenterPoint();
  actor.parent().RemoveChild(actor);
  parent.AddChild(actor);
  actor.SetGlobalPoint(Center, center);
}

void SlideCenterTo(const Actor& view, Point global, double milliseconds) {
  // SlideTo is given the upper left corner, hence half the size is taken off: a centre at
  // (200,100) and a size of 80 by 60 give (160,70).
  view.SlideTo(PlaceFor(view, global) - Point(view.size) * 0.5, milliseconds);
}

void CopySplashIcons(const Actor& from, const Actor& to) {
  for (const Splash& splash : kSplashKinds) {
    if (!from[splash.decoration]) continue;
    for (const char* part : {splash.decoration, splash.aura}) to[part] = Resource(part);
  }
}

void AddScore(const Actor& views, double points) {
  const Actor label = views["ScoreContainer"]["ScoreLabel"];
  label.Call("SetScore", {label.score + points, false});
}

namespace {

void FlashScore(const Actor& views, const Actor& view, double score, const Value& color) {
  // Switching the flashes off drops only the picture; PayBonus still adds the points.
  if (FindGlobal("GameUITweaks.enable_score_flashes") == Value(false)) return;
  RunScriptWithParams(views["AllScoreFlashes"], "RillaneScoreFlash", view.GetGlobalCenterPoint(), NumberText(score),
                      color);
}

}  // namespace

void DoRillaneScoreFlash(const Actor& views, const Actor& view, double score, int specialCount) {
  const Value color = view["matchColor"];
  FlashScore(views, view, score, color);
  if (specialCount <= 0) return;
  RunScriptWithParams(views["AllScoreFlashes"], "RillaneSpecialGemFlash", view.GetGlobalCenterPoint(), specialCount,
                      color, Value(view["specialType"]));
}

void PayBonus(const Actor& views, const Actor& view, double points) {
  FlashScore(views, view, points, "White");
  AddScore(views, points);
}

void SetDropDelay(const Actor& views, std::optional<double> milliseconds) {
  // No value clears the delay, whereas 0 is stored as a number.
  views["GlobalDropDelay"] = milliseconds ? Value(*milliseconds) : Value();
}
