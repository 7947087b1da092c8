/*
 * Carries energy messages to the room's interface: shots and charges move the counters of the
 * seats, and the own exchange goes to its panel. The route table sends shot echoes to `Energy` and
 * the rest to methods of `ZQ_UIMediator`. The models are not written here.
 */
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/XConvert.h"
#include "net/records/room/EnergyRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/energy/ZQ_PowerExchangePanel.h"
#include "room/hud/HudRoutes.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"

namespace {

using Type = ZQ_GameUdpMsgType;

struct Energy : HudHandler {
  void PetShotEchoed() {
    const LogicShotInfo& shot = table.m_lastBaseShot;
    const Ref<ZQ_GamePlayerNode> shooter = ui.PlayerAt(shot.iPos);
    // The own seat is left out, so an echo lowers the counters of other players only.
    if (shooter && !ui.IsOwnSeat(shot.iPos)) ui.PlayMainPanel()->ReductionMoney(shot.charge, shooter->m_iDisplayPos);
  }
};

const HudRoutes kRoutes = {
    {Type::UDP_PET_SHOT_MSG, &Energy::PetShotEchoed},
    {Type::UDP_PET_SHOT_NET_MSG, &ZQ_UIMediator::HandlePetShotNetMsg},
    {Type::UDP_PET_ENERGY_CRGE_REQ, &ZQ_UIMediator::HandlePowerExchangeRes},
};

}  // namespace

void ZQ_UIMediator::PowerRoomAdjust() {
  REPLACEABLE(this);
  AwardPoolPanel()->PowerAdjust();
  PlayMainPanel()->PowerAdjust();
}

void ZQ_UIMediator::HandlePetShotNetMsg(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  // Waits until none of the own shots exists any more, so the check is put off while one is still
  // under way.
  if (IsOwnSeat(tableItem()->m_iLastPos) && room::Me().m_iCurExistsShot < 1) room::Me().CheckBroke();
}

void ZQ_UIMediator::HandlePowerExchangeRes(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = RecordReader(pMsg).ReadWhole<PetEnergyCrgeResDef>();
  if (!reply) return;
  const int seat = reply->Seat();
  if (IsOwnSeat(seat)) {
    // The own counter has to wait for the cloak's animation, so the panel gets the whole answer.
    // Other seats have no animation here and are credited at once.
    PowerExchangePanel()->HandleExchangeRes(*reply);
  } else {
    AddMoneyOfSeat(seat, XConvert::ChangeHighAndLow(reply->iAddPetMoneyLow, reply->iAddPetMoneyHigh, false));
  }
}
