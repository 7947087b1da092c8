/*
 * Fills a page of the VIP panel with the gun, effect, privileges, gift and box of one level. Init
 * binds the widgets and has to come first; Refresh then chooses the level and stores it in
 * curIndex and m_iVipLevel, which the other methods read. Whether the level counts as reached
 * follows from totalCost, except for the box, which asks the panel. An unlocking is played by
 * PlayUnLockAni, PlayGetGunAni and StopLock, and ends when HideReceiveEff runs after a delay.
 */
#include "trade/vip/VipInfo.h"

#include "app/util/TimeUtil.h"
#include "assets/AssetsUtil.h"
#include "assets/ZQ_GunRes.h"
#include "data/LoginParameters.h"
#include "data/ServerDay.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/rules/DailyGifts.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "trade/shop/ShopHelpers.h"
#include "trade/vip/VipBoxes.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/framework/BindWidgets.h"
#include "ui/kit/Widgets.h"

using namespace shop;
using namespace vip;

namespace {

using Props = ZQ_PropManage;
using Vip = ZQ_VipProfiles;

constexpr int kWidthOfProp = 55;
constexpr double kSecondsOfGlory = 3;

// Null beyond the list.
template <class Row>
std::shared_ptr<Row> RowAt(const Records<Row>& rows, int64_t index) {
  // The comparison is signed, so a negative index gives null instead of turning into a huge one.
  return index >= 0 && index < std::ssize(rows) ? rows[index] : nullptr;
}

std::shared_ptr<VipDailyGiftAttribute> DailyGiftOf(int page) {
  // The daily gifts follow the privilege gifts: if there are three of those, page 4 is row 0, and
  // pages 1 to 3 give a negative index and so null.
  return RowAt(ZQ_InfullProfiles::m_lisVipDailyGiftAttributes, page - std::ssize(Global::listPrivilegeGiftGet) - 1);
}

bool IsSoldOut(const VipDailyGiftAttribute& gift) {
  const int32_t endOfWeek = LoginParameters::Get(rules::kEndOfWeek);  // which not every server tells
  // Once the week is over, the counts from the login belong to the old week and no longer block a
  // sale. Where the end is 0 the counts stand.
  if (endOfWeek != 0 && TimeUtil::serverRealTimeStamp() >= endOfWeek) return false;
  const int index = gift.vipLevel - rules::kFirstLevelOfDailyGifts;
  // A level without a weekly limit is never sold out.
  return index >= 0 && index < std::ssize(rules::kDailyGiftsAWeek) &&
         LoginParameters::Get(rules::DailyGiftsBought(gift.vipLevel)) >= rules::kDailyGiftsAWeek[index];
}

}  // namespace

void GiftInfo::Init(GameObject& slot) {
  gameObject = &slot;
  prop_spr = slot.Find<UISprite>("prop");
  prop_lab = slot.Find<UILabel>("num");
}

void GiftInfo::InitData(const std::string& spr_name, int num, int propId) {
  gameObject->SetActive(true);
  ShowPicture(*prop_spr, spr_name);
  // Scales the picture to a width of 55 and keeps its proportions: 110 by 80 becomes 55 by 40. The
  // lower bound of 1 avoids dividing by zero.
  prop_spr->SetSize(kWidthOfProp, prop_spr->Height() * kWidthOfProp / std::max(prop_spr->Width(), 1));
  prop_lab->SetText(Props::getItemNumText(propId, num));
}

void VipInfo::Init(GameObject& go, int total) {
  REPLACEABLE(this, go, total);
  m_vipObj = &go;
  totalCost = total;
  day_ = ServerDay::End();
  BindWidgets(*this, go);
  // Needs the button that BindWidgets has just found.
  box_ani = vipInfo_box_btn->gameObject->Get<ClipPlayer>();
  privilegeGift = go.Find("privilegeGift");
  already_receive_eff = go.Find("already_receive_eff");
  vipBox = go.Find("vip_box");
  vip_box_eff = vipBox->Find("eff_vip_box");

  already_receive_eff->SetActive(false);
  // The panel handles the press on the box, not the page.
  ZQ_VipPanel::GetInstance()->AddClick(vipInfo_box_btn->gameObject);
  lastEffVip = GetEffVip(1);
  for (size_t i = 0; i < giftInfos.size(); ++i)
    giftInfos[i].Init(*privilegeGift->Find(fmt::format("giftGrid/giftItem{}", i)));
}

