#include "engine/reflect/Replaceable.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/model/LobbyRoutes.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::CHECK_INFULL, &ZQ_LbMainCommand::HandleCheckInfull},
    {Type::CHECK_QUIB_POINT_INFULL, &ZQ_LbMainCommand::HandleQuibPointCheckInfull},
    {Type::RECEIVE_FIRST_CRGE, &ZQ_LbMainCommand::HandleReceiveFirstCrge},
};

}  // namespace

void ZQ_LbMainCommand::HandleCheckInfull(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleCheckInfull");
}

void ZQ_LbMainCommand::HandleQuibPointCheckInfull(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleQuibPointCheckInfull");
}

void ZQ_LbMainCommand::HandleReceiveFirstCrge(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleReceiveFirstCrge");
}
