/*
 * Runs the VIP panel: turns a recharge total into a level, badge, progress bar and next box, and
 * shows a page of privileges for each level. Display fills these and opens the panel through
 * SetVisible; OnClick then leads to the shop, a gift, a box or the neighbouring page. Two VipInfo
 * pages take turns, and nowVipInfo is the one the methods act on, so it must exist, as Start
 * arranges, before Display. OnBuyPrivillegeGift and OnGetBoxAward record a purchase or a claim in
 * the global lists and then redraw.
 */
#include "trade/vip/ZQ_VipPanel.h"

#include "app/sound/PlaySound.h"
#include "app/util/GlobalMethod.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "engine/content/Template.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIProgressBar.h"
#include "engine/widgets/controls/UISpring.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/lobby/ZQ_LbLuaMainMediator.h"
#include "trade/TradeScene.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/shop/ShopHelpers.h"
#include "trade/vip/VipBoxes.h"
#include "trade/vip/VipInfo.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/Widgets.h"

using namespace shop;
using namespace vip;

namespace {

using Vip = ZQ_VipProfiles;

constexpr float kScaleOfBadge = 0.8f;
constexpr float kStrengthOfPaging = 5;
// The ribbon behind a box's gold is widened for more than eight digits.
constexpr int64_t kMostOnNarrowRibbon = 99'999'999;
constexpr int kNarrowRibbon = 600;
constexpr int kWideRibbon = 800;

// Levels count from 1 and the list from 0, so level 3 sets entry 2. Level 0 or one beyond the list
// is ignored.
void Mark(std::vector<bool>& byLevel, int level) {
  if (level >= 1 && level <= std::ssize(byLevel)) byLevel[level - 1] = true;
}

}  // namespace

Ref<ZQ_VipPanel> ZQ_VipPanel::GetInstance() { return PanelRecipe{"ZQ_VipPanel", -60}.Instance(m_instance); }

bool ZQ_VipPanel::CheckIsActive() {
  REPLACEABLE();
  return m_instance && m_instance->gameObject->ActiveInHierarchy();
}

// Goes from item to level to gift. Gives nullopt if the item has no row or its level no entry.
std::optional<PrivilegeGiftDef> ZQ_VipPanel::GetPrivilegeGiftByItemID(int itemID) {
  const auto row = ZQ_InfullProfiles::GetPrivilegeGiftAttribute(itemID);
  if (!row || row->vipLevel < 1 || row->vipLevel > std::ssize(Global::listPrivilegeGiftDef)) return std::nullopt;
  return Global::listPrivilegeGiftDef[row->vipLevel - 1];
}

void ZQ_VipPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{}, Fade{.method = kLinear})) return;
  FindObjects();
  for (const auto& hidden : {vipInfoPrefab, vip_max_Info, level_up_eff, vipBoxAwardPanel}) hidden->SetActive(false);
  // Kept still until PlaySliderEffect replays them.
  for (const auto& tween : effVipTween) {
    tween->ResetToBeginning();
    tween->SetEnabled(false);
  }
  showViewWidth = static_cast<int>(showView->ViewSize().x);
  targetPos = showView->gameObject->LocalPosition();
  m_iCurShowIndex = 1;
  nowVipInfo = GetVipInfo();
  PrivilegeShow(m_iCurShowIndex);
  Hide();
}

// Needs vip_box_btn and vip_slider to be set already, as it searches from them. The rest is found
// by path, so these names must match the panel's hierarchy.
void ZQ_VipPanel::FindObjects() {
  const GameObject& root = *gameObject->Find("root");
  vipInfoPrefab = root.Find("showView/vipInfo");
  vip_next_info = root.Find("vip_bottom/vip_next_info");
  vip_max_Info = root.Find("vip_bottom/vip_max_Info");
  vip_box = root.Find("vip_bottom/vip_box");
  vip_box_eff = vip_box->Find("eff_vip_box");
  box_ani = vip_box_btn->gameObject->Get<ClipPlayer>();
  eff_vip_slider = vip_slider->gameObject->Find("eff_vip_slider");
  effVipTween = eff_vip_slider->GetAllBelow<WidgetTween>(Search::All);
  level_up_eff = vip_slider->gameObject->Find("eff_shengji");
  vipBoxAwardPanel = root.Find("VipBoxAwardPanel");
}

// UpdateVipLevel comes before the choice of the page because it sets iVipLevel. A player at level
// 0 gets page 1.
void ZQ_VipPanel::Display(int iTotalInfullNum, MessageCallBack afterCloseFunc) {
  REPLACEABLE(this, iTotalInfullNum, afterCloseFunc);
  OnCloseFunc = afterCloseFunc;
  UpdateVipLevel(iTotalInfullNum);
  PrivilegeShow(std::max(iVipLevel, 1));
  SetVisible(true);
}

