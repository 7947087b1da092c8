/*
 * Moves a shot that waits in front of its gun and then crosses the room in one straight sweep.
 * Move counts the time and turns the slow drift into the sweep, while ComputeCollisionPoint
 * watches for the far edge. Once the shot is past it, Explosion gathers candidate fish and sends
 * them to the server in one message. No hit is decided here, since the message only lists ids.
 */
#include "room/skills/shots/ZQ_SkillStormShot.h"

#include "assets/ZQ_GunRes.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Layers.h"
#include "models/room/FishSocket.h"
#include "net/records/room/WeaponRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/FishUtil.h"
#include "room/fish/IFishEntity.h"
#include "room/shots/HitRecord.h"

namespace {

constexpr float kDriftSpeed = 1;
constexpr float kSweepSpeed = 20;
constexpr float kHalfWidthOf3DRoom = 27;
constexpr float kScaleIn3DRoom = 1.7f;
constexpr size_t kMostCandidates = 20;

// The cap applies in the order of GetFishs, before the list goes to GetFishListByGoldValue. With
// thirty eligible fish, the first twenty found are offered, whatever the others are worth. It also
// keeps the message short.
std::vector<Ref<IFishEntity>> Candidates() {
  std::vector<Ref<IFishEntity>> found;
  for (const Ref<IFishEntity>& fish : ZQ_GameContain::Instance()->GetFishs()) {
    const FishEntityData data = fish->GetFishEntityData();
    if (!ZQ_GameGlobalParam::IsOutAOE(data.FishID) && data.Gold > 0) found.push_back(fish);
    if (found.size() == kMostCandidates) break;
  }
  return FishUtil::GetFishListByGoldValue(found);
}

}  // namespace

void ZQ_SkillStormShot::SetShotInfo(const ShotGeneralInfo& shotGeneral, GameObject& parentObj,
                                    ShotClassType shotClassType) {
  REPLACEABLE(this, shotGeneral, parentObj, shotClassType);
  ZQ_ShotBase::SetShotInfo(shotGeneral, parentObj, shotClassType);
  // Without a player node the shot is left as the base class set it up, neither activated nor
  // given a speed here.
  if (!playerNode) return;
  m_shotObj->SetActive(true);
  if (ZQ_GlobalData::Is3DRoom()) {  // where it sweeps through the scenery, farther away
    m_shotObj->SetLayerOfTree(LayerNamed("TopFish"));
    m_shotObj->SetLocalScale(Vec3(kScaleIn3DRoom));
  }
  m_fCurSpeed = kDriftSpeed;
  m_shotObj->SetLocalEuler({0, ZQ_GlobalData::IsDoubleSideRoom() && m_iPos >= 2 ? 180 : 0, 0});
  // Both are reset so that a shot set up again waits its full time before it sweeps.
  m_iTime = 0;
  m_bStartCollision = false;
}

std::string ZQ_SkillStormShot::GetAssetKey() const {
  REPLACEABLE(this);
  return ZQ_GunRes::GetGunShotPath(m_iGunID, m_iShotLevel > 1, true);
}

void ZQ_SkillStormShot::Move(float deltaTime) {
  REPLACEABLE(this, deltaTime);
  m_iTime += deltaTime;
  // The exchange lets this branch run once per setup, so the random heading is drawn a single time
  // and then kept. A shot at x = 5 gets a yaw between 240 and 300 degrees, one at x = -5 between
  // 60 and 120.
  if (m_iTime >= START_WAIT_TIME && !std::exchange(m_bStartCollision, true)) {
    const float towardMiddle = m_shotObj->Position().x > 0 ? 270 : 90;
    m_shotObj->SetEuler({0, towardMiddle + Random::Range(-30.f, 30.f), 0});
    m_fCurSpeed = kSweepSpeed;
  }
  ZQ_ShotBase::Move(deltaTime);
}

bool ZQ_SkillStormShot::HasLeftScreen() const {
  // Measured from the middle: a local x of 27.5 or -27.5 is outside, while exactly 27 is still
  // inside.
  if (ZQ_GlobalData::Is3DRoom()) return std::abs(m_shotObj->LocalPosition().x) > kHalfWidthOf3DRoom;
  return JudgeOutBounds(m_lisCollisionPoint);
}

void ZQ_SkillStormShot::ComputeCollisionPoint() {
  REPLACEABLE(this);
  if (m_fCurSpeed <= 0) return;
  if (HasLeftScreen()) {
    Explosion(nullptr, 0);
    SoonDestroy();
  }
  ZQ_ShotBase::ComputeCollisionPoint();
}

void ZQ_SkillStormShot::Explosion(Ref<IFishEntity> fishBase, int cutTime) {
  REPLACEABLE(this, fishBase, cutTime);
  std::vector<UdpShotDeadFishInfoDef> records;
  for (const Ref<IFishEntity>& fish : Candidates()) {
    const FishEntityData data = fish->GetFishEntityData();
    records.push_back(HitRecordOf(data.FishID, data.MainID, data.SubID));
  }
  // The message goes out even when no fish qualified, with a count of zero and no records after
  // the head.
  const WeaponFuncBombFishReq head{.cPos = static_cast<uint8_t>(m_iPos),
                                   .cFishCount = static_cast<uint8_t>(records.size()),
                                   .cWeaponFuncID = ZQ_SkillProfiles::SKILL_STORM};
  room::Send(ZQ_GameMsgType::UDP_ZQ_UNION_MSG, XConvert::ToByte(head, records));
  if (m_insuranceTime < 0) SoonDestroy();
}

void ZQ_SkillStormShot::Destroy() {
  REPLACEABLE(this);
  ZQ_ShotBase::Destroy();
  m_shotObj->SetActive(false);
}
