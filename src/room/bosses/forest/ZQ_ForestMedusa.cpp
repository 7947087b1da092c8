/*
 * Delays a boss's death until her last look has struck the fish around her. Dead starts the delay,
 * SpasticityUpdate counts it down, and Electric reports the victims from the killer's client. The
 * server's answer enters by InitElectricTarget, which turns the victims to stone and sets off the
 * eye, whose states CountEyeSteps then moves on. SpasticityUpdate hands over to HandleDead once
 * the answer is in and the delay is over, or when she has waited long enough.
 */
#include "room/bosses/forest/ZQ_ForestMedusa.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Camera.h"
#include "engine/draw/LineRenderer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/hits/AreaBlast.h"
#include "room/fish/shoal/ZQ_FishContain.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_ForestMedusa>(), {627});

constexpr const char* kLightning = "shandianlian_627_prefab";
constexpr const char* kLightningEnd = "net_wei_627_prefab";

// Steps
constexpr int kLookBeforeShudder = 20;
// Indexed by Eye: it opens for 40 steps, strikes for 10 and closes for 30. The 0 belongs to kOff,
// at which CountEyeSteps returns before it reads the table.
constexpr std::array kEyeLasts{0, 40, 10, 30};

}  // namespace

bool ZQ_ForestMedusa::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_StandbyEffFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  electricPos = m_pFishBodyInfo->Find("electricPos");
  m_effSpecialDead = m_pFishBodyInfo->Find("eff_special_dead");
  m_effDeadPart01 = m_effSpecialDead->Find("eff_627_dead_eye01_1");
  m_effDeadPart02 = m_effSpecialDead->Find("eff_627_dead_eye01_2");
  m_effDeadPart03 = m_effSpecialDead->Find("eff_627_dead_eye01_3");
  ShowEye(kOff);
  ClearElectric();  // an answer may have come after her last death
  m_iDeadEffTimeCount = 0;
  m_iDeadEffStatus = kOff;
  return true;
}

void ZQ_ForestMedusa::ShowEye(int eye) const {
  ShowEffect(m_effSpecialDead, eye != kOff);
  ShowEffect(m_effDeadPart01, eye == kOpens);
  ShowEffect(m_effDeadPart02, eye == kStrikes);
  ShowEffect(m_effDeadPart03, eye == kCloses);
}

void ZQ_ForestMedusa::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  Animations().Play(*this, "taitou");
  SetStandbyEffShow(false);
  // The caller's iDeadDelay gives way to her own 60 + 32 = 92 steps.
  ZQ_StandbyEffFish::Dead(bMan, iExtraMoney, m_iElectricTime + m_iBeginAniTime);
}

void ZQ_ForestMedusa::SpasticityUpdate() {
  REPLACEABLE(this);
  const int left = --m_iDeadDelay;
  // Counted down from 92, the look is cast at 80, twelve steps in. The shudder begins at 60, when
  // the 32 steps of raising her head are over.
  if (left == m_iElectricTime + kLookBeforeShudder) Electric();
  if (left == m_iElectricTime) Animations().Play(*this, "jitter");
  CountEyeSteps();
  const bool isSettled = m_iDeadDelay <= 0 && m_bIsAlreadyElectric;
  // Without an answer she holds on past zero: at -60 the sum is still 0, so she dies at -61.
  if (!isSettled && m_iDeadDelay + m_iLeaveTime >= 0) return;
  if (!ChangeFishStatus(DEAD_FISH_STATUS)) return;
  const bool killerSits = ZQ_FishContain::m_instance->KillerOf(m_iMainID, m_iDeadPos);
  HandleDead(m_bMan && killerSits, m_iExtraMoney);  // else the coins would fly to whoever has his seat now
  ClearElectric();
  ShowEye(kOff);
}

// Only her killer's client names her victims.
void ZQ_ForestMedusa::Electric() {
  REPLACEABLE(this);
  if (!IsKilledByMe()) return;
  m_iRadius = ZQ_GlobalData::Is3DRoom() ? 3000 : 1000;
  const AreaBlast look{
      .centre = ZQ_GameContain::Instance()->m_fishCamera->WorldToScreenPoint(m_pFishBodyInfo->Position()),
      .radius = m_iRadius,
      .most = m_iMaxElectricNum,
      .order = AreaBlast::Order::CheapestFirst};
  const auto victims = look.Victims();
  AreaBlast::Report(m_iMainID, m_iSubID, victims);
  Log::Info("[UDP_PET_ELECTRIC_FISH_REQ]electric fish num: {}", victims.size());
  // With nobody to report no answer will come, so the wait is settled here.
  if (victims.empty()) StopSpasticity(false);
}

