/*
 * Carries a prize wheel through one turn on behalf of the panels derived from it. The derived
 * panel sets m_bRotating and calls TurnTo; timers then lead to ShowChooseEff and ShowAwardInfo,
 * and OnLottOver puts the wheel back to waiting. Until OnLottOver, OnLottFail or TellNoSector
 * clears m_bRotating, IsBusy holds off further presses. Each step is rescheduled by its method, so
 * a step can be brought forward without running twice.
 */
#include "lobby/wheels/PrizeWheelPanel.h"

#include "app/sound/PlaySound.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

namespace {

constexpr int kFullTurns = 4 * 360;
constexpr double kSpinSeconds = 10;

}  // namespace

bool PrizeWheelPanel::StartWheel() {
  // A second run would append the labels again and break the match between label and sector index.
  if (std::exchange(bStarted, true)) return false;
  BasePanel::Start();
  for (int i = 0; i < kSectors; ++i)
    awardLabs.push_back(award_table_tex->gameObject->FindDeep(fmt::format("award_lab_{}", i))->Get<UILabel>());
  m_maskTween = mask->gameObject->Get<AlphaTween>();
  m_selfPanel = gameObject->Get<UIPanel>();
  m_awardTableTween = award_table_tex->gameObject->Get<RotationTween>();
  m_awardTableTween->SetEnabled(false);
  return true;
}

bool PrizeWheelPanel::IsBusy(int requestType) {
  return m_bRotating || ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(requestType) || IsPending(&PrizeWheelPanel::HidePanel);
}

void PrizeWheelPanel::ShowPanel() {
  REPLACEABLE(this);
  if (IsPending(&PrizeWheelPanel::HidePanel)) HidePanel();  // it was still closing
  m_selfPanel->SetAlpha(1);
  gameObject->SetLocalScale(Vec3(1));
  award_table_tex->gameObject->SetLocalEuler(Vec3(0));
  m_iCurAngle = 0;
  eff_wait->SetActive(true);
  eff_zhuanpan->SetActive(true);
  Show();
  m_maskTween->Replay();
  PlaySound("vip_lott_show");
}

void PrizeWheelPanel::HidePanel() {
  REPLACEABLE(this);
  CancelLater(&PrizeWheelPanel::HidePanel);
  Hide();
}

void PrizeWheelPanel::Close(double seconds) {
  PlayPanelCloseSound();
  // Until the delay is over, the pending HidePanel is what makes IsBusy true and lets ShowPanel
  // notice an unfinished close.
  Reschedule(&PrizeWheelPanel::HidePanel, seconds);
}

void PrizeWheelPanel::OnLottFail() {
  REPLACEABLE(this);
  m_bRotating = false;
}

void PrizeWheelPanel::TellNoSector() {
  m_bRotating = false;
  ShowBriefAlert("转盘启动失败！");
}

void PrizeWheelPanel::TurnTo(int angle) {
  m_iTargetAngle = angle;
  // Angles must lie above -360 and not above 0, so one added turn is enough. From -54 to -18 the
  // difference is -36, hence 324, and the end is -54 - 1440 - 324 = -1818, which is -18 after five
  // turns. The same angle again gives just the four full turns.
  int distance = m_iCurAngle - angle;
  if (distance < 0) distance += 360;
  eff_wait->SetActive(false);
  eff_choujiang->SetActive(true);
  m_awardTableTween->from = Vec3(0, 0, m_iCurAngle);
  m_awardTableTween->to = Vec3(0, 0, m_iCurAngle - kFullTurns - distance);
  m_awardTableTween->SetEnabled(true);
  m_awardTableTween->Replay();
  ShowResultAfter(kSpinSeconds);
}

void PrizeWheelPanel::ShowResultAfter(double seconds) { Reschedule(&PrizeWheelPanel::ShowChooseEff, seconds); }

void PrizeWheelPanel::ShowAwardAfter(double seconds) { Reschedule(&PrizeWheelPanel::ShowAwardInfo, seconds); }

void PrizeWheelPanel::ShowChooseEff() {
  REPLACEABLE(this);
  // The next turn starts from where this one came to rest.
  m_iCurAngle = m_iTargetAngle;
  eff_choujiang->SetActive(false);
  eff_xuanzhong->SetActive(true);
  PlaySound("lb_matchresult");
}

void PrizeWheelPanel::OnLottOver() {
  REPLACEABLE(this);
  eff_xuanzhong->SetActive(false);
  eff_wait->SetActive(true);
  m_bRotating = false;
}
