/*
 * Sends the requests that mark stages of a session: authentication, game start and end, leaving,
 * coming back and quitting, along with room lists. The methods do not track which stage the player
 * is in, so the right order is up to the callers.
 */
#include "data/global/GameIds.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "net/records/lobby/ServerRecords.h"
#include "net/records/lobby/SessionRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"

using Type = ZQ_LbMsgType;

namespace {

constexpr int kTopFriendsCode = 13;

}  // namespace

void ZQ_LbHttpMsgReq::SendUserAuthenReq(int needGetTopFriend) {
  REPLACEABLE(needGetTopFriend);
  HttpSendMsg(Type::USER_AUTHEN, UserAuthenInsideReqDef{.needSendTopFriend = kTopFriendsCode});
}

// Fills iIfJudgeBlackList from ZQ_GlobalData::m_serverRoomType, which must be set for the chosen
// room before this is called.
void ZQ_LbHttpMsgReq::SendGameStartReq() {
  REPLACEABLE();
  HttpSendMsg(Type::GAME_START, GameStartReqDef{.iIfJudgeBlackList = ZQ_GlobalData::m_serverRoomType});
}

void ZQ_LbHttpMsgReq::SendGameEndReq(int iLastGunUUID, int iCurrentGunUUID, int iGunID, int iGunLevel) {
  REPLACEABLE(iLastGunUUID, iCurrentGunUUID, iGunID, iGunLevel);
  HttpSendMsg(
      Type::GAME_END,
      GameEndReqDef{
          .iLastGunUUID = iLastGunUUID, .iCurrentGunUUID = iCurrentGunUUID, .iGunID = iGunID, .iGunLevel = iGunLevel});
}

void ZQ_LbHttpMsgReq::SendOnQuitGameReq() {
  REPLACEABLE();
  HttpSendMsg(Type::ON_QUIT_GAME, OnQuitGameReqMsg{});
}

void ZQ_LbHttpMsgReq::SendOnBackGameReq() {
  REPLACEABLE();
  HttpSendMsg(Type::ON_BACK_GAME, OnBackGameReq{});
}

void ZQ_LbHttpMsgReq::SendQuitReq() {
  REPLACEABLE();
  HttpSendMsg(Type::QUIT, QuitReqDef{});
}

void ZQ_LbHttpMsgReq::SendGetRoomListInfoReq(int iType) {
  REPLACEABLE(iType);
  HttpSendMsg(Type::GET_ROOM_LIST_INFO, GetRoomListInfoReqDef{.iGameID = kFishingGameId, .iType = iType});
}

// Differs from SendGetRoomListInfoReq only in its sender. Neither checks where the player is, so
// the caller must pick the matching one, and a change to the record belongs in both.
void ZQ_LbHttpMsgReq::SendGetRoomListInfoReqInGame(int iType) {
  REPLACEABLE(iType);
  HttpSendMsgInGame(Type::GET_ROOM_LIST_INFO, GetRoomListInfoReqDef{.iGameID = kFishingGameId, .iType = iType});
}

void ZQ_LbHttpMsgReq::PostExamineVersionInfo(int64_t dayStartMoney) {
  REPLACEABLE(dayStartMoney);
  HttpSendMsg(Type::HANDLE_POST_EXAMINE_VERSION_INFO,
              PostExamineInfoReqDef{.dayStartMoney = static_cast<int32_t>(dayStartMoney)});
}
