/*
 * Builds a pool key from the fish type, fetches the object under it and remembers the key for the
 * object's return. Read the key before the next fetch, which overwrites it.
 */
#include "room/shows/TimeLinePerformResource.h"

#include "engine/reflect/Replaceable.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/ZQ_FishBase.h"

Ref<GameObject> DefaultTimeLinePerformResource::GetTimeLineObj(const ZQ_FishBase& fish) {
  REPLACEABLE(this, fish);
  return GetTimeLineObj(fish.m_iFishType);
}

Ref<GameObject> DefaultTimeLinePerformResource::GetTimeLineObj(int fishType) {
  REPLACEABLE(this, fishType);
  _timeLineObjName = fmt::format("eff_dead_{0}_timeline_prefab", fishType);
  const Ref<GameObject> timeline = ZQ_GameContain::Instance()->GetGameObject(_timeLineObjName);
  if (timeline) {
    timeline->SetActive(false);
  } else {
    // The exchange logs the key and clears it, so a failed fetch leaves it empty.
    Log::Error("没有找到{}物体", std::exchange(_timeLineObjName, ""));
  }
  return timeline;
}

std::string DefaultTimeLinePerformResource::GetTimeLineAssetKey() {
  REPLACEABLE(this);
  return _timeLineObjName;
}
