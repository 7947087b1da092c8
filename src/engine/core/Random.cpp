/*
 * Draws from one generator, made on first use with a seed from the system, so every draw shifts
 * the ones after it.
 */
#include "engine/core/Random.h"

#include <random>

namespace {

std::mt19937_64& Generator() {
  static std::mt19937_64 generator(std::random_device{}());
  return generator;
}

}  // namespace

void Random::Seed(uint64_t seed) { Generator().seed(seed); }

int Random::Range(int low, int high) {
  const int64_t span = int64_t{high} - low;
  if (span == 0) return low;
  // A negative span counts down: from 5 to 2 gives 5, 4 or 3.
  const int64_t distance = Generator()() % std::abs(span);
  return low + (span > 0 ? distance : -distance);
}

float Random::Range(float low, float high) {
  const double share = static_cast<double>(Generator()() >> 32) / UINT32_MAX;
  return low + (high - low) * share;
}
