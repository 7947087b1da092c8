#include "room/net/ZQ_GameUdpTollGateCommand.h"

#include "data/fishdata/ScheduleRecords.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameFishData.h"
#include "net/DispatcherUtil.h"
#include "net/SocketStatusInfo.h"
#include "net/records/room/FishRecords.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/MatchRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"
#include "net/records/room/TollGateBits.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/net/RoomHandling.h"
#include "ui/dialogs/ShowAlert.h"

using namespace room_net;

namespace {

constexpr int kLoginPatience = 300;  // ticks
constexpr int kMostLockDisagreements = 5;
constexpr int kFishListRead = 100;
constexpr int kFormation = FishInSwatchDef::kFormationType;

void TakeTollGate(ZQ_GameTableItem& table, const TollGateBits& gate) {
  table.m_iTollGateId = gate.id;
  table.m_iRandSwatchId = gate.swatch;
  table.m_iLineupId = gate.lineup;
}

void AllowFastUpdate(bool allowed) {
  if (const auto driver = ZQ_GameContain::Instance()) driver->m_IsNeedFastUpdate = allowed;
}

LogicSpeFishCreateInfo CreationOf(const UdpFishInTollGateDef& record) {
  const auto fish = ListedFishBits::Unpack(record);
  return {.iCreateFrame = fish.createFrame,
          .iTrackOrScript = fish.isFormation ? fish.script : fish.track,
          .iFishType = fish.isFormation ? kFormation : Global::GET_CLIENT_FISH_TYPE(fish.type),
          .iFishMainID = fish.mainId,
          .iMultiFlag = fish.members,
          .bCycle = fish.cycles};
}

void GivePresent(ZQ_GamePlayerNode& player, int propId, int count) {
  if (propId == ZQ_PropManage::g_iRedGemID) {
    player.AddGem(count);
  } else if (propId == ZQ_PropManage::g_iVoskPoint) {
    player.AddRealGold(count);
    player.m_queExtraAddMoney.push_back(count);
  } else {
    player.AddProp(propId, count, 0, 0);
  }
}

Value ListOfNumbers(const std::array<uint16_t, 4>& numbers) { return Value::List(numbers.begin(), numbers.end()); }

}  // namespace

bool ZQ_GameUdpTollGateCommand::AcceptsLogin(const Bytes& reply) {
  const auto head = RecordReader(reply).TryRead<UdpLoginResDef>();
  return head && TollGateBits::Of(*head).change != 0;
}

void ZQ_GameUdpTollGateCommand::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                             const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  using Self = ZQ_GameUdpTollGateCommand;
  switch (iMsgType) {
    case Udp::UDP_LOGIN_RES_MSG:
      return HandleLoginRes(pMsg, iLen);
    case Udp::HEART_BEAT_NOTICE_MSG:
      return Decode(pMsg, this, &Self::HandleHeartBeat);
    case Udp::UDP_TOLL_GATE_NOTICE_MSG:
      return Decode(pMsg, this, &Self::HandleTollGate);
    case Udp::UDP_MISSION_START_NOTICE:
      return Decode(pMsg, this, &Self::HandleMissionStart);
    case Udp::UDP_MISSION_FINISH_NOTICE:
      return Decode(pMsg, this, &Self::HandleMissionFinish);
    case Udp::UDP_SPE_FISH_CREATE_NOTICE:
      return Decode(pMsg, this, &Self::HandleSpeFishCreate);
    case Udp::UDP_USE_PROP_REQ:
      return Decode(pMsg, this, &Self::HandleUseProp);
    case Udp::UDP_PLAYER_EXP_VALE_REQ_RES:
      return Decode(pMsg, this, &Self::HandleLevel);
    case Udp::UDP_FISH_STATUS_DISAPPEAR_NOTICE:
      return Decode(pMsg, this, &Self::HandleFishStatusDisappear);
    case Udp::UDP_FISH_STATUS_APPEAR_NOTICE:
      return Decode(pMsg, this, &Self::HandleFishStatusAppear);
    case Udp::UDP_MATCH_USER_END_NOTICE:
      return Decode(pMsg, this, &Self::HandleMatchResult);
    case Udp::UDP_FREE_MATCH_RESULT_NOTICE:
      return HandleFreeMatchResultNotice(pMsg);
  }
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
  if (m_bLinkSuccess && m_iCurDelaySendLoginReq > 0 && --m_iCurDelaySendLoginReq == 0) SendLogin();
  if (m_bWaitLoginRes && ++m_iwaitLoginResTime > kLoginPatience) {
    m_bWaitLoginRes = false;
    EndLoading();
    ShowExitAlert("登录失败！");
  }
}

