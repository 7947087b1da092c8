/*
 * Picks the fish that a gun locks on to, by gold or by kind. Each strategy first drops fish that
 * cannot be targets, which takes a lockable status, a loaded model and an aim point in view. The
 * gold strategies share one search that differs only in sign and values fish through
 * GetFishLockGold, where a newcomer task can raise the worth. The strategies keep no state of
 * their own; what other guns have locked is read from the own player's node.
 */
#include "room/guns/FishLock.h"

#include <algorithm>
#include <limits>

#include "data/global/ZQ_GlobalData.h"
#include "data/tables/TbFishBaseConfig.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "room/camera/CameraService.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/IFishEntity.h"
#include "room/net/RoomHandling.h"

namespace {

constexpr int kTaskFishGold = 1000;   // the least that a fish which a task asks for is worth
constexpr int kTakenPenalty = 10000;  // sends the guns of a seat after different fish
constexpr int kKillTask = 2;

template <class Strategy>
Ref<Strategy> Shared() {
  // A static inside a template gives one instance per strategy type, made on the first call and
  // kept until the program ends.
  static Strategy _instance;
  return &_instance;
}

bool IsTarget(IFishEntity* fish) { return fish && fish->CanBeLocked() && FishLockUtil::IsFishStatusCanBeLock(*fish); }

bool IsAlreadyLocked(const FishEntityData& fish, const ZQ_GamePlayerNode& me) {
  for (int gun = 0; gun < ZQ_GamePlayerNode::kGuns; ++gun) {
    const int mainId = me.m_iLockFishMainId[gun];
    // A main id of 0 marks a gun without a lock and must not match a fish whose id is 0 too.
    if (mainId != 0 && mainId == fish.MainID && me.m_iLockFishSubId[gun] == fish.SubID) return true;
  }
  return false;
}

// `sign` is 1 for the most gold, and -1 for the least.
Ref<IFishEntity> BestByGold(const FishEntities& all, int sign) {
  Ref<IFishEntity> chosen;
  int64_t best = std::numeric_limits<int64_t>::min();
  for (const Ref<IFishEntity>& fish : all) {
    if (!IsTarget(fish)) continue;
    const FishEntityData data = fish->GetFishEntityData();
    // Widened before the sign is applied, so that neither the negation nor the penalty can
    // overflow an int.
    int64_t merit = int64_t{sign} * FishLockUtil::GetFishLockGold(data, false);
    // A locked fish of 80 drops to -9920 and loses to a free one of 30. If all are locked, the
    // best of them is still chosen. A lead of more than 10000 gold outweighs the penalty.
    if (IsAlreadyLocked(data, room::Me())) merit -= kTakenPenalty;
    if (merit < best) continue;
    best = merit;
    chosen = fish;
  }
  return chosen;
}

int TableGold(const FishEntityData& fish) {
  TbFishBaseConfig& table = *TbFishBaseConfig::Instance;
  // A lock score other than 0 overrules the rest. Without a range in the profiles the fish's own
  // gold counts, otherwise the middle of the two values: 100 and 301 give 200.
  if (const int lockScore = table.GetFishLockGoldNum(fish.FishID)) return lockScore;
  if (!table.IfHaveMaxGoldNumInProFiles(fish.FishID)) return fish.Gold;
  return (table.GetFishGoldNumInProFiles(fish.FishID, false) + table.GetFishGoldNumInProFiles(fish.FishID, true)) / 2;
}

bool NewcomerTaskWants(int fishType, const ZQ_GamePlayerNode& me) {
  const auto& status = me.newTaskStatusNotice;
  const auto& task = me.newTaskInfoNotice;
  // The ids must agree, or the kills of another task would be counted for this one.
  return status && task && GDUtil::GameGlobalParam()->isFirstThreeRoom() && status->sNewTaskId == task->sNewTaskId &&
         task->cType == kKillTask && status->sKillFishNum < task->sKillFishNum && fishType == task->sKillFishType;
}

bool MatchTaskWants(int fishType, const ZQ_GamePlayerNode& me) {
  if (me.m_iCurMatchTaskStatus != room_net::kMissionRuns || !me.m_CurMatchTask) return false;
  const MissionStart& task = *me.m_CurMatchTask;
  for (size_t i = 0; i < task.sKillType.size(); ++i) {
    // The kill counts go by the index of the kill type, so they need an entry for each type in the
    // list.
    if (task.sKillType[i] == fishType && me.m_iCurMatchTaskFishNum[i] != task.cKillNum[i]) return true;
  }
  return false;
}

}  // namespace

