// What the server's statuses do to a gun, and the animations that run while it attacks.

#include <algorithm>

#include "assets/ZQ_GunRes.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Template.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/GunStatusKinds.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/guns/ZQ_GunBase.h"

namespace {

using enum ZQ_GameGlobalParam::GunStatus;

constexpr int kOneEffectGun = 1401;  // has room for one status effect at a time
constexpr Vec3 kEffectOffset{0, -6, -0.4f};
// Milliseconds of delay allowed on top of the fire interval before another seat counts as having
// stopped.
constexpr int kShotGraceMs = 50;

// The times of the statuses' effects, in seconds.
constexpr double kShieldBurstTime = 1.0;
constexpr double kFireTriggerPause = 0.2;
constexpr double kRocketLaunchDelay = 0.1;

constexpr const char* kRocketParts[] = {
    "gun_scale/gunInfo_plane/Plane002",
    "gun_scale/gunInfo_plane/Plane003",
    "gun_scale/gunInfo_plane/Dummy001/Dummy002/Dummy005/Dummy006/Dummy003",
    "gun_scale/gunInfo_plane/Dummy001/Dummy002/Dummy005/Dummy006/Dummy004",
};

// Looks at the object's own switch, not at whether its parents are shown.
bool IsShown(const GameObject* object) { return object && object->ActiveSelf(); }

void PlayOrStop(ClipPlayer* player, bool play) {
  if (!player) return;
  if (play) {
    player->Play();
  } else {
    player->Stop();
  }
}

// The whole shield and its bursting are opposites: one clip plays while the other stops, and the
// burst effect is shown only with the second.
void ShowShield(GameObject& shield, bool bursting) {
  PlayOrStop(shield.Find<ClipPlayer>("qiu_hudun"), !bursting);
  PlayOrStop(shield.Get<ClipPlayer>(), bursting);
  if (const auto burst = shield.Find("eff_hudun_baokai")) burst->SetActive(bursting);
}

void Loop(SkeletonPlayer* figure, const std::string& animation) {
  if (!figure) return;
  figure->SetLoop(true);
  figure->SetAnimationName(animation);
}

}  // namespace

bool ZQ_GunBase::IsInViolent() const {
  REPLACEABLE(this);
  return gun_status::HasAny(m_dicStatus, gun_status::IsViolent);
}

bool ZQ_GunBase::IsInFenShen() const {
  REPLACEABLE(this);
  return m_dicStatus.contains(GUNBASE_DOUBLESHOT_STATUS) || m_dicStatus.contains(GUNBASE_TRIBLESHOT_STATUS);
}

bool ZQ_GunBase::IsInLocked() const {
  REPLACEABLE(this);
  return m_dicStatus.contains(GUNBASE_LOCKFISH_STATUS) || m_dicStatus.contains(GUNBASE_HIGHT_LOCKFISH_STATUS);
}

// A status counts as held when its key is in m_dicStatus; the effect beside it may be null, for
// instance at lower quality. Adding one that is already held changes nothing, so its effect is not
// made twice.
void ZQ_GunBase::AddStatus(int iStatus) {
  REPLACEABLE(this, iStatus);
  if (m_dicStatus.contains(iStatus)) return;
  // Violence takes the place of the plain lock, whose effect and animations must be gone before
  // the new ones start.
  if (gun_status::IsViolent(iStatus)) RemoveStatus(GUNBASE_LOCKFISH_STATUS, 0);
  // Made before the status is entered, because MakeStatusEffect looks at whether any other status
  // is held yet.
  const Ref<GameObject> effect = MakeStatusEffect(iStatus);
  m_dicStatus.Add(iStatus, effect);

  if (gun_status::IsSplit(iStatus) && m_bSelf) RestartPress(HoldsPress());
  if (gun_status::IsSkillShot(iStatus) && m_gunInfoSkillEff) m_gunInfoSkillEff->SetActive(true);
  if (iStatus == GUNBASE_SHIELD_SHOT_STATUS && effect) ShowShield(*effect, false);
  // A lock picks its own target, and a disabling status forbids shots, so the aim is hidden and a
  // held press has to be judged anew.
  if (globalParam()->bLockFishStatus(iStatus) || (m_bSelf && !room::Me().bShot())) {
    CancelAutoFire();
    RestartPress(HoldsPress());
  }
  // Has to follow the entry into m_dicStatus, since the attack clip is chosen by IsInViolent.
  CheckSelf3dGunWhenChangeStatus(iStatus, true);
}

