#pragma once

#include <memory>

#include "engine/scene/GameObject.h"

struct PropGeneralInfo;

// What the two panels that show awards share.
namespace awards {

enum TipType { kGoldMadeUp = 1, kTurnedIntoFragments = 2 };

bool IsGunOrWing(int id);
// An award on its way from the panel to the own seat in a room, ready to be queued.
std::shared_ptr<PropGeneralInfo> DropOf(int propId, int64_t count, Vec3 from);
// Shows a card of the fish album on a copy of its template. An unknown one leaves it as it is.
void FillCard(GameObject& item, int cardId);

}  // namespace awards
