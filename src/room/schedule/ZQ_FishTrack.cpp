/*
 * Binds a fish to its stored track and hands out the track's points by index. Reset does the
 * lookup and must come first; while the type is TRACK_UNKNOW the size is 0, so GetIndexTrackPoint
 * returns false for every index, and GetTrackPointByIndex logs and returns the default point.
 */
#include "room/schedule/ZQ_FishTrack.h"

#include <stdexcept>

#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"
#include "room/schedule/FishTrackUtil.h"

void ZQ_FishTrack::Reset(int iTrackID, bool bBigFish) {
  REPLACEABLE(this, iTrackID, bBigFish);
  m_iTrackID = iTrackID;
  m_bBigFish = bBigFish;
  m_trackType = FishTrackUtil::GetTrackInfoByID(iTrackID, bBigFish, m_vecTrackInfo);
}

int ZQ_FishTrack::GetTrackPointSize() const {
  REPLACEABLE(this);
  return m_trackType == TRACK_UNKNOW || !m_vecTrackInfo ? 0 : m_vecTrackInfo->vTrackPoint.size();
}

bool ZQ_FishTrack::GetIndexTrackPoint(int iIndex, float& fX, float& fY, float& fZ, float& fAngle) const {
  REPLACEABLE(this, iIndex, fX, fY, fZ, fAngle);
  if (iIndex < 0 || iIndex >= GetTrackPointSize()) return false;
  const TrackPointDef point = GetTrackPointByIndex(iIndex);
  fX = point.fX;
  fY = point.fY;
  fZ = point.fZ;
  // fmod keeps the sign: 725 becomes 5, but -370 becomes -10, not 350.
  fAngle = std::fmod(point.dAngleValue, 360.f);
  return true;
}

TrackPointDef ZQ_FishTrack::GetTrackPointByIndex(int index) const {
  REPLACEABLE(this, index);
  if (m_trackType == TRACK_UNKNOW) {
    Log::Error("尝试获取轨迹错误！该轨迹类型为：TRACK_UNKNOW");
    return TrackPointDef::Default;
  }
  if (index < 0 || index >= GetTrackPointSize()) {
    throw std::out_of_range(
        fmt::format("获取轨迹点时索引越界！索引为：{}，轨迹数组大小为：{}", index, GetTrackPointSize()));
  }
  return m_vecTrackInfo->vTrackPoint.at(index);
}
