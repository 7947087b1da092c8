#include "engine/reflect/Replaceable.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/hud/HudMessages.h"
#include "room/hud/HudRoutes.h"
#include "room/model/ZQ_GameTableItem.h"

namespace {

using Type = ZQ_GameUdpMsgType;

const HudRoutes kRoutes = {
    {Type::UDP_MECH_WARRIOR_SHOW_PANEL_REQ, &ZQ_UIMediator::HandleMechWarriorOpenPanel},
};

const HudInsideRoutes kInsideRoutes = {
    {"showMechWarriorFishPanel", &ZQ_UIMediator::HandleMechWarriorDead},
};

void SeatLeft(ZQ_UIMediator& ui, int seat) { PENDING(ZQ_SmallGunDamPanel, "RemovePlayer(seat), if it exists"); }

const HudHooks kHooks({.seatLeft = SeatLeft});

}  // namespace

void ZQ_UIMediator::HandleMechWarriorDead(const Value& data) {
  REPLACEABLE(this, data);
  Log::Info("HandleMechWarriorDead=========================={}", data.ToString());
  const Value::List kill = hud_messages::Integers(data, 3);
  if (kill.empty()) return;
  const auto notice = hud_messages::TakeNotice(tableItem()->m_lisMechWarriorNotices, &MechWarriorNoticeDef::iMainId,
                                               kill[2].As<int>(), "no MechWarrior dead info!");
  if (!notice) return;
  if (IsOwnSeat(notice->cPos)) {
    PENDING(ZQ_GunDamPanel, "zq_GunDamPanel()->AddNotice(*notice, kill[0], kill[1]), then AddSpeFishPanel with it");
    ResetWaitPanelTime();
  } else if (HasGun(notice->cPos)) {
    PENDING(ZQ_SmallGunDamPanel, "zq_smallGunDamPanel()->ShowSmallGunDamFish(*notice, kill[0], kill[1])");
  }
}

void ZQ_UIMediator::HandleMechWarriorOpenPanel(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto show = RecordReader(pMsg).ReadWhole<MechWarriorNoticeDef>();
  if (!show) return;
  Log::Info("HandleMechWarriorOpenPanel->{}->{}->{}", show->cPos, show->iTotalBet, show->iMainId);
  if (PlayerAt(show->cPos)) PENDING(ZQ_SmallGunDamPanel, "zq_smallGunDamPanel()->OpenPanelSmallGunDamFish(*show)");
}
