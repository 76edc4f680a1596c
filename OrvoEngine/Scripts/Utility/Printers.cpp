// Prints records and actors for the developer's console.

#include <algorithm>
#include <iostream>
#include <set>

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Files.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Resource.h"

// Writes values, actors and global names out for someone at the console. Trees go through
// TreePrinter, which descends either by a record's own entries or by the keys that an object's
// templates name, and remembers what it has opened so that circles end. The AS_Print and
// PrintNames families write to standard output, while the tree printer and LogActorInfo write to
// the log. Functions that take an actor or a name resolve it through GetScriptObject first, and
// the short console forms only pass on to the longer ones.
MODULE(Utility)

FUNCTION(void, Print, Value value) { logprint(ToText(value)); }

namespace {

// A negative count is raised to 0, since converted to size_t it would become a huge length.
std::string Indent(int spaces) { return std::string(static_cast<size_t>(std::max(spaces, 0)), ' '); }

bool HasFields(const Value& value) { return value.IsRecord() || value.IsObject(); }

// Writes records and actors to the log as trees, each once.
class TreePrinter {
 public:
  // A function is called without arguments and its result printed in its place. Plain values take
  // one line; a value with `resources`, or failing that `class`, is printed by those templates,
  // and anything else by its own entries.
  void Print(const Value& value, int indent) {
    if (value.IsFunction()) return Print(value.Call({}), indent);
    if (!HasFields(value)) return LogLine(Indent(indent) + TextOf(value));
    const Value templates = value["resources"] ? value["resources"] : value["class"];
    if (templates) return PrintByTemplates(value, templates, ToText(value["name"] ? value["name"] : value), indent);
    PrintEntries(value, ToText(value["name"]), indent);
  }

  // By the keys that its templates name, with the values that it has itself.
  void PrintByTemplates(const Value& object, Value templates, const std::string& name, int indent) {
    // Templates may be missing, a single name or a list. Missing ones are looked up from the
    // object, and a single name becomes a list of one. A record for which no templates are left is
    // printed by its entries instead.
    if (templates.IsNone()) templates = GetFlattenedResourceList(object);
    if (templates.IsText()) templates = List{templates};
    if (templates.AsRecord().Length() == 0 && object.IsRecord()) return PrintEntries(object, name, indent);
    Open(object, name, indent);
    for (const Value& entry : templates.AsRecord().List()) {
      // An entry is a template's name or the template itself; what doesn't lead to a record is
      // skipped.
      const Value properties = entry.IsText() ? FindTemplate(entry) : entry;
      if (!properties.IsRecord()) continue;
      for (const auto& [key, value] : properties.AsRecord().Entries()) {
        // The template supplies the key and the object the value, so a value that the object has
        // changed shows as it is now. Functions are the exception: the template's own is shown.
        PrintField(key, value.IsFunction() ? value : object[key], indent + 4);
      }
    }
    LogLine(Indent(indent) + "}");
  }

 private:
  // The name of a global stands without quotes.
  static std::string TextOf(const Value& value) {
    return value.IsText() && Globals().Get(value).IsNone() ? Literal(value) : ToText(value);
  }

  static void PrintLine(const Value& key, const Value& value, int indent) {
    LogLine(Indent(indent) + "[" + ToText(key) + "] = " + TextOf(value) + ",");
  }

  void Open(const Value& value, const std::string& name, int indent) {
    // Marked before its contents are written, so a record that contains itself is found here on
    // the inner visit and goes out as one line instead of being opened without end.
    printed_.Set(value, true);
    LogLine(Indent(indent) + "[" + name + "] = \n" + Indent(indent) + "{");
  }

  void PrintEntries(const Value& record, const std::string& name, int indent) {
    Open(record, name, indent);
    for (const auto& [key, value] : record.AsRecord().Entries()) {
      // Only records are opened from here; an actor among the entries stays on one line, as does a
      // record already printed.
      if (value.IsRecord() && !printed_[value]) Print(value, indent + 4);
      else PrintLine(key, value, indent + 4);
    }
    LogLine(Indent(indent) + "}");
  }

