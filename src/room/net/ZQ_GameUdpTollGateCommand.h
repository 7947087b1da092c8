#pragma once

#include "net/IGameLogic.h"
#include "room/net/RoomModels.h"

// The first receiver of the fish socket. It logs the seat in, and keeps the table's tollgate as the server has it. What
// else comes here, such as missions, is taken by the features (RoomRoutes.h).
class ZQ_GameUdpTollGateCommand : public Object, public IGameLogicCommand, public RoomModels {
 public:
  static inline const std::string ERROR_MSG = "errorMsg";        // a text
  static inline const std::string PLAY_UPGRADE = "playUpgrade";  // [seat, the presents' ids, their counts]
  static constexpr int DELAY_SEND_LOGIN_REQ = 20;                // ticks

  bool m_bLinkSuccess = false;
  int m_iCurDelaySendLoginReq = DELAY_SEND_LOGIN_REQ;
  int64_t m_iLastTime = 0;  // of the accepted login, in `RoomNowMs`
  bool m_bWaitLoginRes = false;
  int m_iwaitLoginResTime = 0;
  int m_iGameStart = 0;  // 100 once a list of fish was read

  // Whether this reply of type 2 lets the seat in. Nobody may act on one that doesn't.
  static bool AcceptsLogin(const Bytes& reply);

  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void UpdateFiftyMs() override;

  void HandleLockStatusCheck(bool bIsLockStatus);
  void HandleFreeMatchResultNotice(const Bytes& pMsg);
  // For scripts: the first follows every change of tollgate, and is theirs to replace.
  void CheckTollgateInfo();
  void CheckSpecialFishKickOut(int iFishType);

 private:
  void SendLogin();
};