Ref<GameObject> ZQ_GunBase::MakeStatusEffect(int status) {
  const bool oneAtATime = m_iLastGunType == kOneEffectGun;
  if (!m_gunBody || !ZQ_GlobalData::GetQualityIsMagnificent() || (oneAtATime && m_iVirtualPos != kMainGun))
    return nullptr;
  const std::shared_ptr<Template> source = ZQ_GunRes::GetGunStatus(status, m_iLastGunType);
  if (!source) return nullptr;
  const Ref<GameObject> effect = source->Instantiate(m_gunBody->Parent());
  effect->SetPosition(m_gunBody->Position() + kEffectOffset);
  // Seats from 2 up sit across a double-sided room, so their effects are turned by half a circle.
  const bool farSide = m_iPos >= 2 && ZQ_GlobalData::IsDoubleSideRoom();
  effect->SetEuler({0, farSide ? 180 : 0, 0});
  // On the gun with room for one effect, only the first status shows; later ones are made hidden
  // and wait for ShowOneStatusEffect.
  effect->SetActive(!oneAtATime || m_dicStatus.empty());
  return effect;
}

void ZQ_GunBase::RemoveStatus(int iStatus, int isTimeOut) {
  REPLACEABLE(this, iStatus, isTimeOut);
  // Done even if the status isn't held, so the skill's effect can't be left on.
  if (gun_status::IsSkillShot(iStatus) && m_gunInfoSkillEff) m_gunInfoSkillEff->SetActive(false);
  if (!m_dicStatus.contains(iStatus)) return;
  // The reference is copied out before the erase, which would otherwise take away the only handle
  // on the effect. The erase in turn comes before the calls below, so that they see only what is
  // left.
  const Ref<GameObject> effect = m_dicStatus.at(iStatus);
  m_dicStatus.erase(iStatus);
  if (effect) {
    if (iStatus == GUNBASE_SHIELD_SHOT_STATUS) {
      BurstShield(*effect);
    } else {
      effect->Destroy();
    }
    if (m_iLastGunType == kOneEffectGun) ShowOneStatusEffect();
  }
  CheckSelf3dGunWhenChangeStatus(iStatus, false);
}

void ZQ_GunBase::BurstShield(GameObject& shield) {
  // A timer still running for an earlier shield would cut this one short: with bursts at 0 and 0.6
  // s, the second would vanish at 1.0 after only 0.4 s.
  CancelLater(&ZQ_GunBase::DestroyShieldShotStatus);
  DestroyShieldShotStatus();  // an earlier one that is still bursting
  ShowShield(shield, true);
  waitToDestroy = &shield;
  Later(&ZQ_GunBase::DestroyShieldShotStatus, kShieldBurstTime);
}

void ZQ_GunBase::DestroyShieldShotStatus() {
  REPLACEABLE(this);
  if (waitToDestroy) waitToDestroy->Destroy();
}

void ZQ_GunBase::ShowOneStatusEffect() {
  // If the effect removed was a hidden one, another is still showing and nothing changes.
  if (std::ranges::any_of(m_dicStatus, [](const auto& held) { return IsShown(held.second); })) return;
  for (const auto& [status, effect] : m_dicStatus) {
    if (effect) return effect->SetActive(true);
  }
}

void ZQ_GunBase::CheckSelf3dGunWhenChangeStatus(int iStatus, bool bAdd) {
  REPLACEABLE(this, iStatus, bAdd);
  if (!gun_status::IsSplit(iStatus) && !gun_status::IsViolent(iStatus) && !globalParam()->bLockFishStatus(iStatus))
    return;
  // Forced, so that a loop already running starts again with the clip that fits the new status.
  if (bAdd) return StartAttackAnimations(true);
  StopAttackAnimations();
  // Statuses overlap: when one ends while a lock or violence remains, the loop is ended and begun
  // again, now with the clip for what is left.
  if (IsInLocked() || IsInViolent()) Begin3dGunAttack(true);
}

void ZQ_GunBase::StartAttackAnimations(bool force) {
  Begin3dGunAttack(force);
  PlayOxGunAttSkeleton();
}

