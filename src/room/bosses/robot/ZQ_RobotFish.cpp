/*
 * Runs the machine boss through arrival, stay, leaving and death, with updates that count steps
 * and start the next stage when a countdown ends. A robot that has just come stays hidden while
 * the room is told of it; one found later goes through JoinStay and enters its stay from
 * EnterScreenUpdate. During the stay the step count drives the standby clips, the hum and the
 * battery. Leaving and death each have the tide shown first and report kHasGone a little later,
 * and both light the battery again.
 */
#include "room/bosses/robot/ZQ_RobotFish.h"

#include "app/sound/MusicManage.h"
#include "assets/AssetsUtil.h"
#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Random.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "room/ZQ_GameMain.h"
#include "room/backgrounds/machine/ZQ_MachineRoomBGManager.h"
#include "room/bosses/BossHabits.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/render/FishRenderer.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/banners/BossBanners.h"
#include "room/net/ZQ_MusicMediator.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_RobotFish>(), {1290});

constexpr Vec3 kPlace{0, -90.3f, 7.6f};
constexpr Vec3 kTowardTheEye{0, 180, 0};
constexpr const char* kChest = "1290/Bip001/Bip001 Pelvis/Bip001 Spine/Bone002_body_/eff";
constexpr const char* kGlows[] = {
    "1290/Bip001/Bip001 Pelvis/Bip001 Spine/Bone002_body_/Point003/Bone034/eff_y_",
    "1290/Bip001/Bip001 Pelvis/Bip001 Spine/Bone002_body_/Point003/Bone034(mirrored)/eff_y_mir"};
constexpr int kCells = 4;

// Steps
constexpr int kLatestFreshArrival = 20;
constexpr int kTooLateToStay = 120;
constexpr int kLateJoinersWait = 99;
constexpr int kWithoutClipsAtTheEnd = 200;
constexpr int kSwimmingUnit = 20;
constexpr int kBetweenHums = 25;
constexpr int kLeavingUntilTide = 80;
constexpr int kTideOfLeaving = 20;
// Of its death
constexpr int kAfterDeathClip = 190;
constexpr int kSlowUntil = 50;
constexpr int kUntilTide = 100;
constexpr int kTideOfDeath = 25;
constexpr int kFromGameToTide = 10;

constexpr int kChanceToSpeak = 60;
constexpr float kFallDelay = 0.7f;
constexpr int kDeathVoices = 3;

Ref<ZQ_MachineRoomBGManager> Factory() { return ZQ_GameMain::Backgrounds().As<ZQ_MachineRoomBGManager>(); }

}  // namespace

bool ZQ_RobotFish::GenerateFishModel() {
  REPLACEABLE(this);
  if (!RoomBoss::GenerateFishModel()) return false;
  m_pAutoFirePos0 = Part("autofire_0");
  m_pAutoFirePos1 = Part("autofire_1");
  m_pAutoFirePos2 = Part("autofire_2");
  return true;
}

void ZQ_RobotFish::InitAutoFire() {
  REPLACEABLE(this);
  AimAt({2, 0, 1});
}

bool ZQ_RobotFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!RoomBoss::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // A call made to preload the model ends here. The flag is cleared as it is read, so the next
  // call sets up a robot in full.
  if (std::exchange(globalParam->m_bIsPreloadingModel, false)) return true;
  if (m_fNormalUpdateCountNum > m_iExistFrames) return Refuse();
  ReplaceOthers();
  Animations().ChangeSpeed(*this, 1);
  OccupyRoom();
  m_fishStatus = ENTER_SCREEN_STATUS;
  // This is a whole division: a stay of 2000 steps gives each of the four cells 500, while a stay
  // under 4 steps gives 0, which PutOutSpentCells has to allow for.
  m_iBatteryDuration = m_iExistFrames / kCells;
  m_pFishBodyInfo->SetActive(false);
  Stand(kPlace, kTowardTheEye);
  FindParts();
  ShowParts();
  m_iBatteryCounter = m_iCurBatteryIndex = m_iHitCounter = 0;
  m_iDelayFishOutBoard = m_iDelayOutBoardBg = 0;
  m_bEnterRoomAfterBossShowUp = m_bShowUpComplete = m_bWaitForLeave = false;
  life.PlayMusic(ZQ_MusicMediator::MACHINE_BOSS, 1);
  Log::Info("m_fNormalUpdateCountNum ======================   {}", m_fNormalUpdateCountNum);
  SendReferenceToRoomBackgroundManager(*this);
  // From 20 steps on, the start of the arrival counts as missed. Below that the count goes back to
  // 0, so that the arrival is seen from its beginning.
  if (m_fNormalUpdateCountNum >= kLatestFreshArrival) {
    JoinStay();
    return true;
  }
  m_fNormalUpdateCountNum = 0;
  Tell(ROBOT_FISH_COMING, kComes);
  Tell(ROBOT_FISH_COMING, kIsAnnounced);
  Cry("fishappear_1290__prefab");
  return true;
}

