/*
 * Makes one fish out of several. SetFishInfo turns the numbered children of the body into members,
 * and the group then passes hits, freezing, pauses and death on to them. The members' deaths
 * decide when the group itself ends, while the group alone handles the reward. Members of the
 * current life sit in m_lisFish, whereas crew_ keeps the entities for reuse until KillEntity, so
 * ending a life must leave crew_ alone.
 */
#include "room/fish/kinds/ZQ_GroupFish.h"

#include <algorithm>

#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "models/room/RoomClock.h"
#include "room/fish/FishDrops.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/fish/tracks/ITrackUpdater.h"
#include "room/schedule/FishGeneralInfo.h"

namespace {

// Group 7 numbers its members from 701. A hundred of them fit before the numbers would run into
// those of group 8, which start at 801.
constexpr int kSubIdsPerGroup = 100;
constexpr int kSpareFrames = 100;  // by which a member's track outlasts the group's
constexpr int kSpecialFlashGap = 5;

}  // namespace

bool ZQ_GroupFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  // The base comes first, since the members are found below the body that it provides.
  if (!ZQ_FishBase::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  DismissMembers();
  for (const Ref<GameObject>& child : m_pFishBodyInfo->Children()) {
    // Children whose names aren't numbers are passed over.
    const std::optional<int> type = str::TryParse<int>(child->name);
    if (type) AddMember(ZQ_GlobalData::GET_CLIENT_FISH_TYPE(*type), *child);
  }
  m_iLeaderFish = ChooseLeader();
  return true;
}

// One whose body is missing is left out.
void ZQ_GroupFish::AddMember(int fishType, GameObject& carrier) {
  // The entity is made the first time its carrier is met and used again in later lives, so the
  // type given then decides its class.
  Ref<IFishEntity>& member = crew_[&carrier];
  if (!member) member = ZQ_FishContain::m_instance->GetFishClass(fishType);
  const FishGeneralInfo info{.iFishType = fishType,
                             .bBigFish = true,
                             .iMainID = m_iMainID,
                             .iSubID = m_iSubID * kSubIdsPerGroup + static_cast<int>(m_lisFish.size()) + 1,
                             .bCycle = m_bCycle,
                             .bGroupSubFish = true};
  // One that fails stays in crew_ for another try and for KillEntity, but takes no part in this
  // life and uses up no sub id.
  if (!member->SetFishInfo(info, carrier)) return;

  m_lisFish.push_back(member);
  m_lisReadyDeleteGo.push_back(&carrier);
  // Size 1 and place 0 put the member exactly where its carrier is, whatever an earlier life left
  // behind.
  carrier.SetLocalScale(Vec3(1));
  if (const Ref<GameObject> root = member->GetRootNode()) {
    root->SetLocalScale(Vec3(1));
    root->SetLocalPosition(Vec3(0));
  }
  if (const auto fish = member.As<ZQ_FishBase>()) {
    fish->m_iExistFrames = m_iExistFrames + kSpareFrames;
    fish->m_fNormalUpdateCountNum = 0;
  }
}

// The leader is the member with the highest score, and of equal ones the first.
int ZQ_GroupFish::ChooseLeader() const {
  const auto score = [](const Ref<IFishEntity>& member) {
    return TbFishBaseConfig::Instance->GetFishGoldNumWithoutTax(member->GetFishEntityData().FishID);
  };
  // The result is an index into m_lisFish. For an empty group it is -1, which matches no member in
  // HandleDrop.
  return m_lisFish.empty() ? -1 : std::ranges::max_element(m_lisFish, {}, score) - m_lisFish.begin();
}

// Members that aren't a ZQ_FishBase are passed over, as they lack these operations.
void ZQ_GroupFish::TellMembers(void (ZQ_FishBase::*operation)()) const {
  for (const Ref<IFishEntity>& member : m_lisFish) {
    if (ZQ_FishBase* fish = member.As<ZQ_FishBase>()) (fish->*operation)();
  }
}

void ZQ_GroupFish::SetFishDepth(int depth) {
  REPLACEABLE(this, depth);
  ZQ_FishBase::SetFishDepth(depth);
  // Members are ranked 1, 2, 3 in list order, whatever the depth of the group. The rank also rises
  // for a member that can't take a depth.
  for (int rank = 1; const Ref<IFishEntity>& member : m_lisFish) {
    if (const auto fish = member.As<ZQ_FishBase>()) {
      fish->SetFishDepth(rank);
    } else if (auto* track = member->GetFishComponent<ITrackUpdater>()) {
      track->SetDepth(rank);
    }
    ++rank;
  }
}

void ZQ_GroupFish::InitAnim() { REPLACEABLE(this); }

void ZQ_GroupFish::HandleHit() {
  REPLACEABLE(this);
  // A hit that comes too soon after the last flash is dropped for the whole group, so the members
  // flash together.
  if (m_iLastHitTime < m_iHitEffTime) return;
  m_iLastHitTime = 0;
  TellMembers(&ZQ_FishBase::HandleHit);
}

void ZQ_GroupFish::HandleSpecialHit() {
  REPLACEABLE(this);
  // Shares its counter with HandleHit but needs a gap of only 5, and a special flash also puts off
  // the next ordinary one.
  if (m_iLastHitTime < kSpecialFlashGap) return;
  m_iLastHitTime = 0;
  TellMembers(&ZQ_FishBase::HandleSpecialHit);
}

