/*
 * Runs a small forest fish that belongs to one rune and tells the background, together with that
 * rune's number, when it arrives, dies or leaves. The rune follows from the fish's track. A
 * newcomer moves along inactive until its delay is over, plays its appearance and then swims
 * normally, while a fish that is already on the table's record skips all that. Leaving can begin
 * in HandleOutBoard or in FishOutBoardUpdate, and leaves_ makes sure that it begins once.
 */
#include "room/bosses/snake/ZQ_SmallFlySnakeFish.h"

#include "data/FishMetaInfo.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishSocket.h"
#include "models/room/ZQ_GameFishData.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/backgrounds/forest/ZQ_ForestRoomBGManager.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

using Forest = ZQ_ForestRoomBGManager;

const FishMetaInfo kFishTypes(std::type_identity<ZQ_SmallFlySnakeFish>(), {690});

constexpr int kBeforeTracks = 8000;
// Indexed by the sub ID less one.
constexpr std::array kRuneOfTrack{2, 4, 3, 1};

// Steps
constexpr int kAppears = 15;
constexpr int kMostHesitation = 10;
constexpr int kLatecomersLoss = 400;

}  // namespace

bool ZQ_SmallFlySnakeFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_StandbyFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // Track 8002 gives sub ID 2 and so rune 4. The number is also written to the entity data, so
  // that both agree.
  m_iSubID = _entityData.SubID = m_iTrackID - kBeforeTracks;
  // A track outside 8001 to 8004 leaves m_iFuwenPos as it was.
  if (m_iSubID >= 1 && m_iSubID <= std::ssize(kRuneOfTrack)) m_iFuwenPos = kRuneOfTrack[m_iSubID - 1];
  // Must follow the choice of the rune, since the message carries it.
  TellForest(Forest::kSmallAppears);
  const auto record = tableItem->m_dicLogicSpeLife.find(m_iMainID);
  const bool isThereAlready = record != tableItem->m_dicLogicSpeLife.end();
  if (isThereAlready) {
    const int left = record->second.iFishLeftTime;
    // A remainder of 1000 becomes 600, while 400 or less is kept whole, so the result doesn't fall
    // to zero or below through the loss.
    m_iExistFrames = left <= kLatecomersLoss ? left : left - kLatecomersLoss;
    m_fishStatus = NORMAL_FISH_STATUS;
    Animations().Play(*this, "swim0");
  } else {
    m_fishStatus = ENTER_SCREEN_STATUS;
    m_iAppearTimes = kAppears;
    // The random part keeps fish that arrive together from all showing at the same step.
    m_iDelayAppearTime = DELAY_APPEAR_TIME + Random::Range(0, kMostHesitation);
  }
  m_pFishBodyInfo->SetActive(isThereAlready);
  m_iCurOutTime = 0;
  leaves_ = false;
  Log::Info("Self:fishType:{} mainId:{}, subID: {}, m_iExistFrames: {}  trackId:{}", m_iFishType, m_iMainID, m_iSubID,
            m_iExistFrames, m_iTrackID);
  return true;
}

void ZQ_SmallFlySnakeFish::TellForest(int step) const {
  room::Raise(Forest::FLY_SNAKE_STEP, Value::ListOf(step, m_iFuwenPos));
}

// It swims on unseen until it shows.
void ZQ_SmallFlySnakeFish::EnterScreenUpdate() {
  REPLACEABLE(this);
  ++m_iCurAppearTime;
  ZQ_StandbyFish::NormalUpdate();
  // The base's update may have changed the status, for instance by sending the fish off. Going on
  // would then overwrite that with the normal status.
  if (m_fishStatus != ENTER_SCREEN_STATUS) return;
  // With a delay of 60, the body shows at step 60 and the swimming starts at step 75.
  if (m_iCurAppearTime == m_iDelayAppearTime) {
    m_pFishBodyInfo->SetActive(true);
    Animations().Play(*this, "appear0");
  } else if (m_iCurAppearTime >= m_iDelayAppearTime + m_iAppearTimes) {
    m_fishStatus = NORMAL_FISH_STATUS;
    Animations().Play(*this, "swim0");
  }
}

void ZQ_SmallFlySnakeFish::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  ZQ_StandbyFish::Dead(bMan, iExtraMoney, iDeadDelay);
  TellForest(Forest::kSmallDies);
}

void ZQ_SmallFlySnakeFish::HandleOutBoard() {
  REPLACEABLE(this);
  // A dead fish keeps its death, and one that is leaving isn't sent off a second time.
  if (IsDeadOrLeaving()) return;
  ZQ_StandbyFish::HandleOutBoard();
  StartToLeaveOnce();
}

// A tide sets only the status.
void ZQ_SmallFlySnakeFish::StartToLeaveOnce() {
  // FishOutBoardUpdate calls this at every step. Without the flag the count would go back to 0
  // each time, and the fish would stay for good if m_iOutTime is more than 1.
  if (std::exchange(leaves_, true)) return;
  m_iCurOutTime = 0;
  tableItem->m_fishSpeStatusData->RemoveFishAllSpeStatus(m_iMainID, m_iSubID);
  Animations().Play(*this, "dead1");
}

void ZQ_SmallFlySnakeFish::FishOutBoardUpdate() {
  REPLACEABLE(this);
  // Catches the fish whose status was set without HandleOutBoard, so these also get the clip and a
  // fresh count.
  StartToLeaveOnce();
  if (++m_iCurOutTime < m_iOutTime) return;
  // Sent while the fish still exists, before Destory.
  TellForest(Forest::kSmallLeaves);
  m_fishStatus = FISH_DESTROY_STATUS;
  Destory();
}
