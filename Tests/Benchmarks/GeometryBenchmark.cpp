/*
 * Times the composing of rotations, each result going into the next round.
 */
#include <benchmark/benchmark.h>

#include "Host/Core/Geometry.h"

static void Compose(benchmark::State& state) {
  Transform transform = Transform::Rotate(1);
  for (auto _ : state) benchmark::DoNotOptimize(transform = transform * Transform::Rotate(1));
}
BENCHMARK(Compose);
