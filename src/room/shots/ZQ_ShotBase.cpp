/*
 * Takes a bullet from its shot record through its flight to its end, and lets the same object
 * serve again for a later record. SetShotInfo builds the model on first use, then finds the
 * shooter and any locked fish before it launches. After that the status governs: a NORMAL bullet
 * moves and is tested for hits, an explosion queues a net and sets SOON_DESTROY, and a countdown
 * in the logic step turns that into DESTROY.
 */
#include "room/shots/ZQ_ShotBase.h"

#include "assets/AssetsUtil.h"
#include "assets/ZQ_GunRes.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "engine/draw/Camera.h"
#include "engine/draw/LineRenderer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/IFishEntity.h"
#include "room/fish/hits/ZQ_FishCollision.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/matches/ZQ_MatchBoardPanel.h"
#include "room/shots/Sights.h"
#include "room/tutorial/Line_NewerGuide.h"

void ZQ_ShotBase::SetShotInfo(const ShotGeneralInfo& shotGeneral, GameObject& parentObj, ShotClassType shotClassType) {
  REPLACEABLE(this, shotGeneral, parentObj, shotClassType);
  if (!m_bInit) SetUpOnce(shotGeneral, parentObj, shotClassType);
  // A locked bullet doesn't project its outline, so points left from an earlier flight beyond an
  // edge would make Antimissile bounce it and drop its lock.
  std::ranges::fill(m_lisCollisionPoint, CollisionPoint{});

  playerNode = tableItem->PlayerAt(shotGeneral.iPos);
  if (!playerNode) return Destroy();

  FindLockedFish(shotGeneral.iLockedMainId, shotGeneral.iLockedSubId);
  // A main id of 0 means no lock. If the locked fish can't be found, the bullet is never launched:
  // the shooter gets the cost back and the countdown ends it.
  if (shotGeneral.iLockedMainId != 0 && !lockedFishBase) {
    SoonDestroy();
    return Refund(shotGeneral.iShotID);
  }
  Launch(shotGeneral);
}

// KeepModels must fill myPlay before it is read here, and gun and level must be set before
// InitShotRes, since GetAssetKey picks the model by them. None of this runs again, so the bullet
// can only be reused for the same class, gun and level.
void ZQ_ShotBase::SetUpOnce(const ShotGeneralInfo& record, GameObject& parent, ShotClassType shotClass) {
  m_fishCamera = ZQ_GameContain::Instance()->m_fishCamera;
  m_gunCamera = ZQ_GameContain::Instance()->m_gunCamera;
  KeepModels();
  m_bChangeRotation = myPlay->IsNeedAdjustPos() && !ZQ_GlobalData::IsSuperRoom() && !ZQ_GlobalData::IsEnergyRoomNewUI();
  m_iShotClassType = shotClass;
  m_iShotType = record.shotType;
  m_iShotLevel = record.iShotLevel;
  m_iGunID = record.iGunID;
  InitShotRes(parent);

  // The corners must be numbered without a gap, as the first missing name ends the search: a model
  // with Collsion0, Collsion1 and Collsion3 gets two points. The first serves as the nose in
  // Antimissile.
  for (const std::string& name : s_collsionStrs) {
    const Ref<GameObject> corner = m_shotObj->Find(name);
    if (!corner) break;
    m_lisCollsion3dPoint.push_back(corner);
  }
  m_lisCollisionPoint.resize(m_lisCollsion3dPoint.size());
  m_bInit = true;
}

void ZQ_ShotBase::KeepModels() {
  globalParam = GDUtil::GameGlobalParam();
  tableItem = GDUtil::GameTableItem();
  myPlay = GDUtil::GamePlayerNode();
}

void ZQ_ShotBase::InitShotRes(GameObject& parentObj) {
  REPLACEABLE(this, parentObj);
  m_key = GetAssetKey();
  m_shotObj = AssetsUtil::Instantiate(m_key, &parentObj);
  m_trails = m_shotObj->GetAllBelow<TrailRenderer>(Search::All);
  m_shotObj->SetLocalScale(Vec3(1));
  if (const Ref<GameObject> picture = m_shotObj->Find("shot")) picture->SetActive(true);
  m_shotHead = m_shotObj->Find("shotHead");
  if (!m_shotHead) m_shotHead = m_shotObj;
  m_shotObj->SetActive(true);
}

std::string ZQ_ShotBase::GetAssetKey() const {
  REPLACEABLE(this);
  return ZQ_GunRes::GetGunShotPath(m_iGunID, m_iShotLevel > 1, false);
}

