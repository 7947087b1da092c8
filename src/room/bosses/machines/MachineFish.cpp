/*
 * Runs bosses that take turns between swimming and standing by, with an effect for each phase that
 * is found by the fish type and the phase's name. The shared class fills in the hooks of
 * ZQ_StandbyEffFish, and its DeadUpdate hides the body for the last steps of a death. The
 * crocodile and the dragon also have an arrival: PrepareArrival hides them and sets the entering
 * status, and Arrive, called from EnterScreenUpdate, shows them and later hands over to normal
 * updates. The dragon has its own phase count as well, because it holds its place while it stands
 * by.
 */
#include "room/bosses/machines/MachineFish.h"

#include "data/FishMetaInfo.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishTypes.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

using Types = FishTypes;

const FishMetaInfo kMachines(std::type_identity<ZQ_MachineSpeFish>(),
                             {Types::g_iMachineOctopus, Types::g_iMachineSpider, Types::g_iMachineFugu,
                              Types::g_iMachineFrog});
const FishMetaInfo kCrocodile(std::type_identity<ZQ_MachineCrocodile>(), {Types::g_iMachineCrocodile});
const FishMetaInfo kDragon(std::type_identity<ZQ_MachineThreeHeadedDragon>(), {Types::g_iMachineThreeHeadedDragon});

// Steps before the end of a death at which the body vanishes
constexpr int kVanishes = 15;
constexpr int kOctopusVanishes = 30;
constexpr int kCrocodileVanishes = 70;
constexpr int kDragonVanishes = 45;

constexpr int kSwimmingUnit = 40;
constexpr int kDragonSwims = 1500;
constexpr int kLingersInStandby = 150;

constexpr int kCrocodileAppears = 5;
constexpr int kDragonAppears = 10;

}  // namespace

bool ZQ_MachineSpeFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_StandbyEffFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  Animations().ChangeSpeed(*this, 1);
  // The crocodile and the dragon replace this value after their call to this method, so their own
  // offsets win.
  m_iDeadAnimeTimeOffset = m_iFishType == Types::g_iMachineOctopus ? kOctopusVanishes : kVanishes;
  return true;
}

// It counts its phases twice a step.
void ZQ_MachineSpeFish::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_StandbyEffFish::NormalUpdate();
  animationUpdate();
}

void ZQ_MachineSpeFish::animationUpdate() {
  REPLACEABLE(this);
  const Turn turn = CountStandby(Odds::Always);
  if (turn == Turn::ToSwimming) StartSwimming();
  // A call that brings no turn to standby ends here, so the period is redrawn just once for each
  // standby, before it starts.
  if (turn != Turn::ToStandby) return;
  RedrawPeriod(kSwimmingUnit);
  StartStandingBy();
}

void ZQ_MachineSpeFish::HandleHit() {
  REPLACEABLE(this);
  ZQ_StandbyEffFish::HandleHit();
  PlayAttackMusic();
}

void ZQ_MachineSpeFish::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_StandbyEffFish::HandleDead(bMan, iExtraMoney);
  SetDeadEffShow(true);
}

void ZQ_MachineSpeFish::DeadUpdate() {
  REPLACEABLE(this);
  const int end = DeathSteps();
  // With a death of 100 steps and an offset of 15, the body is hidden from step 85 on.
  if (++m_iCurDeadTime >= end - m_iDeadAnimeTimeOffset) ShowRenderer(m_fishRender, false);
  if (m_iCurDeadTime < end) return;
  // Undoes the hiding before the death is finished, so that the body isn't left invisible.
  ShowRenderer(m_fishRender, true);
  FinishDeath();
}

bool ZQ_MachineSpeFish::GetIfNeedDeadScaleEff() {
  REPLACEABLE(this);
  return false;
}

Ref<GameObject> ZQ_MachineSpeFish::EffectOf(std::string_view phase) const {
  // For type 7 and the phase "dead" this looks up "eff_7_dead" under the body.
  return m_pFishBodyInfo->Find(fmt::format("eff_{}_{}", m_iFishType, phase));
}

Ref<GameObject> ZQ_MachineSpeFish::GetAppearEff() {
  REPLACEABLE(this);
  return EffectOf("appear");
}

Ref<GameObject> ZQ_MachineSpeFish::GetStandbyEff() {
  REPLACEABLE(this);
  return EffectOf("standby");
}

Ref<GameObject> ZQ_MachineSpeFish::GetDeadEff() {
  REPLACEABLE(this);
  return EffectOf("dead");
}

