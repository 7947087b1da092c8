/*
 * Keeps one side barrel beside the main gun: the base class builds it, it is made unreal, and it
 * is then shifted to the left or right of its seat. SetSplitLeft has to come first, since Init
 * names the container and RefushGunPos picks its direction by that side. Statuses are kept as bare
 * keys with null effects, added one by one or copied from another gun.
 */
#include "room/guns/ZQ_SplitGun.h"

#include <fmt/format.h>

#include "engine/reflect/Replaceable.h"
#include "models/room/GunStatusKinds.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"

namespace {

constexpr Vec3 kRightShift{0.35f, 0, 0};

void MoveBy(GameObject& object, Vec3 shift) { object.SetLocalPosition(object.LocalPosition() + shift); }

}  // namespace

void ZQ_SplitGun::SetSplitLeft(bool bLeft) {
  REPLACEABLE(this, bLeft);
  m_bLeftSplit = bLeft;
  m_iVirtualPos = bLeft ? kLeftGun : kRightGun;
}

void ZQ_SplitGun::Init(int iBetValue, bool bSelf, int iPos, int iDisplayPos, GameObject& parentObj) {
  REPLACEABLE(this, iBetValue, bSelf, iPos, iDisplayPos, parentObj);
  ZQ_AdvanceGun::Init(iBetValue, bSelf, iPos, iDisplayPos, parentObj);
  SetUnreal(true, false);
  m_selfGunContain->name = fmt::format("Gun_{}_{}", iPos, m_bLeftSplit ? "Left" : "Right");
}

void ZQ_SplitGun::InitGunExtraRes() { REPLACEABLE(this); }

void ZQ_SplitGun::Hide() {
  REPLACEABLE(this);
  ZQ_GunBase::Hide();
  if (m_bSelf) {
    m_fishBase = nullptr;
    SaveLock();
  }
  m_dicStatus.clear();
}

void ZQ_SplitGun::CopyGunStatus(const ZQ_AdvanceGun& gun) {
  REPLACEABLE(this, gun);
  TurnTo(gun.m_aimRocketAngle());
  for (const auto& [status, effect] : gun.GetGunStatus()) {
    // This only adds: a status that this gun already has stays, even if the other gun lacks it.
    if (!m_dicStatus.contains(status)) m_dicStatus.Add(status, nullptr);
  }
}

void ZQ_SplitGun::AddStatus(int iStatus) {
  REPLACEABLE(this, iStatus);
  if (Enabled()) SetUnreal(true, false);
  if (!m_dicStatus.contains(iStatus)) m_dicStatus.Add(iStatus, nullptr);
  if (!gun_status::IsSplit(iStatus) && (globalParam()->bLockFishStatus(iStatus) || (m_bSelf && !room::Me().bShot()))) {
    CancelAutoFire();
    RestartPress(HoldsPress());
  }
  CheckSelf3dGunWhenChangeStatus(iStatus, true);
}

void ZQ_SplitGun::RemoveStatus(int iStatus, int isTimeOut) {
  REPLACEABLE(this, iStatus, isTimeOut);
  if (!m_dicStatus.contains(iStatus)) return;
  m_dicStatus.erase(iStatus);
  CheckSelf3dGunWhenChangeStatus(iStatus, false);
}

void ZQ_SplitGun::DesplaySeatPos(int iDisplayPos) {
  REPLACEABLE(this, iDisplayPos);
  ZQ_GunBase::DesplaySeatPos(iDisplayPos);
  // Placing the gun has shown its base, which a side gun doesn't have.
  if (m_gunBaseBody) m_gunBaseBody->SetActive(false);
  RefushGunPos();
}

void ZQ_SplitGun::RefushGunPos() {
  REPLACEABLE(this);
  if (!m_gunBody || !m_gunBaseBody) return;
  // The shift is added to the present place, so each call moves the parts by another 0.83. It
  // belongs right after the base class has placed the gun.
  const Vec3 shift = m_bLeftSplit ? -_vOffset : _vOffset;
  MoveBy(*m_gunBaseBody, shift);
  MoveBy(BarrelMount(), shift);
  // Both positions start out equal, so dispersion changes nothing until one is set apart.
  // SetDispersion then copies the new place into m_gunPos, which would otherwise keep the old one.
  m_orginPos = m_offsetPos = m_gunBody->Position();
  SetDispersion(m_bDispersion);
}

void ZQ_SplitGun::SetDispersion(bool bDispersion) {
  REPLACEABLE(this, bDispersion);
  m_bDispersion = bDispersion;
  m_gunPos = bDispersion ? m_offsetPos : m_orginPos;
}

void ZQ_SplitGun::SetRight() {
  REPLACEABLE(this);
  // The flag lets repeated calls move the container only once, so that SetCent's opposite shift
  // brings it back.
  if (!std::exchange(m_bRight, true)) MoveBy(*m_selfGunContain, kRightShift);
}

void ZQ_SplitGun::SetCent() {
  REPLACEABLE(this);
  if (std::exchange(m_bRight, false)) MoveBy(*m_selfGunContain, -kRightShift);
}
