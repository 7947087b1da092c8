/*
 * Keeps the own player and the table in step with the room server and announces who came and went.
 * Authentication fills the own player and the table's rules, sitting down puts the own player on a
 * server seat, and a roster then seats the others. Players are held twice, by server seat and by
 * client seat; the client order is derived from the server order and the own seat. The own player
 * is one shared node, so a change made through the table is also seen through GDUtil::myPlay().
 */
#include "engine/core/Log.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "net/InsideMsgUtil.h"
#include "net/session/GDUtil.h"
#include "net/session/RoomSession.h"
#include "net/session/SessionSteps.h"

namespace {

using enum SitDownResDef::Result;

// Result codes with a text of their own. Success must not be listed, because HandleSitdownRes
// looks here before it tests for kSeated.
const std::map<int, std::string> kSitDownTexts = {
    {kNoSuchTable, "入座状态异常!"},
    {9, "跟踪游戏中!"},
    {10, "跟踪失败，会员不在服务器中!"},
    {11, "跟踪失败，该会员已经被其他GM跟踪!"},
    {kNoSeatLeft, "房间已满员，请选择进入其他房间!"},
    {kTableIsFull, "您所选择的桌子已座满人,请另选其他桌子!"},
    {22, "比赛已经结束!"},
    {23, "您已完成决赛局数,请于22：10后在比赛专区中查看您的名次!"},
    {28, "PK比赛还没有开始，请等待!"},
    {29, "您已经完成PK比赛，请等待结果!"},
    {30, "该房间正在二郎神任务中，请选择其他房间!"},
    {-1, "该机台已经有人在游戏!"},
};

// A copy of what the announcements need from a seat. Nodes are shared and may be refilled while a
// roster is applied, so comparing the nodes themselves could hide a change.
struct Occupant {
  int userId = 0;  // 0 is nobody
  int serverSeat = 0;
};

// Joins the two 32-bit halves of an amount: low 2 and high 1 make 0x1'0000'0002, or 4294967298.
Gold GoldOf(const PlayerInfoResExtraDef& player) {
  return Gold(XConvert::ChangeHighAndLow(player.iMoneyLow, player.iMoneyHigh, false));
}

// Gold is left to the caller, since a roster sets it for other players but not for the own one.
void CopyAllButGold(const PlayerInfoResExtraDef& from, FactoryPlayerNode& node) {
  node.m_iUserID = from.iUserID;
  node.m_strNickName = from.szNickName.Get();
  node.m_iVipType = from.cVipType;
  node.m_iIconNum = from.cIconNum;
  node.m_iSeeTableNumExtra = from.cSeeTableNumExtra;
  node.m_iIfReady = from.cIfReady;
  node.m_iAreaID = from.iAreaID;
  node.m_strAreaName = from.szAreaName.Get();
  node.m_iLoginType = from.cLoginType;
  node.m_iAmount = from.iAmount;
  node.m_iTableNum = from.cTableNum;
  node.m_iTableNumExtra = from.cTableNumExtra;
  node.m_iWinNum = from.iWinNum;
  node.m_iLostNum = from.iLostNum;
  node.m_iIntegral(from.iIntegral);
  node.m_iExpTime = from.iExpTime;
  node.m_iBuffA0 = from.iBuffA0;
  node.m_iBuffA1 = from.iBuffA1;
  node.m_iBuffA2 = from.iBuffA2;
  node.m_iBuffB0 = from.iBuffB0;
  node.m_iBuffB1 = from.iBuffB1;
  node.m_iBuffB2 = from.iBuffB2;
}

void FillOwnPlayer(const AuthenResBaseDef& reply, FactoryPlayerNode& own) {
  CopyAllButGold(reply.PlayerInfo, own);
  own.m_iMoney = GoldOf(reply.PlayerInfo);
  own.m_iBuyMonthNum = reply.iBuyMonthNum;
  own.m_iBuyGoldNum = reply.iBuyGoldNum;
  own.m_iBuyRedGemNum = reply.iBuyRedGemNum;
}

void FillTable(const AuthenResBaseDef& reply, FactoryTableItem& table) {
  table.m_iMinPoint = reply.iMinPoint;
  table.m_iMaxPoint = reply.iMaxPoint;
  table.m_iBasePoint = reply.iBasePoint;
  table.m_iMinTime = reply.iMinTime;
  table.m_iMaxTime = reply.iMaxTime;
  table.m_iServerID = reply.iServerID;
  table.m_iCenterServerID = reply.iCenterServerID;
  table.m_iGameType = reply.iGameType;
  table.m_iServerTime = reply.iServerTime;
  table.m_iPropMaxNum = reply.iPropMaxNum;
  table.m_iIfChoiceMultiple = reply.iIfChoiceMultiple;
}

// The index in the result is the seat's index in the input; an empty seat becomes an Occupant with
// user 0, so both snapshots of a roster line up.
std::vector<Occupant> OccupantsOf(const FactoryTableItem::Seats& seats) {
  std::vector<Occupant> occupants;
  for (const auto& node : seats)
    occupants.push_back(node ? Occupant{node->m_iUserID, node->m_iTableNumExtra} : Occupant{});
  return occupants;
}

// Compares users, not nodes. If user 8 replaces user 7, the removal is announced before the
// arrival; if the same user stays, nothing is sent. The server seat of a removal comes from the
// old snapshot.
void AnnounceChange(int clientSeat, Occupant before, Occupant after) {
  if (before.userId == after.userId) return;
  if (before.userId != 0) {
    InsideMsgUtil::SendInsideMsg(RoomSession::PLAYER_REMOVE, clientSeat);
    InsideMsgUtil::SendInsideMsg(RoomSession::PLAYER_REMOVE_SERVER, before.serverSeat);
  }
  if (after.userId != 0) {
    InsideMsgUtil::SendInsideMsg(RoomSession::PLAYER_ADD, clientSeat);
    InsideMsgUtil::SendInsideMsg(RoomSession::PLAYER_ADD_SERVER, after.serverSeat);
  }
}

}  // namespace

