#pragma once

#include <array>
#include <map>
#include <memory>
#include <string>

#include "app/Singleton.h"
#include "engine/core/Object.h"

class AudioClip;
class AudioSource;
class GameObject;

// The twenty channels on which Hold'em sounds. A play gives its channel, or `kNotPlayed` when all are busy.
class DZPK_AudioMgr : public Singleton<DZPK_AudioMgr> {
 public:
  using Clip = std::shared_ptr<AudioClip>;

  static constexpr int MAX_SOURCE = 20;
  static constexpr int kNotPlayed = -1;
  static constexpr char kMusic[] = "kxdz_bg";

  bool _bEnabled = false;
  std::array<Ref<AudioSource>, MAX_SOURCE> _arrSources;
  float _fDefaultVol = 0.5f;
  std::map<std::string, Clip> _audioClips;
  Ref<GameObject> DZPK_SoundMgrGmObj;

  // Both put new channels on the carrier, and forget the clips.
  void Init(GameObject& carrier);
  void OnInit(GameObject& carrier) { Init(carrier); }

  int PlayClip(const std::string& name, bool loop) { return PlayClip(name, _fDefaultVol, loop); }
  int PlayClip(const std::string& name, float vol, bool loop) { return PlayClip(Load(name), vol, loop); }
  int PlayClip(const Clip& clip, bool loop) { return PlayClip(clip, _fDefaultVol, loop); }
  int PlayClip(const Clip& clip, float vol, bool loop);
  // On a channel whose bit is set, at the volume that it has.
  int PlayClip(const Clip& clip, uint32_t mask, bool loop);
  // Null until it has been played.
  Clip GetClip(const std::string& name) const;

  void SetVolume(int channel, float vol);
  void SetVolume(const Clip& clip, float vol);
  void SetVolume(const std::string& name, float vol) { SetVolume(GetClip(name), vol); }
  void SetVolume(float vol) { SetAllSoundsVolume(vol); }
  // Of all that is playing, but for the music.
  void SetEffectVolume(const std::string& musicName, float vol);
  void SetAllSoundsVolume(float vol);
  // Off, all channels are muted.
  void SetActive(bool flag);

  void StopClip(const Clip& clip);
  void StopChannel(int channel);
  void PauseChannel(int channel);
  void ResumeChannel(int channel);
  void StopAllSounds();
  void UnloadAllSounds();
  bool enabled() const { return _bEnabled; }
  void enabled(bool value);

 private:
  Clip Load(const std::string& name);
  int FreeChannel(uint32_t mask) const;
  // Those that are left: they go with their scene.
  template <class Visit>
  void ForEachSource(Visit visit) const;
};
