#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "data/Records.h"
#include "engine/content/Asset.h"

// One kind of thing that a player can own. `catalogue` (PropCodes.h) names the values.
struct PropDescription {
  int iPropID = 0;
  int iPropType = 0;  // `Type`
  int iMaxNum = 0;
  int iInPack = 0;                           // above 0: shown in the bag
  std::array<int, 9> lisOperations{};        // by `Operation`
  int iUseCDTime = 0;                        // milliseconds
  bool bBound = false;                       // shown with the picture of the prop whose id is 100 lower
  std::array<std::string, 5> strPropDepict;  // the name, the bag's description, a second one or a picture's name, …
  std::string strPropPrompt;
  int iTimeGain = 0;  // the percentage by which time gain lengthens the cool-down
  int iLimit = 0;     // the least recharge to which a coupon applies
  int iDiscount = 0;
  int bIsCoupons = 0;      // only 1 counts
  int iExchangeRatio = 0;  // the coins for one that is sold or decomposed
  bool bHasLimitPeriod = false;
  int iAwardPanelDisplayPriorityValue = 0;

  std::string GetPropName() const { return strPropDepict[0]; }
  // The server says when.
  bool RunsOut() const { return bHasLimitPeriod || bIsCoupons == 1; }
};

// The catalogue as a data asset.
class PropConfigs : public Asset {
 public:
  Records<PropDescription> PropConfigList;

  static std::shared_ptr<PropConfigs> Decode(std::string_view bytes);

  RecordMap<int, PropDescription> GetPropDic() const;
};

// The catalogue of props: their ids, names, pictures and count texts, and which coupons the player may use. An id that
// isn't catalogued gives null, 0, false or the empty text.
class ZQ_PropManage {
 public:
  static constexpr const char* PROP_PROMPT = "ZQ_propPrompta";

  // Currencies and tokens
  static constexpr int g_iVoskPoint = 0;  // gold
  static constexpr int g_iRedGemID = 1;   // diamonds
  static constexpr int g_iEnergyID = 2;
  static constexpr int g_iHammerPart = 292;
  static constexpr int g_iLuckyPoint = 293;
  static constexpr int m_sc_iIphone = 296;
  static constexpr int g_iActivityCoin = 299;
  static constexpr int m_sc_iFishingTicket = 312;  // tenths of a yuan of phone fare while that exchange is open
  static constexpr int g_iPropMatchTicket = 510;
  static constexpr int m_sc_iCallCrge = 615;

  // Used in the rooms
  static constexpr int g_iMillionaireBomb = 29;
  static constexpr int m_sc_iLockScreenCardID = 309;  // freeze
  static constexpr int m_sc_iLockFishCardID = 310;
  static constexpr int m_sc_iViolentCard = 318;
  static constexpr int m_sc_iAvatarCard = 319;
  static constexpr int m_sc_iFreeViolentCard = 325;
  static constexpr int m_sc_iFreeAvatarCard = 326;
  static constexpr int m_sc_iNewPlayerViolentCard = 328;
  static constexpr int m_sc_iNewPlayerAvatarCard = 329;
  static constexpr int m_sc_iGourdID = 364;
  static constexpr int m_sc_iNukeCardID = 368;

  // For the forge
  static constexpr int m_sc_iBlueCrystal = 350;
  static constexpr int m_sc_iYellowCrystal = 351;
  static constexpr int m_sc_iRedCrystal = 352;
  static constexpr int m_sc_iPurpleCrystal = 353;
  static constexpr int m_sc_iCrystalEssence = 354;
  static constexpr int m_sc_iCrystalBall = 355;

  // Worth gold: see `getGunSeatValue`
  static constexpr int m_sc_iLuckyPotionID = 602;
  static constexpr int m_sc_iPurpleGourdID = 603;
  static constexpr int m_sc_iTreasureMapID = 604;
  static constexpr int m_sc_iWhiteGoldGunBase = 605;
  static constexpr int m_sc_iBronzeGunBase = 606;
  static constexpr int m_sc_iSliveGunBase = 607;
  static constexpr int m_sc_iGoldGunBase = 608;

  // Wings
  static constexpr int m_sc_iAddSpeedGunBase = 616;
  static constexpr int m_sc_iGoodLookGunBase = 617;
  static constexpr int m_sc_iFreezenGunBase = 618;
  static constexpr int m_sc_iTigerGunBase = 620;
  static constexpr int m_sc_iWingsLibertyGunBase = 622;

