/*
 * Sends the requests behind sign-in rewards, newcomer activities, daily and weekly tasks, the
 * share lottery and the welfare centre. The task and newcomer methods come in pairs, one asking
 * for the current state and one claiming an award. No state is kept here and no order is enforced,
 * so a caller that needs the state before claiming must arrange that itself.
 */
#include "engine/reflect/Replaceable.h"
#include "net/records/lobby/ActivityRecords.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"

using Type = ZQ_LbMsgType;

void ZQ_LbHttpMsgReq::SendDailyGetReq() {
  REPLACEABLE();
  HttpSendMsg(Type::DAILY_GET, DailyGetReqDef{});
}

void ZQ_LbHttpMsgReq::SendGetNewDailySignInfoReq(int iType) {
  REPLACEABLE(iType);
  HttpSendMsg(Type::GET_DAILY_SIGN_INFO, GetDailySignInfoReq{.iType = iType});
}

void ZQ_LbHttpMsgReq::SendGetNewPlayerActivityInfoReq() {
  REPLACEABLE();
  HttpSendMsg(Type::GET_NEW_PLAYER_ACTIVTY_INFO_REQ, NewPlayerActivityInfoReqDef{});
}

// awardType is forwarded as given; no check is made here that the award exists or is still
// unclaimed.
void ZQ_LbHttpMsgReq::SendGetNewPlayerActivityAwardReq(int awardType) {
  REPLACEABLE(awardType);
  HttpSendMsg(Type::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ, GetNewPlayerActivityAwardReqDef{.awardType = awardType});
}

void ZQ_LbHttpMsgReq::SendGetNewDailyTaskInfoReq() {
  REPLACEABLE();
  HttpSendMsg(Type::GET_NEW_DAILY_TASK_INFO_REQ, GetNewDailyTaskInfoReqDef{});
}

// taskIndex is not range-checked and must use the numbering the receiver expects; it is sent
// without any offset.
void ZQ_LbHttpMsgReq::SendGetNewDailyTaskAwardReq(int taskIndex) {
  REPLACEABLE(taskIndex);
  HttpSendMsg(Type::GET_NEW_DAILY_TASK_AWARD_REQ, GetNewDailyTaskAwardReqMsg{.taskIndex = taskIndex});
}

// Carries no index, unlike the single-task claim, so the request itself cannot say which box is
// meant.
void ZQ_LbHttpMsgReq::SendGetNewDailyTaskBoxAwardReq() {
  REPLACEABLE();
  HttpSendMsg(Type::GET_NEW_DAILY_TASK_BOX_AWARD_REQ, GetNewDailyTaskBoxAwardReqMsg{});
}

void ZQ_LbHttpMsgReq::SendGetNewWeekTaskInfoReq() {
  REPLACEABLE();
  HttpSendMsg(Type::GET_NEW_WEEK_TASK_INFO_REQ, GetNewWeekTaskInfoReqMsg{});
}

void ZQ_LbHttpMsgReq::SendGetNewWeekTaskAwardReq(int taskIndex) {
  REPLACEABLE(taskIndex);
  HttpSendMsg(Type::GET_NEW_WEEK_TASK_AWARD_REQ, GetNewWeekTaskAwardReqMsg{.taskIndex = taskIndex});
}

void ZQ_LbHttpMsgReq::SendGetNewWeekTaskBoxAwardReq() {
  REPLACEABLE();
  HttpSendMsg(Type::GET_NEW_WEEK_TASK_BOX_AWARD_REQ, GetNewWeekTaskBoxAwardReqMsg{});
}

void ZQ_LbHttpMsgReq::SendGetPlayerTaskDataReq() {
  REPLACEABLE();
  HttpSendMsg(Type::GET_PLAYER_TASK_DATA, GetPlayerTaskDataReq{});
}

void ZQ_LbHttpMsgReq::SendLumioShareReq(int lottType) {
  REPLACEABLE(lottType);
  HttpSendMsg(Type::LUMIO_SHARE_LOTTERY, LumioShareLottReqDef{.lottType = lottType});
}

void ZQ_LbHttpMsgReq::SendGetLuckyStartInfo() {
  REPLACEABLE();
  HttpSendMsg(Type::LW_GET_LUCKY_STAR_INFO, GetLuckyStarInfoReqDef{});
}

// Uses SendFromLobbyOrRoom where its neighbours use HttpSendMsg, so keep that call if the request
// must still work from a room.
void ZQ_LbHttpMsgReq::GetAwardFuLiCenterReq(int iAwardType) {
  REPLACEABLE(iAwardType);
  SendFromLobbyOrRoom(Type::GET_WELFARE_CENTER, WelfareCenterReqDef{.iWelfareType = iAwardType});
}
