/*
 * Passes requests by a direct call to a virtual server, which shares the inbox that holds its
 * answers and the link events.
 */
#include "net/SingleDispatcher.h"

#include <stdexcept>

SingleDispatcher::SingleDispatcher(std::shared_ptr<IVirtualServer> virtualServer)
    : m_virtualServer(std::move(virtualServer)) {
  if (!m_virtualServer) throw std::invalid_argument("an in-process dispatcher needs a server");
  m_virtualServer->RegisterQueueData(inbox_);
}

bool SingleDispatcher::Connect(const std::string& strHost, uint32_t iPort) {
  return Connect(fmt::format("{}:{}", strHost, iPort), "");
}

bool SingleDispatcher::Connect(const std::string& strUrl, const std::string& strBakUrl) {
  inbox_->PutStatus(SocketStatusInfo::SOCKET_LINK_SUCCESS, strUrl);
  return true;
}

int SingleDispatcher::Send(Bytes message, int type) {
  // Runs the server before returning, so an answer that it gives at once is already queued.
  m_virtualServer->HandleNetMsg(type, message, message.size());
  return message.size();
}
