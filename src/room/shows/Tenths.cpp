/*
 * Draws a random split of ten and scales it to the multiple.
 */
#include "room/shows/Tenths.h"

#include <cstdint>

#include "app/util/GlobalMethod.h"

std::vector<int> InTenths(int multiple, int parts) {
  constexpr int kTenths = 10;
  if (parts <= 0) return {};
  if (parts == 1) return {multiple};
  const int share = kTenths / parts;
  // With three parts the share is 3: two parts split 6, and the last gets 4.
  std::vector<int> tenths = GlobalMethod::RandomSplit(kTenths - share - 1, parts - 1, 1, share, 1);
  tenths.push_back(share + 1);
  for (int& part : tenths) part = static_cast<int>(int64_t{multiple} * part / kTenths);
  return tenths;
}
