/*
 * Keeps the players' match figures in step with the server's messages for prize matches and free
 * matches. A sign-up takes its cost and sets up shots and points, and a result clears them for the
 * own player. The handlers change the models alone, apart from the alert for a failed sign-up, and
 * they are reached through the two route tables at the end.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "models/room/Me.h"
#include "net/records/room/MatchRecords.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/net/ZQ_GameUdpTollGateCommand.h"
#include "ui/dialogs/ShowAlert.h"

using namespace room_net;

namespace {

constexpr int kSignUpFailed = 1;

void UseUpFreeMatchCards(ZQ_GamePlayerNode& player) {
  UseUp(player, ZQ_PropManage::m_sc_iFreeViolentCard);
  UseUp(player, ZQ_PropManage::m_sc_iFreeAvatarCard);
}

struct PrizeMatch : RoomModels {
  void SignedUp(const MatchSignUp& reply) {
    const auto player = PlayerAt(reply.cPos);
    if (!player) return;
    if (reply.cResult == kSignUpFailed) return ShowAlert("报名失败！");
    // The cost type decides which balance pays; a type that is neither gems nor gold reduces
    // nothing here. Other seats pay too, but the attempt's own figures below are kept for the own
    // seat only.
    if (reply.cCostType == ZQ_PropManage::g_iRedGemID) player->ReduceGem(reply.uiCostNum);
    if (reply.cCostType == ZQ_PropManage::g_iVoskPoint) player->ReduceMoney(reply.uiCostNum);
    if (!IsOwnSeat(reply.cPos)) return;
    const auto match = ZQ_MatchProfiles::GetMatchConf();
    ++player->m_iMatchSignUpCount;
    // Both shot counts start out equal, and at 0 when there is no match configuration.
    player->m_iMatchLeftShotNum = player->m_iMatchLeftShotNumFromServer = match ? match->m_iMaxShotNum : 0;
    player->m_iMatchCurPoint = 0;
  }

  void Ended(const MatchResult& result) {
    if (!IsOwnSeat(result.cPos)) return;
    ZQ_GamePlayerNode& me = room::Me();
    me.m_iCurMatchTaskStatus = kMissionOver;
    me.m_iMatchCurPoint = 0;
    me.m_iMatchLeftShotNum = 0;
    me.m_iMatchLeftShotNumFromServer = 0;
  }
};

struct FreeMatch : RoomModels {
  void StandingTold(const UdpFreeMatchExtraInfoDef& info) {
    const auto player = PlayerAt(info.cPos);
    if (!player) return;
    player->m_iFreeMatchSignUpNum = info.cSignUpNum;
    player->m_iFreeMatchLeftShotNum = info.usFreeMatchShotNum;
    player->m_iFreeMatchCurPoint = info.usCurFreeMatchPoint;
    player->m_iFreeMatchRankPoint = info.usRankFreeMatchPoint;
  }

  void SignedUp(const UdpFreeMatchSignUpDef& reply) {
    const auto player = PlayerAt(reply.cPos);
    // A result other than 0 is dropped without a message, before anything is counted or charged.
    if (!player || reply.cResult != 0) return;
    player->m_iFreeMatchCurPoint = 0;
    ++player->m_iFreeMatchSignUpNum;
    player->m_iFreeMatchLeftShotNum = ZQ_FreeMatchProfile::SHOT_NUM_AMOUNT;
    player->ReduceGem(reply.cSignUpCost);
    UseUpFreeMatchCards(*player);
  }
};

const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {
    {Udp::UDP_MATCH_SIGN_UP, &PrizeMatch::SignedUp},
    {Udp::UDP_FREE_MATCH_INFO_NOTICE, &FreeMatch::StandingTold},
    {Udp::UDP_FREE_MATCH_SIGN_UP, &FreeMatch::SignedUp},
};

// The first handler receives a decoded record, while the second takes the raw bytes and reads the
// record itself.
const RoomRoutes<ZQ_GameUdpTollGateCommand> kResultRoutes = {
    {Udp::UDP_MATCH_USER_END_NOTICE, &PrizeMatch::Ended},
    {Udp::UDP_FREE_MATCH_RESULT_NOTICE, &ZQ_GameUdpTollGateCommand::HandleFreeMatchResultNotice},
};

}  // namespace

void ZQ_GameUdpTollGateCommand::HandleFreeMatchResultNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto result = RecordReader(pMsg).ReadWhole<UdpFreeMatchResultDef>();
  // A record that cannot be read, or one for another seat, changes nothing.
  if (!result || !IsOwnSeat(result->cPos)) return;
  ZQ_GamePlayerNode& me = room::Me();
  me.m_iCurMatchTaskStatus = kMissionOver;
  me.m_iFreeMatchCurPoint = 0;
  me.m_iFreeMatchLeftShotNum = 0;
  // The best result stays: with 300 held, a final 250 leaves 300, and 320 replaces it.
  me.m_iFreeMatchRankPoint = std::max<int>(me.m_iFreeMatchRankPoint, result->usFinalMatchPoint);
  me.ClearNoMoneyStatus(false);
  me.ClearBetStatus(false);
  UseUpFreeMatchCards(me);
}
