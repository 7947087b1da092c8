/*
 * Starts sounds by item name and carries each through fades, pauses and its end. Begin finds the
 * item, picks a sub-item, stops surplus instances and puts a new AudioObject at the end of
 * playing_; LateUpdate then moves its fade, passes fresh settings to its voice and drops it when
 * the voice is gone or has ended. Stopping and pausing only set a flag and a fade target, and
 * ActOnSilence carries them out once the fade reaches 0. Music is an ordinary sound that music_
 * also refers to.
 */
#include "engine/audio/AudioController.h"

#include "engine/audio/AudioDevice.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"

namespace {

Ref<AudioController> current;

const AudioSubItem* PickSubItem(const AudioItem& item) {
  const auto hasClip = [](const AudioSubItem& subItem) { return subItem.clip != nullptr; };
  const int count = std::count_if(item.subItems.begin(), item.subItems.end(), hasClip);
  // Counts only sub-items that have a clip: with clips in the first and third, a skip of 1 gives
  // the third. A sole candidate is taken without drawing a random number.
  int skip = count > 1 ? Random::Range(0, count) : 0;
  for (const AudioSubItem& subItem : item.subItems) {
    if (hasClip(subItem) && skip-- == 0) return &subItem;
  }
  return nullptr;
}

}  // namespace

float AudioObject::Loudness() const {
  const float gain = mixer_ ? mixer_->Gain(category_->mixerGroup) : 1;
  return volume * subItem_.volume * item_->volume * category_->volume * gain * fade_;
}

void AudioObject::Stop(float fade) {
  stopping_ = true;
  // A paused voice has nothing left to fade, so it is let go at once.
  FadeTo(0, voice_ && !voice_->IsPaused() ? fade : 0);
}

void AudioObject::Pause(float fade) {
  if (stopping_) return;
  pausing_ = true;
  FadeTo(0, fade);
}

void AudioObject::Resume(float fade) {
  // The flag must be cleared before FadeTo, whose call to ActOnSilence would otherwise pause the
  // still silent sound again. The voice is let go only after stopping_ is set, so past this check
  // it exists.
  if (stopping_ || !std::exchange(pausing_, false)) return;
  voice_->SetPaused(false);
  FadeTo(1, fade);
}

VoiceSettings AudioObject::Settings() const { return {Loudness(), subItem_.pitch, item_->loop == AudioLoop::SubItem}; }

void AudioObject::FadeTo(float target, float seconds) {
  fadeTarget_ = target;
  // The speed is that of a full fade, so going from 0.5 to 0 with 2 seconds given takes only 1.
  fadeSpeed_ = seconds > 0 ? 1 / seconds : 0;
  if (seconds <= 0) fade_ = target;
  ActOnSilence();
}

void AudioObject::ActOnSilence() {
  if (fade_ > 0 || !voice_) return;
  if (pausing_) voice_->SetPaused(true);
  if (stopping_) voice_ = nullptr;
}

void AudioObject::Update() {
  const float step = fadeSpeed_ * Clock::UnscaledDelta();
  // Moves towards the target without passing it: from 0.9 with a step of 0.25, a target of 1 gives
  // 1 and a target of 0 gives 0.65.
  fade_ = std::clamp(fadeTarget_, fade_ - step, fade_ + step);
  // This may let the voice go, hence the check after it.
  ActOnSilence();
  if (voice_) voice_->Update(Settings());
}

Ref<AudioController> AudioController::Current() { return current; }

void AudioController::Awake() {
  current = this;
  std::erase(categories, nullptr);
  for (const auto& category : categories) {
    for (AudioItem& item : category->items) {
      item.category = category->name;
      // The map points into the category's own vector, so adding or removing items there after
      // this would leave dangling pointers. When names repeat, the last one wins.
      itemsByName_[item.name] = &item;
    }
  }
}

AudioCategory& AudioController::NewCategory(std::string name) {
  AudioCategory& category = *categories.emplace_back(std::make_shared<AudioCategory>());
  category.name = std::move(name);
  return category;
}

Ref<AudioCategory> AudioController::FindCategory(const std::string& name) {
  for (const auto& category : categories) {
    if (category->name == name) return category.get();
  }
  return nullptr;
}

void AudioController::AddToCategory(const AudioCategory& category, std::shared_ptr<AudioItem> item) {
  if (!item) throw std::invalid_argument("there is no item to add");
  item->category = category.name;
  itemsByName_[item->name] = item.get();
  // The map holds bare pointers, so this list is what keeps added items alive. An item whose name
  // is taken over stays here too, since sounds that are playing may still point to it.
  if (std::find(addedItems_.begin(), addedItems_.end(), item) == addedItems_.end()) addedItems_.push_back(item);
}

