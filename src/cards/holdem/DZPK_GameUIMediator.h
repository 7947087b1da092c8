#pragma once

#include <functional>
#include <map>

#include "cards/holdem/DZPK_Msg.h"
#include "net/IGameLogic.h"

class DZPK_BulletinPanel;
class DZPK_CommonDlgPanel;
class DZPK_GameResultPanel;
class DZPK_GameRulePanel;
class DZPK_MainGamePanel;
class DZPK_MusicSetPanel;
class DZPK_PeiPaiPanel;
class DZPK_PendingPanel;
class DZPK_StickyPanel;
class DZPK_TopPanel;
class GameObject;
class IDispatcher;

// Hears the Hold'em server: it writes the models and the controller's seats, and starts what the table shows of it.
class DZPK_GameUIMediator : public Object, public IGameLogicMediator {
 public:
  // The controller's `Init…Panel` fill these on first use.
  Ref<DZPK_MainGamePanel> m_mainPanel;
  Ref<DZPK_GameResultPanel> m_resultPanel;
  Ref<DZPK_GameRulePanel> m_rulePanel;
  Ref<DZPK_CommonDlgPanel> m_dlgPanel;
  Ref<DZPK_BulletinPanel> m_bulletinPanel;
  Ref<DZPK_PendingPanel> m_pendingPanel;
  Ref<DZPK_PeiPaiPanel> m_peipaiPanel;
  Ref<DZPK_StickyPanel> m_stickyPanel;
  Ref<DZPK_MusicSetPanel> m_musicPanel;
  Ref<DZPK_TopPanel> m_topPanel;

  // Hidden objects, of which the table makes copies.
  Ref<GameObject> m_cardSpritePanel;
  Ref<GameObject> m_chipPanel;
  Ref<GameObject> m_avatarPanel;
  Ref<GameObject> m_peipaiCardItem;

  int timer = 0;                              // ticks since the last keep-alive
  std::shared_ptr<IDispatcher> m_dispatcher;  // of the main socket, from its first link on

  static const std::shared_ptr<DZPK_GameUIMediator>& GetInstnace();
  static void ReleaseInstance() { instance_ = nullptr; }

  void HandleNetMsg(int bMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void UpdateFiftyMs() override;

  bool IsConnected() const;
  // While the table animates, the server's messages wait.
  void HoldMessages();
  void ReleaseMessages();

  void SendSitDownReq();
  void SendReadyReq();
  void SendRefreshReq();

  // The controller calls these too: with the own bets, and with the hole cards once their banner has passed.
  void HandleBetOneNotice(const KXDZBetOneNoticeDef& notice);
  void HandleBetBackNotice(const KXDZBetBackNoticeDef& notice);
  void HandleDearCardServerOne(const KXDZDearCardSeverOneDef& deal);
  void CallBackAgainLogin(const Bytes& pMsg);

 private:
  using Handlers = std::map<int, std::function<void(DZPK_GameUIMediator&, const Bytes&)>>;  // by type

  static const Handlers& AllHandlers();
  // Shows or hides the overlay, which blocks the table once the player has a seat.
  static void SetWaiting(bool waiting);

  void OnLinked();
  void OnLinkLost();
  void OnAuthenticated();
  void OnRefused();
  void OnKickedOut(const Value& content);
  void HandleAuthenRes(const AuthenRes& reply);
  void HandleUserLoginRes(const KXDZUserLoginResDef& reply);
  void HandleGameConfServer(const KXDZGameConfSeverDef& limits);
  void HandleNoticeMsg(const KXDZBullNoticeSeverDef& bulletin);
  void HandleChatNotice(const Bytes& message);
  void HandleCJVarSuccess(const KXDZRefreshUserServerDef& reply);
  void TakeFunds(const KXDZRefreshUserServerDef& reply);

  void HandleSitDownRes(const Bytes& message);
  void HandleSitNotice(const KXDZUserSitNoticeDef& notice);
  void HandleTablePlayerLeave(const KXDZTableLeaveNoticeDef& notice);
  void HandleReadyRes(const KXDZReadyResDef& reply);
  void HandleReadyNotice(const KXDZReadyNoticeDef& notice);

  void HandleBetOneServer(const KXDZBetOneSeverDef& round);
  void HandleDearCardServerTwo(const KXDZDearCardSeverTwoDef& deal);
  void HandleDearCardServerThree(const KXDZDearCardSeverThreeDef& deal);
  void HandleGameResultServer(const KXDZGameResultSeverDef& result);
  void HandleAgainLoginRes(const Bytes& message);

  static inline std::shared_ptr<DZPK_GameUIMediator> instance_;
};

namespace dzpk {

inline DZPK_GameUIMediator& Mediator() { return *DZPK_GameUIMediator::GetInstnace(); }

}  // namespace dzpk
