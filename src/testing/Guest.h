#pragma once

#include "data/global/RoomTypes.h"
#include "net/records/room/HitRecords.h"
#include "net/records/room/ShotRecords.h"
#include "testing/ServerTest.h"

// A new account without a client, at the first table of a room and logged in to its fish socket. Frames run meanwhile.
struct Guest {
  TestServer::User user;
  localserver::Account& account = user.account;
  TestLink main;
  TestLink fish;
  localserver::Player& player;  // until it leaves

  Guest(TestServer& server, const std::string& name, int roomType = ROOM_CHUJI);
  // For an account that has been prepared, with a bet for a dearer room, say.
  Guest(TestServer& server, const TestServer::User& user, int roomType = ROOM_CHUJI);

  // Its main gun fires, and the net opens over those fish. No frame runs.
  void Shoot(uint16_t shot, uint32_t bet, const std::vector<UdpShotDeadFishInfoDef>& netted = {});
  void Fire(uint16_t shot, uint32_t bet);
  void Report(uint16_t shot, const std::vector<UdpShotDeadFishInfoDef>& netted);
};

// A sound one of the main gun.
UdpNewShotReqDef ShotOf(uint16_t id, uint32_t bet);
