/*
 * A library of helpers that scripts call by name: choosing values per device or setting, working
 * on records, drawing random numbers, bit arithmetic, and printing to the log or the standard
 * output. Most helpers stand alone and take what they need as arguments; the device choices also
 * read flags in the global `APP`, and the setting choices read the configuration. The functions
 * that walk nested records carry a set or map of records already met, so that circular data cannot
 * keep them running. That bookkeeping lives for one outer call only.
 */
#include "OrvoEngine/Scripts/Utility.h"

#include <algorithm>
#include <cmath>
#include <iostream>
#include <map>
#include <set>

#include "Host/Console/Console.h"
#include "Host/Core/Error.h"
#include "Host/Core/Format.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Core/Random.h"
#include "Host/Screen/ScreenObject.h"
#include "Host/System/Device.h"
#include "Host/System/Files.h"
#include "Host/System/Module.h"
#include "Host/System/Settings.h"
#include "OrvoEngine/Scripts/Resource.h"

MODULE(Utility)

// Values per device and per setting

namespace {

// A flag of `APP` shows one family's layout on another device.
bool Shows(const char* flag) { return static_cast<bool>(GlobalRecord("APP").Get(flag)); }

// The names under which the running device's value may stand, in the order in which they are tried.
std::vector<const char*> NamesForDevice() {
  // Order is priority. A plain Android phone without flags or notch yields "android", then
  // "iphone5", so a layout that has only an iPhone 5 value still finds one.
  std::vector<const char*> names;
  const auto add = [&](bool applies, std::initializer_list<const char*> more) {
    if (applies) names.insert(names.end(), more);
  };
  const bool android = IsAndroid() || Shows("useAndroidAssets");
  const bool iphone5 = Shows("useIPhone5AppAssets");
  const bool iphone = Shows("useIPhoneAppAssets");
  const bool ipad = Shows("useIPadAppAssets");
  // Short Android screens fall back on the iPad value, the others on that of the iPhone 5.
  add(android && IsAndroidShort(), {"androidShort", "android", "ipad"});
  // Must come before the general "android" entry, or a notch value would lose to it.
  add(android && !IsAndroidShort() && IsAndroidWithNotch(), {"androidNotch"});
  add(android && !IsAndroidShort(), {"android", "iphone5"});
  add(IsIPhoneX() || Shows("useIPhoneXAppAssets"), {"iphoneX"});
  add(IsIPhone6Plus() || Shows("useIPhone6PlusAppAssets"), {"iphone6Plus"});
  add(IsIPhone6() || Shows("useIPhone6AppAssets"), {"iphone6"});
  add(IsIPhone5() || iphone5, {"iphone5"});
  // The general iPhone flag means the iPhone 4 layout only while neither the iPad nor the iPhone 5
  // flag is set.
  add(IsIPhone4() || (iphone && !ipad && !iphone5), {"iphone4"});
  add(IsIPhone() || iphone, {"iphone"});
  // Tried before "ipad", which stays as the fallback when no half-size value is given.
  add((IsIPad() || ipad) && IsIPadHalfSizingActive(), {"ipad_half"});
  add(IsIPad() || ipad, {"ipad"});
  // These three flags take the "pc" value out of the choice on a computer. The Android flag does
  // not: there "pc" is still tried, after the Android names.
  add((IsMac() || IsWindows()) && !iphone5 && !iphone && !ipad, {"pc"});
  // Last, so it counts only if no name of the device gave a value.
  add(Use2XAppAssets(), {"scale2x"});
  return names;
}

// `find` gives what stands under a name; a value of false is passed over like a missing one.
template <class Find>
auto PickForDevice(Find find, decltype(find("")) otherwise) {
  // The first usable name wins, and `find` is not asked about later ones.
  for (const char* name : NamesForDevice()) {
    auto value = find(name);
    if (!value) continue;
    if (std::string_view(name) == "androidNotch") LogLine("Encountered androidNotch params");
    return value;
  }
  return otherwise;
}

// Compares with true itself instead of testing for any value that counts as true.
bool IsSwitchedOn(const char* setting) { return Config().Get(setting) == Value(true); }

}  // namespace

