#include "room/backgrounds/machine/ZQ_MachineRoomBGManager.h"

#include "app/sound/MusicManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Camera.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/bonus/robot/ZQ_BombDisposalPanelNew.h"
#include "room/bosses/robot/ZQ_RobotFish.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/banners/BossBanners.h"
#include "room/render/PrefabLightmapData.h"
#include "room/render/StaticBatch.h"

namespace {

constexpr int kHallA = 0;
constexpr int kHallB = 1;
constexpr float kLateJoinersFieldOfView = 40;

const std::string kElevatorA = "bg_17_0/dynamic/H201_chilun";
const std::string kElevatorB = "bg_17_1/dynamic/H201_chilun";
// Built from kElevatorA, so it must stay below it: strings in one source file are initialised in
// the order of their definition.
const std::string kElevatorFire = kElevatorA + "/JX_H201_plane_01_fire";
const std::string kFakeBody = "boss/1290/1290";
const std::string kCharge = "boss/1290/eff_tx/eff_ct";
const std::string kBatteryPack = "boss/1290/eff_tx/eff_dc/eff";
const std::string kWornBatteryPack = kFakeBody + "/Bip001/Bip001 Pelvis/Bip001 Spine/Bone002_body_/eff";
constexpr const char* kDive = "camera_sy_1290";
constexpr const char* kCloseUp = "camera_sy_1290_boss";

// From the start of the entry show.
constexpr int kStepsUntilRising = 80;
constexpr int kStepsUntilCharging = 90;
// Counted from the start of the show, the dive comes at step 95, hall B at about 95 + 95 = 190,
// the close-up at about 204, the smoke at about 250 and the hand-over at about 255. Changing the
// dive moves all the later ones with it.
constexpr int kStepsUntilDive = 95;
// From the dive.
constexpr int kStepsUntilHallB = 95;
constexpr int kStepsUntilCloseUp = 109;
constexpr int kStepsUntilHandOver = 160;

constexpr int kStepsOfAlarm = 30;  // before hall B shows
constexpr int kStepsUntilSmoke = 60;
constexpr int kStepsOfABattery = 5;
constexpr int kStepsOfLeaving = 50;
constexpr int kStepsByWhichElevatorLeads = 7;

constexpr std::pair<const char*, float> kEntrySounds[] = {
    {"appear0_1", 0},    {"appear0_2", 0},    {"appear0_3", 0},    {"appear0_4", 0},
    {"appear0_6", 4.3f}, {"appear0_5", 5.3f}, {"appear0_7", 6.3f}, {"appear0_8", 7.7f},
};
// The names are appended to kElevatorB, so the empty one stands for the elevator itself.
constexpr std::pair<const char*, Vec3> kElevatorAtRest[] = {
    {"", {-0.32f, -1.35f, 1.4f}},
    {"/H201_chilun_01", {-0.35f, 1.73f, 0}},
    {"/H201_chilun_dh_01", {-0.34f, 1.69f, 0}},
    {"/H201_chilun_dh_02", {-5.36f, 2.06f, 3.79f}},
    {"/H201_chilun_dh_03", {5, 2.04f, -3.34f}},
    {"/H201_chilun_dh_04", {5.92f, 1.96f, 0.97f}},
    {"/H201_chilun_dh_05", {-0.36f, 1.86f, 0}},
    {"/JX_H201_plane_01", {-0.376f, 1.78f, 0}},
};

void PlayAfresh(ClipPlayer& player, const char* clip) {
  player.Stop();
  player.Play(clip);
}

// Gives a camera its own copies of both moves, so it can play them without hanging under the
// holder. The holder's default clip is registered under the name of the dive, whatever it was
// called before.
Ref<ClipPlayer> TeachMoves(GameObject& camera, ClipPlayer& holder) {
  const Ref<ClipPlayer> player = camera.GetOrAdd<ClipPlayer>();
  player->AddClip(holder.State(holder.DefaultClipName())->GetClip(), kDive);
  player->AddClip(holder.State(kCloseUp)->GetClip(), kCloseUp);
  return player;
}

// Only entering, normal and hit fish count as alive. The body is checked here as well, since
// HandOverToBoss goes on to use it.
bool StillLives(const Ref<ZQ_FishBase>& fish) {
  if (!fish || !fish->m_pFishBodyInfo) return false;
  const FishStatus status = fish->m_fishStatus;
  return status == ENTER_SCREEN_STATUS || status == NORMAL_FISH_STATUS || status == HIT_FISH_STATUS;
}

}  // namespace

