/*
 * Sends the aquarium's requests, at most one of a type at a time, and follows them until they are
 * answered or expire. The public senders build a record and go through `HttpSendMsg`, which drops
 * a type that is still waiting and has the watch time the others. `GetMsgRes` strikes off what was
 * answered and `Expire` what came too late, and either frees the type for another request. Ids
 * that the reply will lack are put in static fields before the request goes out.
 */
#include "pets/protocol/ZQ_FPHttpMsgReq.h"

#include "app/util/TimeUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "pets/protocol/PetRecords.h"
#include "pets/protocol/ShipRecords.h"
#include "pets/protocol/VisitRecords.h"
#include "pets/protocol/ZQ_FPMsgType.h"
#include "requests/RequestWatch.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

using Type = ZQ_FPMsgType;

// The log line marks an attempt: it is written even when `HttpSendMsg` has dropped the request.
template <class Request>
void Send(uint8_t type, const Request& request) {
  ZQ_FPHttpMsgReq::HttpSendMsg(type, request);
  Log::Info("send {}", TypeName(typeid(request)));
}

// The type is struck off before the message goes out, so a listener that asks again isn't dropped
// as a duplicate.
void Expire(int type) {
  ZQ_FPHttpMsgReq::m_dicSendReqMsg.erase(type);
  InsideMsgUtil::SendInsideMsg(ZQ_FPHttpMsgReq::REQUEST_EXPIRED, type);
}

RequestWatch watch(ZQ_FPHttpMsgReq::m_dicSendReqMsg, Expire);

}  // namespace

// Types must fit in 8 bits. One of 300 would be narrowed to 44 and wait under that key, where
// `GetMsgRes(300)` would not find it.
void ZQ_FPHttpMsgReq::HttpSendMsg(uint8_t byMsgType, const Value& obj) {
  // Set before the duplicate check, so a dropped request also counts as activity for the idle
  // limit in `Update`.
  m_sendMsgTime = TimeUtil::SteadySeconds();
  if (MsgTypeWhetherSendReq(byMsgType)) return;
  DispatcherUtil::SendMsg(byMsgType, obj);
  watch.Begin(byMsgType);
}

void ZQ_FPHttpMsgReq::Update() {
  if (TimeUtil::SteadySeconds() - m_sendMsgTime > kLongestIdleSeconds) ZQ_AlertPanel::exitGameFun();
  watch.Update();
}

void ZQ_FPHttpMsgReq::GetMsgRes(int byMsgType) {
  if (watch.IsAnswered(byMsgType)) m_dicSendReqMsg.erase(byMsgType);
}

void ZQ_FPHttpMsgReq::ClearReqMsg() { watch.Clear(); }

bool ZQ_FPHttpMsgReq::GetReqMsgLongTime() { return watch.IsAnySlow(); }

void ZQ_FPHttpMsgReq::SendGetAquariumInfoReq() { Send(Type::GET_AQUARIUM_INFO, GetAquariumReqDef{}); }

void ZQ_FPHttpMsgReq::SendGetAquariumPropAndFishInfoReq(int iInfoType) {
  Send(Type::GET_AQUARIUM_PROP_AND_FISH_INFO, GetPropAndFishPetReqDef{.iGetType = iInfoType});
}

void ZQ_FPHttpMsgReq::SendAquariumShopReq(const AquariumShopReqDef& msg) {
  HttpSendMsg(Type::AQUARIUM_SHOP_REQ, msg);
  Log::Info("send AquariumShopReqDef: type {}, id {}, number {}", msg.iItemType, msg.iItemID, msg.iItemNum);
}

void ZQ_FPHttpMsgReq::SendAquariumFishOpreationReq(int iRecordNum, const std::string& szFishOperationRecords) {
  Send(Type::AQUARIUM_FISH_OPERATION_REQ,
       AquariumFishOperationReqDef{.iRecordNum = iRecordNum, .szFishOperationRecords = szFishOperationRecords});
}

