#pragma once

#include <memory>
#include <string>

#include "engine/core/ListenerList.h"
#include "engine/core/Recycled.h"

class AudioClip;
struct AudioChannel;

struct VoiceSettings {
  float volume = 1;
  float pitch = 1;
  bool loop = false;
};

struct PlayedSound {
  double time = 0;  // unscaled
  std::string key;  // the clip's name
  float volume = 1;
  bool loop = false;
};

// One sounding of a clip. It keeps its own time, which the time scale doesn't touch, and falls silent when destroyed.
class Voice : public Recycled {
 public:
  // Raised whenever a clip begins to sound.
  static Event<const PlayedSound&>& Started();

  Voice(std::shared_ptr<AudioClip> clip, VoiceSettings settings, double delay = 0);
  Voice(const Voice&) = delete;
  ~Voice();

  // Its owner calls this once a frame.
  void Update(VoiceSettings settings);
  void SetPaused(bool paused);
  bool IsPaused() const { return paused_; }
  bool HasEnded() const { return ended_; }
  double Position() const { return position_; }

 private:
  void Begin(VoiceSettings settings);
  void Apply(VoiceSettings settings);

  std::shared_ptr<AudioClip> clip_;
  std::shared_ptr<AudioChannel> channel_;
  double delay_ = 0;
  double position_ = 0;
  double updatedAt_ = 0;
  bool paused_ = false;
  bool ended_ = false;
};
