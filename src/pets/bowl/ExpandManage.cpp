/*
 * Runs the purchase of the next bowl from price tag to result. RefreshData() finds the level that
 * unlocks it and its price; a press on the button goes through CheckExpand() and sends the
 * request. The outcome is then reported from outside: OnExpandFailed() brings the button back,
 * while success plays ShowExpandEff() step by step and ends in ShowExpandResult(), which resets
 * the show and refreshes the page.
 */
#include "pets/bowl/ExpandManage.h"

#include "app/sound/PlaySound.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "pets/bowl/ZQ_FPAquariumInfoPanel.h"
#include "pets/hud/PanelFrame.h"
#include "pets/hud/ZQ_FPAquariumPanel.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/GuideMessage.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

using pets::Me;

namespace {

enum EffectStep { kSparkle, kOpenLock };

}  // namespace

void ExpandManage::Init(GameObject& Obj) {
  Bind(Obj);
  SetEnable(false);
}

void ExpandManage::RefreshData() {
  ShowMoney();
  cur_capacity_lab->SetText(Me().m_iAquariumCapacity);
  m_iUnlockLev = ZQ_AquariumInfoProfiles::GetNextUnlockLevelByCapacity(Me().m_iAquariumCapacity);
  // Nothing is left to buy, so an open page sends the player to the bowl tab; a hidden one must
  // not switch tabs.
  if (m_iUnlockLev == 0 && m_obj->ActiveSelf()) {
    InsideMsgUtil::SendInsideMsg(ZQ_FPAquariumPanel::CALL_AQUARIUM_INFO_PANEL, ZQ_FPAquariumInfoPanel::kBowlTab);
  }
  const auto next = ZQ_AquariumInfoProfiles::GetAquariumInfoAttriByLevel(m_iUnlockLev);
  if (!next) return;
  m_iExpandPrice = next->iExpandPrice;
  unlock_lab->SetText(fmt::format("LV.{}解锁", m_iUnlockLev));
  next_capacity_lab->SetText(next->iCapacity);
  expand_price_lab->SetText(m_iExpandPrice);
  suo->SetAlpha(1);
  // Undoes what the opening clip left on the padlock, even if the clip was cut short.
  suo->gameObject->ResetLocal();
}

void ExpandManage::ShowMoney() { own_money_lab->SetText(Me().m_iFishMoney); }

PanelPiece::Clickables ExpandManage::GetColiderObj() const { return {expand_confirm_btn->gameObject}; }

bool ExpandManage::CheckClick(GameObject& go) {
  if (!go.Is(expand_confirm_btn)) return false;
  PlayButtonSound();
  TryExpand();
  return true;
}

bool ExpandManage::CheckExpand() const {
  if (Me().m_iAquariumLevel < m_iUnlockLev) {
    ShowBriefAlert(fmt::format("需要达到{}级才能扩容哦！", m_iUnlockLev));
    return false;
  }
  // The exact price is enough: with 150000 asked, 149999 is refused.
  if (Me().m_iFishMoney < m_iExpandPrice) {
    ShowBriefAlert(fmt::format("需要{}鱼币才能扩容哦！", m_iExpandPrice));
    return false;
  }
  return true;
}

void ExpandManage::TryExpand() {
  if (!CheckExpand()) return;
  // Hidden before sending, so a second press cannot send another request while this one is
  // pending.
  expand_spr->SetVisible(false);
  InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_EXPAND_REQ, AquariumExpandReqDef{});
}

void ExpandManage::OnExpandFailed() { expand_spr->SetVisible(true); }

int ExpandManage::ShowExpandEff() {
  PlaySound("FP_expand");
  if (m_iEffStep == kSparkle) {
    if (!m_effExpand) m_effExpand = pets::AddEffect("eff_UI_Kuorong_prefab", *lock_spr->gameObject->Parent());
    m_effExpand->SetActive(true);
  } else if (m_iEffStep == kOpenLock) {
    lock_spr->gameObject->Get<ClipPlayer>()->Play();
  }
  // Returns 1 after the sparkle and 2 after the lock; ShowExpandResult() must set the count back
  // to 0, or the next purchase would play neither.
  return ++m_iEffStep;
}

void ExpandManage::ShowExpandResult() {
  m_iEffStep = 0;
  const Action over{this, &ExpandManage::OnExpandEffOver};
  ShowAlert("恭喜解锁成功！", {.then = over, .seconds = kBriefAlertSeconds});
  m_effExpand->SetActive(false);
  RefreshData();
  expand_spr->SetVisible(true);
}

void ExpandManage::OnExpandEffOver() {
  if (Me().IsGuidedNewcomerWith(pets::kGuidedCapacity - 1)) pets::SendGuideMessage(pets::GuideMessage::BuyPetGuide);
  Me().StartShipGuideIfDue();
}
