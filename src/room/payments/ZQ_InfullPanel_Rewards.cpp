/*
 * Turns a confirmed purchase or reward into what the player sees and owns in the room. An account
 * reply enters through OnInfullSuccess or OnRewardSuccessCallBack, a privilege gift through
 * OnBuyGiftSuccess. The first credits gold and gems to the seat's model, then keeps the screen
 * covered for a purchase that resumes, shows the result through Present, or asks the server for
 * the props and leaves the showing to the reply. Remember fills the iTemp fields that Present and
 * the sync read, so it has to run before both. m_iItemID names the item for these steps and must
 * be settled first.
 */
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "platform/PlatformAPI.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/OwnDrop.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "room/switching/ZQ_NextRoomPanel.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/offers/ZQ_GameLuaBrige.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/Receipts.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace payments;

namespace {

using Props = ZQ_PropManage;
using Tables = ZQ_InfullProfiles;

constexpr double kBetweenLooks = 0.1;

ZQ_UIMediator& Hud() { return *ZQ_UIMediator::Instance(); }
ZQ_QuibPointManager& Points() { return ZQ_QuibPointManager::GetInstance(); }

// As real gold, also in a room that is played with energy.
void Credit(int64_t gold, int gems) {
  if (gold > 0) room::Me().AddRealGold(gold);
  if (gems > 0) room::Me().AddGem(gems);
}

void CountPurchase(int itemId) {
  ZQ_GameLuaBrige::GetInstance()->InfullSuccessCallBackLua();
  ++Global::g_iInfullCount;
  Tables::InfullMoneySuccess(itemId);
}

}  // namespace

void ZQ_InfullPanel::OnInfullSuccess(int64_t iAddMoney, int iAddRedGem, bool bIsVipLevUp, int iAddGunNum,
                                     bool UseQuibPointToBuy) {
  REPLACEABLE(this, iAddMoney, iAddRedGem, bIsVipLevUp, iAddGunNum, UseQuibPointToBuy);
  // The points manager knows which item was bought for points, while the field may still name an
  // earlier order; the steps below read the field.
  if (UseQuibPointToBuy) m_iItemID = Points().lastItemId;
  Hud().NextRoomPanel()->CheckOtherGoldReachMax(iAddMoney);
  Credit(iAddMoney, iAddRedGem);
  CountPurchase(m_iItemID);
  if (ResumePurchaseAfter(m_iItemID)) {
    // The gun stays paused and the screen covered for that purchase, which shows a text of its own.
    CancelLater(&ZQ_InfullPanel::OnCountTime);
    wait_lab->SetText("");
    count_lab->SetVisible(false);
    Points().CancelLater(&ZQ_QuibPointManager::RestartFire);
    // Leaves before Remember and Present, so this purchase is neither shown nor kept in the iTemp
    // fields, and the window stays up until HideUnlessBuying finds no purchase under way.
    return Repeat(&ZQ_InfullPanel::HideUnlessBuying, kBetweenLooks, kBetweenLooks);
  }
  if (m_iItemID == Props::g_iOneYuanPackage) Global::ifForceShowFirstOneYuanCrge = false;
  Remember(iAddMoney, iAddRedGem, bIsVipLevUp, iAddGunNum);

  // Others show these, once it is known which props came with them.
  const bool isShownAfterSync = ZQ_GameLuaBrige::GetInstance()->checkNeedSyncPropPackage() || m_GetRewardCallFunc ||
                                Points().CheckFirstPayId(m_iItemID);
  // A noble item that no other condition holds back is both synced and presented at once. One that
  // CheckFirstPayId accepts is synced and left to the reply, and an ordinary one is presented
  // without asking for the props.
  if (isShownAfterSync || Points().CheckAristocraticId(m_iItemID)) RequirePropSyn();
  if (!isShownAfterSync) Present();
  // The first-charge pack and the shop's cards wait for this as in the lobby. The noble discount hears after the sync.
  if (UseQuibPointToBuy && !Points().CheckAristocraticId(m_iItemID)) {
    Points().QuibPointCallBack(m_iItemID, m_iTotalInfullNumBefore, room::Me().m_iInfullCount, iAddMoney);
  }
  OnInfullQuit();
  PlatformAPI::ReportGameData();
}

// What has been bought covers the screen anew, so this is for a purchase that is refused.
void ZQ_InfullPanel::HideUnlessBuying() {
  if (Points().IsBuying()) return;
  CancelLater(&ZQ_InfullPanel::HideUnlessBuying);
  OnInfullQuit();
}