void ZQ_GroupFish::HitUpdate() {
  REPLACEABLE(this);
  for (const Ref<IFishEntity>& member : m_lisFish) {
    const auto fish = member.As<ZQ_FishBase>();
    if (!fish) continue;
    fish->HandleSpecialHit();
    fish->m_iLastHitTime = m_iHitEffTime;
    fish->HitUpdate();
  }
  // The first member speaks for the rest. An empty group has nobody to wait for and goes back to
  // normal at once.
  if (m_lisFish.empty() || m_lisFish.front()->Status() == NORMAL_FISH_STATUS) m_fishStatus = NORMAL_FISH_STATUS;
}

void ZQ_GroupFish::HandlePauseUpdate() {
  REPLACEABLE(this);
  TellMembers(&ZQ_FishBase::HandlePauseUpdate);
}

void ZQ_GroupFish::HandleAddFreezeStatus() {
  REPLACEABLE(this);
  TellMembers(&ZQ_FishBase::HandleAddFreezeStatus);
}

void ZQ_GroupFish::HandleRemoveFreezeStatus() {
  REPLACEABLE(this);
  TellMembers(&ZQ_FishBase::HandleRemoveFreezeStatus);
}

void ZQ_GroupFish::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  for (const Ref<IFishEntity>& member : m_lisFish) {
    // Members are told `false` and no extra money, because the group pays for all of them in
    // HandleDrop.
    if (const auto fish = member.As<ZQ_FishBase>()) fish->HandleDead(false, 0);
    // Taken out from under the group's body but kept in place on the screen, so each can finish
    // its death apart from it.
    if (const Ref<GameObject> root = member->GetRootNode()) root->SetParent(m_pFishBodyInfo->Parent(), Keep::World);
  }
  if (const auto first = m_lisFish.empty() ? nullptr : m_lisFish.front().As<ZQ_FishBase>()) {
    // Twice the length of the first member's death clip, in room steps. A time already entered for
    // this type is kept.
    m_iTotalDeadTimes.try_emplace(m_iFishType,
                                  ToInt(Animations().GetAnimTime(*first, "dead0") * 2 * kRoomStepsASecond));
  }
  m_iCurDeadTime = 0;
  if (bMan) HandleDrop(iExtraMoney);
}

// Coins fly from every member, and the leader's carry the whole amount.
void ZQ_GroupFish::DropGoldOf(const GameObject* body, bool leads, int64_t extraMoney) const {
  // Stops the coins alone; HandleDrop still queues the items.
  if (ZQ_FishContain::m_instance->IsPaidByItsKillersShow(m_deadInfo)) return;
  const Vec3 at = fish_drops::CanvasPoint(fish_drops::ScreenPointOf(body));
  const fish_drops::Source source{at, m_iLastPos, m_iShotID, m_iFishType};
  if (leads) {
    fish_drops::QueueGoldOf(m_deadInfo, source, m_iLastBetValue, m_iGold, extraMoney);
  } else {
    fish_drops::Queue(fish_drops::NewGold(source, m_iLastBetValue, m_deadInfo));
  }
}

void ZQ_GroupFish::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  for (int i = 0; const Ref<IFishEntity>& member : m_lisFish) {
    DropGoldOf(member->GetRootNode(), i++ == m_iLeaderFish, iExtraMoney);
  }
  // One that was swimming out has dismissed them.
  if (m_lisFish.empty()) DropGoldOf(m_pFishBodyInfo, true, iExtraMoney);
  const Vec3 at = fish_drops::CanvasPoint(fish_drops::ScreenPointOf(m_pFishBodyInfo));
  fish_drops::QueueItemsOf(m_deadInfo, {at, m_iLastPos, m_iShotID});
}

// A component fish isn't waited for, since nothing here would ever end it.
void ZQ_GroupFish::DeadUpdate() {
  REPLACEABLE(this);
  ++m_iCurDeadTime;
  bool dying = false;
  // A member that finishes during this step still counts as dying, so the group ends one step
  // after its last member. With no ZQ_FishBase among the members it ends on the first step.
  for (const Ref<IFishEntity>& member : m_lisFish) {
    const auto fish = member.As<ZQ_FishBase>();
    if (!fish || fish->Status() == FISH_DESTROY_STATUS) continue;
    fish->DeadUpdate();
    dying = true;
  }
  if (dying) return;
  m_fishStatus = FISH_DESTROY_STATUS;
  Destory();
}

void ZQ_GroupFish::FishOutBoardUpdate() {
  REPLACEABLE(this);
  DismissMembers();
  ZQ_FishBase::FishOutBoardUpdate();
}

void ZQ_GroupFish::DismissMembers() {
  for (const Ref<IFishEntity>& member : m_lisFish) {
    // Those that ended by themselves are skipped, so Destory isn't run on them a second time.
    if (!member || member->Status() == FISH_DESTROY_STATUS) continue;
    member->Status(FISH_DESTROY_STATUS);
    if (const auto fish = member.As<ZQ_FishBase>()) fish->Destory();
  }
  m_lisFish.clear();
  m_lisReadyDeleteGo.clear();
}

void ZQ_GroupFish::Destory() {
  REPLACEABLE(this);
  DismissMembers();
  ZQ_FishBase::Destory();
}

void ZQ_GroupFish::KillEntity() {
  REPLACEABLE(this);
  m_lisFish.clear();
  // The map is emptied before the first member is killed, so nothing that runs during the loop can
  // find a half-killed crew. It also holds members left out of the current life.
  for (const auto& [carrier, member] : std::exchange(crew_, {})) {
    if (member) member->KillEntity();
  }
  ZQ_FishBase::KillEntity();
}