void ZQ_MachineRoomBGManager::OnInit() {
  REPLACEABLE(this);
  PlaceClickArea({0.51f, -89.62f, 8.9f}, {13, 0, 15});
  robotFake = Load("boss_rc_prefab");
  robotFake->SetLocalPosition({4.79f, -80.8f, -0.87f});
  robotFake->SetActive(false);
  MakeEntryEffect();
  ZQ_UIMediator::Instance()->BombDisposalPanel()->Start();
  ZQ_UIMediator::Instance()->BossMachineComingPanel()->Start();
  // Needs robotFake, because the batteries are looked up inside it.
  FindAndResetBatteryEffect(true);
  MakeHalls();
  MakeRedScreen();
}

void ZQ_MachineRoomBGManager::MakeEntryEffect() {
  bossEnterEff = Load("rc_prefab");
  bdEff = bossEnterEff->Find("eff_tx/eff_bd");
  sparkEff = bossEnterEff->Find("eff_tx/guzhang");
  spinEff = bossEnterEff->Find("eff_tx/rc");
  for (const Ref<GameObject>& part : {bossEnterEff, bdEff, sparkEff, spinEff}) part->SetActive(false);
}

void ZQ_MachineRoomBGManager::MakeHalls() {
  MakeHallB();
  m_bgB->SetActive(false);
  m_bgA = Load("bg_17_0_prefab", m_bgContain);
  m_bgA->SetActive(true);
  m_lightMapScript[kHallA] = m_bgA->Get<PrefabLightmapData>();
  pipeRedEff = m_bgA->Find("bg_17_0/static/JX_H201_02/JX_H201_02/zz");
  // Only the static branches are combined. The elevators sit under the dynamic ones and have to
  // stay movable for their clips and for ResetElevator.
  StaticBatch::Combine(*m_bgA->Find("bg_17_0/static"));
  StaticBatch::Combine(*m_bgB->Find("bg_17_1/static"));
}

void ZQ_MachineRoomBGManager::MakeHallB() {
  m_bgB = Load("bg_17_1_prefab", m_bgContain);
  m_lightMapScript[kHallB] = m_bgB->Get<PrefabLightmapData>();
}

void ZQ_MachineRoomBGManager::MakeRedScreen() {
  redScreenEff = Load("redScreen_prefab", ZQ_UIMediator::Instance()->m_centerAnchor);
  redScreenEff->SetLocalScale(Vec3(1));
  redScreenEff->SetActive(false);
}

void ZQ_MachineRoomBGManager::OnAdjustCamera() {
  REPLACEABLE(this);
  // A state other than hall A takes the view of hall B, which keeps the index within the two
  // views.
  const int view = m_iCurViewState == kHallA ? kHallA : kHallB;
  const bool joinedLate = m_bEnterAfterBossShowUp && view == kHallB;
  AimCameras(m_vCameraPos[view], m_fCameraAngle[view], joinedLate ? kLateJoinersFieldOfView : m_fCameraView[view]);
  if (m_cameraAni) return;  // a change of seat must not cut a move short
  // The moves are taught on the first call only; until then m_cameraAni is empty, and
  // MoveBossCameras does nothing.
  const Ref<ClipPlayer> holder = Load("cameraAni_17_prefab")->Get<ClipPlayer>();
  m_cameraAni = TeachMoves(*threeCamera, *holder);
  fishMainCameraAni = TeachMoves(*fishMainCamera, *holder);
}

void ZQ_MachineRoomBGManager::ChangeCameraView(int iType) {
  REPLACEABLE(this, iType);
  // Repeating the current view changes nothing, so a second call cannot restart a running show. On
  // a return the state is already hall A while hall B stays visible until ReturnEnds reports true
  // in LogicUpdate.
  if (std::exchange(m_iCurViewState, iType) == iType) return;
  iType == kHallA ? BeginReturn(m_iDelayFuncTime) : BeginEntryShow();
}

