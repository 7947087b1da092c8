/*
 * Lays out, field by field, what the messages about buying, paying, VIP gifts and investment
 * carry; beyond default values there is no behaviour here. A request opens with the 40-byte
 * `LBMsgHeadDef` and adds its own fields, if it has some. A reply has no head in its record and
 * opens with its result, while the pieces of reply 27 have neither. The order and width of the
 * fields are what both ends must agree on, and each `WIRE_SIZE` states their sum, so adding,
 * dropping or widening a field alters the message itself and not just this code.
 */
#pragma once

#include "net/MsgHeads.h"
#include "net/records/lobby/PlayerListRecords.h"

// Buying, paying, VIP gifts and investment.

struct BuyGoodsReqDef {
  LBMsgHeadDef msgHead;
  int32_t iShopType = 0;
  int32_t iBuyGoodsId = 0;
  int32_t iCurrentPropNum = 0;
  int32_t iMoneyType = 0;
  int32_t iCurrentNum = 0;
};
// The head's 40 bytes and five fields of 4 make 60; the same sum gives the size of the other
// requests.
WIRE_SIZE(BuyGoodsReqDef, 60);

struct BuyGoodsResDef {
  int32_t iResult = 0;
  // A plain 32-bit number in spite of its name, so it can't hold a 128-bit UUID.
  int32_t iUUID = 0;
  int32_t iBuyGoodsId = 0;
  int32_t iGunLevel = 0;
  int32_t iGunEndTime = 0;
  int32_t iRemainNum = 0;
};
WIRE_SIZE(BuyGoodsResDef, 24);

// Same layout as `BuyGunReqDef`, the 40-byte head and then the gun's id at offset 40.
struct BuyGunDiscountReqDef {
  LBMsgHeadDef msgHead;
  int32_t iBuyGunID = 0;
};
WIRE_SIZE(BuyGunDiscountReqDef, 44);

// Reply 769.
struct BuyGunDiscountResDef {
  int32_t iResult = 0;
  int32_t iBuyGunID = 0;
  int32_t iCostMoney = 0;
};
WIRE_SIZE(BuyGunDiscountResDef, 12);

// Request 130, request 769.
struct BuyGunReqDef {
  LBMsgHeadDef msgHead;
  int32_t iBuyGunID = 0;
};
WIRE_SIZE(BuyGunReqDef, 44);

// Reply 130.
struct BuyGunResDef {
  int32_t iResult = 0;
  int32_t iBuyGunID = 0;
  int32_t iCostMoney = 0;
};
WIRE_SIZE(BuyGunResDef, 12);

// Request 76.
struct BuyItemReqDef {
  LBMsgHeadDef msgHead;
  int32_t buyItemId = 0;
};
WIRE_SIZE(BuyItemReqDef, 44);

// Reply 76.
struct BuyItemResDef {
  int32_t iResult = 0;
  int32_t iItemId = 0;
  int32_t iItemNum = 0;
  int32_t iLeftSecondMoney = 0;
  int32_t iBuyMagicLampTime = 0;
  // Starts at offset 20, which isn't a multiple of 8. Where a plain `int64_t` is aligned to 8, it
  // would move to 24 and the record would grow from 28 bytes to 32, hence the wrapper.
  Unaligned<int64_t> iLeftMoney;
};
WIRE_SIZE(BuyItemResDef, 28);

// Request 49.
struct CheckInfullReqDef {
  LBMsgHeadDef msgHead;
  int32_t iTotalInfullNum = 0;
};
WIRE_SIZE(CheckInfullReqDef, 44);

// Reply 49.
struct CheckInfullResDef {
  int32_t iResult = 0;
  // Follows a single 4-byte field, so it has to stay `Unaligned`: padding would shift it from
  // offset 4 to 8, and the four fields behind it as well.
  Unaligned<int64_t> iMoneyNum;
  int32_t iRedGemNum = 0;
  int32_t iTotalInfullNum = 0;
  int32_t iActivityCrge = 0;
  int32_t iEquipmentNum = 0;
};
WIRE_SIZE(CheckInfullResDef, 28);

