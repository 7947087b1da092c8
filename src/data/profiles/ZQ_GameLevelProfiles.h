#pragma once

#include <string>

#include "data/Records.h"
#include "data/profiles/PackageAttribute.h"

struct ZQ_ConfGameData;

// No text fills these.
struct LevelPackAttribute {
  int iLevel = 0;
  Records<PackageAttribute> listPackageAttri;
  int iGoldLimit = 0;
  int iAwardMin = 0;
  int iAwardMax = 0;
};

// The players' levels, from 1.
class ZQ_GameLevelProfiles {
 public:
  static bool ParseConfig(ZQ_ConfGameData& data);

  static int GetMaxGameLevel();
  static int GetUpExperience(int iLevel);  // to leave the level; -1 at the top and outside the table
  static std::string GetMilitaryRank(int iLevel);

 private:
  static inline bool _loaded = false;
  static inline OrderedMap<int, int> m_dicGameLevel;
  static inline OrderedMap<int, std::string> m_dicMilitaryRank;
};