void ZQ_MachineRoomBGManager::BeginEntryShow() {
  m_bgA->Find<ClipPlayer>(kElevatorA)->Play("eff_cl_101");
  for (const auto& [key, delay] : kEntrySounds) MusicManage::Play2DEffMusic(key, delay);
  robotFake->SetActive(true);
  robotFake->Get<ClipPlayer>()->Play("eff_cl_101");
  fakeBossAnime = robotFake->Find(kFakeBody);
  // The body's own clips stay off until RaiseFakeRobot, 80 steps later; up to then only the clip
  // on robotFake plays.
  fakeBossAnime->Get<ClipPlayer>()->SetEnabled(false);
  FindAndResetBatteryEffect(m_bIsFirstInit);
  BossEnterEffect();
  m_iDelayCameraTime = kStepsUntilDive;
  m_iDelayAppearEff = kStepsUntilRising;
  // Charging begins after 90 steps, or 91 in the first show. The flag is cleared here, after the
  // battery lookup above has been given its old value.
  m_iDelayBatteryCharge = kStepsUntilCharging + (std::exchange(m_bIsFirstInit, false) ? 1 : 0);
  redScreenEff->SetActive(true);
}

void ZQ_MachineRoomBGManager::FindAndResetBatteryEffect(bool isFirstInit) {
  REPLACEABLE(this, isFirstInit);
  // battery1 stands for the whole set: while it is filled, the earlier lookup still holds.
  // ResetEffect empties it, so the next show searches again.
  if (battery1) return;
  // The pack may sit among the effects or on the robot's spine, so the second path is used when
  // the first finds nothing.
  const std::string& pack = robotFake->Find(kBatteryPack) ? kBatteryPack : kWornBatteryPack;
  for (int number = 1; Ref<GameObject> * battery : Batteries()) {
    *battery = robotFake->Find(fmt::format("{}/eff_ct/0{}", pack, number++));
    (*battery)->SetActive(false);
  }
}

void ZQ_MachineRoomBGManager::BossEnterEffect() {
  REPLACEABLE(this);
  bossEnterEff->Restart();
  if (pipeRedEff) pipeRedEff->Get<ClipPlayer>()->Play("eff_h201_zz");
}

void ZQ_MachineRoomBGManager::SetCameraView() {
  REPLACEABLE(this);
  m_iCurViewState = kHallA;
  // The moves are stopped before the cameras are aimed, since a clip still running would overwrite
  // the new position.
  for (const Ref<ClipPlayer>& player : {m_cameraAni, fishMainCameraAni}) {
    if (player) player->Stop();
  }
  AimCameras(m_vCameraPos[kHallA], m_fCameraAngle[kHallA], m_fCameraView[kHallA]);
  ChangeBg();
}

void ZQ_MachineRoomBGManager::SetBG(int state) {
  REPLACEABLE(this, state);
  m_iCurViewState = state;
  ChangeBg();
  if (state != kHallB) return;
  // Shows the boss's hall without the entry show. The flag set below makes OnAdjustCamera keep the
  // field of view of 40 instead of the one for hall B.
  AimCameras({0.33f, -86.85f, -7.05f}, Vec3(0), kLateJoinersFieldOfView);
  m_bIsFirstInit = false;
  m_bEnterAfterBossShowUp = true;
}

void ZQ_MachineRoomBGManager::ChangeBg() {
  REPLACEABLE(this);
  // Only 0 and 1 may pass, because the state is used as an index for the light maps below.
  if (m_iCurViewState != kHallA && m_iCurViewState != kHallB) return;
  const bool bossHall = m_iCurViewState == kHallB;
  if (bossHall && !m_bgB) MakeHallB();
  m_bgA->SetActive(!bossHall);
  if (!bossHall) PlayAfresh(*m_bgA->Find<ClipPlayer>(kElevatorA), "eff_cl_101_cx");
  m_bgA->Find(kElevatorFire)->SetActive(bossHall);
  if (m_bgB) m_bgB->SetActive(bossHall);
  m_lightMapScript[m_iCurViewState]->ResetShow();
}

