/*
 * Stages the jackpot draw from the prize list to the payout. The answer to SendOpenTurnTable fills
 * the prize labels and shows the panel. The answer to a draw goes to GetLottMsg, which stores the
 * result, finds the slot and starts a chain of delayed steps: spin, winning effect, then the
 * hand-over, which for a pool waits behind a counted-up celebration. The steps take no arguments
 * but share jackpotLottInfo, lWinMoney and index, so these must keep the current draw until
 * HandOver has run.
 */
#include "room/jackpot/ZQ_JackpotTurnTablePanel.h"

#include "app/effects/EffectData.h"
#include "app/sound/PlaySound.h"
#include "app/util/GlobalMethod.h"
#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Random.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "net/session/GDUtil.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"
#include "room/jackpot/ZQ_JackpotLottSmallPanel.h"
#include "room/jackpot/ZQ_JackpotRecordPanel.h"
#include "room/jackpot/ZQ_JackpotRulePanel.h"
#include "room/jackpot/ZQ_JackpotTopPanel.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "ui/dialogs/ShowAlert.h"

using Global = ZQ_GlobalData;

namespace {

constexpr int kPrizeWin = 0;  // the win type of a prize; those above it are the pools

// Seconds
constexpr double kBeforeSpin = 1;
constexpr float kSpin = 10;
constexpr double kBeforeFanfare = 1;
constexpr double kBeforeAward = 1.5;
constexpr double kBeforePoolCount = 1.4;
constexpr double kPoolShow = 7;
constexpr double kLeaving = 0.7;

ZQ_UIMediator& Ui() { return *ZQ_UIMediator::Instance(); }

// Fills in nothing but the player's own seat, which is all that the wheel's requests carry.
template <class Request>
void Send(int type) {
  room::Send(type, Request{.cPos = room::OwnSeat()});
}

}  // namespace

void ZQ_JackpotTurnTablePanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  FindParts();
  turntable->duration = kSpin;
  // The tween rests until StartTurn replays it, and its finished callback is what carries the
  // chain on after the spin.
  turntable->SetEnabled(false);
  turntable->finished.Set({this, &ZQ_JackpotTurnTablePanel::ShowFinished});
  Hide();
}

// Must run before the turntable is touched in Start. The pool labels are listed as minor, major,
// grand, since UpdateJackpotNum picks them by that index.
void ZQ_JackpotTurnTablePanel::FindParts() {
  const Ref<GameObject> wheel = gameObject->Find("content/zp/zp2/turntable");
  turntable = wheel->Get<RotationTween>();
  curves = wheel->Get<AnimationCurveList>()->curves;
  for (int i = 0; i < kPrizes; ++i) labels[i] = wheel->Find<UILabel>(fmt::format("award{}/Label_num", i));
  jackpotLabels = {minor_text, major_text, grand_text};
  award_eff_small = gameObject->Find("content/zp/zp2/eff_zhuanpan/eff_zp_zj_2");
  award_eff_big = gameObject->Find("content/zp/zp2/eff_zhuanpan/eff_zp_zj_1");
  award_eff_lott = gameObject->Find("content/zp/zp2/eff_zhuanpan/eff_zp_btn_dj");
  award_eff = gameObject->Find("eff_cs");
  win_num = award_eff->Find<UILabel>("num/win_num/win_num");
  skeAni = award_eff->GetBelow<SkeletonPlayer>(Search::All);
}

void ZQ_JackpotTurnTablePanel::SendOpenTurnTable() {
  REPLACEABLE(this);
  Send<ServerJackpotLottItemReq>(ZQ_GameUdpMsgType::UDP_SERVER_JACKPOT_LOTT_ITEM_REQ);
}

void ZQ_JackpotTurnTablePanel::OnReceiveRewardInfo(const ServerJackpotLottItemRes& prizes) {
  REPLACEABLE(this, prizes);
  ShowPrizes(prizes.iLottMoneyNums);
  Show();
}

// The labels show the amounts times CLIENT_BET, but iLottMoneyNums keeps them unmultiplied,
// because FindSlot compares them with lWinMoney.
void ZQ_JackpotTurnTablePanel::ShowPrizes(const std::array<int32_t, kPrizes>& amounts) {
  iLottMoneyNums = amounts;
  for (int i = 0; i < kPrizes; ++i) {
    labels[i]->SetText(Stringutil::GetNumText(amounts[i] * Global::CLIENT_BET, true));
  }
}

void ZQ_JackpotTurnTablePanel::Show() {
  REPLACEABLE(this);
  BasePanel::Show();
  gameObject->Get<ClipPlayer>()->Replay("eff_JackpotTurntable_cx");
  PlaySound("star");
  for (const auto& effect : {award_eff_small, award_eff_big, award_eff_lott, award_eff}) effect->SetActive(false);
}