void ZQ_GameUdpTollGateCommand::SendLogin() {
  const UdpLoginReqDef request{.cIsUsePropTicket = static_cast<uint8_t>(Global::propMatchType),
                               .cPropMatchBetNum = static_cast<uint8_t>(Global::propMatchBet),
                               .iUserID = myPlay()->m_iUserID,
                               .szUserToken = globalParam()->m_strUserToken,
                               .iTableID = myPlay()->m_iTableNum - 1};
  DispatcherUtil::SendMsg(Udp::UDP_LOGIN_REQ_MSG, request, globalParam()->m_strFishChildKey);
  m_bWaitLoginRes = true;
  m_iwaitLoginResTime = 0;
}

void ZQ_GameUdpTollGateCommand::HandleLoginRes(const Bytes& message, int length) {
  if (!AcceptsLogin(message)) return Raise(ERROR_MSG, "登录失败,请重新登入");
  RecordReader reader(message);
  const auto reply = reader.Read<UdpLoginResDef>();
  AdoptLogin(reply);
  if (FishListSize::Of(reply).messageLength != length) return Raise(ERROR_MSG, "读取登入异常,请重新登入");

  m_iGameStart = kFishListRead;
  ZQ_GameTableItem& table = *tableItem();
  table.m_iEnterMainIDs.clear();
  table.m_iEnterSubIDs.clear();
  table.m_lisEnterFishCreateInfo.clear();
  for (const auto& fish : reader.ReadList<UdpFishInTollGateDef>(FishListSize::Of(reply).fishCount)) {
    table.m_lisEnterFishCreateInfo.push_back(CreationOf(fish));
  }
  table.m_iTollGateStartTime = RoomNowMs() - reply.iTGNowFrameIndex * Room::FRAME_TIME;
  Global::g_bLoginSuccess = true;
  CheckTollgateInfo();
  ZQ_FishContain::m_instance->PrepareCreateFish();
}

void ZQ_GameUdpTollGateCommand::AdoptLogin(const UdpLoginResDef& reply) {
  m_bWaitLoginRes = false;
  m_iLastTime = RoomNowMs();
  myPlay()->m_bUdpLoginSuccess = true;
  AllowFastUpdate(true);

  ZQ_GameTableItem& table = *tableItem();
  const int roomType = globalParam()->m_iRoomType;
  TakeTollGate(table, TollGateBits::Of(reply));
  table.m_iServerFrameIndex = reply.iTGNowFrameIndex;
  table.m_screenStatus = ZQ_GameTableItem::NORMAL;
  table.m_iCurAwardFishNum = 0;
  table.m_iGourdReleaseFishNum = ZQ_RoomProfiles::GetGourdReleaseFishNum(roomType);
  if (const auto room = ZQ_RoomProfiles::GetRoomAttri(roomType)) table.m_listAwardFishID = room->m_listAwardFishID;
}

void ZQ_GameUdpTollGateCommand::HandleHeartBeat(const UdpHeartBeatNoticeDef& beat) {
  tableItem()->m_iServerFrameIndex = beat.iFrameInServer;
  HandleLockStatusCheck(beat.cLockStatus == 1);
  DispatcherUtil::SendMsg(Udp::UDP_PLAYER_EXP_VALE_REQ_RES, CurrentPlayerLevel{}, globalParam()->m_strFishChildKey);
}

void ZQ_GameUdpTollGateCommand::HandleLockStatusCheck(bool bIsLockStatus) {
  REPLACEABLE(this, bIsLockStatus);
  ZQ_GamePlayerNode& own = *myPlay();
  if (!own.bUsingLock() || bIsLockStatus || tableItem()->m_bNewerGuiding) {
    own.m_iLockStatusDiffNum = 0;
  } else if (++own.m_iLockStatusDiffNum >= kMostLockDisagreements) {
    ShowExitAlert("炮台状态异常！");
  }
}

void ZQ_GameUdpTollGateCommand::HandleTollGate(const UdpTollGateNoticeDef& notice) {
  ZQ_GameTableItem& table = *tableItem();
  const auto gate = TollGateBits::Of(notice);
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
  CheckTollgateInfo();
}

void ZQ_GameUdpTollGateCommand::CheckTollgateInfo() { REPLACEABLE(this); }

void ZQ_GameUdpTollGateCommand::HandleSpeFishCreate(const SpeFishCreateNoticeDef& notice) {
  if (notice.sFishType == Room::g_iBigScreenBomb && globalParam()->isPlaneRoom()) return;
  ZQ_GameTableItem& table = *tableItem();
  const bool formation = notice.cIfGroupFish == 1;
  table.m_lastSpeFishCreate = {.iCreateFrame = notice.iCreateFrame,
                               .iTrackOrScript = formation ? notice.Script() : static_cast<int>(notice.iTrackOrScript),
                               .iFishType = formation ? kFormation : Global::GET_CLIENT_FISH_TYPE(notice.sFishType),
                               .iFishMainID = static_cast<int>(notice.iMainID),
                               .iMultiFlag = notice.iMultiFishFlag,
                               .bCycle = notice.cCycle != 0};
  if (notice.HasLife()) {
    table.m_dicLogicSpeLife[notice.iMainID] = {notice.iMainID, notice.SecondsOfLife() * kRoomStepsASecond};
  }
}

