#pragma once

#include "engine/core/Callback.h"

namespace lobby {

// On its gold or its gems.
void OpenShop(bool onGems);
// The pack for a first recharge, which the shop follows.
void OfferFirstCharge(Action afterClose);

}  // namespace lobby
