// The chosen gun fires by itself. Only `ShowNewGunFire` is started by the panel; the others wait for scripts.
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "trade/guns/ZQ_GunSystemPanel.h"

namespace {

constexpr const char* kFireClip = "eff_gunfire_001";
constexpr const char* kOldFireClip = "eff_pao_1";
constexpr const char* kSplitClip = "eff_pao_2";
constexpr const char* kFireTrigger = "Fire";

constexpr float kLongFirstWait = 3;
// With kRecoilWait this makes a round of one second: 0.8 before the shot and 0.2 until the gun
// rests.
constexpr float kFireWait = 0.8f;
constexpr float kRecoilWait = 0.2f;
constexpr float kOldFireWait = 1;
constexpr float kSplitFireWait = 0.25f;
constexpr float kStepWait = 1;
constexpr float kStepSeconds = 2;

constexpr Vec3 kShotStart{0, 140, 0};
constexpr float kShotDrop = 40;  // out from under the muzzle's flash
// Local height at which a shot bursts into its net; from kShotStart that is a climb of 160.
constexpr float kShotEnd = 300;

// The values are indexes into m_listSkeletonGunMessage, so their order has to match that list.
enum SkeletonAnimation { kFiring, kResting };

// A gun without such an animation keeps the one that it has.
void Animate(int gunId, const Ref<SkeletonPlayer>& skeleton, SkeletonAnimation animation) {
  if (!skeleton) return;
  const auto gun = ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(gunId);
  // With one name in the list, 1 > kFiring sets it, but 1 > kResting fails, so at rest the same
  // animation merely loops.
  if (gun && std::ssize(gun->m_listSkeletonGunMessage) > animation) {
    skeleton->SetAnimationName(gun->m_listSkeletonGunMessage[animation]);
  }
  // Firing plays through once, resting goes on until the next shot.
  skeleton->SetLoop(animation == kResting);
}

void Switch(const Ref<GameObject>& object, bool on) {
  if (object) object->SetActive(on);
}

// Freezes the barrel, or lets it move.
void Enable(const Ref<ClipPlayer>& clips, const Ref<StateAnimator>& animator, bool on) {
  // The clips have to be there; only the animator may be missing.
  clips->SetEnabled(on);
  if (animator) animator->SetEnabled(on);
}

}  // namespace

// Sends off the gun's one cached shot, from firePoint or else from kShotStart. A shot that is
// still flying is called back to the muzzle.
void ZQ_GunSystemPanel::Shoot(int gunId, const Ref<GameObject>& firePoint, float drop) {
  const Ref<GameObject> shot = GetShot(gunId);
  shot->SetLocalPosition(kShotStart);
  if (firePoint) {
    shot->SetPosition(firePoint->Position());
    // The drop is in the stage's local units, so it is taken off only after the world position has
    // been set.
    shot->SetLocalPosition(shot->LocalPosition() - Vec3(0, drop, 0));
  }
  shot->SetActive(true);
  // Two movers would push the same shot together, and each would end it in a net.
  m_coroutineShotMove.Stop();
  m_coroutineShotMove = StartRoutine(ShotMove(shot, gunId));
}

// Fires until ResetCoroutine stops m_coroutineA. With the usual wing delay a newly chosen gun
// shoots after 2 + 0.8 seconds and then once a second. The clips are used without a check;
// animator, skeleton and firePoint may be null.
Routine ZQ_GunSystemPanel::ShowNewGunFire(int gunId, Ref<ClipPlayer> clips, Ref<StateAnimator> animator,
                                          Ref<SkeletonPlayer> skeleton, Ref<GameObject> firePoint,
                                          Ref<GameObject> fireEffect, bool isFirst) {
  // Keeps the recoil from looping between two shots; a gun may lack this clip.
  if (const auto shot = clips->State(kFireClip)) shot->wrap = Wrap::Once;
  if (isFirst) co_await Wait::Seconds(GetDelay());
  for (;;) {
    co_await Wait::Seconds(kFireWait);
    clips->Replay(kFireClip);
    if (animator) animator->SetTrigger(kFireTrigger);
    Animate(gunId, skeleton, kFiring);
    Shoot(gunId, firePoint, kShotDrop);
    co_await Wait::Seconds(kRecoilWait);
    Animate(gunId, skeleton, kResting);
  }
}

