#pragma once

#include "engine/core/Maths.h"
#include "engine/core/Object.h"
#include "net/records/room/LogicRecords.h"

class IFishEntity;

// What the last hit result said about the death of a component fish. The fish and its dead node each keep a copy.
class FishKill {
 public:
  int _lastPos = -1;  // the killer's seat
  int64_t _lastBetValue = -1;
  int _shotID = 0;
  LogicFishDeadInfo _deadInfo;

 protected:
  void RecordKillOf(IFishEntity& fish);
  bool IsOwnKill() const;
  // The props, the equipment and the fish's extra drops, around a point of the drop canvas.
  void DropItemsOf(IFishEntity& fish, Vec3 at) const;
};
