/*
 * Leads the client into a room over the main socket, and then starts the fish socket. A link
 * brings the authentication request, ON_SIT_DOWN the seat request, and a successful seating builds
 * the fish centre with its commands and mediators. Meanwhile UpdateFiftyMs keeps the socket alive
 * and uses m_SendAuthenReqTime to notice a missing answer, and most failures end in GiveUp.
 * InitOtherCommand has to run before AddNewer or OnSeated, because both use the objects it makes.
 */
#include "room/net/ZQ_GameLogicCommand.h"

#include "app/CenterServerManage.h"
#include "data/global/Ticks.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "engine/draw/Camera.h"
#include "engine/scene/GameObject.h"
#include "models/room/Me.h"
#include "net/SimpleMsgDispatchCenter.h"
#include "net/SocketStatusInfo.h"
#include "net/records/room/FishSocketStages.h"
#include "net/session/BaseSendMsg.h"
#include "net/session/BulletGameLogic.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/guns/ZQ_GunMediator.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameLuaMediator.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/net/ZQ_GameUdpTollGateCommand.h"
#include "room/net/ZQ_MusicMediator.h"
#include "room/net/ZQ_TollGateMediator.h"
#include "script/lobby/LobbyScripts.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using namespace room_net;

namespace {

constexpr int kKeepAliveSeconds = 6;
constexpr int kAnswerSeconds = 16;  // for the authentication, and again for the seat
constexpr int kFirstFishPort = 2;   // after the main and the bulletin port

// Several tables share a port.
uint32_t FishPortOffset(const Room& room, int64_t tableNumber) {
  // Table numbers start at 1. With 10 tables a port, tables 1 to 10 get offset 2 and table 11 gets
  // 3. A count of 0 is taken as 1, which avoids a division by zero and gives each table its own
  // port.
  const int tablesAPort = room.serverUdpInfo.iMaxTableForOnePort;
  return (tableNumber - 1) / (tablesAPort == 0 ? 1 : tablesAPort) + kFirstFishPort;
}

// Reads the room's fish address fields, so SetFishChildInfo must have filled them. Each socket
// gets its own decoder and data pack.
DispatcherInitInfo FishSocketOf(const Room& room) {
  DispatcherInitInfo socket;
  socket.m_dispatcherKey = room.m_strFishChildKey;
  socket.m_strIp = room.m_strFishChildIp;
  socket.m_iPort = room.m_iFishChildPort;
  socket.m_strIntranetIp = room.m_strFishChildIntranetIp;
  socket.m_iIntranetPort = room.m_iFishChildIntranetPort;
  socket.m_strProxyIp = Global::g_szProxyIp;
  socket.m_iProxyPort = Global::g_iProxyPort;
  socket.m_aesDec = std::make_shared<ZQ_FishAesDec>();
  socket.m_logicDataBale = std::make_shared<ZQ_FishLogicDataPack>();
  return socket;
}

std::string DetailOf(const Value& content) {
  // The content may be of another kind; then its plain text is logged.
  const auto* detail = content.Peek<SocketDetailInfo>();
  return detail ? detail->errorContent : content.ToString();
}

struct Arrival : RoomModels {
  void PokerMoneyTold(const UserExtraInfoMsg& info) {
    room::Me().m_iPokerMoney = info.iPokerMoney;
    room::Me().m_listDailyTaskInfo = Global::m_listDailyTaskInfo;
  }

  // FishPortOffset reads this when the fish centre is built, so it has to arrive before the player
  // is seated.
  void FishPortsTold(const ServerUdpInfoRes& info) { globalParam()->serverUdpInfo = info; }

  void RoomTypeTold(const ServerExtraInfoResDef& info) {
    Room& room = *globalParam();
    Global::m_serverRoomType = info.iGameRoomType;
    room.m_iRoomType = info.iGameRoomType;
    room.m_bIsMatchRoom = room.IsMatchRoom();
    room.m_bIsFreeMatchRoom = room.IsFreeMatchRoom();
    ZQ_GunContain::AdjustGunPos();
  }

  void NicknameTold(const PlayerExtraInfoMsg& info) {
    if (const auto player = PlayerAt(info.cPos)) player->m_strNickName2 = info.szNickName2.Get();
  }
};

void TellScriptsOfTask(const SyncActivityTaskRes& reply) {
  RunLobbyScript("EventSystem.SendEvent('SYN_ACTIVITY_TASK_RES',...)", reply.usResult);
}

const RoomRoutes<ZQ_GameLogicCommand> kRoutes = {
    {Main::USER_EXTRA_INFO_MSG, &Arrival::PokerMoneyTold}, {Main::SERVER_UDP_INFO_RES_MSG, &Arrival::FishPortsTold},
    {Main::SERVER_EXTRA_INFO_MSG, &Arrival::RoomTypeTold}, {Main::PLAYER_EXTRA_INFO_MSG, &Arrival::NicknameTold},
    {Main::SYN_ACTIVITY_TASK_RES, TellScriptsOfTask},
};

}  // namespace

