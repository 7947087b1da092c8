#pragma once

#include <memory>
#include <string>
#include <vector>

#include "room/schedule/ScheduleTables.h"
#include "room/schedule/ZQ_FishTrack.h"

// The tracks of the room types, each asset loaded once and kept.
class FishTrackUtil {
 public:
  static constexpr float CHANGE_SCALE = 0.012499999f;  // from the units of the scrambled texts
  static constexpr int EDITER_WIDTH = 0;
  static constexpr int EDITER_HIGHT = 0;

  // In the order in which a track is looked for.
  static std::vector<std::string> GetAssetPath(int iRoomType);
  static void LoadTrackData(int iRoomType);
  // Leaves `vecInfo` alone when there is no such track. Only big fish find those of the big set.
  static ZQ_FishTrack::TrackType GetTrackInfoByID(int iTrackID, bool bBigFish,
                                                  std::shared_ptr<VectorTrackInfo>& vecInfo,
                                                  int iRoomType = ScheduledRoomType());
  // In frames; 0 when there is no such track.
  static int LengthOf(int iTrackID, bool bBigFish, int iRoomType = ScheduledRoomType());
  static void ParseFishTrackFile(const std::string& theSrcPath, TrackTable& dicData, int needSpe);
  static bool ParseFish3dTrackFile(const std::string& theSrcPath, TrackTable& dicData);
  static void ClearAllTrackData();
  static void DataCheck() {}
};
