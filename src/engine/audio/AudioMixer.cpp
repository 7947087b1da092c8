/*
 * Computes group gains from the clock whenever they are asked for, so a transition needs no update
 * each frame. TransitionTo fixes the starting gains, the target and the time, and Gain blends
 * between them.
 */
#include "engine/audio/AudioMixer.h"

#include "engine/core/Clock.h"
#include "engine/reflect/Json.h"

namespace {

float GainIn(const MixerSnapshot& snapshot, const std::string& group) {
  const auto found = snapshot.gains.find(group);
  return found == snapshot.gains.end() ? 1 : found->second;
}

}  // namespace

std::shared_ptr<AudioMixer> AudioMixer::Decode(std::string_view bytes) {
  return std::make_shared<AudioMixer>(ParseJson<AudioMixer>(bytes));
}

bool AudioMixer::TransitionTo(std::string_view snapshot, double seconds) {
  const auto found =
      std::find_if(snapshots.begin(), snapshots.end(), [&](const auto& own) { return own.name == snapshot; });
  if (found == snapshots.end()) return false;
  // Takes the gains as they are at this moment, so a transition begun during another doesn't jump.
  // Gain reads the members set below, so this has to come first.
  MixerSnapshot present;
  for (const MixerSnapshot& own : snapshots) {
    for (const auto& [group, gain] : own.gains) present.gains[group] = Gain(group);
  }
  from_ = std::move(present);
  target_ = found - snapshots.begin();
  startedAt_ = Clock::RealNow();
  seconds_ = seconds;
  return true;
}

std::string AudioMixer::SnapshotName() const { return target_ < snapshots.size() ? snapshots[target_].name : ""; }

float AudioMixer::Gain(const std::string& group) const {
  if (target_ >= snapshots.size()) return 1;
  // Half a second into 2 seconds gives 0.25, so a gain going from 1 to 0.2 stands at 0.8.
  const float progress = seconds_ > 0 ? Clamp01((Clock::RealNow() - startedAt_) / seconds_) : 1;
  return Lerp(GainIn(from_, group), GainIn(snapshots[target_], group), progress);
}