// The pointer lives on the heap and is never deleted, so program exit doesn't destroy the command.
// Only ReleaseInstance drops it.
std::shared_ptr<ZQ_GameLogicCommand>& ZQ_GameLogicCommand::g_ist = *new std::shared_ptr<ZQ_GameLogicCommand>;

std::shared_ptr<ZQ_GameLogicCommand> ZQ_GameLogicCommand::GetInstance() {
  REPLACEABLE();
  if (!g_ist) g_ist = std::make_shared<ZQ_GameLogicCommand>();
  return g_ist;
}

void ZQ_GameLogicCommand::ReleaseInstance() {
  REPLACEABLE();
  // Whoever still holds the command keeps it alive, while the next GetInstance makes a new one.
  g_ist = nullptr;
}

Ref<ZQ_MusicMediator> ZQ_GameLogicCommand::MusicMediator() const { return musicMediator.get(); }

void ZQ_GameLogicCommand::InitOtherCommand() {
  REPLACEABLE(this);
  tollGateCommand = std::make_shared<ZQ_GameUdpTollGateCommand>();
  gunCommand = std::make_shared<ZQ_GameUdpGunCommand>();
  tollGateMediator = std::make_shared<ZQ_TollGateMediator>();
  gunMediator = std::make_shared<ZQ_GunMediator>();
  // Unlike the others made here, this one is handed the models, so the room's scene must be
  // current by now.
  musicMediator = std::make_shared<ZQ_MusicMediator>(tableItem(), playerNode(), globalParam());
  gameLuaMediator = std::make_shared<ZQ_GameLuaMediator>("ZQ_GameUdpMediator");
}

void ZQ_GameLogicCommand::AddNewer() {
  REPLACEABLE(this);
  tollGateMediator->AddNewer();
  room::Me().AddNewerGun();
  gunMediator->AddNewer();
  BuildFishCenter();
  childSimpleMsgCenter->StartAction(false, false);

  // The same limits that TakeRoomLimits otherwise takes from the server's message, set here by
  // hand.
  Room& room = *globalParam();
  room.m_iFireSpeed = 210;
  room.m_fMoveSpeed = 30;
  room.m_iShotMaxNum = 20;
  room.m_fShotMoveMaxSpeed = 30;
  room.m_iBuyFrenzySecondMoney = 10;
  room.m_iBuyShoutSecondMoney = 10;
}

void ZQ_GameLogicCommand::HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen,
                                       const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, bMsgType, pMsg, iLen, strSocketDispatcherKey);
  BaseGameLogic::HandleNetMsg(bMsgType, pMsg, iLen, strSocketDispatcherKey);
  // The base class has already handled the message; a type without a route ends there.
  if (const auto* route = RoomRoutes<ZQ_GameLogicCommand>::Find(bMsgType)) route->run(*this, pMsg);
}

void ZQ_GameLogicCommand::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  if (strMsgType == SocketStatusInfo::SOCKET_LINK_SUCCESS) {
    Authenticate();
  } else if (strMsgType == LOGIN_AUTHENTICATION_SUCCESS) {
    m_bAuthenSucess = true;
    // Starts the wait anew, now for the seat. OnSeated or GiveUp ends it.
    m_SendAuthenReqTime = RoomNowSeconds();
    // Both ids are cleared with the login, and LOGIN_CLIP_ROOM sets them from its list of two.
    Global::m_iCentServerID = 0;
    Global::m_iServerID = 0;
  } else if (strMsgType == LOGIN_CLIP_ROOM) {
    Global::m_iCentServerID = msgContent[0].As<int>();
    Global::m_iServerID = msgContent[1].As<int>();
  } else if (strMsgType == ON_SIT_DOWN) {
    tableItem()->m_bIsInFastMatchTurn = true;
    SitDown();
  } else if (strMsgType == USER_SITDOWN_SUCCESS) {
    OnSeated();
  } else if (strMsgType == ESCAPE_NOTICE_MSG || strMsgType == BulletGameLogic::BULL_MESSAGE) {
    // Passed on to the fish socket's centre, where the room's mediators listen.
    Raise(strMsgType, msgContent);
  } else {
    HandleFailure(strMsgType, msgContent);
  }
}

