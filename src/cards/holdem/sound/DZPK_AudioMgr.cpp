/*
 * Plays clips on a fixed set of channels, each an `AudioSource` on one carrier object. A name is
 * looked up in the cache or loaded, the first idle channel takes the clip, and its number goes
 * back to the caller, who can stop, pause or set it later. `Init` has to come first, since until
 * then there are no sources and nothing plays.
 */
#include "cards/holdem/sound/DZPK_AudioMgr.h"

#include "assets/AssetsUtil.h"
#include "engine/audio/AudioSource.h"
#include "engine/content/Content.h"
#include "engine/scene/GameObject.h"

namespace {

constexpr uint32_t kAnyChannel = ~0u;

void Silence(AudioSource& source) {
  source.Stop();
  source.clip = nullptr;
}

}  // namespace

template <class Visit>
void DZPK_AudioMgr::ForEachSource(Visit visit) const {
  for (const Ref<AudioSource>& source : _arrSources) {
    if (source) visit(*source);
  }
}

void DZPK_AudioMgr::Init(GameObject& carrier) {
  _bEnabled = true;
  for (Ref<AudioSource>& source : _arrSources) source = carrier.Add<AudioSource>();
  _audioClips.clear();
  DZPK_SoundMgrGmObj = &carrier;
}

DZPK_AudioMgr::Clip DZPK_AudioMgr::Load(const std::string& name) {
  if (const Clip cached = GetClip(name)) return cached;
  const Clip clip = AssetsUtil::GetAsset<AudioClip>(name + (name == kMusic ? "_mp3" : "_ogg"));
  // A failed load isn't cached, so the next play tries again.
  if (clip) _audioClips[name] = clip;
  return clip;
}

DZPK_AudioMgr::Clip DZPK_AudioMgr::GetClip(const std::string& name) const {
  const auto found = _audioClips.find(name);
  return found == _audioClips.end() ? nullptr : found->second;
}

int DZPK_AudioMgr::FreeChannel(uint32_t mask) const {
  for (int channel = 0; channel < MAX_SOURCE; ++channel) {
    // The lowest channel in the mask wins: 6 has bits 1 and 2, so 1 is tried first. A paused
    // channel counts as idle and can be taken over.
    if (mask >> channel & 1 && _arrSources[channel] && !_arrSources[channel]->IsPlaying()) return channel;
  }
  return kNotPlayed;
}

int DZPK_AudioMgr::PlayClip(const Clip& clip, float vol, bool loop) {
  const int channel = FreeChannel(kAnyChannel);
  if (!_bEnabled || !clip || channel == kNotPlayed) return kNotPlayed;
  _arrSources[channel]->volume = vol;
  // The volume is set before the sound starts, and a mask of one bit makes the other overload take
  // the same channel: 3 becomes 8.
  return PlayClip(clip, 1u << channel, loop);
}

int DZPK_AudioMgr::PlayClip(const Clip& clip, uint32_t mask, bool loop) {
  const int channel = FreeChannel(mask);
  if (!_bEnabled || !clip || channel == kNotPlayed) return kNotPlayed;
  AudioSource& source = *_arrSources[channel];
  source.Stop();  // it may only have been paused
  source.clip = clip;
  source.loop = loop;
  source.Play();
  return channel;
}

void DZPK_AudioMgr::SetVolume(int channel, float vol) {
  try {
    // `kNotPlayed` turns into a huge index here, so `at` throws and the call ends in a warning.
    _arrSources.at(channel)->volume = vol;
  } catch (const std::exception& failure) {
    Log::Warning("{}", failure.what());
  }
}

void DZPK_AudioMgr::SetVolume(const Clip& clip, float vol) {
  ForEachSource([&](AudioSource& source) {
    // Silenced channels have a null clip, which an unknown name would otherwise match.
    if (clip && source.clip == clip) source.volume = vol;
  });
}

void DZPK_AudioMgr::SetEffectVolume(const std::string& musicName, float vol) {
  ForEachSource([&](AudioSource& source) {
    // If the music isn't in the cache, `GetClip` gives null and every clip that plays is set.
    if (source.IsPlaying() && source.clip != GetClip(musicName)) source.volume = vol;
  });
}

void DZPK_AudioMgr::SetAllSoundsVolume(float vol) {
  ForEachSource([&](AudioSource& source) { source.volume = vol; });
}

void DZPK_AudioMgr::SetActive(bool flag) {
  // Muted clips run on, whereas `enabled(false)` stops them.
  ForEachSource([&](AudioSource& source) { source.mute = !flag; });
}

void DZPK_AudioMgr::StopClip(const Clip& clip) {
  ForEachSource([&](AudioSource& source) {
    if (source.IsPlaying() && source.clip == clip) Silence(source);
  });
}

void DZPK_AudioMgr::StopChannel(int channel) { _arrSources.at(channel)->Stop(); }

void DZPK_AudioMgr::PauseChannel(int channel) {
  if (_arrSources.at(channel)->IsPlaying()) _arrSources[channel]->Pause();
}

void DZPK_AudioMgr::ResumeChannel(int channel) {
  if (!_arrSources.at(channel)->IsPlaying()) _arrSources[channel]->Play();
}

void DZPK_AudioMgr::StopAllSounds() { ForEachSource(Silence); }

void DZPK_AudioMgr::UnloadAllSounds() {
  // With the cache cleared and the channels emptied, this class holds no clip when `UnloadUnused`
  // is called.
  _audioClips.clear();
  StopAllSounds();
  Content::UnloadUnused();
}

void DZPK_AudioMgr::enabled(bool value) {
  _bEnabled = value;
  if (!value) StopAllSounds();
}
