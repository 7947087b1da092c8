/*
 * Turns the item id of a purchase into the gun, the gift and the sentences that tell the player
 * what was bought. The text functions build on the lookups, which search the tables of lucky
 * items, shop guns and VIP gifts. Two functions also change state: `TakeGoldPackage` sets the
 * player's background and `TakeDailyGift` raises a saved count. `MoneyText` calls the first of
 * these, so it does more than format.
 */
#include "trade/payments/Receipts.h"

#include "data/LoginParameters.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/rules/DailyGifts.h"
#include "data/rules/Guns.h"
#include "data/rules/Limits.h"
#include "net/records/lobby/ShopRecords.h"
#include "trade/vip/ZQ_VipPanel.h"

namespace payments {

namespace {

using Props = ZQ_PropManage;

// A template because the privilege gift and the daily gift are different row types with the same
// six award fields. Awards of zero stay in the list.
template <class Row>
Gift ContentsOf(const Row& gift) {
  return {{Props::g_iVoskPoint, gift.awardMoney},        {Props::g_iRedGemID, gift.awardGem},
          {Props::m_sc_iLockFishCardID, gift.awardLock}, {Props::m_sc_iLockScreenCardID, gift.awardFreeze},
          {Props::m_sc_iViolentCard, gift.awardCrazy},   {Props::m_sc_iAvatarCard, gift.awardDouble}};
}

}  // namespace

// The first hit wins: the lucky items, then the shop guns by their own item id, then the shop guns
// by their discount item id. A lucky item whose good isn't above `kFirstGun` counts as no gun and
// goes on to the shop tables.
BoughtGun GunOf(int itemId) {
  const auto lucky = ZQ_InfullProfiles::getLuckyItemAttribute(itemId);
  if (lucky && lucky->iGoodId > rules::kFirstGun) return {lucky->iGoodId, lucky->iGoodNum};
  auto row = ZQ_InfullProfiles::GetShopGunAttri(itemId);
  if (!row) row = FindRecord(ZQ_InfullProfiles::m_lisShopGunAttribute, &ShopGunAttribute::iDiscountItemId, itemId);
  return row ? BoughtGun{row->iGunId, row->iValidPeriod} : BoughtGun{};
}

std::string GoldText(int64_t gold) { return fmt::format("[ffff00]{}[ffffff]金币", gold * ZQ_GlobalData::CLIENT_BET); }

std::string GemsText(int gems) { return fmt::format("[ffff00]{}[ffffff]钻石", gems); }

std::string BonusGemsText(int gems) { return gems > 0 ? ",获赠" + GemsText(gems) : ""; }

std::string MonthCardText(int64_t gold, int gems) {
  return fmt::format("充值成功，获得贵族礼包！当日额外获得\n{},{}，更多免费道具将从明天开始领取！", GoldText(gold),
                     GemsText(gems));
}

std::string WingText(int itemId, bool isRenewal) {
  const auto row = ZQ_InfullProfiles::getShopGunBaseAttribute(itemId);
  const std::string name = Props::getItemName(row->iGunId);
  const bool isExtended = isRenewal && row->iValidPeriod < rules::kLeastDaysForEver;
  return isExtended ? fmt::format("充值成功，{}有效期增加{}天", name, row->iValidPeriod) : kReceived + name;
}

// The loop goes on after a match: if two rows share the item, both names are joined and the later
// row's background stays.
std::string TakeGoldPackage(int itemId) {
  std::string text;
  if (!Props::IsGlodPackage(itemId)) return text;
  for (const auto& row : ZQ_InfullProfiles::m_lisInfullAttribute) {
    if (row->iItemId != itemId) continue;
    ZQ_GlobalData::g_iInfullBgId = row->iBgId;
    text += row->szMoneyName + "，\n赠送";
  }
  return text;
}

std::string ReceivedText(int itemId) {
  const auto package = ZQ_InfullProfiles::GetQuibPointItemAttribute(itemId);
  return kReceived + (package ? package->name : "");
}

std::string GunText(BoughtGun gun, bool isRenewal) {
  const std::string name = fmt::format("炮台[ffff00]{}[ffffff]", ZQ_SpecialGunProfiles::GetEquipmentName(gun.id));
  if (!isRenewal) return name;
  return name + (gun.days < rules::kLeastDaysForEver ? fmt::format("有效期{}天", gun.days) : "永久有效");
}

// Without gold the package isn't looked up, so its background isn't taken either. An item that
// also brings a gun gets a line break before the gold.
std::string MoneyText(int itemId, int64_t gold, int gems) {
  if (gold < 1) return gems > 0 ? GemsText(gems) + "!" : "";
  return TakeGoldPackage(itemId) + (GunOf(itemId).id > 0 ? "\n" : "") + GoldText(gold) + BonusGemsText(gems) + "!";
}

int GiftLevelOf(int itemId) {
  const auto row = ZQ_InfullProfiles::GetPrivilegeGiftAttribute(itemId);
  return row ? row->vipLevel : 0;
}

std::optional<Gift> PrivilegeGiftOf(int itemId) {
  const std::optional<PrivilegeGiftDef> gift = ZQ_VipPanel::GetPrivilegeGiftByItemID(itemId);
  return gift ? std::optional(ContentsOf(*gift)) : std::nullopt;
}

Gift TakeDailyGift(int itemId) {
  // The level is the item's distance from `kItemsOfDailyGifts`: that base plus 3 finds the row of
  // level 3.
  const auto row = FindRecord(ZQ_InfullProfiles::m_lisVipDailyGiftAttributes, &VipDailyGiftAttribute::vipLevel,
                              itemId - rules::kItemsOfDailyGifts);
  if (!row) return {};
  const std::string bought = rules::DailyGiftsBought(row->vipLevel);
  // Each call counts one more gift as bought, so call this once per purchase.
  LoginParameters::Set(bought, LoginParameters::Get(bought) + 1);
  Gift props = ContentsOf(*row);
  std::erase_if(props, [](const auto& item) { return !catalogue::IsProp(item.first); });
  return props;
}

}  // namespace payments
