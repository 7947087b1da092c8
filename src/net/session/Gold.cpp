/*
 * Supplies the current CLIENT_BET to amounts made without a factor, and divides without trapping.
 */
#include "net/session/Gold.h"

#include "data/global/ZQ_GlobalData.h"

Gold::Gold(int64_t gold) : Gold(gold, ZQ_GlobalData::CLIENT_BET) {}

int64_t Gold::Quotient(int64_t dividend, int64_t divisor) {
  if (divisor == 0) return 0;
  // Unsigned subtraction wraps, so the lowest value comes back unchanged.
  if (divisor == -1) return static_cast<int64_t>(0 - static_cast<uint64_t>(dividend));  // the lowest value would trap
  return dividend / divisor;
}
