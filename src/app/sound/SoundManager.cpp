/*
 * Plays effects and music by key through the current `AudioController`, adding items to it for
 * keys that it doesn't know. Clips come from the content by name and are cached until the next
 * controller is installed, which also sorts its categories into an effect group and a music group
 * for separate volumes. Music requests go into a list ordered by weight, whose head is the one to
 * be heard; stopping a request lets the next one take over. Without a controller, the play calls
 * return false.
 */
#include "app/sound/SoundManager.h"

#include "app/TimerManager.h"
#include "app/sound/VolumeKeys.h"
#include "assets/AssetsUtil.h"
#include "data/prefs/PlayerPrefsUtil.h"
#include "data/tables/ZQ_AudioKeyValueProfiles.h"
#include "engine/audio/AudioController.h"
#include "engine/host/Preferences.h"

namespace {

// Keeps music categories just above zero: a chosen volume of 0 reaches them as 0.01.
constexpr float kQuietestMusic = 0.01f;
constexpr float kMusicFade = 0.2f;
constexpr double kSnapshotGlide = 0.02;

Ref<AudioController> Controller() { return AudioController::Current(); }

// Sorts the categories that a controller brings along. Case matters: "bgm_boss" and "BGM" are
// music, while "Bgm" is an effect.
bool IsMusicCategory(const std::string& name) {
  return name.starts_with("bgm_") || name == "BGM" || name == "ShowFishBGM";
}

bool HasAllClips(const std::string& key) {
  const AudioItem* item = Controller() ? Controller()->FindItem(key) : nullptr;
  // One empty slot is enough to fail, which sends the key through the table so that the slot can
  // be filled. An item without slots passes.
  return item && std::ranges::all_of(item->subItems, [](const auto& subItem) { return subItem.clip != nullptr; });
}

void SetVolumes(const std::map<std::string, Ref<AudioCategory>>& group, float volume) {
  for (const auto& [name, category] : group) {
    if (category) category->volume = volume;
  }
}

}  // namespace

void SoundManager::Awake() {
  // The fields are set directly, not through the setters, which would write the values back to
  // storage. Categories get them when a controller is installed.
  m_effectVolume = Preferences::GetFloat(volume_keys::kEffects, 1);
  m_musicVolume = Preferences::GetFloat(volume_keys::kMusic, 1);
}

bool SoundManager::PlayAudioItem(const std::string& key, bool bBGM) {
  if (!bBGM && m_effectVolume > 0 && HasAllClips(key)) return Controller()->Play(key);  // the table has no more to say
  return PlayAudioItem(key, ZQ_AudioKeyValueProfiles::GetClipInfo(key), bBGM, false);
}

bool SoundManager::PlayAudioItem(const std::string& key,
                                 const std::optional<std::vector<AudioSubItemInfo>>& audioSubItemInfos, bool bBGM,
                                 bool isLoop) {
  // With effects at 0, an effect isn't even started. Music is, so that it's already running when
  // its volume is raised.
  if (!Controller() || (m_effectVolume <= 0 && !bBGM)) return false;
  // Only a key with both a table entry and an item in the controller is filled in; otherwise an
  // item is made from the key itself. `isLoop` affects just the made one, as a configured item
  // keeps its own loop setting.
  if (AudioItem* configured = audioSubItemInfos ? Controller()->FindItem(key) : nullptr) {
    FillSubItems(*configured, *audioSubItemInfos);
  } else if (!CreateAudioItem(key, bBGM, isLoop)) {
    return false;
  }
  return bBGM ? Controller()->PlayMusic(key) : Controller()->Play(key);
}

bool SoundManager::PlayLoopEffectMusic(const std::string& key) {
  // Calls the longer overload directly, since the short one passes false for `isLoop`.
  return PlayAudioItem(key, ZQ_AudioKeyValueProfiles::GetClipInfo(key), false, true);
}

bool SoundManager::PlayAudioItemChangeVolume(const std::string& key, float volume, bool bBGM) {
  if (!Controller()) return false;
  // The item has to exist before its volume can be set. The volume stays on the item, so it also
  // holds for later plays.
  if (!Controller()->FindItem(key)) CreateAudioItem(key, bBGM, false);
  if (AudioItem* item = Controller()->FindItem(key)) item->volume = volume;
  return PlayAudioItem(key, bBGM);
}

bool SoundManager::StopEffect(const std::string& key) { return Controller() && Controller()->Stop(key); }

void SoundManager::StopAllEffect() {
  if (!Controller()) return;
  for (const auto& [name, category] : m_effectAc) Controller()->StopCategory(name);
}

