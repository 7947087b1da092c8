#pragma once

#include "net/MsgHeads.h"

// The account: its details, bindings, codes and passwords.

// In reply 27.
struct AddictionInfoDef {
  int32_t m_iOnlineTime = 0;
  int32_t m_iWinMoneyXinShou = 0;
  int32_t m_iWinMoneyChuJi = 0;
  int32_t m_iWinMoneyZhongJi = 0;
};
WIRE_SIZE(AddictionInfoDef, 16);

// Request 56.
struct BindCodeReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(BindCodeReqDef, 40);

// Reply 56.
struct BindCodeResDef {
  int32_t iResult = 0;
  Text<20> szBindCode;
  int32_t iBindStatus = 0;
  int32_t iProtectLeftTime = 0;
  int32_t ifVerification = 0;
  int32_t iBindCodeLeftTime = 0;
  int32_t iPwdState = 0;
};
WIRE_SIZE(BindCodeResDef, 44);

// Request 172.
struct BindPcUserIdReqDef {
  LBMsgHeadDef msgHead;
  Text<20> phone;
  Text<12> phoneNode;
};
WIRE_SIZE(BindPcUserIdReqDef, 72);

// Reply 172.
struct BindPcUserIdResDef {
  int32_t iResult = 0;
  int32_t addVipPt = 0;
  int32_t bet = 0;
  int32_t bindUserId = 0;
  int32_t awardSize = 0;
};
WIRE_SIZE(BindPcUserIdResDef, 20);

// Request 260.
struct BindTelphoneReq {
  LBMsgHeadDef msgHead;
  Text<12> phone;
  Text<12> verificationCode;
};
WIRE_SIZE(BindTelphoneReq, 64);

// Reply 260.
struct BindTelphoneRes {
  int32_t iResult = 0;
  int32_t bet = 0;
  int32_t bindUserId = 0;
  int32_t awardSize = 0;
};
WIRE_SIZE(BindTelphoneRes, 16);

// Request 183.
struct ChangeIconReqDef {
  LBMsgHeadDef msgHead;
  int32_t iconType = 0;
};
WIRE_SIZE(ChangeIconReqDef, 44);

// Reply 183.
struct ChangeIconRes {
  int32_t iResult = 0;
  int32_t iconType = 0;
};
WIRE_SIZE(ChangeIconRes, 8);

// Request 40.
struct CommentRewardReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(CommentRewardReqDef, 40);

struct CommentRewardResDef {
  int32_t iResult = 0;
  int32_t iMoneyNum = 0;
};
WIRE_SIZE(CommentRewardResDef, 8);

// Request 51.
struct ExchangeCodeReqDef {
  LBMsgHeadDef msgHead;
  Text<20> szExchangeCode;
};
WIRE_SIZE(ExchangeCodeReqDef, 60);

// Reply 51.
struct ExchangeCodeResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(ExchangeCodeResDef, 4);

// Request 780.
struct FillAccountMsgReqDef {
  LBMsgHeadDef msgHead;
  Text<20> nickName;
  Text<32> pwd;
  Text<44> realName;
  Text<20> idCard;
  Text<12> mobileNode;
  Text<12> moboleNum;
  Text<20> account;
};
WIRE_SIZE(FillAccountMsgReqDef, 200);

// Reply 780.
struct FillAccountMsgResDef {
  int32_t iResult = 0;
  int32_t needResetAccount = 0;
  Text<44> nickName;
  Text<32> pwd;
  Text<20> oldNickName;
  int32_t addVipPt = 0;
  int32_t bet = 0;
  int32_t bindUserId = 0;
  Text<32> showNickName;
  int32_t awardSize = 0;
};
WIRE_SIZE(FillAccountMsgResDef, 152);

// Request 83.
struct FreezeAccountReqDef {
  LBMsgHeadDef msgHead;
  int32_t iFreezeReason = 0;
};
WIRE_SIZE(FreezeAccountReqDef, 44);

// Request 35.
struct GetNickNameReqDef {
  LBMsgHeadDef msgHead;
  int32_t iUserID = 0;
};
WIRE_SIZE(GetNickNameReqDef, 44);

