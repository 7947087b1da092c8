// What a seat in a fishing room asks about its gun and wings once the game runs.
#include "localserver/economy/Weapons.h"
#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/Table.h"
#include "localserver/room/skills/Storm.h"
#include "net/records/room/BetRecords.h"
#include "net/records/room/WeaponRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"

namespace localserver {

namespace {

using Union = ZQ_GameMsgType;

constexpr uint8_t kDone = 0, kRefused = 1;

// Wearing no wings is told as 0.
int16_t WornWings(const Account& account) {
  const Weapon* wings = Equipped(account, Weapon::kWing);
  return wings ? wings->propId : 0;
}

void PutOnWings(Player& player, const EquipGunBaseReq& request) {
  const bool done = Equip(player.account, Weapon::kWing, request.usGunBaseID) == Equipping::kDone;
  // Built after the attempt, so it names the wings that are really worn: the new ones on success,
  // the former ones after a refusal.
  const EquipGunBaseRes reply{
      .cPos = player.seat, .cResult = done ? kDone : kRefused, .usGunBaseID = WornWings(player.account)};
  // A refusal concerns only the player who asked; a change is seen by the whole table.
  if (!done) return player.SendFish(request.cMsgType, reply);
  player.table->SendFish(request.cMsgType, reply);
  TellStormEnergy(player);
}

// After a forging, which the table's other players see too.
void TellGunBet(Player& player, const SyncGunBetReq& request) {
  // The bet comes from the account and not from the request, so a client can't announce a higher
  // one than it has.
  player.table->SendFish(
      request.cMsgType,
      SyncGunBetRes{.cPos = player.seat, .cType = request.cType, .uiMaxGunBet = player.account.gunBet});
}

void SwitchEffect(Player& player, const WeaponFuncFlagReq& request) {
  Weapon* weapon = FindWeapon(player.account, request.usWeaponID);
  // An effect can be switched only on a weapon that is owned and hasn't expired. The reply repeats
  // the requested flag in both cases, so cResult tells whether it was applied.
  const bool done = weapon && !HasExpired(weapon->expiresAt);
  if (done) weapon->featureOn = request.cFlag != 0;
  player.SendFish(request.cMsgType,
                  WeaponFuncFlagRes{.cPos = player.seat, .cResult = done ? kDone : kRefused, .cFlag = request.cFlag});
}

const UnionHandlers kHandlers = {
    {Union::UDP_ZQ_EQUIP_GUNBASE_REQ, PutOnWings},
    {Union::UDP_ZQ_SYNC_GUNBET_REQ, TellGunBet},
    {Union::UDP_ZQ_WEAPON_FUNC_FLAG_REQ, SwitchEffect},
};

}  // namespace

}  // namespace localserver
