/*
 * Keeps the seats in step with who sits down, gets ready, drops out or leaves. The reply to the
 * own request to sit down empties the table and fills it again from a list, and later notices
 * change one seat at a time. GetTablePos turns the server's seat numbers into positions, and
 * nothing is drawn for kNoPos.
 */
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/panels/DZPK_CommonDlgPanel.h"
#include "cards/holdem/panels/DZPK_GameResultPanel.h"
#include "cards/holdem/sound/DZPK_SoundMgr.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "net/RecordReader.h"

using namespace dzpk;

namespace {

void SeatAtNewTable(const KXDZPlayerInfoDef& player) {
  DZPK_GameController& game = Controller();
  game.PlayerSitDown(player);
  const int pos = Table().GetTablePos(player.cTableNumExtra);
  if (pos == kNoPos) return;
  game.ShowState(pos);
  game.ShowGoldLeft(pos);
  game.ShowUserNickName(pos, true);
  // Only the own arrival starts the waiting animation, and only if its sprite is there.
  if (pos == kOwnPos && Mediator().m_mainPanel->m_pSpriteSitdownAni) Mediator().m_mainPanel->StartAni();
}

}  // namespace

// The head is read before anything is touched, so a message too short for it leaves the seats as
// they were.
void DZPK_GameUIMediator::HandleSitDownRes(const Bytes& message) {
  RecordReader reader(message);
  const auto head = reader.ReadWhole<KXDZSitDownResDef>();
  if (!head) return;
  SetWaiting(false);
  SendRefreshReq();
  Table().m_onlinePlayerCnt = head->iPlayerCnt;

  DZPK_GameController& game = Controller();
  for (int pos = 0; pos < kSeats; ++pos) game.Vacate(pos);
  Table().CleanTable(false);
  // The count is only the message's claim. ReadList stops where the bytes end, so a count of
  // 1'000'000'000 with one record behind it seats one player.
  for (const KXDZPlayerInfoDef& player : reader.ReadList<KXDZPlayerInfoDef>(head->iPlayerCnt)) SeatAtNewTable(player);
  game.InitStickyPanel()->m_betWgt->SetActive(false);
  // After a link that broke in the showdown, the result is still up. Closing it wipes the table, so the next hand must
  // wait for that.
  if (!m_resultPanel || !m_resultPanel->gameObject->ActiveSelf()) game.OnBtnReady();
}

void DZPK_GameUIMediator::HandleSitNotice(const KXDZUserSitNoticeDef& notice) {
  DZPK_GameController& game = Controller();
  game.PlayerSitDown(notice.playerInfo);
  if (const int pos = Table().GetTablePos(notice.playerInfo.cTableNumExtra); pos != kNoPos) game.ShowState(pos);
  game.OnShowIconTimer();
}

void DZPK_GameUIMediator::HandleTablePlayerLeave(const KXDZTableLeaveNoticeDef& notice) {
  const int pos = Table().GetTablePos(notice.cTableNumExtra);
  if (pos == kNoPos) return;
  DZPK_GameController& game = Controller();
  KXDZPlayerInfoDef& player = game.m_arrPlayerInfo[pos];
  // A player whose link breaks or comes back keeps the seat; only the mark changes, with
  // cDisconnectType 1 for offline and 0 for back.
  if (notice.cLeaveType == notice.kOffline || notice.cLeaveType == notice.kBack) {
    player.cDisconnectType = notice.cLeaveType == notice.kOffline;
    return game.InitStickyPanel()->ShowOffLineTips(pos, player.cDisconnectType);
  }
  // Set before the call, since PlayerLeave is given just the seat number and can learn of this
  // only from the seat's record.
  if (Table().m_iGameStatus == TB_ST_SHOW_RESULT) player.cDisconnectType = 1;
  game.PlayerLeave(notice.cTableNumExtra);
}

void DZPK_GameUIMediator::HandleReadyRes(const KXDZReadyResDef& reply) {
  SetWaiting(false);
  Table().CleanTable(false);
  DZPK_PlayerData& me = Me();
  me.m_iSelfPlayCnt = reply.iSelfPlayerCnt;

  DZPK_GameController& game = Controller();
  KXDZPlayerInfoDef& seat = game.m_arrPlayerInfo[kOwnPos];
  // Any result but zero leaves the player watching.
  seat.cStatus = reply.iResult == 0 ? PS_WAIT_START : PS_LOOK;
  if (reply.iResult == 0) {
    game.InitStickyPanel()->ShowReadyTips(kOwnPos, true);
    m_mainPanel->ShowWaitNextTips(false);
  }
  game.ShowState(kOwnPos);
  DZPK_SoundMgr::Instance().PlayerReady(seat.iHeadID, me.m_fSoundEffectVolume);

  // The order of the two tests matters: the flag is set only once the limit applies, and the
  // exchange returns its old value, so the dialog opens the first time and not again.
  if (!me.CheckStartPlayLimit() || std::exchange(game.m_bStarPlayLimitMsg, true)) return;
  game.OpenDialog()->ShowMsg(TextOf("start_play_limit", me.m_GameConf.iStartPlayLimit), false);
}

void DZPK_GameUIMediator::HandleReadyNotice(const KXDZReadyNoticeDef& notice) {
  SetWaiting(false);
  const int pos = Table().GetTablePos(notice.cTableNumExtra);
  if (pos == kNoPos) return;
  Controller().m_arrPlayerInfo[pos].cStatus = PS_WAIT_START;
  DZPK_StickyPanel& marks = *Controller().InitStickyPanel();
  marks.ShowReadyTips(pos, true);
  // Takes away the amount that the last hand left at this seat.
  marks.ShowPlayerWinMoney(pos, false, 0);
}
