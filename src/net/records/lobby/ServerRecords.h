#pragma once

#include "net/MsgHeads.h"

// Rooms, small games and their servers.

struct CheckIsPveTimeReqDef {
  LBMsgHeadDef msgHead;
  int32_t roomType = 0;
};
WIRE_SIZE(CheckIsPveTimeReqDef, 44);

// Reply 85.
struct CheckIsPveTimeResDef {
  int32_t iResult = 0;
  int32_t iIsInTime = 0;
  int32_t iPveStartTime = 0;
  int32_t iPveEndTime = 0;
  int32_t iMinMoney = 0;
  Unaligned<int64_t> iMoney;
  int32_t iPveRoomNum = 0;
};
WIRE_SIZE(CheckIsPveTimeResDef, 32);

struct EnterPropMatchLobbyReqDef {
  LBMsgHeadDef msgHead;
  int32_t roomType = 0;
};
WIRE_SIZE(EnterPropMatchLobbyReqDef, 44);

struct EnterPropMatchLobbyResDef {
  int32_t iResult = 0;
  int32_t iMatchType = 0;
  int32_t iTrustMac = 0;
};
WIRE_SIZE(EnterPropMatchLobbyResDef, 12);

struct GetHpInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetHpInfoReqDef, 40);

struct GetHpInfoResDef {
  int32_t iResult = 0;
  int32_t iMaxHp = 0;
  int32_t iCurHp = 0;
  int32_t iSpeed = 0;
};
WIRE_SIZE(GetHpInfoResDef, 16);

// Request 25.
struct GetRoomListInfoReqDef {
  LBMsgHeadDef msgHead;
  int32_t iGameID = 0;
  int32_t iType = 0;
};
WIRE_SIZE(GetRoomListInfoReqDef, 48);

struct OnUpdateSmallGameInfoReq {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(OnUpdateSmallGameInfoReq, 40);

// In reply 85.
struct PVERoomInfo {
  int32_t iGlsiId = 0;
  int32_t iGroupLobbyType = 0;
  int32_t iGroupLobbyIndex = 0;
  Text<20> ip;
  int32_t port = 0;
  int32_t beginTime = 0;
  int32_t endTime = 0;
  int32_t ifOpen = 0;
  int32_t curPlayerNum = 0;
};
WIRE_SIZE(PVERoomInfo, 52);

struct RecoverHpReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(RecoverHpReqDef, 40);

struct RecoverHpResDef {
  int32_t iResult = 0;
  int64_t iMoney = 0;
  int32_t iCurHp = 0;
};
WIRE_SIZE(RecoverHpResDef, 24);

// Reply 25.
struct RoomListInfoResDef {
  int32_t iResult = 0;
  int32_t iSingleServersIPNum = 0;
  int32_t iSingleRoomsNum = 0;
  int32_t iSingleRoomOnlineNum = 0;
};
WIRE_SIZE(RoomListInfoResDef, 16);

struct SignUpFastMtchReqDef {
  LBMsgHeadDef msgHead;
  int32_t iMatchType = 0;
};
WIRE_SIZE(SignUpFastMtchReqDef, 44);

struct SignUpFastMtchResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(SignUpFastMtchResDef, 4);

// In reply 25, in reply 27.
struct SingleRoomOnlineDef {
  int32_t iServerId = 0;
  int32_t iRoomTypeId = 0;
  int32_t iBegineTime = 0;
  int32_t iEndTime = 0;
  int32_t iRoomOnLineNum = 0;
  int32_t iChecked = 0;
};
WIRE_SIZE(SingleRoomOnlineDef, 24);

// In reply 25.
struct SingleRoomOnlineExtandDef {
  int32_t iServerId = 0;
  int32_t iVipLimit = 0;
  int32_t iVipSeatNum = 0;
  int32_t iEmpty1 = 0;
  int32_t iEmpty2 = 0;
  int32_t iEmpty3 = 0;
};
WIRE_SIZE(SingleRoomOnlineExtandDef, 24);

// In reply 25, in reply 27.
struct SingleRoomsDef {
  int32_t iRoomId = 0;
  Unaligned<int64_t> iMoneyLimit;
  Unaligned<int64_t> iMaxMoneyLimit;
  int32_t iChecked = 0;
  int32_t iIfFreeRoom = 0;
  int32_t iBasePoint = 0;
  std::array<int8_t, 52> szVipType{};
};
WIRE_SIZE(SingleRoomsDef, 84);

// In reply 25, in reply 27.
struct SingleServersIPDef {
  int32_t iServerId = 0;
  Text<20> szServerIp;
  int32_t iServerPort = 0;
  Text<20> szIntranetIp;
  int32_t iIntranetPort = 0;
};
WIRE_SIZE(SingleServersIPDef, 52);

// In reply 27. `szGamePackage` is also the name of the game's scene.
struct SmallGameInfo {
  int32_t iGameId = 0;
  Text<256> szGamePath;
  Text<256> szGamePackage;
  int32_t iGameState = 0;
};
WIRE_SIZE(SmallGameInfo, 520);

// In reply 27.
struct SmallGameNameInfo {
  int32_t iGameId = 0;
  Text<60> szGameName;
};
WIRE_SIZE(SmallGameNameInfo, 64);
