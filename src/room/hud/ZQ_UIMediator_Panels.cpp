#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "login/panels/ZQ_AntiGamingAddictionPanel.h"
#include "room/drops/ZQ_DropPanel.h"
#include "room/fish/coming/ZQ_SpeFishNotice.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_SelectPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/ZQ_UpgradePanel.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/menu/ZQ_AwardFishPanel.h"
#include "room/hud/menu/ZQ_GameSettingsPanel.h"
#include "room/hud/menu/ZQ_OptionPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/TidePanels.h"
#include "room/hud/tips/ZQ_ReadygoPanel.h"
#include "room/hud/tips/ZQ_ScreenEffPanel.h"
#include "room/hud/tips/ZQ_TipsPanel.h"
#include "room/hud/wins/ZQ_BaoFuPanel.h"
#include "room/hud/wins/ZQ_BigWinPanel.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

Ref<GameObject> ZQ_UIMediator::LoadPanel(const std::string& path, const std::string& name, Ref<GameObject> parent) {
  REPLACEABLE(this, path, name, parent);
  Ref<GameObject> object;
  if (AssetsUtil::ContainsKey(path)) Guarded(path, [&] { object = AssetsUtil::Instantiate(path, parent); });
  if (!object) {
    Log::Error("加载面板{}错误！", path);
    return nullptr;
  }
  object->name = name;
  object->SetActive(true);
  object->SetLocalScale(Vec3(1));
  object->SetLayerOfTree(kUILayer);
  return object;
}

// The panel is stored before it starts, since its start may ask for it.
template <class Panel>
Ref<Panel> ZQ_UIMediator::Lazy(Ref<Panel>& slot, const char* name, const Ref<GameObject>& anchor, const char* key) {
  if (slot) return slot;
  if (const Ref<GameObject> object = LoadPanel(key ? key : name + std::string("_prefab"), name, anchor)) {
    slot = object->Add<Panel>();
    static_cast<Component&>(*slot).Start();
  }
  return slot;
}

template <class Panel>
Ref<Panel> ZQ_UIMediator::LazyWithSuperVariant(Ref<Panel>& slot, const char* name, const Ref<GameObject>& anchor) {
  if (slot) return slot;
  if (!ZQ_GlobalData::IsSuperRoom() && !ZQ_GlobalData::IsEnergyRoomNewUI()) return Lazy(slot, name, anchor);
  return Lazy(slot, name, anchor, (name + std::string("_Super_prefab")).c_str());
}

// It starts with its first frame.
Ref<ZQ_AntiGamingAddictionPanel> ZQ_UIMediator::AntiGamingAddictionPanel() {
  if (antiGamingAddictionPanel_) return antiGamingAddictionPanel_;
  const auto object = LoadPanel("ZQ_AntiGamingAddictionPanel_prefab", "ZQ_LbAntiGamingAddictionPanel", m_centerAnchor);
  if (object) antiGamingAddictionPanel_ = object->Add<ZQ_AntiGamingAddictionPanel>();
  return antiGamingAddictionPanel_;
}

Ref<ZQ_AwardFishPanel> ZQ_UIMediator::AwardFishPanel() {
  return Lazy(awardFishPanel_, "ZQ_AwardFishPanel", m_centerAnchor);
}

Ref<ZQ_BaoFuPanel> ZQ_UIMediator::BaoFuPanel() { return Lazy(baoFuPanel_, "ZQ_BaoFuPanel", m_centerAnchor); }

Ref<ZQ_BigWinPanel> ZQ_UIMediator::BigWinPanel() { return Lazy(bigWinPanel_, "ZQ_BigWinPanel", m_centerAnchor); }

Ref<ZQ_CentTipsPanel> ZQ_UIMediator::CentTipsPanel() {
  return Lazy(centTipsPanel_, "ZQ_CentTipsPanel", m_centerAnchor);
}

Ref<ZQ_DropPanel> ZQ_UIMediator::DropPanel() { return Lazy(dropPanel_, "ZQ_DropPanel", m_centerAnchor); }

Ref<ZQ_GameSettingsPanel> ZQ_UIMediator::GameSettingsPane() {
  return Lazy(gameSettingsPanel_, "ZQ_GameSettingsPanel", m_centerAnchor);
}