void ZQ_ForestMedusa::StopSpasticity(bool bIsDeadNow) {
  REPLACEABLE(this, bIsDeadNow);
  m_bIsAlreadyElectric = true;
  if (bIsDeadNow) m_iDeadDelay = 0;
  PlaySound("hit_lightning");
}

void ZQ_ForestMedusa::InitElectricTarget() {
  REPLACEABLE(this);
  const auto& victims = tableItem->m_lisLastDeadFishInfo;
  // Lower quality skips the stone and the lightning; the delay drops to 0 and she dies at the next
  // SpasticityUpdate.
  if (!ZQ_GlobalData::GetQualityIsMagnificent() || victims.empty()) return StopSpasticity(true);
  for (const LogicFishDeadInfo& victim : victims) {
    const Ref<ZQ_FishBase> fish = ZQ_FishContain::m_instance->FindFish(victim.iMainID, victim.iSubID).As<ZQ_FishBase>();
    if (!fish) continue;
    const auto aim = fish->mPrefabInfo->GetInfo<IFishAutoFireInfo>();
    m_lisTargetPos.push_back(aim ? aim->GetAutoFirePos() : fish->m_pFishBodyInfo->Position());
    fish->ShowStoneDead();
  }
  StopSpasticity(false);
  ShowDeadEff();
}

// Her eye and its lightning

void ZQ_ForestMedusa::CountEyeSteps() {
  if (m_iDeadEffStatus == kOff || ++m_iDeadEffTimeCount < kEyeLasts[m_iDeadEffStatus]) return;
  // Read before ShowDeadEff moves the state on, so that the bolts are cleared as the strike ends.
  const bool strikes = m_iDeadEffStatus == kStrikes;
  ShowDeadEff();
  if (strikes) ClearElectric();
}

void ZQ_ForestMedusa::ShowDeadEff() {
  REPLACEABLE(this);
  // Out of kOff it needs a target to start. Each further call moves the eye one state on and sets
  // its count to 0, however long the state has lasted.
  if (m_iDeadEffStatus == kOff && m_lisTargetPos.empty()) return;
  m_iDeadEffStatus = m_iDeadEffStatus == kCloses ? kOff : m_iDeadEffStatus + 1;
  m_iDeadEffTimeCount = 0;
  ShowEye(m_iDeadEffStatus);
  if (m_iDeadEffStatus == kOpens) m_effSpecialDead->SetEuler({0, 1, 0});
  if (m_iDeadEffStatus != kStrikes) return;
  for (const Vec3& target : m_lisTargetPos) AddElectric(target);
}

void ZQ_ForestMedusa::AddElectric(Vec3 targetPos) {
  REPLACEABLE(this, targetPos);
  const Ref<GameObject> line = life.Borrow(kLightning);
  const Ref<GameObject> end = line ? life.Borrow(kLightningEnd) : nullptr;
  // A bolt needs both pieces, so a line without an end goes back at once.
  if (!end) return life.Free(line);
  m_lisElectricLine.push_back(line);
  m_lisElectricEnd.push_back(end);
  line->SetParent(m_pFishBodyInfo, Keep::Local);
  line->SetLocalPosition(electricPos->LocalPosition());
  // Kept level with the world and not with her body, because the way below is measured in world
  // directions.
  line->SetEuler(Vec3(0));
  const Vec3 way = targetPos - electricPos->Position();
  for (const char* bolt : {"shandian_scale/shandian01", "shandian_scale/shandian02"}) {
    line->Find<LineRenderer>(bolt)->SetPosition(1, way);
  }
  const Ref<GameObject> goal = line->Find("net_wei_gd");
  goal->SetLocalPosition(way);
  end->SetParent(goal, Keep::Local);
  end->SetLocalPosition(Vec3(0));
  line->SetActive(true);
  end->SetActive(true);
}

void ZQ_ForestMedusa::ClearElectric() {
  REPLACEABLE(this);
  // The ends go first, since each hangs below its line.
  for (const Ref<GameObject>& end : std::exchange(m_lisElectricEnd, {})) life.Free(end);
  for (const Ref<GameObject>& line : std::exchange(m_lisElectricLine, {})) life.Free(line);
  m_lisTargetPos.clear();
}
