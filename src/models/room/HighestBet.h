#pragma once

#include <cstdint>

class ZQ_GamePlayerNode;

// The highest bet that a seat is offered. It is what the server has unlocked, or, while the doubling gun's feature is
// on, the highest listed one up to twice as much.
namespace highest_bet {

void Double(ZQ_GamePlayerNode& seat, bool isOn);
void Unlock(ZQ_GamePlayerNode& seat, uint32_t bet);

}  // namespace highest_bet
