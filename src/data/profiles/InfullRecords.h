#pragma once

#include <string>
#include <vector>

#include "engine/core/Clock.h"

// What is sold for money. Prices are in tenths of a yuan unless they say otherwise.

// A package of gold or of diamonds, or a special one.
struct InfullAttribute {
  int iPrice = 0;
  int iMoneyNum = 0;
  int iRecommend = 0;
  int iRestriction = 0;  // the purchases left today
  int iHasWeapon = 0;
  int iHandleselNum = 0;  // bonuses
  int iNormalHandselNum = 0;
  int iSuccessExp = 0;
  std::string szMoneyName;
  int iItemId = 0;
  int iBgId = 0;  // a background that comes with it, and for how many days
  int iBgDayNum = 0;
  float fPresentPercent = 0;
  bool isArdShow = false;
  bool isIosShow = false;
  int iPicIndex = 0;
  int SortIndex = 0;
};

// What the shop's rows for guns and for wings share.
struct ShopGearAttribute {
  int iVVPointNum = 0;
  int iRenewVVPointNum = 0;
  int iFavorablePrice = 0;
  int iGunId = 0;        // of the gun or the wing
  int iValidPeriod = 0;  // days
  int iItemId = 0;
  int iRenewItemId = 0;
  bool bIsSpecOffer = false;
  bool bOnSale = false;
  bool bIsShopShow = false;
  std::string szBrief;
  std::string szDesrcibe;
  bool bOnAct = false;
  int SortIndex = 0;
  std::vector<int> lisAddPecent;
};

struct ShopGunAttribute : ShopGearAttribute {
  bool bIfMoneyRenew = false;  // may be renewed for gold
  std::string szItemName;
  bool bDiscount = false;
  int iDiscountValue = 0;
  int iDiscountPrice = 0;
  int iDiscountRenewPrice = 0;
  int iDiscountItemId = 0;
  int iDiscountRenewItemId = 0;
  int iDiscountMoneyRenew = 0;
  int iMoneyRenew = 0;
};

struct ShopGunBaseAttribute : ShopGearAttribute {
  int on_sale = 0;                        // a third item that buys the wing
  bool bIsShowExtraTicketZsIcon = false;  // the wing earns lottery tickets
};

struct ShopGiftAttribute {
  int iVVPointNum = 0;
  int iItemId = 0;
};

struct LuckyItemAttribute {
  int iVVPointNum = 0;
  int iGoodId = 0;   // a prop; above 1000 a gun
  int iGoodNum = 0;  // for a gun, days
  int iOldVVPointNum = 0;
  int iDiscounted = 0;
  int iItemId = 0;
  bool bOnAct = false;
};

// Goods that cost diamonds or gold.
struct ShopBuyItemAttribute {
  int iGoodId = 0;
  int iGoodNum = 0;
  int iDiscounted = 0;
  int iGemNum = 0;
  int iGoldNum = 0;
  DateTime startDateBargainPrice;  // local time
  DateTime endDateBargainPrice;
  int iOnAct = 0;
};

struct PrivilegeGiftAttribute {
  int iItemId = 0;
  int price = 0;
  int vipLevel = 0;
};

struct VipDailyGiftAttribute {
  int price = 0;
  int vipLevel = 0;
  int awardMoney = 0;
  int awardGem = 0;
  int awardLock = 0;
  int awardFreeze = 0;
  int awardCrazy = 0;
  int awardDouble = 0;
  std::string giftName;
};

// The id under which the platform's store knows an item.
struct ComIdentifyId {
  int iItemId = 0;
  int iIdentifyId = 0;
};

// A package of premium points.
struct QuibPointItemAttribute {
  int price = 0;  // whole yuan
  int itemId = 0;
  std::string name;
  int spriteIndex = 0;
  int SortIndex = 0;
};

// An item as a payment shows it.
struct ProductInfo {
  std::string m_szName;
  std::string m_szDesrcibe;
  float f_Price = 0;  // whole yuan
};
