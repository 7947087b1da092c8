#pragma once

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "app/MonoSingleton.h"

class AudioCategory;
class AudioClip;
class AudioMixer;
class Template;
struct AudioItem;
struct AudioSubItemInfo;

// Plays effects and music by key. A key names an item of the controller's template, or simply a sound of the content.
// Requests for music queue up, and the heaviest sounds. Nothing plays until a scene has installed a controller.
class SoundManager : public MonoSingleton<SoundManager> {
 public:
  static inline const std::string CATEGORY_MUSIC = "default_category_music";
  static inline const std::string CATEGORY_EFFECT = "default_category_effect";

  struct BGMData {
    std::string Name;
    int Weight = 0;
  };
  struct RuntimeBGMData {
    BGMData Data;
    int Num = 0;  // requests that haven't been withdrawn
  };

  bool PlayAudioItem(const std::string& key, bool bBGM = false);
  bool PlayAudioItem(const std::string& key, const std::optional<std::vector<AudioSubItemInfo>>& audioSubItemInfos,
                     bool bBGM, bool isLoop);
  bool PlayLoopEffectMusic(const std::string& key);
  // The volume stays with the item.
  bool PlayAudioItemChangeVolume(const std::string& key, float volume, bool bBGM = false);
  bool StopEffect(const std::string& key);
  void StopAllEffect();

  // The weights of this table overrule those of `PlayMusic`.
  void SetMusicConfig(const std::optional<std::map<std::string, BGMData>>& config);
  // At equal weight the newer request sounds.
  void PlayMusic(const std::string& bgmName, int weight = 0);
  // Withdraws one request; without a name, one of the music that should sound.
  void StopMusic(const std::string& bgmName = "");
  void StopAllMusic();
  bool PauseMusic();
  bool ResumeMusic();
  // Empty when no music plays.
  std::string GetPlayingMusicName() const;

  float EFFECT_VOLUME() const { return m_effectVolume; }
  void EFFECT_VOLUME(float volume);
  float MUSIC_VOLUME() const { return m_musicVolume; }
  void MUSIC_VOLUME(float volume);
  // As the two setters, but the player's stored choice stays, and holds again in the next scene.
  void SetUnstoredEffectVolume(float volume);
  void SetUnstoredMusicVolume(float volume);
  void UpdateEffectVolumes();
  void UpdateMusicVolumes();

  void ResetAudioController(const std::shared_ptr<Template>& controllerTemplate);
  // Silent at once; the new controller comes with the next frame.
  void ResetAudioController(const std::string& key);

  void SetAudioMixer(std::shared_ptr<AudioMixer> mixer);
  bool IsInitAudioMixer() const { return m_isInitAudioMixer; }
  void IsInitAudioMixer(bool isInit) { m_isInitAudioMixer = isInit; }
  void SetMixerSnapShotToGameUI() { MoveMixerTo("Game_UI"); }
  void SetMixerSnapShotToDefault() { MoveMixerTo("Default"); }
  void SetMixerSnapShotToCutBGM() { MoveMixerTo("Cut_BGM"); }

  void Awake() override;

 private:
  using Categories = std::map<std::string, Ref<AudioCategory>>;

  void RemoveController();
  void InstallController(GameObject* controller);
  void SortIntoGroup(AudioCategory& category, bool isMusic);
  void FillSubItems(AudioItem& item, const std::vector<AudioSubItemInfo>& infos);
  bool CreateAudioItem(const std::string& key, bool bBGM, bool isLoop);
  std::shared_ptr<AudioItem> GetAudioItem(const std::string& key);
  std::shared_ptr<AudioClip> GetAudioClip(const std::string& key);
  void Enqueue(const BGMData& music);
  bool PlayHeaviest();  // false if no music is asked for
  bool IsHeadSounding() const { return GetPlayingMusicName() == _musicDataList.front().Data.Name; }
  void MoveMixerTo(std::string_view snapshot);

  Ref<GameObject> m_goAudioController;
  float m_effectVolume = 1;
  float m_musicVolume = 1;
  bool m_isInitAudioMixer = false;
  std::map<std::string, std::shared_ptr<AudioClip>> m_audioClipDic;
  std::map<std::string, std::shared_ptr<AudioItem>> m_audioItemDic;
  Categories m_musicAc;
  Categories m_effectAc;
  std::vector<RuntimeBGMData> _musicDataList;  // the heaviest first
  std::map<std::string, BGMData> _musicDataConfig;
  std::shared_ptr<AudioMixer> m_audioMixer;
};