// A countdown that an earlier line starts is already counted in the same step.
void ZQ_MachineRoomBGManager::LogicUpdate() {
  REPLACEABLE(this);
  if (ReturnEnds(m_iDelayFuncTime)) ChangeBg();
  if (Expires(m_iDelayAppearEff)) RaiseFakeRobot();
  if (Expires(m_iDelayCameraTime)) SwingCameras();
  if (Expires(m_iDelaySwitchCamera)) MoveBossCameras(kCloseUp);
  CountToHallB();
  // The smoke is shown only when GetQualityIsMagnificent says so; otherwise the countdown ends
  // with the effect switched off.
  if (Expires(m_iDelaySmoke)) robotFake->Find(kCharge + "/eff_y")->SetActive(ZQ_GlobalData::GetQualityIsMagnificent());
  if (Expires(m_iDelaySwitchFake)) return HandOverToBoss();
  if (!ChargeBatteries()) CountLeavingShow();
}

void ZQ_MachineRoomBGManager::RaiseFakeRobot() {
  ClipPlayer& body = *fakeBossAnime->Get<ClipPlayer>();
  body.SetEnabled(true);
  body.Stop();
  // Winds the clip back to its beginning, because an earlier show may have left it at another
  // point.
  body.State("appear0")->time = 0;
  body.CrossFade("appear0");
}

void ZQ_MachineRoomBGManager::SwingCameras() {
  MoveBossCameras(kDive);
  // The close-up is due 109 - 95 = 14 steps after hall B, so the cameras still follow the dive
  // while the halls change.
  m_iDelaySwitchCamera = kStepsUntilCloseUp;
  m_iDelaySwitchBg = kStepsUntilHallB;
  m_iDelaySwitchFake = kStepsUntilHandOver;
}

// Once the boss has gone, nothing would bring the cameras back.
void ZQ_MachineRoomBGManager::MoveBossCameras(const char* clip) {
  if (!m_cameraAni || m_iCurViewState == kHallA) return;
  for (const Ref<ClipPlayer>& player : {m_cameraAni, fishMainCameraAni}) player->Play(clip);
  HoldShakes(m_cameraAni->Length(clip));
}

void ZQ_MachineRoomBGManager::CountToHallB() {
  if (Expires(m_iDelaySwitchBg)) {
    ChangeBg();
    bdEff->Restart();
    robotFake->Find(kCharge)->SetActive(true);
    robotFake->Find(kCharge + "/eff_lg")->SetActive(true);
    redScreenEff->SetActive(false);
    m_iDelaySmoke = kStepsUntilSmoke;
  } else if (m_iDelaySwitchBg == kStepsOfAlarm) {
    for (const Ref<GameObject>& effect : {sparkEff, spinEff, redScreenEff}) effect->Restart();
  }
}

void ZQ_MachineRoomBGManager::HandOverToBoss() {
  if (StillLives(robotFishBody)) {
    GameObject& body = *robotFishBody->m_pFishBodyInfo;
    if (const Ref<GameObject> model = body.Find("1290")) model->SetLocalPosition({-0.26f, -0.26f, 0});
    robotFishBody->m_fishStatus = NORMAL_FISH_STATUS;
    body.SetActive(true);
    if (const Ref<ZQ_RobotFish> robot = robotFishBody.As<ZQ_RobotFish>()) robot->SetSwim(0);
  }
  ResetEffect();
}

bool ZQ_MachineRoomBGManager::ChargeBatteries() {
  if (m_bBatteryChargeComplete || !Expires(m_iDelayBatteryCharge)) return false;
  const auto batteries = Batteries();
  // Batteries light up from the last to the first, one every 5 steps: with four of them, the
  // indices would be 3, 2, 1, 0. The call after the last one finds the counter equal to the size
  // and ends the charging.
  const size_t lit = m_iBatteryCounter++;
  if (lit < batteries.size()) {
    (*batteries[batteries.size() - 1 - lit])->SetActive(true);
    m_iDelayBatteryCharge = kStepsOfABattery;
    return false;
  }
  m_bBatteryChargeComplete = true;
  redScreenEff->SetActive(false);
  // True only in the step that completes the charging. LogicUpdate then leaves CountLeavingShow
  // out for that step, so a departure countdown waits and loses nothing.
  return true;
}

