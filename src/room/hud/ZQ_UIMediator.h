#pragma once

#include <memory>
#include <string>
#include <vector>

#include "data/ZQ_SpeGeneral.h"
#include "engine/scene/GameObject.h"
#include "net/IGameLogic.h"
#include "room/hud/ZQ_SpeFishPanel.h"
#include "room/net/RoomModels.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/framework/PanelSlots.h"

class SpecialFishInfo;
class ZQ_AntiGamingAddictionPanel;
class ZQ_AwardBroadCastPanel;
class ZQ_AwardFishPanel;
class ZQ_AwardPoolPanel;
class ZQ_BaoFuPanel;
class ZQ_BigWinPanel;
class ZQ_BombDisposalPanelNew;
class ZQ_BombFishPanel;
class ZQ_BombFishSmallPanel;
class ZQ_BossComingPanel;
class ZQ_BossCornucopiaComingPanel;
class ZQ_BossMachineComingPanel;
class ZQ_BullPanel;
class ZQ_BulletSelectPanel;
class ZQ_CallSnakePanel;
class ZQ_CentTipsPanel;
class ZQ_ChatPanel;
class ZQ_ChooseLottPanel;
class ZQ_CircusSealPanel;
class ZQ_DropPanel;
class ZQ_FairyDragonTurntablePanel;
class ZQ_FireLordBossComingPanel;
class ZQ_FireLordZhuaZhuaLePanel;
class ZQ_FreeMatchBoardPanel;
class ZQ_FreeMatchPanel;
class ZQ_FreeMatchResultPanel;
class ZQ_GameMain;
class ZQ_GameSettingsPanel;
class ZQ_GameTipPanel;
class ZQ_GetAwardPanel;
class ZQ_GhostKingPanel;
class ZQ_GlobinPanel;
class ZQ_GunDamPanel;
class ZQ_InfullPanel;
class ZQ_JackpotLottSmallPanel;
class ZQ_JackpotRecordPanel;
class ZQ_JackpotRulePanel;
class ZQ_JackpotTopPanel;
class ZQ_JackpotTurnTablePanel;
class ZQ_KillFishNoticePanel;
class ZQ_KingKongPanel;
class ZQ_KirinUIPanel;
class ZQ_KunOperaPanel;
class ZQ_LbGhostRewardPanel;
class ZQ_LbScreenColliderPanel;
class ZQ_LockBetPanel;
class ZQ_LottPanel;
class ZQ_LuckyPotionPanel;
class ZQ_MagicCattlePanel;
class ZQ_MakoMermaidsPanel;
class ZQ_MakoMermaidsSmallPanel;
class ZQ_MatchBoardPanel;
class ZQ_MatchPanel;
class ZQ_MatchResultPanel;
class ZQ_MatchRulePanel;
class ZQ_MermaidsRulePanel;
class ZQ_MermaidsTreasurePanel;
class ZQ_NewGuideTaskPanel;
class ZQ_NextRoomPanel;
class ZQ_OctopusPanel;
class ZQ_OperationPanel;
class ZQ_OptionPanel;
class ZQ_PanTaoTreePanel;
class ZQ_PandaFishPanel;
class ZQ_Party3DScene;
class ZQ_PlaneInfoPanel;
class ZQ_PlaneResetFishPanel;
class ZQ_PlayMainPanel;
class ZQ_PoChanGuide;
class ZQ_PowerExchangePanel;
class ZQ_ReadygoPanel;
class ZQ_RoomSwitchPanel;
class ZQ_ScreenEffPanel;
class ZQ_SelectPanel;
class ZQ_SmallGunDamPanel;
class ZQ_SmallKingKongPanel;
class ZQ_SmallKunOperaPanel;
class ZQ_SmallRobotFishPanel;
class ZQ_SmallSnakePanel;
class ZQ_SmallThorPanel;
class ZQ_SpeFishNotice;
class ZQ_SpeFishSnakePanel;
class ZQ_SpecialBossComePanel;
class ZQ_StormSkillSmallPanel;
class ZQ_SunWuKongScorePanel;
class ZQ_SupportBulletPanel;
class ZQ_TaiyiPanel;
class ZQ_TaskPanel;
class ZQ_TaskStartPanel;
class ZQ_ThorPanel;
class ZQ_TipsPanel;
class ZQ_TopControlPanel;
class ZQ_UpgradePanel;
class ZQ_ZhuBaJiePanel;
class ZQ_ZhuanPanFishPanel;
class ZQ_ZhuanpanPanel;
struct KillSpecialFishBroadCast;

