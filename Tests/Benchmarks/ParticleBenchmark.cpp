/*
 * Times the particle layer under load: emitters stand in a row across the screen and run for sixty
 * ticks untimed, so that the timed rounds start with particles in flight.
 */
#include <benchmark/benchmark.h>

#include "Host/Graphics/Canvas.h"
#include "Host/Particles/ParticleLayer.h"

// One tick and one frame of a layer on which that many particles fly.
static void DrawParticles(benchmark::State& state) {
  constexpr Point kScreen{384, 512};
  const std::unique_ptr<Canvas> canvas = Canvas::InMemory(kScreen, 1);
  const Ref<ParticleLayer> layer = new ParticleLayer;
  const auto tick = [&] {
    Clock::Advance(kTick);
    layer->OnTick();
  };
  // 1000 asks for 20 emitters and 5000 for 100; the counter at the end tells how many particles
  // there were.
  const int emitters = static_cast<int>(state.range(0)) / 50;
  for (int i = 0; i < emitters; ++i) {
    layer->StartEmitter("GoldSparkleTrail1", {20 + 340.0 * i / emitters, 256})->Set("nEmission", 110);
  }
  for (int i = 0; i < 60; ++i) tick();
  for (auto _ : state) {
    tick();
    canvas->Begin({});
    layer->DrawSelf(*canvas, {}, {});
    canvas->End();
  }
  state.counters["particles"] = static_cast<double>(layer->CountParticles());
}
BENCHMARK(DrawParticles)->Arg(1000)->Arg(5000)->Unit(benchmark::kMillisecond);
