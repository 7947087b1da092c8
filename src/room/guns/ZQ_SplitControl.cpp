/*
 * Runs a main gun and two side guns as if they were one. The main gun is handed in and stays the
 * seat's own, while `Init` creates the side guns the first time and reuses them later. All three
 * share one `MultiTouch`, and a press held by one of them is passed to the others whenever guns
 * join or leave. `Show`, `Hide` and `ChangeSeat` use the side guns without checking them, so
 * `Init` must have succeeded first. With two guns, the main and left ones are shifted to stand
 * evenly, and `Hide` centres them again.
 */
#include "room/guns/ZQ_SplitControl.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/guns/FishLock.h"
#include "room/input/MultiTouch.h"

// Skips guns that don't exist yet, so calls passed on before `Init` reach just the main gun, if it
// is set.
template <class Visit>
void ZQ_SplitControl::ForEachGun(Visit visit) {
  if (m_normalGun) visit(*m_normalGun);
  if (m_leftGun) visit(*m_leftGun);
  if (m_rightGun) visit(*m_rightGun);
}

void ZQ_SplitControl::SetNormalGun(Ref<ZQ_AdvanceGun> gun) {
  REPLACEABLE(this, gun);
  m_normalGun = gun;
}

void ZQ_SplitControl::SetGunNum(int iGunNum) {
  REPLACEABLE(this, iGunNum);
  m_iShowGunNum = iGunNum;
}

void ZQ_SplitControl::Init(int iBetValue, bool bSelf, int iPos, int iDisplayPos, GameObject& parentObj) {
  REPLACEABLE(this, iBetValue, bSelf, iPos, iDisplayPos, parentObj);
  if (!m_normalGun) return Log::Error("normalGun is not exists");
  m_bSelf = bSelf;
  m_iPos = iPos;
  m_iDisplayPos = iDisplayPos;
  ShiftBack();  // one split may follow another without a break

  // The main gun comes first because the side guns copy its status when they are set up.
  m_normalGun->Init(iBetValue, bSelf, iPos, iDisplayPos, parentObj);
  m_normalGun->CurGunStatus(NORMAL);
  m_normalGun->m_selfGunContain->name = fmt::format("Gun_{}_Main", iPos);
  m_normalGun->SetUnreal(true, IsMainSplitUnReal());
  SetUpSideGun(m_leftGun, true, iBetValue, parentObj);
  SetUpSideGun(m_rightGun, false, iBetValue, parentObj);

  // Made anew each time, since it is sized by the number of guns shown, which may differ from the
  // last skill.
  m_multiTouch = std::make_shared<MultiTouch>(m_iShowGunNum);
  if (ShowsTwo()) {
    m_rightGun->Hide();
    m_leftGun->SetRight();
    m_normalGun->SetRight();
  }
  ForEachGun([&](ZQ_AdvanceGun& gun) {
    gun.m_inputControl = m_multiTouch;
    gun.CancelAutoFire();
  });
  // Comes last: it needs the side guns in place and the shared input assigned, so that a press
  // already held keeps firing from every gun.
  SharePress();
}

// The side is told once, on creation. The number of guns is set before each `Init`, because a kept
// gun may return in a split of another size.
void ZQ_SplitControl::SetUpSideGun(Ref<ZQ_SplitGun>& gun, bool left, int bet, GameObject& parent) {
  if (!gun) {
    gun = parent.Add<ZQ_SplitGun>();
    gun->SetSplitLeft(left);
  }
  gun->showNum = m_iShowGunNum;
  gun->Init(bet, m_bSelf, m_iPos, m_iDisplayPos, parent);
  gun->CurGunStatus(NORMAL);
  gun->CopyGunStatus(*m_normalGun);
}

// True if the first equipped weapon is the energy room's gun; with nothing equipped it is false.
bool ZQ_SplitControl::IsMainSplitUnReal() {
  REPLACEABLE(this);
  const auto& weapons = room::Me().m_equipmentWeapons;
  return !weapons.empty() && weapons.front().sPropID == EnergyRoomGunId();
}

