/*
 * Stores the server, user and token in the scene's parameters, and builds the settings of the main
 * and the bulletin socket from them. One of the two `Use` functions has to run before `Main` and
 * `Bulletins`, which copy the values as they are at that moment. A main socket that already exists
 * gets the current address through `Reconnect`.
 */
#include "net/cards/CardSockets.h"

#include "app/GlobalData.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "net/DispatcherUtil.h"
#include "net/cards/CardStages.h"
#include "net/session/BaseSendMsg.h"
#include "net/session/GDUtil.h"

namespace card_sockets {

namespace {

// There must be current parameters, since the pointer is dereferenced unchecked; `Reconnect` tests
// for them first.
FactoryGlobalParams& Params() { return *GDUtil::globalParams(); }

// The stage objects are made anew on each call, so the two sockets don't share them.
DispatcherInitInfo Socket(const std::string& key, uint32_t port, uint32_t intranetPort) {
  return {.m_dispatcherKey = key,
          .m_strIp = Params().m_strIP,
          .m_iPort = port,
          .m_strIntranetIp = Params().m_strIntranetIP,
          .m_iIntranetPort = intranetPort,
          .m_aesDec = std::make_shared<KXAesDec>(),
          .m_logicDataBale = std::make_shared<KXLogicDataPack>(),
          .m_dataBale = std::make_shared<KXDataPack>()};
}

}  // namespace

void UseServerFromLobby() {
  // The addresses are trimmed in `GlobalData` itself, so later readers get them without the
  // spaces, too.
  for (std::string* address : {&GlobalData::m_strIp, &GlobalData::m_strIntranetIP}) {
    *address = std::string(str::Trim(*address));
  }
  Params().SetGameInfo(GlobalData::m_strIp, GlobalData::m_iPort, GlobalData::m_strIntranetIP,
                       GlobalData::m_iIntranetPort);
  Params().m_iUserId = GlobalData::m_iUserId;
  Params().m_strUserToken = GlobalData::m_strUserToken;
  Log::Info("ip:{}iport{}", GlobalData::m_strIp, GlobalData::m_iPort);
}

void UseTestServer(const std::string& address, int port, int userId, const std::string& token) {
  Params().SetGameInfo(address, port, address, port);
  Params().m_iUserId = userId;
  Params().m_strUserToken = token;
}

DispatcherInitInfo Main() {
  DispatcherInitInfo socket = Socket(Params().m_strKey, Params().m_iPort, Params().m_iIntranetPort);
  // This proxy comes from `GlobalData`, while that of the bulletin socket comes from the scene's
  // parameters; a change to one doesn't reach the other.
  socket.m_strProxyIp = GlobalData::m_szProxyIp;
  socket.m_iProxyPort = GlobalData::m_iProxyPort;
  return socket;
}

DispatcherInitInfo Bulletins() {
  DispatcherInitInfo socket = Socket(Params().m_strBullKey, Params().m_iBullPort, Params().m_iIntranetBullPort);
  socket.m_strProxyIp = Params().m_strProxyIP;
  socket.m_iProxyPort = Params().m_iProxyPort;
  return socket;
}

void SendKeepAlives() {
  KXBaseSendMsg::SendKeepAlive(Params().m_strKey);
  KXBaseSendMsg::SendKeepAlive(Params().m_strBullKey);
}

void Reconnect() {
  if (!GDUtil::globalParams()) return;
  // Without a dispatcher under the main key nothing happens; none is created here.
  if (const auto dispatcher = DispatcherUtil::GetDispatcher(Params().m_strKey)) {
    dispatcher->ChangeConnect(Params().m_strIP, Params().m_iPort, Params().m_strIntranetIP, Params().m_iIntranetPort);
  }
}

}  // namespace card_sockets
