/*
 * Small steps that scripts string together. MoveAndWait, Jolt and WhileItLives hold the calling
 * script until they are over, while RunAs starts a script of its own on an actor; MoveFlashWord
 * and WhileItLives are built on it.
 */
#include "App/Scripts/Play/Verbs.h"

#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Localization.h"
#include "OrvoEngine/Scripts/Script.h"
#include "OrvoEngine/Scripts/hgeparticle.h"

void ParticlesAt(const Actor& actor, Words effects, Point offset) {
  for (const char* effect : effects) FireParticle(actor, effect, Center, {}, offset);
}

void MoveAndWait(const Actor& actor, Point position, double milliseconds) {
  actor.SlideTo(position, milliseconds);
  ScriptDelay(milliseconds);
}

void Jolt(const Actor& actor, std::initializer_list<Leg> legs) {
  struct Picture {
    ~Picture() { actor->drawnOffset = {}; }  // also when the script is ended half-way
    Ref<ActorObject> actor;
  } picture{&actor.object()};
  // Each leg starts where the last one ended, the first at no offset. A leg of 0 milliseconds
  // draws nothing, but the next one still starts from its offset.
  Point from;
  for (const Leg& leg : legs) {
    for (double time = 0; time < leg.milliseconds;) {
      ScriptBreak();
      time += TICK_INTERVAL;
      // The cap makes a leg end exactly on its offset: with ticks of 30, a leg of 100 takes four
      // steps, and the last would otherwise reach 1.2 of the way.
      picture.actor->drawnOffset = from + (leg.offset - from) * std::min(time / leg.milliseconds, 1.0);
    }
    from = leg.offset;
  }
}

Point PlaceFor(const Actor& actor, Point global) { return actor.parent().GlobalToLocalCoord(global); }

Actor CellAt(const Actor& cells, int x, int y) {
  return cells.FindChild("BoardCell_" + std::to_string(x) + "_" + std::to_string(y), false);
}

std::vector<Actor> ViewsOnCells(const Actor& layer, std::string_view prefix) {
  std::vector<Actor> views = layer.children();
  std::erase_if(views, [prefix](const Actor& view) { return !ToText(view.name).starts_with(prefix); });
  return views;
}

bool HasSmallSpinButton() { return Config().Get("EnableSmallSpinButton") == true; }

void FlashWord(const Actor& views, Word word, double milliseconds, const char* edge) {
  RunScriptWithParams(views, "GoodJobWord", word.image, STRINGS(word.text), milliseconds, edge);
}

void MoveFlashWord(const Actor& views, const char* script) {
  const Actor word = views["FlashWord"];
  // The wait runs in a script on the word, so the caller goes on at once. The body outlives this
  // call and therefore captures by value.
  RunAs(word, script, [word, script] {
    WaitForScalingCompletion(word);
    FindScript(script).Call({word});
  });
}

Ref<ScriptObject> RunAs(const Actor& actor, const char* name, std::function<void()> body, const Value& tag) {
  if (!actor) return {};
  ScriptStart start{.script = MakeFunction(std::move(body)), .name = name};
  if (tag) start.tags = {tag};
  return ScriptObject::Start(actor.object(), std::move(start));
}

void WhileItLives(const Actor& actor, std::function<void()> body) {
  if (const Ref<ScriptObject> script = RunAs(actor, "WhileItLives", std::move(body))) AwaitEnd(script);
}
