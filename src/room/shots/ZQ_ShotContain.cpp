/*
 * Keeps the bullets of all seats in one list and runs them from creation to reuse. Update turns
 * queued records into bullets, gives each a logic step, ages the effects and steps the laser
 * beams; MonoUpdate moves the bullets once a frame. Ended bullets go to idle lists by class, gun
 * and level, where AddShot looks before it makes a new one. The server's word that a bullet has
 * ended may come before its record, so such words are kept until the record arrives.
 */
#include "room/shots/ZQ_ShotContain.h"

#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/HitRecords.h"
#include "room/ZQ_GameContain.h"
#include "room/shots/ZQ_FreezeShotBase.h"
#include "room/shots/ZQ_PenetrateShotBase.h"
#include "room/skills/shots/ZQ_SkillLaserBaseShot.h"
#include "room/skills/shots/ZQ_SkillLaserShot.h"
#include "room/skills/shots/ZQ_SkillLightingShot.h"
#include "room/skills/shots/ZQ_SkillStormShot.h"

namespace {

using Param = ZQ_GameGlobalParam;

constexpr size_t kRecentShots = 21;
// Most early words are in fact late ones, about a bullet that has already ended here. They must be forgotten before
// their id comes round again.
constexpr size_t kMostEarlyWords = 64;

// Types outside the range fly as plain bullets, though SetUpOnce still keeps the record's own type
// for the net.
Param::ShotClassType ClassOf(const ShotGeneralInfo& record) {
  const bool isSpecial = record.shotType >= Param::SHOT_FREEZE && record.shotType <= Param::SHOT_STORM_SKILL;
  return isSpecial ? static_cast<Param::ShotClassType>(record.shotType) : Param::SHOT_NORMAL;
}

// The object made here must fit its class, since AddShot casts to a subclass by the class alone.
std::shared_ptr<ZQ_ShotBase> NewShot(Param::ShotClassType shotClass) {
  if (shotClass == Param::SHOT_FREEZE) return std::make_shared<ZQ_FreezeShotBase>();
  if (shotClass == Param::SHOT_PENETRATE) return std::make_shared<ZQ_PenetrateShotBase>();
  if (shotClass == Param::SHOT_LIGHTING_SKILL) return std::make_shared<ZQ_SkillLightingShot>();
  if (shotClass == Param::SHOT_LASER_SKILL) return std::make_shared<ZQ_SkillLaserShot>();
  if (shotClass == Param::SHOT_STORM_SKILL) return std::make_shared<ZQ_SkillStormShot>();
  return std::make_shared<ZQ_ShotBase>();
}

template <class T>
void AppendWithin(std::vector<T>& list, const T& item, size_t most) {
  // At the limit the oldest entry makes room: with 21 shots kept, the 22nd pushes out the first.
  if (list.size() >= most) list.erase(list.begin());
  list.push_back(item);
}

}  // namespace

ZQ_ShotContain::ZQ_ShotContain() : m_shotContain(GameObject::Create("shotContain")) { REPLACEABLE(this); }

void ZQ_ShotContain::Init() {
  REPLACEABLE(this);
  m_instance = this;
  m_effContainObj = GameObject::Create("effcontain", m_shotContain);
  m_effContainObj->SetActive(false);
}

void ZQ_ShotContain::Update() {
  REPLACEABLE(this);
  // New bullets are made first so that they get a logic step, and free ones their outline, in the
  // same update.
  CreateQueuedShots();
  StepShots();
  AgeEffects();
  CheckLaserBaseShot();
}

void ZQ_ShotContain::CreateQueuedShots() {
  ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  while (const std::shared_ptr<ShotGeneralInfo> record = driver.GetShotGeneral()) {
    // The word is used up here, so it can't swallow a later bullet with the same id and seat. The
    // record goes back to the driver in either case.
    const bool endedAlready = std::erase(m_dicShoutNotGeneralShot, std::pair(record->iShotID, record->iPos)) > 0;
    if (!endedAlready) AddShot(*record);
    driver.ReturnShotGeneral(record);
  }
}

