// One play, from the request to its result, and auto-play.

#include "app/util/TimeUtil.h"
#include "cards/gems/LHDB_Define.h"
#include "cards/gems/LHDB_GamePlayerNode.h"
#include "cards/gems/LHDB_GameUIMediator.h"
#include "cards/gems/actions/ActManager.h"
#include "cards/gems/view/LHDB_BetMoneyList.h"
#include "cards/gems/view/LHDB_GameView.h"
#include "cards/gems/view/LHDB_MessageBox.h"
#include "cards/gems/view/LHDB_Result.h"
#include "cards/gems/view/LHDB_WdtWinRecord.h"
#include "engine/content/Template.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/draw/ParticleSystem.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIWidget.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/DispatcherUtil.h"
#include "net/session/GDUtil.h"

namespace {

// As a repeat count: the timer runs until KillTimer.
constexpr int kForever = 0;

// Seconds
constexpr int kBetweenStarts = 2;
// Must not be below kBetweenStarts. TryAutoStart kills its timer before it calls OnBtnStart, so a
// start refused there as too early would end the series.
constexpr int kBetweenAutoStarts = 3;
constexpr float kAutoStartCheck = 0.5f;
constexpr float kUnlockCheck = 1;
constexpr float kRecordFlight = 1;
constexpr float kTailLingers = 0.5f;
constexpr float kBeforeResult = 0.6f;
constexpr float kGoldRoll = 3;

// Reckoned from the moment auto-play was stopped; a tap 1200 ms later is ignored, one at 1800 ms
// counts.
constexpr int kMsUntilAutoPlayAgain = 1500;

constexpr int kFlyingRecordDepth = 41;
constexpr Vec3 kStoneOfNewRow{-36, 40, 0};  // from the strip's top row
constexpr float kArcHeight = 100;
constexpr float kArcPeak = 0.8f;  // how far along the way the arc is pulled up
constexpr Vec3 kTipEnd{0, 150, 0};

// Covers the socket that Ask uses and the one of m_strBullKey. A socket without a dispatcher is
// passed over.
void OnBothSockets(void (IDispatcher::*act)()) {
  for (const std::string& key : {GDUtil::globalParams()->m_strKey, GDUtil::globalParams()->m_strBullKey}) {
    if (const auto dispatcher = DispatcherUtil::GetDispatcher(key)) std::invoke(act, dispatcher);
  }
}

// Types count from 1, so type 5 takes the entry at index 4. A type outside the table gets the
// default colour.
Color TailColor(int stoneType) {
  const auto& colors = LHDB_GameView::m_tailColors;
  return stoneType >= 1 && stoneType <= std::ssize(colors) ? colors[stoneType - 1] : Color();
}

void Rise(GameObject& tip) {
  tip.Add<ActManager>()->Run(ActMoveTo(1, kTipEnd, true));
  tip.DestroyAfter(1);
}

// Drops in at two and a half times its size, rests, then rises. The steps take 0.2 + 0.3 + 0.8 =
// 1.3 seconds, which is when the tip is destroyed; change one together with the other.
void SlamAndRise(GameObject& tip) {
  tip.SetLocalScale({2.5f, 2.5f, 1});
  tip.Add<ActManager>()->Run(ActScaleTo(0.2f, Vec3(1)), ActDelayTime(0.3f), ActMoveTo(0.8f, kTipEnd, true));
  tip.DestroyAfter(1.3f);
}

}  // namespace

