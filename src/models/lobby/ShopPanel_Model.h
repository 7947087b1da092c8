#pragma once

#include "net/Wire.h"

// The gold packages of the shop, which come with the lobby's authentication and stay for the whole run.
class ShopPanel_Model {
 public:
  struct GoldCoin {
    int GoldCoinItemID = 0;
    int GoldCoinPrice = 0;
    int GoldCoinNum = 0;       // with the bonus
    int GoldCoinFirstNum = 0;  // above 0: what the first purchase gives
    bool GoldCoinIsFirstCharge = false;
    int GoldCoinGiveaways = 0;  // the bonus in percent
    int SortIndex = 0;          // the largest first

    GoldCoin() = default;
    GoldCoin(int goldCoinItemID, int goldCoinPrice, int goldCoinNum, int goldCoinFirstNum, int goldCoinBuyCount,
             int goldCoinGiveaways, int sortIndex);
  };

  static std::vector<GoldCoin> commodityGoldCoins;
  static inline bool IsCallBack = false;  // they have come

  // A block that is missing or ends early leaves the earlier rows.
  static void HandleServerData(const Bytes& pMsg, int& offset);
  static bool GetCommodityGoldCoinFromServer(std::vector<GoldCoin>& goldCoins);
  static void SetGoldCoinState(int itemID, bool isFirstCharge);
  // All zero for an unknown item.
  static GoldCoin GetCommodityGoldCoin(int itemID);
};
