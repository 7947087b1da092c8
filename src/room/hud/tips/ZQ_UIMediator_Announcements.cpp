#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"
#include "net/records/SessionRecords.h"
#include "net/records/room/FishSocketRecords.h"
#include "net/records/room/TollGateBits.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/fish/coming/ZQ_SpeFishNotice.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/banners/BossBanners.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"
#include "room/hud/tips/TidePanels.h"
#include "room/hud/tips/ZQ_ScreenEffPanel.h"
#include "room/model/ZQ_GameGlobalParam.h"
#include "room/model/ZQ_GameTableItem.h"

namespace {

using Type = ZQ_GameUdpMsgType;

// The step of its entrance at which a boss gets its banner.
constexpr int kKingKongBannerStep = 3;
constexpr int kFireLordBannerStep = 2;
constexpr int kRobotFishBannerStep = 6;

struct Announcements : HudHandler {
  void StageChanged(const UdpTollGateNoticeDef& notice) {
    if (table.m_bNewerGuiding) return;
    const bool fishLeaveFirst = TollGateBits::Of(notice).change == TollGateBits::kFishLeaveFirst;
    const bool veilsTheScreen = ZQ_GlobalData::Is3DRoom() && !ZQ_GlobalData::IsRongYanRoom();
    ui.BullPanel()->TollGate(fishLeaveFirst);
    if (veilsTheScreen) {
      ui.ScreenEffPanel()->Display(fishLeaveFirst ? 0 : 1, 0);
    } else if (fishLeaveFirst && room.isPlaneRoom()) {
      ui.PlaneResetFishPanel()->RestFish();
    } else if (fishLeaveFirst) {
      ui.CentTipsPanel()->RestFish();
    }
  }

  void SpecialFishComing(int fishType) { ui.SpeFishNotice()->SpeFishComing(fishType); }

  void KingKongComing(int step) {
    if (step == kKingKongBannerStep) ui.BossComingPanel()->BossComing();
  }

  void FireLordComing(int step) {
    if (step == kFireLordBannerStep) ui.FireLordBossComingPanel()->BossComing();
  }

  void RobotFishComing(int step) {
    if (step != kRobotFishBannerStep || ZQ_GlobalData::m_serverRoomType != ROOM_MACHINE) return;
    ui.BossMachineComingPanel()->BossComing();
  }

  void BulletinArrived(const Value& content) {
    const BullNotice* notice = content.Peek<BullNotice>();
    if (notice) ui.BullPanel()->Display(notice->cType, notice->cVipType, notice->szBullContent);
  }
};

const HudRoutes kRoutes = {
    {Type::UDP_TOLL_GATE_NOTICE_MSG, &Announcements::StageChanged},
};

const HudInsideRoutes kInsideRoutes = {
    {"speFishComing", &Announcements::SpecialFishComing}, {"kingKongComing", &Announcements::KingKongComing},
    {"fireLordComing", &Announcements::FireLordComing},   {"robotFishComing", &Announcements::RobotFishComing},
    {"bullMessage", &Announcements::BulletinArrived},
};

}  // namespace
