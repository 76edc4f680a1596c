#include "App/Scripts/Cutscenes/LinePlayer.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <ranges>

#include "App/Scripts/Cutscenes/Cast.h"
#include "App/Scripts/Texts/Translations.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/Script/ScriptObject.h"
#include "Host/System/Module.h"
#include "Host/System/Sound.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Script.h"

MODULE(Cutscenes)

TEMPLATE(MessageBox) {
  return Table{
      {"resource", "Label"},
      {"alignment", MidBottom},
      {"alignTo", MidTop},
      {"layer", 301},
      {"wrapLimit", 270},
      {"textColor", "Black"},
      {"centerWrap", true},
      {"font", "CutsceneBubbleFont"},
      {"margins", Table{{"top", 4}, {"bottom", 4}, {"left", 1}, {"right", 1}}},
  };
}

SCRIPT(StopTalking, Actor mouth) {
  mouth.KillTaggedScripts(mouth["talkScript"]);
  if (mouth["talkScript"] == Value("Talkie")) mouth.visible = false;
  else mouth.image = mouth["defaultImage"];
}

namespace {

constexpr double kShortestLine = 2000;  // milliseconds
constexpr double kTimePerLetter = 100;

constexpr int kBubbleLayer = 101;     // in front of the whole cast, whoever speaks
constexpr double kTailRoom = 10;      // by which the text lies off the middle of the bubble's picture
constexpr Point kTail = {28, 26};     // in the bubble's picture, without reaching out of it
constexpr double kAside = 22;
constexpr double kHangingLift = 80;   // by which a bubble with its tail up lies above the member's `offset`
constexpr double kAboveTheEyes = 30;  // how far a bubble and its tail may reach down over a figure
constexpr Point kFace = {0, 45};      // its middle, from the top of a figure

struct RunningScene {
  Actor screen;
  Actor stage;
  std::string name;
  std::map<std::string, int> linesSpoken;
};

RunningScene& Running() {
  static RunningScene& scene = *new RunningScene;
  return scene;
}

// From the bottom middle of the stage, once the member has arrived.
Point TopOf(const Actor& member) { return Point(member.alignmentOffset) - Point{0, member.height}; }

// Where the speaker's `offset` says, unless the bubble would hide a face there or reach over the edge of the screen.
Point BubbleOffset(const Actor& speaker, Point bubbleSize) {
  Point place = TopOf(speaker) + As<Point>(speaker["offset"]);
  if (speaker["bubbleFlipY"]) {
    place.y -= kHangingLift;
  } else {
    for (const Actor& member : speaker.parent().children()) {
      if (member.visible && !member["bubbleFlipY"]) place.y = std::min(place.y, TopOf(member).y + kAboveTheEyes);
    }
  }
  const Point stage = speaker.parent().size;
  const double leeway = std::max(0.0, (stage.x - bubbleSize.x) / 2);
  return Point{std::clamp(place.x, -leeway, leeway), std::max(place.y, bubbleSize.y - stage.y)} - TopOf(speaker);
}

// An ending such as ".Level10" only makes the line a key of its own in `Dialogue`.
std::string English(const std::string& line) { return line.substr(0, line.rfind(".Level")); }

// A land's lines are translated in one file.
std::string LandOf(const std::string& cue) { return cue.substr(0, cue.find('_')); }

// How far the bubble's tail keeps aside from the speaker's middle, so as not to cross the face of somebody taller.
double TailShift(const Actor& speaker) {
  for (const Actor& member : speaker.parent().children()) {
    const Point apart = TopOf(member) - TopOf(speaker);
    if (member.visible && apart.y < 0 && std::abs(apart.x) < 60) return apart.x > 0 ? -kAside : kAside;
  }
  return 0;
}

// Reaches from the bubble to the speaker, also when the bubble had to make way for somebody taller.
Value Tail(const Actor& speaker, const Actor& bubble, bool hangs) {
  const Point size = bubble.size, head = Point{size.x / 2, size.y} - Point(bubble.alignmentOffset);
  const double top = hangs ? 0 : size.y - kTail.y, length = hangs ? kTail.y : std::max(kTail.y, head.y + 5 - top);
  const double middle = std::clamp(head.x + TailShift(speaker), kTail.x * 1.5, size.x - kTail.x * 1.5);
  return Table{
      {"resource", "Actor"},
      {"image", "BubbleTail.png"},
      {"imageFlipY", hangs},
      {"position", Point{middle - kTail.x / 2, top}},
      {"size", Point{kTail.x, length}},
      {"zorder", 1},
      {"layer", kBubbleLayer},
  };
}

void ShowBubble(const Actor& speaker, const std::string& text) {
  const bool hangs = static_cast<bool>(speaker["bubbleFlipY"]);
  speaker["message"] = Table{
      {"resource", "Actor"},
      {"image", speaker["bubbleImage"] ? speaker["bubbleImage"].AsValue() : Value(kLeftBubble)},
      {"imageFlipX", hangs},
      {"imageFlipY", hangs},
      {"alignment", MidBottom},
      {"alignTo", MidTop},
      {"layer", kBubbleLayer},
      {"messageBox", Table{
          {"resource", "MessageBox"},
          {"alignment", Center},
          {"alignTo", Center},
          {"alignmentOffset", {0, hangs ? kTailRoom : -kTailRoom}},
          {"zorder", 2},
          {"layer", kBubbleLayer},
          {"font", FontOfSize("CutsceneBubbleFont", 19)},  // at which the longest line fits, so that all look alike
          {"heightLimit", 96},
          {"wrapLimit", 276},
          {"text", text},
      }},
  };
  const Actor bubble = speaker["message"];
  bubble.alignmentOffset = BubbleOffset(speaker, bubble.size);
  bubble["tail"] = Tail(speaker, bubble, hangs);
  PlaySound("pop3.ogg");
}

// Whoever speaks comes before those who hide his face, but not out of his cage.
void StepForward(const Actor& speaker) {
  const std::vector<Actor> cast = speaker.parent().children();
  const Point face = TopOf(speaker) + kFace;
  std::vector<Actor> hiding;
  std::copy_if(std::ranges::find(cast, speaker) + 1, cast.end(), std::back_inserter(hiding), [&](const Actor& other) {
    const Point apart = face - TopOf(other);
    return other.visible && std::abs(apart.x) < other.width / 2 && apart.y > 0 && apart.y < other.height;
  });
  const auto isProp = [](const Actor& member) { return IsProp(ToText(member.name)); };
  if (std::ranges::all_of(hiding, isProp)) return;
  speaker.zorder = 2;
  for (const Actor& prop : hiding | std::views::filter(isProp)) prop.zorder = 3;
}

Actor TalkingMouth(const Actor& speaker) {
  const Actor mouth = speaker.FindChild("mouth", false);
  return mouth && mouth["talkScript"] ? mouth : Actor();
}

void StartTalking(const Actor& speaker) {
  StepForward(speaker);
  if (speaker["babbleScript"]) speaker.AddScript(speaker["babbleScript"], "babble");
  const Actor mouth = TalkingMouth(speaker);
  if (!mouth) return;
  if (mouth["talkRate"]) AddScriptWithParams(mouth, mouth["talkScript"], mouth["talkRate"].AsValue());
  else mouth.AddScript(mouth["talkScript"], "talk");
}

void FallSilent(const Actor& speaker) {
  speaker["message"].Destroy();
  speaker.zorder = 1;
  if (speaker["endBabbleScript"]) RunScriptWithParams(speaker, speaker["endBabbleScript"]);
  if (const Actor mouth = TalkingMouth(speaker)) Script_StopTalking(mouth);
}

// A click that came before is forgotten.
void OfferNext(const Actor& screen, bool isOffered) {
  for (const char* name : {"NextButton", "FullScreenNextButton"}) {
    if (const Actor button = screen["RootActor"].FindChild(name, false)) button.active = isOffered;
  }
  screen["doNextLine"] = false;
}

// Whether the player asked for the next line before the time was up.
bool WaitForNext(const Actor& screen, double milliseconds) {
  for (; milliseconds > 0; milliseconds -= TICK_INTERVAL) {
    ScriptBreak();
    if (screen["doNextLine"]) return true;
  }
  return false;
}

}  // namespace

