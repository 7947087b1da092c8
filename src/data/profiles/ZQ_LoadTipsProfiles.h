/*
 * Holds one process-wide list of loading tips, filled once by ParseConfig and sampled by
 * GetRandomTips.
 */
#pragma once

#include <string>
#include <vector>

struct ZQ_ConfGameData;

// The texts of the loading screens.
class ZQ_LoadTipsProfiles {
 public:
  static inline std::vector<std::string> m_listTips;

  static bool ParseConfig(ZQ_ConfGameData& data);

  static std::string GetRandomTips();

 private:
  static inline bool _loaded = false;
};
