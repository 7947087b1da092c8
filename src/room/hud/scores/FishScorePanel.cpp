/*
 * Shows one special fish's prize from its first blast to its payment. Settled blasts raise
 * iTotalGold through GetGoldOver, while AddTotalGoldPoint queues the payments that pop up one by
 * one, each starting or prolonging the roll of the displayed number toward that total. HidePanel
 * sends the panel to the killer's seat, and arrival leads through Hide to RemovePanel, which
 * raises the seat's counter. InitData and InitBombData must both have run before the first blast
 * is settled, and Init before either.
 */
#include "room/hud/scores/FishScorePanel.h"

#include <numeric>

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Random.h"
#include "engine/motion/WidgetTween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "models/room/ShownMoney.h"
#include "room/fish/FishDrops.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"
#include "room/hud/scores/ScoreParts.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/hud/scores/ZQ_BombFishSmallPanel.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "ui/kit/RollSounds.h"

using namespace score_parts;

namespace {

constexpr int kCoinsOfABlast = 10;
constexpr int kCoinsOfTheLastBlast = 15;
constexpr int kScreenMargin = 50;
constexpr int kNoCell = -1;

// Multiples of the bet
constexpr int kFirstGlowFrom = 1000;
// With a bet of 300, the first glow comes at 300,000 and gives way to the second at 600,000.
constexpr int kSecondGlowFrom = 2000;

// A roll takes more steps when many payments wait.
constexpr size_t kFewPayments = 10;
constexpr int kStepsOfARoll = 201;
constexpr int kStepsOfALongRoll = 301;

// Seconds
constexpr double kRollStep = 0.001;
// Counted anew from each payment that comes in, so a quick series starts popping up after its last
// one.
constexpr double kFirstPaymentAfter = 1.2;
constexpr double kBetweenPayments = 0.12;
constexpr float kNumbersFadeWithin = 1;
constexpr float kFlightAfter = 2.5f;
constexpr double kVanishAfter = 0.5;
constexpr double kVanishing = 0.6;

glm::ivec2 ScreenSize() { return {ZQ_GlobalData::GetScreenWidth(), ZQ_GlobalData::g_iFishBoardH}; }

}  // namespace

void FishScorePanel::Init() {
  REPLACEABLE(this);
  // A second run would add OnArrived again, and one arrival would then be handled twice.
  if (std::exchange(bInit, true)) return;
  money_num_lab = gameObject->Find<UILabel>("GoldNum");
  tweenPosition = gameObject->Get<PositionTween>();
  tweenPosition->finished.Add({this, &FishScorePanel::OnArrived});
  anim = gameObject->Get<ClipPlayer>();
  eff_tx_1 = gameObject->Find("bg/eff_tx_1");
  eff_tx_2 = gameObject->Find("bg/eff_tx_2");
  // Five columns get six steps, which leaves a free step at either edge for the random shift.
  xOffset = (ScreenSize().x - 2.f * kScreenMargin) / (posNumX + 1);
  yOffset = (ScreenSize().y - 2.f * kScreenMargin) / (posNumY + 1);
  std::iota(randomPosIndexs.begin(), randomPosIndexs.end(), 0);
}

void FishScorePanel::InitData(int iFishID, int addDepth, int deadPos, int fishType, int betValue, int fishMainId,
                              Ref<ZQ_BombFishPanel> bombFishPanel) {
  REPLACEABLE(this, iFishID, addDepth, deadPos, fishType, betValue, fishMainId, bombFishPanel);
  m_bombFishPanel = bombFishPanel;
  m_iFishID = iFishID;
  m_iAddDepth = addDepth;
  m_iDeadPos = deadPos;
  m_iFishType = fishType;
  m_iBetValue = betValue;
  mFishMainId = fishMainId;
  // If the killer is already gone, RemovePanel will leave the seat's counter alone.
  m_bHasLeaved = !ZQ_FishContain::m_instance->KillerOf(fishMainId, deadPos);
  FinalBomb = false;
  iTotalGold = falseGold_ = m_iShowMoney = m_iLastShowMoney = BombCount = 0;
  goldList.clear();

  tweenPosition->SetEnabled(false);
  gameObject->SetLocalPosition(startPos);
  gameObject->SetLocalScale(Vec3(1));
  // RemovePanel takes the same amount off again, so each InitData needs its RemovePanel or the
  // depth piles up.
  gameObject->Get<UIPanel>()->depth += addDepth;
  money_num_lab->SetText(0);
  ShowGlows(false, false);
  SetVisible(false);
}

