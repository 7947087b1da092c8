#pragma once

#include <memory>
#include <string>
#include <vector>

#include "data/ZQ_SpeGeneral.h"
#include "engine/scene/GameObject.h"
#include "net/IGameLogic.h"
#include "room/hud/ZQ_SpeFishPanel.h"
#include "room/net/RoomModels.h"

class SpecialFishInfo;
class ZQ_AntiGamingAddictionPanel;
class ZQ_AwardFishPanel;
class ZQ_BaoFuPanel;
class ZQ_BigWinPanel;
class ZQ_CentTipsPanel;
class ZQ_DropPanel;
class ZQ_GameMain;
class ZQ_GameSettingsPanel;
class ZQ_LbScreenColliderPanel;
class ZQ_LockBetPanel;
class ZQ_OperationPanel;
class ZQ_OptionPanel;
class ZQ_PlaneInfoPanel;
class ZQ_PlaneResetFishPanel;
class ZQ_PlayMainPanel;
class ZQ_ReadygoPanel;
class ZQ_ScreenEffPanel;
class ZQ_SelectPanel;
class ZQ_SpeFishNotice;
class ZQ_TipsPanel;
class ZQ_UpgradePanel;
struct KillKunOperaNoticeDef;
struct KillSpecialFishBroadCast;

// The view side of a fishing room. It makes each panel when it is first asked for, turns the fish socket's messages
// into calls of panels, and lets the shows of special fish take turns.
//
// A "seat" is the server's number; a "position" (`m_iDisplayPos`) is where that seat is on this screen.
class ZQ_UIMediator : public Object, public IGameLogicMediator, public RoomModels {
 public:
  static constexpr const char* CHECK_WAITING_PANEL = "checkWaitingPanel";
  static constexpr const char* GO_YINH = "goYinh";

  // Shared with the fish socket's dispatch centre.
  static inline std::shared_ptr<ZQ_UIMediator> g_sUIMediator;

  Ref<ZQ_GameMain> gameMain;
  Ref<GameObject> m_anchor;
  Ref<GameObject> m_centerAnchor;
  Ref<GameObject> m_bottomAnchor;
  Ref<GameObject> m_topRightAnchor;
  Ref<GameObject> m_topLeftAnchor;

  bool bLogin = false;
  bool bInit = false;
  bool m_bIsFirstShot = true;
  bool hasShow = false;  // the alert of the daily loss limit

  // Ticks until a queue is examined; it rests while its counter is negative.
  int m_iCheckWaitPanelTime = 0;
  int m_iCheckWaitSmallPanelTime = -1;
  std::vector<ZQ_SpeGeneral> m_lisSpeFishPanel;
  std::vector<ZQ_SpeGeneral> m_lisSpeFishPanelLate;   // served while the main queue is empty
  std::vector<ZQ_SpeGeneral> m_lisSmallSpeFishPanel;  // other seats' results

  static Ref<ZQ_UIMediator> Instance();
  static Ref<ZQ_UIMediator> CreateInstance(Ref<ZQ_GameMain> gameMain);
  static void ReleaseInstance();

