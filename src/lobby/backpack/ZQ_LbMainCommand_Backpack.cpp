#include "engine/reflect/Replaceable.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "lobby/model/LobbyRoutes.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyCommandRoutes kRoutes = {
    {Type::BIND_CODE, &ZQ_LbMainCommand::HandleBindCodeRes},
    {Type::VERIFY_PRESENT_PWD, &ZQ_LbMainCommand::HandleVerifyPresentPwdRes},
    {Type::GET_YINH_INFO, &ZQ_LbMainCommand::HandleGetYinhInfo},
    {Type::SAVE_YINH_PROP, &ZQ_LbMainCommand::HandleSaveYinhProp},
    {Type::GET_YINH_PROP, &ZQ_LbMainCommand::HandleGetYinhProp},
    {Type::INVEST_INFO, &ZQ_LbMainCommand::HandleInvestInfoRes},
    {Type::INVEST, &ZQ_LbMainCommand::HandleInvestRes},
    {Type::RECEIVE_YIELD, &ZQ_LbMainCommand::HandleReceiveYieldRes},
    {Type::EXCHANGE_VB_REQ, &ZQ_LbMainCommand::HandleExchangeVBAwardRes},
};

}  // namespace

void ZQ_LbMainCommand::HandleBindCodeRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleBindCodeRes");
}

void ZQ_LbMainCommand::HandleVerifyPresentPwdRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleVerifyPresentPwdRes");
}

void ZQ_LbMainCommand::HandleGetYinhInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetYinhInfo");
}

void ZQ_LbMainCommand::HandleSaveYinhProp(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleSaveYinhProp");
}

void ZQ_LbMainCommand::HandleGetYinhProp(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleGetYinhProp");
}

void ZQ_LbMainCommand::HandleInvestInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleInvestInfoRes");
}

void ZQ_LbMainCommand::HandleInvestRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleInvestRes");
}

void ZQ_LbMainCommand::HandleReceiveYieldRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleReceiveYieldRes");
}

void ZQ_LbMainCommand::HandleExchangeVBAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainCommand, "HandleExchangeVBAwardRes");
}
