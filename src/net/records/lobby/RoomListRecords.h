#pragma once

#include "net/MsgHeads.h"

// The room-list socket, which tells how full a room's tables are.

constexpr int RoomListPort(int roomPort) { return roomPort - 1; }

struct ZQ_LbRoomMsgType {
  static constexpr int CLIENT_ROOM_AUTHEN_MSG = 0xF901;
  static constexpr int CLIENT_ROOM_TABLE_MSG = 0xF902;
  static constexpr int CLIENT_ROOM_CHECK_TABLE_MSG = 0xF903;
};

struct ClientRoomAuthenMsgDef {
  MsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  Text<32> szNickName;
};
WIRE_SIZE(ClientRoomAuthenMsgDef, 44);

struct ClientRoomTableMsgDef {
  MsgHeadDef msgHeadInfo;
};
WIRE_SIZE(ClientRoomTableMsgDef, 8);

struct ClientRoomTableRes {
  static constexpr int kMostTables = 64;
  static constexpr int kSeats = 4;

  MsgHeadDef msgHeadInfo;
  std::array<uint8_t, 32> cTablePlayer{};  // the players of two tables in each byte, the first in the low four bits

  // Tables count from 0.
  int PlayersAt(int table) const { return cTablePlayer.at(table / 2) >> table % 2 * 4 & 0xF; }
  void AddPlayers(int table, int players) { cTablePlayer.at(table / 2) |= players << table % 2 * 4; }
};
WIRE_SIZE(ClientRoomTableRes, 40);

struct ClientRoomCheckTableMsgDef {
  MsgHeadDef msgHeadInfo;
  int32_t iTableNum = 0;  // from 0
};
WIRE_SIZE(ClientRoomCheckTableMsgDef, 12);

struct ClientRoomCheckTableResDef {
  MsgHeadDef msgHeadInfo;
  int32_t iPlayerCount = 0;
};
WIRE_SIZE(ClientRoomCheckTableResDef, 12);

// The same answer as some servers send it. The client reads no further than the count.
struct ClientRoomCheckTableResDef_WYV {
  MsgHeadDef msgHeadInfo;
  int32_t iPlayerCount = 0;
  int32_t iRoomId = 0;
};
WIRE_SIZE(ClientRoomCheckTableResDef_WYV, 16);

// The client never sends it: it just closes the socket.
struct ClientDisConnectDef {
  MsgHeadDef msgHeadInfo;
  Text<4> szEmpty;
};
WIRE_SIZE(ClientDisConnectDef, 12);
