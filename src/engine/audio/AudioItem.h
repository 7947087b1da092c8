#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/audio/AudioClip.h"
#include "engine/core/Object.h"

struct AudioSubItem {
  std::shared_ptr<AudioClip> clip;  // may be filled in later
  float volume = 1;
  float pitch = 1;
};

enum class AudioLoop { Off, SubItem };

// A sound as the game names it. Each play picks one of its sub-items at random.
struct AudioItem {
  std::string name;
  float volume = 1;
  AudioLoop loop = AudioLoop::Off;
  int maxInstances = 6;  // one more stops the oldest; those that begin at once count as one
  std::vector<AudioSubItem> subItems;
  std::string category;  // set by the controller
};

// Items that share a volume.
class AudioCategory : public Object {
 public:
  std::string name;
  float volume = 1;
  std::string mixerGroup;
  std::vector<AudioItem> items;  // the authored ones
};
