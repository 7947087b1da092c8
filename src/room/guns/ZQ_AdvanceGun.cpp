/*
 * Manages which look a gun shows and how its barrel sits. InitGunInfo finds the normal look and
 * its phantoms, SetUnreal switches between them, and SetRight and SetCent shift the barrel mount.
 * One gun type also has a clip player with a standby and a fire clip, bound in InitAniComponent
 * and driven by timers that hand over from one clip to the other. Looks must be found before they
 * are switched, so InitGunInfo precedes SetUnreal wherever both are called.
 */
#include "room/guns/ZQ_AdvanceGun.h"

#include "engine/core/Log.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "room/guns/ZQ_GunContain.h"

namespace {

constexpr int kSpecialFireGun = 1408;
constexpr int kNestedLookGun = 1413;  // keeps its looks below "body"
constexpr Vec3 kRightShift{0.3f, 0, 0};

// The times of the special-fire gun's effects, in seconds.
constexpr double kFirstSparkle = 3.2;
constexpr double kSparkleInterval = 4.825;
constexpr double kStandbyDelay = 0.15;

// Accepts null, so callers can pass looks that this gun doesn't have.
void Switch(GameObject* object, bool on) {
  if (object) object->SetActive(on);
}

Ref<GameObject> Below(const GameObject* parent, std::string_view path) { return parent ? parent->Find(path) : nullptr; }

}  // namespace

void ZQ_AdvanceGun::Init(int iBetValue, bool bSelf, int iPos, int iDisplayPos, GameObject& parentObj) {
  REPLACEABLE(this, iBetValue, bSelf, iPos, iDisplayPos, parentObj);
  ZQ_GunBase::Init(iBetValue, bSelf, iPos, iDisplayPos, parentObj);
  m_bPauseFire = ZQ_GunContain::m_Instance->IsPauseShot();
  InitGunInfo();
  SetUnreal(false, false);
  SetCent();
}

void ZQ_AdvanceGun::DestroyGunRes() {
  REPLACEABLE(this);
  // Back to the normal look while the objects are still there, before the base class lets go of
  // them.
  SetUnreal(false, false);
  ZQ_GunBase::DestroyGunRes();
}

void ZQ_AdvanceGun::ReInitGunBody(bool bRocketShot) {
  REPLACEABLE(this, bRocketShot);
  ZQ_GunBase::ReInitGunBody(bRocketShot);
  InitGunInfo();
  SetUnreal(false, false);
}

void ZQ_AdvanceGun::AddStatus(int iStatus) {
  REPLACEABLE(this, iStatus);
  ZQ_GunBase::AddStatus(iStatus);
  const Ref<GameObject>* effect = m_dicStatus.Find(iStatus);
  if (!m_bRight || !effect || !*effect) return;
  // SetRight does nothing while m_bRight is set, so SetCent has to clear it first. The pair takes
  // 0.3 off x and adds it again.
  SetCent();
  SetRight();
}

void ZQ_AdvanceGun::InitGunInfo() {
  REPLACEABLE(this);
  const bool nested = m_iLastGunType == kNestedLookGun;
  m_gunInfo1 = Below(m_gunInfo, nested ? "body/gunInfo_1" : "gunInfo_1");
  m_gunInfo2 = Below(m_gunInfo, nested ? "body/gunInfo_2" : "gunInfo_2");
  // The nested gun has no extended phantom.
  m_gunInfo3 = nested ? nullptr : Below(m_gunInfo, "gunInfo_3");
  if (nested && !m_gunInfo1) Log::Info("Init Gun Info gunInfo1 is null");
  if (nested && !m_gunInfo2) Log::Info("Init Gun Info gunInfo2 is null");
  BindSkeleton();
  if (m_gunInfo1) m_pSpecialGunAni = m_gunInfo1->Find<StateAnimator>("gun1");
  if (m_gunBody && Is3DGun()) m_pAnimator = m_gunBody->GetBelow<StateAnimator>(Search::All);
  Switch(m_gunInfo2, false);
  Switch(m_gunInfo3, false);
}

void ZQ_AdvanceGun::BindSkeleton() {
  GunInfo* gun = CurrentGunInfo();
  if (!gun) return;
  Ref<GameObject> figure = Below(m_gunInfo1, gun->m_skeletonTransPath);
  // Some figures sit one level deeper, so the second path is tried only when the first finds
  // nothing.
  if (!figure) figure = Below(m_gunInfo1, "paoshen/gunInfo_1/" + gun->m_skeletonTransPath);
  if (!figure) return;
  gun->m_skeleton_main = figure->Get<SkeletonPlayer>();
  if (gun->m_skeleton_main) {
    gun->m_bIsAttPlay = false;
    gun->m_lastPlayShot = 0;
  }
  gun->m_gunInfo_main = m_gunInfo1;
  gun->m_gunInfo_clone = m_gunInfo2;
}

