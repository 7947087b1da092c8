/*
 * Keeps the guns of four seats and decides which one gets each call. Calls for a seat normally go
 * to its slot in `m_arrGun`. When a seat is split, its normal gun is parked in `m_arrOldBackGun`
 * and the split control takes that place, so callers needn't know the difference. A mine or a silo
 * lives beside them in `m_arrSpeGun`, hides them and goes again some time after its throw.
 * `AddGun` has to come first for a seat, since the other operations return when the slot is empty.
 * `Update` then drives the guns, the life of special guns and the countdown of a pause.
 */
#include "room/guns/ZQ_GunContain.h"

#include <limits>

#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Log.h"
#include "engine/input/BoxCollider.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/GunStatusKinds.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/guns/FishLock.h"
#include "room/guns/ZQ_SplitControl.h"
#include "room/skills/support/Launchers.h"

namespace {

constexpr int kSeats = ZQ_GameTableItem::kSeats;
constexpr int kSpecialGunLifeMs = 1500;  // after its last throw
// Subtracting this from the clock gives a hugely negative age, so the life check in `Update` can't
// remove a silo that is still waiting for its throw.
constexpr int64_t kNotThrown = std::numeric_limits<int64_t>::max();
constexpr int kLeanDegrees = 20;
constexpr Vec3 kHBREffectOffset{0, -10, 0};
const std::string kHBREffect = "eff_HBR_arround_prefab";

bool IsSeat(int seat) { return ZQ_GameTableItem::IsRoomSeat(seat); }
bool IsLockingOn() { return room::Me().bContainLockFishStatus(); }

// Every reference to it reads as empty afterwards, so a gun that is in two slots is destroyed once.
void Dismantle(ZQ_GunBase* gun) {
  // Null is allowed, because callers pass whatever they took out of a slot, and the slot may have
  // been empty.
  if (!gun) return;
  gun->Destroy();
  gun->DestroyComponent();
}

Ref<IFishLock> LockStrategyOfRoom() {
  if (ZQ_GlobalData::IsCaiShenRoom()) return LockFishByType::Current();
  return LockOnTheHighestGoldValueFish::Current();
}

}  // namespace

ZQ_GunContain::ZQ_GunContain()
    : m_gunContain(GameObject::Create("gunContain")),
      m_gunPool(GameObject::Create("gunPool", m_gunContain)),
      m_gunShotClickArea(GameObject::Create("gunShotClickArea", m_gunContain)) {
  m_Instance = this;
  m_gunShotClickArea->SetLocalPosition({0, kGunHeight, 0});
  m_gunShotClickArea->SetLocalScale(Vec3(2));
  // Flat in y, and doubled by the scale above: 13 by 10 becomes 26 by 20, which reaches well past
  // the gun places at 4.8 and 5 from the middle.
  m_gunShotClickArea->Add<BoxCollider>()->size = {13, 0, 10};
  REPLACEABLE(this);
}

void ZQ_GunContain::AdjustGunPos() {
  REPLACEABLE();
  // The places are static and outlive a room, so a row left by an earlier call is reset before the
  // early return for double-side rooms.
  m_arrGunPos = kCorners;
  if (ZQ_GlobalData::IsDoubleSideRoom()) return;
  const float spacing = ZQ_GlobalData::GetScreenDistance() * distanceRatio;
  // All four guns share the bottom row, centred on x = 0. With a screen distance of 200 the
  // spacing is 3.2, and the places are at -4.8, -1.6, 1.6 and 4.8.
  for (int place = 0; place < kSeats; ++place) m_arrGunPos[place] = {(place - 1.5f) * spacing, kGunHeight, -5};
}

Vec3 ZQ_GunContain::GetAttackedPos(int iDisplayPos) {
  REPLACEABLE(iDisplayPos);
  // The own seat picks the table and the display position the entry. `at` throws for a position
  // outside 0 to 3, so callers must pass a valid one.
  return (room::OwnSeat() < 2 ? m_arrGunAttackedPosDown : m_arrGunAttackedPosUp).at(iDisplayPos);
}