Node Layout(const PerDevice& values) {
  const std::pair<std::string_view, const Node*> rows[] = {
      {"iphone", &values.iphone}, {"iphone4", &values.iphone4}, {"iphone5", &values.iphone5},
      {"iphone6", &values.iphone6}, {"iphone6Plus", &values.iphone6Plus}, {"iphoneX", &values.iphoneX},
      {"ipad", &values.ipad}, {"ipad_half", &values.ipad_half}, {"android", &values.android},
      {"androidShort", &values.androidShort}, {"androidNotch", &values.androidNotch}, {"pc", &values.pc},
      {"scale2x", &values.scale2x},
  };
  // The result of the search is dereferenced without a test for the end, so every name that
  // NamesForDevice can return needs a row above.
  const auto find = [&](std::string_view name) {
    return *std::find_if(std::begin(rows), std::end(rows), [&](const auto& row) { return row.first == name; })->second;
  };
  return PickForDevice(find, values.otherwise);
}

// The script form of Layout: device values stand under their names, and the fallback is the first
// list element.
FUNCTION(Value, Layout, Value values) {
  return PickForDevice([&](std::string_view name) { return values[name]; }, values[1]);
}

// When both settings are on and both values are given, EnableSmallSpinButton wins. Unlike in
// Layout, a value of false is used here; only an absent one is passed over.
Node ConfigPick(const PerSetting& values) {
  if (IsSwitchedOn("EnableSmallSpinButton") && !values.EnableSmallSpinButton.IsNone()) {
    return values.EnableSmallSpinButton;
  }
  if (IsSwitchedOn("EnableCCLayout") && !values.EnableCCLayout.IsNone()) return values.EnableCCLayout;
  return values.otherwise;
}

FUNCTION(Value, ConfigPick, Value values) {
  // The order of this list is the priority and has to match the overload above.
  for (const char* setting : {"EnableSmallSpinButton", "EnableCCLayout"}) {
    if (IsSwitchedOn(setting) && !values[setting].IsNone()) return values[setting];
  }
  return values[1];
}

// Changes the height only; the width stays. Without a screen size the actor is left as it was.
FUNCTION(void, MatchHeightToScreen, Actor actor) {
  const Value screenSize = GlobalRecord("APP").Get("screenSize");
  if (screenSize.IsNone()) return LogLine("************* MatchHeightToScreen - no CurrentScreen");
  actor.size = {actor.width, As<Point>(screenSize).y};
}

// Records

FUNCTION(Value, GetParam, Value record, Value key, Value otherwise) {
  // A missing record is treated like a missing key. The test below is for truth, so a stored false
  // also gives `otherwise`.
  const Value value = record.IsNone() ? Value() : record[key];
  return value ? value : otherwise;
}

FUNCTION(int, GetTableCount, Value record) { return static_cast<int>(record.AsRecord().Count()); }

// Writes into a new record, leaving the arguments unchanged. Later records win: {a=1, b=2} joined
// with {a=3} gives {a=3, b=2}. Arguments that are not records are skipped.
FUNCTION(Value, JoinTables, Rest records) {
  const Value joined = new Record;
  for (const Value& record : records.values) {
    if (!record.IsRecord()) continue;
    for (const Record::Entry& entry : record.AsRecord().Entries()) joined.Set(entry.key, entry.value);
  }
  return joined;
}

// Appends instead of overwriting: {1, 2}, 5 and {3} give {1, 2, 5, 3}. Only the list part of a
// record is taken, so its keyed entries are left out.
FUNCTION(Value, MergeTables, Rest values) {
  const Value merged = new Record;
  for (const Value& value : values.values) {
    if (!value.IsRecord()) {
      if (!value.IsNone()) merged.AsRecord().Append(value);
      continue;
    }
    for (const Value& element : value.AsRecord().List()) merged.AsRecord().Append(element);
  }
  return merged;
}

