// The shop's own goods: gold, gems, guns, wings and the lucky items, as the game's tables list them.
#include "data/global/Features.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Limits.h"
#include "data/rules/Money.h"
#include "localserver/GameData.h"
#include "localserver/economy/Recharge.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/payments/Goods.h"
#include "localserver/lobby/payments/PayPages.h"
#include "localserver/lobby/shop/GunSale.h"

namespace localserver {

namespace {

using Tables = ZQ_InfullProfiles;

// Null when the table has no such item, which is how IsGold and IsGems tell their goods.
const InfullAttribute* RowOf(const Records<InfullAttribute>& rows, int itemId) {
  const auto found = std::ranges::find(rows, itemId, &InfullAttribute::iItemId);
  return found == rows.end() ? nullptr : found->get();
}

// Rounds rather than cuts, since a fraction such as 0.29 may come out just under 29 when
// multiplied. A negative bonus counts as none.
int BonusPercent(const InfullAttribute& row) { return std::max<int>(std::lround(row.fPresentPercent * 100), 0); }
// Widened to 64 bits before multiplying, so large packages don't overflow. 30000 with 10 percent
// gives 33000.
int64_t WithBonus(const InfullAttribute& row) { return int64_t{row.iMoneyNum} * (100 + BonusPercent(row)) / 100; }

bool IsGold(int itemId) { return RowOf(Tables::m_lisInfullAttribute, itemId); }

// Looks at the gold held now, not at what the package would bring, so a purchase may carry the
// player past the limit.
void CheckGold(const Account& account, int) {
  if (account.gold > rules::kMostGoldInARoom) Refuse("您的金币已到上限");
}

// The first purchase of each package pays double, in place of its bonus.
Items GoldOf(const Account& account, int itemId) {
  const InfullAttribute& row = *RowOf(Tables::m_lisInfullAttribute, itemId);
  // A package of 30000 with a 10 percent bonus gives 60000 the first time and 33000 after that.
  return {{kGold, TimesBought(account, itemId) == 0 ? 2 * int64_t{row.iMoneyNum} : WithBonus(row)}};
}

bool IsGems(int itemId) { return RowOf(Tables::m_lisInfullGemAttribute, itemId); }

Items GemsOf(const Account&, int itemId) {
  return {{kGems, WithBonus(*RowOf(Tables::m_lisInfullGemAttribute, itemId))}};
}

// Holds a reference into the shop's tables, so it is made for the moment and not stored. The two
// flags decide what CheckGear demands.
struct GearOffer {
  const ShopGearAttribute& row;
  bool isRenewal = false;
  bool isDiscounted = false;
};

std::optional<GearOffer> GearOfferOf(int itemId) {
  // Without this, an id of 0 would match any gun whose renewal or discount id is 0.
  if (itemId == 0) return std::nullopt;
  for (const auto& gun : Tables::m_lisShopGunAttribute) {
    if (itemId == gun->iItemId || itemId == gun->iRenewItemId) return GearOffer{*gun, itemId == gun->iRenewItemId};
    // The discount ids count only while the gun's row has its discount switched on; otherwise they
    // are not for sale.
    if (gun->bDiscount && (itemId == gun->iDiscountItemId || itemId == gun->iDiscountRenewItemId))
      return GearOffer{*gun, itemId == gun->iDiscountRenewItemId, true};
  }
  // What no gun's row claims is looked up here, and is never offered at a discount.
  const auto wing = Tables::getShopGunBaseAttribute(itemId);
  return wing ? std::optional(GearOffer{*wing, itemId == wing->iRenewItemId}) : std::nullopt;
}

bool IsGear(int itemId) { return GearOfferOf(itemId).has_value(); }

void CheckGear(const Account& account, int itemId) {
  const GearOffer offer = *GearOfferOf(itemId);
  if (offer.isDiscounted) NeedGunSale();
  // A renewal needs the weapon to be in the account already; a plain purchase doesn't.
  if (offer.isRenewal && !FindWeapon(account, offer.row.iGunId)) Refuse("尚未拥有该商品，不能续费");
}

// The count of a gun or wing is its period of validity. A renewal or a discount brings the same as
// a plain purchase.
Items GearOf(const Account&, int itemId) {
  const GearOffer offer = *GearOfferOf(itemId);
  return {{offer.row.iGunId, offer.row.iValidPeriod}};
}

bool IsLucky(int itemId) { return Tables::getLuckyItemAttribute(itemId) != nullptr; }

// The table lists tenths of a point, so 15 becomes 150 hundredths.
int PriceOfLucky(int itemId) { return Tables::getLuckyItemAttribute(itemId)->iVVPointNum * kTenthOfAPoint; }

Items LuckyOf(const Account&, int itemId) {
  const auto row = Tables::getLuckyItemAttribute(itemId);
  return {{row->iGoodId, row->iGoodNum}};
}

Bytes GoldPackagesBlock(Caller& caller) {
  NeedGameData();
  std::vector<ShopPanelGoldCoinInfoRes> packages;
  for (const auto& row : Tables::m_lisInfullAttribute) {
    // The sums repeat those of GoldOf, and must change with them, or the shop would promise other
    // amounts than it delivers. GoldCoinIsFirstCharge carries the number of purchases, so 0 means
    // that the double one is still to come.
    packages.push_back({.GoldCoinItemID = row->iItemId,
                        .GoldCoinPrice = row->iPrice / rules::kTenthsPerYuan,
                        .GoldCoinNum = static_cast<int32_t>(WithBonus(*row)),
                        .GoldCoinFirstNum = 2 * row->iMoneyNum,
                        .GoldCoinGiveaways = BonusPercent(*row),
                        .GoldCoinIsFirstCharge = TimesBought(caller.account, row->iItemId),
                        .SortIndex = row->SortIndex});
  }
  return Counted(packages);
}

void TellGoldBought(Caller& caller, AuthenticationReply& reply) {
  UserAuthenInsideResDef& profile = reply.profile;
  // Relies on the six packages having consecutive ids in the order of the fields below.
  int itemId = ZQ_PropManage::g_i3WGoldPackage;
  for (int32_t* times : {&profile.iBuy3WGoldNum, &profile.iBuy15WGoldNum, &profile.iBuy49WGoldNum,
                         &profile.iBuy99WGoldNum, &profile.iBuy164WGoldNum, &profile.iBuy324WGoldNum}) {
    *times = TimesBought(caller.account, itemId++);
  }
}

// The contents and checks below use their table rows without a null check, so they may be called
// only for an id that the same entry's sells has accepted.
const Goods kGoldGoods({.sells = IsGold, .check = CheckGold, .contents = GoldOf});
const Goods kGemGoods({.sells = IsGems, .contents = GemsOf});
const Goods kGearGoods({.sells = IsGear, .check = CheckGear, .contents = GearOf});
const Goods kLuckyGoods({.sells = IsLucky, .price = PriceOfLucky, .contents = LuckyOf});
const Blocks kBlocks = {{Block::kGoldPackages, GoldPackagesBlock}};
const ArrivalHooks kHooks({.authenticating = TellGoldBought});

}  // namespace

}  // namespace localserver