void ZQ_RobotFish::FindParts() {
  standByEff0 = Part("eff_tx/eff_standby0");
  standByEff1 = Part("eff_tx/eff_standby1");
  standByEff3 = Part("eff_tx/eff_standby3");
  deadEff = Part("eff_tx/eff_dead0");
  ctEff = Part("eff_tx/eff_ct");
  batteryEff = Part("eff_tx/eff_dc");
  if (const Ref<GameObject> model = Part("1290")) m_pAnimation = model->Get<ClipPlayer>();
}

void ZQ_RobotFish::ShowParts() {
  ShowEffects({standByEff0, standByEff1, standByEff3, deadEff}, false);
  ShowEffects({ctEff, batteryEff, Part(kChest)}, true);
  for (const char* glow : kGlows) ShowEffect(Part(glow), ZQ_GlobalData::GetQualityIsMagnificent());
  ResetBatteryColor();
}

void ZQ_RobotFish::SendReferenceToRoomBackgroundManager(ZQ_RobotFish& robot) const {
  REPLACEABLE(this, robot);
  // Only a machine room background takes the robot; with another one the call does nothing.
  if (const auto factory = Factory()) factory->robotFishBody = &robot;
}

void ZQ_RobotFish::SetSwim(int counter) {
  REPLACEABLE(this, counter);
  // The number is the steps until the first hum, with 0 or 1 meaning the next update. A negative
  // one moves away from 0 and leaves it silent until the counter is set again.
  m_iSwimSoundCounter = counter;
  m_bSwim = true;
}

// Its arrival

void ZQ_RobotFish::JoinStay() {
  Tell(ROBOT_FISH_COMING, kIsThereAlready);
  m_pFishBodyInfo->SetActive(true);
  m_bEnterRoomAfterBossShowUp = true;
  // With more than 260 steps behind it the arrival is over, and the next EnterScreenUpdate starts
  // the stay. With 260 or fewer it waits there until the appearing count reaches 99.
  m_bShowUpComplete = m_fNormalUpdateCountNum > m_iBossEnterTimes;
  // In a stay of 2000 steps, a robot found at 1880 still stays, and one found at 1881 is sent off
  // at once.
  if (m_fNormalUpdateCountNum <= m_iExistFrames - kTooLateToStay) return;
  Log::Info("leaving when enter.............");
  HandleOutBoard();
}

// One that the player has seen coming waits for the room to call `SetSwim`.
void ZQ_RobotFish::EnterScreenUpdate() {
  REPLACEABLE(this);
  // The count goes up on each call, whatever the test gives. For a robot that has just come,
  // SetFishInfo leaves both conditions false, so this method alone doesn't end its arrival.
  const bool waited = m_iCurAppearTime++ == kLateJoinersWait && m_bEnterRoomAfterBossShowUp;
  if (!std::exchange(m_bShowUpComplete, false) && !waited) return;
  m_fishStatus = NORMAL_FISH_STATUS;
  // The stay is counted without the arrival, so a count of 900 goes on as 640.
  m_fNormalUpdateCountNum -= m_iBossEnterTimes;
}

// Its stay

void ZQ_RobotFish::NormalUpdate() {
  REPLACEABLE(this);
  if (++m_fNormalUpdateCountNum >= m_iExistFrames) return HandleOutBoard();
  // PutOutSpentCells clears the flag, so as long as the cells can't be found the attempt is
  // repeated at the next step.
  if (m_bEnterRoomAfterBossShowUp && FindBattery()) PutOutSpentCells();
  animationUpdate();
}

void ZQ_RobotFish::animationUpdate() {
  REPLACEABLE(this);
  RunBatteryDown();
  HumWhileSwimming();
  const Turn turn = CountStandby(Odds::Always);
  if (turn == Turn::ToStandby && m_pFishBodyInfo->ActiveSelf()) {
    PlayAnim(TakeStandbyClip(m_iCurAnimNum));
    RedrawPeriod(kSwimmingUnit);
    m_bSwim = false;
  } else if (turn == Turn::ToSwimming) {
    StartSwimming();
    m_iSwimSoundCounter = 0;
    if (Random::Range(1, 100) > kChanceToSpeak) return;
    MusicManage::Play2DEffMusic(fmt::format("fishstandby_1290_{}", m_iIdleSpeakCounter));
    // Two voices take turns, since 3 - 1 is 2 and 3 - 2 is 1. The turn passes only when it has
    // spoken, as a draw above 60 returns before this.
    m_iIdleSpeakCounter = 3 - m_iIdleSpeakCounter;
  }
}

