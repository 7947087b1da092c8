// The steps 0 to 2: identity, welcome and first shots.

#include "app/CenterServerManage.h"
#include "app/sound/MusicManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "login/panels/ZQ_AntiGamingAddictionPanel.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"
#include "room/fish/IFishEntity.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/tutorial/Line_NewerGuide.h"
#include "room/tutorial/NewerGuideSteps.h"
#include "room/tutorial/Step_DialogBox.h"
#include "room/tutorial/Step_Welcome.h"
#include "room/tutorial/Tutorial.h"

namespace Kelvaro::Common::GuidanceSystem {

namespace {

constexpr int kPracticeUser = 99999;
constexpr int kGoldAtFirst = 100;
constexpr int kGoldAfterFirstShots = 30;
constexpr int kFramesToFillTheSea = 300;
constexpr int kFramesUntilFirstShots = 400;
// The wait in step 2 tests for more than this number, so ten shots are not enough and the eleventh
// ends it.
constexpr int kShotsToLearn = 10;
constexpr const char* kWelcomeVoice = "NewerGuide_0";
constexpr Vec3 kFingerOnTheSea{0, 93, 0};

void SetUpSeat(ZQ_GamePlayerNode& seat) {
  seat.m_iUserID = kPracticeUser;
  seat.m_iNextBetRedGemValue = tutorial::kPriceOfNextBet;
}

// Both ways through step 2 call this, so the table holds the same last seat and a last bet of 1
// whether the shots were fired or jumped.
void RememberFirstShot(ZQ_GameTableItem& table) {
  table.m_iLastPos = tutorial::kSeat;
  table.m_iLastBetValue = 1;
}

}  // namespace

// Whoever is certified gets no form: nothing waits for his answer, so it would lie over the steps that follow.
Routine NewerGuideStep_0::Guide() {
  tutorial::AllowInput(true);
  if (CenterServerManage::m_iIsUsingConvellSdk == 1 && ZQ_GlobalData::m_iPublishSdkLogin == 1) {
    // The identity goes back to 0 before the SDK is asked, so a 1 left from earlier cannot end the
    // wait below. It ends only once something sets 1 again.
    ZQ_GlobalData::identityType = 0;
    ZQ_PlatformAPI_Android_Extra::ConvellVerifyIdentity();
  } else if (ZQ_GlobalData::identityType != 1) {
    ZQ_UIMediator::Instance()->AntiGamingAddictionPanel()->DisplayAfterLogin(ZQ_GlobalData::g_szUserName,
                                                                             ZQ_GlobalData::g_szPwd, true, true);
  }
  // All paths meet here. Whoever already has identity 1 and does not use the SDK passes without
  // seeing a form; for the others the step is not stored until the type becomes 1.
  co_await Wait::Until([] { return ZQ_GlobalData::identityType == 1; });
  tutorial::StoreStep(0);
}

void NewerGuideStep_0::JumpGuide() {
  REPLACEABLE(this);
  tutorial::StoreStep(0);
}

// Prepares seat, schedule and gold first, then asks whether the player is new. The answer ends up
// in the line's JumpNewerGuide, which later steps read to decide whether they run.
Routine NewerGuideStep_1::Guide() {
  const Ref<Step_Welcome> welcome = m_Line->m_StepWelcome;
  SetUpSeat(*m_PlayerNode);
  ZQ_UIMediator::Instance()->PlaneInfoPanel()->AdjustWeizhi();
  welcome->SetSecondTitle("你玩过" + ZQ_GlobalData::g_game + "吗？");
  welcome->SetContent("别担心！任何选择都不会影响奖励和功能体验~");
  welcome->SetNextBtnStr("没有玩过");
  welcome->SetCancelBtnStr("我有经验");
  tutorial::RestartSchedule();
  m_Line->SkipFrame(kFramesToFillTheSea);
  tutorial::SetGold(*m_PlayerNode, kGoldAtFirst);
  MusicManage::PlayWithAudioSource(kWelcomeVoice, "Main/Engineer/sound/NewerGuide/NewerGuide_0",
                                   ZQ_GlobalData::g_f2DEffVolum, false);
  co_await welcome->ShowPanel();
  // Input is open only while the question waits for its answer. It closes again before the panel
  // leaves, so a late press cannot reach what comes next.
  tutorial::AllowInput(true);
  co_await welcome->Guide();
  tutorial::AllowInput(false);
  // The choice is negated: a result of false means skipping, and true means that the tutorial is
  // played.
  m_Line->JumpNewerGuide = !welcome->CheckChooseResult();
  co_await welcome->WaitClose();
  // The voice is stopped by the key it was started with, so both calls must use the same constant.
  MusicManage::StopAudioSource(kWelcomeVoice);
  tutorial::StoreStep(1);
}

// Brings about the state that Guide leaves, without panel or voice. The choice is set to true, as
// if the player had asked for the tutorial.
void NewerGuideStep_1::JumpGuide() {
  REPLACEABLE(this);
  tutorial::SetGold(*m_PlayerNode, kGoldAtFirst);
  tutorial::StoreStep(1);
  SetUpSeat(*m_PlayerNode);
  tutorial::RestartSchedule(false);
  m_Line->SkipFrame(kFramesToFillTheSea);
  ZQ_UIMediator::Instance()->PlaneInfoPanel()->AdjustWeizhi();
  m_Line->m_StepWelcome->SetChooseResult(true);
}

// Runs in two phases: first shots are counted, then a fish has to die. Each phase has its own
// event handler, added just before its wait and taken off after it.
Routine NewerGuideStep_2::Guide() {
  // A player who skips leaves here after one frame, before any handler is added and before step 2
  // is stored or reported.
  if (m_Line->JumpNewerGuide) {
    co_await Wait::NextFrame();
    co_return;
  }
  // Shooting is not explained before the line's frame counter reaches 400, however quickly the
  // welcome was answered.
  co_await Wait::Until({m_Line, [this] { return m_Line->currentFrame >= kFramesUntilFirstShots; }});
  RememberFirstShot(*m_Table);
  Say("欢迎来到《" + ZQ_GlobalData::g_game + "》，长按屏幕即可持续开炮哦", "NewerGuide_1");
  m_FingerPanel->SetLocalPosition(kFingerOnTheSea);
  m_FingerPanel->SetLocalScale(tutorial::kHandFromBelow);
  m_FingerPanel->SetActive(true);

  ZQ_GunContain::m_Instance->OnGunShot.Add({this, &NewerGuideStep_2::InstanceOnOnGunShot});
  co_await Wait::Until([this] { return m_ShotNum > kShotsToLearn; });
  // Remove has to name the same object and method as Add, or the handler would stay and go on
  // counting shots in later steps.
  ZQ_GunContain::m_Instance->OnGunShot.Remove({this, &NewerGuideStep_2::InstanceOnOnGunShot});
  // Hits count from here on only. A fish struck during the counted shots does not reach
  // CheckFishHit and cannot end the step early.
  Line_NewerGuide::sActOnFishHit.Add({this, &NewerGuideStep_2::CheckFishHit});
  co_await Wait::Until([this] { return m_IsDead; });
  m_FingerPanel->SetActive(false);
  m_FingerPanel->SetLocalScale(Vec3(1));
  m_StepDialogBox->Hide();
  m_IsDead = false;
  Line_NewerGuide::sActOnFishHit.Remove({this, &NewerGuideStep_2::CheckFishHit});
  // The line's own handler takes over once this step's is gone. With both attached, one hit would
  // be handled twice.
  Line_NewerGuide::sActOnFishHit.Add({m_Line, &Line_NewerGuide::CheckAttackFish});
  tutorial::StoreStep(2);
  tutorial::Report(tutorial::kFirstShotsDone);
}

void NewerGuideStep_2::InstanceOnOnGunShot(int seat, bool special, int position) {
  REPLACEABLE(this, seat, special, position);
  ++m_ShotNum;
}

// A hit that does not kill changes nothing, and the step waits for the next one. On a kill the
// fish's gold is paid before the flag lets Guide go on.
void NewerGuideStep_2::CheckFishHit(Ref<IFishEntity> fish) {
  REPLACEABLE(this, fish);
  if (!tutorial::Kill(*fish)) return;
  m_PlayerNode->AddMoney(fish->GetFishEntityData().Gold);
  m_IsDead = true;
}

// Gold is set to 30 outright instead of being counted down from 100, so the outcome does not
// depend on shots that were never fired.
void NewerGuideStep_2::JumpGuide() {
  REPLACEABLE(this);
  tutorial::StoreStep(2);
  RememberFirstShot(*m_Table);
  tutorial::SetGold(*m_PlayerNode, kGoldAfterFirstShots);
}

}  // namespace Kelvaro::Common::GuidanceSystem
