/*
 * Keeps one carrier object with an `AudioSource` per source name and finds clips by sound name
 * through a shared cache. `Init` has to run first, because it makes the background and effect
 * sources that the fixed calls look up. Background and named sources hold one clip at a time,
 * which a new one replaces, while 2D effects all go through `PlayEffect`, which plays them or
 * makes them wait. The timer component on the effect source calls `CallBackUpdate` to bring
 * waiting effects closer to their turn.
 */
#include "app/sound/MusicManage.h"

#include "assets/AssetsUtil.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Clock.h"
#include "engine/core/Strings.h"
#include "engine/draw/Camera.h"

namespace {

// Without a slash, `rfind` gives `npos`, and adding 1 wraps it to 0, so the whole name is
// returned. "popup/forge_show" gives "forge_show".
std::string LastPart(const std::string& name) { return name.substr(name.rfind('/') + 1); }

// Gives null both for a null asset and for one of another type, so callers have a single case to
// test.
std::shared_ptr<AudioClip> AsClip(const std::shared_ptr<Asset>& asset) {
  return std::dynamic_pointer_cast<AudioClip>(asset);
}

// Both are checked before anything is touched, so a sound that can't be found leaves the source
// playing what it had. The loop flag isn't changed here.
void Replay(AudioSource* source, std::shared_ptr<AudioClip> clip) {
  if (!source || !clip) return;
  source->clip = std::move(clip);
  source->Stop();
  source->Play();
}

// The loop flag is set only when there is a clip to play, so a failed lookup doesn't make the
// current clip loop.
void ReplayLooping(AudioSource* source, std::shared_ptr<AudioClip> clip) {
  if (source && clip) source->loop = true;
  Replay(source, std::move(clip));
}

}  // namespace

// The sources come before the volumes, since setting a volume on a missing source does nothing. A
// second call while the background source is still held throws.
void MusicManage::Init(float f2DEffVolumm, float fBgVolum) {
  AddMusicSource(BG_MUSIC_KEY, true);
  AddMusicSource(EFF_2D_MUSIC_KEY, true)->Add<MusicManageTimer>();
  Change2DEffMusicVolum(f2DEffVolumm);
  ChangeBgMusicVolum(fBgVolum);
}

Ref<GameObject> MusicManage::AddMusicSource(const std::string& musicName, bool b2D) {
  // `[]` adds an empty entry for a new name, and the reference fills it below. An entry whose
  // object is gone counts as free and is used again.
  Ref<GameObject>& carrier = m_dicAudioResources[musicName];
  if (carrier) throw std::invalid_argument(fmt::format("there is a sound source called {} already", musicName));
  carrier = GameObject::Create(musicName);
  carrier->Add<AudioSource>();
  // The camera's position is copied once, when the source is made; the source doesn't follow the
  // camera from here.
  if (const Ref<Camera> camera = Camera::Main(); camera && b2D) carrier->SetPosition(camera->gameObject->Position());
  return carrier;
}

void MusicManage::Destroy() {
  // The map is emptied before the first object is destroyed, so the loop runs over a list that
  // nothing else can change, and lookups meanwhile find no source.
  for (const auto& [name, carrier] : std::exchange(m_dicAudioResources, {})) {
    if (carrier) carrier->Destroy();
  }
  m_dicAudioClips.clear();
}

void MusicManage::CallBackUpdate(float deltaTimef) {
  // The list is taken out first, because `PlayEffect` puts effects that must still wait back into
  // `m_listSoundDelay`, and growing a vector during its own loop would invalidate the iteration. A
  // delay of 0.05 with steps of 0.02 goes to 0.03, 0.01 and -0.01, and plays on the third step.
  for (DelayEffMusicInfo& effect : std::exchange(m_listSoundDelay, {})) {
    effect.fDelayTime -= deltaTimef;
    PlayEffect(std::move(effect));
  }
}

void MusicManage::PlayBackMusic(const std::string& bgMusic) {
  ReplayLooping(FindSource(BG_MUSIC_KEY), GetAudio(bgMusic));
}

void MusicManage::PlayBackMusicAbsolute(const std::string& bgMusic) {
  ReplayLooping(FindSource(BG_MUSIC_KEY), GetAudioAbsolute(bgMusic));
}

void MusicManage::PlayAssetBundleBackMusic(const std::shared_ptr<Asset>& obj) {
  ReplayLooping(FindSource(BG_MUSIC_KEY), AsClip(obj));
}

