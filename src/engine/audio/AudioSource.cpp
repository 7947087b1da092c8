/*
 * Keeps one main voice for the clip and a list of one-shots, and gives them the source's current
 * volume, pitch and mute every frame.
 */
#include "engine/audio/AudioSource.h"

void AudioSource::Play() {
  // Only a paused voice goes on; one that is sounding or waiting is replaced from the start.
  if (voice_ && voice_->IsPaused()) return voice_->SetPaused(false);
  PlayDelayed(0);
}

void AudioSource::PlayDelayed(double seconds) {
  voice_ = nullptr;  // comes first, since a copy of what is just beginning would stay silent
  voice_ = clip && IsActiveAndEnabled() ? std::make_unique<Voice>(clip, Settings(1, loop), seconds) : nullptr;
}

void AudioSource::PlayOneShot(std::shared_ptr<AudioClip> shot, float volumeScale) {
  if (!shot || !IsActiveAndEnabled()) return;
  shots_.push_back(std::make_unique<Shot>(std::move(shot), Settings(volumeScale, false), volumeScale));
}

void AudioSource::Pause() {
  if (voice_) voice_->SetPaused(true);
}

void AudioSource::Stop() {
  voice_ = nullptr;
  shots_.clear();
}

bool AudioSource::IsPlaying() const { return (voice_ && !voice_->IsPaused()) || !shots_.empty(); }

void AudioSource::OnEnable() {
  if (playOnEnable) Play();
}

void AudioSource::LateUpdate() {
  // Updating comes first, so a voice that ends in this frame is dropped in it too.
  if (voice_) voice_->Update(Settings(1, loop));
  if (voice_ && voice_->HasEnded()) voice_ = nullptr;
  // Each shot keeps its own scale because the source's volume may change while it sounds.
  for (const auto& shot : shots_) shot->voice.Update(Settings(shot->volumeScale, false));
  std::erase_if(shots_, [](const auto& shot) { return shot->voice.HasEnded(); });
}

VoiceSettings AudioSource::Settings(float volumeScale, bool looping) const {
  return {mute ? 0 : volume * volumeScale, pitch, looping};
}
