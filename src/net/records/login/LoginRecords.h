#pragma once

#include <string>

#include "net/MsgHeads.h"
#include "net/Wire.h"

// What the login and the registration say to the web server.

class ZQ_LoginMsgType {
 public:
  static constexpr int USER_LOGIN = 3;
  static constexpr int LOBBY_HTTP_RAND_REG = 7;
  static constexpr int LOBBY_HTTP_FIND_ACCOUNT = 28;
  static constexpr int VERSION_CHECK = 2;
  static constexpr int ACTIVATE = 1;
  static constexpr int APP_USER_LOGIN = 14;
  static constexpr int HANDLE_REGISTER = 7;
  static constexpr int REGISTER_WITH_DETAIL = 779;
  static constexpr int SDK_LOGIN_CHECK = 178;
  static constexpr int GET_PARAMS_BEFORE_SDK_LOGIN = 181;
  static constexpr int ONE_KEY_LOGIN = 777;
};

class ZQ_LoginMsgStruct {};

// Where the password of an `AppLoginReqDef` comes from.
struct LoginKind {
  static constexpr int kTyped = 0;
  static constexpr int kStored = 1;
  static constexpr int kChannel = 3;
  static constexpr int kPublisher = 4;
  static constexpr int kFirst = 10;  // added for the first login of a process
  static constexpr int kHeldBack = kFirst + kStored;
};

// The code of an error block that only the login knows.
struct LoginError {
  static constexpr int kOtherChannel = 102;
  static constexpr int kUnknownKey = 3000;  // the saved login isn't of this server, or no longer
};

struct ActivateReqDef {
  LBMsgHeadDef msgHead;
};

struct ActivateResDef {
  int32_t iResult = 0;
  int32_t iActivatedTimes = 0;
};

struct VersionCheckReqDef {
  LBMsgHeadDef msgHead;
};

struct VersionCheckResDef {
  int32_t iResult = 0;
};

struct UserLoginReqDef {
  LBMsgHeadDef msgHead;
  Text<52> szVVOpenId;
  Text<256> szVVOpenKey;
  int32_t iPid = 0;
  Text<64> szPf;
  Text<64> szPfkey;
};
WIRE_SIZE(UserLoginReqDef, 480);

struct UserLoginResDef {
  int32_t iResult = 0;
  int32_t iUserID = 0;
  Text<32> szUserToken;
};
WIRE_SIZE(UserLoginResDef, 40);

struct AppQuickRegReqDef {
  LBMsgHeadDef msgHead;
  int32_t regFlag = 0;
  Text<20> agentNickName;
  Text<20> pwd;
  Text<20> phone;  // the version tag and the device model
};
WIRE_SIZE(AppQuickRegReqDef, 104);

struct AppQuickRegResDef {
  int32_t iResult = 0;
  Text<20> userName;
  Text<32> pwd;
  int32_t userId = 0;
};
WIRE_SIZE(AppQuickRegResDef, 60);

struct RandRegReqDef {
  LBMsgHeadDef msgHead;
  int32_t iRegFlag = 0;
  Text<36> szUdid;
  Text<20> szChannelUser;
};
WIRE_SIZE(RandRegReqDef, 100);

struct RandRegResDef {
  int32_t iResult = 0;
  Text<20> szUserName;
  Text<32> szPasswd;
};
WIRE_SIZE(RandRegResDef, 56);

struct AppLoginReqDef {
  LBMsgHeadDef msgHead;
  int32_t isPwdGetFromPhone = 0;  // a `LoginKind`
  Text<40> szUserName;
  Text<32> pwd;
  Text<10> netInfo;
  Text<20> osName;
  Text<10> osVersion;
  Text<20> screenInfo;
  Text<40> phoneName;
};
WIRE_SIZE(AppLoginReqDef, 216);

// A good account login is answered by this, `AppLoginResUserDef`, its game ids, and `AppLoginResTail`.
struct AppLoginResDef {
  int32_t iResult = 0;
  int32_t iHadFill = 0;
};