Ref<LockOnTheHighestGoldValueFish> LockOnTheHighestGoldValueFish::Current() {
  return Shared<LockOnTheHighestGoldValueFish>();
}

Ref<IFishEntity> LockOnTheHighestGoldValueFish::GetOneFishToLockOn(const FishEntities& allFishEntityList) {
  return BestByGold(allFishEntityList, 1);
}

Ref<LockOnTheLowestGoldValueFish> LockOnTheLowestGoldValueFish::Current() {
  return Shared<LockOnTheLowestGoldValueFish>();
}

Ref<IFishEntity> LockOnTheLowestGoldValueFish::GetOneFishToLockOn(const FishEntities& allFishEntityList) {
  return BestByGold(allFishEntityList, -1);
}

Ref<LockFishByType> LockFishByType::Current() { return Shared<LockFishByType>(); }

Ref<IFishEntity> LockFishByType::GetOneFishToLockOn(const FishEntities& allFishEntityList) {
  std::map<int, FishEntities> byKind;
  for (const Ref<IFishEntity>& fish : allFishEntityList) {
    if (!IsTarget(fish)) continue;
    byKind[TbFishBaseConfig::Instance->GetFishKindEnum(fish->GetFishEntityData().FishID)].push_back(fish);
  }
  Ref<IFishEntity> target;
  GetTargetFish(byKind, target);
  return target;
}

bool LockFishByType::GetTargetFish(const std::map<int, FishEntities>& groupDict, Ref<IFishEntity>& fishEntity) {
  using enum TbFishBaseConfig::FishKindEnum;
  // The order is the ranking. A fish of a kind that is not listed here is not chosen, even when it
  // is the only one.
  for (const int kind : {GOLDEN, FLOAT, PERFORM, UI, NORMAL}) {
    const auto group = groupDict.find(kind);
    if (group == groupDict.end() || group->second.empty()) continue;
    fishEntity = group->second.front();
    return true;
  }
  fishEntity = nullptr;
  return false;
}

bool FishLockUtil::IsFishStatusCanBeLock(IFishEntity& entity) {
  const FishStatus status = entity.Status();
  if (status != NORMAL_FISH_STATUS && status != HIT_FISH_STATUS && status != LOADING) return false;
  const Ref<IFishPrefabInfo> model = entity.GetFishPrefabInfo();
  if (!model) return false;
  // An aim point of exactly zero is refused even in the tutorial, which waives only the view test.
  const Vec3 aim = model->GetInfo<IFishAutoFireInfo>()->GetAutoFirePos();
  // The tutorial has a dragon locked that still swims in.
  return aim != Vec3(0) && (ZQ_GlobalData::s_bNeedNewerGuide || CameraService::IsInView(aim));
}

int FishLockUtil::GetFishLockGold(const FishEntityData& fishEntityData, bool bTaskEffct) {
  const ZQ_GamePlayerNode& me = room::Me();
  const int type = fishEntityData.FishID;
  const int gold = TableGold(fishEntityData);
  const bool wanted = NewcomerTaskWants(type, me) || (bTaskEffct && MatchTaskWants(type, me));
  // A wanted fish of 50 counts as 1000, while one of 1500 keeps its 1500.
  return wanted ? std::max(gold, kTaskFishGold) : gold;
}
