#pragma once

#include <array>
#include <cstdint>
#include <string>

// One game server of a room, as the lobby puts it together from the address list and the room list.
struct FishLobbyInfoDef {
  int iServerId = 0;
  std::string szServerIp;
  int iServerPort = 0;
  std::string szIntranetIp;
  int iIntranetPort = 0;
  int iRoomId = 0;
  int64_t iMinMoneyLimit = 0;
  int64_t iMaxMoneyLimit = 0;
  int16_t sChecked = 0;  // 1: enabled
  int16_t sIfFreeRoom = 0;
  int iBasePoint = 0;
  std::array<int8_t, 50> szVipType{};
  int iBegineTime = 0;  // the opening hours
  int iEndTime = 0;
  int16_t sRoomOnLineNum = 0;
  int iVipLimit = 0;
  int iVipSeatNum = 0;

  std::string toString() const;
};
