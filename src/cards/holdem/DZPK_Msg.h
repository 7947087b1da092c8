#pragma once

#include "cards/holdem/rules/Terms.h"
#include "net/records/CardSessionRecords.h"

// What Hold'em and its server say to each other, beside the session that all card games share. `cTableNumExtra` is a
// seat as the server counts them; where an array has six hands, the banker's is the last.

struct DZPK_Msg {
  static constexpr int KXDZ_BET_ONE_SERVER = 0xA010;
  static constexpr int KXDZ_BET_ONE_REQ = 0xA011;
  static constexpr int KXDZ_BET_ONE_NOTICE = 0xA012;
  static constexpr int KXDZ_DEAR_CARD_SERVER_ONE = 0xA013;
  static constexpr int KXDZ_BET_TWO_REQ = 0xA014;
  static constexpr int KXDZ_BET_BACK_NOTICE = 0xA015;
  static constexpr int KXDZ_DEAR_CARD_SERVER_TWO = 0xA016;
  static constexpr int KXDZ_BET_THREE_REQ = 0xA017;
  static constexpr int KXDZ_DEAR_CARD_SERVER_THREE = 0xA018;
  static constexpr int KXDZ_BET_FOUR_REQ = 0xA019;
  static constexpr int KXDZ_GAME_RESULT_SEVER = 0xA01A;
  static constexpr int KXDZ_AGAIN_LOGIN_RES = 0xA01B;

  static constexpr int KXDZ_TABLE_LEAVE_NOTICE = 0xB011;
  static constexpr int KXDZ_SIT_DOWN_REQ = 0xB012;
  static constexpr int KXDZ_SIT_DOWN_RES = 0xB013;
  static constexpr int KXDZ_USER_SIT_NOTICE = 0xB014;
  static constexpr int KXDZ_READY_REQ = 0xB015;
  static constexpr int KXDZ_READY_RES = 0xB016;
  static constexpr int KXDZ_READY_NOTICE = 0xB017;
  static constexpr int KXDZ_CHANGE_TABLE_REQ_MSG = 0xB018;  // never sent: the client links anew instead
  static constexpr int KXDZ_GAME_CONF_SERVER = 0xB019;
  static constexpr int KXDZ_BULL_NOTICE_MSG = 0xB01A;
  static constexpr int KXDZ_CHAT_MSG_NOTICE = 0xB01B;
  static constexpr int KXDZ_GOLD_POOL_MSG_UPDATE = 0xB01C;  // ignored
  static constexpr int KXDZ_GOLD_POOL_MSG_OPEN = 0xB01D;    // ignored
  static constexpr int KXDZ_PEIPAI_REQ_MSG = 0xB01E;
  static constexpr int KXDZ_PPPY_SYNC_REQ_MSG = 0xB01F;

  static constexpr int KXDZ_COMMON_RES = 0xC010;  // ignored
  static constexpr int KXDZ_USER_LOGIN_RES = 0xC011;
  static constexpr int KXDZ_REFRESH_USER_REQ_MSG = 0xC012;
  static constexpr int KXDZ_REFRESH_USER_MSG = 0xC013;

  static constexpr int AUTHEN_RES_MSG = KXFactoryMessage::AUTHEN_RES_MSG;
  static constexpr int LOCAL_MSG_QUIT_GAME = KXFactoryMessage::KEEP_ALIVE_MSG;
  static constexpr int LOCAL_MSG_KXDZ_CHAT = 0xFF02;  // never sent
};

// Coming and going

using AuthenRes = KXAuthenResDef;

struct KXDZUserLoginResDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iLoginResult = 0;  // 0 is success
  int32_t iLockServerID = 0;
  int32_t iMoney = 0;
};
WIRE_SIZE(KXDZUserLoginResDef, 24);

struct KXDZGameConfSeverDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iMaxBetOne = 0;
  int32_t iStartPlayLimit = 0;  // the gold that a player needs for the very first hand
  int32_t iGoldSendBetLimit = 0;
  int8_t cHasGoldPool = 0;
};
WIRE_SIZE(KXDZGameConfSeverDef, 28);

struct KXDZPlayerInfoDef {
  int32_t iMsgLen = 0;
  int32_t iUserID = 0;  // 0 or less in an empty seat
  Text<32> szUserName;
  Text<32> szNickName;
  int32_t iMoney = 0;  // during a hand, before its bets
  int32_t iSecondMoney = 0;
  int32_t iHeadID = 0;
  int8_t cTableNumExtra = 0;
  int8_t cDisconnectType = 0;  // 1 while offline
  int8_t cStatus = 0;          // a `PS_` state
  Text<150> szIconUrl;
};
WIRE_SIZE(KXDZPlayerInfoDef, 240);

