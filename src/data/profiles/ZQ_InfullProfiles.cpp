/*
 * Answers questions about the goods sold for money: which item has a price, which price an item
 * has, and which guns a shop shows. ParseConf copies the parsed tables into static lists once, and
 * the lookups scan them from the front, so row order decides between equal matches. The list of
 * guns on sale is shared state: InitShopGunSale rebuilds it for the lobby or the game,
 * SortForShopDiscountDisplay reorders it, and IsShopShowGun reads whatever was built last. Prices
 * are in tenths of a yuan, except those of the point packages, which are in yuan.
 */
#include "data/profiles/ZQ_InfullProfiles.h"

#include "data/config/ZQ_ConfGameData.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/rules/Money.h"
#include "engine/reflect/Replaceable.h"

namespace {

using Infull = ZQ_InfullProfiles;

// Callers pass these as plain ints from 0 to 5, so the order here is part of the interface of
// GetInfullPropID.
enum InfullType { kGold, kGems, kMonthCard, kStarterPackage, kGun, kGift };

// The rows that belong to those ids, in the order of the ids.
template <class Gear>
Records<Gear> RowsOf(const std::vector<int>& ids, const Records<Gear>& rows) {
  Records<Gear> chosen;
  for (const int id : ids) {
    // An id without a row adds nothing, and two rows with the same id both come in. The pointers
    // are copied, so the chosen rows are the same objects as in the source list.
    std::ranges::copy_if(rows, std::back_inserter(chosen), [=](const auto& row) { return row->iGunId == id; });
  }
  return chosen;
}

// The featured guns, then the dearer ones, then the newer ones.
void SortSale(bool (*isFeatured)(const ShopGunAttribute&)) {
  // std::greater puts the largest tuple first, and true counts above false: a featured gun at 100
  // comes before a plain one at 900. Rows that tie completely keep the order they had.
  std::ranges::stable_sort(Infull::m_lisShopGunSaleAttribute, std::greater(), [&](const auto& gun) {
    return std::tuple(isFeatured(*gun), gun->iVVPointNum, gun->iGunId);
  });
}

void CountPurchase(const std::shared_ptr<InfullAttribute>& package) {
  // Stops at 0, so 1 becomes 0 and 0 stays 0. A null package, from a lookup that found none, is
  // ignored.
  if (package) package->iRestriction = std::max(package->iRestriction - 1, 0);
}

std::shared_ptr<InfullAttribute> PackageIn(const Records<InfullAttribute>& packages, int itemId) {
  return FindRecord(packages, &InfullAttribute::iItemId, itemId);
}

// Base is deduced apart from Row because &ShopGunAttribute::iVVPointNum points to a member of the
// base ShopGearAttribute; with a single parameter the two deductions would clash.
template <class Row, class Base>
int ItemAtPrice(const Records<Row>& rows, int Base::*priceField, int price) {
  return FieldOr(FindRecord(rows, priceField, price), &Row::iItemId);
}

// An item that buys or renews a gun or a wing.
struct GearOffer {
  int itemId;
  int gearId;
  int price;
};

std::optional<GearOffer> OfferAmong(std::initializer_list<GearOffer> offers, int itemId) {
  const auto found = std::ranges::find(offers, itemId, &GearOffer::itemId);
  return found == offers.end() ? std::nullopt : std::optional(*found);
}

std::optional<GearOffer> UsualOffer(const ShopGearAttribute& gear, int itemId) {
  return OfferAmong(
      {{gear.iItemId, gear.iGunId, gear.iVVPointNum}, {gear.iRenewItemId, gear.iGunId, gear.iRenewVVPointNum}}, itemId);
}

// Which of a gun's two discounts counts when both have the same item.
enum class DiscountFirst { Purchase, Renewal };

std::optional<GearOffer> GunOffer(int itemId, DiscountFirst first) {
  for (const auto& gun : Infull::m_lisShopGunAttribute) {
    if (const auto offer = UsualOffer(*gun, itemId)) return offer;
    GearOffer a{gun->iDiscountItemId, gun->iGunId, gun->iDiscountPrice};
    GearOffer b{gun->iDiscountRenewItemId, gun->iGunId, gun->iDiscountRenewPrice};
    // Decides which price a shared item gets: with a discounted purchase at 80 and a discounted
    // renewal at 60, Renewal gives 60 and Purchase 80.
    if (first == DiscountFirst::Renewal) std::swap(a, b);
    if (const auto offer = OfferAmong({a, b}, itemId)) return offer;
  }
  return std::nullopt;
}

std::optional<GearOffer> WingOffer(int itemId) {
  for (const auto& wing : Infull::m_lisShopGunBaseAttribute) {
    if (const auto offer = UsualOffer(*wing, itemId)) return offer;
  }
  return std::nullopt;
}

ProductInfo Product(std::string name, int tenths, std::string description = "") {
  return {std::move(name), std::move(description), static_cast<float>(tenths / rules::kTenthsPerYuan)};
}

}  // namespace

