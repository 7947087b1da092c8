/*
 * Keeps the schedule tables of the room types: toll gates, lineups, random swatches and formation
 * scripts. A room type is turned into an asset path, the asset is unpacked once into a cache under
 * that path, and lookups go through the same path, so room types with equal paths share one table.
 * Lookups do not load; for a table that is absent they give null or an empty list, so
 * `LoadScheduleOfRoom` belongs before them.
 */
#include "room/schedule/ScheduleTables.h"

#include <map>

#include "data/fishdata/Packing.h"
#include "data/fishdata/ScheduleData.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "room/schedule/FishTrackUtil.h"

namespace {

// The tables of one kind, by the path of their asset.
template <class Table, std::string (*PathOf)(int roomType)>
class TableCache {
 public:
  // The options go to the unpacking only and are not part of the key, so one path must always come
  // with the same options.
  template <class Data, class... Options>
  void Load(int roomType, Options... options) {
    const std::string path = PathOf(roomType);
    if (tables_.contains(path)) return;
    const std::shared_ptr<Data> data = LoadAsset<Data>(path + "_asset");
    // A table is stored only after it unpacked successfully, so a failure leaves no half-filled
    // entry and a later call tries again.
    if (Table table; data && data->Decompression(table, options...)) tables_[path] = std::move(table);
  }

  const Table& Of(int roomType) const {
    // Static, so that the reference returned for a missing table stays valid.
    static const Table kNone;
    const auto found = tables_.find(PathOf(roomType));
    return found == tables_.end() ? kNone : found->second;
  }

  bool Empty() const { return tables_.empty(); }
  void Clear() { tables_.clear(); }

 private:
  // Nodes of a std::map stay where they are and `Load` never overwrites one, so pointers and
  // references into the tables hold until `Clear`.
  std::map<std::string, Table> tables_;
};

TableCache<TollGateTable, FishTollGateUtil::GetAssetPath> tollGates;
TableCache<LineupTable, FishLineupUtil::GetAssetPath> lineups;
TableCache<SwatchTable, FishRandSwatchUtil::GetAssetPath> swatches;
TableCache<ScriptTable, FishScriptUtil::GetAssetPath> scripts;

// For "lineup" the party room gets "lineup", other flat rooms share "lineup3d", and a 3D room
// numbered 7 would get "3DLine_7", a table of its own.
std::string TablePath(int roomType, const std::string& flat, const std::string& spatial) {
  if (ZQ_GlobalData::Is3DRoom(roomType)) return spatial + std::to_string(roomType);
  return roomType == ROOM_PARTY ? flat : flat + "3d";
}

// Five fish that follow one another along one track; the table may leave it out.
const std::vector<ScriptFrameDef>* BuiltInScript(int id) {
  // The last two numbers serve twice, as the ids that select this script and as the last field of
  // its members. The first follower comes 21 frames after the leader, the others 31 frames apart.
  constexpr uint16_t kTrack = 7121, kFollower = 147, kLeader = 148;
  static const std::vector<ScriptFrameDef> procession{{true, 10, kTrack, kLeader},
                                                      {true, 31, kTrack, kFollower},
                                                      {true, 62, kTrack, kFollower},
                                                      {true, 93, kTrack, kFollower},
                                                      {true, 124, kTrack, kFollower}};
  return id == kFollower || id == kLeader ? &procession : nullptr;
}

template <class Entry>
const std::vector<Entry>& OrEmpty(const std::vector<Entry>* entries) {
  // One lasting empty list for each entry type, so callers can hold the reference as they would a
  // real one.
  static const std::vector<Entry> kNone;
  return entries ? *entries : kNone;
}

template <class Entry>
const Entry* WithMainId(const std::vector<Entry>& entries, int mainId) {
  // The first match wins if an id occurs twice. The pointer leads into the caller's list and lives
  // no longer than that.
  const auto found = std::ranges::find(entries, mainId, &Entry::iMainID);
  return found == entries.end() ? nullptr : &*found;
}

}  // namespace

int ScheduledRoomType() { return ZQ_GlobalData::m_serverRoomType; }

// Loaders skip what they already hold, so a repeated call only retries what failed.
void LoadScheduleOfRoom(int roomType) {
  FishTrackUtil::LoadTrackData(roomType);
  FishScriptUtil::LoadScriptData(roomType);
  FishRandSwatchUtil::LoadRandSwatchData(roomType);
  FishTollGateUtil::LoadTollGateData(roomType);
  FishLineupUtil::LoadLineupData(roomType);
}

