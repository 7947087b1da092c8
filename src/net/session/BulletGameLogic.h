#pragma once

#include <optional>

#include "net/IGameLogic.h"

// The command of a bulletin socket, which it keeps alive once it is linked.
class BulletinCommand : public Object, public IGameLogicCommand {
 public:
  bool m_bLinkSuccess = false;
  std::optional<int64_t> m_lastKeepTime;  // whole seconds of the steady clock

  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void UpdateFiftyMs() override;

 private:
  virtual void SendKeepAlive(const std::string& key) = 0;
};

// Passes a room's bulletins on to the main centre.
class BulletGameLogic : public BulletinCommand {
 public:
  static inline const std::string BULL_MESSAGE = "bullMessage";  // a `BullNotice`

  static void Announce(const Bytes& notice);
  void HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;

 private:
  void SendKeepAlive(const std::string& key) override;
};

// The same for card games.
class KXBulletGameLogic : public BulletinCommand {
 public:
  static inline const std::string KXBULL_MESSAGE = "KX_bullMessage";  // a `CommBullMsgDef`

  void HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;

 private:
  void SendKeepAlive(const std::string& key) override;
};
