/*
 * Receives the aquarium's replies and inside messages and steers the start, the failures and the
 * periodic report. Once the socket is linked, `OnLinked` asks for the first data, and the replies
 * count `g_iInitLeftSteps` down until `ON_GET_INIT_DATA` is sent. `HandleNetMsg` strikes the
 * request off, then runs the handler for its type; a handler that returns false leads to
 * `OnFailed`. Error blocks and expired requests come in as inside messages. These paths share the
 * model's `m_bSendingMessage` lock, which has to be released when a request fails, or the player
 * stays blocked.
 */
#include "pets/protocol/ZQ_FPMainCommand.h"

#include "app/TimerManager.h"
#include "net/InsideMsgUtil.h"
#include "net/RecordReader.h"
#include "net/SocketStatusInfo.h"
#include "net/records/lobby/CommonRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPHttpMsgReq.h"
#include "pets/protocol/ZQ_FPMsgType.h"
#include "pets/scene/ZQ_FishPetMain.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using pets::Me;

namespace {

using Type = ZQ_FPMsgType;

constexpr float kShipTaskDelay = 0.1f;
constexpr float kPetsDelay = 0.15f;
// 200 ticks of 50 ms make ten seconds.
constexpr int kTicksBetweenReports = 200;

// An error in one of these leaves the player model's lock as it is.
constexpr int kErrorKeepsLock[] = {Type::GET_AQUARIUM_INFO, Type::GET_AQUARIUM_PROP_AND_FISH_INFO,
                                   Type::GET_AQUARIUM_FRIEND_LOTT_NOTICE, Type::AQUARIUM_SHIP_TASK_REFRESH,
                                   ZQ_LbMsgType::CHECK_INFULL};

bool IsStarting() { return pets::Params().g_iInitLeftSteps > 0; }

void EndLoading() {
  if (const Ref<ZQ_FishPetMain> main = ZQ_FishPetMain::GetInstance()) main->DestroyLoad();
}

void LeaveWith(const std::string& reason) {
  EndLoading();
  ZQ_AlertPanel::GetInstance()->DisplayExceptionExit(reason, "");
}

// The pellet has left the model's stock, but not the server's.
void TakeBackRefusedFood() {
  // The exchange leaves 0 behind, so one pellet can't be given back twice. After a harvest the id
  // is 0 already and nothing is added.
  if (const int foodId = std::exchange(ZQ_FPHttpMsgReq::helpFoodId, 0)) Me().AddFishPetProp({foodId, 1});
}

}  // namespace

void ZQ_FPMainCommand::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& key) {
  using Command = ZQ_FPMainCommand;
  static const std::map<int, bool (Command::*)(RecordReader&)> kHandlers = {
      {Type::GET_AQUARIUM_INFO, &Command::OnGetAquariumInfo},
      {Type::AQUARIUM_SHOP_REQ, &Command::OnShop},
      {Type::GET_AQUARIUM_PROP_AND_FISH_INFO, &Command::OnGetPropAndFishInfo},
      {Type::AQUARIUM_FISH_OPERATION_REQ, &Command::OnFishOperation},
      {Type::AQUARIUM_FISH_MOVE_REQ, &Command::OnFishMove},
      {Type::AQUARIUM_EXPAND_REQ, &Command::OnExpand},
      {Type::AQUARIUM_QUIT_REQ, &Command::OnQuit},
      {Type::GET_AQUARIUM_SHIP_TASK_INFO, &Command::OnGetShipTask},
      {Type::AQUARIUM_SHIP_TASK_FINISH, &Command::OnShipTaskFinish},
      {Type::GET_AQUARIUM_FRIEND_FISH_INFO, &Command::OnGetFriendFish},
      {Type::AQUARIUM_FRIEND_OPERATION_REQ, &Command::OnFriendOperation},
      {Type::AQUARIUM_RANK_REQ, &Command::OnRank},
      {Type::AQUARIUM_FRIENDLY_LOTT_REQ, &Command::OnFriendlyLott},
      {Type::GET_AQUARIUM_FRIEND_RECORD_REQ, &Command::OnGetFriendRecord},
      {Type::AQUARIUM_SHIP_TASK_REFRESH, &Command::OnShipTaskRefresh},
  };
  // Struck off before the handler runs, so the handler may send the same type again. This also
  // covers types without an entry in the table, whose replies end here for this class.
  ZQ_FPHttpMsgReq::GetMsgRes(iMsgType);
  const auto handler = kHandlers.find(iMsgType);
  if (handler == kHandlers.end()) return;
  RecordReader reply = RecordReader::Quiet(pMsg);
  if ((this->*handler->second)(reply)) return;
  // The handler has already moved `reply` forward, so a fresh reader is needed to get the result
  // from the start of the message.
  Log::Info("the aquarium's reply {} is a refusal or is cut: result {}", iMsgType,
            RecordReader::Quiet(pMsg).Read<int32_t>());
  OnFailed(iMsgType);
}

