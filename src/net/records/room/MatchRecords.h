#pragma once

#include "net/Wire.h"

// The prize match and the free match.

// Type 56, to server: ask for the prize match's ranking.
struct MatchReq {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
};
WIRE_SIZE(MatchReq, 2);

// Type 57, from server.
struct MatchRankInfo {
  uint8_t cMsgType = 0;
  uint8_t cAppearMatchRank = 0;  // non-zero = the ranking is shown
  uint16_t usTemp = 0;
  Text<32> szPlayerNameOne;                // name of rank 1
  Text<32> szPlayerNameTwo;                // name of rank 2
  Text<32> szPlayerNameThree;              // name of rank 3
  int16_t usCurSelfRank = 0;               // own rank, below 1 = not ranked
  std::array<uint32_t, 15> uiRankPoint{};  // points of ranks 1 to 15
  Text<32> szPlayerNameChampion;           // name of the last champion
  uint32_t uiChampionPoint = 0;            // the champion's points
};
WIRE_SIZE(MatchRankInfo, 200);

// Type 58, from server.
struct MatchStatusNotice {
  enum Status : uint8_t { kWillOpen, kIsOpen, kHasClosed };

  uint8_t cMsgType = 0;
  uint8_t cStatus = 0;  // a `Status`
};
WIRE_SIZE(MatchStatusNotice, 2);

// Type 59, both.
struct MatchSignUp {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cResult = 0;     // reply: 1 = sign-up failed
  uint8_t cCostType = 0;   // 0 = paid in gold, 1 = paid in gems
  uint32_t uiCostNum = 0;  // price paid
};
WIRE_SIZE(MatchSignUp, 8);

// Type 60, from server.
struct MatchResult {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t sVipAdditionCoeff = 0;     // VIP bonus coefficient
  uint16_t sGunBetAdditionCoeff = 0;  // bet bonus coefficient
  uint16_t sGemAwardNum = 0;          // gems awarded
  uint32_t iMatchPoint = 0;           // match points scored
  uint32_t iCurRank = 0;
  uint16_t sSignupAdditionCoeff = 0;  // sign-up bonus coefficient
};
WIRE_SIZE(MatchResult, 20);

// Type 20, from server; decoded and not used.
struct QuickMatchExtraInfoNotice {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t usQuickMatchShotNum = 0;
  uint32_t uiQuickMatchPoint = 0;
};
WIRE_SIZE(QuickMatchExtraInfoNotice, 8);

// Type 74, from server.
struct UdpFreeMatchExtraInfoDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cLeftMatchNum = 0;          // matches left
  uint8_t cSignUpNum = 0;             // sign-ups
  uint16_t usFreeMatchShotNum = 0;    // free-match shots left
  uint16_t usCurFreeMatchPoint = 0;   // current free-match points
  uint16_t usRankFreeMatchPoint = 0;  // ranking points
};
WIRE_SIZE(UdpFreeMatchExtraInfoDef, 10);

// Type 75, to server.
struct UdpFreeMatchRankInfoReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
};
WIRE_SIZE(UdpFreeMatchRankInfoReqDef, 2);

// Type 76, from server.
struct UdpFreeMatchRankInfoDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cAppearMatchRank = 0;  // non-zero = the ranking is shown
  uint8_t temp = 0;
  uint16_t usSelfRank = 0;                 // own rank
  std::array<uint16_t, 17> usRankPoint{};  // points of ranks 1 to 17 (0 = empty)
  Text<32> szPlayerNameFirst;              // name of rank 1
  Text<32> szPlayerNameSecond;             // name of rank 2
  Text<32> szPlayerNameThird;              // name of rank 3
};
WIRE_SIZE(UdpFreeMatchRankInfoDef, 136);

// Type 77, from server.
struct UdpFreeMatchStatusDef {
  uint8_t cMsgType = 0;
  uint8_t cStatus = 0;  // a `MatchStatusNotice::Status`
};
WIRE_SIZE(UdpFreeMatchStatusDef, 2);

// Type 78, both.
struct UdpFreeMatchSignUpDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cResult = 0;              // reply: 0 = signed up
  uint8_t cSignUpCost = 0;          // gems paid
  uint8_t cFreeViolentCardNum = 0;  // frenzy cards granted
  uint8_t cFreeAvatarCardNum = 0;   // clone cards granted
};
WIRE_SIZE(UdpFreeMatchSignUpDef, 6);

// Type 79, from server.
struct UdpFreeMatchResultDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t usMatchPoint = 0;  // points scored
  uint16_t usMatchRank = 0;
  uint16_t usGemAwardNum = 0;          // gems awarded
  uint16_t usSignUpAdditionCoeff = 0;  // sign-up bonus in tenths
  uint16_t usFinalMatchPoint = 0;      // final points (the seat stores the highest it has seen)
};
WIRE_SIZE(UdpFreeMatchResultDef, 12);
