#pragma once

#include <optional>

#include "data/Records.h"

struct ZQ_ConfGameData;

struct MergeAttribute {
  int targetItemId = 0;
  std::vector<int> needItemId;
  int needGold = 0;
  int needGem = 0;
};

// The recipes that merge items into another.
class ZQ_MergeProfiles {
 public:
  static inline RecordMap<int, MergeAttribute> m_dicMergeAttri;               // by what they make
  static inline OrderedMap<int, Records<MergeAttribute>> m_dicNeedBookAttri;  // by what they use up

  static bool ParseConf(ZQ_ConfGameData& data);

  static std::shared_ptr<MergeAttribute> getMergeAttriByTargetId(int itemId);
  static std::optional<Records<MergeAttribute>> getListByBookId(int itemId);

 private:
  static inline bool _loaded = false;
};