Ref<ZQ_LockBetPanel> ZQ_UIMediator::LockBetPanel() { return Lazy(lockBetPanel_, "ZQ_LockBetPanel", m_topLeftAnchor); }

Ref<ZQ_OperationPanel> ZQ_UIMediator::OperationPanel() {
  return LazyWithSuperVariant(operationPanel_, "ZQ_OperationPanel", m_bottomAnchor);
}

Ref<ZQ_OptionPanel> ZQ_UIMediator::OptionPanel() { return Lazy(optionPanel_, "ZQ_OptionPanel", m_topLeftAnchor); }

Ref<ZQ_PlaneInfoPanel> ZQ_UIMediator::PlaneInfoPanel() {
  return LazyWithSuperVariant(planeInfoPanel_, "ZQ_PlaneInfoPanel", m_centerAnchor);
}

Ref<ZQ_PlaneResetFishPanel> ZQ_UIMediator::PlaneResetFishPanel() {
  return Lazy(planeResetFishPanel_, "ZQ_PlaneResetFishPanel", m_centerAnchor);
}

Ref<ZQ_PlayMainPanel> ZQ_UIMediator::PlayMainPanel() {
  return LazyWithSuperVariant(playMainPanel_, "ZQ_PlayMainPanel", m_centerAnchor);
}

Ref<ZQ_ReadygoPanel> ZQ_UIMediator::ReadygoPanel() { return Lazy(readygoPanel_, "ZQ_ReadygoPanel", m_centerAnchor); }

Ref<ZQ_LbScreenColliderPanel> ZQ_UIMediator::ScreenColliderPanel() {
  return Lazy(screenColliderPanel_, "ZQ_ScreenColliderPanel", m_centerAnchor, "ZQ_LbScreenColliderPanel_prefab");
}

Ref<ZQ_ScreenEffPanel> ZQ_UIMediator::ScreenEffPanel() { return Lazy(screenEffPanel_, "ZQ_ScreenEffPanel", m_anchor); }

Ref<ZQ_SelectPanel> ZQ_UIMediator::SelectPanel() { return Lazy(selectPanel_, "ZQ_SelectPanel", m_anchor); }

Ref<ZQ_TipsPanel> ZQ_UIMediator::TipsPanel() { return Lazy(tipsPanel_, "ZQ_TipsPanel", m_centerAnchor); }

Ref<ZQ_SpeFishNotice> ZQ_UIMediator::SpeFishNotice() {
  return Lazy(speFishNotice_, "ZQ_SpeFishNotice", m_centerAnchor);
}

Ref<ZQ_UpgradePanel> ZQ_UIMediator::UpgradePanel() { return Lazy(upgradePanel_, "ZQ_UpgradePanel", m_centerAnchor); }

void ZQ_UIMediator::DropPanel(Ref<ZQ_DropPanel> panel) {
  if (panel) dropPanel_ = panel;
}

void ZQ_UIMediator::OperationPanel(Ref<ZQ_OperationPanel> panel) { operationPanel_ = panel; }

void ZQ_UIMediator::OptionPanel(Ref<ZQ_OptionPanel> panel) { optionPanel_ = panel; }

void ZQ_UIMediator::PlaneInfoPanel(Ref<ZQ_PlaneInfoPanel> panel) { planeInfoPanel_ = panel; }

void ZQ_UIMediator::PlayMainPanel(Ref<ZQ_PlayMainPanel> panel) { playMainPanel_ = panel; }

void ZQ_UIMediator::ScreenColliderPanel(Ref<ZQ_LbScreenColliderPanel> panel) { screenColliderPanel_ = panel; }

void ZQ_UIMediator::SelectPanel(Ref<ZQ_SelectPanel> panel) { selectPanel_ = panel; }