void ZQ_VipPanel::SetVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  m_bVisible = bVisible;
  nowVipInfo->SetVipEff(bVisible);
  if (bVisible) {
    PlaySound("charge_show_vip");
    EnterScene();
    // A clip can't start on a hidden object.
    UpdateVipBox();
    return nowVipInfo->UpdateVipBox();
  }
  // Drops a count-up in progress. Left set, these flags would make OnClick ignore all but the
  // close button when the panel opens again.
  bIsContinue = bIsUnlock = false;
  PlayPanelCloseSound();
  LeaveScene();
  CancelAllLater();
  level_up_eff->SetActive(false);
  ZQ_InfullManager::AnnounceWindowClosed();
}

void ZQ_VipPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(close_btn)) {
    SetVisible(false);
    // Emptied before the call, so it runs at most once per Display and may itself open the panel
    // with a new one. Leaving for the shop or a purchase doesn't call it.
    return std::exchange(OnCloseFunc, {})();
  }
  if (bIsContinue || bIsUnlock) return;
  if (pressed.Is(crge_btn)) {
    GoToShop();
  } else if (pressed.Is(nowVipInfo->buy_btn)) {
    BuyPrivillegeGift();
  } else if (pressed.Is(privilege_next_btn) || pressed.Is(privilege_before_btn)) {
    ChangePrivilegeShow(pressed.Is(privilege_next_btn));
    PlayButtonSound();
  } else if (pressed.Is(vip_box_btn)) {
    // One level above the player's, so GetVipAward shows the preview; only a page's own box can
    // lead to a claim.
    GetVipAward(iVipLevel + 1);
  } else if (pressed.Is(nowVipInfo->vipInfo_box_btn)) {
    GetVipAward(nowVipInfo->m_iVipLevel);
  } else if (pressed.Is(vip_box_crge_btn) || pressed.Is(vip_box_close_btn)) {
    vipBoxAwardPanel->SetActive(false);
    if (pressed.Is(vip_box_crge_btn)) GoToShop();
  }
}

void ZQ_VipPanel::GoToShop() {
  OnInfullFunc();
  PlayButtonSound();
  SetVisible(false);
}

// Overwrites m_iTotalInfullNum too, which the count-up needs as its target; ShowCountedTotal puts
// that back. With a total of 30 and the next level at 100, cost_lab shows 70.
void ZQ_VipPanel::UpdateVipLevel(int total) {
  REPLACEABLE(this, total);
  m_iTotalInfullNum = total;
  iVipLevel = Vip::GetVipLevel(total);
  nowVipInfo->InitTotal(total);
  ShowPicture(*vipNow, VipBadgeOf(iVipLevel));
  vipNow->gameObject->SetLocalScale(Vec3(kScaleOfBadge));
  TradeScene::Current().ShowVipLevel();
  UpdateVipBox();

  const bool isAtTop = Vip::GetIsMaxVipLev(iVipLevel);
  vip_max_Info->SetActive(isAtTop);
  vip_next_info->SetActive(!isAtTop);
  if (isAtTop) return ShowVipProgressAtTop(*vip_slider);
  const int next = Vip::GetCrgeNum(iVipLevel + 1);
  crge_lab->SetText(total);
  next_crge_lab->SetText(next);
  cost_lab->SetText(next - total);
  next_vip_lab->SetText(fmt::format("VIP{}", iVipLevel + 1));
  ShowVipProgress(*vip_slider, total, next);
}

// Hands out two pages in turn, making each at its first use: slot 0, slot 1, then slot 0 again. An
// extra call between two page turns would return the page that shows.
Ref<VipInfo> ZQ_VipPanel::GetVipInfo() {
  REPLACEABLE(this);
  Ref<VipInfo>& page = vipInfos.at(vipInfoIndex);
  vipInfoIndex = (vipInfoIndex + 1) % vipInfos.size();
  if (page) return page;
  const Ref<GameObject> object = Clone(*vipInfoPrefab, showView->gameObject);
  object->SetActive(true);
  object->SetLocalScale(Vec3(1));
  page = object->Add<VipInfo>();
  page->Init(*object, m_iTotalInfullNum);
  AddClick(page->buy_btn->gameObject);
  return page;
}

void ZQ_VipPanel::PrivilegeShow(int page) {
  REPLACEABLE(this, page);
  m_iCurShowIndex = page;
  nowVipInfo->Refresh(page);
}

