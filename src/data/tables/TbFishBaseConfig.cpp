/*
 * Answers questions about fish from their table rows: layers, names and payouts. The plain getters
 * go through `Row`, which stands in a blank row for an unknown fish, so they need no null checks;
 * the layers go through `GetOrLog`, which reports it. Names may come from another row, depending
 * on the room. The payout methods build on each other: both the taxed score and the award test
 * start from `GetFishGoldNumWithoutTax`.
 */
#include "data/tables/TbFishBaseConfig.h"

#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"

namespace {

constexpr int kLeastTaxedScore = 50;
constexpr int kLeastAwardScore = 50;
constexpr int kMostAwardScore = 299;

constexpr int kFirstRenamedRow = 500;
// Only the last three digits choose the row, so an id and the same id plus 2000 can't both be
// listed without sharing a name.
constexpr int kRenamedFish[] = {1,  8,  10, 14, 19, 20, 21, 22,   23,   24,   25,   26,   27,   29,
                                38, 39, 40, 41, 42, 43, 44, 45,   46,   47,   48,   49,   50,   51,
                                53, 61, 63, 68, 69, 71, 72, 2004, 2005, 2030, 2054, 2056, 2060, 2070};

TbFishBaseConfig::FishLayer LayerBySign(int sign) {
  using enum TbFishBaseConfig::FishLayer;
  // The size of the number doesn't matter: -5 and -1 are both `Bottom`.
  if (sign == 0) return Middle;
  return sign > 0 ? Top : Bottom;
}

}  // namespace

std::shared_ptr<TbFishBaseConfig> TbFishBaseConfig::Instance = std::make_shared<TbFishBaseConfig>();

TbFishBaseConfig::TbFishBaseConfig() {
  // Fish 1 goes to row 501, fish 2004 to row 504.
  for (const int fish : kRenamedFish) roomIDMapFishID[ROOM_BANQUET][fish] = kFirstRenamedRow + fish % 1000;
}

const FishBaseConfig& TbFishBaseConfig::Row(int fishID) {
  // Static, so that the returned reference outlives the call.
  static const FishBaseConfig kBlank;
  const auto row = GetOrDefault(fishID);
  return row ? *row : kBlank;
}

std::shared_ptr<FishBaseConfig> TbFishBaseConfig::GetOrLog(int fishID) {
  const auto row = Get(fishID);
  if (!row) Log::Error("配置中不存在指定ID的鱼！{0}", fishID);
  return row;
}

TbFishBaseConfig::FishLayer TbFishBaseConfig::GetFishSwimLayer(int fishID) {
  const auto row = GetOrLog(fishID);
  return row ? LayerBySign(row->SwimLayer) : FishLayer::None;
}

TbFishBaseConfig::FishLayer TbFishBaseConfig::GetFishPerformLayer(int fishID) {
  const auto row = GetOrLog(fishID);
  return row ? LayerBySign(row->PerformLayer) : FishLayer::None;
}

int TbFishBaseConfig::GetFishOldLayer(int fishID) { return FieldOr(GetOrLog(fishID), &FishBaseConfig::OldLayer); }

bool TbFishBaseConfig::TryGetFishConfig(int fishID, std::shared_ptr<FishBaseConfig>& config) {
  config = GetOrDefault(fishID);
  return config != nullptr;
}

std::string TbFishBaseConfig::GetFishName(int iFishType, int iRoomType) {
  const int fish = ZQ_GlobalData::GET_CLIENT_FISH_TYPE(iFishType);
  // Type 0 has a fixed name and never reaches the table.
  if (fish == 0) return "一网打尽";

  // Either pointer may be null: when renaming is off, the room isn't listed or the fish keeps its
  // own name. The fish's own row is used then.
  const auto* renamed = EnableRoomIDMap ? roomIDMapFishID.Find(iRoomType) : nullptr;
  const int* otherRow = renamed ? renamed->Find(fish) : nullptr;
  if (const auto row = GetOrDefault(otherRow ? *otherRow : fish)) return row->Name;
  // A renamed fish whose other row is missing gets an empty name; it doesn't fall back to its own
  // row.
  if (otherRow) {
    Log::Error("未找到该ID的鱼名称，映射前为：{0}，映射后为：{1}", fish, *otherRow);
  } else {
    Log::Error("未找到该ID的鱼名称，ID为：{0}", fish);
  }
  return "";
}

int TbFishBaseConfig::GetFishGoldNum(int iFishType) {
  const int score = GetFishGoldNumWithoutTax(iFishType);
  // The tax applies to the whole score, so 49 stays 49 while 50 pays 45. The division rounds down:
  // 59 loses 5 and gives 54.
  return score < kLeastTaxedScore ? score : score - score / 10;
}

int TbFishBaseConfig::GetFishGoldNumWithoutTax(int iFishType) {
  const FishBaseConfig& row = Row(iFishType);
  // This 0 also keeps fish with a varying score out of `IsAwardFish`.
  return row.MaxScore > 0 ? 0 : row.Score;
}

int TbFishBaseConfig::GetFishGoldNumInProFiles(int iFishType, bool bIgnoreMax) {
  const FishBaseConfig& row = Row(iFishType);
  // For a score of 60 that varies up to 101 this gives 101, or 60 with `bIgnoreMax`.
  return row.MaxScore > 0 && !bIgnoreMax ? row.MaxScore : row.Score;
}

int TbFishBaseConfig::GetAverageFishGoldNum(int iFishType) {
  const FishBaseConfig& row = Row(iFishType);
  return (row.Score + row.MaxScore) / 2;
}

bool TbFishBaseConfig::IsAwardFish(int iFishType) {
  const int score = GetFishGoldNumWithoutTax(iFishType);
  // Both limits count, and the score is taken before tax: 50 is an award fish though it pays 45.
  return score >= kLeastAwardScore && score <= kMostAwardScore;
}