void ZQ_MachineRoomBGManager::CountLeavingShow() {
  if (Expires(m_iDelayLeavingAnim)) {
    PlayAfresh(*robotFake->Get<ClipPlayer>(), "eff_cl_boss_lc");
  } else if (m_iDelayLeavingAnim == kStepsByWhichElevatorLeads) {
    m_bgB->Find<ClipPlayer>(kElevatorB)->Play("eff_cl_boss_lc");
  }
}

void ZQ_MachineRoomBGManager::BossLeave() {
  REPLACEABLE(this);
  robotFake->SetActive(true);
  // ResetEffect dropped the batteries after the entry, so they are found again here and switched
  // off for the departure.
  FindAndResetBatteryEffect(m_bIsFirstInit);
  PlayAfresh(*robotFake->Find<ClipPlayer>(kFakeBody), "lichang");
  MusicManage::Play2DEffMusic("lichang");
  robotFake->Get<ClipPlayer>()->Stop();
  m_iDelayLeavingAnim = kStepsOfLeaving;
}

void ZQ_MachineRoomBGManager::BossLeaveReset() {
  REPLACEABLE(this);
  robotFake->SetActive(false);
  robotFake->Find("boss")->SetLocalPosition({0, -15.17f, 0});
  // Cancels a departure clip that is still pending, which would otherwise start on a robot already
  // put away.
  m_iDelayLeavingAnim = 0;
  ResetElevator();
}

void ZQ_MachineRoomBGManager::ResetElevator() {
  REPLACEABLE(this);
  // The departure clip moves the elevator's parts, so each is put back at its resting place for
  // the next show.
  for (const auto& [part, place] : kElevatorAtRest) m_bgB->Find(kElevatorB + part)->SetLocalPosition(place);
}

void ZQ_MachineRoomBGManager::ResetEffect() {
  REPLACEABLE(this);
  // The list is complete before the loop begins, so the charge effect is looked up before
  // robotFake is switched off.
  for (const Ref<GameObject>& part : {robotFake, robotFake->Find(kCharge), bdEff, sparkEff, spinEff, bossEnterEff}) {
    part->SetActive(false);
  }
  m_bBatteryChargeComplete = false;
  m_iBatteryCounter = 0;
  m_iDelayCameraTime = m_iDelaySwitchBg = m_iDelaySwitchFake = m_iDelayAppearEff = m_iDelaySwitchCamera = 0;
  // Empty references make FindAndResetBatteryEffect search again, which matters because the pack
  // can be in either of two places.
  for (Ref<GameObject>* battery : Batteries()) *battery = nullptr;
}

Ref<Camera> ZQ_MachineRoomBGManager::GetCamera(int cameraType) {
  REPLACEABLE(this, cameraType);
  // Only type 0 has a camera here; callers must be ready for null with other types.
  return cameraType == 0 ? fishGunCamera->Get<Camera>() : nullptr;
}

void ZQ_MachineRoomBGManager::OnQualityChange(QualityLevel targetLevel) {
  REPLACEABLE(this, targetLevel);
  ZQ_BaseBackGroundManager::OnQualityChange(targetLevel);
  const bool on = targetLevel != QualityLevel::Low;
  // The quality may be set before OnInit has loaded the halls or the entry effect, so both are
  // checked before their parts are looked up.
  if (m_bgA && m_bgB) {
    m_bgB->Find("bg_17_1/effect/Optional_Effect")->SetActive(on);
    m_bgA->Find("bg_17_0/effect/Optional_Effect")->SetActive(on);
  }
  if (!bossEnterEff) return;
  for (const char* path : {"eff_ks/ks/Optional_Effect", "eff_ks/guzhang", "eff_ks/ks_1/Optional_Effect"}) {
    bossEnterEff->Find(path)->SetActive(on);
  }
}
