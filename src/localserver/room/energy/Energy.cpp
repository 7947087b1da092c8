// What the power rooms have besides their shots: bets by their index, and the exchange of props for energy and back.

#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/rules/Limits.h"
#include "data/rules/PowerRooms.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/session/Room.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/EnergyRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"

namespace localserver {

namespace {

using rules::kPowerBets;
using rules::kPropsForEnergy;

// The number goes into the answer as `cResult`, so the order must stay.
enum Purchase : uint8_t { kBought, kWrongProp, kTooLittleEnergy, kTooManyHeld };

// The records carry an amount as two halves of 32 bits: 5'000'000'000 is sent as 1 and
// 705'032'704.
uint32_t HighHalf(int64_t amount) { return amount >> 32; }
uint32_t LowHalf(int64_t amount) { return amount; }

// Of the highest step that isn't above it.
uint8_t IndexOf(int bet) {
  // If the steps were 100, 200 and 500, a bet of 300 would find 500 as the first above it and step
  // back to index 1. A bet of 50 would give -1, which is raised to 0.
  return std::max<int>(std::ranges::upper_bound(kPowerBets, bet) - kPowerBets.begin() - 1, 0);
}

// The newcomer reads all seats out of it, and the others only the newcomer's.
void DescribeEnergy(Player& newcomer) {
  if (!PlaysForEnergy(newcomer)) return;
  const int roomType = newcomer.room.type;
  // Seats where nobody sits keep their zeros.
  PetEnergyInfoNoticeDef notice{.cNewPos = newcomer.seat};
  for (Player* player : newcomer.table->Players()) {
    const int seat = player->seat;
    notice.cPetCurBet[seat] = IndexOf(player->Get<Gunner>().bet);
    notice.cPetMinBet[seat] = IndexOf(ZQ_RoomProfiles::GetMinGunBet(roomType));
    // The lower of two limits, the player's own and the room's.
    notice.cPetMaxBet[seat] =
        IndexOf(std::min(player->Get<Gunner>().HighestBet(), ZQ_RoomProfiles::GetMaxGunBet(roomType)));
    notice.iPetMoneyHigh[seat] = HighHalf(player->account.energy);
    notice.iPetMoneyLow[seat] = LowHalf(player->account.energy);
  }
  newcomer.table->SendFish(FishMsg::UDP_PET_ENERGY_INFO_NOTICE, notice);
}

void ChangeBet(Player& player, const ChangePetBetReqDef& request) {
  constexpr int kAccepted = 0, kRefused = 1;
  Gunner& gunner = player.Get<Gunner>();
  // As an unsigned byte it can't be negative, so comparing it with the size is enough to keep it
  // inside the list.
  const uint8_t index = request.cChangeBet;
  // The order matters: the index is checked before the list is read with it.
  if (!PlaysForEnergy(player) || index >= kPowerBets.size() || !gunner.RoomOffers(kPowerBets[index])) {
    // A refusal concerns the asker alone. An accepted bet goes to the whole table, whose players
    // see it at his seat.
    return player.SendFish(
        FishMsg::UDP_CHANGE_PET_BET_REQ,
        ChangePetBetReqDef{.cPosAndErr = ChangePetBetReqDef::PackSeatAndResult(player.seat, kRefused)});
  }
  gunner.bet = kPowerBets[index];
  player.table->SendFish(FishMsg::UDP_CHANGE_PET_BET_REQ,
                         ChangePetBetReqDef{.cPosAndErr = ChangePetBetReqDef::PackSeatAndResult(player.seat, kAccepted),
                                            .cChangeBet = index,
                                            .iPetBet = gunner.bet});
}

// Swaps one prop for its worth in energy and fills in the receipt. All refusals come before
// anything is granted, so a failed exchange leaves the account as it was, and the receipt with
// just the type that was asked for.
rules::EnergyExchangeResult TurnIntoEnergy(Player& player, PetEnergyCrgeResDef& receipt) {
  // The types count from 1, so type 1 is the first prop of the list and 0 is refused.
  if (!PlaysForEnergy(player) || receipt.cType < 1 || receipt.cType > kPropsForEnergy.size())
    return rules::kNoSuchExchange;
  Account& account = player.account;
  const int propId = kPropsForEnergy[receipt.cType - 1];
  const int64_t worth = ZQ_PropManage::getGunSeatValue(propId);
  // With a limit of 1000 and a prop worth 300, an energy of 700 is accepted and 701 is not.
  // Subtracting from the limit avoids a sum that could overflow.
  if (account.energy > rules::kMostEnergyInARoom - worth) return rules::kEnergyAtItsLimit;
  // Taking the prop is also the test of whether there is one.
  if (!Take(account, propId, 1)) return rules::kNoPropToExchange;
  Grant(account, kEnergy, worth);
  receipt.sPropId = propId;
  // Read after the prop has been taken, as the energy below is read after the grant: the receipt
  // tells what is left.
  receipt.sAfterPropNum = account.PropCount(propId);
  receipt.iAddPetMoneyHigh = HighHalf(worth);
  receipt.iAddPetMoneyLow = LowHalf(worth);
  receipt.iAfterPetMoneyHigh = HighHalf(account.energy);
  receipt.iAfterPetMoneyLow = LowHalf(account.energy);
  return rules::kExchanged;
}

void ExchangeProp(Player& player, const PetEnergyCrgeReqDef& request) {
  PetEnergyCrgeResDef receipt{.cType = request.cType};
  const rules::EnergyExchangeResult result = TurnIntoEnergy(player, receipt);
  receipt.cPosAndErr = PetEnergyCrgeResDef::PackSeatAndResult(player.seat, result);
  // The others at the table hear of an exchange only if it took place.
  if (result != rules::kExchanged) return player.SendFish(FishMsg::UDP_PET_ENERGY_CRGE_REQ, receipt);
  player.table->SendFish(FishMsg::UDP_PET_ENERGY_CRGE_REQ, receipt);
}

// The way back, from energy to props. A count below 1 gets the same answer as a prop that isn't in
// the list, and so can't turn the price negative.
Purchase Buy(Player& player, int propId, int count) {
  if (!PlaysForEnergy(player) || count < 1 || !std::ranges::count(kPropsForEnergy, propId)) return kWrongProp;
  Account& account = player.account;
  // Asked before the payment, so that no energy is spent on props that the account can't hold.
  if (!HasRoomFor(account, {{propId, count}})) return kTooManyHeld;
  // Multiplied in 64 bits, since a worth of 100'000 times 30'000 pieces no longer fits into 32.
  if (!Take(account, kEnergy, int64_t{ZQ_PropManage::getGunSeatValue(propId)} * count)) return kTooLittleEnergy;
  Grant(account, propId, count);
  return kBought;
}

void BuyProp(Player& player, const EnergyPropExchangeReq& request) {
  const Purchase result = Buy(player, request.usPropID, request.usPropNum);
  // Goes to the buyer alone. After a refusal the number of props is 0, and energy beyond
  // 2'147'483'647 is shown as that, the most its field can hold.
  player.SendFish(
      ZQ_GameMsgType::UDP_ZQ_UNION_MSG,
      EnergyPropExchangeRes{.cPos = player.seat,
                            .cResult = result,
                            .usPropID = request.usPropID,
                            .usPropNum = result == kBought ? request.usPropNum : int16_t{0},
                            .uiEnergy = static_cast<int32_t>(std::min<int64_t>(player.account.energy, INT32_MAX))});
}

// An account exactly at the limit may still enter, which is the same bound that an exchange can
// reach but not pass.
const RoomRules kRules({.rooms = {ROOM_PARTY, ROOM_MACHINE}, .currency = kEnergy, .admits = [](const Account& account) {
                          return account.energy <= rules::kMostEnergyInARoom;
                        }});
const RoomHooks kHooks({.joinedGame = DescribeEnergy});
const FishHandlers kHandlers = {
    {FishMsg::UDP_CHANGE_PET_BET_REQ, ChangeBet},
    {FishMsg::UDP_PET_ENERGY_CRGE_REQ, ExchangeProp},
};
const UnionHandlers kUnionHandlers = {{ZQ_GameMsgType::UDP_ZQ_ENERGY_PROP_EXCHANGE_REQ, BuyProp}};

}  // namespace

}  // namespace localserver
