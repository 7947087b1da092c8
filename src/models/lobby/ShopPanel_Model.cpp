/*
 * Keeps the shop's gold packages in one static list. `HandleServerData` swaps the whole list for a
 * block of the server's reply, and the other methods copy from it or change the first-charge flag
 * of one row by its item id.
 */
#include "models/lobby/ShopPanel_Model.h"

#include "data/global/GlobalHelpers.h"
#include "engine/reflect/Replaceable.h"
#include "models/lobby/BlockReader.h"
#include "net/records/lobby/ShopRecords.h"

std::vector<ShopPanel_Model::GoldCoin> ShopPanel_Model::commodityGoldCoins;

// The first-charge offer needs both no purchase so far and a first-time amount: 0 purchases with
// 500 give true, 1 purchase or an amount of 0 gives false.
ShopPanel_Model::GoldCoin::GoldCoin(int goldCoinItemID, int goldCoinPrice, int goldCoinNum, int goldCoinFirstNum,
                                    int goldCoinBuyCount, int goldCoinGiveaways, int sortIndex)
    : GoldCoinItemID(goldCoinItemID),
      GoldCoinPrice(goldCoinPrice),
      GoldCoinNum(goldCoinNum),
      GoldCoinFirstNum(goldCoinFirstNum),
      GoldCoinIsFirstCharge(goldCoinBuyCount < 1 && goldCoinFirstNum > 0),
      GoldCoinGiveaways(goldCoinGiveaways),
      SortIndex(sortIndex) {}

void ShopPanel_Model::HandleServerData(const Bytes& pMsg, int& offset) {
  REPLACEABLE(pMsg, offset);
  // Its destructor writes the offset back, so the early returns move the caller's offset too.
  BlockReader block(pMsg, offset);
  if (block.AtEnd()) return;
  const auto rows = block.List<ShopPanelGoldCoinInfoRes>();
  // Tested before the list is cleared, or a cut block would empty the shop.
  if (block.Failed()) return;
  commodityGoldCoins.clear();
  for (const auto& row : rows) {
    // Despite its name the field carries a number of purchases, which the constructor turns into
    // the flag.
    const int purchases = row.GoldCoinIsFirstCharge;
    commodityGoldCoins.emplace_back(row.GoldCoinItemID, row.GoldCoinPrice, row.GoldCoinNum, row.GoldCoinFirstNum,
                                    purchases, row.GoldCoinGiveaways, row.SortIndex);
  }
  IsCallBack = true;
}

bool ShopPanel_Model::GetCommodityGoldCoinFromServer(std::vector<GoldCoin>& goldCoins) {
  REPLACEABLE(goldCoins);
  goldCoins = commodityGoldCoins;
  // False tells a list that hasn't come yet from one that came empty.
  return IsCallBack;
}

void ShopPanel_Model::SetGoldCoinState(int itemID, bool isFirstCharge) {
  REPLACEABLE(itemID, isFirstCharge);
  GoldCoin* row = global_data::FindBy(commodityGoldCoins, &GoldCoin::GoldCoinItemID, itemID);
  if (row) row->GoldCoinIsFirstCharge = isFirstCharge;
}

ShopPanel_Model::GoldCoin ShopPanel_Model::GetCommodityGoldCoin(int itemID) {
  REPLACEABLE(itemID);
  const GoldCoin* row = global_data::FindBy(commodityGoldCoins, &GoldCoin::GoldCoinItemID, itemID);
  return row ? *row : GoldCoin();
}
