/*
 * Works out which coupons the player holds and may use. Ordinary coupons are flagged in the
 * catalogue and expire by the time stamp in the lobby player's bag; season coupons are listed in
 * the extra config and count only in their own season. HasCouponsProp turns a price into yuan and
 * asks GetLimitCouponsProp, which walks the bag and applies both tests. The season indexes start
 * at 0, so they must be set before the season answers mean anything.
 */
#include "app/util/TimeUtil.h"
#include "data/config/ZQ_GameExtraConfig.h"
#include "data/global/GameState.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Money.h"
#include "engine/core/MergeSort.h"
#include "engine/reflect/Replaceable.h"
#include "net/session/GDUtil.h"

namespace {

constexpr int kSeasonGoods[] = {11502, 11503};

// Empty without a lobby player.
const FactoryPlayerNode::Props& LobbyBag() {
  // Static, because the function returns a reference and needs an empty bag that outlives the
  // call.
  static const FactoryPlayerNode::Props kNoBag;
  const auto player = GDUtil::myPlayAll().find(kLobbyScene);
  return player == GDUtil::myPlayAll().end() ? kNoBag : player->second->m_dicUserProp;
}

// Asks the current player, whereas the expiry and coupon lists read the lobby player's bag.
int HeldByCurrentPlayer(int propId) {
  const Ref<FactoryPlayerNode> player = GDUtil::myPlay();
  return player ? player->GetPropNum(propId) : 0;
}

const OrderedMap<int, int>& SeasonsByCoupon() { return ZQ_GameExtraConfig::Instance()->SeasonCouponConfigs.configs; }

bool IsValidCoupon(int propId) { return ZQ_PropManage::IsCouponsProp(propId) && !ZQ_PropManage::IsPropOverdue(propId); }

// Adds the id once for each unit, so three of coupon 700 become 700, 700, 700. A count of zero or
// less adds nothing.
void AppendUnits(std::vector<int>& ids, const PropInfoDef& held) {
  if (held.iPropNum > 0) ids.insert(ids.end(), held.iPropNum, held.iPropID);
}

}  // namespace

int ZQ_PropManage::GetPropLastTime(int propId) {
  REPLACEABLE(propId);
  const PropInfoDef* held = LobbyBag().Find(propId);
  return held ? held->iLastTime : 0;
}

bool ZQ_PropManage::IsPropOverdue(int propId) {
  REPLACEABLE(propId);
  // The moment of expiry already counts as overdue. An absent prop has the time 0, which lies
  // before any server time.
  return GetPropLastTime(propId) <= TimeUtil::serverRealTimeStamp();
}

bool ZQ_PropManage::IsCouponsProp(int propId) {
  REPLACEABLE(propId);
  return FieldOr(GetPropDes(propId), &PropDescription::bIsCoupons) == 1;
}

std::vector<int> ZQ_PropManage::GetCouponsProp() {
  REPLACEABLE();
  std::vector<int> coupons;
  for (const auto& [id, held] : LobbyBag()) {
    if (IsValidCoupon(held.iPropID)) AppendUnits(coupons, held);
  }
  MergeSort(coupons, SortCouponsPropID);
  return coupons;
}

std::vector<int> ZQ_PropManage::GetLimitCouponsProp(int infullvalue, int itemId) {
  REPLACEABLE(infullvalue, itemId);
  // Only these goods take season coupons, and they take them in addition to the ordinary ones.
  const bool takesSeasonCoupons = Holds(kSeasonGoods, itemId);
  std::vector<int> coupons;
  for (const auto& [id, held] : LobbyBag()) {
    // The limit is inclusive: a coupon with iLimit 50 fits a recharge of 50 but not one of 49. The
    // result keeps the bag's order and isn't sorted by discount.
    if (IsValidCoupon(id) && FieldOr(GetPropDes(id), &PropDescription::iLimit) <= infullvalue)
      AppendUnits(coupons, held);
    // Season coupons are judged by season and not by the bag's time stamp. One entry is added
    // however many are held, unlike the ordinary coupons above.
    if (takesSeasonCoupons && IsSeasonCouponsProp(id) && held.iPropNum >= 1 && !IsSeasonCouponsOutTime(id)) {
      coupons.push_back(id);
    }
  }
  return coupons;
}

bool ZQ_PropManage::HasCouponsProp(int itemId, int productNum) {
  REPLACEABLE(itemId, productNum);
  // The price is in tenths of a yuan, while coupon limits are compared in yuan: two pieces at 60
  // tenths make 2 × 6 = 12.
  const int yuan = productNum * (ZQ_InfullProfiles::GetInfullNum(itemId) / rules::kTenthsPerYuan);
  return !GetLimitCouponsProp(yuan, itemId).empty();
}

int ZQ_PropManage::SortCouponsPropID(int item1, int item2) {
  REPLACEABLE(item1, item2);
  const auto discount = [](int id) { return FieldOr(GetPropDes(id), &PropDescription::iDiscount); };
  // Equal discounts give 1 whichever item comes first, and both results would convert to true, so
  // this suits MergeSort here but not std::sort.
  return discount(item1) < discount(item2) ? -1 : 1;
}

std::vector<int> ZQ_PropManage::GetSeasonCouponsPropIds() {
  REPLACEABLE();
  return KeysOf(SeasonsByCoupon());
}

bool ZQ_PropManage::IsSeasonCouponsProp(int propId) {
  REPLACEABLE(propId);
  return SeasonsByCoupon().contains(propId);
}

bool ZQ_PropManage::IsSeasonCouponsOutTime(int propId) {
  REPLACEABLE(propId);
  const int* season = SeasonsByCoupon().Find(propId);
  // Only an exact match is current: in season 5, coupons of seasons 4 and 6 are both out of time,
  // as is an id that isn't listed.
  return !season || *season != SeasonSupplyIndex();
}

bool ZQ_PropManage::IsSeasonCouponsCanSell(int propId) {
  REPLACEABLE(propId);
  const int* season = SeasonsByCoupon().Find(propId);
  // With 4 as the last season, coupons of seasons 3 and 4 may be sold and those of 5 may not.
  return season && *season <= LastSeasonSupplyIndex();
}

bool ZQ_PropManage::HasCanUsedSeasonCouponsProp() {
  REPLACEABLE();
  return std::ranges::any_of(GetSeasonCouponsPropIds(),
                             [](int id) { return HeldByCurrentPlayer(id) > 0 && !IsSeasonCouponsOutTime(id); });
}
