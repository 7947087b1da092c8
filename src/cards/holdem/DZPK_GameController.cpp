/*
 * Runs a session at the table, from launch to exit. `LaunchGame` resets the shared state, loads
 * hidden items under the main panel, and then builds the card layers, listeners and timers, so the
 * mediator must already hold that panel. Other panels are built on first use and kept in the
 * mediator's slots. The player's own exit and `Dismiss` both end in `QuitGame`, which tears the
 * table down, closes the connection and reports to `GlobalData`.
 */
#include "cards/holdem/DZPK_GameController.h"

#include "app/GlobalData.h"
#include "assets/AssetsUtil.h"
#include "cards/holdem/model/DZPK_GameTableItem.h"
#include "cards/holdem/model/DZPK_PlayerData.h"
#include "cards/holdem/panels/DZPK_BulletinPanel.h"
#include "cards/holdem/panels/DZPK_CommonDlgPanel.h"
#include "cards/holdem/panels/DZPK_GameResultPanel.h"
#include "cards/holdem/panels/DZPK_GameRulePanel.h"
#include "cards/holdem/panels/DZPK_MusicSetPanel.h"
#include "cards/holdem/panels/DZPK_PeiPaiCardLayer.h"
#include "cards/holdem/panels/DZPK_PeiPaiPanel.h"
#include "cards/holdem/panels/DZPK_PendingPanel.h"
#include "cards/holdem/panels/DZPK_TopPanel.h"
#include "cards/holdem/sound/DZPK_AudioMgr.h"
#include "cards/holdem/sound/DZPK_SoundMgr.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "cards/holdem/support/DZPK_TimerSys.h"
#include "cards/holdem/table/DZPK_AniFlyCard.h"
#include "cards/holdem/table/DZPK_AniTableChip.h"
#include "cards/holdem/table/DZPK_AniYinher.h"
#include "cards/holdem/table/DZPK_AvatarPanel.h"
#include "cards/holdem/table/DZPK_CardSpriteMgr.h"
#include "cards/holdem/table/DZPK_CardSpritePanel.h"
#include "cards/holdem/table/DZPK_ChipItemPanel.h"
#include "cards/holdem/table/DZPK_MainGamePanel.h"
#include "cards/holdem/table/DZPK_PoolManager.h"
#include "cards/holdem/table/DZPK_StickyPanel.h"
#include "engine/core/Clock.h"
#include "engine/core/Regex.h"
#include "engine/host/Application.h"
#include "net/IDispatcher.h"

using namespace dzpk;

namespace {

constexpr int kAvatarZ = -200;

// Builds a panel the first time and returns the same one while its slot is filled. The slot is set
// before `GameInit`, so a panel that asks for itself during its own set-up gets itself and does
// not start over.
template <class Panel>
Ref<Panel> MakeOnce(Ref<Panel>& slot) {
  if (slot) return slot;
  slot = Panel::GetInstance();
  slot->GameInit();
  return slot;
}

}  // namespace

void DZPK_GameController::LaunchGame() {
  Application::SetSleepTimeout(Application::kNeverSleep);
  m_bGamePause = m_bPPPYHomeReconnect = m_bPPPYHomeAuthSuc = false;
  m_bConnectDirty = true;
  m_offlineTime = 0;
  Clock::SetTimeScale(1);
  Me().InitUserData();
  Table().ResetTable();
  m_arrPlayerInfo = {};
  LoadPrefab();
  InitLayer();
}

void DZPK_GameController::LoadPrefab() {
  DZPK_GameUIMediator& mediator = Mediator();
  LoadItem<DZPK_ChipItemPanel>(mediator.m_chipPanel, "ChipItem", 0);
  LoadItem<DZPK_AvatarPanel>(mediator.m_avatarPanel, "AvatarItem", kAvatarZ);
  LoadItem<DZPK_CardSpritePanel>(mediator.m_cardSpritePanel, "CardSpriteItem", 0);
  LoadItem<DZPK_PeiPaiCardLayer>(mediator.m_peipaiCardItem, "PeipaiItem", 0);
}

Ref<GameObject> DZPK_GameController::LoadHidden(const std::string& path, int z) {
  // `path` comes without the suffix: "ChipItem" loads "ChipItem_prefab". The item is a child of
  // the main panel, whose children `CleanUp` removes.
  const Ref<GameObject> object = AssetsUtil::Instantiate(path + "_prefab", Mediator().m_mainPanel->gameObject);
  object->SetLocalScale(Vec3(1));
  object->SetLocalPosition({0, 0, z});
  object->SetActive(false);
  return object;
}

void DZPK_GameController::InitLayer() {
  m_pBaseCard = std::make_shared<DZPK_BaseCard>(*this);
  // `kBanker` is included, so `m_arrHandCard` needs `kBanker` + 1 places. The player's own place
  // is skipped here and gets a different class below.
  for (int pos = 0; pos <= kBanker; ++pos) {
    if (pos != kOwnPos) m_arrHandCard[pos] = std::make_shared<DZPK_OtherHandCard>(pos, *this);
  }
  m_arrHandCard[kOwnPos] = std::make_shared<DZPK_SelfHandCard>(*this);
  InitStickyPanel();
  m_yinhSkeletonAnim = Mediator().m_mainPanel->m_yinhAnimLayer->Get<DZPK_AniYinher>();
  if (m_yinhSkeletonAnim) m_yinhSkeletonAnim->Init();
  // Both singletons are given this controller as a listener, so `CleanUp` deletes them before it.
  DZPK_AniFlyCard::GetInstance().AddAniEventListener(this);
  DZPK_AniTableChip::GetInstance().AddAniEventListener(this);
  Timers().Create();
  DZPK_SoundMgr::Instance().YinherSound(DZPK_AudioMgr::kMusic, Me().m_fSoundVolume, 0, true);
}