void SoundManager::FillSubItems(AudioItem& item, const std::vector<AudioSubItemInfo>& infos) {
  for (const AudioSubItemInfo& info : infos) {
    // A negative index becomes a huge number as `size_t`, so this one comparison rejects -1 as
    // well as an index past the end.
    if (size_t(info.subItemIndex) >= item.subItems.size()) continue;
    std::shared_ptr<AudioClip>& clip = item.subItems[info.subItemIndex].clip;
    // Slots that have a clip keep it. One whose clip can't be found stays empty and is tried again
    // on the next play.
    if (!clip) clip = GetAudioClip(info.subItemClipName);
  }
}

bool SoundManager::CreateAudioItem(const std::string& key, bool bBGM, bool isLoop) {
  const std::shared_ptr<AudioItem> item = GetAudioItem(key);
  Categories& group = bBGM ? m_musicAc : m_effectAc;
  // `InstallController` fills both groups or leaves both empty, so this also makes sure that the
  // category used below is there.
  if (!item || group.empty()) return false;
  // The item is shared through `m_audioItemDic`, so the loop setting stays with it for later
  // plays.
  if (isLoop || bBGM) item->loop = AudioLoop::SubItem;
  if (!group.contains(item->category))
    Controller()->AddToCategory(*group[bBGM ? CATEGORY_MUSIC : CATEGORY_EFFECT], item);
  return true;
}

std::shared_ptr<AudioItem> SoundManager::GetAudioItem(const std::string& key) {
  if (const auto cached = m_audioItemDic.find(key); cached != m_audioItemDic.end()) return cached->second;
  const std::shared_ptr<AudioClip> clip = GetAudioClip(key);
  if (!clip) return nullptr;
  return m_audioItemDic[key] = std::make_shared<AudioItem>(AudioItem{.name = key, .subItems = {{clip}}});
}

std::shared_ptr<AudioClip> SoundManager::GetAudioClip(const std::string& key) {
  if (const auto cached = m_audioClipDic.find(key); cached != m_audioClipDic.end()) return cached->second;
  std::string name = key.substr(key.rfind('/') + 1);  // the content's keys know no folders,
  std::ranges::replace(name, '.', '_');               // and write "roar.mp3" as "roar_mp3"
  // For "fx/roar" the keys tried are "roar", "roar_ogg", "roar_mp3" and "roar_wav". The first that
  // exists ends the search, even if its asset isn't a clip; only real clips are cached.
  for (const char* ending : {"", "_ogg", "_mp3", "_wav"}) {
    if (!AssetsUtil::ContainsKey(name + ending)) continue;
    const auto clip = std::dynamic_pointer_cast<AudioClip>(AssetsUtil::GetAsset(name + ending));
    if (clip) m_audioClipDic[key] = clip;
    return clip;
  }
  // The great bosses, which have shows, die without a cry of their own.
  if (!name.starts_with("fishdead_")) Log::Warning("there is no sound \"{}\"", key);
  return nullptr;
}

void SoundManager::SetMusicConfig(const std::optional<std::map<std::string, BGMData>>& config) {
  if (!config) return Log::Error("配置不能为null！");
  _musicDataConfig = *config;
}

void SoundManager::PlayMusic(const std::string& bgmName, int weight) {
  const auto configured = _musicDataConfig.find(bgmName);
  // A configured entry wins over the `weight` argument, which counts only for names that the
  // configuration lacks.
  Enqueue(configured == _musicDataConfig.end() ? BGMData{bgmName, weight} : configured->second);
  PlayHeaviest();
}

// The result tells whether music is requested, not whether it could be played; `StopMusic` relies
// on this to know when the list is empty.
bool SoundManager::PlayHeaviest() {
  if (_musicDataList.empty()) return false;
  if (!IsHeadSounding()) PlayAudioItem(_musicDataList.front().Data.Name, true);
  return true;
}

void SoundManager::Enqueue(const BGMData& music) {
  // The list runs from heavy to light, and a newcomer goes before entries of equal weight. With A
  // at 5 and B at 3, adding C at 3 gives A, C, B. Asking for A again only raises its count, but
  // asking for B again meets C first and puts a new B entry before it.
  const auto place = std::find_if(_musicDataList.begin(), _musicDataList.end(), [&](const RuntimeBGMData& entry) {
    return entry.Data.Name == music.Name || entry.Data.Weight <= music.Weight;
  });
  if (place != _musicDataList.end() && place->Data.Name == music.Name) {
    ++place->Num;
  } else {
    _musicDataList.insert(place, {music, 1});
  }
}

void SoundManager::StopMusic(const std::string& bgmName) {
  const auto entry = std::find_if(_musicDataList.begin(), _musicDataList.end(), [&](const RuntimeBGMData& own) {
    // An empty name matches the head of the list, which is the music on top.
    return bgmName.empty() || own.Data.Name == bgmName;
  });
  // Requests are counted, so music asked for twice has to be stopped twice before its entry goes.
  if (entry != _musicDataList.end() && --entry->Num <= 0) _musicDataList.erase(entry);
  if (!PlayHeaviest()) StopAllMusic();
}

