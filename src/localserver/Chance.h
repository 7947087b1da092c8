#pragma once

#include <cstdint>
#include <random>

namespace localserver {

// The server's own source of chance, so that nothing the client draws changes an outcome. A seed gives the same series
// on every machine.
class Chance {
 public:
  void Seed(uint64_t seed) { engine_.seed(seed); }

  // From 0 up to, but not including, 1.
  double Fraction() { return (engine_() >> 11) * 0x1p-53; }
  bool Happens(double probability) { return Fraction() < probability; }
  // Never `high`, unless the two are equal.
  int Range(int low, int high) { return low + static_cast<int64_t>(Fraction() * (int64_t{high} - low)); }

 private:
  std::mt19937_64 engine_;
};

}  // namespace localserver
