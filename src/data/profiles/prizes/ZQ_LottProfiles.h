#pragma once

#include <string>

#include "data/Records.h"

struct ZQ_ConfGameData;

// One level of the lottery, with its prizes as three lists side by side.
struct LottAttribute {
  int m_iLevl = 0;
  int m_iNeedGoldNum = 0;
  bool m_bIsSpecial = false;
  std::vector<std::string> m_listPropsName;
  std::vector<int> m_listPropsID;
  std::vector<int> m_listPropsNum;
};

// The bonus fish that a draw takes.
struct LottLevelAttribute {
  int m_iFishNumNeedFirst = 0;
  int m_iFishNumNeedMin = 0;
  int m_iFishNumNeedMax = 0;
  int m_iFishNumNeedAdd = 0;
};

// The normal and the super lottery. Levels count from 0; those beyond a gap can't be reached.
class ZQ_LottProfiles {
 public:
  static inline RecordMap<int, LottAttribute> m_dicLottAttri;
  static inline RecordMap<int, LottAttribute> m_dicLottAttriSuper;
  static inline LottLevelAttribute m_tLottLevelAttri;

  static bool ParseConf(ZQ_ConfGameData& data);

  static RecordMap<int, LottAttribute> getLottAttriDic(bool isSuper);
  static std::shared_ptr<LottAttribute> GetLottAttri(int iLevl, bool isSuper);
  static int GetCurLottLev(int iCurGoldNum, bool isSuper, bool showSpecial);  // -1 below the first
  static int GetFirstAwardFishNeedNum();
  static int GetLevNeedGoldNum(int iLevel, bool isSuper);

  // Names the fishing tickets as phone fare: on all levels while that exchange is open, or on one.
  static void reflashData();
  static void ChangeData(LottAttribute& lObj);

 private:
  static inline bool _loaded = false;
};
