/*
 * Carries a login from the server's replies to a stored session. HandleNetMsg decodes replies and
 * passes on the successful ones, while refusals and link events come in through HandleInsideMsg. A
 * login reply either fills the session or, when a real name is wanted first, is put aside while a
 * panel asks for the name. HandleFillAccount then calls ResumeLogin, which sends the login again
 * in the way the flags recall. Registrations put their account into the global data and may lead
 * to a login. The Lua scripts are told when a login is refused, cancelled or cut off.
 */
#include "login/ZQ_LoginCommand.h"

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Guests.h"
#include "engine/core/Strings.h"
#include "engine/host/KeyStore.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "login/LoginSession.h"
#include "login/ZQ_UserInfoArchive.h"
#include "login/panels/ZQ_AntiGamingAddictionPanel.h"
#include "login/panels/ZQ_LoginTipPanel.h"
#include "login/panels/ZQ_RegisterSpecialPanel.h"
#include "net/RecordReader.h"
#include "net/SocketStatusInfo.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/CommonRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GameHeartBeat.h"
#include "net/session/GameRecord.h"
#include "platform/PlatformAPI.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"
#include "requests/RefusedRequest.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/LuaManager.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "ui/forms/PicVerificationCode.h"

namespace {

using Extra = ZQ_PlatformAPI_Android_Extra;

// A guest's account, kept until its real name is filled in.
const std::string kGuestNameKey = "autoRegisterUserName";
const std::string kGuestPasswordKey = "autoRegisterUserPwd";

constexpr std::array kAgentsWithStandInNames{513, 515};  // their accounts have the user id for a real name
constexpr int kAgentWithRealNamesFirst = 3000002;
constexpr std::string_view kRimuAgent = "206";

// The numbers go out through SendRecord as they stand, so a changed value changes what is
// recorded.
enum Milestone { kQuickRegistered = 600, kFirstLogin = 601, kRealNameFilled = 610, kRegistered = 620 };
constexpr int kPublisherRegisterEvent = 1;
constexpr int kPublisherRoleCreated = 3;

void Reach(Milestone milestone) { GameRecord::getInstance()->SendRecord(ZQ_GlobalData::m_iUserId, milestone, 0); }

// A script that fails doesn't stop the login.
template <class... Args>
void RunScript(std::string_view chunk, const Args&... arguments) {
  if (!LuaManager::HasEnv()) return;
  Guarded("login script", [&] { LuaManager::GetInstance().LuaEnv()->Compile(chunk)(arguments...); });
}

void TellScriptsLoginIsOver() { RunScript("EventSystem.SendEvent('OnLoginComplete')"); }

void TellScriptsTheAccount() {
  // The name goes in as an argument, not into the chunk's text, so quotes in it can't break the
  // script.
  RunScript("ModelManager.GetModel(LoginModel).LastLoginAccountName.Value = ...", ZQ_GlobalData::g_szUserName);
}

void ShowTip(const std::string& content, Action confirm = {}) {
  ZQ_LoginTipPanel::GetInstance()->Display(content, false, confirm);
}

void ShowOtherChannelTip(const std::string& channel) {
  // The refusal's text decides: empty gives a plain notice, one containing http is opened in the
  // browser on confirming, and anything else is shown as the name of the place to download from.
  if (channel.empty()) {
    ShowTip("您的账号不是当前渠道注册账号!");
  } else if (str::Contains(channel, "http")) {
    ShowTip("您的账号不是当前渠道注册账号，请点击“确定”按钮前往下载最新版本!",
            [channel] { PlatformAPI::OpenBrowser(channel); });
  } else {
    ShowTip("您的账号只能在“" + channel + "”下载的安装包里登录哦");
  }
}

// Nothing for a refusal, which may be short, and for a reply that is cut.
template <class Reply>
std::optional<Reply> ReadSuccess(RecordReader& reader, int success = 0) {
  // Peeks at the leading result code through a separate reader, so a refusal doesn't mark the
  // caller's reader as failed. A reply too short for even the code passes here, and the full read
  // below then fails.
  if (RecordReader::Quiet(reader.Rest()).template TryRead<int32_t>().value_or(success) != success) return std::nullopt;
  const Reply reply = reader.Read<Reply>();
  return reader.Failed() ? std::nullopt : std::optional(reply);
}

void SaveAccount(const AppLoginResUserDef& user) {
  ZQ_UserInfoArchive& archive = ZQ_UserInfoArchive::GetInstance();
  // Removal comes first, so an account that is also the one logging in is stored again. It happens
  // for channel logins too, though they store nothing.
  if (!user.needDelete.empty()) archive.Remove(user.needDelete);
  if (ZQ_GlobalData::g_loginWithSdk != 0) return;
  archive.Add(user.nickName, user.pwd, true);
  archive.SetDefaultUserInfo(user.nickName);
  TellScriptsTheAccount();
}

void ReportRegistrationToPublisher() {
  Extra::ConvellSdkSetUserId(ZQ_GlobalData::m_iUserId);
  PlatformAPI::ReportEventToConvellSdk(kPublisherRegisterEvent);
}

void ReportNewPlayer(int userId) {
  if (CenterServerManage::m_iIsUsingConvellSdk == 1) {
    ReportRegistrationToPublisher();
    Extra::ConvellReportGameRoleInfo(kPublisherRoleCreated, std::to_string(userId), rules::GuestName(userId), 0);
  }
  Reach(kFirstLogin);
}

// Both registration replies go through here. The user id has to be set before their handlers
// report milestones or tell the publisher, as both reports read m_iUserId.
template <class Reply>
void AdoptRegistration(const Reply& reply) {
  ZQ_GlobalData::g_szUserName = reply.userName.Get();
  ZQ_GlobalData::g_szPwd = reply.pwd.Get();
  ZQ_GlobalData::isMarritNeedRecored = true;
  ZQ_GlobalData::m_iUserId = reply.userId;
  PlatformAPI::ReportEventToSdk(ZQ_LoginCommand::GetRegisterReportInfo());
}

// A kept guest serves one login: the keys are deleted once the request has been given its values.
// A password that can't be revealed is sent empty.
void LogInAsKeptGuest() {
  ZQ_LbHttpMsgReq::SendAppLoginReq(LoginKind::kStored, Preferences::GetString(kGuestNameKey),
                                   KeyStore::Reveal(Preferences::GetString(kGuestPasswordKey)).value_or(""));
  Preferences::DeleteKey(kGuestNameKey);
  Preferences::DeleteKey(kGuestPasswordKey);
  Preferences::Save();
}

}  // namespace

