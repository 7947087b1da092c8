#pragma once

#include "net/IGameLogic.h"

class GameObject;
class LHDB_Main;

// Hears the gem game's server: it keeps the models up to date, hands plays and prizes to the view, and sends the player
// back to the lobby when the link is gone.
class LHDB_GameUIMediator : public Object, public IGameLogicMediator {
 public:
  static constexpr char kNoNetwork[] = "无法连接服务器,请检测您的网络";
  static constexpr char kClientFault[] = "客户端异常,请重新登录游戏";

  int m_ikeepTime = 0;  // ticks since the last keep-alive
  Ref<GameObject> m_uiRootObj;
  Ref<LHDB_Main> m_gameMain;

  static const std::shared_ptr<LHDB_GameUIMediator>& GetInstnace();
  static void ReleaseInstance() { instance_ = nullptr; }

  void HandleNetMsg(int type, const Bytes& message, int length, const std::string& dispatcherKey) override;
  void HandleInsideMsg(const std::string& key, const Value& content) override;
  void UpdateFiftyMs() override;

  void GameInit();
  void ReConnect();
  void GameContinueEvent() { ReConnect(); }
  // Shows the reason in a box whose button, or the end of whose countdown, leaves the game.
  void SendToLobby(const std::string& reason, int seconds = 0);

 private:
  void HandleAuthenRes(const Bytes& message);
  void HandleLoginRes(const Bytes& message);
  void HandleGameConfRes(const Bytes& message);
  void HandleStartGameRes(const Bytes& message);
  void HandleOpenBaoheRes(const Bytes& message);
  void HandleRefreshUser(const Bytes& message);
  void OnLinked();
  void OnAuthenticated();
  void OnLinkLost();
  void OnDismissed(const Value& content, int seconds);

  static inline std::shared_ptr<LHDB_GameUIMediator> instance_;
  bool dismissed_ = false;  // the server has said why it ends the link
};
