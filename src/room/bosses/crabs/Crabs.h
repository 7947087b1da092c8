#pragma once

#include "room/fish/entity/TimelineFishEntity.h"

// The parts of a crab, and which way it walks: right, left and right again across the sea floor.
class CrabWalk {
 public:
  static constexpr const char* SwimIndex = "SwimIndex";
  static constexpr const char* SwimLeft = "SwimLeft";  // the animator's parameter that says so

  int _trackDataIndexMark = 0;  // the leg last seen
  int _moveDir = 1;

  virtual ~CrabWalk() = default;
  void OnLocalTrackDataChanged(int index);

 protected:
  const FishComponents& PartsOf(ComponentFish& crab);
  void BeginWalk();

 private:
  Ref<ComponentFish> crab_;
  FishComponents _fishComponents;
};

// A crab whose win is shown by a script.
class ScriptedCrab : public DefaultFishEntity, public CrabWalk {
 protected:
  const FishComponents& GetFishComponents() override;
  void OnPlayFishStateMachine() override;
};

class LaserCrab : public ScriptedCrab {};
class DrillCrab : public ScriptedCrab {};

class ZQ_BombCrab : public TimelineFishEntity, public CrabWalk {
 public:
  void Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;

 protected:
  const FishComponents& GetFishComponents() override;
  void OnPlayFishStateMachine() override;
};
