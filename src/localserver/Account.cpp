/*
 * Answers what depends on the clock; an expired prop stays in the map but counts as 0.
 */
#include "localserver/Account.h"

#include "localserver/Calendar.h"

namespace localserver {

int Account::PropCount(int propId) const {
  const auto found = props.find(propId);
  return found == props.end() || HasExpired(found->second.expiresAt) ? 0 : found->second.count;
}

// A clock set back before the registration still gives 1.
int Account::DaysRegistered() const { return std::max(calendar::Today() - calendar::DayOf(registeredAt), 0) + 1; }

bool HasExpired(int expiresAt) { return expiresAt != 0 && expiresAt < calendar::Now(); }

}  // namespace localserver
