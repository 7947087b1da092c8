/*
 * Routes the messages about a killed mech warrior to the panels. The notice is first stored in a
 * list of the table; the inside message about the kill then takes it out by its id and hands it to
 * the own panel or to the small one, depending on the seat. A show-panel request later starts the
 * roll on the small panel.
 */
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/bonus/HandOver.h"
#include "room/bonus/mech/ZQ_GunDamPanel.h"
#include "room/bonus/mech/ZQ_SmallGunDamPanel.h"
#include "room/hud/HudMessages.h"
#include "room/hud/HudRoutes.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

namespace {

using Type = ZQ_GameUdpMsgType;

const RoomRoutes<ZQ_GameUdpGunCommand> kModelRoutes = {
    {Type::UDP_MECH_WARRIOR_NOTICE, &ZQ_GameTableItem::m_lisMechWarriorNotices},
};

const HudRoutes kRoutes = {
    {Type::UDP_MECH_WARRIOR_SHOW_PANEL_REQ, &ZQ_UIMediator::HandleMechWarriorOpenPanel},
};

const HudInsideRoutes kInsideRoutes = {
    {ZQ_GunDamPanel::SHOW_MECH_WARRIOR_FISH_PANEL, &ZQ_UIMediator::HandleMechWarriorDead},
};

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_SmallGunDamPanel>});

}  // namespace

// The data holds the bet, the total and the id of the notice, in this order. Without a stored
// notice of that id nothing is shown, so the notice has to arrive before the kill.
void ZQ_UIMediator::HandleMechWarriorDead(const Value& data) {
  REPLACEABLE(this, data);
  Log::Info("HandleMechWarriorDead=========================={}", data.ToString());
  const Value::List kill = hud_messages::Integers(data, 3);
  if (kill.empty()) return;
  const auto notice = hud_messages::TakeNotice(tableItem()->m_lisMechWarriorNotices, &MechWarriorNoticeDef::iMainId,
                                               kill[2].As<int>(), "no MechWarrior dead info!");
  if (!notice) return;
  const int64_t bet = kill[0].As<int64_t>(), total = kill[1].As<int64_t>();
  if (IsOwnSeat(notice->cPos)) {
    // The total comes before the bet here, but behind the notice the order is bet, total, as
    // AddNotice takes them.
    hand_over::ToPanel(*this, total, bet, zq_GunDamPanel(), *notice, bet, total);
  } else if (HasGun(notice->cPos)) {
    zq_smallGunDamPanel()->ShowSmallGunDamFish(*notice, bet, total);
  }
}

void ZQ_UIMediator::HandleMechWarriorOpenPanel(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto show = RecordReader(pMsg).ReadWhole<MechWarriorNoticeDef>();
  if (!show) return;
  Log::Info("HandleMechWarriorOpenPanel->{}->{}->{}", show->cPos, show->iTotalBet, show->iMainId);
  if (PlayerAt(show->cPos)) zq_smallGunDamPanel()->OpenPanelSmallGunDamFish(*show);
}
