/*
 * Counts a kill's total up in blows on a combo label, then sends the label to the winner's seat
 * and has the wheel pay. ShowPanel takes the total and splits it into lists of small and big
 * blows, which AddSmall and AddBig use up from outside, one per call. An AddBig with a positive
 * delay starts the closing chain: ShowFinalBlow, StopFinal, Finish, OnMoveFinished and
 * ShowZhuanPan, linked by timers and a tween. While unpaid_ is set a payment is still due, and
 * StopAll clears it along with the pending steps.
 */
#include "room/bosses/bulldemon/ZQ_MagicCattlePanel.h"

#include <algorithm>
#include <functional>

#include "app/effects/EffectData.h"
#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "app/util/GlobalMethod.h"
#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "room/bonus/BonusEndings.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "ui/kit/RollSounds.h"
#include "ui/widgets/UILabelNumberAni.h"

using Common::UITool::UILabelNumberAni;

namespace {

using Panel = ZQ_MagicCattlePanel;

const std::string kCombo = "连击x";

constexpr int kBlowsSplitAgain = 2;  // the two greatest, into the small ones
constexpr float kLongFinalBlow = 2;
constexpr float kSecondsToMiddle = 0.4f;
constexpr float kSizeInMiddle = 2;
constexpr double kTotalStays = 3;
constexpr double kBeforeHiding = 0.5;
constexpr double kBeforePayment = 1.1;

// Into parts between half and one and a half times the average.
std::vector<int> SplitAbout(int total, int parts) {
  // For 1000 in 6 parts the bounds are 83 and 250 around an average of 167. The upper product is
  // taken in 64 bits, as three times a large total may not fit an int.
  return GlobalMethod::RandomSplit(total, parts, total / (2 * parts), int64_t{3} * total / (2 * parts), 1);
}

}  // namespace

void ZQ_MagicCattlePanel::Start() {
  REPLACEABLE(this);
  // A second run would take the label's present place for startPos, even in mid-flight, and hide a
  // panel in use.
  if (mBaseStarted) return;
  BasePanel::Start();
  node_jinbi = gameObject->Find("root/node_jinbi");
  m_aniTop = node_jinbi->Get<ClipPlayer>();
  m_aniLabel = lianji_lab->gameObject->Get<ClipPlayer>();
  tweenScale = lianji_lab->gameObject->Get<ScaleTween>();
  tweenPosition = lianji_lab->gameObject->Get<PositionTween>();
  startPos = lianji_lab->gameObject->LocalPosition();
  if (const auto asset = AssetsUtil::GetAsset<CurveAssets>("PopUp_asset")) {
    popUpAnimationCurve = asset->GetAnimationCurve();
  }
  gameObject->SetActive(false);
}

void ZQ_MagicCattlePanel::OnDestroy() {
  // At shutdown the sound manager may be gone before the panel.
  if (SoundManager::CheckInstance()) StopMusic();
  BasePanel::OnDestroy();
}

void ZQ_MagicCattlePanel::ShowPanel(int totalBet, int shotBet, int smallNum, int bigNum, int displayPos, int fishType) {
  REPLACEABLE(this, totalBet, shotBet, smallNum, bigNum, displayPos, fishType);
  // The earlier win must be paid before the fields below are overwritten, since the payment reads
  // its total, bet and seat from them.
  if (unpaid_) ShowZhuanPan();
  unpaid_ = true;
  mTotalBet = totalBet;
  mShotBet = shotBet;
  mSmallNum = smallNum;
  mBigNum = bigNum;
  m_iDisplayPos = displayPos;
  m_iFishType = fishType;
  mComboNum = 0;
  RefreshCombonum();
  Show();
  SplitIntoBlows();
  StopAni();
  // An earlier final blow may have left the label in the middle or at a seat.
  lianji_lab->gameObject->SetLocalPosition(startPos);
  m_aniTop->Stop();
  node_jinbi->SetLocalScale(Vec3(1));
}

// For 1000 with 4 big blows, six parts might be 100, 120, 150, 180, 200 and 250. The two greatest,
// 450 together, are split again into the small blows, and the other four, 550, stay big. Both
// lists still add up to 1000.
void ZQ_MagicCattlePanel::SplitIntoBlows() {
  mBigIndex = mSmallIndex = 0;
  mBigList = SplitAbout(mTotalBet, mBigNum + kBlowsSplitAgain);
  int forSmall = 0;
  for (int i = 0; i < kBlowsSplitAgain; ++i) {
    const auto greatest = std::ranges::max_element(mBigList);
    forSmall += *greatest;
    mBigList.erase(greatest);
  }
  mSmallList = SplitAbout(forSmall, mSmallNum);
}

void ZQ_MagicCattlePanel::RefreshCombonum() {
  REPLACEABLE(this);
  // A roll still running would write over the texts set below, so it is ended first.
  Roll(0);
  const int64_t gold = int64_t{ZQ_GlobalData::CLIENT_BET} * mShotBet * mComboNum;
  lianji_lab->SetText(kCombo + std::to_string(mComboNum));
  zi_niumo->SetText(GlobalMethod::GetGoldNumString(gold, "，"));
}

