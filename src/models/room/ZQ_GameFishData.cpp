/*
 * Turns the server's status notices into timed statuses on single fish, counts them down and works
 * out their joint effect. A fish is held both in the list and in the index by main and sub id, and
 * the two share one object, so code that adds or drops a fish has to touch both. A notice passes
 * through ResolveLogicStatus into the fish's own status list, where Update runs it out unless a
 * removal comes first. Ends are announced from copies, because a receiver may change the lists
 * while the loop runs.
 */
#include "models/room/ZQ_GameFishData.h"

#include <algorithm>

#include "engine/reflect/Replaceable.h"
#include "models/room/FishSocket.h"
#include "models/room/RoomClock.h"
#include "net/records/room/FishRecords.h"
#include "net/records/room/StatusBits.h"

namespace {

constexpr int kTriggeredByGun = 1;

void Announce(const std::string& message, const LogicFishSpeStatusInfo& status) {
  room::Raise(message, Value::List{status.iMainID, status.iSubID, static_cast<int>(status.speStatus)});
}

// Takes a copy, since a receiver may change the statuses.
void AnnounceEnds(std::vector<LogicFishSpeStatusInfo> ended) {
  for (const LogicFishSpeStatusInfo& status : ended) Announce(ZQ_GameFishData::REMOVE_FISH_SPE_STATUS, status);
}

}  // namespace

// Null when the fish has no entry. The index keeps ownership, so the pointer must not be used
// after the entry is removed.
LogicFishInfo* ZQ_GameFishData::Find(int mainId, int subId) const {
  const auto found = byIds_.find({mainId, subId});
  return found == byIds_.end() ? nullptr : found->second.get();
}

LogicFishSpeStatusInfo ZQ_GameFishData::ResolveLogicStatus(const FishStatusAppearNoticeDef& notice) {
  REPLACEABLE(notice);
  const auto bits = FishStatusBits::Unpack(notice.iExtraData);
  // The duration is turned into room steps, since Update takes off one per call. It comes out
  // right only if Update runs once per step.
  return {.speStatus = static_cast<FishSpeStatus>(bits.status),
          .iMainID = static_cast<int>(notice.iMainID),
          .iSubID = notice.cSubID,
          .iContinueTime = StatusDuration::Unpack(notice.cContinuedTime) * kRoomStepsASecond,
          .bStop = bits.stops,
          .iFastTimes = bits.fastSteps,
          .iSlowTimes = bits.slowSteps,
          .bImmuneBullet = bits.letsBulletsPass,
          .isFromGun = notice.cTriggerType};
}

void ZQ_GameFishData::AddFishSpeStatus(const FishStatusAppearNoticeDef& fishStatus) {
  REPLACEABLE(this, fishStatus);
  const LogicFishSpeStatusInfo status = ResolveLogicStatus(fishStatus);
  // For an unknown fish this puts an empty pointer into the index, which is filled at once below
  // and also pushed to the list.
  std::shared_ptr<LogicFishInfo>& fish = byIds_[{status.iMainID, status.iSubID}];
  if (!fish) {
    fish = std::make_shared<LogicFishInfo>(LogicFishInfo{.iMainID = status.iMainID, .iSubID = status.iSubID});
    m_lisLogicFishs.push_back(fish);
  }
  if (fish->Add(status)) Announce(ADD_FISH_SPE_STATUS, status);
}

void ZQ_GameFishData::RemoveFishSpeStatus(const FishStatusDisappearNoticeDef& disappearNotice) {
  REPLACEABLE(this, disappearNotice);
  LogicFishInfo* fish = Find(disappearNotice.iMainID, disappearNotice.cSubID);
  if (!fish) return;
  auto& statuses = fish->m_lisLogicFishStatus;
  const auto found = std::ranges::find(statuses, static_cast<FishSpeStatus>(disappearNotice.cRemoveFishSpeStatus),
                                       &LogicFishSpeStatusInfo::speStatus);
  if (found == statuses.end()) return;
  // Copied first, because the erase ends the life of the element, and the message goes out when
  // the status is already gone.
  const LogicFishSpeStatusInfo ended = *found;
  statuses.erase(found);
  Announce(REMOVE_FISH_SPE_STATUS, ended);
}

