/*
 * Keeps a room's fish moving and reuses those that have finished. An update creates fish from the
 * queued records, steps the leaving ones, then steps the live ones and moves those that are
 * destroyed to the idle lists by type. Init must run before AdjustPosition has layers to place,
 * and Dispose stops pending work before it kills the fish. The lists are shared by these steps, so
 * a fish's own step may change them during a walk.
 */
#include "room/fish/shoal/ZQ_FishContain.h"

#include <algorithm>
#include <set>

#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/Tweens.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/shoal/SpecialFishScoreRecorder.h"

namespace {

constexpr int kLayersIn3D = 8;
constexpr int kStepsOfLeavingFish = 6;

// Layer 2 lies at (0, -1, 0.6), or at (0, -1, -0.6) when mirrored.
Vec3 PlaceOfLayer(int index, bool mirrored) { return {0, -0.5f * index, (mirrored ? -0.3f : 0.3f) * index}; }

bool SitsOnFarSide() {
  const int place = room::Me().m_iDisplayPos;
  return (place == 2 || place == 3) && !ZQ_GlobalData::IsSuperRoom();
}

}  // namespace

ZQ_FishContain::ZQ_FishContain()
    : m_fishContainObj(GameObject::Create("fishContain")),
      m_fishEffContainObj(GameObject::Create("fishEffContainer")),
      globalParam(GDUtil::GameGlobalParam()) {
  m_instance = this;
  ZQ_FishBase::resMap.clear();
  REPLACEABLE(this);
}

// The layers of a flat room stay unplaced until AdjustPosition, since their offset depends on the
// player's seat.
void ZQ_FishContain::Init() {
  REPLACEABLE(this);
  m_lisFishContains.clear();
  if (ZQ_GlobalData::Is3DRoom()) {
    for (int i = 0; i < kLayersIn3D; ++i) {
      m_lisFishContains.push_back(GameObject::Create(fmt::format("fishContain{}", i + 1), m_fishContainObj));
      m_lisFishContains.back()->SetLocalPosition(PlaceOfLayer(i, false));
    }
  } else {
    for (const char* name : {"Layer_Top", "Layer_Middle", "Layer_Bottom"}) {
      m_lisFishContains.push_back(GameObject::Create(name, m_fishContainObj));
    }
  }
  PreInitResource();
}

void ZQ_FishContain::PreInitResource() {
  REPLACEABLE(this);
  // Needs the first layer, so the layers must have been made by now; at() throws otherwise.
  m_animManage = m_lisFishContains.at(0)->Add<ZQ_FishAnimManage>();
  m_animManage->Init();
}

// In a flat room the layers themselves are placed. In a 3D room they keep their places from Init
// and only their common parent moves, in the rooms named here; in others nothing changes.
void ZQ_FishContain::AdjustPosition() {
  REPLACEABLE(this);
  const int room = ZQ_GlobalData::m_serverRoomType;
  if (!ZQ_GlobalData::Is3DRoom()) {
    for (int i = 0; i < std::ssize(m_lisFishContains); ++i) {
      m_lisFishContains[i]->SetLocalPosition(PlaceOfLayer(i, SitsOnFarSide()));
    }
  } else if (room == ROOM_FOREST) {
    m_fishContainObj->SetLocalPosition({0, -84, 0});
  } else if (room == ROOM_RUIN_PALACE || room == ROOM_RONGYAN) {
    m_fishContainObj->SetLocalPosition({0, -84.3f, -17});
  }
}

void ZQ_FishContain::Dispose() {
  REPLACEABLE(this);
  // Delayed creations and drags end first, so that none of them adds or moves a fish during the
  // clearing.
  Tweens::Kill(this);  // the creations that wait out their delay
  for (const auto& [fish, drag] : std::exchange(drags_, {})) drag.Stop();

  FishList all = m_lisFishs;
  for (const auto& [type, idle] : m_dicIdleFishBase) all.insert(all.end(), idle.begin(), idle.end());
  all.insert(all.end(), m_lisFishShouldOut.begin(), m_lisFishShouldOut.end());
  // One fish can stand in more than one list, and this set sees to it that it is killed once.
  std::set<const IFishEntity*> killed;
  for (const Ref<IFishEntity>& fish : all) {
    if (fish && killed.insert(fish).second) fish->KillEntity();
  }

  m_lisFishs.clear();
  m_dicIdleFishBase.clear();
  m_lisFishShouldOut.clear();
  m_listWaitDropFishInfo.clear();
  m_lisFishContains.clear();
  defaultRotationDict.clear();
  SpecialFishScoreRecorder::CleanAll();
  // Fish that aren't components are owned here, so they are let go only after they have been
  // killed and the lists emptied.
  owned_.clear();
}

