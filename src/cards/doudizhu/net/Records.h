#pragma once

#include "cards/doudizhu/rules/KXDDZ_Define.h"
#include "net/records/CardSessionRecords.h"

// The records of Dou Dizhu. A field named "TableNumExtra" or "Pos" holds a seat as the server counts them, 0 to 2.
namespace KXDDZ {

template <size_t Count>
using CardBytes = std::array<uint8_t, Count>;

template <size_t Count>
constexpr CardBytes<Count> NoCards() {
  CardBytes<Count> bytes;
  bytes.fill(KXDDZ_Define::CARD_NONE);
  return bytes;
}

using AuthenRes = KXAuthenResDef;
using CommonCilentMsg = KXCommonClientResDef;

// From the client.

struct KXDDZGameStartReq {
  KXMsgHeadDef msgHeadInfo;
  int32_t iBetNum = 0;  // the base point
};
WIRE_SIZE(KXDDZGameStartReq, 16);

// Asks for computer players.
struct ForcePVEReq {
  KXMsgHeadDef msgHeadInfo;
};
WIRE_SIZE(ForcePVEReq, 12);

struct KXDDZPointRobReq {
  KXMsgHeadDef msgHeadInfo;
  int8_t bPointRob = 0;
};
WIRE_SIZE(KXDDZPointRobReq, 16);

struct KXDDZSendCardsClientReq {
  KXMsgHeadDef msgHeadInfo;
  std::array<uint8_t, 21> bCards{};
  uint8_t bCardNum = 0;  // 0 is a pass
  uint8_t bCardType = 0;
  int8_t bCardValue = 0;
};
WIRE_SIZE(KXDDZSendCardsClientReq, 36);

struct KXDDZUsePropReq {
  KXMsgHeadDef msgHeadInfo;
  int32_t iPropId = 0;
};
WIRE_SIZE(KXDDZUsePropReq, 16);

struct KXDDZRefreshUserReq {
  KXMsgHeadDef msgHeadInfo;
  int32_t iInfullType = 0;
};
WIRE_SIZE(KXDDZRefreshUserReq, 16);

struct KXDDZUpBasepointReq {
  KXMsgHeadDef msgHeadInfo;
};
WIRE_SIZE(KXDDZUpBasepointReq, 12);

struct KXDDZLottAllInfoReq {
  KXMsgHeadDef msgHeadInfo;
};
WIRE_SIZE(KXDDZLottAllInfoReq, 12);

struct KXDDZAwardReq {
  KXMsgHeadDef msgHeadInfo;
  uint8_t bLottLv = 0;
};
WIRE_SIZE(KXDDZAwardReq, 16);

struct KXDDZSaveUserInfoReq {
  KXMsgHeadDef msgHeadInfo;
};
WIRE_SIZE(KXDDZSaveUserInfoReq, 12);

// From the server: the seats.

struct SitDownRes {
  KXMsgHeadDef msgHeadInfo;
  uint8_t cTableNumExtra = 0;
  uint8_t bBobotPlay = 0;              // not 0: a game is running, and nobody is waited for
  std::array<uint8_t, 2> cReadyPos{};  // the seats that are ready; above 2 is none
};
WIRE_SIZE(SitDownRes, 16);

struct TablePlayerJoin {
  KXMsgHeadDef msgHeadInfo;
  uint8_t cTableNumExtra = 0;
};
WIRE_SIZE(TablePlayerJoin, 16);

struct TablePlayerLeave {
  KXMsgHeadDef msgHeadInfo;
  uint8_t cTableNumExtra = 0;
  uint8_t cLeaveType = 0;  // a `KXDDZQuitType`
};
WIRE_SIZE(TablePlayerLeave, 16);

// A running game, for a player who comes back to it.
struct GameAgainLoginSever {
  KXMsgHeadDef msgHeadInfo;
  uint8_t cState = 0;                       // a `KXDDZGameStateSever`
  CardBytes<20> cLeftCard = NoCards<20>();  // the own hand
  std::array<uint8_t, 3> cLeftCardCnt{};
  CardBytes<20> cTableCard = NoCards<20>();
  uint8_t cTableCardPos = 0;
  CardBytes<4> cBaseCard = NoCards<4>();
  int32_t iSendCardPos = 0;  // whose turn it is, also to bid
  uint8_t cLandPos = 0;
  int32_t iBetPoint = 0;
  int32_t iDemandPoint = 0;  // the highest bid
  int32_t iTimes = 0;
  int32_t iMoney = 0;
  int32_t iDiamond = 0;
  int32_t iCurPointNum = 0;
  uint8_t cTableNumExtra = 0;
  uint8_t cOpenRecord = 0;  // 1: the card reader is open
  std::array<uint8_t, 3> cOffLine{};
  std::array<uint8_t, 16> cLastCardNum{};  // how many are unplayed of the ace, the two, three to king, and the jokers
};
WIRE_SIZE(GameAgainLoginSever, 120);

// From the server: a game.

struct KXDDZDealCardMsg {
  KXMsgHeadDef msgHeadInfo;
  CardBytes<17> bCards = NoCards<17>();
  CardBytes<4> bBaseCards = NoCards<4>();
  uint8_t bFirstRobPlayer = 0;
  std::array<uint8_t, 20> szGameNum{};
  int32_t iTimes = 0;
  int32_t iBasePoint = 0;
  std::array<int32_t, 5> iSkillsCostRuby{};  // the prices of the props, from the good card on
};
WIRE_SIZE(KXDDZDealCardMsg, 84);

// Asks a seat to bid.
struct KXDDZPointRobSeverMsg {
  KXMsgHeadDef msgHeadInfo;
  uint8_t cTableNumExtra = 0;
};
WIRE_SIZE(KXDDZPointRobSeverMsg, 16);

struct KXDDZPointRobNotice {
  KXMsgHeadDef msgHeadInfo;
  uint8_t bTableNumExtra = 0;
  uint8_t bPointRob = 0;
  int32_t iBasePoint = 0;
  int32_t iTimes = 0;
  int32_t iSuperNum = 0;
};
WIRE_SIZE(KXDDZPointRobNotice, 28);

struct KXDDZLandlordNoticeMsg {
  KXMsgHeadDef msgHeadInfo;
  uint8_t bTableNumExtra = 0;
  CardBytes<4> bBaseCards = NoCards<4>();  // the fourth only in a wildcard room
  int32_t iBasePoint = 0;
  uint8_t bBaseType = 0;
  uint8_t bTimes = 0;
};
WIRE_SIZE(KXDDZLandlordNoticeMsg, 28);

// Asks a seat to play.
struct KXDDZSendCardServer {
  KXMsgHeadDef msgHeadInfo;
  uint8_t bTableNumExtra = 0;
};
WIRE_SIZE(KXDDZSendCardServer, 16);

struct KXDDZSendCardsNotice {
  KXMsgHeadDef msgHeadInfo;
  uint8_t bTableNumExtra = 0;
  CardBytes<21> cCards = NoCards<21>();
  uint8_t bCardNum = 0;  // 0 is a pass
  uint8_t bCardType = 0;
  uint8_t bCardValue = 0;
  uint8_t bIfLocal = 0;
  int32_t iTimes = 0;
  uint8_t bShowCardFlag = 0;
};
WIRE_SIZE(KXDDZSendCardsNotice, 48);

struct KXDDZGameResultMsg {
  KXMsgHeadDef msgHeadInfo;
  CardBytes<63> bLeftCard1 = NoCards<63>();  // the hands, each from its place in `kLeftCardsStart`
  int32_t iRocket = 0;
  int32_t iBoom = 0;
  int32_t iRubCard = 0;
  int32_t iSuperBoom = 0;
  int32_t iSpring = 0;
  int32_t iAntiSpring = 0;
  int32_t iLandlord = 0;
  int32_t iTotal = 0;  // the multiple
  int64_t iMoneyResult = 0;
  int64_t iBounsMoney = 0;
  int32_t iIntoSMGame = 0;
  int32_t iNowExpTime = 0;
  int32_t iIfCap = 0;
};
WIRE_SIZE(KXDDZGameResultMsg, 144);

// Each seat has 20 bytes from here on.
inline constexpr std::array<int, 3> kLeftCardsStart = {1, 21, 42};

// From the server: the purse, props, tasks and awards.

struct KXDDZBetInfoNotice {
  KXMsgHeadDef msgHeadInfo;
  std::array<int32_t, 5> iBetLevel{};  // the base points on offer; below 1 is none
  uint8_t bMode = 0;                   // 1 is the wildcard game
  uint8_t bBetTimesLimit = 0;
  std::array<uint8_t, 2> bEscapeTimes{};
  int64_t iMoney = 0;
  int64_t iIntegral = 0;
  int32_t iRuby = 0;
  int32_t iVip = 0;
  int32_t iRoomType = 0;
  int32_t iBetTimesLimit2 = 0;
  int32_t iLimitBetPoint = 0;
  int32_t iShowRelief = 0;
  int32_t iIfGuideTask = 0;
};
WIRE_SIZE(KXDDZBetInfoNotice, 88);

struct KXDDZRoomInfoNotice {
  KXMsgHeadDef msgHeadInfo;
  int32_t iRoomType = 0;
};
WIRE_SIZE(KXDDZRoomInfoNotice, 16);

struct KXDDZRefreshUserRes {
  KXMsgHeadDef msgHeadInfo;
  int32_t iResult = 0;  // 0 is a success
  int32_t iTotalInfullNum = 0;
  int32_t temp = 0;
  int64_t iMoney = 0;
  int64_t iIntergral = 0;
  int32_t iRuby = 0;
  int32_t temp2 = 0;
  int64_t iAddMoney = 0;
  int32_t iAddRuby = 0;
};
WIRE_SIZE(KXDDZRefreshUserRes, 64);

// Followed by a `PropInfoDef` for each prop.
struct RadiusUserPropInfoRes {
  KXMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int32_t iPropInfoNum = 0;
};
WIRE_SIZE(RadiusUserPropInfoRes, 20);

struct KXDDZUserPropRes {
  static constexpr int kUsed = 1;
  static constexpr const char* kWrongState = "状态不正确";  // with any other text, a refusal is for want of rubies

