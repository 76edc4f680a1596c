/*
 * Finds the style of an effect from its name. A few base styles say how particles move, a list of
 * rules matches name patterns to them and may add a picture or a colour, and a list of words then
 * adjusts size, amount, colour and direction. FindParticleStyle runs these steps in that order on
 * a copy, so later steps override earlier ones and the base styles stay as they are.
 */
#include "Host/Particles/ParticleStyle.h"

#include <fnmatch.h>

#include "Host/Core/Assets.h"
#include "Host/Core/Log.h"

namespace {

constexpr Color kGold{255, 221, 84}, kPaleGold{255, 244, 176}, kFlame{255, 150, 40}, kRock{150, 145, 140},
    kIce{190, 232, 255};

// clang-format off
const ParticleStyle kBurst{  // stars in all directions
    .image = "Particle_Star.png", .emission = 360, .duration = 0.06, .life = 0.8, .speed = 170,
    .drag = 0.9, .spin = 200, .sizeStart = 0.8, .sizeEnd = 0.2, .colorStart = kPaleGold,
    .colorEnd = kGold};
// 120 a second for 0.1 seconds make 12 stars. The fastest, thrown straight up, climbs about 81
// points in 0.56 seconds and then falls for the rest of its life.
const ParticleStyle kToss{  // stars thrown up
    .image = "Particle_Star.png", .emission = 120, .duration = 0.1, .life = 1.3, .spread = 110,
    .speed = 290, .gravity = 520, .spin = 360, .sizeStart = 0.7, .sizeEnd = 0.5,
    .colorStart = kGold, .colorEnd = kGold};
// Has no picture of its own, so each rule that uses it must name one, or 8 small squares fly
// instead.
const ParticleStyle kThings{  // pictures thrown up
    .emission = 80, .duration = 0.1, .life = 1.3, .spread = 110, .speed = 300, .gravity = 560,
    .spin = 360, .sizeStart = 0.55, .sizeEnd = 0.45};
// 110 a second for 0.01 seconds make 1.1, of which Emit gives off the whole one. Emission and
// duration must be changed together to keep it at one.
const ParticleStyle kPiece{  // one picture thrown up
    .emission = 110, .duration = 0.01, .life = 1.1, .spread = 50, .speed = 240, .gravity = 620,
    .spin = 420, .sizeEnd = 0.8};
// With drag 1 a sparkle comes to rest just as it dies, at most 28 points from where it began.
// About 22 are given off.
const ParticleStyle kSparkle{  // a few sparkles
    .image = "sparkle.png", .emission = 110, .duration = 0.2, .life = 0.7, .speed = 80, .drag = 1,
    .spin = 90, .sizeStart = 0.6, .startXMin = -14, .startXMax = 14, .startYMin = -14,
    .startYMax = 14};
// Lives last 0.6 to 1 of the 0.8 seconds, so at 7 a second some four or five are seen at once.
const ParticleStyle kTwinkle{  // sparkles without end
    .image = "sparkle.png", .emission = 7, .duration = kWithoutEnd, .life = 0.8, .speed = 8,
    .spin = 90, .sizeStart = 0.75, .startXMin = -20, .startXMax = 20, .startYMin = -20,
    .startYMax = 20};
// 1.25 particles come to a single one. With no speed it stays in place, and it grows while it
// fades.
const ParticleStyle kShine{  // one growing light
    .image = "Starshine.png", .additive = true, .emission = 25, .duration = 0.05, .life = 0.6,
    .spin = 120, .sizeStart = 1, .sizeEnd = 3.5, .alphaStart = 0.6};
// Five puffs, added to what lies below, so they are brightest where they overlap in the middle.
const ParticleStyle kFlash{  // a coloured flash
    .image = "Particle_Puff.png", .additive = true, .emission = 100, .duration = 0.05,
    .life = 0.45, .speed = 110, .drag = 1, .sizeStart = 0.7, .sizeEnd = 1.6, .alphaStart = 0.5,
    .colorStart = kPaleGold, .colorEnd = kFlame};
// Slow on purpose of the look: at 22 points a second a sparkle drifts 12 points at most, so the
// line stays on the path that was flown.
const ParticleStyle kTrail{  // what a flying thing leaves behind
    .image = "sparkle.png", .emission = 90, .duration = kWithoutEnd, .life = 0.55, .speed = 22,
    .spin = 180, .sizeStart = 0.9, .colorStart = kPaleGold, .colorEnd = kGold, .startXMin = -5,
    .startXMax = 5, .startYMin = -5, .startYMax = 5};
// Twelve puffs that are gone after 0.4 seconds at the latest.
const ParticleStyle kPuffs{  // a small cloud that opens at once, so that it hides nothing
    .image = "Particle_Puff.png", .emission = 200, .duration = 0.06, .life = 0.4, .speed = 130,
    .drag = 1, .sizeStart = 0.5, .sizeEnd = 0.8, .alphaStart = 0.45};
// Six wisps, at most 25 degrees to either side of straight up.
const ParticleStyle kSteam{  // wisps that rise, so thin that what comes out of them is seen at once
    .image = "Particle_Puff.png", .emission = 30, .duration = 0.2, .life = 0.6, .spread = 50,
    .speed = 95, .drag = 0.6, .sizeStart = 0.25, .sizeEnd = 0.9, .alphaStart = 0.35,
    .startXMin = -14, .startXMax = 14};
// The flames shrink as they rise, which gives the narrow tip, and start within 14 points of width,
// which gives the foot.
const ParticleStyle kFire{
    .image = "Particle_Puff.png", .additive = true, .emission = 60, .duration = kWithoutEnd,
    .life = 0.7, .spread = 25, .speed = 75, .sizeStart = 0.8, .sizeEnd = 0.2, .colorStart = kFlame,
    .colorEnd = {220, 40, 10}, .startXMin = -7, .startXMax = 7};
// About 22 pieces. Without a picture they are the small squares of the emitter, in the colour of
// the rule. The end size is given because it would otherwise be 0, and they would shrink away
// instead of only fading.
const ParticleStyle kConfetti{
    .emission = 45, .duration = 0.5, .life = 2.4, .spread = 130, .speed = 300, .drag = 0.9,
    .gravity = 190, .spin = 540, .sizeEnd = 1, .startXMin = -60, .startXMax = 60};
// About 10 pieces, thrown over 200 degrees, so some start slightly downwards.
const ParticleStyle kShards{  // pieces of something broken
    .image = "Particle_Shard.png", .emission = 180, .duration = 0.06, .life = 0.9, .spread = 200,
    .speed = 210, .gravity = 560, .spin = 420, .sizeEnd = 0.5, .colorStart = kRock,
    .colorEnd = kRock, .startXMin = -14, .startXMax = 14, .startYMin = -14, .startYMax = 14};
// About 15 drops in all directions, which gravity then pulls down.
const ParticleStyle kDrops{
    .image = "Particle_Puff.png", .emission = 220, .duration = 0.07, .life = 0.7, .speed = 150,
    .gravity = 260, .sizeStart = 0.35, .sizeEnd = 0.15};
// Goes on until the emitter is stopped. The picture comes from the rule, which picks the soil by
// the land in the name.
const ParticleStyle kClods{  // soil while somebody digs
    .emission = 35, .duration = kWithoutEnd, .life = 0.6, .spread = 100, .speed = 150,
    .gravity = 520, .spin = 360, .sizeEnd = 0.7, .startXMin = -6, .startXMax = 6};
// One picture, as with kPiece. With neither gravity nor drag it keeps its speed and rises up to
// 330 points in 3 seconds.
const ParticleStyle kFloat{  // one picture that rises slowly
    .emission = 110, .duration = 0.01, .life = 3, .spread = 20, .speed = 110, .sizeEnd = 1};
// A narrow jet that reaches up to 228 points. It points up unless the carrier is turned, and then
// turns with it.
const ParticleStyle kStream{
    .image = "sparkle.png", .emission = 5, .duration = kWithoutEnd, .life = 1.2, .spread = 14,
    .speed = 190, .sizeStart = 0.8, .sizeEnd = 0.3, .colorStart = kGold, .colorEnd = kFlame};
// The line lies along the carrier's x axis and turns with it, so a carrier can join two places by
// its angle.
const ParticleStyle kLine{  // sparkles along a line of 100 points
    .image = "sparkle.png", .emission = 30, .duration = kWithoutEnd, .life = 0.5, .speed = 12,
    .sizeStart = 0.7, .startXMin = -50, .startXMax = 50};
// The puffs start anywhere in a square of 32 points around the middle and drift at most about 20
// points out of it.
const ParticleStyle kAura{  // a glow around something
    .image = "Particle_Puff.png", .additive = true, .emission = 24, .duration = kWithoutEnd,
    .life = 0.6, .speed = 34, .sizeStart = 0.9, .sizeEnd = 0.3, .alphaStart = 0.5,
    .colorStart = kGold, .colorEnd = kFlame, .startXMin = -16, .startXMax = 16, .startYMin = -16,
    .startYMax = 16};
// clang-format on

struct Rule {
  // Since the first fit holds, narrow patterns must stand before wide ones: "pokerchiptoss1"
  // before "pokerchiptoss*", and "*toss*" after all other tosses.
  const char* pattern;  // for the name in lower case; * stands for anything
  const ParticleStyle& style;
  // Replaces the picture of the style; null keeps it. An image with a * needs a pattern with
  // exactly one *, as ImageOf relies on it.
  const char* image = nullptr;  // a * in it is what stood for the pattern's
  // Used for the start and the end, in place of the style's two colours.
  std::optional<Color> color = {};
};

// The first one whose pattern fits the name holds.
// clang-format off
const Rule kRules[] = {
    {"gemtoss",              kPiece,   "Diamond.png"},
    {"goalgemtoss_*",        kThings,  "Gem*_88.png"},
    {"gem*toss",             kThings,  "Gem*_88.png"},
    {"special*toss",         kThings,  "GemSpecial*_88.png"},
    {"emeraldtoss*",         kThings,  "GemGreen_88.png"},
    {"diamondtoss*",         kThings,  "Diamond_88.png"},
    {"opalparticle*",        kThings,  "Diamond_88.png"},
    {"goldtoss*",            kThings,  "GoldBar.png"},
    {"ringtoss*",            kThings,  "Particle_Ring.png"},
    {"pokerchiptoss1",       kThings,  "Particle_Chip.png", Color{225, 70, 60}},
    {"pokerchiptoss2",       kThings,  "Particle_Chip.png", Color{70, 130, 225}},
    {"pokerchiptoss3",       kThings,  "Particle_Chip.png", Color{60, 170, 90}},
    {"pokerchiptoss*",       kThings,  "Particle_Chip.png", Color{90, 80, 90}},
    {"leaftoss*",            kThings,  "Particle_Leaf.png", Color{110, 129, 65}},
    {"tornadotoss*",         kPuffs},
    {"*toss*",               kToss},

    {"spookygiftboxlid*",    kPiece,   "giftbox_lid_spooky.png"},
    {"naturegiftboxlid*",    kPiece,   "giftbox_lid_nature.png"},
    {"giftboxlid*",          kPiece,   "giftbox_lid.png"},
    {"spookygiftbox*",       kPiece,   "giftbox_*_spooky.png"},
    {"naturegiftbox*",       kPiece,   "giftbox_*_nature.png"},
    {"giftbox*",             kPiece,   "giftbox_*.png"},
    {"*corner*jungle",       kPiece,   "Particle_Shard.png", Color{120, 150, 70}},
    {"*corner*",             kPiece,   "Particle_Shard.png", kGold},
    {"lanternfloat*",        kFloat,   "Lantern.png"},
    {"soilland*",            kClods,   "Soil_Land*.png"},

    {"confetti1*",           kConfetti, nullptr, Color{236, 72, 84}},
    {"confetti2*",           kConfetti, nullptr, Color{255, 204, 51}},
    {"confetti3*",           kConfetti, nullptr, Color{88, 190, 90}},
    {"confetti4*",           kConfetti, nullptr, Color{70, 150, 240}},
    {"confetti5*",           kConfetti, nullptr, Color{180, 96, 214}},
    {"*confetti*",           kConfetti, nullptr, Color{255, 140, 60}},

    {"woodbreak*",           kShards,  "Particle_Splinter.png"},
    {"break",                kShards,  "Particle_Splinter.png"},
    {"*vine*",               kShards,  "Particle_Leaf.png", Color{96, 150, 60}},
    {"icebreak*",            kShards,  nullptr, kIce},
    {"amber*",               kShards,  nullptr, Color{245, 170, 50}},
    {"*break*",              kShards},
    {"balloon*",             kDrops},
    {"zap*",                 kSparkle, nullptr, kIce},
    {"torchflare*",          kSteam,   nullptr, kFlame},
    {"fire*",                kFire},

    {"*onehit",              kSparkle},
    {"*trail*",              kTrail},
    {"*aura*",               kAura},
    {"portal*",              kTwinkle, nullptr, Color{140, 190, 255}},
    {"linkconnector",        kLine},
    {"firsthint",            kTwinkle},
    {"goldsparkle*",         kSparkle, nullptr, kGold},
    {"objectsparkle*",       kTwinkle},
    {"stream*",              kStream},
    {"steam*",               kSteam},
    {"launch*",              kSteam},
    {"*poof*",               kPuffs},
    {"smoke*",               kSteam},
    {"*shine*",              kShine},
    {"*spinout*",            kBurst},
    {"starburst*",           kBurst},
    {"*spark*",              kSparkle},
    {"color*",               kFlash},
    {"*explosion*",          kFlash},
    {"*boom*",               kFlash},
    {"diamondgone*",         kSparkle, nullptr, kIce},
    {"*burst*",              kBurst},
    // Samples for developers
    {"hge_1",                kBurst},
    {"hge_2",                kToss},
    {"hge_3",                kSparkle},
    {"hge_4",                kShine},
    {"hge_5",                kFlash},
    {"hge_6",                kTrail},
    {"hge_7",                kPuffs},
    {"hge_8",                kSteam},
    {"hge_9",                kDrops},
    {"default",              kBurst},
};
// clang-format on

// Words within a name that change whatever effect it is.
struct Word {
  // Looked for as plain text anywhere in the name.
  const char* text;
  // Size and amount multiply, so 1 changes nothing. Colour and direction replace, so they are
  // empty when the word says nothing about them.
  double size = 1;
  double amount = 1;
  std::optional<Color> color = {};
  std::optional<double> direction = {};
};

// clang-format off
const Word kWords[] = {
    {.text = "small",    .size = 0.65},
    {.text = ".less",    .amount = 0.5},
    {.text = ".more",    .amount = 1.6},
    {.text = "big",      .size = 1.3},
    {.text = "short",    .amount = 0.7},
    {.text = "dark",     .color = Color{95, 88, 84}},
    {.text = "lava",     .color = kFlame},
    {.text = "white",    .color = Color{255, 255, 255}},
    {.text = "blue",     .color = Color{84, 160, 255}},
    {.text = "green",    .color = Color{96, 214, 92}},
    {.text = "purple",   .color = Color{190, 104, 236}},
    {.text = "red",      .color = Color{255, 84, 74}},
    {.text = "yellow",   .color = Color{255, 226, 80}},
    {.text = "orange",   .color = Color{255, 160, 60}},
    {.text = "tobottom", .direction = 90},
    {.text = "toleft",   .direction = 180},
    {.text = "toright",  .direction = 0},
};
// clang-format on

std::string ImageOf(const Rule& rule, const std::string& effect) {
  // Only for a rule that has an image: a string can't be made from null.
  std::string image = rule.image;
  const size_t star = image.find('*');
  if (star == image.npos) return image;
  const std::string_view pattern = rule.pattern;
  const size_t start = pattern.find('*');
  // What the * stood for begins where the * stands in the pattern, and is as long as the name is
  // longer than the pattern without its *. For "gem*toss" and "gemredtoss" that is 3 letters from
  // place 3, "red", which gives "Gemred_88.png".
  return image.replace(star, 1, effect, start, effect.size() - (pattern.size() - 1));
}

// With both ends the same, the colour doesn't change over a particle's life.
void SetColor(ParticleStyle& style, Color color) { style.colorStart = style.colorEnd = color; }

void ApplyWords(const std::string& effect, bool mayColor, ParticleStyle& style) {
  // All words that occur take effect, in the order of the table. "small" and "big" together give
  // 0.65 * 1.3 = 0.845 of the size; of two colours, the later in the table stays.
  for (const Word& word : kWords) {
    if (effect.find(word.text) == effect.npos) continue;
    style.sizeStart *= word.size;
    style.sizeEnd *= word.size;
    style.emission *= word.amount;
    if (word.color && mayColor) SetColor(style, *word.color);
    // Tests whether there is a direction, not its value, since 0 is a real one: to the right.
    if (word.direction) style.direction = *word.direction;
  }
}

}  // namespace

