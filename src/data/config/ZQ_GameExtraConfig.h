#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/OrderedMap.h"

struct ZhuanPanFishConfig {
  std::vector<int> baseScore;   // in the order of the wheel
  std::vector<int> multiplier;  // in hundredths
};

// The units of each animal's prop that one card costs.
struct ExchangeMythicalAnimals {
  int MA_QL = 0;
  int MA_ZQ = 0;
  int MA_XW = 0;
  int MA_BH = 0;
};

// The fish that announce their coming with a panel, as three lists side by side.
struct ShowComingPanelFishId {
  std::vector<int> ID;
  std::vector<int> MaxValue;
  std::vector<float> DelayHide;
};

struct SeasonCouponConfigs {
  OrderedMap<int, int> configs;  // the season of each coupon prop
};

struct ZhuGeLiangFish {
  std::vector<int> values;               // thresholds of the bet
  OrderedMap<int, std::string> configs;  // by threshold, the scenes to play: "1,2,4"
};

struct FishWaveConfig {
  int duration = 0;  // seconds into a tollgate from which the wave is near
};

struct SunWuKongConfig {
  int superComboThreshold = 0;
  int criticalHitThreshold = 0;
  int awakeningThreshold = 0;
  int probability = 0;
  int criticalHitAdd = 0;
  int awakeningAdd = 0;
  int loopTimes = 0;
  int maxBaseBet = 0;
};

// The settings of "gameExtraConfig_json". There always is one, if only an empty one.
struct ZQ_GameExtraConfig {
  ::ZhuanPanFishConfig ZhuanPanFishConfig;
  ExchangeMythicalAnimals ExMaConfig;
  ShowComingPanelFishId ShowComingFishId;
  ::SeasonCouponConfigs SeasonCouponConfigs;
  OrderedMap<int, ::ZhuGeLiangFish> ZhuGeLiangFish;  // by the number of waves
  ::FishWaveConfig FishWaveConfig;
  ::SunWuKongConfig SunWuKongConfig;

  static const std::shared_ptr<ZQ_GameExtraConfig>& Instance() { return _instance; }
  static void Init(std::shared_ptr<ZQ_GameExtraConfig> instance);

 private:
  static std::shared_ptr<ZQ_GameExtraConfig> _instance;
};
