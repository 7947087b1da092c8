/*
 * Registers, in a table from message type to member function, which ZQ_LbMainCommand method takes
 * the reply about the VIP lottery's state and which takes the reply to a draw.
 */
#include "engine/reflect/Replaceable.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/model/LobbyRoutes.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::HANDLE_GET_VIP_LOTTERY_INFO, &ZQ_LbMainCommand::HandleGetVipLottInfoRes},
    {Type::HANDLE_VIP_LOTTERY, &ZQ_LbMainCommand::HandleVipLottRes},
};

}  // namespace

void ZQ_LbMainCommand::HandleGetVipLottInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetVipLottInfoRes");
}

void ZQ_LbMainCommand::HandleVipLottRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleVipLottRes");
}
