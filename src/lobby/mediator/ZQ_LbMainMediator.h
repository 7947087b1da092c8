#pragma once

#include <map>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/scene/GameObject.h"
#include "net/IGameLogic.h"
#include "ui/dialogs/MessageCallBack.h"

class ZQ_AlertPanel;
class ZQ_LbBgPanel;
class ZQ_LbChooseScenePanel;
class ZQ_LbLeftMenuPanel;
class ZQ_LbNoticePanel;
class ZQ_LbPlayMainPanel;
class ZQ_LbPlayerNode;
class ZQ_LbScreenColliderPanel;
class ZQ_LbStartPanel_H5;
class ZQ_LbStartRolePanel;
class ZQ_LbTipsPanel;
class ZQ_LbTopMenuPanel;
class ZQ_LobbyMain;
struct FishLobbyInfoDef;

// The view side of the lobby. It owns every lobby panel, hands them the replies that the lobby command has already
// applied to the model, and brings the lobby up after the authentication. Each theme has a source file of its own.
class ZQ_LbMainMediator : public Object,
                          public IGameLogicMediator,
                          public std::enable_shared_from_this<ZQ_LbMainMediator> {
 public:
  static constexpr const char* CONNECT_TIPS_SHOW = "connectTipsShow";
  static constexpr const char* MAIN_TIPS_SHOW = "mainTipsShow";
  static constexpr const char* LEAVE_MILLIONAIRE = "leaveMillionaire";
  static constexpr const char* REFRESH_PLAYER_INFO = "refreshPlayerInfo";

  // What an elixir gave: item ids and as many counts.
  struct ElixirData {
    std::vector<int> addIds;
    std::vector<int> addNums;
  };
  using RoomServers = std::pair<int, std::vector<std::shared_ptr<FishLobbyInfoDef>>>;

  static inline std::shared_ptr<ZQ_LbMainMediator> g_sLbMainMediator;
  static inline bool needUpdateMoney = true;

  Ref<ZQ_LobbyMain> m_pLobbyMain;
  Ref<ZQ_LbPlayerNode> pLBPlayerNode;
  bool openDelayLoading = true;
  bool needShowAlert = false;
  std::map<std::string, MessageCallBackWithParam> m_mMessageCallBackMap;
  Event<int, const Bytes&> HandleNetMsgEvent;  // the replies that have no handler here
  Event<> RefreshPropAndEquipmentResp;

  // Empty until the lobby's root exists.
  Ref<GameObject> m_anchor;
  Ref<GameObject> m_centerAnchor;
  Ref<GameObject> m_centerAnchor2;
  Ref<GameObject> m_bottomAnchor;
  Ref<GameObject> m_topAnchor;
  Ref<GameObject> m_leftAnchor;
  Ref<GameObject> m_rightAnchor;

  // The panels that exist.
  Ref<ZQ_AlertPanel> m_pLbAlertPanel;  // only scripts fill it
  Ref<ZQ_LbScreenColliderPanel> m_pLbScreenColliderPanel;
  Ref<ZQ_LbTipsPanel> m_pLbTipsPanel;
  Ref<ZQ_LbBgPanel> m_pLbBgPanel;
  Ref<ZQ_LbPlayMainPanel> m_pLbPlayMainPanel;
  Ref<ZQ_LbLeftMenuPanel> m_pLbLeftMenuPanel;
  Ref<ZQ_LbTopMenuPanel> m_pLbTopMenyPanel;
  Ref<ZQ_LbStartPanel_H5> m_lbStartPanel_H5;
  Ref<ZQ_LbNoticePanel> m_pLbNoticePanel;
  Ref<ZQ_LbStartRolePanel> m_lbStartRolePanel;
  Ref<ZQ_LbChooseScenePanel> m_pLbChooseScenePanel;

  explicit ZQ_LbMainMediator(ZQ_LobbyMain* pLobbyMain);
  // Empty outside the lobby, and from the moment that it is being left.
  static Ref<ZQ_LbMainMediator> Instance();
  static std::shared_ptr<ZQ_LbMainMediator> CreateInstance(ZQ_LobbyMain* pLobbyMain);
  static void ReleaseInstance();
  Ref<ZQ_LobbyMain> GetLobbyMain();
  void UpdateFiftyMs() override;
  void Dispose() override;

  // _Panels.cpp: each makes its panel on first use, and gives nothing when the template is missing.
  Ref<GameObject> LoadPanel(const std::string& path, const std::string& name, GameObject* parent);
  Ref<ZQ_LbScreenColliderPanel> ScreenColliderPanel();  // nothing before the lobby's root exists
  Ref<ZQ_LbTipsPanel> TipsPanel();
  Ref<ZQ_LbBgPanel> BgPanel();
  Ref<ZQ_LbPlayMainPanel> PlayMainPanel();
  Ref<ZQ_LbLeftMenuPanel> LeftMenuPanel();
  Ref<ZQ_LbTopMenuPanel> LbTopMenuPanel();
  Ref<ZQ_LbStartPanel_H5> LbStartPanelH5();
  Ref<ZQ_LbNoticePanel> NoticePanel();
  Ref<ZQ_LbStartRolePanel> LbStartRolePanel();
  Ref<ZQ_LbChooseScenePanel> ChooseScenePanel();
  // For scripts.
  void ScreenColliderPanel(ZQ_LbScreenColliderPanel* panel);
  void BgPanel(ZQ_LbBgPanel* panel);
  void PlayMainPanel(ZQ_LbPlayMainPanel* panel);
  void LeftMenuPanel(ZQ_LbLeftMenuPanel* panel);
  void LbTopMenuPanel(ZQ_LbTopMenuPanel* panel);
  void LbStartPanelH5(ZQ_LbStartPanel_H5* panel);
  void LbStartRolePanel(ZQ_LbStartRolePanel* panel);

  // _Routing.cpp
  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void CleanNetMsgEvent();
  void HandlePlayerInfoRefresh();

  // _Inventory.cpp: replies that change money and props. An empty `pMsg` is no message.
  void HandleGetPropAndEquipmentRes(const Bytes& pMsg);
  void OnQuitGame();
  void HandleOnBackGame();
  void HandlePropOpenRes(const Bytes& pMsg);
  void HandleDailyGet(const Bytes& pMsg);
  void HandleBuyItemRes(const Bytes& pMsg);
  void HandleLearnFishSkillRes(const Bytes& pMsg);
  void HandleMergeRes(const Bytes& pMsg);
  void HandleOnChangeIcon(const Bytes& pMsg);
  void HandleUseElixir(const Bytes& pMsg);

  // _StartUp.cpp. The first tells whether it opened a pop-up; `withPopUps` is false while another panel has the stage.
  bool CallAuthenRes(bool withPopUps = true);
  void RefreshPlayerEquipGun();
  bool isPCSucceedAgent();
  void SendTaskMsg();

  // _FirstLogin.cpp: the chain of pop-ups, each opened when the one before it closes.
  void CheckFirstLogin();
  void CheckThreeDayCeremony(Action callback);
  void CheckAristocraticGiftAward();
  void CallFirstLoginPopup();
  bool CheckForceShowNoticePanel(Action closeFunc);

  // _Rooms.cpp: back into the room that holds the player, and on to the one that was asked for.
  void JudgeBlockRoom(int iCenterServerID);
  bool JudgeBlockRoom(int iCenterServerID, const RoomServers& roomInfoPair);
  void OnZQGameQuit();
  void EnterNextLevelRoom();
  void SwitchRoom();
  void CheckSkipStartPanel();
  void OnJumpMatch();
  void OnJumpFreeMatch();
  void gotoSmallGame();  // does nothing unless a script replaces it

  // _PlayTime.cpp. True when today's time is used up, and the player is forced out.
  bool CheckAddictionSys();

  // _Awards.cpp. The first two read blocks of the authentication reply.
  void HandleGetCarnivalInfoRes(const Bytes& pMsg, int& offset);
  void HandleGetLottAwardInfoRes(const Bytes& pMsg, int& offset);
  void GetExchangeAward(int propId, int propNum);
  void CheckBindAccountAward();
  bool ThemeGiftCalculate();
  void lbOpenBoxFinal(const Value& msgContent);
  void lbCallShopPanel();
  void onCrgeGemPanelAlertCallBack(int result);
  void showShopPanel();
  void OnVipLevUp(int before, int after, Action closeAction);
  // What follows when the alerts and award panels of a certification, a binding or a VIP box close.
  void ResumeRechargeAfterCertification();
  void EnterNewcomerRoomIfGuided();
  void OfferGoldReward();
  void ShowVipBoxGold(int gold);

 private:
  template <class Panel>
  bool Create(Ref<Panel>& slot, const std::string& name, GameObject* anchor);
  template <class Panel>
  Ref<Panel> Provide(Ref<Panel>& slot, const std::string& name, GameObject* anchor);

  bool RouteLobbyReply(int type, const Bytes& message);
  void TellListeners(int type, const Bytes& message);
  void OpenGemRecharge(const Value& callbackName);

  void BringUpHome();
  void InitHomePanels();
  void WireSharedPanels();
  void HoldBackGiftedGems();
  void ShowPropTips();
  void ResumeAfterGame();
  bool OpenFirstPages();
  void WelcomeNewcomer();
  bool TutorialIsDue();
  void EnterNewcomerRoom();
  void CompleteAccount();
  void RemindToBindPhone();

  void EnterHeldRoom(int roomType, const FishLobbyInfoDef& server);
  void SwitchWithoutChooser(int room);
  void SwitchToPrizeMatch();
  void WarnOfPlayTime();
  void AskForCertification(bool tourist, bool phoneBound, bool forcedExit);

  bool popUpsAllowed_ = true;
};
