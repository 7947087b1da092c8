#include "localserver/lobby/shop/GunSale.h"

#include "localserver/Calendar.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/payments/PayPages.h"

namespace localserver {

namespace {

int NextMonday() { return calendar::MondayOf(calendar::Today()) + calendar::kDaysAWeek; }

// The lobby's script "GunSale" opens the discounts until then.
void TellEnd(Caller&, AuthenticationReply& reply) {
  reply.profile.iShopDiscountEndTimestamp =
      calendar::IsWeekend() ? static_cast<int32_t>(calendar::StartOf(NextMonday())) : 0;
}

const ArrivalHooks kHooks({.authenticating = TellEnd});

}  // namespace

void NeedGunSale() {
  if (!calendar::IsWeekend()) Refuse("限时折扣已结束");
}

}  // namespace localserver
