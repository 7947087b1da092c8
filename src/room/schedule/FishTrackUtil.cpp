/*
 * Loads the track assets that a room type needs and finds single tracks in them. Loading and
 * lookup share one list of paths per room type, whose order decides which asset wins when an id
 * occurs twice. Lookups never load anything, so `LoadTrackData` has to run first.
 */
#include "room/schedule/FishTrackUtil.h"

#include <map>

#include "data/fishdata/ZQ_FishTrackData.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"

namespace {

// What one asset holds: the three flat sets, or the spatial one.
struct TrackSets {
  TrackTable big;
  TrackTable small;
  TrackTable grampus;
  TrackTable spatial;
};

std::map<std::string, TrackSets> tracksByPath;
std::map<int, std::vector<std::string>> pathAsset;

const std::vector<std::string>& PathsOf(int roomType) {
  std::vector<std::string>& paths = pathAsset[roomType];
  if (paths.empty()) paths = FishTrackUtil::GetAssetPath(roomType);
  return paths;
}

bool Expand(const std::string& path, TrackSets& sets) {
  // "3DTrack_5" matches once in lower case, while "track3d" does not and is read as a flat asset
  // in spite of its name.
  if (str::Contains(str::Lower(path), "3dtrack")) {
    const auto data = LoadAsset<ZQ_FishTrack3dData>(path + "_asset");
    return data && data->Decompression(sets.spatial);
  }
  const auto data = LoadAsset<ZQ_FishTrackData>(path + "_asset");
  return data && data->Decompression(sets.big, sets.small, sets.grampus);
}

}  // namespace

std::vector<std::string> FishTrackUtil::GetAssetPath(int iRoomType) {
  REPLACEABLE(iRoomType);
  const std::string spatial = "3DTrack_" + std::to_string(iRoomType);
  if (iRoomType == ROOM_PARTY) return {"track", "track3d"};
  if (iRoomType == ROOM_MACHINE) return {spatial, "track3d"};
  return {ZQ_GlobalData::Is3DRoom(iRoomType) ? spatial : "track3d"};
}

void FishTrackUtil::LoadTrackData(int iRoomType) {
  REPLACEABLE(iRoomType);
  for (const std::string& path : PathsOf(iRoomType)) {
    // A path shared by several room types is expanded once. A failed one is not recorded, so the
    // next call tries it again.
    if (TrackSets sets; !tracksByPath.contains(path) && Expand(path, sets)) tracksByPath[path] = std::move(sets);
  }
}

ZQ_FishTrack::TrackType FishTrackUtil::GetTrackInfoByID(int iTrackID, bool bBigFish,
                                                        std::shared_ptr<VectorTrackInfo>& vecInfo, int iRoomType) {
  REPLACEABLE(iTrackID, bBigFish, vecInfo, iRoomType);
  const auto take = [&](const TrackTable& table) {
    const auto* track = table.Find(iTrackID);
    if (track) vecInfo = *track;
    return track != nullptr;
  };
  for (const std::string& path : PathsOf(iRoomType)) {
    const auto loaded = tracksByPath.find(path);
    // An asset that is not loaded is skipped, and the later paths still get their chance.
    if (loaded == tracksByPath.end()) continue;
    const TrackSets& sets = loaded->second;
    if (take(sets.spatial)) return ZQ_FishTrack::TRACK_3D;
    // A big fish whose id is missing here goes on to the small and grampus sets.
    if (bBigFish && take(sets.big)) return ZQ_FishTrack::TRACK_BIG;
    if (take(sets.small)) return ZQ_FishTrack::TRACK_SMALL;
    if (take(sets.grampus)) return ZQ_FishTrack::TRACK_GRAMPUS;
  }
  return ZQ_FishTrack::TRACK_UNKNOW;
}

int FishTrackUtil::LengthOf(int iTrackID, bool bBigFish, int iRoomType) {
  std::shared_ptr<VectorTrackInfo> track;
  GetTrackInfoByID(iTrackID, bBigFish, track, iRoomType);
  return track ? track->vTrackPoint.size() : 0;
}

void FishTrackUtil::ClearAllTrackData() {
  REPLACEABLE();
  // The lists of paths are kept, as they depend on the room type alone.
  tracksByPath.clear();
}