// Holders are made on first use and stay when the gun is removed, so the next gun of the seat
// reuses the same one. A number that is no seat gets the common root, which is why callers can
// dereference the result without a check.
Ref<GameObject> ZQ_GunContain::GetPlayerGunBaseByPos(int iPos) {
  REPLACEABLE(this, iPos);
  if (!IsSeat(iPos)) return m_gunContain;
  Ref<GameObject>& holder = m_playerGunBase[iPos];
  if (!holder) holder = GameObject::Create(fmt::format("playerGun_{}", iPos), m_gunContain);
  return holder;
}

Ref<ZQ_GunBase> ZQ_GunContain::GunAt(int seat) const { return IsSeat(seat) ? m_arrGun[seat] : nullptr; }

Ref<ZQ_GunBase> ZQ_GunContain::OwnGun() const { return GunAt(room::OwnSeat()); }

Ref<ZQ_GunBase> ZQ_GunContain::OwnSplitOrActiveGun() const {
  const int seat = room::OwnSeat();
  if (IsSeat(seat) && m_arrSplitGun[seat]) return m_arrSplitGun[seat];
  return GunAt(seat);
}

// The seat's gun, or all three of a split one: for the calls that a split gun's controller doesn't pass on.
std::vector<Ref<ZQ_GunBase>> ZQ_GunContain::AllGunsAt(int seat) const {
  if (!GunAt(seat)) return {};
  return m_arrGun[seat]->gameObject->GetAll<ZQ_GunBase>();
}

// For what belongs to the seat's own gun, such as its base and its fire point: during a split
// these are asked of the parked gun and not of the control.
Ref<ZQ_GunBase> ZQ_GunContain::SeatGun(int seat) const { return IsSplit(seat) ? m_arrOldBackGun[seat] : GunAt(seat); }

// A filled split slot proves nothing, as the control stays there after a split has ended. Only
// being the active gun counts, and `GunAt` first rules out two empty slots comparing as equal.
bool ZQ_GunContain::IsSplit(int seat) const { return GunAt(seat) && m_arrGun[seat].Get() == m_arrSplitGun[seat].Get(); }

void ZQ_GunContain::Update() {
  REPLACEABLE(this);
  for (int seat = 0; seat < kSeats; ++seat) {
    // A gun thrown at 10000 still stands at 11500 and goes on the first step after that. The slot
    // is tested first, so an old time of a seat without a special gun has no effect.
    if (m_arrSpeGun[seat] && RoomNowMs() - m_speGunTime[seat] > kSpecialGunLifeMs) ChangeToNormalGun(seat);
    if (m_arrGun[seat]) m_arrGun[seat]->UpdateGun();
  }
  // Without this return, every step would end in `SetPauseFire(false)` and undo a pause that was
  // set directly, without the timer.
  if (!IsPauseShot()) return;
  m_fPauseShotTime -= kRoomStepSeconds;
  if (!IsPauseShot()) SetPauseFire(false);
}

void ZQ_GunContain::AddGun(int iBetValue, bool bSelf, int iPos, int iDisplayPos) {
  REPLACEABLE(this, iBetValue, bSelf, iPos, iDisplayPos);
  if (!IsSeat(iPos)) return;
  // Takes away a split control and a special gun as well, so the new gun starts with the seat's
  // slots empty.
  if (m_arrGun[iPos]) RemoveGun(iPos);
  GameObject& holder = *GetPlayerGunBaseByPos(iPos);
  const Ref<ZQ_AdvanceGun> gun = holder.Add<ZQ_AdvanceGun>();
  gun->SetFishLockHandler(LockStrategyOfRoom());
  gun->Init(iBetValue, bSelf, iPos, iDisplayPos, holder);
  gun->SetAssetGunPool(m_gunPool);
  m_arrGun[iPos] = gun;
}

