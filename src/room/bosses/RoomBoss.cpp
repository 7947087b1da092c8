/*
 * Holds what room bosses share: leaving once a life, keeping the room occupied, clearing away
 * others of the same type and slowing time as they die. A derived boss supplies StartToLeave and
 * calls the helpers from its own steps. The occupied status and the slow motion are asked for
 * through `life`.
 */
#include "room/bosses/RoomBoss.h"

#include "engine/core/Clock.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishSocket.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/shoal/ZQ_FishContain.h"

namespace {

constexpr int kMeasuredFrames = 9;
constexpr float kFramesOfSlowMotion = 6;  // at so many frames a second it would have no effect
constexpr float kSlowest = 0.2f;
constexpr float kLeastSlow = 0.5f;

}  // namespace

bool RoomBoss::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  // The object can serve another life, which must be able to leave again.
  leaves_ = false;
  return ZQ_StandbyEffFish::SetFishInfo(fishGeneralInfo, parentObj);
}

void RoomBoss::HandleOutBoard() {
  REPLACEABLE(this);
  if (IsDeadOrLeaving()) return;
  m_fishStatus = FISH_OUT_BOARD_STATUS;
  StartToLeaveOnce();
}

void RoomBoss::StartToLeaveOnce() {
  // The flag is set before StartToLeave runs, so a call from inside it starts nothing twice.
  if (!std::exchange(leaves_, true)) StartToLeave();
}

void RoomBoss::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  ZQ_StandbyEffFish::HandleDrop(0);
}

bool RoomBoss::GetIfNeedDeadScaleEff() {
  REPLACEABLE(this);
  return false;
}

void RoomBoss::DestoryObj() {
  REPLACEABLE(this);
  if (m_fishStatus == DEAD_FISH_STATUS) return;
  m_fishStatus = FISH_DESTROY_STATUS;
  Destory();
}

void RoomBoss::OccupyRoom() {
  const Ref<ZQ_GameTableItem> table = tableItem;
  table->m_iSpecialBossStatus = 1;
  // Captures the table itself, so the status is cleared on the table where it was set.
  life.AtEnd({table, [table] { table->m_iSpecialBossStatus = 0; }});
}

void RoomBoss::Tell(const std::string& message, const Value& content) const { room::Raise(message, content); }

std::vector<Ref<RoomBoss>> RoomBoss::OthersOfItsKind() const {
  // A list of its own, so that ReplaceOthers doesn't walk `m_lisFishs` while destroying fish.
  std::vector<Ref<RoomBoss>> others;
  for (const Ref<IFishEntity>& fish : ZQ_FishContain::m_instance->m_lisFishs) {
    const Ref<RoomBoss> boss = fish.As<RoomBoss>();
    if (boss && boss->m_iFishType == m_iFishType && boss->m_iMainID != m_iMainID) others.push_back(boss);
  }
  return others;
}

void RoomBoss::ReplaceOthers() const {
  for (const Ref<RoomBoss>& other : OthersOfItsKind()) other->DestoryObj();
}

void RoomBoss::Stand(Vec3 place, Vec3 angles) const {
  m_pFishBodyInfo->SetLocalPosition(place);
  m_pFishBodyInfo->SetLocalEuler(angles);
}

void RoomBoss::PlayAfresh(const std::string& clip) {
  if (Animations().GetCurAnimName(*this) == clip) Animations().Stop(*this, false);
  Animations().Play(*this, clip);
}

void RoomBoss::AimAt(std::initializer_list<int> points) const {
  const auto aims = mPrefabInfo->GetInfo<IFishAutoFireInfo>();
  // Points already there are kept, so a second call adds no duplicates.
  if (aims->GetAutoFireCount() > 0) return;
  for (const int point : points) {
    if (const Ref<GameObject> node = Part(fmt::format("autofire_{}", point))) aims->AddAutoFireTrans(node);
  }
}

void RoomBoss::SlowDeath(int step, int lastStep) {
  // Steps 1 to 9 are summed and step 10 reads the sum, so the caller must pass every step in
  // order.
  if (step == 1) m_deltaTime = 0;
  if (step >= 1 && step <= kMeasuredFrames) m_deltaTime += Clock::Delta();
  if (step == kMeasuredFrames + 1) {
    const float framesASecond = kMeasuredFrames / m_deltaTime;
    // At 60 frames a second 6 / 60 = 0.1 is raised to 0.2, at 20 it is 0.3, and at 10 the 0.6 is
    // lowered to 0.5.
    life.SlowTime(glm::clamp(kFramesOfSlowMotion / framesASecond, kSlowest, kLeastSlow));
    Log::Info("DeadUpdate：{}|{}|{}|", step, framesASecond, Clock::TimeScale());
  }
  if (step == lastStep) life.Withdraw(FishLife::Request::SlowTime);
}
