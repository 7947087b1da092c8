/*
 * Runs two electric fish that strike others around them as they die. For both, only the killer's
 * client reports the victims. ZQ_NumbFishNew discharges during its death and draws borrowed
 * lightning to the victims' places, which the other clients work out for display alone.
 * ZQ_NumbFish reports as soon as it is killed, then shudders until StopSpasticity has answered and
 * the delay is over, or until its wait runs out. Each joins the table's list when killed and is
 * off it by the end of its life.
 */
#include "room/bosses/blasters/NumbFish.h"

#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/draw/Camera.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/hits/AreaBlast.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/shots/ZQ_ShotContain.h"

namespace {

const FishMetaInfo kEel(std::type_identity<ZQ_NumbFishNew>(), {27});
const FishMetaInfo kOlderEel(std::type_identity<ZQ_NumbFish>(), {527});

constexpr const char* kLightning = "hit_lightning";
constexpr int kDischarges = 26;  // steps into its death

// Seconds
constexpr float kChainsAppear = 0.2f;
constexpr float kChainsLast = 1;

constexpr float kDyingSpeed = 0.5f;

AreaBlast AroundOf(const GameObject& body, int radius, int most) {
  // The centre is a point on the screen, so the radius is measured there too.
  return {.centre = ZQ_GameContain::Instance()->m_fishCamera->WorldToScreenPoint(body.Position()),
          .radius = radius,
          .most = most,
          .order = AreaBlast::Order::CheapestFirst};
}

// For as long as it lives, since only some rooms take it from the list when the answer comes.
void AwaitAnswer(ZQ_FishBase& eel) {
  const Ref<ZQ_GameTableItem> table = eel.tableItem;
  table->m_listNumbFishInfo.push_back(&eel);
  // Holds the table and the eel by references of its own. If the eel has been taken off the list
  // already, the erase finds nothing and does no harm.
  eel.life.AtEnd({table, [table, dead = Ref(&eel)] { std::erase(table->m_listNumbFishInfo, dead); }});
}

}  // namespace

bool ZQ_NumbFishNew::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_SpecialAnimatedFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  Init();
  return true;
}

void ZQ_NumbFishNew::Init() {
  REPLACEABLE(this);
  Animations().ChangeSpeed(*this, 1);
  // Without this a reused eel would draw no lightning, as ShowEffect goes through once and then
  // returns early.
  m_bHasShowEff = false;
  m_iDeadAnimeTimeOffset = 60;
  eff_27 = m_pFishBodyInfo->Get<ClipPlayer>();
  if (!eff_27) Log::Error("电鳗顶层特效丢失");
  // One container, found by name, serves all these eels; the first to need it creates it.
  effContain = Scene::Find("NumbFishEffContain");
  if (!effContain) effContain = GameObject::Create("NumbFishEffContain");
  numbfishBone = m_pFishBodyInfo->Find("27/Bip001/Bip001 Pelvis");
}

Ref<GameObject> ZQ_NumbFishNew::GetSwimEff() {
  REPLACEABLE(this);
  return m_pFishBodyInfo->Find("eff_tx/eff_swim");
}

Ref<GameObject> ZQ_NumbFishNew::GetDeadEff() {
  REPLACEABLE(this);
  return m_pFishBodyInfo->Find("eff_tx/eff_dead");
}

Ref<GameObject> ZQ_NumbFishNew::GetStandbyEff() {
  REPLACEABLE(this);
  return m_pFishBodyInfo->Find("eff_tx/eff_standby");
}

void ZQ_NumbFishNew::SetDeadEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  RestartEffect(m_effDead, bShow);
}

void ZQ_NumbFishNew::SetStandbyEffShow(bool bShow) {
  REPLACEABLE(this, bShow);
  RestartEffect(m_effStandby, bShow);
  if (bShow && eff_27) eff_27->Play("eff_27_standby_fre_101");
}

void ZQ_NumbFishNew::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  SetStandbyEffShow(true);
}

void ZQ_NumbFishNew::OnPlaySwimAnim() {
  REPLACEABLE(this);
  SetSwimEffShow(true);
}

void ZQ_NumbFishNew::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_SpecialAnimatedFish::HandleDead(bMan, iExtraMoney);
  // On the list well before the discharge at step 26, so the answer to its report finds it there.
  AwaitAnswer(*this);
  if (eff_27) eff_27->Play("eff_27_dead0_fre_101");
}

void ZQ_NumbFishNew::DeadUpdate() {
  REPLACEABLE(this);
  // The test for equality lets it discharge exactly once, as the count passes 26.
  if (++m_iCurDeadTime == kDischarges) {
    SetDeadEffShow(true);
    ElectrocuteOtherFish();
    OnlyPlayEffect();
    // The lightning comes 0.2 s after the discharge and goes 1 s after it, so it is seen for about
    // 0.8 s.
    life.After(kChainsLast, {this, [this] {
                               SetDeadEffShow(false);
                               ReclaimElectrocuteEff();
                             }});
  }
  // The body goes 60 steps before the end: with DeathSteps() at 150 it is hidden from step 90, and
  // the death finishes at 150.
  if (m_iCurDeadTime >= DeathSteps() - m_iDeadAnimeTimeOffset) m_pFishBodyInfo->SetActive(false);
  if (m_iCurDeadTime >= DeathSteps()) FinishDeath();
}

AreaBlast ZQ_NumbFishNew::Discharge() const { return AroundOf(*m_pFishBodyInfo, m_iRadius, m_iMaxElectricNum); }

