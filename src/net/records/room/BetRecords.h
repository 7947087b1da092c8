#pragma once

#include "net/Wire.h"

// Bets and their unlocking.

// Type 96, both: bet change of ordinary rooms; the reply carries the seat's new bet.
struct ChangeBetReq {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint32_t cBetValue = 0;  // requested bet; in the reply the seat's new bet, 0 = refused
};
WIRE_SIZE(ChangeBetReq, 8);

// Type 132, both: bet change of power rooms.
struct ChangePetBetReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPosAndErr = 0;  // the seat, and the result of the reply: 0 = accepted
  uint8_t cChangeBet = 0;  // index of the power-room bet in the seat's bet list
  uint8_t cNextOrPre = 0;
  int32_t iPetBet = 0;

  static uint8_t PackSeatAndResult(int seat, int result = 0) { return seat << 4 | result; }
  int Seat() const { return cPosAndErr >> 4; }
  int Outcome() const { return cPosAndErr & 0xF; }
};
WIRE_SIZE(ChangePetBetReqDef, 8);

// Type 44, to server: unlock the next bet level with gems.
struct NextUnlockBetReq {
  uint8_t cMsgType = 0;
};
WIRE_SIZE(NextUnlockBetReq, 1);

// Type 45, from server.
struct NextUnlockBetRes {
  enum Result : uint8_t { kUnlocked = 0, kCannotUnlock = 1, kNothingToUnlock = 2 };

  uint8_t cMsgType = 0;
  uint8_t cResult = 0;
  uint8_t cPos = 0;
  uint16_t usCurBetRedGemNum = 0;   // gems paid for the unlock
  uint16_t uiNextBetRedGemNum = 0;  // gems needed for the following unlock
  uint32_t uiCurBetAwardGold = 0;   // gold awarded for this unlock
  uint32_t uiNextBetAwardGold = 0;  // gold awarded for the following unlock
  uint32_t usCurBetValue = 0;       // newly unlocked maximum bet
  uint32_t usNextBetValue = 0;      // the following maximum bet
};
WIRE_SIZE(NextUnlockBetRes, 24);

// Union sub-type 61, to server.
struct SyncGunBetReq {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 61;
  uint8_t cPos = 0;
  uint8_t cType = 0;
};
WIRE_SIZE(SyncGunBetReq, 4);

// Union sub-type 61, from server.
struct SyncGunBetRes {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 61;
  uint8_t cPos = 0;
  uint8_t cType = 0;
  int32_t uiMaxGunBet = 0;  // the seat's maximum bet as the server holds it
};
WIRE_SIZE(SyncGunBetRes, 8);
