/*
 * Runs the prize match in the room: ranks, status, sign-up, scores and the end. The route tables
 * lead the messages to PrizeMatch, whose methods update the shared table and player state and pass
 * the news to the panels. MatchAdjust prepares the room on entry. EndOwnMatch tidies up when the
 * own player's match is over, for this match and the free one alike, and the two OnJump methods
 * lead to a match room after an entry check.
 */
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/MatchRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/ZQ_TipsPanel.h"
#include "room/matches/ZQ_MatchBoardPanel.h"
#include "room/matches/ZQ_MatchPanel.h"
#include "room/matches/ZQ_MatchResultPanel.h"
#include "room/missions/ZQ_TaskPanel.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "trade/matches/MatchEntry.h"

namespace {

using Type = ZQ_GameUdpMsgType;

MatchEntrant Entrant(const ZQ_GamePlayerNode& player) { return {player.m_iCurMaxBetValue_Sever, player.GetRealGold()}; }

struct PrizeMatch : HudHandler {
  void MatchRanked(const MatchRankInfo& ranks) {
    if (ZQ_MatchProfiles::GetIsOpenRoom(room.m_iRoomType)) ui.MatchPanel()->RefreshRankData(ranks);
  }

  void MatchStatusChanged(const MatchStatusNotice& notice) {
    // Stored before the check of the room, so the table knows the status in other rooms too, where
    // the panels are left alone.
    table.m_iCurMatchStatus = notice.cStatus;
    if (!room.m_bIsMatchRoom) return;
    ui.MatchPanel()->RefreshUserData(notice.cStatus);
    // False says that the match itself has closed; MatchEnded passes true when only the own
    // player's attempt is over.
    if (notice.cStatus == MatchStatusNotice::kHasClosed) ui.MatchBoardPanel()->OnMatchOver(false);
  }

  void SignedUp(const MatchSignUp& reply) {
    const Ref<ZQ_GamePlayerNode> player = ui.PlayerAt(reply.cPos);
    if (!player) return;
    if (reply.cResult == 1) {
      if (ui.IsOwnSeat(reply.cPos)) player->m_bAlreadySignUpReq = false;  // or the panel would never open again
      return;
    }
    // The cost is taken off at whichever seat signed up, in gems or in coins; a cost of another
    // type changes no counter.
    if (reply.cCostType == ZQ_PropManage::g_iRedGemID) ui.ReduceGemOfSeat(reply.cPos, reply.uiCostNum);
    if (reply.cCostType == ZQ_PropManage::g_iVoskPoint)
      ui.PlayMainPanel()->ReductionMoney(reply.uiCostNum, player->m_iDisplayPos);
    if (!ui.IsOwnSeat(reply.cPos)) return;
    // Used up by ZQ_MatchStartPanel::ShowPanel, which shows its banner once for it.
    ZQ_GlobalData::g_bIsShowMatchStart = true;
    ui.MatchPanel()->RefreshUserData(MatchStatusNotice::kIsOpen);
    ui.MatchBoardPanel()->OnSignUpSuccess();
  }

  void MatchEnded(const MatchResult& result) {
    // Only the gems of other seats are added here. The result panel credits the own ones itself,
    // so adding them here as well would count them twice.
    if (ui.IsOwnSeat(result.cPos)) {
      ui.MatchResultPanel()->ShowPanel(result);
      ui.MatchPanel()->RefreshUserData(MatchStatusNotice::kIsOpen);
      ui.MatchBoardPanel()->OnMatchOver(true);
      ui.EndOwnMatch();
    } else if (result.sGemAwardNum != 0) {
      ui.AddGemOfSeat(result.cPos, result.sGemAwardNum);
    }
  }

  void Scored(int points, int shotsLeft, int position) { ui.MatchBoardPanel()->OnMatchShot(points, position); }
};

const HudRoutes kRoutes = {
    {Type::UDP_MATCH_RES, &PrizeMatch::MatchRanked},
    {Type::UDP_MATCH_STATUS_NOTICE, &PrizeMatch::MatchStatusChanged},
    {Type::UDP_MATCH_SIGN_UP, &PrizeMatch::SignedUp},
    {Type::UDP_MATCH_USER_END_NOTICE, &PrizeMatch::MatchEnded},
};

const HudInsideRoutes kInsideRoutes = {
    {ZQ_GameUdpGunCommand::MATCH_SHOT, &PrizeMatch::Scored},
};

}  // namespace

void ZQ_UIMediator::MatchAdjust() {
  REPLACEABLE(this);
  // The player starts at the highest bet now open to them.
  room::Me().ChangeBetReq(room::Me().m_iCurMaxBetValue());
  MatchBoardPanel()->MatchAdjust();
  LockBetPanel()->MatchAdjust();
  PlaneInfoPanel()->MatchAdjust();
  PlayMainPanel()->MatchAdjust();
  TaskPanel()->MatchAdjust();
  AwardPoolPanel()->MatchAdjust();
  // With shots left from a running attempt the sign-up panel stays away, so that the player can go
  // on.
  if (room::Me().m_iMatchLeftShotNum < 1) MatchPanel()->ShowPanel(true);
}

// Both matches call this after the result panel has been told to show. It ends what could still go
// on behind that panel: the tip, the mission, the own shots and the automatic fire.
void ZQ_UIMediator::EndOwnMatch() {
  TipsPanel()->MainTipsFinal();  // one that no shots are left would lie over the result
  TaskPanel()->MatchOver();
  Raise(ZQ_GameUdpGunCommand::CLEAR_SELF_SHOT, {});
  PlaneInfoPanel()->StopAutoFire();
}

void ZQ_UIMediator::OnJumpMatch() {
  REPLACEABLE(this);
  // Handed to the entry check as its way to the top-up panel; the jump itself happens only if the
  // check returns true.
  const MessageCallBack topUp{this, [this] { InfullPanel()->VipInfull(); }};
  if (MayEnterPrizeMatch(Entrant(room::Me()), topUp)) MatchBoardPanel()->GoToMatchRoom();
}

void ZQ_UIMediator::OnJumpFreeMatch() {
  REPLACEABLE(this);
  if (MayEnterFreeMatch(Entrant(room::Me()))) GoToFreeMatch();
}