namespace {

// Copies records. One that is met again within itself stands for its copy there, which ends circles.
class Copier {
 public:
  bool deep = true;
  // When off, a record used as a key stays the same record in the copy, so that it can still be
  // looked up with the original key.
  bool copiesKeys = true;
  // Called with each object that is met, its result taking the object's place. Without it, the
  // copy refers to the same objects.
  Value objectCopier;

  Value Copy(const Record& record) {
    if (const auto open = open_.find(&record); open != open_.end()) return open->second;
    // The copy is registered before its entries are filled, because an entry may lead back to this
    // record.
    const Value copy = open_[&record] = new Record;
    for (const auto& [key, value] : record.Entries()) copy.Set(copiesKeys ? CopyOf(key) : key, CopyOf(value));
    // Only records still being copied are remembered. One that two entries share without a circle
    // is therefore copied twice, and the copies are independent.
    open_.erase(&record);
    return copy;
  }

 private:
  Value CopyOf(const Value& value) {
    // With `deep` off, inner records are shared between original and copy.
    if (value.IsRecord() && deep) return Copy(value.AsRecord());
    return value.IsObject() && objectCopier ? objectCopier.Call({value}) : value;
  }

  std::map<const Record*, Value> open_;
};

}  // namespace

// A deep copy made here also copies records used as keys; DeepCopy keeps those keys as they are.
FUNCTION(Value, CopyTable, Value record, bool deep, Value objectCopier) {
  Copier copier;
  copier.deep = deep;
  copier.objectCopier = objectCopier;
  return copier.Copy(record.AsRecord());
}

FUNCTION(Value, DeepCopy, Value value) {
  Copier copier;
  copier.copiesKeys = false;
  return value.IsRecord() ? copier.Copy(value.AsRecord()) : value;
}

namespace {

// Merges in place, level by level: {size={w=1, h=2}} customized with {size={h=5}} becomes
// {size={w=1, h=5}}. `open` holds the customizations being applied further up, so one that
// contains itself is not entered again.
void Customize(Record& record, const Record& customizations, std::set<const Record*>& open) {
  if (!open.insert(&customizations).second) return;
  for (const auto& [key, value] : customizations.Entries()) {
    Record* const own = record.GetOwn(key).RecordOrNull();
    // Only two records are merged. In any other case the new value replaces the old one, as a
    // copy, so that later changes to the result do not reach the customizations.
    if (own && value.IsRecord()) Customize(*own, value.AsRecord(), open);
    else record.Set(key, DeepCopy(value));
  }
  open.erase(&customizations);
}

}  // namespace

FUNCTION(Value, CustomizeObject, Value record, Value customizations) {
  // Merging happens in a deep copy, which keeps the given record and its inner records unchanged.
  const Value result = CopyTable(record, true);
  std::set<const Record*> open;
  Customize(result.AsRecord(), customizations.AsRecord(), open);
  return result;
}

namespace {

class Comparison {
 public:
  // Compares by content, whatever the order of the entries. Values that are not both records are
  // left to their own comparison.
  bool Equal(const Value& a, const Value& b) {
    if (!a.IsRecord() || !b.IsRecord()) return a == b;
    // A record met before equals only its partner from then, which ends cycles and keeps shared parts shared.
    if (const auto met = partners_.find(&a.AsRecord()); met != partners_.end()) return met->second == &b.AsRecord();
    // Noted before the entries are compared, since these may lead back to the same pair.
    partners_[&a.AsRecord()] = &b.AsRecord();
    // With equal counts and every entry of `a` paired with a different one of `b`, nothing in `b`
    // can be left over.
    if (a.AsRecord().Count() != b.AsRecord().Count()) return false;
    // The entries of `b` that have no partner yet. Each is removed once matched, so two entries of
    // `a` cannot claim the same one.
    std::vector<Record::Entry> open = b.AsRecord().Entries();
    for (const Record::Entry& entry : a.AsRecord().Entries()) {
      const auto partner = std::ranges::find_if(open, [&](const auto& other) { return Matches(entry, other); });
      if (partner == open.end()) return false;
      open.erase(partner);
    }
    return true;
  }

