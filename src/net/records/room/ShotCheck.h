#pragma once

#include <array>
#include <cstdint>

// The value by which a shot and its hit report vouch for their id: the id's eight pairs of bits, of which the pair at
// `order[i]` goes to place i.
uint16_t ShotCheckValue(uint16_t shotId, const std::array<int, 8>& order);
// In the order that the client's settings give.
uint16_t ShotCheckValue(uint16_t shotId);
