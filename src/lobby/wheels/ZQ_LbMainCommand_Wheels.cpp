/*
 * Brings the player model up to date from the replies of the VIP wheel: the turns and the random
 * prop, or, after a draw, its price, its turn and its prize. A reply that reports no success
 * changes nothing.
 */
#include "engine/reflect/Replaceable.h"
#include "lobby/command/CommandHelpers.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "net/records/lobby/ShopRecords.h"

using namespace lobby_command;

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::HANDLE_GET_VIP_LOTTERY_INFO, &ZQ_LbMainCommand::HandleGetVipLottInfoRes},
    {Type::HANDLE_VIP_LOTTERY, &ZQ_LbMainCommand::HandleVipLottRes},
};

}  // namespace

void ZQ_LbMainCommand::HandleGetVipLottInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto info = SuccessOf<GetVipLottInfoResDef>(pMsg);
  if (!info) return;
  Player().m_iVipLottTimes = info->iVipLottTimes;
  Player().m_iVipLottRandomPropId = info->iRandomPropId;
}

void ZQ_LbMainCommand::HandleVipLottRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto draw = SuccessOf<VipLottResDef>(pMsg);
  if (!draw) return;
  Player().AddMoney(-ZQ_GlobalData::m_iVipLottCostMoney);
  // A negative count means unknown. Raising -1 would give 0, which reads as a day without draws.
  if (Player().m_iVipLottTimes >= 0) ++Player().m_iVipLottTimes;
  Player().Grant(draw->iPropID, draw->iPropNum);
}