void FishScorePanel::InitBombData(const std::vector<int>& bombValues) {
  REPLACEABLE(this, bombValues);
  m_listBombValue = bombValues;
}

void FishScorePanel::Show() {
  REPLACEABLE(this);
  SetVisible(true);
  anim->Play("eff_ui_js_cx");
}

void FishScorePanel::NoticeFinalBomb() {
  REPLACEABLE(this);
  FinalBomb = true;
}

void FishScorePanel::GetGoldOver(int goldCount) {
  REPLACEABLE(this, goldCount);
  // More fish than coins gives a negative number, for which GetRandomPosIndex returns no cells.
  const int coins = (FinalBomb ? kCoinsOfTheLastBlast : kCoinsOfABlast) - goldCount;
  for (const int cell : GetRandomPosIndex(coins)) SetPropInfo(cell);

  ++BombCount;
  if (HasTooManyBombs()) return;
  // With multiples 50, 80 and 70 at a bet of 100, the first two blasts add 5,000 and 8,000, and
  // the third sets the total to 20,000.
  if (BombCount < std::ssize(m_listBombValue)) {
    iTotalGold += GetBombValue();
  } else {  // exact, whatever was added for show
    iTotalGold = std::accumulate(m_listBombValue.begin(), m_listBombValue.end(), int64_t{0}) * m_iBetValue;
    falseGold_ = 0;
  }
}

int64_t FishScorePanel::GetBombValue() const {
  REPLACEABLE(this);
  // BombCount is one ahead of the index, so before the first blast there is nothing to read.
  if (BombCount == 0 || HasTooManyBombs()) return 0;
  return int64_t{m_listBombValue[BombCount - 1]} * m_iBetValue;
}

bool FishScorePanel::HasTooManyBombs() const {
  if (BombCount <= std::ssize(m_listBombValue)) return false;
  Log::Error("数据异常{} {}", BombCount, m_listBombValue.size());
  return true;
}

void FishScorePanel::SetTotalGold(int64_t value) {
  REPLACEABLE(this, value);
  iTotalGold = value;
}

// Counted twice, in the total and on its own, so that the last blast or Hide can take it out
// again.
void FishScorePanel::AddFalseGold(int goldNum) {
  REPLACEABLE(this, goldNum);
  iTotalGold += goldNum;
  falseGold_ += goldNum;
}

void FishScorePanel::CheckIsLeave(int leavePos) {
  REPLACEABLE(this, leavePos);
  if (leavePos == m_iDeadPos) m_bHasLeaved = true;
}

std::vector<int> FishScorePanel::GetRandomPosIndex(int posCount) {
  REPLACEABLE(this, posCount);
  std::vector<int> cells;
  for (int last = std::ssize(randomPosIndexs) - 1; std::ssize(cells) < posCount; --last) {
    // A shuffle from the end: the drawn cell moves behind the part still open to the draw, so one
    // call can't return it twice. The array stays a full permutation and needs no reset for the
    // next call.
    if (last >= 0) std::swap(randomPosIndexs[Random::Range(0, last + 1)], randomPosIndexs[last]);
    cells.push_back(last >= 0 ? randomPosIndexs[last] : kNoCell);
  }
  return cells;
}

// The coins of one of the room's ordinary fish, which pay nothing.
void FishScorePanel::SetPropInfo(int posIndex) const {
  REPLACEABLE(this, posIndex);
  fish_drops::ScatterCoins({.at = PlaceOfCell(posIndex), .seat = m_iDeadPos}, m_iBetValue, m_iFishID);
}

