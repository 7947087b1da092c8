#pragma once

#include "engine/core/Log.h"
#include "room/net/RoomHandling.h"

// For a call that the player has asked for with a press in the room, which must not go unanswered.
#define TIPPED_PENDING(Class, what)          \
  do {                                       \
    PENDING(Class, what);                    \
    room_net::ShowTip("暂未开放，敬请期待"); \
  } while (false)
