/*
 * Lays out the messages of the card games' session as structs whose fields sit at the offsets they
 * have on the wire. A message opens with the 12-byte KXMsgHeadDef, and KXFactoryMessage holds the
 * ids; records without a head, such as KXClientServerInfoDef, are pieces that travel behind one.
 * The gaps that alignment leaves belong to the format, so the order and width of fields must stay
 * as they are. The WIRE_SIZE under a struct states the total with those gaps.
 */
#pragma once

#include "net/MsgHeads.h"

// The session that every card game's server speaks. All of it is little-endian.

struct KXFactoryMessage {
  static constexpr int KEEP_ALIVE_MSG = 0xFF01;
  // 0xFF04 is a kick-out here, while FactoryMessage has the same number for AUTHEN_RES_RADIUS_MSG,
  // so an id means something only together with its session.
  static constexpr int COMMON_KICKOUT_MSG = 0xFF04;
  static constexpr int CENTER_CLIENT_GET_CSERVER_LIST_MSG = 0xFF12;
  static constexpr int COMM_BULL_MSG = 0xFF30;
  static constexpr int AUTHEN_REQ_MSG = 0xFFA0;
  static constexpr int AUTHEN_RES_MSG = 0xFFA1;
  static constexpr int AGAIN_LOGIN_RES_MSG = 0xFFA2;
  static constexpr int ACTIVITY_INFO_CLINENT_MSG = 0xFFA3;
};

struct KXCommonKeepAliveMsgDef {
  KXMsgHeadDef msgHeadInfo;
};
WIRE_SIZE(KXCommonKeepAliveMsgDef, 12);

struct KXAuthenReqDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int32_t iServerID = 0;
  Text<32> szUserToken;
  Text<12> szVersionNum;
  uint8_t cNetFlag = 0;
  uint8_t cVipType = 0;
  uint8_t cLoginType = 0;
  uint8_t cNowVerType = 0;
};
WIRE_SIZE(KXAuthenReqDef, 68);

struct KXAuthenResDef {
  KXMsgHeadDef msgHeadInfo;
  uint8_t cError = 0;
  int32_t iUserID = 0;
  int32_t iGameID = 0;
  int32_t iPlayServerID = 0;
  int32_t iCenterServerID = 0;
  Text<20> szPlayServerName;
  int32_t iServerTime = 0;
  int32_t iMinTime = 0;
  int32_t iMaxTime = 0;
  int32_t iBasePoint = 0;
  int32_t iMinPoint = 0;
  int32_t iMaxPoint = 0;
  int32_t iTableMoney = 0;
  int32_t iOnetimeMaxWin = 0;
  // The 32-bit fields end at offset 84, but a 64-bit one starts on a multiple of 8, so four bytes
  // of padding come first and this lies at 88.
  int64_t iIntoMoneyLimit = 0;
  int64_t iKickMoney = 0;
  int64_t iMaxMoneyLimit = 0;
};
WIRE_SIZE(KXAuthenResDef, 112);

struct KXCommonClientResDef {
  // Texts by which clients tell why their visit has ended. "!@" is a line break.
  static constexpr const char* kLoggedInElsewhere = "您的账号在其他地方登录，!@请重新登录";
  static constexpr const char* kSilentTooLong = "长时间没有操作游戏!@请重新进入";

  KXMsgHeadDef msgHeadInfo;
  int16_t iResult = 0;
  int16_t iFlag = 0;
  Text<128> strErrorMsg;
};
WIRE_SIZE(KXCommonClientResDef, 144);

// Followed by a `KXClientServerInfoDef` for each server.
struct KXCenterServerResDef {
  KXMsgHeadDef msgHeadInfo;
  // Counts the records behind this one: 3 servers make 16 + 3 * 16 = 64 bytes.
  int32_t iNum = 0;
};
WIRE_SIZE(KXCenterServerResDef, 16);

struct KXClientServerInfoDef {
  uint8_t cServerIpOne = 0;
  uint8_t cServerIpTwo = 0;
  uint8_t cServerIpThree = 0;
  uint8_t cServerIpFour = 0;
  // Ports take 32 bits here, unlike the 16-bit ones of SeverInfoDef, which also puts both ports
  // ahead of the second address.
  int32_t iPort = 0;
  uint8_t cIntranetServerIpOne = 0;
  uint8_t cIntranetServerIpTwo = 0;
  uint8_t cIntranetServerIpThree = 0;
  uint8_t cIntranetServerIpFour = 0;
  int32_t iPort2 = 0;
};
WIRE_SIZE(KXClientServerInfoDef, 16);