Routine ZQ_GunSystemPanel::ShotMove(Ref<GameObject> shot, int gunId) {
  nowShotEff = shot;
  // Only the local height ends the flight, so the shot's forward has to point up, which kUpright
  // in PutOnStage sees to. Speed and time step must be above zero, or the loop wouldn't end.
  while (shot->LocalPosition().y < kShotEnd) {
    shot->SetLocalPosition(shot->LocalPosition() + shot->Forward() * (m_fCurSpeed * m_fDeltaTime));
    co_await Wait::Seconds(m_fDeltaTime);
  }
  // From here on ResetCoroutine has no shot to hide, only the net.
  nowShotEff = nullptr;
  shot->SetActive(false);
  const Ref<GameObject> net = GetNet(gunId);
  net->SetPosition(shot->Position());
  net->SetActive(true);
  net->Restart();
  // The net is left standing for HideNetEff; the next shot of this gun moves and restarts the same
  // object.
  nowNetEff = net;
}

// The first shot comes after 3 + 0.8 seconds and leaves right at firePoint, without the drop.
Routine ZQ_GunSystemPanel::ShowGunFire(int gunId, Ref<SkeletonPlayer> skeleton, Ref<GameObject> firePoint,
                                       bool isFirst) {
  if (isFirst) co_await Wait::Seconds(kLongFirstWait);
  for (;;) {
    co_await Wait::Seconds(kFireWait);
    Animate(gunId, skeleton, kFiring);
    Shoot(gunId, firePoint, 0);
    co_await Wait::Seconds(kRecoilWait);
    Animate(gunId, skeleton, kResting);
  }
}

// Has no recoil phase: the first shot comes after 3 + 1 seconds, then one each second.
Routine ZQ_GunSystemPanel::ShowOldGunFire(int gunId, Ref<ClipPlayer> clips, Ref<GameObject> firePoint, bool isFirst) {
  clips->SetEnabled(true);
  if (isFirst) co_await Wait::Seconds(kLongFirstWait);
  for (;;) {
    co_await Wait::Seconds(kOldFireWait);
    clips->Replay(kOldFireClip);
    Shoot(gunId, firePoint, 0);
  }
}

// Doesn't end by itself; the step that starts it keeps the handle and stops it. Each round lasts
// as long as the clip.
Routine ZQ_GunSystemPanel::GunFire(Ref<ClipPlayer> clips, Ref<StateAnimator> animator) {
  for (;;) {
    clips->Replay(kFireClip);
    if (animator) animator->SetTrigger(kFireTrigger);
    co_await Wait::Seconds(clips->Length(kFireClip));
  }
}

Routine ZQ_GunSystemPanel::SplitGunFire(Ref<GameObject> splitGun) {
  std::vector<Ref<ClipPlayer>> barrels;
  if (!splitGun) co_return;
  // Expects each child of splitGun to be a side whose own first child carries the clips.
  for (const Ref<GameObject>& side : splitGun->Children()) barrels.push_back(side->Child(0)->Get<ClipPlayer>());
  for (;;) {
    for (const Ref<ClipPlayer>& barrel : barrels) barrel->Replay(kFireClip);
    co_await Wait::Seconds(kSplitFireWait);
  }
}

// A demonstration goes round from the plain fire by the fury to the split barrels. Each step starts the next.