std::string FishTollGateUtil::GetAssetPath(int iRoomType) {
  REPLACEABLE(iRoomType);
  // Unlike the other tables, these have no asset per 3D room.
  return iRoomType == ROOM_PARTY || iRoomType == ROOM_MACHINE ? "toll_gate" : "toll_gate3d";
}

void FishTollGateUtil::LoadTollGateData(int iRoomType) {
  REPLACEABLE(iRoomType);
  tollGates.Load<ZQ_FishTollGateData>(iRoomType);
}

void FishTollGateUtil::SetTollGateData(TollGateTable& map, const ZQ_FishTollGateData& data) {
  REPLACEABLE(map, data);
  // Unpacks into the caller's map and leaves the cache alone, as do the other setters of this kind
  // below.
  data.Decompression(map);
}

const TollGateInfoDef* FishTollGateUtil::GetTollGate(int iTollGateID, int iRoomType) {
  REPLACEABLE(iTollGateID, iRoomType);
  return tollGates.Of(iRoomType).Find(iTollGateID);
}

int FishTollGateUtil::GetNextTollGateID(int iTollGateID) {
  REPLACEABLE(iTollGateID);
  const TollGateInfoDef* gate = GetTollGate(iTollGateID);
  // 0 stands for an unknown gate.
  return gate ? gate->iNextTollGateID : 0;
}

void FishTollGateUtil::ParseAllTollGateData(TollGateTable& mapData) {
  REPLACEABLE(mapData);
  constexpr int kCount = 3, kSeconds = 600;
  for (int id = 1; id <= kCount; ++id) {
    // The remainder closes the ring: 1 leads to 2, 2 to 3, and 3 % 3 + 1 = 1 leads back to the
    // start.
    packing::AddEntry(mapData, id, {.iTollGateConTime = kSeconds, .iNextTollGateID = id % kCount + 1});
  }
}

void FishTollGateUtil::ClearAllTollGate() {
  REPLACEABLE();
  tollGates.Clear();
}

std::string FishLineupUtil::GetAssetPath(int iRoomType) {
  REPLACEABLE(iRoomType);
  return TablePath(iRoomType, "lineup", "3DLine_");
}

void FishLineupUtil::LoadLineupData(int iRoomType) {
  REPLACEABLE(iRoomType);
  lineups.Load<ZQ_FishLineUpData>(iRoomType);
}

void FishLineupUtil::SetLineupData(LineupTable& map, const ZQ_FishLineUpData& data) {
  REPLACEABLE(map, data);
  data.Decompression(map);
}

const std::vector<LineupInfoDef>& FishLineupUtil::GetLineUp(int lineUpId, int iRoomType) {
  REPLACEABLE(lineUpId, iRoomType);
  return OrEmpty(lineups.Of(iRoomType).Find(lineUpId));
}

const FishInLineupDef* FishLineupUtil::JudgeIfHaveFish(int iLineupID, int iFishMainID) {
  REPLACEABLE(iLineupID, iFishMainID);
  // Windows are searched in their order, so the earliest listed formation with this id is
  // returned.
  for (const LineupInfoDef& window : GetLineUp(iLineupID)) {
    if (const FishInLineupDef* group = WithMainId(window.vcFishLineup, iFishMainID)) return group;
  }
  return nullptr;
}

bool FishLineupUtil::JudgeIfInLineUpFrame(int iLineUpID, int iStartFrame, int iEndFrame) {
  REPLACEABLE(iLineUpID, iStartFrame, iEndFrame);
  return std::ranges::any_of(GetLineUp(iLineUpID), [&](const LineupInfoDef& window) {
    // Two spans overlap when the later start is not past the other's end, both ends included. For
    // a window of 100 to 200, the span 150 to 300 counts since 150 <= 200, and 50 to 100 counts
    // since 100 <= 100, but 201 to 300 does not.
    return window.iStartFrame <= iStartFrame ? iStartFrame <= window.iEndFrame : window.iStartFrame <= iEndFrame;
  });
}

