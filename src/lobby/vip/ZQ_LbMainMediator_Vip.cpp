/*
 * Handles the reply to opening a VIP box: a failure is only logged, a success credits the gold and
 * plays the box.
 */
#include "engine/reflect/Replaceable.h"
#include "lobby/boxes/ZQ_LbBaoXiangPanel.h"
#include "lobby/mediator/LobbyRoutes.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "models/lobby/BlockReader.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "trade/vip/ZQ_VipPanel.h"

namespace {

const LobbyMediatorRoutes kRoutes = {{ZQ_LbMsgType::HANDLE_GET_VIP_AWARD, &ZQ_LbMainMediator::HandleGetVipBoxAward}};

}  // namespace

void ZQ_LbMainMediator::HandleGetVipBoxAward(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = SuccessOf<GetVipAwardResDef>(pMsg);
  if (!reply) return Log::Error("iResult{}", RecordReader(pMsg).TryRead<int32_t>().value_or(0));
  ZQ_VipPanel::GetInstance()->OnGetBoxAward();
  // The gold is credited here, so the box is shown by the call that adds none.
  GDUtil::LobbyPlayerNode()->AddMoney(reply->gold);
  constexpr int kSteps = 5;
  std::vector<int> steps;
  // 1000 gold gives 200, 400, 600, 800 and 1000. The 64-bit step keeps the product from
  // overflowing an int.
  for (int64_t step = 1; step <= kSteps; ++step) steps.push_back(reply->gold * step / kSteps);
  // Two neighbouring indices share a picture: 1 and 2 give 1, 3 and 4 give 2.
  BaoXiangPanel()->ShowBoxNotAddMoney((ZQ_VipPanel::GetInstance()->getVipBoxIndex + 1) / 2, steps,
                                      {this, [this, gold = reply->gold] { ShowVipBoxGold(gold); }}, false);
}
