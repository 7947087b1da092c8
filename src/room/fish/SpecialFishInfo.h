#pragma once

#include <optional>
#include <vector>

#include "engine/core/Object.h"
#include "net/records/room/BonusGameRecords.h"

class IFishEntity;

enum class SpeicalFishNoticeType : int {
  NORMAL_PROBABILITY = 1,
  BOX_PROBABILITY,
  NUMERRICAL_PROBABILITY,
  TWO_SET_PROBABILITY,
  PERFORM,
  MULT_ROUND_PROBABILITY,
};

// A killed special fish that waits for its show.
class SpecialFishInfo {
 public:
  KillSpecialFishDetailhNoticeDef notice;
  int fishType = 0;
  int PlayerPos = 0;
  Ref<IFishEntity> FishEntity;  // set by the fish as it dies
  SpeicalFishNoticeType fishNoticeType = SpeicalFishNoticeType::NORMAL_PROBABILITY;

  SpecialFishInfo(const KillSpecialFishDetailhNoticeDef& notice, int fishType, SpeicalFishNoticeType fishNoticeType)
      : notice(notice), fishType(fishType), fishNoticeType(fishNoticeType) {}
};

// A killed fish that pays in steps. `iFishValues1[0]` of its notice counts them; the other two arrays weigh them.
class PerformFishInfo {
 public:
  KillSpecialFishDetailhNoticeDef notice;
  int fishType = 0;
  int fishPerformIndex = -1;                   // the step that was paid last
  std::optional<std::vector<int64_t>> bursts;  // the gold of each, if a score panel counts them up
};
