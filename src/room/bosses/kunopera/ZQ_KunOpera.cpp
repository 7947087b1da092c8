/*
 * Drives the opera whale through its states with one-shot timers: the entrance effect, the
 * appearing clip, a standing pose, then swimming. The end of each timer starts the next stage in
 * OnTimer, and m_stateKun decides meanwhile whether the whale is held at the start of its track
 * and whether it can be locked or blown up. SetFishInfo has to run first, since it finds the parts
 * and makes the timer that the other methods use. Death and escape cancel the timers, so that no
 * earlier stage breaks in on them.
 */
#include "room/bosses/kunopera/ZQ_KunOpera.h"

#include <cmath>

#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/RoomClock.h"
#include "room/backgrounds/party/ZQ_Party3DScene.h"
#include "room/bosses/PhaseEffects.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/tracks/OldTrackUpdater.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

// Built with the other static objects, it ties fish type 890 to this class; nothing below refers
// to it by name.
const FishMetaInfo kFishTypes(std::type_identity<ZQ_KunOpera>(), {890});

constexpr float kStepsBetweenPoses = 200;
constexpr float kEscapeSeconds = 2;
constexpr int kStepsOfEscape = 100;  // more than it takes until it has faded
constexpr float kSwimClipsForEffect = 2;

constexpr float kStepsOfEffect = ZQ_KunOpera::fAppearEffTime * kRoomStepsASecond;
constexpr float kStepsOfEntrance = kStepsOfEffect + ZQ_KunOpera::fAppearTime * kRoomStepsASecond;

// Asked before every effect but the ripples of effSwim2, which show at any quality.
bool ShowsEffects() { return ZQ_GlobalData::GetQualityIsMagnificent(); }

void LightStage(bool lit) {
  const Ref<ZQ_UIMediator> hud = ZQ_UIMediator::Instance();
  if (const Ref<ZQ_Party3DScene> stage = hud ? hud->Party3DScene() : nullptr) stage->ShowShuiJingEff(lit);
}

}  // namespace

bool ZQ_KunOpera::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_FishBase::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // The timer is made and hooked up once, even if the object is set up for another fish; what an
  // earlier life left pending is dropped below.
  if (!m_Timer) {
    m_Timer = m_pFishBodyInfo->Add<GCTimer>();
    m_Timer->AddListen(*this);
  }
  m_Timer->KillAllTimer();
  cbAppearAniEnd = {};
  FindParts();
  // Two rounds of the clip: one of 1.5 seconds would give 3.
  m_fSwimAniTime = kSwimClipsForEffect * Animations().GetAnimTime(*this, "swim0");
  Log::Info("m_fSwimAniTime {}", m_fSwimAniTime);
  m_stateKun = KUN_CREATE;
  ShowEffect(effSwim2, true);
  HideAllEff();
  RecoveKunOpera();
  return true;
}

void ZQ_KunOpera::FindParts() {
  fishBody = m_pFishBodyInfo->Find("890");
  fishBody->SetActive(false);
  effAppear = m_pFishBodyInfo->Find("eff_appear");
  effStandby = fishBody->Find("Bone002/eff_stand");
  listEffDead = {fishBody->Find("Dummy001/Bone037/eff_dead")};
  effSwim = m_pFishBodyInfo->Find("eff_swim");
  effSwim2 = fishBody->Find("eff_890_wenli_swim");
}

void ZQ_KunOpera::RecoveKunOpera() {
  REPLACEABLE(this);
  fishBody->SetActive(true);
  Log::Info("recover kun opera {} {} {}", m_fNormalUpdateCountNum, kStepsOfEffect, kStepsOfEntrance);
  // The step count tells how far the whale should be. Within the effect's steps it plays the
  // appearing clip and counts as entering; up to the end of the entrance it poses; later it just
  // swims. In the last two cases it can be locked at once.
  if (m_fNormalUpdateCountNum <= kStepsOfEffect) {
    Log::Info("recover kun opera before appear eff");
    PlayAppearAni();
    m_stateKun = KUN_APPEAR;
    return;
  }
  m_fNormalUpdateCountNum <= kStepsOfEntrance ? PlayStandbyAni() : PlaySwimAni();
  m_stateKun = KUN_SWIM;
}

void ZQ_KunOpera::ShowKunOperaAppear(Action callback) {
  REPLACEABLE(this, callback);
  cbAppearAniEnd = callback;
  m_Timer->KillAllTimer();  // what it was doing must not go on in the middle of the show
  StartTimer(TM_ID_APPEAR_EFF_END, fAppearEffTime);
  m_stateKun = KUN_APPEAR;
  _trackUpdate->Reinitialization();
  if (!ShowsEffects()) return;
  ShowEffect(effAppear, true);
  // Put out first, so that a light still on from an earlier show is lit afresh. PlayAppearAni puts
  // it out again in the normal course.
  LightStage(false);
  LightStage(true);
  life.AtEnd([] { LightStage(false); });  // it may die before it has entered
}

// The 1 makes it fire once, so whatever is to recur must start its timer again, as the swimming
// effect does in OnTimer.
void ZQ_KunOpera::StartTimer(TM_ID id, float seconds) { m_Timer->SetTimer(id, seconds, 1); }

