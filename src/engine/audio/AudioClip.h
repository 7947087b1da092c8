#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/content/Asset.h"

struct AudioSamples;

// A sound in WAV, Ogg Vorbis or MP3 form. Its length is read from the file, so it is true without a device too.
class AudioClip : public Asset {
 public:
  static std::shared_ptr<AudioClip> Decode(std::string_view bytes);

  // Seconds.
  double Length() const { return length_; }

 private:
  friend class AudioDevice;

  std::string file_;
  std::shared_ptr<const AudioSamples> samples_;  // decoded when a device first plays it
  double length_ = 0;
};
