/*
 * Lets a bullet strike one fish, jumps from there to others nearby, and opens a lightning net on
 * them. For an own or locked bullet, CollisionObject finds the first fish, BeginExplosion draws
 * the rest, and EndExplosion makes the net and sends the chain out. Another seat's bullet without
 * a lock picks no fish: SetHitFishInfo stores the chain that came for it, and Explosion builds the
 * net from that. The stored chain and the list of fish must be empty at each new start.
 */
#include "room/skills/shots/ZQ_SkillLightingShot.h"

#include "assets/ZQ_GunRes.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/draw/Camera.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "models/room/FishSocket.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/ZQ_DropPanel.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/shots/Sights.h"

namespace {

constexpr float kNearEnough = 60;  // pixels from its aim, for a locked bullet
constexpr float kNetLift = 0.1f;

Ref<GameObject> AimOf(IFishEntity& fish) {
  const Ref<IFishAutoFireInfo> points = Sights::AimPointsOf(fish);
  return points ? points->GetAutoFireTrans() : nullptr;
}

}  // namespace

void ZQ_SkillLightingShot::SetShotInfo(const ShotGeneralInfo& shotGeneral, GameObject& parentObj,
                                       ShotClassType shotClassType) {
  REPLACEABLE(this, shotGeneral, parentObj, shotClassType);
  ZQ_ShotBase::SetShotInfo(shotGeneral, parentObj, shotClassType);
  m_lisNetFish.clear();
  m_hitFishInfo.reset();
}

std::string ZQ_SkillLightingShot::GetAssetKey() const {
  REPLACEABLE(this);
  return ZQ_GunRes::GetGunShotPath(m_iGunID, m_iShotLevel > 1, true);
}

void ZQ_SkillLightingShot::SetHitFishInfo(const SpecialShotHitFishDef& hitInfo) {
  REPLACEABLE(this, hitInfo);
  // Own and locked bullets find their fish here, and a relayed chain would add a second set to
  // their net.
  if (!m_bSelf && !m_bLockShot) m_hitFishInfo = hitInfo;
}

bool ZQ_SkillLightingShot::CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, bumpedObjs);
  if (m_iShotStatus != NORMAL) return false;
  Antimissile();
  if (!m_bSelf && !m_bLockShot) {
    // Until it is told to end, the bullet just flies on. The net then holds the relayed chain, or
    // no fish if none came.
    if (m_iInitFishMainId != 0 && m_bDestoryInServer) Explosion(nullptr, 0);
    return false;
  }
  if (m_lisCollisionPoint.empty()) return false;
  if (m_bLockShot && KeepsFirstLock()) return CollideWithLockedFish(bumpedObjs);

  // A bullet that lost its fish goes on in the same step as an ordinary one and strikes the first
  // fish that it touches.
  m_bLockShot = false;
  for (ZQ_IBumped* bumped : bumpedObjs) {
    IFishEntity* fish = TouchedFish(*bumped);
    if (!fish) continue;
    fish->Hit();
    BeginExplosion(fish, bumpedObjs);
    return true;
  }
  return false;
}

bool ZQ_SkillLightingShot::CollideWithLockedFish(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  // LockedAimOnScreen reads the locked fish of another seat's bullet without a check, so it must
  // exist by then.
  if (!m_bSelf && !lockedFishBase) return false;
  const std::optional<Vec3> aim = LockedAimOnScreen();
  if (aim) m_aimPos = *aim;
  // Either sign is enough. With the aim at (400, 300) and the bullet at (430, 340) the distance is
  // 50, under the 60 allowed; without an aim only the hit flag counts.
  if (!m_bHitFish && !(aim && glm::distance(m_aimPos, m_selfPos) < kNearEnough)) return false;

  Ref<IFishEntity> head;
  for (ZQ_IBumped* bumped : bumpedObjs) {
    auto* fish = dynamic_cast<IFishEntity*>(bumped);
    if (!head && fish && CheckIsLockedFish(*fish, m_iInitFishMainId, m_iInitFishSubId)) head = fish;
  }
  if (head) head->Hit();
  // The locked fish may be missing from the list, and then the net opens with no fish.
  BeginExplosion(head, bumpedObjs);
  return true;
}

// An own bullet goes by its gun's lock marker.
std::optional<Vec3> ZQ_SkillLightingShot::LockedAimOnScreen() const {
  // Both ways end in screen pixels, through the camera that shows the fish or the one that shows
  // the marker, so the result can be compared with `m_selfPos`.
  if (!m_bSelf) {
    const Ref<GameObject> aim = AimOn(*lockedFishBase);
    return aim ? std::optional(m_fishCamera->WorldToScreenPoint(aim->Position())) : std::nullopt;
  }
  const Ref<ZQ_UIMediator> hud = ZQ_UIMediator::Instance();
  // Checked first because the number is the index into the three markers below.
  if (!hud || !ZQ_GamePlayerNode::IsGun(m_iVirtualPos)) return std::nullopt;
  const ZQ_DropPanel& drops = *hud->DropPanel();
  const auto marker = std::array{drops.aimFish0, drops.aimFish1, drops.aimFish2}[m_iVirtualPos];
  if (!marker) return std::nullopt;
  return ZQ_GameContain::Instance()->m_uiCamera->WorldToScreenPoint(marker->gameObject->Position());
}

