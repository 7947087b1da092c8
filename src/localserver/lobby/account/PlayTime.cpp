// How long an owner under 18 may play in a day. The client warns, and ends the game when the time is up.

#include "data/rules/Minors.h"
#include "localserver/Calendar.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/pages/Credentials.h"

namespace localserver {

namespace {

// The client reports every two minutes while it runs.
constexpr int64_t kLongestGap = 150;

struct PlayTime {
  Daily<int64_t> seconds;
  int64_t lastReport = 0;  // Unix seconds
};

HttpAnswer CountPlayTime(LocalServer& server, const HttpRequest& request) {
  Account* account = OwnerOf(server, request);
  if (!account || IsAdult(*account)) return {};
  PlayTime& time = account->Get<PlayTime>();
  const int64_t gap = calendar::Now() - std::exchange(time.lastReport, calendar::Now());
  if (gap > 0 && gap <= kLongestGap) *time.seconds += gap;
  return {};
}

// Whether there is a limit, the minutes that are spent, those of each of the client's checks, and the limit.
void LimitPlayTime(Caller& caller, LoginReply& reply) {
  if (IsAdult(caller.account)) return;
  reply.user.gameIds =
      fmt::format("1_{}_1_{}", *caller.account.Get<PlayTime>().seconds / 60, rules::kMinutesADayForMinors);
}

const Pages kPages = {{"/data/fcmEventReport.do", CountPlayTime}};
const ArrivalHooks kHooks({.loggingIn = LimitPlayTime});

}  // namespace

}  // namespace localserver