struct KXDZSitDownReqDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  Text<32> szUserToken;
};
WIRE_SIZE(KXDZSitDownReqDef, 48);

// Followed by a `KXDZPlayerInfoDef` for each player.
struct KXDZSitDownResDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iMsgLen = 0;
  int32_t iPlayerCnt = 0;
  int32_t iStatus = 0;
  int32_t iBuff0 = 0;
  int32_t iBuff1 = 0;
};
WIRE_SIZE(KXDZSitDownResDef, 32);

struct KXDZUserSitNoticeDef {
  KXMsgHeadDef msgHeadInfo;
  KXDZPlayerInfoDef playerInfo;
};
WIRE_SIZE(KXDZUserSitNoticeDef, 252);

struct KXDZTableLeaveNoticeDef {
  static constexpr int8_t kLeft = 0;  // as is any type but the next two
  static constexpr int8_t kOffline = 1;
  static constexpr int8_t kBack = 2;

  KXMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int8_t cTableNumExtra = 0;
  int8_t cLeaveType = 0;
};
WIRE_SIZE(KXDZTableLeaveNoticeDef, 20);

struct KXDZChangeTableReqMsgDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
};
WIRE_SIZE(KXDZChangeTableReqMsgDef, 16);

struct KXDZReadyReqDef {
  KXMsgHeadDef msgHeadInfo;
};
WIRE_SIZE(KXDZReadyReqDef, 12);

struct KXDZReadyResDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iResult = 0;         // unless it is 0, the player watches the next hand
  int32_t iSelfPlayerCnt = 0;  // hands played
};
WIRE_SIZE(KXDZReadyResDef, 20);

struct KXDZReadyNoticeDef {
  KXMsgHeadDef msgHeadInfo;
  int8_t cTableNumExtra = 0;
};
WIRE_SIZE(KXDZReadyNoticeDef, 16);

// A hand

struct KXDZBetOneSeverDef {
  KXMsgHeadDef msgHeadInfo;
  dzpk::PerSeat<int8_t> cTableNumExtra{};  // negative where the entry is unused
  dzpk::PerSeat<int8_t> cStatus{};
  std::array<int32_t, 5> iChipsValue{};
};
WIRE_SIZE(KXDZBetOneSeverDef, 44);

struct KXDZBetOneReqDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int32_t iBetValue = 0;  // 0 to watch
};
WIRE_SIZE(KXDZBetOneReqDef, 20);

struct KXDZBetOneNoticeDef {
  KXMsgHeadDef msgHeadInfo;
  int8_t cLocalMsg = 0;  // 1 when the client tells itself of its own bet
  int8_t cTableNumExtra = 0;
  int32_t iBetValue = 0;
  int8_t cStatus = 0;
};
WIRE_SIZE(KXDZBetOneNoticeDef, 24);

struct KXDZBetTwoReqDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int32_t iBetTimes = 0;  // 0 passes, and in the last round gives up
};
WIRE_SIZE(KXDZBetTwoReqDef, 20);
using KXDZBetThreeReqDef = KXDZBetTwoReqDef;
using KXDZBetFourReqDef = KXDZBetTwoReqDef;

struct KXDZBetBackNoticeDef {
  KXMsgHeadDef msgHeadInfo;
  int8_t cLocalMsg = 0;
  int8_t cTableNumExtra = 0;
  int32_t iBetTimes = 0;
  int32_t iBetValue = 0;  // that multiple of the first bet
};
WIRE_SIZE(KXDZBetBackNoticeDef, 24);

struct KXDZDearCardSeverOneDef {
  KXMsgHeadDef msgHeadInfo;
  dzpk::HoleCards cSelfHandCard{};
};
WIRE_SIZE(KXDZDearCardSeverOneDef, 16);

struct KXDZDearCardSeverTwoDef {
  KXMsgHeadDef msgHeadInfo;
  std::array<int8_t, 3> cBaseCard{};
};
WIRE_SIZE(KXDZDearCardSeverTwoDef, 16);

struct KXDZDearCardSeverThreeDef {
  KXMsgHeadDef msgHeadInfo;
  std::array<int8_t, 2> cBaseCard{};
};
WIRE_SIZE(KXDZDearCardSeverThreeDef, 16);