// Stores the total without redrawing; the lock and the red point follow with the next call that
// reads it.
void VipInfo::InitTotal(int total) {
  REPLACEABLE(this, total);
  totalCost = total;
}

void VipInfo::Refresh(int iIndex) {
  REPLACEABLE(this, iIndex);
  // What is left of an unlocking belongs to the level that the page showed before.
  CancelLater(&VipInfo::HideReceiveEff);
  already_receive_eff->SetActive(false);

  curIndex = iIndex;
  total_des_lab->SetText(GetPrivilegeText(iIndex, Vip::GetVipLottTimes(iIndex)) +
                         "\n[00c0ffFF]* 高级VIP同时享有所有低级特权\n* VIP幸运抽奖每次需" +
                         vip::GoldText(Global::m_iVipLottCostMoney) + "金币[-]");
  vipLevel->SetText(iIndex);
  totalNeed->SetText(Vip::GetCrgeNum(iIndex));
  // Levels count from 1 and rows from 0. Without a row, the gun, gift and box are left as they
  // were.
  vipData = RowAt(Vip::m_lisVipAttribute, iIndex - 1);
  if (!vipData) return;
  m_iGoodsID = vipData->iGunID;
  m_iVipLevel = vipData->iVipLevel;
  goods_name_spr->SetSpriteName(fmt::format("lw_vip_gunvip{}", m_iGoodsID));
  ZQ_GunRes::GetGunTex(m_iGoodsID, *gun_tex, false);

  // Hides the old effect while lastEffVip still points to it; after the next line it could no
  // longer be reached here and would stay visible over the new gun.
  SetVipEff(false);
  lastEffVip = GetEffVip(iIndex);
  // The effect has to be on the layer of the gun's picture to be drawn together with it.
  if (lastEffVip) lastEffVip->SetLayerOfTree(gun_tex->gameObject->layer);
  SetVipEff(true);
  SetHaveGun();
  RefreshGiftInfo(iIndex);
  UpdateVipBox();
}

// Makes the effect of a level on first use and keeps it in effVips, so paging back reuses it. If
// it can't be made, the entry stays null and the next call tries again.
Ref<GameObject> VipInfo::GetEffVip(int index) {
  REPLACEABLE(this, index);
  if (index < 1 || index > std::ssize(effVips)) return nullptr;
  Ref<GameObject>& effect = effVips[index - 1];
  if (effect) return effect;
  effect = eff_vip = AssetsUtil::Instantiate(fmt::format("eff_gun_VIP{}_prefab", index), gun_tex->gameObject);
  if (effect) effect->ResetLocal();
  return effect;
}

void VipInfo::SetVipEff(bool bIsActive) {
  REPLACEABLE(this, bIsActive);
  if (lastEffVip) lastEffVip->SetActive(bIsActive);
}

void VipInfo::SetHaveGun() {
  REPLACEABLE(this);
  // Reads m_iVipLevel, so Refresh has to set that first.
  SetIsHaveGun(Vip::GetVipLevel(totalCost) >= m_iVipLevel);
}

void VipInfo::SetIsHaveGun(bool hasGun) {
  REPLACEABLE(this, hasGun);
  already_receive_spr->SetVisible(hasGun);
  lock_spr->SetVisible(!hasGun);
  vip_lock_bg->SetVisible(!hasGun);
}

bool VipInfo::IsPrivilegeGift(int index) {
  REPLACEABLE(index);
  // The length of this list decides which pages have a privilege gift; DailyGiftOf starts right
  // behind it.
  return index >= 1 && index <= std::ssize(Global::listPrivilegeGiftGet);
}

void VipInfo::RefreshGiftInfo(int index) {
  REPLACEABLE(this, index);
  const bool isPrivilege = IsPrivilegeGift(index);
  const auto daily = DailyGiftOf(index);
  privilegeGift->SetActive(isPrivilege || daily);
  vipText1->SetVisible(isPrivilege);
  vipText2->SetVisible(!isPrivilege);
  if (isPrivilege) {
    vipText1->SetText(fmt::format("v{}礼", index));
    // The definitions can be shorter than the list of claims. A default gift stands in then,
    // instead of a read beyond the end.
    ShowGift(index <= std::ssize(Global::listPrivilegeGiftDef) ? Global::listPrivilegeGiftDef[index - 1]
                                                               : PrivilegeGiftDef());
  } else if (daily) {
    vipText2->SetText(daily->giftName);
    ShowGift(*daily);
  }
}

