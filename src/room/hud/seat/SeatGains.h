#pragma once

#include <cstdint>

class ZQ_GamePlayerNode;

// What a seat has is booked twice: in its model and on its counter. These do both in one step, and are the way for all
// that no coin or show carries to the counter later (docs/room.md).

// Money is energy in a power room, and gold elsewhere.
void GainMoney(ZQ_GamePlayerNode& player, int64_t amount);
void SpendMoney(ZQ_GamePlayerNode& player, int64_t amount);
void GainGems(ZQ_GamePlayerNode& player, int gems);
// In a power room no counter shows gold.
void GainGold(ZQ_GamePlayerNode& player, int64_t gold);
// Of an award, only gold and gems show at a seat; any other prop is passed over.
void GainAward(ZQ_GamePlayerNode& player, int propId, int count);
