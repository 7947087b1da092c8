#pragma once

#include <vector>

#include "engine/content/Asset.h"
#include "engine/core/OrderedMap.h"

// One fish's settings. The fields that `FishBaseConfig` has too mean the same there.
struct FishConfig {
  int NeedChangeBgm = 0;
  bool IsPerformFish = false;
  bool IsUIFish = false;
  int ShowMusic = 0;
  int DeadMusicDelay = 0;
  int DeadMusicRate = 0;
  int DeadMusic = 0;
  bool IsGroup = false;
  bool IsSpecial = false;
  int OrderLayer = 0;
  int SwimLayer = 0;
  int PerformLayer = 0;
  int OldLayer = 0;
  int MaxScore = 0;
  int Score = 0;
  int LockScore = 0;
  int AnimSpeed = 0;
  int ConvertAnimTime = 0;
  std::string Describe;
  std::string Name;
  int ID = 0;
  int FishKind = 0;
  bool RotateWithModelAxis = false;
  bool KeepRotationAngle = false;
  bool LocalTrackFish = false;
  float DelayCreateTime = 0;
  std::vector<std::string> PreloadAssetsKey;
};

// Fish settings as a data asset. The game itself goes by `TbFishBaseConfig`.
class FishConfigs : public Asset {
 public:
  std::vector<FishConfig> fishConfigList;

  static std::shared_ptr<FishConfigs> Decode(std::string_view bytes);

  OrderedMap<int, FishConfig> GetFishDic() const;
};