bool ZQ_InfullProfiles::ParseConf(ZQ_ConfGameData& data) {
  REPLACEABLE(data);
  // Only the first call loads. The copied lists point to the rows that data holds, so a purchase
  // counted later shows there too.
  if (std::exchange(_loaded, true)) return true;
  m_lisInfullAttribute = data.m_lisInfullAttribute;
  m_lisInfullGemAttribute = data.m_lisInfullGemAttribute;
  m_lisInfullSpeAttribute = data.m_lisInfullSpeAttribute;
  m_lisShopGunAttribute = data.m_lisShopGunAttribute;
  m_lisShopGiftAttribute = data.m_lisShopGiftAttribute;
  m_lisLuckyItemAttribute = data.m_lisLuckyItemAttribute;
  m_listShowShopGunId = data.m_listShowShopGunId;
  m_listShowGameShopGunId = data.m_listShowGameShopGunId;
  m_listShowGunBaseId = data.m_listShowGunBaseId;
  m_lisShopBuyItem = data.m_lisShopBuyItem;
  m_lisPrivilegeGiftAttributes = data.m_lisPrivilegeGiftAttributes;
  m_lisVipDailyGiftAttributes = data.m_lisVipDailyGiftAttributes;
  m_dicComIdentifyIds = data.m_dicComIdentifyIds;
  m_lisQuibPointAttributes = data.m_lisQuibPointAttributes;
  m_iMonthCardCost = data.m_iMonthCardCost;
  m_iShopBuyItemMinGunBet = data.m_iShopBuyItemMinGunBet;
  m_iShopBuyItemMinGemNum = data.m_iShopBuyItemMinGemNum;
  m_iShopBuyItemMinGoldNum = data.m_iShopBuyItemMinGoldNum;
  // Needs m_listShowGunBaseId from above. A wing that isn't in it is dropped here, so the wing
  // lookups can't find it.
  m_lisShopGunBaseAttribute = RowsOf(m_listShowGunBaseId, data.m_lisShopGunBaseAttribute);
  // Starts with the lobby's guns. It has to follow the assignments of the gun rows and of the
  // shown ids, from which it builds the list.
  InitShopGunSale(false);
  return true;
}

void ZQ_InfullProfiles::InitShopGunSale(bool isInGame) {
  REPLACEABLE(isInGame);
  m_lisShopGunSaleAttribute = RowsOf(isInGame ? m_listShowGameShopGunId : m_listShowShopGunId, m_lisShopGunAttribute);
  std::erase_if(m_lisShopGunSaleAttribute, [](const auto& gun) { return !gun->bIsShopShow; });
  if (!ZQ_GlobalData::HasGunActivityGunId()) return;
  SortSale([](const ShopGunAttribute& gun) { return Holds(ZQ_GlobalData::gunActivityGunIds, gun.iGunId); });
}

