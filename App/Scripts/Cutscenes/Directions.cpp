/*
 * Turns the phrases of a scene file into steps, cast names and points, and throws an Error at the
 * first phrase it cannot read. The readers share one method: TakeUntil and TakeEnding cut pieces
 * off a string_view, and what is left goes to the next reader. ReadDirections splits a line into
 * phrases, ReadDirection finds the verb by the phrase's ending, and ReadCastNames reads what
 * stands before it. Blanks are not trimmed, so separators have to be written exactly.
 */
#include "App/Scripts/Cutscenes/Directions.h"

#include <algorithm>
#include <charconv>

#include "App/Scripts/Cutscenes/Cast.h"
#include "App/Scripts/Cutscenes/Stage.h"
#include "Host/Core/Error.h"
#include "OrvoEngine/Scripts/Utility.h"

namespace {

// In milliseconds, for a direction without a time in brackets.
constexpr int kUsualTime = 250;

struct Verb {
  std::string_view ofOne, ofSeveral;
  SceneStep::Action action;
  const char* edge = "";
};

constexpr Verb kVerbs[] = {
    {"enters left",         "enter left",         SceneStep::Enter, "left"},
    {"enters right",        "enter right",        SceneStep::Enter, "right"},
    {"enters above",        "enter above",        SceneStep::Enter, "top"},
    {"enters below",        "enter below",        SceneStep::Enter, "bottom"},
    {"leaves left",         "leave left",         SceneStep::Leave, "left"},
    {"leaves right",        "leave right",        SceneStep::Leave, "right"},
    {"leaves above",        "leave above",        SceneStep::Leave, "top"},
    {"leaves below",        "leave below",        SceneStep::Leave, "bottom"},
    {"fades in",            "fade in",            SceneStep::FadeIn},
    {"fades out",           "fade out",           SceneStep::FadeOut},
    {"sparkles in",         "sparkle in",         SceneStep::SparkleIn},
    {"holds still",         "hold still",         SceneStep::HoldStill},
    {"bounces",             "bounce",             SceneStep::Bounce},
    {"puts the jar down",   "put the jar down",   SceneStep::PutJarDown},
    {"gathers butterflies", "gather butterflies", SceneStep::GatherButterflies},
};

// The keys that ReadPlace accepts before a place and hands to Layout.
constexpr std::string_view kDevices[] = {"iphone", "iphone4", "iphone5", "iphoneX", "ipad", "android", "pc"};

// Only makes the Error; the caller throws it.
Error NoSuch(const char* kind, std::string_view text) { return Error('"' + std::string(text) + "\" is no " + kind); }

std::optional<int> WholeNumber(std::string_view text) {
  int number = 0;
  // The number must fill the whole text. -100 is read, while 12x, an empty text and a number too
  // large for an int give nothing.
  const auto [end, problem] = std::from_chars(text.begin(), text.end(), number);
  return problem == std::errc() && end == text.end() ? std::optional(number) : std::nullopt;
}

bool TakeEnding(std::string_view& text, std::string_view ending) {
  // Leaves the text untouched if the ending does not fit, so callers can try one ending after
  // another.
  if (!text.ends_with(ending)) return false;
  text.remove_suffix(ending.size());
  return true;
}

// Of what stood in the brackets of "pause (500 ms)".
int ReadTime(std::string_view text) {
  std::string_view number = text;
  // A missing ending, a bad number and a negative one all come out below zero and share one Error.
  // A time of 0 is allowed.
  const int milliseconds = TakeEnding(number, " ms)") ? WholeNumber(number).value_or(-1) : -1;
  if (milliseconds < 0) throw NoSuch("time like (300 ms)", "(" + std::string(text));
  return milliseconds;
}

void ReadDirection(std::string_view text, std::vector<SceneStep>& steps) {
  const std::string_view words = TakeUntil(text, " (");
  const int milliseconds = text.empty() ? kUsualTime : ReadTime(text);
  if (words == "pause") return steps.push_back({.action = SceneStep::Pause, .milliseconds = milliseconds});
  if (words == "chime") return steps.push_back({.action = SceneStep::Chime});
  for (const Verb& verb : kVerbs) {
    // Starts anew from all the words for each verb, as a failed try may already have cut off an
    // ending. Either form of the verb is accepted for any number of names.
    std::string_view names = words;
    if (!(TakeEnding(names, verb.ofOne) || TakeEnding(names, verb.ofSeveral)) || !TakeEnding(names, " ")) continue;
    for (std::string& who : ReadCastNames(names)) {
      steps.push_back({verb.action, std::move(who), "", verb.edge, milliseconds});
    }
    return;
  }
  throw NoSuch("direction", words);
}

double ReadCoordinate(std::string_view text) {
  if (const std::optional<int> number = WholeNumber(text)) return *number;
  if (const std::optional<double> measure = StageMeasure(text)) return *measure;
  throw NoSuch("number or measure of the stage", text);
}

Point ReadPoint(std::string_view text) {
  if (text.find(',') != text.npos) {
    // Cutting off x leaves y in text, so -100,stageBottom gives -100 and the stage's measure.
    const double x = ReadCoordinate(TakeUntil(text, ","));
    return {x, ReadCoordinate(text)};
  }
  if (const std::optional<Point> place = StagePlace(text)) return *place;
  throw NoSuch("place of the stage", text);
}

}  // namespace

void ReadDirections(std::string_view text, std::vector<SceneStep>& steps) {
  const bool waits = !TakeEnding(text, "; no waiting");
  // Each phrase adds at least one step or throws, so there is a last step for the line below. Only
  // that one gets the waits of the line.
  do ReadDirection(TakeUntil(text, "; "), steps);
  while (!text.empty());
  steps.back().waits = waits;
}

std::vector<std::string> ReadCastNames(std::string_view text) {
  std::vector<std::string> names;
  // Dedizo, Fox and Crane splits into Dedizo, Fox before the mark and Crane after it. A single
  // name has no mark and is read by this loop.
  for (std::string_view first = TakeUntil(text, " and "); !first.empty();) names.emplace_back(TakeUntil(first, ", "));
  // An empty text becomes an empty name, which the check below rejects.
  if (!text.empty() || names.empty()) names.emplace_back(text);
  for (const std::string& name : names) {
    if (!IsCastName(name)) throw NoSuch("name of the cast", name);
  }
  return names;
}

Point ReadPlace(std::string_view text) {
  const Point usual = ReadPoint(TakeUntil(text, "; "));
  if (text.empty()) return usual;
  const Value places = List{usual};
  while (!text.empty()) {
    std::string_view entry = TakeUntil(text, "; ");
    const std::string_view device = TakeUntil(entry, " ");
    if (std::ranges::find(kDevices, device) == std::end(kDevices)) throw NoSuch("family of devices", device);
    // Every entry is read, whatever the device, so a mistake in one shows up on all of them.
    places.Set(device, ReadPoint(entry));
  }
  return As<Point>(Layout(places));
}

std::string_view TakeUntil(std::string_view& text, std::string_view mark) {
  const std::string_view front = text.substr(0, text.find(mark));
  // Without the mark, front is the whole text and adding the mark's length would go past the end.
  // Fox enters left has 15 characters, and with the two of the bracket mark 17 would be removed.
  text.remove_prefix(std::min(text.size(), front.size() + mark.size()));
  return front;
}
