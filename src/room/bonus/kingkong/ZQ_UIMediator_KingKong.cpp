/*
 * Brings the end of a king kong to the right panel. The kill notice is first kept in the table's
 * list, and nothing is shown until the fish reports its death with its id. HandleKingKongShowPanel
 * then takes the notice with that id: the player's own kill opens the auction, another seat's kill
 * only a waiting mark. The price for that mark comes later in a message of its own.
 */
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/BonusGameRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/bonus/HandOver.h"
#include "room/bonus/kingkong/ZQ_KingKongPanel.h"
#include "room/bonus/kingkong/ZQ_SmallKingKongPanel.h"
#include "room/bosses/kingkong/ZQ_KingKong.h"
#include "room/hud/HudMessages.h"
#include "room/hud/HudRoutes.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

namespace {

using Type = ZQ_GameUdpMsgType;

const RoomRoutes<ZQ_GameUdpGunCommand> kModelRoutes = {
    {Type::UDP_KILL_KING_KONG_NOTICE, &ZQ_GameTableItem::m_lisKingKongNotices},
};

const HudRoutes kRoutes = {
    {Type::UDP_KING_KONG_SHOW_PANEL_REQ, &ZQ_UIMediator::HandleKingKongSmallShowPanel},
};

const HudInsideRoutes kInsideRoutes = {
    {ZQ_KingKong::SHOW_KING_KONG_PANEL, &ZQ_UIMediator::HandleKingKongShowPanel},
};

const HudHooks kHooks({.seatLeft = ForgetSeat<ZQ_SmallKingKongPanel>});

}  // namespace

void ZQ_UIMediator::HandleKingKongShowPanel(const Value& data) {
  REPLACEABLE(this, data);
  Log::Info("HandleKingKongShowPanel");
  const Value::List kill = hud_messages::Integers(data, 1);
  if (kill.empty()) return;
  // Taking the notice out of the list means that a second report of the same death finds nothing
  // to show.
  const auto notice = hud_messages::TakeNotice(tableItem()->m_lisKingKongNotices, &KillKingKongNoticeDef::iMianId,
                                               kill[0].As<int>(), "no candy kingkong dead info!");
  if (!notice) return;
  if (IsOwnSeat(notice->cPos)) {
    hand_over::ToPanel(*this, notice->iTotalBet, notice->usShotBet, KingKongPanel(), *notice);
  } else if (HasGun(notice->cPos)) {
    SmallKingKongPanel()->ShowWait(notice->cPos);
  }
}

void ZQ_UIMediator::HandleKingKongSmallShowPanel(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto show = RecordReader(pMsg).ReadWhole<KingKongShowPanelReqDef>();
  if (!show) return;
  Log::Info("HandleKingKongShowPanelReqDef{}", show->cPos);
  // The player's own seat is left out because its auction runs on the full panel, which has no
  // waiting mark to settle.
  if (!IsOwnSeat(show->cPos) && PlayerAt(show->cPos)) SmallKingKongPanel()->AddNotice(*show);
}