// A request that fails on its way is never answered. Those of the scene before are nobody's any more.
void ZQ_LoginCommand::Awake() {
  ZQ_LbHttpMsgReq::ClearReqMsg();
  ZQ_LbHttpMsgReq::OnUnanswered.Add({this, [this](int) { OnLinkLost(); }});
}

void ZQ_LoginCommand::Update() {
  ZQ_LbHttpMsgReq::Update();
  PicVerificationCode& picture = PicVerificationCode::Shared();
  // Still waiting with no such request under way means that no picture will come, so the wait is
  // ended.
  if (picture.bGettingServerCode &&
      !ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(ZQ_LbMsgType::GET_PICTURE_VERIFICATION_CODE)) {
    picture.GiveUp();
  }
}

void ZQ_LoginCommand::OnLinkLost() {
  TellScriptsLoginIsOver();
  ZQ_LbHttpMsgReq::ClearReqMsg();
  ShowTip("网络连接错误");
}

void ZQ_LoginCommand::HandleNetMsg(int iMsgType, const Bytes& pMsg, int iLen,
                                   const std::string& strSocketDispatcherKey) {
  REPLACEABLE(this, iMsgType, pMsg, iLen, strSocketDispatcherKey);
  ZQ_LbHttpMsgReq::GetMsgRes(iMsgType);
  RecordReader reader(pMsg);
  switch (iMsgType) {
    case ZQ_LoginMsgType::HANDLE_REGISTER:
      if (const auto reply = ReadSuccess<AppQuickRegResDef>(reader)) HandleQuickRegister(*reply);
      break;
    case ZQ_LoginMsgType::APP_USER_LOGIN:
      if (ReadSuccess<AppLoginResDef>(reader)) HandleAppLogin(reader);
      break;
    case ZQ_LbMsgType::GET_PICTURE_VERIFICATION_CODE:
      PicVerificationCode::Shared().Receive(pMsg);
      break;
    case ZQ_LoginMsgType::REGISTER_WITH_DETAIL:
      if (const auto reply = ReadSuccess<RegWithDetailResDef>(reader)) HandleRegisterWithDetail(*reply);
      break;
    case ZQ_LbMsgType::FILL_ACCOUNT:
      // This reply reports success with 1, the others with 0.
      if (const auto reply = ReadSuccess<FillAccountMsgResDef>(reader, 1)) HandleFillAccount(*reply);
      break;
  }
  // A refusal leaves the reader unfailed and so isn't taken for a lost link. A cut reply is, even
  // one cut inside HandleAppLogin, which shares this reader.
  if (reader.Failed()) OnLinkLost();
}