void ZQ_SkillLightingShot::BeginExplosion(Ref<IFishEntity> beginFish, const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, beginFish, bumpedObjs);
  if (!beginFish) return EndExplosion();
  m_lisNetFish.push_back(beginFish);
  // The reach is measured once, from the first fish, so the chain can't wander off from fish to
  // fish.
  std::vector<Ref<IFishEntity>> inReach = FishInReach(*beginFish, bumpedObjs);
  for (int jump = 0; jump < MAX_EXTRA_NET_FISH_NUM && !inReach.empty(); ++jump) {
    // A struck fish leaves the candidates, so none is struck twice: with six in reach the first
    // draw is from 0 to 5, the next from 0 to 4. Fewer candidates than jumps make a shorter chain.
    const auto struck = inReach.begin() + Random::Range(0, static_cast<int>(inReach.size()));
    (*struck)->Hit();
    m_lisNetFish.push_back(*struck);
    inReach.erase(struck);
  }
  EndExplosion();
}

// The search ends at the first fish that has no aim point.
std::vector<Ref<IFishEntity>> ZQ_SkillLightingShot::FishInReach(IFishEntity& head,
                                                                const std::vector<ZQ_IBumped*>& bumpedObjs) const {
  const Ref<GameObject> headsAim = AimOf(head);
  if (!headsAim) return {};
  const Vec3 centre = m_fishCamera->WorldToScreenPoint(headsAim->Position());
  const FishEntityData headsData = head.GetFishEntityData();
  std::vector<Ref<IFishEntity>> inReach;
  for (ZQ_IBumped* bumped : bumpedObjs) {
    auto* fish = dynamic_cast<IFishEntity*>(bumped);
    // The first fish is already in the chain and would be at distance 0 from itself, so it is left
    // out by its ids.
    if (!fish || CheckIsLockedFish(*fish, headsData.MainID, headsData.SubID) || !Sights::IsInPlay(fish->Status()))
      continue;
    const Ref<GameObject> aim = AimOf(*fish);
    if (!aim) break;
    const Vec3 place = m_fishCamera->WorldToScreenPoint(aim->Position());
    if (glm::distance(place, centre) <= MAX_LIGHTING_DISTANCE) inReach.push_back(fish);
  }
  return inReach;
}

void ZQ_SkillLightingShot::EndExplosion() {
  REPLACEABLE(this);
  // Without a fish there is no chain to share, only a net to show.
  if (m_lisNetFish.empty()) return Explosion(nullptr, 0);
  // Only steering keeps `m_selfPos` up to date.
  const Vec3 place = m_bLockShot ? m_gunCamera->ScreenToWorldPoint(m_selfPos) : m_shotObj->Position();
  const std::shared_ptr<NetGeneralInfo> net = NewLightningNet(place, m_lisNetFish.front());
  for (const Ref<IFishEntity>& fish : m_lisNetFish) AddFish(*net, fish->GetFishEntityData());
  ZQ_GameContain::Instance()->AddNetGeneral(net);
  ShareChain();
  SoonDestroy();
}

void ZQ_SkillLightingShot::ShareChain() const {
  SpecialShotHitFishDef chain{.cPos = static_cast<uint8_t>(m_iPos), .sShotID = static_cast<int16_t>(m_iShotID)};
  for (size_t i = 0; i < m_lisNetFish.size(); ++i) {
    const FishEntityData fish = m_lisNetFish[i]->GetFishEntityData();
    // The order is that of the chain, the first fish in front, and the receiving net draws its
    // lines in that order. A chain longer than the record would make `at` throw.
    chain.iMainIDs.at(i) = fish.MainID;
    chain.iSubIDs.at(i) = fish.SubID;
  }
  room::Send(ZQ_GameUdpMsgType::UDP_SPECIAL_SHOT_HIT_FISH, chain);
}

void ZQ_SkillLightingShot::Explosion(Ref<IFishEntity> fishBase, int cutTime) {
  REPLACEABLE(this, fishBase, cutTime);
  // One that has reached its aim is parked far away, where its net's points would lose their precision.
  const Vec3 place = m_bHitFish ? m_gunCamera->ScreenToWorldPoint(m_selfPos) : m_shotObj->Position();
  const std::shared_ptr<NetGeneralInfo> net = NewLightningNet(place, fishBase);
  if (fishBase) AddFish(*net, fishBase->GetFishEntityData());
  // Without a relayed chain the loop doesn't run. Ids of 0 are unused places; a fish that is gone
  // still goes in, and the net skips it when drawing.
  for (size_t i = 0; m_hitFishInfo && i < m_hitFishInfo->iMainIDs.size(); ++i) {
    if (m_hitFishInfo->iMainIDs[i] == 0) continue;
    net->lisFishMainId.push_back(m_hitFishInfo->iMainIDs[i]);
    net->lisFishSubId.push_back(m_hitFishInfo->iSubIDs[i]);
  }
  ZQ_GameContain::Instance()->AddNetGeneral(net);
  SoonDestroy();
}

// It lies a frame's flight ahead of the bullet.
std::shared_ptr<NetGeneralInfo> ZQ_SkillLightingShot::NewLightningNet(Vec3 bulletPlace, Ref<IFishEntity> head) const {
  const bool isNearGun = head && globalParam->IsloseToGunFish(head->GetFishEntityData().FishID);
  // At a speed of 600 and a frame of 0.02 s the net lies 12 ahead, or 6 for a fish that counts as
  // close to the gun.
  const float ahead = m_fCurSpeed * Clock::Delta() / (isNearGun ? 2 : 1);
  const float heading = glm::radians(m_fSelfAngle);
  std::shared_ptr<NetGeneralInfo> net =
      NewNet(bulletPlace + Vec3(std::sin(heading) * ahead, kNetLift, std::cos(heading) * ahead));
  net->netClassType = ZQ_GameGlobalParam::NET_LIGHTING_SKILL;
  net->netType = m_iShotType;
  return net;
}
