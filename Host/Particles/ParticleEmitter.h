// A running effect: it gives off particles with every tick, and draws them. A particle's place and
// look are functions of the clock and of how it began, so they are the same however often they are
// drawn. Scripts read and change the parameters of its style as fields, by the names in
// ParticleEmitter.cpp.
#pragma once

#include <vector>

#include "Host/Core/HostObject.h"
#include "Host/Core/Random.h"
#include "Host/Graphics/Paint.h"
#include "Host/Particles/ParticleStyle.h"
#include "Host/Script/Clock.h"

class ActorObject;
class Canvas;

class ParticleEmitter : public HostObject {
 public:
  static Ref<ParticleEmitter> Make(const std::string& effect);  // null when there is no such effect

  void Fire();            // begins, or begins again
  void Stop(bool clear);  // gives off no more; `clear` also takes away those that fly
  bool IsDone() const;

  // Gives off the particles of one tick along the way from where it was.
  void Emit(Point place, double degrees = 0);
  void EmitFrom(const ActorObject& carrier, const Transform& fromScreen);
  void Draw(Canvas& canvas, const Transform& toScreen, const Paint& paint) const;

  Value Parameters();  // a record of all
  size_t CountParticles() const { return particles_.size(); }

  Value Get(const Value& key) override;
  void Set(const Value& key, const Value& value) override;
  std::string Text() const override { return "particle effect " + effect_; }

 private:
  ParticleEmitter(std::string effect, ParticleStyle style);

  struct Particle {
    Microseconds birth;
    float life;  // in seconds
    float size;  // a part of the style's
    Point place;
    Point velocity;
    float angle;  // in degrees
    float spin;
  };

  Particle MakeParticle(Microseconds birth, Point place, double degrees);

  std::string effect_;
  ParticleStyle style_;
  Random random_;
  Microseconds start_ = 0, end_ = 0;
  double owed_ = 0;  // the fraction of a particle that the last tick left over
  Point lastPlace_;
  bool hasEmitted_ = false;
  std::vector<Particle> particles_;
};