bool ZQ_AdvanceGun::IsSpecialFireAni() const {
  REPLACEABLE(this);
  return m_iLastGunType == kSpecialFireGun;
}

void ZQ_AdvanceGun::InitAniComponent() {
  REPLACEABLE(this);
  ZQ_GunBase::InitAniComponent();
  // For other gun types the figure is null, which also clears the clip player and both effects.
  const Ref<GameObject> figure =
      IsSpecialFireAni() ? Below(m_gunBody, "gun_scale/gunInfo_plane/gunInfo_1/gunInfo_plane_child") : nullptr;
  m_pSpecialAniInfo = figure ? figure->Get<ClipPlayer>() : nullptr;
  m_specialEff = Below(figure, "special_eff");
  m_specialEff2 = Below(figure, "special_eff_2");
  if (!m_pSpecialAniInfo) return;
  // Replaces what InitGunInfo found, so that SetUnreal and PlayGunActionTake work on the look that
  // holds this clip player.
  m_gunInfo1 = figure->Parent();
  Switch(m_specialEff, false);
  Switch(m_specialEff2, false);
  // The attack lasts as long as the fire clip, counted in steps.
  m_iAttackTime = StepsOf(m_pSpecialAniInfo->Length("fire"));
  m_iCurAttackTime = 0;
  PlayStandbyAni();
}

void ZQ_AdvanceGun::PlayStandbyAni() {
  REPLACEABLE(this);
  // Both timers are cancelled first, so that calling this again never leaves two sparkle cycles
  // running. Counted from the start of standby, sparkles come at 3.2, 8.025 and 12.85 seconds, and
  // so on until a shot cancels them.
  CancelLater(&ZQ_AdvanceGun::PlayStandbyAni);
  CancelLater(&ZQ_AdvanceGun::ShowSpecialEff);
  if (!m_pSpecialAniInfo) return;
  m_pSpecialAniInfo->Play("standby");
  Repeat(&ZQ_AdvanceGun::ShowSpecialEff, kFirstSparkle, kSparkleInterval);
}

void ZQ_AdvanceGun::ShowSpecialEff() {
  REPLACEABLE(this);
  if (m_specialEff) m_specialEff->Restart();
}

void ZQ_AdvanceGun::PlayGunActionTake() {
  REPLACEABLE(this);
  if (!IsSpecialFireAni() || !m_pSpecialAniInfo) return ZQ_GunBase::PlayGunActionTake();
  CancelLater(&ZQ_AdvanceGun::ShowSpecialEff);
  // While the phantom hides the normal look, the fire clip would play unseen, so the ordinary
  // recoil is played instead.
  if (!m_gunInfo1->ActiveSelf()) {
    if (m_pAniInfo) m_pAniInfo->Play(kRecoilClip);
    return;
  }
  m_pSpecialAniInfo->Play("fire");
  if (m_specialEff2) m_specialEff2->Restart();
  // Standby follows 0.15 seconds after the last shot; quicker fire keeps putting it off.
  Reschedule(&ZQ_AdvanceGun::PlayStandbyAni, kStandbyDelay);
}

void ZQ_AdvanceGun::SetUnreal(bool bUnreal, bool bExtended) {
  REPLACEABLE(this, bUnreal, bExtended);
  Switch(m_gunInfo1, !bUnreal);
  if (bUnreal) {
    // bExtended matters only here. Going back hides both phantoms, so that caller needn't know
    // which one was shown.
    Switch(bExtended ? m_gunInfo3 : m_gunInfo2, true);
  } else {
    Switch(m_gunInfo2, false);
    Switch(m_gunInfo3, false);
  }
  Switch(Below(m_gunBaseBody, "gunBase_1"), !bUnreal);
  Switch(Below(m_gunBaseBody, "gunBase_2"), bUnreal);
  if (m_iVirtualPos != kMainGun) Switch(m_gunBaseBody, false);
}

// m_bRight keeps the shift from adding up: without it, two calls would move the mount by 0.6.
// SetCent takes off exactly what was added here, relative to wherever the mount is by then.
void ZQ_AdvanceGun::SetRight() {
  REPLACEABLE(this);
  if (m_bRight || !m_gunBody) return;
  BarrelMount().SetLocalPosition(BarrelMount().LocalPosition() + kRightShift);
  m_bRight = true;
}

void ZQ_AdvanceGun::SetCent() {
  REPLACEABLE(this);
  if (!m_bRight || !m_gunBody) return;
  BarrelMount().SetLocalPosition(BarrelMount().LocalPosition() - kRightShift);
  m_bRight = false;
}