void FishLineupUtil::GetLineUpUseAllScript(std::vector<int>& vcScriptId) {
  REPLACEABLE(vcScriptId);
  for (const auto& [id, windows] : lineups.Of(ScheduledRoomType())) {
    for (const LineupInfoDef& window : windows) {
      for (const FishInLineupDef& group : window.vcFishLineup) {
        // Ids that the caller's list held beforehand are not repeated either.
        if (std::ranges::count(vcScriptId, group.iScriptID) == 0) vcScriptId.push_back(group.iScriptID);
      }
    }
  }
}

void FishLineupUtil::ClearAllFishLieupData() {
  REPLACEABLE();
  lineups.Clear();
}

std::string FishRandSwatchUtil::GetAssetPath(int iRoomType) {
  REPLACEABLE(iRoomType);
  return TablePath(iRoomType, "rand_swatch", "3DRand_");
}

void FishRandSwatchUtil::LoadRandSwatchData(int iRoomType) {
  REPLACEABLE(iRoomType);
  swatches.Load<ZQ_FishRandSwatchData>(iRoomType);
}

void FishRandSwatchUtil::SetRandSwatchData(SwatchTable& map, const ZQ_FishRandSwatchData& data) {
  REPLACEABLE(map, data);
  data.Decompression(map);
}

const std::vector<FishInSwatchDef>& FishRandSwatchUtil::GetRandSwatch(int randSwitchId, int iRoomType) {
  REPLACEABLE(randSwitchId, iRoomType);
  return OrEmpty(swatches.Of(iRoomType).Find(randSwitchId));
}

const FishInSwatchDef* FishRandSwatchUtil::JudgeIfHaveFish(int iSwatchID, int iFishMainID, int iRoomType) {
  REPLACEABLE(iSwatchID, iFishMainID, iRoomType);
  return WithMainId(GetRandSwatch(iSwatchID, iRoomType), iFishMainID);
}

void FishRandSwatchUtil::ClearAllRandSwatchData() {
  REPLACEABLE();
  swatches.Clear();
}

std::string FishScriptUtil::GetAssetPath(int iRoomType) {
  REPLACEABLE(iRoomType);
  return TablePath(iRoomType, "script", "3DScript_");
}

void FishScriptUtil::LoadScriptData(int iRoomType) {
  REPLACEABLE(iRoomType);
  // The flag and the path both follow from the room type, and 3D rooms have paths of their own, so
  // a cached table is never asked for with the other flag.
  scripts.Load<ZQ_FishScriptData>(iRoomType, ZQ_GlobalData::Is3DRoom(iRoomType));
}

void FishScriptUtil::SetFishScriptData(ScriptTable& map, const ZQ_FishScriptData& data, bool is3D) {
  REPLACEABLE(map, data, is3D);
  data.Decompression(map, is3D);
}

const std::vector<ScriptFrameDef>& FishScriptUtil::GetScriptInfoByID(int iScriptID, int iRoomType) {
  REPLACEABLE(iScriptID, iRoomType);
  const auto* members = scripts.Of(iRoomType).Find(iScriptID);
  // The table goes first, so a script of its own under either built-in id replaces the procession.
  // Only an id unknown to both is logged, and it yields an empty list.
  if (!members) members = BuiltInScript(iScriptID);
  if (!members) Log::Error("GetScriptInfoByID Error:{}|{}", iScriptID, iRoomType);
  return OrEmpty(members);
}

bool FishScriptUtil::WhetherHaveScript(int iScriptID) {
  REPLACEABLE(iScriptID);
  // Asks the loaded table alone: the built-in procession does not count, and an unknown id is not
  // logged.
  return scripts.Of(ScheduledRoomType()).contains(iScriptID);
}

bool FishScriptUtil::IsAlreadyLoaded() {
  REPLACEABLE();
  // True as soon as the scripts of any room type are held, not necessarily those of the present
  // one.
  return !scripts.Empty();
}

uint8_t FishScriptUtil::GetScriptIdContainsFishType(int iScriptID) {
  REPLACEABLE(iScriptID);
  const auto& members = GetScriptInfoByID(iScriptID);
  // Gives 0 for no big fish, 1 for big fish only and 2 for a mixture; the built-in procession
  // gives 1. This test must come first, because an empty list would also pass the one for all, and
  // it is to give 0.
  if (std::ranges::none_of(members, &ScriptFrameDef::bBigFish)) return 0;
  return std::ranges::all_of(members, &ScriptFrameDef::bBigFish) ? 1 : 2;
}

void FishScriptUtil::ClearAllScriptData() {
  REPLACEABLE();
  scripts.Clear();
}
