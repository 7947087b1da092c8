/*
 * Chooses backgrounds by room type: some rooms load a single picture, others keep a set in
 * `m_dicChangeBg` and pick from it by `bgIndex`. The party room pairs a 3D stage with a flat
 * picture. In a change, rooms with a pair keep both pictures active until the wave has begun to
 * roll, and swap them then; the party room switches at once. `m_curBg` is the picture on show, and
 * `m_nextBg` its partner in a swap.
 */
#include "room/backgrounds/ZQ_OldBackGroundManager.h"

#include "app/QualityManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Renderer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/session/GDUtil.h"
#include "room/hud/ZQ_UIMediator.h"
#include "ui/effects/ProjectorShadow.h"

namespace {

constexpr int kSetSize = 2;
constexpr int kStageKey = 0;  // of the party room, whose flat background is the other

int RoomType() { return GDUtil::GameGlobalParam()->m_iRoomType; }

bool HasPair(int roomType) { return roomType == ROOM_PANDA || roomType == ROOM_CHIBI; }

bool Alternates(int roomType) {
  return HasPair(roomType) || roomType == ROOM_WATER_MARGIN || ZQ_GlobalData::isGaoJiChoose(roomType);
}

// Of the rooms that make a new one at every call; null for those that keep a set.
const char* SingleTemplateOf(int roomType) {
  // The party room gets null here as well, but `GetBg` has dealt with it before it asks.
  switch (roomType) {
    case ROOM_XINSHOU:
    case ROOM_ZHONGJI_CHOOSE:
      return "bg_1_prefab";
    case ROOM_CHUJI:
      return "bg_2_prefab";
    case ROOM_ZHONGJI:
      return "bg_3_prefab";
    case ROOM_FREE_MATCH:
    case ROOM_MATCH:
      return "bg_4_prefab";
    case ROOM_YAOCHI:
      return "bg_26_prefab";
    case ROOM_XINGYUN:
      return "bg_27_prefab";
    case ROOM_XINSHOU_DANDAN:
    case ROOM_GAOJI:
    case ROOM_CAISHEN:
    case ROOM_PARTY:
      return nullptr;
    default:
      return Alternates(roomType) ? nullptr : "bg_2_prefab";
  }
}

std::vector<std::string> SetOf(int roomType) {
  if (ZQ_GlobalData::isGaoJiChoose(roomType) || roomType == ROOM_XINSHOU_DANDAN || roomType == ROOM_GAOJI) {
    return {"bg_egg_1_1_prefab"};
  }
  const auto key = [&](const char* ending) { return fmt::format("bg_{}{}_prefab", roomType, ending); };
  // Both pairs end in "_1", but the first picture has "_0" in ROOM_CHIBI and no ending in
  // ROOM_PANDA.
  if (HasPair(roomType)) return {key(roomType == ROOM_CHIBI ? "_0" : ""), key("_1")};
  return {key("")};
}

void SetCrossOver(GameObject& background, float left, float hideProgress) {
  Material& material = *background.Get<Renderer>()->OwnMaterial();
  material.SetFloat("_left", left);
  material.SetFloat("_HideProgress", hideProgress);
}

void ShowEffectOf(GameObject& background, bool shown) {
  // Not every background needs an "eff" child.
  if (const Ref<GameObject> effect = background.Find("eff")) effect->SetActive(shown);
}

}  // namespace

void ZQ_OldBackGroundManager::FirstBG() {
  REPLACEABLE(this);
  m_curBg = GetBg(0);
}

Ref<GameObject> ZQ_OldBackGroundManager::GetBg(int iTollGateId) {
  REPLACEABLE(this, iTollGateId);
  const int roomType = RoomType();
  // The party room builds its entries one by one and aims its own shadows, so it does not pass
  // through `FillSet`.
  if (roomType == ROOM_PARTY) return ShowParty();
  const char* single = SingleTemplateOf(roomType);
  // The set must exist before `ChangeRoomBg` picks from it. `FillSet` gives null once it does,
  // which is no failure for the rooms that alternate, as they ignore `made`.
  const Ref<GameObject> made = single ? Load(single) : FillSet(roomType);
  if (Alternates(roomType)) return ChangeRoomBg(bgIndex % kSetSize);
  if (!made) return nullptr;
  Hang(*made);
  made->SetActive(true);
  return made;
}

// Makes the room's backgrounds unless they exist, and gives the last one that it made.
Ref<GameObject> ZQ_OldBackGroundManager::FillSet(int roomType) {
  if (!m_dicChangeBg.empty()) return nullptr;
  Ref<GameObject> made;
  int index = 0;
  // Keys count from 0 in the order of `SetOf`, and `ChangeRoomBg` looks for these same numbers.
  for (const std::string& key : SetOf(roomType)) m_dicChangeBg[index++].go = made = Load(key);
  return made;
}