  void HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen, const std::string& key) override;
  void HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) override;
  void UpdateFiftyMs() override;
  void Dispose() override;

  // The panels. One whose template can't be loaded is empty, and is tried again at the next call.
  Ref<ZQ_AntiGamingAddictionPanel> AntiGamingAddictionPanel();
  Ref<ZQ_AwardFishPanel> AwardFishPanel();
  Ref<ZQ_BaoFuPanel> BaoFuPanel();
  Ref<ZQ_BigWinPanel> BigWinPanel();
  Ref<ZQ_CentTipsPanel> CentTipsPanel();
  Ref<ZQ_DropPanel> DropPanel();
  Ref<ZQ_GameSettingsPanel> GameSettingsPane();
  Ref<ZQ_LockBetPanel> LockBetPanel();
  Ref<ZQ_OperationPanel> OperationPanel();
  Ref<ZQ_OptionPanel> OptionPanel();
  Ref<ZQ_PlaneInfoPanel> PlaneInfoPanel();
  Ref<ZQ_PlaneResetFishPanel> PlaneResetFishPanel();
  Ref<ZQ_PlayMainPanel> PlayMainPanel();
  Ref<ZQ_ReadygoPanel> ReadygoPanel();
  Ref<ZQ_LbScreenColliderPanel> ScreenColliderPanel();
  Ref<ZQ_ScreenEffPanel> ScreenEffPanel();
  Ref<ZQ_SelectPanel> SelectPanel();
  Ref<ZQ_SpeFishNotice> SpeFishNotice();
  Ref<ZQ_TipsPanel> TipsPanel();
  Ref<ZQ_UpgradePanel> UpgradePanel();

  void DropPanel(Ref<ZQ_DropPanel> panel);  // ignores an empty one
  void OperationPanel(Ref<ZQ_OperationPanel> panel);
  void OptionPanel(Ref<ZQ_OptionPanel> panel);
  void PlaneInfoPanel(Ref<ZQ_PlaneInfoPanel> panel);
  void PlayMainPanel(Ref<ZQ_PlayMainPanel> panel);
  void ScreenColliderPanel(Ref<ZQ_LbScreenColliderPanel> panel);
  void SelectPanel(Ref<ZQ_SelectPanel> panel);

  Ref<GameObject> LoadPanel(const std::string& path, const std::string& name, Ref<GameObject> parent);

  // Setting up the own seat.
  void Init();
  void AddNewer();  // in its place, in the tutorial
  void MatchAdjust();
  void FreeMatchAdjust();
  void PowerRoomAdjust();

  // Lent to panels.
  void UIMediatorClick(GameObject& go);
  void OnJumpMatch();
  void OnJumpFreeMatch();
  void OnSuperLuckyInGame(int itemId);

  // Money on its way to the labels.
  void HandleGoldReadyApper(int64_t propNum, int64_t betValue, Vec3 appearPos, int showPos, int64_t iGoldNum,
                            int showZhuanpan, int iFishType, bool isKilledBySpeFish);
  void HandleGoldReachTarget(int64_t propNum, int playerPos, int shotId, int64_t betValue, bool isBombFish);
  void HandleSynchroUserInfo(int iLastPos, int iAddGold, int iAddGem);
  void HandleMakeUpMoney(const std::vector<int>& data);  // by position

  // Messages of single features.
  void HandleFreeMatchInfoNotice(const Bytes& pMsg);
  void HandleFreeMatchRankInfoRes(const Bytes& pMsg);
  void HandleFreeMatchStatusNotice(const Bytes& pMsg);
  void HandleFreeMatchSignUpRes(const Bytes& pMsg);
  void HandleFreeMatchResultNotice(const Bytes& pMsg);
  void HandlePetShotNetMsg(const Bytes& pMsg);
  void HandlePowerExchangeRes(const Bytes& pMsg);
  void HandlJackpotRecordInfo(const Bytes& pMsg);
  void HandleNewGuideTaskBeginNotice(const Bytes& pMsg);
  void HandleNewGuideTaskProgressNotice(const Bytes& pMsg);
  void HandleNewGuideAddTaskNotice(const Bytes& pMsg);

  // The queues of shows.
  void AddSpeFishPanel(int iPos, Ref<ZQ_SpeFishPanel> panel);
  void AddSpeFishPanelLate(int iPos, Ref<ZQ_SpeFishPanel> panel);
  void AddSmallSpeFishPanel(int iPos, Ref<ZQ_SpeFishPanel> panel);
  void ResetWaitPanelTime();
  void HandleCheckWaitPanelTime(int i);  // both in seconds
  void HandleCheckWaitSmallPanelTime(int i);
  bool CheckPanel();  // whether something on the screen holds the main queue back
  void CheckWaitingPanel();
  void CheckWaitSmallPanel();

  // A boss has died: its kill notice goes to the big panel if the kill is the player's own, else to the small one.
  void HandleMechWarriorDead(const Value& data);     // shot bet, total bet, main id
  void HandleFlySnakeNotice(const Value& data);      // the same
  void HandleKingKongShowPanel(const Value& data);   // main id
  void HandleRobotFishShowPanel(const Value& data);  // the same
  void HandleKunOperaDead(const Value& data);        // the same
  // Another seat's show has begun.
  void HandleKunOpreaSmallShowPanel(const Bytes& pMsg);
  void HandleKingKongSmallShowPanel(const Bytes& pMsg);
  void HandleMechWarriorOpenPanel(const Bytes& pMsg);
  void HandleFlySnakeShowPanel(const Bytes& pMsg);
  void HandleRobotFishShowPanel(const Bytes& pMsg);

  // Special fish of the newer kind.
  void HandleSpecialFishInfo(std::shared_ptr<SpecialFishInfo> info);
  void HandleCircusSealPanelNotices(std::shared_ptr<SpecialFishInfo> info);
  void HandleGhostKingPanelNotices(std::shared_ptr<SpecialFishInfo> info);
  void HandleShowZhuanPanFishPanelNotices(std::shared_ptr<SpecialFishInfo> info);
  void HandleGamingUIFishNotice(std::shared_ptr<SpecialFishInfo> info, Ref<ZQ_SpeFishPanel> panel);
  void HandleGamingUIFishNoticeWithOutWaitSpr(std::shared_ptr<SpecialFishInfo> info, Ref<ZQ_SpeFishPanel> panel);

  // The end of a show.
  void HandleSpeFishDead(int iLastPos, int iFishType);
  void HandleShowBigWin(const Value& data);  // gun bet, fish multiple
  void ShowGoldAwardPanel(int fishTotalBet, int gunShotBet, int bigWinThreshold);
  void ShowGoldWithZhuanPan(int fishTotalBet, int gunShotBet, int cPos, int fishType, int mainId);
  void SendKillSpecialFishResultBroadcast(int totalBet, int shotBet, int fishType, int mainId);
  void HandleKillSpecialFishBroadcast(const KillSpecialFishBroadCast& msg);

 private:
  class NetRouter;
  class InsideRouter;

  template <class Panel>
  Ref<Panel> Lazy(Ref<Panel>& slot, const char* name, const Ref<GameObject>& anchor, const char* key = nullptr);
  template <class Panel>
  Ref<Panel> LazyWithSuperVariant(Ref<Panel>& slot, const char* name, const Ref<GameObject>& anchor);

  void Tip(const std::string& text);
  void CheckDailyLoss();
  void AddMoneyOfSeat(int seat, int64_t amount);
  void AddGemOfSeat(int seat, int gems);
  void ReduceGemOfSeat(int seat, int gems);
  void EndOwnMatch();

  void InitPlayfieldPanels();
  void InitOwnSeatPanels();
  void SetUpOwnSeat();
  void WireShopHooks();
  void AdjustToRoomType();
  void AddSeat(int seat);
  void RemoveSeat(int seat);

  void StepQueues();
  void HandOverKunOpera(const KillKunOperaNoticeDef& notice, int shotBet);
  void ShowWaitMarker(const std::shared_ptr<SpecialFishInfo>& info);

  Ref<ZQ_AntiGamingAddictionPanel> antiGamingAddictionPanel_;
  Ref<ZQ_AwardFishPanel> awardFishPanel_;
  Ref<ZQ_BaoFuPanel> baoFuPanel_;
  Ref<ZQ_BigWinPanel> bigWinPanel_;
  Ref<ZQ_CentTipsPanel> centTipsPanel_;
  Ref<ZQ_DropPanel> dropPanel_;
  Ref<ZQ_GameSettingsPanel> gameSettingsPanel_;
  Ref<ZQ_LockBetPanel> lockBetPanel_;
  Ref<ZQ_OperationPanel> operationPanel_;
  Ref<ZQ_OptionPanel> optionPanel_;
  Ref<ZQ_PlaneInfoPanel> planeInfoPanel_;
  Ref<ZQ_PlaneResetFishPanel> planeResetFishPanel_;
  Ref<ZQ_PlayMainPanel> playMainPanel_;
  Ref<ZQ_ReadygoPanel> readygoPanel_;
  Ref<ZQ_LbScreenColliderPanel> screenColliderPanel_;
  Ref<ZQ_ScreenEffPanel> screenEffPanel_;
  Ref<ZQ_SelectPanel> selectPanel_;
  Ref<ZQ_SpeFishNotice> speFishNotice_;
  Ref<ZQ_TipsPanel> tipsPanel_;
  Ref<ZQ_UpgradePanel> upgradePanel_;
};