void MusicManage::StopBackMusic() { OtherStopMusic(BG_MUSIC_KEY); }
void MusicManage::ResumeBackMusic() { OtherResumeMusic(BG_MUSIC_KEY); }
void MusicManage::MuteBackMusic(bool bMute) { OtherMuteMusic(BG_MUSIC_KEY, bMute); }
bool MusicManage::IsPlayingBackMusic() { return IsAudioSourcePlaying(BG_MUSIC_KEY); }
float MusicManage::GetBgMusicVolum() { return ChangeOtherMusicVolum(BG_MUSIC_KEY); }
void MusicManage::ChangeBgMusicVolum(float volum) { ChangeOtherMusicVolum(BG_MUSIC_KEY, volum); }

void MusicManage::Play2DEffMusic(const std::string& effMusic, float fDelayTime) { PlayEffect({fDelayTime, effMusic}); }

void MusicManage::Play2DEffMusicAbsolute(const std::string& effMusic, float fDelayTime) {
  PlayEffect({.fDelayTime = fDelayTime, .strSound = effMusic, .bAbsolute = true});
}

void MusicManage::Play2DEffMusicLoop(const std::string& effMusic, float fDelayTime) {
  PlayEffect({.fDelayTime = fDelayTime, .strSound = effMusic, .bLoop = true});
}

void MusicManage::PlayAssetBundle2DEffMusic(const std::shared_ptr<Asset>& obj, float fDelayTime) {
  PlayEffect({.fDelayTime = fDelayTime, .objAb = obj});
}

void MusicManage::PlayAssetBundle2DEffMusicLoop(const std::shared_ptr<Asset>& obj, float fDelayTime) {
  PlayEffect({.fDelayTime = fDelayTime, .bLoop = true, .objAb = obj});
}

void MusicManage::Play2DEffMusicVolume(const std::string& effMusic, float fDelayTime, float volumeScale) {
  Play2DEffMusic(effMusic, fDelayTime);
}

void MusicManage::PlayAssetBundle2DEffMusicVolume(const std::shared_ptr<Asset>& obj, float fDelayTime,
                                                  float volumeScale) {
  PlayAssetBundle2DEffMusic(obj, fDelayTime);
}

// Plays the effect, or puts it on the waiting list while some of its delay is left.
void MusicManage::PlayEffect(DelayEffMusicInfo effect) {
  // Zero and negative delays play at once. The clip isn't looked up until the wait is over.
  if (effect.fDelayTime > 0) return m_listSoundDelay.push_back(std::move(effect));
  const auto lookUp = effect.bAbsolute ? GetAudioAbsolute : GetAudio;
  // A given asset takes precedence over the name. If it isn't a clip, nothing plays, and the name
  // isn't tried instead.
  const std::shared_ptr<AudioClip> clip = effect.objAb ? AsClip(effect.objAb) : lookUp(effect.strSound);
  if (!clip) return;
  const Ref<AudioSource> source = FindSource(EFF_2D_MUSIC_KEY);
  if (!source) {
    if (effect.bAbsolute) Log::Error("Play2DEffMusicAbsolute Error:{}", effect.strSound);
    return;
  }
  // A one-shot leaves the clip and loop flag of the source as they are, whereas a looping effect
  // takes over both, so there is one looping effect at a time.
  if (!effect.bLoop) return source->PlayOneShot(clip);
  source->clip = clip;
  source->loop = true;
  source->Play();
}

void MusicManage::Stop2DEffMusicLoop() {
  // The flag is cleared too, because it would otherwise stay on the shared effect source after the
  // stop.
  SetOtherMusicLoop(EFF_2D_MUSIC_KEY, false);
  OtherStopMusic(EFF_2D_MUSIC_KEY);
}

void MusicManage::Mute2DEffMusic(bool bMute) { OtherMuteMusic(EFF_2D_MUSIC_KEY, bMute); }
bool MusicManage::IsPlaying2DEffMusic() { return IsAudioSourcePlaying(EFF_2D_MUSIC_KEY); }
float MusicManage::Get2DEffMusicVolum() { return ChangeOtherMusicVolum(EFF_2D_MUSIC_KEY); }
void MusicManage::Change2DEffMusicVolum(float volum) { ChangeOtherMusicVolum(EFF_2D_MUSIC_KEY, volum); }

// The source keeps its loop flag, so `SetOtherMusicLoop` decides whether the new clip repeats.
void MusicManage::OtherPlayMusic(const std::string& key, const std::string& effMusic) {
  if (const Ref<AudioSource> source = FindSource(key)) Replay(source, GetAudio(effMusic));
}

void MusicManage::OtherPlayMusicAbsolute(const std::string& key, const std::string& effMusic) {
  if (const Ref<AudioSource> source = FindSource(key)) Replay(source, GetAudioAbsolute(effMusic));
}

void MusicManage::OtherStopMusic(const std::string& key) {
  if (const Ref<AudioSource> source = FindSource(key)) source->Stop();
}