// Serves both the button and auto-play. It returns silently while a play runs, while the box is
// owed or within two seconds of the last start. Otherwise it sends the request, and the play
// begins when HandleStartGameRes gets the answer.
void LHDB_GameView::OnBtnStart() {
  LHDB_GamePlayerNode& me = Me();
  if (!btn_start->IsInteractable() || me.m_bPlaying || IsBoxOwed()) return;
  if (TimeUtil::SteadySeconds() - me.m_iBeginTime < kBetweenStarts) return;
  // A running play was ruled out above, so this fails for want of the pay table or of a shown
  // level, and the player goes to the lobby.
  if (!MayPlay()) return RefusePlay();
  const int bet = m_scrpBetMoneyList->GetBetPoint();
  if (me.m_bGuaJi) me.m_iGuanJiBetPoint = bet;
  // A bet equal to the gold is still allowed. If auto-play runs into this, it is stopped too,
  // which gives the start button and the bets back.
  if (bet > me.m_iMoney) {
    if (btn_cancel_guaji->gameObject->ActiveSelf()) OnBtnCancleGua();
    LHDB_MessageBox::Show(gameObject->Parent(), "亲,您的金币不足哦", 0, LHDB_MessageBox::MSG_BOX_OK);
    return;
  }
  Ask(LHDB_Msg::START_GAME_REQ,
      lhdb::StartGameReqDef{.iUserID = me.m_iUserID, .iBetPoint = bet, .iCurLevel = me.m_iCurLevel});
  // Shuts out a second request while the answer is on its way. OnGameEnd or InitGameScene opens
  // the button again.
  EnableStart(false);
  me.m_iBeginTime = TimeUtil::SteadySeconds();
}

// Auto-play keeps its bet from its first start on.
void LHDB_GameView::EnableStart(bool enable) {
  btn_start->SetInteractable(enable);
  m_scrpBetMoneyList->SetEnale(enable && !Me().m_bGuaJi);
}

bool LHDB_GameView::MayPlay() const { return !Me().m_bPlaying && Me().PayTable() && HasStarted(); }

void LHDB_GameView::RefusePlay() {
  if (Me().m_bPlaying) Log::Error("HandleStartGameRes error m_bPlaying = true");
  LHDB_GameUIMediator::GetInstnace()->SendToLobby(LHDB_GameUIMediator::kClientFault);
}

// Reads the stones and the bet from the player node, not from the message, so the node must have
// taken the answer in before this call. MayPlay has to be asked before m_bPlaying is set, as it is
// false during a play.
void LHDB_GameView::HandleStartGameRes(const lhdb::StartGameResDef& pMsgRes) {
  if (!MayPlay()) return RefusePlay();
  askedAt_.reset();
  Me().m_bPlaying = true;
  m_scriptStoneLogic->StartPlay(Me().m_vcStone);
  m_scriptWdtWinRecord->Clean(true);
  EnableStart(false);
  // Takes just the stake off what the label shows. The node's gold already includes the win: after
  // a bet of 500 that wins 2460 it stands 1960 higher, while the label goes down by 500 and gives
  // nothing away.
  SetMoneyNum(Gold(m_iShowMoney - Me().m_iBetPoint), 0);
  // Messages that come in during the replay wait on both sockets. The timer looks once a second
  // whether the play is over, so they may be let through up to a second after its end.
  LockMsg();
  m_GCTimer->SetTimer(TM_UNLOCK_MSG, kUnlockCheck, kForever);
}

void LHDB_GameView::LockMsg() { OnBothSockets(&IDispatcher::LockMsg); }

void LHDB_GameView::UnLockMsg() { OnBothSockets(&IDispatcher::UnlockMsg); }

// Whatever isn't the auto-start timer is taken for the unlock timer, so a new timer id needs its
// own branch.
void LHDB_GameView::OnTimer(int iTimerID) {
  if (iTimerID == TM_AUTO_START) return TryAutoStart();
  if (Me().m_bPlaying) return;
  m_GCTimer->KillTimer(TM_UNLOCK_MSG);
  UnLockMsg();
}

// Called for each group of stones that is cleared. The pay is added up for the play, whereas
// iCurDispeCnt is a running count and replaces the former one.
void LHDB_GameView::CallBackDispeLine(int iStoneType, int iLineNum, int iCurDispeCnt) {
  Log::Info("LHDB_GameView::CallBackDispeLine stoneType:{0},iLineNum:{1},iCurDispeCnt{2}", iStoneType, iLineNum,
            iCurDispeCnt);
  LHDB_GamePlayerNode& me = Me();
  const int pay = me.GetLinWinTimes(iStoneType, iLineNum);
  me.m_iAllWinTimes += pay;
  me.m_iAllCaromCnt = iCurDispeCnt;
  me.m_iMaxLineNum = std::max(me.m_iMaxLineNum, iLineNum);
  // Widened before the product, which could overflow an int, and divided last, so that the
  // rounding happens once.
  const int64_t amount = int64_t{me.m_iBetPoint} * pay / lhdb::kPayOfTheBet;
  FlyRecord(iStoneType, iLineNum, pay, amount);
  ShowWinTip(pay, amount);
}