std::optional<ParticleStyle> FindParticleStyle(std::string_view name) {
  constexpr std::string_view kEnding = ".orvo_particle";
  std::string effect = PlainName(name);
  // The ending must go before the rules are tried: a pattern without a * at its end, such as
  // "gem*toss", would not fit a name that still had it.
  if (effect.ends_with(kEnding)) effect.resize(effect.size() - kEnding.size());
  for (const Rule& rule : kRules) {
    // Zero means that the pattern fits. With no flags, a * also takes in dots, so "starburst.less"
    // fits "starburst*" and its ".less" is left for ApplyWords.
    if (fnmatch(rule.pattern, effect.c_str(), 0) != 0) continue;
    // A copy, because the steps below change it and other effects share the same base style.
    ParticleStyle style = rule.style;
    if (rule.image) {
      style.image = ImageOf(rule, effect);
      // Otherwise a base style such as kPiece would be fine, but one with colours of its own would
      // tint the picture.
      SetColor(style, Color());  // the picture's own colours
    }
    // After the reset above, so that a rule can name both a picture and a tint for it, as the
    // poker chips do.
    if (rule.color) SetColor(style, *rule.color);
    // A colour word doesn't tint a picture that the rule chose: in "gemredtoss", "red" has already
    // picked the gem. Size, amount and direction still apply.
    ApplyWords(effect, !rule.image, style);
    return style;
  }
  // Logs the name as it was asked for, before it was changed for matching. The empty result makes
  // ParticleEmitter::Make return null.
  LogFault("There is no particle effect \"" + std::string(name) + "\".");
  return {};
}