struct AppLoginResUserDef {
  int32_t userId = 0;
  Text<32> userToken;
  Text<20> nickName;  // the account's name
  Text<32> pwd;       // what stands for the password in later logins
  int32_t persentMoney = 0;
  int32_t openPigNum = 0;
  int32_t carnivalLottPt = 0;
  int32_t monthDailySignGem = 0;
  int32_t needPwd = 0;
  int32_t vipLottCoin = 0;
  Text<20> szFillPhoneNum;
  Text<20> szIdCard;
  Text<20> szRealName;
  int32_t fillAwardGold = 0;
  int32_t fillAwardGem = 0;
  int32_t vipType = 0;
  Text<20> bindLumioAward;
  Text<20> lumioCodeAward;
  int32_t funcOpenType = 0;
  int32_t appOpenType = 0;
  int32_t qkUserId = 0;
  Text<32> qkUserToken;
  int32_t showHH = 0;
  int32_t mailNeedMoney = 0;
  int32_t showVVGroup = 0;
  Text<32> andriodVV;
  Text<20> iosVVFirst;
  Text<100> iosVVSecond;
  int32_t needNewerGuide = 0;
  int32_t haveSmallGame = 0;
  int32_t canInfull = 0;
  Text<60> yvqKey;
  int32_t showNickLogin = 0;
  Text<20> needDelete;  // a saved account to forget
  int32_t showFeedBack = 0;
  int32_t isNewer = 0;
  Text<400> gameIds;  // despite its name: the four settings of the play-time limit, joined by "_"
  int32_t smallGameSize = 0;
};
WIRE_SIZE(AppLoginResUserDef, 940);

struct RealNameLongDef {
  Text<44> realName;
};

struct AppLoginResTail {
  std::array<int32_t, 2> unused{};
  int32_t bet = 0;
  int32_t crcParam = 0;
  int32_t graphVerify = 0;
  int32_t identityType = 0;
  RealNameLongDef name;
  int32_t freeGoldLimit = 0;
  int32_t highRiskPassword = 0;
};
WIRE_SIZE(AppLoginResTail, 76);

struct AppLoginResVersionDef {
  int32_t wifiUpdate = 0;
  Text<260> updateTip;
  Text<40> updateGameId;
  Text<160> updateGameKey;
  int32_t updateAgentId = 0;
  Text<160> updateUrl;
  int32_t updateType = 0;
  Text<160> apkUrl;
  Text<2000> updateContent;
};
WIRE_SIZE(AppLoginResVersionDef, 2792);

struct FindAccountReqDef {
  LBMsgHeadDef msgHead;
  Text<12> szPhoneNum;
  Text<12> szPassword;
};
WIRE_SIZE(FindAccountReqDef, 64);

struct FindAccountResDef {
  int32_t iResult = 0;
  Text<20> szUserName;
  Text<32> szPasswd;
};
WIRE_SIZE(FindAccountResDef, 56);

struct GetParamsBeforeSdkLoginReqDef {
  LBMsgHeadDef msgHead;
  Text<400> args_0;
  Text<100> args_1;
};
WIRE_SIZE(GetParamsBeforeSdkLoginReqDef, 540);

struct GetParamsBeforeSdkLoginResDef {
  int32_t iResult = 0;
  Text<400> str1;
  Text<400> str2;
};
WIRE_SIZE(GetParamsBeforeSdkLoginResDef, 804);

struct OneKeyLoginReqDef {
  LBMsgHeadDef msgHead;
  Text<1536> token;
  Text<16> phoneName;
};
WIRE_SIZE(OneKeyLoginReqDef, 1592);

struct OneKeyLoginResDef {
  int32_t iResult = 0;
  Text<20> szUserName;
  Text<32> szPasswd;
  int32_t userId = 0;
};
WIRE_SIZE(OneKeyLoginResDef, 60);

struct RegWithDetailReqDef {
  LBMsgHeadDef msgHead;
  Text<20> userName;
  Text<20> pwd;
  Text<44> realName;
  Text<20> idCard;
  Text<40> backStr;
  Text<32> sessionId;  // of the picture code
  Text<8> code;
};
WIRE_SIZE(RegWithDetailReqDef, 224);

struct RegWithDetailResDef {
  int32_t iResult = 0;
  Text<20> userName;
  Text<20> pwd;
  int32_t userId = 0;
};
WIRE_SIZE(RegWithDetailResDef, 48);

// These arrive as JSON.

struct SdkLoginCheckResDef {
  int iResult = 0;
  std::string szUserName;
  std::string szPasswd;
  int code = 0;  // 1 for a valid answer; else `message` says why not
  std::string message;
};

struct ChannelUserInfo {
  std::string channelUserId;
};

struct ConvellSdkLoginResDef {
  std::string userName;
  std::string openId;
  int regType = 0;
  int channelId = 0;
  int identityType = 0;
  int age = 0;
  int allowonlineMinute = 0;
  std::string mobile;
  ChannelUserInfo channelUserInfo;
};

struct ZQ_CommSdkLoginInfo {
  std::string ret;  // "success", "loginout", or else a failure
  std::string openid;
  std::string uid;
  std::string session;
};