void ZQ_JackpotTurnTablePanel::UpdateJackpotNum(int index, int64_t num) {
  REPLACEABLE(this, index, num);
  jackpotLabels.at(index)->SetText(GlobalMethod::GetGoldNumString(num * Global::CLIENT_BET, "，"));
}

void ZQ_JackpotTurnTablePanel::RefreshJackpotProgress(float progress) {
  REPLACEABLE(this, progress);
  lott_progress->SetFillAmount(progress);
  // Rounding down keeps the label from reading 100% early: 0.999 gives 99%.
  lott_progress_lab->SetText(fmt::format("{}%", static_cast<int>(std::floor(progress * 100))));
}

void ZQ_JackpotTurnTablePanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  // A press is dropped while a draw plays or the panel is leaving, so the wheel can't be closed or
  // drawn again in mid-spin.
  if (onTurnTable || IsClosing()) return;
  if (go.Is(btn_record)) {
    Ui().JackpotRecordPanel()->ShowRecord();
  } else if (go.Is(btn_ask)) {
    Ui().JackpotRulePanel()->Show();
  } else if (go.Is(btn_close)) {
    PlayHide();
  } else if (go.Is(btn_lott)) {
    Draw();
  }
}

void ZQ_JackpotTurnTablePanel::Draw() {
  // The top panel holds the player's progress, so it decides whether a request goes out at all.
  // The wheel doesn't move here; it waits for GetLottMsg.
  if (!Ui().JackpotTopPanel()->CanLottey()) {
    ShowAlert("您的财神转盘进度不足哦，请稍后再试。");
    return;
  }
  award_eff_lott->Restart();
  Send<ServerJackpotLottReq>(ZQ_GameUdpMsgType::UDP_SERVER_JACKPOT_LOTT_REQ);
  PlaySound("Click");
}

void ZQ_JackpotTurnTablePanel::GetLottMsg(const ServerJackpotLottRes& res) {
  REPLACEABLE(this, res);
  // Show comes first because it switches off the effects and replays the opening clip, which would
  // spoil a draw already under way.
  if (IsClosing() || !gameObject->ActiveSelf()) Show();  // it was closed before the answer came
  onTurnTable = true;
  jackpotLottInfo = res;
  lWinMoney = res.lWinMoney;
  Ui().JackpotTopPanel()->RefreshLottMsg(res);
  FindSlot();
  // A win type above the three pools lands here: type 4 gives 6 + 4 - 1 = 9, which is logged and
  // turned into 8, the last slot that angles has.
  if (index >= kSlots) {
    Log::Error("奖池错误");
    index = kSlots - 1;
  }
  Later(&ZQ_JackpotTurnTablePanel::StartTurn, kBeforeSpin);
}

// A prize may have been raised by the player's bonus.
void ZQ_JackpotTurnTablePanel::FindSlot() {
  const int winType = jackpotLottInfo.cWinType;
  if (winType != kPrizeWin) {
    // Pools follow the six prizes, so win types 1, 2 and 3 become slots 6, 7 and 8.
    index = kPrizes + winType - 1;
    return;
  }
  ShowPrizes(jackpotLottInfo.iLottMoneyNums);
  const int percent = 100 + Global::GetJackpotTurnAddPercent();
  // The win is matched with and without the bonus: at 20 percent, a listed 50 matches a win of 60
  // or of 50. With equal amounts the first slot is taken. The 64-bit parameter keeps the product
  // from overflowing.
  const auto won = std::ranges::find_if(
      iLottMoneyNums, [&](int64_t amount) { return amount * percent / 100 == lWinMoney || amount == lWinMoney; });
  if (won == iLottMoneyNums.end()) return Log::Error("can't not find gold{}", lWinMoney);
  index = won - iLottMoneyNums.begin();
  if (jackpotLottInfo.lJPMoney != 0) Log::Error("{}不为0", jackpotLottInfo.lJPMoney);
}

void ZQ_JackpotTurnTablePanel::StartTurn() {
  REPLACEABLE(this);
  constexpr float kTurns = 6 * 360;
  constexpr int kLeastSpring = 20, kMostSpring = 40;
  PlaySound("Roll");
  springbackNum = Random::Range(kLeastSpring, kMostSpring);
  // An odd number takes the first curve and an even one the second, so the list needs at least two
  // entries.
  turntable->curve = curves.at(springbackNum % 2 == 1 ? 0 : 1);
  // Starts from where the last spin left the wheel, so that it doesn't jump. The target lies six
  // full turns below the slot's angle: slot 0 ends at -80 - 2160 = -2240 degrees, which looks the
  // same as -80.
  turntable->from = {0, 0, turntable->gameObject->LocalEuler().z};
  turntable->to = {0, 0, angles.at(index) - kTurns};
  turntable->Replay();
}

