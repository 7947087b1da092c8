#pragma once

#include <cstdint>
#include <deque>
#include <map>
#include <optional>
#include <random>
#include <string>
#include <vector>

namespace localserver {

// One stream of the server's chance. Nothing that the client draws changes it, and a seed gives the same series on
// every machine.
class Chance {
 public:
  void Seed(uint64_t seed) { engine_.seed(seed); }

  // From 0 up to, but not including, 1.
  double Fraction();
  bool Happens(double probability);
  // Never `high`, unless the two are equal.
  int Range(int low, int high);
  // An index, each as likely as its weight. Throws when none is above 0.
  size_t Weighted(const std::vector<int>& weights);
  // The list must not be empty.
  template <class List>
  const auto& OneOf(const List& list) {
    return std::begin(list)[Range(0, std::size(list))];
  }
  // The same, each as likely as its own weight.
  template <class List, class Entry>
  const auto& OneOf(const List& list, int Entry::*weight) {
    std::vector<int> weights;
    for (const Entry& entry : list) weights.push_back(entry.*weight);
    return std::begin(list)[Weighted(weights)];
  }
  template <class List>
  void Shuffle(List& list) {
    for (int last = std::ssize(list) - 1; last > 0; --last) std::swap(list[last], list[Range(0, last + 1)]);
  }

  // For tests: what the next draws give. An outcome is 1 or 0 for `Happens`, the number for `Range` and `Fraction`, and
  // the index for `Weighted` and `OneOf`. One that a draw can't give becomes the nearest that it can.
  void Force(const std::vector<double>& outcomes);
  // What every draw gives while no other outcome is forced; nothing sets the stream free.
  void ForceAlways(std::optional<double> outcome) { always_ = outcome; }

 private:
  std::optional<double> TakeForced();
  double Draw() { return (engine_() >> 11) * 0x1p-53; }

  std::mt19937_64 engine_;
  std::deque<double> forced_;
  std::optional<double> always_;
};

// A stream for each purpose, so that a new draw in one feature leaves the seeded runs of all others as they were:
//   server.chance.Of("forge").Happens(0.5)
class ChanceStreams {
 public:
  // Starts every stream afresh. What is forced stays so.
  void Seed(uint64_t seed);
  // It lasts as long as the server.
  Chance& Of(std::string_view name);

  // The same for a script that forces it, and so may have its name wrong.
  Chance& Forced(const std::string& name);
  // One for which nobody else has asked; empty when there is none.
  std::string ForcedInVain() const;

 private:
  struct Stream {
    Chance chance;
    bool isUsed = false;
  };

  Stream& Open(std::string_view name);
  uint64_t SeedOf(std::string_view name) const;

  uint64_t seed_ = 0;
  std::map<std::string, Stream, std::less<>> streams_;
};

}  // namespace localserver
