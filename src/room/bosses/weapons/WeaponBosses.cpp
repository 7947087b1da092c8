/*
 * Stages the deaths of two weapon bosses with effects that stand apart from the fish. PlayDead
 * borrows the effects through Park and leaves them hidden at their place; PlayFirstEff,
 * PlayLoopEff and PlayFinalEff later restart them with their sounds, so PlayDead has to come
 * first. The spear has one effect for each stage, while ZQ_JiuHuanDao replays a single effect from
 * two sides. SetTimeFrame fills in the frame numbers of each script.
 */
#include "room/bosses/weapons/WeaponBosses.h"

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/shoal/ZQ_FishContain.h"

namespace {

const FishMetaInfo kSpear(std::type_identity<ZQ_SliverDragonSpear>(), {1505});
const FishMetaInfo kSword(std::type_identity<ZQ_JiuHuanDao>(), {1506});

constexpr Vec3 kSpearPlace{3.97f, -98, -1.32f};
constexpr Vec3 kSpearHeading{0, 270, 0};
constexpr Vec3 kSwordPlace{4.5f, -95, -3};
constexpr Vec3 kSwordPlaceAcross{-4.5f, -95, -3};

// Seconds from an effect's start to its sound
constexpr float kSecondThrust = 1.3f;
constexpr float kLastThrust = 2.5f;

// An empty effect is skipped, so callers can pass on whatever Park returned, even when nothing
// could be borrowed.
void Place(const Ref<GameObject>& effect, Vec3 place, Vec3 degrees) {
  if (!effect) return;
  effect->SetLocalPosition(place);
  effect->SetLocalEuler(degrees);
}

}  // namespace

// Init runs only once the base has accepted the fish, because an override may search
// m_pFishBodyInfo, as ZQ_JiuHuanDao does.
bool WeaponBoss::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_DeathEffectFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  Init();
  return true;
}

void WeaponBoss::Init() { REPLACEABLE(this); }

// The effect hangs under the shared effect container and not under the fish, so the places set
// later are local to that container and do not depend on where the boss dies. Returns null when
// nothing could be borrowed.
Ref<GameObject> WeaponBoss::Park(const std::string& key) {
  const Ref<GameObject> effect = life.Borrow(key);
  if (!effect) return nullptr;
  if (!ZQ_GlobalData::Is3DRoom()) effect->SetLayerOfTree(GetPerformSceneLayer());
  effect->SetActive(false);
  effect->SetParent(ZQ_FishContain::m_instance->m_fishEffContainObj, Keep::Local);
  return effect;
}

Ref<GameObject> ZQ_SliverDragonSpear::GetStandbyEff() {
  REPLACEABLE(this);
  return m_effControl ? nullptr : m_pFishBodyInfo->Find("eff_standby0");
}

Ref<GameObject> ZQ_SliverDragonSpear::GetDeadEff() {
  REPLACEABLE(this);
  return m_effControl ? nullptr : m_pFishBodyInfo->Find("eff_dead0");
}

void ZQ_SliverDragonSpear::PlayDead() {
  REPLACEABLE(this);
  Animations().ChangeSpeed(*this, 1);
  GenerateDeadEff();
}

void ZQ_SliverDragonSpear::GenerateDeadEff() {
  REPLACEABLE(this);
  m_deadEff_1 = Park("1505_standby1_01_prefab");
  m_deadEff_2 = Park("1505_standby1_02_prefab");
  m_deadEff_3 = Park("1505_standby1_03_prefab");
  for (const Ref<GameObject>& effect : {m_deadEff_1, m_deadEff_2, m_deadEff_3}) SetEffPosAndRot(effect);
}

void ZQ_SliverDragonSpear::SetEffPosAndRot(Ref<GameObject> effect) {
  REPLACEABLE(this, effect);
  Place(effect, kSpearPlace, kSpearHeading);
}

void ZQ_SliverDragonSpear::SetTimeFrame() {
  REPLACEABLE(this);
  // Each blast is followed by one entry of the second list: 102 by 112, 162 by 202, and the final
  // 222 by 322.
  m_arrBombTempFrameIndex = {102, 162};
  m_arrFishDeadTempFrameIndex = {112, 202, 322};
  finalBombFrame = 222;
  ShowPanelFrame = 40;
  HidePanelFram = 372;
}

void ZQ_SliverDragonSpear::PlayFirstEff() {
  REPLACEABLE(this);
  RestartEffect(m_deadEff_1);
  PlaySound("1505_1");
}

// The index is not used: each call restarts the same second effect, with its sound 1.3 seconds
// later.
void ZQ_SliverDragonSpear::PlayLoopEff(int i) {
  REPLACEABLE(this, i);
  RestartEffect(m_deadEff_2);
  MusicManage::Play2DEffMusic("1505_2_ogg", kSecondThrust);
}

void ZQ_SliverDragonSpear::PlayFinalEff() {
  REPLACEABLE(this);
  RestartEffect(m_deadEff_3);
  MusicManage::Play2DEffMusic("1505_3_ogg", kLastThrust);
}

void ZQ_JiuHuanDao::Init() {
  REPLACEABLE(this);
  eff_swim0 = m_pFishBodyInfo->Find("eff_swim0");
  ShowEffect(eff_swim0, true);
}

void ZQ_JiuHuanDao::PlayDead() {
  REPLACEABLE(this);
  Animations().ChangeSpeed(*this, 1);
  if (eff_swim0 && !ZQ_GlobalData::Is3DRoom()) eff_swim0->SetLayerOfTree(GetPerformSceneLayer());
  ShowEffect(eff_swim0, false);
  GenerateDeadEff();
}

void ZQ_JiuHuanDao::GenerateDeadEff() {
  REPLACEABLE(this);
  // One effect serves for the whole death, so it has to be put back on the first side here before
  // PlayFirstEff shows it.
  m_deadEff = Park("1506_eff_standby1_prefab");
  SetFirstPos();
}

void ZQ_JiuHuanDao::SetFirstPos() {
  REPLACEABLE(this);
  Place(m_deadEff, kSwordPlace, Vec3(0));
}

// The mirror image of the first place: x goes from 4.5 to -4.5, and half a turn about y makes the
// blade face the other way.
void ZQ_JiuHuanDao::SetSecondPos() {
  REPLACEABLE(this);
  Place(m_deadEff, kSwordPlaceAcross, {0, 180, 0});
}

// There is no final bomb.
void ZQ_JiuHuanDao::SetTimeFrame() {
  REPLACEABLE(this);
  // Each blast is followed by two entries of the second list, 30 and 80 frames later: 102 gives
  // 132 and 182, 240 gives 270 and 320.
  m_arrBombTempFrameIndex = {102, 240};
  m_arrFishDeadTempFrameIndex = {132, 182, 270, 320};
  ShowPanelFrame = 40;
  HidePanelFram = 390;
}

void ZQ_JiuHuanDao::PlayFirstEff() {
  REPLACEABLE(this);
  RestartEffect(m_deadEff);
  PlaySound("1506_1");
}

void ZQ_JiuHuanDao::PlayLoopEff(int i) {
  REPLACEABLE(this, i);
  // The move comes before the restart, so that the replay begins on the other side. The effect
  // stays there for further calls.
  SetSecondPos();
  PlayFirstEff();
}
