/*
 * Passes network and internal messages to the game logic objects it was given, one after another
 * on the caller's stack. `ForEachReceiver` rereads the size of each list at every step and holds
 * the receiver it is calling, so a receiver may call `ClearGameLogic` in the middle of a message.
 */
#include "net/BaseHandleMsgDispatcher.h"

#include <algorithm>

constexpr int kSimulatedMsgType = 8;

// Takes the mediators first, although `ForEachReceiver` takes and calls the commands first.
BaseHandleMsgDispatcher::BaseHandleMsgDispatcher(MediatorList lisGameLogicMediators, CommandList lisGameLogicCommands,
                                                 std::string dispatcherKey)
    : m_dispatcherKey(std::move(dispatcherKey)),
      m_lisGameLogicCommand(std::move(lisGameLogicCommands)),
      m_lisGameLogicMediator(std::move(lisGameLogicMediators)) {}

void BaseHandleMsgDispatcher::HandleMsgDispatcher(int iMsgType, const Bytes& pMsg, int iLen) {
  // The key goes along so that a receiver can tell which dispatcher the message came through.
  // Internal messages carry none.
  ForEachReceiver(m_lisGameLogicCommand, m_lisGameLogicMediator,
                  [&](IGameLogic& receiver) { receiver.HandleNetMsg(iMsgType, pMsg, iLen, m_dispatcherKey); });
}

void BaseHandleMsgDispatcher::HandleMsgDispatcherClientSimulate(int iMsgType, const Bytes& pMsg, int iLen) {
  HandleMsgDispatcher(kSimulatedMsgType, pMsg, iLen);
}

void BaseHandleMsgDispatcher::HandleInteralMsgDispatcher(const std::string& sMsg, const Value& content) {
  ForEachReceiver(m_lisGameLogicCommand, m_lisGameLogicMediator,
                  [&](IGameLogic& receiver) { receiver.HandleInsideMsg(sMsg, content); });
}

void BaseHandleMsgDispatcher::ClearGameLogic() {
  m_lisGameLogicCommand.clear();
  m_lisGameLogicMediator.clear();
}

// An empty list of keys gives false.
bool BaseHandleMsgDispatcher::isListenSocketDispatcher(const std::vector<std::string>& keys) const {
  return std::find(keys.begin(), keys.end(), m_dispatcherKey) != keys.end();
}
