#pragma once

#include <cstdint>
#include <map>
#include <string>

#include "engine/core/ListenerList.h"
#include "engine/core/Value.h"

class ZQ_UserInfo;
struct ReBindIdCardReq;

// The requests to the web server. Of each type only one is under way: a second is dropped. While any is, the lobby's
// screen is locked, and one that gets no reply is given up after 20 seconds.
class ZQ_LbHttpMsgReq {
 public:
  static inline int m_iCSendHeartTestCount = 0;
  static inline int m_iCReciveHeartTestCount = 0;
  static inline int m_iSReciveHeartTestCount = 0;
  static inline int m_iHeartTestOutTime = 0;
  static inline std::map<int, double> m_dicSendReqMsg;  // the game time at which each type went out
  static inline int64_t m_sendMsgTime = 0;              // of the last attempt, in UTC seconds since the year 1
  // The last account login, for a retry.
  static inline int lastIsPwdGetFromFile = -1;
  static inline std::string lastUserName;
  static inline std::string lastPwd;  // secret
  static inline int appLoginTime = 0;

  // A request of that type came to nothing. Whoever had changed something beforehand takes it back.
  static inline Event<int> OnRefused;
  static inline Event<int> OnUnanswered;
  // One that was taken for unanswered has a reply after all, which is about to be handled like any other.
  static inline Event<int> OnLateReply;
  // Whether the one that is being handled is such a reply. Nobody waits any more for what it would open.
  static bool IsReplyLate();

  // Each takes a record, and tells whether it went out.
  static bool HttpSendMsg(int iMsgType, const Value& record);
  static bool HttpSendMsgInGame(int iMsgType, const Value& record);
  static bool HttpSendOtherMsg(uint8_t iMsgType, const Value& record, const std::string& extra);
  // For what nobody waits for: it locks no screen and tells of no failure, but is asked again until it is answered.
  static void AskQuietly(int iMsgType, const Value& record);
  static void NoteSendTime();

  // Whether a request of that type is under way, and whether it is one that the player waits for.
  static bool MsgTypeWhetherSendReq(int iMsgType);
  static bool IsAwaited(int msgType);
  static bool IsAnyPending() { return !m_dicSendReqMsg.empty(); }
  // Whether the player has waited for an answer for a second.
  static bool GetReqMsgLongTime();
  // The request of that type has been answered.
  static void GetMsgRes(int iMsgType);
  // It never will be.
  static void GiveUp(int iMsgType);
  // Called every frame at the login, in the lobby and in the rooms.
  static void Update();
  // In the lobby, unless anybody still waits for an answer.
  static void UnlockScreen();
  // Forgets them all, but leaves the screen locked.
  static void ClearReqMsg();

  // Logging in.
  static void SendVersionCheckReq();
  static void SendUserLoginReq(const std::string& szVVOpenId, const std::string& szVVOpenKey, int iPid,
                               const std::string& pf, const std::string& pfkey);
  static void SendQuickReg(const std::string& userName, const std::string& pwd, int regFlag = 0);
  static void SendRandRegReq(int iAgentId, int iRegFlag, const std::string& szVersion, const std::string& szUdid,
                             const std::string& szChannelUser);
  static void SendAppLoginReq(int isPwdGetFromFile, const std::string& userName, const std::string& pwd);
  static void SendAppLoginReq(const ZQ_UserInfo& userInfo, int needCheckVersion);
  static void SendFindAccountReq(const std::string& szPhoneNum, const std::string& szPassword);
  static void SendOneKeyLoginReq(const std::string& token);
  static void SendRegWithDetail(const std::string& username, const std::string& pwd, const std::string& realname,
                                const std::string& idcard, const std::string& backup, const std::string& sessionId,
                                const std::string& code);
  // Plain web requests, outside the table of those under way.
  static void SendSdkLoginCheck(const std::string& str1, const std::string& str2, const std::string& str3);
  static void SendTouristBindAgentAccountReq(const std::string& str1, const std::string& str2, const std::string& str3);

  // The session and its rooms.
  static void SendUserAuthenReq(int needGetTopFriend);
  static void SendGameStartReq();
  static void SendGameEndReq(int iLastGunUUID, int iCurrentGunUUID, int iGunID, int iGunLevel);
  static void SendOnQuitGameReq();
  static void SendOnBackGameReq();
  static void SendQuitReq();
  static void SendGetRoomListInfoReq(int iType);
  static void SendGetRoomListInfoReqInGame(int iType);
  static void PostExamineVersionInfo(int64_t dayStartMoney);

