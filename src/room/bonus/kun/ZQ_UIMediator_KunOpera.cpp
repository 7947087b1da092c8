/*
 * Passes each opera kill to the panel that shows it. The kill notice waits in the table's list
 * until one of two triggers asks for it by the fish's id: the death of the fish on this client, or
 * the message that another client's game has opened. Both end in HandOver, which queues the result
 * on the full panel for the player's own seat and on the small one for the others.
 */
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/bonus/BonusEndings.h"
#include "room/bonus/kun/ZQ_KunOperaPanel.h"
#include "room/bonus/kun/ZQ_SmallKunOperaPanel.h"
#include "room/hud/HudMessages.h"
#include "room/hud/HudRoutes.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

namespace {

using Type = ZQ_GameUdpMsgType;

const RoomRoutes<ZQ_GameUdpGunCommand> kModelRoutes = {
    {Type::UDP_KILL_KUN_OPREA_NOTICE, &ZQ_GameTableItem::m_lisKunOperaNotices},
};

const HudRoutes kRoutes = {
    {Type::UDP_KUN_SHOW_PANEL_REQ, &ZQ_UIMediator::HandleKunOpreaSmallShowPanel},
};

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_SmallKunOperaPanel>, .holdsSmallShows = IsUp<ZQ_SmallKunOperaPanel>});

void HandOver(ZQ_UIMediator& ui, const KillKunOperaNoticeDef& notice, int shotBet) {
  if (ui.IsOwnSeat(notice.cPos)) {
    const Ref<ZQ_KunOperaPanel> panel = ui.KunOperaPanel();
    // Without a panel there is no game to pay at its end, so the prize is paid at once.
    if (!panel) return bonus_endings::PayInCoins(notice.iTotalBet, shotBet, 0);
    panel->AddNotice(notice, shotBet);
    ui.AddSpeFishPanel(notice.cPos, panel);
    ui.HandleCheckWaitPanelTime(ZQ_UIMediator::kSecondsOfDying);
  } else if (!ZQ_GameTableItem::IsRoomSeat(notice.cPos)) {
    // A kill from an impossible seat or from a player who has left is logged and dropped, as there
    // is no place to show it.
    Log::Warning("===============error===============, pos error! {}", notice.cPos);
  } else if (!ui.PlayerAt(notice.cPos)) {
    Log::Warning("===============error===============, player has leave");
  } else {
    const Ref<ZQ_SmallKunOperaPanel> panel = ui.SmallKunOperaPanel();
    panel->AddNotice(notice, shotBet);
    ui.AddSmallSpeFishPanel(notice.cPos, panel);
    ui.HandleCheckWaitSmallPanelTime(ZQ_UIMediator::kSecondsOfDying);
  }
}

}  // namespace

void ZQ_UIMediator::HandleKunOperaDead(const Value& data) {
  REPLACEABLE(this, data);
  const Value::List kill = hud_messages::Integers(data, 1);
  if (kill.empty()) return;
  const auto notice = hud_messages::TakeNotice(tableItem()->m_lisKunOperaNotices, &KillKunOperaNoticeDef::iMianId,
                                               kill[0].As<int>(), "no kun opera dead info!");
  // Here the shot's bet comes from the kill notice itself, while the other handler takes it from
  // its own message.
  if (notice) HandOver(*this, *notice, notice->usShotBet);
}

// Either this message or the fish's own death comes first, and takes the kill notice.
void ZQ_UIMediator::HandleKunOpreaSmallShowPanel(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto show = RecordReader(pMsg).ReadWhole<KunShowPanelReqDef>();
  if (!show) return;
  Log::Info("HandleKunOpreaSmallShowPanel{}", show->cPos);
  // Finding no notice is normal here, so no text is given for it: the death may have taken it
  // already. As the notice leaves the list with whoever comes first, the kill isn't shown or paid
  // twice.
  const auto notice = hud_messages::TakeNotice(tableItem()->m_lisKunOperaNotices, &KillKunOperaNoticeDef::iMianId,
                                               show->iMianId, nullptr);
  if (notice) HandOver(*this, *notice, show->usShotBet);
}
