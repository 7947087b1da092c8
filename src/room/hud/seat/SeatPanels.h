#pragma once

#include "engine/core/Object.h"

class ZQ_PlaneInfoPanel;
class ZQ_PlayMainPanel;

// The current room's panel of the counters, and that of the guns; empty while there is none.
Ref<ZQ_PlayMainPanel> MoneyPanel();
Ref<ZQ_PlaneInfoPanel> SeatPanel();
