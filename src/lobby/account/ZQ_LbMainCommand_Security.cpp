#include "engine/reflect/Replaceable.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/model/LobbyRoutes.h"
#include "net/records/lobby/AccountRecords.h"
#include "ui/forms/PicVerificationCode.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::GET_PICTURE_VERIFICATION_CODE, &ZQ_LbMainCommand::HandleGetPicVerificationCode},
};

}  // namespace

void ZQ_LbMainCommand::HandleGetPicVerificationCode(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PicVerificationCode::Shared().Receive(pMsg);
}

void ZQ_LbMainCommand::OnSdkBindCheck(bool result, const TouristBindAgentAccountResDef& content) {
  REPLACEABLE(result, content);
  PENDING(ZQ_LbMainCommand, "OnSdkBindCheck");
}

void ZQ_LbMainCommand::HandleSdkBindCheck(const TouristBindAgentAccountResDef& msgRes) {
  REPLACEABLE(msgRes);
  PENDING(ZQ_LbMainCommand, "HandleSdkBindCheck");
}
