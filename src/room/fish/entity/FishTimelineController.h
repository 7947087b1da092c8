#pragma once

#include "room/fish/entity/TimelineFishEntity.h"
#include "room/shows/TimelinePerformance.h"

// Stages the death of a `TimelineFishEntity`. The fish is recycled a second after its death, but isn't used again
// before the performance is over.
class FishTimelineController : public Object, public ITimelineFishComponent, public TimelinePerformance {
 public:
  int performBombCount = 3;  // its own, whatever the kill notice says

  FishTimelineController();

  void OnTimelineFishResetInfo(TimelineFishEntity& fishEntity, const FishGeneralInfo& generalInfo) override;
  void OnFishLoaded() override;
  void OnLogicUpdate() override;
  void OnMonoUpdate() override;
  void OnDestroy() override;
  void OnFishDead(bool bMan, int64_t iExtraMoney, int iDeadDelay) override;

 protected:
  int BombCount() const override { return performBombCount; }
  Ref<GameObject> Model() const override;
  bool CheckData(const std::string& fishType, const std::string& mainId, const std::string& subId) const;

  Ref<TimelineFishEntity> _fishEntity;
};
