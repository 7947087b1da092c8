#pragma once

#include <cstdint>
#include <map>

// The gold that the blasts of a special fish have paid so far, for the fish that settle their prize from it
// (`ZQ_FishContain::PrizeOf`).
class SpecialFishScoreRecorder {
 public:
  static inline std::map<int, int64_t> m_DictScoreKeeper;  // by main id

  static void CreateRecord(int mainID) { m_DictScoreKeeper[mainID] = 0; }
  static bool IsRecordExist(int mainID) { return m_DictScoreKeeper.contains(mainID); }
  // Only a fish with a record is counted.
  static void AddScore(int mainID, int64_t goldNum) {
    if (IsRecordExist(mainID)) m_DictScoreKeeper[mainID] += goldNum;
  }
  static int64_t GetRecord(int mainID) { return IsRecordExist(mainID) ? m_DictScoreKeeper[mainID] : 0; }
  static void CleanRecord(int mainID) { m_DictScoreKeeper.erase(mainID); }
  static void CleanAll() { m_DictScoreKeeper.clear(); }
};
