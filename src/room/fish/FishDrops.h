#pragma once

#include <memory>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/core/Object.h"

class GameObject;
struct LogicFishDeadInfo;
struct LogicFishExtraDropInfo;
struct PropGeneralInfo;

// What every class of fish does to turn a kill into drops.
namespace fish_drops {

// In pixels; the middle of the screen for a fish without a body.
Vec3 ScreenPointOf(const GameObject* body);
// Drops live on a centred canvas of 1200 x 720, whatever the screen's size.
Vec3 CanvasPoint(Vec3 screenPoint);

// What the drops of one kill have in common.
struct Source {
  Vec3 at{0};
  int seat = 0;
  int shotId = 0;
  int fishType = 0;
  int propDelay = 0;  // logic steps
};

// A pooled record, to be completed and queued. It has no amount yet, and shows none.
std::shared_ptr<PropGeneralInfo> NewGold(const Source& source, int64_t bet, const LogicFishDeadInfo& kill);
void Queue(std::shared_ptr<PropGeneralInfo> drop);

// What the last hit result says of that fish, if anything.
LogicFishDeadInfo LastKillOf(int mainId, int subId);

// The two props and the equipment that the kill names, side by side.
void QueueItemsOf(const LogicFishDeadInfo& kill, const Source& source);
// These, and what the server has added to the fish, each for a seat of its own. An own kill tells of precious props.
void DropItems(const LogicFishDeadInfo& kill, const std::vector<LogicFishExtraDropInfo>& extras, const Source& source,
               int64_t bet);

// What else follows from an own kill: the special gun's charge and the broadcast bar, and the count of kills. `score`
// is the fish's own share of `gold`.
void AnnounceGold(const Source& source, int64_t bet, const LogicFishDeadInfo& kill, int score, int64_t gold);
void CountOwnKill(int fishType);

// Such a fish spins the wheel of another seat that has killed it.
bool IsWheelFish(int fishType);
void TellOfWheelFish(int seat, int fishType);

}  // namespace fish_drops