Vec3 FishScorePanel::PlaceOfCell(int posIndex) const {
  const glm::ivec2 reach = ScreenSize() / 2 - kScreenMargin;
  if (posIndex == kNoCell) return {Random::Range(-reach.x, reach.x), Random::Range(-reach.y, reach.y), 0};
  // Cell 7 lies in column 3 and row 2, both counted from one, and is then shifted by up to half a
  // step each way. On a screen 1300 wide the steps are 200 and the reach 600, so column 3 is the
  // middle.
  const float column = posIndex % posNumX + 1 + Random::Range(-0.5f, 0.5f);
  const float row = posIndex / posNumX + 1 + Random::Range(-0.5f, 0.5f);
  return {column * xOffset - reach.x, row * yOffset - reach.y, 0};
}

void FishScorePanel::AddTotalGoldPoint(int64_t gold, int64_t betValue) {
  REPLACEABLE(this, gold, betValue);
  goldList.push_back(gold * betValue);
  if (!isNeedShowAddGoldEffect) return;
  // The running timer is replaced, which starts the 1.2 s wait over.
  if (UpdateGold) CancelInvokeUpdate();
  UpdateGold = true;
  Repeat(&FishScorePanel::UpdateAddGold, kFirstPaymentAfter, kBetweenPayments);
}

void FishScorePanel::UpdateAddGold() {
  REPLACEABLE(this);
  if (!goldList.empty()) {
    PlayAddGoldEffect(goldList.front());
    // Comes before the erase, so the payment being shown still counts when ShowMoney chooses the
    // length of the roll.
    ShowMoney();
    goldList.erase(goldList.begin());
  }
  if (goldList.empty()) CancelInvokeUpdate();
}

void FishScorePanel::PlayAddGoldEffect(int64_t gold) {
  REPLACEABLE(this, gold);
  PlaySound("gold_appear");
  const Ref<GameObject> number = m_bombFishPanel->GetWinNumObj();
  number->Find<UILabel>("win_num/Label")->SetText(fmt::format("+{}", AsShown(gold)));
  number->SetLocalPosition(gameObject->LocalPosition() - startPos);  // the panel may be on its way to the seat
  number->SetActive(true);
  // A returned number has faded to zero. Without this, ReturnFadedNumbers would take it for
  // finished at once.
  m_arr_gold_widget.emplace_back(number->Find<UIWidget>("win_num"))->SetAlpha(1);
}

void FishScorePanel::CancelInvokeUpdate() {
  REPLACEABLE(this);
  UpdateGold = false;
  CancelLater(&FishScorePanel::UpdateAddGold);
  // The last number to pop up still has to fade, so collecting waits a second.
  TimerManager::GetInstance().AddEvent({this, &FishScorePanel::ReturnFadedNumbers}, kNumbersFadeWithin);
}

void FishScorePanel::ReturnFadedNumbers() {
  // Stops at the first number still visible. The younger ones behind it wait for a later call.
  while (!m_arr_gold_widget.empty() && m_arr_gold_widget.front()->Alpha() == 0) {
    // The list holds the inner widget, but the pool lent its parent.
    m_bombFishPanel->ReturnWinNumObj(m_arr_gold_widget.front()->gameObject->Parent());
    m_arr_gold_widget.erase(m_arr_gold_widget.begin());
  }
}

void FishScorePanel::ShowMoney() {
  REPLACEABLE(this);
  // Set before the early return, so a roll already under way also ends at the newest total.
  m_iRealMoneyNum = iTotalGold;
  if (m_iShowMoney >= iTotalGold) return;
  const int steps = goldList.size() <= kFewPayments ? kStepsOfARoll : kStepsOfALongRoll;
  // From 0 to 20,100 with few payments, each step is 100 and the roll takes 201 of them. At least
  // 1, or a small sum would never reach its end.
  m_iAddMoneyOnce = std::max<int64_t>((iTotalGold - m_iLastShowMoney) / steps, 1);
  // A roll that replaces another keeps its sound, so begin and end stay paired.
  if (!std::exchange(audioplay, true)) BeginRollSound();
  CancelLater(&FishScorePanel::AddMoney);
  Repeat(&FishScorePanel::AddMoney, 0, kRollStep);
  anim->Play("eff_ui_js_leijia");
}