void ZQ_FPHttpMsgReq::SendAquariumFishMoveReq(const AquariumFishMoveReqDef& msg) {
  Send(Type::AQUARIUM_FISH_MOVE_REQ, msg);
}

void ZQ_FPHttpMsgReq::SendAquariumExpandReq(const AquariumExpandReqDef& msg) { Send(Type::AQUARIUM_EXPAND_REQ, msg); }

void ZQ_FPHttpMsgReq::SendAquariumQuitReq() { Send(Type::AQUARIUM_QUIT_REQ, AquariumQuitReqDef{}); }

void ZQ_FPHttpMsgReq::SendGetAqauriumShipTaskInfoReq() {
  Send(Type::GET_AQUARIUM_SHIP_TASK_INFO, AquariumShipTaskReqDef{});
}

void ZQ_FPHttpMsgReq::SendAquariumShipTaskFinishReq(const AquariumShipTaskFinishReqDef& msg) {
  // Asked before `Send`, which makes the type a waiting one. A dropped request must not replace
  // the reward that the pending reply is about.
  if (!MsgTypeWhetherSendReq(Type::AQUARIUM_SHIP_TASK_FINISH)) chosenRewardId = msg.iChosenPropID;
  Send(Type::AQUARIUM_SHIP_TASK_FINISH, msg);
}

void ZQ_FPHttpMsgReq::SendAquariumShipTaskRefreshReq() {
  Send(Type::AQUARIUM_SHIP_TASK_REFRESH, AquariumShipTaskRefreshReqDef{});
}

void ZQ_FPHttpMsgReq::SendGetAquariumFriendFishReq(const GetAquariumFriendFishReqDef& msg) {
  // With a visit to user 7 still waiting, a request for user 9 is dropped and this stays 7, as the
  // coming reply holds 7's pets.
  if (!MsgTypeWhetherSendReq(Type::GET_AQUARIUM_FRIEND_FISH_INFO)) visitedUserId = msg.iFriendUserId;
  Send(Type::GET_AQUARIUM_FRIEND_FISH_INFO, msg);
}

void ZQ_FPHttpMsgReq::SendAquariumFriendOperationReq(const AquariumFriendOperationReqDef& msg) {
  // Both fields belong to the request in flight; `helpFoodId` also decides which pellet is given
  // back if the server refuses.
  if (!MsgTypeWhetherSendReq(Type::AQUARIUM_FRIEND_OPERATION_REQ)) {
    helpedUserId = msg.iFriendUserId;
    helpFoodId = msg.iFoodId;
  }
  // A copy, since whatever name the caller filled in is replaced by the user id.
  AquariumFriendOperationReqDef named = msg;
  named.szNickName = std::to_string(ZQ_GlobalData::m_iUserId);
  Send(Type::AQUARIUM_FRIEND_OPERATION_REQ, named);
}

void ZQ_FPHttpMsgReq::SendAqauriumRankReq() { Send(Type::AQUARIUM_RANK_REQ, AquariumRankReqDef{}); }

void ZQ_FPHttpMsgReq::SendAquariumFriendlyLottReq() {
  Send(Type::AQUARIUM_FRIENDLY_LOTT_REQ, AquariumFriendlyLottReqDef{});
}

void ZQ_FPHttpMsgReq::SendGetAquariumFriendRecordReq() {
  Send(Type::GET_AQUARIUM_FRIEND_RECORD_REQ, GetAquariumFriendRecordReqDef{});
}

void ZQ_FPHttpMsgReq::SendGetAquariumFriendLottNoticeReq() {
  Send(Type::GET_AQUARIUM_FRIEND_LOTT_NOTICE, GetAquariumFriendLottNoticeReqDef{});
}

void ZQ_FPHttpMsgReq::SendCheckInfullReq(int iTotalInfullNum) {
  Send(ZQ_LbMsgType::CHECK_INFULL, CheckInfullReqDef{.iTotalInfullNum = iTotalInfullNum});
}
