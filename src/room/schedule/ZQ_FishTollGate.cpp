/*
 * Decides in each frame of a tollgate which fish are born and passes them to `addFish`. Update
 * counts the frame, then creates announced fish, then those of the lineup and the swatch, and
 * lastly moves the formations on. Single fish go straight to `addFish`, while formations become
 * groups that release their members over several frames and are reused afterwards.
 * SetNowTollGateInfo must put the frame and both cursors on the same spot, since they advance side
 * by side.
 */
#include "room/schedule/ZQ_FishTollGate.h"

#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/RoomClock.h"
#include "net/records/room/LogicRecords.h"
#include "room/schedule/ZQ_FishTrack.h"

namespace {

constexpr int kFormation = FishInSwatchDef::kFormationType;

FishGeneralInfo SingleFish(int type, int mainId, int track, int age, bool cycles) {
  return {.iFishType = type,
          .bBigFish = true,
          .iMainID = mainId,
          .iTrackID = track,
          .iNowFrameIndex = age,
          .bCycle = cycles};
}

}  // namespace

void ZQ_FishTollGate::m_instance(Ref<ZQ_FishTollGate> runner) {
  // Taking the runner away drops its groups, used and spare, even if someone else still holds it.
  if (!runner && instance_) {
    instance_->ClearGroup();
    instance_->m_vcFreeFishGroup.clear();
  }
  instance_ = runner;
}

ZQ_FishTollGate::ZQ_FishTollGate(int roomType)
    : m_fishRandSwatch{roomType}, m_fishLineUp{roomType}, roomType_(roomType) {}

// Leaves the running groups, the announcements and the pause as they are; ClearGroup empties the
// first two.
void ZQ_FishTollGate::Reset() {
  REPLACEABLE(this);
  m_iNowTollGateID = m_iNowFishRandSwatchID = m_iNowFishFixedLineupID = 0;
  m_iNowTollGateFrameIndex = m_iNowTollGateMaxFrame = 0;
  m_fishRandSwatch.Reset(0, 0);
  m_fishLineUp.Reset(0, 0);
  m_vcRestorionFishFrame.clear();
}

void ZQ_FishTollGate::Update() {
  REPLACEABLE(this);
  // Counted before anything is created, so a tollgate set to frame 99 creates its first fish in
  // frame 100.
  if (!m_bPauseTollgate) ++m_iNowTollGateFrameIndex;
  // While the fish leave, frames still count, but delays stand still and formations don't move on.
  if (fishAreLeaving()) return;
  CreateAnnouncedFish();
  CreateScheduledFish();
  AdvanceGroups();
}

void ZQ_FishTollGate::CreateAnnouncedFish() {
  for (size_t i = 0; i < m_vcSpeCreateInfo.size();) {
    // A delay of 0 or 1 ends in the first update, one of 3 in the third. This goes on during a
    // pause.
    if (--m_vcSpeCreateInfo[i].iCurDelayTime > 0) {
      ++i;
      continue;
    }
    // Copied because the erase destroys it. The index stays, as the next one moves into its place.
    const SpeCreateInfo fish = m_vcSpeCreateInfo[i];
    m_vcSpeCreateInfo.erase(m_vcSpeCreateInfo.begin() + i);
    CreateSpeFish(fish.iFishType, fish.iMainID, fish.iCreateFrame, fish.iTrackOrScript, fish.iMultiFlag, fish.bCycle);
  }
}

void ZQ_FishTollGate::CreateScheduledFish() {
  bool inLineup = false;
  m_vcCreateLineupFish.clear();
  JudgeIfNeedCreateLineupFish(inLineup, m_vcCreateLineupFish);
  for (const FishInLineupDef& group : m_vcCreateLineupFish) {
    // Track 0 lets each member swim on the track that the script gives it.
    CreatFishGroup(group.iScriptID, 0, group.iMainID, 0, 0, FishSource::LINEUP, false);
  }
  m_vcTempCrateFishInfo.clear();
  // Swatch fish are held back while a window of the lineup is open, so the lineup has to be asked
  // first.
  JudgeIfNeedCreatSwatchFish(!inLineup, m_vcTempCrateFishInfo);
  for (const FishInSwatchDef& entry : m_vcTempCrateFishInfo) CreateSwatchEntry(entry, 0, 0, FishSource::RANDSWITCH);
}