// Request 770.
struct CheckQuibPointInfullReqDef {
  LBMsgHeadDef msgHead;
  int32_t iQuibPointNum = 0;
  int32_t iLuaType = 0;
  int32_t iTemp1 = 0;
  int32_t iTemp2 = 0;
  int32_t iTemp3 = 0;
};
WIRE_SIZE(CheckQuibPointInfullReqDef, 60);

// Reply 770.
struct CheckQuibPointInfullResDef {
  int32_t iResult = 0;
  Unaligned<int64_t> iMoneyNum;
  int32_t iRedGemNum = 0;
  // From here on the order differs from reply 49, which has `iTotalInfullNum` at this offset, 16.
  // Here that total comes two fields later, at 24, so one reply can't be read through the record
  // of the other.
  int32_t iQuibPointNum = 0;
  int32_t iActivityCrge = 0;
  int32_t iTotalInfullNum = 0;
  int32_t iEquipmentNum = 0;
};
WIRE_SIZE(CheckQuibPointInfullResDef, 32);

// In reply 27.
struct CombineDataDef {
  // Needs no wrapper as long as it stays first: 8 + 4 + 4 makes 16 without padding. A 4-byte field
  // put before it would change that.
  int64_t lComplementGold = 0;
  int32_t vipAwardFlag = 0;
  int32_t quibPoint = 0;
};
WIRE_SIZE(CombineDataDef, 16);

// Request 151.
struct ExchangeVBReqMsg {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(ExchangeVBReqMsg, 40);

// Reply 151.
struct ExchangeVBResMsg {
  int32_t iResult = 0;
  int32_t awardId = 0;
  int32_t awardNum = 0;
};
WIRE_SIZE(ExchangeVBResMsg, 12);

// Reply 782.
struct FirstPayPanelInfoRes {
  int32_t Result = 0;
  // Takes its full 512 bytes in the record however short the JSON is, which gives 4 + 512 = 516.
  Text<512> json;
};
WIRE_SIZE(FirstPayPanelInfoRes, 516);

struct GetLottAwardInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetLottAwardInfoReqDef, 40);

// Reply 116.
struct GetLottAwardInfoResDef {
  int32_t iResult = 0;
  int32_t iLoginLottConfigNum = 0;
  int32_t iVipLottConfigNum = 0;
};
WIRE_SIZE(GetLottAwardInfoResDef, 12);

struct GetPokerPointReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetPokerPointReqDef, 40);

struct GetShopInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetShopInfoReqDef, 40);

// Reply 11.
struct GetShopInfoResDef {
  int32_t iResult = 0;
  int32_t iSysSellGoodsNum = 0;
};
WIRE_SIZE(GetShopInfoResDef, 8);

// Request 278.
struct GetVipAwardReqDef {
  LBMsgHeadDef msgHead;
  int32_t iVipLevel = 0;
};
WIRE_SIZE(GetVipAwardReqDef, 44);

// Reply 278.
struct GetVipAwardResDef {
  int32_t iResult = 0;
  int32_t gold = 0;
};
WIRE_SIZE(GetVipAwardResDef, 8);

// Request 115.
struct GetVipLottInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetVipLottInfoReqDef, 40);

// Reply 115.
struct GetVipLottInfoResDef {
  int32_t iResult = 0;
  int32_t iVipLottTimes = 0;
  int32_t iRandomPropId = 0;
};
WIRE_SIZE(GetVipLottInfoResDef, 12);

// Six numbers take 24 bytes, so the two texts start at offsets 24 and 56 and the record ends at
// 120.
struct huafeiMsg {
  int32_t iResult = 0;
  int32_t currentHuafei = 0;
  int32_t task0 = 0;
  int32_t task1 = 0;
  int32_t task2 = 0;
  int32_t task3 = 0;
  Text<32> huafeuconf;
  Text<64> activitytime;
};
WIRE_SIZE(huafeiMsg, 120);

// Request 60.
struct InvestInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(InvestInfoReqDef, 40);