void ZQ_KunOpera::OnTimer(int iTimerID) {
  REPLACEABLE(this, iTimerID);
  switch (iTimerID) {
    case TM_ID_APPEAR_EFF_END:
      return PlayAppearAni();
    case TM_ID_APPEAR_ANIM_END:
      return EndAppearance();
    case TM_ID_STANDBY_END:
      return PlaySwimAni();
    case TM_ID_FADE_OUT:
      HideAllEff();
      return HandleFaceOut();
    case TM_ID_RESET_SWIM_EFF:
      if (ShowsEffects()) RestartEffect(effSwim);
      return StartTimer(TM_ID_RESET_SWIM_EFF, m_fSwimAniTime);
  }
}

void ZQ_KunOpera::EndAppearance() {
  // Set before the track is started anew, because GetIndexTrackPoint answers with point 0 for as
  // long as the whale is entering.
  m_stateKun = KUN_SWIM;
  _trackUpdate->Reinitialization();  // it joins its track where that has got to
  // Emptied before it is called, so it runs once at most, and a callback that starts another show
  // doesn't have its new one wiped.
  std::exchange(cbAppearAniEnd, {})();
  PlayStandbyAni();
}

// The phases

void ZQ_KunOpera::HideAllEff() {
  REPLACEABLE(this);
  ShowEffects({effSwim, effAppear, effStandby}, false);
  ShowEffects(listEffDead, false);
}

void ZQ_KunOpera::PlayAppearAni() {
  REPLACEABLE(this);
  fishBody->SetActive(true);
  Animations().Stop(*this, false);  // it may be in the middle of the same clip
  Animations().Play(*this, "appear0");
  StartTimer(TM_ID_APPEAR_ANIM_END, fAppearTime);
  LightStage(false);
}

void ZQ_KunOpera::PlayStandbyAni() {
  REPLACEABLE(this);
  Animations().Play(*this, "standby0");
  if (ShowsEffects()) ShowEffect(effStandby, true);
  ShowEffect(effSwim, false);
  StartTimer(TM_ID_STANDBY_END, fStandbyTime);
  // Otherwise the swimming effect would be restarted in the middle of the pose. PlaySwimAni sets
  // this timer again.
  m_Timer->KillTimer(TM_ID_RESET_SWIM_EFF);
}

void ZQ_KunOpera::PlaySwimAni() {
  REPLACEABLE(this);
  Animations().Play(*this, "swim0");
  HideAllEff();
  ShowEffect(effSwim, m_stateKun == KUN_SWIM && ShowsEffects());
  StartTimer(TM_ID_RESET_SWIM_EFF, m_fSwimAniTime);
}

void ZQ_KunOpera::PlayDeadAni() {
  REPLACEABLE(this);
  ZQ_FishBase::PlayDeadAni();
  HideAllEff();
  ShowEffects(listEffDead, ShowsEffects());
}

// Its way

void ZQ_KunOpera::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_FishBase::NormalUpdate();
  // Poses fall on steps 200, 400, 600 and so on. One during the entrance would cut its clip short,
  // and one after death would replace the dying clip.
  if (!IsEntering() && !IsDeadOrLeaving() && std::fmod(m_fNormalUpdateCountNum, kStepsBetweenPoses) == 0)
    PlayStandbyAni();
}

void ZQ_KunOpera::UpdateTransform() {
  REPLACEABLE(this);
  // Held at index 0 and paused on each step until EndAppearance changes the state.
  if (!IsEntering()) return ZQ_FishBase::UpdateTransform();
  _trackUpdate->SetPause(true);
  _trackUpdate->UpdateTransform(0, GetSpeed());
}

void ZQ_KunOpera::GetIndexTrackPoint(int index, float& fX, float& fY, float& fZ, float& fAngle) {
  REPLACEABLE(this, index, fX, fY, fZ, fAngle);
  ZQ_FishBase::GetIndexTrackPoint(IsEntering() ? 0 : index, fX, fY, fZ, fAngle);
}

bool ZQ_KunOpera::CanBeLocked() {
  REPLACEABLE(this);
  return m_stateKun == KUN_SWIM;
}

bool ZQ_KunOpera::CanBeExplosion() {
  REPLACEABLE(this);
  return m_stateKun == KUN_SWIM;
}

// The end

void ZQ_KunOpera::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  ZQ_FishBase::Dead(bMan, iExtraMoney, iDeadDelay);
  m_stateKun = KUN_DEAD;
}

void ZQ_KunOpera::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_FishBase::HandleDead(bMan, iExtraMoney);
  // A pending timer would play a pose or the swimming clip over the death. It also means that
  // PlayAppearAni may never come to darken the stage, which is why the show leaves that to the end
  // of the whale's life as well.
  m_Timer->KillAllTimer();
}

void ZQ_KunOpera::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  // The extra money is dropped on purpose: the opera's board pays that part.
  ZQ_FishBase::HandleDrop(0);
}

void ZQ_KunOpera::HandleRealDead() {
  REPLACEABLE(this);
  ZQ_FishBase::HandleRealDead();
  ZQ_UIMediator::Instance()->HandleKunOperaDead(Value::ListOf(m_iMainID));
}

void ZQ_KunOpera::Escap() {
  REPLACEABLE(this);
  m_Timer->KillAllTimer();
  m_fishStatus = ENTER_SCREEN_STATUS;  // in which it neither swims on nor can be hit
  m_iCurAppearTime = 0;
  // Counted from 0, this keeps the whale in the entering status until TM_ID_FADE_OUT has come.
  m_iAppearTimes = kStepsOfEscape;
  m_stateKun = KUN_ESCAPE;
  // HideAllEff leaves the ripples alone, so they need a line of their own.
  ShowEffect(effSwim2, false);
  StartTimer(TM_ID_FADE_OUT, kEscapeSeconds);
  HideAllEff();
}