 private:
  bool Matches(const Record::Entry& a, const Record::Entry& b) {
    // A plain key fits at most one entry of `b`, so a mismatch in its value decides the whole
    // comparison and no partners need restoring.
    if (!a.key.IsRecord()) return a.key == b.key && Equal(a.value, b.value);
    // A record used as a key may have to be tried against several entries. Pairs noted during a
    // failed try would spoil the next one, so they are put back.
    const auto before = partners_;
    if (Equal(a.key, b.key) && Equal(a.value, b.value)) return true;
    partners_ = before;  // only a guess
    return false;
  }

  std::map<const Record*, const Record*> partners_;
};

}  // namespace

FUNCTION(bool, DeepEquals, Value a, Value b) { return Comparison().Equal(a, b); }

// Finds the first key that holds the value, by plain comparison and not by DeepEquals. Without a
// match the result is none.
FUNCTION(Value, FindTableValue, Value record, Value value) {
  for (const Record::Entry& entry : record.AsRecord().Entries()) {
    if (entry.value == value) return entry.key;
  }
  return {};
}

namespace {

// Empties inner records before the entry that leads to them is cleared. The path grows by one
// bracketed key per level, and each record is told its own path once its entries are gone.
void Invalidate(Record& record, const std::string& path, std::set<const Record*>& open) {
  // A record that contains itself is already open further up and is finished there.
  if (!open.insert(&record).second) return;
  for (const Record::Entry& entry : record.Entries()) {
    if (entry.value.IsRecord()) Invalidate(entry.value.AsRecord(), path + "[" + Literal(entry.key) + "]", open);
    record.Set(entry.key, {});
  }
  record.Invalidate(path);
  open.erase(&record);
}

}  // namespace

FUNCTION(void, InvalidateTable, Value record) {
  std::set<const Record*> open;
  Invalidate(record.AsRecord(), "", open);
}

// Numbers start at 1 and end at the first gap: with Player1, Player2 and Player4, the list holds
// two actors. The format must give a different name for each number, or the search would not end.
FUNCTION(Value, BuildChildList, Actor actor, std::string format) {
  const Value list = new Record;
  for (int number = 1;; ++number) {
    const Actor child = actor.FindChild(Format(format, {number}));
    if (!child) return list;
    list.AsRecord().Append(child);
  }
}

// Keeps the keys and puts 1 in place of each value, so the result does not hold on to the values.
FUNCTION(Value, GetNames, Value record) {
  const Value names = new Record;
  for (const Record::Entry& entry : record.AsRecord().Entries()) names.Set(entry.key, 1);
  return names;
}

// Taken before some step, this is the record that DiffGlobalNames expects afterwards.
FUNCTION(Value, GetGlobalNames) { return GetNames(&Globals()); }

// Changes `target` itself. A single value is appended, none is ignored, and a record adds its list
// elements at the end while its keyed entries overwrite those of the same key.
FUNCTION_OF(table, void, insertall, Value target, Value source) {
  Record& into = target.AsRecord();
  const Record* record = source.RecordOrNull();
  if (!record) {
    if (!source.IsNone()) into.Append(source);
    return;
  }
  // Loops over a copy of the list, because source and target may be the same record and appending
  // would change the list during the loop.
  for (const Value& element : std::vector(record->List())) into.Append(element);
  for (const Record::Entry& entry : record->KeyedEntries()) into.Set(entry.key, entry.value);
}

