/*
 * Slides the page between the sign view and the wheel view, and plays a spin whose result already
 * lies in m_newSignLottData. ChangePanel stores the chosen view in isAtWheel_, and the timed steps
 * read it from there, so they follow the latest choice. A round runs from Spin through ShowChoice
 * and ShowPrize to OnLottOver, and SkipSpin shortens the wait for ShowChoice.
 */
#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/WidgetTween.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/ZQ_LbMonthDailyNewSignPanel.h"
#include "trade/awards/ZQ_GetAwardPanel.h"

using namespace lobby;

namespace {

using Sign = ZQ_LbMonthDailyNewSignPanel;

constexpr const char* kWheelSource = "Turntable";
constexpr float kSlideSeconds = 0.3f;

}  // namespace

// Both views are on the same strip, which slides behind the page's window.
void Sign::ChangePanel(Vec3 to, bool isBack) {
  REPLACEABLE(this, to, isBack);
  isAtWheel_ = !isBack;
  gameObject->Get<UIPanel>()->clipping = true;
  PositionTween::Begin(*root_, kSlideSeconds, to);
  Reschedule(&Sign::ShowPictureOfView, kSlideSeconds / 2);
  // The view that comes in is shown before the slide and the one that goes out stays until
  // ShowSettledView, so both can be seen while the strip moves. Only the effects go off at once.
  if (isBack) {
    InWheel("turn_table/eff_zhuanpan/eff_zp_btn_ct")->SetActive(false);
    InWheel("turn_table/eff_zhuanpan_light")->SetActive(false);
    InWheel("fullProEff")->SetActive(false);
    InSign("")->SetActive(true);
  } else {
    if (std::exchange(m_isFirstOpen, false)) ResetEffects();
    InSign("bottom/cur_reward/Eff_zishen_glow02")->SetActive(false);
    InSign("fullProEff")->SetActive(false);
    InWheel("")->SetActive(true);
  }
  Reschedule(&Sign::ShowSettledView, kSlideSeconds);
  PlaySound("changePanel");
}

void Sign::ShowPictureOfView() { InSign("bg/pic_p")->SetActive(!isAtWheel_); }

// The page may have been opened anew during the slide, which then ends on the view that shows now.
void Sign::ShowSettledView() {
  gameObject->Get<UIPanel>()->clipping = false;
  InSign("")->SetActive(!isAtWheel_);
  InWheel("")->SetActive(isAtWheel_);
  if (!isAtWheel_) {
    InSign("bottom/cur_reward/Eff_zishen_glow02")->SetActive(true);
    InSign("fullProEff")->SetActive(CanSpin());
    return;
  }
  InWheel("turn_table/eff_zhuanpan_light")->SetActive(true);
  InWheel("fullProEff")->SetActive(CanSpin());
  InWheel("turn_table/eff_zhuanpan/eff_zp_btn_ct")->SetActive(CanSpin());
}

void Sign::Spin() {
  constexpr int kDegreesOfSlot = 36, kFirstSlot = 18, kCircle = 360, kFullTurns = 4;
  ++m_newSignInfoData.lottNum;
  // The old price is paid before the next one replaces it: with 50 points, a price of 10 and a
  // next price of 20, 40 points remain and the price becomes 20.
  m_newSignInfoData.awardPoint -= m_newSignInfoData.expendPoint;
  m_newSignInfoData.expendPoint = m_newSignLottData.expendPoint;
  ShowProgress();
  m_iAwardID = m_newSignLottData.propId;
  m_iAwardNum = m_newSignLottData.propNum;
  InWheel("turn_table/eff_zhuanpan/eff_zp_btn_dj")->SetActive(true);
  InWheel("skip_btn")->SetActive(true);

  // 18 is half a slot, which leads to a slot's middle: awardId 3 gives 18 - 108 = -90.
  m_iTargetAngle = kFirstSlot - kDegreesOfSlot * m_newSignLottData.awardId;
  // The second modulo lifts a negative remainder into 0 to 359. From -90 to a target of -18, -72
  // becomes 288, and the wheel ends at -90 - 288 - 1440 = -1818, which is -18 after five whole
  // turns.
  const int turn = ((m_iCurAngle - m_iTargetAngle) % kCircle + kCircle) % kCircle;
  const Ref<RotationTween> wheel = InWheel("turn_table/award_table_tex")->Get<RotationTween>();
  wheel->from = {0, 0, m_iCurAngle};
  wheel->to = {0, 0, m_iCurAngle - turn - kFullTurns * kCircle};
  wheel->Replay();
  MusicManage::PlayWithAudioSource(kWheelSource, "other/lobby_zhuanpan", ZQ_GlobalData::g_f2DEffVolum, false);
  phase_ = Phase::Spinning;
  Reschedule(&Sign::ShowChoice, 10);
}

void Sign::SkipSpin() {
  phase_ = Phase::Resting;
  const Ref<GameObject> wheel = InWheel("turn_table/award_table_tex");
  // The tween stops first, since it would otherwise go on turning the wheel away from the angle
  // set next.
  wheel->Get<RotationTween>()->SetEnabled(false);
  wheel->SetLocalEuler({0, 0, m_iTargetAngle});
  MusicManage::StopAudioSource(kWheelSource);
  Reschedule(&Sign::ShowChoice, 0.1);
}

void Sign::ShowChoice() {
  phase_ = Phase::Resting;
  InWheel("turn_table/eff_zhuanpan/eff_zp_btn_dj")->SetActive(false);
  InWheel("turn_table/eff_zhuanpan/eff_zp_zj")->SetActive(true);
  PlaySound("lb_matchresult");
  Later(&Sign::ShowPrize, 1);
}

void Sign::ShowPrize() {
  Lobby().GetAwardPanel()->Display({.awardId = {m_iAwardID}, .awardNum = {m_iAwardNum}}, {this, &Sign::OnLottOver});
}

void Sign::OnLottOver() {
  REPLACEABLE(this);
  InWheel("turn_table/eff_zhuanpan/eff_zp_zj")->SetActive(false);
  InWheel("turn_table/eff_zhuanpan/eff_zp_btn_dj")->SetActive(false);
  // Spin has already taken the price, so this asks whether another round can follow.
  InWheel("turn_table/eff_zhuanpan/eff_zp_btn_ct")->SetActive(CanSpin());
  InWheel("skip_btn")->SetActive(false);
  SetClickable(true);
}
