// The portrait, and the log that players may send in.

#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/account/Portrait.h"
#include "net/records/lobby/AccountRecords.h"

namespace localserver {

namespace {

constexpr int kPortraits = 6;

Bytes ChangePortrait(Caller& caller, const ChangeIconReqDef& request) {
  if (request.iconType < 0 || request.iconType >= kPortraits) throw Refusal("没有这个头像");
  caller.account.Get<Portrait>().type = request.iconType;
  return XConvert::ToByte(ChangeIconRes{.iconType = request.iconType});
}

// Without that switch the client keeps no log that it could upload.
void DescribeProfile(Caller& caller, AuthenticationReply& reply) {
  constexpr int kKeepLog = 7;
  reply.profile.iSex = caller.account.Get<Portrait>().type;
  reply.parameters.SetSwitch(login_switches::kFirstWord, kKeepLog);
}

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::CHANGE_ICON, ChangePortrait}};
const ArrivalHooks kHooks({.authenticating = DescribeProfile});

}  // namespace

}  // namespace localserver