// Serves both kinds of gift, which only need to share the names of their award fields.
template <class Gift>
void VipInfo::ShowGift(const Gift& gift) {
  RefreshGetState();
  for (const GiftInfo& slot : giftInfos) slot.gameObject->SetActive(false);
  // Passed by reference and moved on only by an award that exists, so the slots fill without gaps:
  // money, no gems and two locks take slots 0 and 1.
  int slot = 0;
  InitGiftData(slot, gift.awardMoney, Props::g_iVoskPoint);
  InitGiftData(slot, gift.awardGem, Props::g_iRedGemID);
  InitGiftData(slot, gift.awardLock, Props::m_sc_iLockFishCardID);
  InitGiftData(slot, gift.awardFreeze, Props::m_sc_iLockScreenCardID);
  InitGiftData(slot, gift.awardCrazy, Props::m_sc_iViolentCard);
  InitGiftData(slot, gift.awardDouble, Props::m_sc_iAvatarCard);
}

void VipInfo::InitGiftData(int& index, int num, int id) {
  REPLACEABLE(this, index, num, id);
  // Awards that find no free slot are left out.
  if (num >= 1 && index < std::ssize(giftInfos)) giftInfos.at(index++).InitData(fmt::format("prop_{}", id), num, id);
}

// With a new week its gifts are on sale again.
void VipInfo::Update() {
  // Runs with the updates, but refreshes only when the end of the server's day has moved.
  if (std::exchange(day_, ServerDay::End()) != ServerDay::End()) RefreshGetState();
}

void VipInfo::RefreshGetState() {
  REPLACEABLE(this);
  const bool isPrivilege = IsPrivilegeGift(curIndex);
  const auto daily = DailyGiftOf(curIndex);
  const bool isBought = isPrivilege ? Global::listPrivilegeGiftGet[curIndex - 1] : daily && IsSoldOut(*daily);
  alreadyGet->SetVisible(isBought);
  buy_btn->SetVisible(!isBought);
  // The price and the red point are set only for a gift that can still be bought.
  if (isBought) return;
  buy_text->SetText(isPrivilege ? FieldOr(RowAt(ZQ_InfullProfiles::m_lisPrivilegeGiftAttributes, curIndex - 1),
                                          &PrivilegeGiftAttribute::price)
                                : FieldOr(daily, &VipDailyGiftAttribute::price));
  redPoint->SetVisible(Vip::GetVipLevel(totalCost) >= curIndex);
}

void VipInfo::UpdateVipBox() {
  REPLACEABLE(this);
  vipInfo_box_award->SetText(BoxPromiseOf(m_iVipLevel));
  vipBox->SetActive(!IsBoxClaimed(m_iVipLevel));
  if (IsBoxClaimed(m_iVipLevel)) return;
  // Takes the level from the panel rather than from totalCost.
  const bool isInReach = ZQ_VipPanel::GetInstance()->iVipLevel >= m_iVipLevel;
  vipInfo_box_btn->SetSpriteName(BoxPictureOf(m_iVipLevel));
  vip_box_eff->SetActive(isInReach);
  ShakeBox(*box_ani, isInReach);
}

void VipInfo::PlayUnLockAni() {
  REPLACEABLE(this);
  // Puts the lock back even if the total already reaches the level, so that the player can see it
  // being opened.
  SetIsHaveGun(false);
  redPoint->SetVisible(false);
}

void VipInfo::PlayGetGunAni() {
  REPLACEABLE(this);
  lock_spr->SetVisible(false);
  already_receive_eff->SetActive(true);
  redPoint->SetVisible(true);
}

void VipInfo::StopLock() {
  REPLACEABLE(this);
  vip_lock_bg->SetVisible(false);
  // Refresh cancels this call, so a page that has moved on to another level doesn't get the mark
  // of the old one.
  Later(&VipInfo::HideReceiveEff, kSecondsOfGlory);
}

void VipInfo::HideReceiveEff() {
  REPLACEABLE(this);
  already_receive_eff->SetActive(false);
  already_receive_spr->SetVisible(true);
}
