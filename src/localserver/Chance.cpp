/*
 * Gives each draw its outcome from the forced queue, else from `always_`, else from the engine.
 * Each named stream has an engine of its own, seeded from its name and the common seed, so the
 * order in which streams are opened doesn't matter.
 */
#include "localserver/Chance.h"

#include <numeric>

namespace localserver {

double Chance::Fraction() {
  const std::optional<double> forced = TakeForced();
  return forced ? std::clamp(*forced, 0.0, std::nextafter(1.0, 0.0)) : Draw();
}

bool Chance::Happens(double probability) {
  const std::optional<double> forced = TakeForced();
  // A forced outcome can't make the impossible happen or the certain fail, but it is used up all
  // the same.
  return forced && probability > 0 && probability < 1 ? *forced != 0 : Draw() < probability;
}

int Chance::Range(int low, int high) {
  if (const std::optional<double> forced = TakeForced())
    return std::clamp<double>(*forced, low, std::max(low, high - 1));
  // In 64 bits, since `high - low` may not fit an int.
  return low + static_cast<int64_t>(Draw() * (int64_t{high} - low));
}

size_t Chance::Weighted(const std::vector<int>& weights) {
  const int64_t total = std::accumulate(weights.begin(), weights.end(), int64_t{0});
  if (total <= 0) throw std::invalid_argument("nothing has a weight");
  if (const std::optional<double> forced = TakeForced()) return std::clamp<double>(*forced, 0, weights.size() - 1);
  size_t index = 0;
  // Weights {0, 1, 0, 2} have a total of 3: 0 stops at index 1, while 1 and 2 stop at index 3. A
  // weight of 0 is passed over, as `left` is never below it.
  for (int64_t left = Draw() * total; left >= weights[index]; ++index) left -= weights[index];
  return index;
}

// Replaces what is still waiting.
void Chance::Force(const std::vector<double>& outcomes) { forced_.assign(outcomes.begin(), outcomes.end()); }

std::optional<double> Chance::TakeForced() {
  if (forced_.empty()) return always_;
  const double outcome = forced_.front();
  forced_.pop_front();
  return outcome;
}

void ChanceStreams::Seed(uint64_t seed) {
  seed_ = seed;
  for (auto& [name, stream] : streams_) stream.chance.Seed(SeedOf(name));
}

Chance& ChanceStreams::Of(std::string_view name) {
  Stream& stream = Open(name);
  // `Forced` leaves this alone, which is how `ForcedInVain` finds a name that only a script has
  // used.
  stream.isUsed = true;
  return stream.chance;
}

Chance& ChanceStreams::Forced(const std::string& name) { return Open(name).chance; }

std::string ChanceStreams::ForcedInVain() const {
  const auto found = std::ranges::find_if(streams_, [](const auto& entry) { return !entry.second.isUsed; });
  return found == streams_.end() ? "" : found->first;
}

ChanceStreams::Stream& ChanceStreams::Open(std::string_view name) {
  if (const auto known = streams_.find(name); known != streams_.end()) return known->second;
  Stream& stream = streams_[std::string(name)];
  stream.chance.Seed(SeedOf(name));
  return stream;
}

// The FNV-1a hash, since `std::hash` may differ between machines.
uint64_t ChanceStreams::SeedOf(std::string_view name) const {
  uint64_t hash = 0xcbf29ce484222325;
  for (const uint8_t byte : name) hash = (hash ^ byte) * 0x100000001b3;
  return hash ^ seed_;
}

}  // namespace localserver
