#include "localserver/lobby/shop/GunSale.h"

#include "localserver/Calendar.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/payments/PayPages.h"

namespace localserver {

namespace {

int NextMonday() { return calendar::MondayOf(calendar::Today()) + calendar::kDaysAWeek; }

// From it the lobby's script "GunSale" knows the whole weekend, which may begin while the player is in the lobby.
void TellEnd(Caller&, AuthenticationReply& reply) {
  reply.profile.iShopDiscountEndTimestamp = static_cast<int32_t>(calendar::StartOf(NextMonday()));
}

const ArrivalHooks kHooks({.authenticating = TellEnd});

}  // namespace

void NeedGunSale() {
  if (!calendar::IsWeekend()) Refuse("限时折扣已结束");
}

}  // namespace localserver
