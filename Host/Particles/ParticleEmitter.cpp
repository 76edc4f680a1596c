/*
 * Turns a style into particles. Fire sets the span of time in which they come, and Emit, called
 * once a tick, removes the dead ones and adds those due since the tick before. MakeParticle rolls
 * the dice once, at birth; from then on Draw works out place, size and colour from the age alone
 * and changes nothing. Emit must therefore go on being called after the span has ended, or the
 * list never empties and IsDone stays false.
 */
#include "Host/Particles/ParticleEmitter.h"

#include <algorithm>
#include <cmath>

#include "Host/Actor/ActorObject.h"
#include "Host/Core/Error.h"
#include "Host/Core/Table.h"
#include "Host/Graphics/Canvas.h"

namespace {

// Emit fills up to this number and no further, so the subtraction from it there can't go below
// zero.
constexpr size_t kMostParticles = 2000;
constexpr Point kSquare{7, 5};  // the particle without a picture

struct NumberField {
  const char* name;
  double ParticleStyle::*field;
};
struct ColorField {
  const char* name;
  Color ParticleStyle::*color;
  double ParticleStyle::*alpha;
};

// Get, Set and Parameters all walk these two tables, so a parameter added here can at once be
// read, written and listed.
constexpr NumberField kNumbers[] = {
    {"nEmission", &ParticleStyle::emission},
    {"fSizeStart", &ParticleStyle::sizeStart},
    {"fSizeEnd", &ParticleStyle::sizeEnd},
    {"fStartPosXOffsetMin", &ParticleStyle::startXMin},
    {"fStartPosXOffsetMax", &ParticleStyle::startXMax},
    {"fStartPosYOffsetMin", &ParticleStyle::startYMin},
    {"fStartPosYOffsetMax", &ParticleStyle::startYMax},
};
constexpr ColorField kColors[] = {
    {"colorStart", &ParticleStyle::colorStart, &ParticleStyle::alphaStart},
    {"colorEnd", &ParticleStyle::colorEnd, &ParticleStyle::alphaEnd},
};

// Scripts write a particle's colour as parts of 1: alpha, red, green and blue.
Value ColorValue(Color color, double alpha) {
  return Table{
      {"alpha", alpha}, {"red", color.red / 255.0}, {"green", color.green / 255.0}, {"blue", color.blue / 255.0}};
}

double PartOf(const Value& color, const char* name) { return std::clamp(color[name].Number(), 0.0, 1.0); }

// Adding 0.5 rounds to the nearest byte: 0.5 becomes 128. PartOf has clamped the part, so the
// result stays within 0 to 255.
uint8_t ByteOf(const Value& color, const char* name) { return static_cast<uint8_t>(PartOf(color, name) * 255 + 0.5); }

double Mix(double from, double to, double part) { return from + (to - from) * part; }

// Cuts the fraction off: halfway from 255 to 0 is 127. The part must lie within 0 and 1, or the
// result may not fit a byte.
uint8_t MixByte(uint8_t from, uint8_t to, double part) { return static_cast<uint8_t>(Mix(from, to, part)); }

Color MixColor(Color from, Color to, double part) {
  return {MixByte(from.red, to.red, part), MixByte(from.green, to.green, part), MixByte(from.blue, to.blue, part)};
}

double Seconds(Microseconds time) { return static_cast<double>(time) / 1e6; }

// Emitters that start together must not look the same.
uint64_t NextSeed() {
  static uint64_t count = 0;
  return ++count;
}

}  // namespace

ParticleEmitter::ParticleEmitter(std::string effect, ParticleStyle style)
    : effect_(std::move(effect)), style_(std::move(style)), random_(NextSeed()) {
  Fire();
}

Ref<ParticleEmitter> ParticleEmitter::Make(const std::string& effect) {
  const std::optional<ParticleStyle> style = FindParticleStyle(effect);
  return style ? new ParticleEmitter(effect, *style) : nullptr;
}

void ParticleEmitter::Fire() {
  start_ = Clock::Now();
  // A second Fire moves the span but leaves the flying particles and the owed fraction as they
  // are.
  end_ = start_ + FromMilliseconds(style_.duration * 1000);
}

void ParticleEmitter::Stop(bool clear) {
  // An end of 0 lies before any start, so Emit finds no time to fill, and IsDone waits only for
  // the particles that still fly.
  end_ = 0;
  if (clear) particles_.clear();
}

// The extra tick leaves Emit time to fill the last stretch before the end. Without it, a very
// short effect could count as done before it gave off anything.
bool ParticleEmitter::IsDone() const { return particles_.empty() && Clock::Now() >= end_ + kTick; }

void ParticleEmitter::Emit(Point place, double degrees) {
  const Microseconds now = Clock::Now();
  // This comes before the count below, so that the dead make room for new ones.
  std::erase_if(particles_, [&](const Particle& particle) { return Seconds(now - particle.birth) >= particle.life; });
  // The first call has no earlier place. Without this check the particles would be strewn along a
  // line from the origin.
  const Point from = hasEmitted_ ? lastPlace_ : place;
  lastPlace_ = place;
  hasEmitted_ = true;

  // Covers one tick at most, and only the part of it between start and end. After a long pause the
  // time missed is not made up for in one burst.
  const Microseconds begin = std::max(start_, now - kTick), length = std::min(end_, now) - begin;
  if (length <= 0) return;
  // The fraction is carried over so that slow effects work too: 0.3 owed and 110 a second for 0.01
  // seconds make 1.4, so one particle comes and 0.4 stays owed.
  owed_ += style_.emission * Seconds(length);
  const int count = static_cast<int>(std::min(owed_, static_cast<double>(kMostParticles - particles_.size())));
  // Whole particles that the limit kept back are dropped here as well, so they don't pile up.
  owed_ -= std::floor(owed_);
  for (int i = 0; i < count; ++i) {
    // Spreads births and places evenly over the tick: 4 particles get the parts 0.125, 0.375,
    // 0.625 and 0.875. A fast carrier so leaves a line, not clumps.
    const double part = (i + 0.5) / count;
    const Microseconds birth = begin + static_cast<Microseconds>(part * static_cast<double>(length));
    particles_.push_back(MakeParticle(birth, from + (place - from) * part, degrees));
  }
}

