// What the lobby sells for gold and gems, at the prices of the game's own configuration.
#include "data/profiles/ZQ_InfullProfiles.h"
#include "engine/core/Clock.h"
#include "localserver/lobby/Lobby.h"
#include "net/records/lobby/ShopRecords.h"

namespace localserver {

namespace {

constexpr int kNoDeal = 1;
constexpr int64_t kSecondsPerDay = 86'400;

// A price in gold holds over one in gems.
Bytes BuyItem(Caller& caller, const BuyItemReqDef& request) {
  Account& account = caller.account;
  const auto goods = ZQ_InfullProfiles::GetShopBuyItemAttribute(request.buyItemId);
  if (!goods || (goods->iGoldNum < 1 && goods->iGemNum < 1)) throw Refusal(kNoDeal, "该商品暂未出售");
  if (goods->iGoldNum > 0) {
    if (!account.Pay(goods->iGoldNum)) throw Refusal(kNoDeal, "金币不足");
  } else {
    if (account.gems < goods->iGemNum) throw Refusal(kNoDeal, "钻石不足");
    account.gems -= goods->iGemNum;
  }
  account.props[goods->iGoodId].count += goods->iGoodNum;
  return XConvert::ToByte(BuyItemResDef{.iItemId = goods->iGoodId,
                                        .iItemNum = goods->iGoodNum,
                                        .iLeftSecondMoney = account.gems,
                                        .iLeftMoney = account.gold});
}

// Gold only extends a timed gun that the player has, from today if its time is up.
template <int ShopGunAttribute::*price>
Bytes RenewGun(Caller& caller, const BuyGunReqDef& request) {
  const auto offer = ZQ_InfullProfiles::GetShopGunAttriByGunID(request.iBuyGunID);
  const auto gun = std::ranges::find(caller.account.weapons, request.iBuyGunID, &Weapon::propId);
  const int cost = offer ? (*offer).*price : 0;
  if (cost < 1 || gun == caller.account.weapons.end() || gun->expiresAt == 0) throw Refusal(kNoDeal, "该炮台不能续费");
  if (!caller.account.Pay(cost)) throw Refusal(kNoDeal, "金币不足");
  const int64_t from = std::max<int64_t>(gun->expiresAt, Clock::WallMs() / 1000);
  gun->expiresAt = std::min<int64_t>(from + offer->iValidPeriod * kSecondsPerDay, INT32_MAX);
  return XConvert::ToByte(BuyGunResDef{.iBuyGunID = gun->propId, .iCostMoney = cost});
}

const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::BUY_ITEM, BuyItem},
    {ZQ_LbMsgType::HANDLE_BUY_GUN, RenewGun<&ShopGunAttribute::iMoneyRenew>},
    {ZQ_LbMsgType::HANDLE_BUY_GUN_DISCOUNT, RenewGun<&ShopGunAttribute::iDiscountMoneyRenew>},
};

}  // namespace

}  // namespace localserver
