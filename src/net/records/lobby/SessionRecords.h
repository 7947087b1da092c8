#pragma once

#include "net/MsgHeads.h"

// Entering and leaving the lobby and its games.

// Request 6.
struct GameEndReqDef {
  LBMsgHeadDef msgHead;
  int32_t iLastGunUUID = 0;
  int32_t iCurrentGunUUID = 0;
  int32_t iGunID = 0;
  int32_t iGunLevel = 0;
};
WIRE_SIZE(GameEndReqDef, 56);

struct GameEndResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(GameEndResDef, 4);

// Request 5. Its field carries the chosen room type.
struct GameStartReqDef {
  LBMsgHeadDef msgHead;
  int32_t iIfJudgeBlackList = 0;
};
WIRE_SIZE(GameStartReqDef, 44);

struct GameStartResDef {
  static constexpr int kHeldInSmallGame = 17;  // and that game's server follows

  int32_t iResult = 0;
};
WIRE_SIZE(GameStartResDef, 4);

// The page that names the server of the card game that holds the player for a hand that isn't settled, or says "0".
inline constexpr const char* kRunningHandPage = "/data/runningHand.do";

struct GetProxyInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetProxyInfoReqDef, 40);

// Reply 129.
struct GetProxyInfoResDef {
  int32_t iResult = 0;
  int32_t iProxyNum = 0;
};
WIRE_SIZE(GetProxyInfoResDef, 8);

// Entry of the game-notice answer.
struct NoticeContent {
  Text<100> szTitle;
  Text<20> szContentDate;
  int32_t iContentLen = 0;
};
WIRE_SIZE(NoticeContent, 124);

// The head of the game notices: each is a `NoticeContent` and `iContentLen` bytes of text.
struct NoticeInfo {
  int32_t iNoticeNum = 0;
};
WIRE_SIZE(NoticeInfo, 4);

// Reply 154.
struct OnBackGameInfo {
  int32_t iResult = 0;
  Unaligned<int64_t> lMoney;
  int32_t iTotalInfullNum = 0;
  int32_t iInfullBgId = 0;
  int32_t iInfullCount = 0;
  int32_t iBuy3WGoldNum = 0;
  int32_t iBuy15WGoldNum = 0;
  int32_t iBuy49WGoldNum = 0;
  int32_t iBuy99WGoldNum = 0;
  int32_t iBuy164WGoldNum = 0;
  int32_t iBuy324WGoldNum = 0;
};
WIRE_SIZE(OnBackGameInfo, 48);

// Request 154.
struct OnBackGameReq {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(OnBackGameReq, 40);

// Request 152.
struct OnQuitGameReqMsg {
  LBMsgHeadDef msgHead;
  int32_t iNeedGetEquipment = 0;
};
WIRE_SIZE(OnQuitGameReqMsg, 44);

// Reply 152.
struct OnQuitGameResMsg {
  static constexpr int kUnreadMail = 5;  // of the extra parameters behind it