void ZQ_ShotContain::StepShots() {
  m_playerShotNumArr = {};
  m_dicIdleShots.StepAndCollect(m_lisShots, [this](ZQ_ShotBase& shot) -> std::optional<int> {
    shot.UpdateShot();
    if (shot.GetShotStatus() == ZQ_ShotBase::DESTROY) {
      return GetShotIdleKey(shot.GetShotClassType(), shot.GetGunID(), shot.GetShotLevel());
    }
    // A bullet in its countdown still counts for its seat. The check also guards the index.
    if (ZQ_GameTableItem::IsRoomSeat(shot.GetPlayPos())) ++m_playerShotNumArr[shot.GetPlayPos()];
    return std::nullopt;
  });
  tableItem()->m_playerShotNumArr = m_playerShotNumArr;
}

void ZQ_ShotContain::MonoUpdate(float deltaTime) {
  REPLACEABLE(this, deltaTime);
  for (const auto& shot : m_lisShots) shot->UpdateShot(deltaTime);
}

void ZQ_ShotContain::AddShot(const ShotGeneralInfo& shotGeneral) {
  REPLACEABLE(this, shotGeneral);
  const Param::ShotClassType shotClass = ClassOf(shotGeneral);
  // The seat's beam has to exist before the new bullet is given it below.
  if (shotClass == Param::SHOT_LASER_SKILL) OnAddLaserShot(shotGeneral);
  if (shotClass == Param::SHOT_STORM_SKILL) OnAddStormShot(shotGeneral);

  std::shared_ptr<ZQ_ShotBase> shot =
      m_dicIdleShots.Take(GetShotIdleKey(shotClass, shotGeneral.iGunID, shotGeneral.iShotLevel));
  if (!shot) shot = NewShot(shotClass);
  shot->SetShotInfo(shotGeneral, *m_shotContain, shotClass);
  // This includes a bullet that SetShotInfo has already ended; the next step collects it.
  m_lisShots.push_back(shot);
  if (shotClass == Param::SHOT_LASER_SKILL && ZQ_GameTableItem::IsRoomSeat(shotGeneral.iPos)) {
    static_cast<ZQ_SkillLaserShot&>(*shot).SetLaserBaseShot(m_laserBaseShots[shotGeneral.iPos].get());
  }
  AddShotInfoBak({shotGeneral.iShotID, shotGeneral.iShotLevel});
}

int ZQ_ShotContain::GetShotIdleKey(Param::ShotClassType classType, int iGunID, int iShotLv) {
  REPLACEABLE(classType, iGunID, iShotLv);
  return WeaponIdleKey(classType, iGunID, iShotLv);
}

// Counts the list as it stands now, while m_playerShotNumArr is as old as the last step.
int ZQ_ShotContain::GetPlayerShotNum(int iPlayerPos) const {
  REPLACEABLE(this, iPlayerPos);
  return std::ranges::count_if(m_lisShots, [=](const auto& shot) {
    return shot->GetPlayPos() == iPlayerPos && shot->GetShotStatus() != ZQ_ShotBase::DESTROY;
  });
}

void ZQ_ShotContain::AddShotInfoBak(const ShotInfo& info) {
  REPLACEABLE(this, info);
  AppendWithin(m_lisShotsBak, info, kRecentShots);
}

int ZQ_ShotContain::GetShotLevlByID(int iShotID) const {
  REPLACEABLE(this, iShotID);
  const auto found = std::ranges::find(m_lisShotsBak, iShotID, &ShotInfo::m_iShotID);
  return found == m_lisShotsBak.end() ? 0 : found->m_iShotLevl;
}

ZQ_ShotBase* ZQ_ShotContain::FindShot(int shotId, int seat) const {
  for (const auto& shot : m_lisShots) {
    if (shot->GetShotID() == shotId && shot->GetPlayPos() == seat) return shot.get();
  }
  return nullptr;
}