void ZQ_LoginCommand::HandleAppLogin(RecordReader& reader) {
  // The list's length stands in the user record and the tail follows the list, so the order is
  // fixed. All three are read before anything is stored, so a cut reply changes nothing.
  const auto user = reader.Read<AppLoginResUserDef>();
  const auto gameIds = reader.ReadList<int32_t>(user.smallGameSize);
  const auto tail = reader.Read<AppLoginResTail>();
  if (reader.Failed()) return;

  ZQ_GlobalData::g_fillPhoneNum = user.szFillPhoneNum.Get();
  // A login held back stores no session and no account; ResumeLogin repeats it after the name is
  // filled in.
  if (HoldBackForRealName(user)) return;
  if (!user.szRealName.empty()) ZQ_GlobalData::g_fillIdCard = user.szIdCard.Get();
  StoreSession(user);
  SaveAccount(user);
  ZQ_GlobalData::gameIds = gameIds;
  StoreSession(tail);
  if (user.isNewer == 1) ReportNewPlayer(user.userId);
  PostDeviceInfo();
  OnAppLoginSuccess();
}

bool ZQ_LoginCommand::HoldBackForRealName(const AppLoginResUserDef& user) {
  // Under agent 513, user 1234 with the real name 1234 is held back as unnamed. Otherwise a name
  // lets the login pass, and an empty one holds it only if NeedFillAccountBeforeLogin says so.
  if (user.szRealName == std::to_string(user.userId) &&
      std::ranges::count(kAgentsWithStandInNames, CenterServerManage::m_iAgentID) > 0) {
    ShowAntiGamingAddictionPanelForAgent(user);
    return true;
  }
  if (!user.szRealName.empty() || !NeedFillAccountBeforeLogin()) return false;
  ShowAntiGamingAddictionPanel(user);
  return true;
}

void ZQ_LoginCommand::HandleQuickRegister(const AppQuickRegResDef& reply) {
  const std::string name = reply.userName;
  // A guest that can't be saved doesn't stop the registration. The password is written in
  // protected form, and LogInAsKeptGuest reveals it again.
  Guarded("the kept guest", [&] {
    Preferences::SetString(kGuestPasswordKey, KeyStore::Protect(reply.pwd));
    Preferences::SetString(kGuestNameKey, name);
    Preferences::Save();
  });
  AdoptRegistration(reply);
  if (name.starts_with(rules::kGuestPrefix)) regUserId = rules::GuestNumber(name).value_or(0);
  if (bRegisterAutoLogin) {
    if (CenterServerManage::m_iAgentID == kAgentWithRealNamesFirst) {
      ZQ_AntiGamingAddictionPanel::GetInstance()->DisplayAfterLogin(name, reply.pwd, true, false);
    } else {
      ZQ_LbHttpMsgReq::SendAppLoginReq(LoginKind::kHeldBack, name, reply.pwd);
    }
  }
  Reach(kQuickRegistered);
}

