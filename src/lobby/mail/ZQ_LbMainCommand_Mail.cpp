/*
 * Routes two replies by message type to their handlers. Each handler checks the result at the
 * front of the message and, only on success, passes the same bytes with a start offset to its
 * overload.
 */
#include "engine/reflect/Replaceable.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "models/lobby/BlockReader.h"
#include "net/records/lobby/TaskRecords.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::RECEIVE_GIFT, &ZQ_LbMainCommand::HandleReceiveGiftRes},
    {Type::HANDLE_MAIL_RECORD, &ZQ_LbMainCommand::HandleMailRecordRes},
};

// Behind its result, each of the two replies is the block that the authentication also holds.
constexpr int kStartOfBlock = sizeof(int32_t);

}  // namespace

void ZQ_LbMainCommand::HandleReceiveGiftRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  int offset = kStartOfBlock;
  if (SuccessOf<ReceiveGiftResDef>(pMsg)) HandleReceiveGiftRes(pMsg, offset);
}

void ZQ_LbMainCommand::HandleMailRecordRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto head = SuccessOf<MailRecordResDef>(pMsg);
  if (!head) return;
  Log::Info("msg.iGiftNum{}", head->iGiftNum);
  // Reading starts at byte 4, just behind the result, so the rest of the head is left for the
  // overload to read.
  int offset = kStartOfBlock;
  HandleMailRecordRes(pMsg, offset);
}