void ZQ_GunBase::StopAttackAnimations() {
  Cancel3dGunAttack();
  CancelAttSkeleton();
}

void ZQ_GunBase::SelfMoneyBroken() {
  REPLACEABLE(this);
  StopAttackAnimations();
}

// The flag is also what FiresByItself reads, so it is set before the animations. Switching off
// leaves them running while violence or a lock still keeps the gun firing.
void ZQ_GunBase::Auto3DGunFire(bool bOn) {
  REPLACEABLE(this, bOn);
  if (!m_bSelf || !Is3DGun()) return;
  m_b3DGunInAuotFire = bOn;
  if (bOn) {
    StartAttackAnimations(false);
  } else if (!IsInViolent() && !IsInLocked()) {
    StopAttackAnimations();
  }
}

void ZQ_GunBase::Begin3dGunAttack(bool bForce) {
  REPLACEABLE(this, bForce);
  if (!m_bSelf) {
    if (!ZQ_GameTableItem::IsRoomSeat(m_iPos)) return;
    // Each shot of another seat renews its stamp, which keeps JudgeCancelOther3DGunAttack from
    // ending the loop; only a shot that finds the stamp at 0 starts it.
    if (std::exchange(m_arrLast3DGunShot[m_iPos], RoomNowMs()) != 0) return;
  }
  if ((m_bIf3dGunAttack && !bForce) || !Is3DGun() || !m_pAnimator) return;
  m_bIf3dGunAttack = true;
  m_pAnimator->Play(IsInViolent() ? "ack2_start" : "ack_start", 0);
}

void ZQ_GunBase::Cancel3dGunAttack() {
  REPLACEABLE(this);
  if (!m_bIf3dGunAttack) return;
  // Cleared before the closing clip, so a second call does nothing and can't play that clip again.
  m_bIf3dGunAttack = false;
  // Left standing, the stamp would keep another seat's loop from ever starting again.
  m_arrLast3DGunShot = {};
  if (Is3DGun() && m_pAnimator) m_pAnimator->Play(IsInViolent() ? "ack2_end" : "ack_end");
  HideGunFire();
}

bool ZQ_GunBase::IsOther3DGunInAttack() const {
  REPLACEABLE(this);
  return !m_bSelf && ZQ_GameTableItem::IsRoomSeat(m_iPos) && m_arrLast3DGunShot[m_iPos] != 0;
}

// With an interval of 200 ms, a gun has stopped once 250 ms have passed since the given time.
bool ZQ_GunBase::HasStoppedFiring(int64_t lastShotMs) {
  return RoomNowMs() - lastShotMs >= FireInterval() + kShotGraceMs;
}

void ZQ_GunBase::JudgeCancelOther3DGunAttack() {
  REPLACEABLE(this);
  if (m_bIf3dGunAttack && IsOther3DGunInAttack() && HasStoppedFiring(m_arrLast3DGunShot[m_iPos])) Cancel3dGunAttack();
}

// Null if the current gun type has no entry, which each caller has to check.
ZQ_GunBase::GunInfo* ZQ_GunBase::CurrentGunInfo() {
  const auto found = m_gunsDic.find(m_iLastGunType);
  return found == m_gunsDic.end() ? nullptr : &found->second;
}

void ZQ_GunBase::PlayOxGunAttSkeleton() {
  REPLACEABLE(this);
  GunInfo* gun = CurrentGunInfo();
  if (!gun || gun->m_bIsAttPlay || !gun->m_gunInfo_main) return;
  gun->m_bIsAttPlay = true;
  gun->m_lastPlayShot = RoomNowMs();
  // A split gun gets only the recoil; the main figure's attack loop is left alone.
  if (IsInFenShen()) return EnableRecoil(true);
  const bool shown = IsShown(gun->m_gunInfo_main);
  EnableRecoil(shown);
  if (m_pAniInfo) m_pAniInfo->gameObject->SetLocalScale(Vec3(1));
  if (shown) Loop(gun->m_skeleton_main, gun->m_attackName);
}

// A gun with m_pAniInfo uses that alone. With m_bUseNewGun set, both clip players of the pair must
// exist, as they are used unchecked.
void ZQ_GunBase::EnableRecoil(bool enabled) {
  if (m_pAniInfo) return m_pAniInfo->SetEnabled(enabled);
  if (!m_bUseNewGun) return;
  m_pAniInfo1->SetEnabled(enabled);
  m_pAniInfo2->SetEnabled(enabled);
  if (m_pSpecialGunAni) m_pSpecialGunAni->SetEnabled(enabled);
}

