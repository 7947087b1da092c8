/*
 * Keeps what the server's notices say about killed special and performing fish until their gold
 * has been shown. A notice is filed under the fish's main id while the fish is still in
 * m_lisFishs, with performances and other special kills in separate maps. The gold is then read
 * step by step through the performance's own index, either from the weights in the notice or from
 * bursts set by SplitPerformance. SettleAbsentKill also asks here whether the killer's show
 * already pays for a victim. Fish whose drops must wait for the end of a show are held in
 * m_listWaitDropFishInfo.
 */
#include <algorithm>

#include "app/TimerManager.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/session/GDUtil.h"
#include "room/fish/ZQ_FishBase.h"
#include "room/fish/entity/ComponentFish.h"
#include "room/fish/shoal/SpecialFishScoreRecorder.h"
#include "room/fish/shoal/ZQ_FishContain.h"

namespace {

constexpr uint32_t kPaidAtOnce = 101;  // a kind of notice
constexpr int kStepsAnArray = 8;
constexpr int kMostSteps = 2 * kStepsAnArray;

// The weights run on over two arrays: steps 0 to 7 are in iFishValues2 and 8 to 15 in
// iFishValues3, so step 10 is iFishValues3[2]. A step outside 0 to 15 weighs nothing.
int WeightOf(const KillSpecialFishDetailhNoticeDef& notice, int step) {
  if (step < 0 || step >= kMostSteps) return 0;
  return step < kStepsAnArray ? notice.iFishValues2[step] : notice.iFishValues3[step - kStepsAnArray];
}

// With 6000 gold and a total bet of 200, a weight of 5 is worth 5 * 30 = 150. The total bet must
// not be zero, which both callers rule out first.
int GoldOfWeight(const KillSpecialFishDetailhNoticeDef& notice, int weight) {
  return weight * (notice.iFishGold / notice.iTotalBet);
}

const PerformFishInfo* OrLogged(const std::shared_ptr<PerformFishInfo>& info, int mainId) {
  if (!info) Log::Info("未找到表演鱼: {}", mainId);
  return info.get();
}

}  // namespace

void ZQ_FishContain::HandleKillSpecialFishDetailhNoticeData(const KillSpecialFishDetailhNoticeDef& notice) {
  REPLACEABLE(this, notice);
  // Noted before the filing, so the killer is known even if the fish isn't found. For an empty
  // seat this may store null, which IsKilledForNobody relies on.
  killers_[notice.iMainID] = GDUtil::GameTableItem()->PlayerAt(notice.cPos);
  if (static_cast<SpeicalFishNoticeType>(notice.iFishKind) == SpeicalFishNoticeType::PERFORM) {
    FilePerformance(notice);
  } else {
    FileSpecialKill(notice);
  }
}

void ZQ_FishContain::FilePerformance(const KillSpecialFishDetailhNoticeDef& notice) {
  for (const Ref<IFishEntity>& fish : m_lisFishs) {
    const FishEntityData data = fish->GetFishEntityData();
    if (data.MainID != static_cast<int>(notice.iMainID) || data.SubID != notice.cSubID) continue;
    // If a fish with the right ids can't perform, the search goes on, since another with the same
    // ids may follow.
    if (const auto performer = fish.As<IPerformDataHandler>()) {
      performer->InitPerformData(notice);
      // Replaces an earlier performance with this id, along with its index and bursts.
      mPerformFishInfoDict[data.MainID] = std::make_shared<PerformFishInfo>(PerformFishInfo{notice, data.FishID});
      return;
    }
    Log::Error("该鱼未实现处理表演数据的接口. FishID: {0} MainID: {1} SubID: {2}", data.FishID, data.MainID,
               data.SubID);
  }
  Log::Info("未找到表演鱼: {} {}", notice.iMainID, notice.cSubID);
}

