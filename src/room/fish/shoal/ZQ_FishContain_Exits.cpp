/*
 * Takes fish out of the room, by kill, by clearing or by dragging them to a point. A kill goes to
 * the fish if it is in m_lisFishs. Otherwise it is noted in deadFish, for Create to cancel the
 * fish when its record arrives, and paid for at once from the table's data on the last shot. The
 * clearing methods don't erase from m_lisFishs themselves: they set a status or fill
 * m_lisFishShouldOut. Those that change a status loop over a copy of the list, so a fish that
 * leaves it meanwhile can't upset the loop.
 */
#include <algorithm>
#include <cmath>
#include <numbers>

#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "models/room/FishSocket.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/http/InvokeHelper.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameMain.h"
#include "room/backgrounds/machine/ZQ_MachineRoomBGManager.h"
#include "room/bosses/robot/ZQ_RobotFish.h"
#include "room/fish/FishDrops.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/shoal/SpecialFishScoreRecorder.h"
#include "room/fish/shoal/ZQ_FishContain.h"

namespace {

constexpr size_t kMostEarlyKills = 15;
// The sixteenth kill pushes out the oldest eight, so the newest eight remain.
constexpr int kEarlyKillsForgotten = 8;

constexpr float kDragSeconds = 5;
constexpr float kDragScatter = 2.5f;
constexpr float kDragReach = 0.1f;
constexpr float kLeastDraggedScale = 0.1f;

bool NotValidFishStatus(FishStatus status) {
  return status == DEAD_FISH_STATUS || status == FISH_OUT_BOARD_STATUS || status == FISH_DESTROY_STATUS ||
         status == SPASTICITY_FISH_STATUS;
}

Vec2 RandomInUnitDisc() {
  const float angle = Random::Range(0.f, 2 * std::numbers::pi_v<float>);
  // The square root spreads the points evenly over the disc. With the plain random number as
  // radius they would crowd round the centre.
  return Vec2(std::cos(angle), std::sin(angle)) * std::sqrt(Random::Range(0.f, 1.f));
}

// Whirls it to somewhere near the target, shrinking as it goes.
Routine DragModel(Vec3 target, Ref<GameObject> node, Vec3 axis) {
  target += Vec3{RandomInUnitDisc().x, 0, RandomInUnitDisc().y} * kDragScatter;
  // Worked out once, from the length of the first frame. For 10 units at 0.02 seconds a frame the
  // stride is 0.04, which takes 250 frames or five seconds. If later frames are longer, the time
  // limit ends the drag before the target is reached.
  const Vec3 stride = (target - node->Position()) / kDragSeconds * Clock::Delta();
  const double end = Clock::Now() + kDragSeconds;
  // The node is tested again after each wait, since the fish may have been destroyed in between.
  while (node && Clock::Now() < end) {
    node->SetPosition(node->Position() + stride);
    node->SetEuler(node->Euler() + Normalized(axis) * Random::Range(1.f, 10.f));
    const Vec3 scale = node->LocalScale();
    // Shrinking stops once x is at 0.1 or below. The last step takes off at most 0.004, so x
    // doesn't fall below about 0.096 and never turns negative.
    if (scale.x > kLeastDraggedScale) node->SetLocalScale(scale - Random::Range(0.002f, 0.004f));
    if (glm::distance(node->Position(), target) < kDragReach) {
      node->SetPosition(target);
      co_return;
    }
    co_await Wait::NextFrame();
  }
}

}  // namespace

// A listed fish handles its own death and the rest is skipped. Only a kill without a fish is
// remembered and settled here.
void ZQ_FishContain::FishDead(int iMainID, int iSubID, int iFishType, int iExtraMoney, bool bDoubleMatchScore,
                              int iDeadDelay) {
  REPLACEABLE(this, iMainID, iSubID, iFishType, iExtraMoney, bDoubleMatchScore, iDeadDelay);
  absentKills_.erase(iMainID);  // the last tollgate may have had the same id
  if (const Ref<IFishEntity> fish = FindFish(iMainID, iSubID)) return fish->Dead(true, iExtraMoney, iDeadDelay);

  absentKills_.insert(iMainID);
  const FishInfo kill{iFishType, iMainID, iSubID};
  deadFish.push_back(kill);
  if (deadFish.size() > kMostEarlyKills) deadFish.erase(deadFish.begin(), deadFish.begin() + kEarlyKillsForgotten);
  SettleAbsentKill(kill, iExtraMoney);
}

