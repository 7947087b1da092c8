/*
 * Takes the own player's bets to the server and runs the clocks of the betting rounds. A bet goes
 * out as a request and is at once passed to the mediator as a notice with `cLocalMsg` 1, so the
 * table changes without waiting for an answer. `CallBackAniStartDemandEnd` opens the first bet,
 * while the three raises share one path that is driven by a table of rounds. Both start the clocks
 * of the seats that owe a bet, and an own bet stops the own clock.
 */
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "cards/holdem/sound/DZPK_SoundMgr.h"
#include "cards/holdem/table/DZPK_AniClock.h"
#include "cards/holdem/table/DZPK_AniTableChip.h"
#include "cards/holdem/table/DZPK_AvatarPanel.h"
#include "cards/holdem/table/DZPK_CardSpriteMgr.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "engine/core/Log.h"
#include "net/DispatcherUtil.h"

using namespace dzpk;

namespace {

constexpr int kClockSeconds = 15;

// While the table is in `state`, the seats whose player state is `asked` owe a bet. `showControls`
// is called only if the own seat is among them.
struct RaiseRound {
  TableState state;
  PlayerState asked;
  void (DZPK_StickyPanel::*showControls)();
};

constexpr RaiseRound kRaiseRounds[] = {
    {TB_ST_BET_TWO, PS_WAIT_BET_TWO, &DZPK_StickyPanel::ShowBetTwo},
    {TB_ST_BET_THREE, PS_WAIT_BET_THREE, &DZPK_StickyPanel::ShowBetThree},
    {TB_ST_BET_FOUR, PS_WAIT_BET_FOUR, &DZPK_StickyPanel::ShowBetFour},
};

}  // namespace

// The smaller of the table's limit and the own gold divided by `kGoldPerFirstBet`, rounded down,
// goes through `SplitChipValue`, whose return value is the answer. The list of chips is not needed
// here.
int DZPK_GameController::GetMaxBetOneValue() const {
  std::vector<int> chips;
  const int limit = std::min(Me().m_GameConf.iMaxBetOne, Me().m_iSelfMoney / kGoldPerFirstBet);
  return Table().SplitChipValue(kOwnPos, limit, chips);
}

// The amount goes on both piles, so a bet of 100 lays 200 on the table.
void DZPK_GameController::PutFirstBet(int iTablePos, int amount) {
  DZPK_AniTableChip::GetInstance().PutChip(iTablePos, amount, kFirstBetPile);
  DZPK_AniTableChip::GetInstance().PutChip(iTablePos, amount, kSideBetPile);
  LayChips(iTablePos);
}

void DZPK_GameController::LayChips(int iTablePos) {
  DZPK_AniTableChip::GetInstance().RunPutChipAnim(iTablePos, true);
  Table().m_bWaitBetAnim = false;
  PlayEffect(DZPK_SoundMgr::EFT_SD_PUTCHIP);
}

void DZPK_GameController::SendBetPointOne(int iBetPoint) {
  DZPK_GameTableItem& table = Table();
  if (table.m_bWaitBetAnim) return;
  if (iBetPoint > 0) {
    PutFirstBet(kOwnPos, iBetPoint);
    // Has to come after `PutFirstBet`, whose `LayChips` clears this flag. Set earlier, it would be
    // lost, and a second call would get past the check at the top.
    table.m_bWaitBetAnim = true;
    table.m_iBetOneValue[kOwnPos] = table.m_iBetCaiJinVale[kOwnPos] = iBetPoint;
  }
  StopClock(kOwnPos);
  // Read from the table, since an `iBetPoint` of 0 or less stores nothing. A bet of 50 gives 50
  // and `PS_BET_ONE_END`; a pass on a fresh round gives 0 and `PS_LOOK`.
  const int bet = table.m_iBetOneValue[kOwnPos];
  DispatcherUtil::SendMsg(DZPK_Msg::KXDZ_BET_ONE_REQ, KXDZBetOneReqDef{.iBetValue = bet});
  Mediator().HandleBetOneNotice({.cLocalMsg = 1,
                                 .cTableNumExtra = m_arrPlayerInfo[kOwnPos].cTableNumExtra,
                                 .iBetValue = bet,
                                 .cStatus = bet > 0 ? PS_BET_ONE_END : PS_LOOK});
}

void DZPK_GameController::SendBetPointTwo(int iBetTimes) { SendRaise(DZPK_Msg::KXDZ_BET_TWO_REQ, iBetTimes); }
void DZPK_GameController::SendBetPointThree(int iBetTimes) { SendRaise(DZPK_Msg::KXDZ_BET_THREE_REQ, iBetTimes); }
void DZPK_GameController::SendBetPointFour(int iBetTimes) { SendRaise(DZPK_Msg::KXDZ_BET_FOUR_REQ, iBetTimes); }

