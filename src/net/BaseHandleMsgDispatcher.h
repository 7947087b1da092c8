#pragma once

#include "net/IGameLogic.h"

class IHandleMsgDispatcher {
 public:
  virtual ~IHandleMsgDispatcher() = default;
  virtual void HandleMsgDispatcher(int iMsgType, const Bytes& pMsg, int iLen) = 0;
  virtual void ClearGameLogic() = 0;
  virtual void HandleInteralMsgDispatcher(const std::string& sMsg, const Value& content) = 0;
  virtual const std::string& GetKey() const = 0;
};

// Hands a message to every command, then to every mediator.
class BaseHandleMsgDispatcher : public IHandleMsgDispatcher {
 public:
  BaseHandleMsgDispatcher(MediatorList lisGameLogicMediators, CommandList lisGameLogicCommands,
                          std::string dispatcherKey);

  void HandleMsgDispatcher(int iMsgType, const Bytes& pMsg, int iLen) override;
  // The receivers get type 8, whatever type is given.
  void HandleMsgDispatcherClientSimulate(int iMsgType, const Bytes& pMsg, int iLen);
  void HandleInteralMsgDispatcher(const std::string& sMsg, const Value& content) override;
  void ClearGameLogic() override;
  const std::string& GetKey() const override { return m_dispatcherKey; }
  bool isListenSocketDispatcher(const std::vector<std::string>& keys) const;

 private:
  std::string m_dispatcherKey;
  CommandList m_lisGameLogicCommand;
  MediatorList m_lisGameLogicMediator;
};

// A receiver may change the lists, and even drop itself, while it is called.
template <class Visit>
void ForEachReceiver(const CommandList& commands, const MediatorList& mediators, Visit visit) {
  for (size_t i = 0; i < commands.size(); ++i) visit(*std::shared_ptr(commands[i]));
  for (size_t i = 0; i < mediators.size(); ++i) visit(*std::shared_ptr(mediators[i]));
}
