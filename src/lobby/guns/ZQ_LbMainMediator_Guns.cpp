#include "engine/reflect/Replaceable.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/model/LobbyRoutes.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyMediatorRoutes kRoutes = {
    {Type::EQUIP_GUN, &ZQ_LbMainMediator::HandleEquipGunRes},
    {Type::EQUIP_GUN_SEAT, &ZQ_LbMainMediator::HandleEquipGunSeatRes},
    {Type::HANDLE_WEAPON, &ZQ_LbMainMediator::HandleUpgradeWeapon},
    {Type::HANDLE_BUY_GUN, &ZQ_LbMainMediator::HandleBuyGunRes},
    {Type::HANDLE_BUY_GUN_DISCOUNT, &ZQ_LbMainMediator::HandleBuyGunDiscountRes},
};

}  // namespace

void ZQ_LbMainMediator::HandleEquipGunRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleEquipGunRes");
}

void ZQ_LbMainMediator::HandleEquipGunSeatRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleEquipGunSeatRes");
}

void ZQ_LbMainMediator::HandleUpgradeWeapon(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleUpgradeWeapon");
}

void ZQ_LbMainMediator::HandleBuyGunRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleBuyGunRes");
}

void ZQ_LbMainMediator::HandleBuyGunDiscountRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleBuyGunDiscountRes");
}
