/*
 * Takes the replies about other players' aquariums into the model: visited pets, help, the
 * ranking, the friendly draw and the record of visits. Each handler reads its lists first and
 * returns false on a refusal or a failed read, before the model is touched. A visit is shown only
 * if it is still the one the player wants, and askedAgainFor_ remembers between replies whose pets
 * were asked for a second time.
 */
#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "net/InsideMsgUtil.h"
#include "net/RecordReader.h"
#include "pets/friends/ZQ_FPRankingListPanel.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPHttpMsgReq.h"
#include "pets/protocol/ZQ_FPMainCommand.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"

using pets::Me;

namespace {

// Replaces what was known of this owner's pets. The entry is made even for an empty list, so a
// player without pets gets an empty map.
void StoreVisitedPets(const std::vector<FriendFishPetInfoDef>& records) {
  ZQ_FPPlayerNode::Pets& visited = Me().m_dicOtherFishPet[Me().m_iCurVisitUserId];
  visited.clear();
  for (const FriendFishPetInfoDef& record : records) {
    const auto pet = std::make_shared<FishPetInfoDef>(record);
    // A ranked player's pets are only looked at, so whatever state the server sends, they show
    // nothing to harvest or feed.
    if (Me().m_iVisitType == pets::kVisitRanked) pet->iFishState = NORMAL_STATUS;
    visited.Add(pet->iUId, pet);
  }
}

// The player may have gone on or home while the request was under way.
bool IsVisitWanted() { return Me().IsVisiting() && Me().m_iCurVisitUserId == ZQ_FPHttpMsgReq::visitedUserId; }

}  // namespace

bool ZQ_FPMainCommand::OnGetFriendFish(RecordReader& reply) {
  ZQ_FPPlayerNode& me = Me();
  const auto head = reply.Read<GetAquariumFriendFishResDef>();
  const auto records = reply.ReadList<FriendFishPetInfoDef>(head.iFishPetNum);
  if (head.iResult != 0 || reply.Failed()) return false;
  me.m_bSendingMessage = false;
  // An answer that comes too late is dropped, but it was a good reply: hence true, and the wait
  // has already been ended above.
  if (!IsVisitWanted()) {
    askedAgainFor_ = 0;
    return true;
  }

  StoreVisitedPets(records);
  // The owner's record stands last and may be absent, so it is tried for only after the pets are
  // stored, and its absence is no failure.
  const auto owner = reply.TryRead<AquariumFriendUserInfoDef>();
  const auto known = FindRecord(ZQ_GlobalData::m_mapFriendInfoDetail, me.m_iCurVisitUserId);
  if (me.m_iVisitType == pets::kVisitFriend && owner && known) known->iCharm = owner->iCharm;

  const int userId = me.m_iCurVisitUserId;
  // A ranked player without pets is asked for once more, as a friend. For user 7 the marker goes
  // from 0 to 7 and the request is sent; a second empty answer finds 7 there and shows the bare
  // water. The exchange must stay last in the condition, so that the marker changes only for an
  // empty ranked visit.
  if (me.m_iVisitType == pets::kVisitRanked && records.empty() && std::exchange(askedAgainFor_, userId) != userId) {
    const GetAquariumFriendFishReqDef again{.iFriendUserId = userId, .iType = pets::kVisitFriend};
    InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_GET_AQUARIUM_FRIEND_FISH_INFO, again);
  } else {
    ShowVisit();
  }
  return true;
}

void ZQ_FPMainCommand::ShowVisit() {
  // Cleared even if the visit is no longer wanted, so that a later visit to the same player can
  // ask twice again.
  askedAgainFor_ = 0;
  if (IsVisitWanted()) InsideMsgUtil::SendInsideMsg(ZQ_FPRankingListPanel::FP_VISIT_OTHERS);
}

bool ZQ_FPMainCommand::OnFriendOperation(RecordReader& reply) {
  const auto head = reply.Read<AquariumFriendOperationResDef>();
  reply.ReadList<FishPetPropInfoDef>(head.iGainPropTypeNum);  // the mediator shows them, and ends the wait
  if (head.iResult != 0 || reply.Failed()) return false;
  // Energy is paid only once the server has agreed; a refusal has returned above.
  --Me().m_iEnergy;
  return true;
}

bool ZQ_FPMainCommand::OnRank(RecordReader& reply) {
  const auto head = reply.Read<AquariumRankResDef>();
  auto ranking = reply.ReadList<AquariumRank>(head.iTotalRankNum);
  if (head.iResult != 0 || reply.Failed()) return false;
  pets::Params().m_listAquariumRank = std::move(ranking);
  Me().m_bSendingMessage = false;
  return true;
}

bool ZQ_FPMainCommand::OnFriendlyLott(RecordReader& reply) {
  const auto draw = reply.Read<AquariumFriendlyLottResDef>();
  if (draw.iResult != 0 || reply.Failed()) return false;
  ZQ_FPPlayerNode& me = Me();
  // The draw uses up the whole friendly degree. The award's id and number are appended together
  // below, so that they share an index.
  me.m_iFriendlyDegree = 0;
  ++me.m_iFriendlyLottNum;
  me.m_iFriendlyLottStatus = 1;
  me.m_lisLottAwardId.push_back(draw.iAwardId);
  me.m_lisLottAwardNum.push_back(draw.iAwardNum);
  me.m_bSendingMessage = false;
  return true;
}

bool ZQ_FPMainCommand::OnGetFriendRecord(RecordReader& reply) {
  const auto head = reply.Read<GetAquariumFriendRecordResDef>();
  auto visits = reply.ReadList<AquariumFriendRecordDef>(head.iRecordNum);
  if (head.iResult != 0 || reply.Failed()) return false;
  Me().m_bSendingMessage = false;
  // An empty reply leaves the stored record as it is. A list that only the filter below has
  // emptied does replace it.
  if (visits.empty()) return true;
  std::erase_if(visits,
                [](const auto& visit) { return !ZQ_GlobalData::m_mapFriendInfoDetail.contains(visit.iOpUserId); });
  Me().m_lisAquariumFriendRecord = std::move(visits);
  return true;
}
