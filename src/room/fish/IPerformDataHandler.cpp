/*
 * Joins the notice's last two value arrays and keeps as many as iFishValues1[0] says, with that
 * count clamped between zero and the joined length.
 */
#include "room/fish/IPerformDataHandler.h"

#include <algorithm>

#include "net/records/room/BonusGameRecords.h"

std::vector<int> BurstValuesOf(const KillSpecialFishDetailhNoticeDef& notice) {
  std::vector<int> values(notice.iFishValues2.begin(), notice.iFishValues2.end());
  values.insert(values.end(), notice.iFishValues3.begin(), notice.iFishValues3.end());
  values.resize(std::clamp<int>(notice.iFishValues1[0], 0, values.size()));
  return values;
}
