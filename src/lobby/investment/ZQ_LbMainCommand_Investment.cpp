/*
 * Brings the investment replies into the player model, from which the panel draws. The routes lead
 * each reply to its handler, and a failed one leaves the model as it was. The state of the plans
 * is also asked for when a new day begins, and after a request to invest was refused or stayed
 * unanswered.
 */
#include "lobby/command/CommandHelpers.h"
#include "lobby/scene/NewDay.h"
#include "net/records/lobby/ShopRecords.h"
#include "requests/ZQ_LbHttpMsgReq.h"

using namespace lobby_command;

namespace {

using Type = ZQ_LbMsgType;

constexpr int kDaysOfAPlan = 10;

const LobbyCommandRoutes kRoutes = {
    {Type::INVEST_INFO, &ZQ_LbMainCommand::HandleInvestInfoRes},
    {Type::INVEST, &ZQ_LbMainCommand::HandleInvestRes},
    {Type::RECEIVE_YIELD, &ZQ_LbMainCommand::HandleReceiveYieldRes},
};

void AskForPlans() { ZQ_LbHttpMsgReq::AskQuietly(Type::INVEST_INFO, InvestInfoReqDef{}); }

// A plan may have begun all the same.
void AskAfterInvesting(int type) {
  if (type == Type::INVEST) AskForPlans();
}
// The comma operator runs the three registrations while this constant is initialised; true merely
// gives it a value.
const bool kAsksForPlans =
    (ZQ_LbHttpMsgReq::OnRefused.Add(AskAfterInvesting), ZQ_LbHttpMsgReq::OnUnanswered.Add(AskAfterInvesting),
     NewDay::Begins.Add(AskForPlans), true);

}  // namespace

void ZQ_LbMainCommand::HandleInvestInfoRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto info = SuccessOf<InvestInfoResDef>(pMsg);
  if (!info) return;
  Player().m_iMoneyInvestLeftDays = info->iMoneyInvestLeftDays;
  Player().m_iBigInvestLeftDays = info->iBigInvestLeftDays;
  Player().m_bReceiveMoneyInvest = info->iIfReceiveMoneyInvest == 1;  // false again on a new day
  Player().m_bReceiveBigInvest = info->iIfReceiveBigInvest == 1;
}

void ZQ_LbMainCommand::HandleInvestRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = SuccessOf<InvestResDef>(pMsg);
  if (!reply) return;
  Player().AddMoney(-reply->iInvestMoney);
  // This reply begins the plan for gold alone, so its ten days are set here without asking the
  // server again.
  Player().m_bReceiveMoneyInvest = false;
  Player().m_iMoneyInvestLeftDays = kDaysOfAPlan;
}

void ZQ_LbMainCommand::HandleReceiveYieldRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // The panel marked the day as collected at the press, so just the gold is left to add.
  if (const auto yield = SuccessOf<ReceiveYieldResDef>(pMsg)) Player().AddMoney(yield->iReceiveMoney);
}
