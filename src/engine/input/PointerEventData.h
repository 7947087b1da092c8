#pragma once

#include "engine/core/Maths.h"

// The pointer at the moment of an event, in screen pixels from the bottom left.
struct PointerEventData {
  Vec2 position{0};
  Vec2 delta{0};
  Vec2 scrollDelta{0};
};
