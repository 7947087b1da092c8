#pragma once

#include <string>

#include "engine/core/Object.h"

class GameObject;
class ZQ_FishBase;

// Supplies the timeline of a fish's death.
class ITimeLinePerformResource {
 public:
  virtual ~ITimeLinePerformResource() = default;

  // Inactive; empty when there is none.
  virtual Ref<GameObject> GetTimeLineObj(const ZQ_FishBase& fish) = 0;
  virtual Ref<GameObject> GetTimeLineObj(int fishType) = 0;
  // Under which the last one goes back to the room's pool.
  virtual std::string GetTimeLineAssetKey() = 0;
};

// Takes "eff_dead_<type>_timeline_prefab" from the room's pool.
class DefaultTimeLinePerformResource : public Object, public ITimeLinePerformResource {
 public:
  Ref<GameObject> GetTimeLineObj(const ZQ_FishBase& fish) override;
  Ref<GameObject> GetTimeLineObj(int fishType) override;
  std::string GetTimeLineAssetKey() override;

 private:
  std::string _timeLineObjName;
};
