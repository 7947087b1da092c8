/*
 * Carries the messages of the free match to the panels of the room. The route tables tie a message
 * type to a handler of the mediator, which reads one record from the bytes, gives up if it can't
 * be read whole, and then tells the panels. A match goes from FreeMatchAdjust, which sets up the
 * room, through sign-up and scoring to the result notice. The board is addressed by seat number,
 * but the shot counter by the player's display position, so the two must not be mixed up.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/MatchRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/matches/ZQ_FreeMatchBoardPanel.h"
#include "room/matches/ZQ_FreeMatchPanel.h"
#include "room/matches/ZQ_FreeMatchResultPanel.h"
#include "room/missions/ZQ_TaskPanel.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "ui/dialogs/ShowAlert.h"

namespace {

using Type = ZQ_GameUdpMsgType;

struct FreeMatch : HudHandler {
  // The event also brings the shots left, which the board has no use for; the parameter stays
  // because the route passes it.
  void Scored(int points, int shotsLeft, int position) {
    ui.FreeMatchBoardPanel()->RefreshFreeMatchPoint(points, position);
  }
};

const HudRoutes kRoutes = {
    {Type::UDP_FREE_MATCH_INFO_NOTICE, &ZQ_UIMediator::HandleFreeMatchInfoNotice},
    {Type::UDP_FREE_MATCH_RANK_INFO_NOTICE, &ZQ_UIMediator::HandleFreeMatchRankInfoRes},
    {Type::UDP_FREE_MATCH_STATUS_NOTICE, &ZQ_UIMediator::HandleFreeMatchStatusNotice},
    {Type::UDP_FREE_MATCH_SIGN_UP, &ZQ_UIMediator::HandleFreeMatchSignUpRes},
    {Type::UDP_FREE_MATCH_RESULT_NOTICE, &ZQ_UIMediator::HandleFreeMatchResultNotice},
};

const HudInsideRoutes kInsideRoutes = {
    {ZQ_GameUdpGunCommand::FREE_MATCH_SHOT, &FreeMatch::Scored},
};

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_FreeMatchBoardPanel>});

}  // namespace

void ZQ_UIMediator::FreeMatchAdjust() {
  REPLACEABLE(this);
  // This match is played at one fixed bet, while the prize match takes the player's own highest.
  room::Me().ChangeBetReq(ZQ_FreeMatchProfile::FREE_MATCH_BET);
  LockBetPanel()->MatchAdjust();
  TaskPanel()->MatchAdjust();
  AwardPoolPanel()->FreeMatchAdjust();
  PlayMainPanel()->FreeMatchAdjust();
  FreeMatchPanel()->Init();
  FreeMatchResultPanel()->Init();
  FreeMatchBoardPanel()->FreeMatchAdjust();
  // A player who comes in with shots left, say 12, simply plays on; with 0 the sign-up panel opens
  // at once.
  if (room::Me().m_iFreeMatchLeftShotNum < 1) FreeMatchPanel()->ShowPanel(true);
}

void ZQ_UIMediator::HandleFreeMatchInfoNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto info = RecordReader(pMsg).ReadWhole<UdpFreeMatchExtraInfoDef>();
  if (!info || !globalParam()->m_bIsFreeMatchRoom) return;
  const Ref<ZQ_GamePlayerNode> player = PlayerAt(info->cPos);
  if (!player) return;
  // Refreshed before the check of the display position, so a known player without a place in the
  // room still updates the sign-up panel, but not the shot counter or the board.
  FreeMatchPanel()->RefreshUserData();
  if (!ZQ_GameTableItem::IsRoomSeat(player->m_iDisplayPos)) return;
  PlayMainPanel()->SetFreeMatchShotNum(info->usFreeMatchShotNum, player->m_iDisplayPos);
  FreeMatchBoardPanel()->AddPlayer(info->cPos);
}

void ZQ_UIMediator::HandleFreeMatchRankInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto ranks = RecordReader(pMsg).ReadWhole<UdpFreeMatchRankInfoDef>();
  if (ranks) FreeMatchPanel()->RefreshData(*ranks);
}

void ZQ_UIMediator::HandleFreeMatchStatusNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto notice = RecordReader(pMsg).ReadWhole<UdpFreeMatchStatusDef>();
  if (notice && globalParam()->m_bIsFreeMatchRoom) FreeMatchPanel()->RefreshStatus(notice->cStatus);
}

void ZQ_UIMediator::HandleFreeMatchSignUpRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = RecordReader(pMsg).ReadWhole<UdpFreeMatchSignUpDef>();
  if (!reply) return;
  // Zero means success. A failure concerns only the player who asked, so that of another seat is
  // dropped silently.
  if (reply->cResult != 0) {
    if (!IsOwnSeat(reply->cPos)) return;
    ShowAlert("免费赛报名失败！");
    FreeMatchPanel()->OnSignUpFailed();
    return;
  }
  if (IsOwnSeat(reply->cPos)) {
    FreeMatchPanel()->OnSignUpSuccess();
    OperationPanel()->onSignFreeGame();
    // The two lists run in parallel: the first number is the count of the first prop.
    FreeMatchPanel()->showItemDrop({ZQ_PropManage::m_sc_iFreeViolentCard, ZQ_PropManage::m_sc_iFreeAvatarCard},
                                   {reply->cFreeViolentCardNum, reply->cFreeAvatarCardNum});
  }
  const Ref<ZQ_GamePlayerNode> player = PlayerAt(reply->cPos);
  if (!player) return;
  FreeMatchBoardPanel()->AddPlayer(reply->cPos);
  // The count comes from the player's record and not from the reply, so the record must already
  // hold the new shots when this runs.
  PlayMainPanel()->SetFreeMatchShotNum(player->m_iFreeMatchLeftShotNum, player->m_iDisplayPos);
  ReduceGemOfSeat(reply->cPos, reply->cSignUpCost);
}

void ZQ_UIMediator::HandleFreeMatchResultNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto result = RecordReader(pMsg).ReadWhole<UdpFreeMatchResultDef>();
  if (!result) return;
  // The own result goes to its panel whole and no gems are added here. For another seat there is
  // no panel, so its gems are added directly, unless there are none.
  if (IsOwnSeat(result->cPos)) {
    OperationPanel()->onFreeGameOver();
    FreeMatchPanel()->OnGetMatchResult();
    FreeMatchResultPanel()->ShowPanel(*result);
    EndOwnMatch();
  } else if (result->usGemAwardNum != 0) {
    AddGemOfSeat(result->cPos, result->usGemAwardNum);
  }
  const Ref<ZQ_GamePlayerNode> player = PlayerAt(result->cPos);
  if (!player) return;
  // Reached for the own seat and for others alike: once the result is in, the seat's counter shows
  // 0 shots.
  PlayMainPanel()->SetFreeMatchShotNum(0, player->m_iDisplayPos);
  FreeMatchBoardPanel()->OnGetMatchResult(result->cPos);
}
