/*
 * Builds the dispatcher that the init info asks for, ties it to a fan-out over the receivers, and
 * pumps it from `Update`. Both ways to start meet in `StartWith`, which takes the receiver lists
 * as they stand, so the receivers and the key must be in place before it. A receiver may stop,
 * move or destroy the centre in the middle of a drain, so the loops ask `IsPumping` again before
 * each take and read `m_dispatcher` anew.
 */
#include "net/SimpleMsgDispatchCenter.h"

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "net/CommandGetterUtil.h"
#include "net/DispatcherUtil.h"
#include "net/InsideMsgUtil.h"
#include "net/http/HttpDispatcher.h"
#include "net/socket/SocketDispatcher.h"
#include "platform/PlatformAPI.h"

void SimpleMsgDispatchCenter::Init(const DispatcherInitInfo& dispatcherInitInfo) {
  m_dispatcherInitInfo = dispatcherInitInfo;
}

void SimpleMsgDispatchCenter::AddCommand(std::shared_ptr<IGameLogicCommand> command) {
  if (command) m_lisGameLogicCommand.push_back(std::move(command));
}

void SimpleMsgDispatchCenter::AddCommand(const CommandList& commands) {
  for (const auto& command : commands) AddCommand(command);
}

void SimpleMsgDispatchCenter::AddCommand(const std::string& commandNameSpace) {
  AddCommand(CommandGetterUtil::GetCommand(commandNameSpace));
}

void SimpleMsgDispatchCenter::AddMediator(std::shared_ptr<IGameLogicMediator> mediator) {
  if (mediator) m_lisGameLogicMediator.push_back(std::move(mediator));
}

void SimpleMsgDispatchCenter::AddMediator(const MediatorList& mediators) {
  for (const auto& mediator : mediators) AddMediator(mediator);
}

void SimpleMsgDispatchCenter::StartAction(bool bIsDefault, bool bImmediatelyLink) {
  const bool http = m_dispatcherInitInfo.m_type == DispathcerType::HTTP;
  StartWith(http ? MakeHttpDispatcher(bImmediatelyLink) : MakeSocketDispatcher(bImmediatelyLink), bIsDefault);
  // The routine runs only while `m_bIsAction` is set, which `StartWith` does, so it must be
  // started after that.
  if (http) StartRoutine(HttpRefresh());
}

void SimpleMsgDispatchCenter::StartWith(std::shared_ptr<IDispatcher> dispatcher, bool bIsDefault) {
  // Checked before any member changes, so a refused start leaves a running centre as it was.
  if (!dispatcher) throw std::invalid_argument("a dispatch centre needs a dispatcher");
  m_handleMsgDispatcher = std::make_shared<BaseHandleMsgDispatcher>(m_lisGameLogicMediator, m_lisGameLogicCommand,
                                                                    m_dispatcherInitInfo.m_dispatcherKey);
  m_dispatcher = std::move(dispatcher);
  Register(bIsDefault);
  m_bIsAction = true;
}

void SimpleMsgDispatchCenter::Stop() { m_bIsAction = false; }

void SimpleMsgDispatchCenter::Retire() {
  Stop();
  DispatcherUtil::DestorySocketDispatcher(m_dispatcherInitInfo.m_dispatcherKey);
  // `OnDestroy` disposes of the mediators still in this list, so it has to be empty before the
  // component goes.
  m_lisGameLogicMediator.clear();
  DestroyComponent();
}

// The fan-out and `m_bIsAction` stay as they are: the receivers keep their places, and a stopped
// centre stays stopped. The old dispatcher is destroyed first, because the new one is registered
// under the same key.
void SimpleMsgDispatchCenter::ChangeConnect(const std::string& strHost, uint32_t iPort,
                                            const std::string& strIntranetHost, uint32_t iIntranetPort) {
  if (!m_dispatcher) throw std::logic_error("a dispatch centre that hasn't started has no link to change");
  DispatcherInitInfo& info = m_dispatcherInitInfo;
  DispatcherUtil::DestorySocketDispatcher(info.m_dispatcherKey);
  info.m_strIp = strHost;
  info.m_iPort = iPort;
  info.m_strIntranetIp = strIntranetHost;
  info.m_iIntranetPort = iIntranetPort;
  m_dispatcher = MakeSocketDispatcher(true);
  Register(true);
}

// The given address and IPv4 are set first and stand when the lookup throws. IPv6 is chosen only
// when the answer differs from the given address and has a colon in it.
void SimpleMsgDispatchCenter::GetIPType(const std::string& serverIp, const std::string& serverPorts,
                                        std::string& newServerIp, AddressFamily& mIPType) {
  newServerIp = serverIp;
  mIPType = AddressFamily::IPv4;
  try {
    newServerIp = Platform::GetIPv6(serverIp, serverPorts);
    if (newServerIp != serverIp && newServerIp.find(':') != std::string::npos) mIPType = AddressFamily::IPv6;
  } catch (const std::exception& failure) {
    Log::Error("GetIPType GetIPv6 Exception={}", failure.what());
  }
}

