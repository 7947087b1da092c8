#pragma once

#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/audio/AudioItem.h"
#include "engine/audio/AudioMixer.h"
#include "engine/audio/Voice.h"
#include "engine/scene/Component.h"

// One playing instance of an item. It is gone when it has ended.
class AudioObject : public Object, public Recycled {
 public:
  float volume = 1;

  const AudioItem& Item() const { return *item_; }
  // What is heard: its own volume, and those of sub-item, item, category, mixer group and fade.
  float Loudness() const;
  bool IsPaused() const { return pausing_; }

  void Stop(float fade = 0);
  void Pause(float fade = 0);
  void Resume(float fade = 0);

 private:
  friend class AudioController;

  VoiceSettings Settings() const;
  void FadeTo(float target, float seconds);
  void ActOnSilence();
  void Update();

  const AudioItem* item_ = nullptr;
  AudioSubItem subItem_;
  const AudioCategory* category_ = nullptr;
  std::shared_ptr<AudioMixer> mixer_;
  std::unique_ptr<Voice> voice_;
  double begunAt_ = 0;
  float fade_ = 1;
  float fadeTarget_ = 1;
  float fadeSpeed_ = 0;
  bool stopping_ = false;
  bool pausing_ = false;
};

// Plays audio items by name. At most one of them is the music.
class AudioController : public Component {
 public:
  std::vector<std::shared_ptr<AudioCategory>> categories;
  std::shared_ptr<AudioMixer> mixer;
  float musicCrossFade = 0;  // seconds

  // The one that woke last; empty when there is none.
  static Ref<AudioController> Current();

  AudioCategory& NewCategory(std::string name);
  Ref<AudioCategory> FindCategory(const std::string& name);
  // From now on its name means this item.
  void AddToCategory(const AudioCategory& category, std::shared_ptr<AudioItem> item);
  AudioItem* FindItem(const std::string& name);

  // Empty for an unknown item, and for one without a clip.
  Ref<AudioObject> Play(const std::string& item, float volume = 1, double delay = 0);
  // These tell whether there was anything to act on.
  bool Stop(const std::string& item, float fade = 0);
  bool IsPlaying(const std::string& item) const;
  void StopCategory(const std::string& category, float fade = 0);
  void StopAll(float fade = 0);

  Ref<AudioObject> PlayMusic(const std::string& item, float volume = 1, double delay = 0);
  // Empty from the moment it is told to stop.
  Ref<AudioObject> CurrentMusic() const;
  bool StopMusic(float fade = 0);
  bool PauseMusic(float fade = 0);
  bool ResumeMusic(float fade = 0);

  void Awake() override;
  void OnDisable() override { playing_.clear(); }

 private:
  void LateUpdate() override;
  Ref<AudioObject> Begin(const std::string& item, float volume, double delay, float fadeIn);
  void MakeRoomFor(const AudioItem& item);
  bool TellMusic(void (AudioObject::*order)(float), float fade);

  std::vector<std::shared_ptr<AudioItem>> addedItems_;
  std::unordered_map<std::string, AudioItem*> itemsByName_;
  std::vector<std::unique_ptr<AudioObject>> playing_;
  Ref<AudioObject> music_;
};