void ZQ_GunContain::RemoveGun(int iPos) {
  REPLACEABLE(this, iPos);
  if (!IsSeat(iPos)) return;
  // Must run while the ordinary guns still exist, since it makes them visible again after dropping
  // the special one.
  ChangeToNormalGun(iPos);
  for (auto* slots : {&m_arrOldBackGun, &m_arrGun}) Dismantle(std::exchange((*slots)[iPos], nullptr));
  // During a split this is the gun just destroyed through `m_arrGun`; the reference then reads as
  // empty and nothing happens. Otherwise it is the disabled control of an earlier split, which has
  // to go too.
  Dismantle(std::exchange(m_arrSplitGun[iPos], nullptr));
}

void ZQ_GunContain::ChangeGun(int iPos, bool bRocketShot) {
  REPLACEABLE(this, iPos, bRocketShot);
  if (IsSplit(iPos)) return Split(iPos, m_arrSplitGun[iPos]->m_iShowGunNum);  // each of its guns takes the new barrel
  if (const auto gun = GunAt(iPos)) gun->ReInitGunBody(bRocketShot);
}

void ZQ_GunContain::ChangeGunBase(int iPos) {
  REPLACEABLE(this, iPos);
  if (const auto gun = SeatGun(iPos)) gun->ReInitGunBase();
}

void ZQ_GunContain::ChangeBet(int iPos) {
  REPLACEABLE(this, iPos);
  if (const auto gun = GunAt(iPos)) gun->ChangeBet();
}

void ZQ_GunContain::ReRotation(int iPos) {
  REPLACEABLE(this, iPos);
  if (const auto gun = GunAt(iPos)) gun->ReRotation();
}

void ZQ_GunContain::ChangeSeat(int iPos, int iDisplayPos) {
  REPLACEABLE(this, iPos, iDisplayPos);
  if (const auto gun = GunAt(iPos)) gun->ChangeSeat(iDisplayPos);
}

void ZQ_GunContain::AddGunStatus(int iPos, int iStatus) {
  REPLACEABLE(this, iPos, iStatus);
  if (!GunAt(iPos)) return;
  // Split before adding the status, so that the status reaches the control, which is the active
  // gun by then. The triple status gives three guns, the other split statuses two.
  if (gun_status::IsSplit(iStatus)) Split(iPos, iStatus == ZQ_GameGlobalParam::GUNBASE_TRIBLESHOT_STATUS ? 3 : 2);
  m_arrGun[iPos]->AddStatus(iStatus);
}

void ZQ_GunContain::RemoveGunStatus(int iPos, int iStatus, int isTimeOut) {
  REPLACEABLE(this, iPos, iStatus, isTimeOut);
  if (!GunAt(iPos)) return;
  // The reverse of `AddGunStatus`: the normal gun is put back first and is then the one to lose
  // the status. If it can't be put back, the active gun is unchanged and still not null.
  if (gun_status::IsSplit(iStatus)) ChangeSplitGunToNormalGun(iPos);
  m_arrGun[iPos]->RemoveStatus(iStatus, isTimeOut);
}

void ZQ_GunContain::Split(int seat, int guns) {
  const Ref<ZQ_GamePlayerNode> player = GDUtil::GameTableItem()->PlayerAt(seat);
  // Bet and display position come from the table's player, so without a player the seat keeps its
  // present gun.
  if (player)
    ChangeNormalToSplitGun(player->m_iCurBetValue, seat == room::OwnSeat(), seat, player->m_iDisplayPos, guns);
}