void ZQ_FishContain::FileSpecialKill(const KillSpecialFishDetailhNoticeDef& notice) {
  const Ref<IFishEntity> fish = FindFish(notice.iMainID, notice.cSubID);
  if (!fish) return Log::Info("未找到特殊鱼: {} {}", notice.iMainID, notice.cSubID);
  // The lookup creates an empty entry, and an entry already filled ends the method. A repeated
  // notice therefore can't pay the killer twice while the first is still filed.
  std::shared_ptr<SpecialFishInfo>& filed = mSpecialFishInfoDict[notice.iMainID];
  if (filed) return;
  filed = std::make_shared<SpecialFishInfo>(notice, fish->GetFishEntityData().FishID,
                                            static_cast<SpeicalFishNoticeType>(notice.iFishKind));
  if (notice.iFishKind != kPaidAtOnce) return;
  if (const auto killer = GDUtil::GameTableItem()->PlayerAt(notice.cPos)) killer->AddMoney(notice.iFishGold);
}

// Hands the entry over and removes it, so a second call for the same id gives null.
std::shared_ptr<SpecialFishInfo> ZQ_FishContain::PopSpecialFishInfo(int mainId) {
  REPLACEABLE(this, mainId);
  const auto filed = mSpecialFishInfoDict.extract(mainId);
  return filed ? filed.mapped() : nullptr;
}

std::shared_ptr<PerformFishInfo> ZQ_FishContain::GetPerformFishInfo(int mainId) const {
  REPLACEABLE(this, mainId);
  const auto found = mPerformFishInfoDict.find(mainId);
  return found == mPerformFishInfoDict.end() ? nullptr : found->second;
}

void ZQ_FishContain::RemovePerformFishInfo(int mainId) {
  REPLACEABLE(this, mainId);
  mPerformFishInfoDict.erase(mainId);
  SpecialFishScoreRecorder::CleanRecord(mainId);
}

// The next tollgate may have another performance of that id by then.
void ZQ_FishContain::ForgetPerformance(int mainId) {
  // The timer's action holds the performance itself, not just its id, and removes the entry only
  // if the same object is still filed. Holding it also keeps its address from being reused by a
  // newer one. If nothing was filed then or later, the score record is still cleaned.
  const auto remove = [this, mainId, kill = GetPerformFishInfo(mainId)] {
    if (GetPerformFishInfo(mainId) == kill) RemovePerformFishInfo(mainId);
  };
  TimerManager::GetInstance().AddEvent({this, remove}, kLastAnswerAfter);
}

void ZQ_FishContain::SplitPerformance(int mainId, const std::vector<int>& multiples, int bet) {
  const auto kill = GetPerformFishInfo(mainId);
  if (!kill) return;
  // Starts from an empty list, so splitting again replaces the earlier bursts. Multiples 2, 3 and
  // 5 at a bet of 100 give 200, 300 and 500, multiplied as 64-bit numbers so that they don't
  // overflow an int.
  kill->bursts.emplace();
  for (const int multiple : multiples) kill->bursts->push_back(int64_t{multiple} * bet);
}

bool ZQ_FishContain::PaysInBursts(int mainId) const {
  const auto kill = GetPerformFishInfo(mainId);
  return kill && (kill->bursts || SpecialFishScoreRecorder::IsRecordExist(mainId));
}

// Each call moves the index on, so it must be made once per burst.
int64_t ZQ_FishContain::TakeBurst(int mainId) {
  const auto kill = GetPerformFishInfo(mainId);
  if (!kill) return 0;
  // Raised before anything is read, because GetSpecialFishGold uses the same index. With bursts of
  // 200, 300 and 500, an index going from 0 to 1 pays 300, and from 3 on it pays 0.
  const int step = ++kill->fishPerformIndex;
  if (!kill->bursts) return GetSpecialFishGold(mainId);
  return step < std::ssize(*kill->bursts) ? (*kill->bursts)[step] : 0;
}

// The gold in the notice wins unless it is zero. Then the sum gathered by the score recorder
// stands in for it.
int64_t ZQ_FishContain::PrizeOf(int mainId) const {
  const auto kill = GetPerformFishInfo(mainId);
  return kill && kill->notice.iFishGold != 0 ? kill->notice.iFishGold : SpecialFishScoreRecorder::GetRecord(mainId);
}

// The seat is used only when no notice has named a killer. A null that was stored is returned as
// it is, even if someone sits there now.
Ref<ZQ_GamePlayerNode> ZQ_FishContain::KillerOf(int mainId, int seat) const {
  const auto killer = killers_.find(mainId);
  return killer == killers_.end() ? GDUtil::GameTableItem()->PlayerAt(seat) : killer->second;
}