void ZQ_InfullProfiles::RefreshShopGunSale(bool isInGame) {
  REPLACEABLE(isInGame);
  InitShopGunSale(isInGame);
}

Records<ShopGunAttribute> ZQ_InfullProfiles::getSaleGunLis(bool isInGame) {
  REPLACEABLE(isInGame);
  // Rebuilds the shared list before a copy is returned, so asking for one shop's guns also changes
  // what IsShopShowGun answers.
  RefreshShopGunSale(isInGame);
  return m_lisShopGunSaleAttribute;
}

void ZQ_InfullProfiles::SortForShopDiscountDisplay() {
  REPLACEABLE();
  // Sorts only the list as it is now. The next rebuild drops this order, so call it after
  // RefreshShopGunSale.
  SortSale([](const ShopGunAttribute& gun) { return gun.bDiscount; });
}

bool ZQ_InfullProfiles::checkIsInLobbySell(int gunId) {
  REPLACEABLE(gunId);
  return Holds(m_listShowShopGunId, gunId);
}

bool ZQ_InfullProfiles::checkIsInGameSell(int gunId) {
  REPLACEABLE(gunId);
  return Holds(m_listShowGameShopGunId, gunId);
}

bool ZQ_InfullProfiles::IsShopShowGun(int iGunID) {
  REPLACEABLE(iGunID);
  return FindRecord(m_lisShopGunSaleAttribute, &ShopGunAttribute::iGunId, iGunID) != nullptr;
}

void ZQ_InfullProfiles::InfullSuccess(int iDiamondNum) {
  REPLACEABLE(iDiamondNum);
  // Takes the first package whose amount lies between half of iDiamondNum and all of it: for 600,
  // a row of 300 wins over a later one of 500. The 64-bit product keeps the doubling from
  // overflowing.
  CountPurchase(FindRecordIf(m_lisInfullAttribute, [=](const InfullAttribute& package) {
    return package.iMoneyNum <= iDiamondNum && iDiamondNum <= int64_t{2} * package.iMoneyNum;
  }));
}

void ZQ_InfullProfiles::InfullMoneySuccess(int iItemId) {
  REPLACEABLE(iItemId);
  CountPurchase(PackageIn(m_lisInfullAttribute, iItemId));
}

std::shared_ptr<ShopGunAttribute> ZQ_InfullProfiles::GetShopGunAttri(int iItemId) {
  REPLACEABLE(iItemId);
  return FindRecordIf(m_lisShopGunAttribute, [=](const ShopGunAttribute& gun) {
    return UsualOffer(gun, iItemId) || gun.iDiscountRenewItemId == iItemId;
  });
}

std::shared_ptr<ShopGunAttribute> ZQ_InfullProfiles::GetShopGunAttriByGunID(int iGunID) {
  REPLACEABLE(iGunID);
  return FindRecord(m_lisShopGunAttribute, &ShopGunAttribute::iGunId, iGunID);
}

int ZQ_InfullProfiles::GetShopGunId(int iItemId) {
  REPLACEABLE(iItemId);
  // Narrower than GetShopGunAttri: an item that only renews at a discount finds the gun there but
  // gives 0 here.
  const auto gun = FindRecordIf(m_lisShopGunAttribute, [=](const auto& row) { return UsualOffer(row, iItemId); });
  return FieldOr(gun, &ShopGunAttribute::iGunId);
}

bool ZQ_InfullProfiles::IsGunSell(int iGunId) {
  REPLACEABLE(iGunId);
  return GetShopGunAttriByGunID(iGunId) != nullptr;
}

bool ZQ_InfullProfiles::GetIsSpecialOfferGun(int iGunID) {
  REPLACEABLE(iGunID);
  return FieldOr(GetShopGunAttriByGunID(iGunID), &ShopGunAttribute::bIsSpecOffer);
}