// No coins fly from a fish that isn't there, so the seat's display is told of its gold directly. Its items count only
// when they arrive, so they fly all the same, from the middle of the screen.
void ZQ_FishContain::SettleAbsentKill(const FishInfo& kill, int iExtraMoney) const {
  const Ref<ZQ_GameTableItem> table = GDUtil::GameTableItem();
  const auto record = std::ranges::find_if(table->m_lisLastDeadFishInfo, [&](const LogicFishDeadInfo& dead) {
    return dead.iMainID == kill.m_iMainId && dead.iSubID == kill.m_iSubId;
  });
  TbFishBaseConfig& fishTable = *TbFishBaseConfig::Instance;
  const int64_t score = table->m_bIsLastFreeTax ? fishTable.GetFishGoldNumWithoutTax(kill.m_iFishType)
                                                : fishTable.GetFishGoldNum(kill.m_iFishType);
  // With a bet of 100, a score of 20 and 5 extra, the gold is 100 * 25 = 2500.
  const int64_t gold = table->m_iLastBetValue * (iExtraMoney + score);
  if (record != table->m_lisLastDeadFishInfo.end()) {
    // Queued before the returns below, so the items arrive even when the gold is paid elsewhere or
    // not at all.
    fish_drops::QueueItemsOf(*record, {.seat = table->m_iLastPos, .shotId = table->m_iLastShotId});
    // The gold is added to the record of the special fish that made the kill, and the seat's
    // display isn't told of it here.
    if (record->bIsKilledBySpeFish) return SpecialFishScoreRecorder::AddScore(record->uiNumbFishMainID, gold);
    if (IsPaidByItsKillersShow(*record) || IsKilledForNobody(*record, table->m_iLastPos)) return;
  }
  if (ZQ_GlobalData::s_bNeedNewerGuide) return;
  room::Raise(MAKE_UP_FISH_GOLD, Value::ListOf(table->m_iLastPos, gold, table->m_iLastShotId));
}

void ZQ_FishContain::ClearAllFish() {
  REPLACEABLE(this);
  for (const Ref<IFishEntity>& fish : FishList(m_lisFishs)) fish->Status(FISH_OUT_BOARD_STATUS);
}

void ZQ_FishContain::TollGateEnd() {
  REPLACEABLE(this);
  ClearAllFish();
  deadFish.clear();  // the next tollgate uses the same ids again
  if (ZQ_GlobalData::m_serverRoomType == ROOM_MACHINE) HandleSpeBossLeave();
}

// Does nothing unless the boss status is exactly 1, the background is the machine room's and its
// body is a ZQ_RobotFish.
void ZQ_FishContain::HandleSpeBossLeave() {
  REPLACEABLE(this);
  if (GDUtil::GameTableItem()->m_iSpecialBossStatus != 1) return;
  const auto factory = ZQ_GameMain::Backgrounds().As<ZQ_MachineRoomBGManager>();
  const Ref<ZQ_RobotFish> robot = factory ? factory->robotFishBody.As<ZQ_RobotFish>() : nullptr;
  if (robot) robot->HandleFishTideLeave(*robot);
}

void ZQ_FishContain::ForceClearAllFish() {
  REPLACEABLE(this);
  for (const Ref<IFishEntity>& fish : FishList(m_lisFishs)) {
    // A component fish times its leaving by frames, which it doesn't get while it is inactive.
    fish->Status(fish.As<Component>() ? FISH_DESTROY_STATUS : FISH_OUT_BOARD_STATUS);
    if (const Ref<GameObject> root = fish->GetRootNode()) root->SetActive(false);
  }
}

void ZQ_FishContain::OnSpecialBossCome() {
  REPLACEABLE(this);
  for (const Ref<IFishEntity>& fish : FishList(m_lisFishs)) {
    if (!ZQ_GameGlobalParam::IsSpecialBoss(fish->GetFishEntityData().FishID)) fish->Status(FISH_OUT_BOARD_STATUS);
  }
}

// Only queues the fish and leaves their status alone. The loop needs no copy, as it adds to
// another list than the one it reads.
void ZQ_FishContain::OutAllFish() {
  REPLACEABLE(this);
  for (const Ref<IFishEntity>& fish : m_lisFishs) {
    if (!ZQ_GameGlobalParam::IsOutFastUpdate(fish->GetFishEntityData().FishID)) m_lisFishShouldOut.push_back(fish);
  }
}

void ZQ_FishContain::DragAllFishToPos(Vec3 targetPos, const FishList& exceptFish) {
  REPLACEABLE(this, targetPos, exceptFish);
  // From here on MayEnter refuses every record, and the flag is still set when this method
  // returns. Local fish don't ask MayEnter and can still appear.
  m_bNeedStopFishCreate = true;
  for (const Ref<IFishEntity>& fish : FishList(m_lisFishs)) {
    const bool spared = std::find(exceptFish.begin(), exceptFish.end(), fish) != exceptFish.end();
    if (spared || NotValidFishStatus(fish->Status()) || !fish->GetRootNode()) continue;
    if (const auto older = fish.As<ZQ_FishBase>()) older->SetFishIdleStatus();
    // A second drag of the same fish must replace the first, or two routines would move one node.
    StopDragging(*fish);
    drags_[fish] = InvokeHelper::inst()->StartRoutine(DragModel(targetPos, fish->GetRootNode(), kUp));
  }
}

// Extracting takes the entry out of drags_ and stops its routine in one go. A fish that isn't
// being dragged has no entry and is left alone.
void ZQ_FishContain::StopDragging(const IFishEntity& fish) {
  if (const auto drag = drags_.extract(&fish)) drag.mapped().Stop();
}
