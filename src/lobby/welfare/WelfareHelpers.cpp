/*
 * Keeps the red dots' flags, with a store for the user when one changes, and packs awards for
 * display.
 */
#include "lobby/welfare/WelfareHelpers.h"

#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"

namespace welfare {

bool KeepRedDot(int& flag, bool isDue, std::string_view keyPrefix) {
  if (flag == int{isDue}) return false;
  flag = isDue;
  global_data::StoreForUser(keyPrefix, flag);
  return true;
}

void BeginRedDots() {
  ZQ_GlobalData::iNeedShowTaskPt = 0;
  ZQ_GlobalData::iNeedShowWeekTaskPt = 0;
  // The sign-in is due with the new day, while tasks start from nothing.
  ZQ_GlobalData::iNeedNewSignPt = 1;
}

GetAwardStruct AwardOf(const std::vector<int>& ids, const std::vector<int>& counts) {
  // Passed with each award made here.
  constexpr int kNoBonus = 99;
  return {.type = GetAwardStruct::kGift, .addPercentSkillType = kNoBonus, .awardId = ids, .awardNum = counts};
}

}  // namespace welfare
