// Two plans that pay gold on ten days in a row: one costs gold, the other is an item that is sold for points.
#include "data/profiles/ZQ_PropManage.h"
#include "localserver/Calendar.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/payments/Goods.h"
#include "localserver/lobby/payments/PayPages.h"

namespace localserver {

namespace {

constexpr int kDays = 10;
constexpr int kStake = 50'000;
constexpr int kYieldOfStake = 15'000;
constexpr int kYieldOfItem = 120'000;
constexpr int kCampaignDays = 30;  // counted from the first of an unbroken row of campaigns

enum PlanType { kForGold = 1, kForMoney = 2 };

struct Plan {
  int lastDay = 0;
  Daily<bool> isCollected;  // its period stays the last day on which it was
};

struct Investments {
  Plan forGold;
  Plan forMoney;
};

// Days that weren't collected are paid with the next collection, also after the last.
int DaysDue(const Plan& plan) {
  const int paidTo = std::max(plan.isCollected.period, plan.lastDay - kDays);
  return std::max(std::min(calendar::Today(), plan.lastDay) - paidTo, 0);
}
bool IsRunning(const Plan& plan) { return calendar::Today() < plan.lastDay || DaysDue(plan) > 0; }
// The client offers what is due while there are days left.
int DaysLeft(const Plan& plan) { return std::max(plan.lastDay - calendar::Today() + 1, DaysDue(plan) > 0 ? 1 : 0); }
void Begin(Plan& plan) { plan = {calendar::Today() + kDays - 1}; }

int FirstDayOfCampaign() { return calendar::Today() / kCampaignDays * kCampaignDays; }

Bytes Tell(Caller& caller) {
  const Investments& investments = std::as_const(caller.account).Get<Investments>();
  return XConvert::ToByte(InvestInfoResDef{.iMoneyInvestLeftDays = DaysLeft(investments.forGold),
                                           .iIfReceiveMoneyInvest = *investments.forGold.isCollected,
                                           .iBigInvestLeftDays = DaysLeft(investments.forMoney),
                                           .iIfReceiveBigInvest = *investments.forMoney.isCollected});
}

Bytes Invest(Caller& caller, const InvestReqDef& request) {
  Plan& plan = caller.account.Get<Investments>().forGold;
  if (request.iInvestType != kForGold || IsRunning(plan)) throw Refusal("该投资计划正在进行中");
  if (!Take(caller.account, kGold, kStake)) throw Refusal(ExplainLackOfGold(caller.account));
  Begin(plan);
  return XConvert::ToByte(InvestResDef{.iInvestMoney = kStake});
}

Bytes PayYield(Caller& caller, const ReceiveYieldReqDef& request) {
  const bool forGold = request.iInvestType == kForGold;
  Investments& investments = caller.account.Get<Investments>();
  Plan& plan = forGold ? investments.forGold : investments.forMoney;
  const int days = DaysDue(plan);
  if ((!forGold && request.iInvestType != kForMoney) || days < 1) throw Refusal("今日收益已领取");
  *plan.isCollected = true;
  const int64_t gold = Grant(caller.account, kGold, days * (forGold ? kYieldOfStake : kYieldOfItem));
  return XConvert::ToByte(ReceiveYieldResDef{.iReceiveMoney = static_cast<int32_t>(gold)});
}

void TellCampaign(Caller&, AuthenticationReply& reply) {
  reply.profile.iInvestBeginTimeStamp = calendar::StartOf(FirstDayOfCampaign());
  reply.profile.iInvestEndTimeStamp = calendar::StartOf(FirstDayOfCampaign() + kCampaignDays);
}

bool IsPlan(int itemId) { return itemId == ZQ_PropManage::g_iBigInvestPackage; }
void CheckPlan(const Account& account, int) {
  if (IsRunning(account.Get<Investments>().forMoney)) Refuse("该投资计划正在进行中");
}
Items NothingYet(const Account&, int) { return {}; }
void BeginPlan(Account& account, int) { Begin(account.Get<Investments>().forMoney); }

const Goods kGoods({.sells = IsPlan, .check = CheckPlan, .contents = NothingYet, .bought = BeginPlan});
const ArrivalHooks kHooks({.authenticating = TellCampaign});
const LobbyHandlers kHandlers = {
    {ZQ_LbMsgType::INVEST_INFO, Tell},
    {ZQ_LbMsgType::INVEST, Invest},
    {ZQ_LbMsgType::RECEIVE_YIELD, PayYield},
};

}  // namespace

}  // namespace localserver