bool ZQ_InfullProfiles::GetIsSpecialOffer() {
  REPLACEABLE();
  // The end time is in seconds and the clock in milliseconds; the int64_t factor makes the product
  // 64 bits wide. At the exact end the offer is over.
  return ZQ_GlobalData::g_iShopSpecOfferEndTimestamp * int64_t{1000} > Clock::WallMs();
}

std::shared_ptr<ShopGunBaseAttribute> ZQ_InfullProfiles::getShopGunBaseAttribute(int iItemId) {
  REPLACEABLE(iItemId);
  return FindRecordIf(m_lisShopGunBaseAttribute, [=](const ShopGunBaseAttribute& wing) {
    // on_sale is compared as a further item id. WingOffer doesn't look at it, so such an item can
    // have a wing here and still no price from GetInfullNum.
    return UsualOffer(wing, iItemId) || wing.on_sale == iItemId;
  });
}

std::shared_ptr<ShopGunBaseAttribute> ZQ_InfullProfiles::GetShopGunBaseAttriByID(int iGunBaseID) {
  REPLACEABLE(iGunBaseID);
  return FindRecord(m_lisShopGunBaseAttribute, &ShopGunBaseAttribute::iGunId, iGunBaseID);
}

bool ZQ_InfullProfiles::IsShopShowWing(int wingId) {
  REPLACEABLE(wingId);
  return FieldOr(GetShopGunBaseAttriByID(wingId), &ShopGunBaseAttribute::bIsShopShow);
}

bool ZQ_InfullProfiles::IsWingSell(int wingId) {
  REPLACEABLE(wingId);
  return GetShopGunBaseAttriByID(wingId) != nullptr;
}

std::shared_ptr<LuckyItemAttribute> ZQ_InfullProfiles::getLuckyItemAttribute(int iItemId) {
  REPLACEABLE(iItemId);
  return FindRecord(m_lisLuckyItemAttribute, &LuckyItemAttribute::iItemId, iItemId);
}

std::shared_ptr<LuckyItemAttribute> ZQ_InfullProfiles::getLuckItemAttributeByGoodsId(int iGoodsId) {
  REPLACEABLE(iGoodsId);
  return FindRecord(m_lisLuckyItemAttribute, &LuckyItemAttribute::iGoodId, iGoodsId);
}

int ZQ_InfullProfiles::GetWeapon(int iItemId) {
  REPLACEABLE(iItemId);
  return FieldOr(PackageIn(m_lisInfullSpeAttribute, iItemId), &InfullAttribute::iHasWeapon);
}

std::shared_ptr<PrivilegeGiftAttribute> ZQ_InfullProfiles::GetPrivilegeGiftAttribute(int itemId) {
  REPLACEABLE(itemId);
  return FindRecord(m_lisPrivilegeGiftAttributes, &PrivilegeGiftAttribute::iItemId, itemId);
}

std::shared_ptr<ShopBuyItemAttribute> ZQ_InfullProfiles::GetShopBuyItemAttribute(int iGoodId) {
  REPLACEABLE(iGoodId);
  return FindRecord(m_lisShopBuyItem, &ShopBuyItemAttribute::iGoodId, iGoodId);
}

int ZQ_InfullProfiles::GetQuibPointItemId(int hundredths) {
  REPLACEABLE(hundredths);
  // The price is in yuan, so a row of 6 answers to 600.
  const auto package = FindRecordIf(m_lisQuibPointAttributes,
                                    [=](const auto& row) { return row.price * rules::kHundredths == hundredths; });
  return FieldOr(package, &QuibPointItemAttribute::itemId);
}

std::shared_ptr<QuibPointItemAttribute> ZQ_InfullProfiles::GetQuibPointItemAttribute(int itemId) {
  REPLACEABLE(itemId);
  return FindRecord(m_lisQuibPointAttributes, &QuibPointItemAttribute::itemId, itemId);
}

bool ZQ_InfullProfiles::IsQuibPointItemId(int itemId) {
  REPLACEABLE(itemId);
  return GetQuibPointItemAttribute(itemId) != nullptr;
}