void FishScorePanel::AddMoney() {
  REPLACEABLE(this);
  m_iShowMoney += m_iAddMoneyOnce;
  // The bet may be zero, which must not be divided by.
  const int64_t multiple = m_iBetValue == 0 ? 0 : m_iShowMoney / m_iBetValue;
  if (multiple >= kFirstGlowFrom) ShowGlows(multiple < kSecondGlowFrom, multiple >= kSecondGlowFrom);
  if (m_iShowMoney >= m_iRealMoneyNum) {
    // The last step may overshoot, so the number is set to the exact end.
    m_iLastShowMoney = m_iShowMoney = m_iRealMoneyNum;
    // This stops the current clip, so it has to come before the closing one is played.
    CancelInvokeUpdateMoney();
    anim->Play(BombCount < std::ssize(m_listBombValue) ? "eff_ui_js_js" : "eff_ui_js_js_final");
  }
  money_num_lab->SetText(Grouped(AsShown(m_iShowMoney)));
}

void FishScorePanel::CancelInvokeUpdateMoney() {
  REPLACEABLE(this);
  if (std::exchange(audioplay, false)) EndRollSound();
  CancelLater(&FishScorePanel::AddMoney);
  if (!anim->IsPlaying()) return;
  anim->Stop();
  // The clip is cut off wherever it was, so the panel's size is put back.
  gameObject->SetLocalScale(Vec3(1));
}

void FishScorePanel::ShowGlows(bool first, bool second) {
  if (eff_tx_1) eff_tx_1->SetActive(first);
  if (eff_tx_2) eff_tx_2->SetActive(second);
}

// A hidden panel would never arrive, and so never pay.
void FishScorePanel::HidePanel() {
  REPLACEABLE(this);
  if (!gameObject->ActiveSelf()) Show();
  tweenPosition->from = startPos;
  tweenPosition->to = ZQ_UIMediator::Instance()->ZhuanpanPanel()->PlaceBeyond(m_iDeadPos);
  tweenPosition->delay = kFlightAfter;
  tweenPosition->Replay();
}

void FishScorePanel::OnArrived() {
  ZQ_FishContain::m_instance->HandleSpecialFishShowEnd(m_iFishType, mFishMainId);
  // The seat is paid 1.1 s after arrival: half a second here, then the vanishing.
  Later(&FishScorePanel::Hide, kVanishAfter);
}

// What has not popped up by now would start the roll again in place of the vanishing.
void FishScorePanel::Hide() {
  REPLACEABLE(this);
  // Both stop before the vanishing clip starts, since ending a roll also stops the clip that is
  // playing.
  CancelInvokeUpdate();
  CancelInvokeUpdateMoney();
  // If the last blast was never settled, the total still holds gold added for show, which must not
  // be paid. Zeroing the amount keeps it from being taken off twice.
  iTotalGold -= std::exchange(falseGold_, 0);  // the answer to the last blast is late
  money_num_lab->SetText(Grouped(AsShown(iTotalGold)));
  anim->Play("eff_ui_js_xs");
  Later(&FishScorePanel::RemovePanel, kVanishing);
}

void FishScorePanel::RemovePanel() {
  REPLACEABLE(this);
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  CancelInvokeUpdate();
  gameObject->Get<UIPanel>()->depth -= m_iAddDepth;
  m_bombFishPanel->RemoveFishPanel(this);
  // Once the killer has left, the counter may belong to whoever took the seat. The small panel is
  // told in either case.
  if (!m_bHasLeaved) ui.AddMoneyOfSeat(m_iDeadPos, iTotalGold);
  ui.BombFishSmallPanel()->GetGold(iTotalGold, m_iDeadPos, m_iFishType);
  if (ui.IsOwnSeat(m_iDeadPos)) {
    // The multiple is the total over the bet, and a bet of zero counts as one.
    ui.BullPanel()->Display(m_iBetValue, m_iFishType, 0, iTotalGold / std::max(m_iBetValue, 1), false);
  }
}
