/*
 * Lays out what a client and a room server exchange around a game: admission, sitting down,
 * readiness, leaving, kicks, notices and the delay probe. A message opens with the 8-byte
 * MsgHeadDef, and FactoryMessage holds the ids. Byte order is chosen field by field: those wrapped
 * in BigEndian have the high byte first and the plain ones are in the machine's own order, even
 * within one struct, so the wrapper is part of the format. Lists come as a counting record with
 * the entries right behind it.
 */
#pragma once

#include "net/MsgHeads.h"
#include "net/records/PropInfoDef.h"

// The session that every room server speaks beside its game's own messages.

struct FactoryMessage {
  static constexpr int TEST_NET_MSG = 0xFE01;
  static constexpr int AUTHEN_REQ_MSG = 0xFE02;
  static constexpr int AUTHEN_RES_MSG = 0xFE03;
  static constexpr int SITDOWN_REQ_MSG = 0xFE04;
  static constexpr int SITDOWN_RES_MSG = 0xFE05;
  static constexpr int READY_REQ_MSG = 0xFE06;
  static constexpr int READY_NOTICE_MSG = 0xFE07;
  static constexpr int ESCAPE_REQ_MSG = 0xFE08;
  static constexpr int ESCAPE_NOTICE_MSG = 0xFE09;
  static constexpr int LEAVE_REQ_MSG = 0xFE0A;
  static constexpr int AGAIN_LOGIN_RES_MSG = 0xFE0B;
  static constexpr int LOGIN_AGAIN_NOTICE_MSG = 0xFE0C;
  static constexpr int KICK_OUT_SERVER_MSG = 0xFE0D;
  static constexpr int PLAYER_INFO_NOTICE_MSG = 0xFE0E;
  static constexpr int SERVE_ORTHER_INFO_RES = 0xFE0F;
  static constexpr int KEEP_ALIVE_MSG = 0xFF01;
  static constexpr int GAME_BULL_NOTICE_MSG = 0xFF02;
  static constexpr int AUTHEN_REQ_RADIUS_MSG = 0xFF03;
  static constexpr int AUTHEN_RES_RADIUS_MSG = 0xFF04;
  static constexpr int UPDATE_USER_PROP_REQ_MSQ = 0xFF05;
  static constexpr int CLIENT_GET_CSERVER_LIST_MSG = 0xFF10;
  static constexpr int USER_PROPINFO_RES_MSG = 0xFB09;
};

struct AuthenReqDef {
  MsgHeadDef msgHeadInfo;
  BigEndian<int32_t> iUserID;
  uint8_t cRoomNum = 0;
  Text<32> szUserToken;
  Text<20> szIP;
  Text<8> szVersionNum;
  uint8_t cNowVerType = 0;
  uint8_t cBuffer = 0;
  uint8_t cLoginType = 0;
  uint8_t cNetFlag = 0;
  // BigEndian<int32_t> keeps an alignment of four: the byte fields end at 77, three bytes of
  // padding follow, and this starts at 80.
  BigEndian<int32_t> iServerID;
};
WIRE_SIZE(AuthenReqDef, 84);

struct PlayerInfoResExtraDef {
  BigEndian<int32_t> iUserID;
  Text<16> szNickName;
  BigEndian<int32_t> iAmount;
  // The money is split into two unsigned halves, each big-endian in itself: high 1 and low 5 make
  // 1 * 4294967296 + 5 = 4294967301. If the low half were read as signed, values from 2147483648
  // up would turn negative and spoil the sum.
  BigEndian<uint32_t> iMoneyHigh;
  BigEndian<uint32_t> iMoneyLow;
  int8_t cTableNum = 0;
  int8_t cTableNumExtra = 0;  // the seat
  BigEndian<int32_t> iWinNum;
  BigEndian<int32_t> iLostNum;
  int32_t iPunishNum = 0;
  int8_t cVipType = 0;
  int8_t cSeeTableNumExtra = 0;
  int8_t cIconNum = 0;
  int8_t cIfReady = 0;
  BigEndian<int32_t> iIntegral;  // gems
  BigEndian<int32_t> iAreaID;
  Text<20> szAreaName;
  BigEndian<int32_t> iExpTime;
  BigEndian<int32_t> iBuffA0;
  BigEndian<int32_t> iBuffA1;
  BigEndian<int32_t> iBuffA2;
  BigEndian<int32_t> iBuffB0;
  BigEndian<int32_t> iBuffB1;
  BigEndian<int32_t> iBuffB2;
  BigEndian<int32_t> iChitMoney;
  uint8_t cLoginType = 0;
  std::array<uint8_t, 32> szNickName2{};
};
WIRE_SIZE(PlayerInfoResExtraDef, 148);

struct AuthenResBaseDef {
  enum Result : uint8_t {
    kAdmitted = 0,
    kRoomIsFull = 1,
    kWrongToken = 3,
    kNoSuchUser = 4,
    kTooPoor = 5,
    kTooRich = 8,
    kHeldInAnotherRoom = 17
  };

