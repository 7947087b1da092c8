#pragma once

#include <cstdint>
#include <vector>

#include "engine/core/Object.h"

class UILabel;
class ZhuanPanItem;

// The number on a seat's wheel, for a fish whose worth varies. It rolls up through several stops, the gears, and pauses
// at each; so the player doesn't know until the end how far it will go. It counts the wheel's ticks.
class NumAni {
 public:
  enum Status { kRolling, kPausing, kHolding, kIdle };
  static constexpr int MIN_GEAR_NUM = 3;  // not counting the first, which is 0
  static constexpr int MAX_GEAR_NUM = 8;

  Ref<ZhuanPanItem> m_zhuanpan;
  Ref<UILabel> m_labl;
  std::vector<int64_t> m_lisShowNum;  // the gears
  int m_iCurShowGear = 0;
  int64_t m_iTargetGoldNum = 0;
  int64_t m_iCurGoldNum = 0;
  int64_t m_iAddOffset = 0;  // in a tick
  int m_iStatus = kIdle;
  int m_iCountFrame = 0;
  int m_iNumCount = 0;               // gears started after the first
  int64_t valueToExtendAniTime = 0;  // from here on every gear rolls slowly

  void ShowNumEx(int64_t iNum, int64_t iShotBet, int iFishType);
  // The last gear is the amount rounded down to ten multiples.
  void CalculateListShowNum(int64_t iNum, int64_t iShotBet);
  void Tick();

 private:
  void RollTo(int64_t target, double slowness);
  void Roll();
  void RollToNextGear();
};
