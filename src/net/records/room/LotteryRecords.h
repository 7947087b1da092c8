#pragma once

#include "net/Wire.h"

// The award-fish lottery and the server's jackpot.

// Type 48, to server: draw the award-fish lottery at a level.
struct LottReq {
  uint8_t cMsgType = 0;
  uint8_t cAwardLvl = 0;  // award level chosen
  uint16_t usUnUsed = 0;
};
WIRE_SIZE(LottReq, 4);

// Type 49, from server: why there is no draw. Only scripts read it.
struct LottRes {
  uint8_t cMsgType = 0;
  uint8_t cResult = 0;
  uint8_t cNeedCatchFishNum = 0;
  uint8_t cCatchedFishNum = 0;
};
WIRE_SIZE(LottRes, 4);

// Type 50, from server: the cards are ready.
struct LottReadyNotice {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  std::array<uint16_t, 6> usAwardID{};  // the six cards' award ids
  uint16_t usUnUsed = 0;
  std::array<uint32_t, 6> uiAwardNum{};  // their amounts
};
WIRE_SIZE(LottReadyNotice, 40);

// Type 51, both: choose a card; the reply gives the result.
struct LottChooseReq {
  uint8_t cMsgType = 0;
  uint8_t cPosResult = 0;          // request: index of the chosen card; reply: the seat, and its result (0 = done)
  uint8_t cLottResult = 0;         // reply: which of the six dealt prizes was won
  uint8_t cNeedFish = 0;           // reply: award fish needed for the next draw
  uint32_t uiCurPoolAwardNum = 0;  // reply: award pool left
  uint32_t uiPropID = 0;           // reply: prop won (gold when it is the gold id)
  uint32_t uiPropNum = 0;          // reply: amount won

  static uint8_t PackSeatAndResult(int seat, int result = 0) { return seat << 6 | result; }
  int Seat() const { return cPosResult >> 6; }
  int Outcome() const { return cPosResult & 0x3F; }
};
WIRE_SIZE(LottChooseReq, 16);

// Type 156, from server.
struct ServerJackpotInfoNotice {
  uint8_t cMsgType = 0;
  uint8_t cTemp = 0;
  uint16_t usTemp = 0;
  uint32_t uiPlayerLottNeed = 0;               // jackpot progress needed for a draw
  uint32_t uiPlayerJackPotNum = 0;             // own jackpot progress
  std::array<int64_t, 3> iJackPotMoneyNums{};  // the three jackpot amounts
};
WIRE_SIZE(ServerJackpotInfoNotice, 40);

// Type 157, to server.
struct ServerJackpotLottReq {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
};
WIRE_SIZE(ServerJackpotLottReq, 2);

// Type 157, from server.
struct ServerJackpotLottRes {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cResult = 0;                      // 0 = drawn
  uint8_t cWinType = 0;                     // 0 = a prize, 1 to 3 = a pool
  uint32_t uiServerJpNum = 0;               // own jackpot progress afterwards
  int64_t lWinMoney = 0;                    // gold won
  int64_t lJPMoney = 0;                     // jackpot amount
  std::array<int32_t, 6> iLottMoneyNums{};  // the six amounts of the wheel
};
WIRE_SIZE(ServerJackpotLottRes, 48);

// Type 158, to server.
struct ServerJackpotLottItemReq {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
};
WIRE_SIZE(ServerJackpotLottItemReq, 2);

// Type 158, from server.
struct ServerJackpotLottItemRes {
  uint8_t cMsgType = 0;
  uint8_t cTemp = 0;
  uint16_t usTemp = 0;
  std::array<int32_t, 6> iLottMoneyNums{};  // the six amounts of the wheel
};
WIRE_SIZE(ServerJackpotLottItemRes, 28);

// Type 159, to server.
struct ServerJackpotRecordReq {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
};
WIRE_SIZE(ServerJackpotRecordReq, 2);

// Type 159, from server, followed by the records.
struct ServerJackpotRecordRes {
  uint8_t cMsgType = 0;
  uint8_t cRecordNum = 0;  // number of `ServerJPRecordItem` records that follow
};
WIRE_SIZE(ServerJackpotRecordRes, 2);

// One jackpot win; list item of type 159, and the whole body of main-socket type 15.
struct ServerJPRecordItem {
  int32_t iServerID = 0;
  int32_t iUserID = 0;       // winner's user id
  int32_t iVipType = 0;      // winner's VIP level
  int32_t iJackPotType = 0;  // jackpot kind
  Text<8> szIconUrl;         // avatar reference
  Text<32> szNickName;       // winner's name
  Text<32> szRecordDate;     // date text (records are sorted by it)
  // Amount won (shown multiplied by the client bet factor `ZQ_GlobalData.CLIENT_BET`).
  int64_t lJackPotMoney = 0;
};
WIRE_SIZE(ServerJPRecordItem, 96);

// Type 163, from server.
struct PlayerJackpotUpdateNotice {
  uint8_t cMsgType = 0;
  uint8_t cTemp = 0;
  int16_t usTemp = 0;
  uint32_t uiServerJPNum = 0;  // own jackpot progress
};
WIRE_SIZE(PlayerJackpotUpdateNotice, 8);
