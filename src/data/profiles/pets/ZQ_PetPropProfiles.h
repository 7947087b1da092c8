/*
 * Declares the records for fish foods and pet props, and the class that holds them in static
 * tables by id. ParseConfig has to run before the lookups have anything to find.
 */
#pragma once

#include <string>

#include "data/Records.h"

struct ZQ_ConfGameData;

struct FishFoodAttri {
  int m_iPropID = 0;
  int m_iMaxNum = 0;
  int m_iBuyPrice = 0;
  int m_iNumPerBag = 0;
  int m_iEnergy = 0;
  int m_iReduceGrowTime = 0;
  std::string m_szName;
  std::string m_szDes;
  std::string m_szExtraDes;
};

struct PetPropAttri {
  int m_iPropID = 0;
  int m_iMaxNum = 0;
  int m_iInPack = 0;
  std::vector<int> m_listOperations;
  std::string m_szName;
  std::string m_szDes;
};

// The foods and the other props of the aquarium.
class ZQ_PetPropProfiles {
 public:
  static inline RecordMap<int, FishFoodAttri> m_dicFishFoodAttri;
  static inline RecordMap<int, PetPropAttri> m_dicPetPropAttri;
  // Holds the same records as the food map, so a change made to a food through one is seen through
  // the other.
  static inline Records<FishFoodAttri> m_listShopFishFoodAttri;  // the cheapest first

  static bool ParseConfig(ZQ_ConfGameData& data);

  static std::shared_ptr<FishFoodAttri> GetFishFoodAttri(int iFoodId);
  static std::shared_ptr<PetPropAttri> GetPetPropAttri(int iPropId);
  static int GetFishFoodLevel(int iFoodId);  // 1 for the fine food, else 0
  // Only 1 selects the fine food; other levels are treated as plain.
  static int GetReduceGrowTimeByFeedLevel(int iFeedLevel);

 private:
  static inline bool _loaded = false;
};
