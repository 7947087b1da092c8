// Relief for those who are broke, claimed in the lobby. The rooms grant it too, out of the same count for the day.

#include "localserver/lobby/Arrival.h"
#include "localserver/room/play/Progress.h"
#include "net/records/lobby/TaskRecords.h"

namespace localserver {

namespace {

Bytes GrantRelief(Caller& caller) {
  Account& account = caller.account;
  if (OwnedGold(account) >= account.gunBet) throw Refusal("当前金币过多\n不能领取招财金");
  const int gold = TakeRelief(account);
  if (gold == 0) throw Refusal("今日领取次数已用完");
  return XConvert::ToByte(DailyGetResDef{.iReceiveGoldMoney = gold, .iGoldMoney = account.gold});
}

void TellReliefsLeft(Caller& caller, AuthenticationReply& reply) {
  reply.profile.iRemainReceiveTimes = ReliefsLeftToday(caller.account);
}

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::DAILY_GET, GrantRelief}};
const ArrivalHooks kHooks({.authenticating = TellReliefsLeft});

}  // namespace

}  // namespace localserver