// Gives each of the own guns its rule for choosing a fish; other players' guns are left alone.
// Outside the CaiShen room all take the richest fish. Inside it, with three guns and `g_iHBRState`
// 0, main and left lock by type and the right takes the richest. With two guns the left takes the
// richest instead. From state 1 on, the left goes for the lowest value, whatever the number. Aims
// are reset only in that room.
void ZQ_SplitControl::ResetFishLockHandler() {
  REPLACEABLE(this);
  if (!m_bSelf || !m_normalGun) return;
  const Ref<IFishLock> richest = LockOnTheHighestGoldValueFish::Current();
  if (!ZQ_GlobalData::IsCaiShenRoom()) return ForEachGun([&](ZQ_AdvanceGun& gun) { gun.SetFishLockHandler(richest); });

  const Ref<IFishLock> byType = LockFishByType::Current();
  m_normalGun->SetFishLockHandler(byType);
  if (ZQ_GlobalData::g_iHBRState >= 1) {
    m_leftGun->SetFishLockHandler(LockOnTheLowestGoldValueFish::Current());
  } else {
    m_leftGun->SetFishLockHandler(ShowsTwo() ? richest : byType);
  }
  m_rightGun->SetFishLockHandler(ShowsTwo() ? nullptr : richest);  // of two, it is the hidden one
  ForEachGun([](ZQ_AdvanceGun& gun) { gun.ResetAim(); });
}

void ZQ_SplitControl::Show() {
  REPLACEABLE(this);
  m_normalGun->Show();
  ShowChildGun();
}

void ZQ_SplitControl::ShowChildGun() {
  REPLACEABLE(this);
  if (ShowsTwo()) return m_leftGun->ShowGun();
  m_leftGun->Show();
  m_rightGun->Show();
}

// Asks all guns before it tells any, since restarting a press may change what a gun answers. If
// only the left gun holds one, all three go on with it; a gun that isn't enabled doesn't count.
void ZQ_SplitControl::SharePress() {
  bool held = false;
  ForEachGun([&](const ZQ_AdvanceGun& gun) { held |= gun.Enabled() && gun.HoldsPress(); });
  ForEachGun([&](ZQ_AdvanceGun& gun) { gun.RestartPress(held); });
}

void ZQ_SplitControl::Hide() {
  REPLACEABLE(this);
  CancelAllLater();
  // Before the side guns hide, as a press held by one of them would otherwise be lost to the main
  // gun.
  SharePress();
  m_leftGun->Hide();
  m_rightGun->Hide();
  m_normalGun->SetUnreal(false, false);
  ShiftBack();
}

// `Init` calls this before the left gun exists, hence the check. The right gun is never shifted,
// only hidden, so it needs no centring.
void ZQ_SplitControl::ShiftBack() {
  if (m_leftGun) m_leftGun->SetCent();
  m_normalGun->SetCent();
}

void ZQ_SplitControl::Destroy() {
  REPLACEABLE(this);
  ForEachGun([](ZQ_AdvanceGun& gun) {
    gun.Destroy();
    gun.DestroyComponent();
  });
}

void ZQ_SplitControl::ChangeSeat(int iDisplayPos) {
  REPLACEABLE(this, iDisplayPos);
  m_iDisplayPos = iDisplayPos;
  m_normalGun->ChangeSeat(iDisplayPos);
  m_leftGun->ChangeSeat(iDisplayPos);
  if (!ShowsTwo()) return m_rightGun->ChangeSeat(iDisplayPos);
  m_rightGun->Hide();
  // The main gun has just been placed for the new seat, so the old mark is cleared and the shift
  // is made afresh.
  m_normalGun->m_bRight = false;
  m_normalGun->SetRight();
}