void ZQ_GunContain::ChangeNormalToSplitGun(int iBetValue, bool bSelf, int iPos, int iDisplayPos, int iGunNum) {
  REPLACEABLE(this, iBetValue, bSelf, iPos, iDisplayPos, iGunNum);
  if (!GunAt(iPos)) return;
  GameObject& holder = *GetPlayerGunBaseByPos(iPos);
  Ref<ZQ_SplitControl>& control = m_arrSplitGun[iPos];
  if (!control) control = holder.Add<ZQ_SplitControl>();
  // A reused control was disabled when the last split ended.
  control->SetEnabled(true);
  // A second status may come while the first one runs; the gun that is parked stays the seat's own.
  if (!IsSplit(iPos)) m_arrOldBackGun[iPos] = m_arrGun[iPos];
  control->SetNormalGun(m_arrOldBackGun[iPos].As<ZQ_AdvanceGun>());
  control->SetGunNum(iGunNum);
  control->Init(iBetValue, bSelf, iPos, iDisplayPos, holder);
  control->ResetFishLockHandler();
  control->SetAssetGunPool(m_gunPool);
  // Has to follow the `IsSplit` test above. Set earlier, the control would already count as
  // active, and the normal gun would never be parked.
  m_arrGun[iPos] = control;
  control->Show();
}

void ZQ_GunContain::ChangeSplitGunToNormalGun(int iPos) {
  REPLACEABLE(this, iPos);
  const Ref<ZQ_SplitControl> control = IsSeat(iPos) ? m_arrSplitGun[iPos] : nullptr;
  if (!control) return Log::Error("Split gun is null");
  const Ref<ZQ_GamePlayerNode> seat = GDUtil::GameTableItem()->PlayerAt(iPos);
  // Tested before anything is changed, so a call that can't finish leaves the seat as it was. The
  // parked slot is empty once a split has ended, which makes a repeated call harmless.
  if (!seat || !m_arrGun[iPos] || !m_arrOldBackGun[iPos]) return;
  control->Hide();
  control->ResetFishLockHandler();
  control->SetEnabled(false);
  // Emptying the parked slot and refilling the active one ends the split for `IsSplit`, though the
  // control remains in its own slot for the next time.
  const Ref<ZQ_GunBase> gun = m_arrGun[iPos] = std::exchange(m_arrOldBackGun[iPos], nullptr);
  // The bet or the display position may have changed while this gun was parked, so it is set up
  // again from the player's current values.
  gun->Init(seat->m_iCurBetValue, iPos == room::OwnSeat(), iPos, seat->m_iDisplayPos, *GetPlayerGunBaseByPos(iPos));
  gun->Show();
}

// Ends a special gun only. A split stays as it is, and the split control is then the gun that is
// shown again.
void ZQ_GunContain::ChangeToNormalGun(int iPos) {
  REPLACEABLE(this, iPos);
  if (!IsSeat(iPos) || !m_arrSpeGun[iPos]) return;
  Dismantle(std::exchange(m_arrSpeGun[iPos], nullptr));
  ShowGunsAt(iPos, true);
  if (m_arrGun[iPos]) m_arrGun[iPos]->Show();
  m_arrBSpeGun[iPos] = false;
}

// They stay enabled meanwhile, since the own one also moves the nuke's aim.
void ZQ_GunContain::ShowGunsAt(int seat, bool shown) {
  for (const Ref<ZQ_GunBase>& gun : AllGunsAt(seat)) {
    if (gun->m_selfGunContain) gun->m_selfGunContain->SetActive(shown);
  }
}

void ZQ_GunContain::RaiseSilo(int seat) {
  const Ref<ZQ_GunBase> gun = GunAt(seat);
  if (!gun || !ZQ_GameTableItem::IsRoomSeat(gun->m_iDisplayPos)) return;
  // An earlier special gun is dismantled first; overwriting its slot would leave it on the holder.
  // This also shows the ordinary guns, so they can be hidden only afterwards.
  ChangeToNormalGun(seat);
  GameObject& holder = *GetPlayerGunBaseByPos(seat);
  const Ref<ZQ_Nuclear> silo = holder.Add<ZQ_Nuclear>();
  silo->Init(0, seat == room::OwnSeat(), seat, gun->m_iDisplayPos, holder);
  m_arrSpeGun[seat] = silo;
  m_arrBSpeGun[seat] = true;
  m_speGunTime[seat] = kNotThrown;
  ShowGunsAt(seat, false);
}

