#pragma once

#include "engine/scene/Component.h"
#include "net/BaseHandleMsgDispatcher.h"
#include "net/DispatcherInitInfo.h"
#include "net/IDispatcher.h"

// Connects one dispatcher to the game logic. Each frame its receivers get the messages that have arrived, then the
// status events, then at most one 50 ms tick. Those added after `StartAction` get only the ticks.
class SimpleMsgDispatchCenter : public Component, public IGetIpType, public IDispatcherCenter {
 public:
  static constexpr int FRAME_TIME = 50;

  DispatcherInitInfo m_dispatcherInitInfo;

  void Init(const DispatcherInitInfo& dispatcherInitInfo);
  void AddCommand(std::shared_ptr<IGameLogicCommand> command);
  void AddCommand(const CommandList& commands);
  // A new one of every command class whose namespace holds the text.
  void AddCommand(const std::string& commandNameSpace);
  void AddMediator(std::shared_ptr<IGameLogicMediator> mediator);
  void AddMediator(const MediatorList& mediators);

  // The default centre serves the messages that name no key. Linking a socket blocks, as `SocketDispatcher` says.
  void StartAction(bool bIsDefault, bool bImmediatelyLink);
  // The same with a dispatcher that is given instead of built, such as a `SingleDispatcher`.
  void StartWith(std::shared_ptr<IDispatcher> dispatcher, bool bIsDefault);
  // The dispatcher stays registered and connected.
  void Stop();
  // Closes the dispatcher and goes, without disposing of the mediators: they pass on to another centre.
  void Retire();

  // Connects a new socket dispatcher, and makes this the default centre.
  void ChangeConnect(const std::string& strHost, uint32_t iPort, const std::string& strIntranetHost,
                     uint32_t iIntranetPort) override;
  void GetIPType(const std::string& serverIp, const std::string& serverPorts, std::string& newServerIp,
                 AddressFamily& mIPType) override;

  void OnDestroy() override;

 private:
  void Update() override;
  std::shared_ptr<IDispatcher> MakeSocketDispatcher(bool link);
  std::shared_ptr<IDispatcher> MakeHttpDispatcher(bool link);
  void Register(bool asDefault);
  void RefreshNetMsg();
  bool DeliverNextMsg();
  bool IsPumping() const { return m_bIsAction && !IsGone(); }
  Routine HttpRefresh();
  bool TakeTick();
  void UpdateFiftyMS();

  MediatorList m_lisGameLogicMediator;
  CommandList m_lisGameLogicCommand;
  std::shared_ptr<IDispatcher> m_dispatcher;
  std::shared_ptr<IHandleMsgDispatcher> m_handleMsgDispatcher;
  bool m_bIsAction = false;
  std::optional<int64_t> m_iLastTime;  // when the last tick was due, on the steady clock
};