FUNCTION(void, CharacterReadWithNext, Actor screen, std::string cue, Actor character, std::optional<double> lineDelay,
         std::optional<double> afterLineDelay) {
  OfferNext(screen, true);
  const Value line = GlobalRecord("Dialogue").Get(cue);
  if (line.IsNone()) return LogLine("CharacterRead: WARNING no Dialogue[cue] " + cue);
  ShowBubble(character, SceneLine(cue, line.String()));
  StartTalking(character);
  const double readingTime = kShortestLine + kTimePerLetter * static_cast<double>(line.View().size());
  if (!WaitForNext(screen, lineDelay.value_or(readingTime))) WaitForNext(screen, afterLineDelay.value_or(0));
  OfferNext(screen, false);
  FallSilent(character);
}

std::string SceneLine(const std::string& cue, const std::string& line) {
  return Translation(LandOf(cue), English(line));
}

bool HasSceneLine(const std::string& cue, const std::string& line, const std::string& language) {
  return HasTranslation(LandOf(cue), English(line), language);
}

std::string Cue(const std::string& scene, const std::string& castName, int number) {
  return scene + "_" + castName + std::to_string(number);
}

void SetupCutscene(const Actor& screen, const std::string& scene, const std::vector<std::string>& cast) {
  const Actor root = screen["RootActor"];
  Running() = {screen, root["dimmer"], scene};
  for (const std::string& name : cast) Running().stage[name] = Table{{"resource", "Cutscene" + name}, {"name", name}};
  if (const Actor reels = root["backgroundImage"].FindChild("ReelBackground")) reels.visible = false;
}

void DestroyCutsceneActors() {
  for (const Actor& child : Running().stage ? Running().stage.children() : std::vector<Actor>()) {
    if (IsCastName(ToText(child.name))) child.Destroy();
  }
  Running() = {};
}

Actor CastMember(const std::string& castName) { return Running().stage[castName]; }

void Speak(const std::string& castName, std::optional<double> lineDelay, double afterLineDelay) {
  RunningScene& scene = Running();
  const std::string cue = Cue(scene.name, castName, ++scene.linesSpoken[castName]);
  CharacterReadWithNext(scene.screen, cue, CastMember(castName), lineDelay, afterLineDelay);
}