void ZQ_JackpotTurnTablePanel::ShowFinished() {
  REPLACEABLE(this);
  const bool hasWonPool = jackpotLottInfo.cWinType != kPrizeWin;
  (hasWonPool ? award_eff_small : award_eff_big)->SetActive(true);
  m_iRealMoneyNum = lWinMoney;
  PlaySound("Stop");
  // The fanfare and the award step are both timed from the stop of the wheel, so the fanfare at 1
  // second sounds half a second before the award step at 1.5.
  if (hasWonPool) Later({this, [] { PlaySound("wheel_caishen"); }}, kBeforeFanfare);
  Later(&ZQ_JackpotTurnTablePanel::ShowAwardEff, kBeforeAward);
}

void ZQ_JackpotTurnTablePanel::ShowAwardEff() {
  REPLACEABLE(this);
  // The buttons work again from here on, before the pool's celebration rather than after it.
  onTurnTable = false;
  jackpotLottInfo.cWinType == kPrizeWin ? HandOver() : CelebratePool();
}

void ZQ_JackpotTurnTablePanel::CelebratePool() {
  award_eff->SetActive(true);
  win_num->SetText("0");
  skeAni->gameObject->SetActive(false);
  Ui().JackpotTopPanel()->RefreshIndex = ZQ_JackpotTopPanel::kShowNext;
  // Both delays run from this moment. The count starts at 1.4 seconds and the hand-over comes at
  // 7, which leaves 5.6 seconds for counting.
  Later({this, &ZQ_JackpotTurnTablePanel::CountPool}, kBeforePoolCount);
  Later({this, &ZQ_JackpotTurnTablePanel::HandOver}, kPoolShow);
}

void ZQ_JackpotTurnTablePanel::CountPool() {
  constexpr int64_t kSteps = 301;  // five seconds, which the show leaves it
  constexpr double kStep = 1 / 60.0;
  skeAni->gameObject->SetActive(true);
  skeAni->SetAnimation(0, "animation", false);
  m_iShowMoney = 0;
  // A win of 3010 climbs by 10 in 301 steps, about five seconds at 60 a second. The least step of
  // 1 keeps a win below 301 from standing still at zero.
  m_iAddMoneyOnce = std::max<int64_t>(m_iRealMoneyNum / kSteps, 1);
  CancelLater(&ZQ_JackpotTurnTablePanel::AddWinNum);
  Repeat(&ZQ_JackpotTurnTablePanel::AddWinNum, 0, kStep);
}

void ZQ_JackpotTurnTablePanel::AddWinNum() {
  REPLACEABLE(this);
  // Capping the sum makes the count end on the exact win even when the step doesn't divide it.
  // Reaching the win cancels the repeat.
  m_iShowMoney = std::min(m_iShowMoney + m_iAddMoneyOnce, m_iRealMoneyNum);
  if (m_iShowMoney >= m_iRealMoneyNum) CancelLater(&ZQ_JackpotTurnTablePanel::AddWinNum);
  win_num->SetText(std::to_string(m_iShowMoney * Global::CLIENT_BET));
}

// The common end for prizes and pools. The money is added to the player's node before the pop-up
// shows it, and only a pool is announced on the bull panel.
void ZQ_JackpotTurnTablePanel::HandOver() {
  const Ref<ZQ_GamePlayerNode> me = GDUtil::GamePlayerNode();
  const int winType = jackpotLottInfo.cWinType;
  award_eff->SetActive(false);
  me->AddMoney(lWinMoney);  // its counter rises when the pop-up's coins land
  Ui().GetAwardPanel()->Display({.addPercentSkillType = kBonusJackpotWheel,
                                 .addPercent = Global::GetJackpotTurnAddPercent(),
                                 .awardId = {ZQ_PropManage::g_iVoskPoint},
                                 .awardNum = {static_cast<int>(lWinMoney)}});
  PlayHide();
  if (winType != kPrizeWin) Ui().BullPanel()->DisplayJackpotLott(winType, lWinMoney);
  Ui().JackpotLottSmallPanel()->GetGold(lWinMoney, me->m_iDisplayPos, winType);
}

void ZQ_JackpotTurnTablePanel::PlayHide() {
  REPLACEABLE(this);
  gameObject->Get<ClipPlayer>()->Replay("eff_JackpotTurntable_xs");
  // The panel stays up for 0.7 seconds so that its leaving clip can be seen.
  HideAfter(kLeaving);
  PlaySound("Close");
}