void ZQ_ShotBase::BeginLife(const ShotGeneralInfo& record) {
  m_iShotID = record.iShotID;
  m_iPos = record.iPos;
  m_iShotStatus = NORMAL;
  m_bSelf = m_iPos == myPlay->m_iTableNumExtra;
  m_insuranceTime =
      m_bSelf ? ZQ_GlobalInfoProfiles::m_iMySelfInsuranceTime : ZQ_GlobalInfoProfiles::m_iOtherInsuranceTime;
}

// BeginLife goes first because it sets m_bSelf. The model is placed before the trails come on, or
// they would draw a streak from where it was parked, and it is turned before InitShotDirction,
// which derives its flags from the heading.
void ZQ_ShotBase::Launch(const ShotGeneralInfo& record) {
  BeginLife(record);
  m_iBetValue = record.iBetValue;
  m_iVirtualPos = record.iVirtualPos;
  m_bDestoryInServer = false;
  m_bHitFish = false;
  m_fCurSpeed = globalParam->m_fMoveSpeed;
  m_bLockShot = record.iLockedMainId != 0;
  if (!m_bSelf) ShareLock(record);

  m_shotObj->SetPosition(record.position);
  Turn(record.fAngle);
  ShowTrails(true);
  InitShotDirction();
}

// What another seat has locked is known only from its shots.
void ZQ_ShotBase::ShareLock(const ShotGeneralInfo& record) {
  // IsGun guards the index into the lock arrays. A record without a lock writes 0 for both ids and
  // so clears what the seat had locked before.
  if (!ZQ_GamePlayerNode::IsGun(m_iVirtualPos)) return;
  playerNode->m_iLockFishMainId[m_iVirtualPos] = record.iLockedMainId;
  playerNode->m_iLockFishSubId[m_iVirtualPos] = m_bLockShot ? record.iLockedSubId : 0;
  if (m_bLockShot) playerNode->m_iLockFishTarget[m_iVirtualPos] = record.iLockedTarget;
}

// Gives back what the shooter's history holds under this shot id, and in match rooms one shot as
// well. The player's own figures are corrected even when there is no HUD to show them.
void ZQ_ShotBase::Refund(int shotId) {
  const Ref<ZQ_UIMediator> hud = ZQ_UIMediator::Instance();
  const auto cost = playerNode->m_dicShotMoneyHistroy.find(shotId);
  if (cost != playerNode->m_dicShotMoneyHistroy.end() && cost->second > 0) {
    playerNode->ListGain(cost->second);
    if (hud) hud->PlayMainPanel()->AddMoney(cost->second, playerNode->m_iDisplayPos);
  }
  if (globalParam->IsMatchRoom()) {
    playerNode->AddMatchShotNum(1);
    if (hud && playerNode == myPlay) hud->MatchBoardPanel()->RefreshMatchShotNum(myPlay->m_iMatchLeftShotNum);
  }
  if (globalParam->IsFreeMatchRoom()) {
    playerNode->AddFreeMatchShotNum(1);
    if (hud) hud->PlayMainPanel()->SetFreeMatchShotNum(playerNode->m_iFreeMatchLeftShotNum, playerNode->m_iDisplayPos);
  }
}

void ZQ_ShotBase::UpdateShot() {
  REPLACEABLE(this);
  if (m_iShotStatus == SOON_DESTROY && --m_curDestroyTime <= 0) Destroy();
  if (m_iShotStatus == NORMAL) ComputeCollisionPoint();
  HandleInsurance();
}

void ZQ_ShotBase::UpdateShot(float deltaTime) {
  REPLACEABLE(this, deltaTime);
  if (m_iShotStatus == NORMAL) Move(deltaTime);
}

void ZQ_ShotBase::HandleInsurance() {
  REPLACEABLE(this);
  // The count goes down whatever the status. From 3, the bullet survives three steps (2, 1, 0) and
  // ends on the fourth; an own one then opens a net without fish, another just vanishes.
  if (--m_insuranceTime >= 0 || m_iShotStatus != NORMAL) return;
  if (!m_bSelf) return Destroy();
  Explosion(nullptr, 0);
}

void ZQ_ShotBase::ComputeCollisionPoint() {
  REPLACEABLE(this);
  if (m_iShotStatus == NORMAL && !m_bLockShot) ProjectOutline();
}

void ZQ_ShotBase::ProjectOutline() {
  for (size_t i = 0; i < m_lisCollisionPoint.size(); ++i) {
    m_lisCollisionPoint[i] = Sights::PixelOf(*m_gunCamera, m_lisCollsion3dPoint.at(i)->Position());
  }
}