void ParticleEmitter::EmitFrom(const ActorObject& carrier, const Transform& fromScreen) {
  // Takes the carrier's own points to the screen and from there into the space the particles live
  // in. The angle below is that of the carrier's x axis in that space.
  const Transform here = fromScreen * carrier.ToScreen();
  Emit(here(carrier.Size() * 0.5), std::atan2(here.b, here.a) * 180 / M_PI);
}

ParticleEmitter::Particle ParticleEmitter::MakeParticle(Microseconds birth, Point place, double degrees) {
  const auto between = [&](double from, double to) { return Mix(from, to, random_.Fraction()); };
  const Transform turn = Transform::Rotate(degrees);
  const Point start{between(style_.startXMin, style_.startXMax), between(style_.startYMin, style_.startYMax)};
  // With direction -90 and spread 110 this gives -145 to -35 degrees.
  const double direction = style_.direction + between(-0.5, 0.5) * style_.spread;
  const double speed = between(0.3, 1) * style_.speed;
  // The carrier's turn applies to the starting place and the velocity, but not to gravity, which
  // Draw adds along y.
  return {
      .birth = birth,
      .life = static_cast<float>(between(0.6, 1) * style_.life),
      .size = static_cast<float>(between(0.7, 1)),
      .place = place + turn(start),
      .velocity = (turn * Transform::Rotate(direction))({speed, 0}),
      .angle = static_cast<float>(style_.spin > 0 ? between(0, 360) : 0),
      .spin = static_cast<float>(between(-1, 1) * style_.spin),
  };
}

void ParticleEmitter::Draw(Canvas& canvas, const Transform& toScreen, const Paint& paint) const {
  const ImageInfo* const image = style_.image.empty() ? nullptr : &FindImage(style_.image);
  const Point size = image ? image->size : kSquare;
  // A copy, because colour and alpha differ from particle to particle.
  Paint own = paint;
  own.additive = style_.additive;
  own.anySize = true;
  for (const Particle& particle : particles_) {
    const double age = Seconds(Clock::Now() - particle.birth), part = age / particle.life;
    // A particle can die between two ticks and still be in the list. Skipping it also keeps the
    // part below 1, as MixByte needs.
    if (part >= 1) continue;
    // The speed falls evenly with age, and this is the way it adds up to. At speed 80, life 0.7
    // and drag 1, a particle gets 28 points far instead of 56.
    const double way = age * (1 - style_.drag * part / 2);
    const Point place = particle.place + particle.velocity * way + Point{0, style_.gravity * age * age / 2};
    const double scale = particle.size * Mix(style_.sizeStart, style_.sizeEnd, part);
    // Read from the right: centre the picture on the origin, scale it, turn it, then move it into
    // place. In another order it would turn about its corner.
    const Transform here = toScreen * Transform::Move(place) * Transform::Rotate(particle.angle + particle.spin * age) *
                           Transform::Scale({scale, scale}) * Transform::Move(size * -0.5);
    own.color = MixColor(style_.colorStart, style_.colorEnd, part);
    // At half its life, a particle that fades from 1 to 0 still has 0.75.
    own.alpha = paint.alpha * Mix(style_.alphaStart, style_.alphaEnd, part * part);  // most of it at the end
    if (image) canvas.DrawImage(*image, 0, size, here, own);
    else canvas.FillRect({{}, size}, here, own);
  }
}

Value ParticleEmitter::Parameters() {
  const Value parameters = Table{{"image", style_.image}};
  for (const NumberField& field : kNumbers) parameters.Set(field.name, Get(field.name));
  for (const ColorField& field : kColors) parameters.Set(field.name, Get(field.name));
  return parameters;
}

Value ParticleEmitter::Get(const Value& key) {
  // Actors that play an effect also give their emitter as "info", so a script can ask either in
  // the same way.
  if (key == "info") return this;
  if (key == "image") return style_.image;
  for (const NumberField& number : kNumbers) {
    if (key == number.name) return style_.*number.field;
  }
  for (const ColorField& field : kColors) {
    // A new record with each read: to change a colour, a script must set the whole record, not
    // write into the one it got.
    if (key == field.name) return ColorValue(style_.*field.color, style_.*field.alpha);
  }
  return HostObject::Get(key);
}

void ParticleEmitter::Set(const Value& key, const Value& value) {
  if (key == "image") {
    style_.image = value.String();
    return;
  }
  for (const NumberField& number : kNumbers) {
    if (key != number.name) continue;
    // Thrown before anything is stored. An emission that is not a number would spoil the owed
    // fraction for good.
    if (!std::isfinite(value.Number())) throw Error(Text() + ": " + number.name + " can't be " + Literal(value));
    style_.*number.field = value.Number();
    return;
  }
  for (const ColorField& field : kColors) {
    if (key != field.name) continue;
    style_.*field.color = {ByteOf(value, "red"), ByteOf(value, "green"), ByteOf(value, "blue")};
    style_.*field.alpha = PartOf(value, "alpha");
    return;
  }
  HostObject::Set(key, value);
}