// Gives the seat's special gun, if it has one.
Ref<ZQ_GunBase> ZQ_GunContain::NoteThrow(int seat) {
  if (!IsSeat(seat)) return nullptr;
  // Starts the time after which `Update` takes the special gun away. For a seat without one the
  // stamp is never looked at.
  m_speGunTime[seat] = RoomNowMs();
  return m_arrSpeGun[seat];
}

void ZQ_GunContain::ThrowMine(int iPos) {
  REPLACEABLE(this, iPos);
  const Ref<ZQ_Mine> mine = NoteThrow(iPos).As<ZQ_Mine>();
  if (!mine) return;
  mine->DestroyGunBody();
  mine->PlayAni();
}

void ZQ_GunContain::ThrowNuclear(int iPos) {
  REPLACEABLE(this, iPos);
  if (const auto silo = NoteThrow(iPos).As<ZQ_Nuclear>()) silo->DestroyGunBody();
}

void ZQ_GunContain::GunShot(int iPos, bool bSpe, int iVirtualPos) {
  REPLACEABLE(this, iPos, bSpe, iVirtualPos);
  if (!IsSeat(iPos)) return Log::Error("a shot of no seat: {}, special {}, gun {}", iPos, bSpe, iVirtualPos);
  const bool isOwnFreeze = bSpe && iPos == room::OwnSeat();  // whose card has been used up
  if (!m_arrGun[iPos] || (IsPauseShot() && !isOwnFreeze)) return;
  m_arrGun[iPos]->Fire(bSpe, iVirtualPos);
  // Listeners hear only of shots that were passed to a gun; one held back by a pause has returned
  // above.
  OnGunShot(iPos, bSpe, iVirtualPos);
}

// Tells the active guns only and leaves the timer alone. A direct call with true therefore doesn't
// make `IsPauseShot` true, and `GunShot` isn't held back by it.
void ZQ_GunContain::SetPauseFire(bool bPause) {
  REPLACEABLE(this, bPause);
  for (const Ref<ZQ_GunBase>& gun : m_arrGun) {
    if (gun) gun->SetPauseFire(bPause);
  }
}

void ZQ_GunContain::PauseSelfShot(float seconds) {
  REPLACEABLE(this, seconds);
  // Replaces the time left and doesn't add to it: with 3 seconds left, a call with 1 leaves 1.
  // Zero or less ends a running pause at once.
  m_fPauseShotTime = seconds;
  // Asks the timer instead of passing true, since nothing would ever lift a pause of no time.
  SetPauseFire(IsPauseShot());
}

bool ZQ_GunContain::IsPauseShot() const {
  REPLACEABLE(this);
  return m_fPauseShotTime > 0;
}

void ZQ_GunContain::StopAutoFire(int iPos) {
  REPLACEABLE(this, iPos);
  for (const Ref<ZQ_GunBase>& gun : AllGunsAt(iPos)) gun->CancelArtificalFire();
}

void ZQ_GunContain::GetGunFirePointInfo(int iPos, float& fAngle, Vec3& position) const {
  REPLACEABLE(this, iPos, fAngle, position);
  // Without a gun both outputs keep the caller's values, so they should be initialised before the
  // call.
  if (const auto gun = SeatGun(iPos)) gun->GetGunFirePointInfo(fAngle, position);
}

void ZQ_GunContain::AttackDirectly(Vec3 target) {
  REPLACEABLE(this, target);
  const Ref<ZQ_GunBase> gun = OwnGun();
  if (!gun || IsLockingOn() || GDUtil::GameTableItem()->m_bIsInFastMatchReadyStatus) return;
  // Has to come before the attack, so that the very first shot already flies at the new angle.
  if (room::Me().iTotalShotNum == 0) LeanToMiddle();
  gun->AttackWitoutClick(target);
}

