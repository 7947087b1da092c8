#pragma once

#include "engine/core/ListenerList.h"
#include "net/IGameLogic.h"

struct FishLobbyInfoDef;
struct TouristBindAgentAccountResDef;

// The model side of the lobby's web channel: it writes each reply into the lobby player and the global state before
// the mediator shows it, and handles the link's events and the server's errors. It has no state of its own.
// Each feature defines its own handlers, and lists their routes, in a file of its folder (LobbyRoutes.h).
//
// A handler with an `offset` reads one block of a longer reply, and moves the offset past it.
class ZQ_LbMainCommand : public Object, public IGameLogicCommand {
 public:
  // For scripts: every reply with its type, once it has been applied.
  static inline Event<int, const Bytes&> OnLobbyNetMsgRes;

  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& strSocketDispatcherKey) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void HandleCommonError(int iReqType, int iErrorType, const std::string& errorInfo);
  // The third kick-out of a day freezes the account.
  void CheckKickOut();

  // The authentication, and the blocks that only it has.
  void HandleAuthenRes(const Bytes& pMsg);
  void HandleExtraParams(const Bytes& pMsg, int& offset);
  void HandleExtraParams3(const Bytes& pMsg, int& offset);  // does nothing unless a script replaces it
  std::vector<int> ParseExpandParams(int param);
  void HandleQueryFishSkillRes(const Bytes& pMsg, int& offset);
  void HandleGetProxyInfoRes(const Bytes& pMsg, int& offset);
  void HandleAdditionInfo(const Bytes& pMsg, int& offset);
  void HandleCombineData(const Bytes& pMsg, int& offset);
  void HandleGetCurEnergyInfo(const Bytes& pMsg, int& offset);
  void HandleGetTopFriendInfoRes(const Bytes& pMsg, int& offset);
  void HandleLumioShareLottInfo(const Bytes& pMsg, int& offset);
  void HandleOnSaleInfo(const Bytes& pMsg, int& offset);
  void HandleShopBuyItemInfo(const Bytes& pMsg, int& offset);
  void HandleGunActivityInfo(const Bytes& pMsg, int& offset);
  void HandleGetWeekRewardInfo(const Bytes& pMsg, int& offset);
  void HandlePrivilegeGiftInfo(const Bytes& pMsg, int& offset);
  void HandleGetThreeDayCeremonyRewardInfo(const Bytes& pMsg, int& offset);

  // Blocks that are read only to get past them.
  void HandleActivityInfoNotice(const Bytes& pMsg, int& offset);
  void HandleVVGameLobbyInfoRes(const Bytes& pMsg, int& offset);
  void HandleOstrelInfoRes(const Bytes& pMsg, int& offset);
  void HandleDravimoInfoRes(const Bytes& pMsg, int& offset);
  void HandleCarinvalActivityDate(const Bytes& pMsg, int& offset);
  void HandleMonsterGameInfo(const Bytes& pMsg, int& offset);
  void HandlePropMatchServerInfo(const Bytes& pMsg, int& offset);
  void HandleGetNewerPackageInfoReq(const Bytes& pMsg, int& offset);
  void HandleGetSevenDayCeremonyRewardInfo(const Bytes& pMsg, int& offset);

  // Props and equipment.
  void HandleGetEquipmentRes(const Bytes& pMsg, int& offset);
  void HandleGetPropInfoRes(const Bytes& pMsg, int& offset);
  void HandleGetUserYinhInfo(const Bytes& pMsg, int& offset);
  void HandleGetPropAndEquipmentRes(const Bytes& pMsg);
  void HandleEquipGunRes(const Bytes& pMsg);
  void HandlePropOpen(const Bytes& pMsg);
  void HandleBuyItemRes(const Bytes& pMsg);
  void HandleMergeRes(const Bytes& pMsg);
  void HandleBuyGunRes(const Bytes& pMsg);
  void HandleBuyGunDiscountRes(const Bytes& pMsg);

  // Presents and mail: one dialog at a time, presents first.
  void HandleReceiveGiftRes(const Bytes& pMsg, int& offset);
  void HandleMailRecordRes(const Bytes& pMsg, int& offset);
  void ShowPresent();
  void ShowMail();

  // The servers of rooms and small games.
  void HandleGetServiceInfoRes(const Bytes& pMsg, int& offset);
  void HandleGetRoomListInfoRes(const Bytes& pMsg);
  void HandleSmallGameRes(const Bytes& pMsg, int& offset);
  void HandleSmallGameServiceRes(const Bytes& pMsg, int& offset);
  void HandleSmallGameNameInfo(const Bytes& pMsg, int& offset);
  void CheckChooseRoom();
  void AddFishLobbyInfo(const FishLobbyInfoDef& pInfo);
  void SortChooseRoom();
  int CompareServerId(const FishLobbyInfoDef& x, const FishLobbyInfoDef& y);  // never 0
  std::shared_ptr<FishLobbyInfoDef> GetFirstChooseRoom();
  // Opens the room-list socket in place of an earlier one. Type 0 is the kind of the first server.
  void ConnectRoomServer(int type);

  // Coming back from a game.
  void HandleOnQuitGame(const Bytes& pMsg);
  void HandleQuitExtraParams(const Bytes& pMsg, int& offset);
  void HandleOnBackGame(const Bytes& pMsg);
  void HandleOnUpdateSmallGameInfo(const Bytes& pMsg);

  void HandleBindPcUserId(const Bytes& pMsg);

  // lobby/rooms
  void HandleCheckPveTimeRes(const Bytes& pMsg);
  void HandleGetProxyInfoRes(const Bytes& pMsg);

  // lobby/payments
  void HandleCheckInfull(const Bytes& pMsg);
  void HandleQuibPointCheckInfull(const Bytes& pMsg);
  void HandleReceiveFirstCrge(const Bytes& pMsg);

  // lobby/shop
  void HandleGetShopInfoRes(const Bytes& pMsg);  // only scripts call it

  // lobby/wheels
  void HandleGetVipLottInfoRes(const Bytes& pMsg);
  void HandleVipLottRes(const Bytes& pMsg);

  // lobby/guns
  void HandleUpgradeWeapon(const Bytes& pMsg);
  void HandleLearnFishSkillRes(const Bytes& pMsg);
  void HandleEquimentFishSkillRes(const Bytes& pMsg);
  void HandleQueryFishSkillRes(const Bytes& pMsg);

  // lobby/forge
  void HandleForgeGunInfo(const Bytes& pMsg);
  void HandleForgeGun(const Bytes& pMsg);
  void HandleDecomposeMaterial(const Bytes& pMsg);
  void HandleForgeCloakInfo(const Bytes& pMsg);
  void HandleForgeCloak(const Bytes& pMsg);
  void HandleEnergyExchange(const Bytes& pMsg);

  // lobby/backpack
  void HandleBindCodeRes(const Bytes& pMsg);
  void HandleVerifyPresentPwdRes(const Bytes& pMsg);
  void HandleGetYinhInfo(const Bytes& pMsg);
  void HandleSaveYinhProp(const Bytes& pMsg);
  void HandleGetYinhProp(const Bytes& pMsg);
  void HandleExchangeVBAwardRes(const Bytes& pMsg);

  // lobby/investment
  void HandleInvestInfoRes(const Bytes& pMsg);
  void HandleInvestRes(const Bytes& pMsg);
  void HandleReceiveYieldRes(const Bytes& pMsg);

  // lobby/welfare
  void HandleDailyGet(const Bytes& pMsg);
  void HandleGetDailySign(const Bytes& pMsg);
  void HandleFuliCenterAwardRes(const Bytes& pMsg);
  void HandleLumioShare(const Bytes& pMsg);
  void HandleGetPlayerTaskData(const Bytes& pMsg);
  void HandleOpenPiggyYinhRes(const Bytes& pMsg);
  void HandleGetNewerTaskInfoRes(const Bytes& pMsg);
  void HandleReceiveNewerTaskAwardRes(const Bytes& pMsg);
  void HandleGetDailyTaskInfoRes(const Bytes& pMsg);
  void HandleReceiveDailyTaskAwardRes(const Bytes& pMsg);
  void HandleNewPlayerActivityInfoRes(const Bytes& pMsg);
  void HandleGetNewPlayerActivityAwardRes(const Bytes& pMsg);
  void HandleGetNewDailyInfoRes(const Bytes& pMsg);
  void HandleGetNewDailyTaskAwardRes(const Bytes& pMsg);
  void HandleGetNewDailyTaskBoxAwardRes(const Bytes& pMsg);
  void HandleGetNewWeekInfoRes(const Bytes& pMsg);
  void HandleGetNewWeekTaskAwardRes(const Bytes& pMsg);
  void HandleGetNewWeekTaskBoxAwardRes(const Bytes& pMsg);
  void RefreshPlayerTaskData();

  // lobby/mail
  void HandleReceiveGiftRes(const Bytes& pMsg);
  void HandleMailRecordRes(const Bytes& pMsg);

  // lobby/account
  void HandleGetPicVerificationCode(const Bytes& pMsg);
  static void OnSdkBindCheck(bool result, const TouristBindAgentAccountResDef& content);
  static void HandleSdkBindCheck(const TouristBindAgentAccountResDef& msgRes);

 private:
  void OnLinked();
  bool BeginFirstVisit();
  bool ResumeAfterGame();
  void ReadAuthenticationBlocks(const Bytes& reply, int offset);
  void ReplaceRoomServers(const std::vector<FishLobbyInfoDef>& servers);
};
