#include "engine/reflect/Replaceable.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/model/LobbyRoutes.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::RECEIVE_GIFT, &ZQ_LbMainCommand::HandleReceiveGiftRes},
    {Type::HANDLE_MAIL_RECORD, &ZQ_LbMainCommand::HandleMailRecordRes},
};

}  // namespace

void ZQ_LbMainCommand::HandleReceiveGiftRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleReceiveGiftRes");
}

void ZQ_LbMainCommand::HandleMailRecordRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleMailRecordRes");
}
