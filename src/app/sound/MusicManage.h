#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/scene/GameObject.h"

class Asset;
class AudioClip;
class AudioSource;

// An effect that waits for its delay to run out.
struct DelayEffMusicInfo {
  float fDelayTime = 0;
  std::string strSound;
  bool bAbsolute = false;
  bool bLoop = false;
  std::shared_ptr<Asset> objAb;  // in place of the name
};

struct MusicInitInfo {
  std::string defaultMusicPath;
  float default2DEffVolum = 1;
  float defaultBgVolum = 1;
};

// Plays sounds by name on a background source, an effect source, and named sources that are made on demand. Of a name
// such as "popup/forge_show" only the last part counts: it stands for "forge_show_ogg", else "forge_show_mp3".
// Outside `Init` and `Destroy`, the operations on the two fixed sources do nothing.
class MusicManage {
 public:
  static inline const std::string BG_MUSIC_KEY = "bgMusic";
  static inline const std::string EFF_2D_MUSIC_KEY = "eff2dMusic";

  static void Init(float f2DEffVolumm, float fBgVolum);
  // Throws when the name is taken.
  static Ref<GameObject> AddMusicSource(const std::string& musicName, bool b2D);
  static void Destroy();
  static void CleanDelayEffMusic() { m_listSoundDelay.clear(); }
  static void CallBackUpdate(float deltaTimef);

  static void PlayBackMusic(const std::string& bgMusic);
  static void PlayBackMusicAbsolute(const std::string& bgMusic);
  static void PlayAssetBundleBackMusic(const std::shared_ptr<Asset>& obj);
  static void StopBackMusic();
  static void ResumeBackMusic();
  static void MuteBackMusic(bool bMute);
  static bool IsPlayingBackMusic();
  static float GetBgMusicVolum();
  static void ChangeBgMusicVolum(float volum);

  static void Play2DEffMusic(const std::string& effMusic, float fDelayTime = 0);
  static void Play2DEffMusicAbsolute(const std::string& effMusic, float fDelayTime = 0);
  static void Play2DEffMusicLoop(const std::string& effMusic, float fDelayTime = 0);
  static void PlayAssetBundle2DEffMusic(const std::shared_ptr<Asset>& obj, float fDelayTime = 0);
  static void PlayAssetBundle2DEffMusicLoop(const std::shared_ptr<Asset>& obj, float fDelayTime = 0);
  // These two don't apply the scale.
  static void Play2DEffMusicVolume(const std::string& effMusic, float fDelayTime, float volumeScale);
  static void PlayAssetBundle2DEffMusicVolume(const std::shared_ptr<Asset>& obj, float fDelayTime, float volumeScale);
  static void Stop2DEffMusicLoop();
  static void Mute2DEffMusic(bool bMute);
  static bool IsPlaying2DEffMusic();
  static float Get2DEffMusicVolum();
  static void Change2DEffMusicVolum(float volum);

  // For a source that doesn't exist, these do nothing.
  static void OtherPlayMusic(const std::string& key, const std::string& effMusic);
  static void OtherPlayMusicAbsolute(const std::string& key, const std::string& effMusic);
  static void OtherStopMusic(const std::string& key);
  static void OtherResumeMusic(const std::string& key, const std::string& effMusic = "");
  static void OtherMuteMusic(const std::string& key, bool bMute);
  static void SetOtherMusicLoop(const std::string& key, bool loop);
  static void ChangeOtherMusicVolum(const std::string& key, float volum);
  static float ChangeOtherMusicVolum(const std::string& key);  // reads it
  static bool IsAudioSourcePlaying(const std::string& audioSourceName);
  static void StopAudioSource(const std::string& audioSourceName);

  // These make the source if need be.
  static void PlayWithAudioSource(const std::string& audioSourceName, const std::string& audioPath);
  static void PlayWithAudioSource(const std::string& audioSourceName, const std::string& audioPath, float volume,
                                  bool loop);
  static void PlayAssetBundleWithAudioSource(const std::string& audioSourceName, const std::shared_ptr<Asset>& obj);

 private:
  static Ref<AudioSource> FindSource(const std::string& name);
  static AudioSource& FindOrAddSource(const std::string& name);
  static void PlayEffect(DelayEffMusicInfo effect);
  static std::shared_ptr<AudioClip> GetAudio(const std::string& name);
  static std::shared_ptr<AudioClip> GetAudioAbsolute(const std::string& name);
  static std::shared_ptr<AudioClip> LoadFirstOf(const std::string& name, const std::vector<std::string>& keys);

  static inline std::map<std::string, std::shared_ptr<AudioClip>> m_dicAudioClips;  // by the name as it was given
  static inline std::map<std::string, Ref<GameObject>> m_dicAudioResources;
  static inline std::vector<DelayEffMusicInfo> m_listSoundDelay;
};

// Counts the delays of `MusicManage` down.
class MusicManageTimer : public Component {
 private:
  void Update() override;
};