Ref<GameObject> ZQ_MachineSpeFish::GetSwimEff() {
  REPLACEABLE(this);
  return EffectOf("swim");
}

void ZQ_MachineSpeFish::SetStandbyEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  RestartEffect(m_effStandby, bShow);
}

void ZQ_MachineSpeFish::SetDeadEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  RestartEffect(m_effDead, bShow);
}

void ZQ_MachineSpeFish::OnPlaySwimAnim() {
  REPLACEABLE(this);
  SetSwimEffShow(true);
}

void ZQ_MachineSpeFish::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  SetStandbyEffShow(true);
}

void ZQ_MachineSpeFish::PrepareArrival() {
  m_fishStatus = ENTER_SCREEN_STATUS;
  m_iAppearTimes = StepsOf("appear0");
  // A clip that lasts 200 counts gives an entry of 350, as the lingering is added to the clip's
  // own length.
  m_lisStandByAniTime = {ToInt(Animations().GetAnimTime(*this, "standby0") * kCountsPerSecond) + kLingersInStandby};
  m_pFishBodyInfo->SetActive(false);
}

void ZQ_MachineSpeFish::Arrive(int stepOfAppearing) {
  ++m_iCurAppearTime;
  // The count goes up before this test, so the crocodile appears on its fifth call and the dragon
  // on its tenth. The equality makes it happen once.
  if (m_bUseDefault && m_iCurAppearTime == stepOfAppearing) {
    Vec3 place;
    float angle = 0;
    GetIndexTrackPoint(0, place.x, place.y, place.z, angle);
    m_pFishBodyInfo->SetLocalPosition(place);
    m_pFishBodyInfo->SetLocalEuler({0, angle, 0});
    m_pFishBodyInfo->SetActive(true);
    if (m_pAnimation) m_pAnimation->Stop();
    Animations().Play(*this, "appear0");
    SetAppearEffShow(true);
  }
  // The count includes the hidden steps: with m_iAppearTimes at 100 and an appearance at step 10,
  // the status turns normal 90 steps after the clip has started. m_iAppearTimes must not be less
  // than stepOfAppearing, or normal updates would begin with the body still hidden.
  if (m_iCurAppearTime >= m_iAppearTimes) m_fishStatus = NORMAL_FISH_STATUS;
}

bool ZQ_MachineCrocodile::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_MachineSpeFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  PrepareArrival();
  // Must follow the call above, which has just written the common offset.
  m_iDeadAnimeTimeOffset = kCrocodileVanishes;
  return true;
}

void ZQ_MachineCrocodile::EnterScreenUpdate() {
  REPLACEABLE(this);
  Arrive(kCrocodileAppears);
}

bool ZQ_MachineThreeHeadedDragon::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_MachineSpeFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  PrepareArrival();
  m_iDeadAnimeTimeOffset = kDragonVanishes;
  m_iChangeTime = kDragonSwims;
  m_iStandbyCount = 0;
  m_bSwim = false;  // until its arrival has been played
  return true;
}

void ZQ_MachineThreeHeadedDragon::EnterScreenUpdate() {
  REPLACEABLE(this);
  Arrive(kDragonAppears);
}

void ZQ_MachineThreeHeadedDragon::NormalUpdate() {
  REPLACEABLE(this);
  // The lambda names the class, so the call goes straight to the parent's update. A pointer to
  // that virtual method would be dispatched back to this override and never end.
  HoldAndCatchUp(m_bSwim, m_iStandbyCount, {this, [this] { ZQ_MachineSpeFish::NormalUpdate(); }},
                 {this, &ZQ_MachineThreeHeadedDragon::animationUpdate});
}

void ZQ_MachineThreeHeadedDragon::animationUpdate() {
  REPLACEABLE(this);
  if (m_lisStandByAniName.empty()) return;
  // A standby ends as soon as its clip has stopped playing, without waiting for the count. This
  // path returns before CountStandby, so it moves m_iCurAnimTime on by itself.
  if (!m_bSwim && m_pAnimation && !m_pAnimation->IsPlaying()) {
    ++m_iCurAnimTime;
    return StartSwimming();
  }
  // While it swims, only the time counts.
  const Turn turn = StandbyCycle::CountStandby(m_iCurAnimTime, m_bSwim, true, Odds::Always);
  if (turn == Turn::ToSwimming) StartSwimming();
  if (turn != Turn::ToStandby) return;
  // The dragon's period is set back to the same 1500 each time, where the other machines redraw
  // theirs.
  m_iChangeTime = kDragonSwims;
  StartStandingBy();
}