AudioItem* AudioController::FindItem(const std::string& name) {
  const auto found = itemsByName_.find(name);
  return found == itemsByName_.end() ? nullptr : found->second;
}

Ref<AudioObject> AudioController::Play(const std::string& item, float volume, double delay) {
  return Begin(item, volume, delay, 0);
}

Ref<AudioObject> AudioController::Begin(const std::string& name, float volume, double delay, float fadeIn) {
  const AudioItem* item = FindItem(name);
  const AudioSubItem* subItem = item ? PickSubItem(*item) : nullptr;
  if (!subItem || !IsActiveAndEnabled()) return nullptr;
  // Comes before the new sound joins playing_, so that it can't be counted or stopped itself.
  MakeRoomFor(*item);
  auto sound = std::make_unique<AudioObject>();
  sound->category_ = &*FindCategory(item->category);
  sound->item_ = item;
  sound->subItem_ = *subItem;
  sound->mixer_ = mixer;
  sound->volume = volume;
  sound->begunAt_ = Clock::RealNow();
  sound->fade_ = 0;
  // With no fade-in this sets the fade to 1 at once, so the settings read for the voice below
  // already have the right loudness. Everything Loudness reads must be set before that.
  sound->FadeTo(1, fadeIn);
  sound->voice_ = std::make_unique<Voice>(subItem->clip, sound->Settings(), delay);
  return playing_.emplace_back(std::move(sound)).get();
}

// Those that begin at once count as one, as which they are heard: a shower of coins would leave none time to ring.
void AudioController::MakeRoomFor(const AudioItem& item) {
  int newer = 0;
  double lastBegin = Clock::RealNow();
  for (auto next = playing_.rbegin(); next != playing_.rend(); ++next) {
    AudioObject& sound = **next;
    if (sound.item_ != &item || sound.stopping_) continue;
    // playing_ is in order of beginning, so this walks from newest to oldest. With maxInstances 2,
    // a sound starting at 10.00 and others begun at 9.99, 9.50, 9.49 and 9.00, the first counts
    // with the new one, 9.50 and 9.49 make one more, and 9.00 brings newer to 2 and is stopped.
    if (lastBegin - sound.begunAt_ >= AudioDevice::kAtOnce) {
      lastBegin = sound.begunAt_;
      ++newer;
    }
    if (newer >= item.maxInstances) sound.Stop();
  }
}

bool AudioController::Stop(const std::string& item, float fade) {
  // Asked first, because sounds that are stopping no longer count as playing.
  const bool wasPlaying = IsPlaying(item);
  for (const auto& sound : playing_) {
    if (sound->item_->name == item) sound->Stop(fade);
  }
  return wasPlaying;
}

bool AudioController::IsPlaying(const std::string& item) const {
  return std::any_of(playing_.begin(), playing_.end(),
                     [&](const auto& sound) { return sound->item_->name == item && !sound->stopping_; });
}

void AudioController::StopCategory(const std::string& category, float fade) {
  for (const auto& sound : playing_) {
    if (sound->category_->name == category) sound->Stop(fade);
  }
}

void AudioController::StopAll(float fade) {
  for (const auto& sound : playing_) sound->Stop(fade);
}

Ref<AudioObject> AudioController::PlayMusic(const std::string& item, float volume, double delay) {
  // The old music must be stopped before music_ is overwritten. It stops even if the new item
  // turns out to be unknown, and without old music the new one starts at full volume.
  const bool replaces = StopMusic(musicCrossFade);
  return music_ = Begin(item, volume, delay, replaces ? musicCrossFade : 0);
}

Ref<AudioObject> AudioController::CurrentMusic() const { return music_ && !music_->stopping_ ? music_ : nullptr; }

bool AudioController::StopMusic(float fade) { return TellMusic(&AudioObject::Stop, fade); }
bool AudioController::PauseMusic(float fade) { return TellMusic(&AudioObject::Pause, fade); }
bool AudioController::ResumeMusic(float fade) { return TellMusic(&AudioObject::Resume, fade); }

bool AudioController::TellMusic(void (AudioObject::*order)(float), float fade) {
  AudioObject* music = CurrentMusic();
  if (music) (music->*order)(fade);
  return music != nullptr;
}

void AudioController::LateUpdate() {
  for (const auto& sound : playing_) sound->Update();
  // Erasing keeps the order of the rest, on which MakeRoomFor depends.
  std::erase_if(playing_, [](const auto& sound) { return !sound->voice_ || sound->voice_->HasEnded(); });
}