  // The account.
  static void SendSmsReq(int sendType, const std::string& phone, const std::string& sessionId, const std::string& code);
  static void GetPictureVerificationCodeReq();
  static void SendGetNickNameReq(int iUserID);
  static void SendChangeIconReq(int iconType);
  static void SendBindCodeReq();
  static void SendVerifyPresentPwdReq(const std::string& szPresentPwd);
  static void SendFreezeAccountReq();
  static void bindPcUserId(const std::string& phone, const std::string& telNode);
  static void SendBindTelphoneReq(const std::string& phone, const std::string& verification);
  static void SendFillAccountReq(const std::string& nickName, const std::string& pwd, const std::string& realName,
                                 const std::string& idCard, const std::string& mobileNode, const std::string& phone,
                                 const std::string& account);
  static void SendReBindIdCardReq(const ReBindIdCardReq& msgReq);
  static void SendExchangeCodeReq(const std::string& szExchangeCode);
  static void SendCommentRewardReq();
  static void IosCommentReq(int yesOrNo);

  // Belongings. Those that spend props take them from the player once the request is out.
  static void SendGetPropAndEquipmentReq(int iGetPackageType);
  static void SendEquipGunReq(uint32_t iGunUUID);
  static void SendEquipGunSeatReq(int iPropId);
  static void SendPropOpenReq(int iPropID, int iPropNum);
  static void SentOpenBoxReq(int iReqType, int iPropId, int iPropNum);
  static void SendMergeReq(int itemId, int itemNum);
  static void SendForgeGunInfoReq();
  static void SendForgeGunReq(int iNextWeaponLevel, int iNeedMaterial0, int iNeedMaterial1, int iNeedMaterial2,
                              int iNeedMaterial3, int iSucNeedEssence);
  static void SendForgeCloakInfoReq();
  static void SendForgeCloakReq();
  static void SendDecomposeMaterialReq(int iPropId, int iPropNum);
  static void SendLearnFishSkill(int skillType, int skillLevel);
  static void SendQueryFishSkill();
  static void SaveYinhPropReq(int iId, int iNum);
  static void GetYinhPropReq(int iId, int iNum);
  static void GetYinhInfoReq();
  static void SendOpenPiggyYinhReq();
  static void SendExchangeEnergyReq(int exchangeType);
  static void SendUpgradeWeapon(int iWeaponID);
  static void SendUpdateWeaponSwitch(int propId, int state);
  static void SendCheckWeaponChip(int propId);
  static void SendDecomposeChip(int propId, int num);
  static void SendSellChip(int propId, int num);
  static void SendSeasonCouponSellChip(int propId, int num);
  static void SendUseExPa(int elixirId, int num);
  static void SendUseElixir(int elixirId, int num);

  // Buying.
  static void SendBuyItem(int buyItemId);
  static void SendBuyGunReq(int iBuyGunID);
  static void SendBuyGunDiscountReq(int iBuyGunID);
  static void SendCheckQuibPointInfullReq(int iQuibPointNum);
  static void SendExchangeVBReq();
  static void SendReceiveFisrtCrgeReq();
  static void SendFirstPayPanelInfoReq();
  static void SendWeekCardInfoReq();
  static void SendInvestReq(int iInvestType);
  static void SendReceiveYieldReq(int iInvestType);
  static void SendInvestInfoReq();
  static void SendVipLottReq();
  static void SendGetVipLottInfoReq();
  static void SendGetVipAwardReq(int vipLevel);

  // Tasks and awards.
  static void SendDailyGetReq();
  static void SendGetNewDailySignInfoReq(int iType);
  static void SendGetNewPlayerActivityInfoReq();
  static void SendGetNewPlayerActivityAwardReq(int awardType);
  static void SendGetNewDailyTaskInfoReq();
  static void SendGetNewDailyTaskAwardReq(int taskIndex);
  static void SendGetNewDailyTaskBoxAwardReq();
  static void SendGetNewWeekTaskInfoReq();
  static void SendGetNewWeekTaskAwardReq(int taskIndex);
  static void SendGetNewWeekTaskBoxAwardReq();
  static void SendGetPlayerTaskDataReq();
  static void SendLumioShareReq(int lottType);
  static void SendGetLuckyStartInfo();
  static void GetAwardFuLiCenterReq(int iAwardType);

 private:
  static void SendFromLobbyOrRoom(int iMsgType, const Value& record);
  static void Forget(int iMsgType);
};