void ZQ_GunBase::CancelAttSkeleton() {
  REPLACEABLE(this);
  GunInfo* gun = CurrentGunInfo();
  if (!gun || !gun->m_bIsAttPlay || !gun->m_gunInfo_main) return;
  gun->m_bIsAttPlay = false;
  gun->m_lastPlayShot = 0;
  // The marks above are already cleared, so a figure that is hidden now can start its loop again
  // later.
  if (!IsShown(gun->m_gunInfo_main) && !IsShown(gun->m_gunInfo_clone)) return;
  // The recoil isn't cut off in the middle: it is set to play once and so comes to rest at its
  // end.
  if (const auto recoil = m_pAniInfo1 ? m_pAniInfo1->State(kNewRecoilClip) : nullptr) recoil->wrap = Wrap::Once;
  Loop(gun->m_skeleton_main, gun->m_idleName);
}

void ZQ_GunBase::CancelOxGunAttSkeleton() {
  REPLACEABLE(this);
  CancelAttSkeleton();
}

void ZQ_GunBase::JudgeCancelOtherSkeletonGunAtt() {
  REPLACEABLE(this);
  const GunInfo* gun = CurrentGunInfo();
  if (m_bSelf || !gun || !gun->m_bIsAttPlay || IsInViolent()) return;
  if (HasStoppedFiring(gun->m_lastPlayShot)) CancelOxGunAttSkeleton();
}

void ZQ_GunBase::PlayGunActionTake() {
  REPLACEABLE(this);
  // A 3D gun moves through the animator loop of Begin3dGunAttack and needs no recoil for each
  // shot.
  if (Is3DGun()) return;
  if (m_pAniInfo) {
    m_pAniInfo->Play(kRecoilClip);
    m_pAniInfo->playOnEnable = true;
  } else if (m_bUseNewGun) {
    m_pAniInfo1->Play(kNewRecoilClip);
    m_pAniInfo2->Play(kNewRecoilClip);
  }
  // Fire is triggered at most once in 0.2 s: of shots at 0, 0.15 and 0.25 s, the second sets no
  // trigger.
  if (!m_pSpecialGunAni || !canPlayFireAni) return;
  m_pSpecialGunAni->SetTrigger("Fire");
  canPlayFireAni = false;
  Later(&ZQ_GunBase::CanPlayNextFireAni, kFireTriggerPause);
}

void ZQ_GunBase::CanPlayNextFireAni() {
  REPLACEABLE(this);
  canPlayFireAni = true;
}

// Index 0 shows the rocket loaded and plays the recoil clip; any other stops the clip, hides the
// rocket's parts at once and starts the launch 0.1 s later. A player found here is kept in
// m_pAniInfo for later calls.
void ZQ_GunBase::PlayRocketGunAction(int iActionIndex) {
  REPLACEABLE(this, iActionIndex);
  if (!m_pAniInfo && m_gunBody) m_pAniInfo = m_gunBody->Find<ClipPlayer>("gun_scale/gunInfo_plane");
  if (!m_pAniInfo) return;
  const bool loaded = iActionIndex == 0;
  if (loaded) {
    m_pAniInfo->SetEnabled(true);
    m_pAniInfo->Play(kRecoilClip);
  } else {
    m_pAniInfo->Stop();
    Later(&ZQ_GunBase::DelayLaunchRocket, kRocketLaunchDelay);
  }
  ShowRocketParts(loaded);
}

void ZQ_GunBase::ShowRocketParts(bool shown) {
  // Only barrels with this in their name have these parts; other guns are left as they are.
  if (m_gunBody->name.find("rocket_gun_barrel") == std::string::npos) return;
  for (const char* path : kRocketParts) {
    if (const auto part = m_gunBody->Find(path)) part->SetActive(shown);
  }
}

void ZQ_GunBase::DelayLaunchRocket() {
  REPLACEABLE(this);
  // Tested again because the gun may have changed during the delay, and not every model has this
  // clip.
  if (m_pAniInfo && m_pAniInfo->Has("Launch")) m_pAniInfo->Play("Launch");
}