// Reply 60.
struct InvestInfoResDef {
  int32_t iResult = 0;
  // Days left and receipt come in pairs, first for the money investment and then for the big one.
  // The pairs must not be regrouped, as the offsets 4, 8, 12 and 16 depend on this order.
  int32_t iMoneyInvestLeftDays = 0;
  int32_t iIfReceiveMoneyInvest = 0;
  int32_t iBigInvestLeftDays = 0;
  int32_t iIfReceiveBigInvest = 0;
};
WIRE_SIZE(InvestInfoResDef, 20);

// Request 58.
struct InvestReqDef {
  LBMsgHeadDef msgHead;
  int32_t iInvestType = 0;
};
WIRE_SIZE(InvestReqDef, 44);

// Reply 58.
struct InvestResDef {
  int32_t iResult = 0;
  int32_t iInvestMoney = 0;
};
WIRE_SIZE(InvestResDef, 8);

// In reply 27.
struct OnSaleItem {
  int32_t itemId = 0;
  int32_t keepTime = 0;
  int32_t onSale = 0;
};
WIRE_SIZE(OnSaleItem, 12);

// In reply 27: what the gift of one VIP level holds.
struct PrivilegeGiftDef {
  // Being static, it takes no room in the record: the size stays at the six fields' 24 bytes, and
  // gifts for all eight levels come to 192.
  static constexpr int kLevels = 8;  // those with a gift

  int32_t awardMoney = 0;
  int32_t awardGem = 0;
  int32_t awardLock = 0;
  int32_t awardFreeze = 0;
  int32_t awardCrazy = 0;
  int32_t awardDouble = 0;
};
WIRE_SIZE(PrivilegeGiftDef, 24);

// Request 46.
struct ReceiveFisrtCrgeReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(ReceiveFisrtCrgeReqDef, 40);

// Reply 46.
struct ReceiveFisrtCrgeResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(ReceiveFisrtCrgeResDef, 4);

// Asks by VIP level with the same layout as request 278, but its answer is 12 bytes long where
// reply 278 has 8.
struct ReceiveVipGunReqDef {
  LBMsgHeadDef msgHead;
  int32_t iVipLevel = 0;
};
WIRE_SIZE(ReceiveVipGunReqDef, 44);

struct ReceiveVipGunResDef {
  int32_t iResult = 0;
  int32_t iUUID = 0;
  int32_t iPropId = 0;
};
WIRE_SIZE(ReceiveVipGunResDef, 12);

// Request 59.
struct ReceiveYieldReqDef {
  LBMsgHeadDef msgHead;
  int32_t iInvestType = 0;
};
WIRE_SIZE(ReceiveYieldReqDef, 44);

// Reply 59.
struct ReceiveYieldResDef {
  int32_t iResult = 0;
  int32_t iReceiveMoney = 0;
};
WIRE_SIZE(ReceiveYieldResDef, 8);

// Request 782.
struct SendReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(SendReqDef, 40);

// In reply 27.
struct ShopPanelGoldCoinInfoRes {
  int32_t GoldCoinItemID = 0;
  int32_t GoldCoinPrice = 0;
  int32_t GoldCoinNum = 0;
  int32_t GoldCoinFirstNum = 0;
  int32_t GoldCoinGiveaways = 0;
  int32_t GoldCoinIsFirstCharge = 0;
  int32_t SortIndex = 0;
};
WIRE_SIZE(ShopPanelGoldCoinInfoRes, 28);

// Request 114.
struct VipLottReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(VipLottReqDef, 40);

// Reply 114.
struct VipLottResDef {
  int32_t iResult = 0;
  int32_t iPropID = 0;
  int32_t iPropNum = 0;
};
WIRE_SIZE(VipLottResDef, 12);

// Request 257.
struct WeekCardInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(WeekCardInfoReqDef, 40);

// Same layout as `FirstPayPanelInfoRes`, so a longer text here doesn't lengthen the other; each
// has its own limit.
struct YiYuanPanelInfoRes {
  int32_t Result = 0;
  Text<512> json;
};
WIRE_SIZE(YiYuanPanelInfoRes, 516);
