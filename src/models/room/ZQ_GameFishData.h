#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "net/records/room/LogicRecords.h"

struct FishStatusAppearNoticeDef;
struct FishStatusDisappearNoticeDef;

// The statuses that the server has put on single fish: slowed, stopped, frozen and so on. Each start and end is told
// by an inside message with the main id, the sub id and the kind.
class ZQ_GameFishData : public Object {
 public:
  static inline const std::string ADD_FISH_SPE_STATUS = "addFishSpeStatus";
  static inline const std::string REMOVE_FISH_SPE_STATUS = "removeFishSpeStatus";

  // An entry stays when its statuses have run out. Only this class may change the list, since it keeps an index.
  std::vector<std::shared_ptr<LogicFishInfo>> m_lisLogicFishs;

  void AddFishSpeStatus(const FishStatusAppearNoticeDef& fishStatus);
  void RemoveFishSpeStatus(const FishStatusDisappearNoticeDef& disappearNotice);
  void RemoveFishAllSpeStatus(int iMainID, int iSubID);
  void RemoveAllFish();
  // Counts one tick down.
  void Update();

  // A factor; exactly 1 for a fish that is neither slowed nor sped up.
  float GetSpeed(int iMainID, int iSubID) const;
  bool GetPause(int iMainID, int iSubID) const;
  // For the members of a group, by sub id.
  std::map<int, float> GetSpeed(int iMainID) const;
  std::map<int, bool> GetPause(int iMainID) const;
  // Whether a gun has frozen it.
  bool NeedAddFreeze(int iMainID, int iSubID) const;

  static LogicFishSpeStatusInfo ResolveLogicStatus(const FishStatusAppearNoticeDef& notice);
  static float CompeteSpeed(const std::vector<LogicFishSpeStatusInfo>& statuses);
  static bool CompetePause(const std::vector<LogicFishSpeStatusInfo>& statuses);

 private:
  LogicFishInfo* Find(int mainId, int subId) const;

  std::map<std::pair<int, int>, std::shared_ptr<LogicFishInfo>> byIds_;
};
