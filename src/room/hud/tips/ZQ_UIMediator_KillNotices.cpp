/*
 * Hides a seat's kill marker when its player leaves, provided the panel exists.
 */
#include "room/hud/HudRoutes.h"
#include "room/hud/tips/ZQ_KillFishNoticePanel.h"

namespace {

void SeatLeft(ZQ_UIMediator& ui, int seat) {
  if (const auto markers = ui.Existing<ZQ_KillFishNoticePanel>()) markers->Hide(seat);
}

const HudHooks kHooks({.seatLeft = SeatLeft});

}  // namespace
