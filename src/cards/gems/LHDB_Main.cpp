/*
 * Brings the gem game's scene up and takes it down again. `Init` shows the loading screen, sets up
 * the session and names the prefabs to load. Loading then reports its progress and, once finished,
 * builds the interface before the base class goes on. A completed login reaches
 * `CallBackLoginSuccess`, which opens the view or resets a running one and removes the loading
 * screen. The mediator and the view both hold a pointer back to this object.
 */
#include "cards/gems/LHDB_Main.h"

#include "app/sound/SceneSound.h"
#include "assets/AssetsUtil.h"
#include "cards/gems/LHDB_GameGlobalParams.h"
#include "cards/gems/LHDB_GamePlayerNode.h"
#include "cards/gems/LHDB_GameTableItem.h"
#include "cards/gems/LHDB_GameUIMediator.h"
#include "cards/gems/view/LHDB_BullTip.h"
#include "cards/gems/view/LHDB_GameMsgWaitPanel.h"
#include "cards/gems/view/LHDB_GameView.h"
#include "data/prefs/MyPlayerPrefs.h"
#include "engine/core/Strings.h"
#include "engine/host/Application.h"
#include "engine/host/Settings.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIRoot.h"
#include "net/session/GDUtil.h"
#include "platform/InfullRequestManager.h"

namespace {

constexpr int kInterfaceHeight = 640;  // at which the largest board fills the screen
constexpr int kVersionType = 3;

}  // namespace

void LHDB_UILoadRoot::Awake() { lb_progress = gameObject->FindDeep("lb_progress")->Get<UILabel>(); }

void LHDB_UILoadRoot::SetProgress(float fRate) {
  // Clamped first, so a rate outside 0 to 1 can't show less than 0% or more than 100%.
  lb_progress->SetText(fmt::format("{}%", ToInt(Clamp01(fRate) * 100)));
}

void LHDB_Main::Init() {
  ModuleNames = {"lhdb"};
  m_loadRoot = AssetsUtil::Instantiate("LHDB_UILoadRoot_prefab")->Get<LHDB_UILoadRoot>();
  InitBefore();
  m_preloadAssetList = {
      "LHDB_UILoadRoot_prefab",       "LHDB_GameView_prefab",   "LHDB_AnimChangeLV_prefab", "LHDB_DlgBigWin_prefab",
      "LHDB_GameMsgWaitPanel_prefab", "LHDB_MessageBox_prefab", "LHDB_PassAll_prefab",      "LHDB_Result_prefab"};
}

void LHDB_Main::InitBefore() {
  GDUtil::init<LHDB_GamePlayerNode, LHDB_GameTableItem, LHDB_GameGlobalParams>(true);
  GDUtil::globalParams()->m_strVersionNum = "V1.02";
  GDUtil::globalParams()->m_iNowVerType = kVersionType;
  m_iDebugUserId = str::Parse<int>(Settings::Get("gem_test_user"));
  SetUpSockets(m_iDebugUserId, LHDB_GameUIMediator::GetInstnace());
  LHDB_GameUIMediator::GetInstnace()->m_gameMain = this;
}

void LHDB_Main::OnAssetLoadProcess(float percent) {
  if (m_loadRoot) m_loadRoot->SetProgress(percent);
}

void LHDB_Main::OnAssetLoadFinish() {
  // Built before the network check, so that the mediator already holds the UI root when it is
  // asked to send the player back to the lobby. That branch doesn't return: the sound and the base
  // class are set up without a network too.
  BuildInterface();
  if (Application::reachability == Application::Reachability::None) {
    LHDB_GameUIMediator::GetInstnace()->SendToLobby(LHDB_GameUIMediator::kNoNetwork);
  }
  SetUpSceneSound();
  CardGameLife::OnAssetLoadFinish();
  OnAssetLoadProcess(1);
}

void LHDB_Main::BuildInterface() {
  m_uiRootObj = AssetsUtil::Instantiate("LHDB_GameUI_prefab");
  m_uiRootObj->SetActive(true);
  m_uiRootObj->Get<UIRoot>()->SetHeight(kInterfaceHeight);
  LHDB_GameUIMediator::GetInstnace()->m_uiRootObj = m_uiRootObj;
  LHDB_GameView::s_panelInfo = SingletonPanelInfo("LHDB_GameView_prefab", m_uiRootObj);
  LHDB_GameMsgWaitPanel::s_panelInfo = SingletonPanelInfo("LHDB_GameMsgWaitPanel_prefab", m_uiRootObj);
  LHDB_BullTip::s_panelInfo = SingletonPanelInfo("LHDB_BullTip_prefab", m_uiRootObj);
  // Stays below the panel infos, so that the view's prefab and parent are known before this asks
  // for its instance.
  LHDB_GameView::GetInstance()->m_gameMain = this;
}

void LHDB_Main::CallBackLoginSuccess() {
  LHDB_GameView& view = *LHDB_GameView::GetInstance();
  // After a new link the view is already running and only its scene is reset; the recharge manager
  // is set up just with the first display.
  if (view.HasStarted()) {
    view.InitGameScene();
  } else {
    view.Display();
    InfullRequestManager::GetInstance().Init();
  }
  if (m_loadRoot) m_loadRoot->gameObject->Destroy();
}

void LHDB_Main::AskToLeave() {
  if (LHDB_GameView::s_ist) LHDB_GameView::s_ist->OnBtnQuit();
}

void LHDB_Main::OnDestroy() {
  CardGameMain::OnDestroy();
  LHDB_GamePlayerNode::GetInstance()->OnExitGame();
  LHDB_GameUIMediator::ReleaseInstance();
  // Saved last, so that anything the steps above put into the preferences is written too.
  MyPlayerPrefs::Save();
}