// Serves a reply in which the points are unchanged. Unlike OnInfullSuccess it credits nothing: the
// gains are remembered, and onGetPropSync puts them at the head of its list for whoever presents
// the reward.
void ZQ_InfullPanel::OnRewardSuccessCallBack(int64_t iAddMoney, int iAddRedGem, bool bIsVipLevUp, int iAddGunNum) {
  REPLACEABLE(this, iAddMoney, iAddRedGem, bIsVipLevUp, iAddGunNum);
  Hud().NextRoomPanel()->CheckOtherGoldReachMax(iAddMoney);
  OnInfullQuit();
  Remember(iAddMoney, iAddRedGem, bIsVipLevUp, iAddGunNum);
  RequirePropSyn();
  PlatformAPI::ReportGameData();
}

void ZQ_InfullPanel::Remember(int64_t gold, int gems, bool vipRose, int addedGuns) {
  NoteBoughtGold(gold);
  iTempAddMoney = gold;
  iTempAddGem = gems;
  bTempIsVipLevUp = vipRose;
  iTempAddGunNum = addedGuns;
  // TakeMaxBet fills it from the sync reply; until then a bet from the purchase before must not
  // show.
  iTempBet = 0;
}

// Picks the first kind that fits: gun, wing, gold or gems, and last a plain text. An item that
// brings both a gun and gold is therefore announced as a gun, with PresentInAlert adding the gold
// at the seat.
void ZQ_InfullPanel::Present() {
  const BoughtGun gun = GunOf(m_iItemID);
  const auto wing = Tables::getShopGunBaseAttribute(m_iItemID);
  const bool isRenewal = IsRenewal(iTempAddGunNum, bTempIsVipLevUp);
  if (ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(gun.id)) {
    if (const auto collection = ZQ_GunSystemPanel::m_instance) {
      collection->RefrehGun(gun.id, room::Me().GetWeaponUUID(gun.id));
    }
    PresentInAlert(ReceivedText(m_iItemID) + GunText(gun, isRenewal), gun.id);
  } else if (wing) {
    if (const auto collection = ZQ_GunSystemPanel::m_instance) collection->RefresWing(wing->iGunId);
    PresentInAlert(WingText(m_iItemID, isRenewal), wing->iGunId);
  } else if (iTempAddMoney > 0 || iTempAddGem > 0) {
    PresentMoney();
  } else {
    PresentInAlert(ReceivedText(m_iItemID), gun.id);
  }
  // Stands outside the branches, since GunOf can name a gun that has no equipment entry; the
  // change to that gun is requested as well.
  if (gun.id > 0) UseNewGun();
}

void ZQ_InfullPanel::PresentMoney() {
  if (iTempAddMoney > 0) TakeGoldPackage(m_iItemID);
  if (IsNobleGift(m_iItemID)) {
    // The count-up that follows a noble gift is the manager's, which hears of no totals in a room.
    Points().m_iBeforeTotalInfull = m_iTotalInfullNumBefore;
    Points().m_iAfterTotalInfull = room::Me().m_iInfullCount;
    ZQ_AristocraticGiftPanel::GetInstance()->BuySuccessCallBack(iTempAddMoney, iTempAddGem, bTempIsVipLevUp, true);
    return;
  }
  GetAwardStruct award = MoneyAward(iTempAddMoney, iTempAddGem);
  for (const auto& [id, count] : TakeDailyGift(m_iItemID)) AppendAward(award, id, count);
  Hud().GetAwardPanel()->Display(award, AfterVipRise(&ZQ_InfullPanel::OnVipLevUp));
}

// Another account reply may lower the flag while the award is showing.
Action ZQ_InfullPanel::AfterVipRise(void (ZQ_InfullPanel::*show)()) {
  if (!bTempIsVipLevUp) return {};
  return {this, [=, this] {
            bTempIsVipLevUp = true;
            (this->*show)();
          }};
}

void ZQ_InfullPanel::PresentInAlert(std::string text, int weapon) {
  if (m_iItemID == Props::g_iMonthCardPackage) text = MonthCardText(iTempAddMoney, iTempAddGem);
  // The model had the gold from Credit already; this is the seat's display, which is left alone in
  // an energy room.
  if (iTempAddMoney > 0 && !Global::IsEnergyRoom())
    Hud().PlayMainPanel()->AddMoney(iTempAddMoney, room::Me().m_iDisplayPos);
  if (iTempAddGem > 0) Hud().PlayMainPanel()->AddGem(iTempAddGem, room::Me().m_iDisplayPos);
  // CheckWeaponChip takes no argument, so the id is left in the field until the alert's follow-up
  // runs; a weapon of 0 leaves an earlier id in place.
  if (weapon != 0) checkWeaponId = weapon;
  const auto proceed = [this, weapon, countUp = AfterVipRise(&ZQ_InfullPanel::OnVipLevUp)] {
    if (weapon != 0) CheckWeaponChip();
    countUp();
  };
  ShowAlert(fmt::format("{}\n充值用户ID：{}", text, room::Me().m_iUserID), {.then = {this, proceed}, .closable = true});
}

