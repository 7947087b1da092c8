#include "engine/reflect/Replaceable.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/model/LobbyRoutes.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyMediatorRoutes kRoutes = {
    {Type::GET_DAILY_SIGN_INFO, &ZQ_LbMainMediator::HandleGetDailySignInfo},
    {Type::GET_PIGGY_YINH_INFO_REQ, &ZQ_LbMainMediator::HandleGetPiggyYinhInfoRes},
    {Type::OPEN_PIGGY_YINH_REQ, &ZQ_LbMainMediator::HandleOpenPiggyYinhRes},
    {Type::GET_NEW_PLAYER_ACTIVTY_INFO_REQ, &ZQ_LbMainMediator::HandleNewPlayerActivityInfoRes},
    {Type::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ, &ZQ_LbMainMediator::HandleGetNewPlayerActivityAwardRes},
    {Type::GET_NEW_DAILY_TASK_INFO_REQ, &ZQ_LbMainMediator::HandleGetNewDailyInfoRes},
    {Type::GET_NEW_DAILY_TASK_AWARD_REQ, &ZQ_LbMainMediator::HandleGetNewDailyTaskAwardRes},
    {Type::GET_NEW_DAILY_TASK_BOX_AWARD_REQ, &ZQ_LbMainMediator::HandleGetNewDailyTaskBoxAwardRes},
    {Type::GET_NEW_WEEK_TASK_INFO_REQ, &ZQ_LbMainMediator::HandleGetNewWeekInfoRes},
    {Type::GET_NEW_WEEK_TASK_AWARD_REQ, &ZQ_LbMainMediator::HandleGetNewWeekTaskAwardRes},
    {Type::GET_NEW_WEEK_TASK_BOX_AWARD_REQ, &ZQ_LbMainMediator::HandleGetNewWeekTaskBoxAwardRes},
};

}  // namespace

void ZQ_LbMainMediator::HandleGetDailySignInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetDailySignInfo");
}

void ZQ_LbMainMediator::HandleGetPiggyYinhInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetPiggyYinhInfoRes");
}

void ZQ_LbMainMediator::HandleOpenPiggyYinhRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleOpenPiggyYinhRes");
}

void ZQ_LbMainMediator::HandleNewPlayerActivityInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleNewPlayerActivityInfoRes");
}

void ZQ_LbMainMediator::HandleGetNewPlayerActivityAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetNewPlayerActivityAwardRes");
}

void ZQ_LbMainMediator::HandleGetNewDailyInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetNewDailyInfoRes");
}

void ZQ_LbMainMediator::HandleGetNewDailyTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetNewDailyTaskAwardRes");
}

void ZQ_LbMainMediator::HandleGetNewDailyTaskBoxAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetNewDailyTaskBoxAwardRes");
}

void ZQ_LbMainMediator::HandleGetNewWeekInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetNewWeekInfoRes");
}

void ZQ_LbMainMediator::HandleGetNewWeekTaskAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetNewWeekTaskAwardRes");
}

void ZQ_LbMainMediator::HandleGetNewWeekTaskBoxAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetNewWeekTaskBoxAwardRes");
}