// Nobody has aimed the own gun yet. Straight up, its bullets would pass a boss that is alone in the sea.
void ZQ_GunContain::LeanToMiddle() {
  // The caller has checked that there is an own gun. During a split the parked gun is never empty,
  // so this dereference holds in both cases.
  const ZQ_GunBase& gun = *SeatGun(room::OwnSeat());
  const bool facesDown = gun.IsNeedChangeRotation();
  // Straight ahead is 0, or 180 for a gun that faces down. Any other angle means that the gun has
  // been turned already, and it is left alone.
  if (gun.m_aimRocketAngle() != (facesDown ? 180 : 0)) return;
  const bool standsRight = gun.m_gunPos.x > 0;
  // Turns towards the middle. At x = 4.8 a gun facing up turns left; one facing down at the same x
  // turns right, because its sides are swapped.
  OwnGun()->GunRotation(standsRight != facesDown, kLeanDegrees);
}

void ZQ_GunContain::NewerGuiderFire(Vec3 target) {
  REPLACEABLE(this, target);
  const Ref<ZQ_GunBase> gun = OwnGun();
  if (gun && GDUtil::GameTableItem()->m_bNewerGuiding) gun->NewerGuideFire(target);
}

void ZQ_GunContain::GunRotation(bool bLeft, int iDegrees) {
  REPLACEABLE(this, bLeft, iDegrees);
  const Ref<ZQ_GunBase> gun = OwnGun();
  if (gun && !IsLockingOn()) gun->GunRotation(bLeft, iDegrees);
}

void ZQ_GunContain::SelfMoneyBroken() {
  REPLACEABLE(this);
  if (const auto gun = OwnSplitOrActiveGun()) gun->SelfMoneyBroken();
}

void ZQ_GunContain::Cancel3DAutoFire() {
  REPLACEABLE(this);
  if (const auto gun = OwnSplitOrActiveGun()) gun->Auto3DGunFire(false);
}

void ZQ_GunContain::CancelAutoFire() {
  REPLACEABLE(this);
  for (const Ref<ZQ_GunBase>& gun : AllGunsAt(room::OwnSeat())) gun->CancelAttSkeleton();
}

void ZQ_GunContain::OnHBRStart(int iPos) {
  REPLACEABLE(this, iPos);
  ChangeHBR(iPos, true);
}

void ZQ_GunContain::OnHBREnd(int iPos) {
  REPLACEABLE(this, iPos);
  ChangeHBR(iPos, false);
}

void ZQ_GunContain::ChangeHBR(int seat, bool running) {
  // Both the start and the end come through here, so the own split gun renews its lock handler
  // each time.
  if (seat == room::OwnSeat() && IsSplit(seat)) m_arrSplitGun[seat]->ResetFishLockHandler();
  SetHBRGunEffShowState(seat, running);
}

void ZQ_GunContain::SetHBRGunEffShowState(int iPos, bool bShow) {
  REPLACEABLE(this, iPos, bShow);
  if (!ZQ_GlobalData::IsCaiShenRoom() || !IsSeat(iPos)) return;
  ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  Ref<GameObject>& effect = m_HBRArroundEff[iPos];
  // Returned before another is taken, so a second start doesn't lose the first effect, and an end
  // without a start finds the slot empty and does nothing.
  if (effect) driver.ReturnGameObject(kHBREffect, effect);
  effect = bShow ? driver.GetGameObject(kHBREffect) : nullptr;
  if (!effect) return;
  effect->SetParent(GetPlayerGunBaseByPos(iPos), Keep::Local);
  effect->SetLocalPosition(m_arrGunPos[iPos] + kHBREffectOffset);
  effect->SetActive(true);
}