Routine ZQ_GunSystemPanel::ShowNormalAttack(int gunId, Ref<SkeletonPlayer> skeleton, float firstWait) {
  // A round that starts with a wait of 1 takes nine seconds: three steps, each with one second of
  // waiting and two of show.
  co_await Wait::Seconds(firstWait);
  Animate(gunId, skeleton, kFiring);
  co_await Wait::Seconds(kStepSeconds);
  Animate(gunId, skeleton, kResting);
  // Each following step is kept in B, C or D, so that ResetCoroutine can stop whichever of them is
  // running.
  m_coroutineB = StartRoutine(ShowKuangBaoAttack(gunId, skeleton));
}

Routine ZQ_GunSystemPanel::ShowKuangBaoAttack(int gunId, Ref<SkeletonPlayer> skeleton) {
  co_await Wait::Seconds(kStepWait);
  Animate(gunId, skeleton, kFiring);
  Switch(kuangbao, true);
  co_await Wait::Seconds(kStepSeconds);
  Animate(gunId, skeleton, kResting);
  Switch(kuangbao, false);
  m_coroutineC = StartRoutine(ShowSplitAttack(gunId, skeleton));
}

Routine ZQ_GunSystemPanel::ShowSplitAttack(int gunId, Ref<SkeletonPlayer> skeleton) {
  co_await Wait::Seconds(kStepWait);
  Animate(gunId, skeleton, kFiring);
  Switch(kuangbao, true);
  Switch(splitGun, true);
  if (const Ref<ClipPlayer> clips = splitGun ? splitGun->Get<ClipPlayer>() : nullptr) clips->Replay(kSplitClip);
  // The split barrels take the place of the usual ones, which return when the step ends.
  Switch(gunInfo, false);
  co_await Wait::Seconds(kStepSeconds);
  Switch(kuangbao, false);
  Switch(splitGun, false);
  Switch(gunInfo, true);
  Animate(gunId, skeleton, kResting);
  m_coroutineD = StartRoutine(ShowNormalAttack(gunId, skeleton, kStepWait));
}

Routine ZQ_GunSystemPanel::ShowNewNormalAttack(Ref<ClipPlayer> clips, Ref<StateAnimator> animator, float firstWait) {
  co_await Wait::Seconds(kStepWait);
  Enable(clips, animator, true);
  const RoutineHandle fire = StartRoutine(GunFire(clips, animator));
  co_await Wait::Seconds(kStepSeconds);
  // Stopped before the barrel is frozen, or GunFire would go on replaying the clip through the
  // later steps.
  fire.Stop();
  Enable(clips, animator, false);
  m_coroutineB = StartRoutine(ShowNewKuangBaoAttack(clips, animator, kStepWait));
}

Routine ZQ_GunSystemPanel::ShowNewKuangBaoAttack(Ref<ClipPlayer> clips, Ref<StateAnimator> animator, float firstWait) {
  co_await Wait::Seconds(firstWait);
  Enable(clips, animator, true);
  const RoutineHandle fire = StartRoutine(GunFire(clips, animator));
  Switch(kuangbao, true);
  co_await Wait::Seconds(kStepSeconds);
  fire.Stop();
  Enable(clips, animator, false);
  Switch(kuangbao, false);
  m_coroutineC = StartRoutine(ShowNewSplitAttack(clips, animator, kStepWait));
}

// Leaves the usual barrel frozen, as the step before did, and hides it, while SplitGunFire plays
// the clips of the split barrels.
Routine ZQ_GunSystemPanel::ShowNewSplitAttack(Ref<ClipPlayer> clips, Ref<StateAnimator> animator, float firstWait) {
  co_await Wait::Seconds(firstWait);
  Switch(kuangbao, true);
  Switch(splitGun, true);
  const RoutineHandle fire = StartRoutine(SplitGunFire(splitGun));
  Switch(gunInfo, false);
  co_await Wait::Seconds(kStepSeconds);
  Switch(kuangbao, false);
  Switch(splitGun, false);
  Switch(gunInfo, true);
  fire.Stop();
  m_coroutineD = StartRoutine(ShowNewNormalAttack(clips, animator, 0));
}