FUNCTION_OF(table, Value, shuffle, Value list) {
  Record& record = list.AsRecord();
  // Works from the end: position i swaps with a random one from 1 to i, then stays fixed. i itself
  // must be in the range, so that an element can keep its place. The list is shuffled in place,
  // and lists of length 0 or 1 are left alone.
  for (int i = static_cast<int>(record.Length()); i >= 2; --i) {
    const int k = RandomInteger(1, i);
    const Value moved = record.At(i);
    record.Set(i, record.At(k));
    record.Set(k, moved);
  }
  return list;
}

// Kinds

FUNCTION(bool, IsTable, Value value) { return value.IsRecord(); }
FUNCTION(bool, IsNil, Value value) { return value.IsNone(); }
FUNCTION(bool, IsNumber, Value value) { return value.IsNumber(); }
FUNCTION(bool, IsString, Value value) { return value.IsText(); }
FUNCTION(bool, IsFunction, Value value) { return value.IsFunction(); }
FUNCTION(bool, IsUserdata, Value value) { return value.IsObject(); }
FUNCTION(bool, IsUserData, Value value) { return value.IsObject(); }
FUNCTION(bool, IsBoolean, Value value) { return value.kind() == Kind::Boolean; }

// Chance

FUNCTION(Value, RandomArrayElement, Value list) {
  // Do_RandSelect needs at least one element, so anything else is answered with none here.
  return list.IsRecord() && list.AsRecord().Length() > 0 ? Do_RandSelect(list) : Value();
}

// Returns a function that draws a new number with each call, both ends included. Wrong bounds are
// reported here, when it is made, and not at the first draw.
FUNCTION(Value, Range, int from, int to) {
  if (from > to) throw Error("Range: " + std::to_string(from) + " is above " + std::to_string(to));
  return MakeFunction([from, to] { return RandomInteger(from, to); });
}

FUNCTION(double, Do_RangeF, double a, double b) { return RandomReal(a, b); }

// The delayed form of Do_RangeF: the number is drawn when the returned function is called.
FUNCTION(Value, RangeF, double a, double b) {
  return MakeFunction([a, b] { return RandomReal(a, b); });
}

// List positions count from 1, so the draw runs from 1 to the length. The list must not be empty.
FUNCTION(Value, Do_RandSelect, Value list) {
  return list.AsRecord().At(RandomInteger(1, static_cast<int>(list.AsRecord().Length())));
}

FUNCTION(Value, RandSelect, Value list) {
  return MakeFunction([list] { return Do_RandSelect(list); });
}

// The number of faces is the first list element: {6} gives 1 to 6.
FUNCTION(int, Dice, Value faces) { return RandomInteger(1, faces[1].Integer()); }

// Numbers, bits and texts

FUNCTION(double, Round, double number) { return std::floor(number + 0.5); }
// Rounds the quotient down, so the result takes the sign of the divisor: for -1 and 5 it is -1 - 5
// * (-1) = 4. HasBit relies on this.
FUNCTION(double, Modulus, double number, double divisor) { return number - divisor * std::floor(number / divisor); }
FUNCTION(bool, NearlyEquals, double a, double b) { return std::abs(a - b) < 0.00001; }
// Places count from 1: place 1 gives 1, place 4 gives 8.
FUNCTION(double, Bit, double place) { return std::exp2(place - 1); }
// `bit` is the value from Bit, not the place. For 13 and 4, the rest by 8 is 5, which is at least
// 4, so the bit is set; for 10 and 4, the rest is 2 and it is not.
FUNCTION(bool, HasBit, double number, double bit) { return Modulus(number, 2 * bit) >= bit; }
// Adding is right only while the bit is clear. With 5 and 4, a blind sum would give 9 and carry
// into the next bit.
FUNCTION(double, SetBit, double number, double bit) { return HasBit(number, bit) ? number : number + bit; }
FUNCTION(double, ClearBit, double number, double bit) { return HasBit(number, bit) ? number - bit : number; }

FUNCTION(std::string, trim, std::string text) {
  constexpr const char* space = " \t\n\r\v\f";
  const size_t first = text.find_first_not_of(space);
  // A text of nothing but space has no first position and must be answered before the subtraction.
  // For "  ab ", first is 2 and last is 3, so the length is 3 - 2 + 1 = 2.
  return first == text.npos ? "" : text.substr(first, text.find_last_not_of(space) - first + 1);
}

