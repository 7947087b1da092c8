#include "localserver/lobby/shop/GunSale.h"

#include "localserver/Calendar.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/payments/PayPages.h"

namespace localserver {

namespace {

constexpr int kSaturday = 5;
constexpr int kDaysAWeek = 7;

bool IsOn() { return calendar::DayOfWeek() >= kSaturday; }

// The lobby's script "GunSale" opens the discounts until then.
void TellEnd(Caller&, AuthenticationReply& reply) {
  const int nextMonday = calendar::Today() + kDaysAWeek - calendar::DayOfWeek();
  reply.profile.iShopDiscountEndTimestamp = IsOn() ? static_cast<int32_t>(calendar::StartOf(nextMonday)) : 0;
}

const ArrivalHooks kHooks({.authenticating = TellEnd});

}  // namespace

void NeedGunSale() {
  if (!IsOn()) Refuse("限时折扣已结束");
}

}  // namespace localserver
