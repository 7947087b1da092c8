// How long an owner under 18 may play in a day. The client warns, and ends the game when the time is up.

#include "engine/core/Strings.h"
#include "localserver/Calendar.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/pages/Credentials.h"

namespace localserver {

namespace {

constexpr int kMinutesADay = 60;
constexpr int64_t kLongestGap = 150;  // the client reports every two minutes while it runs

struct PlayTime {
  Daily<int64_t> seconds;
  int64_t lastReport = 0;  // Unix seconds
  bool isLimited = false;  // the client has checked the limit since then
};

// A check names no session, so it adds no time itself, and only says which reports count.
HttpAnswer NoteCheck(LocalServer& server, const HttpRequest& request) {
  const auto userId = str::TryParse<int>(request.Parameter("userId"));
  if (Account* account = server.ledger.Find(userId.value_or(0))) account->Get<PlayTime>().isLimited = true;
  return {};
}

HttpAnswer CountPlayTime(LocalServer& server, const HttpRequest& request) {
  Account* account = OwnerOf(server, request);
  if (!account || IsAdult(*account)) return {};
  PlayTime& time = account->Get<PlayTime>();
  const int64_t gap = calendar::Now() - std::exchange(time.lastReport, calendar::Now());
  if (std::exchange(time.isLimited, false) && gap > 0 && gap <= kLongestGap) *time.seconds += gap;
  return {};
}

// Whether there is a limit, the minutes that are spent, those of each of the client's checks, and the limit.
void LimitPlayTime(Caller& caller, LoginReply& reply) {
  if (IsAdult(caller.account)) return;
  reply.user.gameIds = fmt::format("1_{}_1_{}", *caller.account.Get<PlayTime>().seconds / 60, kMinutesADay);
}

const Pages kPages = {{"/friend/updateTimeOline.do", NoteCheck}, {"/data/fcmEventReport.do", CountPlayTime}};
const ArrivalHooks kHooks({.loggingIn = LimitPlayTime});

}  // namespace

}  // namespace localserver
