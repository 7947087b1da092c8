#include "engine/reflect/Replaceable.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/model/LobbyRoutes.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::DAILY_GET, &ZQ_LbMainCommand::HandleDailyGet},
    {Type::GET_DAILY_SIGN_INFO, &ZQ_LbMainCommand::HandleGetDailySign},
    {Type::GET_WELFARE_CENTER, &ZQ_LbMainCommand::HandleFuliCenterAwardRes},
    {Type::LUMIO_SHARE_LOTTERY, &ZQ_LbMainCommand::HandleLumioShare},
    {Type::GET_PLAYER_TASK_DATA, &ZQ_LbMainCommand::HandleGetPlayerTaskData},
    {Type::OPEN_PIGGY_YINH_REQ, &ZQ_LbMainCommand::HandleOpenPiggyYinhRes},
    {Type::HANDLE_GET_NEWER_TASK_INFO, &ZQ_LbMainCommand::HandleGetNewerTaskInfoRes},
    {Type::HANDLE_RECEIVE_NEWER_TASK_AWARD, &ZQ_LbMainCommand::HandleReceiveNewerTaskAwardRes},
    {Type::HANDLE_GET_DAILY_TASK_INFO, &ZQ_LbMainCommand::HandleGetDailyTaskInfoRes},
    {Type::HANDLE_RECEIVE_DAILY_TASK_AWARD, &ZQ_LbMainCommand::HandleReceiveDailyTaskAwardRes},
    {Type::GET_NEW_PLAYER_ACTIVTY_INFO_REQ, &ZQ_LbMainCommand::HandleNewPlayerActivityInfoRes},
    {Type::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewPlayerActivityAwardRes},
    {Type::GET_NEW_DAILY_TASK_INFO_REQ, &ZQ_LbMainCommand::HandleGetNewDailyInfoRes},
    {Type::GET_NEW_DAILY_TASK_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewDailyTaskAwardRes},
    {Type::GET_NEW_DAILY_TASK_BOX_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewDailyTaskBoxAwardRes},
    {Type::GET_NEW_WEEK_TASK_INFO_REQ, &ZQ_LbMainCommand::HandleGetNewWeekInfoRes},
    {Type::GET_NEW_WEEK_TASK_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewWeekTaskAwardRes},
    {Type::GET_NEW_WEEK_TASK_BOX_AWARD_REQ, &ZQ_LbMainCommand::HandleGetNewWeekTaskBoxAwardRes},
};

}  // namespace

void ZQ_LbMainCommand::HandleDailyGet(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleDailyGet");
}

void ZQ_LbMainCommand::HandleGetDailySign(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetDailySign");
}

void ZQ_LbMainCommand::HandleFuliCenterAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleFuliCenterAwardRes");
}

void ZQ_LbMainCommand::HandleLumioShare(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleLumioShare");
}

void ZQ_LbMainCommand::HandleGetPlayerTaskData(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetPlayerTaskData");
}

void ZQ_LbMainCommand::HandleOpenPiggyYinhRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleOpenPiggyYinhRes");
}

void ZQ_LbMainCommand::HandleGetNewerTaskInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewerTaskInfoRes");
}

void ZQ_LbMainCommand::HandleReceiveNewerTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleReceiveNewerTaskAwardRes");
}

void ZQ_LbMainCommand::HandleGetDailyTaskInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetDailyTaskInfoRes");
}

void ZQ_LbMainCommand::HandleReceiveDailyTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleReceiveDailyTaskAwardRes");
}

void ZQ_LbMainCommand::HandleNewPlayerActivityInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleNewPlayerActivityInfoRes");
}

void ZQ_LbMainCommand::HandleGetNewPlayerActivityAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewPlayerActivityAwardRes");
}

void ZQ_LbMainCommand::HandleGetNewDailyInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewDailyInfoRes");
}

void ZQ_LbMainCommand::HandleGetNewDailyTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewDailyTaskAwardRes");
}

void ZQ_LbMainCommand::HandleGetNewDailyTaskBoxAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewDailyTaskBoxAwardRes");
}

void ZQ_LbMainCommand::HandleGetNewWeekInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewWeekInfoRes");
}

void ZQ_LbMainCommand::HandleGetNewWeekTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewWeekTaskAwardRes");
}

void ZQ_LbMainCommand::HandleGetNewWeekTaskBoxAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetNewWeekTaskBoxAwardRes");
}

void ZQ_LbMainCommand::RefreshPlayerTaskData() {
  REPLACEABLE(this);
  PENDING(ZQ_LbMainCommand, "RefreshPlayerTaskData");
}
