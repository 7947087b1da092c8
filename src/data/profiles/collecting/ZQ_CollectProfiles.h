#pragma once

#include "data/Records.h"

// Props to collect, and the reward for having them all.
struct CollectAttribute {
  int m_iCollectGroupID = 0;
  std::vector<int> m_listPropID;
  std::vector<int> m_listPropNum;
  int m_iRewardType = 0;
  int m_iRewardValue = 0;
};

struct MunitionAttribute {
  int m_iTaskID = 0;
  std::vector<int> m_listPropID;
  std::vector<int> m_listPropNum;
  int m_iPropID = 0;
  int m_iRewardType = 0;
  int m_iRewardValue = 0;
  int m_iIfReceived = 0;
};

// The collection groups and munition tasks, which scripts fill in. What is absent gives null, an empty list or -1.
class ZQ_CollectProfiles {
 public:
  static inline RecordMap<int, CollectAttribute> m_dicCollectAttri;
  static inline Records<MunitionAttribute> m_listMunitionAttri;
  static inline int m_iNextRefreshTime = 0;

  static void AddCollectAttri(std::shared_ptr<CollectAttribute> collectAttri);
  static int GetCollectGroupNum();
  static std::shared_ptr<CollectAttribute> GetCollectAttri(int iCollectGroupID);
  static std::vector<int> GetPropID(int iCollectGroupID);
  static std::vector<int> GetPropNum(int iCollectGroupID);
  static int GetRewardType(int iCollectGroupID);
  static int GetRewardValue(int iCollectGroupID);

  // Here `iCollectGroupID` is a position in the list.
  static void AddMunitionAttri(std::shared_ptr<MunitionAttribute> munitionAttri);
  static void ClearMunitionAttri();
  static int GetMunitionGroupNum();
  static std::shared_ptr<MunitionAttribute> GetMunitionAttri(int iCollectGroupID);
  static std::vector<int> GetMunitionPropID(int iCollectGroupID);
  static std::vector<int> GetMunitionPropNum(int iCollectGroupID);
  static int GetMunitionRewardType(int iCollectGroupID);
  static int GetMunitionRewardValue(int iCollectGroupID);
  static int CompareMunition(const MunitionAttribute& x, const MunitionAttribute& y);  // never 0
};