bool ZQ_ShotBase::CollisionObject(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, bumpedObjs);
  if (m_iShotStatus != NORMAL) return false;
  // Comes before FindHit because a bounce drops the lock, and FindHit chooses its test by that.
  Antimissile();
  const Ref<IFishEntity> fish = FindHit(bumpedObjs);
  if (!fish) return false;

  // A free bullet must stay where it is until the explosion, because its net opens at its own
  // head; that of a locked one opens at the fish's aim point.
  if (m_bLockShot) MoveOutScreen();
  fish->Hit();
  Explosion(fish, 0);
  return true;
}

Ref<IFishEntity> ZQ_ShotBase::FindHit(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  if (m_bLockShot) return m_bHitFish ? lockedFishBase : nullptr;
  if (!m_bSelf || m_lisCollisionPoint.empty()) return nullptr;
  for (ZQ_IBumped* bumped : bumpedObjs) {
    if (!bumped->CanBeExplosion()) continue;
    if (IFishEntity* fish = TouchedFish(*bumped)) return fish;
  }
  return nullptr;
}

IFishEntity* ZQ_ShotBase::TouchedFish(ZQ_IBumped& bumped) const {
  if (!ZQ_FishCollision::OccurCollision(bumped.GetCollision(), m_lisCollisionPoint, bumped.NeedRound())) return nullptr;
  // A bumped object need not be a fish, since bullets are ZQ_IBumped too; null lets the search go
  // on.
  return dynamic_cast<IFishEntity*>(&bumped);
}

void ZQ_ShotBase::Explosion(Ref<IFishEntity> fishBase, int cutTime) {
  REPLACEABLE(this, fishBase, cutTime);
  if (!playerNode) return;
  const std::shared_ptr<NetGeneralInfo> net = NewNet(ExplosionPoint(fishBase));
  net->netType = m_iShotType;
  net->isNeedRotate = myPlay->IsOppositePosition();
  if (fishBase) {
    AddFish(*net, fishBase->GetFishEntityData());
    Kelvaro::Common::GuidanceSystem::Line_NewerGuide::sActOnFishHit(fishBase);
  }
  ZQ_GameContain::Instance()->AddNetGeneral(net);
  SoonDestroy();
}

Vec3 ZQ_ShotBase::ExplosionPoint(Ref<IFishEntity> fish) const {
  // Fish and bullets are seen through different cameras, so the aim point is carried from one to
  // the other.
  const Ref<GameObject> aim = fish && (m_bLockShot || !m_shotObj) ? AimOn(*fish) : nullptr;
  return aim ? Sights::Carry(aim->Position(), *m_fishCamera, *m_gunCamera) : m_shotHead->Position();
}

std::shared_ptr<NetGeneralInfo> ZQ_ShotBase::NewNet(Vec3 position) const {
  std::shared_ptr<NetGeneralInfo> net = ZQ_GameContain::Instance()->GetIdleNetGeneral();
  net->position = position;
  net->iNetID = m_iShotID;
  net->iPos = m_iPos;
  net->iBetValue = m_iBetValue;
  net->iShotLevel = m_iShotLevel;
  net->iGunID = m_iGunID;
  return net;
}

void ZQ_ShotBase::AddFish(NetGeneralInfo& net, const FishEntityData& fish) {
  net.lisFishMainId.push_back(fish.MainID);
  net.lisFishSubId.push_back(fish.SubID);
  net.lisFishType.push_back(fish.FishID);
}

void ZQ_ShotBase::SoonDestroy() {
  REPLACEABLE(this);
  m_iShotStatus = SOON_DESTROY;
  m_curDestroyTime = m_destroyTime;
}

void ZQ_ShotBase::Destroy() {
  REPLACEABLE(this);
  MoveOutScreen();
  // On this status ZQ_ShotContain::StepShots hands the bullet over for later use.
  m_iShotStatus = DESTROY;
}

void ZQ_ShotBase::MoveOutScreen() {
  REPLACEABLE(this);
  ShowTrails(false);
  if (m_shotObj) m_shotObj->SetPosition(ZQ_GameContain::s_vecOutScreen);
}

void ZQ_ShotBase::ShowTrails(bool bShow) {
  REPLACEABLE(this, bShow);
  for (const Ref<TrailRenderer>& trail : m_trails) {
    trail->SetEnabled(bShow);
    trail->Clear();
  }
}