void ZQ_RobotFish::HumWhileSwimming() {
  if (!m_bSwim && !m_bWaitForLeave) return;
  // The old value is tested: the hum comes at 1 or 0 and the counter goes back to 25, so unbroken
  // swimming gives one hum every 25 steps. While it neither swims nor waits to leave, the counter
  // stands still.
  const int left = m_iSwimSoundCounter--;
  if (left != 0 && left != 1) return;
  MusicManage::Play2DEffMusic("swim0_9");
  m_iSwimSoundCounter = kBetweenHums;
}

void ZQ_RobotFish::PlayAnim(const std::string& clip) {
  REPLACEABLE(this, clip);
  // With fewer than 200 steps left no new clip starts, and the flag keeps the hum going even if it
  // isn't swimming. In a stay of 2000 steps, a count of 1800 still plays a clip and 1801 doesn't.
  m_bWaitForLeave = m_iExistFrames - m_fNormalUpdateCountNum < kWithoutClipsAtTheEnd;
  if (m_bWaitForLeave) return;
  PlayAfresh(clip);
  const std::pair<const char*, Ref<GameObject>> effects[] = {
      {"standby0", standByEff0}, {"standby1", standByEff1}, {"standby3", standByEff3}};
  for (const auto& [name, effect] : effects) {
    if (clip != name) continue;
    // For these three clips the sound goes with the effect: if the object is missing, neither
    // comes.
    if (!effect) return;
    effect->Restart();
    return MusicManage::Play2DEffMusic(clip);
  }
  if (clip == "standby2") MusicManage::Play2DEffMusic("standby2");
}

void ZQ_RobotFish::HandleHit() {
  REPLACEABLE(this);
  RoomBoss::HandleHit();
  if (CriesOut(*this, m_iHitCounter)) Cry("fishattack_1290__prefab");
}

// These two are templates, which play as soon as they are there.
void ZQ_RobotFish::Cry(const std::string& key) { life.Own(AssetsUtil::Instantiate(key)); }

// The battery

bool ZQ_RobotFish::FindBattery() {
  if (m_bFindBatteryObj) return true;
  const auto find = [this](int cell) { return Part(fmt::format("{}/eff_ct/0{}", kChest, cell)); };
  batteryA = find(1);
  batteryB = find(2);
  batteryC = find(3);
  batteryD = find(4);
  // The first cell stands for all four: once it is found the search ends, so they have to be in
  // the model together.
  return m_bFindBatteryObj = bool(batteryA);
}

void ZQ_RobotFish::PutOutSpentCells() {
  m_bEnterRoomAfterBossShowUp = false;
  if (m_iBatteryDuration == 0) return;
  // Puts the battery where it would have run down to by now: at a count of 1250 with 500 steps a
  // cell, cells 0 and 1 go out and the third has used 250.
  m_iBatteryCounter = ToInt(m_fNormalUpdateCountNum) % m_iBatteryDuration;
  m_iCurBatteryIndex = ToInt(m_fNormalUpdateCountNum) / m_iBatteryDuration;
  for (int cell = 0; cell < m_iCurBatteryIndex; ++cell) PutOut(cell);
}

void ZQ_RobotFish::RunBatteryDown() {
  if (m_pFishBodyInfo->ActiveSelf()) FindBattery();
  // The counter is raised before it is compared, so starting from 0 it passes a duration of 0, and
  // then no cell goes out.
  if (++m_iBatteryCounter != m_iBatteryDuration) return;
  PutOut(m_iCurBatteryIndex++);
  m_iBatteryCounter = 0;
}

// The last one changes its colour as soon as it is alone.
void ZQ_RobotFish::PutOut(int cell) {
  // The index moves on to 4 after the last cell, so a number outside the array has to be passed
  // over here.
  if (!m_bFindBatteryObj || cell < 0 || cell >= kCells) return;
  ShowEffect(Cells()[cell], false);
  if (cell == kCells - 2 && batteryD) ShowEffect(batteryD->Find("g"), false);
}

void ZQ_RobotFish::BatteryDry() {
  REPLACEABLE(this);
  for (const Ref<GameObject>& cell : Cells()) ShowEffect(cell, false);
}

void ZQ_RobotFish::ResetBatteryColor() {
  REPLACEABLE(this);
  for (const Ref<GameObject>& cell : Cells()) {
    ShowEffect(cell, true);
    if (cell) ShowEffect(cell->Find("g"), true);
  }
}

// Its leaving

void ZQ_RobotFish::StartToLeave() {
  Animations().Stop(*this, false);
  Tell(ROBOT_FISH_COMING, kLeaves);
  m_pFishBodyInfo->SetActive(false);
  BatteryDry();
  HideAllEff();
  // This must run once for each leaving: a second run would set the countdown back to 80 and put
  // off the tide.
  m_iDelayFishOutBoard = kLeavingUntilTide;
  m_bWaitForLeave = false;
}

