// What a fishing room tells a player who has bought something there. Lobby and room share the account, so there is
// nothing to fetch or to settle first.
#include "data/rules/SyncedProps.h"
#include "localserver/economy/Recharge.h"
#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/Session.h"
#include "localserver/room/session/Table.h"
#include "net/records/room/MainSocketRecords.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/WeaponRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"

namespace localserver {

namespace {

// To the whole table, whose counters follow. The weapons are listed even unasked,
// since any purchase may bring the gun of a VIP level.
void TellAccount(Player& player) {
  if (!player.table) return;
  const Account& account = player.account;
  const std::vector<UserWeapon> weapons = WeaponRecords(account);
  player.table->Send(ZQ_GameMsgType::RADIUS_FISH_MAIN_INFO_RES,
                     FishMainInfoResDef{.iUserID = account.id, .cChildTypeMsg = ZQ_GameMsgType::ASK_ACCOUNT_INFO_RES},
                     AskAccountInfoRes{.cPos = player.seat,
                                       .cVipType = static_cast<uint8_t>(VipLevel(account)),
                                       .uiMoneyHigh = static_cast<uint32_t>(account.gold >> 32),
                                       .uiMoneyLow = static_cast<uint32_t>(account.gold),
                                       .uiRedGem = static_cast<uint32_t>(account.gems),
                                       .uiServerTotalInfullNum = static_cast<uint32_t>(account.rechargeTotal),
                                       .iEquipmentNum = static_cast<uint32_t>(weapons.size()),
                                       .iQuibPoint = static_cast<uint32_t>(account.points)},
                     weapons);
}

// No purchase unlocks a bet, so the reply names none.
void TellProps(Player& player) {
  SyncPropInfoRes reply;
  std::ranges::transform(rules::kSyncedProps, reply.propNums.begin(),
                         [&](int id) { return player.account.PropCount(id); });
  player.Send(ZQ_GameMsgType::SYN_PROP_INFO_RES, reply);
}

void ConfirmStored(Player& player, const SyncRedisReq& request) {
  if (request.cType != request.kProps && request.cType != request.kWeaponUnlocks) return;
  player.SendFish(request.cMsgType, SyncRedisRes{.cPos = player.seat, .cType = request.cType});
}

void Ignore(Player&) {}

const RoomHandlers kRoomHandlers = {
    {ZQ_GameMsgType::ASK_ACCOUNT_INFO_REQ, TellAccount},
    {ZQ_GameMsgType::SYN_PROP_INFO_REQ, TellProps},
};
const FishHandlers kFishHandlers = {
    {ZQ_GameUdpMsgType::UDP_FORCEACCOUNT_REQ, Ignore},
    {ZQ_GameUdpMsgType::UDP_INFULL_CANCEL_NOTICE, Ignore},
};
const UnionHandlers kUnionHandlers = {{SyncRedisReq().cSubMsgType, ConfirmStored}};

}  // namespace

}  // namespace localserver
