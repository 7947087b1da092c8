#include "engine/reflect/Replaceable.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/model/LobbyRoutes.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyMediatorRoutes kRoutes = {
    {Type::HANDLE_GET_VIP_LOTTERY_INFO, &ZQ_LbMainMediator::HandleGetVipLottInfoRes},
    {Type::HANDLE_VIP_LOTTERY, &ZQ_LbMainMediator::HandleVipLottRes},
    {Type::HANDLE_GET_LOTTERY_AWARD_INFO, &ZQ_LbMainMediator::HandleGetLottAwardInfoRes},
    {Type::HANDLE_GET_VIP_AWARD, &ZQ_LbMainMediator::HandleGetVipBoxAward},
};

}  // namespace

void ZQ_LbMainMediator::HandleGetVipLottInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetVipLottInfoRes");
}

void ZQ_LbMainMediator::HandleVipLottRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleVipLottRes");
}

void ZQ_LbMainMediator::HandleGetLottAwardInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetLottAwardInfoRes");
}

void ZQ_LbMainMediator::HandleGetVipBoxAward(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetVipBoxAward");
}
