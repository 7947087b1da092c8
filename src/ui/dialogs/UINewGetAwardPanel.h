#pragma once

#include <string>
#include <vector>

#include "app/Singleton.h"
#include "engine/core/Callback.h"

// The way to the award pop-up, which is the script "ZQ_NewGetAwardPanel". What fails there is thrown to the caller.
class UINewGetAwardPanel : public Singleton<UINewGetAwardPanel> {
 public:
  void Display(int iType, bool isDrop, const std::vector<int>& awardIdList, const std::vector<int>& awardNumList,
               Action specialFunc, Action closeFunc, const std::string& showText, int isKillType,
               bool bAwardsHasAddPercent, int specialShowType, int realOriginPrice, int basicCoinPrice,
               bool IsNeedUpdateModel);
  void MultiAddPercentDisplay(const std::vector<int>& awardIds, const std::vector<int>& awardNums, Action closeFunc,
                              const std::vector<int>& skillList, const std::vector<int>& basicCoinList,
                              int realOriginPrice, int resAddMoney, int resAddGem, bool IsNeedUpdateModel);
  // The gold of the monthly sign-in.
  void ZfAwardDisplay(int gold, Action closeFunc, int64_t goldWithBonus, int basicGold);
};
