// What a fishing room tells a player who has just been admitted.

#include "localserver/room/session/RoomHandlers.h"
#include "localserver/room/session/Session.h"
#include "net/records/room/MainSocketRecords.h"
#include "net/records/room/WeaponRecords.h"
#include "net/records/room/ZQ_GameMsgType.h"

namespace localserver {

namespace {

// The parts of the account data share one message type; the child type in the head tells them
// apart.
template <class... Parts>
void SendAccountData(Player& player, uint8_t child, const Parts&... parts) {
  player.Send(ZQ_GameMsgType::RADIUS_FISH_MAIN_INFO_RES,
              FishMainInfoResDef{.iUserID = player.account.id, .cChildTypeMsg = child}, parts...);
}

void SendProps(Player& player) {
  const std::vector<PropInfoDef> props = PropRecords(player.account);
  const UserPropInfoResDef head{.iNum = static_cast<uint32_t>(props.size()),
                                .iUserID = static_cast<uint32_t>(player.account.id)};
  player.Send(FactoryMessage::USER_PROPINFO_RES_MSG, head, props);
}

void SendWeapons(Player& player) {
  const std::vector<UserWeapon> weapons = WeaponRecords(player.account);
  SendAccountData(player, ZQ_GameMsgType::GET_USER_WEAPON_RES, UserWeaponRes{static_cast<int32_t>(weapons.size())},
                  weapons);
}

}  // namespace

// The order matters: hooks for `authenticated` are promised to run before the account data, so
// they are raised ahead of the props and weapons.
void SendRoomEntry(Player& player) {
  // One fish port serves all tables of the room. It is the main port plus 2, so a main port of
  // 7001 gives 7003.
  player.Send(ZQ_GameMsgType::SERVER_UDP_INFO_RES_MSG,
              ServerUdpInfoRes{.iUdpMainPort = player.room.FishPort(), .iMaxTableForOnePort = Room::kTables});
  player.Send(ZQ_GameMsgType::SERVER_EXTRA_INFO_MSG, ServerExtraInfoResDef{.iGameRoomType = player.room.type});
  RoomHooks::Raise(&RoomHooks::Row::authenticated, player);
  SendProps(player);
  SendWeapons(player);
  // This record goes out with its default values; nothing is filled in from the account.
  SendAccountData(player, ZQ_GameMsgType::GET_USER_EXTRA_INFO_RES, UserGameExtraInfoDef{});
}

std::vector<PropInfoDef> PropRecords(const Account& account) {
  std::vector<PropInfoDef> records;
  // Nothing is filtered here: a prop with a count of 0 or a past expiry is listed as well.
  for (const auto& [id, prop] : account.props) records.push_back({id, prop.count, prop.expiresAt, prop.used});
  return records;
}

// Clients take whatever is marked as used for the seat's gun. They learn of its wings with the seat's other data.
std::vector<UserWeapon> WeaponRecords(const Account& account) {
  std::vector<UserWeapon> records;
  for (const Weapon& weapon : account.weapons) {
    // An equipped gun gets cPropUsed 1, but equipped wings get 0. An expiresAt of 0 gives
    // cHaveType 0, and any other time gives 1. The prop id and level are narrowed to 16 bits, so
    // they must not exceed 32767.
    records.push_back({.iUWID = static_cast<uint32_t>(weapon.id),
                       .iUWType = weapon.kind,
                       .iLastTime = weapon.expiresAt,
                       .sPropID = static_cast<int16_t>(weapon.propId),
                       .sLevel = static_cast<int16_t>(weapon.level),
                       .cPropUsed = weapon.equipped && weapon.kind == Weapon::kGun,
                       .cHaveType = weapon.expiresAt != 0,
                       .cFuncFlag = weapon.featureOn});
  }
  return records;
}

}  // namespace localserver
