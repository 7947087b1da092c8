#pragma once

#include <string>

#include "engine/core/Maths.h"
#include "engine/core/Object.h"
#include "models/room/TutorialRecords.h"

class IFishEntity;
class ZQ_GamePlayerNode;
class ZQ_PlaneInfoPanel;
struct LogicGunStatus;

// What the tutorial's steps share.
namespace tutorial {

inline constexpr int kSeat = 0;
inline constexpr int kPriceOfNextBet = 10;  // in gems
// The finger's scale where it would hide a text from above.
inline constexpr Vec3 kHandFromBelow{1, -1, 1};

void StoreStep(int step);
// -1 when none is finished.
int StoredStep();
void Report(Record record);

// Whether the interface takes presses. A step allows them only while it waits for one.
void AllowInput(bool allowed);
void PauseFire(bool paused);

// The seat's model and its counter.
void SetGold(ZQ_GamePlayerNode& seat, int64_t gold);
// No fish of the schedule lives yet. Without a swatch, only formations come.
void RestartSchedule(bool withSwatch = true);
void BringFish(int fishType, int mainId, int track);
void GiveStatus(ZQ_GamePlayerNode& seat, const LogicGunStatus& status);
// False for a fish that is dying already, which a second bullet may still meet.
bool Kill(IFishEntity& fish, int64_t extraMoney = 0);

}  // namespace tutorial