// The view side of a fishing room. It makes each panel when it is first asked for, turns the fish socket's messages
// into calls of panels, and lets the shows of special fish take turns. Each feature defines its own share of these
// methods, and lists its routes, in a file of its folder (HudRoutes.h).
//
// A "seat" is the server's number; a "position" (`m_iDisplayPos`) is where that seat is on this screen.
class ZQ_UIMediator : public Object, public IGameLogicMediator, public RoomModels {
 public:
  static constexpr const char* CHECK_WAITING_PANEL = "checkWaitingPanel";
  static constexpr const char* GO_YINH = "goYinh";
  static constexpr int kSecondsOfDying = 2;  // the time that a dying boss gets before its show begins

  // Shared with the fish socket's dispatch centre.
  static std::shared_ptr<ZQ_UIMediator> g_sUIMediator;

  Ref<ZQ_GameMain> gameMain;
  Ref<GameObject> m_anchor;
  Ref<GameObject> m_centerAnchor;
  Ref<GameObject> m_bottomAnchor;
  Ref<GameObject> m_topRightAnchor;
  Ref<GameObject> m_topLeftAnchor;
  Ref<ZQ_Party3DScene> m_sceneParty3D;

  bool bLogin = false;
  bool bInit = false;
  bool m_bIsFirstShot = true;
  bool hasShow = false;  // whether the alert of the daily loss limit has been shown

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
  Ref<ZQ_AwardBroadCastPanel> AwardBroadCastPanel();
  Ref<ZQ_AwardFishPanel> AwardFishPanel();
  Ref<ZQ_AwardPoolPanel> AwardPoolPanel();
  Ref<ZQ_BaoFuPanel> BaoFuPanel();
  Ref<ZQ_BigWinPanel> BigWinPanel();
  Ref<ZQ_BombDisposalPanelNew> BombDisposalPanel();
  Ref<ZQ_BombFishPanel> BombFishPanel();
  Ref<ZQ_BombFishSmallPanel> BombFishSmallPanel();
  Ref<ZQ_BossComingPanel> BossComingPanel();
  Ref<ZQ_BossCornucopiaComingPanel> BossCornucopiaComingPanel();
  Ref<ZQ_BossMachineComingPanel> BossMachineComingPanel();
  Ref<ZQ_BulletSelectPanel> BulletSelectPanel();
  Ref<ZQ_BullPanel> BullPanel();
  Ref<ZQ_CallSnakePanel> CallSnakePanel();
  Ref<ZQ_CentTipsPanel> CentTipsPanel();
  Ref<ZQ_ChatPanel> ChatPanel();
  Ref<ZQ_ChooseLottPanel> ChooseLottPanel();
  Ref<ZQ_CircusSealPanel> CircusSealPanel();
  Ref<ZQ_DropPanel> DropPanel();
  Ref<ZQ_FairyDragonTurntablePanel> FairyDragonTurntablePanel();
  Ref<ZQ_FireLordBossComingPanel> FireLordBossComingPanel();
  Ref<ZQ_FireLordZhuaZhuaLePanel> FireLordZhuaZhuaLePanel();
  Ref<ZQ_FreeMatchBoardPanel> FreeMatchBoardPanel();
  Ref<ZQ_FreeMatchPanel> FreeMatchPanel();
  Ref<ZQ_FreeMatchResultPanel> FreeMatchResultPanel();
  Ref<ZQ_GameSettingsPanel> GameSettingsPane();
  Ref<ZQ_GameTipPanel> GameTipPanel();
  Ref<ZQ_GetAwardPanel> GetAwardPanel();
  Ref<ZQ_GhostKingPanel> GhostKingPanel();
  Ref<ZQ_LbGhostRewardPanel> GhostKingRewardPanel();
  Ref<ZQ_GlobinPanel> GlobinPanel();
  Ref<ZQ_InfullPanel> InfullPanel();
  Ref<ZQ_JackpotLottSmallPanel> JackpotLottSmallPanel();
  Ref<ZQ_JackpotRecordPanel> JackpotRecordPanel();
  Ref<ZQ_JackpotRulePanel> JackpotRulePanel();
  Ref<ZQ_JackpotTopPanel> JackpotTopPanel();
  Ref<ZQ_JackpotTurnTablePanel> JackpotTurnTablePanel();
  Ref<ZQ_KillFishNoticePanel> KillFishNoticePanel();
  Ref<ZQ_KingKongPanel> KingKongPanel();
  Ref<ZQ_KirinUIPanel> KirinUIPanel();
  Ref<ZQ_KunOperaPanel> KunOperaPanel();
  Ref<ZQ_LockBetPanel> LockBetPanel();
  Ref<ZQ_LottPanel> LottPanel();
  Ref<ZQ_MagicCattlePanel> MagicCattlePanel();
  Ref<ZQ_MakoMermaidsPanel> MakoMermaidsPanel();
  Ref<ZQ_MakoMermaidsSmallPanel> MakoMermaidsSmallPanel();
  Ref<ZQ_MatchBoardPanel> MatchBoardPanel();
  Ref<ZQ_MatchPanel> MatchPanel();
  Ref<ZQ_MatchResultPanel> MatchResultPanel();
  Ref<ZQ_MatchRulePanel> MatchRulePanel();
  Ref<ZQ_MermaidsRulePanel> MermaidsRulePanel();
  Ref<ZQ_MermaidsTreasurePanel> MermaidsTreasurePanel();
  Ref<ZQ_NewGuideTaskPanel> NewGuideTaskPanel();
  Ref<ZQ_NextRoomPanel> NextRoomPanel();
  Ref<ZQ_OctopusPanel> OctopusPanel();
  Ref<ZQ_OperationPanel> OperationPanel();
  Ref<ZQ_OptionPanel> OptionPanel();
  Ref<ZQ_PandaFishPanel> PandaFishPanel();
  Ref<ZQ_PanTaoTreePanel> PanTaoTreePanel();
  Ref<ZQ_PlaneInfoPanel> PlaneInfoPanel();
  Ref<ZQ_PlaneResetFishPanel> PlaneResetFishPanel();
  Ref<ZQ_PlayMainPanel> PlayMainPanel();
  Ref<ZQ_PoChanGuide> PoChanGuide();
  Ref<ZQ_PowerExchangePanel> PowerExchangePanel();
  Ref<ZQ_ReadygoPanel> ReadygoPanel();
  Ref<ZQ_RoomSwitchPanel> RoomSwitchPanel();
  Ref<ZQ_LbScreenColliderPanel> ScreenColliderPanel();
  Ref<ZQ_ScreenEffPanel> ScreenEffPanel();
  Ref<ZQ_SelectPanel> SelectPanel();
  Ref<ZQ_SmallKingKongPanel> SmallKingKongPanel();
  Ref<ZQ_SmallKunOperaPanel> SmallKunOperaPanel();
  Ref<ZQ_SmallRobotFishPanel> SmallRobotFishPanel();
  Ref<ZQ_SmallSnakePanel> SmallSnakePanel();
  Ref<ZQ_SmallThorPanel> SmallThorPanel();
  Ref<ZQ_SpecialBossComePanel> SpecialBossComePanel();
  Ref<ZQ_SpeFishNotice> SpeFishNotice();
  Ref<ZQ_SpeFishSnakePanel> SpeFishSnakePanel();
  Ref<ZQ_StormSkillSmallPanel> StormSkillSmallPanel();
  Ref<ZQ_SunWuKongScorePanel> SunWuKongScorePanel();
  Ref<ZQ_SupportBulletPanel> SupportBulletPanel();
  Ref<ZQ_TaiyiPanel> TaiyiPanel();
  Ref<ZQ_TaskPanel> TaskPanel();
  Ref<ZQ_TaskStartPanel> TaskStartPanel();
  Ref<ZQ_ThorPanel> ThorPanel();
  Ref<ZQ_TipsPanel> TipsPanel();
  Ref<ZQ_TopControlPanel> TopControlPanel();
  Ref<ZQ_UpgradePanel> UpgradePanel();
  Ref<ZQ_ZhuanPanFishPanel> ZhuanPanFishPanel();
  Ref<ZQ_ZhuanpanPanel> ZhuanpanPanel();
  Ref<ZQ_ZhuBaJiePanel> ZhuBaJiePanel();
  Ref<ZQ_GunDamPanel> zq_GunDamPanel();
  Ref<ZQ_LuckyPotionPanel> zq_LuckyPotionPanel();
  Ref<ZQ_SmallGunDamPanel> zq_smallGunDamPanel();

