/*
 * Logs the seat in on the fish socket and keeps the shared table item in step with the server's
 * tollgate. A successful link starts a countdown in UpdateFiftyMs, which sends the login and then
 * times the wait for the answer. HandleNetMsg finds the handler for a message type among the
 * routes, and the handlers write what they read into the table. An accepted login has to come
 * first, as it sets the frame index, tollgate and fish list that later heart beats and notices
 * update.
 */
#include "room/net/ZQ_GameUdpTollGateCommand.h"

#include "data/fishdata/ScheduleRecords.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameFishData.h"
#include "net/SocketStatusInfo.h"
#include "net/records/room/FishRecords.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/TollGateBits.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "ui/dialogs/ShowAlert.h"

using namespace room_net;

namespace {

constexpr int kLoginPatience = 300;  // ticks
constexpr int kMostLockDisagreements = 5;
constexpr int kFishListRead = 100;
constexpr int kFormation = FishInSwatchDef::kFormationType;

// Shared by the login reply and the change notice, so both set the same three table fields from
// the unpacked bits.
void TakeTollGate(ZQ_GameTableItem& table, const TollGateBits& gate) {
  table.m_iTollGateId = gate.id;
  table.m_iRandSwatchId = gate.swatch;
  table.m_iLineupId = gate.lineup;
}

// Without a ZQ_GameContain the call has no effect, and the wish isn't kept for one made later.
void AllowFastUpdate(bool allowed) {
  if (const auto driver = ZQ_GameContain::Instance()) driver->m_IsNeedFastUpdate = allowed;
}

// Turns one packed record of the login's fish list into the form the table keeps. A formation
// carries its script and the fixed type kFormation; a single fish carries its track and the
// server's type mapped to the client's. iTrackOrScript therefore can't be read without looking at
// iFishType.
LogicSpeFishCreateInfo CreationOf(const UdpFishInTollGateDef& record) {
  const auto fish = ListedFishBits::Unpack(record);
  return {.iCreateFrame = fish.createFrame,
          .iTrackOrScript = fish.isFormation ? fish.script : fish.track,
          .iFishType = fish.isFormation ? kFormation : Global::GET_CLIENT_FISH_TYPE(fish.type),
          .iFishMainID = fish.mainId,
          .iMultiFlag = fish.members,
          .bCycle = fish.cycles};
}

struct TollGates : RoomHandler<ZQ_GameUdpTollGateCommand> {
  void LoginAnswered(const Bytes& message) {
    if (!command.AcceptsLogin(message)) return Raise(command.ERROR_MSG, "登录失败,请重新登入");
    RecordReader reader(message);
    const auto reply = reader.Read<UdpLoginResDef>();
    // The head is adopted ahead of the length check, so a reply whose list has the wrong size
    // still ends the wait for the login and sets the tollgate.
    Adopt(reply);
    // The size worked out from the head must match the message exactly before the same head's fish
    // count is used to read the list.
    if (FishListSize::Of(reply).messageLength != std::ssize(message))
      return Raise(command.ERROR_MSG, "读取登入异常,请重新登入");

    command.m_iGameStart = kFishListRead;
    ZQ_GameTableItem& table = *tableItem();
    table.m_iEnterMainIDs.clear();
    table.m_iEnterSubIDs.clear();
    table.m_lisEnterFishCreateInfo.clear();
    for (const auto& fish : reader.ReadList<UdpFishInTollGateDef>(FishListSize::Of(reply).fishCount)) {
      table.m_lisEnterFishCreateInfo.push_back(CreationOf(fish));
    }
    // Dates the start back by the frames already played: a reply at frame 200 puts it 200 frame
    // times before now.
    table.m_iTollGateStartTime = RoomNowMs() - reply.iTGNowFrameIndex * Room::FRAME_TIME;
    Global::g_bLoginSuccess = true;
    command.CheckTollgateInfo();
    // Comes last because the fish list and the start time have to be in the table by then.
    ZQ_FishContain::m_instance->PrepareCreateFish();
  }