void ZQ_GameUdpTollGateCommand::HandleFishStatusAppear(const FishStatusAppearNoticeDef& notice) {
  tableItem()->m_fishSpeStatusData->AddFishSpeStatus(notice);
}

void ZQ_GameUdpTollGateCommand::HandleFishStatusDisappear(const FishStatusDisappearNoticeDef& notice) {
  tableItem()->m_fishSpeStatusData->RemoveFishSpeStatus(notice);
}

void ZQ_GameUdpTollGateCommand::CheckSpecialFishKickOut(int iFishType) {
  REPLACEABLE(this, iFishType);
  if (globalParam()->m_iRoomType != ROOM_ZHONGJI_CHOOSE) return;
  if (iFishType == Room::g_iRedDrgon) ShowExitAlert("该房间有红龙出现,暂时不能进入");
  if (iFishType == Room::g_iGuanYu) ShowExitAlert("该房间有关羽出现,暂时不能进入");
  if (iFishType == Room::g_iCornucopia) ShowExitAlert("该房间有聚宝盆出现,暂时不能进入");
}

void ZQ_GameUdpTollGateCommand::HandleMissionStart(const MissionStart& mission) {
  if (!IsOwnSeat(mission.cPos)) return;
  ZQ_GamePlayerNode& own = *myPlay();
  own.m_CurMatchTask = std::make_shared<MissionStart>(mission);
  own.m_iCurMatchTaskFishNum = {};
  own.m_iCurMatchTaskStatus = kMissionRuns;
}

void ZQ_GameUdpTollGateCommand::HandleMissionFinish(const MissionFinishNotice& notice) {
  if (!IsOwnSeat(notice.cPos)) return;
  ZQ_GamePlayerNode& own = *myPlay();
  if (notice.cResultFlag == 1) {
    if (own.m_CurMatchTask) std::ranges::copy(own.m_CurMatchTask->cKillNum, own.m_iCurMatchTaskFishNum.begin());
    if (globalParam()->m_bIsFreeMatchRoom) own.m_iFreeMatchCurPoint += notice.iAddMatchPointNum;
  }
  own.m_iCurMatchTaskStatus = kMissionOver;
}

void ZQ_GameUdpTollGateCommand::HandleMatchResult(const MatchResult& result) {
  if (!IsOwnSeat(result.cPos)) return;
  ZQ_GamePlayerNode& own = *myPlay();
  own.m_iCurMatchTaskStatus = kMissionOver;
  own.m_iMatchCurPoint = 0;
  own.m_iMatchLeftShotNum = 0;
  own.m_iMatchLeftShotNumFromServer = 0;
}

void ZQ_GameUdpTollGateCommand::HandleFreeMatchResultNotice(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto result = RecordReader(pMsg).ReadWhole<UdpFreeMatchResultDef>();
  if (!result || !IsOwnSeat(result->cPos)) return;
  ZQ_GamePlayerNode& own = *myPlay();
  own.m_iCurMatchTaskStatus = kMissionOver;
  own.m_iFreeMatchCurPoint = 0;
  own.m_iFreeMatchLeftShotNum = 0;
  own.m_iFreeMatchRankPoint = std::max<int>(own.m_iFreeMatchRankPoint, result->usFinalMatchPoint);
  own.ClearNoMoneyStatus(false);
  own.ClearBetStatus(false);
  UseUpFreeMatchCards(own);
}

void ZQ_GameUdpTollGateCommand::HandleUseProp(const UsePropReq& reply) {
  if (!IsOwnSeat(reply.Seat())) return;
  ZQ_GamePlayerNode& own = *myPlay();
  own.m_activeTime = RoomNowMs();
  own.m_bAlreadyUsePropReq = false;
  if (reply.Outcome() == UsePropReq::kUsed) own.UseProp(reply.iPropID, 1);
}

// The own seat gets its presents from the panel that shows them.
void ZQ_GameUdpTollGateCommand::HandleLevel(const CurrentPlayerLevel& level) {
  const auto player = PlayerAt(level.cPlayerPos);
  if (!player) return;
  for (size_t slot = 0; slot < level.sPresentPropID.size(); ++slot) {
    const int count = level.sPresentPropNum[slot];
    if (count != 0 && !IsOwnSeat(level.cPlayerPos)) GivePresent(*player, level.sPresentPropID[slot], count);
  }
  const bool rose = level.iPlayerLevel > player->m_iCurExpLevel;
  player->m_iCurExpLevel = level.iPlayerLevel;
  player->m_iCurExpValue = level.iPlayerExp;
  if (!rose) return;
  Raise(PLAY_UPGRADE,
        Value::ListOf(level.cPlayerPos, ListOfNumbers(level.sPresentPropID), ListOfNumbers(level.sPresentPropNum)));
}