// Each of these gets a slot and an accessor like those above.
[[maybe_unused]] static void PanelsToCome() {
  PENDING(ZQ_AwardBroadCastPanel, "AwardBroadCastPanel() under m_topRightAnchor, with a setter");
  PENDING(ZQ_AwardPoolPanel, "AwardPoolPanel() under m_topLeftAnchor, with a super variant, with a setter");
  PENDING(ZQ_BombDisposalPanelNew, "BombDisposalPanel() under m_centerAnchor");
  PENDING(ZQ_BombFishPanel, "BombFishPanel() under m_centerAnchor");
  PENDING(ZQ_BombFishSmallPanel, "BombFishSmallPanel() under m_centerAnchor");
  PENDING(ZQ_BossComingPanel, "BossComingPanel() under m_centerAnchor");
  PENDING(ZQ_BossCornucopiaComingPanel, "BossCornucopiaComingPanel() under m_centerAnchor");
  PENDING(ZQ_BossMachineComingPanel, "BossMachineComingPanel() under m_centerAnchor, only in ROOM_MACHINE");
  PENDING(ZQ_BullPanel, "BullPanel() under m_bottomAnchor");
  PENDING(ZQ_BulletSelectPanel, "BulletSelectPanel() under m_centerAnchor");
  PENDING(ZQ_CallSnakePanel, "CallSnakePanel() under m_centerAnchor");
  PENDING(ZQ_ChatPanel, "ChatPanel() under m_topLeftAnchor");
  PENDING(ZQ_ChooseLottPanel, "ChooseLottPanel() under m_centerAnchor");
  PENDING(ZQ_CircusSealPanel, "CircusSealPanel() under m_centerAnchor, deactivated by every call");
  PENDING(ZQ_FairyDragonTurntablePanel, "FairyDragonTurntablePanel() under m_centerAnchor");
  PENDING(ZQ_FireLordBossComingPanel, "FireLordBossComingPanel() under m_centerAnchor");
  PENDING(ZQ_FireLordZhuaZhuaLePanel, "FireLordZhuaZhuaLePanel() under m_centerAnchor");
  PENDING(ZQ_FreeMatchBoardPanel, "FreeMatchBoardPanel() under m_centerAnchor");
  PENDING(ZQ_FreeMatchPanel, "FreeMatchPanel() under m_centerAnchor");
  PENDING(ZQ_FreeMatchResultPanel, "FreeMatchResultPanel() under m_centerAnchor");
  PENDING(ZQ_GameTipPanel, "GameTipPanel() under m_centerAnchor, with a super variant");
  PENDING(ZQ_GetAwardPanel, "GetAwardPanel() under m_centerAnchor, from ZQ_NewGetAwardPanel_prefab");
  PENDING(ZQ_GhostKingPanel, "GhostKingPanel() under m_centerAnchor, not started");
  PENDING(ZQ_LbGhostRewardPanel, "GhostKingRewardPanel() under m_centerAnchor");
  PENDING(ZQ_GlobinPanel, "GlobinPanel() under m_anchor");
  PENDING(ZQ_InfullPanel, "InfullPanel() under m_centerAnchor");
  PENDING(ZQ_JackpotLottSmallPanel, "JackpotLottSmallPanel() under m_centerAnchor");
  PENDING(ZQ_JackpotRecordPanel, "JackpotRecordPanel() under m_centerAnchor");
  PENDING(ZQ_JackpotRulePanel, "JackpotRulePanel() under m_centerAnchor");
  PENDING(ZQ_JackpotTopPanel, "JackpotTopPanel() under m_centerAnchor");
  PENDING(ZQ_JackpotTurnTablePanel, "JackpotTurnTablePanel() under m_centerAnchor");
  PENDING(ZQ_KillFishNoticePanel, "KillFishNoticePanel() under m_centerAnchor");
  PENDING(ZQ_KingKongPanel, "KingKongPanel() under m_centerAnchor");
  PENDING(ZQ_KirinUIPanel, "KirinUIPanel() under m_centerAnchor");
  PENDING(ZQ_KunOperaPanel, "KunOperaPanel() under m_centerAnchor");
  PENDING(ZQ_LottPanel, "LottPanel() under m_centerAnchor");
  PENDING(ZQ_MagicCattlePanel, "MagicCattlePanel() under m_centerAnchor");
  PENDING(ZQ_MakoMermaidsPanel, "MakoMermaidsPanel() under m_centerAnchor");
  PENDING(ZQ_MakoMermaidsSmallPanel, "MakoMermaidsSmallPanel() under m_centerAnchor");
  PENDING(ZQ_MatchBoardPanel, "MatchBoardPanel() under m_centerAnchor");
  PENDING(ZQ_MatchPanel, "MatchPanel() under m_centerAnchor");
  PENDING(ZQ_MatchResultPanel, "MatchResultPanel() under m_centerAnchor");
  PENDING(ZQ_MatchRulePanel, "MatchRulePanel() under m_centerAnchor");
  PENDING(ZQ_MermaidsRulePanel, "MermaidsRulePanel() under m_centerAnchor");
  PENDING(ZQ_MermaidsTreasurePanel, "MermaidsTreasurePanel() under m_centerAnchor");
  PENDING(ZQ_NewGuideTaskPanel, "NewGuideTaskPanel() under m_anchor");
  PENDING(ZQ_NextRoomPanel, "NextRoomPanel() under m_centerAnchor");
  PENDING(ZQ_OctopusPanel, "OctopusPanel() under m_centerAnchor");
  PENDING(ZQ_PanTaoTreePanel, "PanTaoTreePanel() under m_centerAnchor");
  PENDING(ZQ_PandaFishPanel, "PandaFishPanel() under m_centerAnchor");
  PENDING(ZQ_PoChanGuide, "PoChanGuide() under m_centerAnchor");
  PENDING(ZQ_PowerExchangePanel, "PowerExchangePanel() under m_centerAnchor");
  PENDING(ZQ_RoomSwitchPanel, "RoomSwitchPanel() under m_centerAnchor");
  PENDING(ZQ_SmallKingKongPanel, "SmallKingKongPanel() under m_centerAnchor");
  PENDING(ZQ_SmallKunOperaPanel, "SmallKunOperaPanel() under m_centerAnchor");
  PENDING(ZQ_SmallRobotFishPanel, "SmallRobotFishPanel() under m_centerAnchor");
  PENDING(ZQ_SmallSnakePanel, "SmallSnakePanel() under m_centerAnchor");
  PENDING(ZQ_SmallThorPanel, "SmallThorPanel() under m_centerAnchor");
  PENDING(ZQ_SpeFishSnakePanel, "SpeFishSnakePanel() under m_centerAnchor");
  PENDING(ZQ_SpecialBossComePanel, "SpecialBossComePanel() under m_centerAnchor");
  PENDING(ZQ_StormSkillSmallPanel, "StormSkillSmallPanel() under m_centerAnchor");
  PENDING(ZQ_SunWuKongScorePanel, "SunWuKongScorePanel() under m_centerAnchor, from ZQ_190CriticalHitPanel_prefab");
  PENDING(ZQ_SupportBulletPanel, "SupportBulletPanel() under m_centerAnchor");
  PENDING(ZQ_TaiyiPanel, "TaiyiPanel() under m_centerAnchor");
  PENDING(ZQ_TaskPanel, "TaskPanel() under m_anchor");
  PENDING(ZQ_TaskStartPanel, "TaskStartPanel() under m_centerAnchor");
  PENDING(ZQ_ThorPanel, "ThorPanel() under m_centerAnchor");
  PENDING(ZQ_TopControlPanel, "TopControlPanel() under m_centerAnchor");
  PENDING(ZQ_ZhuBaJiePanel, "ZhuBaJiePanel() under m_centerAnchor");
  PENDING(ZQ_ZhuanPanFishPanel, "ZhuanPanFishPanel() under m_centerAnchor");
  PENDING(ZQ_ZhuanpanPanel, "ZhuanpanPanel() under m_centerAnchor, with a setter");
  PENDING(ZQ_GunDamPanel, "zq_GunDamPanel() under m_centerAnchor");
  PENDING(ZQ_LuckyPotionPanel, "zq_LuckyPotionPanel() under m_centerAnchor");
  PENDING(ZQ_SmallGunDamPanel, "zq_smallGunDamPanel() under m_centerAnchor");
  PENDING(ZQ_Party3DScene, "Party3DScene() gives m_sceneParty3D, which InitParty3DSceneComponent(go) adds and inits");
}
