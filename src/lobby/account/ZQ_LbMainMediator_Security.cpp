#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "lobby/account/ZQ_LbSetNickNamePanel.h"
#include "lobby/home/HomeHelpers.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/model/LobbyRoutes.h"
#include "net/RecordReader.h"
#include "net/records/lobby/AccountRecords.h"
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

// The results of reply 780, which serves three forms.
enum FilledForm { kCompletion, kCertification, kNickname };

void TakeNickname(const std::string& nickname) {
  using namespace lobby_home;
  Player().m_strNickName = Player().m_szNickName = ZQ_GlobalData::nickName = nickname;
  Lobby().PlayMainPanel()->nickname_lab->SetText(nickname);
  if (ZQ_LbSetNickNamePanel::m_instance) ZQ_LbSetNickNamePanel::m_instance->Hide();
  Tell("昵称修改成功！");
}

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
  const auto reply = RecordReader(pMsg).ReadWhole<FillAccountMsgResDef>();
  if (!reply) return;
  if (reply->iResult == kNickname) TakeNickname(reply->nickName);
  if (reply->iResult == kCertification) PENDING(ZQ_LbAccountCertificationPanel, "HandleOnFillAccount's certification");
  if (reply->iResult == kCompletion) PENDING(ZQ_Perfectdata1Panel, "HandleOnFillAccount's completion");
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
