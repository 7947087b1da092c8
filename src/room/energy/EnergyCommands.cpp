/*
 * Keeps the room's player models in step with what the server says about energy. The two route
 * tables at the end send each message to a method of `EnergyCommands`, which finds the player by
 * seat, changes the model and, where it matters, tells the seat panels or the forge panel.
 * Charging turns a prop into energy, and exchanging goes the other way.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "models/room/Me.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/EnergyRecords.h"
#include "net/records/room/PropRecords.h"
#include "room/hud/seat/SeatGains.h"
#include "room/hud/seat/SeatPanels.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "trade/forge/ZQ_CloakForgePanel.h"
#include "ui/dialogs/ShowAlert.h"

using namespace room_net;

namespace {

// The values are compared with `cResult` as it arrives, so their order is part of the protocol. A
// result past the last one is passed over in silence.
enum ExchangeResult { EXCHANGED, WRONG_PROP, TOO_LITTLE_ENERGY, TOO_MANY_PROPS };

struct EnergyCommands : RoomModels {
  // A newcomer learns of all seats; the others only of the newcomer.
  void EnergyTold(const PetEnergyInfoNoticeDef& notice) {
    // If the own seat is 2, a notice with `cNewPos` 2 fills in every seat, while one with
    // `cNewPos` 0 touches seat 0 alone.
    if (!IsOwnSeat(notice.cNewPos)) return TakeEnergy(notice, notice.cNewPos);
    for (int seat = 0; seat < ZQ_GameTableItem::kSeats; ++seat) TakeEnergy(notice, seat);
  }

  void TakeEnergy(const PetEnergyInfoNoticeDef& notice, int seat) {
    const auto player = PlayerAt(seat);
    if (!player) return;
    player->m_iEnergy = Joined(notice.iPetMoneyHigh[seat], notice.iPetMoneyLow[seat]);
    // Bets come as indexes and are kept as amounts. The panels below are given the model's values,
    // so they have to be told after these assignments.
    player->m_iPetBet = player->GetPetBetByIndex(notice.cPetCurBet[seat]);
    player->m_iPetMinBet = player->GetPetBetByIndex(notice.cPetMinBet[seat]);
    player->m_iPetMaxBet = player->GetPetBetByIndex(notice.cPetMaxBet[seat]);
    player->ChangeEnergyGun();
    if (const auto seats = SeatPanel(); seats && !IsOwnSeat(seat))
      seats->OnChangeBet(player->m_iPetBet, player->m_iDisplayPos);
    if (const auto money = MoneyPanel()) money->RefreshMoney(player->m_iEnergy, player->m_iDisplayPos);
  }

  void BetChanged(const ChangePetBetReqDef& reply) {
    const int seat = reply.Seat();
    const auto player = PlayerAt(seat);
    // Cleared before the outcome is looked at, so that a refusal clears it as well.
    if (player) player->m_bAlreadyChangeBetReq = false;
    if (!player || reply.Outcome() != 0) return;
    player->m_iPetBet = player->GetPetBetByIndex(reply.cChangeBet);
    tableItem()->m_lastChangeBetPos = seat;
  }

  void Charged(const PetEnergyCrgeResDef& reply) {
    const auto player = PlayerAt(reply.Seat());
    if (!player || reply.Outcome() != 0) return;
    // Only the model changes here. The same message also reaches
    // `ZQ_UIMediator::HandlePowerExchangeRes`, which sees to the counters.
    player->AddEnergy(Joined(reply.iAddPetMoneyHigh, reply.iAddPetMoneyLow));
    player->UseProp(reply.sPropId, 1);
  }

  void Exchanged(const EnergyPropExchangeRes& reply) {
    // Comes before the switch so that a refusal ends the panel's exchange just as a success does.
    if (ZQ_CloakForgePanel::IsInit()) ZQ_CloakForgePanel::GetInstance()->EndExchangeInGame();
    switch (reply.cResult) {
      case EXCHANGED:
        if (!IsOwnSeat(reply.cPos)) return Log::Error("An energy exchange of seat {}", reply.cPos);
        // By the price, since the energy that the reply names knows nothing of the shots that crossed it.
        SpendMoney(room::Me(), int64_t{ZQ_PropManage::getGunSeatValue(reply.usPropID)} * reply.usPropNum);
        ZQ_CloakForgePanel::GetInstance()->HandleExchangeResInGame(reply);
        return;
      case WRONG_PROP:
        return ShowAlert("道具类型错误！");
      case TOO_LITTLE_ENERGY:
        return ShowAlert("能量不足！");
      case TOO_MANY_PROPS:
        return ShowAlert("道具数目过多！");
    }
  }
};

// Answers to a bet change and to a charge arrive under the same type as their requests, hence the
// `REQ` in the names.
const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {
    {Udp::UDP_PET_ENERGY_INFO_NOTICE, &EnergyCommands::EnergyTold},
    {Udp::UDP_CHANGE_PET_BET_REQ, &EnergyCommands::BetChanged},
    {Udp::UDP_PET_ENERGY_CRGE_REQ, &EnergyCommands::Charged},
};

const UnionRoutes kUnionRoutes = {{Main::UDP_ZQ_ENERGY_PROP_EXCHANGE_REQ, &EnergyCommands::Exchanged}};

}  // namespace