void ZQ_RobotFish::HandleFishTideLeave(ZQ_RobotFish& robot) const {
  REPLACEABLE(this, robot);
  // A robot that is dying or being removed keeps its status, or the tide would cut its death
  // short.
  if (robot.m_fishStatus == DEAD_FISH_STATUS || robot.m_fishStatus == FISH_DESTROY_STATUS) return;
  robot.m_fishStatus = FISH_OUT_BOARD_STATUS;
  robot.StartToLeaveOnce();
}

void ZQ_RobotFish::FishOutBoardUpdate() {
  REPLACEABLE(this);
  StartToLeaveOnce();
  // The tide starts when the first countdown ends, and that sets the second, so the robot is
  // removed only after the tide has had its 20 steps.
  if (DeepBackGroundManager::Expires(m_iDelayFishOutBoard)) {
    m_iDelayOutBoardBg = kTideOfLeaving;
    ShowTideOfRoom();
  }
  if (!DeepBackGroundManager::Expires(m_iDelayOutBoardBg)) return;
  Tell(ROBOT_FISH_COMING, kHasGone);
  m_fishStatus = FISH_DESTROY_STATUS;
  ShowEffects({standByEff0, standByEff1, standByEff3}, false);
  ResetBatteryColor();
  Destory();
}

void ZQ_RobotFish::ShowTideOfRoom() const {
  if (const auto panel = ZQ_UIMediator::Instance()->BossMachineComingPanel()) panel->ShowFishTideEffect();
}

// Its death

void ZQ_RobotFish::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ShowState(FishRendererStates::Normal);
  // The length is entered at the first death of the type, and try_emplace leaves it alone
  // afterwards. A clip of 150 steps gives 340.
  m_iTotalDeadTimes.try_emplace(m_iFishType, StepsOf("dead0") + kAfterDeathClip);
  m_iCurDeadTime = 0;
  HideAllEff();
  m_fishStatus = DEAD_FISH_STATUS;
  MusicManage::Stop2DEffMusicLoop();
  const auto panel = ZQ_UIMediator::Instance()->BossMachineComingPanel();
  if (IsKilledByMe() && panel) panel->BossKill();
  PlayAfresh("dead0");
  MusicManage::Play2DEffMusic("dead0_20");
  MusicManage::Play2DEffMusic("dead0_21", kFallDelay);
  MusicManage::Play2DEffMusic(fmt::format("fishdead_1290_{}", Random::Range(1, kDeathVoices + 1)));
  ShowEffects({standByEff0, standByEff1, standByEff3, ctEff, Part(kChest), batteryEff}, false);
  RestartEffect(deadEff);
  m_iDelayScreenEff = kUntilTide;
  globalParam->shotRobotFishBet = m_iLastBetValue;
  life.StopMusic(ZQ_MusicMediator::MACHINE_BOSS);
}

void ZQ_RobotFish::DeadUpdate() {
  REPLACEABLE(this);
  SlowDeath(m_iCurDeadTime, kSlowUntil);
  // The countdown runs before its value is compared. From 100 it comes to 10 after 90 steps, when
  // the message for the bomb panel goes out, and the tide follows 10 steps later.
  const bool tide = DeepBackGroundManager::Expires(m_iDelayScreenEff);
  if (m_iDelayScreenEff == kFromGameToTide) Tell(SHOW_BOMBDISPOSAL_PANEL, Value::ListOf(m_iMainID));
  if (tide) {
    m_iDelayBgChange = kTideOfDeath;
    ShowTideOfRoom();
  }
  // The body is hidden 25 steps after the tide has started, and the cells are lit again only once
  // they are out of sight. The base update goes on with the rest of the death.
  if (DeepBackGroundManager::Expires(m_iDelayBgChange)) {
    m_pFishBodyInfo->SetActive(false);
    ResetBatteryColor();
    Tell(ROBOT_FISH_COMING, kHasGone);
  }
  RoomBoss::DeadUpdate();
}

void ZQ_RobotFish::HandleRealDead() {
  REPLACEABLE(this);
  RoomBoss::HandleRealDead();
  // Brings back the chest effect that HandleDead has hidden.
  ShowEffect(Part(kChest), true);
}

void ZQ_RobotFish::Destory() {
  REPLACEABLE(this);
  HideAllEff();
  RoomBoss::Destory();
}

void ZQ_RobotFish::HideAllEff() {
  REPLACEABLE(this);
  SetAppearEffShow(false);
  SetSwimEffShow(false);
  SetStandbyEffShow(false);
  SetDeadEffShow(false);
}
