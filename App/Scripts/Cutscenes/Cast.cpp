/*
 * Builds the figures and props of the scenes as templates, and holds the calls that change one of
 * them on the stage. Small functions return sets of properties for a body with its parts, a
 * costume or a place, and a row of kCast lists the sets that make up one member. At load each row
 * is joined into a template on top of CutsceneCharacter. Order within a row matters, since a later
 * set replaces equal keys of an earlier one. The keys mouth, eyeLids and bubbleImage are shared
 * with KillCharacterScripts and Mirror, so they have to change together.
 */
#include "App/Scripts/Cutscenes/Cast.h"

#include <algorithm>

#include "App/Scripts/Cutscenes/Stage.h"
#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"
#include "Host/System/Module.h"
#include "OrvoEngine/Scripts/Actor.h"
#include "OrvoEngine/Scripts/Rotator.h"
#include "OrvoEngine/Scripts/Utility.h"

MODULE(Cutscenes)

TEMPLATE(CutsceneCharacter) {
  // A member starts invisible, and the rows of kCast put their own place and bubble offset over
  // the ones given here. The result of StagePlace is dereferenced, so stageCenter has to be a
  // place that it knows.
  return Table{
      {"resource", "Actor"},
      {"layer", 100},
      {"zorder", 1},
      {"alignment", MidBottom},
      {"alignTo", MidBottom},
      {"alignmentOffset", *StagePlace("stageCenter")},
      {"visible", false},
      {"offset", {10, 0}},
      {"textureSamplingType", "PointFiltering"},
  };
}

TEMPLATE(MouthActor) { return Table{{"resource", "Actor"}, {"textureSamplingType", "PointFiltering"}}; }

TEMPLATE(DedizoButterfly) {
  return Table{{"resource", "Actor"}, {"image", "Wings.png"}, {"zorder", 10}, {"alignment", Center}};
}

