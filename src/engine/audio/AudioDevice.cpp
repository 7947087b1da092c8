#include "engine/audio/AudioDevice.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <atomic>
#include <future>

#include "engine/audio/AudioClip.h"

// Left and right in turn, at the device's rate.
struct AudioSamples {
  std::vector<int16_t> values;
  std::atomic<bool> decoded = false;  // the values are there, and stay as they are
};

namespace {

constexpr int kSampleRate = 44100;
constexpr int kSides = 2;
constexpr int kBufferFrames = 1024;
constexpr size_t kMostSounds = 64;
constexpr float kGlide = 0.005f;  // of the way to a new volume, for each sample: a jump would click
constexpr float kSilent = 0.001f;
constexpr float kKnee = 0.8f;       // what is louder is turned down, and a sudden peak is bent, or it would crackle
constexpr float kRecovery = 0.02f;  // of the full volume, for each buffer

// The library's own channels have no pitch, so the sounds are mixed here.
struct Sound {
  std::shared_ptr<const AudioSamples> samples;
  std::shared_ptr<AudioChannel> channel;
  float volume = 0;
  double position = 0;

  // False when it is over.
  bool AddTo(std::span<float> sum) {
    if (!samples->decoded) return !channel->stopped;
    const std::vector<int16_t>& values = samples->values;
    const size_t frames = values.size() / kSides;
    if (frames == 0) return false;
    const bool held = channel->stopped || channel->paused;
    const bool loop = channel->loop;
    const float wanted = held ? 0 : channel->volume.load();
    const float pitch = channel->pitch;
    for (size_t at = 0; at < sum.size(); at += kSides) {
      if (held && volume < kSilent) return !channel->stopped;
      if (position >= frames) {
        if (!loop) return false;
        position = std::fmod(position, frames);
      }
      const size_t frame = position, next = frame + 1 < frames ? frame + 1 : loop ? 0 : frame;
      volume += (wanted - volume) * kGlide;
      for (int side = 0; side < kSides; ++side) {
        sum[at + side] +=
            volume * Lerp<float>(values[frame * kSides + side], values[next * kSides + side], position - frame);
      }
      position += pitch;
    }
    return true;
  }
};

struct Mixer {
  std::mutex mutex;
  std::vector<Sound> sounds;
  std::vector<float> sum;
  float gain = 1;
  bool silent = false;
  bool open = false;
  std::future<void> decoding;  // the last sound's, which awaits those before it

  void Level();
};

// Never destroyed: the device's thread may still run while the program ends.
Mixer& TheMixer() {
  static Mixer& mixer = *new Mixer;
  return mixer;
}

// Many sounds together are turned down at once, and up again bit by bit.
void Mixer::Level() {
  const auto [lowest, highest] = std::ranges::minmax(sum);
  const float peak = std::max(-lowest, highest) / INT16_MAX;
  const float next = silent ? 0 : std::min({1.f, gain + kRecovery, kKnee / std::max(peak, kKnee)});
  for (size_t i = 0; i < sum.size(); ++i) sum[i] *= Lerp(gain, next, float(i) / sum.size());
  gain = next;
}

int16_t Limited(float sample) {
  const float level = std::abs(sample) / INT16_MAX;
  if (level <= kKnee) return sample;
  return std::copysign(kKnee + (1 - kKnee) * std::tanh((level - kKnee) / (1 - kKnee)), sample) * INT16_MAX;
}

void Fill(void*, Uint8* stream, int size) {
  Mixer& mixer = TheMixer();
  const std::scoped_lock lock(mixer.mutex);
  mixer.sum.assign(size / sizeof(int16_t), 0);
  std::erase_if(mixer.sounds, [&](Sound& sound) { return !sound.AddTo(mixer.sum); });
  mixer.Level();
  std::transform(mixer.sum.begin(), mixer.sum.end(), reinterpret_cast<int16_t*>(stream), Limited);
}

void Decode(const std::string& file, const std::string& name, AudioSamples& samples) {
  if (Mix_Chunk* chunk = Mix_LoadWAV_RW(SDL_RWFromConstMem(file.data(), file.size()), true)) {
    const auto* first = reinterpret_cast<const int16_t*>(chunk->abuf);
    samples.values.assign(first, first + chunk->alen / sizeof(int16_t));
    Mix_FreeChunk(chunk);
  } else {
    Log::Error("the sound {} can't be decoded: {}", name, Mix_GetError());
  }
  samples.decoded = true;
}

// A piece of music takes longer than a frame, so another thread does it, and the sound begins when that is done.
std::shared_ptr<const AudioSamples> BeginDecoding(const std::string& file, const std::string& name) {
  auto samples = std::make_shared<AudioSamples>();
  std::future<void>& last = TheMixer().decoding;
  last = std::async(std::launch::async, [samples, file, name, earlier = std::move(last)]() mutable {
    earlier = {};  // waits for it, and frees its samples
    Decode(file, name, *samples);
  });
  return samples;
}

}  // namespace

bool AudioDevice::Open() {
  if (IsOpen()) return true;
  if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0 ||
      Mix_OpenAudioDevice(kSampleRate, AUDIO_S16SYS, kSides, kBufferFrames, nullptr, 0) != 0) {
    Log::Warning("there is no sound: {}", SDL_GetError());
    return false;
  }
  Mix_HookMusic(Fill, nullptr);
  return TheMixer().open = true;
}

void AudioDevice::Close() {
  if (!std::exchange(TheMixer().open, false)) return;
  TheMixer().decoding = {};  // waits for it
  Mix_HookMusic(nullptr, nullptr);
  Mix_CloseAudio();
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
  TheMixer().sounds.clear();
}

bool AudioDevice::IsOpen() { return TheMixer().open; }

void AudioDevice::SetSilent(bool silent) {
  const std::scoped_lock lock(TheMixer().mutex);
  TheMixer().silent = silent;
}

void AudioDevice::Play(AudioClip& clip, std::shared_ptr<AudioChannel> channel) {
  if (!channel) throw std::invalid_argument("a sound needs a channel");
  if (!IsOpen()) return;
  if (!clip.samples_) clip.samples_ = BeginDecoding(clip.file_, clip.name);
  Mixer& mixer = TheMixer();
  const std::scoped_lock lock(mixer.mutex);
  const float volume = channel->volume;
  // Copies that begin at once aren't heard as many, only as one that is too loud.
  const auto hasJustBegun = [&](const Sound& other) {
    return other.samples == clip.samples_ && other.position < kAtOnce * kSampleRate && !other.channel->stopped &&
           other.volume >= volume;
  };
  if (channel->loop || (mixer.sounds.size() < kMostSounds && std::ranges::none_of(mixer.sounds, hasJustBegun))) {
    mixer.sounds.push_back({clip.samples_, std::move(channel), volume});
  }
}
