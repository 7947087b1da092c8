/*
 * Shows the row of login awards and hands over today's when the player clicks it or the button.
 * Init fills in the days, ShowPanel marks the past ones and animates today's, and OnClick starts
 * the coins, adds the award to the player model and leaves. Two seconds later CheckShipTask begins
 * to look for a moment to open the ship's order.
 */
#include "pets/awards/ZQ_FPContinousLoginPanel.h"

#include "app/sound/PlaySound.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/InsideMsgUtil.h"
#include "pets/awards/ZQ_FPDropPanel.h"
#include "pets/hud/PanelFrame.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/ship/ZQ_FPShipTaskEntryPanel.h"
#include "ui/framework/BindWidgets.h"

using pets::Me;

namespace {

using Panel = ZQ_FPContinousLoginPanel;

constexpr double kFirstJump = 0.5;
constexpr double kBetweenJumps = 1.5;
constexpr double kUntilTheShip = 2;

}  // namespace

void Panel::AwardInfo::Init(GameObject& obj, int iIndex) {
  m_obj = &obj;
  m_iIndex = iIndex;
  m_tween = obj.Get<ScaleTween>();
  BindWidgets(*this, obj);
}

void Panel::AwardInfo::SetAwardInfo(int iAwardId, int iAwardNum) {
  m_iAwardId = iAwardId;
  m_iAwardNum = iAwardNum;
  award_spr->SetSpriteName(pets::PropSprite(iAwardId));
  award_lab->SetText(iAwardNum);
}

void Panel::AwardInfo::SetMarkEnable(bool enable) { already_receive_spr->SetVisible(enable); }

void Panel::AwardInfo::SetShowTween(bool show) {
  m_tween->SetEnabled(show);
  // Back to the starting scale, so a day whose tween is stopped midway doesn't stay at an odd
  // size.
  m_obj->SetLocalScale(m_tween->from);
}

void ZQ_FPContinousLoginPanel::Start() {
  if (!StartOnce(Grow{0.2f, kLinear, 0.01f}, Fade{0.2f})) return;
  for (int day = 0; day < pets::kLoginDays; ++day) {
    // Objects are numbered from 1 and indices from 0, so awardInfo1 has index 0.
    m_lisAwardInfos[day].Init(*gameObject->Find(fmt::format("continousLogin/awardInfo{}", day + 1)), day);
    AddClick(m_lisAwardInfos[day].m_obj);
  }
  Hide();
}

void ZQ_FPContinousLoginPanel::Init(const std::vector<FishPetPropInfoDef>& lisAwards) {
  for (AwardInfo& day : m_lisAwardInfos) {
    const auto [id, count] = ItemAt(lisAwards, day.m_iIndex);
    day.SetAwardInfo(id, count);
  }
}

Panel::AwardInfo& ZQ_FPContinousLoginPanel::Today() {
  // Keeps the index within the array: a count of 9 gives 6, the last day.
  return m_lisAwardInfos[std::clamp(Me().m_iContinueLoginNum, 0, pets::kLoginDays - 1)];
}

void ZQ_FPContinousLoginPanel::ShowPanel(Action received) {
  received_ = received;
  for (AwardInfo& day : m_lisAwardInfos) {
    // With a login number of 2, the first two days get the mark and the third gets the tween.
    day.SetMarkEnable(day.m_iIndex < Today().m_iIndex);
    day.SetShowTween(&day == &Today());
  }
  EnterScene();
  // Showing the panel again must not leave an earlier round of jump sounds running beside the new
  // one.
  CancelLater(&Panel::PlayJumpSound);
  Repeat(&Panel::PlayJumpSound, kFirstJump, kBetweenJumps);
}

void ZQ_FPContinousLoginPanel::PlayJumpSound() { PlaySound("continous_login_jump"); }

// A panel that is leaving takes no clicks, so the award is added once.
void ZQ_FPContinousLoginPanel::OnClick(GameObject& pressed) {
  const AwardInfo& today = Today();
  if (m_status != ALREADY_ENTER_SCREEN || (!pressed.Is(receive_btn) && !pressed.Is(today.m_obj))) return;
  ZQ_FPDropPanel::m_instance->AddProp(today.m_obj->LocalPosition(), pets::kGold, today.m_iAwardNum);
  LeaveScene();
  Me().AddFishPetProp(today.GetAwardPropInfo());
  Later(&Panel::CheckShipTask, kUntilTheShip);
  CancelLater(&Panel::PlayJumpSound);
  // Emptied before it is called, so the callback runs once and may itself set another through
  // ShowPanel.
  std::exchange(received_, {})();
}

void ZQ_FPContinousLoginPanel::CheckShipTask() {
  // Asked anew on every round, so the waiting ends for good once the ship is no longer in.
  if (!Me().m_aquariumShipTaskInfo.IsShipIn()) return;
  const bool busy = Me().IsVisiting() || Me().m_bShowRank || UIBackdrop::CoversScene();
  // While the player visits, looks at the ranking or has a window over the scene, the check puts
  // itself off by another two seconds.
  if (busy) return Later(&Panel::CheckShipTask, kUntilTheShip);
  InsideMsgUtil::SendInsideMsg(ZQ_FPShipTaskEntryPanel::CALL_AQUARIUM_SHIP_TASK_PANEL);
}
