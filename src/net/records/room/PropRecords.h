#pragma once

#include "net/Wire.h"

// Props and skills.

// Types 24 (props) and 80 (support weapons), both.
struct UsePropReq {
  enum Result : uint8_t { kUsed = 0, kNotInThisRoom = 1, kNoneHeld = 3 };

  uint8_t cMsgType = 0;
  uint8_t cPosResult = 0;  // the seat, and the result of the reply
  uint16_t iPropID = 0;
  int16_t sExtraDataA = 0;  // first extra value (support weapons: aim data)
  int16_t sExtraDataB = 0;  // second extra value
  int32_t iExtraDataC = 0;  // count to use, when more than one

  static uint8_t PackSeatAndResult(int seat, Result result = kUsed) { return seat << 4 | result; }
  int Seat() const { return cPosResult >> 4; }
  int Outcome() const { return cPosResult & 0xF; }
};
WIRE_SIZE(UsePropReq, 12);

// Type 99, both: use the fish-release prop.
struct RealseFishReq {
  enum Result : uint8_t { kReleased = 0, kNoGourd = 1, kTollGateEndsSoon = 2, kSeaIsFull = 4 };

  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cErrorType = 0;  // the `Result` of the reply
  uint8_t cUseType = 0;
  uint16_t usUseID = 0;     // prop id (364, the fish-release prop)
  uint8_t cThrowPoint = 0;  // reply: index of the throw point where the released fish appear
};
WIRE_SIZE(RealseFishReq, 8);

// Type 100, both.
struct BuyPropReq {
  enum Result : uint8_t { kBought = 0, kNotForSale = 1, kTooFewGems = 2, kTooManyHeld = 3, kOwnedAlready = 4 };

  uint8_t cMsgType = 0;
  uint8_t cErrorType = 0;  // the `Result` of the reply
  uint8_t cPos = 0;
  uint8_t usBuyPropNum = 0;  // number bought (the shop's group size)
  uint16_t usBuyPropID = 0;
  uint16_t usCostMoney = 0;  // gems paid
};
WIRE_SIZE(BuyPropReq, 8);

// Type 37, to server.
struct UseSkillReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cSkillId = 0;
  uint8_t cIfExtraShotInfo = 0;
  uint8_t cSkillExtra = 0;  // skill parameter
};
WIRE_SIZE(UseSkillReqDef, 5);

// Type 38, from server.
struct UseSkillNoticeDef {
  enum Result : uint8_t { kUsed = 0x10, kRefused = 0x20 };

  uint8_t cMsgType = 0;
  uint8_t cMsgInfo = 0;  // a `Result` in the high four bits
  uint8_t cPos = 0;
  uint8_t SkillId = 0;
  uint16_t usCostPropID = 0;  // prop paid for the skill (1 = gems)
  uint8_t cSkillExtra = 0;    // skill parameter

  // Its cost is taken then.
  bool WasUsed() const { return (cMsgInfo & 0xF0) == kUsed; }
};
WIRE_SIZE(UseSkillNoticeDef, 8);

// Type 73, from server.
struct UseSkillPropFailMsg {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cTemp = 0;
  uint8_t cFailReason = 0;  // failure reason, 1-based index into the panel's failure texts
  int32_t iPropNum = 0;
  int32_t iPropID = 0;
};
WIRE_SIZE(UseSkillPropFailMsg, 12);

// Union sub-type 64, to server.
struct SyncPropReq {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 64;
  uint8_t cPos = 0;
  uint8_t cTmp = 0;
  std::array<int32_t, 5> iPropID{};  // up to 5 prop ids to refresh (0 = empty)
};
WIRE_SIZE(SyncPropReq, 24);

// Union sub-type 64, from server.
struct SyncPropRes {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 64;
  uint8_t cPos = 0;
  uint8_t cTmp = 0;
  std::array<int32_t, 5> iPropID{};  // 5 prop ids (0 = empty slot)
  std::array<int32_t, 5> iPropNum{};
  std::array<int32_t, 5> iLastTime{};  // their expiry times
  std::array<int32_t, 5> iPropUsed{};  // their in-use flags
};
WIRE_SIZE(SyncPropRes, 84);

// Union sub-type 63, to server: buy a prop with energy.
struct EnergyPropExchangeReq {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 63;
  uint8_t cPos = 0;
  uint8_t cType = 0;
  int16_t usPropID = 0;  // prop to obtain
  int16_t usPropNum = 0;
};
WIRE_SIZE(EnergyPropExchangeReq, 8);

// Union sub-type 63, from server.
struct EnergyPropExchangeRes {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 63;
  uint8_t cPos = 0;
  uint8_t cResult = 0;    // 0 = done; 1 wrong prop kind; 2 not enough energy; 3 too many props
  int16_t usPropID = 0;   // prop obtained
  int16_t usPropNum = 0;  // count obtained
  int32_t uiEnergy = 0;   // energy left
};
WIRE_SIZE(EnergyPropExchangeRes, 12);

// Union sub-type 62, to server: fetch a stored record.
struct SyncRedisReq {
  enum Type : uint8_t { kProps = 1, kWeaponLevels = 3, kWeaponUnlocks = 6 };

  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 62;
  uint8_t cPos = 0;
  uint8_t cType = 0;
  uint8_t cTmp = 0;
};
WIRE_SIZE(SyncRedisReq, 5);

// Union sub-type 62, from server.
struct SyncRedisRes {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 62;
  uint8_t cPos = 0;
  uint8_t cType = 0;  // as in the request
  // Result code, passed to the top-up panel for the own seat; 0 for other seats' records.
  uint8_t cResult = 0;
  Text<2048> cStringResponse;  // JSON text of the stored record
};
WIRE_SIZE(SyncRedisRes, 2053);