// The shape of the content depends on the name: a list with the text first, the text itself, or an
// error number to look up. A name that isn't listed is ignored.
void ZQ_GameLogicCommand::HandleFailure(const std::string& name, const Value& content) {
  if (name == LOGIN_AUTHENTICATION_ERROR) {
    Log::Warning("The room refused the login: {}", content.ToString());
    GiveUp(content[0].As<std::string>());
  } else if (name == USER_SITDOWN_ERROR) {
    GiveUp(content.As<std::string>());
  } else if (name == USER_SITDOWN_ERROR_NOTEXPECT) {
    GiveUp(ZQ_GlobalInfoProfiles::GetNotExpectedSitDownError(content.As<int>()));
  } else if (name == NOT_CENTER_SERVER_NUM) {
    GiveUp("房间已满员");
  } else if (name == KICK_OUT_SERVER_MSG_COMMAND) {
    // Only a list carries a text to show; a notice of another kind is passed over.
    if (content.GetKind() == Value::Kind::List) GiveUp(content[0].As<std::string>());
  } else if (name == SocketStatusInfo::SOCKET_ERROR) {
    GiveUp("与服务器连接中断,请重新进入");
    Log::Warning("The main socket failed: {}", DetailOf(content));
  } else if (name == SocketStatusInfo::SOCKET_NOT_LINK) {
    Log::Warning("无法连接主端口 ip: {} {}", globalParam()->m_strKey, DetailOf(content));
    ZQ_AlertPanel::GetInstance()->DisplayExitGame();
    EndLoading();
  }
}

void ZQ_GameLogicCommand::UpdateFiftyMs() {
  REPLACEABLE(this);
  const int64_t now = RoomNowSeconds();
  // Nothing is sent before the login has succeeded, and then one message about every 6 seconds,
  // however often this runs.
  if (m_bAuthenSucess && now - m_lastKeepTime >= kKeepAliveSeconds) {
    BaseSendMsg::SendKeepAlive(globalParam()->m_strKey);
    m_lastKeepTime = now;
  }
  // Zero means that no answer is awaited. A request sent at second 100 brings the alert at 116
  // and, still unanswered, again at 132.
  if (m_SendAuthenReqTime != 0 && now - m_SendAuthenReqTime >= kAnswerSeconds) {
    GiveUp("服务器连接失败，请重试");
    // Has to follow GiveUp, which sets the time to zero and would end the repeats.
    m_SendAuthenReqTime = now;  // it is said again until an answer comes
  }
}

void ZQ_GameLogicCommand::GiveUp(const std::string& text) {
  // Ends the wait, so the timeout alert doesn't follow the one shown here.
  m_SendAuthenReqTime = 0;
  ShowExitAlert(text);
  EndLoading();
}

void ZQ_GameLogicCommand::Authenticate() {
  globalParam()->m_iLoginType = CenterServerManage::m_iLoginType;
  BaseSendMsg::SendAuthenReq(globalParam()->m_strKey);
  m_SendAuthenReqTime = RoomNowSeconds();
  // Ticks are turned into milliseconds before the start time is taken off.
  Log::Info("The room's main socket linked after {} ms", ticks::LocalNow() / ticks::kPerMs - Global::connectNeedTime);
}

void ZQ_GameLogicCommand::SitDown() { BaseSendMsg::SendSitDownReq(globalParam()->m_strKey, Global::g_iChooseTableNum); }

void ZQ_GameLogicCommand::OnSeated() {
  // Checked before anything is reported or built, since a message of success may still leave the
  // player without a valid seat.
  if (!ZQ_GameTableItem::IsRoomSeat(room::OwnSeat())) return GiveUp("入座状态异常!");
  m_SendAuthenReqTime = 0;
  Report(Milestone::Seated);
  BuildFishCenter();
  // The centre must be built first, as BuildFishCenter replaces the one that is started here.
  childSimpleMsgCenter->StartAction(false, true);
}

void ZQ_GameLogicCommand::BuildFishCenter() {
  // The old centre is retired first, because the new one is given the same commands and mediators.
  if (childSimpleMsgCenter) childSimpleMsgCenter->Retire();
  Room& room = *globalParam();
  const uint32_t offset = FishPortOffset(room, room::Me().m_iTableNum);
  // Both addresses get the same offset: port 9000 with offset 3 becomes 9003. This must come
  // before FishSocketOf, which reads the result.
  room.SetFishChildInfo(room.m_strIP, room.m_iPort + offset, room.m_strIntranetIP, room.m_iIntranetPort + offset);

  childSimpleMsgCenter = Camera::Main()->gameObject->Add<SimpleMsgDispatchCenter>();
  SimpleMsgDispatchCenter& center = *childSimpleMsgCenter;
  center.Init(FishSocketOf(room));
  center.AddCommand(tollGateCommand);
  center.AddCommand(gunCommand);
  center.AddMediator(tollGateMediator);
  center.AddMediator(gunMediator);
  center.AddMediator(musicMediator);
  center.AddMediator(gameLuaMediator);
  center.AddMediator(ZQ_UIMediator::g_sUIMediator);
}