void RoomSession::HandleAuthenRes(const Bytes& pMsg, int iLen) {
  RecordReader reader(pMsg);
  const auto reply = reader.Read<AuthenResBaseDef>();
  // A reply cut off before its result reads as 0, the code for admission. With any other code the
  // failure is still announced, even if the rest is short.
  if (reader.Failed() && reply.cResult == 0) return;  // what is missing must not pass for a success
  FillOwnPlayer(reply, *GDUtil::myPlay());
  // Has to precede the announcement, which reads the two server ids back from the table when the
  // account is held in another room.
  FillTable(reply, *GDUtil::tableItem());
  session::AnnounceAuthentication(reply.cResult);
}

void RoomSession::HandleSitdownRes(const Bytes& pMsg, int iLen) {
  RecordReader reader(pMsg);
  const auto reply = reader.Read<SitDownResDef>();
  if (reader.Failed() && reply.cResult == kSeated) return;
  if (kSitDownTexts.contains(reply.cResult)) {
    return InsideMsgUtil::SendInsideMsg(USER_SITDOWN_ERROR, kSitDownTexts.at(reply.cResult));
  }
  if (reply.cResult != kSeated) return InsideMsgUtil::SendInsideMsg(USER_SITDOWN_ERROR_NOTEXPECT, reply.cResult);

  FactoryTableItem& table = *GDUtil::tableItem();
  // The seat number indexes the array below, so one outside the table ends the handling before the
  // own player is changed.
  if (!table.IsSeat(reply.cTableNumExtra)) return;
  FactoryPlayerNode& own = *GDUtil::myPlay();
  own.m_iTableNum = reply.iTableNum;
  own.m_iRoomNum = reply.cRoomNum;
  own.m_iTableNumExtra = reply.cTableNumExtra;
  // Stores the own node itself, not a copy, so later changes to the own player show at the table.
  table.m_ArrSPlayers[reply.cTableNumExtra] = GDUtil::SharedMyPlay();
  InsideMsgUtil::SendInsideMsg(USER_SITDOWN_SUCCESS, reply.cTableNumExtra);
}

void RoomSession::HandleReadyNotice(const Bytes& pMsg, int iLen) {
  const auto notice = RecordReader(pMsg).ReadWhole<ReadyNoticeDef>();
  if (!notice) return;
  if (const auto player = GDUtil::tableItem()->AtServerSeat(notice->cTableNumExtra)) player->m_iIfReady = 1;
}

