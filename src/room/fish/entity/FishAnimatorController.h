#pragma once

#include <memory>
#include <vector>

#include "engine/core/Object.h"
#include "room/fish/IFishComponent.h"

class Clip;
class StateAnimator;

// Plays the clips of a component fish, which fall into four groups. Without an index, chance picks one of the group.
// Durations are seconds, and an index beyond its group throws.
class IFishAnimatorController : public IFishComponent {
 public:
  virtual int CurrentAnimIndex() const = 0;  // of the clip last asked for, within its group
  virtual bool IsPaused() const = 0;
  virtual void IsPaused(bool paused) = 0;

  virtual void PlayAppearAnim() = 0;
  virtual void PlayAppearAnim(int index) = 0;
  virtual void SkipAppearAnim() = 0;
  virtual float GetAppearAnimDuration(int index) = 0;
  virtual bool IsPlayingAppearAnim() = 0;
  virtual float GetAppearAnimMaxDuration() = 0;

  virtual void PlaySwimAnim() = 0;
  virtual void PlaySwimAnim(int index) = 0;
  virtual float GetSwimAnimDuration(int index) = 0;
  virtual bool IsPlayingSwimAnim() = 0;
  virtual float GetSwimAnimMaxDuration() = 0;

  virtual void PlayStandByAnim() = 0;
  virtual void PlayStandByAnim(int index) = 0;
  virtual float GetStandByAnimDuration(int index) = 0;
  virtual bool IsPlayingStandByAnim() = 0;
  virtual float GetStandByAnimMaxDuration() = 0;

  virtual void PlayLeaveAnim() = 0;
  virtual void PlayLeaveAnim(int index) = 0;
  virtual float GetLeaveAnimDuration(int index) = 0;
  virtual bool IsPlayingLeaveAnim() = 0;
  virtual float GetLeaveAnimMaxDuration() = 0;
};

// Groups the clips by how their names begin, and only sets the parameters of the template's animator, whose graph does
// the rest.
class FishAnimatorController : public Object, public IFishAnimatorController {
 public:
  int CurrentAnimIndex() const override;
  bool IsPaused() const override;
  void IsPaused(bool paused) override;

  void PlayAppearAnim() override;
  void PlayAppearAnim(int index) override;
  void SkipAppearAnim() override;
  float GetAppearAnimDuration(int index) override;
  bool IsPlayingAppearAnim() override;
  float GetAppearAnimMaxDuration() override;

  void PlaySwimAnim() override;
  void PlaySwimAnim(int index) override;
  float GetSwimAnimDuration(int index) override;
  bool IsPlayingSwimAnim() override;
  float GetSwimAnimMaxDuration() override;

  void PlayStandByAnim() override;
  void PlayStandByAnim(int index) override;
  float GetStandByAnimDuration(int index) override;
  bool IsPlayingStandByAnim() override;
  float GetStandByAnimMaxDuration() override;

  void PlayLeaveAnim() override;
  void PlayLeaveAnim(int index) override;
  float GetLeaveAnimDuration(int index) override;
  bool IsPlayingLeaveAnim() override;
  float GetLeaveAnimMaxDuration() override;

  void OnFishResetInfo(IFishEntity& fish, const FishGeneralInfo& generalInfo) override;
  void OnFishLoaded() override;
  void OnLogicUpdate() override;
  void OnMonoUpdate() override;
  void OnDestroy() override;
  void OnFishDead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;

 private:
  using Clips = std::vector<std::shared_ptr<Clip>>;

  void Play(const char* parameter, int index, const char* trigger = nullptr);
  bool IsInState(const char* tag) const;

  int currentIndex_ = 0;
  Ref<IFishEntity> _fishEntity;
  Ref<StateAnimator> _animator;
  Clips _appearClips;
  Clips _swimClips;
  Clips _standByClips;
  Clips _leaveClips;
};
