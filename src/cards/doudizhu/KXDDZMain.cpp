/*
 * Brings the scene of Dou Dizhu up and takes it down again. `Init` sets up the models, sockets and
 * panel infos and names the assets to load; the load callbacks then drive the loading screen.
 * Panels are made only when loading has finished, because each needs its template. From there the
 * mediator, fed by the sockets, runs the game until `OnDestroy` lets go of it.
 */
#include "cards/doudizhu/KXDDZMain.h"

#include "app/sound/SceneSound.h"
#include "assets/AssetsUtil.h"
#include "cards/doudizhu/KXDDZ_GameUIMediator.h"
#include "cards/doudizhu/KXDDZ_UIConfInfo.h"
#include "cards/doudizhu/UILoadManager.h"
#include "cards/doudizhu/draw/KXDDZ_RewardPoolPanel.h"
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/panels/KXDDZ_BullTip.h"
#include "cards/doudizhu/panels/KXDDZ_GameBackPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameBetPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameMsgWaitPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameResultPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTaskPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTipsPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTipsPanel1.h"
#include "cards/doudizhu/panels/KXDDZ_GameVolumePanel.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/shows/KXDDZ_GameAnimPanel.h"
#include "cards/doudizhu/shows/KXDDZ_GameEffPanel.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "net/session/GDUtil.h"
#include "platform/InfullRequestManager.h"

namespace {

constexpr int kVersionType = 2;

// Each comes from the template of its own name.
template <class... Panels>
void RegisterPanels() {
  ((Panels::s_panelInfo = SingletonPanelInfo(TypeName(typeid(Panels)) + "_prefab")), ...);
}

}  // namespace

void KXDDZMain::Init() {
  REPLACEABLE(this);
  ModuleNames = {"kxddz"};
  DonwloadAssetKeys = {"zq_ruby_ogg", "zq_gold_ogg"};  // the purse sounds as it does in the rooms
  CardGameMain::Init();
  InitBefore();
  UILoadManager::GetInstance().Init();
  UILoadManager::GetInstance().OnAssetLoadReset();
  m_preloadAssetList = {"KXDDZ_UILoadRoot_prefab", "KXDDZ_GameBackPanel_prefab", "KXDDZ_GameBetPanel_prefab",
                        "KXDDZ_GameStartPanel_prefab"};
}

void KXDDZMain::InitBefore() {
  REPLACEABLE(this);
  // Names the model classes first, as the lines below already write to them through
  // `globalParams`.
  GDUtil::init<KXDDZ_GamePlayerNode, KXDDZ_GameTableItem, KXDDZ_GameGlobalParams>(true);
  KXDDZ_ConfGameData::Init();
  GDUtil::globalParams()->m_strVersionNum = "V1.03";
  GDUtil::globalParams()->m_iNowVerType = kVersionType;
  SetUpSockets(m_iSimulationUserId, KXDDZ_GameUIMediator::GetInstnace());
  // Has to come before the first `GetInstance` of any of these, which throws while the info is
  // empty. A panel added here needs a template called after its class, with "_prefab" at the end.
  RegisterPanels<KXDDZ_GameBackPanel, KXDDZ_GameStartPanel, KXDDZ_GameBetPanel, KXDDZ_GameTaskPanel,
                 KXDDZ_GamePlayPanel, KXDDZ_GameEffPanel, KXDDZ_GameAnimPanel, KXDDZ_GameTipsPanel,
                 KXDDZ_GameTipsPanel1, KXDDZ_GameMsgWaitPanel, KXDDZ_GameResultPanel, KXDDZ_RewardPoolPanel,
                 KXDDZ_GameVolumePanel, KXDDZ_BullTip>();
  InfullRequestManager::GetInstance().Init();
}

void KXDDZMain::OnAssetLoadStart() {
  REPLACEABLE(this);
  UILoadManager::GetInstance().OnAssetLoadProcess(0);
}

void KXDDZMain::OnAssetLoadProcess(float percent) {
  REPLACEABLE(this, percent);
  UILoadManager::GetInstance().OnAssetLoadProcess(percent);
}

void KXDDZMain::OnAssetLoadFinish() {
  REPLACEABLE(this);
  AssetsUtil::Instantiate("KXDDZ_GameUI_prefab")->SetActive(true);
  UILoadManager::GetInstance().OnAssetLoadSuccess();
  // `GetInstance` makes each panel on this first call, so the templates must be loaded by now.
  KXDDZ_GameBackPanel::GetInstance()->Display();
  KXDDZ_GameStartPanel::GetInstance()->Display();
  KXDDZ_BullTip::GetInstance()->Display();
  // `GameInit` hides it after the authentication, and `OnDismissed` after a refusal.
  KXDDZ_GameMsgWaitPanel::GetInstance()->SetVisible(true);  // for the login
  SetUpSceneSound();
  CardGameMain::OnAssetLoadFinish();
  // The full mark is reported last, when the panels are already standing.
  UILoadManager::GetInstance().OnAssetLoadProcess(1);
}

void KXDDZMain::AskToLeave() {
  // Reads `s_ist` rather than calling `GetInstance`, so that leaving early doesn't create the
  // panel just to ask it.
  if (KXDDZ_GameStartPanel::s_ist) KXDDZ_GameStartPanel::s_ist->AskToLeave();
}

void KXDDZMain::OnDestroy() {
  REPLACEABLE(this);
  CardGameMain::OnDestroy();
  // The next `GetInstnace` then makes a new mediator, whose reconnect count and flags start
  // afresh.
  KXDDZ_GameUIMediator::ReleaseInstance();
  UILoadManager::DeleteInstance();
}
