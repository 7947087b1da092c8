/*
 * Holds the timed events that show an effect, play a sound or pause a fish's track, and two
 * components for sounds and named callbacks. The timed events share one pattern: IsDue turns true
 * and stays so, and a flag lets the act happen once until it is reset. The effect is fetched or
 * starts loading in OnCreate, is shown by OnStateUpdate, and leaves through Clear. Freeze buffs
 * reach it through callbacks that are registered on entering the state.
 */
#include "room/shows/animator/AnimatorEvents.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "assets/GameObjectPool.h"
#include "assets/PrefabAssetRef.h"
#include "engine/core/Strings.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/IFishEntity.h"
#include "room/fish/entity/FishBuffUpdater.h"
#include "room/fish/tracks/ITrackUpdater.h"

namespace {

using Generate = GenerateGameObjectAnimatorEvent;

// Null when there is no room; callers then go on without a pool.
Ref<GameObjectPool> RoomPool() {
  const Ref<ZQ_GameContain> driver = ZQ_GameContain::Instance();
  return driver ? driver->GameObjectPool() : nullptr;
}

}  // namespace

void Generate::OnCreate(AnimatorEventBus& eventBus) {
  if (!_fishEntity) _fishEntity = eventBus.gameObject->GetAbove<IFishEntity>();
  TakeFromPool();
  // Loading starts now, so that less is left to wait for when the event falls due.
  if (!_effObj) _assetOperationHandle = AssetHandle::LoadAsync(PrefabAssetKey.AssetKey, AssetKind::Of<Template>());
}

// The pool gives it back inactive, and placed as it was.
void Generate::TakeFromPool() {
  if (const Ref<GameObjectPool> pool = RoomPool()) _effObj = pool->Get(PrefabAssetKey.AssetKey, Parent);
  if (_effObj) Place();
}

void Generate::Create() {
  // A pending load means that the pool had nothing in OnCreate, so it isn't asked again. After
  // Clear there is neither effect nor load, and the pool comes first.
  if (!_assetOperationHandle) TakeFromPool();
  if (_effObj) return;
  // The pool may have been emptied by another of its kind.
  std::shared_ptr<AssetHandle> handle = std::exchange(_assetOperationHandle, nullptr);
  if (!handle) handle = AssetHandle::Load(PrefabAssetKey.AssetKey, AssetKind::Of<Template>());
  // The effect is wanted in this very frame, so a load still under way is finished here.
  handle->Complete();
  const auto source = std::dynamic_pointer_cast<Template>(handle->GetAsset());
  if (!source) return;
  _effObj = source->Instantiate(Parent);
  // The handle moves from the event to the instance, so Clear no longer releases it.
  _effObj->Add<PrefabAssetRef>()->SetPrefabAssetRef(handle);
  Place();
}

void Generate::Place() {
  if (Parent) _effObj->SetLayerOfTree(Parent->layer);
  if (!_needChangeLocalTransform) return;
  _effObj->SetLocalPosition(_localPosition);
  _effObj->SetLocalEuler(_localRotation);
  _effObj->SetLocalScale(_localScale);
}

IFishBuffUpdater* Generate::Buffs() const {
  return _fishEntity ? _fishEntity->GetFishComponent<IFishBuffUpdater>() : nullptr;
}

void Generate::OnStateEnter(StateAnimator&, const AnimatorStateInfo&, int) {
  IFishBuffUpdater* buffs = Buffs();
  // A fish without buffs, or no fish at all, counts as not frozen.
  _canGenerate = !buffs || !buffs->ContainsBuff<FreezeBuff>();
  if (!buffs) return;
  // An effect kept until the fish leaves isn't cleared on exit, so the callbacks may still be
  // registered. Removing them first avoids having them twice.
  StopWatchingBuffs();
  buffs->RegisterOnBuffAdd({this, &Generate::OnBuffAdded});
  buffs->RegisterOnBuffRemove({this, &Generate::OnBuffRemoved});
}

void Generate::OnStateUpdate(StateAnimator&, const AnimatorStateInfo& stateInfo, int, int loopCount) {
  // The order matters: the flag may be set only once the time has come, and it is set even while
  // frozen. An event that falls due during a freeze has thus used its turn.
  if (IsDue(stateInfo, loopCount) && !std::exchange(_isGenerated, true) && _canGenerate) {
    if (!_effObj) Create();
    if (_effObj) _effObj->SetActive(true);
  }
  if (_effObj && !_canGenerate) _effObj->SetActive(false);
}

void Generate::OnStateRepeat(StateAnimator&, const AnimatorStateInfo&, int, int) {
  if (LoopTrigger) _isGenerated = false;
}

void Generate::OnStateExit(StateAnimator& animator, const AnimatorStateInfo&, int) {
  const std::shared_ptr<Clip> next = animator.NextClip();
  // A next clip such as "Leave_01" ends the effect under either timing; the case of the letters
  // doesn't count.
  const bool leaves = next && str::Lower(next->name).starts_with("leave");
  if (_recycleTiming == RecycleTimingEnum::OnExitCurrentState || leaves) Clear();
}

