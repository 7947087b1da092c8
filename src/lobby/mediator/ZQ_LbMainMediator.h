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
class ZQ_AristocraticGiftAwardPanel;
class ZQ_GetAwardPanel;
class ZQ_LbBackPackPanel;
class ZQ_LbBaoXiangPanel;
class ZQ_LbBgPanel;
class ZQ_LbBindAccountVipBetAwardPanel;
class ZQ_LbChooseEnergyScenePanel;
class ZQ_LbChooseImagePanel;
class ZQ_LbChooseRoomPanel;
class ZQ_LbChooseScenePanel;
class ZQ_LbCoinBoxPanel;
class ZQ_LbExchangeCodePanel;
class ZQ_LbGetAwardPanel;
class ZQ_LbIdentityModifyPanel;
class ZQ_LbInformationPanel;
class ZQ_LbInfullPanel;
class ZQ_LbLeftMenuPanel;
class ZQ_LbLetterPanel;
class ZQ_LbLumioPanel;
class ZQ_LbMergePanel;
class ZQ_LbMonthDailyNewSignPanel;
class ZQ_LbNewPlayerActivityPanel;
class ZQ_LbNoticePanel;
class ZQ_LbPiggyYinhPanel;
class ZQ_LbPlayMainPanel;
class ZQ_LbPlayerNode;
class ZQ_LbPresentPanel;
class ZQ_LbPresentPwdPanel;
class ZQ_LbProtocolPanel;
class ZQ_LbRoomFishTypePanel;
class ZQ_LbSafePanel;
class ZQ_LbScreenColliderPanel;
class ZQ_LbShareLottPanel;
class ZQ_LbShopDiscountConfirmPanel;
class ZQ_LbSmallGamesPanel;
class ZQ_LbStartPanel_H5;
class ZQ_LbStartRolePanel;
class ZQ_LbSuperScenePanel;
class ZQ_LbTaskPanel;
class ZQ_LbTipsPanel;
class ZQ_LbTopMenuPanel;
class ZQ_LbUploadLogPanel;
class ZQ_LbUsePaPanel;
class ZQ_LbUsePanel;
class ZQ_LbVIPAwardPanel;
class ZQ_LbVipCompletedPanel;
class ZQ_LbVipLottPanel;
class ZQ_LobbyMain;
class ZQ_Perfectdata1Panel;
class lb_fuliCenterPanel;
struct FishLobbyInfoDef;