  void AwardBroadCastPanel(Ref<ZQ_AwardBroadCastPanel> panel);
  void AwardPoolPanel(Ref<ZQ_AwardPoolPanel> panel);
  void DropPanel(Ref<ZQ_DropPanel> panel);  // ignores an empty one
  void OperationPanel(Ref<ZQ_OperationPanel> panel);
  void OptionPanel(Ref<ZQ_OptionPanel> panel);
  void PlaneInfoPanel(Ref<ZQ_PlaneInfoPanel> panel);
  void PlayMainPanel(Ref<ZQ_PlayMainPanel> panel);
  void ScreenColliderPanel(Ref<ZQ_LbScreenColliderPanel> panel);
  void SelectPanel(Ref<ZQ_SelectPanel> panel);
  void ZhuanpanPanel(Ref<ZQ_ZhuanpanPanel> panel);

  // The panel of that class if it has been made, without making it.
  template <class Panel>
  Ref<Panel> Existing() {
    return Slot<Panel>();
  }
  Ref<GameObject> LoadPanel(const std::string& path, const std::string& name, Ref<GameObject> parent);

  // The stage of the party room. It is empty until the second has put it on an object.
  Ref<ZQ_Party3DScene> Party3DScene();
  void InitParty3DSceneComponent(GameObject& go);

