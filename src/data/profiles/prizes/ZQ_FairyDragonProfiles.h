#pragma once

#include "data/Records.h"

struct ZQ_ConfGameData;

// The fairy dragon's wheel and the thunder god's panel: what is printed on them, and how to show an award that the
// server has decided. What isn't configured is logged and answered with a stand-in, so that the wheel still turns.
class ZQ_FairyDragonProfiles {
 public:
  static inline OrderedMap<int, std::vector<std::vector<int>>> m_dicAllScores;  // by total award, the ways to show it
  static inline std::vector<std::vector<int>> m_listAllScores;                  // by layer, the wheel's segments
  static inline OrderedMap<int, std::vector<std::vector<int>>> m_dicThorScores;

  static bool ParseConf(ZQ_ConfGameData& data);

  static std::vector<int> GetList(int level);
  static std::vector<int> GetGoldList(int totalGold);
  static std::vector<int> GetThorGoldList(int totalGold);

  static void RefreshListAllScores(const std::vector<std::vector<int>>& listScores);
  static void AddDicAllScores(int totalGold, const std::vector<std::vector<int>>& listScores);

 private:
  static inline bool _loaded = false;
};
