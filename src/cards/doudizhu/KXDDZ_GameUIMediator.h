#pragma once

#include "net/IGameLogic.h"

// Hears Dou Dizhu's server, writes what it says into the models, and has the panels show it. A message that is cut
// short, or whose cards can't be, is dropped.
class KXDDZ_GameUIMediator : public Object, public IGameLogicMediator {
 public:
  static inline std::shared_ptr<KXDDZ_GameUIMediator> m_instance;
  int m_timer = 0;  // ticks since the last keep-alive

  static std::shared_ptr<KXDDZ_GameUIMediator> GetInstnace();
  static void ReleaseInstance();

  void HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void UpdateFiftyMs() override;

  // The link and the seats.
  void GameInit();
  // The link is gone: a running game is left to the server, and between games the table links anew.
  void GameContinueEvent();
  void ReConnect();
  void HandleSocketLinkSuccess();
  void HandleNotLinkServer();
  void HandleAuthenSuccessMsg();
  void HandleKickOutServerMsg(const Value& msgContent);
  void HandleAuthenRes(const Bytes& pMsg);
  void HandleCommonCilentMsg(const Bytes& pMsg);
  void HandleSitDownRes(const Bytes& pMsg);
  void HandleReadyNotice(const Bytes& pMsg);
  void HandleTablePlayerJoin(const Bytes& pMsg);
  void HandleTablePlayerLeave(const Bytes& pMsg);

  // A game, from the deal to the result: KXDDZ_GameUIMediator_Game.cpp
  void HandleDealCardsServer(const Bytes& pMsg);
  void HandleReDealCards();
  void HandlePointRobServer(const Bytes& pMsg);
  void HandlePointRobNotice(const Bytes& pMsg);
  void HandleLandlordNotice(const Bytes& pMsg);
  void HandleSendCardsServerMsg(const Bytes& pMsg);
  void HandleSendCardNotice(const Bytes& pMsg);
  void HandlePlayerDealOverTimeMsg();
  void HandleGameResultServerMsg(const Bytes& pMsg);
  void HandleGameEndInsideMsg();

  // A game that the player comes back to: KXDDZ_GameUIMediator_Resume.cpp
  void HandleAgainLoginSever(const Bytes& pMsg);

  // The purse, props, tasks, the draw and bulletins: KXDDZ_GameUIMediator_Purse.cpp
  void HandlerBetInfoMsg(const Bytes& pMsg);
  void HandleUsePropMsg(const Bytes& pMsg);
  void HandleRadiusUserPropInfoRes(const Bytes& pMsg);
  void HandleUpBasePointMsg(const Bytes& pMsg);
  void HandleTaskInfoNotice(const Bytes& pMsg);
  void HandleTaskResultMsg(const Bytes& pMsg);
  void HandleLottInfoMsg(const Bytes& pMsg);
  void HandleLottAllInfoMsg(const Bytes& pMsg);
  void HandleAwardResMsg(const Bytes& pMsg);
  void HandleGoodLuckNotice(const Bytes& pMsg);
  void HandleLevelUpNotice(const Bytes& pMsg);
  void HandleRefreshUserInfoRes(const Bytes& pMsg);
  void HandleRoomInfoMsg(const Bytes& pMsg);
  void HandleDdzBullMsg(const Bytes& pMsg);
  void HandleCommBullMsg(const Value& msgContent);

 private:
  void OnRefused(const Value& msgContent);
  void OnDismissed();
  void AbandonGame();
  void StartDealAnimation();

  int reconnects_ = 0;          // since the last authentication
  bool dismissed_ = false;      // the server has said why it ends the link
  bool propsAreOld_ = false;    // they are those of an earlier link, which the next list replaces
  bool dealIsUnshown_ = false;  // its animation waits for the task's window
};