  int32_t iResult = 0;
  Unaligned<int64_t> lMoney;
  int32_t iPigGold = 0;
  int32_t iIsCanOpenPig = 0;
};
WIRE_SIZE(OnQuitGameResMsg, 20);

// Request 93.
struct PostExamineInfoReqDef {
  LBMsgHeadDef msgHead;
  int32_t onlineTime = 0;
  int32_t dayStartMoney = 0;
  int32_t winMoneyXinshou = 0;
  int32_t winMoneyChuji = 0;
  int32_t winMoneyZhongji = 0;
};
WIRE_SIZE(PostExamineInfoReqDef, 60);

// In reply 129, in reply 27.
struct ProxyInfo {
  Text<20> szProxyIp;
  int32_t iProxyPort = 0;
};
WIRE_SIZE(ProxyInfo, 24);

// Request 50.
struct QuitReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(QuitReqDef, 40);

// Request 27.
struct UserAuthenInsideReqDef {
  LBMsgHeadDef msgHead;
  int32_t needSendTopFriend = 0;
};
WIRE_SIZE(UserAuthenInsideReqDef, 44);

// Reply 27; its blocks follow.
struct UserAuthenInsideResDef {
  int32_t iResult = 0;
  Text<20> szUserName;
  Text<32> szNickName;
  int32_t iSex = 0;
  Unaligned<int64_t> iMoney;
  int32_t iTicket = 0;
  int32_t iKelvoLevel = 0;
  int32_t iKelvoExperience = 0;
  int32_t iGunBetValue = 0;
  int32_t iBlood = 0;
  int32_t iBaseMaxBlood = 0;
  int32_t iRecoverSpeed = 0;
  int32_t iRecoverCost = 0;
  Text<32> szNoticeTime;
  int32_t serverTimeStamp = 0;
  int32_t iEmpty = 0;
  int32_t iCallCrgeFlag = 0;
  int32_t iSubServerID = 0;
  int32_t iCenterServerID = 0;
  int32_t iGameID = 0;
  int32_t iIfFirstRoomMaxWin = 0;
  int32_t iTotalInfullNum = 0;
  Text<20> szActivityStartTime;
  Text<20> szActivityEndTime;
  int32_t iRemainReceiveTimes = 0;
  int32_t lastReceiveTime = 0;
  int32_t receiveTimeSpan = 0;
  int32_t iEquipGunSeatPropId = 0;
  int32_t iReceiveContinousLogin = 0;
  int32_t iContinousLoginDays = 0;
  int32_t iMonthCardRemainDays = 0;
  int32_t iOneMoneyCrge = 0;
  int32_t iTodayFirstLogin = 0;
  int32_t iCarvelType = 0;
  int32_t iCarvelLevel = 0;
  int32_t iCarvelNovicePack = 0;
  int32_t iCarvelLuxuryPack = 0;
  int32_t iCarvelYearPack = 0;
  int32_t iCarvelDailyPack = 0;
  int32_t iCarvelGrowPackTimes = 0;
  int32_t iBuy3WGoldNum = 0;
  int32_t iBuy15WGoldNum = 0;
  int32_t iBuy49WGoldNum = 0;
  int32_t iBuy99WGoldNum = 0;
  int32_t iBuy164WGoldNum = 0;
  int32_t iBuy324WGoldNum = 0;
  int32_t iCarvelTimeStamp = 0;
  int32_t iCarvelRenewType = 0;
  int32_t iRegisterDays = 0;
  int32_t iInfullCount = 0;
  int32_t iUnReadLetters = 0;
  int32_t iFirstCrgeMoney = 0;
  int32_t iShowActivity = 0;
  Text<20> szProxyIp;
  int32_t iProxyPort = 0;
  int32_t iActivityCurState = 0;
  int32_t iCarvelActive = 0;
  Unaligned<int64_t> iStartMoney;
  int32_t iShopDiscountEndTimestamp = 0;
  int32_t iShowThanksActivity = 0;
  int32_t iInvestBeginTimeStamp = 0;
  int32_t iInvestEndTimeStamp = 0;
  int32_t iChannelType = 0;
  int32_t iShopSpecOfferEndTimestamp = 0;
  int32_t iIsNeedAddictionSys = 0;
  int32_t iGsVipMinCrge = 0;
  int32_t iVipType = 0;
  int32_t iVvpcmgrActivity = 0;
  int32_t iLuckyActivity = 0;
  int32_t iMakeWishActivity = 0;
  int32_t iAreaId = 0;
  int32_t iCloakBetValue = 0;
  Unaligned<int64_t> iYinhMoney;
  int32_t iShowFriendList = 0;
  int32_t iInfullBgId = 0;
  int32_t iShowMonthDailySign = 0;
  int32_t iShowMysteryShop = 0;
  int32_t iTodayFirstGameLogin = 0;
  int32_t iShowQuestionnaire = 0;
  int32_t iDayInfullNum = 0;
  int32_t iShowOtherGame = 0;
  int32_t iLuckyLott = 0;
  int32_t iIfPveOpen = 0;
  Text<8> szPveBeginTime;
  Text<8> szPveEndTime;
  int32_t iOpenBetaTestIntro = 0;
  int32_t iMaxInfullNumOneDay = 0;
  int32_t iShowNewLucky = 0;
  int32_t iVVGameLobby = 0;
  int32_t iVorsa = 0;
  int32_t iLoginLott = 0;
  int32_t iShowSuperTask = 0;
  int32_t iPigGold = 0;
  int32_t iIsCanOpenPig = 0;
  int32_t iAddHammerNum = 0;
  int32_t iExchangeVBPropId = 0;
  int32_t iExchangeVBPropNum = 0;
  int32_t iShowNewPlayerActivity = 0;
  Unaligned<int64_t> lExamineVersionStartMoney;
};
WIRE_SIZE(UserAuthenInsideResDef, 540);
