#pragma once

#include <memory>
#include <vector>

#include "engine/audio/AudioClip.h"
#include "engine/audio/Voice.h"
#include "engine/scene/Component.h"

// Plays its clip, and any number of one-shots over it. Sound has no place: it is the same in both ears. Disabling the
// source stops it, and a disabled one plays nothing.
class AudioSource : public Component {
 public:
  std::shared_ptr<AudioClip> clip;  // another one takes effect with the next `Play`
  float volume = 1;
  float pitch = 1;
  bool loop = false;
  bool mute = false;
  bool playOnEnable = false;

  // From the start, or on from where it was paused.
  void Play();
  void PlayDelayed(double seconds);
  void PlayOneShot(std::shared_ptr<AudioClip> shot, float volumeScale = 1);
  void Pause();
  // The one-shots too.
  void Stop();
  // True for one-shots too, and during a delay.
  bool IsPlaying() const;
  // Seconds into its clip.
  double Time() const { return voice_ ? voice_->Position() : 0; }

  void OnEnable() override;
  void OnDisable() override { Stop(); }

 private:
  struct Shot {
    Shot(std::shared_ptr<AudioClip> clip, VoiceSettings settings, float volumeScale)
        : voice(std::move(clip), settings), volumeScale(volumeScale) {}

    Voice voice;
    float volumeScale;
  };

  void LateUpdate() override;
  VoiceSettings Settings(float volumeScale, bool looping) const;

  std::unique_ptr<Voice> voice_;
  std::vector<std::unique_ptr<Shot>> shots_;
};