// Only the main gun plays the effect, but none of them fires until `m_fDelayTime` has passed and
// `PlayChangeEffOver` lifts the pause.
void ZQ_SplitControl::PlaySpareEff(int iSpareNum) {
  REPLACEABLE(this, iSpareNum);
  m_normalGun->PlaySpareEff(iSpareNum);
  SetChanging(true);
  Later(&ZQ_SplitControl::PlayChangeEffOver, m_fDelayTime);
}

void ZQ_SplitControl::PlayChangeEffOver() {
  REPLACEABLE(this);
  SetChanging(false);
}

void ZQ_SplitControl::SetChanging(bool changing) {
  m_status = changing ? SPLIT : NORMAL;
  ForEachGun([&](ZQ_AdvanceGun& gun) { gun.CurGunStatus(m_status); });
  SetPauseFire(changing);
  Log::Info("ZQ_SplitControl m_bPauseFire {}", changing ? "True" : "False");
}

void ZQ_SplitControl::Update() { REPLACEABLE(this); }

// Each barrel is fired by its own call: only a gun whose virtual position matches responds, and an
// unknown position fires nothing.
void ZQ_SplitControl::Fire(bool bSpe, int iVirtualPos) {
  REPLACEABLE(this, bSpe, iVirtualPos);
  ForEachGun([&](ZQ_AdvanceGun& gun) {
    if (gun.m_iVirtualPos == iVirtualPos) gun.Fire(bSpe, iVirtualPos);
  });
}

void ZQ_SplitControl::SetAssetGunPool(Ref<GameObject> pool) {
  REPLACEABLE(this, pool);
  ForEachGun([&](ZQ_AdvanceGun& gun) { gun.SetAssetGunPool(pool); });
}

void ZQ_SplitControl::UpdateGun() {
  REPLACEABLE(this);
  ForEachGun([](ZQ_AdvanceGun& gun) { gun.UpdateGun(); });
}

void ZQ_SplitControl::AddStatus(int iStatus) {
  REPLACEABLE(this, iStatus);
  ForEachGun([&](ZQ_AdvanceGun& gun) { gun.AddStatus(iStatus); });
}

void ZQ_SplitControl::RemoveStatus(int iStatus, int isTimeOut) {
  REPLACEABLE(this, iStatus, isTimeOut);
  ForEachGun([&](ZQ_AdvanceGun& gun) { gun.RemoveStatus(iStatus, isTimeOut); });
  // When a lock ends, a press still held has to start anew in every gun, not just in the one that
  // took it.
  if (globalParam()->bLockFishStatus(iStatus)) SharePress();
}

void ZQ_SplitControl::SelfMoneyBroken() {
  REPLACEABLE(this);
  ForEachGun([](ZQ_AdvanceGun& gun) { gun.SelfMoneyBroken(); });
}

void ZQ_SplitControl::Auto3DGunFire(bool bOn) {
  REPLACEABLE(this, bOn);
  ForEachGun([&](ZQ_AdvanceGun& gun) { gun.Auto3DGunFire(bOn); });
}

void ZQ_SplitControl::ChangeBet() {
  REPLACEABLE(this);
  ForEachGun([](ZQ_AdvanceGun& gun) { gun.ChangeBet(); });
}

void ZQ_SplitControl::SetPauseFire(bool bPause) {
  REPLACEABLE(this, bPause);
  ForEachGun([&](ZQ_AdvanceGun& gun) { gun.SetPauseFire(bPause); });
}

// With two guns the hidden right one must not shoot, so guns that aren't enabled are passed over.
void ZQ_SplitControl::AttackWitoutClick(Vec3 target) {
  REPLACEABLE(this, target);
  ForEachGun([&](ZQ_AdvanceGun& gun) {
    if (gun.Enabled()) gun.AttackWitoutClick(target);
  });
}

void ZQ_SplitControl::GunRotation(bool bLeft, int iDegrees) {
  REPLACEABLE(this, bLeft, iDegrees);
  ForEachGun([&](ZQ_AdvanceGun& gun) {
    if (gun.Enabled()) gun.GunRotation(bLeft, iDegrees);
  });
}
