/*
 * Shows the results of equipping, upgrading, selling and renewing guns in the lobby. The handlers
 * decode a reply, and on success update the gun panel, the home screen's gold or the award window.
 * Equip replies have a second job: they count down the replacements a waiting game start depends
 * on, and the last one sends the start request. The model's side of weapon replies is handled by
 * the command, which reads the same bytes.
 */
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "models/lobby/BlockReader.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/GetAwardStruct.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/guns/WeaponReply.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "trade/payments/PaymentHelpers.h"
#include "ui/dialogs/ShowAlert.h"

namespace {

using Type = ZQ_LbMsgType;

constexpr int kGold = 0;

const LobbyMediatorRoutes kRoutes = {
    {Type::EQUIP_GUN, &ZQ_LbMainMediator::HandleEquipGunRes},
    {Type::EQUIP_GUN_SEAT, &ZQ_LbMainMediator::HandleEquipGunSeatRes},
    {Type::HANDLE_WEAPON, &ZQ_LbMainMediator::HandleUpgradeWeapon},
    {Type::HANDLE_BUY_GUN, &ZQ_LbMainMediator::HandleBuyGunRes},
    {Type::HANDLE_BUY_GUN_DISCOUNT, &ZQ_LbMainMediator::HandleBuyGunDiscountRes},
};

// A game may wait until expired guns and wings have been replaced.
void ReleaseGameStart() {
  // A counter despite its name, and taken by reference so that the decrement stays in the player's
  // node. With 2 awaited, the gun's reply makes it 1 and the wing's makes it 0, which sends the
  // request. At 0 nobody is waiting, so an ordinary change of gun starts no game.
  int& awaited = GDUtil::LobbyPlayerNode()->m_bWaitGameStart;
  if (awaited < 1) return;
  if (--awaited == 0) ZQ_LbHttpMsgReq::SendGameStartReq();
}

// Shared by both kinds of renewal, whose records have the same fields. On failure it returns false
// and leaves gunId untouched, so callers may use the id only after true.
template <class Reply>
bool ShowRenewal(ZQ_LbMainMediator& lobby, const Bytes& message, int& gunId) {
  const auto renewal = SuccessOf<Reply>(message);
  if (!renewal) return false;
  gunId = renewal->iBuyGunID;
  lobby.PlayMainPanel()->ReductionMoney(renewal->iCostMoney);
  ShowAlert(fmt::format("续费成功，炮台{}有效期增加30天", ZQ_SpecialGunProfiles::GetEquipmentName(gunId)));
  return true;
}

}  // namespace

void ZQ_LbMainMediator::HandleEquipGunRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (!SuccessOf<EquipGunResDef>(pMsg)) return;
  if (ZQ_GunSystemPanel::IsInit()) ZQ_GunSystemPanel::GetInstance()->EquipGun();
  // Stands outside the panel's test, because a game can be waiting while the gun panel doesn't
  // exist. A failed reply returns earlier and isn't counted.
  ReleaseGameStart();
}

void ZQ_LbMainMediator::HandleEquipGunSeatRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  if (!SuccessOf<EquipGunSeatResDef>(pMsg)) return;
  if (ZQ_GunSystemPanel::IsInit()) ZQ_GunSystemPanel::GetInstance()->EquipWing();
  ReleaseGameStart();
}

void ZQ_LbMainMediator::HandleUpgradeWeapon(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = weapon_reply::Read(pMsg);
  if (!reply) return;
  // At most one window opens. The effect switch has none, and a reply with no badges, props or
  // gold matches no branch.
  if (reply->resType == UpgradeData::kStars) {
    ZQ_GunSystemPanel::GetInstance()->ShowUpGradeSuccess();
  } else if (reply->resType == UpgradeData::kDecomposed && reply->incrReforgeBadgeNum > 0) {
    GetAwardPanel()->Display({.awardId = {reply->propId}, .awardNum = {reply->incrReforgeBadgeNum}});
  } else if (reply->resType == UpgradeData::kChecked && !reply->propIds.empty()) {
    GetAwardPanel()->Display(weapon_reply::AwardOf(*reply));
  } else if (reply->resType == UpgradeData::kSold && reply->addGold > 0) {
    GetAwardPanel()->Display({.awardId = {kGold}, .awardNum = {payments::AwardCount(reply->addGold)}});
  }
  // Reached for every reply that could be read, even when no window was shown.
  if (m_pLbBackPackPanel) m_pLbBackPackPanel->RefrushPropInfo(false);
}

void ZQ_LbMainMediator::HandleBuyGunRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int gunId = 0;
  // ShowRenewal has to stand first: it fills gunId and reports the cost even if there is no gun
  // panel to refresh.
  if (!ShowRenewal<BuyGunResDef>(*this, pMsg, gunId) || !ZQ_GunSystemPanel::IsInit()) return;
  ZQ_GunSystemPanel::GetInstance()->RefrehGun(gunId, GDUtil::LobbyPlayerNode()->GetEquipmentUUID(gunId));
}

void ZQ_LbMainMediator::HandleBuyGunDiscountRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int gunId = 0;
  // The result isn't needed, as nothing follows the alert and the gold.
  ShowRenewal<BuyGunDiscountResDef>(*this, pMsg, gunId);
}
