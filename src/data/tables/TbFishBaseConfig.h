#pragma once

#include "data/tables/BinaryTable.h"

// The fish catalogue. An unknown fish gives 0, false or the empty text; only the layers and the name log it.
class TbFishBaseConfig : public BinaryTable<int, FishBaseConfig> {
 public:
  enum class FishLayer { Middle, Bottom, Top, None };
  enum FishKindEnum : int { GOLDEN = 1, FLOAT, PERFORM, UI, NORMAL };

  static std::shared_ptr<TbFishBaseConfig> Instance;  // empty until the tables are opened

  // Rooms in which fish go by the names of other rows: by room type, the row of each fish.
  bool EnableRoomIDMap = true;
  OrderedMap<int, OrderedMap<int, int>> roomIDMapFishID;

  TbFishBaseConfig();

  static int GetMinLayerOfFish() { return -2147483647; }
  static int GetMaxLayerOfFish() { return 2147483646; }
  FishLayer GetFishSwimLayer(int fishID);
  FishLayer GetFishPerformLayer(int fishID);
  int GetFishOldLayer(int fishID);

  bool ContainsFishByID(int fishID) const { return ContainsKey(fishID); }
  bool TryGetFishConfig(int fishID, std::shared_ptr<FishBaseConfig>& config);
  std::string GetFishName(int iFishType, int iRoomType);

  // These two give 0 for a fish whose score varies. From a score of 50 on, a tenth is tax.
  int GetFishGoldNum(int iFishType);
  int GetFishGoldNumWithoutTax(int iFishType);
  int GetFishGoldNumInProFiles(int iFishType, bool bIgnoreMax = false);
  int GetAverageFishGoldNum(int iFishType);
  bool IfHaveMaxGoldNumInProFiles(int iFishType) { return Row(iFishType).MaxScore > 0; }
  int GetFishLockGoldNum(int iFishType) { return Row(iFishType).LockScore; }
  bool IsAwardFish(int iFishType);

  bool IsGroupFish(int iFishType) { return Row(iFishType).IsGroup; }
  bool IsSpeFish(int iFishType) { return Row(iFishType).IsSpecial; }
  bool IsRotationWithModelAxis(int iFishType) { return Row(iFishType).RotateWithModelAxis; }
  bool GetKeepRotationAngle(int iFishType) { return Row(iFishType).KeepRotationAngle; }
  bool IsLocalTrackFish(int iFishType) { return Row(iFishType).LocalTrackFish; }
  bool IsPerformFish(int iFishType) { return Row(iFishType).IsPerformFish; }
  bool IsUIFish(int iFishType) { return Row(iFishType).IsUIFish; }
  int NeedChangeBgm(int iFishType) { return Row(iFishType).NeedChangeBgm; }
  FishKindEnum GetFishKindEnum(int iFishType) { return static_cast<FishKindEnum>(Row(iFishType).FishKind); }

 private:
  const FishBaseConfig& Row(int fishID);  // a blank one for an unknown fish
  std::shared_ptr<FishBaseConfig> GetOrLog(int fishID);
};