  KXMsgHeadDef msgHeadInfo;
  int32_t iResult = 0;
  Text<32> strMsg;
  int32_t iPropId = 0;
  CardBytes<4> cCards = NoCards<4>();  // the base cards, for a peep
};
WIRE_SIZE(KXDDZUserPropRes, 56);

struct KXDDZUpBetPointMsgRes {
  // In place of the rubies that were spent.
  static constexpr int kTooFewRubies = 0;
  static constexpr int kOnlyTheNextStep = -1;

  KXMsgHeadDef msgHeadInfo;
  int32_t iUsedRuby = 0;
  int32_t iGetMoney = 0;
  int32_t iUnlockBetPoint = 0;
  int32_t iNextBetPoint = 0;
  int32_t iNextGetMoney = 0;
  int32_t iNextNeedRuby = 0;
};
WIRE_SIZE(KXDDZUpBetPointMsgRes, 36);

struct KXDDZTaskInfoNotice {
  KXMsgHeadDef msgHeadInfo;
  int32_t iTaskID = 0;
  int32_t iAwardID = 0;
  std::array<int32_t, 5> iAwardValue{};  // for each base point on offer
};
WIRE_SIZE(KXDDZTaskInfoNotice, 40);

struct KXDDZTaskResult {
  static constexpr int kFinished = 1;
  static constexpr int kRandomAward = 2;

