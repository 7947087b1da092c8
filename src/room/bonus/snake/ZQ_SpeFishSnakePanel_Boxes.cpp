// The treasure boxes, the score and the payment of the fly snake's game.

#include "app/sound/PlaySound.h"
#include "app/sound/Volumes.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/FishTypes.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/bonus/BonusEndings.h"
#include "room/bonus/snake/ZQ_SpeFishSnakePanel.h"
#include "room/bosses/PhaseEffects.h"
#include "room/hud/ZQ_UIMediator.h"
#include "ui/kit/PanelSounds.h"

namespace {

using Panel = ZQ_SpeFishSnakePanel;
using snake_board::steps;

// These are cell indices along the path, not amounts or counts. BoxOn looks them up, and the last
// cell is handled apart from them.
constexpr int kAdvanceBoxes[] = {2, 10, 14, 26};

// Seconds
constexpr double kHalo = 1.5;
constexpr double kUntilResult = 1.2;
constexpr float kCounting = 1;
constexpr double kUntilFinalScore = 0.8;
constexpr float kBeforePopUp = 1;

// The last cell is tested first and is the golden one. Of the others, cell 14 gives Advance and
// cell 15 gives Normal.
Panel::Box_Type BoxOn(int cell) {
  if (cell == snake_board::MAX_INDEX) return Panel::Golden;
  return std::ranges::count(kAdvanceBoxes, cell) > 0 ? Panel::Advance : Panel::Normal;
}

// The pictures are numbered from 1 and the enum from 0, so a closed Normal box is
// "qp_snake_imgbox01_n" and an open Golden one "qp_snake_imgbox03_open".
std::string PictureOf(Panel::Box_Type type, bool open) {
  return fmt::format("qp_snake_imgbox0{}_{}", type + 1, open ? "open" : "n");
}

}  // namespace

int ZQ_SpeFishSnakePanel::GetBoxCnt() const {
  REPLACEABLE(this);
  return snake_board::CountBoxes(m_randomPaths);
}

int ZQ_SpeFishSnakePanel::GetUpDownRandom(int iMin, int iMax) {
  REPLACEABLE(this, iMin, iMax);
  return Random::Range(iMin, iMax);
}

// The offsets cancel out, so they vary the single boxes without changing their sum: draws of 30
// and -50 make the third 20. For a count other than 1 to 3 the list is empty, and OpenBox then
// values each box at 0.
std::vector<int> ZQ_SpeFishSnakePanel::GetUpdownCoinList(int iGetBoxCnt) {
  REPLACEABLE(this, iGetBoxCnt);
  if (iGetBoxCnt == 1) return {0};
  if (iGetBoxCnt == 2) {
    const int first = GetUpDownRandom(-100, 100);
    return {first, -first};
  }
  if (iGetBoxCnt != 3) return {};
  const int first = GetUpDownRandom(-80, 80), second = GetUpDownRandom(-80, 80);
  return {first, second, -first - second};
}

void ZQ_SpeFishSnakePanel::OpenJumpBox() {
  REPLACEABLE(this);
  OpenBox(m_iJumpIndex);
}

// Opens the box on the cell the piece is heading for, but only once it has arrived there. The
// value goes into the running total at once, while the label catches up through the delayed count.
void ZQ_SpeFishSnakePanel::OpenBox(int iOffsetIndex) {
  REPLACEABLE(this, iOffsetIndex);
  result_num_lab->SetText("0");
  const int cell = m_iCurTotalStep;
  // A slide counts as an arrival whatever the index. Reading the flag also clears it, so it serves
  // for one call. Without a slide, only the hop whose index is one below the target cell passes,
  // such as index 6 for cell 7.
  const bool arrived = std::exchange(m_bSlide, false) || cell == iOffsetIndex + 1;
  if (!arrived || steps[cell] <= 0) return;

  box_type = BoxOn(cell);
  cells[cell].box->SetSpriteName(PictureOf(box_type, true));
  ++m_iGetBoxCnt;
  RestartEffect(gameObject->Find("panel_obj/resultObj/eff_halo"));
  Reschedule(&Panel::HideHalo, kHalo);
  const bool known = m_iGetBoxCnt <= std::ssize(m_upDownBets);
  // The step is a percentage of cUpDownCoin, and the counter has already been raised, hence the
  // -1. With 2000 coins, a step of 30 and an offset of -50 the box holds 600 - 50 = 550.
  m_iCurTotalBet = known ? m_upDownBets[m_iGetBoxCnt - 1] + kill.notice.cUpDownCoin * steps[cell] / 100 : 0;
  Log::Info("[OpenBox]step: {}, totalBet: {}", steps[cell], m_iCurTotalBet);
  m_bDisplayBox = true;
  PlaySound(box_type == Golden ? "golden_box" : "normal_box");
  resultBoxes[box_type]->SetVisible(true);
  resultBoxes[box_type]->SetAnimation(0, "animation", false);
  if (cell == snake_board::kNearTheEnd && m_iMaxCount > 0) Later(&Panel::SnakeHeadEff, snake_board::kSecondsToWake);
  Later(&Panel::DelayDisplayResultBet, kUntilResult);
  m_iCurTotalPoints += m_iCurTotalBet;
  Log::Info("[OpenBox]lastPoint: {}, totalPoint: {}", m_iLastTotalPoints, m_iCurTotalPoints);
  StartNumEff(m_iLastTotalPoints, m_iCurTotalPoints);
  // Set only after the count has been given its start, so that the next box counts on from this
  // total.
  m_iLastTotalPoints = m_iCurTotalPoints;
}