// One of no length ends the roll before it.
void ZQ_MagicCattlePanel::Roll(float seconds) {
  UILabelNumberAni::Add(*lianji_lab, mComboNum, seconds, false, kCombo);
  UILabelNumberAni::Add(*zi_niumo, int64_t{ZQ_GlobalData::CLIENT_BET} * mShotBet * mComboNum, seconds, true);
}

void ZQ_MagicCattlePanel::AddSmall(float delay) {
  REPLACEABLE(this, delay);
  // Calls beyond the list are ignored, so the count can't exceed the total.
  if (mSmallIndex >= std::ssize(mSmallList)) return;
  mComboNum += mSmallList[mSmallIndex++];
  BeginRollSound();
  m_aniLabel->Replay("magic_cattle_small_combo");
  // The delay is also the length of the roll, so clip and sound stop as the numbers arrive.
  // Rescheduling keeps the stop of an earlier blow from cutting this one short.
  Reschedule(&Panel::StopAni, delay);
  Roll(delay);
}

void ZQ_MagicCattlePanel::AddBig(float delay) {
  REPLACEABLE(this, delay);
  if (mBigIndex >= std::ssize(mBigList)) return;
  mComboNum += mBigList[mBigIndex++];
  // The sign of the delay picks the kind of blow: above 0 it is the final one and rolls for that
  // many seconds; at 0 or below the new count appears at once, with a different clip for negative
  // values.
  if (delay > 0) return ShowFinalBlow(delay);
  m_aniLabel->Replay(delay < 0 ? "magic_cattle_big_small_combo" : "magic_cattle_big_combo");
  PlaySound("com_number_roll_stop_a_M");
  RefreshCombonum();
}

void ZQ_MagicCattlePanel::ShowFinalBlow(float seconds) {
  if (seconds > kLongFinalBlow) PlaySound("NMW_GOLD");
  // A stop left over from a small blow would set the label back to size 1 while it grows.
  CancelLater(&Panel::StopAni);
  GameObject& label = *lianji_lab->gameObject;
  const Tween growing = Tweens::Scale(label, Vec3(kSizeInMiddle), kSecondsToMiddle);
  Tweens::LocalMove(label, Vec3(0), kSecondsToMiddle).SetEase(Ease::InOutSine);
  if (popUpAnimationCurve) growing.SetCurve(popUpAnimationCurve);
  Later(&Panel::StopFinal, seconds);
  m_aniLabel->Replay("magic_cattle_big_combo_loop");
  Roll(seconds);
  BeginRollSound();
}

void ZQ_MagicCattlePanel::StopMusic() {
  REPLACEABLE(this);
  StopRollSound();
}

// The closing steps

void ZQ_MagicCattlePanel::StopAni() {
  REPLACEABLE(this);
  m_aniLabel->Stop();
  lianji_lab->gameObject->SetLocalScale(Vec3(1));
  StopMusic();
}

void ZQ_MagicCattlePanel::StopFinal() {
  REPLACEABLE(this);
  StopMusic();
  m_aniLabel->Replay("magic_cattle_lianji_xs");
  m_aniTop->Replay("magic_cattle_xs");
  Later(&Panel::Finish, kTotalStays);
}

void ZQ_MagicCattlePanel::Finish() {
  REPLACEABLE(this);
  tweenScale->Replay();
  // Starts from the middle, where ShowFinalBlow moved the label.
  tweenPosition->from = Vec3(0);
  tweenPosition->to = ZQ_UIMediator::Instance()->ZhuanpanPanel()->PlaceBeyond(m_iDisplayPos);
  tweenPosition->finished.Set({this, &Panel::OnMoveFinished});
  tweenPosition->Replay();
}

void ZQ_MagicCattlePanel::OnMoveFinished() {
  REPLACEABLE(this);
  // Leaves the hiding clip 0.6 seconds before ShowZhuanPan stops everything.
  Later(&Panel::HidePanel, kBeforeHiding);
  Later(&Panel::ShowZhuanPan, kBeforePayment);
}

void ZQ_MagicCattlePanel::HidePanel() {
  REPLACEABLE(this);
  m_aniLabel->Replay("magic_cattle_xs");
}

void ZQ_MagicCattlePanel::ShowZhuanPan() {
  REPLACEABLE(this);
  // Stopping first clears unpaid_, so a callback that opens the panel again doesn't pay this win
  // twice. The total and seat survive it for the payment.
  StopAll();
  bonus_endings::PayWithWheel(mTotalBet, mShotBet, m_iDisplayPos, m_iFishType);
  // CallBack is emptied before it runs, so it isn't called again for a later win and may set a new
  // one itself.
  std::exchange(CallBack, {})();
}

// Ends the show without the wheel when the winner leaves. Other seats, and a win already paid, are
// ignored.
void ZQ_MagicCattlePanel::RemovePlayer(int seat) {
  REPLACEABLE(this, seat);
  if (seat != m_iDisplayPos || !unpaid_) return;
  StopAll();
  std::exchange(CallBack, {})();
}

void ZQ_MagicCattlePanel::StopAll() {
  unpaid_ = false;
  CancelAllLater();
  Tweens::Kill(lianji_lab->gameObject);
  // Left enabled, the flight could still finish and schedule the payment anew.
  tweenPosition->SetEnabled(false);
  tweenScale->SetEnabled(false);
  StopMusic();
  Hide();
}
