#pragma once

#include <cstdint>

class ZQ_GamePlayerNode;

// Both throw outside a fishing room; where one may be elsewhere, ask `GDUtil::GamePlayerNode`.
namespace room {

// The own player.
ZQ_GamePlayerNode& Me();
// By the server's count, as in the records.
uint8_t OwnSeat();

}  // namespace room
