/*
 * Sends the requests that check the version, register a user, log in and recover an account. Most
 * go through HttpSendMsg with a ZQ_LoginMsgType, while the two SDK checks build a web address and
 * name the callback that receives the reply. The app login is the one with state: it is held back
 * until the privacy terms are accepted, marks the first attempt, and remembers the last
 * credentials in shared members. Its ZQ_UserInfo overload only works out a login kind and then
 * takes the same path.
 */
#include "app/CenterServerManage.h"
#include "data/config/Stringutil.h"
#include "data/global/DeviceTag.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/host/Device.h"
#include "engine/host/Preferences.h"
#include "engine/host/SystemInfo.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/command/ZQ_LbMainCommand.h"
#include "login/ZQ_LoginCommand.h"
#include "login/ZQ_UserInfoArchive.h"
#include "net/XConvert.h"
#include "net/http/InvokeHelper.h"
#include "net/records/lobby/AccountRecords.h"
#include "platform/PlatformAPI.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/LuaManager.h"

namespace {

using Type = ZQ_LoginMsgType;

// Whoever logs this address logs the channel's secrets.
std::string CheckUrl(std::string_view page, const std::string& str1, const std::string& str2, const std::string& str3) {
  // Each of the three strings is escaped so that a character such as & inside a value becomes %26
  // and cannot start a new parameter. Nothing is put between page and str1, so page must begin
  // with its slash and end with its question mark, as "/sdk/sdkLoginCheck.do?" does.
  return fmt::format("{}{}str1={}&str2={}&str3={}&ver={}&agentId={}", CenterServerManage::GetWebMainUrl(), page,
                     WebRequest::Escape(str1), WebRequest::Escape(str2), WebRequest::Escape(str3),
                     CenterServerManage::m_fClientVersion, CenterServerManage::m_iAgentID);
}

// Opens the privacy panel through a Lua call. Without a Lua environment it returns quietly, and
// the login that led here is dropped without any prompt.
void AskForConsent() {
  if (!LuaManager::HasEnv()) return;
  LuaManager::GetInstance().LuaEnv()->DoString("WidgetManager.GetPanel(\"ZQ_PrivacyPanel\"):Show()");
}

}  // namespace

void ZQ_LbHttpMsgReq::SendVersionCheckReq() {
  REPLACEABLE();
  HttpSendMsg(Type::VERSION_CHECK, VersionCheckReqDef{});
}

void ZQ_LbHttpMsgReq::SendUserLoginReq(const std::string& szVVOpenId, const std::string& szVVOpenKey, int iPid,
                                       const std::string& pf, const std::string& pfkey) {
  REPLACEABLE(szVVOpenId, szVVOpenKey, iPid, pf, pfkey);
  // Only the open ID and its key pass through GetStringWithoutZero; pf and pfkey are sent as
  // given.
  HttpSendMsg(Type::USER_LOGIN, UserLoginReqDef{.szVVOpenId = XConvert::GetStringWithoutZero(szVVOpenId),
                                                .szVVOpenKey = XConvert::GetStringWithoutZero(szVVOpenKey),
                                                .iPid = iPid,
                                                .szPf = pf,
                                                .szPfkey = pfkey});
}

void ZQ_LbHttpMsgReq::SendQuickReg(const std::string& userName, const std::string& pwd, int regFlag) {
  REPLACEABLE(userName, pwd, regFlag);
  // The phone field carries DeviceTag(), not a telephone number.
  HttpSendMsg(Type::HANDLE_REGISTER,
              AppQuickRegReqDef{.regFlag = regFlag, .agentNickName = userName, .pwd = pwd, .phone = DeviceTag()});
}

void ZQ_LbHttpMsgReq::SendRandRegReq(int iAgentId, int iRegFlag, const std::string& szVersion,
                                     const std::string& szUdid, const std::string& szChannelUser) {
  REPLACEABLE(iAgentId, iRegFlag, szVersion, szUdid, szChannelUser);
  HttpSendMsg(Type::LOBBY_HTTP_RAND_REG,
              RandRegReqDef{.iRegFlag = iRegFlag, .szUdid = szUdid, .szChannelUser = szChannelUser});
}