bool ZQ_FishContain::FishUpdateIsPause() const {
  REPLACEABLE(this);
  return m_bIsPauseUpdate;
}

void ZQ_FishContain::Update() {
  REPLACEABLE(this);
  if (m_bIsPauseUpdate) return;
  // Creation comes first, so fish that join the live list here get their first step in the same
  // call.
  CreateQueuedFish();
  StepLeavingFish();
  StepLiveFish(false);
}

// Catches up without regard to the pause: it empties the whole queue at once, creating directly
// from each record, where Update leaves the timing to CreateQueuedFish.
void ZQ_FishContain::FastUpdate() {
  REPLACEABLE(this);
  while (std::optional<FishGeneralInfo> record = TakeQueuedRecord()) Create(*record);
  StepLeavingFish();
  StepLiveFish(true);
}

// Both walks go by index, since a fish's step may add fish.
void ZQ_FishContain::StepLeavingFish() {
  for (size_t i = 0; i < m_lisFishShouldOut.size(); ++i) {
    const Ref<IFishEntity> fish = m_lisFishShouldOut[i];
    // A leaving fish that is also in the live list takes its usual step besides, so seven in one
    // Update unless it is destroyed on the way.
    for (int step = 0; fish && step < kStepsOfLeavingFish; ++step) fish->LogicUpdate();
  }
  // Only leaves this list; a destroyed fish reaches the idle ones through StepLiveFish.
  std::erase_if(m_lisFishShouldOut, [](const auto& fish) { return !fish || fish->Status() == FISH_DESTROY_STATUS; });
}

void ZQ_FishContain::StepLiveFish(bool fast) {
  // The index stays put after a recycling, because the erasure moves the next fish into its place:
  // with A, B, C, once B is gone C stands at 1.
  for (size_t i = 0; i < m_lisFishs.size();) {
    const Ref<IFishEntity> fish = m_lisFishs[i];
    // Read before the step, so that the fish is filed under the type it had then.
    const int type = fish->GetFishEntityData().FishID;
    // In a fast update the types exempted from it are neither stepped nor recycled.
    const bool stepped = !fast || !ZQ_GameGlobalParam::IsOutFastUpdate(type);
    if (stepped) fish->LogicUpdate();
    if (stepped && fish->Status() == FISH_DESTROY_STATUS) {
      Recycle(fish, type);
    } else {
      ++i;
    }
  }
}

// The fish is taken by value, so that a caller may pass an element of the lists it is erased from.
void ZQ_FishContain::Recycle(Ref<IFishEntity> fish, int fishType) {
  StopDragging(*fish);
  m_dicIdleFishBase[fishType].push_back(fish);
  TellIfItHasAShow(fishType, false);
  // Local fish are not part of this count, so their end must not lower it.
  if (CountsAsAwardFish(*fish, fishType)) --GDUtil::GameTableItem()->m_iCurAwardFishNum;
  std::erase(m_lisFishs, fish);
  std::erase(m_lisFishShouldOut, fish);
}

void ZQ_FishContain::TellIfItHasAShow(int fishType, bool appears) {
  TbFishBaseConfig& table = *TbFishBaseConfig::Instance;
  // The molten whale tells of itself, when it has landed.
  const bool bringsMusic = table.NeedChangeBgm(fishType) != 0 && fishType != FishTypes::g_iRongYanKun;
  // The exception for the whale covers only the music: it is still told of here if the table lists
  // it as a performing or UI fish.
  if (!bringsMusic && !table.IsPerformFish(fishType) && !table.IsUIFish(fishType)) return;
  EventUtils::Dispatch(EventTypes::SpeciaFishEvent{.isAppear = appears, .fishType = fishType});
}

bool ZQ_FishContain::CountsAsAwardFish(const IFishEntity& fish, int fishType) {
  const Ref<ZQ_GameTableItem> table = GDUtil::GameTableItem();
  return !fish.IsLocalFish() && (table->IsGourdReleaseFish(fishType) || table->IsAwardFish(fishType));
}

Quat ZQ_FishContain::GetDefaultRotationOfFishType(int fishType) const {
  REPLACEABLE(this, fishType);
  const auto found = defaultRotationDict.find(fishType);
  // A type without an entry gets the identity, which is no turn at all; the scalar part comes
  // first.
  return found == defaultRotationDict.end() ? Quat(1, 0, 0, 0) : found->second;
}

void ZQ_FishContain::SetDefaultRotationOfFishType(int fishType, Quat rotation) {
  REPLACEABLE(this, fishType, rotation);
  // emplace leaves an existing entry alone, where operator[] would overwrite it.
  defaultRotationDict.emplace(fishType, rotation);
}
