/*
 * Handles a bullet that goes on through fish until it has hit `hitCount` of them.
 * `CollisionObject` takes at most one new fish a call: the earlier ones open a virtual net through
 * `VirtualExplosion`, and the last ends the bullet through `Explosion`, whose net carries them
 * all. `m_lisHitFish` and `passed_` grow together, the first to recognise a fish already hit, the
 * second to report it.
 */
#include "room/shots/ZQ_PenetrateShotBase.h"

#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "models/room/FishSocket.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/HitRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/ZQ_DropPanel.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

constexpr float kMarkerReach = 60;  // pixels
constexpr float kWireUnits = 100;   // to one of the world

// Two decimals survive: 1.234 becomes 123. Sixteen bits reach to about 327 units on either side of
// zero.
int16_t ToWire(float coordinate) { return static_cast<int16_t>(ToInt(coordinate * kWireUnits)); }

}  // namespace

void ZQ_PenetrateShotBase::SetShotInfo(const ShotGeneralInfo& shotGeneral, GameObject& parentObj,
                                       ShotClassType shotClassType) {
  REPLACEABLE(this, shotGeneral, parentObj, shotClassType);
  ZQ_ShotBase::SetShotInfo(shotGeneral, parentObj, shotClassType);
  hitCount = shotGeneral.iPenetrateNum;
  firedAt_ = {shotGeneral.iLockedMainId, shotGeneral.iLockedSubId};
  m_lisHitFish.clear();
  passed_.clear();
}

bool ZQ_PenetrateShotBase::CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, bumpedObjs);
  if (m_iShotStatus != NORMAL) return false;
  // Stands before the test for an own bullet, so it runs for other players' bullets too, though
  // these hit nothing here.
  Antimissile();
  if (m_lisCollisionPoint.empty() || !m_bSelf) return false;
  if (m_bLockShot) {
    if (FollowLock()) return false;
    ProjectOutline();
  }

  IFishEntity* fish = FirstNewFish(bumpedObjs);
  if (!fish) return false;
  fish->Hit();
  m_lisHitFish.push_back(fish);
  passed_.push_back(fish->GetFishEntityData());
  // The new fish is already counted. With a `hitCount` of 3, two fish are passed and the third
  // ends the bullet; with 1 or less, the first does.
  if (std::ssize(m_lisHitFish) >= hitCount) {
    Explosion(fish, 0);
    return true;
  }
  VirtualExplosion(fish);
  // Having passed a fish, the bullet is free to hit whichever it touches next.
  m_bLockShot = false;
  return false;
}

// A locked shot passes over every fish until it is near the one that it is locked on. True on the way there.
bool ZQ_PenetrateShotBase::FollowLock() {
  if (m_bHitFish) ComeBackAtAim();
  const Lock lock = ShootersLock();
  // When the shooter has changed targets since firing, the bullet drops its lock and can hit any
  // fish from this call on.
  if (lock.mainId != firedAt_.mainId || lock.subId != firedAt_.subId) m_bLockShot = false;
  return m_bLockShot && !IsNearItsMarker();
}

bool ZQ_PenetrateShotBase::IsNearItsMarker() {
  const Ref<UISprite> marker = ZQ_UIMediator::Instance()->DropPanel()->m_aimFishs.at(m_iVirtualPos);
  m_aimPos = ZQ_GameContain::Instance()->m_uiCamera->WorldToScreenPoint(marker->gameObject->Position());
  m_selfPos = m_gunCamera->WorldToScreenPoint(m_shotObj->Position());
  // Marker and bullet belong to different cameras, so they are compared as screen points, with the
  // depth left out.
  return glm::distance(Vec2(m_aimPos), Vec2(m_selfPos)) <= kMarkerReach;
}

IFishEntity* ZQ_PenetrateShotBase::FirstNewFish(const std::vector<ZQ_IBumped*>& bumpedObjs) const {
  for (ZQ_IBumped* bumped : bumpedObjs) {
    IFishEntity* fish = TouchedFish(*bumped);
    // The bullet may overlap the same fish for several calls, and without this search it would use
    // up its hits on that one.
    if (fish && std::ranges::find(m_lisHitFish, fish, &Ref<IFishEntity>::Get) == m_lisHitFish.end()) return fish;
  }
  return nullptr;
}

// The way flown in one frame, level with the ground plane: an angle of 0 points along z, and 90
// along x.
Vec3 ZQ_PenetrateShotBase::FlightOfFrame() const {
  const float heading = glm::radians(m_fSelfAngle);
  return Vec3(std::sin(heading), 0, std::cos(heading)) * (m_fCurSpeed * Clock::Delta());
}

void ZQ_PenetrateShotBase::VirtualExplosion(Ref<IFishEntity> fishBase) {
  REPLACEABLE(this, fishBase);
  const Vec3 place = m_shotObj->Position() + FlightOfFrame();
  const VirtualNet request{.cMsgType = ZQ_GameUdpMsgType::UDP_VIRTUAL_NET_REQ_RES,
                           .cPos = static_cast<uint8_t>(myPlay->m_iTableNumExtra),
                           .usNetX = ToWire(place.x),
                           .usNetY = ToWire(place.y),
                           .usNetZ = ToWire(place.z)};
  room::Send(request.cMsgType, request);

  // Placed from the rounded numbers of the message and not from `place`, so this net stands
  // exactly where the sent one does.
  const std::shared_ptr<NetGeneralInfo> net = NewNet(Vec3(request.usNetX, request.usNetY, request.usNetZ) / kWireUnits);
  net->iNetID = -1;
  net->netClassType = ZQ_GameGlobalParam::NET_VIRTUAL;
  net->iBetValue = myPlay->m_iCurBetValue;
  ZQ_GameContain::Instance()->AddNetGeneral(net);
}

void ZQ_PenetrateShotBase::Explosion(Ref<IFishEntity> fishBase, int cutTime) {
  REPLACEABLE(this, fishBase, cutTime);
  // `fishBase` may be null, and the net then opens a full frame's flight ahead. For a fish close
  // to the guns it is half of that.
  const bool nearTheGuns = fishBase && globalParam->IsloseToGunFish(fishBase->GetFishEntityData().FishID);
  const std::shared_ptr<NetGeneralInfo> net =
      NewNet(m_shotObj->Position() + FlightOfFrame() * (nearTheGuns ? 0.5f : 1));
  // Includes the fish that ended the bullet, as `CollisionObject` adds it before calling this.
  for (const FishEntityData& fish : passed_) AddFish(*net, fish);
  ZQ_GameContain::Instance()->AddNetGeneral(net);
  SoonDestroy();
}