// The server gets only the factor, the table the amount: with a first bet of 100, `times` 3 is
// shown as 300.
void DZPK_GameController::SendRaise(int type, int times) {
  DispatcherUtil::SendMsg(type, KXDZBetTwoReqDef{.iBetTimes = times});
  StopClock(kOwnPos);
  Mediator().HandleBetBackNotice({.cLocalMsg = 1,
                                  .cTableNumExtra = m_arrPlayerInfo[kOwnPos].cTableNumExtra,
                                  .iBetTimes = times,
                                  .iBetValue = times * Table().m_iBetOneValue[kOwnPos]});
}

void DZPK_GameController::SendPeiPaiReq(const KXDZPeiReqMsgDef& msgReq) {
  DispatcherUtil::SendMsg(DZPK_Msg::KXDZ_PEIPAI_REQ_MSG, msgReq);
}

void DZPK_GameController::CallBackAniStartDemandEnd() {
  // An amount left over here would go out as the new bet if the player passes.
  Table().m_iBetOneValue[kOwnPos] = Table().m_iBetCaiJinVale[kOwnPos] = 0;
  if (m_arrPlayerInfo[kOwnPos].cStatus == PS_WAIT_BET_ONE) InitStickyPanel()->ShowBetOne();
  StartClocks(PS_WAIT_BET_ONE);
}

bool DZPK_GameController::OpenRaiseRound() {
  const auto round = std::ranges::find(kRaiseRounds, Table().m_iGameStatus, &RaiseRound::state);
  // The held messages are not released on this way out, so the caller has to do it.
  if (round == std::end(kRaiseRounds)) return false;

  DZPK_StickyPanel& marks = *InitStickyPanel();
  StartClocks(round->asked);
  if (IsInState(kOwnPos, round->asked)) (marks.*round->showControls)();
  // Round two comes before the community cards, when there is no type to show yet.
  if (round->state != TB_ST_BET_TWO) marks.ShowCardsTips(kOwnPos, true, JudgeCardType(kOwnPos));
  Mediator().ReleaseMessages();
  return true;
}

void DZPK_GameController::StartClocks(PlayerState asked) {
  for (int pos = 0; pos < kSeats; ++pos) {
    const Ref<DZPK_AvatarPanel> avatar = m_arrAvatarPanel[pos];
    if (!IsInState(pos, asked) || m_arrPlayerInfo[pos].cDisconnectType != 0 || !avatar) continue;
    // Set anew for each round, since `CallBackAniClockEnd` clears the `m_selector` of a clock that
    // has run down.
    avatar->InitClockConfig(kClockSeconds, {this, &DZPK_GameController::CallBackAniClockEnd});
    avatar->StartCountDown();
  }
}

void DZPK_GameController::StopClock(int iTablePos) {
  const Ref<DZPK_AvatarPanel> avatar = m_arrAvatarPanel.at(iTablePos);
  if (avatar && avatar->m_aniClock) avatar->m_aniClock->endCount();
}

// A clock that is stopped early calls too.
void DZPK_GameController::CallBackAniClockEnd(DZPK_AniClock* obj) {
  if (!obj || obj->m_percentage != 0) return;
  for (int pos = 0; pos < kSeats; ++pos) {
    if (!m_arrAvatarPanel[pos] || m_arrAvatarPanel[pos]->m_aniClock != obj) continue;
    // A bet made during the time-out stops this same clock, still at 0. Without its selector it
    // can't lead back here.
    obj->m_selector = nullptr;
    return CallBackTimeOut(pos);
  }
}

// All clocks of a round run out together, so whose it is doesn't matter.
void DZPK_GameController::CallBackTimeOut(int iTablePos) {
  if (!IsOccupied(iTablePos)) {
    return Log::Error("error CallBackTimeOut iTablePos[{0}],iUserID[{1}]", iTablePos,
                      m_arrPlayerInfo[iTablePos].iUserID);
  }
  DZPK_StickyPanel& marks = *InitStickyPanel();
  // Controls that are still up mean that the own player has not bet yet.
  if (marks.m_betWgt && marks.m_betWgt->ActiveSelf()) marks.AutoPlay(true);
}

int DZPK_GameController::JudgeCardType(int iTablePos) const {
  using Judge = DZPK_JudgeCardController;
  if (iTablePos != kOwnPos || m_arrPlayerInfo[kOwnPos].cStatus < PS_BET_ONE_END) return Judge::kNoHand;
  Judge::AmhCardInfoDef best;
  // Counts only the community cards that lie on the screen: two own cards and three open ones make
  // 5, so later entries of `m_cBaseCards` have no say.
  return Judge::JudgeMaxCardType(Joined(Table().m_cCard[kOwnPos], Table().m_cBaseCards),
                                 Judge::SELF_CARD_NUM + m_pBaseCard->GetCardCount(), best);
}
