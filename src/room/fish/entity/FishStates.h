#pragma once

#include <memory>

#include "room/fish/entity/FishStateMachine.h"

class AssetHandle;
class ComponentFish;
class IFishAnimatorController;
class ITrackUpdater;

// The phases of a component fish that lives. All count scaled seconds.

// Knows its fish and the fish's parts, and does nothing.
class FishStateNode : public Object, public IFishStateNode {
 public:
  void OnCreate(FishStateMachine& machine) override;
  void OnEnter() override {}
  void OnLogicUpdate() override;
  void OnMonoUpdate() override;
  void OnExit() override;

 protected:
  ITrackUpdater& Track() const;
  IFishAnimatorController& Animator() const;
  float SecondsOnTrack() const;
  // For which its type waits for its banner.
  float CreationDelay() const;
  // Adds the frame's time, and tells whether so many seconds have passed.
  bool HasLasted(float seconds);

  Ref<ComponentFish> _fish;
  float _currentTime = 0;
};

// Loads the template at its first use, and keeps the fish unseen until its delay is over.
class DefaultFishStateLoading : public FishStateNode {
 public:
  void OnEnter() override;
  void OnMonoUpdate() override;
  void OnExit() override;

 private:
  void OnPrefabLoaded();
  void EnterScreen();

  float _delayTime = 0;
  std::shared_ptr<AssetHandle> _fishAssetHandle;
};

// Fades in.
class DefaultFishStateEnterScreen : public FishStateNode {
 public:
  void OnEnter() override;
  void OnMonoUpdate() override;
};

// Swims, with a standby clip now and then, until its track is nearly over.
class DefaultFishStateNormal : public FishStateNode {
 public:
  void OnEnter() override;
  void OnLogicUpdate() override;
  void OnMonoUpdate() override;
  void OnExit() override;

 private:
  bool HasTimeForStandBy() const;

  int _showStandbyRate = 75;  // percent, in each frame
  float _currentSwimTime = 0;
  float _standByMaxDuration = 0;
  float _startCheckStandByTime = 0;
};

// Fades out.
class DefaultFishStateLeaveScreen : public FishStateNode {
 public:
  void OnEnter() override;
  void OnMonoUpdate() override;
};

class DefaultFishStateRecycle : public FishStateNode {
 public:
  void OnEnter() override;
};

// Plays an appear clip, unless the others at the table have seen it end already.
class FishStateEnterScreenAnim : public FishStateNode {
 public:
  void OnEnter() override;
  void OnMonoUpdate() override;

 private:
  float ClipLength() const;
};

class FishStateLeaveScreenAnim : public FishStateNode {
 public:
  void OnEnter() override;
  void OnMonoUpdate() override;
};
