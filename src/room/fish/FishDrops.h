#pragma once

#include <memory>

#include "engine/core/Maths.h"
#include "engine/core/Object.h"

class Camera;
class GameObject;
struct LogicFishDeadInfo;
struct PropGeneralInfo;

// What every class of fish does to turn a kill into drops.
namespace fish_drops {

// The one by which outlines and drops are placed on the screen.
Ref<Camera> MainCamera();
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

// Pooled records, to be completed and queued. Gold has no amount yet, and shows none.
std::shared_ptr<PropGeneralInfo> NewGold(const Source& source, int64_t bet, const LogicFishDeadInfo& kill);
std::shared_ptr<PropGeneralInfo> NewItem(const Source& source, Vec3 offset, int id, int count, int clickId);
void Queue(std::shared_ptr<PropGeneralInfo> drop);

// The two props and the equipment that the kill names, side by side.
void QueueItemsOf(const LogicFishDeadInfo& kill, const Source& source);

// What else follows from an own kill: the special gun's charge and the broadcast bar, a precious prop, the count of
// kills. `score` is the fish's own share of `gold`.
void AnnounceGold(const Source& source, int64_t bet, const LogicFishDeadInfo& kill, int score, int64_t gold);
void AnnounceProp(int fishType, int64_t bet, int propId, int count);
void CountOwnKill(int fishType);

// Such a fish spins the wheel of another seat that has killed it.
bool IsWheelFish(int fishType);
void TellOfWheelFish(int seat, int fishType);

}  // namespace fish_drops
