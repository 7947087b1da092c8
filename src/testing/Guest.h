#pragma once

#include "data/global/RoomTypes.h"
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
};
