#pragma once

#include "net/Wire.h"

// A seat and its player. An amount in a high and a low word is one signed 64-bit number.

// Type 98, both: the room's first request after entering, and the seat reply.
struct SelectSeatReq {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  int8_t cSelectSeat = 0;  // requested (reply: granted) seat
  int8_t cCostMoney = 0;   // request: 0; reply: -1 = refused
};
WIRE_SIZE(SelectSeatReq, 4);

// Type 19, from server: one seat's state on entering and after changes.
struct PlayerExtraInfoNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;           // server seat, 0-3 (others are ignored)
  uint16_t sBlood = 0;        // blood value
  uint32_t iGoldNumHigh = 0;  // high word of the seat's gold (not applied in power rooms)
  uint32_t iGoldNumLow = 0;
  uint32_t iUserID = 0;       // user id of the seat
  uint32_t iCurExpValue = 0;  // experience value
  uint8_t cCurExpLevel = 0;   // experience level
  uint8_t cDisplayPos = 0;    // display position of the seat
  uint8_t cOnlineGiftValue = 0;
  uint8_t cVipType = 0;           // VIP level
  uint16_t sGunSeatPropId = 0;    // equipped gun-seat prop id
  uint16_t sBloodUpperLimit = 0;  // blood maximum
  uint32_t cBetValue = 0;         // current bet (capped to the room's maximum bet)
  uint32_t iActivityScore = 0;
  uint8_t cCarvelLevel = 0;
  uint16_t usMatchPoint = 0;
  uint8_t cTemp = 0;
  uint32_t iSecondMoney = 0;  // second currency (integral points)
};
WIRE_SIZE(PlayerExtraInfoNoticeDef, 48);

// Type 22, from server: the own seat's room parameters; the last one received is stored in the global state
// (`ZQ_GlobalData.extraObj`) and read by the broadcast panel.
struct MyselfExtraRes {
  uint8_t cMsgType = 0;
  uint8_t cMoveSpeed = 0;  // movement speed
  uint16_t sTemp1 = 0;
  uint32_t usCurMaxBetValue = 0;  // the own maximum bet
  uint32_t usNextBetValue = 0;    // the next maximum bet to unlock
  uint16_t usFireSpeed = 0;       // minimum interval between shots, ms
  uint16_t sTemp = 0;
  uint8_t cShotMoveMaxSpeed = 0;  // bullet speed limit
  uint8_t cShotHitFrameAddSpeed = 0;
  uint8_t cShotMaxNum = 0;       // maximum live shots per seat
  uint8_t cCanReliefCount = 0;   // reliefs left
  uint32_t uiNextBetRedGem = 0;  // gems for the next unlock
  uint32_t uiLockFishGold = 0;
  uint32_t uiCurPower = 0;               // current power
  uint32_t uiPowerMax = 0;               // power maximum
  uint8_t cBuyFrenzySecondMoney = 0;     // price of frenzy time
  uint8_t cBuyShoutSecondMoney = 0;      // price of shout time
  uint8_t cPhoneAwardStepNeedCatch = 0;  // award fish needed for the next award step
  uint8_t cPhoneAwardStepCatched = 0;    // award fish caught
  uint32_t uiPhoneAwardPool = 0;         // award pool gold
  uint32_t uiNextBetAwardGold = 0;       // gold for the next unlock
  // Total top-up in hundredths (the top-up count used elsewhere is this value / 100).
  uint32_t uiTotalInfullNum = 0;
  uint32_t uiMatchLeftShotNum = 0;  // match shots left
  uint32_t uiMatchCurPoint = 0;
  uint32_t uiMatchSignupCount = 0;  // match sign-ups
  uint32_t uiMaxMatchPoint = 0;     // best match point
  uint32_t uiCurWeekMatchPoint = 0;
  uint8_t cNewTaskStep = 0;  // whether a newcomer task runs, and its step
  uint8_t cTemp = 0;
  uint16_t sAllNum = 0;            // shots fired in all
  uint8_t cNewTaskBeginMonth = 0;  // newcomer task period: first month
  uint8_t cNewTaskBeginDay = 0;    // first day
  uint8_t cNewTaskEndMonth = 0;    // last month
  uint8_t cNewTaskEndDay = 0;      // last day
  uint8_t cRoleId = 0;
  uint8_t cSkinId = 0;
  uint16_t sBullGunRate = 0;
  uint16_t sBullGunBet = 0;         // minimum bet for an own-win broadcast
  uint16_t sBullWinValueTimes = 0;  // minimum win multiple for an own-win broadcast
  uint32_t iMinNoticeValue = 0;     // minimum value for a broadcast

  bool HasNewTask() const { return cNewTaskStep >> 7 != 0; }
  int NewTaskStep() const { return cNewTaskStep & 0x7F; }
};
WIRE_SIZE(MyselfExtraRes, 92);

// Type 42, both: sent with all fields but the type 0 after each heartbeat; the reply reports the seat's level and
// experience with the level-up presents.
struct CurrentPlayerLevel {
  uint8_t cMsgType = 0;
  uint8_t cPlayerPos = 0;
  uint16_t iPlayerLevel = 0;  // new player level
  // Level-up present ids: 1 = gems, 0 = gold, other = a prop id (an entry counts only when its count is non-zero).
  std::array<uint16_t, 4> sPresentPropID{};
  std::array<uint16_t, 4> sPresentPropNum{};
  int32_t iPlayerExp = 0;  // experience value
};
WIRE_SIZE(CurrentPlayerLevel, 24);

// Type 30, both.
struct PlayerExpressionReqDef {
  static constexpr int kExpressions = 9;

  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cExpressionIndex = 0;  // from 1
};
WIRE_SIZE(PlayerExpressionReqDef, 3);

// Type 119, to server.
struct NewChatInfo {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cChatId = 0;  // quick-chat id
};
WIRE_SIZE(NewChatInfo, 3);

// Type 69, to server: ask for relief gold.
struct ReliefReq {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
};
WIRE_SIZE(ReliefReq, 2);

// Type 70, from server.
struct ReliefRes {
  enum Result : uint8_t { kGranted = 2, kNotEntitled = 5 };

  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cReliefType = 0;  // a `Result`
  uint32_t uiAddMoney = 0;  // gold granted
  int32_t iNowMoney = 0;    // the seat's gold afterwards
};
WIRE_SIZE(ReliefRes, 12);

// Type 17, to server: the own gold ran out.
struct BrokeReq {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
};
WIRE_SIZE(BrokeReq, 2);

// Type 17, from server.
struct BrokeRes {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cResult = 0;  // 0 = accepted
  uint8_t cTmp = 0;
  int32_t iMoney = 0;  // the seat's gold afterwards
};
WIRE_SIZE(BrokeRes, 8);

// Type 65, to server.
struct ForceAccountReq {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
};
WIRE_SIZE(ForceAccountReq, 2);

// Type 66, to server: a top-up was cancelled.
struct InfullCancelNotice {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
};
WIRE_SIZE(InfullCancelNotice, 2);
