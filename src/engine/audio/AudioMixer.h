#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/content/Asset.h"

struct MixerSnapshot {
  std::string name;
  std::map<std::string, float> gains;  // by group; 1 for any that it doesn't name
};

// Gains for named groups of sounds, which glide from one snapshot to another. It starts at its first.
class AudioMixer : public Asset {
 public:
  std::vector<MixerSnapshot> snapshots;

  static std::shared_ptr<AudioMixer> Decode(std::string_view bytes);

  // False when there is no such snapshot.
  bool TransitionTo(std::string_view snapshot, double seconds);
  std::string SnapshotName() const;
  float Gain(const std::string& group) const;

 private:
  MixerSnapshot from_;
  size_t target_ = 0;
  double startedAt_ = 0;
  double seconds_ = 0;
};
