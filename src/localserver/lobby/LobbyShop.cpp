// What the lobby sells for gold and gems, at the prices of the game's own configuration.
#include "data/profiles/ZQ_InfullProfiles.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Weapons.h"
#include "localserver/lobby/Lobby.h"
#include "localserver/lobby/shop/GunSale.h"
#include "net/records/lobby/ShopRecords.h"

namespace localserver {

namespace {

// A price in gold holds over one in gems.
Bytes BuyItem(Caller& caller, const BuyItemReqDef& request) {
  Account& account = caller.account;
  const auto goods = ZQ_InfullProfiles::GetShopBuyItemAttribute(request.buyItemId);
  if (!goods || (goods->iGoldNum < 1 && goods->iGemNum < 1)) throw Refusal("该商品暂未出售");
  const Item price = goods->iGoldNum > 0 ? Item{kGold, goods->iGoldNum} : Item{kGems, goods->iGemNum};
  if (!Take(account, {price})) throw Refusal(price.id == kGold ? ExplainLackOfGold(account) : "钻石不足");
  if (Grant(account, goods->iGoodId, goods->iGoodNum) < goods->iGoodNum) throw Refusal("该道具已达携带上限");
  return XConvert::ToByte(BuyItemResDef{.iItemId = goods->iGoodId,
                                        .iItemNum = goods->iGoodNum,
                                        .iLeftSecondMoney = account.gems,
                                        .iLeftMoney = account.gold});
}

// Gold only extends a timed gun that the player has, from today if its time is up.
template <int ShopGunAttribute::*price>
Bytes RenewGun(Caller& caller, const BuyGunReqDef& request) {
  const auto offer = ZQ_InfullProfiles::GetShopGunAttriByGunID(request.iBuyGunID);
  const Weapon* gun = FindWeapon(caller.account, request.iBuyGunID);
  const int cost = offer ? (*offer).*price : 0;
  if (cost < 1 || !gun || gun->expiresAt == 0) throw Refusal("该炮台不能续费");
  if (!Take(caller.account, kGold, cost)) throw Refusal(ExplainLackOfGold(caller.account));
  Grant(caller.account, request.iBuyGunID, offer->iValidPeriod);
  return XConvert::ToByte(BuyGunResDef{.iBuyGunID = request.iBuyGunID, .iCostMoney = cost});
}

Bytes RenewGunInSale(Caller& caller, const BuyGunReqDef& request) {
  NeedGunSale();
  return RenewGun<&ShopGunAttribute::iDiscountMoneyRenew>(caller, request);
}

const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::BUY_ITEM, BuyItem},
    {ZQ_LbMsgType::HANDLE_BUY_GUN, RenewGun<&ShopGunAttribute::iMoneyRenew>},
    {ZQ_LbMsgType::HANDLE_BUY_GUN_DISCOUNT, RenewGunInSale},
};

}  // namespace

}  // namespace localserver
