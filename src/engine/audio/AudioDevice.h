#pragma once

#include <atomic>
#include <memory>

class AudioClip;

// How one sound is being played. The game writes it, the device's thread reads it.
struct AudioChannel {
  std::atomic<float> volume = 1;
  std::atomic<float> pitch = 1;
  std::atomic<bool> loop = false;
  std::atomic<bool> paused = false;
  std::atomic<bool> stopped = false;
};

// The loudspeakers. Until it is opened nothing is heard, and everything else about sound works the same.
class AudioDevice {
 public:
  // Copies of a sound that begin within so many seconds are heard as one.
  static constexpr double kAtOnce = 0.03;

  // A machine without sound gives one warning and false.
  static bool Open();
  static void Close();
  static bool IsOpen();
  // Whatever plays goes on unheard.
  static void SetSilent(bool silent);

  // It sounds until its end, or until the channel says that it is stopped.
  static void Play(AudioClip& clip, std::shared_ptr<AudioChannel> channel);
};
