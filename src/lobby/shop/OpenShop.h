#pragma once

#include "ui/dialogs/MessageCallBack.h"

namespace lobby {

// On its gold or its gems.
void OpenShop(bool onGems, const MessageCallBackWithParam& onClose = {});
// The pack for a first recharge, which the shop follows.
void OfferFirstCharge(Action afterClose);

}  // namespace lobby