  MsgHeadDef msgHeadInfo;
  // Holds a Result, but as a plain byte, so a number outside the enum can arrive. Zero means
  // success and is also the default, so a record that was never filled in reads as kAdmitted.
  uint8_t cResult = 0;
  Text<16> szNickName;
  uint8_t cVipType = 0;
  BigEndian<int32_t> iMinPoint;
  BigEndian<int32_t> iMaxPoint;
  int32_t iPlayNum = 0;
  BigEndian<int32_t> iBasePoint;
  BigEndian<int32_t> iMinTime;
  BigEndian<int32_t> iMaxTime;
  int32_t iServerID = 0;
  int32_t iCenterServerID = 0;
  int32_t iGameType = 0;
  BigEndian<int32_t> iServerTime;
  PlayerInfoResExtraDef PlayerInfo;
  BigEndian<int32_t> iPropMaxNum;
  BigEndian<int32_t> iIfChoiceMultiple;
  // Plain, whereas PlayerInfo.iUserID is big-endian: on a little-endian machine the number 1 is 01
  // 00 00 00 here and 00 00 00 01 there.
  int32_t iUserID = 0;
  int32_t iBuyMonthNum = 0;
  std::array<int32_t, 10> iBuyGoldNum{};
  std::array<int32_t, 10> iBuyRedGemNum{};
};
WIRE_SIZE(AuthenResBaseDef, 312);

struct SitDownReqDef {
  MsgHeadDef msgHeadInfo;
  int32_t iTableNum = 0;  // 0 is any
  int8_t cTableNumExtra = 0;
  int32_t iGMSeeUserID = 0;
  int32_t iSitType = 0;
  int32_t iBindUserID = 0;
};
WIRE_SIZE(SitDownReqDef, 28);

struct SitDownResDef {
  // Success is 1 here, not 0 as in AuthenResBaseDef, so the two results can't share a test.
  enum Result : int8_t { kNoSuchTable = 0, kSeated = 1, kNoSeatLeft = 20, kTableIsFull = 21 };

  MsgHeadDef msgHeadInfo;
  int8_t cResult = 0;
  int32_t iTableNum = 0;
  int8_t cTableNumExtra = 0;
  int8_t cRoomNum = 0;
};
WIRE_SIZE(SitDownResDef, 20);

struct ReadyReqDef {
  MsgHeadDef msgHeadInfo;
  Text<4> szEmpty;
};
WIRE_SIZE(ReadyReqDef, 12);

struct ReadyNoticeDef {
  MsgHeadDef msgHeadInfo;
  int8_t cTableNumExtra = 0;
};
WIRE_SIZE(ReadyNoticeDef, 12);

struct EscapeReqDef {
  MsgHeadDef msgHeadInfo;
  int8_t cType = 0;
};
WIRE_SIZE(EscapeReqDef, 12);

struct EscapeNoticeDef {
  MsgHeadDef msgHeadInfo;
  int8_t cTableNumExtra = 0;
  BigEndian<int32_t> iUserID;
  int8_t cType = 0;
  BigEndian<int32_t> iExpTime;
};
WIRE_SIZE(EscapeNoticeDef, 24);

struct KickOutServerDef {
  MsgHeadDef msgHeadInfo;
  int8_t cType = 0;
  uint32_t iKickUserID = 0;
  Text<16> szKickName;
};
WIRE_SIZE(KickOutServerDef, 32);

// Followed by a `PlayerInfoResExtraDef` for each player.
struct PlayerInfoNoticeDef {
  MsgHeadDef msgHeadInfo;
  // Counts the entries, which begin after two bytes of padding: 3 players make 12 + 3 * 148 = 456
  // bytes.
  uint8_t cPlayerNum = 0;
  uint8_t cIfSee = 0;
};
WIRE_SIZE(PlayerInfoNoticeDef, 12);

struct KeepAliveDef {
  MsgHeadDef msgHeadInfo;
  Text<4> szEmpty;
};
WIRE_SIZE(KeepAliveDef, 12);

// The steps of the delay probe.
struct DelayProbe {
  static constexpr int kFirst = 0;  // the server echoes it, which asks for the second
  // Lies between the two probes in number only. The second probe is 2, so its step can't be had by
  // adding one to the first.
  static constexpr int kResult = 1;
  static constexpr int kSecond = 2;
};

struct TestNetMsgDef {
  MsgHeadDef msgHeadInfo;
  int8_t cType = 0;  // a `DelayProbe`
  uint32_t iDelayTime = 0;
  int8_t cTableNumExtra = 0;
};
WIRE_SIZE(TestNetMsgDef, 20);

// Followed by a `SeverInfoDef` for each server.
struct MiddleSeverNumResDef {
  MsgHeadDef msgHeadInfo;
  int32_t iSeverNum = 0;
};
WIRE_SIZE(MiddleSeverNumResDef, 12);

struct SeverInfoDef {
  uint8_t cServerIpOne = 0;
  uint8_t cServerIpTwo = 0;
  uint8_t cServerIpThree = 0;
  uint8_t cServerIpFour = 0;
  uint16_t sServerPort = 0;
  uint16_t sIntranetServerPort = 0;
  uint8_t cIntranetServerIpOne = 0;
  uint8_t cIntranetServerIpTwo = 0;
  uint8_t cIntranetServerIpThree = 0;
  uint8_t cIntranetServerIpFour = 0;
};
WIRE_SIZE(SeverInfoDef, 12);

// Followed by a `PropInfoDef` for each prop.
struct UserPropInfoResDef {
  MsgHeadDef msgHeadInfo;
  // Each prop adds 16 bytes, so 2 props make 16 + 2 * 16 = 48.
  uint32_t iNum = 0;
  uint32_t iUserID = 0;
};
WIRE_SIZE(UserPropInfoResDef, 16);

struct BullNotice {
  MsgHeadDef msgHeadInfo;
  Text<200> szBullContent;
  uint8_t cType = 0;
  uint8_t cVipType = 0;
  uint8_t cCarvelLevel = 0;
};
WIRE_SIZE(BullNotice, 212);

// For scripts.
struct CommonRes {
  int32_t ret = 0;
  int32_t lenOfJson = 0;
  // A std::string keeps its text elsewhere in memory, so this struct has no wire size and can't be
  // filled by copying the bytes of a message over it.
  std::string jsonStr;
};