int ZQ_InfullProfiles::GetComIdentifyId(int iItemId) {
  REPLACEABLE(iItemId);
  return FieldOr(FindRecord(m_dicComIdentifyIds, iItemId), &ComIdentifyId::iIdentifyId);
}

int ZQ_InfullProfiles::GetInfullPropID(int iInfullType, int iInfullNum) {
  REPLACEABLE(iInfullType, iInfullNum);
  switch (iInfullType) {
    case kGold:
      return ItemAtPrice(m_lisInfullAttribute, &InfullAttribute::iPrice, iInfullNum);
    case kGems:
      return ItemAtPrice(m_lisInfullGemAttribute, &InfullAttribute::iPrice, iInfullNum);
    case kMonthCard:
      // The amount plays no part here.
      return ZQ_PropManage::g_iMonthCardPackage;
    case kStarterPackage:
      // Only two amounts have a starter package: 10 tenths and 100 tenths, which are 1 and 10
      // yuan.
      if (iInfullNum == rules::kTenthsPerYuan) return ZQ_PropManage::g_iOneYuanPackage;
      return iInfullNum == 10 * rules::kTenthsPerYuan ? ZQ_PropManage::g_iTenYuanPackage : 0;
    case kGun:
      // Compares the usual purchase price only, not the renewal or discount prices. When two guns
      // cost the same, the first row gives the item.
      return ItemAtPrice(m_lisShopGunAttribute, &ShopGunAttribute::iVVPointNum, iInfullNum);
    case kGift:
      return ItemAtPrice(m_lisShopGiftAttribute, &ShopGiftAttribute::iVVPointNum, iInfullNum);
    default:
      return 0;
  }
}

int ZQ_InfullProfiles::GetInfullNum(int iItemId) {
  REPLACEABLE(iItemId);
  // Point packages are priced in yuan, so 6 becomes 60.
  if (const auto points = GetQuibPointItemAttribute(iItemId)) return points->price * rules::kTenthsPerYuan;
  // The order matters for an item id that is in several tables: special packages win over gold,
  // and gold over gems.
  for (const auto* packages : {&m_lisInfullSpeAttribute, &m_lisInfullAttribute, &m_lisInfullGemAttribute}) {
    if (const auto package = PackageIn(*packages, iItemId)) return package->iPrice;
  }
  // A shared discount item counts as a renewal here but as a purchase in GetProductInfoByItemID,
  // so the two can give different prices for it.
  if (const auto gun = GunOffer(iItemId, DiscountFirst::Renewal)) return gun->price;
  if (const auto wing = WingOffer(iItemId)) return wing->price;
  return 0;
}

ProductInfo ZQ_InfullProfiles::GetProductInfoByItemID(int iItemID) {
  REPLACEABLE(iItemID);
  if (const auto special = PackageIn(m_lisInfullSpeAttribute, iItemID))
    return Product(special->szMoneyName, special->iPrice);
  if (const auto gold = PackageIn(m_lisInfullAttribute, iItemID)) {
    return Product(gold->szMoneyName, gold->iPrice, fmt::format("附赠{}金币", gold->iMoneyNum));
  }
  if (const auto gems = PackageIn(m_lisInfullGemAttribute, iItemID)) return Product(gems->szMoneyName, gems->iPrice);
  if (const auto gun = GunOffer(iItemID, DiscountFirst::Purchase)) {
    return Product(ZQ_SpecialGunProfiles::GetEquipmentName(gun->gearId) + "(炮台)", gun->price);
  }
  if (const auto wing = WingOffer(iItemID))
    return Product(ZQ_PropManage::getItemName(wing->gearId) + "(翅膀)", wing->price);
  // Checked last here but first in GetInfullNum. Product wants tenths, so a price of 6 goes in as
  // 60 and comes out as 6.
  if (const auto points = GetQuibPointItemAttribute(iItemID))
    return Product(points->name, points->price * rules::kTenthsPerYuan);
  return {};
}