  // Unlike PrintEntries this also opens actors, each by its own templates, under the key as its
  // heading.
  void PrintField(const Value& key, const Value& value, int indent) {
    if (!HasFields(value) || printed_[value]) return PrintLine(key, value, indent);
    PrintByTemplates(value, {}, ToText(key), indent);
    LogLine(Indent(indent) + ",");
  }

  // Belongs to one printer, and each call from a script makes a new printer, so nothing counts as
  // printed from an earlier call.
  const Value printed_ = new Record;
};

}  // namespace

FUNCTION(void, PrintRecursive, Value value, std::optional<int> indent) {
  TreePrinter().Print(value, indent.value_or(0));
}

FUNCTION(void, PrintRecursiveFromResourceKeys, Value object, Value templates, Value name, std::optional<int> indent) {
  TreePrinter().PrintByTemplates(object, templates, ToText(name ? name : object["name"]), indent.value_or(0));
}

// An object or record can supply its own form through a function `__serialize`, which gets the
// object as its argument; whatever it returns is passed on. Other values become text, and nothing
// stays nothing.
FUNCTION(Value, serialize, Value object) {
  if (object.IsNone()) return {};
  const Value own = HasFields(object) ? object["__serialize"] : Value();
  return own.IsFunction() ? own.Call({object}) : Value(ToText(object));
}

FUNCTION(void, SerializeUserData, Value) {}

namespace {

// One line: the properties of an actor that were asked for, "name" and "image" by default.
std::string PropertiesLine(const Value& object, const std::vector<Value>& names) {
  std::string line;
  for (const Value& name : names) {
    if (name.IsText()) line += " " + name.String() + "=" + Literal(object[name]);
  }
  return line;
}

// Entries that aren't objects are skipped. With ancestors, the parents follow each actor from the
// nearest outwards: the parent is indented by 4 spaces, its parent by 6, and so on until there is
// none above.
void PrintActors(const Value& actors, std::vector<Value> names, bool withAncestors) {
  if (actors.IsNone()) return;
  if (names.empty()) names = {"name", "image"};
  for (const Record::Entry& entry : actors.AsRecord().Entries()) {
    if (!entry.value.IsObject()) continue;
    std::cout << ToText(entry.key) << ":" << PropertiesLine(entry.value, names) << "\n";
    int indent = 4;
    for (Actor above = Actor(entry.value).parent(); withAncestors && above; above = above.parent(), indent += 2) {
      std::cout << Indent(indent) << PropertiesLine(above, names) << "\n";
    }
  }
}

// A nested record is written before the line of the key that holds it, one tab deeper: entries at
// level 0 get two tabs, those inside them three. `printed` is never reduced, so a record reached
// by several ways is expanded once, and circles end.
void PrintKeys(const Value& record, bool recursive, int level, std::set<const Record*>& printed) {
  printed.insert(record.RecordOrNull());
  for (const Record::Entry& entry : record.AsRecord().Entries()) {
    if (recursive && entry.value.IsRecord() && !printed.contains(entry.value.RecordOrNull())) {
      PrintKeys(entry.value, recursive, level + 1, printed);
    }
    std::cout << std::string(level + 2, '\t') << ToText(entry.key) << "\t\t\t\t" << ToText(entry.value) << "\n";
  }
}

void PrintSorted(const char* title, std::vector<std::string> names) {
  std::sort(names.begin(), names.end());
  std::cout << "    " << title << "\n";
  for (const std::string& name : names) std::cout << "        " << name << "\n";
}

}  // namespace

FUNCTION(void, AS_Print, Value actors, Rest names) { PrintActors(actors, names.values, false); }
FUNCTION(void, AS_Print2, Value actors, Rest names) { PrintActors(actors, names.values, true); }

// Recursion needs the value true itself. A negative level is raised to 0, which keeps the tab
// count in PrintKeys from going below 2.
FUNCTION(void, PrintNames, Value record, Value recursive, std::optional<int> level) {
  std::set<const Record*> printed;
  PrintKeys(record, recursive == Value(true), std::max(level.value_or(0), 0), printed);
}

