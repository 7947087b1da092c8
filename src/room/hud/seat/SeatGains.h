#pragma once

#include <cstdint>

class ZQ_GamePlayerNode;

// A seat's gold is booked twice: in its model and on its counter. These do both in one step, and are the way for all
// that no coin or show carries to the counter later (docs/room.md). In a power room, gold means energy.

void GainGold(ZQ_GamePlayerNode& player, int64_t gold);
void SpendGold(ZQ_GamePlayerNode& player, int64_t gold);
// Of an award, only gold and gems show at a seat; any other prop is passed over.
void GainAward(ZQ_GamePlayerNode& player, int propId, int count);
