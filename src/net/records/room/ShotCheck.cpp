/*
 * Computes the check value that a shot request and its result both carry.
 */
#include "net/records/room/ShotCheck.h"

#include "data/global/ZQ_GlobalData.h"

uint16_t ShotCheckValue(uint16_t shotId, const std::array<int, 8>& order) {
  uint16_t value = 0;
  // The mask keeps each shift at 14 or less, whatever the order holds.
  for (size_t place = 0; place < order.size(); ++place) value |= (shotId >> 2 * (order[place] & 7) & 3) << 2 * place;
  return value;
}

uint16_t ShotCheckValue(uint16_t shotId) { return ShotCheckValue(shotId, ZQ_GlobalData::rankOrder); }