void ZQ_LoginCommand::HandleRegisterWithDetail(const RegWithDetailResDef& reply) {
  ZQ_RegisterSpecialPanel::GetInstance()->Hide();
  // The account must be adopted first: the publisher report, the milestone and the name told to
  // the scripts are all taken from the global data set here.
  AdoptRegistration(reply);
  if (CenterServerManage::m_iIsUsingConvellSdk == 1) ReportRegistrationToPublisher();
  Reach(kRegistered);
  ZQ_UserInfoArchive::GetInstance().Add(reply.userName, reply.pwd, true);
  TellScriptsTheAccount();
  RunScript("ModelManager.GetModel(LoginModel).HaveAgreedPrivacy.Value = false");
  // Runs last, when the archive and the scripts' model already hold the new account.
  RunScript("Command.Execute(require(\"Command_AccountLogin\"))");
}

void ZQ_LoginCommand::LoginInAfterReg(const RegWithDetailResDef& detailRes) {
  REPLACEABLE(this, detailRes);
  if (!bRegisterAutoLogin) return;
  if (const auto account = ZQ_UserInfoArchive::GetInstance().GetDefaultUserInfo()) {
    ZQ_LbHttpMsgReq::SendAppLoginReq(*account, 0);
  }
}

void ZQ_LoginCommand::HandleFillAccount(const FillAccountMsgResDef& reply) {
  ZQ_GlobalData::g_hadFillAccount = 1;
  ZQ_GlobalData::canInfull = 1;
  // The reply's fields carry other things than their names say: nickName the real name,
  // oldNickName the identity number.
  ZQ_GlobalData::g_fillRealName = reply.nickName.Get();
  ZQ_GlobalData::g_fillIdCard = reply.oldNickName.Get();
  GameHeartBeat::GetInstance()->StopFCM();
  ZQ_GlobalData::identityType = 1;
  Reach(kRealNameFilled);
  ResumeLogin();
}

void ZQ_LoginCommand::ResumeLogin() {
  // The flags are tried in order, and exchange clears the one that decides, so that it serves one
  // login. An account held back for its name comes first, by the channel tokens or by its own name
  // and password. Then comes the one-key login, and with neither flag set the kept guest.
  if (std::exchange(m_bNeedFillAccountBeforeLogin, false)) {
    if (std::exchange(m_bIsAgentFillAccount, false)) {
      ZQ_LbHttpMsgReq::SendAppLoginReq(LoginKind::kChannel, sdkTokenA, sdkTokenB);
    } else {
      ZQ_LbHttpMsgReq::SendAppLoginReq(LoginKind::kHeldBack, m_userName, m_password);
    }
  } else if (std::exchange(m_bIsUsingOneKeyLogin, false)) {
    ZQ_LbHttpMsgReq::SendAppLoginReq(LoginKind::kStored, ZQ_GlobalData::g_szUserName, ZQ_GlobalData::g_szPwd);
  } else {
    LogInAsKeptGuest();
  }
}

bool ZQ_LoginCommand::NeedFillAccountBeforeLogin() {
  REPLACEABLE();
  return false;
}

void ZQ_LoginCommand::ShowAntiGamingAddictionPanel(const AppLoginResUserDef& userDef) {
  REPLACEABLE(this, userDef);
  ShowAddictionPanel(userDef);
}

void ZQ_LoginCommand::ShowAntiGamingAddictionPanelForAgent(const AppLoginResUserDef& userDef) {
  REPLACEABLE(this, userDef);
  m_bIsAgentFillAccount = true;
  ShowAddictionPanel(userDef);
}