  // Setting up the own seat.
  void Init();
  void AddNewer();  // takes the place of `Init` in the tutorial
  void MatchAdjust();
  void FreeMatchAdjust();
  void PowerRoomAdjust();

  // Callbacks that panels are given.
  void UIMediatorClick(GameObject& go);
  void OnJumpMatch();
  void OnJumpFreeMatch();
  void OnSuperLuckyInGame(int itemId);

  // Money on its way to the labels.
  void HandleGoldReadyApper(int64_t propNum, int64_t betValue, Vec3 appearPos, int showPos, int64_t iGoldNum,
                            int showZhuanpan, int iFishType, bool isKilledBySpeFish);
  void HandleGoldReachTarget(int64_t propNum, int playerPos, int shotId, int64_t betValue, bool isBombFish);
  void HandleSynchroUserInfo(int iLastPos, int iAddGold, int iAddGem);
  void HandleMakeUpMoney(const std::vector<int>& data);  // the gold to add, by position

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

  // For the handlers of the routes (HudRoutes.h).
  using RoomModels::IsOwnSeat;
  using RoomModels::PlayerAt;
  using RoomModels::Raise;
  static bool HasGun(int seat);
  // These three change a seat's counters, and leave its model as it is.
  void AddMoneyOfSeat(int seat, int64_t amount);
  void AddGemOfSeat(int seat, int gems);
  void ReduceGemOfSeat(int seat, int gems);
  void AddSeat(int seat);
  void RemoveSeat(int seat);
  void EndOwnMatch();

 private:
  template <class Panel>
  Ref<Panel>& Slot() {
    return slots_.Of<Panel>();
  }
  template <class Panel>
  Ref<Panel> Lazy(GameObject* anchor, const PanelRecipe& recipe = {.anchors = {}}) {
    return recipe.Provide(Slot<Panel>(), *this, anchor);
  }
  template <class Panel>
  Ref<Panel> LazyWithSuperVariant(GameObject* anchor);

  void CheckDailyLoss();
  void InitPlayfieldPanels();
  void InitOwnSeatPanels();
  void SetUpOwnSeat();
  void WireShopHooks();
  void AdjustToRoomType();
  void StepQueues();
  void ShowWaitMarker(const std::shared_ptr<SpecialFishInfo>& info);

  PanelSlots slots_;
};