void ZQ_FishTollGate::CreateSwatchEntry(const FishInSwatchDef& entry, int age, int multiFlag, generalType type) {
  // The fields change their meaning with the type: for a formation they are the script and a track
  // for all its members, for a single fish the first is the track.
  if (entry.iFishType == kFormation) {
    CreatFishGroup(entry.iTrackOrScriptID, entry.iExistFramesOrTrack, entry.iMainID, age, multiFlag, type, false);
  } else {
    addFish(SingleFish(entry.iFishType, entry.iMainID, entry.iTrackOrScriptID, age, false), type);
  }
}

void ZQ_FishTollGate::AdvanceGroups() {
  for (size_t i = 0; i < m_vcFishGroup.size(); ++i) {
    // The copy keeps the group alive, and the index stays usable, should `addFish` change the
    // list.
    const std::shared_ptr<ZQ_FishGroup> group = m_vcFishGroup[i];
    group->Update(0);
    for (const FishGeneralInfo& fish : group->m_queFishGenerals) addFish(fish, group->m_generalType);
    group->m_queFishGenerals.clear();
    if (group->IsAllFishCreate()) m_vcFreeFishGroup.push_back(group);
  }
  // Must use the same condition as above, or a group would be both running and spare.
  std::erase_if(m_vcFishGroup, [](const auto& group) { return group->IsAllFishCreate(); });
}

int ZQ_FishTollGate::GetNowTollGateFrameIndex() const {
  REPLACEABLE(this);
  return m_iNowTollGateFrameIndex;
}

void ZQ_FishTollGate::SetNowTollGateFrameIndex(int iNowTollGameFrameIndex) {
  REPLACEABLE(this, iNowTollGameFrameIndex);
  m_iNowTollGateFrameIndex = iNowTollGameFrameIndex;
}

void ZQ_FishTollGate::SetNowTollGateInfo(int iNowTollGateID, int iNowRandSwatchID, int iNowFishLineupID,
                                         int iNowFrameIndex, const std::vector<int>& vcMainID,
                                         const std::vector<int>& vcMultiFishFlag) {
  REPLACEABLE(this, iNowTollGateID, iNowRandSwatchID, iNowFishLineupID, iNowFrameIndex, vcMainID, vcMultiFishFlag);
  m_iNowTollGateID = iNowTollGateID;
  m_iNowFishRandSwatchID = iNowRandSwatchID;
  m_iNowFishFixedLineupID = iNowFishLineupID;
  SetNowTollGateFrameIndex(iNowFrameIndex);
  m_fishRandSwatch.Reset(iNowRandSwatchID, iNowFrameIndex);
  m_fishLineUp.Reset(iNowFishLineupID, iNowFrameIndex);
  // Has to come before the loop below, whose groups it would otherwise remove.
  ClearGroup();
  if (const TollGateInfoDef* gate = FishTollGateUtil::GetTollGate(iNowTollGateID, roomType_)) {
    m_iNowTollGateMaxFrame = gate->iTollGateConTime * kRoomStepsASecond;
  }
  // Brings back the swatch fish that already swim when someone joins late.
  for (size_t i = 0; i < vcMainID.size(); ++i) {
    const FishInSwatchDef* entry = FishRandSwatchUtil::JudgeIfHaveFish(iNowRandSwatchID, vcMainID[i], roomType_);
    // Those still to come are left to the cursor, which would otherwise create them a second time.
    if (!entry || entry->iActFrame > m_iNowTollGateFrameIndex) continue;
    // A missing flag becomes 0, which means that no member is known to be dead.
    const int multiFlag = i < vcMultiFishFlag.size() ? vcMultiFishFlag[i] : 0;
    CreateSwatchEntry(*entry, m_iNowTollGateFrameIndex - entry->iActFrame, multiFlag, FishSource::SPECIAL);
  }
}

void ZQ_FishTollGate::HandleSpecialSceneStatus(int iCurStatus) {
  REPLACEABLE(this, iCurStatus);
  const bool wasPaused = std::exchange(m_bPauseTollgate, iCurStatus == 0);
  if (m_bPauseTollgate) {
    m_iPauseFrameIndex = m_iNowTollGateFrameIndex;
  } else if (wasPaused) {
    // Only after a real pause; otherwise the frame would jump back to that of an earlier one.
    m_iNowTollGateFrameIndex = m_iPauseFrameIndex;
  }
}

