// What a VIP finds at the day's first login: props, and gold up to the limit of the level.
#include "data/profiles/ZQ_OperationProfiles.h"
#include "localserver/GameData.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/Arrival.h"

namespace localserver {

namespace {

constexpr int kRounding = 100;  // the lobby counts the gold up in percents

struct VipDay {
  bool isNew = false;  // until the lobby has been told
  int64_t complement = 0;
};

int64_t MissingGold(const Account& account, const VipDailyAwardAttribute& row) {
  const int64_t missing = std::clamp<int64_t>(row.iGoldLimit - account.gold, 0, row.iDailyAwardMax);
  return missing / kRounding * kRounding;
}

void PayTheDay(Caller& caller) {
  NeedGameData();
  Account& account = caller.account;
  const auto row = FindRecord(ZQ_OperationProfiles::m_dicVipDailyAttri, VipLevel(account));
  if (!row) return;
  for (const auto& gift : row->listPackageAttri) Grant(account, gift->iPropID, gift->iPropNum);
  account.Get<VipDay>() = {true, Grant(account, kGold, MissingGold(account, *row))};
}

void TellDay(Caller& caller, AuthenticationReply& reply) {
  VipDay& day = caller.account.Get<VipDay>();
  if (!reply.isFirstOfTheDay || !day.isNew) return;
  reply.combined.lComplementGold = day.complement;
  day = {};
}

const ArrivalHooks kHooks({.dayBegins = PayTheDay, .authenticating = TellDay});

}  // namespace

}  // namespace localserver