void MusicManage::OtherResumeMusic(const std::string& key, const std::string& effMusic) {
  if (const Ref<AudioSource> source = FindSource(key)) source->Play();
}

void MusicManage::OtherMuteMusic(const std::string& key, bool bMute) {
  if (const Ref<AudioSource> source = FindSource(key)) source->mute = bMute;
}

void MusicManage::SetOtherMusicLoop(const std::string& key, bool loop) {
  if (const Ref<AudioSource> source = FindSource(key)) source->loop = loop;
}

void MusicManage::ChangeOtherMusicVolum(const std::string& key, float volum) {
  // Values outside 0 to 1 are pulled to the nearer end, so 1.4 is stored as 1.
  if (const Ref<AudioSource> source = FindSource(key)) source->volume = Clamp01(volum);
}

float MusicManage::ChangeOtherMusicVolum(const std::string& key) {
  const Ref<AudioSource> source = FindSource(key);
  // A missing source also reads as 0, so the result doesn't tell it from a silent one.
  return source ? source->volume : 0;
}

bool MusicManage::IsAudioSourcePlaying(const std::string& audioSourceName) {
  const Ref<AudioSource> source = FindSource(audioSourceName);
  return source && source->IsPlaying();
}

void MusicManage::StopAudioSource(const std::string& audioSourceName) { OtherStopMusic(audioSourceName); }

void MusicManage::PlayWithAudioSource(const std::string& audioSourceName, const std::string& audioPath) {
  Replay(&FindOrAddSource(audioSourceName), GetAudioAbsolute(audioPath));
}

void MusicManage::PlayWithAudioSource(const std::string& audioSourceName, const std::string& audioPath, float volume,
                                      bool loop) {
  AudioSource& source = FindOrAddSource(audioSourceName);
  // The volume is applied even if the clip turns out to be missing, but the loop flag changes only
  // together with the clip.
  source.volume = Clamp01(volume);
  const std::shared_ptr<AudioClip> clip = GetAudioAbsolute(audioPath);
  if (clip) source.loop = loop;
  Replay(&source, clip);
}

void MusicManage::PlayAssetBundleWithAudioSource(const std::string& audioSourceName,
                                                 const std::shared_ptr<Asset>& obj) {
  AudioSource& source = FindOrAddSource(audioSourceName);
  source.clip = AsClip(obj);
  source.loop = true;
  source.Play();
}

Ref<AudioSource> MusicManage::FindSource(const std::string& name) {
  const auto found = m_dicAudioResources.find(name);
  // An unknown name and an entry whose object is gone both give null, which is why callers test
  // only the result.
  return found != m_dicAudioResources.end() && found->second ? found->second->Get<AudioSource>() : nullptr;
}

AudioSource& MusicManage::FindOrAddSource(const std::string& name) {
  // `AddMusicSource` attaches an `AudioSource`, so the second lookup has something to return. It
  // throws if the name's object exists but has lost its source.
  if (!FindSource(name)) AddMusicSource(name, true);
  return *FindSource(name);
}

std::shared_ptr<AudioClip> MusicManage::GetAudio(const std::string& name) {
  const std::string file = LastPart(name);
  // A dot in the last part means that the name carries its own ending: "bgm/boss.mp3" is looked up
  // as "boss_mp3" alone. A dot in a folder name doesn't count.
  return str::Contains(file, ".") ? LoadFirstOf(name, {str::Replace(file, ".", "_")}) : GetAudioAbsolute(name);
}

std::shared_ptr<AudioClip> MusicManage::GetAudioAbsolute(const std::string& name) {
  return LoadFirstOf(name, {LastPart(name) + "_ogg", LastPart(name) + "_mp3"});
}

std::shared_ptr<AudioClip> MusicManage::LoadFirstOf(const std::string& name, const std::vector<std::string>& keys) {
  // The cache goes by the full name, so "a/hit" and "b/hit" get separate entries even though both
  // lead to the same keys.
  if (const auto cached = m_dicAudioClips.find(name); cached != m_dicAudioClips.end()) return cached->second;
  for (const std::string& key : keys) {
    const std::shared_ptr<Asset> asset = AssetsUtil::ContainsKey(key) ? AssetsUtil::GetAsset(key) : nullptr;
    // The first key with an asset settles the name for good, even if the asset isn't a clip and
    // null is stored. A name without any asset isn't stored, so it's searched for and warned about
    // each time.
    if (asset) return m_dicAudioClips[name] = AsClip(asset);
  }
  Log::Warning("there is no sound \"{}\"", name);
  return nullptr;
}

void MusicManageTimer::Update() { MusicManage::CallBackUpdate(Clock::Delta()); }
