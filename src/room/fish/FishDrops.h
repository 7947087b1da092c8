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

// Coins for the fish's own score and what it gave beyond that.
void QueueGoldOf(const LogicFishDeadInfo& kill, const Source& source, int64_t bet, int score, int64_t extra);
// These, unless its killer shows them. An own kill may bring the extra in lucky boxes instead; it charges the special
// gun, and a great one is broadcast.
void DropGold(const LogicFishDeadInfo& kill, const Source& source, int64_t bet, int score, int64_t extra,
              bool shownByKiller);
// The coins of one of the room's ordinary fish, which pay nothing: a special fish scatters them while it wins.
void ScatterCoins(const Source& source, int64_t bet, int specialFish);

// What the last hit result says of that fish, if anything.
LogicFishDeadInfo LastKillOf(int mainId, int subId);

// The two props and the equipment that the kill names, side by side.
void QueueItemsOf(const LogicFishDeadInfo& kill, const Source& source);
// These, and what the server has added to the fish, each for a seat of its own. An own kill tells of precious props.
void DropItems(const LogicFishDeadInfo& kill, const std::vector<LogicFishExtraDropInfo>& extras, const Source& source,
               int64_t bet);

void CountOwnKill(int fishType);

// Such a fish spins the wheel of another seat that has killed it.
bool IsWheelFish(int fishType);
void TellOfWheelFish(int seat, int fishType);

}  // namespace fish_drops