bool ZQ_FishContain::PaysForItsVictims(int fishType) {
  return std::ranges::count(ZQ_FishBase::speFishWithoutBombScorePanel, fishType) > 0;
}

bool ZQ_FishContain::IsPaidByItsKillersShow(const LogicFishDeadInfo& kill) const {
  const auto killer = GetPerformFishInfo(kill.uiNumbFishMainID);
  return killer && PaysForItsVictims(killer->fishType);
}

// A killer id of 0 means that no fish made the kill, so it never counts as killed for nobody.
bool ZQ_FishContain::IsKilledForNobody(const LogicFishDeadInfo& kill, int seat) const {
  return kill.uiNumbFishMainID != 0 && !KillerOf(kill.uiNumbFishMainID, seat);
}

// The total up to and including the step at index, not the gold of that step alone. With weights
// 2, 3 and 5 and 30 gold a unit, index 1 gives (2 + 3) * 30 = 150. A negative index gives 0 once
// the checks are passed.
int ZQ_FishContain::GetNowSpecialFishGold(int iMainID, int index) const {
  REPLACEABLE(this, iMainID, index);
  const PerformFishInfo* info = OrLogged(GetPerformFishInfo(iMainID), iMainID);
  if (!info) return 0;
  const KillSpecialFishDetailhNoticeDef& notice = info->notice;
  if (notice.iFishGold == 0) {
    Log::Error("{}iFishGold", notice.iFishGold);
    return 0;
  }
  if (notice.iFishValues1[0] < index) {
    Log::Error("{}iFishValues1", notice.iFishValues1[0]);
    return 0;
  }
  if (notice.iTotalBet == 0) {
    Log::Error("{}iTotalBet", notice.iTotalBet);
    // Without a bet there is nothing to divide by, so the whole gold is returned.
    return notice.iFishGold;
  }
  if (index >= kMostSteps) return 0;
  int weight = 0;
  for (int step = 0; step <= index; ++step) weight += WeightOf(notice, step);
  return GoldOfWeight(notice, weight);
}

// The gold of the current step alone, where GetNowSpecialFishGold adds up all steps so far. With
// the same weights and an index of 1 it is 3 * 30 = 90. A notice with fewer than two steps pays
// its whole gold.
int ZQ_FishContain::GetSpecialFishGold(int iMainID) const {
  REPLACEABLE(this, iMainID);
  const PerformFishInfo* info = OrLogged(GetPerformFishInfo(iMainID), iMainID);
  if (!info) return 0;
  const KillSpecialFishDetailhNoticeDef& notice = info->notice;
  if (notice.iFishGold == 0 || notice.iFishValues1[0] < 2) return notice.iFishGold;
  if (notice.iTotalBet == 0) {
    Log::Error("{}iTotaBet", notice.iTotalBet);
    return notice.iFishGold;
  }
  return GoldOfWeight(notice, WeightOf(notice, info->fishPerformIndex));
}

// As long as the fish is listed here, TakeIdleOrNew won't reuse it. HandleSpecialFishShowEnd has
// to follow with the same type and main id to release it.
void ZQ_FishContain::AddWaitDropFishInfo(IFishEntity& fish) {
  REPLACEABLE(this, fish);
  m_listWaitDropFishInfo.push_back(&fish);
}

void ZQ_FishContain::HandleSpecialFishShowEnd(int fishType, int mainId) {
  REPLACEABLE(this, fishType, mainId);
  const auto waiting = std::ranges::find_if(m_listWaitDropFishInfo, [=](const Ref<IFishEntity>& fish) {
    return fish && fish->GetFishEntityData().FishID == fishType && fish->GetFishEntityData().MainID == mainId;
  });
  if (waiting == m_listWaitDropFishInfo.end()) return;
  // Copied before the erase, which would leave the iterator invalid. The fish is off the list
  // before its drops are handled, so a call made from there can't find it again.
  const Ref<IFishEntity> fish = *waiting;
  m_listWaitDropFishInfo.erase(waiting);
  if (const auto older = fish.As<ZQ_FishBase>()) older->LateHandleDrop();
  if (const auto component = fish.As<ComponentFish>()) component->LateHandleDrop();
}
