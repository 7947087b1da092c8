// What follows a good login: the reports to the channel's kit and to the web server, and the way to the lobby.

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Guests.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Replaceable.h"
#include "login/LoginManager.h"
#include "login/ZQ_LoginCommand.h"
#include "net/http/HttpUtil.h"
#include "platform/PlatformAPI.h"
#include "platform/ZQ_PlatformAPI_Android_Extra.h"

namespace {

constexpr int kPublisherLoginEvent = 2;

}  // namespace

void ZQ_LoginCommand::OnAppLoginSuccess() {
  REPLACEABLE(this);
  PlatformAPI::ReportEventToSdk(GetLoginReportInfo());
  if (CenterServerManage::m_iIsUsingConvellSdk != 1) return LoadLobbyScene();
  ZQ_PlatformAPI_Android_Extra::ConvellSdkSetUserId(ZQ_GlobalData::m_iUserId);
  PlatformAPI::ReportEventToConvellSdk(kPublisherLoginEvent);
  StartRoutine(GetPublishSdkBindFlag({this, &ZQ_LoginCommand::LoadLobbyScene}));
}

Routine ZQ_LoginCommand::GetPublishSdkBindFlag(Action onFinish) {
  int flag = 0;
  if (ZQ_GlobalData::isPublishSdkAdAgent() && ZQ_GlobalData::m_iPublishSdkLogin != 1) {
    const auto request = WebRequest::Get(
        fmt::format("{}/sdk/bindFlag.do?cpUserId={}&agentId={}&version={}", CenterServerManage::ServerUrl,
                    ZQ_GlobalData::m_iUserId, CenterServerManage::m_iAgentID, CenterServerManage::m_fClientVersion));
    co_await request->Done();
    if (request->Succeeded()) {
      flag = str::TryParse<int>(request->Body()).value_or(0);
    } else {
      Log::Error("The bind flag could not be fetched: {}", request->Error());
    }
  }
  ZQ_GlobalData::m_iNeedShowQuibBindBtn = flag;
  onFinish();
}

void ZQ_LoginCommand::LoadLobbyScene() {
  REPLACEABLE(this);
  if (LoginManager::CheckInstance()) LoginManager::GetInstance().EnterLobby();
}

void ZQ_LoginCommand::PostDeviceInfo() {
  REPLACEABLE();
  Guarded("PostDeviceInfo", [] {
    const std::string device = ZQ_PlatformAPI_Android_Extra::ConvellGetDeviceInfo();
    if (device.empty()) return;
    HttpUtil::Post(CenterServerManage::ServerUrl + "/sdk/reportDevice.do?",
                   fmt::format("req={}&userId={}", WebRequest::Escape(device), ZQ_GlobalData::m_iUserId),
                   [](int result, const std::string&) {
                     if (result != 0) Log::Info("report failed...");
                   });
  });
}

std::string ZQ_LoginCommand::GetLoginReportInfo() {
  REPLACEABLE();
  return fmt::format(R"({{"eventId":2,"userId":{},"userNickName":"{}","identityType":{}}})", ZQ_GlobalData::m_iUserId,
                     rules::GuestName(ZQ_GlobalData::m_iUserId), ZQ_GlobalData::identityType);
}

std::string ZQ_LoginCommand::GetRegisterReportInfo() {
  REPLACEABLE();
  return fmt::format(R"({{"eventId":1,"userId":{},"userNickName":"{}"}})", ZQ_GlobalData::m_iUserId,
                     rules::GuestName(ZQ_GlobalData::m_iUserId));
}
