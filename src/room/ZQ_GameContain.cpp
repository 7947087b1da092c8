/*
 * Turns the passing of room time into fixed steps and runs all containers of the room through each
 * of them. The two init methods hand the containers over, `GameStart` sets the clock and lets
 * `Update` begin, and `Update` then calls `Next` for each step that is due. `SkipFrame` calls it
 * directly, without waiting for time to pass.
 */
#include "room/ZQ_GameContain.h"

#include "assets/GameObjectPool.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameMain.h"
#include "room/backgrounds/ZQ_BaseBackGroundManager.h"
#include "room/drops/ZQ_PropContain.h"
#include "room/fish/hits/ZQ_CollisionOperator.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/guns/ZQ_GunBase.h"
#include "room/guns/ZQ_GunContain.h"
#include "room/schedule/ZQ_FishTollGate.h"
#include "room/shots/ZQ_NetContain.h"
#include "room/shots/ZQ_ShotContain.h"
#include "room/skills/support/ZQ_SupportContain.h"

namespace {

constexpr int kFastUpdatesAFrame = 5;
constexpr int kMostStepsAFrame = 4;  // keeps pace at five frames a second

}  // namespace

// Needs a main camera. A driver that is already on it is returned without being made the instance
// again.
ZQ_GameContain& ZQ_GameContain::OfMainCamera() {
  GameObject& carrier = *Camera::Main()->gameObject;
  if (!carrier.Get<ZQ_GameContain>()) SetInstance(carrier.Add<ZQ_GameContain>());
  return *carrier.Get<ZQ_GameContain>();
}

void ZQ_GameContain::Awake() {
  REPLACEABLE(this);
  // The leading colons are needed because the accessor of the same name hides the class inside
  // this one.
  objectPool_ = GameObject::Create("GameObjectPool", gameObject)->Add<::GameObjectPool>();
}

void ZQ_GameContain::OnDestroy() {
  REPLACEABLE(this);
  if (objectPool_) objectPool_->gameObject->Destroy();
  ClearObjectPool();
}

void ZQ_GameContain::InitFishSystem(Ref<ZQ_FishContain> fishContain, Ref<ZQ_FishTollGate> fishTollGate,
                                    Ref<ZQ_SupportContain> supportContain) {
  REPLACEABLE(this, fishContain, fishTollGate, supportContain);
  m_fishContain = fishContain;
  m_fishTollGate = fishTollGate;
  m_supportContain = supportContain;
  // The container is used at once, so it must not be empty here, although completeness is checked
  // only at the start.
  m_fishContain->Init();
  m_gunCamera = ZQ_GameMain::FindCamera("FishGunCamera");
  m_uiCamera = ZQ_GameMain::FindCamera("UICamera");
  // A 3D room draws with the camera itself, other rooms with its child.
  m_fishCamera = ZQ_GameMain::FindCamera(ZQ_GlobalData::Is3DRoom() ? "FishThreeCamera" : "FishThreeCamera/Middle");
  m_mainCamera = ZQ_GameMain::FindCamera("FishMainCamera");
}

void ZQ_GameContain::InitGunSystem(Ref<ZQ_GunContain> gunContain, Ref<ZQ_ShotContain> shotContain,
                                   Ref<ZQ_NetContain> netContain, Ref<ZQ_PropContain> propContain) {
  REPLACEABLE(this, gunContain, shotContain, netContain, propContain);
  m_gunContain = gunContain;
  m_shotContain = shotContain;
  m_netContain = netContain;
  m_propContain = propContain;
  m_shotContain->Init();
  m_netContain->Init();
  m_propContain->Init();
}

// Checked in each frame too, not just at the start, because the driver doesn't own the containers.
bool ZQ_GameContain::HasAllContainers() const {
  return m_fishContain && m_gunContain && m_shotContain && m_netContain && m_fishTollGate && m_propContain &&
         m_supportContain;
}