void ZQ_LoginCommand::ShowAddictionPanel(const AppLoginResUserDef& userDef) {
  REPLACEABLE(this, userDef);
  m_bNeedFillAccountBeforeLogin = true;
  // StoreSession hasn't run for a login held back, so the id is set here; the kRealNameFilled
  // milestone is sent under it.
  ZQ_GlobalData::m_iUserId = userDef.userId;
  m_userName = userDef.nickName.Get();
  m_password = userDef.pwd.Get();
  ZQ_AntiGamingAddictionPanel::GetInstance()->DisplayAfterLogin(m_userName, m_password, true, true);
}

void ZQ_LoginCommand::HandleInsideMsg(const std::string& strMsgType, const Value& msgContent) {
  REPLACEABLE(this, strMsgType, msgContent);
  if (strMsgType == SocketStatusInfo::SOCKET_NOT_LINK || strMsgType == SocketStatusInfo::SOCKET_ERROR) {
    OnLinkLost();
  } else if (strMsgType == SocketStatusInfo::SOCKET_LINK_SUCCESS) {
    ZQ_LbHttpMsgReq::ClearReqMsg();
  } else if (strMsgType == LOGIN_USER_CANCEL || strMsgType == LOGIN_FAILED) {
    TellScriptsLoginIsOver();
  } else if (strMsgType == BaseErrorInfo::BASE_ERROR_INFO) {
    TakeRefusal(msgContent, {this, &ZQ_LoginCommand::HandleCommonError});
  }
}

void ZQ_LoginCommand::HandleCommonError(int iReqType, int iErrorType, const std::string& errorInfo) {
  REPLACEABLE(this, iReqType, iErrorType, errorInfo);
  if (LogRefusal(iReqType, iErrorType, errorInfo)) {
    // For kOtherChannel the text is a channel's name or address, not a message.
    iErrorType == LoginError::kOtherChannel ? ShowOtherChannelTip(errorInfo) : ShowTip(errorInfo);
  }
  if (iReqType != ZQ_LoginMsgType::APP_USER_LOGIN) return;
  // A guest has no password, and could only begin anew.
  if (iErrorType == LoginError::kUnknownKey && rules::GuestNumber(ZQ_GlobalData::g_szUserName)) {
    RunScript("ModelManager.GetModel(LoginModel):SetAside(...)", ZQ_GlobalData::g_szUserName);
  }
  // The scripts have always been told twice, and may count on that.
  TellScriptsLoginIsOver();
  TellScriptsLoginIsOver();
}

void ZQ_LoginCommand::OnSdkLoginCheckCallBack(bool result, const SdkLoginCheckResDef& content) {
  REPLACEABLE(result, content);
  // Three things must hold before a login is sent: the request went through, code is 1, and
  // iResult is 0, which SDKLoginCheck tests.
  if (!result) return ShowTip("网络异常");
  if (content.code != 1) return ShowTip(content.message);
  SDKLoginCheck(content);
}

void ZQ_LoginCommand::SDKLoginCheck(const SdkLoginCheckResDef& sdkRes) {
  REPLACEABLE(sdkRes);
  ZQ_GlobalData::ifAgentLoginSuccess = sdkRes.iResult == 0;
  if (sdkRes.iResult != 0) {
    ZQ_InfullManager::GetInstance().LoginFailed();
    ZQ_GlobalData::g_loginWithSdk = 0;
    return;
  }
  if (ZQ_GlobalData::g_pid == kRimuAgent) Preferences::SetInt("has_rimu_account", 1);
  // Kept in members because ResumeLogin needs the tokens again if the login is held back for a
  // real name.
  sdkTokenA = str::Trim(sdkRes.szUserName);
  sdkTokenB = str::Trim(sdkRes.szPasswd);
  ZQ_LbHttpMsgReq::SendAppLoginReq(LoginKind::kChannel, sdkTokenA, sdkTokenB);
}