// The effect goes back a frame later, since this may be called while its parents are being switched off.
void Generate::Clear() {
  // Still set only when no instance took the load over.
  if (const auto handle = std::exchange(_assetOperationHandle, nullptr)) handle->Release();
  if (const Ref<GameObject> effect = std::exchange(_effObj, nullptr)) {
    effect->SetActive(false);
    const Ref<GameObjectPool> pool = RoomPool();
    if (pool && TimerManager::CheckInstance()) {
      // The function keeps its own pool, key and effect, because _effObj is already empty and the
      // event itself may be gone by the next frame.
      TimerManager::GetInstance().AddNextFrameEvent(
          {pool, [=, key = PrefabAssetKey.AssetKey] { pool->ReturnToPool(key, effect); }});
    }
  }
  _isGenerated = false;
  _canGenerate = true;
  StopWatchingBuffs();
}

void Generate::StopWatchingBuffs() {
  IFishBuffUpdater* buffs = Buffs();
  if (!buffs) return;
  buffs->UnregisterOnBuffAdded({this, &Generate::OnBuffAdded});
  buffs->UnregisterOnBuffRemoved({this, &Generate::OnBuffRemoved});
}

void Generate::OnBuffAdded(IBuffLogic& buff) {
  if (!dynamic_cast<FreezeBuff*>(&buff)) return;
  _canGenerate = false;
  if (_effObj) _effObj->SetActive(false);
}

void Generate::OnBuffRemoved(IBuffLogic& buff) {
  if (!dynamic_cast<FreezeBuff*>(&buff)) return;
  _canGenerate = true;
  // An effect that ends with its state isn't brought back by the thaw; only OnStateUpdate can show
  // it.
  if (_effObj && _recycleTiming == RecycleTimingEnum::OnFishLeave) _effObj->SetActive(true);
}

void PlayAudioItemAnimatorEvent::OnCreate(AnimatorEventBus&) {
  // The key is cut at its last underscore: "bomb_mp3" would give "bomb". A key without one is used
  // whole.
  if (_audioItemName.empty()) _audioItemName = _audioItemAssetKey.Stem();
}

// The flag is cleared only here, not on a repeat, so even with LoopTrigger the sound doesn't
// return with each loop.
void PlayAudioItemAnimatorEvent::OnStateEnter(StateAnimator&, const AnimatorStateInfo&, int) { _isPlayed = false; }

void PlayAudioItemAnimatorEvent::OnStateUpdate(StateAnimator&, const AnimatorStateInfo& stateInfo, int, int loopCount) {
  if (IsDue(stateInfo, loopCount) && !std::exchange(_isPlayed, true)) {
    PlaySound(_audioItemName);
  }
}

// An animator that is switched off leaves its state without a word.
void SetFishTrackUpdaterPauseEvent::OnCreate(AnimatorEventBus& eventBus) {
  if (!_fishEntity) _fishEntity = eventBus.gameObject->GetAbove<IFishEntity>();
  _isTriggered = false;
}

void SetFishTrackUpdaterPauseEvent::OnStateUpdate(StateAnimator&, const AnimatorStateInfo& stateInfo, int,
                                                  int loopCount) {
  // The time is tested first, or the flag would be used up before the event is due.
  if (!IsDue(stateInfo, loopCount) || std::exchange(_isTriggered, true)) return;
  ITrackUpdater* track = _fishEntity ? _fishEntity->GetFishComponent<ITrackUpdater>() : nullptr;
  if (track) OnlyPauseMono ? track->SetMonoUpdatePause(Pause) : track->SetPause(Pause);
}

void SetFishTrackUpdaterPauseEvent::OnStateRepeat(StateAnimator&, const AnimatorStateInfo&, int, int) {
  if (LoopTrigger) _isTriggered = false;
}

void SetFishTrackUpdaterPauseEvent::OnStateExit(StateAnimator&, const AnimatorStateInfo&, int) { _isTriggered = false; }

void PlayAudioItem::OnEnable() { PlaySound(_audioKey); }

// Looks the name up with find, since indexing the map would add an empty list for an unknown name.
void AnimationEvent::RemoveEvent(const std::string& name, Action callback) {
  if (const auto found = animationEvents.find(name); found != animationEvents.end()) found->second.Remove(callback);
}

void AnimationEvent::ClearEventByName(const std::string& name) {
  if (const auto found = animationEvents.find(name); found != animationEvents.end()) found->second.Clear();
}

// The lists stay, since one of them may be being called.
void AnimationEvent::ClearAllEvent() {
  for (auto& [name, callbacks] : animationEvents) callbacks.Clear();
}

// A name that nobody has registered is passed over in silence.
void AnimationEvent::DisplayEvent(const std::string& name) {
  if (const auto found = animationEvents.find(name); found != animationEvents.end()) found->second();
}