Ref<GameObject> ZQ_OldBackGroundManager::ShowParty() {
  // The stage is built when it is first to be shown, and then kept.
  if (bgIndex == 0 && !m_dicChangeBg.contains(kStageKey)) Init3dScene();
  if (!m_dicChangeBg.contains(1)) m_dicChangeBg[1].go = Load("bg_party_0_prefab");
  constexpr ShadowView kOnStage{5, {0, -76, -9.85f}, 60, {0, -76.64f, -12.7f}, 60};
  constexpr ShadowView kOnPicture{6, {0, -80, -15.6f}, 50, {0, -75.7f, -12.7f}, 60};
  // Stage and picture need shadows from different places, so they are aimed anew at each switch.
  // This needs the shadow that `Init` made.
  AimShadow(bgIndex == 0 ? kOnStage : kOnPicture);
  // The same rule as in `OnQualityChange`: no shadows at the lowest level.
  if (QualityManager::GetCurrentQuality() != QualityLevel::Low) m_ProjectorShadow->EnableShadow();
  return ChangeRoomBg(bgIndex % 3);
}

void ZQ_OldBackGroundManager::Hang(GameObject& background) {
  // The parent comes first, because `AutoScale` sets a local scale, which counts relative to it.
  background.SetParent(m_bgContain, Keep::World);
  AutoScale(background);
}

Ref<GameObject> ZQ_OldBackGroundManager::ChangeRoomBg(int index) {
  REPLACEABLE(this, index);
  Ref<GameObject> shown;
  for (const auto& [key, entry] : m_dicChangeBg) {
    // Flat pictures are fitted to the view again each time. The stage has this flag off and stays
    // in `m_bg3dContain` at its own scale.
    if (entry.transformParent) Hang(*entry.go);
    entry.go->SetActive(key == index);
    if (key == index) shown = entry.go;
  }
  // Null when no entry has this index.
  return shown;
}

void ZQ_OldBackGroundManager::Init3dScene() {
  REPLACEABLE(this);
  if (ZQ_GlobalData::m_serverRoomType != ROOM_PARTY) return;
  const Ref<GameObject> stage = Load("party_prefab");
  stage->SetLocalScale(Vec3(1));
  stage->name = "party";
  stage->SetParent(m_bg3dContain, Keep::Local);
  ZQ_UIMediator::Instance()->InitParty3DSceneComponent(*stage);
  m_dicChangeBg[kStageKey] = {.go = stage, .transformParent = false};
}

void ZQ_OldBackGroundManager::ResetBgIndex() {
  REPLACEABLE(this);
  const int roomType = ZQ_GlobalData::m_serverRoomType;
  // Called after `bgIndex` has gone up by one, so the index runs 0, 1 and then 0 again instead of
  // reaching 2.
  if (bgIndex == kSetSize && (roomType == ROOM_PARTY || Alternates(roomType))) bgIndex = 0;
}

void ZQ_OldBackGroundManager::ReadyChangeTollGate() {
  REPLACEABLE(this);
  // Nothing may be prepared before this check, or the tutorial would lose its background.
  if (!BeginChange()) return;
  const int roomType = RoomType();
  if (HasPair(roomType)) {
    PrepareCrossOver();
  } else if (roomType == ROOM_PARTY || ZQ_GlobalData::isGaoJiChoose(roomType)) {
    m_curBg = ShowNext();
  }
  // An earlier wave goes first, even if it is still rolling.
  if (m_changeEffect) m_changeEffect->Destroy();
  StartWave(m_changeEffect);
}

Ref<GameObject> ZQ_OldBackGroundManager::ShowNext() {
  ++bgIndex;
  ResetBgIndex();
  return GetBg(0);
}

void ZQ_OldBackGroundManager::PrepareCrossOver() {
  hadSet = false;
  // Fetched before `ShowNext` moves the index, as the same call gives the other picture
  // afterwards.
  m_curBg = GetBg(0);
  m_nextBg = ShowNext();
  ShowEffectOf(*m_nextBg, true);
  // `ShowNext` has hidden all but the new picture, so the old one must be switched on again to
  // stay in view until the swap.
  m_curBg->SetActive(true);
  SetCrossOver(*m_curBg, -leftStart, 0);
  SetCrossOver(*m_nextBg, leftStart, 1);
}

void ZQ_OldBackGroundManager::HandleWave() {
  REPLACEABLE(this);
  // The swap comes at step 7. Rooms without a pair have no `m_nextBg` and skip it.
  if (m_iUpdateCount > DELAY_CHANGE_BG && m_nextBg && !hadSet) setPos();
  // At step 4 the swap is still to come, so `m_curBg` is the outgoing picture, and its effect goes
  // as the wave starts to move.
  if (m_iUpdateCount == DELAY_CHANGE_TOLLGATE_WAVE_TIME && m_nextBg) ShowEffectOf(*m_curBg, false);
  if (!m_changeEffect) return;
  m_iUpdateCount < CHANGE_TOLLGATE_END_TIME ? RollWave(*m_changeEffect) : m_changeEffect->Destroy();
}

void ZQ_OldBackGroundManager::setPos() {
  REPLACEABLE(this);
  if (std::exchange(hadSet, true)) return;
  // After this line `m_curBg` is the new picture and `m_nextBg` the old one, and the lines below
  // rely on that: the new one is shown and the old one hidden.
  std::swap(m_curBg, m_nextBg);
  SetCrossOver(*m_curBg, -leftStart, 0);
  SetCrossOver(*m_nextBg, leftStart, 0);
  m_curBg->SetActive(true);
  m_nextBg->SetActive(false);
}
