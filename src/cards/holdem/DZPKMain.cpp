/*
 * Brings the table up and takes it down again. `Init` readies the loading screen, the shared data,
 * the sockets and the panels' prefabs. `OnAssetLoadFinish` then builds the UI root and two panels
 * and hands these to the mediator, where the game controller finds them. `OnDestroy` clears up
 * whether or not the player left through `QuitGame`.
 */
#include "cards/holdem/DZPKMain.h"

#include "app/sound/SceneSound.h"
#include "assets/AssetsUtil.h"
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_GameGlobalParams.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/panels/DZPK_BulletinPanel.h"
#include "cards/holdem/panels/DZPK_CommonDlgPanel.h"
#include "cards/holdem/panels/DZPK_GameResultPanel.h"
#include "cards/holdem/panels/DZPK_GameRulePanel.h"
#include "cards/holdem/panels/DZPK_MusicSetPanel.h"
#include "cards/holdem/panels/DZPK_PeiPaiPanel.h"
#include "cards/holdem/panels/DZPK_PendingPanel.h"
#include "cards/holdem/panels/DZPK_TopPanel.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "cards/holdem/support/DZPK_UILoadManager.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "net/session/GDUtil.h"
#include "platform/InfullRequestManager.h"

namespace {

constexpr int kTableZ = 0;
constexpr int kMarksZ = -200;
constexpr int kDialogZ = -1000;

// Gives the panels their prefabs and depths. It runs in `InitBefore`, ahead of the first
// `GetInstance` in `OnAssetLoadFinish`.
void RegisterPanels() {
  using Info = DZPK_SingletonPanelInfo;
  DZPK_MainGamePanel::s_panelInfo = Info("DZPK_MainGamePanel_prefab", kTableZ);
  DZPK_GameResultPanel::s_panelInfo = Info("DZPK_GameResultPanel_prefab", kDialogZ);
  DZPK_GameRulePanel::s_panelInfo = Info("DZPK_GameRulePanel_prefab", kDialogZ);
  DZPK_CommonDlgPanel::s_panelInfo = Info("DZPK_CommonDlgPanel_prefab", kDialogZ);
  DZPK_BulletinPanel::s_panelInfo = Info("DZPK_BulletinPanel_prefab", kDialogZ);
  DZPK_PendingPanel::s_panelInfo = Info("DZPK_PendingPanel_prefab", kDialogZ);
  // The prefab's name is spelled "Peipai", unlike the class.
  DZPK_PeiPaiPanel::s_panelInfo = Info("DZPK_PeipaiPanel_prefab", kDialogZ);
  DZPK_StickyPanel::s_panelInfo = Info("DZPK_StickyPanel_prefab", kMarksZ);
  DZPK_MusicSetPanel::s_panelInfo = Info("DZPK_MusicSetPanel_prefab", kDialogZ);
  DZPK_TopPanel::s_panelInfo = Info("DZPK_TopPanel_prefab", kTableZ);
}

DZPK_UILoadManager& LoadingScreen() { return DZPK_UILoadManager::GetInstance(); }

}  // namespace

void DZPKMain::Init() {
  ModuleNames = {"dzpk"};
  DZPK_ConfGameData::Init();
  LoadingScreen().Init();
  LoadingScreen().OnAssetLoadReset();
  InitBefore();
}

void DZPKMain::InitBefore() {
  // Comes first, since the next line already writes to the global params.
  GDUtil::init<DZPK_PlayerData, DZPK_GameTableItem, DZPK_GameGlobalParams>(true);
  GDUtil::globalParams()->m_strVersionNum = "V1.01";
  SetUpSockets(m_iSimulationUserId, DZPK_GameUIMediator::GetInstnace());
  RegisterPanels();
  InfullRequestManager::GetInstance().Init();
}

void DZPKMain::OnAssetLoadProcess(float percent) { LoadingScreen().OnAssetLoadProcess(percent); }

void DZPKMain::OnAssetLoadFinish() {
  AssetsUtil::Instantiate("DZPK_GameUIRoot_prefab")->SetActive(true);
  LoadingScreen().OnAssetLoadSuccess();
  DZPK_GameUIMediator& mediator = dzpk::Mediator();
  // The controller hangs its hidden items on this panel, so the slot must be filled before
  // `LaunchGame`.
  mediator.m_mainPanel = DZPK_MainGamePanel::GetInstance();
  mediator.m_mainPanel->Display();
  mediator.m_topPanel = DZPK_TopPanel::GetInstance();
  // With the slot filled here, a later `InitTopPanel` returns this panel and does not run
  // `GameInit` again.
  mediator.m_topPanel->GameInit();
  SetUpSceneSound();
  CardGameLife::OnAssetLoadFinish();
  OnAssetLoadProcess(1);
}

void DZPKMain::AskToLeave() {
  // The top panel is set once loading is done; until then the request is ignored.
  if (dzpk::Mediator().m_topPanel) DZPK_GameController::GetInstance().CallBackGameExit();
}

// The scene may end without `QuitGame`, as it does on the way back to the login, and even while it loads.
void DZPKMain::OnDestroy() {
  CardGameMain::OnDestroy();
  // Works through the mediator, so it must run before the mediator is released. After a `QuitGame`
  // this is its second run.
  DZPK_GameController::CleanUp();
  // Asks first, so that no loading screen is created just to be hidden.
  if (DZPK_UILoadManager::CheckInstance()) LoadingScreen().Hide();
  DZPK_GameUIMediator::ReleaseInstance();
}