// Its arrays go by the server's seats.
struct KXDZGameResultSeverDef {
  KXMsgHeadDef msgHeadInfo;
  dzpk::FiveCards cBaseCard{};
  dzpk::PerHand<dzpk::HoleCards> cPlayerCard{};
  dzpk::PerHand<int8_t> cCardType{};
  dzpk::PerHand<int8_t> cCardValue{};
  dzpk::PerHand<dzpk::FiveCards> cMaxCard{};
  dzpk::PerSeat<int32_t> iWinResult{};  // a `dzpk::Outcome`
  dzpk::PerSeat<int32_t> iWinMoney{};
  dzpk::PerSeat<int32_t> iWinCaiJin{};  // of the side bet
  dzpk::PerSeat<int32_t> iCaiJinWinTimes{};
  dzpk::PerSeat<int32_t> iLastMoney{};
  int32_t iWinGoldPool = 0;
};
WIRE_SIZE(KXDZGameResultSeverDef, 176);

// The hand as it stands, for a player who comes back to it. Followed by five `KXDZPlayerInfoDef`, empty seats
// included, and a `KXDZAgainLoginDataDef`.
struct KXDZAgainLoginResDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iGameStatus = 0;  // a `TB_ST_` state
};
WIRE_SIZE(KXDZAgainLoginResDef, 16);

// Its arrays go by the players' records before it, not by their seats.
struct KXDZAgainLoginDataDef {
  dzpk::PerSeat<int32_t> iBetOneValue{};
  dzpk::PerSeat<int32_t> iBetBackTimes{};
  dzpk::FiveCards cBaseCard{};
  dzpk::PerHand<dzpk::HoleCards> cPlayerCard{};
  int32_t iSelfPlayerCnt = 0;
};
WIRE_SIZE(KXDZAgainLoginDataDef, 64);

// The cards that the next hand is to have.
struct KXDZPeiReqMsgDef {
  KXMsgHeadDef msgHeadInfo;
  dzpk::PerHand<dzpk::HoleCards> cPlayerCard{};
  dzpk::FiveCards cBaseCard{};
};
WIRE_SIZE(KXDZPeiReqMsgDef, 32);

// Bulletins and chat

struct KXDZBullNoticeSeverDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iGameID = 0;
  int32_t iLv = 0;
  std::array<uint8_t, 3> cRBG{};  // red, green, blue
  int8_t cShowTimes = 0;
  int8_t cMoveSpeed = 0;
  int32_t iExtra = 0;
  Text<256> szTxtNotice;
};
WIRE_SIZE(KXDZBullNoticeSeverDef, 288);

// Followed by the text.
struct KXDZChatMsgNoticeDef {
  static constexpr int kLongestText = 501;

  KXMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  Text<32> szNickName;
  int32_t iMsgLong = 0;
};
WIRE_SIZE(KXDZChatMsgNoticeDef, 52);

// Gold

// Before a recharge.
struct KXDZPPPYSyncReqMsgDef {
  KXMsgHeadDef msgHeadInfo;
};
WIRE_SIZE(KXDZPPPYSyncReqMsgDef, 12);

struct KXDZRefreshUserReqDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iInfullType = 0;
};
WIRE_SIZE(KXDZRefreshUserReqDef, 16);

struct KXDZRefreshUserServerDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iResult = 0;  // 0 is success
  int32_t iTotalInfullNum = 0;
  int32_t iMoney = 0;
  int32_t iIntegral = 0;
  int32_t iSecondMoney = 0;
  int8_t cTableNumExtra = 0;
  int32_t iAddMoney = 0;
  int32_t iAddSecondMoney = 0;
};
WIRE_SIZE(KXDZRefreshUserServerDef, 44);

// Of these the client reads none.

struct KXDZCommonResDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iResult = 0;
  Text<128> strErrorMsg;
};
WIRE_SIZE(KXDZCommonResDef, 144);

struct KXDZGoldPoolMsgUpdateDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iNum = 0;
};
WIRE_SIZE(KXDZGoldPoolMsgUpdateDef, 16);

struct KXDZGoldPoolMsgOpenDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int32_t iGetMoney = 0;
  int32_t iLastMoney = 0;
};
WIRE_SIZE(KXDZGoldPoolMsgOpenDef, 24);

struct YZLocalMsgHeardDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iMsgType = 0;
  float fDeleyTime = 0;
  float fTime = 0;
  int32_t iMsgState = 0;
  int32_t iTarget = 0;
};
WIRE_SIZE(YZLocalMsgHeardDef, 32);

struct LocalMsgQuitDef {
  KXMsgHeadDef msgHeadInfo;
  YZLocalMsgHeardDef head;
  int32_t iData = 0;
};
WIRE_SIZE(LocalMsgQuitDef, 48);

struct KXDZLocalSendChatDef {
  KXMsgHeadDef msgHeadInfo;
  YZLocalMsgHeardDef head;
  Text<512> szTxt;
};
WIRE_SIZE(KXDZLocalSendChatDef, 556);