void LHDB_GameView::FlyRecord(int stoneType, int stones, int pay, int64_t amount) {
  const int level = Me().m_iCurLevel;
  const Vec3 start = gameObject->PointToLocal(m_scriptStoneLogic->GetCurDispeLinePosWork());
  const Vec3 end = gameObject->PointToLocal(m_scriptWdtWinRecord->GetNewItermShowPosWord()) + kStoneOfNewRow;
  // The curve is pulled towards a point 80 percent of the way across and 100 above the end: from x
  // = 0 to x = 200 that is x = 160.
  const Vec3 control{Lerp(start.x, end.x, kArcPeak), end.y + kArcHeight, 0};

  const Ref<LHDB_RecordIterm> record = m_scriptWdtWinRecord->NewRecord(*gameObject);
  record->SetRecordInfo(level, stoneType, stones, pay, amount, LHDB_RecordIterm::kFlying, nullptr);
  record->gameObject->SetLocalPosition(start);
  record->ResetDepth(kFlyingRecordDepth);
  record->m_effFlyStoneTail = Instantiate(m_effFlyStoneTail, record->gameObject);
  if (const auto sparks = record->m_effFlyStoneTail->GetBelow<ParticleSystem>())
    sparks->startColor = TailColor(stoneType);

  // Runs when the flight is over, so it keeps its own copies of the values, level included. The
  // tail must leave the record before the record is destroyed, or it would vanish with it instead
  // of fading for half a second.
  const auto land = [=, this] {
    // AddRecord takes the amount before the pay, SetRecordInfo the pay before the amount. Both are
    // integers, so the compiler won't notice a swap.
    m_scriptWdtWinRecord->AddRecord(level, stoneType, stones, amount, pay);
    record->m_effFlyStoneTail->SetParent(gameObject, Keep::World);
    record->m_effFlyStoneTail->DestroyAfter(kTailLingers);
    record->gameObject->Destroy();
  };
  record->m_actManager->Run(ActBezierMove(start, control, end, true, kRecordFlight, ActBezierMove::Ease::Linear),
                            ActCallBack(land));
}

void LHDB_GameView::ShowWinTip(int pay, int64_t amount) {
  const bool big = pay >= LHDB_Define::WIN_TIME_LV2;
  GameObject& tip = *Instantiate(big ? m_prefbWinMoneyTip02 : m_prefbWinMoneyTip01, gameObject);
  tip.SetLocalPosition(Vec3(0));
  tip.Get<UILabel>()->SetText("+" + Gold(amount).ToString());
  big ? SlamAndRise(tip) : Rise(tip);
}

void LHDB_GameView::CallBackDispeKill(int iNum) {
  Log::Info("LHDB_GameView::CallBackDispeKill iNum:{0}", iNum);
  Me().m_iKillNum += iNum;
}

// The end of a play that leaves ores in the level. The flag must be set before the branch, as
// OnGameEnd decides by it, at once or after the result window.
void LHDB_GameView::CallBackPlayEnd() {
  Log::Info("CallBackPlayEnd");
  Me().m_bHasPassLv = false;
  Me().m_iAllWinTimes < 1 || Me().m_iAllWinMoney < 1 ? OnGameEnd() : ShowResult();
}

void LHDB_GameView::CallBackPassLevel() {
  Log::Info("CallBackPassLevel");
  Me().m_bHasPassLv = true;
  Me().m_iAllWinTimes < 1 ? OnGameEnd() : ShowResult();
}

