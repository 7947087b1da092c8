#pragma once

#include <vector>

// The JSON texts of message 809, which all the smelter's panels share. A reply's text has to fit its record.

enum RongZhuReqType {
  kSmeltingInfo = 0,
  kMeltProps = 1,          // sends a list of `RongLianPropData`
  kPaidDraw = 2,           // sends a `SmeltingDraw`
  kExchangeFragments = 3,  // these two send a position in the information's list
  kBuyWithCores = 4,
  kFreeDraw = 5,
};
inline constexpr int kCastingCoin = 486;
inline constexpr int kCrystalCore = 487;
enum SmeltingDraw { kOneDraw = 1, kFiveDraws = 2 };

struct RongLianConfig {
  int DailyMaxReforgeBadge = 0;  // the most coins that melting yields in a day
  int FiveTimesPrice = 0;
  int MaxLuckyValue = 0;
  int OncePrice = 0;
};

struct RongLianPropConfig {
  int PropID = 0;
  int PropValue = 0;  // coins for one
};

struct TreasureConfig {
  std::vector<int> Months;
  int PropID = 0;
  int PropNum = 0;
  int Rate = 0;
};

struct FragmentConfig {
  int FragmentId = 0;
  int Price = 0;
  int PropId = 0;   // the gun
  int PropNum = 0;  // days
};

struct ShopConfig {
  int PropId = 0;  // the wings
  int Price = 0;
  int PropNum = 0;  // days
};

struct RongZhuBaseInfo {
  RongLianConfig Config;
  std::vector<::RongLianPropConfig> PropConfig;
  std::vector<::TreasureConfig> TreasureConfig;
  std::vector<::FragmentConfig> ExchangeConfig;
  std::vector<::ShopConfig> ShopConfig;
  int Badge = 0;  // casting coins
  int Lucky = 0;
  int Core = 0;         // crystal cores
  int TodayBadges = 0;  // coins from melting
  int Free = 0;         // draws
};

struct RongLianPropData {
  int PropID = 0;
  int PropNum = 0;
};

struct RongLianResp {
  int Badge = 0;  // coins that the melt yielded
};

struct RongLianDuoBaoData {
  std::vector<int> PropIds;
  std::vector<int> propNums;
  int Lucky = 0;
  int Price = 0;  // what the draw has cost
};

struct FragmentResp {
  int Fragment = 0;
  int PropID = 0;
  int PropNum = 0;
};

struct ShopResp {
  int Core = 0;  // what is left
  int PropID = 0;
  int PropNum = 0;
};
