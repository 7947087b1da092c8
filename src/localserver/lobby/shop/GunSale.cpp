#include "localserver/lobby/shop/GunSale.h"

#include "localserver/Calendar.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/payments/PayPages.h"

namespace localserver {

namespace {

constexpr int kDays = 2;  // the last of each week

int NextMonday() { return calendar::MondayOf(calendar::Today()) + calendar::kDaysAWeek; }
bool IsOn() { return calendar::Today() >= NextMonday() - kDays; }

// The lobby's script "GunSale" opens the discounts until then.
void TellEnd(Caller&, AuthenticationReply& reply) {
  reply.profile.iShopDiscountEndTimestamp = IsOn() ? static_cast<int32_t>(calendar::StartOf(NextMonday())) : 0;
}

const ArrivalHooks kHooks({.authenticating = TellEnd});

}  // namespace

void NeedGunSale() {
  if (!IsOn()) Refuse("限时折扣已结束");
}

}  // namespace localserver