  // Takes over the part of the reply that doesn't depend on the fish list. Clearing the wait flag
  // also stops the count in UpdateFiftyMs that would end in an exit alert.
  void Adopt(const UdpLoginResDef& reply) {
    command.m_bWaitLoginRes = false;
    command.m_iLastTime = RoomNowMs();
    // ZQ_MusicMediator tests the player node's flag of this name before it starts the room's music
    // on the same login reply.
    room::Me().m_bUdpLoginSuccess = true;
    AllowFastUpdate(true);

    ZQ_GameTableItem& table = *tableItem();
    const int roomType = globalParam()->m_iRoomType;
    TakeTollGate(table, TollGateBits::Of(reply));
    table.m_iServerFrameIndex = reply.iTGNowFrameIndex;
    table.m_screenStatus = ZQ_GameTableItem::NORMAL;
    table.m_iCurAwardFishNum = 0;
    table.m_iGourdReleaseFishNum = ZQ_RoomProfiles::GetGourdReleaseFishNum(roomType);
    // For a room type without attributes the table keeps the award fish it had.
    if (const auto room = ZQ_RoomProfiles::GetRoomAttri(roomType)) table.m_listAwardFishID = room->m_listAwardFishID;
  }

  // Each beat moves the server's frame index, feeds the lock check and sends a CurrentPlayerLevel
  // record back.
  void HeartBeat(const UdpHeartBeatNoticeDef& beat) {
    tableItem()->m_iServerFrameIndex = beat.iFrameInServer;
    command.HandleLockStatusCheck(beat.cLockStatus == 1);
    room::Send(Udp::UDP_PLAYER_EXP_VALE_REQ_RES, CurrentPlayerLevel{});
  }

  void Changed(const UdpTollGateNoticeDef& notice) {
    ZQ_GameTableItem& table = *tableItem();
    const auto gate = TollGateBits::Of(notice);
    // When the fish leave first, the start time and frame index keep their old values, fast
    // updates are off and the screen is marked ALL_FISH_LEAVE. Any other kind of change starts the
    // new tollgate from frame 0 at once.
    const bool startsNow = gate.change != TollGateBits::kFishLeaveFirst;
    AllowFastUpdate(startsNow);
    table.m_screenStatus = startsNow ? ZQ_GameTableItem::NORMAL : ZQ_GameTableItem::ALL_FISH_LEAVE;
    if (startsNow) {
      table.m_iTollGateStartTime = RoomNowMs();
      table.m_iServerFrameIndex = 0;
    }
    TakeTollGate(table, gate);
    table.m_iEnterMainIDs.clear();
    table.m_iEnterSubIDs.clear();
    command.CheckTollgateInfo();
  }

  // Only the latest special fish is held, so a further notice overwrites it. The big screen bomb
  // is dropped in a plane room, before the table is touched.
  void SpecialFishCame(const SpeFishCreateNoticeDef& notice) {
    if (notice.sFishType == Room::g_iBigScreenBomb && globalParam()->isPlaneRoom()) return;
    ZQ_GameTableItem& table = *tableItem();
    const bool formation = notice.cIfGroupFish == 1;
    table.m_lastSpeFishCreate = {
        .iCreateFrame = notice.iCreateFrame,
        .iTrackOrScript = formation ? notice.Script() : static_cast<int>(notice.iTrackOrScript),
        .iFishType = formation ? kFormation : Global::GET_CLIENT_FISH_TYPE(notice.sFishType),
        .iFishMainID = static_cast<int>(notice.iMainID),
        .iMultiFlag = notice.iMultiFishFlag,
        .bCycle = notice.cCycle != 0};
    // Life arrives in seconds and is stored in room steps, so 3 seconds become 3 *
    // kRoomStepsASecond. A second notice with the same main id replaces the entry.
    if (notice.HasLife()) {
      table.m_dicLogicSpeLife[notice.iMainID] = {notice.iMainID, notice.SecondsOfLife() * kRoomStepsASecond};
    }
  }

  void FishStatusBegan(const FishStatusAppearNoticeDef& notice) {
    tableItem()->m_fishSpeStatusData->AddFishSpeStatus(notice);
  }

  void FishStatusEnded(const FishStatusDisappearNoticeDef& notice) {
    tableItem()->m_fishSpeStatusData->RemoveFishSpeStatus(notice);
  }
};

const RoomRoutes<ZQ_GameUdpTollGateCommand> kRoutes = {
    {Udp::UDP_LOGIN_RES_MSG, &TollGates::LoginAnswered},
    {Udp::HEART_BEAT_NOTICE_MSG, &TollGates::HeartBeat},
    {Udp::UDP_TOLL_GATE_NOTICE_MSG, &TollGates::Changed},
    {Udp::UDP_SPE_FISH_CREATE_NOTICE, &TollGates::SpecialFishCame},
    {Udp::UDP_FISH_STATUS_APPEAR_NOTICE, &TollGates::FishStatusBegan},
    {Udp::UDP_FISH_STATUS_DISAPPEAR_NOTICE, &TollGates::FishStatusEnded},
};

}  // namespace