FUNCTION(bool, StringEndsWith, std::string text, std::string suffix) { return text.ends_with(suffix); }

// Running code

FUNCTION(Value, ExecuteInline, Value function) { return function.Call({}); }

// All that is known of the calls that led here.
FUNCTION(std::string, errorhandler) {
  const ScriptObject* script = ScriptObject::Current();
  return script ? "in the script " + script->name : "outside any script";
}

// Runs a function, or a text as console lines; other kinds do nothing. The caller gets none on
// success and the message on failure, after it has been logged, so a standard exception does not
// travel further.
FUNCTION(Value, DoScriptText, Value code) {
  try {
    if (code.IsFunction()) code.Call({});
    if (code.IsText()) RunConsoleLines(code.String());
    return {};
  } catch (const std::exception& error) {
    LogLine(error.what());
    LogLine(errorhandler());
    return error.what();
  }
}

FUNCTION(void, erroroutput, std::string error) { LogLine(error); }

// Whoever can call this runs already, so there is nothing to resume.
FUNCTION(void, DoCoResume, Value) {}

// Printers for the developer's console

FUNCTION(void, Print, Value value) { logprint(ToText(value)); }

namespace {

// A negative count becomes 0; converted to size_t directly, it would turn into a huge length.
std::string Indent(int spaces) { return std::string(static_cast<size_t>(std::max(spaces, 0)), ' '); }

bool HasFields(const Value& value) { return value.IsRecord() || value.IsObject(); }

// Writes records and actors to the log as trees, each once.
class TreePrinter {
 public:
  void Print(const Value& value, int indent) {
    // A function is called, and what it returns is printed in its place.
    if (value.IsFunction()) return Print(value.Call({}), indent);
    if (!HasFields(value)) return LogLine(Indent(indent) + TextOf(value));
    // "resources" takes precedence over "class". Without either, the record's own entries are
    // printed.
    const Value templates = value["resources"] ? value["resources"] : value["class"];
    if (templates) return PrintByTemplates(value, templates, ToText(value["name"] ? value["name"] : value), indent);
    PrintEntries(value, ToText(value["name"]), indent);
  }

