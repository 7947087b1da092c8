#include "engine/reflect/Replaceable.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/model/LobbyRoutes.h"
#include "ui/framework/PanelRecipe.h"

namespace {

using Type = ZQ_LbMsgType;

const LobbyMediatorRoutes kRoutes = {
    {Type::FILL_ACCOUNT, &ZQ_LbMainMediator::HandleOnFillAccount},
    {Type::HANDLE_BIND_TELPHONE, &ZQ_LbMainMediator::HandleBindTelphone},
    {Type::HANDLE_REBIND_IDCRAD, &ZQ_LbMainMediator::HandleReBindIdCard},
    {Type::SEND_SMS_REQ, &ZQ_LbMainMediator::HandleSendSmsReq},
    {Type::EXCHANGE_CODE, &ZQ_LbMainMediator::HandleExchangeCode},
};

}  // namespace

Ref<ZQ_LbExchangeCodePanel> ZQ_LbMainMediator::ExchangeCodePanel() {
  REPLACEABLE(this);
  if (const Ref<Component> made = PanelRecipe().Fill(m_pLbExchangeCodePanel, *this, m_centerAnchor)) {
    made->Start();
    PENDING(ZQ_LbExchangeCodePanel, "m_pLbExchangeCodePanel->init()");
  }
  return m_pLbExchangeCodePanel;
}

void ZQ_LbMainMediator::HandleOnFillAccount(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleOnFillAccount");
}

void ZQ_LbMainMediator::HandleBindTelphone(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleBindTelphone");
}

void ZQ_LbMainMediator::HandleReBindIdCard(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleReBindIdCard");
}

void ZQ_LbMainMediator::HandleSendSmsReq(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleSendSmsReq");
}

void ZQ_LbMainMediator::HandleExchangeCode(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  PENDING(ZQ_LbMainMediator, "HandleExchangeCode");
}
