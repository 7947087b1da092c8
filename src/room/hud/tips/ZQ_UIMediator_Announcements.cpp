/*
 * Turns a server message and events inside the room into calls on the panels that announce them.
 * Two tables at the end tie each message or event to a handler of Announcements. A handler filters
 * by stage, room or content first, so a panel is fetched only when there is something to show.
 */
#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/SessionRecords.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/TollGateBits.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "net/session/BulletGameLogic.h"
#include "room/bosses/firelord/ZQ_FireLord.h"
#include "room/bosses/kingkong/ZQ_KingKong.h"
#include "room/bosses/robot/ZQ_RobotFish.h"
#include "room/fish/coming/ZQ_SpeFishNotice.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/banners/BossBanners.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"
#include "room/hud/tips/TidePanels.h"
#include "room/hud/tips/ZQ_ScreenEffPanel.h"

namespace {

using Type = ZQ_GameUdpMsgType;

struct Announcements : HudHandler {
  void StageChanged(const UdpTollGateNoticeDef& notice) {
    if (table.m_bNewerGuiding) return;
    // Fish that leave first mean that a tide is coming; any other change counts as the tide's end.
    const bool fishLeaveFirst = TollGateBits::Of(notice).change == TollGateBits::kFishLeaveFirst;
    const bool veilsTheScreen = ZQ_GlobalData::Is3DRoom() && !ZQ_GlobalData::IsRongYanRoom();
    // The bulletin panel is told of both kinds of change in every room, before the room's own
    // effect is chosen.
    ui.BullPanel()->TollGate(fishLeaveFirst);
    if (veilsTheScreen) {
      using Veil = ZQ_ScreenEffPanel;
      // Here the end matters as well, because the veil has a way out to play. The plane rooms and
      // the others below show a notice for the coming alone.
      ui.ScreenEffPanel()->Display(fishLeaveFirst ? Veil::FISH_COMING : Veil::FISH_COMING_OVER, 0);
    } else if (fishLeaveFirst && room.isPlaneRoom()) {
      ui.PlaneResetFishPanel()->RestFish();
    } else if (fishLeaveFirst) {
      ui.CentTipsPanel()->RestFish();
    }
  }

  void SpecialFishComing(int fishType) { ui.SpeFishNotice()->SpeFishComing(fishType); }

  void KingKongComing(int stage) {
    // The event carries the boss's stage; other stages pass without a banner.
    if (stage == ZQ_KingKong::kIsAnnounced) ui.BossComingPanel()->BossComing();
  }

  void FireLordComing(int stage) {
    if (stage == ZQ_FireLord::kBreaksFree) ui.FireLordBossComingPanel()->BossComing();
  }

  void RobotFishComing(int stage) {
    // Two conditions must hold: the stage of the announcement, and a server room type of
    // ROOM_MACHINE.
    if (stage != ZQ_RobotFish::kIsAnnounced || ZQ_GlobalData::m_serverRoomType != ROOM_MACHINE) return;
    ui.BossMachineComingPanel()->BossComing();
  }

  void BulletinArrived(const Value& content) {
    // Content that isn't a BullNotice peeks as null and is ignored.
    const BullNotice* notice = content.Peek<BullNotice>();
    if (notice) ui.BullPanel()->Display(notice->cType, notice->cVipType, notice->szBullContent);
  }
};

const HudRoutes kRoutes = {
    {Type::UDP_TOLL_GATE_NOTICE_MSG, &Announcements::StageChanged},
};

const HudInsideRoutes kInsideRoutes = {
    {ZQ_FishContain::SPE_FISH_COMING, &Announcements::SpecialFishComing},
    {ZQ_KingKong::KingKongComing, &Announcements::KingKongComing},
    {ZQ_FireLord::FIRELORD_COMING, &Announcements::FireLordComing},
    {ZQ_RobotFish::ROBOT_FISH_COMING, &Announcements::RobotFishComing},
    {BulletGameLogic::BULL_MESSAGE, &Announcements::BulletinArrived},
};

}  // namespace
