#include "data/config/RC4Util.h"

#include <numeric>

#include "engine/core/Strings.h"
#include "engine/host/Settings.h"

std::string RC4Util::RC4_KEY() { return Settings::Get("rc4_key"); }

void RC4Util::Calculate(const std::string& key, std::string& input) {
  const std::u32string characters = str::Decode(key);
  if (characters.empty()) throw std::invalid_argument("the cipher's key is empty");

  std::array<uint8_t, 256> state;
  std::iota(state.begin(), state.end(), 0);
  uint8_t j = 0;
  for (size_t i = 0; i < state.size(); ++i) {
    j += characters[i % characters.size()] + state[i];
    std::swap(state[i], state[j]);
  }

  // Stored files rely on both departures from RC4: i begins at 0, and j goes on from the key scheduling.
  uint8_t i = 0;
  for (char& byte : input) {
    j += state[i];
    std::swap(state[i], state[j]);
    byte ^= state[static_cast<uint8_t>(state[i] + state[j])];
    ++i;
  }
}
