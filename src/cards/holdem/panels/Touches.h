#pragma once

#include "cards/holdem/DZPK_GameUIMediator.h"
#include "engine/input/Input.h"
#include "engine/widgets/UIEventRouter.h"

namespace dzpk {

// What the pointer has gone down on in this frame. Nothing counts while the link is down.
inline Ref<GameObject> JustTouched() {
  return Input::PointerDown() && Mediator().IsConnected() ? UIEventRouter::HitAt(Input::PointerPosition()) : nullptr;
}

}  // namespace dzpk