// The label starts to roll with the first coin, and OnGameEnd runs once the window is done. The
// coins fly to the place of the gold label.
void LHDB_GameView::ShowResult() {
  const auto onFirstCoin = [this] {
    if (Me().m_bHasPassLv) Log::Info("CallBackPassLevel callBackMoneyFly--");
    RollToGold();
  };
  m_dlgResult->ShowResult({.fDelayTime = kBeforeResult,
                           .callBackMoneyFly = {this, onFirstCoin},
                           .callBackEnd = {this, &LHDB_GameView::OnGameEnd},
                           .iAllWinMoney = Me().m_iAllWinMoney,
                           .iAllWinTimes = Me().m_iAllWinTimes,
                           .ptSelfMoney = money_num->gameObject->Position()});
}

void LHDB_GameView::RollToGold() { SetMoneyNum(Me().m_iMoney, kGoldRoll); }

// Both ways out of a play meet here. Within a level the next play may start at once. After the
// last level m_bPlaying is cleared too, but IsBoxOwed still bars a start. Before any other level
// m_bPlaying stays true until the curtain is gone.
void LHDB_GameView::OnGameEnd() {
  LHDB_GamePlayerNode& me = Me();
  EnableStart(true);
  if (!me.m_bHasPassLv) {
    me.m_bPlaying = false;
    AwaitAutoStart();
  } else if (me.m_iCurLevel == me.MAX_LEVEL) {
    me.m_bPlaying = false;
    OnPassAll();
  } else {
    ChangeLevel();
  }
  // Sets the exact gold and ends a roll that is still running.
  FlushUserInfo();
  me.CheckAddBigWin();
}

// Its button stands where the one was that stops it, so whoever taps on there still means to stop.
void LHDB_GameView::OnBtnGua() {
  if (Clock::SteadyMs() < autoPlayStoppedAt_ + kMsUntilAutoPlayAgain) return;
  Me().m_bGuaJi = true;
  Me().m_iGuanJiBetPoint = m_scrpBetMoneyList->GetBetPoint();
  ShowAutoPlay(true);
  // During a play the timer isn't set here; OnGameEnd or the end of the curtain sets it.
  if (btn_start->IsInteractable()) AwaitAutoStart();
}

void LHDB_GameView::OnBtnCancleGua() {
  // The moment is noted only if auto-play was really on. OnBtnBuyMoney calls this in either case
  // and would otherwise block the auto-play button for a while.
  if (std::exchange(Me().m_bGuaJi, false)) autoPlayStoppedAt_ = Clock::SteadyMs();
  ShowAutoPlay(false);
  // During a play the bets stay locked until EnableStart(true).
  if (btn_start->IsInteractable()) m_scrpBetMoneyList->SetEnale(true);
  m_GCTimer->KillTimer(TM_AUTO_START);
}

void LHDB_GameView::ShowAutoPlay(bool on) {
  btn_start->SetVisible(!on);
  btn_guaji->SetVisible(!on);
  btn_guaji_z->SetVisible(on);
  btn_cancel_guaji->SetVisible(on);
}

void LHDB_GameView::AwaitAutoStart() {
  if (Me().m_bGuaJi) m_GCTimer->SetTimer(TM_AUTO_START, kAutoStartCheck, kForever);
}

// Nothing is staked while a window covers the button that would stop it, nor once the player is on the way out.
void LHDB_GameView::TryAutoStart() {
  if (Scene::IsLoading()) return;
  const GameObject& stop = *btn_cancel_guaji->gameObject;
  // Asks what a tap on the middle of the stop button would hit. If it is something else, the timer
  // is left running and the question comes again half a second later.
  if (UIEventRouter::HitAt(rects::At(stop.Get<UIWidget>()->ScreenRect(), Vec2(0.5f))) != &stop) return;
  if (TimeUtil::SteadySeconds() - Me().m_iBeginTime < kBetweenAutoStarts) return;
  // One start is enough; the end of the play sets the timer again through AwaitAutoStart.
  m_GCTimer->KillTimer(TM_AUTO_START);
  if (Me().m_bGuaJi) OnBtnStart();
}