// More than a query: for points it also sets m_iItemID, which later steps read.
int ZQ_InfullPanel::GetPrivilegeGiftVipLevel(bool UseQuibPointToBuy) {
  REPLACEABLE(this, UseQuibPointToBuy);
  if (UseQuibPointToBuy) m_iItemID = Points().lastItemId;
  return GiftLevelOf(m_iItemID);
}

void ZQ_InfullPanel::OnBuyGiftSuccess(int beforeTotalInfull, int afterTotalInfull, bool UseQuibPointToBuy,
                                      int64_t AddMoney) {
  REPLACEABLE(this, beforeTotalInfull, afterTotalInfull, UseQuibPointToBuy, AddMoney);
  if (UseQuibPointToBuy) m_iItemID = Points().lastItemId;
  // Forgotten, or the seat's next account would present the gift once more.
  const int itemId = std::exchange(m_iItemID, 0);
  CountPurchase(itemId);
  OnInfullQuit();
  Global::BuyItem(itemId);
  bTempIsVipLevUp = VipLevelOf(beforeTotalInfull) < VipLevelOf(afterTotalInfull);
  if (std::optional<Gift> gift = PrivilegeGiftOf(itemId)) {
    // The table's count for the first entry gives way to the gold really granted, so a gift needs
    // at least one entry, with the gold in front.
    gift->front().second = AwardCount(AddMoney);
    GetAwardStruct award{.type = GetAwardStruct::kGift};
    for (const auto& [id, count] : *gift) AddGetAward(award, id, count);
    Hud().GetAwardPanel()->Display(award, AfterVipRise(&ZQ_InfullPanel::OnVipLevUpWithoutChangeGun));
  }
  PlatformAPI::ReportGameData();
}

void ZQ_InfullPanel::AddGetAward(GetAwardStruct& obj, int id, int num) {
  REPLACEABLE(this, obj, id, num);
  // Gold with a num of 500 becomes Credit(500, 0), gems Credit(0, 500), and another prop Credit(0,
  // 0), which does nothing. An entry that AppendAward refuses is not credited either.
  if (AppendAward(obj, id, num)) Credit(id == Props::g_iVoskPoint ? num : 0, id == Props::g_iRedGemID ? num : 0);
}

void ZQ_InfullPanel::OnVipLevUp() {
  REPLACEABLE(this);
  // The method is public and can be called without a rise; AfterVipRise raises the flag again just
  // before its call so that this test passes.
  if (!bTempIsVipLevUp) return;
  ZQ_VipPanel::GetInstance()->OnVipLevUp(m_iTotalInfullNumBefore, room::Me().m_iInfullCount, {});
  Hud().OperationPanel()->OnVipLevUp();
}

void ZQ_InfullPanel::OnVipLevUpWithoutChangeGun() {
  REPLACEABLE(this);
  OnVipLevUp();
}

void ZQ_InfullPanel::UseNewGun() {
  REPLACEABLE(this);
  const int bought = GunOf(m_iItemID).id;
  // Present comes here only with a gun id above 0; the gun of the VIP level serves callers whose
  // item brings none.
  room::Me().ChangeGunReq(bought > 0 ? bought : ZQ_VipProfiles::GetVipGunID(room::Me().m_iVipLev));
}

void ZQ_InfullPanel::CheckWeaponChip() {
  REPLACEABLE(this);
  ZQ_LbHttpMsgReq::SendCheckWeaponChip(checkWeaponId);
}

std::shared_ptr<PropGeneralInfo> ZQ_InfullPanel::DropOf(int propId, int64_t count, Vec3 from) {
  const bool isWeapon = ZQ_WingProfiles::GetWingAttri(propId) || ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(propId);
  // A gun or wing is one drop whatever the count: 30 becomes 1, while 30 of another prop stays 30.
  const std::shared_ptr<PropGeneralInfo> drop = NewOwnDrop(propId, isWeapon ? 1 : count, from);
  drop->m_bIsShowInUI = drop->m_bIsFromInfull = true;
  if (propId == Props::g_iVoskPoint) drop->m_iExtraData = PropGeneralInfo::kRealGold;
  return drop;
}

void ZQ_InfullPanel::addPropGeneralInfo(int propId, int64_t propNum, Vec3 startPos) {
  REPLACEABLE(this, propId, propNum, startPos);
  Log::Info("AddPropGeneralInfo ZQ_InfullPanel addPropGeneralInfo 1");
  ZQ_GameContain::Instance()->AddPropGeneralInfo(DropOf(propId, propNum, startPos));
}

void ZQ_InfullPanel::addPropGeneralInfo(int propId, int64_t propNum, Vec3 startPos, Vec3 toTarget) {
  REPLACEABLE(this, propId, propNum, startPos, toTarget);
  Log::Info("AddPropGeneralInfo ZQ_InfullPanel addPropGeneralInfo 2");
  const std::shared_ptr<PropGeneralInfo> drop = DropOf(propId, propNum, startPos);
  drop->EndPos = toTarget;
  ZQ_GameContain::Instance()->AddPropGeneralInfo(drop);
}
