/*
 * Hands each reply to the handler its type is routed to and then raises the event, so listeners
 * find the state already updated. A type without a route still raises the event.
 */
#include "lobby/command/ZQ_LbMainCommand.h"

#include "lobby/command/CommandHelpers.h"
#include "net/records/login/LoginRecords.h"
#include "requests/ZQ_LbHttpMsgReq.h"

using namespace lobby_command;

namespace {

void LogInAgain(ZQ_LbMainCommand&, const Bytes& reply) {
  const auto login = SuccessOf<UserLoginResDef>(reply);
  // Without a successful login the old id and token stay, and no authentication is requested.
  if (!login) return;
  Global::m_iUserId = login->iUserID;
  Global::m_szUserToken = login->szUserToken.Get();
  ZQ_LbHttpMsgReq::SendUserAuthenReq(Global::initTopFriend() ? 0 : 1);
}

const LobbyCommandRoutes kRoutes = {{ZQ_LoginMsgType::USER_LOGIN, LogInAgain}};

}  // namespace

void ZQ_LbMainCommand::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                    const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  ZQ_LbHttpMsgReq::GetMsgRes(iMsgType);
  if (const auto* route = LobbyCommandRoutes::Find(iMsgType)) route->run(*this, pMsg);
  OnLobbyNetMsgRes(iMsgType, pMsg);
}