namespace {

// The parts of a rig. All pictures of one figure have the same size, so they need no places.

Value Overlay(const std::string& image, int zorder, bool visible = true) {
  // A part that must be hidden at first is made with visible false rather than left out, so that
  // it can still be found and shown, or can replace a visible part of the same key.
  return Table{{"resource", "Actor"}, {"image", image}, {"zorder", zorder}, {"visible", visible}};
}

// The lids start hidden and carry the Blink script. They have to lie above the mouth: the resting
// mouth of an Animal is the whole body picture at zorder 1, and would cover lids that lay lower.
Value EyeLids(const std::string& image, int zorder = 4) {
  return JoinTables({{Overlay(image, zorder, false), Table{{"scripts", {"Blink"}}}}});
}

// It is laid over the closed one of the body's picture.
Value OpeningMouth(const std::string& first, const Value& frames) {
  // The first picture is the mouth at rest, and frames are the pictures for talking.
  return Table{{"resource", "MouthActor"}, {"zorder", 1}, {"image", first}, {"images", frames},
               {"talkScript", "Talkie"}};
}

// For the face Otter this gives Otter_MouthTalk1.png and Otter_MouthTalk2.png.
Value TalkFrames(const std::string& face, const std::string& ending = ".png") {
  return List{face + "_MouthTalk1" + ending, face + "_MouthTalk2" + ending};
}

// The kinds of rigs

Value Animal(const std::string& body, const std::string& face) {
  // Body and face differ when two figures share a head. RodederovIduz_Plush has the body
  // Rad_Azuvizurev_Plush.png, but blinks with Rad_Azuvizurev_Blink.png and talks with the frames
  // of Rad_Azuvizurev. The mouth at rest is the body picture once more, exactly over itself, so
  // this kind needs no picture of a closed mouth.
  return Table{
      {"image", body + ".png"},
      {"eyeLids", EyeLids(face + "_Blink.png")},
      {"mouth", OpeningMouth(body + ".png", TalkFrames(face))},
  };
}

Value Animal(const std::string& body) { return Animal(body, body); }

Value AnimalWithOwnMouth(const std::string& name, const std::string& ending = ".png") {
  // The ending goes behind the part's name. For Unicorn with _BW.png the closed mouth is
  // Unicorn_MouthClosed_BW.png and the body Unicorn_Body_BW.png, which lets Horse and Unicorn
  // share one naming scheme.
  const std::string closed = name + "_MouthClosed" + ending;
  return Table{
      {"image", name + "_Body" + ending},
      {"eyeLids", EyeLids(name + "_Blink" + ending)},
      {"mouth", Table{
          {"resource", "MouthActor"},
          {"zorder", 1},
          {"image", closed},
          {"defaultImage", closed},
          {"images", TalkFrames(name, ending)},
          {"talkScript", "Talkie2"},
      }},
  };
}

Value Body(const char* image) { return Table{{"image", image}}; }

Value Dedizo() {
  // The arms are parts of their own, the right one in front of the body and the left one behind
  // it, so a costume can change one arm and leave the rest.
  const std::string part = "Dedizo_Animate_Menu_";
  return Table{
      {"image", part + "BODY.png"},
      {"eyeLids", EyeLids(part + "Eyelids_Closed.png", 2)},
      {"eyes", Overlay(part + "EYES.png", 1)},
      {"mouth", OpeningMouth(part + "Mouth_3.png", List{part + "Mouth_1.png", part + "Mouth_2.png"})},
      {"rightArm", Overlay(part + "Right_Arm_Low.png", 1)},
      {"leftArm", Overlay(part + "Left_Arm_Pick.png", -1)},
  };
}

// What tells the rigs of a kind apart

Value GemHeldUp() { return Table{{"rightArm", Overlay("Dedizo_Animate_Menu_Right_Arm_Gem-Hold.png", 1)}}; }

// Meant to be joined after Dedizo(). It replaces the body, lids and mouth, and puts hidden eyes in
// place of the visible ones, as leaving the key out would keep Dedizo's. It names no arms, so the
// arm of GemHeldUp stays.
Value SpaceSuit() {
  return Table{
      {"image", "Dedizo_Space_small_Body.png"},
      {"eyeLids", EyeLids("Dedizo_Space_small_Eyelid_Full.png", 2)},
      {"eyes", Overlay("Dedizo_Animate_Menu_EYES.png", 1, false)},
      {"mouth", OpeningMouth("Dedizo_Space_small_Mouth_Closed.png", List{"Dedizo_Space_small_Mouth_Oh.png"})},
  };
}

// Also goes after Dedizo(). It brings both arms but no mouth, so the mouth pictures of the plain
// Dedizo remain in use.
Value PirateDress() {
  return Table{
      {"image", "Dedizo_Pirate_Small_Body.png"},
      {"eyeLids", EyeLids("Dedizo_Pirate_Small_Blink.png", 2)},
      {"eyes", Overlay("Dedizo_Animate_Menu_EYES.png", 1, false)},
      {"rightArm", Overlay("Dedizo_Pirate_Small_RightArm.png", 1)},
      {"leftArm", Overlay("Dedizo_Pirate_Small_LeftArm.png", -1)},
  };
}

// The thing is the key of the new part, such as staff or pickaxe, so one figure can be cast with
// different things in hand.
Value Holding(const char* thing, const char* image) { return Table{{thing, Overlay(image, 4)}}; }

Value WithJar() {
  // A function kept as a property, which takes the bird itself. Changing the body's picture is
  // enough because this rig has a closed mouth of its own; the resting mouth of an Animal would
  // still show the old body.
  return Table{{"HideJar", +[](Actor bird) { bird.image = "Hummingbird_Body_NoJar.png"; }}};
}

Value WithAura() {
  // Lies behind the body at zorder -1 and turns slowly for as long as its script runs.
  return Table{{"aura", Table{
      {"resource", "Actor"},
      {"image", "DiamondAura.png"},
      {"alignment", Center},
      {"alignmentOffset", {15, -20}},
      {"alpha", 80},
      {"extraScale", 7.0},
      {"zorder", -1},
      {"scripts", {+[](Actor aura) { RotateAtSpeed(aura, Revolutions(0.04)); }}},
  }}};
}

// Where they stand

Value At(const Value& place, const Value& bubble, const char* bubbleImage) {
  // The bubble picture should be kLeftBubble or kRightBubble, because Mirror swaps just these two.
  return Table{{"alignmentOffset", place}, {"offset", bubble}, {"bubbleImage", bubbleImage}};
}

// The height comes from the stage's measures, so it is worked out when the rig is built and not
// written as a number.
Value OnFloor(double x) { return Point{x, *StageMeasure("stageBottom")}; }

Value InTheMiddle() { return At(OnFloor(0), Point{10, 0}, kLeftBubble); }
// A host further to the right needs its bubble further to the left. The usual 75 and -60 put the
// bubble 15 right of the middle, and so do the 90 and -75 of Marmot.
Value AsHost(double x = 75, Point bubble = {-60, 10}) { return At(OnFloor(x), bubble, kRightBubble); }

Value AsDodo() { return At(Layout({.iphoneX = {-70, -55}, .otherwise = {-70, -60}}), Point{60, 10}, kLeftBubble); }

// Only on the tallest screen does such a host keep to the floor.
Value AsHostAt(const Value& place, Point bubble) {
  // The place may itself be the result of a Layout. For AsSquirrel the iphoneX gets OnFloor(75),
  // the iphone5 gets {75, -60} and other devices {75, -25}.
  return At(Layout({.iphoneX = OnFloor(75), .otherwise = place}), bubble, kRightBubble);
}

Value AsSquirrel() { return AsHostAt(Layout({.iphone5 = {75, -60}, .otherwise = {75, -25}}), {-70, 0}); }

Value AsCage() {
  // CageFront and CageBack both use this place, so the two halves stay aligned; a change here
  // moves them together.
  return At(Layout({.iphoneX = OnFloor(150), .otherwise = {140, -10}}),
            Layout({.android = {-115, -10}, .otherwise = {-100, 10}}), kRightBubble);
}

// Its bubbles hang below it.
Value Overhead(const Value& place, Point bubble) {
  return JoinTables({{At(place, bubble, kLeftBubble), Table{{"bubbleFlipY", true}}}});
}

Value AsBat() {
  // The height differs by device so that the bat hangs near the top, and the large positive y of
  // the bubble leads back down below it.
  return Overhead(Layout({.iphone = {32, -250}, .iphone5 = {32, -292}, .iphoneX = {72, -492}, .otherwise = {32, -264}}),
                  {-30, 370});
}

Value AsSloth() {
  return Overhead(Layout({.iphone = {75, -260}, .iphone5 = {75, -305}, .iphoneX = {75, -525}, .otherwise = {75, -285}}),
                  {-58, 450});
}

Value UnderVictoryDedizo() {
  // The bubble offset is zero because the pile is a prop and does not speak.
  return At(Layout({.iphoneX = {-75, -82}, .otherwise = {-75, -12}}), Point{}, kLeftBubble);
}

// The rig is a function and not a finished table, so kCast can be constexpr while places that
// depend on the device are worked out at load.
struct Member {
  std::string_view name;
  Rest (*rig)();  // sets of properties, of which the later win
};

// The lambda captures nothing, which lets it turn into the plain function pointer of Member. The
// macro is variadic because the commas between the sets would otherwise split its argument.
#define RIG(...) [] { return Rest{{__VA_ARGS__}}; }

// The name is what scene files write and what the template is called by; the pictures may be named
// otherwise, as Retriever uses those of GoldenRetriever. In DiscoDedizo, Body stands after
// Dedizo() and so changes only the body picture. Sets with a place come last in the row.
constexpr Member kCast[] = {
    {"Dedizo",              RIG(Dedizo(), InTheMiddle())},
    {"Otter",               RIG(Animal("Otter"), AsHost())},
    {"Bear",                RIG(Animal("Bear"), AsHost())},
    {"Fox",                 RIG(Animal("Fox"), AsHost())},
    {"Bat",                 RIG(Animal("Bat"), AsBat())},
    {"Lemur",               RIG(Animal("Lemur"), AsHost())},
    {"Jaguar",              RIG(Animal("Jaguar"), AsHost())},
    {"Marmot",              RIG(Animal("Marmot"), AsHost(90, {-75, 0}))},
    {"Monkey",              RIG(Animal("Monkey"), AsHost())},
    {"RedPanda",            RIG(Animal("RedPanda"), AsHost(90, {-75, 10}))},
    {"StBernard",           RIG(Animal("StBernard"), AsHost())},
    {"Polecat",             RIG(Animal("Polecat"), AsHost(30, {-30, 10}))},
    {"Bull",                RIG(Animal("Bull"), AsHost())},
    {"Jackrabbit",          RIG(Animal("Jackrabbit"), AsHost())},
    {"Caracal",             RIG(Animal("Caracal"), AsHost())},
    {"Lion",                RIG(Animal("Lion"), AsHost())},
    {"Cat",                 RIG(Animal("Cat"), AsHost())},
    {"Sheriff",             RIG(Animal("Sheriff"), AsHost())},
    {"GiantPanda",          RIG(Animal("GiantPanda"), AsHost(60))},
    {"Wolf",                RIG(Animal("Wolf"), AsHost(85, {-70, 10}))},
    {"Mouse",               RIG(Animal("Mouse"), AsHost(100, {-80, 0}))},
    {"Narwhal",             RIG(Animal("Narwhal"), AsHost())},
    {"SpacePup",            RIG(Animal("SpacePup"), AsHost())},
    {"SpaceDedizo",         RIG(Dedizo(), GemHeldUp(), SpaceSuit(), InTheMiddle())},
    {"LeftTwin",            RIG(Animal("LeftTwin"), AsHost(105, {-75, -10}))},
    {"RightTwin",           RIG(Animal("RightTwin"), At(OnFloor(15), Point{17, -10}, kLeftBubble))},
    {"Griffin",             RIG(Animal("Griffin"), AsHost())},
    {"Penguin",             RIG(Animal("Penguin"), AsHost())},
    {"Goat",                RIG(Animal("Goat"), AsHost())},
    {"RedFox",              RIG(Animal("RedFox"), AsHost())},
    {"Jackal",              RIG(Animal("Jackal"), AsHost())},
    {"Jackalope",           RIG(Animal("Jackalope"), AsHost())},
    {"Raccoon",             RIG(Animal("Raccoon"), AsHost(30, {-30, 0}))},
    {"Badger",              RIG(Animal("Badger"), AsHost(55, {-50, 20}))},
    {"Polecat_33",          RIG(Animal("Polecat_33"), AsHost(120, {-100, 0}))},
    {"GemPile",             RIG(Body("GemPile.png"), UnderVictoryDedizo())},
    {"VictoryDedizo",       RIG(Dedizo(), GemHeldUp(), InTheMiddle())},
    {"Parrot",              RIG(Animal("Parrot"), AsHost())},
    {"PirateDedizo",        RIG(Dedizo(), PirateDress(), InTheMiddle())},
    {"Owl",                 RIG(Animal("Owl"), AsHost())},
    {"SeaLion",             RIG(Animal("SeaLion"), AsHost())},
    {"Platypus",            RIG(Animal("Platypus"), AsHost())},
    {"Hummingbird",         RIG(AnimalWithOwnMouth("Hummingbird"), WithJar(), AsHost())},
    {"HummingbirdJar",      RIG(Body("Hummingbird_Jar.png"), At(OnFloor(75), Point{-60, 10}, kLeftBubble))},
    {"Squirrel",            RIG(Animal("Squirrel"), AsSquirrel())},
    {"Retriever",           RIG(Animal("GoldenRetriever"), AsHostAt(Point{55, -25}, {-60, -20}))},
    {"Leopard",             RIG(AnimalWithOwnMouth("CloudedLeopard"), AsHost())},
    {"Crane",               RIG(AnimalWithOwnMouth("Crane"), AsHost())},
    {"HoloSpacePup",        RIG(Animal("HoloSpacePup"), AsHost(95, {-80, 0}))},
    {"Sloth",               RIG(Animal("Sloth"), AsSloth())},
    {"Horse",               RIG(AnimalWithOwnMouth("Unicorn", "_BW.png"), AsHostAt(Point{75, -30}, {-60, 10}))},
    {"Unicorn",             RIG(AnimalWithOwnMouth("Unicorn"), WithAura(), AsHostAt(Point{75, -30}, {-60, 10}))},
    {"RodederovIduz",       RIG(Animal("Rad_Azuvizurev"), AsDodo())},
    {"ZaderOvov",           RIG(Animal("Fox_InSpace"), Holding("staff", "Fox_InSpace_Staff.png"), AsDodo())},
    {"ZaderOvov_Pickaxe",   RIG(Animal("Fox_InSpace"), Holding("pickaxe", "Fox_InSpace_Pickaxe.png"), AsDodo())},
    {"RodederovIduz_Plush", RIG(Animal("Rad_Azuvizurev_Plush", "Rad_Azuvizurev"), AsDodo())},
    {"VararEzir",           RIG(Animal("Fox_Disco"), AsDodo())},
    {"DiscoDedizo",         RIG(Dedizo(), Body("Dedizo_Disco_Body.png"), InTheMiddle())},
    {"CageFront",           RIG(Body("CageFront.png"), AsCage())},
    {"CageBack",            RIG(Body("CageBack.png"), AsCage())},
    {"Bison",               RIG(Animal("Bison"), AsHost())},
    {"Tanuki",              RIG(Animal("Tanuki"), AsHost())},
};

#undef RIG

// The rigs made of a Body alone, without mouth or lids. Each name must also have its row in kCast,
// and a new rig without a mouth belongs in both lists.
constexpr std::string_view kProps[] = {"GemPile", "HummingbirdJar", "CageFront", "CageBack"};

}  // namespace

