#pragma once

#include "data/global/ZQ_GlobalData.h"
#include "net/records/room/HitRecords.h"

inline constexpr int kMostFishOfReport = 255;  // their count is one byte

// A fish as every report names it. `fishType` is the client's.
inline UdpShotDeadFishInfoDef HitRecordOf(int fishType, int mainId, int subId) {
  return {.sFishType = static_cast<uint16_t>(ZQ_GlobalData::GET_SERVER_FISH_TYPE(fishType)),
          .cFishSubID = static_cast<uint8_t>(subId),
          .iFishMainID = static_cast<uint32_t>(mainId)};
}
