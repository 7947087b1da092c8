#pragma once

#include "room/shows/animator/AnimatorEventBus.h"

class AssetHandle;
class IBuffLogic;
class IFishBuffUpdater;
class IFishEntity;

struct WyvAssetKey {
  std::string FullPath;  // these two are for authors
  std::string Guid;
  std::string AssetKey;

  // The key without its type, as sounds are named.
  std::string Stem() const { return AssetKey.substr(0, AssetKey.rfind('_')); }
};

enum class RecycleTimingEnum { OnExitCurrentState, OnFishLeave };

// Shows an effect from the room's pool, but not while its fish is frozen.
class GenerateGameObjectAnimatorEvent : public AbsAnimatorEvent {
 public:
  Ref<GameObject> Parent;
  WyvAssetKey PrefabAssetKey;

  void OnCreate(AnimatorEventBus& eventBus) override;
  void OnClear(AnimatorEventBus& eventBus) override { Clear(); }
  void OnStateEnter(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex) override;
  void OnStateUpdate(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex,
                     int loopCount) override;
  void OnStateRepeat(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex,
                     int loopCount) override;
  void OnStateExit(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex) override;

 private:
  IFishBuffUpdater* Buffs() const;
  void TakeFromPool();
  void Create();
  void Place();
  void Clear();
  void StopWatchingBuffs();
  void OnBuffAdded(IBuffLogic& buff);
  void OnBuffRemoved(IBuffLogic& buff);

  RecycleTimingEnum _recycleTiming = RecycleTimingEnum::OnExitCurrentState;
  bool _needChangeLocalTransform = false;  // else it is placed as in its template
  Vec3 _localPosition{0};
  Vec3 _localRotation{0};
  Vec3 _localScale{1};
  Ref<GameObject> _effObj;
  std::shared_ptr<AssetHandle> _assetOperationHandle;  // while its template loads
  bool _isGenerated = false;
  Ref<IFishEntity> _fishEntity;
  bool _canGenerate = true;
};

// Sounds at most once each time that its state is entered.
class PlayAudioItemAnimatorEvent : public AbsAnimatorEvent {
 public:
  void OnCreate(AnimatorEventBus& eventBus) override;
  void OnStateEnter(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex) override;
  void OnStateUpdate(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex,
                     int loopCount) override;

 private:
  WyvAssetKey _audioItemAssetKey;
  std::string _audioItemName;  // in place of the key
  bool _isPlayed = false;
};

// Halts a component fish on its track, or lets it go on.
class SetFishTrackUpdaterPauseEvent : public AbsAnimatorEvent {
 public:
  bool Pause = false;
  bool OnlyPauseMono = false;  // its frames run on, and it catches up afterwards

  void OnCreate(AnimatorEventBus& eventBus) override;
  void OnStateUpdate(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex,
                     int loopCount) override;
  void OnStateRepeat(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex,
                     int loopCount) override;
  void OnStateExit(StateAnimator& animator, const AnimatorStateInfo& stateInfo, int layerIndex) override;

 private:
  Ref<IFishEntity> _fishEntity;
  bool _isTriggered = false;
};

// Sounds whenever its object is enabled.
class PlayAudioItem : public Component {
 public:
  void Awake() override { _audioKey = _audioItem.Stem(); }
  void OnEnable() override;

 private:
  WyvAssetKey _audioItem;
  std::string _audioKey;
};

// Lets code hear of the events of a clip that say `method = "DisplayEvent", text = name`.
class AnimationEvent : public Component {
 public:
  void AddEvent(const std::string& name, Action callback) { animationEvents[name].Add(std::move(callback)); }
  void RemoveEvent(const std::string& name, Action callback);
  void ClearEventByName(const std::string& name);
  void ClearAllEvent();
  void DisplayEvent(const std::string& name);

 private:
  std::map<std::string, Event<>> animationEvents;
};
