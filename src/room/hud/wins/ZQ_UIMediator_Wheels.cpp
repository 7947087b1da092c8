/*
 * Registers two entries with the HUD: a route for "gunBaseAdd" and a hook for a player who leaves
 * a seat.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "room/hud/HudRoutes.h"
#include "room/model/ZQ_GameTableItem.h"

namespace {

struct Wheels : HudHandler {
  void PropArrived(int propId, int64_t count, int seat) {
    // Only bullet props for a seat of the room go on; others are dropped without a word.
    if (!ZQ_PropManage::IsBullet(propId) || !ZQ_GameTableItem::IsRoomSeat(seat)) return;
    PENDING(ZQ_ZhuanpanPanel, "ui.ZhuanpanPanel()->ShowZhuanPan(count, 1, seat, propId, 0, false, false)");
  }
};

const HudInsideRoutes kInsideRoutes = {
    {"gunBaseAdd", &Wheels::PropArrived},
};

void SeatLeft(ZQ_UIMediator& ui, int seat) {
  PENDING(ZQ_ZhuanpanPanel, "RemovePlayer(seat), if it exists");
  PENDING(ZQ_BombFishPanel, "CheckPlayerLeaveRoom(seat), if it exists");
}

const HudHooks kHooks({.seatLeft = SeatLeft});

}  // namespace