void ZQ_NumbFishNew::ElectrocuteOtherFish() {
  REPLACEABLE(this);
  if (m_iDeadPos != myPlay->m_iTableNumExtra) return;
  const auto victims = Discharge().Victims();
  AreaBlast::Report(m_iMainID, m_iSubID, victims);
  ShowEffectSoon(victims);
}

void ZQ_NumbFishNew::OnlyPlayEffect() {
  REPLACEABLE(this);
  // The opposite of the test in ElectrocuteOtherFish, so one of the two acts on each client and
  // the lightning isn't ordered twice.
  if (m_iDeadPos != myPlay->m_iTableNumExtra) ShowEffectSoon(Discharge().Victims());
}

void ZQ_NumbFishNew::ShowEffectSoon(const std::vector<Ref<IFishEntity>>& victims) {
  std::vector<Vec3> places;
  // Places are copied now, because the victims may have moved or gone by the time the lightning
  // appears.
  for (const Ref<IFishEntity>& fish : victims) places.push_back(fish->GetRootNode()->Position());
  life.After(kChainsAppear, {this, [this, places] { ShowEffect(places); }});
}

void ZQ_NumbFishNew::ShowEffect(const std::vector<Vec3>& positions) {
  REPLACEABLE(this, positions);
  if (std::exchange(m_bHasShowEff, true)) return;
  for (const Vec3& position : positions) ShowElectrocuteEff(position);
}

void ZQ_NumbFishNew::ShowElectrocuteEff(Vec3 targetPos) {
  REPLACEABLE(this, targetPos);
  const Ref<GameObject> chain = life.Borrow(shandianlianPath);
  const Ref<GameObject> ball = chain ? life.Borrow(targetPointPath) : nullptr;
  // A chain without a ball goes straight back, so the two lists stay in pairs.
  if (!ball) return life.Free(chain);
  LightningReclaimList.push_back(chain);
  LightningBallReclaimList.push_back(ball);
  for (const Ref<GameObject>& light : {chain, ball}) {
    // Off while it is moved, so that it doesn't flash up where it was last used.
    light->SetActive(false);
    light->SetParent(effContain, Keep::World);
  }
  const Vec3 from = (numbfishBone ? numbfishBone : m_pFishBodyInfo)->Position();
  const Vec3 way = targetPos - from;
  chain->SetPosition(from);
  // A victim exactly at the bone gives no direction to turn to, and the chain's length becomes 0.
  // Otherwise it is stretched to fit: a way of 300 with a LengthOfTheLightning of 100 gives a
  // scale of 3.
  if (way != Vec3(0)) chain->SetForward(way);
  chain->SetLocalScale({1, 1, glm::length(way) / LengthOfTheLightning});
  ball->SetPosition(targetPos);
  chain->SetActive(true);
  ball->SetActive(true);
  PlaySound(kLightning);
}

void ZQ_NumbFishNew::ReclaimElectrocuteEff() {
  REPLACEABLE(this);
  // The lists are emptied as they are read, so a second call frees nothing twice.
  for (const Ref<GameObject>& chain : std::exchange(LightningReclaimList, {})) life.Free(chain);
  for (const Ref<GameObject>& ball : std::exchange(LightningBallReclaimList, {})) life.Free(ball);
}

void ZQ_NumbFish::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  // The caller's `iDeadDelay` is passed over: the shudder's own time decides.
  ZQ_FishBase::Dead(bMan, iExtraMoney, m_iElectricAniTime);
  // Must come before Electric, which sends the report whose answer looks for the eel.
  AwaitAnswer(*this);
  Electric();
  Animations().Play(*this, "jitter");
  Animations().ChangeSpeed(*this, 1);
}

void ZQ_NumbFish::Electric() {
  REPLACEABLE(this);
  if (m_iDeadPos != myPlay->m_iTableNumExtra) return;
  const auto victims = AroundOf(*m_pFishBodyInfo, m_iRadius, m_iMaxElectricNum).Victims();
  AreaBlast::Report(m_iMainID, m_iSubID, victims);
  // Nobody was hit, so it answers itself with 0 instead of waiting.
  if (victims.empty()) StopSpasticity(0, false);
}

void ZQ_NumbFish::StopSpasticity(int iNumFishNum, bool bIsDeadNow) {
  REPLACEABLE(this, iNumFishNum, bIsDeadNow);
  m_iNumFishNum = iNumFishNum;
  m_bIsAlreadyElectric = true;
  // Told to die now, it does so at the next update; otherwise the shudder's full time starts again
  // from here.
  m_iDeadDelay = bIsDeadNow ? 0 : m_iElectricAniTime;
  PlaySound(kLightning);
}

void ZQ_NumbFish::SpasticityUpdate() {
  REPLACEABLE(this);
  --m_iDeadDelay;
  const bool answered = m_bIsAlreadyElectric && m_iDeadDelay <= 0;
  // Unanswered, it holds on past zero: with an `m_iLeaveTime` of 50 it still waits at -50 and dies
  // at -51.
  if (!answered && m_iDeadDelay + m_iLeaveTime >= 0) return;
  if (!ChangeFishStatus(DEAD_FISH_STATUS)) return;
  const bool killerSits = ZQ_FishContain::m_instance->KillerOf(m_iMainID, m_iDeadPos);
  HandleDead(m_bMan && killerSits, m_iExtraMoney);  // else the coins would fly to whoever has his seat now
  Animations().ChangeSpeed(*this, kDyingSpeed);
}

void ZQ_NumbFish::DeadUpdate() {
  REPLACEABLE(this);
  ZQ_FishBase::DeadUpdate();
  if (m_iCurDeadTime >= 1) ZQ_ShotContain::m_instance->ClearElectric(m_iNumFishNum);
}
