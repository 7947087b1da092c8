/*
 * Follows one sounding of a clip by the real clock and steers the device through a shared channel.
 * The channel is made only when the delay has run out, so a null one means that the voice is still
 * waiting.
 */
#include "engine/audio/Voice.h"

#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioDevice.h"
#include "engine/core/Clock.h"

constexpr float kHighestPitch = 4;

Event<const PlayedSound&>& Voice::Started() {
  static Event<const PlayedSound&> started;
  return started;
}

Voice::Voice(std::shared_ptr<AudioClip> clip, VoiceSettings settings, double delay)
    : clip_(std::move(clip)), delay_(delay), updatedAt_(Clock::RealNow()) {
  if (delay <= 0) Begin(settings);
}

Voice::~Voice() {
  // One that has ended by the clock may ring out: the device lags a little.
  if (channel_ && !ended_) channel_->stopped = true;
}

void Voice::Update(VoiceSettings settings) {
  const double now = Clock::RealNow();
  // The time is taken even while paused, or the whole pause would be added on resuming.
  const double seconds = now - std::exchange(updatedAt_, now);
  if (paused_ || ended_) return;
  if (!channel_) {
    delay_ -= seconds;
    if (delay_ <= 0) Begin(settings);
    return;
  }
  Apply(settings);
  position_ += seconds * channel_->pitch;
  if (position_ < clip_->Length()) return;
  ended_ = !settings.loop;
  // Looping keeps the excess: 2.5 seconds into a clip of 2 becomes 0.5.
  position_ = ended_ ? 0 : std::fmod(position_, clip_->Length());
}

void Voice::SetPaused(bool paused) {
  paused_ = paused;
  if (channel_) channel_->paused = paused;
}

void Voice::Begin(VoiceSettings settings) {
  channel_ = std::allocate_shared<AudioChannel>(std::pmr::polymorphic_allocator<>(&RecycledMemory()));
  // Must precede Play, which reads the volume and loop from the channel.
  Apply(settings);
  AudioDevice::Play(*clip_, channel_);
  if (!Started().Empty()) Started()(PlayedSound{Clock::UnscaledNow(), clip_->name, channel_->volume, settings.loop});
}

void Voice::Apply(VoiceSettings settings) {
  channel_->volume = Clamp01(settings.volume);
  // Limits the pitch to between 0 and 4, so 6 becomes 4.
  channel_->pitch = Clamp01(settings.pitch / kHighestPitch) * kHighestPitch;
  channel_->loop = settings.loop;
}