void SimpleMsgDispatchCenter::OnDestroy() {
  // The empty first list leaves the commands out. A centre that never started disposes of nothing.
  if (m_dispatcher) ForEachReceiver({}, m_lisGameLogicMediator, [](IGameLogic& mediator) { mediator.Dispose(); });
}

void SimpleMsgDispatchCenter::Update() {
  RefreshNetMsg();
  // Asked again, since a message just delivered may have stopped or destroyed the centre.
  if (IsPumping() && TakeTick()) UpdateFiftyMS();
}

std::shared_ptr<IDispatcher> SimpleMsgDispatchCenter::MakeSocketDispatcher(bool link) {
  const DispatcherInitInfo& info = m_dispatcherInitInfo;
  const auto socket = std::make_shared<SocketDispatcher>(info.m_dispatcherKey, info.m_aesDec, info.m_dataBale,
                                                         info.m_logicDataBale, this);
  socket->SetProxyServerInfo(info.m_strProxyIp, info.m_iProxyPort, info.m_strIntranetIp, info.m_iIntranetPort);
  if (link) socket->Connect(info.m_strIp, info.m_iPort);
  return socket;
}

std::shared_ptr<IDispatcher> SimpleMsgDispatchCenter::MakeHttpDispatcher(bool link) {
  const DispatcherInitInfo& info = m_dispatcherInitInfo;
  const auto http = std::make_shared<HttpDispatcher>();
  http->Init(info.m_dispatcherKey, info.m_aesDec, info.m_httpDataPack, info.m_logicDataBale, this);
  if (link) http->Connect(info.m_strURL, info.m_strBakURL);
  return http;
}

void SimpleMsgDispatchCenter::Register(bool asDefault) {
  const std::string& key = m_dispatcherInitInfo.m_dispatcherKey;
  if (asDefault) {
    InsideMsgUtil::RegisterDefaultHandleMsgDispatcher(m_handleMsgDispatcher);
    DispatcherUtil::RegisterDefaultDispatcher(key, m_dispatcher, this);
  } else {
    InsideMsgUtil::RegisterHandleMsgDispatcher(m_handleMsgDispatcher);
    DispatcherUtil::RegisterDispatcher(key, m_dispatcher);
  }
}

void SimpleMsgDispatchCenter::RefreshNetMsg() {
  while (DeliverNextMsg()) continue;
  // The receive thread may have queued a link's last messages and its loss since: those messages come first.
  while (IsPumping()) {
    const std::optional<SocketStatusInfo> status = m_dispatcher->GetSocketStatus();
    if (!status) return;
    // Say the drain above found nothing, and the receive thread then queued a message and the
    // loss: the loss has just been taken, so this second drain delivers the message ahead of it.
    if (status->m_strMsgType == SocketStatusInfo::SOCKET_NOT_LINK) {
      while (DeliverNextMsg()) continue;
    }
    // A receiver in that drain may have stopped the centre; the status already taken is then
    // dropped.
    if (!IsPumping()) return;
    std::shared_ptr(m_handleMsgDispatcher)->HandleInteralMsgDispatcher(status->m_strMsgType, status->m_content);
  }
}

// A receiver may restart the centre, so the fan-out is held while it works.
bool SimpleMsgDispatchCenter::DeliverNextMsg() {
  if (!IsPumping()) return false;
  const std::optional<Decompression> message = m_dispatcher->GetMsg();
  if (!message) return false;
  std::shared_ptr(m_handleMsgDispatcher)->HandleMsgDispatcher(message->iMsgType, message->pMsg, message->iLen);
  return true;
}

Routine SimpleMsgDispatchCenter::HttpRefresh() {
  while (m_bIsAction) {
    co_await Wait::NextFrame();
    DeliverNextMsg();
  }
}

bool SimpleMsgDispatchCenter::TakeTick() {
  const int64_t now = Clock::SteadyMs();
  if (m_iLastTime && now - *m_iLastTime < FRAME_TIME) return false;
  // Steps by the due time instead of `now`, so a late frame costs no tick. With the last due at
  // 1000, a frame at 1060 ticks and sets 1050, and one at 1100 ticks again; setting 1060 would
  // have put that off until 1110. After a long frame the owed ticks come one a frame.
  m_iLastTime = m_iLastTime ? *m_iLastTime + FRAME_TIME : now;
  return true;
}

void SimpleMsgDispatchCenter::UpdateFiftyMS() {
  ForEachReceiver(m_lisGameLogicCommand, m_lisGameLogicMediator,
                  [](IGameLogic& receiver) { receiver.UpdateFiftyMs(); });
}
