/*
 * Connects the wheels to the room's events: a bullet prop arriving by the GUN_BASE_ADD route opens
 * its seat's wheel, and a departure closes the wheel and is passed on to the score panels.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/drops/ZQ_Item.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"

namespace {

struct Wheels : HudHandler {
  void PropArrived(int propId, int64_t count, int seat) {
    if (!ZQ_PropManage::IsBullet(propId) || !ZQ_GameTableItem::IsRoomSeat(seat)) return;
    ui.ZhuanpanPanel()->ShowZhuanPan(count, 1, seat, propId, 0, false, false);
  }
};

const HudInsideRoutes kInsideRoutes = {
    {ZQ_Item::GUN_BASE_ADD, &Wheels::PropArrived},
};

void SeatLeft(ZQ_UIMediator& ui, int seat) {
  // Existing is asked so that a departure doesn't create a panel merely to tell it.
  if (const auto wheels = ui.Existing<ZQ_ZhuanpanPanel>()) wheels->RemovePlayer(seat);
  if (const auto scores = ui.Existing<ZQ_BombFishPanel>()) scores->CheckPlayerLeaveRoom(seat);
}

const HudHooks kHooks({.seatLeft = SeatLeft});

}  // namespace
