#pragma once

#include "room/bosses/special/ZQ_SpecialAnimatedFish.h"

// The red dragon, which is a plain special fish.
class ZQ_RedDragon : public ZQ_SpecialAnimatedFish {};
