/*
 * Passes the beginning and the end of gun statuses to the panels that show them, and clears a
 * seat's potion when its player leaves. At the own seat a new status also folds the warheads and
 * may stop automatic fire. The flag `m_bWaitLuckyBox` ties the two messages together: the own
 * potion sets it, and its end clears it unless the server removed the status.
 */
#include "models/room/GunStatusKinds.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/hud/HudMessages.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/potion/ZQ_LuckyPotionPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

namespace {

struct Statuses : HudHandler {
  void GunStatusBegan(int seat, int status, int framesLeft) {
    if (!ZQ_GameTableItem::IsRoomSeat(seat)) return;
    if (ui.IsOwnSeat(seat)) {
      FoldWarheads();
      // Automatic fire goes on under these two statuses, and under one that the bar itself keeps
      // renewing.
      if (status != ZQ_GameGlobalParam::GUNBASE_SPEED_STATUS && status != ZQ_GameGlobalParam::GUNBASE_FRONST_STATUS &&
          !IsInAutomaticUse(status)) {
        // The tip is due only if automatic fire was on, so the flag is read before the stop.
        if (me.m_bAutoFire) ShowRoomTip("自动开炮已关闭，再点炮旁【自动】恢复");
        ui.PlaneInfoPanel()->StopAutoFire();
      }
    }
    ui.PlaneInfoPanel()->ShowSkillLab(status, seat, 0);
    if (status != ZQ_GameGlobalParam::GUNBASE_LUCKY_POTION_STATUS) return;
    if (ui.IsOwnSeat(seat)) me.m_bWaitLuckyBox = true;
    ui.zq_LuckyPotionPanel()->OnAddLuckyPotionStatus(seat, framesLeft);
  }

  // Else each renewal would end the fire that it is for.
  bool IsInAutomaticUse(int status) {
    const ZQ_OperationPanel& bar = *ui.OperationPanel();
    if (gun_status::IsViolent(status)) return bar.IsInAutomaticUse(ZQ_OperationPanel::kViolent);
    if (gun_status::IsSplit(status)) return bar.IsInAutomaticUse(ZQ_OperationPanel::kClone);
    return room.bLockFishStatus(status) && bar.IsInAutomaticUse(ZQ_OperationPanel::kLock);
  }

  // The content is the seat and the status, and has a third entry when the server ended the status.
  void GunStatusEnded(const Value& content) {
    const Value::List entries = hud_messages::Integers(content, 2);
    // The reads below rely on the list being either empty or at least two entries long.
    if (entries.empty()) return;
    const int seat = entries[0].As<int>();
    const int status = entries[1].As<int>();
    if (status != ZQ_GameGlobalParam::GUNBASE_LUCKY_POTION_STATUS || !ZQ_GameTableItem::IsRoomSeat(seat)) return;
    const bool removedByServer = entries.size() > 2;
    // Two entries clear the flag; with a third the own seat goes on waiting, though the panel
    // drops the status either way.
    if (!removedByServer && ui.IsOwnSeat(seat)) me.m_bWaitLuckyBox = false;
    ui.zq_LuckyPotionPanel()->OnStatusDisappear(seat);
  }
};

const HudInsideRoutes kInsideRoutes = {
    {ZQ_GameUdpGunCommand::APPEAR_GUN_STATUS, &Statuses::GunStatusBegan},
    {ZQ_GameUdpGunCommand::REMOVE_GUN_STATUS, &Statuses::GunStatusEnded},
};

void SeatLeft(ZQ_UIMediator& ui, int seat) {
  // Without a panel there is no status to clear, so none is made for it.
  if (const auto potions = ui.Existing<ZQ_LuckyPotionPanel>()) potions->OnStatusDisappear(seat);
}

const HudHooks kHooks({.seatLeft = SeatLeft});

}  // namespace