// Reply 35.
struct GetNickNameResDef {
  int32_t iResult = 0;
  Text<32> szNickName;
};
WIRE_SIZE(GetNickNameResDef, 36);

// Request 182.
struct IOSCommentReqDef {
  LBMsgHeadDef msgHead;
  int32_t yesOrNo = 0;
};
WIRE_SIZE(IOSCommentReqDef, 44);

struct IOSCommentResponse {
  int32_t iResult = 0;
  int32_t getAward = 0;
  int32_t awardSize = 0;
};
WIRE_SIZE(IOSCommentResponse, 12);

// Request 188.
struct PictureVerificationCodeReq {
  LBMsgHeadDef msgHead;
  Text<100> tempStr;
};
WIRE_SIZE(PictureVerificationCodeReq, 140);

// Reply 188; `bytesLen` bytes of picture follow.
struct PictureVerificationCodeRes {
  int32_t iImgWidth = 0;
  int32_t iImgHeight = 0;
  Text<32> sessionId;
  int32_t bytesLen = 0;
};
WIRE_SIZE(PictureVerificationCodeRes, 44);

// Request 781.
struct ReBindIdCardReq {
  LBMsgHeadDef msgHead;
  Text<44> oldRealName;
  Text<32> oldIdCrad;
  Text<44> newRealName;
  Text<32> newIdCrad;
};
WIRE_SIZE(ReBindIdCardReq, 192);

// Reply 781.
struct ReBindIdCardRes {
  int32_t iResult = 0;
  int32_t identityType = 0;
};
WIRE_SIZE(ReBindIdCardRes, 8);

struct ResetPwdReqDef {
  int32_t userId = 0;
  Text<32> token;
  Text<20> mac;
  int32_t actionType = 0;
};
WIRE_SIZE(ResetPwdReqDef, 60);

// Reply 29.
struct SendSmgMsgResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(SendSmgMsgResDef, 4);

// The JSON answer of the web server's "/safety/" pages, which guard the account.
struct SafetyData {
  static constexpr int kRefused = 0;  // and any other number
  static constexpr int kDone = 1;
  static constexpr int kPhoneIsNext = 2;  // only of the check of an identity

  int resultType = kRefused;
  int agentType = 0;
  std::string errorMsg;
};

// What an SMS code is good for.
enum SmsPurpose {
  kCodeToJoinPhone = 321,  // over the message channel; the others are the safety pages'
  kCodeToResetPassword = 322,
  kCodeToBindPhone = 323,  // and to show that one still has it
  kCodeToUnbindPhone = 325,
  kCodeToChangePassword = 327,
  kCodeForSecondPassword = 329,
};

// Request 29.
struct SendSmsMsgReqDef {
  LBMsgHeadDef msgHead;
  int32_t sendType = 0;
  Text<12> mobile;
  Text<32> sessionId;
  Text<8> code;
};
WIRE_SIZE(SendSmsMsgReqDef, 96);

// In reply 27: one of the three friends of the highest level; `icons` is the address of the portrait.
struct TopFriendInfoDef {
  int32_t userId = 0;
  Text<60> nickName;
  Text<200> icons;
};
WIRE_SIZE(TopFriendInfoDef, 264);

// Request 57.
struct VerifyPresentPwdReqDef {
  LBMsgHeadDef msgHead;
  Text<20> szPresentPwd;
};
WIRE_SIZE(VerifyPresentPwdReqDef, 60);

// Reply 57.
struct VerifyPresentPwdResDef {
  int32_t iResult = 0;
  int32_t iProtectLeftTime = 0;
};
WIRE_SIZE(VerifyPresentPwdResDef, 8);

// The head of the signed text that resets a password.
struct VOSK_HEAD {
  int32_t msgType = 0;
  int32_t timeStamp = 0;
};
WIRE_SIZE(VOSK_HEAD, 8);

// Type 52, written into a web address.
struct WebAuthReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(WebAuthReqDef, 40);

// The JSON answer of the check that binds a guest to a channel's account.
struct TouristBindAgentAccountResDef {
  int iResult = 0;
  std::string szUserName;
  std::string szPasswd;
  int code = 0;
  std::string message;
};
