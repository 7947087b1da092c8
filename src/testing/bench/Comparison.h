#pragma once

#include <benchmark/benchmark.h>

#include <functional>
#include <string>

// An amount and its unit: "s" and "B" are printed with a fitting prefix, any other as it is.
struct Measure {
  double amount = 0;
  std::string unit = "s";
};

// One row of the benchmarks: ours against a reference from the same run. Define one as a static object.
class Comparison {
 public:
  using Measurement = std::function<Measure()>;

  // Each measurement runs in a process of its own. The goal is the highest ratio that we want.
  Comparison(std::string title, double goal, Measurement ours, Measurement reference);
};

// The time of one pass of the `for (auto _ : state)` loop in `body`.
Comparison::Measurement Timed(std::function<void(benchmark::State&)> body);
// What the first has more than the second; each runs in a process of its own.
Comparison::Measurement Difference(Comparison::Measurement whole, Comparison::Measurement part);
// A fixed budget as the reference.
Comparison::Measurement Budget(double amount, std::string unit = "s");