void ZQ_LbHttpMsgReq::SendAppLoginReq(int isPwdGetFromFile, const std::string& userName, const std::string& pwd) {
  REPLACEABLE(isPwdGetFromFile, userName, pwd);
  // Must stay ahead of everything below: a refused attempt changes no global, does not raise
  // appLoginTime, and so leaves the first-login mark for the attempt made after consent. The login
  // is not resumed from here; the caller has to start it again.
  if (Preferences::GetInt("HaveAgreedPrivacy") <= 0) return AskForConsent();
  ZQ_GlobalData::m_bIfWaitBindAccount = false;
  ZQ_GlobalData::g_szUserName = userName;

  int kind = isPwdGetFromFile;
  // The first attempt to get this far is marked by adding kFirst to its kind: a kind k below
  // kFirst goes out as k + kFirst, and as plain k on the next call. The increment stands left of
  // &&, so the counter rises on every pass, even when the kind is already marked.
  if (appLoginTime++ == 0 && kind < LoginKind::kFirst) kind += LoginKind::kFirst;
  // Remembers the login only for marked kinds and for kPublisher; other attempts leave the last
  // values alone. An empty name or password does not overwrite the earlier one, so the two
  // remembered values may come from different calls.
  if (kind >= LoginKind::kFirst || kind == LoginKind::kPublisher) {
    lastIsPwdGetFromFile = kind;
    if (!userName.empty()) lastUserName = userName;
    if (!pwd.empty()) lastPwd = pwd;
  }
  HttpSendMsg(Type::APP_USER_LOGIN, AppLoginReqDef{.isPwdGetFromPhone = kind,
                                                   .szUserName = userName,
                                                   .pwd = pwd,
                                                   .netInfo = PlatformAPI::GetNetMode(),
                                                   .osName = DeviceTag(),
                                                   .osVersion = str::Sub(SystemInfo::OperatingSystem(), 20, 10),
                                                   .screenInfo = str::Sub(Device::graphicsName, 0, 20),
                                                   .phoneName = PlatformAPI::GetPhoneNum()});
}

// m_encrypt selects between the stored and the typed kind, and needCheckVersion is added on top as
// a number. The sum then enters the other overload, where the consent check applies and kFirst may
// be added as well.
void ZQ_LbHttpMsgReq::SendAppLoginReq(const ZQ_UserInfo& userInfo, int needCheckVersion) {
  REPLACEABLE(userInfo, needCheckVersion);
  const int kind = userInfo.m_encrypt ? LoginKind::kStored : LoginKind::kTyped;
  SendAppLoginReq(kind + needCheckVersion, userInfo.m_name, userInfo.m_password);
}

void ZQ_LbHttpMsgReq::SendFindAccountReq(const std::string& szPhoneNum, const std::string& szPassword) {
  REPLACEABLE(szPhoneNum, szPassword);
  HttpSendMsg(Type::LOBBY_HTTP_FIND_ACCOUNT, FindAccountReqDef{.szPhoneNum = szPhoneNum, .szPassword = szPassword});
}

void ZQ_LbHttpMsgReq::SendOneKeyLoginReq(const std::string& token) {
  REPLACEABLE(token);
  HttpSendMsg(Type::ONE_KEY_LOGIN, OneKeyLoginReqDef{.token = token, .phoneName = DeviceTag()});
}

void ZQ_LbHttpMsgReq::SendRegWithDetail(const std::string& username, const std::string& pwd,
                                        const std::string& realname, const std::string& idcard,
                                        const std::string& backup, const std::string& sessionId,
                                        const std::string& code) {
  REPLACEABLE(username, pwd, realname, idcard, backup, sessionId, code);
  // The session ID is cut to 32 bytes and the code to 8; the personal fields are not shortened.
  HttpSendMsg(Type::REGISTER_WITH_DETAIL, RegWithDetailReqDef{.userName = username,
                                                              .pwd = pwd,
                                                              .realName = realname,
                                                              .idCard = idcard,
                                                              .backStr = backup,
                                                              .sessionId = Stringutil::CutString(sessionId, 32),
                                                              .code = Stringutil::CutString(code, 8)});
}

// Bypasses HttpSendMsg: the template argument fixes the reply type, which has to match what
// OnSdkLoginCheckCallBack accepts.
void ZQ_LbHttpMsgReq::SendSdkLoginCheck(const std::string& str1, const std::string& str2, const std::string& str3) {
  REPLACEABLE(str1, str2, str3);
  InvokeHelper::inst()->SendHttpRequest<SdkLoginCheckResDef>(CheckUrl("/sdk/sdkLoginCheck.do?", str1, str2, str3),
                                                             &ZQ_LoginCommand::OnSdkLoginCheckCallBack);
}

void ZQ_LbHttpMsgReq::SendTouristBindAgentAccountReq(const std::string& str1, const std::string& str2,
                                                     const std::string& str3) {
  REPLACEABLE(str1, str2, str3);
  // CheckUrl already ends inside a query string, so the extra parameter is joined with &. The user
  // ID is read at the time of the call, so the tourist must already be logged in for it to name
  // the right account.
  const std::string url =
      fmt::format("{}&bindUserId={}", CheckUrl("/sdk/touristCheck.do?", str1, str2, str3), ZQ_GlobalData::m_iUserId);
  InvokeHelper::inst()->SendHttpRequest<TouristBindAgentAccountResDef>(url, &ZQ_LbMainCommand::OnSdkBindCheck);
}
