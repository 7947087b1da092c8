#pragma once

#include "data/Records.h"

struct ZQ_ConfGameData;

struct GrabAwardAttribute {
  int awardId = 0;
  int iMinGold = 0;  // both ends included
  int iMaxGold = 0;
  int type = 0;
  float speed = 0;
};

// The gold ranges of the grab-award game, in rising order.
class ZQ_GrabAwardProfiles {
 public:
  static inline Records<GrabAwardAttribute> m_listGrabAwardAttribute;

  static bool ParseConf(ZQ_ConfGameData& data);

  static int GetMinScore();
  static int GetMaxScore();
  static int GetAwardIndex(int gold);  // 0 too when no range holds it

 private:
  static inline bool _loaded = false;
};