void ZQ_SpeFishSnakePanel::HideHalo() { ShowEffect(gameObject->Find("panel_obj/resultObj/eff_halo"), false); }

void ZQ_SpeFishSnakePanel::DelayDisplayResultBet() {
  REPLACEABLE(this);
  result_num_lab->SetText(m_iCurTotalBet);
  result_num_lab->SetVisible(true);
  result_num_lab->gameObject->Get<ScaleTween>()->Replay();
  result_num_lab->gameObject->Get<PositionTween>()->Replay();
}

// The score

void ZQ_SpeFishSnakePanel::StartNumEff(int iStartPoints, int iEndPoints) {
  REPLACEABLE(this, iStartPoints, iEndPoints);
  Tweens::Float(iStartPoints, iEndPoints, kCounting, {this, &Panel::OnNumEffUpdate})
      .SetDelay(1)
      .OnComplete({this, &Panel::OnNumEffEnd});
}

// The tween runs in fractions. The cast drops them, so the label shows whole points.
void ZQ_SpeFishSnakePanel::OnNumEffUpdate(float value) {
  REPLACEABLE(this, value);
  times_num_lab->SetText(static_cast<int>(value));
}

// This runs after the count of each box, but the closing effects wait until no rolls are left.
void ZQ_SpeFishSnakePanel::OnNumEffEnd() {
  REPLACEABLE(this);
  if (m_iMaxCount <= 0) Later(&Panel::BetTxtScaleEff, kUntilFinalScore);
}

// The size of the win is judged by the notice's total, not by the points counted on screen. A
// great win plays the second effect on top of the first.
void ZQ_SpeFishSnakePanel::BetTxtScaleEff() {
  REPLACEABLE(this);
  scale_obj->Get<ScaleTween>()->Replay();
  RestartEffect(gameObject->Find("panel_obj/decorate_obj/eff_qp_snake_bg"));
  const bool great = kill.notice.iTotalBet >= bonus_endings::kBigWinTotal;
  if (great) RestartEffect(gameObject->Find("panel_obj/decorate_obj/eff_qp_snake_bg01"));
  PlaySound(great ? "snake/snake_advance_result" : "snake/snake_result");
}

// Tracks are cleared before the setup pose is restored, so that an animation still on a track
// can't pose the box again.
void ZQ_SpeFishSnakePanel::ResetBoxSkeletonState() {
  REPLACEABLE(this);
  for (const Ref<SkeletonPlayer>& box : resultBoxes) {
    box->ClearTracks();
    box->SetToSetupPose();
    box->SetVisible(false);
  }
  result_num_lab->SetVisible(false);
}

void ZQ_SpeFishSnakePanel::ResetBoxSpr() {
  REPLACEABLE(this);
  for (int cell = 0; cell < std::ssize(cells); ++cell) {
    // Not every cell has a box sprite, so those without one are skipped.
    if (cells[cell].box) cells[cell].box->SetSpriteName(PictureOf(BoxOn(cell), false));
  }
}

// The end

void ZQ_SpeFishSnakePanel::HidePanel() {
  REPLACEABLE(this);
  // Delayed steps, such as a halo or a final score still to come, must not run on a panel that has
  // closed.
  CancelAllLater();
  ShowEffects({gameObject->Find("lott_obj/start_btn/eff_start/start_L"),
               gameObject->Find("lott_obj/start_btn/eff_start/start_r")},
              false);
  // Clearing the offsets and rolls doesn't touch the payment below, which is taken from the kill.
  m_upDownBets.clear();
  m_randomPaths.clear();
  RefreshData();
  PlayPanelCloseSound();
  LeaveScene();
  mIsPanelRunning = false;
}

void ZQ_SpeFishSnakePanel::RefreshData() {
  REPLACEABLE(this);
  Log::Info("AddPropGeneralInfo ZQ_SpeFishSnakePanel AddMoney");
  // The prize is the kill's total. The points that the boxes added up are for show and aren't read
  // here.
  bonus_endings::PayInCoins(kill.totalBet, kill.shotBet, kBeforePopUp);
  bonus_endings::TellNews(kill.totalBet, kill.shotBet, FishTypes::g_iFlySnakeFish);
  RestoreMusicVolume();
  room::Me().SendFlySnakeOpenPanelReq(kill.notice);
}