  // By the keys that its templates name, with the values that it has itself.
  void PrintByTemplates(const Value& object, Value templates, const std::string& name, int indent) {
    // PrintField passes no templates, so the list is taken from the object itself.
    if (templates.IsNone()) templates = GetFlattenedResourceList(object);
    if (templates.IsText()) templates = List{templates};
    // A record without templates still has entries to show. An object has none to list and gets an
    // empty pair of braces.
    if (templates.AsRecord().Length() == 0 && object.IsRecord()) return PrintEntries(object, name, indent);
    Open(object, name, indent);
    for (const Value& entry : templates.AsRecord().List()) {
      // A text names a template to look up; a record serves as the properties directly. Whatever
      // gives no record is skipped.
      const Value properties = entry.IsText() ? FindTemplate(entry) : entry;
      if (!properties.IsRecord()) continue;
      for (const auto& [key, value] : properties.AsRecord().Entries()) {
        // Functions are shown as the template has them, other values as the object has them now.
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
    // Marked before the fields are printed, so that a field leading back here becomes a single
    // line instead of another tree.
    printed_.Set(value, true);
    LogLine(Indent(indent) + "[" + name + "] = \n" + Indent(indent) + "{");
  }

  void PrintEntries(const Value& record, const std::string& name, int indent) {
    Open(record, name, indent);
    for (const auto& [key, value] : record.AsRecord().Entries()) {
      if (value.IsRecord() && !printed_[value]) Print(value, indent + 4);
      else PrintLine(key, value, indent + 4);
    }
    LogLine(Indent(indent) + "}");
  }

  void PrintField(const Value& key, const Value& value, int indent) {
    if (!HasFields(value) || printed_[value]) return PrintLine(key, value, indent);
    PrintByTemplates(value, {}, ToText(key), indent);
    LogLine(Indent(indent) + ",");
  }

  // The records and objects already opened, kept for the whole run of one printer. PrintRecursive
  // makes a new printer each time, so nothing carries over between calls.
  const Value printed_ = new Record;
};

}  // namespace

FUNCTION(void, PrintRecursive, Value value, std::optional<int> indent) {
  TreePrinter().Print(value, indent.value_or(0));
}

// `templates` chooses which keys are shown; if absent, they come from the object. Without a name,
// the object's own is used.
FUNCTION(void, PrintRecursiveFromResourceKeys, Value object, Value templates, Value name, std::optional<int> indent) {
  TreePrinter().PrintByTemplates(object, templates, ToText(name ? name : object["name"]), indent.value_or(0));
}

// An object's own `__serialize` function takes precedence and receives the object as its argument;
// otherwise the plain text form is used. None stays none.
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

void PrintActors(const Value& actors, std::vector<Value> names, bool withAncestors) {
  if (actors.IsNone()) return;
  if (names.empty()) names = {"name", "image"};
  for (const Record::Entry& entry : actors.AsRecord().Entries()) {
    if (!entry.value.IsObject()) continue;
    std::cout << ToText(entry.key) << ":" << PropertiesLine(entry.value, names) << "\n";
    int indent = 4;
    // Climbs from the parent to the topmost ancestor, indenting by 4, 6, 8 and so on.
    for (Actor above = Actor(entry.value).parent(); withAncestors && above; above = above.parent(), indent += 2) {
      std::cout << Indent(indent) << PropertiesLine(above, names) << "\n";
    }
  }
}

void PrintKeys(const Value& record, bool recursive, int level, std::set<const Record*>& printed) {
  // `printed` is shared by all levels and never cleared, so a record is expanded once even if
  // several keys lead to it.
  printed.insert(record.RecordOrNull());
  for (const Record::Entry& entry : record.AsRecord().Entries()) {
    if (recursive && entry.value.IsRecord() && !printed.contains(entry.value.RecordOrNull())) {
      // The inner keys are written before the line of the key that holds them, one tab deeper.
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

FUNCTION(void, PrintNames, Value record, Value recursive, std::optional<int> level) {
  std::set<const Record*> printed;
  // Only true itself turns recursion on. The level is kept from going below 0 because it becomes a
  // count of tabs.
  PrintKeys(record, recursive == Value(true), std::max(level.value_or(0), 0), printed);
}

FUNCTION(void, PrintGlobalNames, Value recursive) { PrintNames(&Globals(), recursive, 0); }

// `before` is a record with the earlier names as keys, as GetGlobalNames returns it. Its values
// are not compared, so a global that merely got a new number is not listed.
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
  // Anything but a text is taken as the actor itself. A name gives no actor when there is no
  // current screen.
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
    // A pair {"pos", "position"} prints the actor's position under the label pos; a plain name is
    // its own label.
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
  LogActorInfo(actorOrName, List{{"pos", "position"}, {"gpos", "globalPosition"}, {"size", "size"},
                                 {"ali", "alignment"}, {"aTo", "alignTo"}, {"aOff", "alignmentOffset"},
                                 {"lVis", "visible"}, {"z", "zorder"}});
}

// Moves an actor by a little.
FUNCTION(void, nud, Value actorOrName, double dx, double dy) {
  const Actor actor = GetScriptObject(actorOrName);
  if (!actor) return;
  // An actor without alignment is moved by its position, an aligned one by its offset. With dx 2,
  // an offset of {0, -45} becomes {2, -45} and the alignment is kept.
  if (static_cast<Value>(actor.alignment) == NoAlignment) actor.position = actor.position + Point{dx, dy};
  else actor.alignmentOffset = actor.alignmentOffset + Point{dx, dy};
}
