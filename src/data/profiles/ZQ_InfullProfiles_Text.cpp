/*
 * Reads the shop part of the configuration text into a ZQ_ConfGameData. parseInfullInfo runs one
 * group of tables after another; ReadRecords goes through the numbered sections of a table and has
 * a small Read function map the keys of each to the fields of a record. These functions build on
 * each other, so a gold package passes through ReadGemPackage and ReadPackage, and guns and wings
 * both through ReadGear. ConfSection gets only a section name, so BeginConfigText has to come
 * first to supply the text.
 */
#include "data/config/ConfSection.h"
#include "data/config/Stringutil.h"
#include "data/config/ZQ_ConfGameData.h"
#include "data/profiles/InfullRecords.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Guns.h"
#include "data/text/DateText.h"

namespace {

constexpr SectionNumbers kRows{1, 1000};

// Holds the keys common to gold, gem and special packages. rmb_num is in tenths of a yuan, and the
// two show flags default to true, so a package without these keys has both set.
void ReadPackage(const ConfSection& section, InfullAttribute& package) {
  section.Read({
      {"rmb_num", package.iPrice},
      {"money_num", package.iMoneyNum},
      {"is_recommend", package.iRecommend},
      {"restriction_num", package.iRestriction},
      {"handsel_num", package.iHandleselNum},
      {"normal_handsel_num", package.iNormalHandselNum},
      {"money_name", package.szMoneyName},
      {"item_id", package.iItemId},
      {"is_android_show", package.isArdShow, true},
      {"is_ios_show", package.isIosShow, true},
      {"pic_index", package.iPicIndex},
      {"sort_index", package.SortIndex},
  });
}

void ReadGemPackage(const ConfSection& section, InfullAttribute& package) {
  ReadPackage(section, package);
  package.fPresentPercent = section.Float("present_percent");
}

void ReadGoldPackage(const ConfSection& section, InfullAttribute& package) {
  ReadGemPackage(section, package);
  section.Read({{"bg_id", package.iBgId}, {"bg_day_num", package.iBgDayNum}});
  // Has to follow the reading of money_num, which would otherwise overwrite it. InfullSuccess
  // later matches against the resulting amount.
  section.Override("money_num_bigger", package.iMoneyNum);
}

// Doesn't read present_percent, so fPresentPercent keeps its initial value; has_weapon is what
// GetWeapon returns.
void ReadSpecialPackage(const ConfSection& section, InfullAttribute& package) {
  ReadPackage(section, package);
  section.Read({{"bg_id", package.iBgId}, {"bg_day_num", package.iBgDayNum}, {"has_weapon", package.iHasWeapon}});
}

// Leaves iGunId to the caller, since guns and wings have it under different keys.
void ReadGear(const ConfSection& section, ShopGearAttribute& gear) {
  section.Read({
      {"vv_point_num", gear.iVVPointNum},
      {"renew_vv_point_num", gear.iRenewVVPointNum},
      {"favorable_price", gear.iFavorablePrice},
      {"valid_period", gear.iValidPeriod},
      {"item_id", gear.iItemId},
      {"renew_item_id", gear.iRenewItemId},
      {"is_spec_offer", gear.bIsSpecOffer},
      {"is_on_sale", gear.bOnSale},
      {"is_shop_show", gear.bIsShopShow},
      {"brief", gear.szBrief},
      {"describe", gear.szDesrcibe},
      {"is_on_act", gear.bOnAct},
      {"sort_index", gear.SortIndex},
  });
}

void ReadGun(const ConfSection& section, ShopGunAttribute& gun) {
  ReadGear(section, gun);
  section.Read({
      {"gun_id", gun.iGunId},
      {"if_money_renew", gun.bIfMoneyRenew},
      {"item_name", gun.szItemName},
      {"is_discount", gun.bDiscount},
      {"discount_value", gun.iDiscountValue},
      {"discount_price", gun.iDiscountPrice},
      {"discount_renew_price", gun.iDiscountRenewPrice},
      {"discount_item_id", gun.iDiscountItemId},
      {"discount_renew_item_id", gun.iDiscountRenewItemId},
      {"discount_renew_money", gun.iDiscountMoneyRenew},
      {"renew_money", gun.iMoneyRenew},
  });
}

// Among the guns, only the shop_gun_other rows take addPercent from the text; shop_gun rows keep
// the list they were created with.
void ReadOtherGun(const ConfSection& section, ShopGunAttribute& gun) {
  ReadGun(section, gun);
  gun.lisAddPecent = section.Ints("addPercent");
}

void ReadWing(const ConfSection& section, ShopGunBaseAttribute& wing) {
  ReadGear(section, wing);
  // A wing's gun_base_id lands in iGunId, the field by which the profiles pick the shown rows for
  // guns and wings alike.
  section.Read({
      {"gun_base_id", wing.iGunId},
      {"is_can_get_sarvoCoin", wing.bIsShowExtraTicketZsIcon},
      {"on_sale", wing.on_sale},
      {"addPercent", wing.lisAddPecent},
  });
}

void ReadGift(const ConfSection& section, ShopGiftAttribute& gift) {
  section.Read({{"vv_point_num", gift.iVVPointNum}, {"item_id", gift.iItemId}});
}

void ReadLuckyItem(const ConfSection& section, LuckyItemAttribute& item) {
  section.Read({
      {"vv_point_num", item.iVVPointNum},
      {"good_id", item.iGoodId},
      {"good_num", item.iGoodNum},
      {"old_vv_point_num", item.iOldVVPointNum},
      {"discounted", item.iDiscounted},
      {"item_id", item.iItemId},
      {"is_on_act", item.bOnAct},
  });
}

// An unreadable date is long past, like an absent one.
DateTime ReadDate(const ConfSection& section, const std::string& key, const std::string& absent) {
  // The default goes through ParseDate as well, so it has to be readable, or an absent key would
  // log an error.
  const std::optional<DateTime> date = ParseDate(section.Text(key, absent));
  if (!date) Log::Error("{} of the configuration section {} is no date", key, section.name);
  return date.value_or(DateTime());
}

void ReadGoods(const ConfSection& section, ShopBuyItemAttribute& goods) {
  section.Read({
      {"goods_id", goods.iGoodId},
      {"goods_num", goods.iGoodNum},
      {"discounted", goods.iDiscounted},
      {"gem_num", goods.iGemNum},
      {"gold_num", goods.iGoldNum},
      {"on_act", goods.iOnAct},
  });
  // Without the keys, start and end are the same moment in 1970, so the sale period is empty and
  // past. The two defaults use different separators, and ParseDate has to take both.
  goods.startDateBargainPrice = ReadDate(section, "special_sale_begin", "1970/1/1 00:00");
  goods.endDateBargainPrice = ReadDate(section, "special_sale_end", "1970-1-1 00:00");
}

void ReadIdentifyId(const ConfSection& section, ComIdentifyId& id) {
  section.Read({{"item_id", id.iItemId}, {"identify_id", id.iIdentifyId}});
}

void ReadPrivilegeGift(const ConfSection& section, PrivilegeGiftAttribute& gift) {
  section.Read({{"item_id", gift.iItemId}, {"vip_level", gift.vipLevel}, {"price", gift.price}});
}

void ReadDailyGift(const ConfSection& section, VipDailyGiftAttribute& gift) {
  section.Read({{"vip_level", gift.vipLevel}, {"price", gift.price}, {"giftName", gift.giftName, "至"}});
  for (const auto& [id, count] : section.Pairs("prop_id", "prop_num"))
    Stringutil::AddPropToVipDailyGift(gift, id, count);
}

// price is in yuan here, not in tenths like the other packages, and the lookups convert it.
// Without sprite_index the index is -1.
void ReadPointPackage(const ConfSection& section, QuibPointItemAttribute& package) {
  section.Read({
      {"itemId", package.itemId},
      {"name", package.name},
      {"price", package.price},
      {"sprite_index", package.spriteIndex, -1},
      {"sort_index", package.SortIndex},
  });
}

void ReadPackages(ZQ_ConfGameData& data) {
  const VacancyRule unpriced = StopAt("rmb_num", 0);
  ReadRecords("exchange_money_{0}", kRows, unpriced, data.m_lisInfullAttribute, ReadGoldPackage);
  // Adds to the same list behind the ordinary rows. Lookups take the first match, so an ordinary
  // row wins over an extra one with the same item or price.
  ReadRecords("exchange_money_ex_{0}", kRows, unpriced, data.m_lisInfullAttribute, ReadGoldPackage);
  ReadRecords("exchange_gem_{0}", kRows, unpriced, data.m_lisInfullGemAttribute, ReadGemPackage);
  ReadRecords("spe_exchange_money_{0}", kRows, unpriced, data.m_lisInfullSpeAttribute, ReadSpecialPackage);
  ReadRecords("quib_point_item_{0}", kRows, StopAt("itemId", 0), data.m_lisQuibPointAttributes, ReadPointPackage);
  data.m_iMonthCardCost = ConfSection{"exchange_month_card"}.Int("month_card_cost");
}

void ReadShops(ZQ_ConfGameData& data) {
  const VacancyRule unpriced = StopAt("vv_point_num", 0);
  // Collected apart so that the filter touches only the shop_gun rows. Filtering after the read,
  // and not treating the withdrawn gun as the end of the table, lets the rows behind it still come
  // in.
  Records<ShopGunAttribute> guns;
  ReadRecords("shop_gun_{0}", kRows, unpriced, guns, ReadGun);
  std::erase_if(guns, [](const auto& gun) { return gun->iGunId == rules::kWithdrawnGun; });
  Append(data.m_lisShopGunAttribute, guns);
  ReadRecords("shop_gun_other_{0}", kRows, unpriced, data.m_lisShopGunAttribute, ReadOtherGun);
  ReadRecords("shop_gift_{0}", kRows, unpriced, data.m_lisShopGiftAttribute, ReadGift);
  ReadRecords("lucky_{0}", kRows, unpriced, data.m_lisLuckyItemAttribute, ReadLuckyItem);
  ReadRecords("shop_gun_base_{0}", kRows, unpriced, data.m_lisShopGunBaseAttribute, ReadWing);
  ReadRecords("shop_buy_item_3d_{0}", kRows, StopAt("goods_id", 0), data.m_lisShopBuyItem, ReadGoods);
}

void ReadIdentifyIds(ZQ_ConfGameData& data) {
  Records<ComIdentifyId> ids;
  ReadRecords("com_identify_id_{0}", kRows, StopAt("item_id", 0), ids, ReadIdentifyId);
  // Keyed by item id, because GetComIdentifyId looks an item up in this map.
  for (const auto& id : ids) AddUnique(data.m_dicComIdentifyIds, id->iItemId, id, "com_identify_id");
}

void ReadVipGifts(ZQ_ConfGameData& data) {
  ReadRecords("vip_privilege_gift_{0}", kRows, StopAt("item_id", 0), data.m_lisPrivilegeGiftAttributes,
              ReadPrivilegeGift);
  ReadRecords("vip_daily_gift_{0}", kRows, StopAt("vip_level", 0), data.m_lisVipDailyGiftAttributes, ReadDailyGift);
}

void ReadShopSettings(ZQ_ConfGameData& data) {
  const ConfSection section{"global info"};
  // The order of these ids is the order in the shops, since RowsOf walks through them one by one;
  // only a later sort of the guns on sale changes it.
  data.m_listShowShopGunId = section.ReadableInts("shop_gun_id");
  data.m_listShowGameShopGunId = section.ReadableInts("game_shop_gun_id");
  data.m_listShowGunBaseId = section.ReadableInts("gun_base_id");
  section.Read({
      {"shop_buy_item_min_gun_bet", data.m_iShopBuyItemMinGunBet, 1000},
      {"shop_buy_item_min_gem_num", data.m_iShopBuyItemMinGemNum, 1000},
      {"shop_buy_item_min_god_num", data.m_iShopBuyItemMinGoldNum, 100'000},
  });
}

}  // namespace

void Stringutil::parseInfullInfo(const std::string& str) {
  ZQ_ConfGameData& data = BeginConfigText(str);
  ReadPackages(data);
  ReadShops(data);
  ReadIdentifyIds(data);
  ReadVipGifts(data);
  ReadShopSettings(data);
}

// Finds the field through a table of prop ids and member pointers, so g_iRedGemID with 50 sets
// awardGem to 50. It assigns and doesn't add, so a prop given twice keeps the last number, and a
// prop outside the table changes nothing.
void Stringutil::AddPropToVipDailyGift(VipDailyGiftAttribute& vipDailyGift, int propId, int propNum) {
  // Being constexpr, the table needs the ids in ZQ_PropManage to be compile-time constants.
  constexpr std::pair<int, int VipDailyGiftAttribute::*> kAwards[] = {
      {ZQ_PropManage::g_iVoskPoint, &VipDailyGiftAttribute::awardMoney},
      {ZQ_PropManage::g_iRedGemID, &VipDailyGiftAttribute::awardGem},
      {ZQ_PropManage::m_sc_iLockScreenCardID, &VipDailyGiftAttribute::awardFreeze},
      {ZQ_PropManage::m_sc_iLockFishCardID, &VipDailyGiftAttribute::awardLock},
      {ZQ_PropManage::m_sc_iViolentCard, &VipDailyGiftAttribute::awardCrazy},
      {ZQ_PropManage::m_sc_iAvatarCard, &VipDailyGiftAttribute::awardDouble},
  };
  for (const auto& [prop, award] : kAwards) {
    if (prop == propId) vipDailyGift.*award = propNum;
  }
}