FUNCTION(void, PrintGlobalNames, Value recursive) { PrintNames(&Globals(), recursive, 0); }

// `before` is keyed by the names that existed earlier, in the form that GetGlobalNames returns.
// Take that record, run the code in question, then pass it here: names found only in it are listed
// as deleted, names found only in the globals as added, both sorted.
FUNCTION(void, DiffGlobalNames, Value before) {
  std::vector<std::string> deleted, added;
  for (const Record::Entry& entry : before.AsRecord().Entries()) {
    if (!Globals().Get(entry.key)) deleted.push_back(ToText(entry.key));
  }
  for (const Record::Entry& entry : Globals().Entries()) {
    if (before[entry.key].IsNone()) added.push_back(ToText(entry.key));
  }
  std::cout << "Changes to global names:\n";
  PrintSorted("Deleted", deleted);
  PrintSorted("Added", added);
}

// An actor, or the first of that name on the current screen.
FUNCTION(Actor, GetScriptObject, Value actorOrName) {
  // What isn't text is taken to be the actor already and passed through. A name gives an empty
  // actor when there is no current screen, so callers have to test the result.
  if (!actorOrName.IsText()) return actorOrName;
  ScreenObject* const screen = CurrentScreenObject();
  return screen ? screen->FindChild(actorOrName, true) : nullptr;
}

// The properties are names, or pairs of a label and a name.
FUNCTION(void, LogActorInfo, Value actorOrName, Value properties) {
  const Actor actor = GetScriptObject(actorOrName);
  if (!actor) return LogLine("There is no actor " + Literal(actorOrName));
  if (properties.IsNone()) properties = List{"position", "size", "image", "visible", "alpha"};
  std::string line = actor.object().Text();
  for (const Value& entry : properties.AsRecord().List()) {
    // The pair {"pos", "position"} prints the property `position` after "pos="; a plain "alpha"
    // serves as both label and name.
    const Value label = entry.IsRecord() ? entry[1] : entry, name = entry.IsRecord() ? entry[2] : entry;
    line += " " + ToText(label) + "=" + Literal(actor[name]);
  }
  LogLine(line);
}

// What the game keeps on this machine.
FUNCTION(void, LogAPPDataCache) {
  for (const std::string& path : DataFiles()) LogLine(path);
}

// The stand-in for signing in fetches nothing of other players.
FUNCTION(void, LogAPPRemotePlayerCache) { LogLine("No other players are kept."); }

// Short forms for the console.
FUNCTION(void, lai, Value actorOrName, Value properties) { LogActorInfo(actorOrName, properties); }
FUNCTION(Actor, gso, Value actorOrName) { return GetScriptObject(actorOrName); }
FUNCTION(void, ladc) { LogAPPDataCache(); }
FUNCTION(void, larpc) { LogAPPRemotePlayerCache(); }

FUNCTION(void, laia, Value actorOrName) {
  // Each pair is a short label and the property that it stands for, which LogActorInfo splits
  // again.
  LogActorInfo(actorOrName, List{{"pos", "position"}, {"gpos", "globalPosition"}, {"size", "size"},
                                 {"ali", "alignment"}, {"aTo", "alignTo"}, {"aOff", "alignmentOffset"},
                                 {"lVis", "visible"}, {"z", "zorder"}});
}

// Moves an actor by a little.
FUNCTION(void, nud, Value actorOrName, double dx, double dy) {
  const Actor actor = GetScriptObject(actorOrName);
  if (!actor) return;
  // An actor without alignment moves by its position, an aligned one by its offset, so that its
  // alignment stays in force. With an offset of {6, 20}, a nudge of 1 and -2 gives {7, 18}.
  if (static_cast<Value>(actor.alignment) == NoAlignment) actor.position = actor.position + Point{dx, dy};
  else actor.alignmentOffset = actor.alignmentOffset + Point{dx, dy};
}
