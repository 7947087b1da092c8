/*
 * Turns presses on the gear buttons, list entries and skill titles into requests, and redraws the
 * chosen item once the model has changed. Equipping and switching go to the player's seat when
 * there is one, otherwise to the lobby, where a change of gun or wings also begins an AwaitedReply
 * that EquipGun or EquipWing ends. Wings count as worn before an answer comes, and wingBefore_
 * keeps the earlier ones for RestoreWing. The refreshing methods mark what is worn, set the flags
 * of the chosen item and then show the buttons by those flags, in that order.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/forge/ZQ_CloakForgePanel.h"
#include "trade/forge/ZQ_GunForgePanel.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/effects/SpriteEffects.h"

using Global = ZQ_GlobalData;
using Type = ZQ_LbMsgType;

bool ZQ_GunSystemPanel::PressGearButton(const GameObject& pressed) {
  if (pressed.Is(btnUpgrade)) {
    upgrading = true;
    ZQ_LbHttpMsgReq::SendUpgradeWeapon(GetUpgradeId());
    upgrade_.Begin(Type::HANDLE_WEAPON);
  } else if (pressed.Is(nowGunState) || pressed.Is(otherGunState)) {
    // Either caption flips the switch, since FlipSwitch goes by the stored state and not by which
    // one was pressed.
    SetChoosedGunState();
  } else if (pressed.Is(nowWingState) || pressed.Is(otherWingState)) {
    SetChoosedWingState();
  } else if (pressed.Is(btnGunEquip)) {
    Equip();
  } else if (pressed.Is(btnGunRenew)) {
    RenewOrBuy(Guns());
  } else if (pressed.Is(btnWingEquip)) {
    WearWing(nowChoosedWing->GetItemID());
  } else if (pressed.Is(btnWingUnEquip)) {
    // Wings are taken off by wearing id 0, on the same path as a change to other wings.
    WearWing(0);
  } else if (pressed.Is(btnWingRenew)) {
    RenewOrBuy(Wings());
  } else {
    return false;
  }
  return true;
}

bool ZQ_GunSystemPanel::PressGear(const GameObject& pressed) {
  for (const Side& side : {Guns(), Wings()}) {
    for (const auto& item : side.items) {
      if (!pressed.Is(item->mObj)) continue;
      // The chosen entry takes the press but isn't chosen again, so its preview isn't started
      // anew.
      if (side.chosen == item.get()) return true;
      side.isWing ? SetChoosedWing(item.get(), true) : SetChoosedGun(item.get(), false, true);
      return true;
    }
    for (int i = 0; i < kSkills; ++i) {
      if (!pressed.Is(side.skillTitles[i])) continue;
      const int id = side.chosen->GetItemID();
      // The place of the title is also the index of its text in ExplainSkill.
      side.isWing ? ShowWingSkillDetail(id, i) : ShowGunSkillDetail(id, i);
      return true;
    }
  }
  return false;
}

void ZQ_GunSystemPanel::Equip() {
  // The seat is given the gun's id, the lobby its uuid.
  if (const auto seat = GDUtil::GamePlayerNode()) return void(seat->ChangeGunReq(nowChoosedGun->GetItemID()));
  if (ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(Type::EQUIP_GUN)) return;
  ZQ_LbPlayerNode& player = *GDUtil::LobbyPlayerNode();
  const uint32_t uuid = nowChoosedGun->m_iShowUUID;
  // Stays 0 when no entry is marked as equipped; noted before LoadEquipment is handed the new
  // uuid.
  gunBefore_ = 0;
  for (const auto& [id, entry] : player.m_dicEquipment) {
    if (entry.iIsEquiped == 1) gunBefore_ = id;
  }
  ZQ_LbHttpMsgReq::SendEquipGunReq(uuid);
  player.LoadEquipment(uuid);
  equipGun_.Begin(Type::EQUIP_GUN);
}

void ZQ_GunSystemPanel::WearWing(int wingId) {
  if (ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(Type::EQUIP_GUN_SEAT)) return;
  int& worn = GDUtil::myPlay()->m_iEquipGunSeatPropId;
  // Only the first of several unanswered changes is noted. With 3 worn, a change to 5 and then to
  // 7 still leaves 3 here, so RestoreWing goes back to 3.
  if (!wingBefore_) wingBefore_ = worn;
  if (const auto seat = GDUtil::GamePlayerNode()) {
    seat->ChangeGunSeatReq(wingId);
  } else {
    ZQ_LbHttpMsgReq::SendEquipGunSeatReq(wingId);
    equipWing_.Begin(Type::EQUIP_GUN_SEAT);
  }
  // Written without waiting for the answer, so SetWingState and the lists treat the new wings as
  // worn from now on.
  worn = wingId;
}

void ZQ_GunSystemPanel::RestoreWing() {
  REPLACEABLE(this);
  // The exchange empties wingBefore_, so a second call, or one with no change under way, does
  // nothing.
  if (const auto before = std::exchange(wingBefore_, {})) GDUtil::myPlay()->m_iEquipGunSeatPropId = *before;
}

void ZQ_GunSystemPanel::EquipGun() {
  REPLACEABLE(this);
  equipGun_.Arrived();
  RefreshGunInfo();
}

void ZQ_GunSystemPanel::EquipWing() {
  REPLACEABLE(this);
  equipWing_.Arrived();
  // The change is settled, and RestoreWing must have nothing left to undo.
  wingBefore_.reset();
  RefreshWingInfo();
}

void ZQ_GunSystemPanel::SetChoosedGunState() {
  REPLACEABLE(this);
  FlipSwitch(Guns());
}

void ZQ_GunSystemPanel::SetChoosedWingState() {
  REPLACEABLE(this);
  FlipSwitch(Wings());
}

void ZQ_GunSystemPanel::FlipSwitch(const Side& side) {
  const int id = side.chosen->GetItemID();
  if (side.chosen->m_bLocked || owned_gear::IsOverdue(id)) return;
  // Read before ShowSwitch, which overwrites effectIsOff. If the effect is off, isOn becomes true
  // and the switch shows so at once, ahead of any answer.
  const bool isOn = side.effectIsOff;
  ShowSwitch(side, isOn);
  if (!side.isWing) Global::SetGunFunc(id, isOn);
  const auto owned = owned_gear::Find(side.chosen->m_iShowUUID, id);  // just bought, it isn't shown with its own yet
  switchedUuid_ = owned ? owned->uuid : 0;
  if (const auto seat = GDUtil::GamePlayerNode()) return seat->SendUpdateWeaponSwitch(id, isOn);
  ZQ_LbHttpMsgReq::SendUpdateWeaponSwitch(id, isOn);
}

void ZQ_GunSystemPanel::RenewOrBuy(const Side& side) {
  const int id = side.chosen->GetItemID();
  const std::string& caption = side.renewCaption->Text();
  // The caption that ShowOwnership or ShowTimeLeft has set decides what the button does, so these
  // strings must stay the same in both places. Any other caption, such as "获取", tells how the item
  // is come by.
  if (caption == "续费") {
    side.isWing ? ZQ_ShopPanel::GetInstance()->RenewGunTip(id) : RenewGun(id);
  } else if (caption == "购买") {
    ZQ_ShopPanel::GetInstance()->BuyGunTip(id);
  } else {
    ShowAlert(side.chosen->GetWay);
  }
}

void ZQ_GunSystemPanel::RenewGun(int gunId) {
  const Ref<ZQ_ShopPanel> shop = ZQ_ShopPanel::GetInstance();
  // The ordinary renewal is offered only when the discounted one reports false. Wings go straight
  // to the ordinary one.
  if (!shop->OfferDiscountedRenewal(gunId)) shop->RenewGunTip(gunId);
}

void ZQ_GunSystemPanel::RefrehGun(int gunId, int uUid) {
  REPLACEABLE(this, gunId, uUid);
  if (!nowChoosedGun) return;
  if (nowChoosedGun->GetItemID() == gunId) nowChoosedGun->Unlock(uUid);
  RefreshGunInfo();
}

void ZQ_GunSystemPanel::RefreshGunDelay(float delay) {
  REPLACEABLE(this, delay);
  Later(&ZQ_GunSystemPanel::RefreshGunInfo, delay);
}

void ZQ_GunSystemPanel::RefresWing(int wingId) {
  REPLACEABLE(this, wingId);
  if (!nowChoosedWing) return;
  // MarkEquipped matches wings by id alone, so no uuid is needed for the mark.
  if (nowChoosedWing->GetItemID() == wingId) nowChoosedWing->Unlock(0);
  RefreshWingInfo();
}

void ZQ_GunSystemPanel::RefreshGunInfo() {
  REPLACEABLE(this);
  // A new VIP level has brought some.
  for (const auto& item : Guns().items) {
    // Unlocking has to come before MarkEquipped, which passes over locked entries.
    if (!item->IsLocked()) continue;
    if (const auto owned = owned_gear::Find(item->GetItemID())) item->Unlock(owned->uuid);
  }
  MarkEquipped(Guns());
  if (!nowChoosedGun) return;
  SetGunState();
  SetGunBtnShow();
}

void ZQ_GunSystemPanel::ShowProperty() {
  Update();  // the request that was lost may keep it busy
  if (!gameObject->ActiveInHierarchy() || IsBusy()) return;
  if (nowSelectTab == btnGunSelect) RefreshGunInfo();
  if (nowSelectTab == btnWingsSelect) RefreshWingInfo();
  RefreshPropData();
  if (nowSelectTab == btnGunForgingSelect) ZQ_GunForgePanel::GetInstance()->UpdateForgeInfo();
  if (nowSelectTab == btnRobesForgingSelect) ZQ_CloakForgePanel::GetInstance()->ShowProperty();
}

void ZQ_GunSystemPanel::RefreshWingInfo() {
  REPLACEABLE(this);
  MarkEquipped(Wings());
  if (!nowChoosedWing) return;
  SetWingState();
  SetWingBtnShow();
}
