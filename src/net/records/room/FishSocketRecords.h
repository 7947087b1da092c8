#pragma once

#include "net/Wire.h"

// Logging in to a table's fish socket, its heartbeat, and the change of tollgates. Frames are 50 ms steps.

// A fish message's first byte, for scripts.
struct UdpMsgHeadDef {
  uint8_t cMsgType = 0;
};
WIRE_SIZE(UdpMsgHeadDef, 1);

// Type 1, to server; sent by the fish-socket login command once the socket is connected.
struct UdpLoginReqDef {
  uint8_t cMsgType = 0;
  uint8_t cIsRoomCreater = 0;    // always 0
  uint8_t cIsUsePropTicket = 0;  // prop-match kind of the session (`ZQ_GlobalData.propMatchType`)
  uint8_t cPropMatchBetNum = 0;  // prop-match bet (`ZQ_GlobalData.propMatchBet`)
  int32_t iUserID = 0;           // own user id
  Text<20> szUserToken;          // the room session's user token (its first 20 bytes, NUL-padded)
  int32_t iTableID = 0;          // table number minus 1
};
WIRE_SIZE(UdpLoginReqDef, 32);

// Type 2, from server; followed by the fish list. `TollGateBits` and `FishListSize` unpack it.
struct UdpLoginResDef {
  uint8_t cMsgType = 0;
  uint8_t cResutAndTGID = 0;
  uint16_t cFishNumDataLen = 0;
  uint16_t cTGSwatchAndLineup = 0;
  uint16_t iTGNowFrameIndex = 0;  // server frame index of the running tollgate (50 ms steps)
  uint32_t iAutoPickLeftTime = 0;
};
WIRE_SIZE(UdpLoginResDef, 12);

// List item of type 2, one per fish of the running tollgate. `ListedFishBits` unpacks it.
struct UdpFishInTollGateDef {
  uint32_t iMainIDAndFishKind = 0;
  uint32_t iMultiFishFlag = 0;
  uint32_t iTrackAndExtra = 0;
  uint32_t iScriptAndFishType = 0;
};
WIRE_SIZE(UdpFishInTollGateDef, 16);

// Type 3, from server.
struct UdpHeartBeatNoticeDef {
  uint8_t cMsgType = 0;
  uint16_t iFrameInServer = 0;  // server frame index of the running tollgate
  uint8_t cLockStatus = 0;      // 1 = the seat's lock state is on
};
WIRE_SIZE(UdpHeartBeatNoticeDef, 6);

// Type 8, from server: the tollgate changes. `TollGateBits` unpacks it.
struct UdpTollGateNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cShowEffect = 0;
  uint16_t cTGSwatchAndLineup = 0;
};
WIRE_SIZE(UdpTollGateNoticeDef, 4);

// Type 26, from server.
struct KickOutFishServerDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cType = 0;  // kick-out reason
};
WIRE_SIZE(KickOutFishServerDef, 3);
