/*
 * Carries out what a handle to an actor does beyond its inline members. Questions mostly go
 * through object() and changes through Change(); both end in Member::Object, which turns the held
 * value into a living actor, a throwaway destroyed one, or an error. Searches that fail leave
 * their name and owner in `missing`, which that error quotes. Dialog calls are passed by name to
 * the actor's screen, and scripts are started with the actor as their first parameter.
 */
#include "Host/Actor/Actor.h"

#include "Host/Core/Error.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"

namespace {

// The last child that was looked for in vain, so that the error of using it can name it.
struct {
  Value name;
  Value owner;
} missing;

// Stands for a destroyed actor in one use, and is dropped with the next tick.
ActorObject& Empty() {
  const Ref<ActorObject> empty = new ActorObject;
  empty->Destroy();
  // The callback holds a second reference; without it the actor would be deleted on return and the
  // result would dangle.
  Clock::CallLater(0, [empty] {});
  return *empty;
}

// A search in a destroyed actor answers with that actor, so that using the result counts as use of
// a dead actor and not of a missing one.
Value Remember(const Value& name, ActorObject& owner) {
  if (!owner.IsAlive()) return &owner;
  missing = {name, &owner};
  return {};
}

Actor ScreenOf(const Actor& actor) {
  const Actor screen = actor.screen();
  if (screen.AsValue().IsNone()) throw Error(Literal(actor) + " is on no screen that could hold a dialog");
  return screen;
}

std::vector<Value> Tags(const Value& tag) { return tag.IsNone() ? std::vector<Value>() : std::vector{tag}; }

}  // namespace

namespace actor_details {

ActorObject& Member::Object() const {
  if (HostObject* object = self.ObjectOrNull()) {
    if (!object->IsAlive()) return Empty();
    // An object of another kind gives null here and falls through to the last error.
    if (auto* actor = dynamic_cast<ActorObject*>(object)) return *actor;
  }
  if (self.IsNone() && missing.owner.IsObject()) {
    throw Error("an actor was used that does not exist; the last one looked for was " + Literal(missing.name) + " in " +
                Literal(missing.owner));
  }
  throw Error("an actor was expected, not " + Literal(self));
}

ActorObject& Member::ObjectToChange() const {
  if (IsDestroyed()) {
    const ScriptObject* script = ScriptObject::Current();
    LogFault((script ? "The " + script->Text() : "Something") + " used the destroyed " + Literal(self) + ".");
  }
  return Object();
}

Value ReadNamed(const Member& member, const char* name) { return member.Object().Get(name); }

void WriteNamed(const Member& member, const char* name, const Value& value) {
  member.ObjectToChange().Set(name, value);
}

}  // namespace actor_details

// Asks the value directly, since object() would throw for a handle that holds nothing.
Actor::operator bool() const { return self_.IsObject() && self_.ObjectOrNull()->IsAlive(); }

ActorField Actor::operator[](const Value& key) const { return {*this, key}; }

Actor Actor::FindChild(const Value& name, bool recursive, bool onlyVisible) const {
  ActorObject& here = object();
  ActorObject* const child = here.FindChild(name, recursive, onlyVisible);
  return child ? Actor(child) : Actor(Remember(name, here));
}

Actor Actor::parent() const {
  ActorObject& here = object();
  return here.IsAlive() ? here.parent : &here;
}

Actor Actor::screen() const {
  ActorObject& here = object();
  return here.IsAlive() ? here.Screen() : &here;
}

std::vector<Actor> Actor::children() const {
  std::vector<Actor> children;
  for (const Ref<ActorObject>& child : object().Children()) children.push_back(child);
  return children;
}

void Actor::AddChild(const Actor& child) const { Change().AddChild(&child.Change()); }

void Actor::RemoveChild(const Actor& child) const { Change().RemoveChild(&child.Change()); }

Actor Actor::StartDialog(const Value& templateName, const Value& name, bool pausesGame) const {
  return ScreenOf(*this).Call("StartDialog", {templateName, name, pausesGame});
}

void Actor::StopDialog(const Value& nameOrDialog) const { ScreenOf(*this).Call("StopDialog", {nameOrDialog}); }

bool Actor::IsDialogDisplaying(const Value& nameOrDialog) const {
  // Takes object() and not the handle's own Call, so that merely asking about a destroyed actor
  // isn't logged.
  return ScreenOf(*this).object().Call("IsDialogDisplaying", {nameOrDialog}).first == true;
}

Actor Actor::GetTopDialog(const Value& name) const { return ScreenOf(*this).Call("GetTopDialog", {name}); }

void Actor::AddScript(const Value& script, const Value& tag) const {
  ScriptObject::Start(Change(), {.script = script, .parameters = {*this}, .tags = Tags(tag), .withNextTick = true});
}

void Actor::RunScript(const Value& script, const Value& tag) const {
  ScriptObject::Start(Change(), {.script = script, .parameters = {*this}, .tags = Tags(tag)});
}

int Actor::GetTaggedScriptCount(const Value& tag) const { return static_cast<int>(GetTaggedScripts(tag).size()); }

// Leaves out scripts that have ended but still stand in the list. The result is a separate list,
// so KillTaggedScripts can walk it even if Kill changes the actor's own.
std::vector<Ref<ScriptObject>> Actor::GetTaggedScripts(const Value& tag) const {
  std::vector<Ref<ScriptObject>> tagged;
  for (const Ref<ScriptObject>& script : object().scripts) {
    if (!script->HasEnded() && script->HasTag(tag)) tagged.push_back(script);
  }
  return tagged;
}

void Actor::KillTaggedScripts(const Value& tag) const {
  for (const Ref<ScriptObject>& script : GetTaggedScripts(tag)) script->Kill();
}

void Actor::KillAllScripts() const { object().KillScripts(); }

// Reads the value once, when the brackets are evaluated. If nothing is there the key is
// remembered, so view["ScoreLabel"].text = "12" without such a child throws an error naming
// ScoreLabel.
ActorField::ActorField(const Actor& owner, const Value& key)
    : Actor(owner.object().Get(key)), owner_(owner), key_(key) {
  if (AsValue().IsNone()) self_ = Remember(key, owner.object());
}

const ActorField& ActorField::operator=(const Value& value) const {
  // Only the owner changes; this object keeps the value it read before.
  Actor(owner_).Change().Set(key_, value);
  return *this;
}

ActorField::operator bool() const {
  return AsValue().IsObject() ? Actor::operator bool() : static_cast<bool>(AsValue());
}

Ref<ScriptObject> StartScript(const Actor& actor, const Value& script, std::vector<Value> arguments) {
  arguments.insert(arguments.begin(), actor);
  return ScriptObject::Start(actor.object(), {.script = script, .parameters = std::move(arguments)});
}

void AwaitScript(const Actor& actor, const Value& script, std::vector<Value> arguments) {
  AwaitEnd(StartScript(actor, script, std::move(arguments)));
}

Actor CreateInstance(const Value& properties) { return BuildActor(properties); }

Value Resource(std::string_view name) {
  const Value found = FindTemplate(name);
  if (found.IsNone()) throw Error("there is no template " + Literal(name));
  return found;
}

static const Publish publishing{{"CreateInstance", CreateInstance}};
