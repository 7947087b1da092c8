#include "engine/reflect/Replaceable.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/model/LobbyRoutes.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyMediatorRoutes kRoutes = {
    {Type::BIND_CODE, &ZQ_LbMainMediator::HandleBindCodeRes},
    {Type::VERIFY_PRESENT_PWD, &ZQ_LbMainMediator::HandleVerifyPresentPwdRes},
    {Type::GET_NICKNAME, &ZQ_LbMainMediator::HandleGetNickNameRes},
    {Type::GET_YINH_INFO, &ZQ_LbMainMediator::HandleGetYinhInfo},
    {Type::SAVE_YINH_PROP, &ZQ_LbMainMediator::HandleSaveYinhProp},
    {Type::GET_YINH_PROP, &ZQ_LbMainMediator::HandleGetYinhProp},
    {Type::EXCHANGE_VB_REQ, &ZQ_LbMainMediator::HandleExchangeVBAwardRes},
};

}  // namespace

void ZQ_LbMainMediator::HandleBindCodeRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleBindCodeRes");
}

void ZQ_LbMainMediator::HandleVerifyPresentPwdRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleVerifyPresentPwdRes");
}

void ZQ_LbMainMediator::HandleGetNickNameRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetNickNameRes");
}

void ZQ_LbMainMediator::HandleGetYinhInfo(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetYinhInfo");
}

void ZQ_LbMainMediator::HandleSaveYinhProp(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleSaveYinhProp");
}

void ZQ_LbMainMediator::HandleGetYinhProp(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleGetYinhProp");
}

void ZQ_LbMainMediator::HandleExchangeVBAwardRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleExchangeVBAwardRes");
}

void ZQ_LbMainMediator::openPage() {
  REPLACEABLE(this);
  PENDING(ZQ_LbMainMediator, "openPage");
}