  KXMsgHeadDef msgHeadInfo;
  int32_t iResult = 0;
  int32_t iAwardId = 0;
  int32_t iAwardNum = 0;
};
WIRE_SIZE(KXDDZTaskResult, 24);

struct KXDDZLottMainInfo {
  KXMsgHeadDef msgHeadInfo;
  int32_t iAwardPoolMoney = 0;
  int32_t iNowIntoTimes = 0;  // wins as the landlord
  int32_t iAllIntoTimes = 0;  // how many a draw takes
};
WIRE_SIZE(KXDDZLottMainInfo, 24);

// Followed by a `OnePageInfo` for each of the five tiers.
struct KXDDZLottAllInfoRes {
  KXMsgHeadDef msgHeadInfo;
};
WIRE_SIZE(KXDDZLottAllInfoRes, 12);

struct OnePageInfo {
  std::array<int32_t, 6> iAwardID{};
  std::array<int32_t, 6> iAwardNum{};
  int32_t iNeedMoney = 0;
};
WIRE_SIZE(OnePageInfo, 52);

struct KXDDZAwardRes {
  static constexpr int kWon = 0;
  static constexpr int kNoChance = 1;

  KXMsgHeadDef msgHeadInfo;
  uint8_t bResult = 0;
  uint8_t bAwardLv = 0;
  int32_t iAwardID = 0;
  int32_t iAwardNum = 0;
};
WIRE_SIZE(KXDDZAwardRes, 24);

// The surprise bonus.
struct GetBestAward {
  KXMsgHeadDef msgHeadInfo;
  int32_t iGetSecondMoney = 0;  // rubies
};
WIRE_SIZE(GetBestAward, 16);

struct KXDDZGetlevelUpAward {
  KXMsgHeadDef msgHeadInfo;
  int32_t iNowLv = 0;
  int32_t iNextLv = 0;
  int32_t iGetRuby = 0;
  int32_t iGetMoney = 0;
};
WIRE_SIZE(KXDDZGetlevelUpAward, 28);

struct DdzBullMsg {
  KXMsgHeadDef msgHeadInfo;
  Text<128> szBullContent;
};
WIRE_SIZE(DdzBullMsg, 140);

// Never sent.

struct GetUpLevelAward {
  KXMsgHeadDef msgHeadInfo;
  int32_t iNowLv = 0;
  int32_t iGetNextLv = 0;
  int32_t iGetSecondMoney = 0;
  int32_t iGetMoney = 0;
};
WIRE_SIZE(GetUpLevelAward, 28);

struct UserPropInfo {
  int32_t iPropID = 0;
  int32_t iPropNum = 0;
  int32_t iLastTime = 0;
  int32_t iBuffer = 0;
};
WIRE_SIZE(UserPropInfo, 16);

}  // namespace KXDDZ