bool ZQ_GameContain::GameStart() {
  REPLACEABLE(this);
  if (!HasAllContainers()) return false;
  // Time before the start, or before a repeated one, is not made up for.
  m_iLastTime = RoomNowMs();
  m_bStart = true;
  if (!m_collisionOperator) {
    m_collisionOperator =
        std::make_shared<ZQ_CollisionOperator>(m_shotContain, m_fishContain, m_netContain, m_supportContain);
  }
  return true;
}

void ZQ_GameContain::Update() {
  REPLACEABLE(this);
  if (!m_bStart || !HasAllContainers()) return;
  if (GDUtil::GameTableItem()->m_screenStatus == ZQ_GameTableItem::ALL_FISH_LEAVE && m_IsNeedFastUpdate) {
    // These run once a frame rather than once a step, on top of the steps below.
    for (int i = 0; i < kFastUpdatesAFrame; ++i) m_fishContain->FastUpdate();
  }
  const int64_t now = RoomNowMs();
  // The time moves on by one step, not to `now`, so that the steps missed in a stall are made up for, one a frame. A
  // frame that lasts longer than a step takes more, or the fish, which glide in real time, would run ahead of the
  // schedule.
  const int most = std::min(1 + ToInt(Clock::UnscaledDelta() / kRoomStepSeconds), kMostStepsAFrame);
  for (int step = 0; step < most && now - m_iLastTime >= ZQ_GameGlobalParam::FRAME_TIME; ++step) {
    // From 1000, with `now` at 1120, steps fall at 1050 and 1100, and the remaining 20 ms count
    // towards the next one.
    m_iLastTime += ZQ_GameGlobalParam::FRAME_TIME;
    Next();
  }
  OnUpdate();
  // Shots also get the time of each frame, including frames in which no step is due.
  m_shotContain->MonoUpdate(Clock::Delta());
}

// The steps run at once: 20 of them are a second of the room. The clock is then set to now, or
// `Update` would make up for the same time again. Zero runs none but still drops any backlog.
void ZQ_GameContain::SkipFrame(int iSkipFrame) {
  REPLACEABLE(this, iSkipFrame);
  for (int i = 0; i < iSkipFrame; ++i) Next();
  m_iLastTime = RoomNowMs();
}

// Needs all containers, but tests only whether the room has started. Collisions come last, so that
// they are judged after shots, nets and fish have all moved on by the same step.
void ZQ_GameContain::Next() {
  REPLACEABLE(this);
  if (!m_bStart) return;
  m_shotContain->Update();
  m_netContain->Update();
  m_fishContain->Update();
  m_gunContain->Update();
  m_fishTollGate->Update();
  m_propContain->Update();
  m_supportContain->Update();
  if (const auto backgrounds = ZQ_GameMain::Backgrounds()) backgrounds->LogicUpdate();
  m_collisionOperator->UpdateCollisionOperate();
}

// This is the container's own list, not a copy, so it changes as fish come and go.
const std::vector<Ref<IFishEntity>>& ZQ_GameContain::GetFishs() const {
  REPLACEABLE(this);
  return m_fishContain->m_lisFishs;
}

Ref<ZQ_GunBase> ZQ_GameContain::GetGun(int iPos) const {
  REPLACEABLE(this, iPos);
  // The seat test keeps the number within the array.
  return ZQ_GameTableItem::IsRoomSeat(iPos) ? m_gunContain->m_arrGun[iPos] : nullptr;
}

Ref<ZQ_GunBase> ZQ_GameContain::GetMainGun(int iPos) const {
  REPLACEABLE(this, iPos);
  if (!ZQ_GameTableItem::IsRoomSeat(iPos)) return nullptr;
  const Ref<ZQ_GunBase> parked = m_gunContain->m_arrOldBackGun[iPos];
  return parked ? parked : GetGun(iPos);
}

void ZQ_GameContain::GetGunFirePointInfo(int iPos, float& fAngle, Vec3& position) const {
  REPLACEABLE(this, iPos, fAngle, position);
  m_gunContain->GetGunFirePointInfo(iPos, fAngle, position);
}

void ZQ_GameContain::printFish() const {
  REPLACEABLE(this);
  Log::Info("create fish->{}", m_fishContain->fishCreateStr);
}
