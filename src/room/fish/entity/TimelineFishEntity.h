#pragma once

#include "room/fish/IPerformDataHandler.h"
#include "room/fish/entity/ComponentFish.h"

class TimelineFishEntity;

// A part of a timeline fish that stages its death. The fish tells it only of a new life and of its end; a concrete
// fish forwards its death.
class ITimelineFishComponent {
 public:
  virtual ~ITimelineFishComponent() = default;

  virtual void OnTimelineFishResetInfo(TimelineFishEntity& fishEntity, const FishGeneralInfo& generalInfo) = 0;
  virtual void OnFishLoaded() = 0;
  virtual void OnLogicUpdate() = 0;
  virtual void OnMonoUpdate() = 0;
  virtual void OnDestroy() = 0;
  virtual void OnFishDead(bool bMan, int64_t iExtraMoney, int iDeadDelay) = 0;
};

// The base of the component fish whose death is a timeline that pays in several bursts. Its track is never a cycle.
class TimelineFishEntity : public ComponentFish, public IPerformDataHandler {
 public:
  // Of the last kill notice, through all lives.
  int performBombCount = 3;
  std::vector<int> performPerTimeValues{300, 400, 500};

  void InitPerformData(const KillSpecialFishDetailhNoticeDef& msg) override;
  void KillEntity() override;

 protected:
  DefaultFishStateDefine ChooseStates() override;
  void ResetComponents(const FishGeneralInfo& fishGeneralInfo) override;

  std::vector<std::shared_ptr<ITimelineFishComponent>> _timelineFishComponents;  // made with the other components
};
