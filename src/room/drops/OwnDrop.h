#pragma once

#include <memory>

#include "room/drops/PropGeneralInfo.h"

// What a panel lets fly to the own seat, without a number over it; ready to be queued.
std::shared_ptr<PropGeneralInfo> NewOwnDrop(int propId, int64_t count, Vec3 from);
