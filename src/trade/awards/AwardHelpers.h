#pragma once

#include "engine/scene/GameObject.h"

// What the two panels that show awards share.
namespace awards {

enum TipType { kGoldMadeUp = 1, kTurnedIntoFragments = 2 };

inline constexpr int kLastingGun = 1409;  // its count is days

bool IsGunOrWing(int id);
// In a power room the seat's counter is of energy, and would take gold for it.
bool FliesToSeat(int id);
// Shows a card of the fish album on a copy of its template. An unknown one leaves it as it is.
void FillCard(GameObject& item, int cardId);

}  // namespace awards