void ZQ_FishTollGate::AddSpeFishCreateInfo(const LogicSpeFishCreateInfo& lgs) {
  REPLACEABLE(this, lgs);
  // The track reader files this track under the other id, so the announcement has to ask for that
  // one.
  const int track = lgs.iTrackOrScript == ZQ_FishTrack::KUN_PATH ? ZQ_FishTrack::KUN_PATH_3D : lgs.iTrackOrScript;
  m_vcSpeCreateInfo.push_back({lgs.iFishType, lgs.iFishMainID, lgs.iCreateFrame, track, lgs.iMultiFlag, lgs.bCycle});
}

// Looks at those still waiting; once created, a fish is no longer found here.
bool ZQ_FishTollGate::BHasSpeFish(int iFishType, int mainId) const {
  REPLACEABLE(this, iFishType, mainId);
  return std::ranges::any_of(m_vcSpeCreateInfo, [&](const SpeCreateInfo& fish) {
    return fish.iFishType == iFishType && fish.iMainID == mainId;
  });
}

void ZQ_FishTollGate::CreateSpeFish(int iFishType, int iMainID, int iCreateFrame, int iTrackOrScript,
                                    uint32_t iMultiFlag, bool bCycle) {
  REPLACEABLE(this, iFishType, iMainID, iCreateFrame, iTrackOrScript, iMultiFlag, bCycle);
  // Announced for frame 30 and created in frame 100, a fish is 70 frames old. One created early
  // starts at 0.
  const int age = fishAreLeaving() ? 0 : std::max(m_iNowTollGateFrameIndex - iCreateFrame, 0);
  if (iFishType == kFormation) {
    CreatFishGroup(iTrackOrScript, 0, iMainID, age, iMultiFlag, FishSource::SPECIAL, bCycle);
  } else {
    addFish(SingleFish(iFishType, iMainID, iTrackOrScript, age, bCycle), FishSource::SPECIAL);
  }
}

std::shared_ptr<ZQ_FishGroup> ZQ_FishTollGate::CreatFishGroup(int iScriptID, int iTrackID, int iMainID, int iFrameIndex,
                                                              int iMultiFishFlag, generalType type, bool bCycle) {
  REPLACEABLE(this, iScriptID, iTrackID, iMainID, iFrameIndex, iMultiFishFlag, type, bCycle);
  if (iScriptID == 0) {
    Log::Error("CreatFishGroup iScriptID == 0");
    return nullptr;
  }
  // Makes sure that there is a spare group to take, so that `back` is valid.
  if (m_vcFreeFishGroup.empty()) m_vcFreeFishGroup.push_back(std::make_shared<ZQ_FishGroup>());
  const std::shared_ptr<ZQ_FishGroup> group = m_vcFishGroup.emplace_back(std::move(m_vcFreeFishGroup.back()));
  m_vcFreeFishGroup.pop_back();
  // Before Reset, which looks the script up.
  group->m_fishScript.roomType = roomType_;
  if (group->Reset(iMainID, iScriptID, iTrackID, iMultiFishFlag, type, bCycle)) {
    // Plays the missed frames at once. The fish wait in the group's queue until AdvanceGroups
    // collects them.
    for (int frame = 0; frame < iFrameIndex; ++frame) group->Update(iFrameIndex);
  }
  return group;
}

void ZQ_FishTollGate::JudgeIfNeedCreateLineupFish(bool& bInLineupFrame,
                                                  std::vector<FishInLineupDef>& vcNeedCreateFish) {
  REPLACEABLE(this, bInLineupFrame, vcNeedCreateFish);
  if (m_bPauseTollgate) return;
  m_fishLineUp.Update(bInLineupFrame, vcNeedCreateFish);
  // Turns frames counted from the start of the window into frames of the tollgate: 3 in a window
  // from 10 becomes 13.
  for (FishInLineupDef& group : vcNeedCreateFish) group.iActFrame += m_fishLineUp.GetNowStartFrame();
}

void ZQ_FishTollGate::JudgeIfNeedCreatSwatchFish(bool bNeedCreate, std::vector<FishInSwatchDef>& vcNeedCreateFish) {
  REPLACEABLE(this, bNeedCreate, vcNeedCreateFish);
  if (!m_bPauseTollgate) m_fishRandSwatch.update(bNeedCreate, vcNeedCreateFish);
}

// Spare groups are kept for reuse, but the running ones are let go and don't join them.
void ZQ_FishTollGate::ClearGroup() {
  REPLACEABLE(this);
  m_vcFishGroup.clear();
  m_vcSpeCreateInfo.clear();
}