ON_LOAD {
  const Value names = new Record;
  for (const Member& member : kCast) {
    // Dedizo becomes the template CutsceneDedizo, while FullActorList gets the bare name.
    const std::string name = "Cutscene" + std::string(member.name);
    const Value base = Table{{"resource", "CutsceneCharacter"}, {"name", name}};
    // The rig's own sets are joined first and then laid over the base, so they can override
    // whatever the base inherits from CutsceneCharacter.
    DefineTemplate(name, JoinTables({{base, JoinTables(member.rig())}}));
    names.AsRecord().Append(member.name);
  }
  SetGlobal("FullActorList", names);
}

// The comparison is exact, upper and lower case included. Reading a scene file relies on it to
// reject misspelt names.
bool IsCastName(std::string_view name) { return std::ranges::find(kCast, name, &Member::name) != std::end(kCast); }
bool IsProp(std::string_view name) { return std::ranges::find(kProps, name) != std::end(kProps); }

// The pictures are set to flipped, not toggled, while the bubble's tail is swapped at each call,
// so a member should be mirrored once. Only direct children are flipped, and the bubble's offset
// stays as it was.
void Mirror(const Actor& member) {
  member.imageFlipX = true;
  for (const Actor& part : member.children()) part.imageFlipX = true;
  member["bubbleImage"] = member["bubbleImage"] == Value(kRightBubble) ? kLeftBubble : kRightBubble;
}