// Finds the leaver by user id among the client seats. The closing message goes out even if nobody
// matched, and takes its seat from the notice, not from the node.
void RoomSession::HandleEscapeNotice(const Bytes& pMsg, int iLen) {
  const auto notice = RecordReader(pMsg).ReadWhole<EscapeNoticeDef>();
  if (!notice) return;
  const Ref<FactoryTableItem> table = GDUtil::tableItem();
  for (int clientSeat = 0; clientSeat < table->GetMaxPlayerNum(); ++clientSeat) {
    // This extra reference keeps the player alive until the loop ends, although both seats are
    // emptied below.
    const std::shared_ptr<FactoryPlayerNode> leaver = table->m_ArrCPlayers[clientSeat];
    if (!leaver || leaver->m_iUserID != notice->iUserID) continue;
    // Sent while the player is still seated, so a listener can look up who is leaving.
    InsideMsgUtil::SendInsideMsg(PLAYER_REMOVE, clientSeat);
    if (area_ == Area::Native) EventUtils::Dispatch(EventTypes::S2C_PlayerLeave{.PlayerPos = leaver->m_iTableNumExtra});
    // The node's own seat number may lie outside the table, hence the test before it is used as an
    // index.
    if (table->IsSeat(leaver->m_iTableNumExtra)) table->m_ArrSPlayers[leaver->m_iTableNumExtra] = nullptr;
    table->m_ArrCPlayers[clientSeat] = nullptr;
    break;
  }
  InsideMsgUtil::SendInsideMsg(ESCAPE_NOTICE_MSG, notice->cTableNumExtra);
}

// Applies a roster in four steps: note who sits where, seat the listed players by server seat,
// rebuild the client order, announce the differences. Listed players alone are touched; somebody
// missing from the roster keeps the server seat.
void RoomSession::HandlePlayerInfoNotice(const Bytes& pMsg, int iLen) {
  if (area_ == Area::Scripted) Log::Info("HandlePlayerInfoNotice");
  int offset = 0;
  const int count = XConvert::ToObject<PlayerInfoNoticeDef>(pMsg, offset).cPlayerNum;
  const std::vector<PlayerInfoResExtraDef> roster = UnPackPlayerInfo(pMsg, count, offset);

  FactoryTableItem& table = *GDUtil::tableItem();
  const FactoryTableItem::Seats replaced = table.m_ArrCPlayers;  // they live on until their leaving has been heard
  const std::vector<Occupant> before = OccupantsOf(replaced);
  table.m_iPlayerNum = count;
  for (const PlayerInfoResExtraDef& player : roster) Seat(player);
  // Comes after all seating, because the conversion depends on the own seat. With four seats and
  // the own player on server seat 3, server seats 0 to 3 become client seats 2, 3, 0 and 1.
  for (int seat = 0; seat < table.GetMaxPlayerNum(); ++seat) {
    table.m_ArrCPlayers.at(DealPlayerDataUtil::SChangeC(seat)) = table.m_ArrSPlayers[seat];
  }
  const std::vector<Occupant> after = OccupantsOf(table.m_ArrCPlayers);
  for (int seat = 0; seat < std::ssize(after); ++seat) AnnounceChange(seat, before[seat], after[seat]);
}

std::vector<PlayerInfoResExtraDef> RoomSession::UnPackPlayerInfo(const Bytes& pMsg, int iPlayerNum, int& iOffset) {
  RecordReader reader(pMsg, iOffset);
  std::vector<PlayerInfoResExtraDef> players = reader.ReadList<PlayerInfoResExtraDef>(iPlayerNum);
  iOffset = reader.Offset();
  return players;
}

// The own user always gets the shared node. Another user keeps the present node if the id matches;
// otherwise a new one is made of the scene's player class, so no state of the former occupant
// carries over.
void RoomSession::Seat(const PlayerInfoResExtraDef& player) {
  FactoryTableItem& table = *GDUtil::tableItem();
  if (!table.IsSeat(player.cTableNumExtra)) return;
  std::shared_ptr<FactoryPlayerNode>& node = table.m_ArrSPlayers[player.cTableNumExtra];
  if (player.iUserID == GDUtil::globalParams()->m_iUserId) {
    node = GDUtil::SharedMyPlay();
  } else if (!node || node->m_iUserID != player.iUserID) {
    node = GDUtil::getPlayerType().Create();
  }
  InitPlayInfo(*node, player);
}

void RoomSession::InitPlayInfo(FactoryPlayerNode& playerNode, const PlayerInfoResExtraDef& playerExtra) {
  // The address is compared as well as the id, which recognises the own node even while its id
  // differs from the roster's.
  const bool isOwn = playerExtra.iUserID == GDUtil::myPlay()->m_iUserID || &playerNode == GDUtil::myPlay();
  // A player already known is not refreshed: a second roster that gives user 7 200 gold instead of
  // 100 leaves 100. The own player is let through once, until m_bInitMyPlayData is set.
  if (playerNode.m_iUserID == playerExtra.iUserID && (!isOwn || m_bInitMyPlayData)) return;
  CopyAllButGold(playerExtra, playerNode);
  playerNode.m_iIfAbandon = 0;
  // The own gold stays as the authentication reply set it.
  if (isOwn) {
    m_bInitMyPlayData = true;
  } else {
    playerNode.m_iMoney = GoldOf(playerExtra);
  }
}