void ZQ_FPMainCommand::OnFailed(int type) {
  Me().m_bSendingMessage = false;
  // Without its first data the scene can't go on, so any failure during the start ends it.
  if (IsStarting()) return LeaveWith("网络异常，请重试");
  if (type != Type::GET_AQUARIUM_FRIEND_FISH_INFO) return;
  // The water has been emptied for the visit, and only the visit's panel leads back home.
  Me().m_dicOtherFishPet[Me().m_iCurVisitUserId].clear();
  ShowVisit();
}

void ZQ_FPMainCommand::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  if (strMsgType == SocketStatusInfo::SOCKET_LINK_SUCCESS) {
    OnLinked();
  } else if (strMsgType == BaseErrorInfo::BASE_ERROR_INFO) {
    const auto error = msgContent.As<BaseErrorInfo>();
    OnErrorBlock(error.reqType, error.data);
  } else if (strMsgType == ZQ_FPHttpMsgReq::REQUEST_EXPIRED) {
    OnExpired(msgContent.As<int>());
  }
}

// The aquarium's own data is asked for at once, the ship's order after 0.1 s and the props and
// pets after 0.15 s, whatever the order of the two calls below.
void ZQ_FPMainCommand::OnLinked() {
  Log::Info("SOCKET_LINK_SUCCESS");
  ZQ_FPHttpMsgReq::SendGetAquariumInfoReq();
  TimerManager& timers = TimerManager::GetInstance();
  timers.AddEvent([] { ZQ_FPHttpMsgReq::SendGetAquariumPropAndFishInfoReq(pets::kLoadAll); }, kPetsDelay);
  timers.AddEvent(&ZQ_FPHttpMsgReq::SendGetAqauriumShipTaskInfoReq, kShipTaskDelay);
}

// Sends the message once, on reaching 0: from 2, the first reply gives 1 and the second 0. A later
// reply takes the count to -1, which neither sends it again nor counts as starting.
void ZQ_FPMainCommand::CountStartReply() {
  if (--pets::Params().g_iInitLeftSteps == 0) InsideMsgUtil::SendInsideMsg(ON_GET_INIT_DATA);
}

void ZQ_FPMainCommand::OnErrorBlock(int type, const Bytes& block) {
  // An error is an answer too; left waiting, the request would block its type and later be
  // reported as expired.
  ZQ_FPHttpMsgReq::GetMsgRes(type);
  const auto error = RecordReader::Quiet(block).Read<lobby::CommonRes>();
  Log::Info("SOCKET_ERROR：reqType={0},errorCode={1},errorContent={2}", type, error.iCode, error.szMsgText.View());
  if (!Holds(kErrorKeepsLock, type)) Me().m_bSendingMessage = false;  // first, since no tip shows while it is set
  // A refused help is the one error that the player survives; others close the aquarium with the
  // server's text.
  if (type != Type::AQUARIUM_FRIEND_OPERATION_REQ) return LeaveWith(error.szMsgText);
  EndLoading();
  TakeBackRefusedFood();
  InsideMsgUtil::SendInsideMsg(ZQ_FPFishInfoPanel::TIPS_SHOW, error.szMsgText.Get());
  if (Me().IsVisiting()) Me().VisitOthers();
}

// Nobody knows whether the server has acted on it, so only a new visit gives a model that can be trusted.
void ZQ_FPMainCommand::OnExpired(int type) {
  // Read before the lock is cleared below. After the start, an expired ranking request with the
  // lock open is ignored, while a purchase that holds the lock leads out of the aquarium.
  const bool nobodyWaits = type == Type::GET_AQUARIUM_FRIEND_LOTT_NOTICE || (!IsStarting() && !Me().m_bSendingMessage);
  if (nobodyWaits) return;
  Me().m_bSendingMessage = false;
  LeaveWith(IsStarting() ? "网络异常，请重试" : "网络异常，请重新进入水族箱，核对刚才的操作是否完成。");
}

void ZQ_FPMainCommand::UpdateFiftyMs() {
  // Ticks 1 to 199 return here; the 200th starts the count anew and reports.
  if (++m_iTimeCount < kTicksBetweenReports) return;
  m_iTimeCount = 0;
  Me().CheckRecord();
}