// Puts the other page one width beside the current one and springs the view the opposite way: with
// a width of 1000, next places the page 1000 further right and lowers targetPos.x by 1000. The
// target is counted on, not read from the moving view, so quick presses still add up to whole
// pages.
void ZQ_VipPanel::ChangePrivilegeShow(bool next) {
  REPLACEABLE(this, next);
  const int step = next ? 1 : -1;
  nextVipInfo = GetVipInfo();
  // Taken from the page that shows, because m_iTotalInfullNum is already the final total during a
  // count-up.
  nextVipInfo->InitTotal(nowVipInfo->totalCost);
  nextVipInfo->gameObject->SetLocalPosition(nowVipInfo->gameObject->LocalPosition() + Vec3(step * showViewWidth, 0, 0));
  nowVipInfo = nextVipInfo;
  targetPos = {targetPos.x - step * showViewWidth, 0, 0};
  UISpring::Begin(*showView->gameObject, targetPos, kStrengthOfPaging);

  const int pages = std::ssize(Vip::m_lisVipAttribute);
  const int page = m_iCurShowIndex + step;
  // Wraps around: with 15 pages, 16 becomes 1 and 0 becomes 15.
  PrivilegeShow(page > pages ? 1 : page < 1 ? pages : page);
}

void ZQ_VipPanel::BuyPrivillegeGift() {
  REPLACEABLE(this);
  PlayButtonSound();
  if (iVipLevel < m_iCurShowIndex) return ShowAlert("未达到vip等级不能购买");
  const auto& gifts = ZQ_InfullProfiles::m_lisPrivilegeGiftAttributes;
  // The list covers the first pages: with 8 gifts, page 8 sells entry 7 and page 9 opens the daily
  // gifts.
  if (m_iCurShowIndex <= std::ssize(gifts)) {
    OnBuyPrivilegeFunc(gifts.at(m_iCurShowIndex - 1)->iItemId);
  } else {
    ZQ_LbLuaMainMediator::GetInstance()->OpenVipDaily();
  }
  SetVisible(false);
}

void ZQ_VipPanel::OnBuyPrivillegeGift(int vipLevel) {
  REPLACEABLE(this, vipLevel);
  Mark(Global::listPrivilegeGiftGet, vipLevel);
  nowVipInfo->RefreshGetState();
}

void ZQ_VipPanel::UpdateVipBox() {
  REPLACEABLE(this);
  const bool isAtTop = Vip::GetIsMaxVipLev(iVipLevel);
  vip_box->SetActive(!isAtTop);
  max_spr_normal->SetVisible(isAtTop);
  if (isAtTop) return;
  ShowPicture(*vip_box_btn, BoxPictureOf(iVipLevel + 1));
  vip_box_award->SetText(BoxPromiseOf(iVipLevel + 1));
  ShakeBox(*box_ani, true);
}

// A level out of reach gets the preview anywhere, while a claim needs the lobby and an unclaimed
// box.
void ZQ_VipPanel::GetVipAward(int level) {
  REPLACEABLE(this, level);
  if (level < 1) return;
  if (level > iVipLevel) {
    vipBoxAwardPanel->SetActive(true);
    return ShowVipBoxInfo(level);
  }
  if (!Global::IsInLobby()) return ShowAlert("请返回大厅领取!");
  if (IsBoxClaimed(level)) return ShowAlert("已领取该礼包!");
  ZQ_LbHttpMsgReq::SendGetVipAwardReq(level);
  // Kept for OnGetBoxAward, which is given no level.
  getVipBoxIndex = level;
}

void ZQ_VipPanel::ShowVipBoxInfo(int level) {
  REPLACEABLE(this, level);
  const int64_t gold = AwardsOf(level).iLevelUpMax * Global::CLIENT_BET;
  vip_box_awardLabel->SetText(GlobalMethod::GetGoldNumString(gold, ","));
  // 99,999,999 still gets a width of 600, and 100,000,000 gets 800.
  vip_box_label_bg->SetWidth(gold <= kMostOnNarrowRibbon ? kNarrowRibbon : kWideRibbon);
  vip_box_level_Label->SetText(level);
  ShowPicture(*vip_box_spr, BoxPictureOf(level));
}

void ZQ_VipPanel::OnGetBoxAward() {
  REPLACEABLE(this);
  // 0 means that no box was asked for; Mark then changes nothing.
  if (getVipBoxIndex == 0) Log::Error("iviplevel:等级{}", getVipBoxIndex);
  Mark(Global::listVipGiftGet, getVipBoxIndex);
  level_up_eff->SetActive(false);
  UpdateVipBox();
  nowVipInfo->UpdateVipBox();
}
