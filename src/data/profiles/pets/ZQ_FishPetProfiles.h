#pragma once

#include <string>

#include "data/Records.h"

struct ZQ_ConfGameData;

struct FishPetAttri {
  int m_iFishId = 0;
  std::string m_szFishName;
  std::string m_szFishDes;
  int m_iQuality = 0;
  int m_iSourceType = 0;  // 1: sold in the shop
  int m_iBuyPrice = 0;
  std::vector<int> m_listSellPrice;  // by stage of growth
  int m_iUnlockLevel = 0;
  int m_iOutputTime = 0;  // minutes
  std::vector<int> m_listOutputPropId;
  std::vector<int> m_listOutputPropNum;
  int m_iPathNum = 0;
  std::vector<int> m_listPathTime;
  int m_iNeedEnergy = 0;
  std::vector<std::string> m_listHungrySpeak;
  std::vector<std::string> m_listNormalSpeak;
  std::vector<std::string> m_listHarvestSpeak;
  std::vector<int> m_listGrowNeedHarvest;  // by stage, the harvests after which it grows
  int m_iCharm = 0;
  int m_iSize = 0;
  int m_iNormalSpeed = 0;

  // The box in which it swims, and how far it swims straight on. Its size decides the last two upper bounds.
  int m_iMinPosX = -15;
  int m_iMaxPosX = 15;
  int m_iMinPosY = -8;
  int m_iMaxPosY = 8;
  int m_iMinPosZ = -25;
  int m_iMaxPosZ = 0;
  int m_iMinStraightMoveLen = 3;
  int m_iMaxStraightMoveLen = 0;
};

// The pet fish. A player's collection progress has one character for each pet from 150 to 213; "1" is collected.
class ZQ_FishPetProfiles {
 public:
  static inline RecordMap<int, FishPetAttri> m_dicFishPetAttri;
  static inline Records<FishPetAttri> m_listFishPetAttri;  // as they are displayed
  static inline Records<FishPetAttri> m_listShopFishPetAttri;
  static inline OrderedMap<int, std::vector<int>> m_dicPetQualityIndex;  // by quality, positions in the display

  static bool ParseConfig(ZQ_ConfGameData& data);

  static std::shared_ptr<FishPetAttri> GetFishPetAttri(int iFishID);
  static std::vector<int> GetFishsByLevel(int iLevel);  // those that the shop sells from that level on
  static std::vector<int> GetFishsByOutputPropId(int iOutputPropId);
  static bool CanFastSwim(int iFishID);
  static bool CheckLightFish(int iFishId, const std::string& m_cCollectProgress);
  static void SortFishPet(const std::string& m_cCollectProgress);  // the collected ones first

 private:
  static inline bool _loaded = false;
};
