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

// Type 2, from server; followed by the fish list.
struct UdpLoginResDef {
  uint8_t cMsgType = 0;
  uint8_t cResutAndTGID = 0;  // bits 0-1: non-zero = login accepted; bits 2-7: tollgate id
  // Bits 0-5: number of fish records that follow; bits 6-15: total message length in bytes.
  uint16_t cFishNumDataLen = 0;
  uint16_t cTGSwatchAndLineup = 0;  // low byte: random swatch id; high byte: lineup id
  uint16_t iTGNowFrameIndex = 0;    // server frame index of the running tollgate (50 ms steps)
  uint32_t iAutoPickLeftTime = 0;
};
WIRE_SIZE(UdpLoginResDef, 12);

// List item of type 2, one per fish of the running tollgate.
struct UdpFishInTollGateDef {
  uint32_t iMainIDAndFishKind = 0;  // bit 0: 1 = formation (group) fish; bits 1-31: fish main id
  uint32_t iMultiFishFlag = 0;      // multi-fish flag word, passed to the fish creation record
  // Bits 0-14: creation frame; bits 15-30: track id; bit 31: cycling track.
  uint32_t iTrackAndExtra = 0;
  // Low 16 bits: fish type in server numbering; high 16 bits: formation script id (used when bit 0 of
  // `iMainIDAndFishKind` is 1, the fish type then being 100).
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

// Type 8, from server: the tollgate changes.
struct UdpTollGateNoticeDef {
  uint8_t cMsgType = 0;
  // Bits 0-1: non-zero = the new tollgate starts at once (normal screen, frame index 0), zero = all fish leave first;
  // bits 2-7: tollgate id.
  uint8_t cShowEffect = 0;
  uint16_t cTGSwatchAndLineup = 0;  // low byte: random swatch id; high byte: lineup id
};
WIRE_SIZE(UdpTollGateNoticeDef, 4);

// Type 26, from server.
struct KickOutFishServerDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cType = 0;  // kick-out reason
};
WIRE_SIZE(KickOutFishServerDef, 3);
