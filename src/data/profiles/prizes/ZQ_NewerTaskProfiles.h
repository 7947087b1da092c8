#pragma once

#include "data/Records.h"

struct ZQ_ConfGameData;

struct NewerTaskAttribute {
  int m_iTaskNeedNum = 0;  // shots in the first step, unlocked guns in the others
  std::vector<int> m_lisPropId;
  std::vector<int> m_lisPropNum;
};

// The three steps of the newcomer's task.
class ZQ_NewerTaskProfiles {
 public:
  static inline Records<NewerTaskAttribute> m_lisNewerTaskAttribute;

  static bool ParseConfig(ZQ_ConfGameData& data);

  static std::shared_ptr<NewerTaskAttribute> GetNewerTaskAttribute(int iTaskStep);  // from 0

 private:
  static inline bool _loaded = false;
};