// The view side of the lobby. It owns every lobby panel, hands them the replies that the lobby command has already
// applied to the model, and brings the lobby up after the authentication. Each feature defines its own
// handlers, and lists their routes, in a file of its folder (LobbyRoutes.h).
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
  int serverOfRunningHand = 0;  // of the card game in which a hand goes on without the player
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

  // The panels that have been made. Read these instead of the accessors to ask without making one.
  Ref<ZQ_AlertPanel> m_pLbAlertPanel;  // only scripts fill these two
  Ref<ZQ_LbGetAwardPanel> m_pLbGetAwardPanel;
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
  Ref<ZQ_LbBackPackPanel> m_pLbBackPackPanel;
  Ref<ZQ_AristocraticGiftAwardPanel> m_pAristocraticGiftAwardPanel;
  Ref<ZQ_LbVIPAwardPanel> m_pLbVIPAwardPanel;
  Ref<ZQ_GetAwardPanel> m_pGetAwardPanel;
  Ref<ZQ_LbPiggyYinhPanel> m_pLbPiggyYinhPanel;
  Ref<ZQ_LbInfullPanel> m_pLbInfullPanel;
  Ref<lb_fuliCenterPanel> m_pLbfuliCenterPanel;
  Ref<ZQ_Perfectdata1Panel> m_perfectdata1Panel;
  Ref<ZQ_LbSmallGamesPanel> m_lbSmallGamesPanel;
  Ref<ZQ_LbSuperScenePanel> m_pLbSuperScenePanel;
  Ref<ZQ_LbChooseEnergyScenePanel> m_lbChooseEnergyScenePanel;
  Ref<ZQ_LbIdentityModifyPanel> m_pLbIdentityModifyPanel;
  Ref<ZQ_LbBaoXiangPanel> m_lbBaoXiangPanel;
  Ref<ZQ_LbChooseImagePanel> m_plbChooseImagePanel;
  Ref<ZQ_LbInformationPanel> m_plbInformationPanel;
  Ref<ZQ_LbBindAccountVipBetAwardPanel> m_plbBindAccountVipBetAwardPanel;
  Ref<ZQ_LbExchangeCodePanel> m_pLbExchangeCodePanel;
  Ref<ZQ_LbChooseRoomPanel> m_pLbChooseRoomPanel;
  Ref<ZQ_LbPresentPwdPanel> m_pLbPresentPwdPanel;
  Ref<ZQ_LbPresentPanel> m_pLbPresentPanel;
  Ref<ZQ_LbMergePanel> m_pLbMergePanel;
  Ref<ZQ_LbVipLottPanel> m_pLbVipLottPanel;
  Ref<ZQ_LbNewPlayerActivityPanel> m_pLbNewPlayerActivityPanel;
  Ref<ZQ_LbTaskPanel> m_pLbTaskPanel;
  Ref<ZQ_LbMonthDailyNewSignPanel> m_pLbMonthDailyNewSignPanel;
  Ref<ZQ_LbCoinBoxPanel> m_lbCoinBoxPanel;
  Ref<ZQ_LbUsePanel> m_pLbUsePanel;
  Ref<ZQ_LbUsePaPanel> m_pLbUsePaPanel;
  Ref<ZQ_LbUploadLogPanel> m_pLbUploadLogPanel;
  Ref<ZQ_LbRoomFishTypePanel> m_pLbRoomFishTypePanel;
  Ref<ZQ_LbLumioPanel> m_pLbLumioPanel;
  Ref<ZQ_LbLetterPanel> m_pLbLetterPanel;
  Ref<ZQ_LbProtocolPanel> m_lbProtocolPanel;
  Ref<ZQ_LbSafePanel> m_LbSafePanel;
  Ref<ZQ_LbShareLottPanel> m_plbShareLottPanel;
  Ref<ZQ_LbVipCompletedPanel> m_lbVipCompletedPanel;
  Ref<ZQ_LbShopDiscountConfirmPanel> m_plbShopDiscountConfirmPanel;

  explicit ZQ_LbMainMediator(ZQ_LobbyMain* pLobbyMain);
  // Empty outside the lobby, and from the moment that it is being left.
  static Ref<ZQ_LbMainMediator> Instance();
  static std::shared_ptr<ZQ_LbMainMediator> CreateInstance(ZQ_LobbyMain* pLobbyMain);
  static void ReleaseInstance();
  Ref<ZQ_LobbyMain> GetLobbyMain();
  void UpdateFiftyMs() override;
  void Dispose() override;

  // Each makes its panel on first use, and gives nothing when the template is missing. Most stand in _Panels.cpp.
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
  Ref<ZQ_LbBackPackPanel> BackPackPanel();
  Ref<ZQ_AristocraticGiftAwardPanel> AristocraticGiftAwardPanel();
  Ref<ZQ_LbVIPAwardPanel> VIPAwardPanel();
  Ref<ZQ_GetAwardPanel> GetAwardPanel();
  Ref<ZQ_LbPiggyYinhPanel> PiggyYinhPanel();
  Ref<ZQ_LbInfullPanel> InfullPanel();
  Ref<lb_fuliCenterPanel> fuliCenterPanel();
  Ref<ZQ_Perfectdata1Panel> Perfectdata1Panel();
  Ref<ZQ_LbSmallGamesPanel> LbSmallGamesPanel();
  Ref<ZQ_LbSuperScenePanel> SuperScenePanel();
  Ref<ZQ_LbChooseEnergyScenePanel> LbChooseEnergyScenePanel();
  Ref<ZQ_LbIdentityModifyPanel> IdentityModifyPanel();
  Ref<ZQ_LbBaoXiangPanel> BaoXiangPanel();
  Ref<ZQ_LbChooseImagePanel> ChooseImagePanel();
  Ref<ZQ_LbInformationPanel> InformationPanel();
  Ref<ZQ_LbBindAccountVipBetAwardPanel> BindAccountVipBetAwardPanel();
  Ref<ZQ_LbExchangeCodePanel> ExchangeCodePanel();
  Ref<ZQ_LbChooseRoomPanel> ChooseRoomPanel();
  Ref<ZQ_LbPresentPwdPanel> PresentPwdPanel();
  Ref<ZQ_LbPresentPanel> PresentPanel();
  Ref<ZQ_LbMergePanel> MergePanel();
  Ref<ZQ_LbVipLottPanel> VipLottPanel();
  Ref<ZQ_LbNewPlayerActivityPanel> NewPlayerActivityPanel();
  Ref<ZQ_LbTaskPanel> TaskPanel();
  Ref<ZQ_LbMonthDailyNewSignPanel> MonthDailyNewSignPanel();
  Ref<ZQ_LbCoinBoxPanel> LbCoinBoxPanel();
  Ref<ZQ_LbUsePanel> UsePanel();
  Ref<ZQ_LbUsePaPanel> UsePaPanel();
  Ref<ZQ_LbUploadLogPanel> UploadLogPanel();
  Ref<ZQ_LbRoomFishTypePanel> RoomFishTypePanel();
  Ref<ZQ_LbLumioPanel> LumioPanel();
  Ref<ZQ_LbLetterPanel> LetterPanel();
  Ref<ZQ_LbProtocolPanel> ProtocolPanel();
  Ref<ZQ_LbSafePanel> SafePanel();
  Ref<ZQ_LbShareLottPanel> ShareLottPanel();
  Ref<ZQ_LbVipCompletedPanel> VipCompletedPanel();
  Ref<ZQ_LbShopDiscountConfirmPanel> lbShopDiscountConfirmPanel();
  // Setters, for scripts.
  void ScreenColliderPanel(Ref<ZQ_LbScreenColliderPanel> panel);
  void BgPanel(Ref<ZQ_LbBgPanel> panel);
  void PlayMainPanel(Ref<ZQ_LbPlayMainPanel> panel);
  void LeftMenuPanel(Ref<ZQ_LbLeftMenuPanel> panel);
  void LbTopMenuPanel(Ref<ZQ_LbTopMenuPanel> panel);
  void LbStartPanelH5(Ref<ZQ_LbStartPanel_H5> panel);
  void LbStartRolePanel(Ref<ZQ_LbStartRolePanel> panel);
  void InfullPanel(Ref<ZQ_LbInfullPanel> panel);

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

  // _StartUp.cpp. `CallAuthenRes` tells whether it opened a pop-up; `withPopUps` is false while another panel is open.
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

  // _Rooms.cpp: going back into a room that still holds the player, and on to a room that the player asked for.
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

  // lobby/rooms
  void HandleGetRoomListInfoRes(const Bytes& pMsg);
  void HandleClientRoomTableRes(const Bytes& pMsg);  // of the room-list socket

  // lobby/shop
  void onBuyItem(int iIndex, int itemID, int itemNum, int gemNum, int goldNum);
  void onMoneyRenewGun(int itemID);
  void OnMoneyRenewGunDiscount(int itemID);
  void OnShopPanelClose();
  void OnVipInfull();
  void ShowCrgeGemPanel();
  void CrgeMoney();

  // lobby/vip
  void HandleGetVipBoxAward(const Bytes& pMsg);

  // lobby/wheels
  void HandleGetVipLottInfoRes(const Bytes& pMsg);
  void HandleVipLottRes(const Bytes& pMsg);
  void HandleGetLottAwardInfoRes(const Bytes& pMsg);

  // lobby/guns
  void HandleEquipGunRes(const Bytes& pMsg);
  void HandleEquipGunSeatRes(const Bytes& pMsg);
  void HandleUpgradeWeapon(const Bytes& pMsg);
  void HandleBuyGunRes(const Bytes& pMsg);
  void HandleBuyGunDiscountRes(const Bytes& pMsg);

  // lobby/forge
  void HandleForgeGunInfo(const Bytes& pMsg);
  void HandleForgeGun(const Bytes& pMsg);
  void HandleDecomposeMaterial(const Bytes& pMsg);
  void HandleForgeCloakInfo(const Bytes& pMsg);
  void HandleForgeCloak(const Bytes& pMsg);

  // lobby/backpack
  void HandleGetNickNameRes(const Bytes& pMsg);
  void HandleExchangeVBAwardRes(const Bytes& pMsg);

  // lobby/safe
  void HandleBindCodeRes(const Bytes& pMsg);
  void HandleVerifyPresentPwdRes(const Bytes& pMsg);
  void HandleGetYinhInfo(const Bytes& pMsg);
  void HandleSaveYinhProp(const Bytes& pMsg);
  void HandleGetYinhProp(const Bytes& pMsg);
  void openPage();

  // lobby/boxes
  void HandleOpenBoxInfo(const Bytes& pMsg);

  // lobby/welfare
  void HandleGetDailySignInfo(const Bytes& pMsg);
  void HandleGetPiggyYinhInfoRes(const Bytes& pMsg);
  void HandleOpenPiggyYinhRes(const Bytes& pMsg);
  void HandleNewPlayerActivityInfoRes(const Bytes& pMsg);
  void HandleGetNewPlayerActivityAwardRes(const Bytes& pMsg);
  void HandleGetNewDailyInfoRes(const Bytes& pMsg);
  void HandleGetNewDailyTaskAwardRes(const Bytes& pMsg);
  void HandleGetNewDailyTaskBoxAwardRes(const Bytes& pMsg);
  void HandleGetNewWeekInfoRes(const Bytes& pMsg);
  void HandleGetNewWeekTaskAwardRes(const Bytes& pMsg);
  void HandleGetNewWeekTaskBoxAwardRes(const Bytes& pMsg);

  // lobby/account
  void HandleOnFillAccount(const Bytes& pMsg);
  void HandleBindTelphone(const Bytes& pMsg);
  void HandleReBindIdCard(const Bytes& pMsg);
  void HandleSendSmsReq(const Bytes& pMsg);
  void HandleExchangeCode(const Bytes& pMsg);

 private:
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
