/*
 * Stages the death of fish type 162: a clip and an effect on the body, then rains from a shared
 * drop effect. SetTimeFrame lays out the steps for bombs, blasts and panel. PlayLoopEff finds or
 * creates the drop effect, whose two parts become the pool's Once and Final prefabs, and
 * PlayFinalEff draws on the second, so it relies on an earlier loop. FinishEff gives both rains
 * back but leaves the drop effect in the scene for the next fish.
 */
#include "room/bosses/treasury/ZQ_WeathGodNew.h"

#include "app/sound/PlaySound.h"
#include "assets/OldGameObjectPool.h"
#include "data/FishMetaInfo.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/Scene.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/ZQ_GameContain.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_WeathGodNew>(), {162});

const std::string kDropEffect = "eff_162_dead";
constexpr float kModelSize = 0.65f;

constexpr Vec3 kPlace{-1, -98, -1};
constexpr Vec3 kPlaceForTopSeats{-1, -98, -5.5f};
constexpr Vec3 kPlaceInDepth{-1.6f, -82, -3.5f};

// Steps
constexpr int kTitle = 60;
constexpr int kFirstBomb = 92;
constexpr int kBetweenBombs = 80;
constexpr int kBlastAfterBomb = 40;
constexpr int kLastBlastAfterBlast = 60;
constexpr int kEndAfterBlast = 70;

Vec3 PlaceOfDropEffect(const ZQ_GamePlayerNode& player) {
  if (ZQ_GlobalData::IsSuperRoom()) return ZQ_GlobalData::Is3DRoom() ? kPlaceInDepth : kPlace;
  return player.m_iDisplayPos >= 2 ? kPlaceForTopSeats : kPlace;
}

}  // namespace

bool ZQ_WeathGodNew::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_DeathEffectFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  if (const Ref<GameObject> model = m_pFishBodyInfo->Find(std::to_string(m_iFishType))) {
    model->SetActive(true);
    model->SetLocalScale(Vec3(kModelSize));
  }
  deadEff = m_pFishBodyInfo->Find("eff_dead");
  return true;
}

void ZQ_WeathGodNew::SetTimeFrame() {
  REPLACEABLE(this);
  m_arrBombTempFrameIndex.clear();
  m_arrFishDeadTempFrameIndex.clear();
  // With a count of three the loop gives bombs at 92 and 172 and blasts at 132 and 212; the last
  // blast is then at 272, the final bomb at 252 and the end at 342. The count must be at least 2,
  // since back() needs an entry.
  for (int i = 0; i < m_iRandomBombCount - 1; ++i) {
    m_arrBombTempFrameIndex.push_back(kFirstBomb + kBetweenBombs * i);
    m_arrFishDeadTempFrameIndex.push_back(m_arrBombTempFrameIndex.back() + kBlastAfterBomb);
  }
  m_arrFishDeadTempFrameIndex.push_back(m_arrFishDeadTempFrameIndex.back() + kLastBlastAfterBlast);
  finalBombFrame = m_arrBombTempFrameIndex.back() + kBetweenBombs;
  ShowPanelFrame = kTitle;
  HidePanelFram = m_arrFishDeadTempFrameIndex.back() + kEndAfterBlast;
}

bool ZQ_WeathGodNew::ShowSpecialUI() {
  REPLACEABLE(this);
  return true;
}

void ZQ_WeathGodNew::PlayDead() {
  REPLACEABLE(this);
  if (const Ref<ClipPlayer> player = m_pFishBodyInfo->Get<ClipPlayer>()) player->Play("eff_162_dead_101");
  ShowEffect(deadEff, true);
  PlaySound("caishen_1");
  PlaySound("caishen_OS_1");
}

void ZQ_WeathGodNew::PlayFirstEff() {
  REPLACEABLE(this);
  PlayLoopEff(0);
}

void ZQ_WeathGodNew::PlayLoopEff(int i) {
  REPLACEABLE(this, i);
  PlaySound("caishen_2");
  if (!dropEffect) FindDropEffect();
  // Taken once and restarted at each further bomb; FindDropEffect comes first because it registers
  // the prefab.
  if (!effLoop) effLoop = OldGameObjectPool::GetGameObject("Once");
  RestartEffect(effLoop);
}

void ZQ_WeathGodNew::FindDropEffect() {
  dropEffect = Scene::Find(kDropEffect);
  if (dropEffect) return;
  dropEffect = ZQ_GameContain::Instance()->GetGameObject(kDropEffect + "_prefab");
  if (!dropEffect) return;
  // The plain name is what Scene::Find looks for, so later calls reuse this object instead of
  // creating another. Its place is therefore set only here, by the room and the seat of myPlay at
  // that time.
  dropEffect->name = kDropEffect;
  dropEffect->SetActive(true);
  dropEffect->SetLocalPosition(PlaceOfDropEffect(*myPlay));
  for (const char* part : {"eff_82_zilizi/Once", "eff_82_zilizi/Final"}) {
    if (const Ref<GameObject> rain = dropEffect->Find(part)) OldGameObjectPool::AddPrefab(*rain);
  }
}

void ZQ_WeathGodNew::PlayFinalEff() {
  REPLACEABLE(this);
  PlaySound("caishen_3");
  effFinal = OldGameObjectPool::GetGameObject("Final");
  ShowEffect(effFinal, true);
}

void ZQ_WeathGodNew::FinishEff() {
  REPLACEABLE(this);
  for (Ref<GameObject>* rain : {&effLoop, &effFinal}) {
    // The exchange empties the fields, so a second call returns nothing twice.
    if (const Ref<GameObject> used = std::exchange(*rain, nullptr)) OldGameObjectPool::ReturnGameObject(*used);
  }
  ShowEffect(std::exchange(deadEff, nullptr), false);
}
