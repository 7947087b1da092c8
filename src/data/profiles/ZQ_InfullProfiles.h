#pragma once

#include <array>

#include "data/Records.h"
#include "data/profiles/InfullRecords.h"

struct ZQ_ConfGameData;

// Everything that is sold for money. A lookup takes the first row that fits, and gives null, 0 or false without one.
class ZQ_InfullProfiles {
 public:
  static inline int g_MaxInfullNumOneDay = 5000;  // yuan; the lobby's server sets it
  static inline Records<InfullAttribute> m_lisInfullAttribute;
  static inline Records<InfullAttribute> m_lisInfullGemAttribute;
  static inline Records<InfullAttribute> m_lisInfullSpeAttribute;
  static inline Records<ShopGunAttribute> m_lisShopGunAttribute;
  static inline Records<ShopGiftAttribute> m_lisShopGiftAttribute;
  static inline Records<ShopGunAttribute> m_lisShopGunSaleAttribute;
  static inline Records<LuckyItemAttribute> m_lisLuckyItemAttribute;
  static inline Records<ShopGunBaseAttribute> m_lisShopGunBaseAttribute;  // only the wings that are shown
  static inline Records<ShopBuyItemAttribute> m_lisShopBuyItem;
  static inline Records<PrivilegeGiftAttribute> m_lisPrivilegeGiftAttributes;
  static inline Records<VipDailyGiftAttribute> m_lisVipDailyGiftAttributes;
  static inline RecordMap<int, ComIdentifyId> m_dicComIdentifyIds;
  static inline Records<QuibPointItemAttribute> m_lisQuibPointAttributes;
  static inline int m_iMonthCardCost = 0;

  // Only scripts read these three.
  static inline std::array<int, 10> m_arrShopGunId{1404, 1405, 1401, 1411, 1410, 1407, 1304, 1303, 1302, 1301};
  static inline std::array<int, 10> m_arrGameShopGunId = m_arrShopGunId;
  static inline std::array<int, 3> m_arrShopGunBaseId{616, 618, 617};

  // What the shops show, in their order
  static inline std::vector<int> m_listShowShopGunId;
  static inline std::vector<int> m_listShowGameShopGunId;
  static inline std::vector<int> m_listShowGunBaseId;

  // What a player must have to buy goods for diamonds or gold
  static inline int m_iShopBuyItemMinGunBet = 0;
  static inline int m_iShopBuyItemMinGemNum = 0;
  static inline int m_iShopBuyItemMinGoldNum = 0;

  static bool ParseConf(ZQ_ConfGameData& data);

  // The guns on sale
  static void InitShopGunSale(bool isInGame);
  static void RefreshShopGunSale(bool isInGame);
  static Records<ShopGunAttribute> getSaleGunLis(bool isInGame);
  static void SortForShopDiscountDisplay();
  static bool checkIsInLobbySell(int gunId);
  static bool checkIsInGameSell(int gunId);
  static bool IsShopShowGun(int iGunID);

  // Each counts one purchase of a gold package against its daily limit.
  static void InfullSuccess(int iDiamondNum);
  static void InfullMoneySuccess(int iItemId);

  // Guns
  static std::shared_ptr<ShopGunAttribute> GetShopGunAttri(int iItemId);  // not by the discounted first purchase
  static std::shared_ptr<ShopGunAttribute> GetShopGunAttriByGunID(int iGunID);
  static int GetShopGunId(int iItemId);
  static bool IsGunSell(int iGunId);
  static bool GetIsSpecialOfferGun(int iGunID);
  static bool GetIsSpecialOffer();

  // Wings
  static std::shared_ptr<ShopGunBaseAttribute> getShopGunBaseAttribute(int iItemId);
  static std::shared_ptr<ShopGunBaseAttribute> GetShopGunBaseAttriByID(int iGunBaseID);
  static bool IsShopShowWing(int wingId);
  static bool IsWingSell(int wingId);

  // Other goods
  static std::shared_ptr<LuckyItemAttribute> getLuckyItemAttribute(int iItemId);
  static std::shared_ptr<LuckyItemAttribute> getLuckItemAttributeByGoodsId(int iGoodsId);
  static int GetWeapon(int iItemId);
  static std::shared_ptr<PrivilegeGiftAttribute> GetPrivilegeGiftAttribute(int itemId);
  static std::shared_ptr<ShopBuyItemAttribute> GetShopBuyItemAttribute(int iGoodId);
  static int GetQuibPointItemId(int hundredths);
  static std::shared_ptr<QuibPointItemAttribute> GetQuibPointItemAttribute(int itemId);
  static bool IsQuibPointItemId(int itemId);

  // Items of any kind
  static int GetComIdentifyId(int iItemId);
  static int GetInfullPropID(int iInfullType, int iInfullNum);  // the item of that kind at that price
  static int GetInfullNum(int iItemId);                         // its price in tenths of a yuan
  static ProductInfo GetProductInfoByItemID(int iItemID);

 private:
  static inline bool _loaded = false;
};