  // Packages and boxes
  static constexpr int g_iMonthCardPackage = 10;
  static constexpr int g_iGun1301Package = 31;
  static constexpr int g_iGun1302Package = 32;
  static constexpr int g_iGun1303Package = 33;
  static constexpr int g_iBigInvestPackage = 42;
  static constexpr int g_iOneYuanPackage = 501;
  static constexpr int g_iTenYuanPackage = 508;
  static constexpr int g_i3WGoldPackage = 511;
  static constexpr int g_i15WGoldPackage = 512;
  static constexpr int g_i49WGoldPackage = 513;
  static constexpr int g_i99WGoldPackage = 514;
  static constexpr int g_i164WGoldPackage = 515;
  static constexpr int g_i324WGoldPakcage = 516;
  static constexpr int g_i60RedGemPackage = 521;
  static constexpr int g_i300RedGemPackage = 522;
  static constexpr int g_i980RedGemPackage = 523;
  static constexpr int g_i1980RedGemPackage = 524;
  static constexpr int g_i3280RedGemPackage = 525;
  static constexpr int g_i6480RedGemPackage = 526;
  static constexpr int m_sc_i2GoldAristocraticCardID = 726;
  static constexpr int m_sc_iCoinBoxID = 727;
  static constexpr int g_iDiscountMonthCardPackage = 12111;
  static constexpr int m_sc_iPropBox = 80001;

  // The mythical animals
  static constexpr int m_sc_iMythicalAnimalsCard = 12020;
  static constexpr int m_sc_iQLCard = 12021;
  static constexpr int m_sc_iZQCard = 12022;
  static constexpr int m_sc_iXWCard = 12023;

  static RecordMap<int, PropDescription> m_dicPropDes;

  static bool ParseConfig();

  static std::shared_ptr<PropDescription> GetPropDes(int iPropId);
  static int GetPropMaxNum(int iPropId);
  static int GetPropUseCDTime(int iPropId, bool bTimeGain = false);
  static bool IsPropCanExchangeGoldCoin(int iPropId);
  static bool IsPropCanExchangeRongZhuCoin(int iPropId);
  static bool CheckPropIfInPack(int iPropID);
  static bool canBeInPhone(int iPropID);

  // By the id alone
  static bool CheckPropIfGunBase(int iPropID);
  static bool IsMythicalAnimalsCard(int iPropID);
  static bool IsGlodPackage(int iPropID);
  static bool IsBullet(int iPropID);
  static bool IsHaveSpecialPicInBag(int iPropID);
  static bool IsGodsGift(int propId);
  static bool isPropBox(int iPropID);
  static int getGunSeatValue(int iPropId);

  // Fixed answers, which scripts may replace
  static bool isBook(int iPropID);
  static int getBookLevel(int iPropID);
  static int getBookIndex(int iPropID);
  static std::string getBookBaseSprite(int iPropID);
  static void updateByAgent();

  // Expiry and coupons, by the lobby player's bag. What isn't held, or has no expiry, is overdue.
  static int GetPropLastTime(int propId);
  static bool IsPropOverdue(int propId);
  static bool IsCouponsProp(int propId);
  static std::vector<int> GetCouponsProp();  // an entry for each unit, the smallest discount first
  static std::vector<int> GetLimitCouponsProp(int infullvalue, int itemId);
  static bool HasCouponsProp(int itemId, int productNum = 1);
  static int SortCouponsPropID(int item1, int item2);  // never 0

  // Season coupons. Scripts set the two seasons.
  static int SeasonSupplyIndex() { return m_SeasonSupplyIndex; }
  static void SeasonSupplyIndex(int value) { m_SeasonSupplyIndex = value; }
  static int LastSeasonSupplyIndex() { return m_lastSeasonSupplyIndex; }
  static void LastSeasonSupplyIndex(int value) { m_lastSeasonSupplyIndex = value; }
  static std::vector<int> GetSeasonCouponsPropIds();
  static bool IsSeasonCouponsProp(int propId);
  static bool IsSeasonCouponsOutTime(int propId);
  static bool IsSeasonCouponsCanSell(int propId);
  static bool HasCanUsedSeasonCouponsProp();

  // Texts. Gold is multiplied by the client bet, unless `isClientNum`; guns and wings are counted in days.
  static std::string getItemName(int itemId);
  static std::string getItemNumText(int iPropId, int64_t iPropNum, bool isClientNum = false, bool needGoldToCn = true,
                                    bool bUsePoint = true);
  static std::string getItemNum(int iPropId, int64_t iPropNum, bool needGoldToCn = true, bool forceCn = false,
                                bool bUsePoint = false);
  static std::string getItemNumNew(int iPropId, double iPropNum, bool needGoldToCn = true, bool forceCn = false,
                                   bool bUsePoint = false);
  static std::string getItemNameStr(int iPropId, bool isSpe = false);  // the unit behind a count
  static std::string GetPropManageUseAllText();

  // Pictures
  static std::string getIcon(int iPropId);                     // what follows "prop_"
  static std::string GetSprLink(int propId);                   // the sprite in the bag
  static std::string GetSpriteLevel(int propId, int propNum);  // a heap of gold or diamonds

 private:
  static inline bool _loaded = false;
  static inline int m_SeasonSupplyIndex = 0;
  static inline int m_lastSeasonSupplyIndex = 0;  // the last season whose coupons may be sold
};