// A word about an unknown bullet is kept for CreateQueuedShots. A locked bullet is only marked; if
// it belongs to another seat, its next Move lets go of the fish and explodes it. A free one is
// told to explode at once, with no fish for its net.
void ZQ_ShotContain::Explosion(int iShotID, int iPos) {
  REPLACEABLE(this, iShotID, iPos);
  ZQ_ShotBase* shot = FindShot(iShotID, iPos);
  if (!shot) return AppendWithin(m_dicShoutNotGeneralShot, {iShotID, iPos}, kMostEarlyWords);
  if (shot->IsLockedShot()) return shot->SetShotDestroyedInServer(true);
  shot->Explosion(nullptr, 0);
}

void ZQ_ShotContain::RemoveShot(int iPos) {
  REPLACEABLE(this, iPos);
  for (const auto& shot : m_lisShots) {
    if (shot->GetPlayPos() == iPos && shot->GetShotStatus() != ZQ_ShotBase::DESTROY) shot->Destroy();
  }
  // Words left over would swallow later bullets from this seat that have the same ids.
  std::erase_if(m_dicShoutNotGeneralShot, [=](const auto& idAndSeat) { return idAndSeat.second == iPos; });
}

void ZQ_ShotContain::ClearSelfShot() {
  REPLACEABLE(this);
  for (const auto& shot : m_lisShots) {
    // A bullet that is already ending is left alone, or it would queue another net.
    if (IsOwnSeat(shot->GetPlayPos()) && shot->GetShotStatus() == ZQ_ShotBase::NORMAL) shot->Explosion(nullptr, 0);
  }
}

void ZQ_ShotContain::OnAddLaserShot(const ShotGeneralInfo& shotGeneral) {
  REPLACEABLE(this, shotGeneral);
  if (!ZQ_GameTableItem::IsRoomSeat(shotGeneral.iPos)) return;
  std::shared_ptr<ZQ_SkillLaserBaseShot>& beam = m_laserBaseShots[shotGeneral.iPos];
  // The beam stays with the seat once made, so later laser shots only pass it their record.
  if (beam) return beam->OnShot(shotGeneral);
  beam = std::make_shared<ZQ_SkillLaserBaseShot>();
  beam->Init(shotGeneral, *m_shotContain);
}

void ZQ_ShotContain::CheckLaserBaseShot() {
  REPLACEABLE(this);
  for (const auto& beam : m_laserBaseShots) {
    if (beam) beam->UpdateShot();
  }
}

void ZQ_ShotContain::LaserBaseShotCollision(const std::vector<ZQ_IBumped*>& bumpedObjs) {
  REPLACEABLE(this, bumpedObjs);
  for (const auto& beam : m_laserBaseShots) {
    if (beam && beam->m_bSelf) beam->CollisionObject(bumpedObjs);
  }
}

void ZQ_ShotContain::OnAddStormShot(const ShotGeneralInfo& shotGeneral) {
  REPLACEABLE(this, shotGeneral);
  if (ZQ_GameTableItem::IsRoomSeat(shotGeneral.iPos)) m_stormShotBombValue[shotGeneral.iPos] = shotGeneral.uiExtraData;
}

uint32_t ZQ_ShotContain::GetStormShotBombValue(int pos) const {
  REPLACEABLE(this, pos);
  return ZQ_GameTableItem::IsRoomSeat(pos) ? m_stormShotBombValue[pos] : 0;
}

void ZQ_ShotContain::OnSpecialShotHitFish(const SpecialShotHitFishDef& hit) {
  REPLACEABLE(this, hit);
  // A field of -25536 stands for id 40000.
  const int shotId = static_cast<uint16_t>(hit.sShotID);  // ids go beyond what the record's signed field holds
  // The cast gives null for an unknown shot as well as for one of another class.
  if (auto* bolt = dynamic_cast<ZQ_SkillLightingShot*>(FindShot(shotId, hit.cPos))) bolt->SetHitFishInfo(hit);
}
