#pragma once

#include <memory>

#include "data/fishdata/TrackRecords.h"

// The track that one fish swims on: a point for each frame.
class ZQ_FishTrack {
 public:
  enum TrackType { TRACK_UNKNOW, TRACK_BIG, TRACK_SMALL, TRACK_SPECIAL, TRACK_GRAMPUS, TRACK_3D };
  // The whale's track as the server names it, and as it is stored.
  static constexpr int KUN_PATH = 7754;
  static constexpr int KUN_PATH_3D = -7754;

  int m_iTrackID = 0;
  bool m_bBigFish = false;
  TrackType m_trackType = TRACK_UNKNOW;
  std::shared_ptr<VectorTrackInfo> m_vecTrackInfo = std::make_shared<VectorTrackInfo>();

  void Reset(int iTrackID, bool bBigFish);
  // 0 for a track that wasn't found.
  int GetTrackPointSize() const;
  // False, and no change, beyond the track. The angle is reduced by whole turns.
  bool GetIndexTrackPoint(int iIndex, float& fX, float& fY, float& fZ, float& fAngle) const;
  // As it is stored; throws beyond the track.
  TrackPointDef GetTrackPointByIndex(int index) const;
};
