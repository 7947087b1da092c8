// The gift that a newcomer gets for coming back: it is shown with a countdown on the first day, and comes by mail.

#include "data/profiles/ZQ_PropManage.h"
#include "localserver/Calendar.h"
#include "localserver/drive/Controls.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/mail/Mailbox.h"

namespace localserver {

namespace {

const Items kGift = {
    {kGold, 5000}, {kGems, 10}, {ZQ_PropManage::m_sc_iLockFishCardID, 5}, {ZQ_PropManage::m_sc_iViolentCard, 1}};

struct TomorrowGift {
  bool isSent = false;
};

// Counts down to the start of the day after registration, not over 24 hours: who registers an hour
// before midnight waits one hour. Once the gift is due it stays at 0.
int SecondsLeft(const Account& account) {
  const int64_t due = calendar::StartOf(calendar::DayOf(account.registeredAt) + 1);
  return std::max<int64_t>(due - calendar::Now(), 0);
}

void SendWhenDue(Account& account) {
  TomorrowGift& gift = account.Get<TomorrowGift>();
  // Both hooks come through here, so the flag keeps the gift from being sent twice.
  if (gift.isSent || SecondsLeft(account) > 0) return;
  gift.isSent = true;
  SendLetter(account, "欢迎回来，船长！这是昨天为您准备的明日礼包，请查收。", kGift);
}

HttpAnswer Describe(LocalServer& server, const HttpRequest& request) {
  Account* account = OwnerOf(server, request);
  // Without an account for the request there is no countdown to show, so the page is refused.
  if (!account) return {"", kForbidden};
  const auto [ids, counts] = TextsOf(kGift, "_");
  return {fmt::format("0|1|{}|{}|{}", SecondsLeft(*account), ids, counts)};
}

void DeliverAtLogin(Caller& caller) { SendWhenDue(caller.account); }

void OfferGift(Caller& caller, AuthenticationReply& reply) {
  constexpr int kShowGift = 23;
  reply.parameters.Set(kShowGift, !caller.account.Get<TomorrowGift>().isSent);
}

const Pages kPages = {{"/version/gamePackageDetail.do", Describe}};
// Checking again when the mailbox is opened serves a player who stays logged in until the gift is
// due.
const MailHooks kMailHooks({.opening = SendWhenDue});
const ArrivalHooks kHooks({.dayBegins = DeliverAtLogin, .authenticating = OfferGift});

}  // namespace

}  // namespace localserver
