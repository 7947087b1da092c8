#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/audio/Voice.h"

// Notes every sound that begins while it exists: the ears of a test.
class SoundRecorder : public Object {
 public:
  std::vector<PlayedSound> sounds;

  SoundRecorder();

  int Count(std::string_view key) const;
  // The keys since the last call, in order.
  std::vector<std::string> Take();

 private:
  void Note(const PlayedSound& sound) { sounds.push_back(sound); }
};
