#pragma once

#include "net/IGameLogic.h"
#include "room/net/RoomModels.h"

struct CurrentPlayerLevel;
struct FishStatusAppearNoticeDef;
struct FishStatusDisappearNoticeDef;
struct MatchResult;
struct MissionFinishNotice;
struct MissionStart;
struct SpeFishCreateNoticeDef;
struct UdpHeartBeatNoticeDef;
struct UdpLoginResDef;
struct UdpTollGateNoticeDef;
struct UsePropReq;

// The first receiver of the fish socket. It logs the seat in, and keeps the table's tollgate and the seat's missions
// and level as the server has them.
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
  void HandleLoginRes(const Bytes& message, int length);
  void AdoptLogin(const UdpLoginResDef& reply);
  void HandleHeartBeat(const UdpHeartBeatNoticeDef& beat);
  void HandleTollGate(const UdpTollGateNoticeDef& notice);
  void HandleSpeFishCreate(const SpeFishCreateNoticeDef& notice);
  void HandleFishStatusAppear(const FishStatusAppearNoticeDef& notice);
  void HandleFishStatusDisappear(const FishStatusDisappearNoticeDef& notice);
  void HandleMissionStart(const MissionStart& mission);
  void HandleMissionFinish(const MissionFinishNotice& notice);
  void HandleMatchResult(const MatchResult& result);
  void HandleUseProp(const UsePropReq& reply);
  void HandleLevel(const CurrentPlayerLevel& level);
};
