#pragma once

#include <vector>

// Picks the package of points that makes up for a short balance. Amounts are in hundredths of a point.
class ZQ_QuibPointHelper {
 public:
  int m_iQuibPointInfullAmount = 0;  // of the package that was picked last
  int m_iQuibPointItemId = 0;
  std::vector<int> quibPointLevel;  // of all packages, the smallest first

  ZQ_QuibPointHelper() { InitQuibPointLevel(); }
  void InitQuibPointLevel();

  // The discount is in whole points. What has no price never needs more.
  bool NeedMoreQuibPoint(int itemId, int curQuibPoint, int productNum, int discount);
  bool NeedMoreQuibPointByValue(int itemValue, int curQuibPoint);
  // The item of the smallest package that is enough, else of the largest; -1 without packages.
  int GetClosestQuibPointInfullOption(int diff);
};
