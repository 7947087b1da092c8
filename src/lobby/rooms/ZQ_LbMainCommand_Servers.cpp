#include "engine/reflect/Replaceable.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/model/LobbyRoutes.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::HANDLE_IS_PVE_IN_TIME, &ZQ_LbMainCommand::HandleCheckPveTimeRes},
    {Type::HANDLE_GET_PROXY_INFO, &ZQ_LbMainCommand::HandleGetProxyInfoRes},
};

}  // namespace

void ZQ_LbMainCommand::HandleCheckPveTimeRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleCheckPveTimeRes");
}

void ZQ_LbMainCommand::HandleGetProxyInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetProxyInfoRes");
}