FUNCTION(void, KillCharacterScripts, Actor member, bool showMouth) {
  member.KillAllScripts();
  // The lids are hidden in either case, or a blink cut off midway would leave the eyes closed.
  for (const auto& [name, isShown] : {std::pair("mouth", showMouth), std::pair("eyeLids", false)}) {
    const Actor part = member.FindChild(name);
    // Props have neither part, so a missing one is passed over.
    if (!part) continue;
    part.KillAllScripts();
    part.visible = isShown;
  }
}

FUNCTION(void, FadeInUnicorn, Actor member, double milliseconds) {
  // The sparkle belongs to the member, so KillCharacterScripts ends it with the member's other
  // scripts.
  member.AddScript("SparkleCrazy", "cutsceneCharacter");
  FadeIn(member, milliseconds);
}

void HangButterflies(const Actor& member) {
  const double thirdY = Value(member.name) == Value("RodederovIduz") ? 0 : 20;
  const struct {
    Point offset;
    double degrees;
    int frame;
  } butterflies[] = {{{50, 30}, 40, 0},    {{-30, 40}, 90, 1}, {{20, thirdY}, 100, 2},
                     {{-60, -55}, 220, 3}, {{45, -70}, 10, 0}, {{4, -60}, 0, 0}};
  // The number is raised before use, so the children are called Butterfly1 to Butterfly6, and a
  // second call uses the same names again.
  int number = 0;
  for (const auto& [offset, degrees, frame] : butterflies) {
    const std::string name = "Butterfly" + std::to_string(++number);
    LogLine("Adding " + name);
    member[name] = Table{{"resource", "DedizoButterfly"}, {"alignmentOffset", offset},
                         {"rotationAngle", Degrees(degrees)}, {"frame", frame}};
    // Read only for the log, and after the butterfly is attached, since a global point depends on
    // the parent.
    const Point center = member[name].GetGlobalPoint(Center);
    LogLine("Examining " + ToText(member[name].name));
    LogLine("Global center at " + ToText(center.x) + "," + ToText(center.y));
  }
}
