#pragma once

#include "localserver/room/session/Room.h"
#include "net/records/SessionRecords.h"

struct UserWeapon;

namespace localserver {

// Answers the request, and gives the new player, or null when it is refused.
Player* Authenticate(Room& room, Link& link, const AuthenReqDef& request);

// What a fishing room's client needs before it asks for a seat.
void SendRoomEntry(Player& player);

// An account's belongings as the rooms send them.
std::vector<PropInfoDef> PropRecords(const Account& account);
std::vector<UserWeapon> WeaponRecords(const Account& account);

}  // namespace localserver
