// What players change about themselves in the lobby, and the log that they may send in.

#include "engine/core/Strings.h"
#include "localserver/lobby/Arrival.h"
#include "net/records/lobby/AccountRecords.h"
#include "ui/forms/ZQ_RegexHelper.h"

namespace localserver {

namespace {

constexpr int kRefused = 1;
constexpr int kRenamed = 2;  // the result that tells a nickname from the other forms of its type
constexpr int kPortraits = 6;

struct Portrait {
  int type = 0;
};

Bytes ChangePortrait(Caller& caller, const ChangeIconReqDef& request) {
  if (request.iconType < 0 || request.iconType >= kPortraits) throw Refusal(kRefused, "没有这个头像");
  caller.account.Get<Portrait>().type = request.iconType;
  return XConvert::ToByte(ChangeIconRes{.iconType = request.iconType});
}

Bytes ChangeNickname(Caller& caller, const std::string& typed) {
  const std::string nickname(str::Trim(typed));  // the rule would let a last line feed pass
  const std::string complaint = ZQ_RegexHelper::CheckNickname(nickname);
  if (!complaint.empty()) throw Refusal(kRefused, complaint);
  for (const Account* other : caller.server.ledger.All()) {
    if (other != &caller.account && other->nickName == nickname) throw Refusal(kRefused, "该昵称已被使用，请换一个");
  }
  caller.account.nickName = nickname;
  return XConvert::ToByte(FillAccountMsgResDef{.iResult = kRenamed, .nickName = nickname});
}

// One type serves several forms. Those with an identity are the login's.
Bytes FillAccount(Caller& caller, const FillAccountMsgReqDef& request) {
  if (request.realName.Get().empty() && request.idCard.Get().empty()) return ChangeNickname(caller, request.nickName);
  return LoginHandlers::Handle(ZQ_LbMsgType::FILL_ACCOUNT, caller, XConvert::ToByte(request));
}

// Without that switch the client keeps no log that it could upload.
void DescribeProfile(Caller& caller, AuthenticationReply& reply) {
  constexpr int kSwitches = 33, kKeepLog = 7;
  reply.profile.iSex = caller.account.Get<Portrait>().type;
  reply.parameters.SetSwitch(kSwitches, kKeepLog);
}

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::CHANGE_ICON, ChangePortrait},
                                 {ZQ_LbMsgType::FILL_ACCOUNT, FillAccount}};
const ArrivalHooks kHooks({.authenticating = DescribeProfile});

}  // namespace

}  // namespace localserver
