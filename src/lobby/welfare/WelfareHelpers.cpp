#include "lobby/welfare/WelfareHelpers.h"

#include "data/global/GlobalHelpers.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace welfare {

bool KeepRedDot(int& flag, bool isDue, std::string_view keyPrefix) {
  if (flag == int{isDue}) return false;
  flag = isDue;
  global_data::StoreForUser(keyPrefix, flag);
  return true;
}

void TellBriefly(const std::string& text) {
  constexpr int kSeconds = 5;
  ZQ_AlertPanel::GetInstance()->Display(text, "", {}, false, {}, kSeconds);
}

GetAwardStruct AwardOf(const std::vector<int>& ids, const std::vector<int>& counts) {
  constexpr int kNoBonus = 99;
  return {.type = 1, .addPercentSkillType = kNoBonus, .awardId = ids, .awardNum = counts};
}

}  // namespace welfare