Ref<DZPK_StickyPanel> DZPK_GameController::InitStickyPanel() { return MakeOnce(Mediator().m_stickyPanel); }
Ref<DZPK_PendingPanel> DZPK_GameController::InitPendingPanel() { return MakeOnce(Mediator().m_pendingPanel); }
Ref<DZPK_CommonDlgPanel> DZPK_GameController::InitCommonDlgPanel() { return MakeOnce(Mediator().m_dlgPanel); }
Ref<DZPK_GameResultPanel> DZPK_GameController::InitResultPanel() { return MakeOnce(Mediator().m_resultPanel); }
Ref<DZPK_GameRulePanel> DZPK_GameController::InitRulePanel() { return MakeOnce(Mediator().m_rulePanel); }
// `DZPKMain` fills this slot itself, so after loading this returns that panel without running
// `GameInit`.
Ref<DZPK_MainGamePanel> DZPK_GameController::InitMainGamePanel() { return MakeOnce(Mediator().m_mainPanel); }
Ref<DZPK_TopPanel> DZPK_GameController::InitTopPanel() { return MakeOnce(Mediator().m_topPanel); }
Ref<DZPK_BulletinPanel> DZPK_GameController::InitBulletinPanel() { return MakeOnce(Mediator().m_bulletinPanel); }
Ref<DZPK_PeiPaiPanel> DZPK_GameController::InitPeipaiPanel() { return MakeOnce(Mediator().m_peipaiPanel); }

Ref<DZPK_MusicSetPanel> DZPK_GameController::InitMusicPanel() {
  const Ref<DZPK_MusicSetPanel> panel = MakeOnce(Mediator().m_musicPanel);
  // A reused panel may have been hidden since, so it is shown on each call.
  panel->SetVisible(true);
  return panel;
}

Ref<DZPK_CommonDlgPanel> DZPK_GameController::OpenDialog() {
  const Ref<DZPK_CommonDlgPanel> dialog = InitCommonDlgPanel();
  dialog->OpenDlg();
  return dialog;
}

void DZPK_GameController::BankerSays(const std::string& clip) {
  DZPK_SoundMgr::Instance().YinherSound(clip, Me().m_fSoundEffectVolume);
}

void DZPK_GameController::OnBtnReady() { Mediator().SendReadyReq(); }

void DZPK_GameController::OnBtnGameRule() {
  m_bOpenRule = true;
  const Ref<DZPK_GameRulePanel> rules = InitRulePanel();
  rules->Open();
  rules->SetContent();
}

void DZPK_GameController::OnBtnHelp() { InitTopPanel()->SetHelpUIVisible(true); }

// The dialog's buttons close it by themselves.
void DZPK_GameController::CallBackGameExit() {
  OpenDialog()->ShowMsg(TextOf("quit_game"), Action(this, &DZPK_GameController::OnBtnQuit), Action());
}

void DZPK_GameController::OnBtnQuit() {
  Timers().Destroy();
  QuitGame();
}

void DZPK_GameController::Dismiss(const std::string& reason, int seconds) {
  dismissed_ = true;
  // Both answers lead to the same exit, unlike in `CallBackGameExit`, where the second action is
  // empty.
  const Action quit(this, &DZPK_GameController::QuitGame);
  OpenDialog()->ShowMsg(reason, quit, quit, true, seconds);
}

void DZPK_GameController::QuitGame() {
  // Copied to a local because `CleanUp` ends by deleting the controller, and no member may be read
  // after that.
  const int centerServerId = m_iCenterServerId;
  CleanUp();
  Mediator().ReleaseMessages();
  if (Mediator().m_dispatcher) Mediator().m_dispatcher->Close();
  GlobalData::SmallGameQuit(centerServerId);
}

// May run twice for one session, from `QuitGame` and again from `DZPKMain::OnDestroy`, and also
// when the scene ends while it loads, hence the checks on the panel and the sound. The controller
// goes last, after the singletons that call back into it.
void DZPK_GameController::CleanUp() {
  Clock::SetTimeScale(1);
  DZPK_PoolManager::DeleteInstance();
  if (Mediator().m_mainPanel) Mediator().m_mainPanel->RemoveAllChild();
  // Silences the music while its manager still exists; the next line destroys it.
  if (DZPK_SoundMgr::instance) DZPK_SoundMgr::instance->SetMusicOpen(0);
  DZPK_SoundMgr::DestroyInstance();
  DZPK_AniTableChip::DeleteInstance();
  DZPK_AniFlyCard::DeleteInstance();
  DeleteInstance();
}

void DZPK_GameController::OnDestroy() { Timers().Destroy(); }

Routine DZPK_GameController::DelayQuit(Action callback) {
  // Puts the callback off until the frame's work is over. It is taken by value, so the coroutine
  // keeps its own copy across the wait.
  co_await Wait::EndOfFrame();
  callback();
}

bool DZPK_GameController::JudgeStrLegal(const std::string& strSrc) {
  // The lookahead limits the match to the characters from `!` to `~`, and the class then rules out
  // letters and digits. What fits is a single ASCII punctuation mark: `_` does, while `a`, `7` and
  // a space do not.
  return Regex("((?=[!-~]+)[^A-Za-z0-9])").IsMatch(strSrc);
}