void SoundManager::StopAllMusic() {
  if (Controller()) Controller()->StopMusic(kMusicFade);
  // The requests go as well, whatever their counts, so nothing resumes by itself afterwards.
  _musicDataList.clear();
}

bool SoundManager::PauseMusic() { return Controller() && Controller()->PauseMusic(kMusicFade); }

bool SoundManager::ResumeMusic() { return Controller() && Controller()->ResumeMusic(kMusicFade); }

std::string SoundManager::GetPlayingMusicName() const {
  const Ref<AudioObject> music = Controller() ? Controller()->CurrentMusic() : nullptr;
  return music ? music->Item().name : "";
}

void SoundManager::EFFECT_VOLUME(float volume) {
  // `exchange` stores the new volume and returns the old one, so an unchanged value causes neither
  // an update nor a write to storage.
  if (std::exchange(m_effectVolume, volume) == volume) return;
  UpdateEffectVolumes();
  PlayerPrefsUtil::SetPersistentFloat(volume_keys::kEffects, volume);
}

void SoundManager::MUSIC_VOLUME(float volume) {
  if (std::exchange(m_musicVolume, volume) == volume) return;
  UpdateMusicVolumes();
  PlayerPrefsUtil::SetPersistentFloat(volume_keys::kMusic, volume);
}

// Applies the volume without saving it, so the stored value is what `Awake` reads next time.
void SoundManager::SetUnstoredEffectVolume(float volume) {
  m_effectVolume = volume;
  UpdateEffectVolumes();
}

void SoundManager::SetUnstoredMusicVolume(float volume) {
  m_musicVolume = volume;
  UpdateMusicVolumes();
}

void SoundManager::UpdateEffectVolumes() { SetVolumes(m_effectAc, m_effectVolume); }

void SoundManager::UpdateMusicVolumes() { SetVolumes(m_musicAc, std::max(m_musicVolume, kQuietestMusic)); }

void SoundManager::ResetAudioController(const std::shared_ptr<Template>& controllerTemplate) {
  RemoveController();
  InstallController(Instantiate(controllerTemplate, gameObject));
}

void SoundManager::ResetAudioController(const std::string& key) {
  RemoveController();
  // The key is captured by value, because the caller's string may be gone by the next frame.
  TimerManager::GetInstance().AddNextFrameEvent({this, [this, key] {
                                                   RemoveController();  // another may have been installed meanwhile
                                                   InstallController(AssetsUtil::Instantiate(key, gameObject));
                                                 }});
}

void SoundManager::RemoveController() {
  if (!m_goAudioController) return;
  // Sounds are stopped while the controller still exists to do it.
  if (Controller()) Controller()->StopAll();
  m_goAudioController->Destroy();
}

void SoundManager::InstallController(GameObject* controller) {
  m_goAudioController = controller;
  // Cached items and category pointers belong to the previous controller, so they're dropped
  // before the new one is used.
  m_audioClipDic.clear();
  m_audioItemDic.clear();
  m_effectAc.clear();
  m_musicAc.clear();
  if (!Controller()) return;
  // The two fixed categories are sorted first, so their group is set here and not by their names
  // when the loop meets them again. The volumes come last, since they reach only categories that
  // are already in a group.
  SortIntoGroup(Controller()->NewCategory(CATEGORY_EFFECT), false);
  SortIntoGroup(Controller()->NewCategory(CATEGORY_MUSIC), true);
  for (const auto& category : Controller()->categories) SortIntoGroup(*category, IsMusicCategory(category->name));
  UpdateEffectVolumes();
  UpdateMusicVolumes();
}

void SoundManager::SortIntoGroup(AudioCategory& category, bool isMusic) {
  // The first sorting of a name stands; a later category of the same name is left out of both
  // groups.
  if (m_effectAc.contains(category.name) || m_musicAc.contains(category.name)) return;
  (isMusic ? m_musicAc : m_effectAc)[category.name] = &category;
  // A mixer group that the category already names is kept.
  if (category.mixerGroup.empty()) category.mixerGroup = isMusic ? "music" : "effects";
}

void SoundManager::SetAudioMixer(std::shared_ptr<AudioMixer> mixer) {
  m_audioMixer = std::move(mixer);
  // The flag is set even for a null mixer, so `MoveMixerTo` tests the pointer instead.
  m_isInitAudioMixer = true;
}

void SoundManager::MoveMixerTo(std::string_view snapshot) {
  if (m_audioMixer) m_audioMixer->TransitionTo(snapshot, kSnapshotGlide);
}