void ZQ_GameFishData::RemoveFishAllSpeStatus(int iMainID, int iSubID) {
  REPLACEABLE(this, iMainID, iSubID);
  const auto removed = byIds_.extract({iMainID, iSubID});
  if (!removed) return;
  // The extracted node still owns the fish, so its statuses can be read after both containers have
  // let go of it.
  std::erase(m_lisLogicFishs, removed.mapped());
  AnnounceEnds(removed.mapped()->m_lisLogicFishStatus);
}

void ZQ_GameFishData::RemoveAllFish() {
  REPLACEABLE(this);
  // Walks a copy of the list, as a receiver may change the original. The fish can still be queried
  // during these messages, since the clearing comes last.
  for (const auto& fish : std::vector(m_lisLogicFishs)) AnnounceEnds(fish->m_lisLogicFishStatus);
  m_lisLogicFishs.clear();
  byIds_.clear();
}

void ZQ_GameFishData::Update() {
  REPLACEABLE(this);
  std::vector<LogicFishSpeStatusInfo> ended;
  for (const auto& fish : m_lisLogicFishs) {
    for (LogicFishSpeStatusInfo& status : fish->m_lisLogicFishStatus) {
      // A status with 1 step left ends in this call. It is only collected here, so that no
      // receiver runs while the lists are being walked.
      if (--status.iContinueTime <= 0) ended.push_back(status);
    }
    std::erase_if(fish->m_lisLogicFishStatus, [](const auto& status) { return status.iContinueTime <= 0; });
  }
  AnnounceEnds(std::move(ended));
}

float ZQ_GameFishData::CompeteSpeed(const std::vector<LogicFishSpeStatusInfo>& statuses) {
  REPLACEABLE(statuses);
  int speedUps = 0;
  for (const LogicFishSpeStatusInfo& status : statuses) speedUps += status.iFastTimes - status.iSlowTimes;
  // Fast and slow steps cancel out first. A net 2 gives a factor of 3, a net -1 gives 1/2, and 0
  // or an empty list gives 1.
  return speedUps >= 0 ? speedUps + 1 : 1.f / (1 - speedUps);
}

bool ZQ_GameFishData::CompetePause(const std::vector<LogicFishSpeStatusInfo>& statuses) {
  REPLACEABLE(statuses);
  return std::ranges::any_of(statuses, &LogicFishSpeStatusInfo::bStop);
}

float ZQ_GameFishData::GetSpeed(int iMainID, int iSubID) const {
  REPLACEABLE(this, iMainID, iSubID);
  const LogicFishInfo* fish = Find(iMainID, iSubID);
  return fish ? CompeteSpeed(fish->m_lisLogicFishStatus) : 1;
}

bool ZQ_GameFishData::GetPause(int iMainID, int iSubID) const {
  REPLACEABLE(this, iMainID, iSubID);
  const LogicFishInfo* fish = Find(iMainID, iSubID);
  return fish && CompetePause(fish->m_lisLogicFishStatus);
}

// Only fish with an entry appear, so a sub id that is absent runs at normal speed.
std::map<int, float> ZQ_GameFishData::GetSpeed(int iMainID) const {
  REPLACEABLE(this, iMainID);
  std::map<int, float> speeds;
  for (const auto& fish : m_lisLogicFishs) {
    if (fish->iMainID == iMainID) speeds[fish->iSubID] = CompeteSpeed(fish->m_lisLogicFishStatus);
  }
  return speeds;
}

std::map<int, bool> ZQ_GameFishData::GetPause(int iMainID) const {
  REPLACEABLE(this, iMainID);
  std::map<int, bool> pauses;
  for (const auto& fish : m_lisLogicFishs) {
    if (fish->iMainID == iMainID) pauses[fish->iSubID] = CompetePause(fish->m_lisLogicFishStatus);
  }
  return pauses;
}

bool ZQ_GameFishData::NeedAddFreeze(int iMainID, int iSubID) const {
  REPLACEABLE(this, iMainID, iSubID);
  const LogicFishInfo* fish = Find(iMainID, iSubID);
  // One and the same status must be both a freeze and set off by a gun; a freeze from another
  // source does not count.
  return fish && std::ranges::any_of(fish->m_lisLogicFishStatus, [](const LogicFishSpeStatusInfo& status) {
           return status.speStatus == FREEZE_FISH_STATUS && status.isFromGun == kTriggeredByGun;
         });
}