struct CommBullMsgDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iGameID = 0;
  int32_t iCommPriority = 0;
  uint8_t cCommType = 0;
  uint8_t cSubType = 0;
  Text<32> szNickName;
  uint8_t cVip = 0;
  uint8_t cBuleType = 0;
  uint8_t cBuleLv = 0;
  Text<128> szBullContent;
};
WIRE_SIZE(CommBullMsgDef, 188);

struct KXAgainLoginResBaseDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iServerTime = 0;
  int32_t iMinTime = 0;
  int32_t iMaxTime = 0;
  int32_t iBasePoint = 0;
  int32_t iMinPoint = 0;
  int32_t iMaxPoint = 0;
  int32_t iTableMoney = 0;
  int32_t iOnetimeMaxWin = 0;
  int64_t iIntoMoneyLimit = 0;
  int64_t iKickMoney = 0;
  int64_t iMaxMoneyLimit = 0;
};
WIRE_SIZE(KXAgainLoginResBaseDef, 72);

// The same fields as in KXAgainLoginResBaseDef, but with the three money limits in 32 bits instead
// of 64. That saves twelve bytes of values and four of padding, 72 - 16 = 56, so a reader must
// know which form it has before it reads past offset 44.
struct KXAgainLoginResBaseDef_WYV {
  KXMsgHeadDef msgHeadInfo;
  int32_t iServerTime = 0;
  int32_t iMinTime = 0;
  int32_t iMaxTime = 0;
  int32_t iBasePoint = 0;
  int32_t iMinPoint = 0;
  int32_t iMaxPoint = 0;
  int32_t iTableMoney = 0;
  int32_t iOnetimeMaxWin = 0;
  int32_t iIntoMoneyLimit = 0;
  int32_t iKickMoney = 0;
  int32_t iMaxMoneyLimit = 0;
};
WIRE_SIZE(KXAgainLoginResBaseDef_WYV, 56);

struct KXActivityInfoToClientMsgDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iType = 0;
  int32_t iActivityNum = 0;
};
WIRE_SIZE(KXActivityInfoToClientMsgDef, 20);

struct KXActivityMsgNoticeClientDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iType = 0;
  int32_t iGetNum = 0;
  int32_t iBuffer = 0;
  Text<64> szContent;
};
WIRE_SIZE(KXActivityMsgNoticeClientDef, 88);

// Holds three gaps: two bytes before iWinNum, three before iYinhIntergral and three at the end.
struct KXPlayerNodeDef {
  int32_t iUserID = 0;
  Text<32> szNickName;
  int32_t iAmount = 0;
  int32_t iMoney = 0;
  uint8_t cTableNum = 0;
  uint8_t cTableNumExtra = 0;
  int32_t iWinNum = 0;
  int32_t iLostNum = 0;
  int32_t iDisNum = 0;
  uint8_t cVipType = 0;
  uint8_t cSeeTableNumExtra = 0;
  uint8_t cIconNum = 0;
  uint8_t cIfReady = 0;
  int32_t iLastResult = 0;
  int32_t iHistoryResult = 0;
  int32_t iIntegral = 0;
  int32_t iAreaID = 0;
  Text<20> szAreaName;
  int32_t iExpTime = 0;
  int32_t iBuffA0 = 0;
  int32_t iBuffA1 = 0;
  int32_t iBuffA2 = 0;
  int32_t iBuffB0 = 0;
  int32_t iBuffB1 = 0;
  int32_t iBuffB2 = 0;
  int32_t iCompeteAmount = 0;
  std::array<uint8_t, 20> szMoneyLevel{};
  uint8_t cLoginType = 0;
  int32_t iYinhIntergral = 0;
  uint8_t bOffLine = 0;
  Text<32> szNickName2;
};
WIRE_SIZE(KXPlayerNodeDef, 196);

namespace cards {

// The namespace keeps this apart from the global CommonRes for scripts and from lobby::CommonRes,
// which have other fields.
struct CommonRes {
  int32_t iResult = 0;
  Text<128> szMsgText;
};
WIRE_SIZE(CommonRes, 132);

}  // namespace cards