// A reply too short to hold the head is refused just like one whose change bits are 0, so callers
// needn't check the length first.
bool ZQ_GameUdpTollGateCommand::AcceptsLogin(const Bytes& reply) {
  const auto head = RecordReader(reply).TryRead<UdpLoginResDef>();
  return head && TollGateBits::Of(*head).change != 0;
}

void ZQ_GameUdpTollGateCommand::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                             const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  if (const auto* route = RoomRoutes<ZQ_GameUdpTollGateCommand>::Find(iMsgType)) route->run(*this, pMsg);
}

void ZQ_GameUdpTollGateCommand::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  if (strMsgType == SocketStatusInfo::SOCKET_LINK_SUCCESS) {
    Report(Milestone::FishLinked);
    m_bLinkSuccess = true;
    m_iCurDelaySendLoginReq = DELAY_SEND_LOGIN_REQ;  // the socket of a second seat needs a login of its own
  } else if (strMsgType == SocketStatusInfo::SOCKET_ERROR || strMsgType == SocketStatusInfo::SOCKET_NOT_LINK) {
    ShowExitAlert("与服务器连接中断，请重新进入");
    EndLoading();
  }
}

void ZQ_GameUdpTollGateCommand::UpdateFiftyMs() {
  REPLACEABLE(this);
  tableItem()->m_fishSpeStatusData->Update();
  // The link sets the count to 20, so the login goes out on the 20th call after it. At 0 the first
  // test fails, which keeps it to one login for each link.
  if (m_bLinkSuccess && m_iCurDelaySendLoginReq > 0 && --m_iCurDelaySendLoginReq == 0) SendLogin();
  // The call that sends the login already counts 1 here, so the alert comes 300 calls later, when
  // the count reaches 301. Clearing the flag first lets it show only once.
  if (m_bWaitLoginRes && ++m_iwaitLoginResTime > kLoginPatience) {
    m_bWaitLoginRes = false;
    EndLoading();
    ShowExitAlert("登录失败！");
  }
}

void ZQ_GameUdpTollGateCommand::SendLogin() {
  // The table number goes out one lower than the player node holds it: 3 is sent as 2.
  const UdpLoginReqDef request{.cIsUsePropTicket = static_cast<uint8_t>(Global::propMatchType),
                               .cPropMatchBetNum = static_cast<uint8_t>(Global::propMatchBet),
                               .iUserID = room::Me().m_iUserID,
                               .szUserToken = globalParam()->m_strUserToken,
                               .iTableID = room::Me().m_iTableNum - 1};
  room::Send(Udp::UDP_LOGIN_REQ_MSG, request);
  m_bWaitLoginRes = true;
  m_iwaitLoginResTime = 0;
}

// Counts heart beats in a row in which the player uses the lock but the server says it doesn't.
// The fifth shows the exit alert; one agreeing beat, an unused lock or the newcomer's guide puts
// the count back to 0, so four disagreements and an agreement start over.
void ZQ_GameUdpTollGateCommand::HandleLockStatusCheck(bool bIsLockStatus) {
  REPLACEABLE(this, bIsLockStatus);
  ZQ_GamePlayerNode& me = room::Me();
  if (!me.bUsingLock() || bIsLockStatus || tableItem()->m_bNewerGuiding) {
    me.m_iLockStatusDiffNum = 0;
  } else if (++me.m_iLockStatusDiffNum >= kMostLockDisagreements) {
    ShowExitAlert("炮台状态异常！");
  }
}

// Has no work of its own. It is called after the table has the new tollgate, so a replacement can
// read it there.
void ZQ_GameUdpTollGateCommand::CheckTollgateInfo() { REPLACEABLE(this); }

// Only ROOM_ZHONGJI_CHOOSE turns the player away, and only for these three fish types.
void ZQ_GameUdpTollGateCommand::CheckSpecialFishKickOut(int iFishType) {
  REPLACEABLE(this, iFishType);
  if (globalParam()->m_iRoomType != ROOM_ZHONGJI_CHOOSE) return;
  if (iFishType == Room::g_iRedDrgon) ShowExitAlert("该房间有红龙出现,暂时不能进入");
  if (iFishType == Room::g_iGuanYu) ShowExitAlert("该房间有关羽出现,暂时不能进入");
  if (iFishType == Room::g_iCornucopia) ShowExitAlert("该房间有聚宝盆出现,暂时不能进入");
}
