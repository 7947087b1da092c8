/*
 * Joins a robot's kill to what is shown for it. The kill's notice is stored when it comes in; a
 * later signal from inside the client finds it by its id and starts the full game for the own
 * seat, or a waiting banner for another. A further message brings the other seat's score to that
 * banner.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/bonus/HandOver.h"
#include "room/bonus/firelord/ZQ_FireLordZhuaZhuaLePanel.h"
#include "room/bonus/robot/ZQ_BombDisposalPanelNew.h"
#include "room/bonus/robot/ZQ_SmallRobotFishPanel.h"
#include "room/bosses/robot/ZQ_RobotFish.h"
#include "room/hud/HudMessages.h"
#include "room/hud/HudRoutes.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

namespace {

using Type = ZQ_GameUdpMsgType;

struct RobotKills : RoomModels {
  // The fire lord's kills come by the same message.
  void Noticed(const RobotFishNoticeDef& notice) {
    // Stored in either kind of room, since the show handler looks the kill up in this list.
    tableItem()->m_lisRobotFishNotices.push_back(notice);
    if (ZQ_GlobalData::IsRongYanRoom()) {
      ZQ_UIMediator::Instance()->FireLordZhuaZhuaLePanel()->AddFishNoticeInfo(notice);
    } else {
      globalParam()->robotFishMainID = notice.iMainId;
    }
  }
};

const RoomRoutes<ZQ_GameUdpGunCommand> kModelRoutes = {{Type::UDP_ROBOT_FISH_NOTICE, &RobotKills::Noticed}};

const HudRoutes kRoutes = {
    {Type::UDP_ROBOT_FISH_SHOW_PANEL_REQ, &ZQ_UIMediator::HandleRobotFishShowPanel},
};

const HudInsideRoutes kInsideRoutes = {
    {ZQ_RobotFish::SHOW_BOMBDISPOSAL_PANEL, &ZQ_UIMediator::HandleRobotFishShowPanel},
};

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_SmallRobotFishPanel>,
                       .holdsSmallShows = IsUp<ZQ_SmallRobotFishPanel>});

}  // namespace

void ZQ_UIMediator::HandleRobotFishShowPanel(const Value& data) {
  REPLACEABLE(this, data);
  const Value::List kill = hud_messages::Integers(data, 1);
  // The id is read from the first element below, so an empty list must end here.
  if (kill.empty()) return;
  const auto notice = hud_messages::TakeNotice(tableItem()->m_lisRobotFishNotices, &RobotFishNoticeDef::iMainId,
                                               kill[0].As<int>(), "no Robot Fish Dead Info!");
  if (!notice) return;
  if (IsOwnSeat(notice->cPos)) {
    hand_over::ToPanel(*this, notice->iBet, notice->iShotBet, BombDisposalPanel(), *notice);
  } else if (HasGun(notice->cPos)) {
    // A seat without a gun gets no banner.
    SmallRobotFishPanel()->ShowWaitingText(notice->cPos);
  }
}

void ZQ_UIMediator::HandleRobotFishShowPanel(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto show = RecordReader(pMsg).ReadWhole<RobotFishShowSmallPanelReqDef>();
  // The own seat plays the game itself and needs no banner; an unreadable record or a seat without
  // a player is passed over too.
  if (!show || IsOwnSeat(show->cPos) || !PlayerAt(show->cPos)) return;
  // The fire lord shares this message as well, and its room has a panel of its own.
  if (ZQ_GlobalData::IsRongYanRoom()) {
    FireLordZhuaZhuaLePanel()->ShowScore(show->iShotBet, show->iTotalBet);
  } else {
    SmallRobotFishPanel()->AddNotice(*show);
  }
}
