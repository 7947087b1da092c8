/*
 * Takes the server's three replies about the ship's orders into the player model. Each handler
 * reads its reply to the end, with ReadOrder building an AquariumShipTaskInfo from the head and
 * the lists behind it, and returns false before it changes the model if the reader has failed. A
 * finish settles costs and rewards by the order that the model held until then, so that order has
 * to be taken out before the next one is lost sight of.
 */
#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "net/InsideMsgUtil.h"
#include "net/RecordReader.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ShipRecords.h"
#include "pets/protocol/ZQ_FPHttpMsgReq.h"
#include "pets/protocol/ZQ_FPMainCommand.h"
#include "pets/ship/ZQ_FPShipTaskPanel.h"

using pets::Me;

namespace {

// Appends the ids and numbers in step, so one index fits both vectors. The reader moves on by
// `count` records, and the next call starts behind them.
void ReadPairs(RecordReader& reply, int count, std::vector<int>& ids, std::vector<int>& numbers) {
  for (const FishPetPropInfoDef& prop : reply.ReadList<FishPetPropInfoDef>(count)) {
    ids.push_back(prop.iPropId);
    numbers.push_back(prop.iPropNum);
  }
}

// `head` is that of any of the ship's three replies.
template <class Head>
AquariumShipTaskInfo ReadOrder(RecordReader& reply, const Head& head, int taskId, int arrival, int departure) {
  AquariumShipTaskInfo order{taskId, arrival, departure, head.iLeftRefreshTimes, head.iRefreshCostCoin};
  // The three lists follow one another in the reply, so the reads must keep this order: costs,
  // gains, extra gains.
  ReadPairs(reply, head.iCostFishTypeNum, order.m_lisCostFishId, order.m_lisCostFishNum);
  ReadPairs(reply, head.iGainPropTypeNum, order.m_lisGainPropId, order.m_lisGainPropNum);
  ReadPairs(reply, head.iExtraGainPropTypeNum, order.m_lisExtraGainPropId, order.m_lisExtraGainPropNum);
  return order;
}

// The chosen reward comes first, then all the extra ones. With gains {411, 412}, numbers {5, 7}
// and 412 chosen, the index is 1 and the count 7. The choice is the one kept with the request,
// since the player may pick another while the answer is under way.
std::vector<FishPetPropInfoDef> RewardsOf(const AquariumShipTaskInfo& order) {
  const auto chosen = std::ranges::find(order.m_lisGainPropId, ZQ_FPHttpMsgReq::chosenRewardId);
  const int count = ItemAt(order.m_lisGainPropNum, chosen - order.m_lisGainPropId.begin());
  std::vector<FishPetPropInfoDef> rewards{{ZQ_FPHttpMsgReq::chosenRewardId, count}};
  for (size_t i = 0; i < order.m_lisExtraGainPropId.size(); ++i) {
    rewards.push_back({order.m_lisExtraGainPropId[i], order.m_lisExtraGainPropNum.at(i)});
  }
  return rewards;
}

// The cost list may also name what is no prop. Such ids have no prop profile and are skipped here;
// the pets are removed by the ids in the reply. A cost of 3 is booked as -3.
void HandInProps(const AquariumShipTaskInfo& order) {
  for (size_t i = 0; i < order.m_lisCostFishId.size(); ++i) {
    const int id = order.m_lisCostFishId[i];
    if (ZQ_PetPropProfiles::GetPetPropAttri(id)) Me().AddFishPetProp({id, -order.m_lisCostFishNum.at(i)});
  }
}

}  // namespace

bool ZQ_FPMainCommand::OnGetShipTask(RecordReader& reply) {
  const auto head = reply.Read<AquariumShipTaskInfoResDef>();
  const AquariumShipTaskInfo order = ReadOrder(reply, head, head.iTaskID, head.iBeginLeftTime, head.iEndLeftTime);
  // Tested after all the reads, so a list that is cut short counts as well. The flag
  // m_bSendingMessage stays set on this way out, and ending the wait is left to the caller.
  if (head.iResult != 0 || reply.Failed()) return false;

  Me().m_aquariumShipTaskInfo = order;
  // Reads the flag and clears it in one step. If it was set, a player waits for this order and the
  // panels are told; if not, the reply is counted among those of the start.
  const bool playerAsked = std::exchange(Me().m_bSendingMessage, false);
  playerAsked ? InsideMsgUtil::SendInsideMsg(ON_GET_NEW_SHIP_TASK) : CountStartReply();
  return true;
}

bool ZQ_FPMainCommand::OnShipTaskFinish(RecordReader& reply) {
  const auto head = reply.Read<AquariumShipTaskFinishResDef>();
  // The delivered pets lie between the head and the next order's lists, so they must be read
  // before ReadOrder.
  const auto delivered = reply.ReadList<AquariumShipTaskCostFish>(head.iCostFishNum);
  const AquariumShipTaskInfo next = ReadOrder(reply, head, head.iNewTaskId, head.iBeginLeftTime, head.iEndLeftTime);
  if (head.iResult != 0 || reply.Failed()) return false;

  ZQ_FPPlayerNode& me = Me();
  // Puts the next order in place and hands back the finished one, which the costs and rewards
  // below still need.
  const AquariumShipTaskInfo finished = std::exchange(me.m_aquariumShipTaskInfo, next);
  HandInProps(finished);
  for (const AquariumShipTaskCostFish& pet : delivered) me.RemoveFishPet(pet.iCostFishSeqId);
  me.RefreshFetters();
  me.m_bSendingMessage = false;
  InsideMsgUtil::SendInsideMsg(ZQ_FPShipTaskPanel::ON_SHIP_TASK_FINISH, RewardsOf(finished));
  return true;
}

// Its result doesn't count: the server refuses a change of order with an error block.
bool ZQ_FPMainCommand::OnShipTaskRefresh(RecordReader& reply) {
  AquariumShipTaskInfo& order = Me().m_aquariumShipTaskInfo;
  const auto head = reply.Read<AquariumShipTaskRefreshResDef>();
  // The reply brings neither a task id nor times, so those of the present order are carried over.
  const auto changed = ReadOrder(reply, head, order.m_iTaskId, order.m_iBeginLeftTime, order.m_iEndLeftTime);
  if (reply.Failed()) return false;

  // `order` refers to the model itself, so the price must be taken before the assignment.
  // Afterwards it would be the price of the next change.
  Me().m_iFishMoney -= order.m_iRefreshCostCoin;
  order = changed;
  Me().m_bSendingMessage = false;
  return true;
}
